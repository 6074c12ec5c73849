"""Pictures of every outfit and hairstyle, for the buttons of the wardrobe."""
import json

from PIL import Image

from motion import Figure
from palette import CORAL, DUSK, LEAF, PLUM, TEAL, rgb
from preview import picture

SIZE, COLUMNS = 256, 4
CLOTHES = [LEAF, CORAL, TEAL, PLUM, LEAF, DUSK, TEAL, CORAL]
HAIR = [rgb(text) for text in ("4A2F22", "A8572A", "2E1D18", "6B4226", "C98A3E")]


def draw(person, part, key, index):
    """An outfit on its own, or a hairstyle with a face to recognise it by."""
    chosen = {other.name: next(iter(other.meshes)) for other in person.parts}
    chosen[part.name] = key
    seen = {"clothes": ("body", "clothes"), "hair": ("head", "hair")}[part.name]
    tints = {"clothes": CLOTHES[index % len(CLOTHES)], "hair": HAIR[index % len(HAIR)]}
    shapes = [(shape, tints.get(made.name, (1, 1, 1))) for made, _, shape in person.meshes(chosen) if made.name in seen]
    view = {"clothes": dict(centre=(0, 0.385, 0), half_height=0.42), "hair": dict(centre=(0, 0.99, -0.05), half_height=0.56)}[part.name]
    size = SIZE * 2 if part.name == "hair" else SIZE
    drawn = picture(person, shapes, Figure(person.joints()), 24 if part.name == "clothes" else 40, size=(size, size), ground=False,
                    background=None, **view)
    return drawn if size == SIZE else filling(drawn)


def filling(icon, room=10):
    """As large as it can be, in the middle."""
    left, top, right, bottom = icon.getbbox()
    half = max(right - left, bottom - top) / 2 * SIZE / (SIZE - 2 * room)
    x, y = (left + right) / 2, (top + bottom) / 2
    return icon.transform((SIZE, SIZE), Image.Transform.EXTENT, (x - half, y - half, x + half, y + half), Image.Resampling.BICUBIC)


def write(person, folder):
    icons = [(key if part.name == "hair" else "Clothes" + key, draw(person, part, key, index))
             for part in person.parts if part.name in ("clothes", "hair") for index, key in enumerate(part.meshes)]
    rows = -(-len(icons) // COLUMNS)
    sheet = Image.new("RGBA", (SIZE * COLUMNS, SIZE * rows))
    places = {}
    for index, (name, icon) in enumerate(icons):
        x, y = index % COLUMNS * SIZE, index // COLUMNS * SIZE
        sheet.paste(icon, (x, y))
        places[name] = [x, SIZE * rows - y - SIZE, SIZE, SIZE]  # from the lower left
    folder.mkdir(parents=True, exist_ok=True)
    sheet.save(folder / "icons_sheet.png", optimize=True)
    rows = ",\n".join(f"    {json.dumps(name)}: {json.dumps(place)}" for name, place in places.items())
    (folder / "icons_sheet.sheet").write_text('{\n  "sprites": {\n' + rows + "\n  }\n}\n")
