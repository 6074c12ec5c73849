"""Round the birth of Jesus: the shepherds' night, a stable in Bethlehem, and doors at which one can knock."""
import math
import random

import numpy as np

from forms import arch, ball, lathe, moved, plate, slab, tube
from land import SOILS
from palette import CORAL, GOLD, INK, LEATHER, PARCHMENT, SAND, STONE, SUN, WHITE, WOOD, mix, rgb, shade
from shapes import Shape

STRAW, LINEN, SKIN = rgb("F0C868"), rgb("FFF6E4"), rgb("E8AE80")


def face(x, y, z, size, hair):
    """Looks toward -z, with its eyes open wide."""
    made = ball((x, y, z), size, SKIN, 14) + ball((x, y + 0.16 * size, z + 0.16 * size), (size * 1.06, size * 0.98, size), hair, 14)
    return made + sum(ball((x + side * 0.36 * size, y - 0.06 * size, z - 0.9 * size), (0.1 * size, 0.14 * size, 0.06 * size), INK, 6) for side in (-1, 1))


# --- In the fields ---

def fold():
    """A round wall of loose stones, open toward the walker."""
    rows, made = random.Random(3), Shape()
    for layer in range(3):
        for angle in np.arange(-8 + 7 * (layer % 2), 189, 15):
            a = math.radians(angle)
            size = rows.uniform(0.85, 1.1)
            made += ball((3.1 * math.cos(a), 0.16 + 0.26 * layer, 1.5 * math.sin(a)), (0.44 * size, 0.17, 0.24), shade(STONE, rows.uniform(0.8, 1.02)), 10)
    return made


def far_angel():
    """One of many in the sky: it sings, and its wings are up."""
    made = lathe([(0.98, 0.08, 0.07), (0.8, 0.19, 0.12), (0.5, 0.2, 0.14), (0.04, 0.36, 0.2)], LINEN, 14, 6) + lathe([(0.09, 0.365, 0.21), (0.0, 0.375, 0.215)], GOLD, 14, 2)
    made += face(0, 1.17, 0, 0.23, rgb("E8B860")) + ball((0, 1.07, -0.2), (0.045, 0.055, 0.03), rgb("B9533F"), 8)
    for side in (-1, 1):
        made += tube([(side * 0.17, 0.82, 0), (side * 0.34, 0.86, -0.08), (side * 0.42, 1.08, -0.1)], [0.07, 0.06, 0.05], LINEN, 8, 5)
        for long, high, depth in ((0.86, 0.62, 0.16), (0.8, 0.34, 0.18), (0.64, 0.1, 0.2)):
            made += tube([(side * 0.08, 0.78, depth), (side * long * 0.55, 0.86 + high * 0.72, depth), (side * long, 0.8 + high, depth)], [0.07, 0.15, 0.05], WHITE, 8, 6, 0.3)
    return made


