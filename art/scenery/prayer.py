"""Where one learns to pray: high mountains, courtyards, and doors at night."""
import math

import numpy as np

from forms import arch, ball, slab, tube
from land import joined
from palette import GOLD, INK, LEATHER, PARCHMENT, PLUM, STONE, SUN, WHITE, WOOD, mix, rgb
from shapes import Shape

LIGHT = mix(SUN, WHITE, 0.45)


def light_stone():
    """A step that one can't see through, but that shines: its top is the origin."""
    made = slab((-0.98, -0.3, -0.8), (0.98, 0.0, 0.95), LIGHT, 0.14) + slab((-0.74, -0.46, -0.58), (0.74, -0.28, 0.72), SUN, 0.08)
    return made + sum(ball((x, 0.0, z), (0.09, 0.03, 0.09), WHITE, 8) for x, z in ((-0.6, -0.4), (0.1, 0.2), (0.55, -0.3), (-0.3, 0.55), (0.65, 0.6)))


def light_ladder():
    """Like Ways/Ladder3, of light."""
    tall = 6.75
    made = sum(tube([(x, -0.05, 0), (x * 0.96, tall, 0)], [0.065, 0.055], SUN, 10) + ball((x * 0.96, tall, 0), 0.09, WHITE, 10) for x in (-0.36, 0.36))
    return made + sum(tube([(-0.4, y, 0), (0.4, y, 0)], [0.045, 0.045], LIGHT, 8, 3) for y in np.arange(0.3, tall, 0.4))


def arcade(width=260):
    """A wall with arches round a courtyard, as flat as the hills; it takes its colour in the scene."""
    made, white = [], rgb("FFFFFF")
    for x in np.arange(-width / 2, width / 2, 5.0):
        bow = [(x + 2.5 + 1.7 * math.cos(a), 2.6 + 1.5 * math.sin(a)) for a in np.linspace(math.pi, 0, 13)]
        for (x0, y0), (x1, y1) in zip([(x, 2.6), (x + 0.8, 2.6), *bow[1:]], [(x + 0.8, 2.6), *bow[1:], (x + 5, 2.6)]):
            if x1 - x0 > 0.001:
                made.append(Shape([(x0, 6, 0), (x1, 6, 0), (x0, y0, 0), (x1, y1, 0)], [(0, 1, 2), (1, 3, 2)], [white] * 2, np.ones((4, 1))))
        for left, right in ((x, x + 0.8), (x + 4.2, x + 5)):
            made.append(Shape([(left, 2.7, 0), (right, 2.7, 0), (left, -8, 0), (right, -8, 0)], [(0, 1, 2), (1, 3, 2)], [white] * 2, np.ones((4, 1))))
        made.append(Shape([(x + 2.0, 6.5, 0), (x + 3.0, 6.5, 0), (x + 2.0, 5.9, 0), (x + 3.0, 5.9, 0)], [(0, 1, 2), (1, 3, 2)], [white] * 2, np.ones((4, 1))))
    return joined(made)


def night_house(lit):
    """A front with a door and a window; lit, or all asleep. Its door is in the middle."""
    wall, glow = rgb("8F7FA8"), SUN if lit else mix(INK, rgb("3D4A7E"), 0.6)
    made = slab((-2.6, 0, 1.6), (2.6, 3.7, 2.6), wall, 0.08) + slab((-2.8, 3.6, 1.4), (2.8, 3.95, 2.7), rgb("B5A5C4"), 0.09)
    made += sum(tube([(x, 3.3, 1.7), (x, 3.3, 1.4)], [0.09, 0.09], LEATHER, 10, 2) for x in np.arange(-2.2, 2.3, 0.55))
    made += arch(0, 0, 1.5, 2.5, 1.6, rgb("B5A5C4"), 0.08) + arch(0, 0, 1.2, 2.3, 1.52, glow if lit else WOOD, 0.05)
    if not lit:
        made += sum(slab((x - 0.02, 0.05, 1.45), (x + 0.02, 1.9, 1.48), LEATHER, 0.008) for x in (-0.3, 0, 0.3)) + ball((0.4, 1.05, 1.44), 0.07, GOLD, 10)
    made += arch(-1.75, 1.7, 0.9, 1.15, 1.6, rgb("B5A5C4"), 0.06) + arch(-1.75, 1.78, 0.7, 0.98, 1.54, glow, 0.04)
    return made + slab((-2.25, 1.6, 1.42), (-1.25, 1.72, 1.62), rgb("B5A5C4"), 0.03) + sum(slab((x - 0.03, 1.78, 1.47), (x + 0.03, 2.7, 1.5), WOOD, 0.01) for x in (-1.75,))


def pedestal():
    """For somebody who wants to be seen."""
    return slab((-0.6, 0, -0.4), (0.6, 0.5, 0.5), STONE, 0.08) + slab((-0.7, 0.42, -0.5), (0.7, 0.6, 0.6), PARCHMENT, 0.07)


def fig_tree():
    """A wide one to sit under."""
    made = tube([(0, 0, 0), (-0.12, 0.9, 0), (0.1, 1.7, 0)], [0.24, 0.18, 0.15], WOOD) + tube([(0, 1.2, 0), (0.7, 2.0, 0)], [0.1, 0.07], WOOD)
    green, dark = rgb("6FAE5A"), rgb("4A8740")
    for x, y, z, size, colour in ((0, 2.7, 0, 1.0, green), (-1.0, 2.4, 0.1, 0.75, dark), (1.05, 2.45, 0, 0.8, green), (0.4, 3.1, 0.2, 0.7, dark), (-0.5, 3.0, -0.2, 0.6, green)):
        made += ball((x, y, z), (size, size * 0.72, size * 0.7), colour, 22)
    return made + sum(ball((x, y, z), (0.075, 0.1, 0.075), PLUM, 8) for x, y, z in ((-0.9, 2.0, -0.5), (-0.3, 2.2, -0.66), (0.5, 2.1, -0.55), (1.2, 2.1, -0.5), (0.1, 2.75, -0.7)))


THINGS = {"LightStone": light_stone, "LightLadder": light_ladder, "Arcade": arcade, "NightHouse": lambda: night_house(False), "NightHouseLit": lambda: night_house(True),
          "Pedestal": pedestal, "FigTree": fig_tree}
