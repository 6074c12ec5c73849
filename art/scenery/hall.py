#!/usr/bin/python3
"""The hall of memory, with its ring of frames, its shelf and the arm: ./hall.py [NAME…] writes them into assets/Scenery/Hall, like build.py.

What stands here in numbers is coarse: a frame must stay as quick as the city's. The arm's parts begin where they turn. A scroll lies along its own y axis, between -2.5 and 2.5.
"""
import math
import random
import sys

from build import write  # first: it names the packages that are missing
import numpy as np
from fixtures import disc
from forms import BONE, arch, ball, lathe, moved, plate, slab, tube
from palette import BRONZE, CORAL, GOLD, INK, LEATHER, LINEN, PARCHMENT, PLUM, SAND, TEAL, WHITE, WOOD, rgb, shade
from shapes import Shape, surface
from spire import disc as lying, flat

WALL, NICHE, FLOOR = rgb("A06A58"), rgb("6B4348"), rgb("B98560")
DARK_WOOD, RED_WOOD = rgb("7B4A34"), rgb("A85F43")
SHELF = [(x, y) for y, row in ((10.6, (-2.55, -0.85, 0.85, 2.55)), (12.1, (-1.7, 0, 1.7)), (13.6, (-2.55, -0.85, 0.85, 2.55))) for x in row]
DROP = 0.9  # a scroll hangs so far below the place where it is taken


def turned(shape, axis, degrees):
    c, s = math.cos(math.radians(degrees)), math.sin(math.radians(degrees))
    a, b = [i for i in range(3) if i != axis]
    matrix = np.eye(3)
    matrix[a, a], matrix[a, b], matrix[b, a], matrix[b, b] = c, s, -s, c
    return Shape(shape.points @ matrix, shape.faces, shape.colours, shape.weights)


# --- The room ---

def block(low, high, paint):
    """A slab with sharp edges, for what nobody comes near to."""
    return plate([(low[0], low[1]), (low[0], high[1]), (high[0], high[1]), (high[0], low[1])], high[2], high[2] - low[2], paint)


def floor():
    """From the top down: what lies below needs no drawing then."""
    rows = random.Random(3)
    made = lying(2.1, 0.14, GOLD)
    for i in range(12):
        a = i * math.pi / 6
        made += flat([(2.2 * math.cos(a - 0.16), 2.2 * math.sin(a - 0.16)), (6.8 * math.cos(a), 6.8 * math.sin(a)), (2.2 * math.cos(a + 0.16), 2.2 * math.sin(a + 0.16))],
                     0.13, rgb("C9705A"))
    made += lying(7.4, 0.11, rgb("E0A86C")) + lying(7.9, 0.09, rgb("8E4F4A"))
    made += lying(13.2, 0.07, rgb("C9705A")) + lying(13.8, 0.05, rgb("8E4F4A")) + lying(14.2, 0.03, rgb("C98A5E"))
    for row in range(17):
        for column in range(18):
            x, z = -44 + column * 5 + (row % 2) * 2.5, -29 + row * 3
            made += flat([(x, z), (x + 4.86, z), (x + 4.86, z + 2.86), (x, z + 2.86)], 0, shade(FLOOR, rows.uniform(0.96, 1.07)))
    return made + flat([(-44, -30), (44, -30), (44, 20), (-44, 20)], -0.05, FLOOR)


def wall():
    """Its front is at z = 0. It has no back, since all sides of small models are drawn."""
    made = turned(flat([(-46, -0.5), (46, -0.5), (46, 26), (-46, 26)], -0.6, WALL), 0, -90) + slab((-46, -0.2, -0.3), (46, 1.1, 0.7), shade(WALL, 0.8), 0.12)
    return made + slab((-46, 7.3, -0.5), (46, 7.9, 0.7), RED_WOOD, 0.15) + slab((-46, 19.0, -0.4), (46, 19.7, 0.7), RED_WOOD, 0.15)


