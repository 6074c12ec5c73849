#!/usr/bin/python3
"""What helps a player on: ladders, tents that throw one up, poles for a rope, low walls. ./ways.py [NAME…] writes them into assets/Scenery/Ways,
like build.py."""
import sys

from build import CELL, WALL, write  # first: it names the packages that are missing
import numpy as np
from forms import BONE, ball, slab, tube
from palette import CORAL, GOLD, LEATHER, PARCHMENT, SAND, STONE, WOOD, mix, shade
from shapes import surface

RUNG = 0.4  # units from one to the next


def ladder(cells):
    """It stands before whoever climbs it and looks along +z; its top is for the hands."""
    tall = cells * CELL + 0.75
    made = sum(tube([(x, -0.05, 0), (x * 0.96, tall, 0)], [0.065, 0.055], WOOD, 10) + ball((x * 0.96, tall, 0), 0.075, GOLD, 10) for x in (-0.36, 0.36))
    for i in range(int(tall / RUNG)):
        y = 0.3 + i * RUNG
        made += tube([(-0.4, y, 0), (0.4, y, 0)], [0.042, 0.042], shade(SAND, 0.94 + 0.06 * (i % 2)), 8, 3)
        made += sum(ball((x, y, 0), (0.085, 0.06, 0.085), LEATHER, 8) for x in (-0.355, 0.355))
    return made


def tent_poles():
    made = sum(tube([(x * 1.02, 0, z), (x * 0.94, 1.5, z)], [0.06, 0.05], WOOD, 10) + ball((x * 0.94, 1.54, z), 0.08, GOLD, 10)
               for x in (-0.92, 0.92) for z in (-0.72, 0.72))
    return made + sum(ball((x, 0.02, z), (0.16, 0.07, 0.16), shade(STONE, 0.95), 10) for x in (-0.94, 0.94) for z in (-0.72, 0.72))


def tent_cloth():
    """Hangs between the poles; its middle, where one bounces, is the origin."""
    stripes = lambda p: np.where(((p[:, 0:1] + 9) / 0.29).astype(int) % 2 == 0, CORAL, PARCHMENT)
    sag = lambda x, z: 0.56 * (x / 0.87)**2 + 0.1 * (z / 0.72)**2
    rings = []
    for x in np.linspace(-0.87, 0.87, 13):
        over = [(x, sag(x, z), z) for z in np.linspace(-0.78, 0.78, 7)]
        rings.append(over + [(px, py - 0.05, pz) for px, py, pz in reversed(over)])
    made = surface(rings, stripes, BONE, (True, True))
    # A fringe to both sides, so that it is seen from the front.
    return made + sum(ball((x, sag(x, 0.78) - 0.06, z), (0.072, 0.13, 0.04), GOLD, 8) for x in np.linspace(-0.8, 0.8, 12) for z in (-0.78, 0.78))


def rope_pole():
    """The rope hangs from its top, 2.9 above the ground."""
    made = tube([(0, 0, 0), (0, 2.9, 0)], [0.12, 0.09], WOOD) + ball((0, 2.95, 0), 0.14, GOLD, 12) + ball((0, 0.02, 0), (0.3, 0.12, 0.3), shade(STONE, 0.95), 12)
    made += sum(tube([(-0.1, y, -0.02), (0.1, y + 0.03, -0.02)], [0.12, 0.12], SAND, 10, 3) for y in (2.72, 2.79))
    return made + tube([(0, 1.7, 0), (0.0, 0.05, 0.75)], [0.05, 0.05], LEATHER, 8, 3)


def low_wall():
    """0.76 high and 0.6 deep; the hand goes on its top."""
    made = slab((-0.28, 0, -0.9), (0.28, 0.66, 0.95), WALL, 0.1)
    for row, y in enumerate((0.06, 0.25, 0.44)):
        for i in range(3):
            z = -0.86 + i * 0.62 + (0.28 if row % 2 else 0)
            made += slab((-0.3, y, z), (0.3, y + 0.17, min(z + 0.56, 0.97)), shade(STONE, 0.94 + 0.05 * ((row + i) % 3)), 0.07)
    return made + slab((-0.34, 0.63, -0.97), (0.34, 0.76, 1.0), mix(PARCHMENT, SAND, 0.3), 0.06)


THINGS = {"Ladder2": lambda: ladder(2), "Ladder3": lambda: ladder(3), "TentPoles": tent_poles, "TentCloth": tent_cloth, "RopePole": rope_pole,
          "LowWall": low_wall}

if __name__ == "__main__":
    for name in sys.argv[1:] or THINGS:
        write("Ways/" + name, THINGS[name]())
