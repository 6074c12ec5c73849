#!/usr/bin/python3
"""Capernaum, the fishermen's town of dark stone. ./capernaum.py [NAME…] writes its things into assets/Scenery/Capernaum, like build.py."""
import random
import sys

from build import jar, write  # first: it names the packages that are missing
import numpy as np
from forms import arch, ball, lathe, moved, plate, slab, tube
from palette import CORAL, GOLD, INK, LEATHER, PARCHMENT, PLUM, SAND, SUN, TEAL, WHITE, WOOD, mix, rgb, shade
from shapes import Shape

BASALT, PLASTER, REED = rgb("858AA6"), rgb("EFD3AC"), rgb("D9BE7A")


def stones(left, right, low, high, front, colour, seed):
    """Some that stand out of a wall."""
    chance, made = random.Random(seed), Shape()
    for _ in range(int((right - left) * (high - low) * 0.9)):
        x, y = chance.uniform(left + 0.1, right - 0.6), chance.uniform(low + 0.1, high - 0.3)
        made += slab((x, y, front - 0.03), (x + chance.uniform(0.35, 0.5), y + 0.22, front + 0.1), shade(colour, chance.choice((0.9, 1.08))), 0.08)
    return made


# --- Houses ---

def house(width, height, trim, seed, depth=2.6):
    """Flat, with a low wall round its roof of reeds, where one sits in the evening."""
    half, front = width / 2, -depth / 2
    made = slab((-half, 0, front), (half, height, -front), BASALT, 0.1) + stones(-half, half, 0, height, front, BASALT, seed)
    made += slab((-half - 0.12, height - 0.1, front - 0.12), (half + 0.12, height + 0.14, -front + 0.12), REED, 0.1)
    made += slab((-half, height + 0.1, front), (half, height + 0.5, front + 0.2), shade(BASALT, 1.1), 0.08)
    made += arch(-half * 0.3, 0, 0.9, 1.5, front, PARCHMENT) + arch(-half * 0.3, 0, 0.74, 1.38, front - 0.04, mix(INK, BASALT, 0.3))
    made += arch(half * 0.52, 1.15, 0.5, 0.7, front, PARCHMENT) + arch(half * 0.52, 1.2, 0.38, 0.58, front - 0.04, SUN)
    cloth = [(-half * 0.3 - 0.75, 1.95), (-half * 0.3 + 0.75, 1.95), (-half * 0.3 + 0.85, 1.66), (-half * 0.3 - 0.85, 1.66)]
    return made + plate(cloth[::-1], front - 0.05, 0.25, trim) + ball((half * 0.6, height + 0.5, front + 0.1), (0.2, 0.2, 0.16), rgb("D08A5A"), 12)


def peters_room():
    """Where Peter's family lives: one looks into it, and through its windows at the lake."""
    wall = PLASTER
    made = slab((-6.2, 0, 1.95), (6.2, 3.7, 2.4), wall, 0.05) + slab((-6.2, 0.02, 1.86), (6.2, 0.9, 2.0), BASALT, 0.05) + stones(-6.1, 6.1, 0.05, 0.9, 1.86, BASALT, 5)
    made += sum(slab((x - 0.3, 0, 1.3), (x + 0.3, 3.7, 2.4), BASALT, 0.08) + stones(x - 0.3, x + 0.3, 0.2, 3.4, 1.3, BASALT, 8) for x in (-6.2, 6.2))
    made += slab((-6.7, -0.4, 1.4), (6.7, -0.015, 2.6), rgb("DCCFB4"), 0.05)
    made += slab((-6.7, 3.62, 1.2), (6.7, 3.84, 2.6), WOOD, 0.08) + slab((-6.9, 3.8, 1.0), (6.9, 4.14, 2.7), REED, 0.14)
    made += sum(tube([(x, 3.66, 1.1), (x, 3.66, 1.9)], [0.1, 0.1], LEATHER, 8, 3) for x in np.linspace(-5.4, 5.4, 7))
    for x in (-3.6, 3.6):  # windows with the lake in the sun
        made += slab((x - 0.95, 1.35, 1.88), (x + 0.95, 2.75, 1.98), WOOD, 0.06) + slab((x - 0.8, 1.5, 1.84), (x + 0.8, 2.6, 1.92), rgb("CDE8EE"), 0.03)
        made += slab((x - 0.8, 1.5, 1.82), (x + 0.8, 1.95, 1.9), rgb("5FA9C4"), 0.03) + ball((x + 0.35, 2.3, 1.84), (0.15, 0.15, 0.03), SUN, 14)
        made += plate([(x - 0.42, 1.94), (x - 0.06, 1.94), (x - 0.1, 2.34)], 1.83, 0.02, WHITE)
    made += slab((-1.7, 2.1, 1.6), (1.7, 2.2, 1.96), WOOD, 0.03)  # a shelf with bowls and jars
    made += moved(jar(), (-1.2, 2.2, 1.78), 0.5) + moved(jar(PLUM), (1.25, 2.2, 1.78), 0.42) + sum(ball((x, 2.28, 1.76), (0.2, 0.11, 0.12), colour, 12) for x, colour in ((-0.55, TEAL), (0.0, CORAL), (0.55, SAND)))
    made += slab((-2.6, 0.0, 0.4), (2.6, 0.03, 1.7), TEAL, 0.01) + slab((-2.4, 0.01, 0.5), (2.4, 0.045, 1.6), shade(TEAL, 1.18), 0.01)
    return made