def column(low, high):
    made = block((-0.75, low, -0.5), (0.75, low + 0.4, 0.5), SAND) + block((-0.75, high - 0.45, -0.5), (0.75, high, 0.5), SAND)
    made += tube([(0, low + 0.3, 0), (0, high - 0.4, 0)], [0.52, 0.46], LINEN, 12, 2)
    return made + sum(lathe([(y + 0.1, 0.5, 0.5), (y + 0.05, 0.58, 0.58), (y - 0.05, 0.58, 0.58), (y - 0.1, 0.5, 0.5)], GOLD, 12, 5) for y in (low + 0.55, high - 0.6))


def window(high=5.0):
    """The night looks in."""
    rows = random.Random(int(high * 10))
    made = arch(0, 0, 4.6, high + 0.3, 0, SAND, 0.12) + arch(0, 0.25, 4.0, high - 0.25, -0.1, rgb("34488C"), 0.06)
    made += arch(0, 0.25, 4.0, high * 0.42, -0.14, rgb("5A68A8"), 0.05) if high < 6 else Shape()
    for _ in range(16):
        x, y = rows.uniform(-1.6, 1.6), rows.uniform(high * 0.45, high - 1.1)
        made += ball((x, y, -0.17), (0.05, 0.05, 0.02), WHITE, 6)
    return made + slab((-0.09, 0.2, -0.26), (0.09, high - 0.05, -0.1), SAND, 0.04) + slab((-2.1, high * 0.45, -0.26), (2.1, high * 0.45 + 0.18, -0.1), SAND, 0.04)


def books(seed, high=5.0):
    """A niche with shelves: scrolls, jars and books."""
    rows = random.Random(seed + 50)
    made = arch(0, 0, 5.0, high + 0.35, 0.02, DARK_WOOD, 0.12) + arch(0, 0.2, 4.5, high - 0.15, -0.08, NICHE, 0.05)
    level = 0.2
    while level < high - 1.7:
        made += block((-2.3, level - 0.12, -0.7), (2.3, level + 0.06, -0.05), RED_WOOD)
        x = -2.0
        while x < 1.7:
            kind = rows.random()
            if kind < 0.5:
                colour = rows.choice((PARCHMENT, LINEN, SAND))
                for step in range(rows.choice((1, 2, 3))):
                    made += disc((x + 0.25, level + 0.3, -0.1), 0.23, 0.48, colour, 12)
                    made += disc((x + 0.25, level + 0.3, -0.57), 0.09, 0.04, rows.choice((CORAL, GOLD, TEAL, PLUM)), 6)
                    x += 0.5
            elif kind < 0.8:
                for step in range(rows.choice((2, 3, 4))):
                    tall = rows.uniform(0.75, 1.1)
                    made += block((x, level + 0.06, -0.55), (x + 0.24, level + tall, -0.1), shade(rows.choice((CORAL, TEAL, PLUM, rgb("D9921A"), rgb("3D5A9E"))), 0.85))
                    x += 0.27
            else:
                made += moved(lathe([(0.82, 0.12, 0.12), (0.7, 0.1, 0.1), (0.4, 0.27, 0.27), (0.1, 0.2, 0.2), (0.02, 0.15, 0.15)], rows.choice((rgb("D08A5A"), TEAL, rgb("E2B07A"))), 10, 6),
                              (x + 0.3, level + 0.05, -0.35))
                x += 0.7
            x += rows.uniform(0.08, 0.3)
        level += 1.45
    return made


