#!/usr/bin/python3
"""Makes the things that stand in the landscape: ./build.py [NAME…] writes one model for each entry of THINGS into assets/Scenery.

They are round, full and flat, in the colours of a storybook: no textures, and the light makes the darker side. Whoever looks at them
stands at -z. Origins are on the ground. Needs the Debian packages python3-numpy, python3-pil and libmeshoptimizer2d.
"""
import math
import random
import sys
from pathlib import Path

try:
    import numpy as np
except ImportError as missing:
    raise SystemExit(f'{missing}\n{__doc__}')

from forms import BONE, arch, ball, lathe, moved, plate, slab, tube
import prayer
import rooftops
from land import SOILS, WATER, arch as hollow, deck, earth, foam, hills, joined, pier, raft, roofs, stepping_stone, top, water
from messages import THINGS as MESSAGES
from nativity import THINGS as NATIVITY
from gltf import Writer, _primitive
from palette import CORAL, DUSK, GOLD, INK, LEAF, LEATHER, NIGHT, PARCHMENT, PLUM, SAND, STONE, SUN, TEAL, WHITE, WOOD, mix, rgb, shade
from shapes import Shape, surface

ASSETS = Path(__file__).resolve().parents[2] / "assets"
CELL = 2.0
SOIL, LEAF_DARK, WALL = rgb("D9A876"), rgb("4A8740"), rgb("F6E2BE")


# --- Things ---

def ground(cells, tall=3, front=0.8, back=1.6, seed=1):
    """Soil with grass on it; the walker's lane is at z = 0, the left end at x = 0."""
    rows, width = random.Random(seed), cells * CELL
    made = slab((0.04, -tall, -front), (width - 0.04, -0.1, back), SOIL, 0.16)
    made += slab((0, -0.36, -front - 0.08), (width, 0, back + 0.05), LEAF, 0.16)
    for i in range(int(width / 0.46)):
        made += ball((0.3 + i * (width - 0.6) / max(int(width / 0.46) - 1, 1), -0.36, -front), (0.15, 0.16, 0.1), LEAF, 14)
    for i in range(int(cells * (tall - 1) * 0.7)):
        x, y = rows.uniform(0.4, width - 1.1), rows.uniform(-tall + 0.3, -0.9)
        made += slab((x, y, -front - 0.02), (x + 0.7, y + 0.26, -front + 0.1), shade(SOIL, 0.93), 0.11)
    return made


def meadow(width, depth):
    return slab((0, -0.5, 0), (width, 0, depth), LEAF, 0.16)


def palm():
    top = np.array([0.12, 2.7, 0])
    made = tube([(0, 0, 0), (0.1, 1.2, 0), top], [0.17, 0.13, 0.11], WOOD)
    for i, (across, lift) in enumerate([(1.5, 0.35), (1.35, 0.75), (0.8, 1.05), (-0.8, 1.05), (-1.4, 0.75), (-1.5, 0.3), (0.35, 0.5), (-0.4, 0.4)]):
        depth = (-0.7, 0.5, -0.3, 0.4, -0.5, 0.6, -1.2, 1.2)[i]
        tip = top + (across, lift - 0.75, depth)
        made += tube([top, top + (across * 0.45, lift * 0.75, depth * 0.45), tip], [0.1, 0.17, 0.05], LEAF if i % 2 else LEAF_DARK, 12, 16, 0.6)
    return made + ball(top + (0.1, -0.08, -0.15), 0.11, LEATHER, 10) + ball(top + (-0.12, -0.1, -0.12), 0.11, LEATHER, 10)


def tree():
    made = tube([(0, 0, 0), (0.04, 0.8, 0), (0, 1.5, 0)], [0.2, 0.14, 0.12], WOOD)
    for x, y, z, size, colour in ((0, 2.3, 0, 0.95, LEAF), (-0.65, 1.9, 0.1, 0.6, LEAF_DARK), (0.7, 1.95, -0.1, 0.62, shade(LEAF, 1.08))):
        made += ball((x, y, z), (size, size * 0.92, size * 0.85), colour, 26)
    return made


