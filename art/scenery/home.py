#!/usr/bin/python3
"""Makes the player's home: ./home.py [NAME…], as build.py does. A room is WIDE across and open in front; its middle is the origin."""
import math
import random
import sys

from build import LEAF_DARK, write  # first: it names the packages that are missing
import numpy as np
from forms import BONE, arch, ball, lathe, moved, plate, slab, tube
from palette import BRONZE, CORAL, DUSK, GOLD, INK, LEAF, LEATHER, NIGHT, PARCHMENT, PLUM, SAND, STONE, SUN, TEAL, WHITE, WOOD, mix, rgb, shade
from shapes import surface

WIDE, HIGH, FRONT, BACK = 6.0, 2.7, -1.15, 1.3
SIDE = WIDE / 2 - 0.14  # where the walls begin
CLAY = rgb("E8B98A")


def window(x, y, wide=0.8, high=1.05):
    """Night outside."""
    made = arch(x, y, wide + 0.2, high + 0.14, BACK - 0.02, PARCHMENT) + arch(x, y + 0.06, wide, high - 0.02, BACK - 0.06, NIGHT)
    made += slab((x - wide / 2 - 0.17, y - 0.06, BACK - 0.2), (x + wide / 2 + 0.17, y + 0.06, BACK), WOOD, 0.03)
    stars = random.Random(int(x * 10 + 40))
    made += sum(ball((x + stars.uniform(-0.4, 0.4) * wide, y + stars.uniform(0.25, 0.85) * high, BACK - 0.115), (size, size, 0.004), SUN, 6)
                for size in (0.012, 0.017, 0.012, 0.02, 0.014, 0.011))
    return made + tube([(x, y + 0.06, BACK - 0.12), (x, y + high, BACK - 0.12)], [0.02, 0.02], WOOD, 6)


def skirting(left, right, wall):
    return slab((left, 0, BACK - 0.03), (right, 0.62, BACK + 0.1), shade(wall, 0.86), 0.015) + slab((left, 0.6, BACK - 0.06), (right, 0.68, BACK + 0.1), PARCHMENT, 0.02)


def mirror_bow(x, wide=1.0, high=2.0):
    angle = np.radians(np.linspace(0, 180, 15))
    return np.vstack([[(x + wide / 2, 0.07)], np.column_stack([x + wide / 2 * np.cos(angle), high - wide / 2 + wide / 2 * np.sin(angle)]), [(x - wide / 2, 0.07)]])


def mirror_wall(x, wall, wide=1.0, high=2.0):
    """The wall round a mirror: an opening. By itself, since only it has no back."""
    angle = np.radians(np.linspace(0, 180, 15))
    far = np.vstack([[(x + wide, 0)], np.column_stack([x + wide * np.clip(1.5 * np.cos(angle), -1, 1), np.clip(high - wide / 2 + 3 * np.sin(angle), 0, HIGH)]), [(x - wide, 0)]])
    made = surface([at_depth(far, BACK), at_depth(mirror_bow(x, wide, high), BACK)], wall, BONE)
    made.faces = towards_front(made)
    return made


def at_depth(line, z):
    return np.column_stack([line, np.full(len(line), z)])


def mirrored(x, wall, wide=1.0, high=2.0):
    """A mirror in the back wall: behind it a room like this one, in which the image of the player stands."""
    bow = mirror_bow(x, wide, high)
    glass, back = mix(wall, rgb("B4E4FA"), 0.75), BACK + 2.2
    made = slab((x - 1.6, -0.1, back), (x + 1.6, HIGH + 0.4, back + 0.1), glass, 0.02) + slab((x - 1.6, 0.0, back - 0.04), (x + 1.6, 0.62, back), shade(glass, 0.9), 0.01)
    made += slab((x - 1.6, -0.1, BACK), (x + 1.6, 0.0, back), mix(shade(WOOD, 1.3), glass, 0.45), 0.01)
    made += tube(at_depth(bow, BACK - 0.02), [0.055, 0.055], GOLD, 10, 40) + tube([(x - wide / 2 - 0.06, 0.06, BACK - 0.02), (x + wide / 2 + 0.06, 0.06, BACK - 0.02)], [0.06, 0.06], GOLD, 10, 4)
    made += ball((x, high + 0.06, BACK - 0.06), (0.11, 0.09, 0.07), CORAL, 14)
    for left, low, top in ((-0.36, 1.28, 1.66), (-0.27, 1.36, 1.78)):  # it shines
        made += plate([(x + left, low), (x + left + 0.15, top), (x + left + 0.19, top), (x + left + 0.04, low)][::-1], BACK - 0.01, 0.004, WHITE)
    return made


