"""The eight outfits. Each is a shell over the bare body: wider than the limb beneath, and moved by the same bones."""
import numpy as np

from body import ARM_SKIN, LEG_SKIN, foot, hand, on_arm, on_leg
from palette import (BRONZE, BRONZE_DARK, CLOTH, CLOTH_DARK, CLOTH_DEEP, CORAL, DUSK, GOLD, GOLD_DARK, INK, LEATHER, LEATHER_DARK, LINEN,
                     NIGHT, PARCHMENT, SAND, STONE, SUN, WHITE, WOOL, shade)
from shapes import ball, blend, hoop, lathe, ramp, surface, tube
import shapes


# --- What moves a garment ---

def torso(strength=0.72, top=0.40, bottom=0.24, wide=0.09):
    """Spine, hips, and for skirts the thighs: `strength` of them at the hem. Over `wide` the left thigh hands over to the right one."""
    trunk = blend("Hips", "Spine", ramp(1, 0.42, 0.53))
    thighs = blend("RightUpLeg", "LeftUpLeg", ramp(0, -wide, wide))
    return blend(trunk, thighs, lambda points: strength * ramp(1, top, bottom)(points))


TRUNK = torso(0)
LONG = torso(0.62, 0.42, 0.20, 0.20)  # robes down to the shins


# --- Pieces ---

# What a garment follows: height, half width, half depth.
FORM = np.array([(0.738, 0.070, 0.064), (0.724, 0.100, 0.078), (0.690, 0.144, 0.098), (0.610, 0.156, 0.116), (0.500, 0.163, 0.126), (0.420,
     0.180, 0.142),
                 (0.340, 0.205, 0.163), (0.275, 0.222, 0.178), (0.085, 0.262, 0.214)])


def girth(height):
    return tuple(np.interp(height, FORM[::-1, 0], FORM[::-1, i]) for i in (1, 2))


def around_torso(yaw, height, out=0.0):
    """A place on the form, `out` off its surface."""
    rx, rz = girth(height)
    return np.array([(rx + out) * np.sin(np.radians(yaw)), height, (rz + out) * np.cos(np.radians(yaw))])


def yaw_of(points):
    """Where places lie round the form, as around_torso takes it: 0 in front, 90 at the left side."""
    rx, rz = girth(points[:, 1])
    return np.degrees(np.arctan2(points[:, 0] / rx, points[:, 2] / rz))


def shell(top, bottom, out, paint, skin=None, around=28, rings=10, cuts=(), lining=None, flare=1.0):
    """A layer that follows the form between two heights; it widens by `flare` towards its lower end."""
    heights = np.linspace(top, bottom, 9)
    growth = 1 + (flare - 1) * np.clip((heights - 0.45) / (bottom - 0.45), 0, 1) if bottom < 0.45 else np.ones(9)
    outline = [(y, girth(y)[0] * g + out, girth(y)[1] * g + out) for y, g in zip(heights, growth)]
    return lathe(outline, paint, skin or TRUNK, around, rings, (top > 0.73, False), cuts, lining)


def tunic(hem=0.275, flare=1.0, paint=CLOTH, skin=None, cuts=()):
    return shell(0.738, hem, 0, paint, skin or torso(), 32, 20, cuts, shade(CLOTH, 0.55), flare)


def sleeve(end=0.62, width=0.060, cuff=0.066, paint=CLOTH, inside=0.8):
    """Hardly darker inside: it is seen round the hand."""
    path = [on_arm(way) for way in np.linspace(-0.02, end, 4)]
    edge = paint(path[-1][None])[0] if callable(paint) else paint
    return tube(path, [0.052, width * 0.97, width, cuff], paint, ARM_SKIN, 16, 10, ("round", None), lining=shade(edge, inside)).both_sides()


def belt(height, colour, wide=0.030, out=0.010):
    rx, rz = girth(height)
    rows = [(height + up * wide, rx + out + grow, rz + out + grow) for up, grow in ((0.50, -0.014), (0.38, 0), (-0.38, 0.003), (-0.50,
         -0.011))]
    return lathe(rows, colour, TRUNK, 32, 5, (False, False))


