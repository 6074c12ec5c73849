"""Simple round forms, of which everything in the landscape is put together."""
import math
import sys
from pathlib import Path

import numpy as np

sys.path.insert(0, str(Path(__file__).resolve().parents[1] / "characters"))

from shapes import Shape, ball as egg, lathe as turned, surface, tube as cord  # noqa: E402

BONE = "Hips"  # these shapes come from the people's workshop, where each belongs to a bone


def ball(at, radii, paint, around=16):
    return egg(at, np.broadcast_to(radii, 3).astype(float), paint, BONE, around)


def tube(path, radii, paint, around=10, rings=8, flat=1.0):
    """`radii` are spread evenly over the path."""
    radii = np.interp(np.linspace(0, 1, len(path)), np.linspace(0, 1, len(radii)), radii)
    return cord(path, radii, paint, BONE, around, rings, flat=flat)


def lathe(outline, paint, around=24, rings=12):
    return turned(outline, paint, BONE, around, rings)


def moved(shape, way=(0, 0, 0), size=1.0, yaw=0.0):
    c, s = math.cos(math.radians(yaw)), math.sin(math.radians(yaw))
    return Shape(shape.points * size @ np.array([[c, 0, -s], [0, 1, 0], [s, 0, c]]) + way, shape.faces, shape.colours, shape.weights)


def slab(low, high, paint, edge=0.1):
    """A box between two corners with round edges."""
    low, high = np.asarray(low, float), np.asarray(high, float)
    edge = min(edge, *(high - low) / 2 - 1e-4)
    middle, half = (low + high) / 2, (high - low) / 2 - edge
    corners = [(x, z, angle) for x, z, start in ((1, 1, 0), (-1, 1, 90), (-1, -1, 180), (1, -1, 270)) for angle in (start, start + 45, start + 90)]
    rings = []
    for side, lift in ((-1, 90), (-1, 45), (-1, 0), (1, 0), (1, 45), (1, 90)):
        out, up = edge * math.cos(math.radians(lift)) + 1e-4, edge * math.sin(math.radians(lift))
        rings.append([middle + (x * half[0] + out * math.cos(math.radians(a)), side * (half[1] + up), z * half[2] + out * math.sin(math.radians(a)))
                      for x, z, a in corners])
    return surface(rings, paint, BONE, (True, True))


def plate(outline, z, thickness, paint):
    """A flat thing that stands upright, from (x, y) points round its middle."""
    outline = np.asarray(outline, float)
    rings = [np.column_stack([outline, np.full(len(outline), depth)]) for depth in (z, z - thickness)]
    return surface(rings, paint, BONE, (True, True))


def arch(x, y, width, height, z, paint, thickness=0.05):
    angle = np.radians(np.linspace(0, 180, 9))
    bow = np.column_stack([x + width / 2 * np.cos(angle), y + height - width / 2 + width / 2 * np.sin(angle)])
    return plate(np.vstack([bow, [(x - width / 2, y), (x + width / 2, y)]]), z, thickness, paint)
