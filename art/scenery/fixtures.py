#!/usr/bin/python3
"""Makes what can be worked in a level: ./fixtures.py [NAME…], as build.py does. What moves is a part of its own, with its origin where it turns."""
import math
import random
import sys

from build import LEAF_DARK, write  # first: it names the packages that are missing
import numpy as np
from forms import ball, lathe, plate, slab, tube
from palette import BRONZE, CORAL, GOLD, INK, LEAF, LEATHER, PARCHMENT, PLUM, SAND, STEEL, STONE, WHITE, WOOD, mix, rgb, shade
from shapes import Shape


def disc(at, radius, thick, paint, around=20):
    """Upright, seen from the front."""
    outline = [(at[0] + radius * math.cos(a), at[1] + radius * math.sin(a)) for a in np.linspace(0, 2 * math.pi, around, endpoint=False)]
    return plate(outline[::-1], at[2], thick, paint)


# --- Levers ---

def lever_base():
    made = slab((-0.5, 0, -0.24), (0.5, 0.2, 0.24), shade(STONE, 0.95), 0.08) + slab((-0.36, 0.14, -0.17), (0.36, 0.36, 0.17), WOOD, 0.09)
    return made + slab((-0.26, 0.33, -0.045), (0.26, 0.375, 0.045), INK, 0.02) + sum(ball((x, 0.25, -0.18), 0.04, GOLD, 8) for x in (-0.24, 0.24))


def lever_stick():
    return tube([(0, 0, 0), (0, 0.78, 0)], [0.05, 0.045], WOOD) + ball((0, 0.86, 0), 0.13, CORAL, 16) + ball((-0.04, 0.91, -0.09), 0.03, mix(CORAL, WHITE, 0.6), 8)


def wheel_post():
    made = slab((-0.34, 0, -0.3), (0.34, 0.16, 0.3), shade(STONE, 0.95), 0.07)
    return made + tube([(0, 0.1, 0.05), (0, 1.12, 0.05)], [0.12, 0.1], WOOD) + ball((0, 1.14, 0.05), 0.12, GOLD, 12)


def wheel():
    """Its middle is where it turns."""
    ring = [(0.38 * math.cos(a), 0.38 * math.sin(a), 0) for a in np.linspace(0, 2 * math.pi, 25)]
    made = tube(ring, [0.05, 0.05], WOOD, 10, 40) + ball((0, 0, -0.03), 0.1, GOLD, 12)
    for a in np.radians(range(0, 360, 60)):
        made += tube([(0, 0, 0), (0.52 * math.cos(a), 0.52 * math.sin(a), 0)], [0.035, 0.035], LEATHER, 8)
        made += ball((0.54 * math.cos(a), 0.54 * math.sin(a), 0), 0.06, CORAL if a == 0 else SAND, 8)
    return made


def weight():
    """Hangs from its origin."""
    made = lathe([(-0.3, 0.13, 0.11), (-0.34, 0.17, 0.14), (-0.74, 0.27, 0.22), (-0.78, 0.22, 0.18)], rgb("7F8A99"), 12)
    return made + tube([(0, 0, 0), (0, -0.34, 0)], [0.025, 0.025], SAND, 6)


def door():
    """Two cells high; its middle is that of the lower one, where the tile is."""
    made = sum(slab((-0.36 + i * 0.24, -1, -0.62), (-0.36 + i * 0.24 + 0.235, 1.7, 0.62), shade(WOOD, (1, 1.09, 0.96)[i % 3]), 0.05) for i in range(3))
    made += sum(slab((-0.4, y, -0.66), (0.4, y + 0.16, 0.66), LEATHER, 0.04) for y in (-0.72, 0.2, 1.15))
    return made + sum(ball((x, y + 0.08, -0.67), 0.035, GOLD, 8) for x in (-0.24, 0, 0.24) for y in (-0.72, 0.2, 1.15))