def shoes(colour, high=None, size=1.16, cuff=None):
    """Slippers, or boots up to `high` (0 hip, 1 ankle)."""
    made = foot(colour, size)
    if high is not None:
        made += tube([on_leg(way) for way in np.linspace(high, 1.0, 3)], [0.064, 0.060, 0.056], colour, LEG_SKIN, 14, 7, (None, None),
                     lining=None)
        if cuff is not None:
            made += ring(on_leg(high), 0.060, 0.013, cuff, LEG_SKIN)
    return made.both_sides()


def layers(colours, start, end, narrow, wide):
    """Plates over each other round the upper arm, each a little wider than the one above."""
    edges = np.linspace(start, end, len(colours) + 1)
    made = ball(on_arm(start + 0.03), np.array([narrow, 0.040, narrow]) * 0.98, colours[0], "LeftArm", 16, (0, 0, 16))
    for index, colour in enumerate(colours):
        size = narrow + (wide - narrow) * index / (len(colours) - 1)
        path = [on_arm(edges[index] - 0.02), on_arm(edges[index + 1])]
        made += tube(path, [size * 0.94, size], colour, "LeftArm", 16, 4, (None, None), lining=shade(colour, 0.6))
    return made


def ring(centre, radius, thickness, colour, skin):
    """A level ring; `radius` may be (half width, half depth)."""
    rx, rz = np.broadcast_to(radius, 2)
    return hoop(shapes.ring_of(centre, rx, rz, shapes.segments(20)), thickness, colour, skin, 8)


def trousers(end=0.92, width=0.068, colour=CLOTH, cuff=0.066):
    leg = tube([on_leg(way) for way in np.linspace(-0.05, end, 4)], [0.080, 0.076, width, cuff], colour, LEG_SKIN, 16, 10, ("round", None),
               1.16,
               shade(CLOTH, 0.55))
    seat = lathe([(0.50, 0.150, 0.115), (0.42, 0.160, 0.122), (0.36, 0.154, 0.112), (0.326, 0.138, 0.092)], colour, torso(0.35, 0.36,
         0.28), 28, 9)
    return seat + leg.both_sides()


def band(path, width, colour, skin=TRUNK, thickness=0.010):
    """A flat strap over the torso through (x, y, z) places, facing outwards."""
    rows = shapes.curve(path, 22)
    out = rows * [1, 0, 1]
    out /= np.linalg.norm(out, axis=1, keepdims=True)
    ways = np.gradient(rows, axis=0)
    across = np.cross(ways, out)
    across /= np.linalg.norm(across, axis=1, keepdims=True)
    lift = out * thickness
    grid = np.array([rows + across * width / 2 - lift, rows + across * width / 2 + lift * 0.6, rows + lift,
                     rows - across * width / 2 + lift * 0.6,
                     rows - across * width / 2 - lift]).transpose(1, 0, 2)
    return surface(grid, colour, skin)


def sash(colour, width=0.070, out=0.008, low=0.44, side=1):
    """From one shoulder to the other hip, front and back."""
    places = [(-90, low), (-55, low + 0.05), (-20, 0.56), (20, 0.64), (50, 0.695), (90, 0.722), (130, 0.695), (165, 0.62), (205, 0.53),
              (240, low + 0.03), (270, low)]
    return band([around_torso(yaw * side, height, out) for yaw, height in places], width, colour)


def cape(colour, inside, low=0.20, width=0.20):
    """Hangs from the shoulders behind, free to swing."""
    rows = [(0.705, 0.115, -0.088), (0.66, 0.150, -0.128), (0.52, width * 0.92, -0.168), (0.36, width * 1.05, -0.200), (low, width * 1.15,
         -0.225)]
    outer = []
    for y, half, z in shapes.curve(rows, 9):
        angle = np.linspace(-1, 1, shapes.segments(16) + 1)
        outer.append(np.stack([half * np.sin(angle * 1.25), np.full_like(angle, y), z + 0.075 * (1 - np.cos(angle * 1.35))], axis=1))
    outer = np.array(outer)
    skin = blend("Spine", "Cape", ramp(1, 0.69, 0.58))
    inner = outer + [0, 0, 0.012]
    middle = lambda grid: np.concatenate([grid[0], grid[1:, -1], grid[-1, -2::-1], grid[-2:0:-1, 0]])
    made = surface(outer, colour, skin, closed=False)
    made.faces = _towards(made, (0, 0, -1))
    lining = surface(inner, inside, skin, closed=False)
    lining.faces = _towards(lining, (0, 0, 1))
    rim = surface(np.array([middle(outer), middle(inner)]), colour, skin)
    return made + lining + rim


