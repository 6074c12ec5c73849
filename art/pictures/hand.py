#!/usr/bin/env python3
"""The hand that shows new players what to touch. The tip of its finger is at (58, 12)."""
from sheet import C, picture

OUTLINE = f'stroke="{C["ink"]}" stroke-width="9" stroke-linejoin="round"'


def finger(x, y, height, wide=36):
    return f'<rect x="{x}" y="{y}" width="{wide}" height="{height}" rx="{wide / 2}" fill="{C["white"]}" {OUTLINE}/>'


thumb = f'<path d="M46,132 q-28,-22 -36,-2 q-4,14 14,32 l34,38 z" fill="{C["white"]}" {OUTLINE}/>'
palm = f'<path d="M42,120 v44 q2,52 54,52 h14 q52,0 54,-52 v-40 z" fill="{C["white"]}" {OUTLINE}/>'
inside = f'<path d="M46,112 v54 q2,46 50,46 h14 q48,0 50,-46 v-44 z" fill="{C["white"]}"/>'
cuff = f'<rect x="54" y="206" width="100" height="32" rx="14" fill="{C["gold"]}" {OUTLINE}/>'
lines = ''.join(f'<path d="M{x},{y} v26" stroke="{C["edge"]}" stroke-width="7" stroke-linecap="round"/>' for x, y in ((78, 124), (106, 126), (134, 132)))
picture('Textures/VUV/Hand', 184, 248, thumb + palm + finger(130, 100, 60, 32) + finger(102, 90, 70, 34) + finger(72, 86, 74, 34) + finger(40, 12, 130) + inside + lines + cuff)
