#!/usr/bin/env python3
"""The buttons that a story level is played with."""
from sheet import C, Sheet

SIGNS = {'left': 'M92,44 L56,80 L92,116 z', 'right': 'M68,44 L104,80 L68,116 z'}
UP = 'M44,92 L80,56 L116,92'

controls = Sheet('Textures/UI/Controls')


def disc(colour, dark, sign, sunk, opacity=1):
    """Round, with a thick lower edge; pressed, it has sunk into that."""
    y = 8 if sunk else 0
    return (f'<g opacity="{opacity}"><circle cx="80" cy="84" r="76" fill="{dark}"/><circle cx="80" cy="{76 + y}" r="76" fill="{colour}"/>'
            f'<path d="M22,{62 + y} a60,60 0 0 1 116,0 a72,50 0 0 0 -116,0 z" fill="#fff" opacity=".28"/></g><g transform="translate(0,{y - 4})">{sign}</g>')


for name, points in SIGNS.items():
    arrow = f'<path d="{points}" fill="{C["ink"]}" stroke="{C["ink"]}" stroke-width="16" stroke-linejoin="round"/>'
    controls.add(name, 160, 160, disc(C['parch'], C['edge'], arrow, False, .86))
    controls.add(name + '_pressed', 160, 160, disc(C['parch2'], C['edge'], arrow, True, .95))
arrow = f'<path d="{UP}" fill="none" stroke="{C["ink"]}" stroke-width="20" stroke-linecap="round" stroke-linejoin="round"/>'
controls.add('jump', 160, 160, disc(C['gold'], C['goldD'], arrow, False))
controls.add('jump_ground', 160, 160, disc(C['gold'], C['goldD'], '', False))
controls.write()