def _towards(shape, way):
    a, b, c = (shape.points[shape.faces[:, i]] for i in range(3))
    return shape.faces if (np.cross(b - a, c - a) @ np.array(way, float)).sum() > 0 else shape.faces[:, ::-1]


def stripes(colours, axis=1, width=0.05, start=0.0):
    colours = np.array(colours)
    return lambda points: colours[np.floor((points[:, axis] - start) / width).astype(int) % len(colours)]


# --- Outfits ---

def simple_tunic():
    """A: the tunic of the first day, with a golden belt."""
    neck = ring((0, 0.722, 0), 0.080, 0.013, GOLD, TRUNK)
    return tunic() + sleeve() + belt(0.475, GOLD) + neck + shoes(LEATHER)


def coat():
    """B: a long coat of stripes over a light shirt, with a sash."""
    def striped(points):
        yaw = yaw_of(points)
        made = np.array([CLOTH, CLOTH_DEEP])[np.floor(yaw / 22.5).astype(int) % 2]
        made[np.abs(yaw) < 11.25] = PARCHMENT
        return made
    cuffs = lambda points: np.where((points[:, 1:2] < on_arm(0.84)[1]), GOLD, CLOTH)
    made = tunic(0.165, 1.04, striped, LONG)
    return made + sleeve(0.95, 0.062, 0.078, cuffs) + belt(0.475, CORAL, 0.050) + shoes(LEATHER_DARK)


def shepherd():
    """C: a woolly vest, rolled-up trousers and a bag."""
    vest = shell(0.716, 0.430, 0.014, WOOL, lining=shade(WOOL, 0.7))
    for index in range(64):
        yaw, row = index * 222.5 % 360, index / 64
        if abs((yaw + 180) % 360 - 180) > 16:
            vest += ball(around_torso(yaw, 0.440 + 0.24 * row, 0.014), np.full(3, 0.026), WOOL, TRUNK, 7)
    front = band([around_torso(0, y, 0.021) for y in (0.435, 0.52, 0.60, 0.68, 0.712)], 0.062, CLOTH, thickness=0.008)
    bag = ball(around_torso(-48, 0.395, 0.042), (0.062, 0.056, 0.034), LEATHER, "Hips", 14, (0, -48, 0))
    bag += ball(around_torso(-48, 0.416, 0.052), (0.058, 0.036, 0.030), LEATHER_DARK, "Hips", 12, (0, -48, 0))
    bag += ball(around_torso(-48, 0.392, 0.082), (0.010, 0.010, 0.008), GOLD, "Hips", 7)
    return (trousers(0.62, cuff=0.076) + vest + front + sleeve(0.55) + sash(LEATHER, 0.026, 0.040, 0.44) + bag + shoes(LEATHER))


def gladiator():
    """A shining breastplate, a skirt of strips, and a cape."""
    plate = shell(0.700, 0.462, 0.013, BRONZE, lining=BRONZE_DARK)
    sun = ball(around_torso(0, 0.598, 0.014), (0.040, 0.040, 0.016), GOLD, TRUNK, 14, (-8, 0, 0))
    for turn in range(0, 360, 45):
        ray = np.array([np.sin(np.radians(turn)), np.cos(np.radians(turn)), 0]) * 0.056
        sun += ball(around_torso(0, 0.598, 0.012) + ray, (0.010, 0.010, 0.010), GOLD, TRUNK, 7)
    straps = band([around_torso(yaw, y, 0.026) for yaw, y in ((42, 0.60), (46, 0.66), (58, 0.71))], 0.034, LEATHER).both_sides()
    made = tunic(0.285, 1.0, CLOTH) + plate + sun + straps + belt(0.450, LEATHER, 0.038, 0.020)
    for yaw in range(0, 360, 30):
        strip = band([around_torso(yaw, y, 0.012) for y in (0.445, 0.40, 0.35, 0.300)], 0.060, LEATHER, torso(), 0.009)
        made += strip + ball(around_torso(yaw, 0.312, 0.024), (0.014, 0.014, 0.014), GOLD, torso(), 7)
    guard = layers([BRONZE, GOLD_DARK, BRONZE, GOLD_DARK], -0.06, 0.36, 0.070, 0.088)
    bracer = tube([on_arm(w) for w in (0.66, 0.8, 0.95)], [0.050, 0.049, 0.047], LEATHER, ARM_SKIN, 12, 5)
    greave = tube([on_leg(w) for w in (0.60, 0.8, 0.95)], [0.061, 0.060, 0.054], BRONZE, LEG_SKIN, 12, 5)
    return made + (guard + bracer + greave).both_sides() + shoes(LEATHER_DARK) + cape(CLOTH, CLOTH_DARK, 0.22)


