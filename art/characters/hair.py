"""Hairstyles: caps that follow the head, locks, braids and buns."""
import numpy as np

from head import on_head
from palette import CORAL, GOLD, HAIR, HAIR_DARK
from shapes import ball, blend, hoop, ramp, ring_of, round_curve, segments, surface, tube
import shapes

SWINGING = blend("Head", "Hair", ramp(1, 1.00, 0.78))  # what hangs lower swings more


def cap(hairline, thickness=0.030, colour=HAIR, bump=None):
    """Hair close to the head down to a hairline of (yaw, pitch) pairs; `bump(yaw, pitch)` adds volume."""
    around, rings = segments(44), max(7, round(15 * shapes.detail))
    yaws = np.linspace(0, 360, around, endpoint=False)
    edge = round_curve(hairline, yaws)
    grid = []
    for down in [*np.linspace(0.05, 0.96, rings), 0.992, 1.0]:
        pitch = 90 + (edge - 90) * down
        lift = thickness * (1 - down**8 * 0.25) if down < 0.995 else -0.012
        lift = np.full(around, lift)
        if bump and down < 0.995:
            lift = lift + bump(yaws, pitch) * min(1, (1 - down) * 6)
        grid.append(on_head(yaws, pitch, lift))
    made = surface(np.array(grid), colour, "Head", (True, False))
    made.points[-1] = on_head(0, 90, thickness + (bump(np.zeros(1), np.full(1, 90.0))[0] if bump else 0))
    return made


def lock(path, width, colour=HAIR, skin="Head", flat=0.6):
    """A tapered strand through (yaw, pitch, lift) places on the head."""
    path = np.array(path, float)
    places = on_head(path[:, 0], path[:, 1], path[:, 2])
    return tube(places, [width * 0.75, *[width] * (len(path) - 2), width * 0.18], colour, skin, 10, 9, flat=flat)


NAPE = [(122, -14), (145, -28), (180, -33), (215, -28), (238, -14)]
TEMPLES = [(60, 8), (72, 14), (88, 18), (104, 6), (256, 6), (272, 18), (288, 14), (300, 8)]  # the ears stay free


def over_ears(yaw, pitch):
    """The volume that hides them."""
    return 0.030 * np.exp(-((np.abs((yaw + 180) % 360 - 180) - 90) / 24)**2 - ((pitch - 2) / 24)**2)


def side_parting():
    fringe = [(-38, 16), (-15, 26), (8, 36), (22, 43), (38, 28)]
    quiff = lambda yaw, pitch: 0.020 * np.exp(-((((yaw + 180) % 360 - 180) + 10) / 45)**2 - ((pitch - 48) / 22)**2)
    made = cap(fringe + TEMPLES + NAPE, 0.028, bump=quiff)
    return made + lock([(0, 78, 0.02), (24, 74, 0.07), (48, 66, 0.085)], 0.022)


def tousled():
    made = cap([(-30, 26), (0, 31), (30, 26)] + TEMPLES + NAPE, 0.024)
    for yaw, pitch, turn in ((-34, 34, -16), (-12, 38, -8), (12, 38, 10), (34, 34, 18), (-62, 34, -20), (62, 34, 20)):
        made += lock([(yaw * 0.6, pitch + 36, 0.015), (yaw, pitch + 10, 0.050), (yaw + turn, pitch - 12, 0.030)], 0.050)
    for yaw in (100, 140, 180, 220, 260):
        made += lock([(yaw, 50, 0.012), (yaw, 15, 0.038), (yaw, -18, 0.050)], 0.056)
    return made + lock([(170, 80, 0.02), (178, 70, 0.085), (182, 54, 0.120)], 0.030)


def curls(low=-30, size=0.062):
    """A cloud of curls; `low` is how far down it reaches behind."""
    made = cap([(-30, 28), (0, 33), (30, 28)] + TEMPLES + NAPE, 0.025)
    golden = np.pi * (3 - np.sqrt(5))
    count = 74
    for index in range(count):
        pitch = np.degrees(np.arcsin(1 - 1.55 * (index + 0.5) / count))
        yaw = np.degrees(index * golden) % 360
        if pitch < round_curve([(0, 38), (45, 32), (80, 4), (110, low + 14), (180, low), (250, low + 14), (280, 4), (315, 32)], [yaw])[0]:
            continue
        grow = 1 + 0.14 * np.sin(index * 2.4)
        made += ball(on_head(yaw, pitch, 0.030), np.full(3, size * grow), HAIR if index % 3 else HAIR_DARK, "Head", 9)
    return made


