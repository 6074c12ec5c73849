"""What can be won, each as a function that makes its shape, in any size; trophies.py puts them on their shelf. One must know each of them at a
glance, so: few parts, full forms, one strong colour and a bright detail. Those that are found piece by piece are lists of shapes."""
import math
import random

import numpy as np

from build import LEAF_DARK, fish, sheep as grazing
from fixtures import disc
from forms import BONE, arch, ball, lathe, moved, plate, slab, tube
from palette import BRONZE, BRONZE_DARK, CORAL, DUSK, GOLD, GOLD_DARK, INK, LEAF, LEATHER, LEATHER_DARK, NIGHT, PARCHMENT, PLUM, SAND, STEEL, STONE, SUN, TEAL, WHITE, WOOD, mix, rgb, shade
from shapes import Shape, rotation, surface

CLAY, CLAY_DARK, BREAD, BONE_WHITE = rgb("D08A5A"), rgb("A8653C"), rgb("E0A860"), rgb("F3E2C0")


def turned(shape, x=0, y=0, z=0):
    return Shape(shape.points @ rotation(x, y, z).T, shape.faces, shape.colours, shape.weights)


def box(low, high, paint):
    """For what is too small for round edges."""
    (x, y, z), (far, top, back) = low, high
    return surface([[(x, h, z), (far, h, z), (far, h, back), (x, h, back)] for h in (y, top)], paint, BONE, (True, True))


def mirrored(shape):
    return Shape(shape.points * [-1, 1, 1], shape.faces[:, ::-1], shape.colours, shape.weights)


def circle(radius, count=17, start=0.0, end=360.0):
    angle = np.radians(np.linspace(start, end, count))
    return np.column_stack([radius * np.cos(angle), radius * np.sin(angle)])


def hoop(radius, thick, paint, at=(0, 0, 0), around=8, rings=28):
    """Upright, seen from the front."""
    return moved(tube([(x, y, 0) for x, y in circle(radius, 25)], [thick, thick], paint, around, rings), at)


def flame(at, size=1.0):
    return ball(np.add(at, (0, 0.11 * size, 0)), (0.06 * size, 0.13 * size, 0.06 * size), GOLD, 10) + ball(np.add(at, (0, 0.08 * size, -0.02 * size)), (0.035 * size, 0.075 * size, 0.05 * size), WHITE, 8)


def leaf(at, length, turn, colour=LEAF):
    flat = [(-0.5, 0), (-0.25, 0.17), (0.05, 0.21), (0.3, 0.13), (0.5, 0), (0.3, -0.13), (0.05, -0.21), (-0.25, -0.17)]
    return moved(turned(moved(plate(flat[::-1], 0, 0.05, colour), (0.5, 0, 0)), z=turn), at, length)


# --- From the stories ---

def angel():
    made = lathe([(0.95, 0.1, 0.09), (0.85, 0.15, 0.12), (0.5, 0.23, 0.19), (0.06, 0.4, 0.33), (0, 0.38, 0.31)], WHITE, 24, 12) + lathe([(0.6, 0.215, 0.18), (0.53, 0.235, 0.2)], GOLD, 22, 4)
    for side in (-1, 1):
        wing = [(0.06, 0.8), (0.3, 1.12), (0.62, 1.2), (0.74, 1.02), (0.66, 0.84), (0.7, 0.68), (0.56, 0.56), (0.52, 0.42), (0.34, 0.4), (0.12, 0.5)]
        made += plate([(side * x, y) for x, y in wing], 0.22, 0.07, mix(SUN, WHITE, 0.45)) + tube([(side * 0.13, 0.82, 0), (side * 0.24, 0.66, -0.1), (side * 0.07, 0.62, -0.2)], [0.07, 0.06, 0.05], WHITE, 10)
    made += ball((0, 1.13, 0), (0.2, 0.21, 0.19), rgb("E0A878"), 18) + ball((0, 1.2, 0.04), (0.22, 0.19, 0.2), LEATHER, 16)
    made += sum(ball((x, 1.11, -0.18), (0.022, 0.032, 0.02), INK, 8) for x in (-0.075, 0.075))
    return made + moved(turned(hoop(0.19, 0.028, GOLD), x=78), (0, 1.46, 0.02))


def bandages():
    def roll(radius, wide):
        made = turned(lathe([(wide, radius, radius), (-wide, radius, radius)], WHITE, 22, 5), z=90)
        return turned(made + sum(moved(turned(hoop(r, 0.013, SAND, around=4, rings=16), y=90), (x, 0, 0)) for x in (-wide, wide) for r in np.linspace(radius * 0.3, radius * 0.92, 3)), y=-52)
    strip = slab((-0.06, 0, -0.26), (0.72, 0.03, 0.12), PARCHMENT, 0.012)
    return moved(roll(0.26, 0.22), (-0.2, 0.27, 0)) + moved(strip, (-0.1, 0, -0.1)) + moved(roll(0.17, 0.16), (0.42, 0.2, 0.16)) + slab((0.5, 0.03, -0.16), (0.66, 0.05, -0.1), CORAL, 0.01)


