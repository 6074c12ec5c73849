#!/usr/bin/python3
"""Makes the theatre and its projector: ./theatre.py [NAME…], as build.py does.

The hall's middle line is x = 0, its floor y = 0; the audience looks along +z at the screen. What turns has its origin where it turns.
"""
import math
import sys

from build import write  # first: it names the packages that are missing
import numpy as np
from forms import BONE, ball, lathe, moved, plate, slab, tube
from palette import BRONZE, BRONZE_DARK, CORAL, GOLD, LEATHER, NIGHT, PARCHMENT, PLUM, SAND, SKINS, STEEL, SUN, TEAL, WHITE, WOOD, mix, rgb, shade
from shapes import Shape, surface

WALL, FLOOR, DARK_WOOD = rgb("6A4E86"), rgb("4A3A6A"), shade(LEATHER, 0.85)
SCREEN = (0, 6.6, 27)  # its middle
SCREEN_SIZE = (12.8, 7.2)


def disc(at, radius, thick, paint, around=32, hole=0.0):
    """Upright, seen from the front: `thick` deep from there."""
    angle = np.linspace(0, 2 * math.pi, around, endpoint=False)
    outline = [(at[0] + radius * math.cos(a), at[1] + radius * math.sin(a)) for a in angle][::-1]
    if not hole:
        return plate(outline, at[2] + thick, thick, paint)
    middle = [(at[0] + (radius + hole) / 2 * math.cos(a), at[1] + (radius + hole) / 2 * math.sin(a), at[2] + thick / 2) for a in np.linspace(0, 2 * math.pi, around + 1)]
    return tube(middle, [(radius - hole) / 2] * 2, paint, 10, around)


def block(outline, front, back, paint, edge=0.06):
    """A thick board with an upright outline; its edges are cut off, so that its sides are shaded evenly."""
    outline = np.asarray(outline, float)
    out = outline - outline.mean(axis=0)
    inner = outline - out * edge / np.linalg.norm(out, axis=1, keepdims=True)
    rings = [(inner, front), (outline, front + edge), (outline, front + 2 * edge), (outline, back - 2 * edge), (outline, back - edge), (inner, back)]
    return surface([np.column_stack([ring, np.full(len(ring), depth)]) for ring, depth in rings], paint, BONE, (True, True))


# --- The hall ---

def hall():
    made = slab((-13, -1, 2.6), (13, 0, 31), FLOOR, 0.05)
    made += slab((-13, -1, 30), (13, 15, 31), shade(WALL, 0.8), 0.05)
    wall = slab((11.4, 0, -12), (12.6, 15, 30.4), WALL, 0.05) + slab((11.1, 0, -12), (11.6, 2.2, 30.4), DARK_WOOD, 0.05)
    wall += slab((11.0, 2.1, -12), (11.6, 2.4, 30.4), BRONZE_DARK, 0.05)
    for z in range(-6, 30, 6):
        wall += tube([(11.2, 2.2, z), (11.2, 12.6, z)], [0.5, 0.42], shade(WALL, 1.18), 14) + turned((11.2, 12.6, z), [(0.9, 1.0, 1.0), (0.1, 0.5, 0.5)], GOLD)
        wall += tube([(11.2, 12.9, z), (6.5, 14.4, z), (0, 14.9, z)], [0.3, 0.26], DARK_WOOD, 8)
    for z in (9, 15, 21):  # arms for the lamps
        wall += tube([(11.6, 7.2, z), (10.7, 7.6, z), (10, 7.3, z)], [0.09, 0.07], GOLD, 8)
    made += wall.both_sides()
    made += slab((-13, 14.8, -12), (13, 15.6, 31), shade(NIGHT, 0.8), 0.05)
    # The stage, with a row of lamps at its edge.
    made += slab((-9.4, 0, 24.4), (9.4, 2.0, 30.2), DARK_WOOD, 0.1) + slab((-9.6, 1.9, 24.2), (9.6, 2.15, 30.2), WOOD, 0.08)
    return made + sum(ball((x, 2.2, 24.5), (0.28, 0.22, 0.2), GOLD, 12) for x in np.linspace(-8.4, 8.4, 9))


def lamp():
    """Hangs from its arm; the middle of its glass is the origin."""
    made = ball((0, 0, 0), (0.32, 0.38, 0.32), SUN, 18) + turned((0, -0.5, 0), [(0.16, 0.3, 0.3), (0.0, 0.36, 0.36)], GOLD)
    return made + turned((0, 0.28, 0), [(0.5, 0.06, 0.06), (0.26, 0.28, 0.28), (0.0, 0.5, 0.5)], GOLD)


def turned(at, rows, paint):
    return moved(lathe(rows, paint, 16, 6), at)


