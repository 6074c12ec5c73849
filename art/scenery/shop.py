#!/usr/bin/python3
"""The shop on its ship, and the goods that it sells: ./shop.py [NAME…]. Like build.py, whose tools it uses.

A good stands on its origin, is about 0.8 high, and looks like its picture in the player's bag: art/pictures/icons.py.
"""
import math
import sys

from build import write  # first: it names the packages that are missing
import numpy as np
from fixtures import disc
from forms import BONE, ball, lathe, moved, plate, slab, tube
from land import FOAM, WATER
from palette import CORAL, GOLD, GOLD_DARK, INK, LEAF, LEATHER, NIGHT, PARCHMENT, PLUM, SAND, STEEL, SUN, TEAL, WHITE, WOOD, mix, rgb, shade
from shapes import Shape, surface
from spire import flat

SACK, SKY, IRON = rgb("F0DDB4"), rgb("4F8FEA"), rgb("7F8A99")


def leaning(shape, degrees):
    """Turned about the z axis, to the right."""
    c, s = math.cos(math.radians(degrees)), math.sin(math.radians(degrees))
    shape.points = shape.points @ np.array([[c, -s, 0], [s, c, 0], [0, 0, 1]])
    return shape


# --- Goods ---

def sling_shot():
    made = tube([(0, 0.02, 0), (0, 0.36, 0)], [0.06, 0.065], WOOD, 14)
    for side in (-1, 1):
        made += tube([(0, 0.3, 0), (side * 0.1, 0.45, 0), (side * 0.21, 0.56, 0), (side * 0.25, 0.74, 0)], [0.065, 0.055], WOOD, 14, 14)
        made += tube([(side * 0.25, 0.66, 0), (side * 0.25, 0.71, 0)], [0.066, 0.066], CORAL, 14, 2)
    made += tube([(-0.25, 0.69, -0.04), (-0.12, 0.57, -0.1), (0, 0.53, -0.12), (0.12, 0.57, -0.1), (0.25, 0.69, -0.04)], [0.026, 0.045, 0.026], CORAL, 10, 18)
    return made + ball((0, 0.57, -0.15), 0.085, STEEL, 16) + tube([(0, 0.08, 0), (0, 0.24, 0)], [0.072, 0.072], LEATHER, 14, 3)


def strength_chisel():
    made = lathe([(0.83, 0.05, 0.05), (0.8, 0.085, 0.085), (0.76, 0.085, 0.085), (0.74, 0.07, 0.07)], GOLD_DARK, 18)
    made += lathe([(0.74, 0.068, 0.068), (0.6, 0.085, 0.085), (0.46, 0.062, 0.062)], WOOD, 18)
    made += lathe([(0.47, 0.07, 0.07), (0.45, 0.082, 0.082), (0.41, 0.082, 0.082), (0.39, 0.06, 0.06)], GOLD, 18)
    made += plate([(-0.035, 0.4), (0.035, 0.4), (0.045, 0.28), (0.13, 0.2), (0.13, 0.03), (-0.13, 0.03), (-0.13, 0.2), (-0.045, 0.28)][::-1], -0.04, -0.08, STEEL)
    made += plate([(0.13, 0.1), (0.13, 0.03), (-0.13, 0.03), (-0.13, 0.1)], -0.045, 0.01, mix(STEEL, WHITE, 0.6))
    return moved(leaning(made, -14), (-0.07, 0.01, 0), 1.02)


def glove(colour):
    """Its fingers point up."""
    made = ball((0, 0.4, 0), (0.16, 0.17, 0.075), colour, 20)
    for x, top, lean in ((-0.12, 0.66, -0.05), (-0.042, 0.73, -0.02), (0.038, 0.72, 0.015), (0.115, 0.64, 0.05)):
        made += tube([(x, 0.42, 0), (x + lean, top, 0)], [0.05, 0.046], colour, 12, 6) + ball((x + lean, top, 0), 0.046, colour, 12)
    made += tube([(0.1, 0.34, 0), (0.2, 0.42, -0.01), (0.255, 0.53, -0.02)], [0.058, 0.05], colour, 12, 8) + ball((0.255, 0.53, -0.02), 0.05, colour, 12)
    cuff = lathe([(0.28, 0.12, 0.075), (0.26, 0.145, 0.095), (0.07, 0.155, 0.1), (0.05, 0.13, 0.08)], shade(colour, 0.72), 20)
    return made + lathe([(0.34, 0.15, 0.07), (0.24, 0.12, 0.072)], colour, 18) + cuff


