#!/usr/bin/python3
"""What belongs to a dark cave: its wall, the wings of a gate at its mouth, and the lantern that one carries. ./caves.py [NAME…] writes them into assets/Scenery/Caves, like build.py."""
import random
import sys

from build import write  # first: it names the packages that are missing
import numpy as np
from forms import ball, lathe, slab, tube
from palette import GOLD, INK, LEATHER, WOOD, rgb, shade

ROCK = rgb("8A7264")


def wall(width=24, tall=4.4, roof=True):
    """Behind the lane of whoever walks there, with a roof of rock over it, or for below a hill; its middle is the origin."""
    rows = random.Random(4)
    made = slab((-width / 2, -0.2, 0.5), (width / 2, tall, 0.9), shade(ROCK, 0.62), 0.4)
    for i in range(46):
        x, y, size = rows.uniform(-width / 2 + 0.6, width / 2 - 0.6), rows.uniform(0.1, tall - 0.4), rows.uniform(0.35, 0.95)
        made += ball((x, y, 0.55), (size, size * rows.uniform(0.6, 0.85), 0.28), shade(ROCK, rows.uniform(0.62, 0.8)), 14)
    for i in range(9):  # stones hang down and stand up
        x, long = rows.uniform(-width / 2 + 1, width / 2 - 1), rows.uniform(0.5, 1.3)
        made += tube([(x, tall, 0.25), (x, tall - long, 0.25)], [0.3, 0.03], shade(ROCK, 0.78), 12)
        x = rows.uniform(-width / 2 + 1, width / 2 - 1)
        made += tube([(x, -0.1, 0.3), (x, long * 0.55, 0.3)], [0.24, 0.04], shade(ROCK, 0.84), 12)
    if not roof:
        return made
    made += slab((-width / 2 - 0.3, tall - 0.1, -1.7), (width / 2 + 0.3, tall + 3.2, 0.95), ROCK, 0.5)
    for i in range(34):  # round stones on its lower edge and its face
        x = -width / 2 + 0.4 + i * (width - 0.8) / 33
        made += ball((x, tall, -1.55), (0.5, 0.3 + 0.16 * (i % 3), 0.3), shade(ROCK, 0.9 + 0.05 * (i % 3)), 12)
        made += ball((x, tall + rows.uniform(0.9, 2.7), -1.62), (rows.uniform(0.4, 0.8), 0.35, 0.2), shade(ROCK, rows.uniform(0.9, 1.06)), 12)
    return made


def lantern():
    """Hangs from the hand, which is the origin."""
    made = tube([(-0.07, -0.14, 0), (-0.05, -0.03, 0), (0, 0, 0), (0.05, -0.03, 0), (0.07, -0.14, 0)], [0.011] * 5, INK, 8)
    for rows in (((-0.13, 0.03), (-0.16, 0.10), (-0.18, 0.10)), ((-0.37, 0.10), (-0.40, 0.11), (-0.42, 0.09))):
        made += lathe([(height, wide, wide) for height, wide in rows], GOLD)
    for angle in np.radians((45, 135, 225, 315)):
        x, z = 0.085 * np.cos(angle), 0.085 * np.sin(angle)
        made += tube([(x, -0.17, z), (x, -0.38, z)], [0.011, 0.011], LEATHER, 6)
    return made


def gate_wing(wide=0.95, tall=2.3):
    """Hinged at its post, the origin; shut, it reaches towards +z."""
    made = sum(slab((-0.05, 0.06, 0.03 + i * wide / 5), (0.05, tall - 0.12 * abs(2 - i), (i + 1) * wide / 5), shade(WOOD, 0.92 + 0.06 * (i % 3)), 0.03)
               for i in range(5))
    made += sum(slab((-0.08, y, 0.02), (0.08, y + 0.13, wide - 0.02), LEATHER, 0.03) for y in (0.4, 1.6))
    return made + tube([(0, 0, 0), (0, tall + 0.2, 0)], [0.09, 0.08], WOOD, 10) + ball((0, tall + 0.24, 0), 0.11, GOLD, 10)


THINGS = {"Wall": wall, "Hollow": lambda: wall(tall=3.1, roof=False), "Lantern": lantern, "GateWing": gate_wing}

if __name__ == "__main__":
    for name in sys.argv[1:] or THINGS:
        write("Caves/" + name, THINGS[name]())
