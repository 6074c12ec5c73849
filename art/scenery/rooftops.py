"""A town of flat roofs, what lies on them, and what four friends carry over them."""
import math

import numpy as np

from forms import BONE, arch, ball, moved, slab, tube
from land import BACK, CELL, FRONT, quad, turf
from palette import CORAL, GOLD, INK, LEAF, LEATHER, PARCHMENT, PLUM, SAND, SUN, TEAL, WOOD, mix, rgb, shade
from shapes import Shape, rigid, surface

CLAY, WALL = rgb("F3E0BC"), rgb("DDB07F")


def wall(top, bottom):
    return (quad([(-1, top, -FRONT), (1, top, -FRONT), (1, bottom, -FRONT), (-1, bottom, -FRONT)], WALL)
            + quad([(-1, top, BACK), (-1, top, -FRONT), (-1, bottom, -FRONT), (-1, bottom, BACK)], shade(WALL, 0.9))
            + quad([(1, top, -FRONT), (1, top, BACK), (1, bottom, BACK), (1, bottom, -FRONT)], shade(WALL, 0.9)))


def flat(outline, z, colour):
    """Seen from the front alone: there are many of them. The points run anticlockwise round the first one."""
    points = np.array([(x, y, z) for x, y in outline], float)
    faces = [(0, i + 1, i) for i in range(1, len(points) - 1)]
    return Shape(points, faces, np.tile(colour, (len(faces), 1)), rigid(BONE)(points))


def beams():
    """Their ends show below the edge of the roof."""
    turn = np.linspace(0, 2 * math.pi, 9)
    return sum(flat([(x, -0.52)] + [(x + 0.085 * math.cos(a), -0.52 + 0.085 * math.sin(a)) for a in turn], -FRONT - 0.03, LEATHER) for x in (-0.75, -0.25, 0.25, 0.75))


def bow(width, low, high):
    """An arch for `flat`."""
    half = width / 2
    return [(0, (low + high) / 2), (-half, low), (half, low)] + [(half * math.cos(a), high - half + half * math.sin(a)) for a in np.linspace(0, math.pi, 7)] + [(-half, low)]


def window(shutters):
    z = -FRONT - 0.01
    made = flat(bow(0.58, -1.8, -0.92), z, PARCHMENT) + flat(bow(0.42, -1.72, -0.99), z - 0.01, mix(INK, WALL, 0.3))
    made += sum(quad([(x - 0.11, -1.12, z), (x + 0.11, -1.12, z), (x + 0.11, -1.7, z), (x - 0.11, -1.7, z)], shutters) for x in (-0.42, 0.42))
    return made + slab((-0.38, -1.86, -FRONT - 0.12), (0.38, -1.76, -FRONT + 0.02), PARCHMENT, 0.03)


def roof(left=False, right=False, shutters=None):
    """A cell of a flat roof, with a low wall behind who walks there, and the upper storey."""
    made = turf(CLAY, left, right, fringe=False) + beams() + wall(-0.1, -CELL)
    made += slab((-0.98 if left else -1.02, -0.1, BACK - 0.16), (0.98 if right else 1.02, 0.42, BACK + 0.06), shade(CLAY, 0.95), 0.06 if left or right else 0.02)
    made += sum((ball((x, 0.46, BACK - 0.05), (0.17, 0.1, 0.15), CLAY, 12) for x, free in ((-0.84, left), (0.84, right)) if free), Shape())
    return made + window(shutters) if shutters is not None else made


def ceiling(thick=0.5):
    """A roof that one sees from the side: its room is open below it."""
    made = turf(CLAY, False, False, fringe=False) + beams()
    made += quad([(-1, -0.1, -FRONT), (1, -0.1, -FRONT), (1, -thick, -FRONT), (-1, -thick, -FRONT)], WALL)
    made += quad([(-1, -thick, -FRONT), (1, -thick, -FRONT), (1, -thick, BACK), (-1, -thick, BACK)], shade(WALL, 0.75))
    made += slab((-1.02, -0.1, BACK - 0.16), (1.02, 0.42, BACK + 0.06), shade(CLAY, 0.95), 0.02)
    return made + sum(quad([(x, -0.1, BACK), (x, -0.1, -FRONT), (x, -thick, -FRONT), (x, -thick, BACK)][::int(-x)], WALL) for x in (-1, 1))