def door_frame():
    made = sum(slab((x - 0.16, 0, z - 0.2), (x + 0.16, 3.1, z + 0.2), shade(STONE, 0.98), 0.1) for x in (0,) for z in (0.92,))
    return made + slab((-0.5, 2.72, 0.5), (0.5, 3.12, 1.2), STONE, 0.12) + ball((0, 3.24, 0.86), 0.13, GOLD, 12)


# --- Winch, crane and rock ---

AXLE = 0.52  # its height, where the player's hands are


def winch():
    made = sum(slab((x - 0.07, 0, -0.12), (x + 0.07, AXLE + 0.16, 0.32), WOOD, 0.05) for x in (-0.62, 0.62))
    made += slab((-0.72, 0, -0.06), (0.72, 0.1, 0.36), LEATHER, 0.04)
    made += tube([(-0.7, AXLE, 0.1), (0.7, AXLE, 0.1)], [0.05, 0.05], LEATHER)
    coils = [(x, AXLE, 0.1) for x in np.linspace(-0.4, 0.4, 9)]
    return made + sum(tube([(x - 0.05, y, z), (x + 0.05, y, z)], [0.13, 0.16, 0.13], shade(SAND, 1 if i % 2 else 0.9), 12, 5) for i, (x, y, z) in enumerate(coils))


def winch_handle():
    """Turns about its z, which lies along the axle."""
    made = sum(tube([(0, 0, z), (0.2, 0, z)], [0.035, 0.035], STEEL, 8) for z in (-0.54, 0.54))
    made += tube([(0.2, 0, -0.54), (0.2, 0, 0.54)], [0.035, 0.035], STEEL, 8)
    return made + sum(tube([(0.2, 0, z - 0.12), (0.2, 0, z + 0.12)], [0.055, 0.06, 0.055], CORAL, 10) for z in (-0.24, 0.24))


def crane():
    """Stands behind the winch; its arm reaches six units to the right, to a pulley over the lane."""
    made = slab((0.5, 0, 0.95), (1.1, 0.25, 1.45), shade(STONE, 0.95), 0.1) + tube([(0.8, 0, 1.2), (0.8, 4.75, 1.1)], [0.14, 0.11], WOOD, 12)
    made += tube([(-0.25, 4.62, 0.75), (6.3, 4.62, 0.12)], [0.11, 0.09], WOOD, 12) + tube([(0.8, 3.0, 1.15), (2.9, 4.55, 0.5)], [0.08, 0.07], LEATHER)
    made += ball((0.8, 4.85, 1.1), 0.15, GOLD, 12)
    for x, z in ((0, 0.6), (6, 0)):
        made += disc((x, 4.4, z - 0.06), 0.2, 0.12, LEATHER) + disc((x, 4.4, z - 0.08), 0.07, 0.16, GOLD, 12)
    return made


def hook():
    bow = [(0.0, 0.12, 0), (0.0, -0.06, 0), (0.14, -0.16, 0), (0.1, -0.32, 0), (-0.06, -0.32, 0), (-0.11, -0.22, 0)]
    return tube(bow, [0.05, 0.05, 0.02], STEEL, 10, 20) + ball((0, 0.13, 0), 0.1, BRONZE, 12)


def heavy_rock():
    """One can stand on it: its origin is in the middle of its top."""
    made = slab((-0.98, -1.3, -0.8), (0.98, 0, 0.95), shade(STONE, 0.94), 0.16) + slab((-0.98, -0.16, -0.8), (0.98, 0, 0.95), shade(STONE, 1.05), 0.07)
    chance = random.Random(4)
    made += sum(slab((x, y, -0.83), (x + 0.42, y + 0.15, -0.7), shade(STONE, 0.84), 0.06) for x, y in ((-0.7, -0.55), (0.1, -0.85), (0.3, -0.4), (-0.4, -1.05)))
    return made + sum(ball((chance.uniform(-0.8, 0.8), -0.02, chance.uniform(0.3, 0.85)), (0.2, 0.05, 0.14), mix(LEAF, STONE, 0.35), 8) for _ in range(4))


