#!/usr/bin/python3
"""Draws the small pictures of particles, ropes and trails: ./build.py writes them into assets/Textures/Effects.

All are white or pale, so that the effect gives them their colour. Needs the Debian packages python3-numpy and python3-pil.
"""
from pathlib import Path

try:
    import numpy as np
    from PIL import Image
except ImportError as missing:
    raise SystemExit(f'{missing}\n{__doc__}')

TARGET = Path(__file__).resolve().parents[2] / "assets/Textures/Effects"
SIZE = 128


def field(width=SIZE, height=SIZE):
    """x and y of each pixel's middle, from -1 to 1."""
    return np.meshgrid((np.arange(width) + 0.5) / width * 2 - 1, 1 - (np.arange(height) + 0.5) / height * 2)


def edge(distance, soft=0.03):
    """1 inside, 0 outside of a shape's border."""
    return np.clip(0.5 - distance / soft, 0, 1)


def white(alpha):
    return np.dstack([np.ones_like(alpha)] * 3 + [alpha])


def glow():
    x, y = field()
    far = np.clip(np.hypot(x, y), 0, 1)
    return white(0.75 * (1 - far)**2 + 0.6 * np.exp(-(far / 0.22)**2) * (1 - far))


def dot():
    x, y = field()
    return white(edge(np.hypot(x, y) - 0.9))


def puff():
    x, y = field()
    circles = ((0, -0.1, 0.55), (-0.42, -0.18, 0.4), (0.42, -0.2, 0.4), (-0.15, 0.28, 0.42), (0.25, 0.2, 0.38))
    return white(edge(np.min([np.hypot(x - cx, y - cy) - size for cx, cy, size in circles], axis=0)))


def star():
    x, y = field()
    angle = (np.arctan2(x, y) + np.pi / 5) % (2 * np.pi / 5) - np.pi / 5
    far = np.hypot(x, y)
    along, across = far * np.cos(angle), far * np.abs(np.sin(angle))
    return white(edge(along * 0.62 + across * 0.80 - 0.54, 0.05))


def flame():
    x, y = field()
    below, above = np.clip((y + 0.95) / 0.55, 0, 1), np.clip((y + 0.4) / 1.35, 0, 1)
    wide = 0.55 * np.sqrt(1 - (1 - below)**2) * np.cos(above * np.pi / 2)**1.3
    return white(edge(np.abs(x) - wide, 0.04))


def rope():
    """One turn of its strands, to be repeated along it."""
    x, y = field(64, 32)
    lie = np.abs(((x + y * 0.55) / 2 * 2) % 1 - 0.5) * 2
    light = 0.72 + 0.28 * np.clip((1 - lie) * 2.5, 0, 1) - 0.18 * np.clip(-y, 0, 1)
    return np.dstack([0.88 * light, 0.70 * light, 0.47 * light, edge(np.abs(y) - 0.94, 0.08)])


def trail():
    """Along x; soft at both sides."""
    _, y = field(8, 64)
    return white((1 - np.abs(y))**0.8)


def beam():
    """Of light, from its foot upwards."""
    x, y = field(64, 256)
    up = (y + 1) / 2
    return white((0.75 * np.exp(-(x / 0.42)**2) + 0.5 * np.exp(-(x / 0.14)**2)) * (1 - np.abs(x))**0.5 * (1 - up)**0.8)


if __name__ == "__main__":
    TARGET.mkdir(parents=True, exist_ok=True)
    for make in (glow, dot, puff, star, flame, rope, trail, beam):
        pixels = (np.clip(make(), 0, 1) * 255 + 0.5).astype(np.uint8)
        Image.fromarray(pixels, "RGBA").save(TARGET / f"{make.__name__.capitalize()}.png", optimize=True)