def gardening_gloves():
    back = moved(leaning(glove(shade(PLUM, 0.86)), 15), (0.08, -0.03, 0.13), 0.96)
    return back + moved(leaning(glove(rgb("B45AD2")), -9), (-0.06, -0.01, -0.06), 0.99)


def lantern():
    made = lathe([(0.12, 0.2, 0.2), (0.1, 0.235, 0.235), (0.02, 0.235, 0.235), (0, 0.21, 0.21)], GOLD_DARK, 24)
    made += lathe([(0.52, 0.145, 0.145), (0.3, 0.165, 0.165), (0.11, 0.145, 0.145)], mix(SUN, WHITE, 0.45), 24)
    made += sum(tube([(0.18 * math.sin(a), 0.08, 0.18 * math.cos(a)), (0.18 * math.sin(a), 0.56, 0.18 * math.cos(a))], [0.022, 0.022], GOLD, 8, 2)
                for a in np.radians((45, 135, 225, 315)))
    made += lathe([(0.72, 0.03, 0.03), (0.69, 0.08, 0.08), (0.57, 0.22, 0.22), (0.53, 0.235, 0.235), (0.51, 0.2, 0.2)], GOLD, 24)
    flame = [(0, 0.16), (0.05, 0.2), (0.062, 0.26), (0.03, 0.34), (0, 0.43), (-0.035, 0.34), (-0.062, 0.26), (-0.05, 0.2)]
    made += plate(flame[::-1], -0.165, 0.012, CORAL) + plate([(x * 0.55, 0.165 + (y - 0.16) * 0.6) for x, y in flame][::-1], -0.178, 0.012, GOLD)
    return made + tube([(-0.1, 0.66, 0), (-0.11, 0.79, 0), (0, 0.86, 0), (0.11, 0.79, 0), (0.1, 0.66, 0)], [0.024, 0.024], GOLD_DARK, 8, 18)


def sandal():
    """The toes point away from the viewer, and up."""
    sole = [(0.1 * w, z) for w, z in ((0.72, 0), (0.95, 0.07), (0.8, 0.2), (1.05, 0.34), (0.9, 0.44), (0.4, 0.5), (-0.4, 0.5), (-0.9, 0.44), (-1.0, 0.34),
                                      (-0.72, 0.2), (-0.85, 0.07), (-0.62, 0))]
    made = plate(sole[::-1], 0, 0.055, SKY) + plate([(x * 0.86, 0.03 + y * 0.88) for x, y in sole][::-1], -0.055, 0.012, shade(SKY, 1.14))
    return made + sum(tube([(0, 0.4, -0.06), (side * 0.05, 0.32, -0.12), (side * 0.1, 0.17, -0.05)], [0.024, 0.03], GOLD, 8, 10) for side in (-1, 1))


def cloud_sandals():
    puff = mix(WHITE, SKY, 0.1)
    made = sum(ball((x, y, z), (size, size * 0.8, size), mix(puff, PLUM, 0.05 * (i % 2)), 18) for i, (x, y, z, size) in enumerate(
        ((-0.27, 0.12, 0, 0.15), (0.27, 0.12, 0, 0.15), (0, 0.13, 0.02, 0.19), (-0.14, 0.1, -0.14, 0.12), (0.15, 0.1, -0.14, 0.13), (0.0, 0.09, -0.18, 0.1))))
    made += moved(leaning(sandal(), 12), (0.15, 0.22, 0.04), 1.08)
    return made + moved(leaning(sandal(), -12), (-0.15, 0.22, 0.0), 1.08)


def animal_feed():
    made = lathe([(0.62, 0.12, 0.09), (0.56, 0.2, 0.15), (0.4, 0.285, 0.2), (0.16, 0.3, 0.21), (0.03, 0.26, 0.18), (0, 0.2, 0.14)], SACK, 26)
    made += lathe([(0.8, 0.25, 0.15), (0.79, 0.24, 0.14), (0.7, 0.15, 0.1), (0.62, 0.13, 0.095)], shade(SACK, 0.86), 22)
    made += sum(ball((0.2 * math.sin(a), 0.79, 0.12 * math.cos(a)), (0.06, 0.045, 0.05), shade(SACK, 0.86), 10) for a in np.linspace(0, 2 * math.pi, 9)[:-1])
    ring = [(0.14 * math.sin(a), 0.63, 0.105 * math.cos(a)) for a in np.linspace(0, 2 * math.pi, 17)]
    made += tube(ring, [0.032, 0.032], CORAL, 8, 22) + ball((0.02, 0.62, -0.13), 0.045, CORAL, 10)
    for x, lean, high in ((-0.045, -0.05, 0.4), (0.05, 0.06, 0.45)):  # ears of corn, sewn on
        made += tube([(x, 0.13, -0.205), (x + lean, high - 0.06, -0.2)], [0.013, 0.013], LEAF, 6, 5)
        made += sum(ball((x + lean * (0.55 + 0.45 * i / 3) + side * 0.032, high - 0.15 + i * 0.047, -0.205), (0.032, 0.028, 0.02), GOLD, 8) for i in range(4) for side in (-1, 1))
    return made


