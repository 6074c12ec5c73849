#!/usr/bin/python3
"""Makes what the trophy room is furnished with: ./trophies.py [NAME…]. Like build.py, whose tools it uses."""
import sys

from build import GOLD, WOOD, shade, write
from forms import lathe


def trophy_base():
    """A round shelf, 1.8 across; what stands on it stands at height 0."""
    board = lathe([(0, 0.02, 0.02), (0, 0.86, 0.86), (-0.03, 0.9, 0.9), (-0.09, 0.9, 0.9), (-0.12, 0.84, 0.84), (-0.12, 0.02, 0.02)], WOOD, 40)
    rim = lathe([(-0.045, 0.905, 0.905), (-0.055, 0.92, 0.92), (-0.07, 0.92, 0.92), (-0.08, 0.905, 0.905)], GOLD, 40)
    foot = lathe([(-0.12, 0.3, 0.3), (-0.2, 0.14, 0.14), (-0.3, 0.1, 0.1)], shade(WOOD, 0.85), 24)
    return board + rim + foot


THINGS = {"TrophyBase": trophy_base}

if __name__ == "__main__":
    for name in sys.argv[1:] or THINGS:
        write(name, THINGS[name]())
