#!/usr/bin/python3
"""Where the Roman officer lives. ./romans.py [NAME…] writes its things into assets/Scenery/Romans, like build.py."""
import math
import sys

from build import LEAF_DARK, write  # first: it names the packages that are missing
import numpy as np
from forms import arch, ball, lathe, moved, plate, slab, tube
from palette import CORAL, GOLD, INK, LEAF, LEATHER, STONE, SUN, WHITE, WOOD, mix, rgb, shade
from shapes import Shape

RED, TILES, MARBLE = rgb("C9503F"), rgb("D8704E"), rgb("F7EBDD")


def shield():
    """Held flat over a head: the middle of its top is the origin."""
    made = Shape()
    for i in range(7):  # bent, as if it were cut out of a barrel
        z = -0.78 + i * 0.26
        low = -0.16 - 0.16 * ((z + 0.13) / 0.9)**2
        made += slab((-0.97, low, z), (0.97, low + 0.16, z + 0.27), RED if i % 2 else shade(RED, 1.06), 0.05)
    made += sum(slab((x - 0.05, -0.2, -0.84), (x + 0.05, -0.02, 0.98), GOLD, 0.03) for x in (-0.94, 0.94))
    made += sum(tube([(side * 0.25, -0.02, -0.8), (side * 0.6, -0.02, -0.82), (side * 0.8, -0.06, -0.84)], [0.04, 0.03, 0.01], SUN, 6, 4) for side in (-1, 1))
    return made + ball((0, -0.06, -0.82), (0.16, 0.12, 0.06), GOLD, 14)


def standing_shield():
    """As one sees it from the front, leaning on something; to find, too. Its middle is the origin."""
    outline = [(-0.42, -0.62), (0.42, -0.62), (0.42, 0.62), (-0.42, 0.62)]
    made = plate(outline, 0.05, 0.08, GOLD) + slab((-0.37, -0.57, -0.09), (0.37, 0.57, 0.0), RED, 0.08) + ball((0, 0, -0.1), (0.15, 0.15, 0.08), GOLD, 16)
    for side in (-1, 1):
        made += tube([(side * 0.1, 0.1, -0.1), (side * 0.2, 0.32, -0.1), (side * 0.3, 0.46, -0.09)], [0.035, 0.03, 0.01], SUN, 6, 5)
        made += tube([(side * 0.1, -0.1, -0.1), (side * 0.2, -0.32, -0.1), (side * 0.3, -0.46, -0.09)], [0.035, 0.03, 0.01], SUN, 6, 5)
    return made


def standard():
    """A red flag with a golden wreath on a long pole."""
    made = tube([(0, 0, 0), (0, 4.1, 0)], [0.07, 0.05], WOOD, 10) + ball((0, 0.02, 0), (0.24, 0.1, 0.24), shade(STONE, 0.95), 12) + tube([(-0.62, 3.7, 0), (0.62, 3.7, 0)], [0.04, 0.04], GOLD, 8, 3)
    made += slab((-0.56, 2.55, -0.04), (0.56, 3.68, 0.04), RED, 0.04) + sum(ball((x, 2.52, 0), (0.06, 0.1, 0.04), GOLD, 8) for x in np.linspace(-0.5, 0.5, 7))
    made += sum(ball((0.24 * math.cos(a), 3.12 + 0.24 * math.sin(a), -0.06), (0.07, 0.045, 0.03), SUN, 8) for a in np.linspace(0.5, 2 * math.pi + 0.5, 11)[:-1])
    return made + ball((0, 4.2, 0), 0.13, GOLD, 12) + sum(tube([(0, 4.28, 0), (side * 0.32, 4.5, 0), (side * 0.4, 4.36, 0)], [0.05, 0.06, 0.01], GOLD, 8, 6) for side in (-1, 1))


def camp_tent(colour):
    """A long one of leather, open to the front."""
    half, deep = 1.5, 1.2
    made = plate([(-half, 0), (half, 0), (half, 1.0), (0, 2.3), (-half, 1.0)], deep, 0.06, shade(colour, 0.78))
    for side in (-1, 1):
        roof = [(0, 2.42), (side * (half + 0.18), 0.98), (side * (half + 0.18), 0.84), (0, 2.28)]
        made += plate(roof if side > 0 else roof[::-1], deep, 2 * deep, colour)
        made += plate([(side * half, 0), (side * half, 0.98), (side * 0.62, 1.72), (side * 0.72, 0)][::side], -deep + 0.02, 0.05, shade(colour, 1.1))
    made += plate([(-0.72, 0), (0.72, 0), (0.62, 1.7), (0, 2.24), (-0.62, 1.7)], -deep + 0.1, 0.04, mix(INK, colour, 0.3))
    return made + sum(ball((0, 2.42, z), 0.1, GOLD, 10) for z in (-deep, deep)) + slab((-0.05, 0, -deep - 0.04), (0.05, 2.3, -deep + 0.04), WOOD, 0.03)


