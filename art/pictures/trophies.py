#!/usr/bin/env python3
"""The pieces that trophies are put together from, as they lie in the stories."""
import math

from sheet import C, Sheet, icon

SIZE = 160
WOOD, WOOD2, STEEL, STEEL2, CLAY, CLAY2 = '#9A6B43', '#7A4B2D', '#C9D0D8', '#98A2AE', '#D08A5A', '#B0693D'


def placed(svg, x=80, y=80, scale=1.0, turn=0):
    return f'<g transform="translate({x},{y}) rotate({turn}) scale({scale})">{svg}</g>'


def coin(metal, edge, stamp, turn):
    """Hammered by hand, so not quite round."""
    outline = ' '.join(f'{(1 + 0.035 * math.sin(3 * a + turn)) * 58 * math.cos(a):.1f},{(1 + 0.035 * math.sin(3 * a + turn)) * 58 * math.sin(a):.1f}'
                       for a in (i * math.pi / 24 for i in range(48)))
    return placed(f'<polygon points="{outline}" fill="{edge}" transform="translate(0,7)"/><polygon points="{outline}" fill="{metal}"/>'
                  f'<circle r="44" fill="none" stroke="{edge}" stroke-width="5" stroke-dasharray="2 9" stroke-linecap="round"/>'
                  f'<g fill="{edge}" stroke="{edge}" stroke-width="5" stroke-linecap="round" stroke-linejoin="round">{stamp}</g>'
                  '<path d="M-38,-30 q14,-18 34,-20" fill="none" stroke="#fff" stroke-width="7" stroke-linecap="round" opacity=".55"/>', 80, 76, 1.1)


GOLD, SILVER, BRONZE = (C['gold'], C['goldD']), ('#D5DBE2', '#8E99A8'), ('#D99A5B', '#96602F')
COINS = [
    (*BRONZE, '<path d="M0,30 V-24 M0,16 q-20,-2 -22,-18 M0,16 q20,-2 22,-18 M0,0 q-18,-2 -20,-16 M0,0 q18,-2 20,-16" fill="none"/>'),  # an ear of barley
    (*SILVER, '<path d="M-26,8 q26,20 52,0 l-8,16 h-36 z M0,6 V-28" /><path d="M5,-26 q20,10 2,26 z"/>'),  # a boat
    (*BRONZE, ''.join(f'<circle cx="{x}" cy="{y}" r="6"/>' for x, y in ((-14, -8), (0, -8), (14, -8), (-7, 5), (7, 5), (0, 18))) + '<path d="M0,-16 V-28" fill="none"/>'),  # grapes
    (*SILVER, '<path d="M0,32 V-4 M0,-4 q-10,-22 -28,-12 M0,-4 q10,-22 28,-12 M0,-4 q-22,0 -24,16 M0,-4 q22,0 24,16 M0,-4 V-26" fill="none"/>'),  # a palm
    (*BRONZE, '<path d="M-20,-24 q-6,46 20,50 q26,-4 20,-50 M-8,-20 V20 M8,-20 V20" fill="none"/>'),  # a lyre
    (*GOLD, '<path d="M0,-28 L8,-9 L28,-9 L12,4 L18,24 L0,12 L-18,24 L-12,4 L-28,-9 L-8,-9 z"/>'),  # a star
]


def pieces(whole, cuts, scale=1.5):
    """The same picture, broken: each piece is drawn in the middle, and a little larger."""
    for i, points in enumerate(cuts):
        x, y = (sum(p[k] for p in points) / len(points) for k in (0, 1))
        shape = ' '.join(f'{a},{b}' for a, b in points)
        cut = f'<clipPath id="cut{i}"><polygon points="{shape}"/></clipPath>'
        yield f'<defs>{cut}</defs>' + placed(f'<g transform="translate({-x},{-y})"><g clip-path="url(#cut{i})">{whole}</g></g>', 80, 80, scale)