def weave(paint, rows=12.0):
    return lambda p: np.where(((p[:, 1:2] * rows).astype(int) + (np.degrees(np.arctan2(p[:, 0:1], p[:, 2:3])) // 24).astype(int)) % 2 == 0, paint, shade(paint, 0.82))


def basket_with(content=None):
    made = lathe([(0.46, 0.46, 0.4), (0.42, 0.49, 0.43), (0.2, 0.42, 0.36), (0.02, 0.34, 0.28), (0, 0.3, 0.25)], weave(SAND), 30, 10) + ball((0, 0.45, 0), (0.42, 0.03, 0.36), shade(WOOD, 0.7), 20)
    made += tube([(0.46 * math.cos(a), 0.46, 0.4 * math.sin(a)) for a in np.linspace(0, 2 * math.pi, 21)], [0.045, 0.045], WOOD, 8, 26)
    if content is None:
        return made + tube([(-0.44, 0.44, 0), (-0.34, 0.86, 0), (0, 1.0, 0), (0.34, 0.86, 0), (0.44, 0.44, 0)], [0.042, 0.042], WOOD, 9, 16)
    return made + content


def basket():
    return basket_with() + sum(ball((x, 0.5, z), (0.18, 0.12, 0.15), shade(BREAD, f), 14) for x, z, f in ((-0.2, -0.12, 1), (0.18, -0.13, 1.07), (0, 0.14, 0.94)))


def big_fish(colour):
    """From the side; it looks to the left."""
    made = ball((0, 0, 0), (0.36, 0.18, 0.09), colour, 24) + ball((-0.02, -0.03, -0.025), (0.3, 0.13, 0.075), mix(colour, WHITE, 0.45), 20)
    made += plate([(0.28, 0), (0.54, 0.19), (0.46, 0), (0.54, -0.19)], 0.02, 0.05, shade(colour, 0.85)) + plate([(-0.1, 0.15), (0.08, 0.29), (0.16, 0.12)], 0.02, 0.05, shade(colour, 0.85))
    return made + ball((-0.21, 0.05, -0.075), (0.04, 0.045, 0.025), WHITE, 12) + ball((-0.22, 0.05, -0.095), (0.02, 0.026, 0.012), INK, 10)


def basket_of_fish():
    return basket_with(moved(turned(big_fish(rgb("4DB89F")), z=-6), (-0.1, 0.56, -0.12)) + moved(turned(mirrored(big_fish(rgb("4FA3D8"))), z=8), (0.1, 0.75, 0.02)) +
                       moved(turned(big_fish(rgb("F0805A")), z=8), (-0.06, 0.96, 0.0)))


def bricks():
    made = Shape()
    for row, count in enumerate((3, 2, 1)):
        for i in range(count):
            x = (i - (count - 1) / 2) * 0.52
            made += slab((x - 0.245, row * 0.25, -0.2), (x + 0.245, row * 0.25 + 0.235, 0.2), shade(CLAY, (1.0, 1.12, 0.92)[(i + row) % 3]), 0.035)
    return made


def carpet():
    """Rolled up, as somebody carried it home who could walk again."""
    stripes = lambda p: np.where((np.floor(p[:, 1:2] * 9) % 4 == 0), GOLD, np.where(np.floor(p[:, 1:2] * 9) % 4 == 2, TEAL, CORAL))
    made = lathe([(1.2, 0.2, 0.2), (0, 0.2, 0.2)], stripes, 24, 26) + sum(moved(turned(hoop(r, 0.016, PARCHMENT, around=5, rings=12), x=90), (0, 1.205, 0)) for r in (0.05, 0.1, 0.15))
    made += sum(tube([(0.18 * math.cos(a), y, 0.18 * math.sin(a)), (0.2 * math.cos(a), y + way, 0.2 * math.sin(a))], [0.014, 0.01], PARCHMENT, 5, 2)
                for y, way in ((0, -0.09), (1.2, 0.09)) for a in np.linspace(0, 2 * math.pi, 13)[:-1])
    return turned(made + lathe([(0.88, 0.215, 0.215), (0.82, 0.215, 0.215)], LEATHER, 20, 3) + lathe([(0.38, 0.215, 0.215), (0.32, 0.215, 0.215)], LEATHER, 20, 3), z=-24, x=12)


def cooking_pot():
    made = lathe([(0.86, 0.3, 0.3), (0.82, 0.35, 0.35), (0.76, 0.29, 0.29), (0.56, 0.44, 0.44), (0.34, 0.38, 0.38), (0.24, 0.2, 0.2)], mix(CLAY_DARK, INK, 0.35), 26, 14) + ball((0, 0.83, 0), (0.28, 0.05, 0.28), CORAL, 18)
    made += sum(ball((x, 0.87, z), 0.06, colour, 8) for x, z, colour in ((-0.1, -0.1, LEAF), (0.12, -0.04, GOLD), (0, 0.1, LEAF)))
    made += sum(tube([(x * 0.38, 0.66, 0), (x * 0.56, 0.7, 0), (x * 0.4, 0.46, 0)], [0.045, 0.045], INK, 8) for x in (-1, 1))
    made += sum(ball((0.36 * math.cos(a), 0.09, 0.36 * math.sin(a)), (0.13, 0.13, 0.13), STONE, 12) for a in np.radians((20, 92, 164, 236, 308)))
    return made + flame((-0.12, 0.02, -0.24), 1.3) + flame((0.1, 0.02, -0.26), 1.5) + flame((0, 0.02, -0.05), 1.3)


def cross():
    made = ball((0, 0, 0), (0.52, 0.2, 0.4), LEAF, 22) + ball((0.2, 0.02, 0.1), (0.34, 0.15, 0.3), LEAF_DARK, 16)
    made += slab((-0.08, 0.05, -0.07), (0.08, 1.2, 0.07), WOOD, 0.025) + slab((-0.36, 0.76, -0.085), (0.36, 0.92, 0.085), shade(WOOD, 1.1), 0.025)
    return made + sum(ball((x, 0.19, -0.26 + abs(x) * 0.2), (0.05, 0.05, 0.05), colour, 8) for x, colour in ((-0.24, CORAL), (0.02, SUN), (0.25, WHITE)))


def crown_of_thorns():
    made = Shape()
    for k in range(3):
        made += tube([(0.42 * math.cos(a) + 0.04 * math.cos(3 * a + 2 * k), 0.07 * math.sin(4 * a + 2.1 * k), 0.42 * math.sin(a) + 0.04 * math.sin(3 * a + 2 * k)) for a in np.linspace(0, 2 * math.pi, 33)],
                     [0.038, 0.038], (WOOD, LEATHER, shade(WOOD, 0.8))[k], 7, 34)
    for i, a in enumerate(np.linspace(0, 2 * math.pi, 19)[:-1]):
        way = np.array([math.cos(a), (0.9, -0.4, 0.5)[i % 3], math.sin(a)])
        foot = np.array([0.44 * math.cos(a), 0.03 * (-1)**i, 0.44 * math.sin(a)])
        made += tube([foot, foot + way * 0.13], [0.024, 0.003], SAND, 5, 2)
    return turned(made, x=-52)


def fishing_net():
    made = moved(fish((0, 0, 0), rgb("F0936A"), 2.2), (-0.12, 0.4, 0)) + moved(turned(fish((0, 0, 0), rgb("6FAFD6"), 2.0), y=180), (0.14, 0.62, 0.05)) + moved(fish((0, 0, 0), rgb("FFC53D"), 1.6), (0.1, 0.22, -0.02))
    high = np.linspace(0.05, 1.0, 7)
    wide = lambda y: 0.48 * math.sqrt(max(0.0, 1 - ((y - 0.42) / 0.46)**2)) + 0.05 if y < 0.8 else 0.13 - 0.1 * (y - 0.8)
    for a in np.linspace(0, 2 * math.pi, 11)[:-1]:
        made += tube([(wide(y) * math.cos(a), y, 0.75 * wide(y) * math.sin(a)) for y in np.linspace(0.0, 1.0, 9)], [0.016, 0.016], TEAL, 5, 13)
    made += sum(tube([(wide(y) * math.cos(a), y, 0.75 * wide(y) * math.sin(a)) for a in np.linspace(0, 2 * math.pi, 17)], [0.016, 0.016], TEAL, 5, 18) for y in high)
    return made + hoop(0.1, 0.028, WOOD, (0, 1.1, 0)) + sum(ball((wide(0.78) * math.cos(a), 0.78, 0.75 * wide(0.78) * math.sin(a)), 0.055, CORAL, 8) for a in np.radians((200, 270, 340, 60, 130)))


def flat_bread():
    loaf = lathe([(0.15, 0.05, 0.05), (0.135, 0.3, 0.3), (0.08, 0.42, 0.42), (0.03, 0.38, 0.38), (0, 0.2, 0.2)], BREAD, 24, 8)
    loaf += sum(ball((r * math.cos(a), 0.143, r * math.sin(a)), (0.045, 0.012, 0.045), shade(BREAD, 0.72), 7) for r, count in ((0.27, 8), (0.11, 4)) for a in np.linspace(0, 2 * math.pi, count + 1)[:-1])
    brown = lambda share: Shape(loaf.points, loaf.faces, np.array([shade(colour, share) for colour in loaf.colours]), loaf.weights)
    return moved(turned(brown(1.08), x=-72), (0.06, 0.44, 0.2)) + brown(0.92) + moved(brown(1.0), (-0.05, 0.13, -0.03))


def grinding_stones():
    made = lathe([(0.26, 0.05, 0.05), (0.26, 0.5, 0.5), (0.2, 0.56, 0.56), (0.04, 0.56, 0.56), (0, 0.5, 0.5)], shade(STONE, 0.88), 28, 10)
    made += lathe([(0.52, 0.05, 0.05), (0.52, 0.36, 0.36), (0.47, 0.42, 0.42), (0.3, 0.42, 0.42), (0.26, 0.36, 0.36)], shade(STONE, 1.08), 26, 10) + ball((0, 0.52, 0), (0.13, 0.03, 0.13), GOLD, 12)
    made += tube([(0.27, 0.5, -0.06), (0.27, 0.86, -0.06)], [0.045, 0.04], WOOD, 9) + ball((0.27, 0.9, -0.06), 0.07, CORAL, 10)
    rows = random.Random(2)
    return made + sum(ball((0.5 * math.cos(a), 0.265, 0.5 * math.sin(a)), (0.035, 0.024, 0.03), (WHITE, SUN)[i % 2], 6) for i, a in enumerate(rows.uniform(0, 6.3) for _ in range(20)))


def guarding_stone():
    """Rolled away from the grave."""
    made = ball((0.1, 0.36, 0.2), (0.66, 0.52, 0.34), shade(STONE, 0.8), 20) + ball((0.42, 0.16, 0.1), (0.36, 0.26, 0.3), shade(STONE, 0.74), 14) + arch(0.14, 0, 0.46, 0.62, -0.13, mix(NIGHT, INK, 0.4), 0.1)
    made += arch(0.14, 0, 0.3, 0.46, -0.145, SUN, 0.02)
    return made + disc((-0.4, 0.36, -0.2), 0.35, 0.14, shade(STONE, 1.1), 22) + disc((-0.4, 0.36, -0.215), 0.23, 0.03, shade(STONE, 0.98), 18) + sum(ball((x, 0.02, -0.3), (0.1, 0.07, 0.06), LEAF, 8) for x in (-0.62, 0.36, 0.56))


def helmet():
    """Of an officer; it looks to the left."""
    made = lathe([(0.8, 0.04, 0.04), (0.74, 0.2, 0.2), (0.52, 0.35, 0.33), (0.3, 0.38, 0.35), (0.26, 0.38, 0.35)], BRONZE, 28, 12) + lathe([(0.36, 0.395, 0.365), (0.28, 0.405, 0.375)], GOLD, 26, 3)
    made += slab((0.05, 0.0, -0.33), (0.42, 0.3, 0.33), BRONZE, 0.06) + ball((-0.08, 0.17, 0), (0.26, 0.17, 0.27), NIGHT, 16)
    made += sum(plate([(-0.22, 0.3), (0.1, 0.3), (0.08, 0.06), (-0.06, -0.06), (-0.2, 0.04)], z + 0.03, 0.06, BRONZE_DARK) for z in (-0.33, 0.33))
    arc = np.radians(np.linspace(14, 168, 15))
    outer, inner = (np.column_stack([-radius * np.cos(arc), 0.36 + radius * 1.06 * np.sin(arc)]) for radius in (0.62, 0.41))
    brush = surface([np.array([(*outer[i], z), (*outer[i], -z), (*inner[i], -z), (*inner[i], z)]) for i, z in ((i, 0.075) for i in range(len(arc)))],
                    lambda p: np.where(np.floor(np.degrees(np.arctan2(p[:, 1:2] - 0.36, p[:, 0:1])) / 11) % 2 == 0, CORAL, shade(CORAL, 0.84)), BONE, (True, True))
    return turned(made + brush, y=-24)


def oil_lamp():
    """A tall lampstand."""
    made = lathe([(1.06, 0.2, 0.2), (1.02, 0.25, 0.25), (0.94, 0.1, 0.1), (0.8, 0.04, 0.04), (0.62, 0.075, 0.075), (0.56, 0.04, 0.04), (0.2, 0.05, 0.05), (0.1, 0.18, 0.18), (0.02, 0.28, 0.28), (0, 0.26, 0.26)], BRONZE, 22, 26)
    return made + ball((0, 1.05, 0), (0.18, 0.03, 0.18), INK, 14) + flame((0, 1.05, 0), 1.5) + sum(ball((0.25 * math.cos(a), 1.02, 0.25 * math.sin(a)), 0.035, CORAL, 8) for a in np.linspace(0, 2 * math.pi, 7)[:-1])


def rope():
    made = Shape()
    for i in range(4):
        ring = [((0.36 - 0.02 * i) * math.cos(a), 0.07 + 0.115 * i, (0.36 - 0.02 * i) * math.sin(a)) for a in np.linspace(0, 2 * math.pi, 17)]
        made += tube(ring, [0.068, 0.068], lambda p, i=i: np.where((np.degrees(np.arctan2(p[:, 0:1], p[:, 2:3])) // 15 + i) % 2 == 0, SAND, shade(SAND, 0.8)), 8, 26)
    return made + tube([(0.3, 0.44, -0.1), (0.5, 0.34, -0.26), (0.46, 0.08, -0.42), (0.24, 0.07, -0.5)], [0.06, 0.06, 0.06], SAND, 8, 14) + ball((0.22, 0.07, -0.5), 0.085, CORAL, 10)


def sandal():
    sole = [(0.0, -0.5), (0.15, -0.44), (0.2, -0.26), (0.15, 0.0), (0.17, 0.26), (0.1, 0.46), (-0.04, 0.5), (-0.15, 0.4), (-0.17, 0.16), (-0.13, -0.1), (-0.17, -0.3), (-0.12, -0.46)]
    one = turned(plate(sole[::-1], 0, 0.09, LEATHER) + plate([(x * 0.88, y * 0.93) for x, y in sole][::-1], -0.08, 0.03, SAND), x=90)
    one = moved(one, (0, 0.02, 0))
    for z, high in ((-0.1, 0.15), (-0.26, 0.12)):
        one += tube([(-0.17, 0.06, -z), (-0.07, 0.06 + high, -z), (0.08, 0.06 + high, -z), (0.17, 0.06, -z)], [0.035, 0.035], CORAL, 8, 10)
    one += tube([(-0.13, 0.06, -0.3), (-0.12, 0.26, -0.36), (0, 0.3, -0.44), (0.12, 0.26, -0.36), (0.13, 0.06, -0.3)], [0.028, 0.028], CORAL, 8, 12) + ball((0, 0.2, 0.1), 0.05, GOLD, 8)
    one = turned(mirrored(one), y=180)
    return moved(turned(one, x=-42, z=-8), (-0.22, 0.34, 0)) + moved(turned(one, x=-42, z=12), (0.26, 0.34, 0.02))


def sheep():
    return turned(grazing(), y=24) + slab((-0.52, -0.06, -0.3), (0.46, 0.02, 0.3), LEAF, 0.03)


def shepherd_cane():
    hook = [(0.0, 0, 0), (0.0, 0.8, 0), (0.02, 1.05, 0), (0.14, 1.24, 0), (0.33, 1.24, 0), (0.42, 1.08, 0), (0.34, 0.96, 0)]
    made = turned(tube(hook, [0.06, 0.06, 0.055], WOOD, 10, 34), z=10) + ball((0, 0, 0), (0.4, 0.14, 0.3), LEAF, 18)
    made += moved(turned(hoop(0.08, 0.03, CORAL, around=7, rings=16), x=90), (-0.13, 0.72, 0)) + tube([(-0.1, 0.72, -0.08), (0.05, 0.5, -0.12)], [0.03, 0.045], CORAL, 7, 3)
    return made + moved(grazing(), (0.34, 0.06, -0.06), 0.5)


def shield():
    made = Shape()
    for size, colour, lift in ((1.0, GOLD, 0), (0.92, CORAL, -0.02), (0.2, GOLD, -0.1)):
        made += moved(ball((0, 0, 0), (0.42 * size, 0.6 * size, 0.1 + 0.02 * (size < 1)), colour, 26), (0, 0.6, lift))
    for side in (-1, 1):
        made += moved(turned(leaf((0, 0, 0), 0.3, 48 if side > 0 else 132, GOLD), x=0), (side * 0.07, 0.72, -0.125)) + moved(leaf((0, 0, 0), 0.3, -48 if side > 0 else -132, GOLD), (side * 0.07, 0.48, -0.125))
    return made


def synagogue():
    made = slab((-0.62, 0, -0.36), (0.62, 0.08, 0.4), shade(STONE, 0.95), 0.02) + slab((-0.56, 0.06, -0.3), (0.56, 0.14, 0.36), STONE, 0.02) + slab((-0.5, 0.12, -0.08), (0.5, 0.72, 0.34), PARCHMENT, 0.02)
    made += arch(0, 0.14, 0.24, 0.42, -0.085, WOOD, 0.03) + sum(arch(x, 0.34, 0.13, 0.24, -0.085, SUN, 0.02) for x in (-0.32, 0.32))
    made += sum(tube([(x, 0.14, -0.22), (x, 0.7, -0.22)], [0.045, 0.04], WHITE, 10) for x in (-0.46, -0.17, 0.17, 0.46)) + slab((-0.56, 0.7, -0.3), (0.56, 0.78, 0.36), STONE, 0.02)
    made += plate([(-0.56, 0.78), (0, 0.98), (0.56, 0.78)], -0.24, 0.05, PARCHMENT) + lathe([(1.14, 0.02, 0.02), (1.1, 0.16, 0.13), (0.98, 0.27, 0.21), (0.78, 0.31, 0.24)], TEAL, 22, 10)
    return made + ball((0, 1.18, 0), 0.05, GOLD, 10)


def tunic():
    body = [(-0.13, 1.0), (0.13, 1.0), (0.3, 0.95), (0.62, 0.72), (0.5, 0.54), (0.3, 0.66), (0.3, 0.4), (0.38, 0.0), (-0.38, 0.0), (-0.3, 0.4), (-0.3, 0.66), (-0.5, 0.54), (-0.62, 0.72), (-0.3, 0.95)]
    made = plate(body, 0.07, 0.14, CORAL) + slab((-0.305, 0.4, -0.095), (0.305, 0.49, 0.095), GOLD, 0.02) + slab((-0.385, 0.0, -0.085), (0.385, 0.08, 0.085), SUN, 0.02)
    made += plate([(-0.1, 1.003), (0.1, 1.003), (0.0, 0.8)], -0.06, 0.03, SUN) + tube([(-0.66, 0.78, 0), (0, 1.06, 0), (0.66, 0.78, 0)], [0.02, 0.02], WOOD, 7, 12)
    return made + tube([(0, 1.05, 0), (0, 1.15, 0), (0.07, 1.2, 0), (0.12, 1.14, 0)], [0.018, 0.018], WOOD, 7, 10) + tube([(0.12, 0.44, -0.1), (0.17, 0.2, -0.11)], [0.03, 0.04], GOLD, 7, 3)


# --- Music ---

def hazozra():
    """A silver trumpet."""
    made = lathe([(1.3, 0.035, 0.035), (1.27, 0.06, 0.06), (1.23, 0.035, 0.035), (0.4, 0.045, 0.045), (0.2, 0.09, 0.09), (0.04, 0.24, 0.24), (0, 0.27, 0.27)], mix(STEEL, WHITE, 0.35), 22, 30)
    made += sum(lathe([(y + 0.04, 0.065, 0.065), (y, 0.065, 0.065)], GOLD, 14, 3) for y in (1.0, 0.46)) + ball((0, 0.0, 0), (0.23, 0.02, 0.23), NIGHT, 18)
    banner = plate([(0.05, 0.52), (0.05, 0.96), (0.46, 0.92), (0.36, 0.74), (0.46, 0.56)][::-1], 0.01, 0.02, PLUM)
    return turned(made, z=-128, x=0) + turned(banner, z=-128)


def kinnor():
    """A small harp."""
    made = slab((-0.36, 0, -0.12), (0.36, 0.34, 0.12), WOOD, 0.08) + disc((0, 0.17, -0.125), 0.08, 0.02, INK, 14)
    for side in (-1, 1):
        made += tube([(side * 0.3, 0.28, 0), (side * 0.42, 0.62, 0), (side * 0.3, 0.92, 0), (side * 0.4, 1.16, 0)], [0.065, 0.055, 0.045], GOLD, 10, 18) + ball((side * 0.41, 1.19, 0), 0.07, CORAL, 10)
    made += tube([(-0.42, 0.96, 0), (0.42, 0.96, 0)], [0.045, 0.045], WOOD, 10, 4)
    return made + sum(tube([(x * 0.8, 0.3, -0.06), (x, 0.96, -0.04)], [0.011, 0.011], WHITE, 5, 2) for x in np.linspace(-0.21, 0.21, 6))


def shofar():
    bow = [(-0.62, 0.1, 0), (-0.4, 0.02, 0), (-0.05, 0.05, 0), (0.28, 0.26, 0), (0.46, 0.6, 0), (0.5, 0.82, 0)]
    paint = lambda p: np.where(p[:, 0:1] < -0.5, GOLD, np.where((np.floor(p[:, 0:1] * 14 + p[:, 1:2] * 14) % 5 == 0), shade(BONE_WHITE, 0.78), BONE_WHITE))
    made = tube(bow, [0.045, 0.07, 0.12, 0.17, 0.21, 0.24], paint, 16, 34)
    return made + moved(turned(hoop(0.225, 0.035, GOLD), x=90), (0.505, 0.92, 0)) + ball((0.51, 0.93, 0), (0.2, 0.1, 0.2), LEATHER_DARK, 16)


def tof():
    """A hand drum with bells."""
    made = hoop(0.5, 0.06, CORAL, (0, 0.56, 0), 10, 36) + disc((0, 0.56, -0.03), 0.47, 0.05, PARCHMENT, 32)
    made += sum(disc((0.5 * math.cos(a), 0.56 + 0.5 * math.sin(a), -0.05), 0.085, 0.03, GOLD, 14) for a in np.radians(range(18, 378, 60)))
    made += moved(star_of(0.2, PLUM), (0, 0.56, -0.085))
    return made + sum(tube([(-0.1, 0.06, -0.04), (-0.2 + 0.1 * i, -0.16, -0.1), (-0.3 + 0.2 * i, -0.3, -0.06)], [0.03, 0.035, 0.03], colour, 6, 8) for i, colour in enumerate((TEAL, GOLD, PLUM)))


def star_of(size, colour, points=5, inner=0.5, thick=0.03):
    out = [(size * (1 if i % 2 == 0 else inner) * math.cos(a), size * (1 if i % 2 == 0 else inner) * math.sin(a)) for i, a in enumerate(np.radians(np.linspace(90, 450, 2 * points + 1)[:-1]))]
    return plate(out[::-1], 0, thick, colour)


# --- Games, tasks, films ---

def sling():
    made = sum(tube([(side * 0.1, 0.16, -0.1), (side * 0.3, 0.46, 0), (side * 0.24, 0.84, 0.02), (side * 0.07, 1.05, 0)], [0.034, 0.03, 0.026], (SAND, shade(SAND, 0.85))[side > 0], 8, 18) for side in (-1, 1))
    made += ball((0, 0.16, -0.08), (0.27, 0.13, 0.2), LEATHER, 18) + ball((0, 0.24, -0.1), (0.17, 0.14, 0.15), shade(STONE, 1.1), 14) + ball((0, 1.07, 0), 0.06, CORAL, 10)
    return made + sum(ball((x, 0.09, z), (0.12, 0.09, 0.1), shade(STONE, f), 12) for x, z, f in ((-0.46, -0.12, 1), (0.48, -0.08, 0.9), (0.36, -0.3, 1.12), (-0.34, -0.32, 0.85)))


def bow():
    path = [(0.34 * math.cos(a) - 0.1 + 0.16 * (abs(a) > 1.0), 0.62 + 0.6 * math.sin(a), 0) for a in np.linspace(-1.45, 1.45, 13)]
    made = tube(path, [0.03, 0.055, 0.065, 0.055, 0.03], WOOD, 10, 28) + tube([path[0], path[-1]], [0.012, 0.012], WHITE, 5, 2)
    made += moved(lathe([(0.14, 0.08, 0.08), (-0.14, 0.08, 0.08)], CORAL, 12, 4), (0.24, 0.62, 0))
    made += tube([(-0.5, 0.62, -0.08), (0.6, 0.62, -0.08)], [0.022, 0.022], SAND, 7, 3) + plate([(0.56, 0.71), (0.78, 0.62), (0.56, 0.53)], -0.06, 0.04, STEEL)
    return made + sum(plate([(-0.56 + d, 0.62), (-0.46 + d, 0.62 + s * 0.1), (-0.34 + d, 0.62 + s * 0.1), (-0.4 + d, 0.62)][::s], -0.065, 0.03, TEAL) for s in (-1, 1) for d in (0, 0.1))


def chariot_wheel():
    made = hoop(0.5, 0.07, WOOD, (0, 0.56, 0), 10, 36) + hoop(0.565, 0.024, BRONZE, (0, 0.56, 0), 8, 36)
    made += sum(tube([(0, 0.56, 0), (0.47 * math.cos(a), 0.56 + 0.47 * math.sin(a), 0)], [0.045, 0.035], shade(WOOD, 1.15), 8, 3) for a in np.radians(range(0, 360, 60)))
    return made + ball((0, 0.56, 0), (0.14, 0.14, 0.13), GOLD, 16) + ball((0, 0.56, -0.12), 0.055, CORAL, 10)


def spindle():
    made = lathe([(1.2, 0.02, 0.02), (1.1, 0.04, 0.04), (0.1, 0.035, 0.035), (0, 0.015, 0.015)], WOOD, 12, 8) + lathe([(0.3, 0.05, 0.05), (0.28, 0.26, 0.26), (0.21, 0.27, 0.27), (0.18, 0.06, 0.06)], shade(WOOD, 1.2), 22, 8)
    wool = lambda p: np.where(np.floor(p[:, 1:2] * 30) % 2 == 0, CORAL, shade(CORAL, 0.86))
    made += lathe([(0.86, 0.045, 0.045), (0.7, 0.14, 0.14), (0.46, 0.24, 0.24), (0.34, 0.2, 0.2), (0.3, 0.06, 0.06)], wool, 20, 20)
    return turned(made, z=-14) + tube([(0.24, 0.86, 0), (0.46, 0.7, -0.1), (0.42, 0.3, -0.2), (0.56, 0.06, -0.24)], [0.016, 0.016], CORAL, 6, 16)


def olives():
    made = tube([(-0.5, 0.12, 0), (-0.1, 0.44, 0), (0.3, 0.6, 0), (0.56, 0.86, 0)], [0.03, 0.024, 0.016], WOOD, 8, 14)
    for i, (x, y) in enumerate(((-0.34, 0.28), (-0.16, 0.41), (0.06, 0.52), (0.26, 0.59), (0.42, 0.7), (0.55, 0.85))):
        made += leaf((x, y, 0.02), 0.42, 104 + 6 * i, LEAF_DARK if i % 2 else LEAF) + (leaf((x, y, 0.0), 0.36, -38 + 8 * i, LEAF) if i % 2 else Shape())
    return made + sum(ball((x, y, -0.1), (0.115, 0.145, 0.115), colour, 14) + ball((x - 0.035, y + 0.05, -0.2), (0.022, 0.03, 0.01), WHITE, 6) for x, y, colour in
                      ((-0.22, 0.2, PLUM), (0.02, 0.28, rgb("8FA63C")), (0.24, 0.36, mix(PLUM, INK, 0.5)), (0.45, 0.48, rgb("8FA63C"))))


def bird(coat, belly, size=1.0):
    made = ball((0.06, 0.36, 0), (0.36 * size, 0.26 * size, 0.24 * size), coat, 20) + ball((-0.02, 0.31, -0.03), (0.27 * size, 0.2 * size, 0.215 * size), belly, 16)
    return made + ball((-0.26, 0.62, 0), (0.18, 0.175, 0.17), coat, 16) + ball((-0.33, 0.65, -0.135), (0.026, 0.034, 0.02), INK, 8) + ball((-0.34, 0.662, -0.152), 0.009, WHITE, 5)


def beak(colour, at=(-0.42, 0.6, 0), size=1.0):
    return tube([at, np.add(at, (-0.13 * size, -0.03 * size, 0))], [0.05 * size, 0.008], colour, 8, 3)


def legs(colour, y=0.14):
    return sum(tube([(x, y, z), (x, 0.02, z), (x - 0.07, 0.012, z)], [0.018, 0.018], colour, 6, 6) for x, z in ((0.0, -0.07), (0.08, 0.07)))


def eagle():
    brown = rgb("8A5A36")
    made = ball((0, 0.44, 0), (0.22, 0.34, 0.2), brown, 18) + ball((0, 0.84, -0.03), (0.16, 0.17, 0.16), WHITE, 16) + tube([(0, 0.83, -0.17), (0, 0.78, -0.31), (0, 0.7, -0.31)], [0.055, 0.035, 0.01], GOLD, 8, 8)
    made += sum(ball((x, 0.88, -0.15), (0.025, 0.03, 0.02), INK, 8) + box((x - 0.045, 0.915, -0.19), (x + 0.045, 0.935, -0.13), brown) for x in (-0.075, 0.075))
    for side in (-1, 1):
        for i, (far, high) in enumerate(((0.98, 1.02), (0.98, 0.82), (0.88, 0.62), (0.72, 0.45), (0.54, 0.32))):
            made += tube([(side * 0.12, 0.6 - 0.05 * i, 0.05), (side * far * 0.55, (high + 0.68) / 2, 0.07), (side * far, high, 0.04)], [0.11, 0.125, 0.04], (brown, shade(brown, 1.25))[i % 2], 8, 7, 0.4)
    made += sum(tube([(0, 0.18, 0.06), (x, -0.04, 0.14)], [0.06, 0.05], (WHITE, PARCHMENT)[i % 2], 8, 4, 0.5) for i, x in enumerate((-0.13, 0, 0.13)))
    return made + sum(tube([(x, 0.16, -0.08), (x, 0.04, -0.13)], [0.035, 0.03], GOLD, 7, 3) for x in (-0.09, 0.09)) + tube([(-0.3, 0.0, -0.12), (0.3, 0.0, -0.12)], [0.055, 0.05], WOOD, 9, 4)


def pen():
    """A feather in its ink pot."""
    made = lathe([(0.4, 0.1, 0.1), (0.37, 0.13, 0.13), (0.32, 0.1, 0.1), (0.26, 0.24, 0.24), (0.04, 0.27, 0.27), (0, 0.22, 0.22)], TEAL, 22, 14) + ball((0, 0.385, 0), (0.085, 0.02, 0.085), INK, 12) + lathe([(0.2, 0.262, 0.262), (0.14, 0.27, 0.27)], GOLD, 22, 3)
    quill = tube([(0, 0, 0), (0.03, 0.5, 0), (0.14, 1.05, 0)], [0.018, 0.014, 0.006], PARCHMENT, 6, 10)
    vane = [(0.0, 0.26), (-0.14, 0.44), (-0.13, 0.68), (-0.03, 0.94), (0.16, 1.12), (0.24, 0.9), (0.2, 0.62), (0.12, 0.4)]
    return made + moved(turned(quill + plate(vane, 0.012, 0.024, WHITE) + plate([(0.02, 0.3), (-0.1, 0.45), (-0.09, 0.6), (0.03, 0.56)], 0.016, 0.032, CORAL), z=-20), (0, 0.3, 0))


def wax_tablet():
    """Two boards with wax, and what one writes with."""
    made = Shape()
    for side in (-1, 1):
        board = slab((0.02, 0, -0.035), (0.52, 0.8, 0.035), WOOD, 0.02) + box((0.08, 0.07, -0.045), (0.46, 0.73, -0.02), rgb("3F6B4E"))
        board += sum(box((0.12, y, -0.052), (0.12 + w, y + 0.028, -0.04), PARCHMENT) for y, w in ((0.6, 0.3), (0.5, 0.22), (0.4, 0.28), (0.3, 0.14)))
        if side < 0:
            board = moved(board, (-0.54, 0, 0))
        made += turned(board, y=-16 * side)
    made += sum(moved(turned(hoop(0.035, 0.014, GOLD, around=6, rings=12), x=90), (0, y, 0)) for y in (0.2, 0.6))
    return made + turned(tube([(0.06, 0.12, -0.2), (0.52, 0.62, -0.2)], [0.012, 0.03], GOLD, 8, 4), y=0) + tube([(0.5, 0.6, -0.2), (0.56, 0.665, -0.2)], [0.04, 0.045], CORAL, 8, 3)


def roman_inscription():
    made = slab((-0.62, 0, -0.1), (0.62, 0.1, 0.12), shade(STONE, 0.9), 0.02) + slab((-0.54, 0.08, -0.05), (0.54, 0.86, 0.08), rgb("EFE6D8"), 0.03) + slab((-0.6, 0.84, -0.09), (0.6, 0.95, 0.1), shade(STONE, 1.05), 0.03)
    bar = lambda a, b: tube([(*a, -0.055), (*b, -0.055)], [0.026, 0.026], CORAL, 6, 2)
    strokes = [((-0.36, 0.76), (-0.14, 0.52)), ((-0.14, 0.76), (-0.36, 0.52)), ((0, 0.76), (0, 0.52)), ((0.13, 0.76), (0.25, 0.52)), ((0.37, 0.76), (0.25, 0.52)),  # XIV
               ((-0.34, 0.43), (-0.22, 0.19)), ((-0.1, 0.43), (-0.22, 0.19)), ((0.04, 0.43), (0.04, 0.19)), ((0.19, 0.43), (0.19, 0.19)), ((0.34, 0.43), (0.34, 0.19))]  # VIII
    return made + sum(bar(a, b) for a, b in strokes)


def codex():
    made = slab((-0.36, 0, -0.13), (0.38, 0.98, 0.13), PLUM, 0.03) + slab((-0.3, 0.04, -0.095), (0.42, 0.94, 0.095), PARCHMENT, 0.02)
    made += sum(slab((x, y, -0.145), (x + 0.13, y + 0.13, 0.145), GOLD, 0.03) for x in (-0.34, 0.24) for y in (0.02, 0.83)) + moved(star_of(0.2, GOLD, 8, 0.55), (0.03, 0.49, -0.12))
    return turned(made + slab((0.2, 0.42, -0.15), (0.45, 0.55, 0.15), LEATHER, 0.02) + ball((0.44, 0.485, -0.06), 0.05, GOLD, 10), y=24)


def grapes():
    made, size = Shape(), 0.115
    for row, count in enumerate((5, 4, 3, 2, 1)):
        for i in range(count):
            for deep in (0, 1):
                x, y = (i - (count - 1) / 2) * 0.2, 0.84 - row * 0.175
                made += ball((x + 0.05 * deep, y - 0.05 * deep, -0.09 + 0.19 * deep), size, shade(PLUM, (1, 1.15, 0.88)[(i + row + deep) % 3]), 10)
                if not deep:
                    made += ball((x - 0.035, y + 0.045, -0.192), (0.018, 0.024, 0.008), WHITE, 5)
    made += tube([(0, 0.9, 0), (0.02, 1.16, 0), (0.14, 1.24, 0)], [0.028, 0.022], WOOD, 7, 8)
    return made + leaf((0.02, 1.04, -0.06), 0.52, 24, LEAF) + leaf((0.02, 1.06, -0.04), 0.5, 152, LEAF_DARK) + leaf((0.02, 1.04, -0.09), 0.34, 88, LEAF)


def figs():
    fig = lambda colour: lathe([(0.56, 0.03, 0.03), (0.48, 0.05, 0.05), (0.34, 0.15, 0.15), (0.16, 0.23, 0.23), (0.03, 0.13, 0.13), (0, 0.04, 0.04)], colour, 18, 14)
    purple = rgb("6B3F78")
    cut = turned(disc((0, 0.16, 0), 0.2, 0.03, WHITE, 20) + disc((0, 0.16, -0.015), 0.165, 0.03, CORAL, 18) + sum(ball((0.09 * math.cos(a), 0.16 + 0.09 * math.sin(a), -0.05), 0.016, SUN, 5) for a in np.linspace(0, 2 * math.pi, 10)), x=-8)
    made = moved(fig(purple), (-0.2, 0, 0.08)) + moved(turned(fig(shade(purple, 1.2)), z=-12), (0.22, 0.0, 0.16), 0.92) + moved(cut, (0.12, 0.05, -0.22))
    return made + leaf((-0.2, 0.5, 0.1), 0.42, 150, LEAF) + leaf((-0.18, 0.52, 0.1), 0.4, 40, LEAF_DARK) + moved(ball((0, 0.03, 0), (0.6, 0.04, 0.42), BRONZE, 24), (0, -0.04, 0))


# --- Quizzes ---

def sparrow():
    brown = rgb("A9744A")
    made = bird(brown, rgb("F2DDBF")) + ball((-0.24, 0.72, 0), (0.15, 0.09, 0.14), rgb("7A4B2D"), 14) + beak(INK, size=0.9) + legs(rgb("C98A5B"))
    made += sum(moved(turned(ball((0, 0, 0), (0.26, 0.13, 0.045), rgb("7A4B2D"), 14), z=-14), (0.14, 0.42, z)) for z in (-0.215, 0.215)) + tube([(0.34, 0.42, 0), (0.68, 0.52, 0)], [0.08, 0.05], rgb("7A4B2D"), 8, 4, 0.5)
    return made + tube([(-0.34, 0.0, 0), (0.5, 0.0, 0)], [0.045, 0.04], WOOD, 8, 4)


def dove():
    made = bird(WHITE, WHITE) + beak(GOLD) + legs(CORAL)
    for z in (-1, 1):
        made += sum(tube([(0.02 + 0.06 * i, 0.46, z * 0.18), (0.2 + 0.1 * i, 0.76 - 0.05 * i, z * 0.3), (0.34 + 0.13 * i, 0.98 - 0.14 * i, z * 0.36)], [0.085, 0.075, 0.02], (WHITE, mix(WHITE, DUSK, 0.12))[i % 2], 8, 8, 0.5) for i in range(3))
    made += sum(tube([(0.34, 0.38, 0), (0.74, 0.44 + 0.07 * i, 0.07 * i)], [0.06, 0.045], WHITE, 8, 4, 0.5) for i in (-1, 0, 1))
    return made + tube([(-0.52, 0.56, -0.02), (-0.74, 0.46, -0.02)], [0.014, 0.012], LEAF_DARK, 5, 4) + sum(leaf((x, y, -0.03), 0.2, turn, LEAF) for x, y, turn in ((-0.58, 0.53, 120), (-0.66, 0.5, -100), (-0.72, 0.47, 170)))


def bowl():
    pattern = lambda p: np.where((p[:, 1:2] > 0.24) & (p[:, 1:2] < 0.36), np.where((np.degrees(np.arctan2(p[:, 0:1], p[:, 2:3])) // 18) % 2 == 0, PARCHMENT, TEAL), CORAL)
    made = lathe([(0.46, 0.56, 0.56), (0.42, 0.55, 0.55), (0.24, 0.44, 0.44), (0.1, 0.24, 0.24), (0.06, 0.2, 0.2), (0, 0.24, 0.24)], pattern, 40, 16) + ball((0, 0.455, 0), (0.52, 0.02, 0.52), shade(CORAL, 0.6), 30)
    return made + sum(ball((x, 0.5, z), 0.15, colour, 14) for x, z, colour in ((-0.24, -0.1, GOLD), (0.12, -0.22, LEAF), (0.26, 0.1, rgb("E2543F")), (-0.04, 0.16, GOLD)))


def flask():
    glass = mix(TEAL, WHITE, 0.35)
    made = lathe([(0.9, 0.1, 0.1), (0.87, 0.13, 0.13), (0.82, 0.07, 0.07), (0.6, 0.075, 0.075), (0.48, 0.2, 0.2), (0.24, 0.31, 0.31), (0.05, 0.2, 0.2), (0, 0.14, 0.14)], glass, 24, 24)
    made += lathe([(1.06, 0.03, 0.03), (1.0, 0.085, 0.085), (0.9, 0.06, 0.06)], GOLD, 14, 7) + ball((-0.11, 0.34, -0.24), (0.035, 0.08, 0.02), WHITE, 8)
    return made + tube([(-0.06, 0.72, 0), (-0.26, 0.78, 0), (-0.28, 0.52, 0), (-0.18, 0.44, 0)], [0.028, 0.028], TEAL, 8, 14) + tube([(0.06, 0.72, 0), (0.26, 0.78, 0), (0.28, 0.52, 0), (0.18, 0.44, 0)], [0.028, 0.028], TEAL, 8, 14) + lathe([(0.3, 0.305, 0.305), (0.24, 0.318, 0.318)], GOLD, 24, 3)


def comb():
    made = slab((-0.5, 0.4, -0.05), (0.5, 0.7, 0.05), shade(WOOD, 1.15), 0.04)
    made += sum(tube([(x, 0.0, 0), (x, 0.44, 0)], [0.022, 0.034], shade(WOOD, 1.15), 6, 2) for x in np.linspace(-0.46, 0.46, 8)) + sum(tube([(x, 0.66, 0), (x, 1.0, 0)], [0.018, 0.012], WOOD, 5, 2) for x in np.linspace(-0.46, 0.46, 15))
    return turned(made + sum(ball((x, 0.55, -0.05), (0.05, 0.05, 0.02), colour, 10) for x, colour in ((-0.3, CORAL), (0, GOLD), (0.3, TEAL))), z=-10)


def bronze_necklace():
    """On a bust."""
    made = lathe([(1.0, 0.1, 0.1), (0.94, 0.13, 0.12), (0.7, 0.15, 0.13), (0.56, 0.34, 0.22), (0.34, 0.4, 0.24), (0.12, 0.3, 0.18), (0.06, 0.14, 0.12), (0, 0.24, 0.2)], DUSK, 24, 22)
    for i, a in enumerate(np.radians(np.linspace(-164, -16, 11))):
        x, y = 0.29 * math.cos(a), 0.62 + 0.29 * math.sin(a)
        made += ball((x, y, -0.25 + 0.5 * abs(x)**1.6), 0.055, (BRONZE, GOLD)[i % 2], 10)
    return made + ball((0, 0.24, -0.25), (0.085, 0.105, 0.05), CORAL, 14) + hoop(0.1, 0.024, GOLD, (0, 0.24, -0.25))


# --- Days, friends, lights ---

def heart():
    flat = [(16 * math.sin(t)**3, 13 * math.cos(t) - 5 * math.cos(2 * t) - 2 * math.cos(3 * t) - math.cos(4 * t)) for t in np.linspace(0, 2 * math.pi, 33)[:-1]]
    red = rgb("EE4F4A")
    rings = [[(x / 32 * s, y / 32 * s + 0.5, z) for x, y in flat] for s, z in ((0.55, -0.2), (0.8, -0.165), (0.95, -0.09), (1, 0), (0.95, 0.09), (0.8, 0.165), (0.55, 0.2))]
    return surface(rings, red, BONE, (True, True)) + moved(turned(ball((0, 0, 0), (0.09, 0.045, 0.02), WHITE, 10), z=42), (-0.24, 0.72, -0.19))


def star():
    flat = np.array([((1 if i % 2 == 0 else 0.54) * math.cos(a), (1 if i % 2 == 0 else 0.54) * math.sin(a)) for i, a in enumerate(np.radians(np.linspace(90, 450, 11)[:-1]))])
    rings = [[(x * s * 0.56, y * s * 0.56 + 0.5, z) for x, y in flat] for s, z in ((0.08, -0.2), (0.9, -0.06), (1, 0), (0.9, 0.06), (0.08, 0.2))]
    return surface(rings, GOLD, BONE, (True, True)) + sum(ball((x, 0.56, -0.16), (0.03, 0.045, 0.03), INK, 8) for x in (-0.1, 0.1)) + tube([(-0.08, 0.43, -0.17), (0, 0.39, -0.18), (0.08, 0.43, -0.17)], [0.014, 0.014], INK, 6, 8)


def carnelian_ring():
    made = hoop(0.34, 0.065, GOLD, (0, 0.4, 0), 12, 36) + lathe([(0.86, 0.2, 0.15), (0.74, 0.17, 0.13), (0.7, 0.1, 0.08)], GOLD_DARK, 18, 6)
    gem = lathe([(1.06, 0.1, 0.08), (0.98, 0.2, 0.15), (0.84, 0.17, 0.13)], rgb("F0532E"), 10, 5)
    return made + gem + ball((-0.07, 0.99, -0.13), (0.03, 0.035, 0.012), WHITE, 6)


def clay_lamp():
    made = lathe([(0.34, 0.16, 0.16), (0.3, 0.36, 0.34), (0.16, 0.42, 0.4), (0.03, 0.26, 0.24), (0, 0.22, 0.2)], CLAY, 26, 14) + tube([(-0.26, 0.2, 0), (-0.52, 0.26, 0), (-0.66, 0.32, 0)], [0.16, 0.12, 0.1], CLAY, 14, 10)
    made += ball((-0.66, 0.4, 0), (0.07, 0.03, 0.07), INK, 10) + flame((-0.66, 0.4, 0), 1.9) + ball((0, 0.335, 0), (0.12, 0.02, 0.12), INK, 12)
    made += tube([(0.34, 0.26, 0), (0.58, 0.34, 0), (0.6, 0.14, 0), (0.36, 0.12, 0)], [0.045, 0.045], CLAY_DARK, 9, 16)
    return made + sum(ball((0.26 * math.cos(a), 0.315, 0.25 * math.sin(a)), (0.035, 0.025, 0.035), PARCHMENT, 7) for a in np.linspace(0, 2 * math.pi, 10)[:-1])


def bag_of_marbles():
    made = lathe([(0.86, 0.24, 0.22), (0.78, 0.17, 0.16), (0.7, 0.09, 0.085), (0.62, 0.15, 0.14), (0.36, 0.33, 0.3), (0.1, 0.34, 0.3), (0, 0.24, 0.2)], PLUM, 22, 22) + lathe([(0.73, 0.105, 0.1), (0.67, 0.105, 0.1)], GOLD, 16, 3)
    made += sum(tube([(0.04, 0.7, -0.1), (x, 0.52, -0.22)], [0.018, 0.018], GOLD, 6, 4) for x in (-0.06, 0.14))
    return made + sum(ball((x, 0.11, z), 0.115, colour, 14) + ball((x - 0.03, 0.16, z - 0.095), 0.02, WHITE, 6) for x, z, colour in
                      ((-0.46, -0.1, TEAL), (-0.26, -0.34, CORAL), (0.02, -0.42, GOLD), (0.3, -0.32, rgb("5E9BE0")), (0.48, -0.06, LEAF)))


# --- Piece by piece ---

def coins():
    """Hammered by hand; three below, two on them, the last one on top."""
    signs = [star_of(0.1, BRONZE_DARK, 4), star_of(0.1, rgb("8E99A8"), 6), star_of(0.1, BRONZE_DARK, 3), star_of(0.1, rgb("8E99A8"), 8, 0.7), star_of(0.1, BRONZE_DARK, 7, 0.6), star_of(0.12, GOLD_DARK)]
    places = [(-0.42, 0.2), (0, 0.2), (0.42, 0.2), (-0.21, 0.56), (0.21, 0.56), (0, 0.92)]
    metals = [BRONZE, rgb("D5DBE2"), BRONZE, rgb("D5DBE2"), BRONZE, GOLD]
    return [disc((x, y, 0.03), 0.2, 0.08, metal, 20) + hoop(0.165, 0.014, shade(metal, 0.8), (x, y, -0.05), 5, 20) + moved(sign, (x, y, -0.045)) for (x, y), metal, sign in zip(places, metals, signs)]


def broken(shape, belongs):
    """The same in pieces: `belongs` tells for each triangle's middle to which it goes."""
    kind = belongs(shape.points[shape.faces].mean(axis=1))
    return [Shape(shape.points, shape.faces[kind == i], shape.colours[kind == i], shape.weights) for i in range(kind.max() + 1)]


def jar():
    paint = lambda p: np.where((p[:, 1:2] > 0.5) & (p[:, 1:2] < 0.64), np.where((np.degrees(np.arctan2(p[:, 0:1], p[:, 2:3])) // 15) % 2 == 0, PARCHMENT, CORAL), np.where(np.abs(p[:, 1:2] - 0.4) < 0.025, PARCHMENT, CLAY))
    made = lathe([(1.1, 0.19, 0.19), (1.06, 0.22, 0.22), (1.0, 0.13, 0.13), (0.86, 0.14, 0.14), (0.66, 0.34, 0.34), (0.44, 0.36, 0.36), (0.14, 0.2, 0.2), (0.04, 0.14, 0.14), (0, 0.18, 0.18)], paint, 36, 34)
    made += sum(tube([(x * 0.12, 0.96, 0), (x * 0.38, 0.94, 0), (x * 0.3, 0.68, 0)], [0.045, 0.045], CLAY_DARK, 8, 12) for x in (-1, 1))

    def piece(p):
        edge = 0.04 * np.sign(np.sin(9 * np.arctan2(p[:, 0], p[:, 2])))  # they broke unevenly
        return np.where(p[:, 1] > 0.78 + edge, 0, np.where(p[:, 1] > 0.38 + edge, np.where(p[:, 0] < 0.5 * edge, 1, 2), np.where(p[:, 0] < 0.5 * edge, 3, 4)))
    return broken(made, piece)


def papyrus_sheet():
    cuts = [[(0, 0), (86, 0), (78, 20), (88, 38), (74, 58), (40, 52), (0, 62)], [(86, 0), (160, 0), (160, 56), (124, 64), (100, 54), (74, 58), (88, 38), (78, 20)],
            [(0, 62), (40, 52), (74, 58), (100, 54), (94, 78), (104, 100), (60, 108), (0, 96)], [(100, 54), (124, 64), (160, 56), (160, 160), (108, 160), (112, 128), (104, 100), (94, 78)],
            [(0, 96), (60, 108), (104, 100), (112, 128), (108, 160), (0, 160)]]
    lines = [[(18, 62, 20), (18, 60, 36)], [(100, 140, 20), (104, 142, 38)], [(16, 80, 76)], [(114, 142, 82), (120, 142, 102), (124, 142, 122)], [(16, 86, 118), (16, 92, 136)]]
    at = lambda x, y: ((x - 80) / 160 * 0.98, (160 - y) / 160 * 1.1)
    colour = rgb("EDCB8A")
    made = []
    for i, (cut, written) in enumerate(zip(cuts, lines)):
        middle = np.mean([at(*p) for p in cut], axis=0)
        outline = [tuple(middle + (np.array(at(*p)) - middle) * 0.97) for p in cut]
        piece = plate(outline, 0.02, 0.045, shade(colour, (1, 1.05, 0.95)[i % 3]))
        made.append(piece + sum(box((*at(a, y + 4), -0.04), (*at(b, y - 2), -0.02), INK) for a, b, y in written))
    return made


def handle(length, thick=0.04, colour=WOOD):
    return tube([(0, 0, 0), (0, length, 0)], [thick, thick], colour, 9, 4)


def carpentry_tools():
    box = lambda made, x, turn, y=0.12, z=0.0: moved(turned(made, z=turn), (x, y, z))
    mallet = handle(0.7) + slab((-0.19, 0.66, -0.1), (0.19, 0.88, 0.1), shade(WOOD, 1.25), 0.03)
    saw = plate([(-0.09, 0.1), (-0.12, 0.86), (0.04, 0.92), (0.1, 0.1)][::-1], 0.012, 0.024, STEEL) + slab((-0.1, -0.06, -0.035), (0.11, 0.16, 0.035), CORAL, 0.03) + sum(plate([(0.095 - 0.008 * i, 0.18 + 0.09 * i), (0.135 - 0.008 * i, 0.22 + 0.09 * i), (0.09 - 0.008 * i, 0.26 + 0.09 * i)], 0.01, 0.02, STEEL) for i in range(7))
    chisel = slab((-0.045, 0.48, -0.02), (0.045, 0.88, 0.02), STEEL, 0.01) + handle(0.46, 0.055, GOLD) + lathe([(0.5, 0.06, 0.06), (0.44, 0.06, 0.06)], BRONZE, 12, 3)
    axe = handle(0.86) + plate([(-0.05, 0.84), (0.2, 0.92), (0.28, 0.7), (0.2, 0.5), (-0.05, 0.62)][::-1], 0.035, 0.07, STEEL)
    plane = slab((-0.34, 0, -0.09), (0.34, 0.14, 0.09), WOOD, 0.03) + tube([(0.2, 0.12, 0), (0.22, 0.26, 0)], [0.05, 0.055], CORAL, 9, 4) + plate([(-0.1, 0.1), (0.02, 0.1), (-0.06, 0.34), (-0.16, 0.32)], 0.03, 0.06, STEEL)
    nails = sum(moved(turned(handle(0.22, 0.018, STEEL) + ball((0, 0.22, 0), (0.045, 0.014, 0.045), STEEL, 8), z=turn), (x, 0.03, z)) for x, z, turn in ((-0.06, 0, 70), (0.04, -0.06, 105), (0.0, 0.05, 88)))
    return [box(mallet, -0.42, 16), box(saw, -0.13, 5, 0.16), box(chisel, 0.15, -5), moved(plane, (-0.22, 0, -0.26)), box(axe, 0.4, -16), moved(nails, (0.42, 0, -0.26))]


def farming_tools():
    stand = lambda made, x, turn: moved(turned(made, z=turn), (x, 0.0, 0.06))
    sickle = handle(0.34, 0.045) + tube([(0, 0.34, 0), (0.2, 0.46, 0), (0.28, 0.72, 0), (0.1, 0.94, 0), (-0.1, 0.94, 0)], [0.035, 0.055, 0.05, 0.035, 0.006], STEEL, 8, 20, 0.4)
    hoe = handle(1.0) + plate([(-0.03, 1.0), (0.26, 1.02), (0.3, 0.78), (0.18, 0.78), (0.14, 0.92), (-0.03, 0.92)][::-1], 0.03, 0.06, STEEL)
    fork = handle(0.7) + sum(tube([(0, 0.68, 0), (x, 0.76, 0), (x, 1.06, 0)], [0.03, 0.03, 0.01], STEEL, 7, 10) for x in (-0.13, 0, 0.13))
    spade = handle(0.62) + plate([(-0.13, 0.6), (-0.15, 0.86), (0, 1.06), (0.15, 0.86), (0.13, 0.6)][::-1], 0.02, 0.04, STEEL) + slab((-0.1, -0.03, -0.035), (0.1, 0.04, 0.035), CORAL, 0.02)
    seeds = lathe([(0.34, 0.15, 0.12), (0.3, 0.17, 0.14), (0.1, 0.2, 0.17), (0, 0.15, 0.12)], SAND, 18, 10) + ball((0, 0.335, 0), (0.135, 0.05, 0.105), GOLD, 14) + lathe([(0.21, 0.195, 0.16), (0.15, 0.2, 0.168)], CORAL, 18, 3)
    plough = tube([(-0.36, 0.3, 0), (0.1, 0.2, 0), (0.32, 0.08, 0)], [0.04, 0.045], WOOD, 9, 10) + tube([(0.04, 0.2, 0), (0.2, 0.48, 0)], [0.035, 0.035], LEATHER, 8, 4) + plate([(0.02, 0.14), (0.36, 0.12), (0.16, -0.04)], 0.035, 0.07, STEEL)
    return [stand(sickle, -0.52, 12), stand(hoe, -0.24, 7), stand(fork, 0.06, 0), stand(spade, 0.32, -7), moved(seeds, (0.5, 0, -0.18)), moved(plough, (-0.12, 0.04, -0.3))]