def samurai():
    """Layered plates held by cords, wide trousers and a crossed collar."""
    rows = lambda points: np.array([CLOTH, CLOTH_DEEP, GOLD])[np.digitize((0.70 - points[:, 1]) % 0.062, [0.044, 0.054])]
    lines = [0.70 - 0.062 * i - cut for i in range(5) for cut in (0.0, 0.044, 0.054)]
    plate = shell(0.695, 0.480, 0.012, rows, cuts=lines, lining=CLOTH_DEEP)
    collar = lambda side: band([around_torso(yaw * side, y, 0.014) for yaw, y in ((100, 0.722), (60, 0.715), (25, 0.690), (-2, 0.645),
         (-14, 0.60))], 0.036, PARCHMENT, thickness=0.010)
    made = tunic(0.40, 1.0, CLOTH_DARK) + plate + collar(-1) + collar(1) + belt(0.475, NIGHT, 0.052, 0.018)
    for yaw in (-62, 0, 62, 180, 122, -122):  # hanging plates
        made += band([around_torso(yaw, y, 0.026) for y in (0.455, 0.41, 0.36, 0.315)], 0.120, rows, torso(0.6), 0.010)
    wide = tube([on_leg(w) for w in (-0.05, 0.3, 0.6, 0.86)], [0.080, 0.084, 0.088, 0.096], NIGHT, LEG_SKIN, 16, 9, ("round", None),
                lining=INK)
    guard = layers([CLOTH, GOLD, CLOTH_DEEP, GOLD, CLOTH, GOLD], -0.04, 0.52, 0.072, 0.094)
    return made + (wide + guard).both_sides() + sleeve(0.90, 0.058, 0.060, NIGHT) + shoes(INK)


def action():
    """A hero's suit: star, belt with pockets, gloves, boots and a short cape."""
    suit = shell(0.738, 0.430, 0, CLOTH, rings=14, lining=CLOTH_DEEP, flare=0.94)
    collar = ring((0, 0.726, 0), 0.076, 0.017, GOLD, TRUNK)
    badge = ball(around_torso(0, 0.598, -0.004), (0.068, 0.062, 0.018), PARCHMENT, TRUNK, 16, (-7, 0, 0))
    pockets = sum(ball(around_torso(yaw, 0.452, 0.020), (0.026, 0.028, 0.018), GOLD_DARK, TRUNK, 8, (0, yaw, 0)) for yaw in (-50, 50, -95,
         95))
    buckle = ball(around_torso(0, 0.452, 0.014), (0.034, 0.026, 0.014), SUN, TRUNK, 10)
    glove = tube([on_arm(w) for w in (0.62, 0.8, 0.98)], [0.060, 0.050, 0.046], WHITE, ARM_SKIN, 14, 5, (None, None),
                 lining=STONE) + hand(WHITE, 1.16)
    return (suit + trousers(0.60, 0.062, CLOTH_DARK, 0.054) + sleeve(0.66, 0.056, 0.056) + collar + badge + star(0.598) + belt(0.452, GOLD,
         0.038, 0.006) + pockets + buckle +
            glove.both_sides() + shoes(WHITE, 0.56, 1.2, GOLD) + cape(CLOTH_DEEP, CLOTH_DARK, 0.27, 0.18))


def star(height, size=0.050, colour=CORAL):
    angle = np.linspace(0, 2 * np.pi, 10, endpoint=False)
    reach = np.where(np.arange(10) % 2, 0.48, 1) * size
    middle = around_torso(0, height, 0.024)
    rim = np.stack([reach * np.sin(angle), reach * np.cos(angle), -0.010 - 0 * angle], axis=1) + middle
    made = surface(np.array([rim, (rim - middle) * [0.5, 0.5, 0] + middle]), colour, TRUNK, (False, True))
    made.faces = _towards(made, (0, 0, 1))
    return made


