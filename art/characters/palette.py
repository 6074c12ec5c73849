"""The colours of the people. A colour's fourth number tells how much the dresser's choice tints it."""
import numpy as np


def rgb(text, tint=0.0):
    value = int(text.lstrip("#"), 16)
    return np.array([(value >> 16 & 255) / 255, (value >> 8 & 255) / 255, (value & 255) / 255, tint])


def shade(colour, factor):
    """Darker or lighter, equally tinted."""
    return np.concatenate([np.clip(np.asarray(colour)[:3] * factor, 0, 1), np.asarray(colour)[3:]])


def mix(a, b, share):
    return np.asarray(a) * (1 - share) + np.asarray(b) * share


INK, WHITE, GOLD, GOLD_DARK = rgb("43302B"), rgb("FFFFFF"), rgb("FFC53D"), rgb("D9921A")
PARCHMENT, LINEN, SAND, STONE = rgb("FFF4DE"), rgb("F4DFB8"), rgb("D9B98A"), rgb("C9B7A0")
LEATHER, LEATHER_DARK, WOOD = rgb("7A4B2D"), rgb("5B3620"), rgb("9A6B43")
NIGHT, DUSK, TEAL, CORAL, LEAF, PLUM, SUN = (rgb(c) for c in ("1D2B5E", "3D5A9E", "2FAFA3", "F0705A", "6FB65B", "7B5CB8", "FFD98A"))
WOOL, STEEL, BRONZE, BRONZE_DARK = rgb("FFF6E6"), rgb("B9C2CC"), rgb("E0A24A"), rgb("B97A30")

# Tinted wholly, and the same a little darker for folds and hems.
CLOTH, CLOTH_DARK, CLOTH_DEEP = rgb("FFFFFF", 1), rgb("D2D2D2", 1), rgb("A8A8A8", 1)
HAIR, HAIR_DARK = rgb("FFFFFF", 1), rgb("DDDDDD", 1)

# name in the mesh keys: skin. The first one is what new players start with.
SKINS = {"Caucasian": rgb("F0C6A0"), "Olive": rgb("E0A878"), "Bronze": rgb("C98A5B"), "Umber": rgb("8A5A3C")}