def palisade(length=6.0):
    """Stakes in a row; its left end is the origin."""
    made = sum(slab((0, y, -0.02), (length, y + 0.12, 0.08), LEATHER, 0.04) for y in (0.5, 1.2))
    for i in range(int(length / 0.4)):
        x, high = 0.2 + i * 0.4, 1.75 + 0.1 * (i % 3)
        made += tube([(x, 0, 0), (x, high, 0), (x, high + 0.28, 0)], [0.17, 0.17, 0.02], shade(WOOD, (1.0, 1.1, 0.94)[i % 3]), 8, 3)
    return made


def aqueduct(spans=14):
    """Arch after arch, far away and as flat as the hills; white, to be coloured in the scene. The left end is the origin."""
    wide, high, pieces = 9.0, 9.5, []
    for i in range(spans):
        x = i * wide
        bow = [(x + wide / 2 - 3.1 * math.cos(a), high - 4.6 + 3.1 * math.sin(a)) for a in np.linspace(0, math.pi, 17)]
        outline = [(x, high), (x, -8), (x + wide / 2 - 3.1, -8)] + bow + [(x + wide / 2 + 3.1, -8), (x + wide, -8), (x + wide, high)]
        top = [(px, high) for px, _ in outline]
        for a, b, c, d in zip(outline, outline[1:], top, top[1:]):
            if abs(a[0] - b[0]) > 1e-6:
                points = [(*c, 0), (*d, 0), (*a, 0), (*b, 0)]
                pieces.append(Shape(points, [(0, 1, 2), (1, 3, 2)], [rgb("FFFFFF")] * 2, np.ones((4, 1))))
    pieces.append(Shape([(0, high + 0.9, 0), (spans * wide, high + 0.9, 0), (0, high, 0), (spans * wide, high, 0)], [(0, 1, 2), (1, 3, 2)], [rgb("FFFFFF")] * 2, np.ones((4, 1))))
    from land import joined
    return joined(pieces)


def column(x, z, high):
    made = lathe([(high, 0.2, 0.2), (0.25, 0.25, 0.25)], MARBLE, 14, 4) + slab((-0.32, 0, -0.32), (0.32, 0.25, 0.32), shade(MARBLE, 0.94), 0.05) + slab((-0.3, high, -0.3), (0.3, high + 0.18, 0.3), shade(MARBLE, 0.94), 0.05)
    return moved(made, (x, 0, z))


def temple_front(width, columns, roof, wall, door=True, high=3.0):
    """A house behind a row of columns, with a low gable."""
    half = width / 2
    made = slab((-half, 0, -0.4), (half, high, 1.6), wall, 0.05) + slab((-half - 0.3, 0, -1.7), (half + 0.3, 0.16, 1.8), shade(MARBLE, 0.92), 0.05)
    made += sum(moved(column(x, -1.3, high - 0.2), (0, 0.1, 0)) for x in np.linspace(-half + 0.25, half - 0.25, columns))
    made += slab((-half - 0.25, high, -1.7), (half + 0.25, high + 0.36, 1.8), MARBLE, 0.05)
    gable = [(-half - 0.35, high + 0.34), (half + 0.35, high + 0.34), (0, high + 1.5)]
    made += plate(gable, 1.85, 3.6, roof) + plate([(-half + 0.5, high + 0.5), (half - 0.5, high + 0.5), (0, high + 1.24)], -1.76, 0.04, MARBLE) + ball((0, high + 0.76, -1.8), (0.2, 0.2, 0.05), GOLD, 14)
    if door:
        made += arch(0, 0.16, 1.2, 2.3, -0.4, MARBLE) + arch(0, 0.16, 0.98, 2.14, -0.44, mix(INK, wall, 0.25))
    return made


def villa():
    """The officer's own house."""
    made = temple_front(6.4, 4, TILES, rgb("F3CDA8"))
    made += sum(arch(x, 1.2, 0.6, 1.0, -0.4, MARBLE) + arch(x, 1.26, 0.46, 0.84, -0.44, SUN) for x in (-2.1, 2.1))
    return made + sum(moved(lathe([(0.5, 0.3, 0.3), (0.06, 0.2, 0.2), (0, 0.18, 0.18)], TILES, 14, 5) + ball((0, 0.78, 0), (0.36, 0.42, 0.36), LEAF_DARK, 16), (x, 0.1, -1.9)) for x in (-2.9, 2.9))


