#!/usr/bin/python3
"""The Spire and the square round it. ./spire.py [NAME…] writes them into assets/Scenery/Spire, like build.py; the sky over them is a picture.

They are seen from above at an angle, so what lies flat counts as much as what stands. Needs the Debian packages python3-numpy and python3-pil.
"""
import math
import random
import sys

from PIL import Image

from build import ASSETS, write  # first: it names the packages that are missing
import numpy as np
from forms import BONE, arch, ball, lathe, moved, tube
from palette import CORAL, GOLD, INK, LEATHER, NIGHT, PARCHMENT, PLUM, STONE, SUN, TEAL, WHITE, mix, rgb, shade
from shapes import Shape, rigid

WALL, DOOR = rgb("F6E2BE"), mix(INK, rgb("F6E2BE"), 0.2)
GRASS, PAVING, ROAD = rgb("4F9A66"), rgb("DDBB8C"), rgb("CFA57C")


def flat(outline, height, colour):
    """Lies on the ground, from (x, z) points round its middle."""
    outline = np.asarray(outline, float)
    points = np.column_stack([outline[:, 0], np.full(len(outline), height), outline[:, 1]])
    middle = points.mean(axis=0)
    count = len(points)
    faces = [(count, (i + 1) % count, i) for i in range(count)]
    made = Shape(np.vstack([points, middle]), faces, np.tile(colour, (count, 1)), rigid(BONE)(np.vstack([points, middle])))
    return made if made.normals()[0][1] > 0 else Shape(made.points, made.faces[:, ::-1], made.colours, made.weights)


def disc(radius, height, colour, at=(0, 0), around=48, uneven=0.0, seed=1):
    rows = random.Random(seed)
    swing = [(rows.uniform(0, 2 * math.pi), rows.uniform(0.4, 1) / (i + 2)) for i in range(4)]
    angle = np.linspace(0, 2 * np.pi, around, endpoint=False)
    far = radius * (1 + uneven * sum(size * np.sin((i + 2) * angle + shift) for i, (shift, size) in enumerate(swing)))
    return flat(np.column_stack([at[0] + far * np.cos(angle), at[1] + far * np.sin(angle)]), height, colour)


def road(path, wide, height, colour):
    """A band through (x, z) points."""
    path = np.asarray(path, float)
    ways = np.gradient(path, axis=0)
    across = np.column_stack([-ways[:, 1], ways[:, 0]]) / np.linalg.norm(ways, axis=1, keepdims=True) * wide / 2
    made = Shape()
    for i in range(len(path) - 1):
        made += flat([path[i] + across[i], path[i + 1] + across[i + 1], path[i + 1] - across[i + 1], path[i] - across[i]], height, colour)
    return made


def bend(keys, count=24):
    from shapes import curve
    return curve(keys, count)


def around(shape, count, skip=()):
    return sum(moved(shape, yaw=i * 360 / count) for i in range(count) if i not in skip)


# --- Things ---

def tower():
    """30 units high; its lamp is a thing of its own."""
    made = lathe([(0.45, 8.8, 8.8), (0.42, 9.2, 9.2), (0.0, 9.2, 9.2)], STONE, 48)
    made += lathe([(0.95, 7.4, 7.4), (0.92, 7.8, 7.8), (0.4, 7.8, 7.8)], shade(STONE, 1.06), 48)
    made += lathe([(4.7, 5.2, 5.2), (4.6, 5.6, 5.6), (4.2, 5.7, 5.7), (4.15, 5.2, 5.2), (0.9, 5.3, 5.3)], lambda p: np.where(p[:, 1:2] > 4.12, PARCHMENT, WALL), 40, 16)
    made += around(arch(0, 1.7, 0.9, 1.7, -5.24, SUN, 0.12), 14, skip=(0, 1, 13))
    made += arch(0, 0.9, 2.4, 3.0, -5.35, PARCHMENT, 0.2) + arch(0, 0.9, 1.8, 2.6, -5.6, DOOR, 0.1)
    made += lathe([(27.2, 1.15, 1.15), (4.6, 2.75, 2.75)], WALL, 32, 24)
    for height in (10.5, 17.5, 24.0):
        wide = 2.75 - (height - 4.6) * 1.6 / 22.6
        made += lathe([(height + 0.35, wide + 0.05, wide + 0.05), (height + 0.3, wide + 0.22, wide + 0.22), (height - 0.3, wide + 0.25, wide + 0.25),
                       (height - 0.35, wide + 0.05, wide + 0.05)], GOLD, 32)
    for height, turn in ((7.4, 0), (13.2, 25), (14.6, -35), (20.2, -8)):
        wide = 2.75 - (height - 4.6) * 1.6 / 22.6
        made += moved(arch(0, height, 0.62, 1.4, -wide - 0.02, SUN, 0.08), yaw=turn)
    made += lathe([(28.0, 1.7, 1.7), (27.9, 1.95, 1.95), (27.4, 1.9, 1.9), (26.6, 1.2, 1.2)], PARCHMENT, 32)
    return made + around(tube([(0, 28.0, -1.6), (0, 28.5, -1.6)], [0.13, 0.13], GOLD, 8, 2), 8)


def lamp():
    """Its middle is the origin."""
    return ball((0, 0, 0), 1.35, WHITE, 28)


