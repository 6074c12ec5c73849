#!/usr/bin/python3
"""Makes the things that stand in the landscape: ./build.py writes one model for each entry of THINGS into assets/Scenery.

They are round, full and flat, in the colours of a storybook: no textures, and the light makes the darker side. Whoever looks at them
stands at -z. Origins are on the ground. Needs the Debian packages python3-numpy and python3-pil.
"""
import math
import random
import sys
from pathlib import Path

import numpy as np

HERE = Path(__file__).resolve().parent
sys.path.insert(0, str(HERE.parent / "characters"))

from gltf import Writer, _plain, _primitive  # noqa: E402
from palette import CORAL, GOLD, INK, LEAF, LEATHER, NIGHT, PARCHMENT, PLUM, SAND, STONE, SUN, TEAL, WHITE, WOOD, mix, rgb, shade  # noqa: E402
from shapes import Shape, ball as egg, lathe as turned, ring_of, surface, tube as cord  # noqa: E402

ASSETS = HERE.parents[1] / "assets"
CELL = 2.0
SOIL, LEAF_DARK, WALL, WATER, FOAM = rgb("D9A876"), rgb("4A8740"), rgb("F6E2BE"), rgb("5FA9C4"), rgb("A9D3E2")
BONE = "Hips"  # these shapes come from the people's workshop, where each belongs to a bone


# --- Shapes ---

def ball(at, radii, paint, around=16):
    return egg(at, np.broadcast_to(radii, 3).astype(float), paint, BONE, around)


def tube(path, radii, paint, around=10, rings=8, flat=1.0):
    return cord(path, radii, paint, BONE, around, rings, flat=flat)


def lathe(outline, paint, around=24, rings=12):
    return turned(outline, paint, BONE, around, rings)


def moved(shape, way=(0, 0, 0), size=1.0, yaw=0.0):
    c, s = math.cos(math.radians(yaw)), math.sin(math.radians(yaw))
    return Shape(shape.points * size @ np.array([[c, 0, -s], [0, 1, 0], [s, 0, c]]) + way, shape.faces, shape.colours, shape.weights)


def slab(low, high, paint, edge=0.1):
    """A box between two corners with round edges."""
    low, high = np.asarray(low, float), np.asarray(high, float)
    edge = min(edge, *(high - low) / 2 - 1e-4)
    middle, half = (low + high) / 2, (high - low) / 2 - edge
    corners = [(x, z, angle) for x, z, start in ((1, 1, 0), (-1, 1, 90), (-1, -1, 180), (1, -1, 270)) for angle in (start, start + 45, start + 90)]
    rings = []
    for side, lift in ((-1, 90), (-1, 45), (-1, 0), (1, 0), (1, 45), (1, 90)):
        out, up = edge * math.cos(math.radians(lift)) + 1e-4, edge * math.sin(math.radians(lift))
        rings.append([middle + (x * half[0] + out * math.cos(math.radians(a)), side * (half[1] + up), z * half[2] + out * math.sin(math.radians(a)))
                      for x, z, a in corners])
    return surface(rings, paint, BONE, (True, True))


def plate(outline, z, thickness, paint):
    """A flat thing that stands upright, from (x, y) points round its middle."""
    outline = np.asarray(outline, float)
    rings = [np.column_stack([outline, np.full(len(outline), depth)]) for depth in (z, z - thickness)]
    return surface(rings, paint, BONE, (True, True))


def arch(x, y, width, height, z, paint, thickness=0.05):
    angle = np.radians(np.linspace(0, 180, 9))
    bow = np.column_stack([x + width / 2 * np.cos(angle), y + height - width / 2 + width / 2 * np.sin(angle)])
    return plate(np.vstack([bow, [(x - width / 2, y), (x + width / 2, y)]]), z, thickness, paint)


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
    rings = []
    for x in np.linspace(-1.9, 1.9, 12):
        wide = 0.62 * math.sqrt(max(1 - (x / 1.95)**2, 0.002))
        high = 0.35 + 0.4 * (x / 1.9)**2
        angle = np.radians(np.linspace(180, 360, 9))
        hull = [(x, high + 0.62 * math.sin(a) * (1 - 0.45 * abs(x / 1.9)), wide * math.cos(a)) for a in angle]
        rings.append(hull + [(x, high - 0.1, z) for z in (wide * 0.8, 0, -wide * 0.8)])
    made = surface(rings, WOOD, BONE, (True, True)) + tube([(-0.1, 0.1, 0), (-0.1, 3.2, 0)], [0.06, 0.05], LEATHER)
    bow = [(0.05, 0.9)] + [(0.05 + 1.25 * math.sin(t * math.pi), 0.9 + 2.1 * t) for t in np.linspace(0.1, 0.9, 9)] + [(0.05, 3.0)]
    return made + plate(bow, 0.02, 0.04, PARCHMENT)