def bowl():
    """Smooth and even all round, with a band."""
    made = cap([(-40, 20), (0, 22), (40, 20), (68, 0), (90, -22), (130, -34), (180, -38), (230, -34), (270, -22), (292, 0)], 0.034,
               bump=over_ears)
    yaws = np.linspace(0, 360, segments(40), endpoint=False)
    pitch = 37 - 14 * (1 - np.cos(np.radians(yaws))) / 2
    band = np.array([on_head(yaws, pitch + up, lift) for up, lift in ((3.6, 0.030), (3.0, 0.043), (-3.0, 0.043), (-3.6, 0.030))])
    return made + surface(band, GOLD, "Head")


def _curtain(low, width=0.30, colour=HAIR):
    """Hair that hangs behind, from the middle of the head down to `low`."""
    rows = [(1.10, 0.300, 0.16, -0.115), (0.98, 0.322, 0.150, -0.125), (0.84, 0.315, 0.120, -0.150), ((0.84 + low) / 2, width, 0.092,
         -0.162),
            (low + 0.03, width * 0.93, 0.074, -0.165), (low, width * 0.80, 0.045, -0.165)]
    return shapes.lathe(rows, colour, SWINGING, 28, 14)


def long_parted():
    fringe = [(-42, 15), (-18, 27), (6, 37), (20, 44), (38, 27)]
    sides = [(60, 2), (78, -14), (95, -30), (140, -34), (180, -36), (220, -34), (265, -30), (282, -14), (300, 2)]
    return cap(fringe + sides, 0.030, bump=over_ears) + _curtain(0.62)


def braids():
    made = cap([(-40, 18), (-18, 32), (0, 46), (18, 32), (40, 18)] + TEMPLES + NAPE, 0.028)
    braid = ball((0.318, 0.935, -0.045), (0.046, 0.046, 0.046), GOLD, "Head", 10)
    for step, size in enumerate((0.060, 0.058, 0.053, 0.046)):
        place = (0.330 - 0.012 * step, 0.868 - 0.072 * step, -0.045 + 0.006 * step)
        braid += ball(place, (size, size * 0.86, size), HAIR if step % 2 else HAIR_DARK, SWINGING, 12)
    braid += ball((0.288, 0.606, -0.022), (0.030, 0.016, 0.030), GOLD, SWINGING, 8)
    braid += ball((0.286, 0.572, -0.020), (0.034, 0.038, 0.034), HAIR, SWINGING, 10)
    return made + braid.both_sides()


def bun():
    made = cap([(-38, 24), (0, 36), (38, 24)] + TEMPLES + NAPE, 0.026)
    made += ball((0, 1.372, -0.075), (0.118, 0.098, 0.112), HAIR, "Head", 18)
    made += hoop(ring_of((0, 1.318, -0.072), 0.088, 0.088, 16), 0.020, CORAL, "Head", 8)
    return made + lock([(44, 40, 0.010), (60, 22, 0.026), (66, -4, 0.030)], 0.022).both_sides()


def ponytail():
    made = cap([(-42, 16), (-10, 24), (14, 33), (30, 38), (46, 22)] + TEMPLES + NAPE, 0.028)
    made += ball((0, 1.215, -0.300), (0.060, 0.060, 0.040), GOLD, "Head", 12, (30, 0, 0))
    tail = [(0, 1.225, -0.300), (0, 1.250, -0.395), (0, 1.130, -0.470), (0, 0.960, -0.440), (0, 0.830, -0.395)]
    swinging = blend("Head", "Hair", ramp(1, 1.24, 0.95))
    return made + tube(tail, [0.040, 0.082, 0.100, 0.080, 0.020], HAIR, swinging, 14, 14)


def spikes():
    """Straight up, as if it had just been washed."""
    made = cap([(-34, 27), (-12, 31), (10, 29), (34, 30)] + TEMPLES + NAPE, 0.024)
    for pitch, yaws, high in ((46, (-62, -31, 0, 31, 62), 0.115), (64, (-110, -48, -15, 18, 52, 112, 150, 210), 0.150), (82, (-60, 40, 180), 0.165)):
        for yaw in yaws:
            root, tip = on_head(yaw, pitch, 0.0), on_head(yaw * 0.92, pitch + 9, high)
            made += tube([root, (root + tip) / 2 + [0, 0.014, 0], tip], [0.100, 0.064, 0.010], HAIR, "Head", 10, 7, (None, "round"), 0.85)
    return made