def frame():
    """Wood round the screen, with lights on it."""
    x, y, z = SCREEN
    wide, high = SCREEN_SIZE[0] / 2, SCREEN_SIZE[1] / 2
    made = sum(slab((x + side * (wide + 0.3) - 0.35, y - high - 0.6, z - 0.1), (x + side * (wide + 0.3) + 0.35, y + high + 0.6, z + 0.5), WOOD, 0.04) for side in (-1, 1))
    made += sum(slab((x - wide - 0.6, y + side * (high + 0.3) - 0.35, z - 0.14), (x + wide + 0.6, y + side * (high + 0.3) + 0.35, z + 0.5), WOOD, 0.04) for side in (-1, 1))
    return made + sum(ball((dx, y + high + 0.3, z - 0.16), 0.13, SUN, 8) for dx in np.linspace(-wide, wide, 15))


def curtain():
    """In folds, held by ropes; and what hangs above."""
    made, folds = Shape(), 8
    for i in range(folds):
        x, drawn = 6.9 + i * 0.46, 0.55 * (1 - i / folds)
        path = [(x - drawn, 13.2, 25.7), (x + 0.1, 8.5, 25.6), (x + drawn + 0.35, 4.6, 25.6), (x + 0.1, 2.2, 25.6)]
        made += tube(path, [0.34, 0.32, 0.22, 0.36], shade(CORAL, 0.8 if i % 2 else 0.92), 10, 16)
    made += tube([(7.2, 4.75, 25.2), (9.0, 4.45, 25.1), (10.9, 4.9, 25.3)], [0.13, 0.13], GOLD, 8) + ball((7.3, 4.4, 25.1), (0.2, 0.34, 0.2), GOLD, 10)
    for i in range(5):
        x = 1.3 + i * 2.55
        bow = [(x - 1.35, 13.4, 25.3), (x, 11.9, 25.0), (x + 1.35, 13.4, 25.3)]
        made += tube(bow, [0.5, 0.75, 0.5], shade(CORAL, 0.86 if i % 2 else 0.96), 12, 14, 0.7)
        made += tube([(px, py - 0.62, pz) for px, py, pz in bow], [0.09, 0.09], GOLD, 6, 14)
    return made.both_sides()


def balcony():
    """Where the projector stands, above the audience."""
    made = slab((-13, 1.0, -12), (13, 1.25, 2.6), shade(LEATHER, 0.75), 0.05) + slab((-13, -1, 2.3), (13, 1.3, 2.8), shade(WALL, 0.9), 0.05)
    made += slab((-13, 2.1, 2.25), (13, 2.4, 2.85), WOOD, 0.12)
    return made + sum(turned((x, 1.25, 2.55), [(0.85, 0.13, 0.13), (0.55, 0.2, 0.2), (0.3, 0.1, 0.1), (0.0, 0.18, 0.18)], shade(WOOD, 1.12)) for x in np.linspace(-11, 11, 23))


def bench():
    made = slab((-6.6, 0, -0.05), (6.6, 0.5, 0.65), DARK_WOOD, 0.1) + slab((-6.6, 0.42, -0.12), (6.6, 0.62, 0.72), shade(CORAL, 0.75), 0.1)
    return made + slab((-6.8, 0.0, -0.35), (6.8, 1.35, -0.12), WOOD, 0.1) + slab((-6.9, 1.28, -0.42), (6.9, 1.46, -0.06), shade(WOOD, 1.15), 0.08)


def spectator(cloth, skin, hair, kind, size=1.0):
    """Sits on a bench and looks ahead; the seat is the origin."""
    made = lathe([(1.02, 0.14, 0.13), (0.9, 0.3, 0.22), (0.45, 0.42, 0.32), (0.0, 0.46, 0.38)], cloth, 18, 10)
    made += sum(tube([(side * 0.32, 0.8, 0.02), (side * 0.52, 0.42, 0.12), (side * 0.34, 0.3, 0.4)], [0.12, 0.1], shade(cloth, 0.93), 8) for side in (-1, 1))
    made += ball((0, 1.48, 0.02), (0.46, 0.45, 0.44), skin, 18) + sum(ball((side * 0.46, 1.42, 0.02), (0.08, 0.11, 0.08), skin, 8) for side in (-1, 1))
    if kind == "scarf":
        made += ball((0, 1.53, -0.05), (0.52, 0.5, 0.47), hair, 18) + lathe([(1.3, 0.3, 0.3), (0.75, 0.42, 0.34)], hair, 14, 6)
    else:
        made += ball((0, 1.58, -0.06), (0.5, 0.44, 0.46), hair, 18)
    if kind == "tails":
        made += sum(ball((side * 0.5, 1.4, -0.14), (0.16, 0.26, 0.16), hair, 10) + ball((side * 0.47, 1.62, -0.12), 0.07, GOLD, 8) for side in (-1, 1))
    if kind == "bun":
        made += ball((0, 1.98, -0.14), 0.2, hair, 12) + ball((0, 1.84, -0.13), (0.16, 0.05, 0.16), CORAL, 10)
    return moved(made, size=size)