def mat_cloth(long=2.1, y=0.0, sag=0.0):
    """Woven, with stripes over its ends."""
    stripes = lambda p: np.where(np.abs(np.abs(p[:, 0:1]) - 0.82) < 0.11, CORAL, np.where(np.abs(np.abs(p[:, 0:1]) - 0.56) < 0.05, TEAL, SAND))
    rings = []
    for x in np.linspace(-long / 2, long / 2, 33):
        low = y - sag * (1 - (2 * x / long)**2)
        rings.append([(x, low + 0.035, z) for z in (-0.36, 0, 0.36)] + [(x, low - 0.02, z) for z in (0.36, 0, -0.36)])
    return surface(rings, stripes, BONE, (True, True))


def carried_mat():
    """With a sleeve for a rope at each corner; its height is that of the hands that carry it."""
    made = mat_cloth(2.3, 0, 0.06) + slab((-1.02, 0.0, -0.26), (-0.6, 0.12, 0.26), PARCHMENT, 0.05)
    made += sum(tube([(x, 0.02, -0.4), (x, 0.02, 0.4)], [0.045, 0.045], WOOD, 8, 3) for x in (-1.13, 1.13))
    return made + sum(ball((x, 0.03, z), 0.075, GOLD, 8) for x in (-1.13, 1.13) for z in (-0.4, 0.4))


def rolled_mat():
    """Carried under an arm; its middle is the origin."""
    stripes = lambda p: np.where(np.abs(np.abs(p[:, 0:1]) - 0.26) < 0.05, CORAL, SAND)
    made = tube([(-0.42, 0, 0), (0.42, 0, 0)], [0.14, 0.14], stripes, 14, 24)
    made += sum(ball((x, 0, 0), (0.02, 0.09, 0.09), shade(SAND, 0.8), 10) for x in (-0.43, 0.43))
    return made + sum(tube([(x, 0.15 * math.cos(a), 0.15 * math.sin(a)) for a in np.linspace(0, 2 * math.pi, 13)], [0.02, 0.02], LEATHER, 6, 14) for x in (-0.12, 0.12))


def laundry():
    """Washing that dries on the roof."""
    made = sum(tube([(x, 0, 0), (x, 2.3, 0)], [0.06, 0.05], WOOD) + ball((x, 2.34, 0), 0.08, GOLD, 8) for x in (-1.9, 1.9))
    sag = lambda x: 2.18 - 0.2 * (1 - (x / 1.9)**2)
    made += tube([(x, sag(x), 0) for x in np.linspace(-1.9, 1.9, 9)], [0.02, 0.02], SAND, 6, 12)
    for x, wide, high, colour in ((-1.3, 0.7, 0.95, CORAL), (-0.4, 0.56, 0.7, PARCHMENT), (0.4, 0.66, 1.05, TEAL), (1.25, 0.6, 0.8, SUN)):
        made += slab((x - wide / 2, sag(x) - high, -0.03), (x + wide / 2, sag(x) + 0.03, 0.03), colour, 0.03)
        made += slab((x - wide / 2, sag(x) - high + 0.1, -0.036), (x + wide / 2, sag(x) - high + 0.18, 0.036), shade(colour, 0.85), 0.01)
    return made


def patch(stage):
    """What covers the hole of `open_roof`: whole, with cracks, with half of it gone, all gone."""
    made, soil = Shape(), mix(CLAY, WALL, 0.35)
    left = {0: range(6), 1: range(6), 2: (0, 4, 5), 3: ()}[stage]
    for i in left:  # planks from front to back
        x = -1.1 + i * 0.44
        made += slab((x - 0.2, -0.06, 0.38), (x + 0.2, 0.03, 1.44), shade(WOOD, 1.06 if i % 2 else 0.96), 0.03)
    if stage == 0:
        made += slab((-1.34, 0.0, 0.34), (1.34, 0.1, 1.46), soil, 0.05)
    if stage == 1:
        made += sum(slab((x, 0.0, 0.34), (x + wide, 0.1, deep), soil, 0.04) for x, wide, deep in ((-1.34, 0.7, 1.4), (-0.58, 0.5, 0.8), (0.6, 0.7, 1.46)))
    if stage in (1, 2):  # it is dark in there
        made += slab((-1.34, -0.3, 0.42), (1.34, -0.2, 1.44), mix(INK, WALL, 0.25), 0.01)
    gone = 6 - len(left)
    made += sum((moved(slab((-0.2, 0, -0.5), (0.2, 0.08, 0.5), shade(WOOD, 0.9 + 0.04 * i), 0.03), (3.2 + 0.05 * (i % 3), 0.01 + 0.085 * i, 0.9), 1, 78 + 11 * (i % 3)) for i in range(gone)), Shape())
    if stage:
        made += sum(ball((x, 0.05, z), size, soil, 8) for x, z, size in ((1.7, 0.5, 0.1), (-1.75, 0.45, 0.08), (-1.6, 0.7, 0.12), (1.9, 0.9, 0.13), (2.2, 0.5, 0.09)))
    return made