def house_of_prayer():
    """Which he has built for the people of the town."""
    made = temple_front(8.0, 6, rgb("EAD3A2"), rgb("F2DFC0"), high=3.6)
    points = [(0.3 * math.cos(math.radians(a)), 4.36 + 0.3 * math.sin(math.radians(a))) for a in range(90, 450, 60)]
    return made + sum(arch(x, 1.5, 0.7, 1.3, -0.4, MARBLE) + arch(x, 1.56, 0.54, 1.14, -0.44, SUN) for x in (-2.6, 2.6)) + sum(ball((x, y, -1.84), 0.07, GOLD, 8) for x, y in points)


def milestone():
    return lathe([(1.3, 0.02, 0.02), (1.25, 0.2, 0.2), (0.2, 0.24, 0.24), (0.18, 0.36, 0.36), (0, 0.36, 0.36)], STONE, 16, 10) + sum(slab((-0.1, y, -0.26), (0.1, y + 0.05, -0.2), INK, 0.01) for y in (0.7, 0.84, 0.98))


def rising_land():
    """A piece of meadow on a tall block of earth; the middle of its top is the origin."""
    earth = rgb("D9A876")
    made = slab((-0.96, -9, -0.78), (0.96, -0.1, 1.5), earth, 0.16) + slab((-1, -0.34, -0.88), (1, 0, 1.6), LEAF, 0.15)
    made += sum(ball((x, -0.33, -0.78), (0.15, 0.15, 0.1), LEAF, 12) for x in (-0.75, -0.25, 0.25, 0.75)) + sum(slab((x, y, -0.8), (x + 0.6, y + 0.24, -0.7), shade(earth, 0.93), 0.1) for x, y in ((-0.6, -1.3), (0.1, -2.6), (-0.7, -3.9), (0.2, -5.2)))
    for i, (x, z) in enumerate(((-0.6, 0.9), (0.1, 1.2), (0.66, 0.8), (-0.2, 0.7))):
        made += tube([(x, 0, z), (x, 0.26, z)], [0.02, 0.02], LEAF_DARK, 6, 2) + ball((x, 0.3, z), (0.09, 0.09, 0.06), (CORAL, SUN, WHITE, GOLD)[i], 8) + ball((x, 0.3, z - 0.05), 0.035, GOLD, 6)
    return made


def cypress():
    return lathe([(3.6, 0.02, 0.02), (2.9, 0.2, 0.2), (1.6, 0.42, 0.42), (0.7, 0.46, 0.46), (0.35, 0.3, 0.3)], LEAF_DARK, 16, 12) + tube([(0, 0, 0), (0, 0.5, 0)], [0.1, 0.09], WOOD, 8, 2)


# --- The water road: boats go on the aqueduct ---

WATER_LIGHT = rgb("8CCBE0")


def arches(spans, top=-0.55):
    """Their left end is the origin; four units each."""
    made, radius = Shape(), 1.45
    for i in range(spans):
        x, low = i * 4, top - 2.2
        bow = [(x + 2 - radius * math.cos(a), low + radius * math.sin(a)) for a in np.linspace(0, math.pi, 11)]
        made += sum(plate([a, b, (b[0], top), (a[0], top)][::-1], 0.9, 1.6, MARBLE) for a, b in zip(bow, bow[1:]))
        made += sum(slab((px, low - 12, -0.7), (px + 0.57, top, 0.9), shade(MARBLE, 0.96), 0.04) for px in (x - 0.01, x + 3.44))
        made += slab((x - 0.08, low - 0.14, -0.8), (x + 0.64, low + 0.06, 0.95), shade(MARBLE, 0.88), 0.04) + slab((x + 3.36, low - 0.14, -0.8), (x + 4.08, low + 0.06, 0.95), shade(MARBLE, 0.88), 0.04)
    return made