HAIR_COLOURS = [rgb(colour) for colour in ("4A2E22", "2B2220", "A0622E", "D9B98A", "6B4630")]


# --- The projector: the wheel turns in the plane z = 0 round its origin ---

def cabinet():
    """Stands behind the wheel; the wheel's middle is the origin. The beam leaves it at the back."""
    angle = np.radians(np.linspace(0, 180, 25))
    outline = [(-1.5, -2.5)] + [(-1.5 * math.cos(a), 0.75 + 1.5 * math.sin(a)) for a in angle] + [(1.5, -2.5)]
    made = block(outline, 0.35, 1.9, WOOD) + block([(x * 0.93, y * 0.93 + 0.03) for x, y in outline], 0.28, 0.5, shade(WOOD, 1.16), 0.03)
    made += block([(x * 0.9, y * 0.9 + 0.03) for x, y in outline], 1.8, 1.97, shade(WOOD, 0.9), 0.03)
    made += sum(ball((-1.47 * math.cos(a), 0.75 + 1.47 * math.sin(a), 0.34), 0.055, GOLD, 8) for a in angle[2:-1:4])
    # The desk, on which the lever stands.
    made += slab((-2.3, -3.7, -0.75), (2.15, -2.42, 1.9), DARK_WOOD, 0.12) + slab((-2.42, -2.5, -0.85), (2.27, -2.3, 2.0), WOOD, 0.09)
    made += sum(slab((x, -3.4, -0.79), (x + 1.15, -2.7, -0.7), shade(WOOD, 0.95), 0.08) for x in (-2.05, -0.7, 0.65))
    # The lamp's house, its chimney, and the lens.
    made += slab((-0.62, 2.0, 0.7), (0.62, 2.62, 1.6), BRONZE, 0.14) + turned((0, 2.6, 1.15), [(0.42, 0.24, 0.24), (0.34, 0.3, 0.3), (0.0, 0.16, 0.16)], BRONZE_DARK)
    made += tube([(1.1, 0.3, 1.7), (1.1, 0.3, 2.5)], [0.42, 0.42], BRONZE, 20) + tube([(1.1, 0.3, 2.3), (1.1, 0.3, 2.62)], [0.52, 0.52], GOLD, 20)
    # The arm that holds the chosen film in its place.
    made += tube([(1.1, 0, 1.0), (1.72, 0, 0.55), (2.12, 0, 0.1)], [0.12, 0.1], BRONZE, 10)
    return made


def gate():
    """Stands round the chosen film, at the wheel's right."""
    made = sum(tube([(1.0, y, -0.2), (2.02, y * 1.45, -0.2)], [0.055, 0.055], GOLD, 10) for y in (-0.19, 0.19))
    made += tube([(2.02, -0.275, -0.2), (2.14, 0, -0.2), (2.02, 0.275, -0.2)], [0.055, 0.055], GOLD, 10)
    return made + ball((2.2, 0, -0.16), 0.13, CORAL, 14) + ball((2.17, 0.05, -0.27), 0.035, mix(CORAL, WHITE, 0.6), 8)


INNER, OUTER = 1.12, 1.86  # where the films lie


def wheel():
    made = disc((0, 0, 0.08), 1.95, 0.16, LEATHER, 48) + disc((0, 0, 0.02), 1.97, 0.2, BRONZE, 48, 1.87)
    for i in range(24):
        angle = math.radians(i * 15 + 7.5)
        along = np.array([math.cos(angle), math.sin(angle)])
        made += tube([(*(along * INNER), 0.04), (*(along * 1.9), 0.04)], [0.028, 0.034], BRONZE, 6, 2)
    made += disc((0, 0, -0.06), 1.1, 0.16, WOOD, 48) + disc((0, 0, -0.08), 1.1, 0.1, GOLD, 48, 1.02) + disc((0, 0, -0.075), 0.98, 0.05, PARCHMENT, 48)
    return made


def sector(inner, outer, half, front, thick, paint, edge=0.05):
    """A piece of a ring that points upwards, `half` as wide as it may be, in degrees."""
    a, rows = math.radians(half), []
    for radius, turn in [(inner, -a), (inner + edge * 0.3, -a * 1.0), (outer - edge, -a), (outer, -a + edge / outer)]:
        rows.append((radius * math.sin(turn), radius * math.cos(turn)))
    top = [(outer * math.sin(t), outer * math.cos(t)) for t in np.linspace(-a + edge / outer, a - edge / outer, 5)[1:-1]]
    outline = rows + top + [(-x, y) for x, y in reversed(rows)]
    return block(outline, front, front + thick, paint, 0.02)


