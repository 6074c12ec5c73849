"""The people of the streets. Their colours stay as they are written here."""
import numpy as np

import hair
import outfits
import shapes
from body import body, on_arm
from head import facing_out, head, on_head
from hair import NAPE, TEMPLES, cap
from outfits import LONG, around_torso, band, belt, shell, shoes, sleeve, stripes, torso, tunic
from palette import CLOTH, CORAL, DUSK, GOLD, LEAF, LEATHER, LINEN, PARCHMENT, PLUM, SAND, SKINS, TEAL, rgb, shade
from shapes import ball, hoop, lathe, surface, tube

BLACK, BROWN, AUBURN, GREY = rgb("2E1D18"), rgb("5A3A28"), rgb("9A5530"), rgb("B9B0A6")
WINE, OCHRE, SKY, MOSS = rgb("A8485A"), rgb("E0A040"), rgb("7FB2D0"), rgb("8A9A5B")


def dyed(make, colour):
    """A tinted shape in one colour for good."""
    def made():
        shape = make()
        tint = shape.colours[:, 3:]
        shape.colours = np.hstack([shape.colours[:, :3] * (1 - tint + tint * colour[:3]), 0 * tint])
        return shape
    return made


def person(skin, girl=False, grown=True):
    return lambda: head(skin, girl, grown) + body(skin)


def faces(girl=False, grown=True):
    return {"Skin_" + name: person(skin, girl, grown) for name, skin in SKINS.items()}


# --- What they wear ---

def long_robe(trim=GOLD, hem=0.085):
    edge = hem + 0.035
    robe = tunic(hem, 1.05, lambda p: np.where(p[:, 1:2] < edge, trim, CLOTH), LONG, cuts=(edge,))
    cuffs = lambda p: np.where(p[:, 1:2] < on_arm(0.86)[1], trim, CLOTH)
    return robe + sleeve(0.98, 0.062, 0.080, cuffs) + shoes(LEATHER)


def robe_with_shawl():
    shawl = shell(0.730, 0.560, 0.012, LINEN, "Spine", lining=shade(LINEN, 0.7), flare=1)
    return long_robe(LINEN) + shawl + belt(0.460, LINEN, 0.040)


def robe_with_mantle():
    mantle = outfits.sash(SAND, 0.105, 0.016, 0.42)
    return long_robe(SAND) + mantle + belt(0.475, LEATHER, 0.034)


def work_clothes():
    apron = band([around_torso(0, y, 0.016) for y in (0.60, 0.50, 0.40, 0.30, 0.235)], 0.190, LINEN, torso(0.75), 0.006)
    return tunic(0.215, 1.0) + sleeve(0.60) + apron + belt(0.475, LEATHER, 0.030, 0.032) + shoes(LEATHER)


def striped_robe():
    made = tunic(0.10, 1.04, stripes([CLOTH, shade(CLOTH, 0.74)], 1, 0.052), LONG, cuts=[0.052 * i for i in range(2, 14)])
    return made + sleeve(0.95, 0.062, 0.074) + belt(0.475, PARCHMENT, 0.044) + shoes(LEATHER)


# --- What they wear on their heads ---

def veil(colour):
    """A cloth over head and shoulders that leaves the face free."""
    def made():
        fringe = [(-34, 24), (0, 33), (34, 24), (58, 2), (72, -24), (100, -36), (180, -40), (260, -36), (288, -24), (302, 2)]
        cloth = cap(fringe, 0.036, colour, hair.over_ears)
        fall = lathe([(1.04, 0.300, 0.150, -0.130), (0.90, 0.320, 0.150, -0.115), (0.76, 0.262, 0.120, -0.110), (0.60, 0.230, 0.075,
             -0.135), (0.54, 0.215, 0.050, -0.140)],
                     colour, hair.SWINGING, 26, 11)
        locks = cap([(-30, 22), (0, 28), (30, 22), (60, 6), (90, 10), (180, 20), (270, 10), (300, 6)], 0.012, BROWN)
        return cloth + fall + locks
    return made


def turban(colour):
    def made():
        shape = cap([(-35, 27), (0, 30), (35, 27)] + TEMPLES + NAPE, 0.012, BLACK)
        for pitch, thick, factor in ((33, 0.052, 1.0), (47, 0.055, 0.93), (61, 0.052, 1.0)):
            yaws = np.linspace(0, 360, shapes.segments(26), endpoint=False)
            shape += hoop(on_head(yaws, pitch + 5 * np.sin(np.radians(yaws + pitch * 3)), 0.012), thick, shade(colour, factor), "Head", 9)
        return shape + ball((0, 1.325, 0), (0.150, 0.050, 0.150), shade(colour, 0.95), "Head", 14)
    return made


def headcloth(colour, cord):
    """Held by a cord, falling to the shoulders."""
    def made():
        cloth = veil(colour)()
        yaws = np.linspace(0, 360, shapes.segments(26), endpoint=False)
        return cloth + hoop(on_head(yaws, 42 - 10 * (1 - np.cos(np.radians(yaws))) / 2, 0.042), 0.017, cord, "Head", 8)
    return made


