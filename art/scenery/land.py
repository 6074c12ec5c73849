"""What a level stands on, cell by cell, and what lies far behind it."""
import math
import random

import numpy as np

from forms import BONE, slab, tube
from palette import LEAF, LEATHER, STONE, WOOD, mix, rgb, shade
from shapes import Shape, rigid, surface

CELL, FRONT, BACK = 2.0, 0.8, 1.6  # the walker's lane is at z = 0
WATER, FOAM = rgb("5FA9C4"), rgb("A9D3E2")

# The top and the earth below it.
SOILS = {"Meadow": (LEAF, rgb("D9A876")), "Shore": (rgb("F2DDA8"), rgb("D3A873")), "Hill": (rgb("CDBF62"), rgb("C98D62")),
         "Evening": (rgb("4F8C86"), rgb("8C7398")), "Town": (rgb("EAD7B4"), rgb("C79A72")), "Dusk": (rgb("8E7FB4"), rgb("6F5C8E")),
         "Night": (rgb("5E9A94"), rgb("5D5A8C")), "Stone": (rgb("DCCFB4"), rgb("858AA6"))}


def quad(corners, colour):
    """Its corners run clockwise for who looks at it."""
    return Shape(corners, [(0, 1, 2), (0, 2, 3)], np.tile(colour, (2, 1)), rigid(BONE)(np.asarray(corners, float)))


def turf(colour, left, right, thick=0.32, edge=0.14, over=0.05, fringe=True):
    """The top of a cell, with a scalloped fringe. An end that is free is round and hangs over a little."""
    front, back, low = -FRONT - 0.08 + edge, BACK + 0.05 - edge, edge - thick
    end = [(edge * (1 - math.cos(a)) - over, edge * math.sin(a) + 1e-3) for a in np.radians([0, 30, 60, 90])]
    places = [(x - 1, radius) for x, radius in (end if left else [(0, edge)])] + [(1 - x, radius) for x, radius in (end[::-1] if right else [(0, edge)])]
    top = [(back, angle) for angle in (0, 45, 90)] + [(front, angle) for angle in (90, 135, 180)]
    rings = [[(x, low - radius, back + radius)] +
             [(x, radius * math.sin(a) - edge, z + radius * math.cos(a)) for z, a in ((z, math.radians(angle)) for z, angle in top)] +
             [(x, low - radius, front - radius)] for x, radius in places]
    made = surface(rings, colour, BONE, (left, right), closed=False)
    return made + sum(scallop(x, -thick, front - edge, colour) for x in (-0.75, -0.25, 0.25, 0.75)) if fringe else made


def scallop(x, y, z, colour, radius=0.14):
    """Hangs from the edge, as flat as the edge itself, so that nobody sees where one ends and the other begins."""
    bow = [(x + radius * math.cos(a), y + radius * math.sin(a)) for a in np.linspace(math.pi, 2 * math.pi, 13)]
    flat = np.array([(x, y, z)] + [(*point, z) for point in bow])
    face = Shape(flat, [(0, i + 1, i) for i in range(1, 13)], np.tile(colour, (12, 1)), rigid(BONE)(flat))
    return face + surface([[(*point, depth) for point in bow] for depth in (z, -FRONT)], colour, BONE, closed=False)


def earth(colour, top, bottom, seed):
    """A block of soil with straight sides, so that it joins the next one."""
    made = quad([(-1, top, -FRONT), (1, top, -FRONT), (1, bottom, -FRONT), (-1, bottom, -FRONT)], colour)
    made += quad([(-1, top, BACK), (-1, top, -FRONT), (-1, bottom, -FRONT), (-1, bottom, BACK)], colour)
    made += quad([(1, top, -FRONT), (1, top, BACK), (1, bottom, BACK), (1, bottom, -FRONT)], colour)
    chance = random.Random(seed)
    for _ in range(chance.choice((0, 1, 1))):
        x, y = chance.uniform(-0.9, 0.15), chance.uniform(bottom + 0.2, top - 0.6)
        made += slab((x, y, -FRONT - 0.02), (x + 0.7, y + 0.26, -FRONT + 0.1), shade(colour, 0.93), 0.11)
    return made


def top(soil, left=False, right=False, seed=1):
    """The cell's surface and the two units below it."""
    grass, colour = SOILS[soil]
    return turf(grass, left, right) + earth(colour, -0.1, -CELL, seed)


def arch(soil, thick=0.85):
    """The roof of a hollow: one walks over it, and below it."""
    grass, colour = SOILS[soil]
    made = turf(grass, False, False) + quad([(-1, -0.1, -FRONT), (1, -0.1, -FRONT), (1, -thick, -FRONT), (-1, -thick, -FRONT)], colour)
    made += quad([(-1, -thick, -FRONT), (1, -thick, -FRONT), (1, -thick, BACK), (-1, -thick, BACK)], shade(colour, 0.8))
    return made + sum(quad([(x, -0.1, BACK), (x, -0.1, -FRONT), (x, -thick, -FRONT), (x, -thick, BACK)][::int(-x)], colour) for x in (-1, 1))


def pier():
    """A cell of a landing stage: planks on posts that stand in the water."""
    made = sum(slab((-1 + i * 0.4 + 0.02, -0.14, -0.75), (-1 + i * 0.4 + 0.38, 0, 1.2), shade(WOOD, 1.08 if i % 2 else 1), 0.04) for i in range(5))
    made += slab((-1, -0.3, -0.62), (1, -0.14, -0.48), LEATHER, 0.03)
    return made + sum(tube([(x, -4, z), (x, 0.16, z)], [0.1, 0.09], LEATHER) for x in (-0.8,) for z in (-0.72, 1.1))