def bowl():
    """One of the fires round the square, from which a beam rises."""
    made = lathe([(0.3, 0.95, 0.95), (0.25, 1.1, 1.1), (0.0, 1.1, 1.1)], STONE, 20)
    made += lathe([(1.9, 0.32, 0.32), (0.3, 0.5, 0.5)], WALL, 16)
    made += lathe([(2.35, 0.75, 0.75), (2.45, 1.0, 1.0), (2.4, 1.08, 1.08), (1.85, 0.4, 0.4)], GOLD, 20)
    return made + ball((0, 2.42, 0), (0.72, 0.2, 0.72), SUN, 14)


def ground():
    """Meadows and roads from the near edge of the picture to the hills; the square's middle is the origin."""
    made = flat([(-110, -75), (110, -75), (110, 48), (-110, 48)], -0.3, GRASS)
    for at, size, tone, seed in (((-46, 22), 26, 1.07, 2), ((48, 26), 24, 0.94, 3), ((-40, -34), 24, 0.94, 4), ((44, -38), 27, 1.07, 5), ((2, -52), 20, 1.05, 6)):
        made += disc(size, -0.24 + seed * 0.01, shade(GRASS, tone), at, uneven=0.12, seed=seed)
    for path in ([(0, -14), (-3, -30), (4, -48), (0, -78)], [(-14, -4), (-32, -9), (-52, -4), (-112, -14)], [(14, -4), (34, -10), (56, -5), (112, -12)],
                 [(10, 12), (26, 20), (44, 22), (112, 34)], [(-10, 12), (-28, 19), (-46, 21), (-112, 33)]):
        made += road(bend(path), 5.4, -0.12, ROAD)
    made += disc(19.5, -0.1, ROAD) + disc(18.2, -0.04, PAVING)
    made += disc(13.6, 0.0, shade(PAVING, 1.07)) + disc(12.9, 0.04, PAVING)
    for i in range(16):  # rays in the paving
        a, b = (i - 0.22) * math.pi / 8, (i + 0.22) * math.pi / 8
        made += flat([(9.4 * math.cos(a), 9.4 * math.sin(a)), (12.9 * math.cos(a), 12.9 * math.sin(a)),
                      (12.9 * math.cos(b), 12.9 * math.sin(b)), (9.4 * math.cos(b), 9.4 * math.sin(b))], 0.07, shade(PAVING, 1.07))
    return made


def fountain():
    made = lathe([(0.75, 2.2, 2.2), (0.85, 2.5, 2.5), (0.0, 2.7, 2.7)], STONE, 28) + ball((0, 0.72, 0), (2.2, 0.06, 2.2), rgb("7FC4DC"), 24)
    made += lathe([(2.1, 0.25, 0.25), (0.7, 0.4, 0.4)], shade(STONE, 1.06), 14) + lathe([(2.2, 1.0, 1.0), (2.3, 1.15, 1.15), (1.9, 0.3, 0.3)], STONE, 20)
    return made + ball((0, 2.24, 0), (0.95, 0.05, 0.95), rgb("9AD6E8"), 16)


def flags():
    """A string of them between two posts."""
    made = sum(tube([(x, 0, 0), (x, 4.2, 0)], [0.12, 0.1], LEATHER, 8) + ball((x, 4.3, 0), 0.2, GOLD, 10) for x in (-4, 4))
    line = lambda x: 3.2 + 0.9 * (x / 4)**2
    made += tube([(x, line(x), 0) for x in np.linspace(-4, 4, 9)], [0.04, 0.04], LEATHER, 5, 10)
    for i, x in enumerate(np.linspace(-3.4, 3.4, 9)):
        colour = (CORAL, SUN, TEAL, PLUM)[i % 4]
        y = line(x)
        points = np.array([(x - 0.3, y, -0.02), (x + 0.3, y, -0.02), (x, y - 0.75, -0.02)])
        made += Shape(points, [(0, 1, 2), (0, 2, 1)], [colour] * 2, rigid(BONE)(points))
    return made


def stars():
    """Strewn over the upper sky, seen from the front."""
    rows, made = random.Random(9), Shape()
    for _ in range(170):
        x, y, size = rows.uniform(-75, 75), 18 * rows.random()**0.6, rows.choice((0.07, 0.09, 0.12, 0.16))
        angle = np.linspace(0, 2 * np.pi, 8, endpoint=False)
        points = np.column_stack([x + size * np.cos(angle), y + size * np.sin(angle), np.zeros(8)])
        made += Shape(points, [(0, i + 1, i) for i in range(1, 7)], [WHITE] * 6, rigid(BONE)(points))
    return made


THINGS = {"Tower": tower, "Lamp": lamp, "Bowl": bowl, "Ground": ground, "Fountain": fountain, "Flags": flags, "Stars": stars}


def sky():
    """From the last light at the horizon up to the night."""
    keys = ((0.0, rgb("F2B48C")), (0.16, rgb("D08C9A")), (0.38, rgb("7C6AA8")), (0.68, rgb("3A4A8C")), (1.0, NIGHT))
    up = np.linspace(1, 0, 256)
    tones = np.column_stack([np.interp(up, [key[0] for key in keys], [key[1][channel] for key in keys]) for channel in range(3)])
    Image.fromarray((np.repeat(tones[:, None], 8, axis=1) * 255 + 0.5).astype(np.uint8), "RGB").save(ASSETS / "Textures/Map/EveningSky.png", optimize=True)


if __name__ == "__main__":
    for name in sys.argv[1:] or THINGS:
        write("Spire/" + name, THINGS[name]())
    sky()