JAR = (f'<path d="M40,34 q-34,6 -22,44 M120,34 q34,6 22,44" fill="none" stroke="{CLAY2}" stroke-width="14"/>'
       f'<path d="M52,8 h56 v18 q38,22 34,62 q-4,48 -40,66 h-44 q-36,-18 -40,-66 q-4,-40 34,-62 z" fill="{CLAY}"/>'
       f'<path d="M92,8 h16 v18 q38,22 34,62 q-4,48 -40,66 h-20 q40,-40 24,-88 q-4,-30 -14,-40 z" fill="{CLAY2}" opacity=".55"/>'
       f'<path d="M18,82 l12,-12 14,12 14,-12 14,12 14,-12 14,12 14,-12 14,12 12,-10" fill="none" stroke="{C["parch"]}" stroke-width="8"/>'
       f'<path d="M22,104 h118" stroke="{C["coralD"]}" stroke-width="7"/><path d="M50,14 h60" stroke="{C["parch"]}" stroke-width="7"/>')
JAR_CUTS = [[(30, 0), (130, 0), (126, 40), (96, 34), (78, 46), (58, 34), (32, 42)], [(0, 30), (58, 34), (78, 46), (70, 78), (84, 96), (52, 104), (0, 100)],
            [(78, 46), (96, 34), (126, 40), (160, 30), (160, 92), (118, 102), (84, 96), (70, 78)], [(10, 102), (52, 104), (84, 96), (78, 130), (84, 160), (30, 160)],
            [(84, 96), (118, 102), (154, 94), (140, 160), (84, 160), (78, 130)]]

LINES = ''.join(f'<path d="M26,{y} {"".join(f"q4,-9 8,0 t8,0 " for _ in range(n))}" fill="none" stroke="{C["ink"]}" stroke-width="4" stroke-linecap="round"/>'
                for y, n in ((30, 6), (48, 7), (66, 5), (84, 7), (102, 6), (120, 7), (138, 4)))
FIBRES = ''.join(f'<path d="M{x},0 V160" stroke="#C99F5E" stroke-width="2" opacity=".5"/>' for x in range(16, 150, 12))
PAPYRUS = f'<rect x="10" y="4" width="140" height="152" rx="6" fill="#E9C98C"/>{FIBRES}{LINES}'
PAPYRUS_CUTS = [[(0, 0), (86, 0), (78, 20), (88, 38), (74, 58), (40, 52), (0, 62)], [(86, 0), (160, 0), (160, 56), (124, 64), (100, 54), (74, 58), (88, 38), (78, 20)],
                [(0, 62), (40, 52), (74, 58), (100, 54), (94, 78), (104, 100), (60, 108), (0, 96)], [(100, 54), (124, 64), (160, 56), (160, 160), (108, 160), (112, 128), (104, 100), (94, 78)],
                [(0, 96), (60, 108), (104, 100), (112, 128), (108, 160), (0, 160)]]


def handle(x, top, bottom, wide=14):
    return (f'<rect x="{x - wide / 2}" y="{top}" width="{wide}" height="{bottom - top}" rx="{wide / 2}" fill="{WOOD}"/>'
            f'<rect x="{x}" y="{top}" width="{wide / 2}" height="{bottom - top}" rx="{wide / 4}" fill="{WOOD2}" opacity=".6"/>')


