#!/usr/bin/env python3
"""The bubbles that hang over things in a level."""
from sheet import C, Sheet

bubbles = Sheet('Textures/VUV/Bubbles')
SHAPE = '<path d="M80,10 a64,64 0 0 1 26,122 q-14,8 -26,36 q-12,-28 -26,-36 a64,64 0 0 1 26,-122 z" '
bubbles.add('context', 160, 180, f'<g transform="translate(0,6)">{SHAPE}fill="{C["edge"]}"/></g>{SHAPE}fill="{C["parch"]}"/>')
bubbles.add('pressed', 160, 180, f'{SHAPE}fill="{C["gold"]}"/>')

# What people think of: it floats above them.
CLOUD = ''.join(f'<circle cx="{x}" cy="{y}" r="{r}"/>' for x, y, r in ((50, 62, 38), (98, 46, 40), (134, 74, 34), (92, 88, 42), (54, 90, 30), (52, 138, 11), (38, 160, 7)))
BREAD = (f'<path d="M52,92 q-12,-34 20,-42 q34,-10 56,8 q18,14 6,36 z" fill="#D9924A"/><path d="M58,88 q-8,-26 18,-33 q30,-8 48,8 q14,11 5,25 z" fill="#F0B468"/>'
         '<path d="M76,60 l8,20 M96,56 l6,22 M114,62 l4,18" stroke="#D9924A" stroke-width="6" stroke-linecap="round"/>')
BOAT = (f'<path d="M52,82 q42,14 82,0 l-12,24 q-30,8 -58,0 z" fill="#9A6B43"/><path d="M92,78 v-44" stroke="#7A4B2D" stroke-width="6" stroke-linecap="round"/>'
        f'<path d="M97,36 q34,18 2,40 z" fill="{C["coral"]}"/>')
ROBE = (f'<path d="M74,40 q18,12 36,0 l22,14 -10,20 -10,-5 4,44 q-24,8 -48,0 l4,-44 -10,5 -10,-20 z" fill="#F6E9CF"/><path d="M74,40 l14,22 -18,52 -8,-1 10,-45 z" fill="#B9654F"/>'
        '<path d="M72,82 h40" stroke="#D9B98A" stroke-width="6"/>')
# Who is ill wishes to be well.
PLASTER = f'<rect x="-23" y="-9" width="46" height="18" rx="9" fill="{C["parch2"]}"/><rect x="-8" y="-9" width="16" height="18" fill="{C["dawn"]}"/>'
HEART = (f'<path d="M90,116 C48,86 54,48 74,48 C84,48 90,58 90,62 C90,58 96,48 106,48 C126,48 132,86 90,116 Z" fill="{C["coral"]}"/>'
         f'<g transform="translate(91,80) rotate(-32)">{PLASTER}</g>')
for name, thing in (('thought', ''), ('bread', BREAD), ('boat', BOAT), ('robe', ROBE), ('heart', HEART)):
    bubbles.add(name, 180, 172, f'<g fill="{C["edge"]}" transform="translate(0,4)">{CLOUD}</g><g fill="#FFFFFF">{CLOUD}</g>{thing}')
bubbles.write()
