#!/usr/bin/python3
"""Makes all trophies and the shelves they stand on: ./trophies.py [NAME…]; without a name all, --sheet FILE a picture of them. The shapes are
in winnings.py, each under the trophy's own name; here they get their size, their model and their template."""
import json
import math
import re
import sys

from build import ASSETS, add_mesh, begin, save, write  # first: it names the packages that are missing
import numpy as np
from forms import ball, lathe
from palette import CORAL, GOLD, LINEN, PARCHMENT, WOOD, shade
import shapes
from shapes import Shape
import winnings

NAMES = [trophy["TrophyPrefabID"] for trophy in json.loads((ASSETS / "WorldDefinition/TrophyList.json").read_text())["Trophies"]]
# A trophy's room on the shelf, round the point by which it is turned. Eighteen share one, so they have a quarter unit each.
WIDE, HIGH, DEEP = 0.235, 0.28, 0.25


def fitted(pieces):
    """As large as there is room, standing on the shelf, with the front towards +z."""
    points = np.vstack([piece.points[np.unique(piece.faces)] for piece in pieces])
    low, high = points.min(axis=0), points.max(axis=0)
    size = min(np.array([WIDE, HIGH, DEEP]) / (high - low))
    foot = np.array([(low[0] + high[0]) / 2, low[1], (low[2] + high[2]) / 2])
    place = lambda points: ((points - foot) * size - [0, HIGH / 2, 0]) * [-1, 1, -1]
    return [Shape(place(piece.points), piece.faces, piece.colours, piece.weights) for piece in pieces]


def write_trophy(name, parts):
    """The trophy itself; and the same unpainted, for who has not won it yet."""
    out = begin()
    root = out.add("nodes", {"name": name, "children": []})

    def node(above, label, shape=None, plain=False):
        made = {"name": label} | ({} if shape is None else {"mesh": add_mesh(out, label, shape, plain=plain)})
        index = out.add("nodes", made)
        out.json["nodes"][above].setdefault("children", []).append(index)
        return index
    if len(parts) == 1:
        node(root, "trophyObject", parts[0])
    else:
        whole = node(root, "trophyObject")
        for i, part in enumerate(parts, 1):
            node(whole, f"Found{i}", part)
            node(whole, f"Missing{i}", part, True)
    node(root, "placeholderObject", sum(parts, Shape()), True)
    save(out, f"Trophies/{name}")


def template(name, parts, size):
    """`size`: its width, height and depth; a small one can still be tapped."""
    unpainted = ["placeholderObject"] + [f"Missing{i}" for i in range(1, parts + 1) if parts > 1]
    looks = ", ".join(f'"{node}:MeshRenderer.look": "Materials/LockedMaterial"' for node in unpainted)
    more = children = ""
    if parts > 1:
        names = lambda kind: ", ".join(f'"#{kind}{i}"' for i in range(1, parts + 1))
        more = (f',\n                 {{ "type": "MultiPartTrophyObject", "unlockedTrophyParts": [{names("Found")}], "lockedTrophyParts": [{names("Missing")}],\n'
                '                   "partsCountText": "#PartsCount/Text", "partsCountObject": "#PartsCount" }')
        children = ',\n  "children": [{ "template": "Prefabs/Trophies/PartsCount" }]'
    return (f'// Written by art/scenery/trophies.py.\n{{ "template": "Scenery/Trophies/{name}", "name": "{name}", "layer": "Trophy",\n'
            f'  "components": [{{ "type": "BoxCollider", "isTrigger": true, "centre": [0, {(size[1] - HIGH) / 2:.3f}, 0], "size": [{max(size[0], 0.16):.3f}, {max(size[1], 0.16):.3f}, {max(size[2], 0.1):.3f}] }}, "TrophyRotater",\n'
            f'                 {{ "type": "TrophyObject", "trophyObject": "#trophyObject", "placeholderObject": "#placeholderObject" }}{more}],\n'
            f'  "set": {{ {looks} }}{children} }}\n')


def trophy_base():
    """A round shelf, 1.8 across; what stands on it stands at height 0, before a drum that reaches up to the next one."""
    board = lathe([(0, 0.02, 0.02), (0, 0.86, 0.86), (-0.03, 0.9, 0.9), (-0.09, 0.9, 0.9), (-0.12, 0.84, 0.84), (-0.12, 0.02, 0.02)], WOOD, 40)
    rim = lathe([(-0.045, 0.905, 0.905), (-0.055, 0.92, 0.92), (-0.07, 0.92, 0.92), (-0.08, 0.905, 0.905)], GOLD, 40)
    panels = lambda p: np.where(np.degrees(np.arctan2(p[:, 2:3], p[:, 0:1])) % 40 < 20, PARCHMENT, LINEN)  # they show how it turns
    return board + rim + lathe([(0.4, 0.53, 0.53), (-0.02, 0.53, 0.53)], panels, 36, 3)


def trophy_stand():
    """Carries the lowest shelf, whose board begins at its top."""
    made = lathe([(0.43, 0.7, 0.7), (0.39, 0.62, 0.62), (0.12, 0.6, 0.6), (0.08, 0.78, 0.78), (0.0, 0.84, 0.84)], shade(WOOD, 0.88), 40, 14)
    return made + lathe([(0.3, 0.625, 0.625), (0.22, 0.625, 0.625)], GOLD, 40, 3)


def trophy_roof():
    """Over the highest shelf, like a merry-go-round's."""
    stripes = lambda p: np.where(np.degrees(np.arctan2(p[:, 2:3], p[:, 0:1])) % 40 < 20, CORAL, PARCHMENT)
    made = lathe([(0.42, 0.03, 0.03), (0.36, 0.2, 0.2), (0.2, 0.62, 0.62), (0.05, 0.9, 0.9), (0.0, 0.93, 0.93)], stripes, 36, 12) + ball((0, 0.47, 0), 0.075, GOLD, 14)
    return made + sum(ball((0.92 * math.cos(a), -0.01, 0.92 * math.sin(a)), (0.05, 0.05, 0.05), GOLD, 8) for a in np.linspace(0, 2 * math.pi, 19)[:-1])


FURNITURE = {"TrophyBase": trophy_base, "TrophyStand": trophy_stand, "TrophyRoof": trophy_roof}


def make(name):
    if name in FURNITURE:
        return write(name, FURNITURE[name]())
    shapes.detail = 0.64
    made = getattr(winnings, re.sub(r"(?<!^)(?=[A-Z])", "_", name).lower())()
    parts = fitted(made if isinstance(made, list) else [made])
    write_trophy(name, parts)
    shapes.detail = 1.0
    (ASSETS / f"Prefabs/Trophies/{name}.template").write_text(template(name, len(parts), np.ptp(sum(parts, Shape()).points, axis=0)))
    return sum(parts, Shape())


def picture(made, file):
    from preview import draw, sheet
    mirror = [-1, 1, 1]  # as the game does
    views = [draw([(one.points * mirror, one.faces[:, ::-1], one.normals() * mirror, one.colours[:, :3])], 12, 12, (200, 220), (0, 0, 0), 0.17, False)
             for one in made.values()]
    sheet(views, 9, [f"{name} {len(one.faces)}" for name, one in made.items()]).save(file)


if __name__ == "__main__":
    asked = sys.argv[1:]
    file = asked.pop(asked.index("--sheet") + 1) if "--sheet" in asked else None
    asked = [name for name in asked if name != "--sheet"]
    made = {name: make(name) for name in asked or [*NAMES, *FURNITURE]}
    if file:
        picture({name: one for name, one in made.items() if one is not None}, file)
