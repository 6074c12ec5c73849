#!/usr/bin/env python3
"""The bubbles that hang over things in a level."""
from sheet import C, Sheet

bubbles = Sheet('Textures/VUV/Bubbles')
SHAPE = '<path d="M80,10 a64,64 0 0 1 26,122 q-14,8 -26,36 q-12,-28 -26,-36 a64,64 0 0 1 26,-122 z" '
bubbles.add('context', 160, 180, f'<g transform="translate(0,6)">{SHAPE}fill="{C["edge"]}"/></g>{SHAPE}fill="{C["parch"]}"/>')
bubbles.add('pressed', 160, 180, f'{SHAPE}fill="{C["gold"]}"/>')
bubbles.write()
