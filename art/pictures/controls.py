#!/usr/bin/env python3
"""The buttons and the keys that a story level is played with."""
from sheet import C, Sheet

SIGNS = {'left': 'M92,44 L56,80 L92,116 z', 'right': 'M68,44 L104,80 L68,116 z'}
UP = 'M44,92 L80,56 L116,92'

controls = Sheet('Textures/UI/Controls')


def disc(colour, dark, sign, sunk, opacity=1):
    """Round, with a thick lower edge; pressed, it has sunk into that."""
    y = 8 if sunk else 0
    return (f'<g opacity="{opacity}"><circle cx="80" cy="84" r="76" fill="{dark}"/><circle cx="80" cy="{76 + y}" r="76" fill="{colour}"/>'
            f'<path d="M22,{62 + y} a60,60 0 0 1 116,0 a72,50 0 0 0 -116,0 z" fill="#fff" opacity=".28"/></g><g transform="translate(0,{y - 4})">{sign}</g>')


def key(width, sign):
    """Of a keyboard, with the light on its upper edge."""
    return (f'<rect x="4" y="8" width="{width - 8}" height="148" rx="30" fill="{C["edge"]}"/><rect x="4" y="4" width="{width - 8}" height="134" rx="30" fill="{C["parch2"]}"/>'
            f'<rect x="18" y="12" width="{width - 36}" height="110" rx="22" fill="{C["white"]}"/>{sign}')


for name, points in SIGNS.items():
    arrow = f'<path d="{points}" fill="{C["ink"]}" stroke="{C["ink"]}" stroke-width="16" stroke-linejoin="round"/>'
    controls.add(name, 160, 160, disc(C['parch'], C['edge'], arrow, False, .86))
    controls.add(name + '_pressed', 160, 160, disc(C['parch2'], C['edge'], arrow, True, .95))
arrow = f'<path d="{UP}" fill="none" stroke="{C["ink"]}" stroke-width="20" stroke-linecap="round" stroke-linejoin="round"/>'
controls.add('jump', 160, 160, disc(C['gold'], C['goldD'], arrow, False))
controls.add('jump_ground', 160, 160, disc(C['gold'], C['goldD'], '', False))
arrow = f'<path d="{SIGNS["right"]}" fill="{C["ink"]}" stroke="{C["ink"]}" stroke-width="16" stroke-linejoin="round" transform="translate(22,11) scale(.72)"/>'
controls.add('key_right', 160, 160, key(160, arrow))
space = f'<path d="M140,58 v26 h120 v-26" fill="none" stroke="{C["ink"]}" stroke-width="16" stroke-linecap="round" stroke-linejoin="round"/>'
controls.add('key_space', 400, 160, key(400, space))
controls.write()
