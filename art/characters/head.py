"""Heads: a round face that smiles. Everything on it is placed by two angles, seen from the middle of the head."""
import numpy as np

from palette import CORAL, INK, WHITE, mix, shade
from shapes import ball, curve, segments, surface
import shapes

CENTRE = np.array([0, 1.035, 0])


def ways(yaw, pitch):
    """Unit vectors: yaw to the person's left, pitch up, in degrees."""
    yaw, pitch = np.radians(yaw), np.radians(pitch)
    return np.stack([np.sin(yaw) * np.cos(pitch), np.sin(pitch), np.cos(yaw) * np.cos(pitch)], axis=-1)


def radius(way):
    """How far the head reaches: nearly a ball, a little broader at the cheeks and flatter behind."""
    x, y, z = way[..., 0], way[..., 1], way[..., 2]
    ball_like = 1 / np.sqrt((x / 0.312)**2 + (y / 0.290)**2 + (z / 0.292)**2)
    cheeks = 0.010 * np.exp(-((y + 0.38) / 0.30)**2) * (0.4 + 0.6 * np.clip(z + 0.3, 0, 1))
    return ball_like + cheeks


def on_head(yaw, pitch, lift=0.0):
    way = ways(yaw, pitch)
    return CENTRE + way * (radius(way) + np.asarray(lift))[..., None]


def patch(yaw, pitch, width, height, colour, bone, lift=0.003, bulge=0.0, turn=0, around=18):
    """A round spot on the face; `width` and `height` are half sizes in degrees."""
    around = segments(around)
    angle = np.linspace(0, 2 * np.pi, around, endpoint=False)
    turn = np.radians(turn)
    rings = []
    for size in (1, 0.72, 0.4):
        across, up = size * width * np.cos(angle), size * height * np.sin(angle)
        across, up = across * np.cos(turn) - up * np.sin(turn), across * np.sin(turn) + up * np.cos(turn)
        height_here = lift + bulge * np.sqrt(1 - size**2)
        rings.append(on_head(yaw + across / np.cos(np.radians(pitch)), pitch + up, height_here))
    made = surface(np.array(rings), colour, bone, (False, True))
    made.points[-1] = on_head(yaw, pitch, lift + bulge)
    return facing_out(made)


def strip(line, colour, bone, lift=0.003):
    """A band on the face through (yaw, pitch, half height) rows."""
    rows = curve(line, segments(14))
    grid = np.array([on_head(rows[:, 0], rows[:, 1] + rows[:, 2] * way, lift) for way in (1, 0, -1)])
    return facing_out(surface(grid, colour, bone, closed=False))


def facing_out(shape):
    a, b, c = (shape.points[shape.faces[:, i]] for i in range(3))
    if np.einsum("ij,ij->i", np.cross(b - a, c - a), a - CENTRE).sum() < 0:
        shape.faces = shape.faces[:, ::-1]
    return shape


def skull(colour):
    around, rings = segments(36), max(9, round(22 * shapes.detail))
    pitches = np.linspace(82, -82, rings)
    grid = np.array([on_head(np.linspace(0, 360, around, endpoint=False), np.full(around, pitch)) for pitch in pitches])
    made = surface(grid, colour, "Head", (True, True))
    made.points[-2], made.points[-1] = on_head(0, 90), on_head(0, -90)
    return made


def head(skin, girl=False, grown=False):
    """`grown` faces have smaller eyes that sit a little higher."""
    warm = mix(skin, CORAL, 0.42)
    size = 0.86 if grown else 1.0
    made = skull(skin)
    made += ball((0.305, 1.045, -0.005), (0.040, 0.062, 0.048), skin, "Head", 12).both_sides()
    made += ball((0.326, 1.043, 0.012), (0.024, 0.036, 0.030), warm, "Head", 8).both_sides()
    made += ball(on_head(0, -6, 0.002), (0.026, 0.021, 0.020), mix(skin, CORAL, 0.14), "Head", 10)
    eye = patch(27, 4, 8.6 * size, 11.2 * size, INK, "Eyes", 0.002, 0.016, around=20)
    eye += patch(24.2, 8.2, 3.1 * size, 3.6 * size, WHITE, "Eyes", 0.0165, 0.002, around=12)
    eye += patch(30.2, -0.5, 1.5 * size, 1.7 * size, WHITE, "Eyes", 0.0165, 0.001, around=8)
    if girl:
        for yaw, pitch, turn in ((35.8, 11.0, 32), (37.4, 7.4, 12)):
            eye += patch(yaw, pitch, 4.2, 1.25, INK, "Eyes", 0.008, 0.004, turn, 8)
    # The lights sit on the same side of both eyes.
    other = patch(-27, 4, 8.6 * size, 11.2 * size, INK, "Eyes", 0.002, 0.016, around=20)
    other += patch(-29.8, 8.2, 3.1 * size, 3.6 * size, WHITE, "Eyes", 0.0165, 0.002, around=12)
    other += patch(-23.8, -0.5, 1.5 * size, 1.7 * size, WHITE, "Eyes", 0.0165, 0.001, around=8)
    if girl:
        for yaw, pitch, turn in ((-35.8, 11.0, -32), (-37.4, 7.4, -12)):
            other += patch(yaw, pitch, 4.2, 1.25, INK, "Eyes", 0.008, 0.004, turn, 8)
    made += eye + other
    made += patch(40, -14, 8.2, 6.6, warm, "Head", 0.0025).both_sides()
    brow = [(18, 20.5, 0.5), (26, 23.2, 1.2), (35, 20.5, 0.5)]
    made += strip(brow, shade(mix(skin, INK, 0.55), 0.95), "Head", 0.0035).both_sides()
    smile = [(-14, -16.5, 0.6), (-8, -20.3, 1.3), (0, -21.8, 1.5), (8, -20.3, 1.3), (14, -16.5, 0.6)]
    made += strip(smile, INK, "Mouth", 0.0035)
    return made
