#!/usr/bin/python3
"""The community's square: where pictures are made, and the boards on which they hang. ./square.py [NAME…] writes them into
assets/Scenery/Square, like build.py.

Things face -z. What is read on them is drawn by the game, in front of the plain fields that are left for it.
"""
import math
import random
import sys

from build import LEAF_DARK, write  # first: it names the packages that are missing
import numpy as np
from forms import BONE, ball, lathe, moved, slab, tube
from palette import CORAL, GOLD, INK, LEATHER, LINEN, PARCHMENT, PLUM, SAND, STONE, SUN, TEAL, WHITE, WOOD, rgb, shade
from shapes import surface
from spire import disc, flat

GRASS, PAVING, TILE = rgb("5E9A6A"), rgb("D9B184"), rgb("B96A4E")
DARK_WOOD, RED_WOOD = rgb("7B4A34"), rgb("A85F43")


def ground():
    """Meadow, and the paving with a star in its middle."""
    made = disc(62, -0.06, GRASS, around=32) + disc(14.6, -0.03, shade(PAVING, 0.82), around=56) + disc(14.2, 0, PAVING, around=56)
    rows = random.Random(5)
    for ring, count in ((6.2, 20), (8.2, 26), (10.2, 32), (12.2, 40)):
        for i in range(count):
            low, high = (2 * math.pi * (i + (ring % 4 > 1) / 2 + side) / count for side in (0.035, 0.965))
            corners = [(far * math.cos(a), far * math.sin(a)) for far, a in ((ring + 0.06, low), (ring + 0.06, high), (ring + 1.94, high), (ring + 1.94, low))]
            made += flat(corners, 0.012, shade(PAVING, rows.uniform(1.0, 1.1)))
    made += disc(6.0, 0.012, shade(TILE, 0.85), around=40) + disc(5.7, 0.022, rgb("E7C08E"), around=40)
    for i in range(12):
        a, far = i * math.pi / 6, 5.2 if i % 2 == 0 else 3.6
        made += flat([(1.3 * math.cos(a - 0.4), 1.3 * math.sin(a - 0.4)), (far * math.cos(a), far * math.sin(a)), (1.3 * math.cos(a + 0.4), 1.3 * math.sin(a + 0.4))],
                     0.034, TILE if i % 2 == 0 else rgb("D98A5E"))
    return made + disc(1.5, 0.046, GOLD, around=24)