def winch_handle():
    made = disc((-0.23, 0.14, 0.045), 0.13, 0.09, STEEL, 22)
    made += slab((-0.28, 0.09, -0.07), (-0.18, 0.19, -0.045), INK, 0.01)
    made += tube([(-0.14, 0.14, 0), (0.1, 0.14, 0), (0.2, 0.17, 0), (0.23, 0.27, 0), (0.23, 0.5, 0)], [0.048, 0.048], STEEL, 12, 20)
    return made + moved(lathe([(0.8, 0.06, 0.06), (0.78, 0.1, 0.1), (0.5, 0.105, 0.105), (0.47, 0.07, 0.07)], CORAL, 20), (0.23, 0, 0))


def cement():
    made = lathe([(0.52, 0.27, 0.27), (0.5, 0.3, 0.3), (0.44, 0.295, 0.295), (0.43, 0.265, 0.265), (0.02, 0.2, 0.2), (0, 0.17, 0.17)],
                 lambda p: np.where(p[:, 1:2] > 0.43, rgb("36A9E8"), rgb("2A7FC4")), 26, 18)
    grey = rgb("C3C9CF")
    made += ball((0, 0.52, 0), (0.255, 0.075, 0.255), grey, 20) + ball((-0.07, 0.57, -0.02), (0.13, 0.08, 0.13), shade(grey, 1.06), 14)
    made += ball((0.1, 0.56, 0.05), (0.1, 0.06, 0.1), grey, 14)
    made += tube([(-0.285, 0.47, -0.08), (-0.2, 0.3, -0.25), (0.02, 0.2, -0.3), (0.2, 0.3, -0.26), (0.285, 0.47, -0.08)], [0.02, 0.02], mix(STEEL, WHITE, 0.3), 8, 20)
    # a trowel waits in it
    made += plate([(0.05, 0.5), (0.19, 0.5), (0.17, 0.66), (0.12, 0.7), (0.07, 0.66)], 0.03, 0.025, STEEL)
    return made + tube([(0.12, 0.68, 0.02), (0.14, 0.76, 0.02)], [0.016, 0.016], STEEL, 8, 2) + tube([(0.14, 0.74, 0.02), (0.165, 0.89, 0.02)], [0.034, 0.03], WOOD, 10, 4)


def counterweight():
    sides = [(-0.3, 0.02), (-0.2, 0.5), (0.2, 0.5), (0.3, 0.02)]
    made = plate(sides, -0.15, -0.32, IRON) + plate([(x * 0.9, 0.045 + y * 0.9) for x, y in sides], -0.155, 0.012, shade(IRON, 1.12))
    made += slab((-0.32, 0, -0.18), (0.32, 0.09, 0.19), shade(IRON, 0.82), 0.035)
    made += tube([(-0.12, 0.47, 0.01), (-0.13, 0.63, 0.01), (0, 0.72, 0.01), (0.13, 0.63, 0.01), (0.12, 0.47, 0.01)], [0.045, 0.045], shade(STEEL, 0.9), 12, 20)
    arrow = [(-0.035, 0.42), (0.035, 0.42), (0.035, 0.27), (0.12, 0.27), (0, 0.13), (-0.12, 0.27), (-0.035, 0.27)]
    return made + plate(arrow[::-1], -0.17, 0.012, WHITE)


GOODS = {"SlingShot": sling_shot, "StrengthChisel": strength_chisel, "GardeningGloves": gardening_gloves, "Lantern": lantern, "CloudSandals": cloud_sandals,
         "AnimalFeed": animal_feed, "WinchHandle": winch_handle, "Cement": cement, "Counterweight": counterweight}

# --- The ship: the viewer stands at its side, the keeper behind the counter ---

LENGTH, DECK = 6.6, 0.0  # half of the one; the other is the height of the origin


def rim(x):
    return 0.16 + 1.9 * np.abs(x / LENGTH)**3.4


def width(x):
    return 2.35 * np.maximum(1 - np.abs(x / LENGTH)**2.8, 0.0015)**0.5