def deck():
    """Planks two cells over a way that goes on below them: the posts stand behind who walks there."""
    made = sum(slab((-1 + i * 0.4 + 0.02, -0.14, -0.75), (-1 + i * 0.4 + 0.38, 0, 1.2), shade(WOOD, 1.08 if i % 2 else 1), 0.04) for i in range(5))
    made += sum(slab((-1, -0.3, z), (1, -0.14, z + 0.14), LEATHER, 0.03) for z in (-0.62, 1))
    return made + tube([(-0.8, -8, 1.1), (-0.8, -0.14, 1.1)], [0.1, 0.09], LEATHER)


def raft():
    made = sum(tube([(-1, -0.16, z), (1, -0.16, z)], [0.16, 0.16], shade(WOOD, 1 if i % 2 else 1.1), 10) for i, z in enumerate(np.arange(-0.7, 0.95, 0.32)))
    return made + sum(slab((x - 0.07, -0.03, -0.84), (x + 0.07, 0.03, 0.92), LEATHER, 0.03) for x in (-0.6, 0.6))


def stepping_stone():
    """A rock in the water with a flat top."""
    made = Shape()
    for y, size, colour in ((-0.3, 1.0, STONE), (-1.0, 1.12, shade(STONE, 0.93)), (-2.0, 1.25, shade(STONE, 0.86))):
        made += slab((-size, y - 0.75, -0.75 * size), (size, y + 0.3, 1.0 * size), colour, 0.3)
    return made + slab((-0.55, -0.06, 0.2), (0.3, 0.03, 0.9), mix(LEAF, STONE, 0.4), 0.03)


# --- Far away ---

def hills(height, amount, seed, colour, width=260, step=9):
    """A paper-cut skyline, seen from the front alone."""
    rows = random.Random(seed)
    knots = [height + rows.uniform(-amount, amount) for _ in range(int(width / step) + 2)]
    points = []
    for x in np.arange(0, width + 0.01, 1.5):
        at, t = int(x / step), x / step % 1
        t = t * t * (3 - 2 * t)
        points += [(x - width / 2, knots[at] * (1 - t) + knots[at + 1] * t, 0), (x - width / 2, -8, 0)]
    faces = [(i + a, i + b, i + c) for i in range(0, len(points) - 2, 2) for a, b, c in ((0, 2, 1), (2, 3, 1))]
    return Shape(points, faces, np.tile(colour, (len(faces), 1)), np.ones((len(points), 1)))


def roofs(seed, width=260):
    """The houses of a town, as flat as the hills; some have a dome."""
    rows, x = random.Random(seed), 0.0
    made, before = [], 0.0
    while x < width:
        wide, high = rows.uniform(3, 7), rows.choice([h for h in (3.2, 4.1, 5.0, 6.2, 7.4) if abs(h - before) > 0.5])
        outline = [(x, -8), (x, high)]
        if rows.random() < 0.35:
            outline += [(x + wide / 2 - wide * 0.42 * math.cos(a), high + wide * 0.36 * math.sin(a)) for a in np.linspace(0, math.pi, 15)]
        else:
            outline += [(x, high + 0.3), (x + 0.5, high + 0.3), (x + 0.5, high), (x + wide - 0.5, high), (x + wide - 0.5, high + 0.3), (x + wide, high + 0.3)]
        outline += [(x + wide, high), (x + wide, -8)]
        points = [(px - width / 2, py, 0) for px, py in outline]
        for i in range(len(points) - 1):
            low = [(points[i][0], -8, 0), (points[i + 1][0], -8, 0)]
            made.append(Shape([points[i], points[i + 1], *low], [(0, 1, 2), (1, 3, 2)], [rgb("FFFFFF")] * 2, np.ones((4, 1))))
        x, before = x + wide, high
    return joined(made)


def water(width=260, depth=58):
    return Shape([(-width / 2, 0, 0), (width / 2, 0, 0), (width / 2, 0, depth), (-width / 2, 0, depth)], [(0, 2, 1), (0, 3, 2)], [WATER, WATER],
                 np.ones((4, 1)))


def foam(count, seed, left=-50, right=80, depth=46.4):
    """Streaks of light on the water."""
    rows, made = random.Random(seed), []
    for _ in range(count):
        x, z = rows.uniform(left, right), rows.uniform(2, depth)
        long, deep = rows.uniform(0.5, 1.4) * (1 + z / 25), 0.035 * (1 + z / 4)
        angle = np.linspace(0, 2 * np.pi, 12, endpoint=False)
        outline = [(x + long * np.sign(np.cos(a)) * abs(np.cos(a))**0.4, 0.01, z + deep * np.sin(a)) for a in angle]
        made.append(Shape(outline + [(x, 0.01, z)], [(12, (i + 1) % 12, i) for i in range(12)], [FOAM] * 12, np.ones((13, 1))))
    return joined(made)


def joined(shapes):
    total = shapes[0]
    for shape in shapes[1:]:
        total = Shape(np.vstack([total.points, shape.points]), np.vstack([total.faces, shape.faces + len(total.points)]),
                      np.vstack([total.colours, shape.colours]), np.vstack([total.weights, shape.weights]))
    return total