def channel(spans=2):
    """With water in it, a little below the floors."""
    long = spans * 4
    made = arches(spans) + slab((0, -0.7, -0.8), (long, -0.42, 1.0), shade(MARBLE, 0.92), 0.04) + slab((0, -0.45, -0.66), (long, -0.26, 0.8), WATER_LIGHT, 0.03)
    made += slab((0, -0.5, 0.78), (long, 0.12, 1.04), MARBLE, 0.06) + slab((0, -0.5, -0.86), (long, -0.16, -0.64), MARBLE, 0.05)
    return made + sum(slab((x, -0.27, z), (x + 0.9, -0.245, z + 0.07), WHITE, 0.01) for x, z in ((0.6, -0.4), (2.9, 0.3), (5.2, -0.1), (6.6, 0.5)) if x < long - 1)


def chute():
    """Water that rushes six units on and four down, to the height of the next channel."""
    made = Shape()
    for (low, high, front, back, colour) in ((-1.1, -0.42, -0.8, 1.0, shade(MARBLE, 0.92)), (-0.45, -0.26, -0.66, 0.8, WATER_LIGHT), (-0.5, 0.12, 0.78, 1.04, MARBLE), (-0.5, -0.16, -0.86, -0.64, MARBLE)):
        made += plate([(0, low), (6, low - 4), (6, high - 4), (0, high)], back, back - front, colour)
    made += sum(plate([(x, -0.24 - x / 1.5), (x + 1.1, -0.24 - (x + 1.1) / 1.5), (x + 1.1, -0.19 - (x + 1.1) / 1.5), (x, -0.19 - x / 1.5)], z, 0.1, WHITE) for x, z in ((0.5, -0.3), (1.6, 0.4), (2.6, 0.0), (3.7, -0.4), (4.6, 0.3)))
    return made + sum(slab((x, -16, -0.6), (x + 0.5, -0.7 - x / 1.5, 0.8), shade(MARBLE, 0.96), 0.04) for x in (1.6, 4.0))


def ferry():
    """One stands in it; the middle of its floor is the origin."""
    made = slab((-0.95, -0.24, -0.56), (0.95, 0.0, 0.66), WOOD, 0.08)
    for z in (-0.6, 0.66):
        made += tube([(-1.16, 0.42, z * 0.25), (-0.8, 0.14, z), (0.8, 0.14, z), (1.16, 0.42, z * 0.25)], [0.09, 0.11, 0.11, 0.09], RED if z < 0 else shade(RED, 0.9), 8, 16)
    made += sum(ball((side * 1.18, 0.46, 0), 0.1, GOLD, 10) for side in (-1, 1)) + tube([(-0.9, 0, 0.5), (-0.9, 1.7, 0.5)], [0.04, 0.035], WOOD, 8, 3)
    return made + plate([(-0.88, 1.68), (-0.34, 1.5), (-0.88, 1.3)], 0.52, 0.04, SUN)


# --- A trumpet on a stand, to give the soldiers their sign ---

def trumpet_stand():
    made = slab((-0.42, 0, -0.22), (0.42, 0.16, 0.22), shade(STONE, 0.95), 0.07) + tube([(0, 0.1, 0), (0, 0.72, 0)], [0.07, 0.06], WOOD, 10)
    return made + tube([(-0.12, 0.86, 0), (0, 0.72, 0), (0.12, 0.86, 0)], [0.04, 0.04, 0.04], GOLD, 8, 6)


def trumpet():
    """Its middle, where it rests, is the origin."""
    ring = [(0.44 * math.cos(a), 0.44 * math.sin(a) + 0.3, 0) for a in np.linspace(-2.6, 2.2, 15)]
    made = tube(ring, list(np.linspace(0.03, 0.075, 15)), GOLD, 10, 30) + ball(ring[0], 0.05, LEATHER, 8)
    x, y, _ = ring[-1]
    return made + tube([(x, y, 0), (x - 0.18, y + 0.1, 0), (x - 0.36, y + 0.3, 0)], [0.07, 0.12, 0.2], SUN, 12, 8) + slab((-0.4, 0.27, -0.03), (0.4, 0.33, 0.03), WOOD, 0.02)


THINGS = {"Shield": shield, "StandingShield": standing_shield, "Standard": standard, "TentRed": lambda: camp_tent(rgb("C98A5B")), "TentWhite": lambda: camp_tent(rgb("E5CFA8")), "Palisade": palisade,
          "Aqueduct": aqueduct, "Villa": villa, "HouseOfPrayer": house_of_prayer, "Milestone": milestone, "RisingLand": rising_land, "Channel": channel, "Chute": chute, "Ferry": ferry, "Cypress": cypress, "TrumpetStand": trumpet_stand, "Trumpet": trumpet}

if __name__ == "__main__":
    for name in sys.argv[1:] or THINGS:
        write("Romans/" + name, THINGS[name]())