def painted(p):
    """The floor inside, a band of colour below the rim, and wood."""
    down = rim(p[:, 0:1]) - p[:, 1:2]
    inside = (np.abs(p[:, 2:3]) < 0.93 * width(p[:, 0:1])) & (down < 0.2)
    return np.where(inside, shade(SAND, 0.92), np.where(down < 0.3, CORAL, WOOD))


def hull():
    rings = []
    for x in np.concatenate([np.linspace(-LENGTH, -4, 18), np.linspace(-3.6, 3.6, 17), np.linspace(4, LENGTH, 18)]):
        high, wide = rim(x), width(x)
        deep = 1.5 * max(1 - abs(x / LENGTH)**4, 0.03) + 0.35 * abs(x / LENGTH)
        downs = np.array([0, 0.15, 0.29, 0.31, 0.6, 1.0, 1.5]) * deep / 1.5
        side = [(x, high - down, wide * (1 - 0.62 * (down / deep)**2.2)) for down in downs]
        rings.append(side + [(x, y, -z) for x, y, z in side[::-1]] + [(x, high, -0.94 * wide), (x, high - 0.16, -0.92 * wide), (x, high - 0.16, 0.92 * wide), (x, high, 0.94 * wide)])
    made = surface(rings, painted, BONE, (True, True))
    along = np.linspace(-6.35, 6.35, 31)
    for side in (-1, 1):
        made += tube([(x, rim(x) + 0.02, side * 0.97 * width(x)) for x in along], [0.075, 0.075], LEATHER, 8, 50)
        made += tube([(x, rim(x) - 0.36 * (1 - 0.75 * abs(x / LENGTH)**4), side * 0.99 * width(x)) for x in along], [0.035, 0.035], PARCHMENT, 8, 50)
        x = side * LENGTH  # stem and stern end in a curl
        made += tube([(x * 0.93, 0.9, 0), (x * 0.99, 1.7, 0), (x * 1.02, 2.5, 0), (x * 0.98, 2.95, 0), (x * 0.94, 2.8, 0)], [0.17, 0.16, 0.1], LEATHER, 12, 20)
        made += ball((x * 0.94, 2.78, 0), 0.17, GOLD, 14)
    return made


def mast():
    made = tube([(0, 0, 0), (0, 8.6, 0)], [0.17, 0.1], WOOD, 14, 4) + ball((0, 8.7, 0), 0.2, GOLD, 14)
    return made + tube([(-2.9, 7.6, -0.15), (2.9, 7.6, -0.15)], [0.09, 0.07], LEATHER, 10, 6)


def sail():
    """Hangs from its origin; full of wind toward the viewer."""
    made = Shape()
    for stripe in range(9):
        rows = []
        for down in np.linspace(0, 1, 11):
            half = 2.55 + 0.35 * math.sin(down * math.pi * 0.9)
            rows.append([(x * half, -3.7 * down + 0.32 * down * x * x, -1.15 * math.sin(down * math.pi) * (1 - 0.7 * x * x))
                         for x in np.linspace(stripe, stripe + 1, 4) / 4.5 - 1])
        colour = (CORAL, PARCHMENT)[stripe % 2]
        made += surface(rows, colour, BONE, closed=False) + surface(np.array(rows) + [0, 0, 0.02], shade(colour, 0.9), BONE, closed=False, inward=True)
    return made


def pennant():
    return plate([(0, 0.3), (1.5, 0.1), (1.1, 0), (1.5, -0.1), (0, -0.3)], 0.015, 0.03, GOLD)


def awning(half=4.15):
    """Stripes on four posts. The middle of the deck is the origin."""
    made = sum(tube([(x, 0, z), (x, high, z)], [0.07, 0.06], LEATHER, 10, 3) for x in (-half + 0.1, half - 0.1) for z, high in ((-1.75, 3.2), (0.9, 3.75)))
    count = 13
    wide = 2 * half / count
    for i in range(count):
        x, colour = -half + i * wide, (TEAL, PARCHMENT)[i % 2]
        roof = slab((x, -0.05, -1.5), (x + wide, 0.05, 1.5), colour, 0.03)
        c, s = math.cos(0.2), math.sin(0.2)
        roof.points = roof.points @ np.array([[1, 0, 0], [0, c, -s], [0, s, c]]) + (0, 3.5, -0.45)
        made += roof
        bow = [(x + wide / 2 - wide / 2 * math.cos(a), 3.2 - 0.27 * math.sin(a)) for a in np.linspace(0, math.pi, 13)]
        made += plate([(x + wide, 3.24), (x, 3.24)] + bow, -1.93, 0.05, shade(colour, 0.97))
    return made


