"""Where angels bring messages: the temple with its incense, Mary's village, and Joseph's dream."""
import math
import random

import numpy as np

from forms import arch, ball, lathe, plate, slab, tube
from palette import CORAL, GOLD, INK, LEATHER, PARCHMENT, PLUM, SAND, SUN, WHITE, WOOD, mix, rgb, shade
from shapes import Shape

MARBLE, BRONZE, SCARLET, BLUE = rgb("F4E6C8"), rgb("C98A4B"), rgb("C4504C"), rgb("3F63A8")


# --- The temple ---

def colonnade(width=60, height=24):
    """The wall of a hall, flat and far away: columns, and lamps that hang between them."""
    half, made = width / 2, plate([(-width / 2, -10), (width / 2, -10), (width / 2, height), (-width / 2, height)], 0.3, 0.1, rgb("D9AE7C"))
    for i in range(int(width / 6)):
        x = -half + 3 + i * 6
        made += arch(x, -10, 3.5, 19.5, 0.12, rgb("C29468"), 0.05) + arch(x, -10, 2.9, 19.1, 0.06, rgb("A97C5C"), 0.05)
        made += plate([(x - 0.02, 9.2), (x + 0.02, 9.2), (x + 0.02, 6.6), (x - 0.02, 6.6)], -0.05, 0.04, GOLD)
        made += ball((x, 6.3, -0.1), (0.42, 0.24, 0.05), GOLD, 12) + ball((x, 6.72, -0.12), (0.15, 0.28, 0.04), SUN, 10)
    for i in range(int(width / 6) + 1):
        x = -half + i * 6
        made += plate([(x - 0.72, -10), (x + 0.72, -10), (x + 0.62, 12), (x - 0.62, 12)], -0.1, 0.1, MARBLE) + plate([(x + 0.24, -10), (x + 0.72, -10), (x + 0.62, 12), (x + 0.2, 12)], -0.21, 0.02, shade(MARBLE, 0.9))
        made += slab((x - 0.95, 12, -0.4), (x + 0.95, 12.7, 0), GOLD, 0.15) + slab((x - 0.78, 11.5, -0.36), (x + 0.78, 12, 0), shade(GOLD, 0.85), 0.12)
    return made + slab((-half, 12.7, -0.4), (half, 14, 0), MARBLE, 0.05) + slab((-half, 13.1, -0.46), (half, 13.4, -0.3), GOLD, 0.03)


def column():
    made = lathe([(6.3, 0.46, 0.46), (3.2, 0.43, 0.43), (0.5, 0.5, 0.5)], MARBLE, 18, 6) + slab((-0.7, 0, -0.6), (0.7, 0.26, 0.6), shade(MARBLE, 0.9), 0.08) + lathe([(0.6, 0.5, 0.5), (0.42, 0.62, 0.6), (0.24, 0.6, 0.58)], GOLD, 18, 6)
    return made + lathe([(6.9, 0.74, 0.66), (6.6, 0.62, 0.6), (6.25, 0.46, 0.46)], GOLD, 18, 6) + slab((-0.85, 6.85, -0.7), (0.85, 7.15, 0.7), MARBLE, 0.08)


def frieze():
    """Golden trees, carved into the wall below a high floor."""
    made, carved = Shape(), rgb("A8744C")
    for x in (-1.9, 0, 1.9):
        made += arch(x, 0, 1.5, 2.5, 0, GOLD, 0.06) + arch(x, 0.09, 1.28, 2.29, -0.04, carved, 0.06)
        made += tube([(x, 0.12, -0.09), (x, 1.25, -0.09)], [0.07, 0.05], GOLD, 8, 2)
        for angle in (-75, -38, 0, 38, 75):
            turn = math.radians(angle)
            made += tube([(x, 1.25, -0.09), (x + 0.3 * math.sin(turn), 1.3 + 0.36 * math.cos(turn), -0.1), (x + 0.5 * math.sin(turn), 1.2 + 0.46 * math.cos(turn), -0.09)], [0.07, 0.03], SUN, 6, 4)
    return made + slab((-2.9, -0.16, -0.12), (2.9, 0, 0.06), GOLD, 0.04)