def rack():
    """The shelf of the stories: one hole for each scroll. Stands in the wall's front, and shows only the ends of what lies in it."""
    made = slab((-4.3, 8.2, 0.0), (4.3, 14.1, 0.9), DARK_WOOD, 0.3) + slab((-3.9, 8.55, -0.12), (3.9, 13.75, 0.3), RED_WOOD, 0.25)
    angle = np.radians(np.linspace(0, 180, 17))
    crown = [(3.6 * math.cos(a), 14.0 + 1.7 * math.sin(a), 0.3) for a in angle]
    made += tube(crown, [0.22, 0.22], GOLD, 10, 30) + arch(0, 13.6, 6.9, 2.0, 0.35, DARK_WOOD, 0.12)
    made += ball((0, 15.75, 0.2), 0.38, GOLD, 16) + sum(ball((x, 14.2, 0), 0.3, GOLD, 14) for x in (-4.1, 4.1))
    for x, y in SHELF:
        hole = y - DROP
        made += sum(disc((x + side, hole, -0.13), 0.44, 0.05, GOLD, 20) for side in (-0.3, 0.3)) + sum(disc((x + side, hole, -0.19), 0.38, 0.04, INK, 20) for side in (-0.3, 0.3))
    return made


def bridge():
    """The rails on which the arm rides, from the shelf out into the hall; their upper edge is at height 0."""
    made = sum(slab((x - 0.14, -0.3, -12.6), (x + 0.14, 0, 0), rgb("C9A15A"), 0.05) for x in (-0.9, 0.9))
    made += sum(slab((-1.35, -0.5, -12.4 + i * 1.35), (1.35, -0.26, -12.0 + i * 1.35), RED_WOOD, 0.08) for i in range(10))
    for x in (-1.5, 1.5):
        made += tube([(x, -8.3, -11.8), (x, -0.5, -11.8)], [0.3, 0.24], SAND, 12, 4) + ball((x, -0.42, -11.8), 0.34, GOLD, 26)
        made += slab((x - 0.5, -8.3, -12.3), (x + 0.5, -7.95, -11.3), RED_WOOD, 0.1)
    return made + slab((-1.75, -0.75, -12.1), (1.75, -0.45, -11.5), RED_WOOD, 0.1)


def lamp():
    """Hangs from its origin."""
    made = tube([(0, 0, 0), (0, -3.0, 0)], [0.05, 0.05], BRONZE, 6, 2) + lathe([(-2.9, 0.05, 0.05), (-3.05, 0.5, 0.5), (-3.2, 0.62, 0.62), (-3.25, 0.5, 0.5)], BRONZE, 14, 6)
    made += lathe([(-4.15, 0.5, 0.5), (-4.25, 0.55, 0.55), (-4.4, 0.3, 0.3), (-4.5, 0.05, 0.05)], BRONZE, 14, 6)
    return made + sum(tube([(0.5 * math.cos(a), -3.2, 0.5 * math.sin(a)), (0.5 * math.cos(a), -4.2, 0.5 * math.sin(a))], [0.04, 0.04], BRONZE, 6, 2) for a in np.radians(range(0, 360, 60)))


# --- The ring ---

def ring():
    """Turns about its middle; the frames stand on it."""
    def planks(points):
        part = (np.degrees(np.arctan2(points[:, 0:1], points[:, 2:3])) + 360) // 7.5 % 2 == 0
        far = np.hypot(points[:, 0:1], points[:, 2:3])
        return np.where((far > 11.6) | (far < 8.4), GOLD, np.where(part, WOOD, shade(WOOD, 1.1)))
    edge = [(8.2, 0.04), (8.2, 0.3), (8.26, 0.34), (8.45, 0.34), (11.55, 0.34), (11.74, 0.34), (11.8, 0.3), (11.8, 0.04)]
    angle = np.linspace(0, 2 * math.pi, 96, endpoint=False)
    made = surface([[(far * math.sin(a), high, far * math.cos(a)) for a in angle] for far, high in edge], planks, BONE, looped=True)
    return made + sum(ball((11.82 * math.sin(a), 0.19, 11.82 * math.cos(a)), 0.13, CORAL, 12) for a in np.linspace(0, 2 * math.pi, 40, endpoint=False))