def plank():
    """Lies across the scaffold; the middle of its top is the origin."""
    return slab((-1.2, -0.12, -0.2), (1.2, 0, 0.2), shade(WOOD, 1.12), 0.04) + sum(ball((x, 0, 0), (0.04, 0.02, 0.04), STEEL, 6) for x in (-1.0, 1.0))


def scaffold():
    made = sum(tube([(x, -4, z), (x, 0.98, z)], [0.1, 0.08], LEATHER) for x in (-1.08, 1.08) for z in (-0.86, 1.0))
    return made + sum(tube([(x, 0.9, -1.0), (x, 0.9, 1.12)], [0.07, 0.07], WOOD) for x in (-1.08, 1.08))


# --- Gates ---

def brambles(side):
    """One half of a thicket that grows over the way, from the hill at that side."""
    chance, made = random.Random(6 + side), Shape()
    for i in range(9):
        z, high = chance.uniform(-0.6, 0.9), chance.uniform(1.3, 2.5)
        path = [(side * 0.62, 0, z), (side * (0.5 - chance.uniform(0.1, 0.4)), high * 0.45, z - 0.15), (side * chance.uniform(-0.1, 0.3), high, z + 0.1),
                (side * -chance.uniform(0.1, 0.4), high * chance.uniform(0.55, 0.85), z - 0.1)]
        colour = (LEAF_DARK, rgb("6B5A3C"), LEAF)[i % 3]
        made += tube(path, [0.075, 0.06, 0.03], colour, 8, 14)
        for part in np.linspace(0.15, 0.95, 6):
            x, y, depth = (np.interp(part, np.linspace(0, 1, 4), [p[axis] for p in path]) for axis in range(3))
            if i % 2:
                made += tube([(x, y, depth), (x + side * 0.12 * (-1)**i, y + 0.09, depth - 0.08)], [0.03, 0.006], SAND, 5, 2)
            else:
                made += ball((x, y, depth - 0.08), (0.15, 0.11, 0.08), shade(LEAF, chance.uniform(0.8, 1.05)), 8)
    return made + sum(ball((side * chance.uniform(-0.2, 0.5), chance.uniform(0.5, 2.0), -0.72), 0.08, PLUM if i % 2 else CORAL, 10) for i in range(6))


def grille():
    """Goes up; its origin is on the ground."""
    made = sum(tube([(0, 0.02, z), (0, 2.5, z)], [0.06, 0.06], WOOD, 8) for z in np.linspace(-0.72, 0.9, 5))
    return made + sum(tube([(0, y, -0.8), (0, y, 0.96)], [0.05, 0.05], LEATHER, 8) for y in (0.35, 1.2, 2.1)) + ball((0, 2.52, -0.74), 0.09, GOLD, 10)


def grille_frame():
    made = sum(slab((-0.26, 0, z - 0.17), (0.26, 2.9, z + 0.17), STONE, 0.09) for z in (1.1,))
    made += slab((-0.34, 2.72, -0.9), (0.34, 3.08, 1.3), shade(STONE, 1.04), 0.1)
    return made


def target():
    """Hangs from its origin, and is hit in the middle."""
    made = tube([(0, 0, 0), (0, -0.2, 0)], [0.03, 0.03], SAND, 6)
    return made + sum(disc((0, -0.55, -i * 0.02), radius, 0.06, colour, 24) for i, (radius, colour) in enumerate(((0.36, PARCHMENT), (0.27, CORAL), (0.17, PARCHMENT), (0.08, CORAL))))


def pillar():
    """Of an old gate, ready to fall; it tips over the far edge of its foot."""
    made = slab((-0.5, 0, -0.62), (0.5, 0.3, 0.62), shade(STONE, 0.9), 0.08) + slab((-0.4, 0.26, -0.52), (0.4, 2.35, 0.52), STONE, 0.1)
    made += slab((-0.5, 2.3, -0.62), (0.5, 2.62, 0.62), shade(STONE, 1.05), 0.08)
    crack = [(-0.3, 0.62), (-0.08, 0.78), (-0.02, 0.66), (0.2, 0.86), (0.3, 0.8), (0.2, 0.78), (0.0, 0.58), (-0.1, 0.7)]
    return made + plate(crack[::-1], -0.53, 0.02, INK) + sum(ball((x, y, -0.5), (0.16, 0.1, 0.05), mix(LEAF, STONE, 0.3), 8) for x, y in ((-0.25, 2.0), (0.2, 1.4), (0.3, 0.36)))