# --- Buckets that bring water up from the lake ---

def tray():
    """One stands in it; the middle of its floor is the origin. It hangs from a ring 2.7 above."""
    made = sum(slab((-0.94 + i * 0.38, -0.16, -0.78), (-0.94 + i * 0.38 + 0.35, 0, 0.9), shade(WOOD, 1.1 if i % 2 else 1), 0.04) for i in range(5))
    made += sum(slab((-0.96, -0.24, z), (0.96, 0.04, z + 0.12), LEATHER, 0.04) for z in (-0.86, 0.86))
    return made + sum(tube([(x, 0, 0.92), (0, 2.7, 0.92)], [0.035, 0.035], SAND, 6, 3) for x in (-0.9, 0.9)) + ball((0, 2.72, 0.92), 0.09, GOLD, 10)


def hoist():
    """A post and a beam with a wheel, which the rope runs over: it is 0.92 behind the way, over the origin."""
    made = tube([(1.5, 0, 1.5), (1.5, 7.6, 1.3)], [0.16, 0.12], WOOD, 12) + slab((1.1, 0, 1.1), (1.9, 0.24, 1.9), shade(BASALT, 1.05), 0.08)
    made += tube([(1.9, 7.4, 1.3), (-0.4, 7.4, 1.2)], [0.11, 0.09], WOOD, 10) + tube([(1.5, 6.3, 1.35), (0.6, 7.3, 1.25)], [0.07, 0.07], LEATHER, 8)
    ring = [(0.34 * np.cos(a), 7.1 + 0.34 * np.sin(a), 0.92) for a in np.linspace(0, 2 * np.pi, 19)]
    made += tube(ring, [0.06, 0.06], CORAL, 8, 22) + sum(tube([(0, 7.1, 0.92), (0.33 * np.cos(a), 7.1 + 0.33 * np.sin(a), 0.92)], [0.03, 0.03], SAND, 6, 2) for a in np.radians(range(0, 360, 60)))
    return made + ball((0, 7.1, 0.9), 0.1, GOLD, 10) + ball((1.5, 7.7, 1.3), 0.14, GOLD, 12)


def water_jar():
    """Full to its brim."""
    made = moved(jar(rgb("5FA9C4")), (0, -0.42, 0)) + ball((0, 0.43, 0), (0.15, 0.05, 0.15), rgb("CDEBF4"), 12)
    return made + sum(ball((x, y, -0.2), (0.05, 0.07, 0.04), rgb("CDEBF4"), 8) for x, y in ((-0.26, 0.3), (0.28, 0.16), (0.2, 0.42)))


# --- The street in the evening ---

def lamp():
    """A bowl of oil on a post, not lit yet: its flame stands 2.3 above the ground."""
    made = tube([(0, 0, 0), (0, 2.05, 0)], [0.1, 0.08], WOOD, 10) + ball((0, 0.03, 0), (0.3, 0.14, 0.3), shade(BASALT, 1.05), 12)
    return made + lathe([(2.3, 0.36, 0.36), (2.24, 0.38, 0.38), (2.08, 0.2, 0.2), (2.0, 0.07, 0.07)], rgb("D08A5A"), 18) + ball((0, 2.27, 0), (0.3, 0.03, 0.3), mix(GOLD, INK, 0.5), 14)


def street(length=30.0):
    """Flat, behind the way; the left end of its front edge is the origin. Where the way has a gap, one sees its dark quay."""
    chance, paving = random.Random(9), rgb("C4B9AC")
    made = slab((0, -2.4, 0.1), (length, -0.2, 7.6), shade(BASALT, 0.62), 0.05) + slab((0, -0.3, 0), (length, -0.02, 7.6), paving, 0.05) + slab((0, -0.1, 7.2), (length, 0.16, 7.7), BASALT, 0.06)
    for _ in range(26):
        x, z = chance.uniform(0.2, length - 1.4), chance.uniform(0.3, 6.6)
        made += slab((x, -0.04, z), (x + chance.uniform(0.7, 1.3), 0.012, z + 0.5), shade(paving, chance.choice((0.93, 1.06))), 0.02)
    return made


# --- Early in the morning ---

def footprints(length):
    """Somebody has walked to the right through the dew. The soles are wide, since one sees them from the side: narrow ones look like the line on a road."""
    made = Shape()
    for i in range(int(length / 0.66)):
        x, z = 0.37 + i * 0.66, 0.3 if i % 2 else -0.3
        made += ball((x, 0.01, z), (0.16, 0.022, 0.2), PARCHMENT, 10) + ball((x - 0.28, 0.01, z), (0.08, 0.022, 0.15), PARCHMENT, 8)
    return made


THINGS = {"Footprints2": lambda: footprints(2), "Footprints6": lambda: footprints(6), "Street": street, "HouseLow": lambda: house(3.2, 2.2, CORAL, 3), "HouseHigh": lambda: house(2.8, 3.1, TEAL, 4), "HouseWide": lambda: house(4.4, 2.5, GOLD, 6),
          "PetersRoom": peters_room, "Tray": tray, "Hoist": hoist, "WaterJar": water_jar, "Lamp": lamp}

if __name__ == "__main__":
    for name in sys.argv[1:] or THINGS:
        write("Capernaum/" + name, THINGS[name]())