def chamber(width):
    """The back wall of a room below a roof, with what stands along it; its middle is the origin."""
    plaster, half = rgb("EBC698"), width / 2
    made = slab((-half, 0, 1.45), (half, 3.52, 1.75), plaster, 0.02) + slab((-half, 0.02, 1.41), (half, 0.55, 1.5), shade(plaster, 0.86), 0.02)
    for i, x in enumerate(np.arange(-half + 1.6, half - 1, 3.1)):
        if i % 2:  # a niche with a lamp
            made += arch(x, 1.5, 0.7, 0.9, 1.44, shade(plaster, 0.72), 0.03) + ball((x, 1.6, 1.36), (0.16, 0.08, 0.1), LEATHER, 10) + ball((x + 0.1, 1.74, 1.34), (0.05, 0.09, 0.05), SUN, 8)
        else:  # a shelf with jars
            made += slab((x - 0.75, 1.52, 1.2), (x + 0.75, 1.6, 1.5), WOOD, 0.03)
            made += sum(ball((x + dx, 1.6 + size, 1.34), (size, size, size * 0.8), colour, 12) + tube([(x + dx, 1.6 + size * 1.8, 1.34), (x + dx, 1.6 + size * 2.3, 1.34)], [size * 0.4, size * 0.55], colour, 8, 3)
                        for dx, size, colour in ((-0.48, 0.17, CORAL), (-0.05, 0.13, TEAL), (0.4, 0.19, rgb("D08A5A"))))
    made += slab((-half * 0.45, 0.0, -0.3), (half * 0.45, 0.025, 1.3), PLUM, 0.01) + slab((-half * 0.43, 0.01, -0.15), (half * 0.43, 0.035, 1.15), CORAL, 0.01)
    return made


def open_roof():
    """Two cells of a roof with a large hole behind who walks there."""
    made = sum(moved(beams(), (x, 0, 0)) for x in (-1, 1)) + slab((-2, -0.5, -0.86), (2, 0, 0.44), CLAY, 0.03)
    made += quad([(-2, -0.1, -0.865), (2, -0.1, -0.865), (2, -0.5, -0.865), (-2, -0.5, -0.865)], WALL) + sum(slab((x - 0.35, -0.5, 0.4), (x + 0.35, 0, BACK), CLAY, 0.03) for x in (-1.67, 1.67))
    return made + slab((-2.02, -0.3, BACK - 0.16), (2.02, 0.42, BACK + 0.06), shade(CLAY, 0.95), 0.02)


def cypress():
    made = tube([(0, 0, 0), (0, 0.6, 0)], [0.1, 0.09], WOOD)
    return made + ball((0, 2.0, 0), (0.5, 1.65, 0.45), rgb("4A8740"), 20) + ball((0.12, 1.5, -0.14), (0.42, 1.1, 0.36), LEAF, 18)


def vines():
    """Two rows of grapes on sticks."""
    made = Shape()
    for x in (-1.0, 0, 1.0):
        made += tube([(x, 0, 0), (x, 1.25, 0)], [0.05, 0.045], LEATHER, 8, 3)
    made += tube([(-1.1, 1.1, 0), (1.1, 1.1, 0)], [0.03, 0.03], LEATHER, 6, 3)
    for i, x in enumerate(np.linspace(-1.0, 1.0, 7)):
        made += ball((x, 1.08 + 0.08 * (i % 2), 0), (0.24, 0.2, 0.2), LEAF if i % 2 else rgb("4A8740"), 12)
        if i % 2:
            made += sum(ball((x + dx, 0.78 - dy, -0.16), 0.062, PLUM, 8) for dx, dy in ((-0.06, 0), (0.06, 0), (0, 0.1), (-0.1, -0.09), (0.1, -0.09), (0, -0.1)))
    return made


THINGS = {"Land/RoofAlone": lambda: roof(True, True), "Land/RoofLeft": lambda: roof(left=True), "Land/RoofMiddle": lambda: roof(shutters=TEAL), "Land/RoofRight": lambda: roof(right=True),
          "Land/RoofEarth": lambda: wall(0, -CELL), "Land/RoofArch": ceiling,
          "CarriedMat": carried_mat, "RolledMat": rolled_mat, "Laundry": laundry,
          "RoofPatch": lambda: patch(0), "RoofPatchCracked": lambda: patch(1), "RoofPatchHalf": lambda: patch(2), "RoofPatchOpen": lambda: patch(3), "OpenRoof": open_roof, "Chamber14": lambda: chamber(14), "Chamber20": lambda: chamber(20), "Cypress": cypress, "Vines": vines}