CARPENTER = [
    placed(handle(0, -30, 64, 18) + f'<rect x="-44" y="-58" width="88" height="36" rx="10" fill="#B98252"/><path d="M-44,-34 h88 v2 a10,10 0 0 1 -10,10 h-68 a10,10 0 0 1 -10,-10 z" fill="{WOOD2}" opacity=".6"/>', turn=32),  # a mallet
    icon('carpentry-saw', 80, 80, 140),
    placed(handle(0, -64, -6, 24) + f'<rect x="-15" y="-12" width="30" height="13" rx="5" fill="{C["goldD"]}"/><path d="M-8,0 h16 v26 l8,26 h-32 l8,-26 z" fill="{STEEL}"/><path d="M-16,52 h32 l-3,13 h-26 z" fill="#fff"/><path d="M0,0 h8 v26 l8,26 h-16 z" fill="{STEEL2}"/>', turn=36),  # a chisel
    placed(f'<path d="M-62,6 h124 v22 q0,10 -10,10 h-104 q-10,0 -10,-10 z" fill="{WOOD}"/><path d="M-62,26 h124 v2 q0,10 -10,10 h-104 q-10,0 -10,-10 z" fill="{WOOD2}"/>'
           f'<path d="M-44,8 q-14,-40 14,-40 l10,40 z" fill="#B98252"/><path d="M8,10 L28,-46 L44,-40 L26,10 z" fill="{STEEL}"/><path d="M28,-46 l8,3 -18,53 h-10 z" fill="{STEEL2}"/>'
           f'<path d="M4,8 q-16,-6 -14,-18 q4,-10 14,-4 q6,6 -2,9" fill="none" stroke="{C["sun"]}" stroke-width="6" stroke-linecap="round"/>'),  # a plane, with a shaving
    icon('axe', 80, 80, 138),
    ''.join(placed(f'<path d="M-4,-40 h8 v66 l-4,16 -4,-16 z" fill="{STEEL2}"/><path d="M-4,-40 h4 v82 l-4,-16 z" fill="{STEEL}"/><rect x="-15" y="-50" width="30" height="13" rx="5" fill="{STEEL}"/>', x, y, 1.15, turn)
            for x, y, turn in ((42, 86, -24), (76, 78, 6), (106, 92, 34))),  # nails
]
FARMER = [
    placed(handle(26, 18, 68, 18) + f'<path d="M18,26 q-70,10 -64,-46 q6,-44 62,-42 q-40,10 -40,42 q0,30 44,28 z" fill="{STEEL}"/><path d="M18,26 q-70,10 -64,-46 q4,44 66,28 z" fill="{STEEL2}"/>', 84, 76, 1, 12),  # a sickle
    placed(handle(0, -66, 68) + f'<path d="M-9,-62 h40 q18,2 20,34 h-26 q-2,-14 -34,-14 z" fill="{STEEL}"/><path d="M25,-34 h26 v6 h-26 z" fill="{STEEL2}"/>', 72, 80, 1, 24),  # a hoe
    placed(handle(0, -18, 70) + f'<path d="M-28,-64 v34 q0,16 28,16 q28,0 28,-16 v-34 M0,-66 v50" fill="none" stroke="{WOOD2}" stroke-width="12" stroke-linecap="round" stroke-linejoin="round"/>', turn=30),  # a fork
    placed(handle(0, -8, 70) + f'<path d="M-22,-62 h44 q10,44 -22,62 q-32,-18 -22,-62 z" fill="{STEEL}"/><path d="M0,-62 h22 q10,44 -22,62 z" fill="{STEEL2}"/>', turn=-32),  # a spade
    placed(f'<path d="M-44,-22 q44,-16 88,0 q16,46 2,74 q-46,14 -92,0 q-14,-28 2,-74 z" fill="{C["edge"]}"/><ellipse cy="-24" rx="42" ry="14" fill="{WOOD2}"/><ellipse cy="-26" rx="34" ry="10" fill="{C["gold"]}"/>'
           f'<path d="M-46,-18 q46,20 92,0" fill="none" stroke="{C["coral"]}" stroke-width="8" stroke-linecap="round"/>' + ''.join(f'<ellipse cx="{x}" cy="{y}" rx="5" ry="8" fill="{C["goldD"]}"/>' for x, y in ((-18, 14), (2, 26), (20, 12), (0, 2)))),  # a bag of seeds
    placed(f'<path d="M-66,-30 L30,-10" stroke="{WOOD}" stroke-width="15" stroke-linecap="round"/><path d="M66,-54 Q44,-6 12,4 L-6,44" fill="none" stroke="{WOOD2}" stroke-width="15" stroke-linecap="round" stroke-linejoin="round"/>'
           f'<path d="M22,8 L-34,58 L-14,20 z" fill="{STEEL}" stroke="{STEEL2}" stroke-width="5" stroke-linejoin="round"/>'),  # a plough
]

if __name__ == '__main__':
    sheet = Sheet('Textures/VUV/Trophies')
    for trophy, drawn in {'coins': [coin(*look, i) for i, look in enumerate(COINS)], 'jar': pieces(JAR, JAR_CUTS), 'carpentry_tools': CARPENTER,
                          'farming_tools': FARMER, 'papyrus_sheet': pieces(PAPYRUS, PAPYRUS_CUTS, 1.3)}.items():
        for i, svg in enumerate(drawn, 1):
            sheet.add(f'{trophy}_{i}', SIZE, SIZE, svg)
    sheet.write()