def cartridge():
    """A film in its box: wood, brass, and a label that gets its colour in the game. Lies where the wheel takes it, 156 degrees from its right."""
    wood = sector(INNER, OUTER, 6.6, -0.12, 0.26, mix(WOOD, SAND, 0.35))
    brass = sector(OUTER - 0.13, OUTER + 0.02, 4.6, -0.17, 0.2, GOLD) + ball((0, INNER + 0.12, -0.13), (0.05, 0.05, 0.03), GOLD, 10)
    label = sector(INNER + 0.2, OUTER - 0.16, 5.2, -0.15, 0.1, WHITE)
    # Where the selected one ends up is the wheel's right: the wheel stands at 204 degrees then.
    turn = math.radians(-204 - 90)
    c, s = math.cos(turn), math.sin(turn)
    lay = np.array([[c, s, 0], [-s, c, 0], [0, 0, 1]])
    return [Shape(part.points @ lay, part.faces, part.colours, part.weights) for part in (wood, brass, label)]


def reel():
    made = disc((0, 0, 0), 0.6, 0.16, BRONZE, 32, 0.5) + disc((0, 0, 0.03), 0.4, 0.1, rgb("5A4A66"), 28) + disc((0, 0, -0.03), 0.15, 0.2, GOLD, 20)
    return made + sum(tube([(0, 0, 0.0), (0.54 * math.cos(a), 0.54 * math.sin(a), 0.0)], [0.05, 0.045], BRONZE, 8, 2) for a in np.radians(range(0, 360, 72)))


def cog(teeth=12):
    """A little wheel at the machine's side."""
    made = disc((0, 0, 0), 0.3, 0.1, GOLD, 24) + disc((0, 0, -0.02), 0.12, 0.1, BRONZE_DARK, 14)
    return made + sum(slab_at(0.33, a) for a in np.linspace(0, 2 * math.pi, teeth, endpoint=False))


def slab_at(radius, angle):
    return tube([(0.26 * math.cos(angle), 0.26 * math.sin(angle), 0.05), ((radius + 0.06) * math.cos(angle), (radius + 0.06) * math.sin(angle), 0.05)], [0.05, 0.035], GOLD, 6, 2)


def lever():
    """At 0 it stands upright; pulled, it lies towards +z."""
    made = tube([(0, 0, 0), (0, 0.74, 0)], [0.06, 0.05], STEEL, 10) + ball((0, 0.84, 0), 0.19, CORAL, 18)
    return made + ball((0.06, 0.92, -0.14), 0.04, mix(CORAL, WHITE, 0.6), 8) + ball((0, 0, 0), 0.1, GOLD, 12)


def lever_base():
    made = slab((-0.3, 0, -0.34), (0.3, 0.14, 0.34), BRONZE_DARK, 0.06)
    return made + sum(moved(disc((0, 0.16, -0.04), 0.2, 0.08, BRONZE, 20), (x, 0, 0), yaw=90) for x in (-0.14, 0.14))


def beam():
    """From the lens at the origin to the screen's edge; 1 unit long, as wide there as 1 unit."""
    corners = [(-0.5, -0.28), (0.5, -0.28), (0.5, 0.28), (-0.5, 0.28)]
    near = [(x * 0.06, y * 0.1, 0) for x, y in corners]
    far = [(x, y, 1) for x, y in corners]
    return surface([near, far], WHITE, BONE)


def thing(make):
    made = make()
    return made if isinstance(made, list) else [made]


PEOPLE = {"Girl": (TEAL, "Caucasian", 0, "tails", 0.86), "Boy": (GOLD, "Bronze", 1, "", 0.84), "Mother": (PLUM, "Olive", 4, "bun", 1.0),
          "Father": (rgb("5A8FC0"), "Umber", 1, "", 1.08), "Grandmother": (rgb("B05A70"), "Olive", None, "scarf", 0.96), "Friend": (rgb("6FB65B"), "Caucasian", 2, "", 0.9)}
THINGS = {"Hall": hall, "Lamp": lamp, "Frame": frame, "Curtain": curtain, "Balcony": balcony, "Bench": bench, "Cabinet": cabinet, "Gate": gate, "Wheel": wheel,
          "Cartridge": cartridge, "Reel": reel, "Cog": cog, "Lever": lever, "LeverBase": lever_base, "Beam": beam}
for who, (cloth, skin, hair, kind, size) in PEOPLE.items():
    THINGS[who] = lambda cloth=cloth, skin=skin, hair=hair, kind=kind, size=size: spectator(
        cloth, SKINS[skin], PARCHMENT if hair is None else HAIR_COLOURS[hair], kind, size)

if __name__ == "__main__":
    for name in sys.argv[1:] or THINGS:
        write("Theatre/" + name, *thing(THINGS[name]))