def waves():
    """Down to the shoulders, parted in the middle."""
    fringe = [(-42, 12), (-22, 30), (0, 45), (22, 30), (42, 12)]
    sides = [(62, -4), (80, -18), (95, -30), (140, -34), (180, -36), (220, -34), (265, -30), (280, -18), (298, -4)]
    made = cap(fringe + sides, 0.032, bump=over_ears)
    for yaw, low in ((84, 0.735), (108, 0.715), (132, 0.705), (156, 0.700), (180, 0.700)):
        for side in (yaw, -yaw) if yaw < 180 else (yaw,):
            way = np.array([np.sin(np.radians(side)), 0, np.cos(np.radians(side))])
            rows = [(0.265, 1.06), (0.300, 0.94), (0.262, 0.83), (0.258, low + 0.03), (0.285, low)]
            path = [way * [out, 0, out * 0.82] + [0, height, -0.055] for out, height in rows]
            made += tube(path, [0.060, 0.078, 0.074, 0.056, 0.022], HAIR, SWINGING, 10, 9)
    return made


def rows(beads=False):
    """Fine plaits close to the head, from the forehead to the neck; with beads they hang down behind."""
    hairline = [(-34, 32), (0, 36), (34, 32)] + TEMPLES + NAPE
    made = cap(hairline, 0.012, HAIR_DARK)
    for slant in (-60, -40, -20, 0, 20, 40, 60):
        for turn in np.arange(30, 215, 9.5):  # over the top of the head, leaning to the side
            up, ahead = np.sin(np.radians(turn)), np.cos(np.radians(turn))
            way = np.array([up * np.sin(np.radians(slant)), up * np.cos(np.radians(slant)), ahead])
            yaw, pitch = np.degrees(np.arctan2(way[0], way[2])), np.degrees(np.arcsin(way[1]))
            if pitch > round_curve(hairline, [yaw])[0]:
                made += ball(on_head(yaw, pitch, 0.016), (0.034, 0.026, 0.034), HAIR, "Head", 8)
        if beads:
            x = 0.0031 * slant
            for step in range(5):
                made += ball((x * (1 + step * 0.06), 0.850 - 0.046 * step, -0.235 + 0.008 * step), np.full(3, 0.027), HAIR, SWINGING, 8)
            made += ball((x * 1.3, 0.618, -0.195), np.full(3, 0.026), GOLD if slant % 40 else CORAL, SWINGING, 8)
    return made


def knot():
    """Tied up on top of the head."""
    made = cap([(-38, 26), (0, 33), (38, 26)] + TEMPLES + NAPE, 0.022)
    made += ball((0, 1.352, -0.050), (0.078, 0.066, 0.078), HAIR, "Head", 14) + lock([(0, 86, 0.04), (150, 82, 0.125), (175, 72, 0.135)], 0.030)
    return made + hoop(ring_of((0, 1.322, -0.048), 0.060, 0.060, 14), 0.016, GOLD, "Head", 8)


def puffs():
    """Two clouds of curls, tied with ribbons."""
    made = cap([(-38, 24), (-16, 32), (0, 42), (16, 32), (38, 24)] + TEMPLES + NAPE, 0.022)
    middle = np.array([0.235, 1.285, -0.040])
    puff = ball(middle, np.full(3, 0.105), HAIR_DARK, "Head", 12)
    golden = np.pi * (3 - np.sqrt(5))
    for index in range(26):
        height, turn = 1 - 2 * (index + 0.5) / 26, index * golden
        way = np.array([np.sqrt(1 - height**2) * np.cos(turn), height, np.sqrt(1 - height**2) * np.sin(turn)])
        puff += ball(middle + way * 0.094, np.full(3, 0.048), HAIR if index % 3 else HAIR_DARK, "Head", 8)
    tie = middle * [0.80, 1, 1] - [0, 0.074, 0]
    return made + (puff + ball(tie, (0.070, 0.026, 0.070), CORAL, "Head", 12, (0, 0, -38))).both_sides()


# Mesh key: style. The order is that of the buttons, and the first one is what new players wear.
BOYS = {"HairA": side_parting, "HairB": tousled, "HairC": curls, "HairD": bowl, "HairE": spikes, "HairF": waves, "HairG": rows, "HairH": knot}
GIRLS = {"HairA": long_parted, "HairB": braids, "HairC": curls, "HairD": bun, "HairE": ponytail, "HairF": puffs,
         "HairG": lambda: rows(beads=True), "HairH": waves}
