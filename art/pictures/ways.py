#!/usr/bin/env python3
"""What a child can do at a ladder, a tent or a rope: the icons of their bubbles."""
from sheet import C, Sheet

ways = Sheet('Textures/VUV/Ways')


def arrow(x, y, turn, colour):
    """Its tip points up, unturned."""
    shape = '<path d="M0,-34 L28,-2 L11,-2 L11,32 L-11,32 L-11,-2 L-28,-2 z" stroke-width="8" stroke-linejoin="round" '
    return (f'<g transform="translate({x},{y}) rotate({turn})"><g transform="translate(0,4)">{shape}fill="{C[colour + "D"]}" stroke="{C[colour + "D"]}"/></g>'
            f'{shape}fill="{C[colour]}" stroke="{C[colour]}"/></g>')


def ladder(x):
    rails = ''.join(f'<path d="M{x + side},12 V116" stroke="#9A6B43" stroke-width="11" stroke-linecap="round"/>' for side in (-20, 20))
    return ''.join(f'<path d="M{x - 20},{y} h40" stroke="#D9A876" stroke-width="9"/>' for y in (28, 52, 76, 100)) + rails


TENT = (f'<path d="M14,74 q50,34 100,0 l-8,42 h-84 z" fill="{C["coral"]}"/><path d="M38,85 q12,5 17,5 l-2,26 h-17 z M73,90 q8,0 17,-5 l2,31 h-17 z" fill="{C["parch"]}"/>'
        '<path d="M14,66 v50 M114,66 v50" stroke="#9A6B43" stroke-width="9" stroke-linecap="round"/>')
ROPE = (f'<path d="M6,18 L122,50" stroke="#9A6B43" stroke-width="9" stroke-linecap="round"/><circle cx="46" cy="30" r="13" fill="#F4C9A0"/>'
        f'<path d="M46,34 L40,70" stroke="#F4C9A0" stroke-width="14" stroke-linecap="round"/><circle cx="38" cy="84" r="22" fill="{C["teal"]}"/>')
for name, picture in (('climb_up', ladder(42) + arrow(96, 64, 0, 'leaf')), ('climb_down', ladder(42) + arrow(96, 64, 180, 'leaf')),
                      ('bounce', TENT + arrow(64, 42, 0, 'leaf')), ('swing', ROPE + arrow(92, 88, 106, 'leaf'))):
    ways.add(name, 128, 128, picture)
ways.write()