def beard(colour, long=0.0):
    """Round cheeks and chin, the smile stays free."""
    yaws = np.linspace(-84, 84, shapes.segments(22) + 1)
    top = np.interp(np.abs(yaws), [0, 14, 30, 60, 84], [-28, -27, -26, -16, 0])
    low = np.interp(np.abs(yaws), [0, 40, 84], [-78, -66, -14])
    grid = []
    for down, lift in ((0, -0.010), (0.03, 0.014), (0.30, 0.030), (0.60, 0.036), (0.90, 0.024), (1.0, -0.010)):
        row = on_head(yaws, top + (low - top) * down, lift * np.cos(np.radians(yaws * 0.7)))
        row[:, 1] -= long * np.sin(np.pi * min(1, down * 1.3) * 0.7) * np.cos(np.radians(yaws))**2 * (down > 0.1)
        grid.append(row)
    chin = facing_out(surface(np.array(grid), colour, "Head", closed=False))
    moustache = tube(on_head(np.array([3, 11, 20]), np.array([-12.5, -13.2, -17.5]), 0.006), [0.014, 0.014, 0.005], colour, "Head", 8, 6)
    return chin + moustache.both_sides()


def bearded(style, colour, long=0.0):
    return lambda: style() + beard(colour, long)


def woman():
    return {"person": faces(girl=True),
            "clothes": {"Teal": dyed(robe_with_shawl, TEAL), "Wine": dyed(robe_with_shawl, WINE), "Plum": dyed(striped_robe, PLUM),
                             "Ochre": dyed(work_clothes, OCHRE), "Sky": dyed(long_robe, SKY)},
            "hair": {"Veil_Linen": veil(PARCHMENT), "Veil_Coral": veil(CORAL), "Bun": dyed(hair.bun, BROWN), "Long": dyed(hair.long_parted,
                 BLACK), "Veil_Dusk": veil(DUSK)}}


def man():
    short = dyed(hair.side_parting, BROWN)
    return {"person": faces(),
            "clothes": {"Leaf": dyed(robe_with_mantle, LEAF), "Dusk": dyed(striped_robe, DUSK), "Wine": dyed(work_clothes, WINE),
                             "Sand": dyed(robe_with_mantle, rgb("B9835A")), "Moss": dyed(work_clothes, MOSS)},
            "hair": {"Short_Beard": bearded(short, BROWN), "Turban": bearded(turban(PARCHMENT), BLACK),
                     "Headcloth": bearded(headcloth(LINEN, CORAL), BROWN),
                          "Old": bearded(dyed(hair.side_parting, GREY), GREY, 0.09), "Curls": dyed(hair.curls, BLACK)}}


def child():
    return {"person": faces(grown=False),
            "clothes": {"Sky": dyed(outfits.simple_tunic, SKY), "Coral": dyed(outfits.simple_tunic, CORAL), "Leaf": dyed(outfits.shepherd,
                 LEAF), "Plum": dyed(striped_robe, PLUM)},
            "hair": {"Tousled": dyed(hair.tousled, AUBURN), "Curls": dyed(hair.curls, BLACK), "Braids": dyed(hair.braids, BROWN),
                     "Parting": dyed(hair.side_parting, BLACK)}}


# --- Jesus: a man like the others, in a plain long robe and a mantle ---

UNDYED, MANTLE = rgb("F6E9CF"), rgb("B9654F")


def plain_robe_and_mantle():
    robe = tunic(0.085, 1.05, CLOTH, LONG) + sleeve(0.98, 0.062, 0.080, inside=0.97) + belt(0.470, shade(CLOTH, 0.84), 0.034)
    mantle = outfits.sash(MANTLE, 0.170, 0.036, 0.46) + outfits.cape(MANTLE, shade(MANTLE, 0.8), 0.14, 0.185)
    return robe + mantle + shoes(LEATHER)


def to_the_shoulders():
    """Parted in the middle."""
    sides = [(60, 2), (78, -14), (95, -26), (140, -32), (180, -34), (220, -32), (265, -26), (282, -14), (300, 2)]
    fall = lathe([(1.08, 0.285, 0.15, -0.110), (0.96, 0.300, 0.140, -0.120), (0.84, 0.272, 0.115, -0.140), (0.74, 0.232, 0.085, -0.150),
                  (0.70, 0.200, 0.050, -0.150)], hair.HAIR, hair.SWINGING, 26, 11)
    return cap([(-40, 17), (-18, 33), (0, 45), (18, 33), (40, 17)] + sides, 0.026, bump=hair.over_ears) + fall


def jesus():
    """One look only, so that he is known again in every story."""
    return {"person": {"Skin": person(SKINS["Bronze"])}, "clothes": {"Robe": dyed(plain_robe_and_mantle, UNDYED)},
            "hair": {"Long": bearded(dyed(to_the_shoulders, BROWN), BROWN)}}


