"""The people of the streets. Their colours stay as they are written here."""
import numpy as np

import hair
import outfits
from body import body, on_arm
from head import CENTRE, head, on_head
from hair import NAPE, TEMPLES, cap, lock
from outfits import TRUNK, around_torso, band, belt, ring, shoes, sleeve, stripes, torso, tunic
from palette import CLOTH, CORAL, DUSK, GOLD, HAIR, LEAF, LEATHER, LINEN, PARCHMENT, PLUM, SAND, SKINS, STONE, TEAL, mix, rgb, shade
from shapes import Shape, ball, blend, lathe, ramp, tube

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
    robe = tunic(hem, 1.05, lambda p: np.where(p[:, 1:2] < edge, trim, CLOTH), torso(0.80, 0.40, 0.12), cuts=(edge,))
    cuffs = lambda p: np.where(p[:, 1:2] < on_arm(0.86)[1], trim, CLOTH)
    return robe + sleeve(0.98, 0.062, 0.080, cuffs) + shoes(LEATHER)


def robe_with_shawl():
    shawl = lathe([(0.725, 0.092, 0.080), (0.690, 0.158, 0.128), (0.620, 0.190, 0.150), (0.560, 0.200, 0.158)], LINEN,
                  blend("Spine", "Spine", lambda p: 0 * p[:, 0]), 26, 7, lining=shade(LINEN, 0.7))
    return long_robe(LINEN) + shawl + belt(0.460, LINEN, 0.040)


def robe_with_mantle():
    mantle = outfits.sash(SAND, 0.105, 0.016, 0.42)
    return long_robe(SAND) + mantle + belt(0.475, LEATHER, 0.034)


def work_clothes():
    apron = band([around_torso(0, y, 0.016) for y in (0.60, 0.50, 0.40, 0.30, 0.235)], 0.190, LINEN, torso(0.75), 0.006)
    return tunic(0.215, 1.0) + sleeve(0.60) + apron + belt(0.475, LEATHER, 0.030, 0.022) + shoes(LEATHER)


def striped_robe():
    made = tunic(0.10, 1.04, stripes([CLOTH, shade(CLOTH, 0.74)], 1, 0.052), torso(0.80, 0.40, 0.14), cuts=[0.052 * i for i in range(2, 14)])
    return made + sleeve(0.95, 0.062, 0.074) + belt(0.475, PARCHMENT, 0.044) + shoes(LEATHER)


# --- What they wear on their heads ---

def veil(colour):
    """A cloth over head and shoulders that leaves the face free."""
    def made():
        fringe = [(-34, 24), (0, 33), (34, 24), (58, 2), (72, -24), (100, -36), (180, -40), (260, -36), (288, -24), (302, 2)]
        cloth = cap(fringe, 0.036, colour)
        fall = lathe([(1.04, 0.300, 0.150, -0.130), (0.90, 0.320, 0.150, -0.115), (0.76, 0.262, 0.120, -0.110), (0.60, 0.230, 0.075, -0.135), (0.54, 0.215, 0.050, -0.140)],
                     colour, hair.SWINGING, 26, 11)
        locks = cap([(-30, 22), (0, 28), (30, 22), (60, 6), (90, 10), (180, 20), (270, 10), (300, 6)], 0.012, BROWN)
        return cloth + fall + locks
    return made


def turban(colour):
    def made():
        shape = cap([(-35, 27), (0, 30), (35, 27)] + TEMPLES + NAPE, 0.012, BLACK)
        for pitch, thick, factor in ((33, 0.052, 1.0), (47, 0.055, 0.93), (61, 0.052, 1.0)):
            yaws = np.linspace(0, 360, 25)
            path = on_head(yaws, pitch + 5 * np.sin(np.radians(yaws * 1 + pitch * 3)), 0.012)
            shape += tube(path, [thick] * 25, shade(colour, factor), "Head", 9, 24, (None, None))
        return shape + ball((0, 1.325, 0), (0.150, 0.050, 0.150), shade(colour, 0.95), "Head", 14)
    return made


def headcloth(colour, cord):
    """Held by a cord, falling to the shoulders."""
    def made():
        cloth = veil(colour)()
        yaws = np.linspace(0, 360, 25)
        return cloth + tube(on_head(yaws, 42 - 10 * (1 - np.cos(np.radians(yaws))) / 2, 0.042), [0.017] * 25, cord, "Head", 8, 24, (None, None))
    return made


def beard(colour, long=0.07):
    """Round the chin, the smile stays free."""
    yaws = np.linspace(-74, 74, 11)
    middle = np.cos(np.radians(yaws * 1.1))
    path = on_head(yaws, -8 - 36 * middle, 0.010)
    path[:, 1] -= 0.02 * middle * (long / 0.07)
    shape = tube(path, 0.020 + long * np.maximum(middle, 0), colour, "Head", 10, 18, flat=0.62)
    moustache = tube(on_head(np.array([4, 12, 20]), np.array([-13.0, -14, -18]), 0.010), [0.015, 0.015, 0.005], colour, "Head", 8, 6)
    return shape + moustache.both_sides()


def bearded(style, colour, long=0.07):
    return lambda: style() + beard(colour, long)


def woman():
    return {"person": faces(girl=True),
            "clothes": {"Teal": dyed(robe_with_shawl, TEAL), "Wine": dyed(robe_with_shawl, WINE), "Plum": dyed(striped_robe, PLUM),
                             "Ochre": dyed(work_clothes, OCHRE), "Sky": dyed(long_robe, SKY)},
            "hair": {"Veil_Linen": veil(PARCHMENT), "Veil_Coral": veil(CORAL), "Bun": dyed(hair.bun, BROWN), "Long": dyed(hair.long_parted, BLACK), "Veil_Dusk": veil(DUSK)}}


def man():
    short = dyed(hair.side_parting, BROWN)
    return {"person": faces(),
            "clothes": {"Leaf": dyed(robe_with_mantle, LEAF), "Dusk": dyed(striped_robe, DUSK), "Wine": dyed(work_clothes, WINE),
                             "Sand": dyed(robe_with_mantle, rgb("B9835A")), "Moss": dyed(work_clothes, MOSS)},
            "hair": {"Short_Beard": bearded(short, BROWN), "Turban": bearded(turban(PARCHMENT), BLACK), "Headcloth": bearded(headcloth(LINEN, CORAL), BROWN, 0.05),
                          "Old": bearded(dyed(hair.side_parting, GREY), GREY, 0.10), "Curls": dyed(hair.curls, BLACK)}}


def child():
    return {"person": faces(grown=False),
            "clothes": {"Gold": dyed(outfits.simple_tunic, SKY), "Coral": dyed(outfits.simple_tunic, CORAL), "Leaf": dyed(outfits.shepherd, LEAF), "Plum": dyed(striped_robe, PLUM)},
            "hair": {"Tousled": dyed(hair.tousled, AUBURN), "Curls": dyed(hair.curls, BLACK), "Braids": dyed(hair.braids, BROWN), "Parting": dyed(hair.side_parting, BLACK)}}