def sheep():
    face = rgb("E8B07A")
    made = sum(ball((x, y, z), size, mix(WHITE, PLUM, 0.08), 12) for x, y, z, size in
               ((0, 0.5, 0, 0.33), (-0.22, 0.52, 0, 0.26), (0.25, 0.52, 0, 0.27), (0, 0.68, 0, 0.22), (-0.2, 0.66, -0.1, 0.18), (0.22, 0.66, -0.1, 0.18),
                (0, 0.5, -0.18, 0.24)))
    made += sum(tube([(x, 0.35, z), (x, 0.03, z)], [0.05, 0.05], face, 8) for x in (-0.2, 0.2) for z in (-0.13, 0.13))
    made += ball((-0.48, 0.78, -0.03), (0.17, 0.15, 0.14), face, 12) + ball((-0.42, 0.92, -0.02), (0.15, 0.1, 0.14), WHITE, 12)
    return made + ball((-0.52, 0.82, -0.16), (0.025, 0.035, 0.02), INK, 8) + ball((-0.63, 0.77, -0.05), 0.03, INK, 8)


def fireplace():
    made = sum(ball((0.48 * math.sin(a), 0.08, 0.48 * math.cos(a)), (0.15, 0.12, 0.14), shade(STONE, 0.9 + 0.1 * (i % 2)), 10)
               for i, a in enumerate(np.linspace(0, 2 * math.pi, 9)[:-1]))
    return made + sum(tube([(0.34 * math.sin(a), 0.06, 0.34 * math.cos(a)), (0, 0.34, 0)], [0.07, 0.06], LEATHER, 8) for a in (0.4, 2.5, 4.6))


def lantern_post():
    made = tube([(0, 0, 0), (0, 3.3, 0)], [0.09, 0.07], WOOD) + ball((0, 3.36, 0), 0.11, GOLD, 12)
    return made + ball((0, 0.02, 0), (0.28, 0.1, 0.28), shade(STONE, 0.95), 12)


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


def hills(height, amount, seed, colour, width=260, step=9):
    """A paper-cut skyline, seen from the front alone."""
    rows = random.Random(seed)
    knots = [height + rows.uniform(-amount, amount) for _ in range(int(width / step) + 2)]
    points = []
    for x in np.arange(0, width + 0.01, 1.5):
        at, t = int(x / step), x / step % 1
        t = t * t * (3 - 2 * t)
        points += [(x - width / 2, knots[at] * (1 - t) + knots[at + 1] * t, 0), (x - width / 2, -8, 0)]
    faces = [(i + a, i + b, i + c) for i in range(0, len(points) - 2, 2) for a, b, c in ((0, 2, 1), (2, 3, 1))]
    return Shape(points, faces, np.tile(colour, (len(faces), 1)), np.ones((len(points), 1)))


def lake(width=260, depth=58):
    rows = random.Random(7)
    made = Shape([(-width / 2, 0, 0), (width / 2, 0, 0), (width / 2, 0, depth), (-width / 2, 0, depth)], [(0, 2, 1), (0, 3, 2)], [WATER, WATER],
                 np.ones((4, 1)))
    for _ in range(170):
        x, z = rows.uniform(-50, 80), rows.uniform(2, depth * 0.8)
        long, deep = rows.uniform(0.5, 1.4) * (1 + z / 25), 0.035 * (1 + z / 4)
        angle = np.linspace(0, 2 * np.pi, 12, endpoint=False)
        outline = [(x + long * np.sign(np.cos(a)) * abs(np.cos(a))**0.4, 0.01, z + deep * np.sin(a)) for a in angle]
        made += Shape(outline + [(x, 0.01, z)], [(12, (i + 1) % 12, i) for i in range(12)], [FOAM] * 12, np.ones((13, 1)))
    return made


THINGS = {
    "Ground3": lambda: ground(3), "Ground4": lambda: ground(4, seed=2), "Ground10": lambda: ground(10, seed=3),
    "Plateau14": lambda: ground(14, 5, back=14, seed=4),
    "Palm": palm, "Tree": tree, "Bush": bush, "Well": well, "Boat": boat, "Sheep": sheep, "Fireplace": fireplace, "LanternPost": lantern_post,
    "HouseCoral": lambda: house(CORAL), "HouseTeal": lambda: house(TEAL, 2.6, 2.0), "HousePlum": lambda: house(PLUM, 2.4, 2.8, 2.4),
    "StallCoral": lambda: stall(CORAL), "StallTeal": lambda: stall(TEAL), "PegBoard": peg_board,
    "HillsFar": lambda: hills(9.5, 2.8, 41, rgb("A9CFD6")), "HillsNear": lambda: hills(4.6, 1.8, 43, rgb("86B8B8")), "Lake": lake,
}


def write(name, shape):
    out = Writer()
    out.add("materials", {"pbrMetallicRoughness": {"baseColorFactor": [1, 1, 1, 1], "metallicFactor": 0}})
    # The game mirrors what it reads.
    shape = Shape(shape.points * [-1, 1, 1], shape.faces[:, ::-1], np.hstack([shape.colours[:, :3], np.ones((len(shape.colours), 1))]),
                  shape.weights)
    primitive = _primitive(out, shape, 0)
    del primitive["attributes"]["JOINTS_0"], primitive["attributes"]["WEIGHTS_0"]
    out.add("meshes", {"name": name, "primitives": [primitive]})
    out.add("nodes", {"name": name, "mesh": 0})
    out.save(ASSETS / "Scenery" / f"{name}.glb")


if __name__ == "__main__":
    (ASSETS / "Scenery").mkdir(exist_ok=True)
    for name, make in THINGS.items():
        write(name, make())
