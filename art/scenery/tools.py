#!/usr/bin/python3
"""Makes the tools of the stories as they stand in the talents room, painted and unpainted: ./tools.py [NAME…]; --sheet FILE draws a picture of
them. They are built like the trophies, and look like their icons."""
import math
import sys

from build import ASSETS, add_mesh, begin, save  # first: it names the packages that are missing
import numpy as np
from forms import ball, lathe, moved, plate, slab, tube
from palette import BRONZE, CORAL, GOLD, LEAF, LEATHER, PLUM, SAND, STEEL, STONE, SUN, WHITE, WOOD, mix, shade
import shapes
from shop import cement, cloud_sandals
from trophies import fitted, picture
from winnings import flame, hoop, turned

LEAD = mix(STEEL, PLUM, 0.3)


def sling_shot():
    made = tube([(0, 0, 0), (0, 0.5, 0)], [0.085, 0.08], WOOD, 12) + ball((0, 0.02, 0), (0.1, 0.05, 0.1), LEATHER, 12)
    made += sum(tube([(0, 0.46, 0), (side * 0.14, 0.66, 0), (side * 0.29, 1.0, 0)], [0.08, 0.07, 0.06], WOOD, 12) + ball((side * 0.29, 1.0, 0), 0.075, LEATHER, 12) for side in (-1, 1))
    return made + tube([(-0.29, 0.93, -0.02), (-0.12, 0.74, -0.16), (0.12, 0.74, -0.16), (0.29, 0.93, -0.02)], [0.032, 0.045, 0.032], CORAL, 8, 16) + ball((0, 0.78, -0.17), 0.1, shade(STONE, 1.1), 14)


def strength_chisel():
    made = plate([(-0.17, 0), (0.17, 0), (0.1, 0.3), (0.055, 0.5), (-0.055, 0.5), (-0.1, 0.3)], 0.04, 0.08, STEEL)
    made += lathe([(0.56, 0.1, 0.1), (0.46, 0.1, 0.1)], GOLD, 14, 4) + lathe([(0.96, 0.1, 0.1), (0.75, 0.115, 0.115), (0.55, 0.08, 0.08)], WOOD, 14, 8)
    made += lathe([(1.06, 0.09, 0.09), (1.0, 0.14, 0.14), (0.94, 0.12, 0.12)], GOLD, 16, 6)
    return turned(made, z=-24) + slab((-0.18, -0.1, -0.2), (0.5, 0.0, 0.2), shade(STONE, 1.05), 0.03)


def gardening_gloves():
    def one(colour):
        made = ball((0, 0.42, 0), (0.21, 0.25, 0.1), colour, 18) + lathe([(0.26, 0.17, 0.1), (0.06, 0.2, 0.12), (0.0, 0.2, 0.12)], shade(colour, 0.8), 16, 6)
        for x, length, lean in ((-0.14, 0.3, -0.07), (-0.05, 0.36, -0.02), (0.05, 0.35, 0.03), (0.14, 0.27, 0.08)):
            made += tube([(x, 0.52, 0), (x + lean, 0.55 + length, 0)], [0.06, 0.05], colour, 10) + ball((x + lean, 0.55 + length, 0), 0.05, colour, 10)
        return made + tube([(0.15, 0.36, 0), (0.3, 0.5, -0.02), (0.33, 0.62, -0.03)], [0.07, 0.065, 0.055], colour, 10) + ball((0.33, 0.62, -0.03), 0.055, colour, 10)
    return moved(turned(one(shade(PLUM, 0.85)), z=-16), (0.1, 0, 0.12)) + moved(turned(one(shade(PLUM, 1.2)), z=14), (-0.12, 0, -0.08))


def lantern():
    made = lathe([(0.1, 0.3, 0.3), (0.02, 0.34, 0.34), (0, 0.3, 0.3)], GOLD, 20, 5) + lathe([(0.98, 0.03, 0.03), (0.86, 0.17, 0.17), (0.7, 0.33, 0.33), (0.66, 0.3, 0.3)], GOLD, 20, 8)
    made += lathe([(0.67, 0.22, 0.22), (0.1, 0.24, 0.24)], mix(SUN, WHITE, 0.45), 18, 3) + moved(flame((0, 0, 0), 1.9), (0, 0.16, -0.2))
    made += sum(tube([(0.26 * math.cos(a), 0.06, 0.26 * math.sin(a)), (0.26 * math.cos(a), 0.7, 0.26 * math.sin(a))], [0.035, 0.035], BRONZE, 8, 2) for a in np.radians((45, 135, 225, 315)))
    return made + moved(hoop(0.13, 0.03, LEATHER), (0, 1.08, 0))