# --- Clouds and animals ---

def cloud():
    """The middle of its top is the origin."""
    puffs = ((0, -0.3, 0, 0.5), (-0.55, -0.32, 0, 0.42), (0.55, -0.32, 0, 0.42), (-0.28, -0.24, -0.35, 0.36), (0.3, -0.26, -0.35, 0.38), (0, -0.28, 0.5, 0.42),
             (-0.82, -0.36, -0.05, 0.24), (0.82, -0.36, -0.05, 0.24))
    return sum(ball((x, y, z), (size, size * 0.66, size), mix(WHITE, rgb("BFD9EE"), 0.12 * (i % 3)), 18) for i, (x, y, z, size) in enumerate(puffs))


def goat():
    coat, dark = rgb("C99A6B"), rgb("8A5E3C")
    made = ball((0, 0.52, 0), (0.4, 0.25, 0.22), coat, 18) + ball((0.1, 0.46, -0.12), (0.2, 0.16, 0.12), PARCHMENT, 12)
    made += sum(tube([(x, 0.4, z), (x, 0.03, z)], [0.055, 0.045], dark, 8) for x in (-0.24, 0.24) for z in (-0.12, 0.12))
    made += tube([(-0.3, 0.58, 0), (-0.46, 0.84, 0)], [0.15, 0.12], coat, 12) + ball((-0.54, 0.88, -0.02), (0.2, 0.15, 0.14), coat, 14)
    made += ball((-0.68, 0.83, -0.03), (0.1, 0.09, 0.1), PARCHMENT, 12) + ball((-0.76, 0.86, -0.06), 0.028, INK, 8) + ball((-0.57, 0.93, -0.15), (0.028, 0.036, 0.02), INK, 8)
    made += sum(tube([(-0.48, 1.0, z), (-0.42, 1.18, z * 1.4), (-0.28, 1.22, z * 1.7)], [0.045, 0.035, 0.012], SAND, 8, 8) for z in (-0.07, 0.07))
    made += sum(ball((-0.4, 0.93, z), (0.11, 0.045, 0.05), dark, 8) for z in (-0.15, 0.15))
    return made + tube([(-0.64, 0.75, 0), (-0.62, 0.58, 0)], [0.05, 0.012], PARCHMENT, 8, 4) + ball((0.42, 0.66, 0), (0.07, 0.1, 0.05), dark, 8)


def trough():
    made = slab((-0.5, 0.1, -0.2), (0.5, 0.36, 0.2), WOOD, 0.06) + slab((-0.42, 0.33, -0.13), (0.42, 0.375, 0.13), shade(WOOD, 0.65), 0.02)
    return made + sum(slab((x - 0.06, 0, -0.24), (x + 0.06, 0.22, 0.24), LEATHER, 0.03) for x in (-0.36, 0.36))


THINGS = {"LeverBase": lever_base, "LeverStick": lever_stick, "WheelPost": wheel_post, "Wheel": wheel, "Weight": weight, "Door": door, "DoorFrame": door_frame,
          "Winch": winch, "WinchHandle": winch_handle, "Crane": crane, "Hook": hook, "HeavyRock": heavy_rock, "Plank": plank, "Scaffold": scaffold,
          "BramblesLeft": lambda: brambles(-1), "BramblesRight": lambda: brambles(1), "Grille": grille, "GrilleFrame": grille_frame, "Target": target,
          "Pillar": pillar, "Cloud": cloud, "Goat": goat, "Trough": trough}

if __name__ == "__main__":
    for name in sys.argv[1:] or THINGS:
        write(f"Fixtures/{name}", THINGS[name]())