def counter(half, high=0.85, depth=0.8):
    """A table with a cloth; the middle of its foot is the origin."""
    made = slab((-half, 0, -depth / 2), (half, high - 0.08, depth / 2), shade(WOOD, 1.06), 0.04)
    made += sum(slab((x - 0.025, 0.03, -depth / 2 - 0.02), (x + 0.025, high - 0.1, -depth / 2 + 0.02), shade(WOOD, 0.9), 0.01) for x in np.arange(-half + 0.42, half - 0.1, 0.42))
    return made + slab((-half - 0.07, high - 0.1, -depth / 2 - 0.08), (half + 0.07, high, depth / 2 + 0.05), SAND, 0.05)


def shelf(half):
    """A board on brackets, above the counter: its top is the origin."""
    made = slab((-half, -0.1, -0.4), (half, 0, 0.4), SAND, 0.045)
    return made + sum(slab((x - 0.06, -1.95, 0.1), (x + 0.06, -0.05, 0.3), LEATHER, 0.03) for x in (-half + 0.12, half - 0.12)) + slab((-half + 0.1, -1.95, 0.25), (half - 0.1, 1.25, 0.32), shade(WOOD, 0.72), 0.03)


def price_tag():
    """Its middle is the origin."""
    return slab((-0.36, -0.135, -0.03), (0.36, 0.135, 0.03), LEATHER, 0.06) + slab((-0.335, -0.112, -0.042), (0.335, 0.112, 0), PARCHMENT, 0.05)


def chest():
    """For gifts: open, and light inside."""
    made = slab((-0.46, 0, -0.27), (0.46, 0.42, 0.27), shade(CORAL, 0.95), 0.05)
    made += sum(slab((x - 0.05, -0.005, -0.29), (x + 0.05, 0.43, 0.29), GOLD, 0.025) for x in (-0.36, 0.36))
    made += slab((-0.48, 0.36, -0.29), (0.48, 0.44, 0.29), GOLD, 0.03) + ball((0, 0.42, 0), (0.4, 0.09, 0.21), SUN, 18)
    made += sum(ball((x, y, z), 0.075, GOLD if i % 2 else SUN, 10) for i, (x, y, z) in enumerate(((-0.24, 0.48, -0.08), (-0.08, 0.51, -0.1), (0.1, 0.49, -0.06), (0.26, 0.48, -0.1), (0.0, 0.5, 0.08))))
    heart = [(0.1 * 1.0 * math.sin(t)**3, 0.22 + 0.0065 * (13 * math.cos(t) - 5 * math.cos(2 * t) - 2 * math.cos(3 * t) - math.cos(4 * t))) for t in np.linspace(0, 2 * math.pi, 25)[:-1]]
    return made + plate(heart, -0.27, 0.03, PARCHMENT)


def chest_lid():
    """Turns about its origin, the hinge."""
    bow = [(0.3 * (1 - math.cos(a)) * -0.9, 0.24 * math.sin(a)) for a in np.linspace(0, math.pi, 11)]  # (z, y)
    rings = [[(x, y, z) for z, y in bow] for x in (-0.46, 0.46)]
    made = surface(rings, shade(CORAL, 1.02), BONE, (True, True))
    for x in (-0.36, 0.36):
        made += surface([[(x + side, y * 1.06, z * 1.03 + 0.008) for z, y in bow] for side in (-0.05, 0.05)], GOLD, BONE, (True, True))
    return made


def wake():
    """Foam round the ship, where the water touches it, and the ship's shadow."""
    def ring(grow, height, colour):
        x = np.linspace(-1, 1, 41)
        half = 4.95 + grow
        z = (1.62 + grow) * np.maximum(1 - np.abs(x)**2.8, 0)**0.5
        outline = np.concatenate([np.column_stack([x * half, z]), np.column_stack([x[::-1] * half, -z[::-1]])[1:-1]])
        return flat(outline, height, colour)
    return ring(0.55, 0, mix(WATER, NIGHT, 0.14)) + ring(0.16, 0.004, mix(FOAM, WHITE, 0.35))


SHIP = {"Wake": wake, "Hull": hull, "Mast": mast, "Sail": sail, "Pennant": pennant, "Awning": awning, "Counter": lambda: counter(1.0), "LongCounter": lambda: counter(2.3),
        "Shelf": lambda: shelf(2.3), "PriceTag": price_tag, "Chest": chest, "ChestLid": chest_lid}
THINGS = {**GOODS, **SHIP}

if __name__ == "__main__":
    for name in sys.argv[1:] or THINGS:
        write(f"Shop/{name}", THINGS[name]())