def bush():
    return sum(ball((x, y, z), size, colour, 20) for x, y, z, size, colour in
               ((0, 0.22, 0, 0.42, LEAF_DARK), (-0.42, 0.14, 0, 0.3, LEAF), (0.42, 0.12, -0.05, 0.3, shade(LEAF, 1.08)),
                (-0.1, 0.5, -0.3, 0.06, CORAL), (0.2, 0.38, -0.38, 0.06, CORAL), (-0.42, 0.26, -0.28, 0.05, SUN)))


def house(roof, width=3.0, height=2.3, depth=2.6):
    front, half = -depth / 2, width / 2
    made = slab((-half, 0, front), (half, height, -front), WALL, 0.1)
    made += slab((-half - 0.1, height - 0.12, front - 0.1), (half + 0.1, height + 0.08, -front + 0.1), PARCHMENT, 0.09)
    angle = np.radians(np.linspace(88, 2, 10))
    made += lathe([(height + half * 0.86 * math.sin(a), half * 0.96 * math.cos(a), depth * 0.48 * math.cos(a)) for a in angle], roof, 28)
    made += ball((0, height + half * 0.86 + 0.08, 0), 0.11, GOLD, 12)
    made += arch(0, 0, 0.74, 1.3, front, mix(INK, WALL, 0.25))
    return made + sum(arch(x * half, 1.1, 0.38, 0.62, front, SUN) for x in (-0.62, 0.62))


