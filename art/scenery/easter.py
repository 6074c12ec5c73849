#!/usr/bin/python3
"""From the palms at the city's gate to the garden on Easter morning. ./easter.py [NAME…] writes them into assets/Scenery/Easter, like build.py."""
import math
import random
import sys

from build import LEAF_DARK, jar, write  # first: it names the packages that are missing
import numpy as np
from fixtures import disc
from forms import arch, ball, lathe, moved, slab, tube
from palette import CORAL, GOLD, INK, LEAF, LEATHER, NIGHT, PARCHMENT, PLUM, STONE, SUN, TEAL, WHITE, WOOD, mix, rgb, shade
from shapes import Shape

ROCK, OLIVE, GREY = rgb("B8A08A"), rgb("93B07C"), rgb("A99C94")


# --- The garden ---

def tomb():
    """A rock with a door in it; through the door one sees the bench, and the linen that lies folded there."""
    made, rows = Shape(), random.Random(7)
    for x, y, z, wide, tall in ((-2.5, 0.8, 1.4, 1.9, 2.2), (2.6, 0.7, 1.4, 1.9, 1.9), (0, 1.9, 1.7, 2.7, 2.9), (-1.2, 3.4, 1.6, 1.7, 1.2), (1.3, 3.2, 1.7, 1.7, 1.1)):
        made += ball((x, y, z), (wide, tall, 1.5), shade(ROCK, rows.uniform(0.92, 1.02)), 20)
    made += slab((-1.75, -0.1, -0.05), (1.75, 3.1, 1.2), ROCK, 0.4)
    made += arch(0, 0, 2.3, 2.6, -0.06, shade(ROCK, 0.86), 0.06) + arch(0, 0, 1.9, 2.36, -0.12, mix(NIGHT, INK, 0.55), 0.03) + arch(0, 0.02, 1.5, 2.0, -0.15, rgb("8A6A50"), 0.02)
    made += slab((-0.78, 0.02, -0.4), (0.78, 0.5, -0.1), shade(ROCK, 1.06), 0.05) + slab((-0.62, 0.48, -0.38), (0.1, 0.62, -0.12), WHITE, 0.05) + slab((-0.56, 0.6, -0.36), (0.04, 0.71, -0.14), PARCHMENT, 0.05)
    made += slab((0.3, 0.48, -0.36), (0.62, 0.6, -0.14), WHITE, 0.05)
    for i in range(9):
        x = rows.uniform(-3.6, 3.6)
        made += ball((x, 3.9 - abs(x) * 0.75 + rows.uniform(-0.2, 0.2), 0.7), (0.5, 0.2, 0.4), LEAF if i % 2 else LEAF_DARK, 10)
    return made


def round_stone():
    """It rolls about its middle, which is the origin."""
    made = disc((0, 0, 0.25), 1.3, 0.5, shade(STONE, 1.04), 30) + disc((0, 0, -0.25), 1.02, 0.05, shade(STONE, 0.94), 26) + disc((0, 0, -0.3), 0.3, 0.04, shade(STONE, 1.04), 16)
    return made + sum(ball((0.66 * math.cos(a), 0.66 * math.sin(a), -0.3), (0.16, 0.1, 0.03), shade(STONE, 0.84), 8) for a in (0.6, 2.5, 4.4))


def cypress():
    made = tube([(0, 0, 0), (0, 0.7, 0)], [0.13, 0.11], WOOD)
    made += lathe([(5.2, 0.03, 0.03), (4.3, 0.3, 0.3), (2.8, 0.56, 0.54), (1.4, 0.62, 0.6), (0.7, 0.4, 0.4), (0.55, 0.1, 0.1)], rgb("4F8F58"), 16, 12)
    return made + moved(lathe([(4.7, 0.02, 0.02), (3.6, 0.22, 0.2), (2.2, 0.34, 0.3), (1.2, 0.2, 0.2)], rgb("5FA266"), 12, 8), (0.2, 0, -0.34))