def nomad():
    """Layers against sun and sand: a long robe, an open cloak, a big scarf."""
    robe = tunic(0.150, 1.06, lambda p: np.where(p[:, 1:2] < 0.205, SAND, LINEN), LONG, cuts=(0.205,))
    def cloak_paint(points):
        return np.where((np.abs(((points[:, 1] - 0.19) / 0.03)) < 0.5)[:, None], GOLD, CLOTH)
    angle = np.radians(np.linspace(38, 322, shapes.segments(34) + 1))
    heights = sorted([*np.linspace(0.722, 0.172, 14), 0.205, 0.175], reverse=True)
    rows = np.array([(y, girth(y)[0] * 1.03 + 0.010, girth(y)[1] * 1.03 + 0.012) for y in heights])
    grid = np.array([np.stack([rx * np.sin(angle), np.full_like(angle, y), rz * np.cos(angle)], axis=1) for y, rx, rz in rows])
    skin = LONG
    cloak = surface(grid, cloak_paint, skin, closed=False)
    inside = surface(grid * [0.955, 1, 0.945], CLOTH_DEEP, skin, closed=False, inward=True)
    edge = lambda g: np.concatenate([g[0], g[1:, -1], g[-1, -2::-1], g[-2:0:-1, 0]])
    rim = surface(np.array([edge(grid), edge(grid * [0.955, 1, 0.945])]), CLOTH_DARK, skin)
    scarf = ring((0, 0.725, 0.004), 0.094, 0.036, CORAL, TRUNK) + ring((0, 0.700, 0.010), 0.108, 0.030, shade(CORAL, 0.88), TRUNK)
    tail = tube([(0.06, 0.70, 0.105), (0.075, 0.62, 0.140), (0.080, 0.52, 0.146)], [0.030, 0.034, 0.030], CORAL, TRUNK, 10, 7, flat=0.5)
    return robe + cloak + inside + rim + scarf + tail + belt(0.475, LEATHER, 0.036, 0.008) + sleeve(0.95, 0.064, 0.084,
         CLOTH) + shoes(LEATHER)


def highlander():
    """A pleated kilt in checks, a plaid over the shoulder, long socks."""
    def tartan(points):
        yaw = yaw_of(points) % 30
        height = (points[:, 1] - 0.25) % 0.062
        dark = (yaw < 11.25).astype(int) + (height < 0.024).astype(int)
        made = np.array([CLOTH, shade(CLOTH, 0.72), shade(CLOTH, 0.50)])[dark]
        made[(yaw > 18) & (yaw < 22.6)] = GOLD
        return made
    kilt = shell(0.462, 0.262, 0.010, tartan, torso(), 96, 9, [0.25 + 0.062 * i + c for i in range(4) for c in (0, 0.024)], CLOTH_DEEP)
    shirt = tunic(0.42, 1.0, PARCHMENT)
    vest = shell(0.712, 0.462, 0.009, DUSK, lining=NIGHT)
    plaid = sash(lambda p: np.where(((p[:, 1] * 26) % 1 < 0.3)[:, None], GOLD, np.where(((p[:, 1] * 26) % 1 < 0.65)[:, None], CLOTH,
         shade(CLOTH, 0.6))), 0.088, 0.018, 0.47)
    brooch = ball(around_torso(52, 0.690, 0.030), (0.024, 0.024, 0.014), GOLD, TRUNK, 10, (-30, 52, 0))
    pouch = ball((0, 0.360, 0.182), (0.044, 0.048, 0.024), WOOL, torso(0.3), 12) + ball((0, 0.392, 0.190), (0.042, 0.022, 0.020), LEATHER,
         torso(0.3), 12)
    sock = tube([on_leg(w) for w in (0.58, 0.8, 1.0)], [0.060, 0.057, 0.052], PARCHMENT, LEG_SKIN, 12, 6) + ring(on_leg(0.60), 0.058,
         0.013, CLOTH, LEG_SKIN)
    return (kilt + shirt + vest + plaid + brooch + pouch + belt(0.462, LEATHER_DARK, 0.036, 0.018) + sleeve(0.90, 0.060, 0.062,
         PARCHMENT) + sock.both_sides() + shoes(INK))


# Mesh key: outfit. The order is that of the buttons.
OUTFITS = {"A": simple_tunic, "B": coat, "C": shepherd, "Gladiator": gladiator, "Samurai": samurai, "Action": action, "Nomad": nomad,
           "Highlander": highlander}