def animal_feed():
    made = lathe([(0.74, 0.17, 0.15), (0.68, 0.19, 0.17), (0.62, 0.15, 0.13), (0.54, 0.25, 0.21), (0.2, 0.35, 0.28), (0.04, 0.32, 0.26), (0, 0.26, 0.2)], SAND, 22, 16)
    made += lathe([(0.655, 0.175, 0.155), (0.595, 0.175, 0.155)], CORAL, 18, 4)
    for x, top, turn in ((-0.1, 0.48, 14), (0.0, 0.54, 0), (0.1, 0.48, -14)):
        ear = tube([(0, 0.12, 0), (0, top, 0)], [0.014, 0.014], LEAF, 6, 2)
        ear += sum(ball((side * 0.032, top - 0.06 * i, -0.01), (0.028, 0.045, 0.02), GOLD, 8) for i in range(4) for side in (-1, 1)) + ball((0, top + 0.04, 0), (0.024, 0.045, 0.02), GOLD, 8)
        made += moved(turned(ear, z=turn), (x * 0.4, 0.02, -0.29))
    return made


def winch_handle():
    made = moved(turned(lathe([(0.08, 0.16, 0.16), (-0.08, 0.16, 0.16)], STEEL, 20, 4), x=90), (-0.4, 0.18, 0)) + slab((-0.46, 0.12, -0.1), (-0.34, 0.24, 0), LEATHER, 0.02)
    made += tube([(-0.3, 0.18, 0), (0.12, 0.18, 0), (0.22, 0.2, 0), (0.24, 0.3, 0), (0.24, 0.62, 0)], [0.06, 0.06], STEEL, 10, 22)
    return made + moved(lathe([(0.98, 0.1, 0.1), (0.93, 0.14, 0.14), (0.62, 0.13, 0.13), (0.57, 0.1, 0.1)], CORAL, 18, 8), (0.24, 0, 0))


def counterweight():
    made = lathe([(0.66, 0.17, 0.17), (0.62, 0.22, 0.22), (0.08, 0.42, 0.42), (0, 0.4, 0.4)], LEAD, 24, 8) + lathe([(0.3, 0.345, 0.345), (0.2, 0.38, 0.38)], GOLD, 24, 3)
    return made + moved(hoop(0.13, 0.04, STEEL), (0, 0.78, 0))


TOOLS = {"SlingShot": sling_shot, "StrengthChisel": strength_chisel, "GardeningGloves": gardening_gloves, "Lantern": lantern, "CloudSandals": cloud_sandals,
         "AnimalFeed": animal_feed, "WinchHandle": winch_handle, "Cement": cement, "Counterweight": counterweight}


TEMPLATE = """// Written by art/scenery/tools.py.
{ "template": "Scenery/Tools/NAME", "name": "NAME", "layer": "Trophy",
  "components": [{ "type": "BoxCollider", "isTrigger": true, "size": [0.26, 0.28, 0.2] }, "TrophyRotater",
                 { "type": "TalentObject", "enhancementType": "NAME", "talentObject": "#talentObject", "placeholderObject": "#placeholderObject" }],
  "set": { "placeholderObject:MeshRenderer.look": "Materials/LockedMaterial" } }
"""


def make(name):
    shapes.detail = 0.64
    shape, = fitted([TOOLS[name]()])
    shapes.detail = 1.0
    out = begin()
    root = out.add("nodes", {"name": name, "children": []})
    for node, plain in (("talentObject", False), ("placeholderObject", True)):
        out.json["nodes"][root]["children"].append(out.add("nodes", {"name": node, "mesh": add_mesh(out, node, shape, plain=plain)}))
    save(out, f"Tools/{name}")
    (ASSETS / f"Prefabs/Home/Tools/{name}.template").write_text(TEMPLATE.replace("NAME", name))
    return shape


if __name__ == "__main__":
    asked = sys.argv[1:]
    file = asked.pop(asked.index("--sheet") + 1) if "--sheet" in asked else None
    made = {name: make(name) for name in [name for name in asked if name != "--sheet"] or TOOLS}
    if file:
        picture(made, file)