def olive_tree():
    """Old and crooked, with silver leaves."""
    made = tube([(-0.1, 0, 0), (0.16, 0.6, 0), (-0.08, 1.15, 0), (0.1, 1.6, 0)], [0.34, 0.24, 0.2, 0.14], rgb("8C7358"), 12, 12)
    made += tube([(0.05, 0.9, 0), (0.6, 1.35, 0.1), (0.9, 1.75, 0)], [0.14, 0.11, 0.08], rgb("8C7358")) + tube([(0, 1.05, 0), (-0.5, 1.4, -0.1), (-0.8, 1.8, 0)], [0.13, 0.1, 0.08], rgb("7F684F"))
    for x, y, z, size, light in ((0, 2.35, 0.1, 0.85, 1), (-0.95, 2.05, 0, 0.66, 0.9), (0.98, 2.05, 0, 0.7, 1.07), (0.3, 2.0, -0.4, 0.5, 1.12), (-0.4, 2.7, 0, 0.5, 1.05)):
        made += ball((x, y, z), (size, size * 0.74, size * 0.8), shade(OLIVE, light), 18)
    return made + sum(ball((x, y, -0.72), (0.05, 0.07, 0.05), shade(PLUM, 0.7), 6) for x, y in ((-0.9, 1.8), (-0.3, 2.2), (0.35, 1.75), (0.9, 1.9), (0.1, 2.6)))


def lilies(colour):
    """Three flowers that look at the sun."""
    made = Shape()
    for x, z, high, size in ((-0.34, 0.05, 0.62, 0.9), (0.02, -0.08, 0.9, 1.1), (0.36, 0.04, 0.54, 0.84)):
        made += tube([(x * 0.4, 0, z), (x, high, z)], [0.035, 0.03], LEAF_DARK, 6, 4) + ball((x * 0.8, high * 0.4, z), (0.16, 0.05, 0.06), LEAF, 8)
        made += sum(ball((x + 0.15 * size * math.cos(a), high + 0.15 * size * math.sin(a), z - 0.02), (0.125 * size, 0.125 * size, 0.05), shade(colour, 1 if i % 2 else 0.93), 10) for i, a in enumerate(np.radians(range(18, 378, 60))))
        made += ball((x, high, z - 0.06), 0.085 * size, GOLD, 10)
    return made


# --- The road, and who is on it ---

def road():
    """A way behind the player's own, one unit wide and deep: stretch it. White, to take its colour in the scene."""
    top = Shape([(-0.5, 0, 0), (0.5, 0, 0), (0.5, 0, 1), (-0.5, 0, 1), (-0.5, -8, 0), (0.5, -8, 0)], [(0, 2, 1), (0, 3, 2), (4, 0, 1), (4, 1, 5)], [WHITE, WHITE, shade(WHITE, 0.84), shade(WHITE, 0.84)], np.ones((6, 1)))
    return top


def donkey():
    """It looks to the right. Its legs are models of their own, which swing."""
    dark, pale = shade(GREY, 0.82), rgb("E2D8CF")
    made = ball((0, 0.92, 0), (0.66, 0.36, 0.32), GREY, 20) + ball((0.42, 0.98, 0), (0.32, 0.32, 0.28), GREY, 16) + ball((-0.42, 0.96, 0), (0.32, 0.32, 0.29), GREY, 16)
    made += tube([(0.55, 1.05, 0), (0.85, 1.42, 0), (0.95, 1.62, 0)], [0.22, 0.17, 0.16], GREY, 12) + ball((1.06, 1.62, 0), (0.26, 0.2, 0.18), GREY, 16) + ball((1.28, 1.54, 0), (0.17, 0.14, 0.14), pale, 14)
    made += sum(tube([(0.94, 1.74, z), (0.84, 2.02, z * 1.7), (0.86, 2.16, z * 1.8)], [0.07, 0.08, 0.03], dark, 10) for z in (-0.1, 0.1)) + sum(ball((1.12, 1.68, z), (0.03, 0.04, 0.02), INK, 8) for z in (-0.175, 0.175))
    made += tube([(0.86, 1.78, 0), (0.66, 1.42, 0), (0.5, 1.22, 0)], [0.06, 0.07, 0.05], INK, 8) + tube([(-0.7, 1.04, 0), (-0.86, 0.8, 0), (-0.86, 0.5, 0)], [0.05, 0.04, 0.06], dark, 8) + ball((1.4, 1.54, -0.06), 0.02, INK, 6)
    return made


def saddle():
    """A coat on the donkey's back."""
    return ball((-0.04, 1.05, 0), (0.42, 0.28, 0.35), CORAL, 18) + sum(ball((x, 0.86, -0.31), (0.06, 0.05, 0.03), GOLD, 6) for x in (-0.28, -0.1, 0.08, 0.24))


def donkey_leg():
    """Hangs from its hip, the origin."""
    return tube([(0, 0.05, 0), (0, -0.4, 0), (0, -0.74, 0)], [0.12, 0.085, 0.08], shade(GREY, 0.94), 10) + ball((0, -0.74, 0), (0.095, 0.07, 0.1), INK, 8)