def towards_front(shape):
    a, b, c = (shape.points[shape.faces[:, i]] for i in range(3))
    away = np.cross(b - a, c - a)[:, 2] > 0
    return np.where(away[:, None], shape.faces[:, ::-1], shape.faces)


def room(wall, rug, windows, mirror=None):
    """Floor, walls and beams; the ground below belongs to it, so that the home can go on to both sides. `mirror` is where one hangs."""
    half = WIDE / 2
    if mirror is None:
        made = slab((-half, 0, BACK), (half, HIGH, BACK + 0.2), wall, 0.02) + skirting(-half, half, wall)
    else:
        made = slab((-half, 0, BACK), (mirror - 0.99, HIGH, BACK + 0.2), wall, 0.002) + slab((mirror + 0.99, 0, BACK), (half, HIGH, BACK + 0.2), wall, 0.002)
        made += skirting(-half, mirror - 0.51, wall) + skirting(mirror + 0.51, half, wall) + mirrored(mirror, wall)
    for x in (-1, 1):
        inner, outer = x * SIDE, x * WIDE / 2
        made += slab((min(inner, outer), 0, FRONT), (max(inner, outer), HIGH, BACK), mix(wall, PARCHMENT, 0.25), 0.02)
        made += slab((min(inner - x * 0.02, outer), 0, FRONT - 0.06), (max(inner - x * 0.02, outer), HIGH + 0.02, FRONT + 0.08), PARCHMENT, 0.03)
    planks = 8
    for i in range(planks):
        z = FRONT - 0.1 + i * (BACK - FRONT + 0.1) / planks
        made += slab((-WIDE / 2, -0.1, z), (WIDE / 2, 0, z + (BACK - FRONT + 0.1) / planks - 0.008), shade(WOOD, (1.28, 1.36, 1.24)[i % 3]), 0.012)
    made += slab((-WIDE / 2, HIGH - 0.02, FRONT - 0.16), (WIDE / 2, HIGH + 0.26, BACK + 0.2), PARCHMENT, 0.05)
    for i in range(12):  # tiles
        made += ball((-WIDE / 2 + (i + 0.5) * WIDE / 12, HIGH + 0.27, FRONT - 0.1), (WIDE / 24, 0.13, 0.2), shade(CORAL, 0.96 if i % 2 else 1.04), 14)
    made += slab((-WIDE / 2, -0.36, FRONT - 0.16), (WIDE / 2, -0.08, BACK), shade(STONE, 0.96), 0.03)
    for i in range(10):
        made += slab((-WIDE / 2 + (i + 0.06) * WIDE / 10, -0.32, FRONT - 0.19), (-WIDE / 2 + (i + 0.94) * WIDE / 10, -0.12, FRONT - 0.1), shade(STONE, (1.06, 1.0, 1.1)[i % 3]), 0.05)
    made += slab((-WIDE / 2, -1.6, FRONT - 1.4), (WIDE / 2, -0.34, BACK), shade(LEAF, 0.9), 0.02)
    grass = random.Random(len(windows) + int(wall[0] * 99))
    for i in range(26):
        made += ball((grass.uniform(-WIDE / 2 + 0.1, WIDE / 2 - 0.1), -0.35, FRONT - grass.uniform(0.2, 0.34)), (0.12, grass.uniform(0.06, 0.13), 0.07), (LEAF, LEAF_DARK)[i % 2], 10)
    if rug is not None:
        x = (mirror or 0) / 2
        made += sum(moved(lathe([(high, 0.02, 0.01), (high - 0.001, 0.97 * wide, 0.97 * deep), (0, wide, deep)], paint, 40, 5), (x, 0, 0))
                    for wide, deep, high, paint in ((1.75, 0.86, 0.02, rug), (1.6, 0.75, 0.026, PARCHMENT), (1.5, 0.67, 0.032, rug)))
    return sum((window(x, 1.05) for x in windows), made)