# --- God's angels: bright from head to foot ---

LIGHT, FEATHER = rgb("FFFBEF"), rgb("FFF1CF")


def wings():
    """Feathers side by side on an arm that goes up and out from the shoulder; the outer ones are the longest."""
    arm = np.array([(0.07, 0.66), (0.20, 0.84), (0.36, 0.94), (0.50, 0.96)])
    right = tube([(x, y, -0.180) for x, y in arm], [0.075, 0.070, 0.060, 0.050], LIGHT, "Spine", 10, 7, flat=0.5)
    for number, along in enumerate(np.linspace(3, 0.15, 6)):
        root = [np.interp(along, range(4), arm[:, side]) for side in (0, 1)]
        long, degrees = 0.27 - 0.018 * number, 38 - 7.5 * number
        way = np.array([np.sin(np.radians(degrees)), -np.cos(np.radians(degrees))])
        right += ball((*(root + way * long * 0.85), -0.185 - 0.022 * (number % 2)), (0.088, long, 0.022), (LIGHT, FEATHER)[number % 2], "Spine", 12, (0, 0, degrees))
    return right.both_sides()


def angel():
    robe = dyed(lambda: long_robe(GOLD) + belt(0.475, GOLD, 0.036), LIGHT)
    return {"person": {"Skin": person(SKINS["Olive"])}, "clothes": {"Light": lambda: robe() + wings()}, "hair": {"Golden": dyed(to_the_shoulders, rgb("E8B860"))}}


# --- Romans: an officer and his soldiers ---

RED, FACE_FREE = rgb("C9503F"), [(-44, 30), (0, 33), (44, 30), (62, 8), (70, -30), (86, -34), (100, -12), (140, -30), (180, -33), (220, -30), (260, -12), (274, -34), (290, -30), (298, 8)]


def strips(count=12):
    """Of leather, over the hem of the tunic."""
    made = shapes.Shape()
    for yaw in np.linspace(0, 360, count, endpoint=False):
        made += band([around_torso(yaw, y, 0.012) for y in (0.445, 0.40, 0.35, 0.305)], 0.062, LEATHER, torso(), 0.009)
        made += ball(around_torso(yaw, 0.318, 0.024), (0.015, 0.015, 0.012), GOLD, torso(), 7)
    return made


def armour(plates, cloak):
    """A red tunic below a shirt of plates."""
    rows = lambda p: np.where(((0.70 - p[:, 1:2]) % 0.058) < 0.046, plates, shade(plates, 0.72))
    shirt = shell(0.704, 0.455, 0.014, rows, cuts=[0.70 - 0.058 * i - cut for i in range(5) for cut in (0.0, 0.046)], lining=shade(plates, 0.6))
    guards = outfits.layers([plates, shade(plates, 0.85), plates], -0.06, 0.30, 0.070, 0.086).both_sides()
    made = tunic(0.262, 1.02, RED) + sleeve(0.58, paint=RED) + shirt + guards + strips() + belt(0.458, LEATHER, 0.036, 0.022) + shoes(LEATHER)
    return made + outfits.cape(RED, shade(RED, 0.75), 0.20) if cloak else made


def helmet(metal, crest=None):
    """It leaves the face free; an officer is known by the crest."""
    made = cap(FACE_FREE, 0.046, metal, hair.over_ears)
    yaws = np.linspace(-58, 58, 13)
    made += tube(on_head(yaws, np.interp(np.abs(yaws), [0, 44, 58], [36, 33, 16]), 0.054), [0.018] * 13, GOLD, "Head", 8, 14)
    if crest is None:
        return made + ball(on_head(0, 90, 0.060), (0.030, 0.034, 0.030), GOLD, "Head", 10)
    arc = [(0, pitch) for pitch in range(46, 90, 8)] + [(180, pitch) for pitch in range(86, 6, -8)]
    return made + sum(ball(on_head(yaw, pitch, 0.094), (0.028, 0.070, 0.062), shade(crest, 1.0 if i % 2 else 0.9), "Head", 10) for i, (yaw, pitch) in enumerate(arc))


def roman():
    return {"person": faces(), "clothes": {"Soldier": lambda: armour(rgb("B9C2CC"), False), "Officer": lambda: armour(outfits.BRONZE, True)},
            "hair": {"Helmet": lambda: helmet(rgb("B9C2CC")), "Crest": lambda: helmet(outfits.BRONZE, RED), "Short": dyed(hair.side_parting, BLACK)}}


# --- Revivur, who keeps the shop: his picture in messages shows the same clothes ---

CHESTNUT = rgb("6E4326")


def revivur():
    return {"person": {"Skin": person(SKINS["Olive"])}, "clothes": {"Leaf": dyed(robe_with_mantle, LEAF)},
            "hair": {"Headcloth": bearded(headcloth(PLUM, GOLD), CHESTNUT)}}