def horn_post():
    """A ram's horn that hangs ready for the shepherds."""
    made = tube([(0, 0, 0), (0, 1.75, 0)], [0.09, 0.075], WOOD) + tube([(-0.04, 1.66, 0), (0.5, 1.72, -0.02)], [0.055, 0.045], LEATHER) + ball((0, 0.02, 0), (0.26, 0.1, 0.24), shade(STONE, 0.95), 12)
    bow = [(0.12, 1.22, -0.06), (0.24, 1.06, -0.08), (0.46, 1.02, -0.08), (0.68, 1.16, -0.08), (0.74, 1.42, -0.08)]
    rings = lambda p: np.where((np.hypot(p[:, 0:1] - 0.42, p[:, 1:2] - 1.4) * 0 + np.degrees(np.arctan2(p[:, 1:2] - 1.4, p[:, 0:1] - 0.42)) // 14) % 2 == 0, PARCHMENT, rgb("D9B98A"))
    made += tube(bow, [0.045, 0.07, 0.1, 0.14, 0.19], rings, 12, 16) + ball((0.745, 1.45, -0.08), (0.15, 0.05, 0.15), rgb("7A5638"), 12)
    return made + sum(tube([(0.42, 1.7, -0.02), (x, y, -0.08)], [0.018, 0.018], CORAL, 6, 3) for x, y in ((0.2, 1.12), (0.64, 1.16)))


def knoll():
    """A grassy hump with a dry place for the night."""
    grass = SOILS["Night"][0]
    return ball((0, 0, 0), (2.3, 0.95, 1.3), grass, 22) + ball((1.9, -0.2, 0.2), (1.5, 0.7, 1), shade(grass, 0.92), 16) + ball((-1.3, 0.75, 0.5), (0.5, 0.42, 0.4), rgb("3F7A66"), 14) + ball((-0.8, 0.8, 0.6), (0.36, 0.3, 0.3), rgb("4C8C74"), 12)


def far_town():
    """Bethlehem at night, as flat as the hills before it, and here and there a lamp still burns."""
    rows, made, x = random.Random(8), Shape(), -15.0
    while x < 15:
        wide, high = rows.uniform(2.2, 3.8), rows.uniform(1.6, 3.2) + 2.4 * (1 - (x / 16)**2)
        colour = mix(rgb("4B5B93"), rgb("6C6CA4"), rows.random())
        made += plate([(x, -9), (x + wide, -9), (x + wide, high), (x, high)], 0.02 * wide, 0.1, colour)
        if rows.random() < 0.5:
            angle = np.linspace(0, math.pi, 11)
            made += plate([(x + wide / 2 + wide * 0.42 * math.cos(a), high + wide * 0.36 * math.sin(a)) for a in angle], 0.02 * wide, 0.1, shade(colour, 1.12))
        made += sum((arch(x + wide * at, high - rows.uniform(0.9, 1.5), 0.3, 0.55, -0.2, SUN) for at in (0.28, 0.7) if rows.random() < 0.55), Shape())
        x += wide * rows.uniform(0.86, 1.0)
    return made


# --- In Bethlehem ---

WALL, NIGHT_WALL = rgb("F6E2BE"), rgb("D9B48F")


def night_house(roof, width=3.8, height=3.1, depth=1.9):
    """Its door is a thing of its own: here is only the light behind it."""
    front, half = -depth / 2, width / 2
    made = slab((-half, 0, front), (half, height, -front), NIGHT_WALL, 0.1) + slab((-half - 0.1, height - 0.12, front - 0.1), (half + 0.1, height + 0.1, -front + 0.1), WALL, 0.09)
    angle = np.radians(np.linspace(88, 2, 10))
    made += lathe([(height + half * 0.7 * math.sin(a), half * 0.9 * math.cos(a), depth * 0.46 * math.cos(a)) for a in angle], roof, 24) + ball((0, height + half * 0.7 + 0.08, 0), 0.11, GOLD, 10)
    made += arch(0, 0, 1.5, 2.5, front, WALL, 0.05) + arch(0, 0, 1.24, 2.34, front - 0.03, SUN, 0.05)
    return made + sum(arch(x * half, 1.5, 0.46, 0.8, front, mix(INK, NIGHT_WALL, 0.35)) for x in (-0.7, 0.7)) + slab((-0.85, 0, front - 0.35), (0.85, 0.06, front), STONE, 0.03)


def door_leaf():
    """Hinged at its left edge, where the origin is."""
    made = moved(arch(0, 0, 1.26, 2.35, 0, WOOD, 0.1), (0.63, 0, 0))
    made += sum(slab((x, 0.05, -0.115), (x + 0.03, 2.0, -0.09), LEATHER, 0.01) for x in (0.3, 0.62, 0.94))
    return made + sum(slab((0.04, y, -0.14), (1.1, y + 0.12, -0.1), LEATHER, 0.02) for y in (0.45, 1.5)) + ball((1.08, 1.05, -0.16), 0.07, GOLD, 10)


def stable():
    """A shelter built against a rock: one looks into it."""
    rock, rows = mix(STONE, rgb("7A6A8C"), 0.45), random.Random(5)
    made = slab((-4.6, 0, 1.9), (4.6, 3.3, 2.6), rgb("8C6A58"), 0.3)
    made += slab((-5.4, -0.4, 1.4), (5.4, 0.0, 2.2), shade(STRAW, 0.72), 0.02)
    for x, y, wide, high in ((-4.9, 0.9, 1.3, 1.7), (4.9, 0.8, 1.3, 1.8), (-3.9, 3.0, 1.5, 0.9), (3.8, 3.1, 1.6, 0.9), (0, 3.4, 2.8, 0.8)):
        made += ball((x, y, 2.5), (wide, high, 0.7), shade(rock, rows.uniform(0.95, 1.05)), 16)
    made += sum(tube([(x, 0, 1.5), (x, 3.0, 1.5)], [0.14, 0.12], WOOD) for x in (-3.7, 3.7)) + tube([(-4.2, 3.0, 1.4), (4.2, 3.0, 1.4)], [0.12, 0.12], LEATHER)
    for i in range(19):
        x = -4.15 + i * 0.46
        made += tube([(x, 3.6, 2.3), (x + rows.uniform(-0.05, 0.05), 3.2, 1.5), (x + rows.uniform(-0.1, 0.1), 2.74 + rows.uniform(-0.08, 0.08), 1.1)], [0.2, 0.24, 0.12], shade(STRAW, rows.uniform(0.8, 1)), 8, 4, 0.5)
    for _ in range(26):
        x, z = rows.uniform(-3.4, 3.4), rows.uniform(0.7, 1.8)
        made += tube([(x, 0.03, z), (x + rows.uniform(-0.4, 0.4), 0.04, z + rows.uniform(-0.15, 0.15))], [0.025, 0.02], STRAW, 5, 2)
    return made


def manger():
    """With the child in it, wrapped up warm."""
    made = sum(tube([(x - 0.3 * side, 0, z), (x + 0.3 * side, 0.72, z)], [0.05, 0.05], LEATHER, 8, 3) for x in (-0.5, 0.5) for z in (-0.28, 0.28) for side in (-1, 1))
    made += slab((-0.72, 0.36, -0.3), (0.72, 0.46, 0.3), WOOD, 0.04) + sum(slab((-0.78, 0.44, z - 0.04), (0.78, 0.62, z + 0.04), shade(WOOD, 1.1), 0.03) for z in (-0.32, 0.32))
    rows = random.Random(2)
    made += ball((0, 0.56, 0), (0.68, 0.14, 0.3), STRAW, 14)
    for _ in range(22):
        x, z = rows.uniform(-0.6, 0.6), rows.uniform(-0.3, 0.3)
        made += tube([(x, 0.6, z), (x + rows.uniform(-0.2, 0.2), 0.7 + rows.uniform(0, 0.06), z * 1.25)], [0.022, 0.016], shade(STRAW, rows.uniform(0.85, 1.05)), 5, 2)
    wrapped = lambda p: np.where(((p[:, 0:1] - p[:, 1:2] * 0.5) * 7).astype(int) % 2 == 0, LINEN, shade(LINEN, 0.9))
    made += ball((0.1, 0.76, 0), (0.4, 0.16, 0.17), wrapped, 20) + ball((-0.34, 0.82, 0), 0.16, LINEN, 14) + ball((-0.35, 0.83, -0.045), (0.125, 0.13, 0.13), SKIN, 14)
    for x in (-0.4, -0.3):  # asleep
        made += tube([(x - 0.028, 0.845, -0.168), (x, 0.832, -0.174), (x + 0.028, 0.845, -0.168)], [0.008, 0.008], INK, 5, 4)
    return made + tube([(-0.375, 0.785, -0.166), (-0.35, 0.775, -0.17), (-0.325, 0.785, -0.166)], [0.007, 0.007], rgb("B9533F"), 5, 4)


def beast(coat, muzzle, ears, horns=False, size=1.0):
    """Stands with its head to the left, and looks at who looks at it."""
    made = ball((0.1, 0.92, 0), (0.72, 0.4, 0.34), coat, 18) + ball((-0.42, 1.02, 0), (0.34, 0.36, 0.3), coat, 14)
    made += sum(tube([(x, 0.8, z), (x, 0.04, z)], [0.11, 0.085], shade(coat, 0.94), 10) + ball((x - 0.02, 0.05, z), (0.11, 0.07, 0.1), INK, 8) for x in (-0.38, 0.52) for z in (-0.17, 0.17))
    made += tube([(-0.5, 1.08, 0), (-0.78, 1.42, 0)], [0.23, 0.17], coat, 12) + ball((-0.9, 1.46, -0.02), (0.27, 0.22, 0.2), coat, 14) + ball((-1.1, 1.37, -0.03), (0.17, 0.15, 0.16), muzzle, 12)
    made += sum(tube([(-0.76, 1.58, z * 0.5), (-0.72 + ears * 0.3, 1.62 + ears, z)], [0.07, 0.03], shade(coat, 0.92), 8, 4, 0.5) for z in (-0.2, 0.2))
    if horns:
        made += sum(tube([(-0.84, 1.62, z * 0.4), (-0.86, 1.74, z), (-0.94, 1.9, z * 0.9)], [0.06, 0.05, 0.02], PARCHMENT, 8, 5) for z in (-0.28, 0.28))
    made += sum(ball((-0.96, 1.53, z * 0.2), (0.035, 0.045, 0.02), INK, 8) + ball((-1.2, 1.39, z * 0.14), 0.022, INK, 6) for z in (-1, 1))
    return moved(made + tube([(0.78, 1.05, 0), (0.95, 0.8, 0), (0.94, 0.5, 0)], [0.05, 0.035, 0.05], shade(coat, 0.8), 8, 5), size=size)


THINGS = {
    "Nativity/Meadow": lambda: slab((0, -0.5, 0), (36, 0, 9), SOILS["Night"][0], 0.16), "Nativity/FarTown": far_town, "Nativity/HornPost": horn_post, "Nativity/Knoll": knoll, "Nativity/Fold": fold, "Nativity/FarAngel": far_angel, "Nativity/Stable": stable, "Nativity/Manger": manger, "Nativity/DoorLeaf": door_leaf,
    "Nativity/HouseCoral": lambda: night_house(mix(CORAL, rgb("5A4A7C"), 0.35)), "Nativity/HouseSand": lambda: night_house(mix(SAND, rgb("5A4A7C"), 0.35), 3.4, 3.4),
    "Nativity/HouseTeal": lambda: night_house(rgb("3F7F88"), 4.2, 2.9),
    "Nativity/Donkey": lambda: beast(rgb("C3AE9E"), rgb("F2E6D8"), 0.34, size=0.9), "Nativity/Ox": lambda: beast(rgb("A8673F"), rgb("EBCDAA"), 0.02, True, 0.95),
}