def end_wall():
    """Closes the home at one side; what is seen beyond is the garden."""
    made = slab((0, -0.1, FRONT - 0.06), (0.18, HIGH + 0.02, BACK + 0.2), PARCHMENT, 0.03) + slab((-0.06, HIGH - 0.02, FRONT - 0.2), (0.34, HIGH + 0.26, BACK + 0.2), PARCHMENT, 0.06)
    return made + slab((0, -0.36, FRONT - 0.16), (0.24, -0.08, BACK), shade(STONE, 0.96), 0.03)


def garden(width=9.0):
    """Night hills and a lawn beside the house, from the origin to the right."""
    made = slab((0, -1.6, FRONT - 1.4), (width, -0.34, BACK + 4), shade(LEAF, 0.9), 0.02)
    for i, (far, colour, high) in enumerate(((3.6, mix(DUSK, NIGHT, 0.35), 1.7), (3.0, mix(LEAF_DARK, NIGHT, 0.45), 0.9))):
        made += sum(ball((x + i * 0.8, -0.6, far), (1.7, high + 0.35 * math.sin(3 * x + i), 0.3), colour, 20) for x in np.arange(0, width, 1.5))
    return made


# --- Furniture ---

def oil_lamp():
    """Hangs from its origin: a little clay lamp on three chains."""
    made = sum(tube([(0, 0, 0), (0.13 * math.cos(a), -0.56, 0.13 * math.sin(a))], [0.008, 0.008], BRONZE, 5, 2) for a in (0.5, 2.6, 4.7))
    made += lathe([(-0.55, 0.15, 0.15), (-0.58, 0.17, 0.17), (-0.65, 0.11, 0.11), (-0.67, 0.03, 0.03)], BRONZE, 18, 8)
    return made + ball((0, -0.51, 0), (0.045, 0.085, 0.045), SUN, 10) + ball((0, -0.53, -0.01), (0.026, 0.05, 0.04), WHITE, 8)


def plant(leaves=LEAF):
    made = lathe([(0.32, 0.2, 0.2), (0.28, 0.21, 0.21), (0.06, 0.14, 0.14), (0, 0.13, 0.13)], CORAL, 20) + ball((0, 0.31, 0), (0.17, 0.03, 0.17), LEATHER, 14)
    for i in range(11):
        a, out, high = i * 2.4, 0.16 + 0.11 * (i % 3), 0.86 - 0.1 * (i % 4)
        made += tube([(0, 0.3, 0), (0.5 * out * math.cos(a), 0.3 + 0.6 * high, 0.5 * out * math.sin(a)), (1.7 * out * math.cos(a), 0.3 + 0.75 * high, 1.7 * out * math.sin(a))],
                     [0.02, 0.065, 0.012], shade(leaves, (1, 0.86, 1.1)[i % 3]), 8, 9, 0.5)
    return made


def cushion(colour):
    return ball((0, 0.15, 0), (0.4, 0.15, 0.36), colour, 24) + ball((0, 0.29, 0), (0.035, 0.02, 0.035), GOLD, 8)


def picture_frame(wide=0.62, high=0.46):
    """Empty: its picture lies in the plane z = -0.02; the middle is the origin."""
    made = slab((-wide / 2, -high / 2, -0.015), (wide / 2, high / 2, 0.02), mix(PARCHMENT, SAND, 0.35), 0.01)
    for low, top in (((-wide / 2 - 0.05, -high / 2 - 0.05), (wide / 2 + 0.05, -high / 2)), ((-wide / 2 - 0.05, high / 2), (wide / 2 + 0.05, high / 2 + 0.05)),
                     ((-wide / 2 - 0.05, -high / 2 - 0.05), (-wide / 2, high / 2 + 0.05)), ((wide / 2, -high / 2 - 0.05), (wide / 2 + 0.05, high / 2 + 0.05))):
        made += slab((*low, -0.05), (*top, 0.02), WOOD, 0.02)
    return made