def frame():
    """Round a card of 4.9 x 4.3 in its middle, which hides the board behind it; on its own two feet."""
    made = slab((-2.75, -2.32, 0.04), (2.75, 2.32, 0.34), DARK_WOOD, 0.14)
    for y in (-2.25, 2.25):
        made += slab((-2.78, y - 0.2, -0.2), (2.78, y + 0.2, 0.2), RED_WOOD, 0.12)
    for x in (-2.6, 2.6):
        made += slab((x - 0.2, -2.35, -0.2), (x + 0.2, 2.35, 0.2), RED_WOOD, 0.12)
        made += sum(ball((x, y, -0.16), 0.24, GOLD, 16) for y in (-2.25, 2.25))
    made += ball((0, 2.62, 0), 0.26, GOLD, 16) + slab((-0.7, 2.3, -0.14), (0.7, 2.5, 0.14), GOLD, 0.08)
    return made + sum(slab((x - 0.3, -2.5, -0.6), (x + 0.3, -2.2, 0.8), RED_WOOD, 0.1) for x in (-1.9, 1.9))


# --- The scrolls ---

def spindle(around=16, rings=8):
    """What the paper is rolled on, with a handle at each end."""
    made = tube([(0, -2.3, 0), (0, 2.3, 0)], [0.09, 0.09], WOOD, 10, 2)
    for side in (-1, 1):
        plates = [(2.18 * side, 0.1, 0.1), (2.19 * side, 0.36, 0.36), (2.26 * side, 0.36, 0.36), (2.28 * side, 0.1, 0.1)]
        made += lathe(sorted(plates, reverse=True), lambda p: np.where((np.degrees(np.arctan2(p[:, 0:1], p[:, 2:3])) + 360) // 45 % 2 == 0, GOLD, rgb("E8A832")), around, rings)
        made += tube([(0, 2.25 * side, 0), (0, 2.42 * side, 0)], [0.08, 0.1], LEATHER, 10, 3) + ball((0, 2.44 * side, 0), (0.12, 0.1, 0.12), CORAL, around * 3 // 4)
    return made


def paper_roll(radius=0.3, around=22, rings=24):
    layers = lambda p: np.where(abs(p[:, 1:2]) > 2.12, np.where((np.hypot(p[:, 0:1], p[:, 2:3]) * 30).astype(int) % 2 == 0, SAND, LINEN), rgb("FBEBC8"))
    return lathe([(2.14, 0.02, 0.02), (2.14, radius - 0.02, radius - 0.02), (2.13, radius, radius), (-2.13, radius, radius), (-2.14, radius - 0.02, radius - 0.02), (-2.14, 0.02, 0.02)], layers, around, rings)


def shelf_scroll():
    """Closed, lying in the shelf; its origin is where the arm takes it."""
    one = spindle(12, 4) + paper_roll(0.29, 14, 7)
    both = moved(one, (-0.3, 0, 0)) + moved(one, (0.3, 0, 0))
    return moved(turned(both, 0, 90), (0, -DROP, 0))


# --- The arm ---

def arm_base():
    """A carriage on wheels; the shoulder is its origin."""
    made = slab((-1.25, -0.72, -0.8), (1.25, -0.38, 0.8), TEAL, 0.12) + slab((-0.5, -0.5, -0.32), (0.5, 0.1, 0.36), shade(TEAL, 0.85), 0.12)
    for x in (-0.9, 0.9):
        for z in (-0.5, 0.5):
            made += moved(turned(disc((0, 0, 0), 0.24, 0.14, GOLD, 18) + disc((0, 0, -0.13), 0.1, 0.05, CORAL, 12), 1, 90), (x + 0.07, -0.68, z))
    return made + turned(lathe([(0.36, 0.1, 0.1), (0.34, 0.42, 0.42), (-0.34, 0.42, 0.42), (-0.36, 0.1, 0.1)], GOLD, 20, 10), 0, 90)


def arm_section():
    """From one joint to the next, 3 units along z."""
    made = tube([(0, 0, 0.15), (0, 0, 1.5), (0, 0, 2.85)], [0.24, 0.2, 0.17], TEAL, 14, 8)
    made += tube([(0, 0.2, 0.4), (0, 0.2, 2.6)], [0.05, 0.05], CORAL, 8, 2)
    return made + sum(moved(turned(lathe([(0.07, r, r), (0.05, r + 0.05, r + 0.05), (-0.05, r + 0.05, r + 0.05), (-0.07, r, r)], GOLD, 14, 6), 0, 90), (0, 0, z))
                      for z, r in ((0.5, 0.22), (2.5, 0.17)))


def arm_joint():
    """A drum across the arm's plane, its middle is the origin."""
    made = turned(lathe([(0.3, 0.05, 0.05), (0.28, 0.3, 0.3), (-0.28, 0.3, 0.3), (-0.3, 0.05, 0.05)], GOLD, 20, 10), 0, 90)
    return made + ball((0, 0, -0.3), (0.13, 0.13, 0.08), CORAL, 12)


def arm_hand():
    """Reaches forward over the end of a scroll; the wrist is its origin."""
    made = tube([(0, 0, 0.1), (0, 0, 2.35)], [0.16, 0.13], TEAL, 12, 4) + ball((0, 0, 2.38), 0.17, GOLD, 12)
    made += turned(lathe([(0.2, 0.1, 0.1), (0.16, 0.3, 0.3), (-0.16, 0.3, 0.3), (-0.2, 0.1, 0.1)], CORAL, 18, 8), 0, 90)
    return made + ball((0, 0, 1.55), (0.22, 0.22, 0.1), GOLD, 12)


def claws():
    """Open, ready to take a scroll; the wrist is their origin."""
    made = Shape()
    for z in (1.55, 2.25):
        for side in (-1, 1):
            made += tube([(0, -0.05, z), (side * 0.7, -0.2, z), (side * 0.95, -0.7, z), (side * 0.85, -1.15, z)], [0.09, 0.09, 0.07], GOLD, 8, 12)
            made += ball((side * 0.85, -1.15, z), 0.1, CORAL, 8)
    return made


def holders():
    """A rod behind the open scroll, with a hand at its upper and its lower edge. The scroll's middle is the origin, seen as it is read."""
    made = tube([(0, -2.2, 0.45), (0, 2.2, 0.45)], [0.08, 0.08], TEAL, 8, 2) + tube([(0, 1.9, 0.45), (0, 1.9, 0.9)], [0.1, 0.1], TEAL, 8, 2)
    for side in (-1, 1):
        made += tube([(0, side * 2.15, 0.45), (0, side * 2.34, 0.3), (0, side * 2.3, 0.0)], [0.09, 0.08], GOLD, 8, 8)
        made += slab((-0.45, side * 2.14 - 0.11, -0.09), (0.45, side * 2.14 + 0.11, 0.05), GOLD, 0.05) + ball((0, side * 2.14, -0.1), 0.09, CORAL, 10)
    return made


THINGS = {"Floor": floor, "Wall": wall, "LowColumn": lambda: column(0, 6.2), "HighColumn": lambda: column(0, 11.1), "LowWindow": window, "HighWindow": lambda: window(9.4),
          "LowBooks": lambda: books(1), "MoreBooks": lambda: books(4), "HighBooks": lambda: books(9, 9.4), "Rack": rack, "Bridge": bridge, "Lamp": lamp, "Ring": ring, "Frame": frame, "Spindle": spindle, "PaperRoll": paper_roll,
          "ShelfScroll": shelf_scroll, "ArmBase": arm_base, "ArmSection": arm_section, "ArmJoint": arm_joint, "ArmHand": arm_hand, "Claws": claws, "Holders": holders}

if __name__ == "__main__":
    for name in sys.argv[1:] or THINGS:
        write("Hall/" + name, THINGS[name]())