def well():
    stones = lathe([(0.75, 0.55, 0.55), (0.7, 0.7, 0.7), (0.4, 0.68, 0.68), (0.02, 0.74, 0.74)], lambda p: np.where(
        ((p[:, 1:2] * 4).astype(int) + (np.degrees(np.arctan2(p[:, 0:1], p[:, 2:3])) // 45).astype(int)) % 2 == 0, STONE, shade(STONE, 0.92)), 24)
    made = stones + ball((0, 0.74, 0), (0.5, 0.03, 0.5), WATER)
    made += sum(tube([(x, 0.5, 0), (x, 1.9, 0)], [0.07, 0.07], WOOD) for x in (-0.62, 0.62))
    made += tube([(-0.66, 1.55, 0), (0.66, 1.55, 0)], [0.06, 0.06], LEATHER)
    return made + lathe([(2.5, 0.02, 0.02), (2.2, 0.5, 0.42), (1.85, 0.98, 0.8)], CORAL, 20)


def stall(stripe):
    made = slab((-1.2, 0, -0.45), (1.2, 0.85, 0.45), WOOD, 0.06) + slab((-1.3, 0.8, -0.55), (1.3, 0.92, 0.5), SAND, 0.05)
    made += sum(tube([(x, 0, z), (x, 2.1, z)], [0.05, 0.05], LEATHER) for x in (-1.2, 1.2) for z in (-0.45, 0.45))
    for i in range(6):
        x = -1.32 + i * 0.44
        colour = stripe if i % 2 == 0 else PARCHMENT
        made += slab((x, 2.1, -0.62), (x + 0.44, 2.24, 0.6), colour, 0.05) + ball((x + 0.22, 2.1, -0.56), (0.22, 0.17, 0.05), colour, 12)
    for i, colour in enumerate((CORAL, GOLD, LEAF, PLUM, CORAL, GOLD, LEAF)):
        made += ball((-0.96 + i * 0.32, 1.02, -0.25), 0.14, colour, 10) + ball((-0.8 + i * 0.27, 1.03, 0.1), 0.13, shade(colour, 0.94), 10)
    return made


def boat():
    """Darker inside, so that one sees who stands in it."""
    rings, inside = [], []
    for x in np.linspace(-1.9, 1.9, 12):
        wide = 0.62 * math.sqrt(max(1 - (x / 1.95)**2, 0.002))
        high = 0.35 + 0.4 * (x / 1.9)**2
        angle = np.radians(np.linspace(180, 360, 9))
        hull = [(x, high + 0.62 * math.sin(a) * (1 - 0.45 * abs(x / 1.9)), wide * math.cos(a)) for a in angle]
        rings.append(hull + [(x, high - 0.1, z) for z in (wide * 0.8, 0, -wide * 0.8)])
        inside.append((x, high - 0.1, wide * 0.8))
    floor = [[(x, y + lift, side * wide) for lift, side in ((-0.03, -1), (-0.03, 1), (0.01, 1), (0.01, -1))] for x, y, wide in inside]
    made = surface(rings, WOOD, BONE, (True, True)) + surface(floor, shade(WOOD, 0.72), BONE, (True, True)) + tube([(-0.1, 0.1, 0), (-0.1, 3.2, 0)], [0.06, 0.05], LEATHER)
    bow = [(0.05, 0.9)] + [(0.05 + 1.25 * math.sin(t * math.pi), 0.9 + 2.1 * t) for t in np.linspace(0.1, 0.9, 9)] + [(0.05, 3.0)]
    return made + plate(bow, 0.02, 0.04, PARCHMENT)


def sheep():
    face = rgb("E8B07A")
    made = sum(ball((x, y, z), size, mix(WHITE, PLUM, 0.08), 12) for x, y, z, size in
               ((0, 0.5, 0, 0.33), (-0.22, 0.52, 0, 0.26), (0.25, 0.52, 0, 0.27), (0, 0.68, 0, 0.22), (-0.2, 0.66, -0.1, 0.18), (0.22, 0.66, -0.1, 0.18),
                (0, 0.5, -0.18, 0.24)))
    made += sum(tube([(x, 0.35, z), (x, 0.03, z)], [0.05, 0.05], face, 8) for x in (-0.2, 0.2) for z in (-0.13, 0.13))
    made += ball((-0.48, 0.78, -0.03), (0.17, 0.15, 0.14), face, 12) + ball((-0.42, 0.92, -0.02), (0.15, 0.1, 0.14), WHITE, 12)
    made += ball((-0.52, 0.82, -0.16), (0.025, 0.035, 0.02), INK, 8) + ball((-0.63, 0.77, -0.05), 0.03, INK, 8)
    return made + ball((-0.52, 0.82, 0.1), (0.025, 0.035, 0.02), INK, 8)  # lambs also run to the right


def fireplace():
    made = sum(ball((0.48 * math.sin(a), 0.08, 0.48 * math.cos(a)), (0.15, 0.12, 0.14), shade(STONE, 0.9 + 0.1 * (i % 2)), 10)
               for i, a in enumerate(np.linspace(0, 2 * math.pi, 9)[:-1]))
    return made + sum(tube([(0.34 * math.sin(a), 0.06, 0.34 * math.cos(a)), (0, 0.34, 0)], [0.07, 0.06], LEATHER, 8) for a in (0.4, 2.5, 4.6))


def lantern_post():
    made = tube([(0, 0, 0), (0, 3.3, 0)], [0.09, 0.07], WOOD) + ball((0, 3.36, 0), 0.11, GOLD, 12)
    return made + ball((0, 0.02, 0), (0.28, 0.1, 0.28), shade(STONE, 0.95), 12)


def lantern():
    """Unlit; its middle is the origin."""
    made = ball((0, 0, 0), (0.13, 0.15, 0.13), mix(TEAL, INK, 0.45), 14) + lathe([(-0.12, 0.13, 0.13), (-0.2, 0.15, 0.15)], GOLD, 14, 4)
    return made + lathe([(0.32, 0.03, 0.03), (0.22, 0.12, 0.12), (0.11, 0.21, 0.21)], GOLD, 14, 8)


def peg_board(width=4.0, height=3.4):
    """Pegs and ball move in the plane z = 0; the middle of the lower edge is the origin."""
    half = width / 2
    made = slab((-half, 0, 0.28), (half, height, 0.4), NIGHT, 0.05)
    rows = random.Random(4)
    made += sum(ball((rows.uniform(-half + 0.2, half - 0.2), rows.uniform(0.3, height - 0.2), 0.27), (size, size, 0.02), mix(NIGHT, WHITE, 0.55), 6)
                for size in [rows.choice((0.018, 0.025, 0.035)) for _ in range(34)])
    bars = (((-half - 0.22, -0.22), (half + 0.22, 0)), ((-half - 0.22, height), (half + 0.22, height + 0.22)),
            ((-half - 0.22, -0.1), (-half, height + 0.1)), ((half, -0.1), (half + 0.22, height + 0.1)))
    made += sum(slab((*low, -0.22), (*high, 0.45), WOOD, 0.07) for low, high in bars)
    return made + sum(tube([(x, -0.15, 0.1), (x * 1.06, -0.9, 0.1)], [0.1, 0.08], LEATHER) for x in (-half + 0.2, half - 0.2))


def net_rack():
    """A fishing net that dries in the sun."""
    made = sum(tube([(x, 0, 0), (x, 1.75, 0)], [0.07, 0.06], WOOD) for x in (-1.3, 1.3)) + tube([(-1.45, 1.62, 0), (1.45, 1.62, 0)], [0.05, 0.05], LEATHER)
    sag = lambda x, row: 1.6 - row * 0.24 - (0.12 + 0.05 * row) * (1 - (x / 1.25)**2)
    for row in range(1, 6):
        made += tube([(x, sag(x, row), -0.05) for x in np.linspace(-1.25, 1.25, 7)], [0.018, 0.018], TEAL, 5, 9)
    for x in np.linspace(-1.15, 1.15, 11):
        made += tube([(x, 1.6, -0.05), (x * 0.98, sag(x, 5), -0.05)], [0.018, 0.018], TEAL, 5, 3)
    return made + sum(ball((x, sag(x, 5), -0.05), 0.06, CORAL, 8) for x in np.linspace(-1.15, 1.15, 6))


def fish(at, colour, size=1.0):
    x, y, z = at
    made = ball(at, (0.2 * size, 0.1 * size, 0.06 * size), colour, 12) + ball((x + 0.11 * size, y + 0.03 * size, z - 0.05 * size), 0.018 * size, INK, 6)
    return made + plate([(x - 0.14 * size, y), (x - 0.3 * size, y + 0.11 * size), (x - 0.26 * size, y), (x - 0.3 * size, y - 0.11 * size)], z, 0.02, shade(colour, 0.9))


def many_fish(count, size, seed):
    """Inside of an egg of that size."""
    rows, made = random.Random(seed), Shape()
    colours = [rgb(c) for c in ("7FB7D6", "E8A27C", "8CCBC0", "A9C4E0", "F0B090")]
    for i in range(count):
        turn, high, out = rows.uniform(0, 2 * math.pi), rows.uniform(-0.85, 0.85), rows.uniform(0.45, 0.95)
        wide = out * math.sqrt(1 - high * high)
        one = moved(fish((0, 0, 0), colours[i % len(colours)], 1.5), yaw=rows.choice((0, 180)) + rows.uniform(-25, 25))
        made += moved(one, (wide * math.cos(turn) * size[0], high * size[1], wide * math.sin(turn) * size[2]))
    return made


def full_net():
    """It hangs from its origin, full to tearing."""
    made = moved(many_fish(46, (0.95, 0.62, 0.6), 3), (0, -1.15, 0))
    around = np.linspace(0, 2 * math.pi, 13)[:-1]
    for a in around:
        made += tube([(0, 0, 0)] + [(1.06 * math.sin(t) * math.cos(a), -1.15 + 0.74 * math.cos(t), 0.7 * math.sin(t) * math.sin(a)) for t in np.linspace(0.5, math.pi, 9)],
                     [0.022, 0.022], TEAL, 5, 14)
    for t in np.linspace(0.75, 2.6, 6):
        made += tube([(1.06 * math.sin(t) * math.cos(a), -1.15 + 0.74 * math.cos(t), 0.7 * math.sin(t) * math.sin(a)) for a in np.linspace(0, 2 * math.pi, 17)], [0.022, 0.022], TEAL, 5, 24)
    return made + ball((0, 0, 0), 0.08, SAND, 10)


def fish_heap():
    """For a boat or the shore."""
    return moved(many_fish(30, (0.85, 0.32, 0.4), 8), (0, 0.16, 0))


def basket(content):
    """`content` lies on top."""
    weave = lambda p: np.where(((p[:, 1:2] * 14).astype(int) + (np.degrees(np.arctan2(p[:, 0:1], p[:, 2:3])) // 20).astype(int)) % 2 == 0, SAND, shade(SAND, 0.88))
    made = lathe([(0.5, 0.4, 0.4), (0.46, 0.46, 0.46), (0.2, 0.4, 0.4), (0.02, 0.32, 0.32)], weave, 20)
    return made + ball((0, 0.46, 0), (0.4, 0.05, 0.4), shade(SAND, 0.7), 14) + content


def fish_basket():
    return basket(fish((-0.05, 0.58, -0.18), rgb("7FB7D6")) + fish((0.12, 0.62, 0), rgb("E8A27C")) + fish((-0.1, 0.66, 0.12), rgb("8CCBC0")))


def bread_basket():
    loaf = rgb("E0A860")
    return basket(sum(ball((x, y, z), (0.17, 0.1, 0.14), shade(loaf, f), 12) for x, y, z, f in
                      ((-0.2, 0.52, -0.14, 1), (0.18, 0.52, -0.16, 1.06), (0, 0.53, 0.18, 0.95), (0.02, 0.66, -0.04, 1.03))))


def jar(colour=rgb("D08A5A")):
    made = lathe([(0.86, 0.17, 0.17), (0.8, 0.12, 0.12), (0.66, 0.15, 0.15), (0.42, 0.31, 0.31), (0.16, 0.25, 0.25), (0.01, 0.15, 0.15)], colour, 18)
    return made + sum(tube([(x * 0.14, 0.76, 0), (x * 0.32, 0.72, 0), (x * 0.27, 0.54, 0)], [0.035, 0.035], shade(colour, 0.9), 8) for x in (-1, 1))


def jars():
    return jar() + moved(jar(rgb("E2B07A")), (0.58, 0, 0.12), 0.72) + moved(jar(PLUM), (-0.5, 0, 0.2), 0.6)


def reeds():
    rows, made = random.Random(5), Shape()
    for i in range(11):
        x, z, high = rows.uniform(-0.6, 0.6), rows.uniform(-0.2, 0.3), rows.uniform(0.8, 1.6)
        lean = rows.uniform(-0.16, 0.16)
        made += tube([(x, -0.6, z), (x + lean * 0.4, high * 0.5, z), (x + lean, high, z)], [0.035, 0.03, 0.02], LEAF if i % 2 else LEAF_DARK, 6, 5)
        if i % 3 == 0:
            made += tube([(x + lean, high - 0.06, z), (x + lean * 1.1, high + 0.2, z)], [0.055, 0.05], LEATHER, 8, 3)
    return made


def flowers():
    made = Shape()
    for i, (x, z, high) in enumerate(((-0.4, 0, 0.34), (-0.14, -0.12, 0.48), (0.12, 0.05, 0.3), (0.38, -0.06, 0.42))):
        colour = (CORAL, SUN, WHITE, PLUM)[i]
        made += tube([(x, 0, z), (x + 0.03, high, z)], [0.02, 0.018], LEAF_DARK, 6, 3)
        made += sum(ball((x + 0.03 + 0.07 * math.cos(a), high + 0.07 * math.sin(a), z), (0.055, 0.055, 0.03), colour, 8) for a in np.radians(range(0, 360, 72)))
        made += ball((x + 0.03, high, z - 0.03), 0.04, GOLD, 8)
    return made


def rock():
    return (ball((0, 0.2, 0), (0.62, 0.46, 0.45), STONE, 14) + ball((0.52, 0.1, -0.1), (0.34, 0.26, 0.3), shade(STONE, 0.93), 12) +
            ball((-0.2, 0.52, -0.1), (0.26, 0.12, 0.22), mix(LEAF, STONE, 0.35), 10))


def tent():
    """A round one of striped cloth."""
    stripes = lambda p: np.where((np.degrees(np.arctan2(p[:, 0:1], -p[:, 2:3])) + 375) // 30 % 2 == 0, CORAL, PARCHMENT)
    made = lathe([(2.35, 0.03, 0.03), (1.75, 0.7, 0.6), (1.2, 1.32, 1.1), (1.16, 1.24, 1.04), (0.0, 1.3, 1.1)], stripes, 24, 10)
    made += tube([(0, 2.3, 0), (0, 2.75, 0)], [0.04, 0.03], WOOD) + plate([(0.02, 2.74), (0.5, 2.62), (0.02, 2.5)], 0.02, 0.04, GOLD)
    return made + arch(0, 0, 0.8, 1.08, -1.09, mix(INK, WALL, 0.25), 0.1)


def scroll():
    made = slab((-0.2, -0.26, -0.02), (0.2, 0.26, 0.02), PARCHMENT, 0.02)
    made += sum(tube([(-0.26, y, 0), (0.26, y, 0)], [0.07, 0.07], LINEN_DARK, 10, 3) + ball((-0.29, y, 0), 0.05, CORAL, 8) + ball((0.29, y, 0), 0.05, CORAL, 8) for y in (-0.28, 0.28))
    return made + sum(slab((-0.14, y, -0.035), (x, y + 0.03, -0.01), DUSK, 0.01) for y, x in ((0.12, 0.14), (0.04, 0.08), (-0.04, 0.13), (-0.12, 0.02)))


def rope_coil():
    made = Shape()
    for i in range(3):
        ring = [((0.27 - 0.03 * i) * math.cos(a), -0.1 + 0.1 * i, (0.27 - 0.03 * i) * math.sin(a)) for a in np.linspace(0, 2 * math.pi, 17)]
        made += tube(ring, [0.06, 0.06], (SAND, shade(SAND, 0.9))[i % 2], 8, 20)
    return made + tube([(0.2, 0.12, 0), (0.36, 0.02, -0.1), (0.42, -0.14, -0.12)], [0.05, 0.045], SAND, 8)


def gate():
    """The end of a chapter: one walks through below its lights."""
    made = sum(tube([(x, 0, z), (x, 3.0, z)], [0.16, 0.13], PARCHMENT, 12) + ball((x, 0.05, z), (0.28, 0.14, 0.28), shade(STONE, 0.95), 12) + ball((x, 3.02, z), 0.19, GOLD, 12)
               for x, z in ((-0.9, 0.95), (0.9, 0.95)))
    bow = [(-0.9 + 0.9 * (1 - math.cos(a)), 2.9 + 0.75 * math.sin(a), 0.95) for a in np.linspace(0, math.pi, 13)]
    made += tube(bow, [0.12, 0.12], CORAL, 10, 16)
    return made + sum(ball((x, 2.9 + 0.75 * math.sin(math.acos(x / 0.9)) - 0.16, 0.95), 0.1, SUN, 10) for x in (-0.6, -0.2, 0.2, 0.6))


def gull(part):
    if part == "wing":  # hinged at its root
        return tube([(0, 0, 0), (0.1, 0.03, -0.28), (0.02, 0, -0.62)], [0.07, 0.08, 0.02], WHITE, 8, 8, 0.25)
    made = ball((0, 0, 0), (0.24, 0.09, 0.09), WHITE, 12) + ball((0.24, 0.05, 0), 0.08, WHITE, 10)
    return made + ball((0.33, 0.04, 0), (0.05, 0.02, 0.02), GOLD, 6) + plate([(-0.18, 0.01), (-0.36, 0.05), (-0.36, -0.03)], 0.02, 0.04, STONE)


def butterfly_wing():  # the right one, hinged in the middle
    high = [(0, -0.02), (0.1, 0.1), (0.22, 0.16), (0.28, 0.06), (0.16, -0.02)]
    low = [(0, -0.02), (0.14, -0.03), (0.2, -0.12), (0.1, -0.17), (0.02, -0.1)]
    return plate(high, 0.01, 0.02, CORAL) + plate(low, 0.01, 0.02, SUN) + ball((0.17, 0.08, -0.005), (0.035, 0.035, 0.01), PARCHMENT, 8)


def room(outside=NIGHT):
    """A house that one looks into: the wall at its back, and what hangs there."""
    wall = rgb("E9BE8E")
    made = slab((-6.2, 0, 1.95), (6.2, 3.7, 2.4), wall, 0.05) + slab((-6.2, 0.02, 1.9), (6.2, 0.5, 2.0), shade(wall, 0.88), 0.03)
    made += slab((-6.5, 3.6, 1.5), (6.5, 3.95, 2.6), PARCHMENT, 0.1) + slab((-2.6, 0.0, 0.4), (2.6, 0.03, 1.8), CORAL, 0.01) + slab((-2.4, 0.01, 0.5), (2.4, 0.045, 1.7), SUN, 0.01)
    made += sum(tube([(x, 0, 1.65), (x, 3.6, 1.65)], [0.15, 0.13], PARCHMENT, 12) + ball((x, 0.05, 1.65), (0.26, 0.12, 0.26), STONE, 12) for x in (-6.1, 6.1))
    angle = np.radians(np.linspace(88, 2, 10))
    for x, roof in ((-3.2, TEAL), (3.2, TEAL)):
        made += moved(lathe([(1.5 * math.sin(a), 2.4 * math.cos(a), 0.8 * math.cos(a)) for a in angle], roof, 28), (x, 3.9, 2.1)) + ball((x, 5.46, 2.1), 0.11, GOLD, 12)
    for x in (-3.9, 3.9):
        made += arch(x, 1.35, 1.3, 1.5, 1.94, PARCHMENT) + arch(x, 1.45, 1.08, 1.3, 1.9, outside)
        if outside is not NIGHT:
            made += slab((x - 0.53, 1.46, 1.82), (x + 0.53, 1.85, 1.85), LEAF, 0.02) + ball((x + 0.2, 1.85, 1.84), (0.3, 0.12, 0.02), LEAF, 12)
            continue
        made += sum(ball((x + dx, y, 1.86), 0.03, SUN, 6) for dx, y in ((-0.3, 1.8), (0.1, 2.3), (0.32, 1.95), (-0.12, 2.45)))
    return made


def bed():
    """Low, with its pillow on the left: who sleeps there has their feet at the origin's right end."""
    made = slab((-0.95, 0, -0.5), (0.85, 0.1, 0.5), WOOD, 0.04) + slab((-0.9, 0.07, -0.46), (0.8, 0.2, 0.46), TEAL, 0.06)
    return made + slab((-0.88, 0.16, -0.36), (-0.3, 0.26, 0.36), PARCHMENT, 0.05)


LINEN_DARK = rgb("E5CC9C")

THINGS = {
    "Ground4": lambda: ground(4, seed=2), "Ground10": lambda: ground(10, seed=3),
    "Plateau14": lambda: ground(14, 5, back=14, seed=4),
    "Palm": palm, "Tree": tree, "Bush": bush, "Well": well, "Boat": boat, "Sheep": sheep, "Fireplace": fireplace, "LanternPost": lantern_post, "Lantern": lantern,
    "HouseCoral": lambda: house(CORAL), "HouseTeal": lambda: house(TEAL, 2.6, 2.0), "HousePlum": lambda: house(PLUM, 2.4, 2.8, 2.4),
    "StallCoral": lambda: stall(CORAL), "StallTeal": lambda: stall(TEAL), "PegBoard": peg_board,
    "NetRack": net_rack, "FishBasket": fish_basket, "BreadBasket": bread_basket, "Jars": jars, "Reeds": reeds, "Flowers": flowers, "Rock": rock,
    "Tent": tent, "Scroll": scroll, "RopeCoil": rope_coil, "Gate": gate, "Gull": lambda: gull("body"), "GullWing": lambda: gull("wing"),
    "Room": room, "DayRoom": lambda: room(rgb("A8DCEC")), "Bed": bed,
    "Fish": lambda: fish((0, 0, 0), rgb("F5A070"), 2), "FullNet": full_net, "FishHeap": fish_heap, "ButterflyWing": butterfly_wing,
    # White ones take their colour in the scene.
    "Mountains": lambda: hills(15, 6, 47, WHITE, step=14), "HillsHigh": lambda: hills(9.5, 2.8, 41, WHITE), "HillsLow": lambda: hills(4.6, 1.8, 43, WHITE),
    "Roofs": lambda: roofs(12),
    "Lake": lambda: joined([water(), foam(170, 7)]), "Water": water, "FoamA": lambda: foam(120, 8, -60, 140), "FoamB": lambda: foam(120, 9, -60, 140),
    **NATIVITY, **MESSAGES,
    "Land/Pier": pier, "Land/Deck": deck, "Land/Raft": raft, "Land/SteppingStone": stepping_stone,
}
for soil, (_, colour) in SOILS.items():
    THINGS |= {f"Land/{soil}Alone": lambda soil=soil: top(soil, True, True, 3), f"Land/{soil}Left": lambda soil=soil: top(soil, left=True, seed=4),
               f"Land/{soil}Middle": lambda soil=soil: top(soil, seed=2), f"Land/{soil}Right": lambda soil=soil: top(soil, right=True, seed=6),
               f"Land/{soil}Arch": lambda soil=soil: hollow(soil), f"Land/{soil}Earth": lambda colour=colour: earth(colour, 0, -CELL, 8)}
THINGS |= prayer.THINGS | rooftops.THINGS


def add_mesh(out, name, *parts, plain=False):
    """Its number in the file. Each part can get a colour of its own in the game; a plain one has no colours of its own."""
    primitives = []
    large = sum(len(shape.points) for shape in parts) > 512  # the game draws smaller ones together
    for shape in parts:
        colours = np.ones((len(shape.colours), 4))
        if not plain:
            colours[:, :3] = shape.colours[:, :3]
        # The game mirrors what it reads.
        primitives.append(_primitive(out, Shape(shape.points * [-1, 1, 1], shape.faces[:, ::-1], colours, shape.weights), 0, large))
        for unused in ("JOINTS_0", "WEIGHTS_0", *(["COLOR_0"] if plain else [])):
            del primitives[-1]["attributes"][unused]
    return out.add("meshes", {"name": name, "primitives": primitives})


def begin():
    out = Writer()
    out.add("materials", {"pbrMetallicRoughness": {"baseColorFactor": [1, 1, 1, 1], "metallicFactor": 0}})
    return out


def save(out, name):
    file = ASSETS / "Scenery" / f"{name}.glb"
    file.parent.mkdir(parents=True, exist_ok=True)
    out.save(file)


def write(name, *parts):
    out = begin()
    out.add("nodes", {"name": name, "mesh": add_mesh(out, name, *parts)})
    save(out, name)


if __name__ == "__main__":
    wanted = sys.argv[1:]  # names; none: all
    for name in wanted or THINGS:
        write(name, THINGS[name]())