def chest():
    """Without its lid, which turns about the edge at (0, 0.36, 0.26)."""
    made = slab((-0.42, 0, -0.26), (0.42, 0.36, 0.26), WOOD, 0.04) + slab((-0.35, 0.34, -0.19), (0.35, 0.37, 0.19), shade(LEATHER, 0.6), 0.01)
    return made + sum(slab((x - 0.045, 0.0, -0.28), (x + 0.045, 0.365, 0.28), BRONZE, 0.02) for x in (-0.28, 0.28))


def chest_lid():
    def bow(x, out):
        angle = np.radians(np.linspace(0, 180, 11))
        return np.column_stack([np.full(11, x), 0.2 * out * np.sin(angle), -0.26 + 0.26 * out * np.cos(angle)])
    made = surface([bow(-0.42, 1), bow(0.42, 1)], shade(WOOD, 1.12), BONE, (True, True))
    made += moved(sum(surface([bow(x - 0.045, 1.07), bow(x + 0.045, 1.07)], BRONZE, BONE, (True, True)) for x in (-0.28, 0.28)), (0, -0.006, 0))
    return made + slab((-0.07, -0.07, -0.56), (0.07, 0.09, -0.48), GOLD, 0.03) + ball((0, 0.0, -0.56), (0.016, 0.026, 0.01), INK, 6)


def board():
    """For what one is good at: a framed board with a star."""
    made = slab((-0.95, 0, -0.03), (0.95, 1.15, 0.05), mix(TEAL, NIGHT, 0.35), 0.02)
    for low, top in (((-1.03, -0.08), (1.03, 0.02)), ((-1.03, 1.13), (1.03, 1.23)), ((-1.03, -0.08), (-0.93, 1.23)), ((0.93, -0.08), (1.03, 1.23))):
        made += slab((*low, -0.07), (*top, 0.06), WOOD, 0.03)
    return made


def star(size=0.2, thick=0.06, colour=GOLD):
    angle = np.radians(np.arange(90, 450, 36))
    out = [(size * (1 if i % 2 == 0 else 0.5) * math.cos(a), size * (1 if i % 2 == 0 else 0.5) * math.sin(a)) for i, a in enumerate(angle)]
    return plate(out[::-1], -thick / 2, -thick, colour)


def talent_plaque():
    """A card for the board, with places for five stars; its middle is the origin."""
    made = slab((-0.175, -0.25, -0.02), (0.175, 0.25, 0.02), shade(SAND, 0.9), 0.04) + slab((-0.16, -0.235, -0.026), (0.16, 0.235, 0.01), PARCHMENT, 0.035)
    angle = np.radians(np.arange(0, 360, 12))
    ground = np.column_stack([0.135 * np.cos(angle), 0.055 + 0.135 * np.sin(angle)])
    made += plate(ground, -0.026, 0.002, mix(SUN, PARCHMENT, 0.45))  # so thin that it stays round from afar, too
    return made + sum(moved(star(0.03, 0.004, mix(SAND, PARCHMENT, 0.2)), (x, -0.165, -0.027)) for x in (-0.12, -0.06, 0, 0.06, 0.12))