def curtain():
    """Blue, purple and scarlet, with golden stars, from a golden pole."""
    made, wide = Shape(), 0.42
    for i in range(14):
        x = -2.9 + i * wide + 0.2
        made += tube([(x, 6.1, 0.12 * (i % 2)), (x, 0.12, 0.12 * (i % 2))], [0.26, 0.28], (BLUE, PLUM, SCARLET)[i // 2 % 3], 10, 3, 0.5)
    rows = random.Random(4)
    made += sum(ball((rows.uniform(-2.6, 2.6), rows.uniform(0.8, 5.6), -0.17), (0.06, 0.06, 0.03), SUN, 6) for _ in range(26))
    return made + tube([(-3.2, 6.2, 0.05), (3.2, 6.2, 0.05)], [0.09, 0.09], GOLD) + sum(ball((x, 6.2, 0.05), 0.17, GOLD, 10) for x in (-3.25, 3.25)) + slab((-3, 0.05, -0.2), (2.95, 0.22, 0.22), GOLD, 0.06)


def lampstand():
    """Seven lamps on one stem."""
    made = tube([(0, 0.1, 0), (0, 2.2, 0)], [0.08, 0.06], GOLD) + lathe([(0.32, 0.08, 0.08), (0.12, 0.4, 0.3), (0, 0.46, 0.34)], GOLD, 16, 5)
    for reach, low in ((0.36, 1.55), (0.72, 1.2), (1.08, 0.85)):
        bow = [(reach * math.sin(a), 2.2 - (2.2 - low) * math.cos(a), 0) for a in np.linspace(0, math.pi / 2, 9)]
        made += sum(tube([(side * x, y, z) for x, y, z in bow], [0.05, 0.05], GOLD, 8, 9) for side in (-1, 1))
    return made + sum(ball((x, 2.24, 0), (0.13, 0.08, 0.13), shade(GOLD, 0.86), 10) + ball((x, 2.42, 0), (0.055, 0.13, 0.055), SUN, 8) for x in np.linspace(-1.08, 1.08, 7))


def incense_altar():
    made = slab((-0.55, 0, -0.4), (0.55, 1.15, 0.4), GOLD, 0.06) + slab((-0.66, 1.05, -0.5), (0.66, 1.22, 0.5), shade(GOLD, 0.88), 0.05) + slab((-0.62, 0, -0.46), (0.62, 0.16, 0.46), shade(GOLD, 0.88), 0.05)
    made += sum(tube([(x, 1.2, z), (x * 1.06, 1.44, z * 1.06)], [0.08, 0.03], GOLD, 8, 3) for x in (-0.56, 0.56) for z in (-0.4, 0.4))
    return made + ball((0, 1.24, 0), (0.4, 0.1, 0.3), INK, 14) + sum(ball((x, 1.32, z), 0.07, colour, 8) for x, z, colour in ((-0.15, 0, CORAL), (0.1, -0.1, SUN), (0.05, 0.12, CORAL), (-0.05, -0.14, GOLD)))


def burner():
    """Coals on three legs, and a small bowl of incense beside them."""
    made = sum(tube([(0.3 * math.cos(a), 0, 0.3 * math.sin(a)), (0.18 * math.cos(a), 0.75, 0.18 * math.sin(a))], [0.045, 0.04], shade(BRONZE, 0.8), 8, 3) for a in (0.5, 2.6, 4.7))
    made += lathe([(0.98, 0.42, 0.42), (0.86, 0.36, 0.36), (0.72, 0.12, 0.12)], BRONZE, 18, 6) + ball((0, 0.97, 0), (0.34, 0.06, 0.34), INK, 12)
    return made + sum(ball((0.2 * math.cos(a), 1.02, 0.2 * math.sin(a)), 0.08, colour, 8) for a, colour in ((0, CORAL), (1.3, SUN), (2.7, CORAL), (4, GOLD), (5.2, CORAL)))


def censer():
    """A wide golden bowl to stand in, which the smoke carries."""
    made = lathe([(0.02, 0.98, 0.82), (-0.1, 1.0, 0.85), (-0.34, 0.8, 0.66), (-0.55, 0.3, 0.26)], BRONZE, 26, 8) + lathe([(0.05, 0.99, 0.83), (-0.05, 1.02, 0.87)], GOLD, 26, 3)
    made += ball((0, 0, 0), (0.9, 0.03, 0.75), shade(BRONZE, 0.7), 20) + ball((0, -0.62, 0), 0.13, GOLD, 10)
    return made + sum(ball((0.9 * math.cos(a), -0.2, -0.76 * abs(math.sin(a))), (0.07, 0.07, 0.05), CORAL, 8) for a in np.linspace(0.5, 2.64, 5))


# --- Mary's village ---

def wool():
    """A red ball; its middle is the origin."""
    made = ball((0, 0, 0), 0.3, SCARLET, 18)
    for i, (tilt, yaw) in enumerate(((10, 0), (60, 40), (110, 80), (150, 20), (35, 120), (85, 150), (125, 130))):
        a, b = math.radians(tilt), math.radians(yaw)
        side, up = np.array([math.cos(b), 0, math.sin(b)]), np.array([-math.sin(b) * math.cos(a), math.sin(a), math.cos(b) * math.cos(a)])
        ring = [0.3 * (math.cos(t) * side + math.sin(t) * up) for t in np.linspace(0, 2 * math.pi, 17)]
        made += tube(ring, [0.035, 0.035], (shade(SCARLET, 1.18), shade(SCARLET, 0.84))[i % 2], 6, 17)
    return made


def spindle():
    """A basket of white wool with a spindle in it."""
    made = lathe([(0.42, 0.4, 0.34), (0.2, 0.38, 0.32), (0.02, 0.28, 0.24)], SAND, 16, 5) + sum(ball((x, 0.46, z), 0.17, mix(WHITE, SAND, 0.2), 10) for x, z in ((-0.16, 0), (0.14, 0.08), (0, -0.12)))
    return made + tube([(0.1, 0.45, -0.05), (0.34, 1.0, -0.1)], [0.025, 0.02], WOOD, 8, 3) + ball((0.24, 0.78, -0.08), (0.09, 0.14, 0.09), SCARLET, 10)


# --- Joseph's dream ---

MIST, LILAC = rgb("F6EEFF"), rgb("D6C4F0")


def dream_cloud():
    """A cell of a cloud that carries everybody, with round ends."""
    made = slab((-1.03, -0.26, -0.8), (1.03, 0, 1.45), MIST, 0.12)
    for x, y, z, size, colour in ((-0.7, -0.42, -0.5, 0.5, MIST), (0, -0.52, -0.6, 0.58, LILAC), (0.72, -0.4, -0.5, 0.5, MIST), (-0.3, -0.7, 0.3, 0.62, LILAC), (0.5, -0.66, 0.4, 0.56, LILAC)):
        made += ball((x, y, z), (size, size * 0.74, size * 0.7), colour, 14)
    return made + sum(ball((side * 1.05, -0.28, 0.2), (0.42, 0.27, 0.85), MIST, 14) for side in (-1, 1))


def cloud_bank():
    """Far away, flat, to be coloured in the scene."""
    rows, made = random.Random(6), Shape()
    for i in range(15):
        x = -14 + i * 2
        made += ball((x, rows.uniform(-0.4, 0.5), 0), (rows.uniform(1.6, 2.8), rows.uniform(1.2, 2.4) * (1.3 - abs(x) / 18), 0.05), WHITE, 16)
    return made + slab((-16, -6, -0.04), (16, 0.2, 0.04), WHITE, 0.02)


def flying_bed():
    """With small wings, and a pillow for the journey. One stands on the blanket, at height 0."""
    made = slab((-1.0, -0.36, -0.72), (1.0, -0.2, 0.9), WOOD, 0.05) + slab((-0.98, -0.24, -0.7), (0.98, 0, 0.88), rgb("2FAFA3"), 0.1) + slab((-0.98, -0.06, -0.5), (-0.5, 0.14, 0.7), PARCHMENT, 0.08)
    made += sum(tube([(x, -0.75, z), (x, 0.32 if x < 0 else 0.05, z)], [0.07, 0.06], LEATHER, 10, 3) + ball((x, 0.36 if x < 0 else 0.08, z), 0.09, GOLD, 10) for x in (-1.0, 1.0) for z in (-0.7, 0.86))
    made += slab((-1.06, -0.1, -0.66), (-0.95, 0.28, 0.82), WOOD, 0.04)
    return made + sum(slab((x, -0.18, -0.73), (x + 0.3, 0.005, -0.69), SUN, 0.02) for x in (-0.35, 0.25))


THINGS = {
    "Messages/Colonnade": colonnade, "Messages/Column": column, "Messages/Frieze": frieze, "Messages/Curtain": curtain, "Messages/Lampstand": lampstand, "Messages/IncenseAltar": incense_altar,
    "Messages/Burner": burner, "Messages/Censer": censer, "Messages/Wool": wool, "Messages/Spindle": spindle,
    "Messages/DreamCloudAlone": dream_cloud, "Messages/CloudBank": cloud_bank, "Messages/FlyingBed": flying_bed,
}