def coat(colour, stripe):
    """Spread on the ground."""
    body = slab((-0.62, 0, -0.42), (0.62, 0.06, 0.42), colour, 0.03) + slab((-0.95, 0, -0.2), (0.95, 0.05, 0.12), colour, 0.025)
    return body + sum(slab((x, 0.05, -0.42), (x + 0.1, 0.075, 0.42), stripe, 0.01) for x in (-0.5, -0.05, 0.4))


def palm_branch():
    """Held at its origin."""
    made = tube([(0, -0.15, 0), (0.03, 0.5, 0), (0.22, 1.15, 0)], [0.03, 0.028, 0.015], LEAF_DARK, 7, 8)
    for i, t in enumerate(np.linspace(0.2, 1, 9)):
        x, y = 0.03 + 0.2 * t * t, 0.08 + 1.05 * t
        long = 0.4 * math.sin(math.pi * (0.25 + 0.65 * t))
        made += sum(tube([(x, y, 0), (x + side * long, y + 0.22, 0)], [0.045, 0.012], LEAF if i % 2 else shade(LEAF, 1.1), 6, 3, 0.4) for side in (-1, 1))
    return made


# --- In the house ---

def supper():
    """A low table: bread and a cup, and cushions round it."""
    bread = rgb("E0A860")
    made = slab((-1.9, 0.42, -0.42), (1.9, 0.54, 0.42), WOOD, 0.05) + sum(slab((x - 0.09, 0, z - 0.09), (x + 0.09, 0.44, z + 0.09), LEATHER, 0.04) for x in (-1.6, 1.6) for z in (-0.28, 0.28))
    made += slab((-1.5, 0.52, -0.44), (1.5, 0.57, 0.44), PARCHMENT, 0.02) + slab((-1.5, 0.3, -0.45), (1.5, 0.55, -0.42), PARCHMENT, 0.01) + slab((-1.5, 0.33, -0.46), (1.5, 0.38, -0.44), CORAL, 0.008)
    made += ball((-0.1, 0.64, 0), (0.28, 0.11, 0.2), bread, 16) + ball((0.52, 0.62, 0.1), (0.2, 0.09, 0.16), shade(bread, 1.06), 14) + sum(ball((x, 0.72, -0.06), (0.03, 0.02, 0.06), shade(bread, 0.75), 6) for x in (-0.2, -0.08, 0.04))
    made += moved(lathe([(0.92, 0.12, 0.12), (0.78, 0.13, 0.13), (0.7, 0.04, 0.04), (0.6, 0.04, 0.04), (0.57, 0.1, 0.1)], GOLD, 14, 8), (-0.66, 0, 0))
    return made + sum(ball((x, 0.62, 0), (0.16, 0.05, 0.14), colour, 10) for x, colour in ((-1.2, TEAL), (1.2, TEAL))) + sum(ball((x, 0.68, 0), 0.07, PLUM, 8) for x in (-1.25, -1.13, 1.15, 1.27))


def basin():
    """Water and a towel, to wash the feet of tired friends."""
    made = lathe([(0.26, 0.4, 0.4), (0.22, 0.42, 0.42), (0.1, 0.3, 0.3), (0, 0.22, 0.22)], rgb("D08A5A"), 20, 8) + ball((0, 0.22, 0), (0.36, 0.02, 0.36), rgb("8CCBE0"), 16)
    return made + slab((0.5, 0, -0.2), (0.95, 0.1, 0.2), WHITE, 0.04) + slab((0.53, 0.1, -0.18), (0.92, 0.19, 0.18), PARCHMENT, 0.04)


def drops():
    """What a jar has spilled on its way."""
    made = Shape()
    for x, z, size in ((-0.7, 0.1, 0.16), (-0.42, -0.2, 0.09), (-0.1, 0.05, 0.2), (0.22, -0.18, 0.08), (0.5, 0.1, 0.14), (0.78, -0.1, 0.1)):
        made += ball((x, 0.01, z), (size * 1.35, 0.03, size), rgb("8FD8F2"), 14) + ball((x - size * 0.4, 0.04, z + size * 0.2), (size * 0.4, 0.01, size * 0.25), WHITE, 8)
    return made


# --- Outside the city ---