def tool_shelf():
    """Three boards for three tools each, at 0.78, 1.24 and 1.7; below them is a cupboard."""
    made = slab((-0.58, 0, 0.12), (0.58, 2.2, 0.18), mix(PARCHMENT, SUN, 0.35), 0.01) + slab((-0.54, 0.05, -0.16), (0.54, 0.74, 0.14), WOOD, 0.03)
    made += sum(slab((x - 0.035, 0, -0.2), (x + 0.035, 2.2, 0.18), WOOD, 0.02) for x in (-0.58, 0.58))
    made += sum(slab((-0.58, y - 0.05, -0.2), (0.58, y, 0.16), shade(WOOD, 1.15), 0.015) for y in (0.78, 1.24, 1.7)) + slab((-0.68, 2.16, -0.25), (0.68, 2.26, 0.2), shade(WOOD, 0.9), 0.04)
    for x in (-0.27, 0.27):
        made += slab((x - 0.23, 0.1, -0.19), (x + 0.23, 0.66, -0.14), mix(TEAL, WOOD, 0.2), 0.03) + ball((x * 0.3, 0.4, -0.2), 0.028, GOLD, 10)
    return made + sum(ball((x, 2.21, -0.25), (0.05, 0.05, 0.02), GOLD, 10) for x in (-0.5, 0, 0.5))


def wardrobe():
    made = slab((-0.7, 0.1, -0.3), (0.7, 1.95, 0.3), WOOD, 0.05) + slab((-0.78, 1.9, -0.37), (0.78, 2.05, 0.32), shade(WOOD, 0.9), 0.04)
    made += slab((-0.75, 0.05, -0.34), (0.75, 0.2, 0.32), shade(WOOD, 0.9), 0.03) + sum(ball((x, 0.04, z), 0.07, LEATHER, 8) for x in (-0.6, 0.6) for z in (-0.22, 0.2))
    for x in (-0.34, 0.34):
        made += slab((x - 0.31, 0.26, -0.33), (x + 0.31, 1.86, -0.28), shade(WOOD, 1.14), 0.02) + arch(x, 0.4, 0.42, 1.3, -0.325, shade(PLUM, 1.15), 0.02)
        made += ball((x * 0.2, 1.06, -0.35), 0.035, GOLD, 10)
    return made


def clothes_rail():
    made = sum(tube([(x, 0, 0), (x, 1.5, 0)], [0.035, 0.03], WOOD, 8) + tube([(x, 0.03, -0.22), (x, 0.03, 0.22)], [0.035, 0.035], LEATHER, 8) for x in (-0.62, 0.62))
    made += tube([(-0.68, 1.48, 0), (0.68, 1.48, 0)], [0.028, 0.028], WOOD, 8)
    for x, colour in ((-0.42, CORAL), (-0.14, TEAL), (0.14, GOLD), (0.42, PLUM)):
        tunic = lathe([(1.38, 0.03, 0.03), (1.33, 0.13, 0.05), (1.24, 0.12, 0.06), (0.98, 0.12, 0.07), (0.66, 0.17, 0.09)], colour, 14, 9)
        made += moved(tunic + tube([(0, 1.36, 0), (0, 1.47, 0)], [0.01, 0.01], INK, 5, 2), (x, 0, 0))
    return made


THINGS = {
    "RoomPeach": lambda: room(rgb("F3C9A0"), CORAL, (-2.15, 2.15)), "RoomTeal": lambda: room(rgb("A9D6CC"), TEAL, (-2.28, 2.26)),
    "RoomBlue": lambda: room(rgb("8FA6D8"), DUSK, (-2.1, 2.1)), "RoomPlum": lambda: room(rgb("CDB6E4"), PLUM, (), -0.79),
    "MirrorWall": lambda: mirror_wall(-0.79, rgb("CDB6E4")),
    "EndWall": end_wall, "Garden": garden, "OilLamp": oil_lamp, "Plant": plant, "CushionCoral": lambda: cushion(CORAL), "CushionTeal": lambda: cushion(TEAL),
    "PictureFrame": picture_frame, "Chest": chest, "ChestLid": chest_lid, "Board": board, "TalentPlaque": talent_plaque, "TalentStar": lambda: star(0.032, 0.014), "ToolShelf": tool_shelf, "Wardrobe": wardrobe,
    "ClothesRail": clothes_rail,
}

if __name__ == "__main__":
    for name in sys.argv[1:] or THINGS:
        write(f"Home/{name}", THINGS[name]())
