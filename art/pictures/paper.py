#!/usr/bin/env python3
"""Paper-cut landscapes: white hills, gradients and stars that screens tint and stretch; and a city to stand in them."""
import math
import random

from sheet import C, Sheet

paper = Sheet('Textures/UI/Paper')


def hill(name, seed, height=110, width=1100, step=110):
    """A crest above a plain edge: drawn higher, it grows downwards."""
    random.seed(seed)
    points = [(x, random.uniform(10, height - 24)) for x in range(-step, width + 2 * step, step)]
    path = f'M{points[0][0]},{height} L{points[0][0]},{points[0][1]:.0f} '
    for (x0, y0), (x1, y1) in zip(points, points[1:]):
        path += f'C{(x0 + x1) / 2:.0f},{y0:.0f} {(x0 + x1) / 2:.0f},{y1:.0f} {x1},{y1:.0f} '
    paper.add(name, width, height, f'<path d="{path} L{points[-1][0]},{height} Z" fill="#fff"/>', border=(0, 4, 0, height - 8))


for name, seed in [('hill_a', 5), ('hill_b', 9), ('hill_c', 21)]:
    hill(name, seed)

paper.add('fade', 8, 256, '<defs><linearGradient id="f" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#fff"/>'
          '<stop offset="1" stop-color="#fff" stop-opacity="0"/></linearGradient></defs><rect width="8" height="256" fill="url(#f)"/>', border=(3, 0, 3, 0))
random.seed(3)
paper.add('stars', 500, 230, ''.join(
    f'<circle cx="{random.uniform(4, 496):.0f}" cy="{random.uniform(4, 226):.0f}" r="{random.choice([1, 1.4, 2])}" fill="#fff" '
    f'opacity="{random.uniform(.4, .95):.2f}"/>' for _ in range(30)))
paper.add('cloud', 280, 120, '<path d="M40,116 a38,38 0 0 1 2,-76 a54,54 0 0 1 92,-18 a44,44 0 0 1 70,24 a36,36 0 0 1 36,70 z" fill="#fff"/>')
# A round shore: drawn larger, the lake grows to the right and downwards.
paper.add('shore', 122, 122, '<path d="M0,122 V120 A120,120 0 0 1 120,0 H122 V122 Z" fill="#fff"/>', border=(120, 1, 1, 120))

# The game's own sign: a clay lamp, burning.
CLAY, SHADE = '#D9824F', '#B5623A'
paper.add('lamp', 300, 220, f'<path d="M246,132 q52,-34 50,14 q-4,38 -62,34 l4,-18 q36,4 38,-16 q0,-14 -22,2 z" fill="{SHADE}"/>'
          f'<path d="M14,104 q4,-16 24,-10 q46,14 76,14 h92 q52,0 52,26 q0,70 -94,70 h-22 q-92,0 -118,-78 q-8,-8 -10,-22 z" fill="{CLAY}"/>'
          '<path d="M160,108 h46 q52,0 52,26 q0,70 -94,70 h-14 z" fill="#000" opacity=".09"/>'
          f'<ellipse cx="168" cy="116" rx="62" ry="12" fill="{SHADE}"/><ellipse cx="168" cy="118" rx="40" ry="7" fill="{C["goldD"]}"/>'
          f'<path d="M58,146 q100,34 196,2" stroke="{C["sun"]}" stroke-width="7" fill="none" stroke-linecap="round" stroke-dasharray="1 18"/>'
          '<path d="M28,98 q-28,-30 4,-84 q36,44 6,84 z" fill="#F0705A"/><path d="M30,96 q-15,-20 3,-52 q20,30 4,52 z" fill="#FFE9A8"/>')
paper.write()

city = Sheet('Textures/UI/City')

# A palm, with two fronds for each side of the wind.
fronds = ''.join(f'<path d="M0,-150 q{60 * math.cos(a):.0f},{-50 + 40 * math.sin(a):.0f} {110 * math.cos(a):.0f},{-50 + 70 * math.sin(a):.0f}" '
                 f'stroke="{C["leafD"] if i % 2 else C["leaf"]}" stroke-width="18" fill="none" stroke-linecap="round"/>'
                 for i, a in enumerate([.1, .9, 2.2, 3.05, 1.57, -.5, 3.6]))
city.add('palm', 250, 290, f'<g transform="translate(125,286)"><path d="M-9,0 q10,-80 0,-150 l14,0 q6,80 8,150 z" fill="#9A6B43"/>{fronds}</g>')


def house(name, width, wall, roof, dome):
    """With a light in its windows."""
    height, top = width * .95, width / 2 + 14 if dome else 16
    w, y = width, height + top
    body = (f'<rect x="6" y="{top}" width="{w}" height="{height}" rx="6" fill="{wall}"/>'
            f'<rect x="{6 + w * .72}" y="{top}" width="{w * .28}" height="{height}" rx="6" fill="#000" opacity=".09"/>')
    if dome:
        body += (f'<path d="M2,{top} A{w / 2 + 4},{w / 2.1} 0 0 1 {w + 10},{top} Z" fill="{roof}"/>'
                 f'<circle cx="{w / 2 + 6}" cy="{top - w / 2.1}" r="6" fill="{C["gold"]}"/>')
    else:
        body += f'<rect x="0" y="{top - 12}" width="{w + 12}" height="16" rx="6" fill="{roof}"/>'
    body += f'<path d="M{6 + w * .38},{y} v{-height * .34} a{w * .12},{w * .12} 0 0 1 {w * .24},0 v{height * .34} z" fill="{C["ink"]}" opacity=".75"/>'
    body += ''.join(f'<path d="M{6 + w * x},{y - height * .6} v{-height * .13} a{w * .06},{w * .06} 0 0 1 {w * .12},0 v{height * .13} z" '
                    f'fill="{C["sun"]}"/>' for x in (.16, .44, .72))
    city.add(name, round(w + 12), math.ceil(y), body)


house('house_teal', 150, '#F3D9AE', C['teal'], True)
house('house_coral', 130, '#F6E2BE', C['coral'], True)
house('house_plum', 140, '#F3D9AE', C['plum'], True)
house('house_flat', 120, '#E9C594', C['parch2'], False)

# The spire with its light.
city.add('spire', 120, 580, f'<path d="M5,580 L35,70 Q60,10 85,70 L115,580 Z" fill="{C["parch2"]}"/><path d="M65,580 L65,25 Q75,35 85,70 L115,580 Z" '
          f'fill="#000" opacity=".1"/><rect x="15" y="340" width="90" height="16" rx="8" fill="{C["gold"]}"/><rect x="24" y="210" width="72" height="14" rx="7" '
          f'fill="{C["gold"]}"/><circle cx="60" cy="35" r="30" fill="#FFF3C4"/><circle cx="60" cy="35" r="18" fill="{C["gold"]}"/>')
city.write()