def crosses():
    """Three, far away and on a hill; white, to take their colour in the scene."""
    beam = lambda x, y, size: slab((x - 0.09 * size, y, -0.05), (x + 0.09 * size, y + 2.4 * size, 0.05), WHITE, 0.03) + slab((x - 0.66 * size, y + 1.6 * size, -0.06), (x + 0.66 * size, y + 1.78 * size, 0.04), WHITE, 0.03)
    return ball((0, -1.2, 0.4), (7, 2.2, 0.4), WHITE, 40) + beam(0, 0.9, 1.15) + beam(-2.1, 0.75, 0.9) + beam(2.1, 0.75, 0.9)


def carried_cross():
    """Over somebody's shoulder, who goes to the right: that is where the origin is."""
    return tube([(-2.5, -1.3, 0.22), (0.5, 0.35, 0.22)], [0.1, 0.1], WOOD, 8, 3) + tube([(-0.42, 0.62, 0.24), (0.22, -0.52, 0.24)], [0.09, 0.09], shade(WOOD, 1.1), 8, 3)


def seedbed(sown):
    """Soft earth, and what one sees of seeds in it."""
    made = ball((0, 0, 0), (0.75, 0.16, 0.34), rgb("7A5238"), 20) + sum(ball((x, 0.09, -0.12), (0.1, 0.07, 0.2), rgb("8F6446"), 8) for x in (-0.45, -0.15, 0.15, 0.45))
    return made + (sum(ball((x, 0.17, -0.18), (0.04, 0.05, 0.04), GOLD, 8) for x in (-0.3, 0, 0.3)) if sown else Shape())


def shoots():
    """The first green, still small."""
    made = Shape()
    for x, z, high in ((-0.5, 0, 0.3), (-0.16, -0.1, 0.42), (0.16, 0.06, 0.34), (0.48, -0.04, 0.46)):
        made += tube([(x, 0, z), (x + 0.03, high, z)], [0.03, 0.025], LEAF, 7, 3) + sum(ball((x + side * 0.09, high + 0.03, z), (0.1, 0.04, 0.05), shade(LEAF, 1.12), 8) for side in (-1, 1))
    return made


def city_gate():
    """One walks through before it: two towers and a bow, with a dome behind each."""
    wall = rgb("EACB9C")
    made = sum(slab((x - 1.3, 0, 0), (x + 1.3, 5.4, 1.6), wall, 0.12) + slab((x - 1.45, 5.2, -0.12), (x + 1.45, 5.5, 1.7), PARCHMENT, 0.08) for x in (-3.2, 3.2))
    made += sum(slab((x + dx - 0.25, 5.4, 0), (x + dx + 0.25, 5.95, 0.5), wall, 0.06) for x in (-3.2, 3.2) for dx in (-1.05, 0, 1.05)) + slab((-2.1, 3.7, 0.2), (2.1, 4.9, 1.4), wall, 0.1) + slab((-2.1, 4.8, 0.1), (2.1, 5.0, 1.5), PARCHMENT, 0.05)
    made += sum(arch(x, 2.6, 0.6, 1.1, -0.02, mix(NIGHT, wall, 0.35)) for x in (-3.2, 3.2)) + sum(slab((x + dx, y, -0.04), (x + dx + 0.55, y + 0.22, 0.1), shade(wall, 0.92), 0.05) for x in (-3.2, 3.2) for dx, y in ((-1, 0.5), (0.3, 1.1), (-0.8, 1.8), (0.4, 4.3), (-0.9, 4.7)))
    return made + sum(ball((x, 3.62, 0.25), (0.2, 0.16, 0.08), GOLD, 10) for x in np.linspace(-1.8, 1.8, 8))


THINGS = {"Tomb": tomb, "RoundStone": round_stone, "Cypress": cypress, "OliveTree": olive_tree, "LiliesCoral": lambda: lilies(CORAL), "Road": road, "Donkey": donkey, "Saddle": saddle, "DonkeyLeg": donkey_leg, "CoatTeal": lambda: coat(TEAL, SUN), "CoatPlum": lambda: coat(PLUM, PARCHMENT),
          "CoatCoral": lambda: coat(CORAL, GOLD), "PalmBranch": palm_branch, "Supper": supper, "Basin": basin, "Drops": drops, "WaterJar": lambda: jar(TEAL), "Crosses": crosses, "CarriedCross": carried_cross, "Seedbed": lambda: seedbed(False), "SeedbedSown": lambda: seedbed(True), "Shoots": shoots, "CityGate": city_gate}

if __name__ == "__main__":
    for name in sys.argv[1:] or THINGS:
        write("Easter/" + name, THINGS[name]())