def roof(half, low, deep, colour):
    """Of a board: round tiles that rise to the ridge."""
    made = slab((-half, low, -deep), (half, low + 0.12, deep), DARK_WOOD, 0.05)
    count = round(half * 2 / 0.42)
    wide = half / count
    bow = [(x, math.sin(a) * wide) for i in range(count) for a in np.radians((170, 125, 90, 55, 10)) for x in [-half + (2 * i + 1) * wide + 1.04 * wide * math.cos(a)]]
    tiles = [[(x, low + 0.12 + rise + up, z) for x, up in bow] for rise, z in ((0, -deep), (0.5, 0))]
    made += surface(tiles, lambda p: np.where(((p[:, 0:1] + half) // (2 * wide)) % 2 == 0, shade(colour, 0.92), shade(colour, 1.05)), BONE, closed=False)
    made += slab((-half, low + 0.1, -deep * 0.9), (half, low + 0.16, deep * 0.4), shade(colour, 0.6), 0.02) + slab((-half, low + 0.1, 0), (half, low + 0.58, deep * 0.4), shade(colour, 0.8), 0.05)
    return made + tube([(-half - 0.08, low + 0.62, 0), (half + 0.08, low + 0.62, 0)], [0.14, 0.14], shade(colour, 0.82), 8, 2)


def posts(half, high, wide=0.2):
    foot = lathe([(0.32, wide * 1.1, wide * 1.1), (0.28, wide * 1.9, wide * 1.9), (0, wide * 2, wide * 2)], STONE, 14, 4)
    return sum(tube([(x, 0, 0), (x, high, 0)], [wide, wide * 0.85], WOOD, 12, 2) + moved(foot, (x, 0, 0)) for x in sorted({-half, half}))


def field(low, high, colour, edge=RED_WOOD):
    """Of cloth, in a wooden frame; things are hung before z = -0.12."""
    (left, bottom), (right, top) = low, high
    made = slab((left, bottom, -0.1), (right, top, 0.1), colour, 0.03)
    made += sum(slab((left - 0.14, y - 0.12, -0.18), (right + 0.14, y + 0.12, 0.16), edge, 0.06) for y in (bottom, top))
    return made + sum(slab((x - 0.12, bottom, -0.16), (x + 0.12, top, 0.14), edge, 0.06) for x in (left, right))


def community_board():
    """Two fields, 3.9 wide and 2.6 high, from height 1: friends on the left, everyone on the right."""
    made = posts(4.6, 3.95, 0.22) + posts(0, 3.95, 0.11)
    made += field((-4.2, 1.0), (-0.3, 3.6), rgb("8E74C0")) + field((0.3, 1.0), (4.2, 3.6), rgb("48ACA2"))
    made += slab((-4.5, 0.45, -0.3), (4.5, 0.62, 0.3), DARK_WOOD, 0.06) + roof(5.1, 3.95, 0.62, CORAL)
    for x, colour in ((-4.05, SUN), (-3.6, CORAL), (3.7, PLUM), (4.05, SUN)):  # pots with flowers on the shelf
        made += moved(lathe([(0.3, 0.15, 0.15), (0.02, 0.1, 0.1)], rgb("D08A5A"), 10, 3), (x, 0.62, -0.1))
        made += ball((x, 1.02, -0.1), (0.2, 0.16, 0.18), LEAF_DARK, 10)
        made += sum(ball((x + dx, 1.06 + dy, -0.25), 0.06, colour, 6) for dx, dy in ((-0.1, 0), (0.03, 0.08), (0.11, -0.03)))
    return made + dove((0, 4.9, -0.1), 1.5)


def dove(at, size):
    made = ball((0, 0, 0), (0.3, 0.17, 0.15), WHITE, 12) + ball((-0.27, 0.15, -0.02), 0.13, WHITE, 10)
    made += tube([(0.2, 0.02, 0), (0.5, 0.1, 0)], [0.1, 0.07], WHITE, 8, 3, 0.5) + ball((-0.4, 0.13, -0.02), (0.06, 0.03, 0.03), GOLD, 6)
    made += ball((0.05, 0.06, -0.12), (0.22, 0.12, 0.05), shade(WHITE, 0.9), 10) + ball((-0.3, 0.18, -0.14), 0.02, INK, 6)
    made += tube([(-0.42, 0.1, -0.05), (-0.56, 0.02, -0.06)], [0.012, 0.012], LEAF_DARK, 5, 2)
    return moved(made + sum(ball((-0.48 - dx, 0.08 - dx, -0.07), (0.05, 0.025, 0.02), LEAF_DARK, 6) for dx in (0, 0.08)), at, size)


def billboard():
    """One field, 3.6 wide and 2.3 high, from height 1.2, and a bell that calls when something is new."""
    made = posts(2.1, 3.75) + field((-1.8, 1.2), (1.8, 3.5), rgb("E0A86C")) + roof(2.6, 3.8, 0.6, TEAL)
    made += tube([(2.1, 3.1, 0), (2.75, 3.1, -0.1)], [0.06, 0.05], LEATHER, 8, 2) + tube([(2.68, 3.1, -0.1), (2.68, 2.95, -0.1)], [0.02, 0.02], LEATHER, 5, 2)
    bell = lathe([(0.0, 0.06, 0.06), (-0.06, 0.14, 0.14), (-0.28, 0.18, 0.18), (-0.4, 0.27, 0.27), (-0.43, 0.24, 0.24)], GOLD, 16, 8)
    return made + moved(bell + ball((0, -0.45, 0), 0.06, LEATHER, 8), (2.68, 2.95, -0.1))


def easel():
    """Holds a picture, 2.1 wide and 1.6 high, whose middle is at height 1.75; it leans back a little."""
    made = sum(tube([(x * 0.95, 0, -0.28), (x * 0.12, 3.1, 0.16)], [0.07, 0.055], WOOD, 8, 2) for x in (-1, 1)) + tube([(0, 0, 1.0), (0, 2.9, 0.2)], [0.07, 0.055], WOOD, 8, 2)
    made += slab((-1.0, 0.78, -0.42), (1.0, 0.9, -0.05), RED_WOOD, 0.05) + slab((-0.3, 2.62, -0.16), (0.3, 2.74, 0.14), RED_WOOD, 0.04) + ball((0, 3.14, 0.16), 0.09, GOLD, 10)
    made += moved(leaning(slab((-1.12, -0.87, 0), (1.12, 0.87, 0.07), LINEN, 0.03), 8), (0, 1.75, -0.13))
    brush = lambda x, colour: tube([(x, 0.93, -0.38), (x + 0.32, 0.93, -0.36)], [0.02, 0.016], SAND, 6, 2) + ball((x - 0.04, 0.93, -0.38), (0.07, 0.028, 0.028), colour, 8)
    return made + brush(-0.8, CORAL) + brush(0.45, TEAL)


def leaning(shape, degrees):
    """Back, about the x axis."""
    c, s = math.cos(math.radians(degrees)), math.sin(math.radians(degrees))
    shape.points = shape.points @ np.array([[1, 0, 0], [0, c, s], [0, -s, c]])
    return shape


def paints():
    """Pots of colour on a low stool, with brushes in a jar."""
    made = lathe([(0.5, 0.02, 0.02), (0.5, 0.52, 0.52), (0.42, 0.54, 0.54), (0.4, 0.4, 0.4)], RED_WOOD, 18, 5) + sum(
        tube([(0.3 * math.cos(a), 0.42, 0.3 * math.sin(a)), (0.42 * math.cos(a), 0, 0.42 * math.sin(a))], [0.06, 0.05], WOOD, 7, 2) for a in (0.5, 2.6, 4.7))
    for i, colour in enumerate((CORAL, SUN, TEAL, PLUM, rgb("4F8FEA"))):
        a = i * 2 * math.pi / 5 + 0.4
        made += moved(lathe([(0.17, 0.11, 0.11), (0.02, 0.09, 0.09)], PARCHMENT, 10, 3) + ball((0, 0.17, 0), (0.095, 0.025, 0.095), colour, 10),
                      (0.34 * math.cos(a), 0.5, 0.34 * math.sin(a)))
    made += moved(lathe([(0.3, 0.12, 0.12), (0.12, 0.14, 0.14), (0.0, 0.09, 0.09)], rgb("D08A5A"), 12, 5), (0, 0.5, 0))
    for x, z, colour in ((-0.12, 0.02, CORAL), (0.02, -0.06, SUN), (0.13, 0.05, TEAL)):
        made += tube([(x * 0.3, 0.6, z * 0.3), (x * 1.3, 1.12, z)], [0.016, 0.016], SAND, 5, 2) + ball((x * 1.4, 1.17, z), (0.035, 0.08, 0.035), colour, 7)
    return made


def book():
    """Open on its stand, leaning back by 35 degrees. Each page is 1.5 wide and 1.9 high; their middles lie 0.82 beside the spine."""
    made = lathe([(0.95, 0.12, 0.12), (0.5, 0.2, 0.2), (0.28, 0.24, 0.22), (0.14, 0.62, 0.5), (0, 0.66, 0.54)], STONE, 16, 8)
    sheet = [(0.0, 0.02), (0.06, 0.1), (0.2, 0.17), (0.42, 0.19), (1.62, 0.15), (1.64, 0.0)]
    outline = [(-x, -high) for x, high in sheet[::-1]] + [(x, -high) for x, high in sheet[1:]]
    lying = surface([[(x, y, z) for x, z in outline] for y in (-0.97, 0.97)], lambda p: np.where(abs(p[:, 0:1]) > 1.63, SAND, PARCHMENT), BONE, (True, True))
    lying += slab((-1.76, -1.06, -0.02), (1.76, 1.06, 0.08), CORAL, 0.04) + slab((-0.1, -1.06, -0.01), (0.1, 1.06, 0.11), shade(CORAL, 0.8), 0.04)
    lying += sum(slab((x - 0.16, y - 0.16, -0.04), (x + 0.16, y + 0.16, 0.1), GOLD, 0.04) for x in (-1.64, 1.64) for y in (-0.94, 0.94))
    lying += tube([(0, 0.98, -0.1), (0.02, 0, -0.13), (0.04, -0.98, -0.13), (0.1, -1.35, 0.0)], [0.05, 0.05], PLUM, 6, 8, 0.3)
    return made + moved(leaning(lying, 35), (0, 1.2, 0))


def awning():
    """Striped cloth over the corner where pictures are made, 6.4 wide, and a carpet below it."""
    made = sum(tube([(x, 0, z), (x, high, z)], [0.09, 0.07], WOOD, 8, 2) + ball((x, high + 0.06, z), 0.12, GOLD, 10) for x in (-3.1, 3.1) for z, high in ((-1.3, 3.5), (1.7, 4.1)))
    stripes = 12
    for i in range(stripes):
        left, right = (-3.2 + 6.4 * side / stripes for side in (i, i + 1))
        sag = lambda x, share: 0.35 * math.sin(math.pi * share) + 0.3 * (1 - (x / 3.2)**2)
        grid = [[(x, 3.52 + 0.6 * share - sag(x, share) + lift, -1.5 + 3.3 * share) for x, lift in ((left, 0), (right, 0), (right, 0.05), (left, 0.05))] for share in np.linspace(0, 1, 6)]
        colour = PLUM if i % 2 == 0 else PARCHMENT
        made += surface(grid, colour, BONE, (True, True))
        made += ball(((left + right) / 2, 3.5 - sag((left + right) / 2, 0), -1.5), (0.27, 0.24, 0.03), colour, 10)
    made += flat(ring(2.9, 1.75), 0.06, shade(PLUM, 0.8)) + flat(ring(2.7, 1.58), 0.072, rgb("E7B56C")) + flat(ring(2.2, 1.25), 0.084, shade(PLUM, 0.95))
    return made


def ring(wide, deep, around=36):
    return [(wide * math.cos(a), deep * math.sin(a)) for a in np.linspace(0, 2 * math.pi, around, endpoint=False)]


THINGS = {"Ground": ground, "CommunityBoard": community_board, "Billboard": billboard, "Easel": easel, "Paints": paints, "Book": book, "Awning": awning}

if __name__ == "__main__":
    for name in sys.argv[1:] or THINGS:
        write("Square/" + name, THINGS[name]())
