"""Pictures of people without the game: soft light, flat colours, any number of figures on one sheet."""
import numpy as np
from PIL import Image, ImageDraw

LIGHT = np.array([-0.45, 0.65, 0.60]) / np.linalg.norm([-0.45, 0.65, 0.60])  # from the upper left of the picture
BACKGROUND = (255, 244, 222)


def tinted(colours, tint):
    """Face colours with the dresser's choice in them."""
    share = colours[:, 3:]
    return colours[:, :3] * (1 - share + share * softened(np.asarray(tint)[:3]))


def softened(colour):
    """Glaring colours come closer to the others, as the game's shader draws them."""
    glare = np.clip((colour.max() - colour.min() - 0.76) / 0.24, 0, 1)
    grey = colour @ [0.30, 0.59, 0.11]
    return (grey + (colour - grey) * (1 - 0.4 * glare)) * (1 - 0.06 * glare)


def draw(layers, yaw=0, pitch=6, size=(300, 400), centre=(0, 0.70, 0), half_height=0.80, ground=True, background=BACKGROUND):
    """`layers` are (points, faces, normals, face colours) with colours already tinted. Yaw 0 looks into the face, 90 at the left side."""
    wide, high = size[0] * 2, size[1] * 2
    image = np.tile(np.asarray(background or (0, 0, 0), float) / 255, (high * wide, 1))
    depth = np.full(high * wide, -1e9)
    yaw, pitch = np.radians(yaw), np.radians(pitch)
    about_y = np.array([[np.cos(yaw), 0, -np.sin(yaw)], [0, 1, 0], [np.sin(yaw), 0, np.cos(yaw)]])
    about_x = np.array([[1, 0, 0], [0, np.cos(pitch), -np.sin(pitch)], [0, np.sin(pitch), np.cos(pitch)]])
    view = about_x @ about_y
    scale = high / 2 / half_height
    if ground:
        angle = np.linspace(0, 2 * np.pi, 40)
        disc = np.vstack([[0, 0, 0], np.stack([0.27 * np.cos(angle), 0 * angle, 0.20 * np.sin(angle)], axis=1)])
        faces = np.array([(0, i + 1, i) for i in range(1, 40)])
        shadow = np.tile(np.asarray(background) / 255 * 0.86, (len(faces), 1))
        _fill(image, depth, wide, high, scale, view, centre, disc, faces, None, shadow)
    for points, faces, normals, colours in layers:
        _fill(image, depth, wide, high, scale, view, centre, points, faces, normals, colours)
    if background is None:  # see-through, with soft edges that carry no dark rim
        image = np.hstack([image, np.ones((len(image), 1))]) * (depth > -1e8)[:, None]
        image = image.reshape(size[1], 2, size[0], 2, 4).mean(axis=(1, 3))
        image[..., :3] /= np.maximum(image[..., 3:], 1e-3)
        return Image.fromarray((np.clip(image, 0, 1) * 255).astype(np.uint8))
    picture = Image.fromarray((np.clip(image, 0, 1).reshape(high, wide, 3) * 255).astype(np.uint8))
    return picture.resize(size, Image.LANCZOS)


def _fill(image, depth, wide, high, scale, view, centre, points, faces, normals, colours):
    eye = (points - np.asarray(centre)) @ view.T
    x, y, z = wide / 2 + eye[:, 0] * scale, high / 2 - eye[:, 1] * scale, eye[:, 2]
    a, b, c = faces.T
    area = (x[b] - x[a]) * (y[c] - y[a]) - (x[c] - x[a]) * (y[b] - y[a])
    seen = area < -1e-9  # counter-clockwise, and y points down here
    if normals is None:
        light = np.ones((len(points), 1))
    else:
        turned = normals @ view.T
        # One darker side in place of shading, with a soft edge.
        facing = turned @ LIGHT
        light = 0.80 + 0.24 * np.clip((facing + 0.25) / 0.75, 0, 1)[:, None] - 0.04 * (turned[:, 1:2] < -0.6)
    faces, colours, area = faces[seen], colours[seen], area[seen]
    a, b, c = faces.T
    left, right = np.minimum(np.minimum(x[a], x[b]), x[c]), np.maximum(np.maximum(x[a], x[b]), x[c])
    top, bottom = np.minimum(np.minimum(y[a], y[b]), y[c]), np.maximum(np.maximum(y[a], y[b]), y[c])
    reach = np.ceil(np.maximum(right - left, bottom - top)).astype(int) + 2
    for start, limit in ((0, 4), (4, 8), (8, 16), (16, 32), (32, 64), (64, 2000)):
        chosen = np.nonzero((reach > start) & (reach <= limit))[0]
        step = max(1, 4_000_000 // min(limit, 400)**2)
        for first in range(0, len(chosen), step):
            some = chosen[first:first + step]
            width = int(reach[some].max())
            px = np.floor(left[some])[:, None, None] + np.arange(width)[None, None, :]
            py = np.floor(top[some])[:, None, None] + np.arange(width)[None, :, None]
            px, py = np.broadcast_arrays(px, py)
            corner = lambda i: (x[faces[some, i]][:, None, None], y[faces[some, i]][:, None, None])
            (ax, ay), (bx, by), (cx, cy) = corner(0), corner(1), corner(2)
            full = area[some][:, None, None]
            wb = ((px + 0.5 - ax) * (cy - ay) - (cx - ax) * (py + 0.5 - ay)) / full
            wc = ((bx - ax) * (py + 0.5 - ay) - (px + 0.5 - ax) * (by - ay)) / full
            wa = 1 - wb - wc
            inside = (wa >= -1e-6) & (wb >= -1e-6) & (wc >= -1e-6) & (px >= 0) & (px < wide) & (py >= 0) & (py < high)
            which, _, _ = np.nonzero(inside)
            wa, wb, wc = wa[inside][:, None], wb[inside][:, None], wc[inside][:, None]
            fa, fb, fc = faces[some[which]].T
            near = (wa[:, 0] * z[fa] + wb[:, 0] * z[fb] + wc[:, 0] * z[fc])
            shine = wa * light[fa] + wb * light[fb] + wc * light[fc]
            spot = (py[inside] * wide + px[inside]).astype(int)
            order = np.argsort(near, kind="stable")
            spot, near, colour = spot[order], near[order], (colours[some[which]] * shine)[order]
            last = np.full(len(depth), -1)
            last[spot] = np.arange(len(spot))  # the nearest one of each pixel is written last
            spots = np.nonzero(last >= 0)[0]
            winner = last[spots]
            front = near[winner] > depth[spots]
            depth[spots[front]] = near[winner[front]]
            image[spots[front]] = colour[winner[front]]


def sheet(pictures, columns, labels=None):
    wide, high = pictures[0].size
    rows = -(-len(pictures) // columns)
    whole = Image.new("RGB", (wide * columns, high * rows), BACKGROUND)
    pen = ImageDraw.Draw(whole)
    for index, picture in enumerate(pictures):
        at = (index % columns * wide, index // columns * high)
        whole.paste(picture, at)
        if labels:
            pen.text((at[0] + 6, at[1] + 4), labels[index], fill=(67, 48, 43))
    return whole


# --- People in motion ---

def moved(shape, figure):
    """Points and normals of a shape in a pose."""
    matrices = np.einsum("nb,bij->nij", shape.weights, figure.matrices())
    points = np.einsum("nij,nj->ni", matrices[:, :3, :3], shape.points) + matrices[:, :3, 3]
    x, y, z = (matrices[:, :3, i] for i in range(3))
    turned = np.stack([np.cross(y, z), np.cross(z, x), np.cross(x, y)], axis=2)  # right for squeezed bones, too
    normals = np.einsum("nij,nj->ni", turned, shape.normals())
    return points, normals / np.maximum(np.linalg.norm(normals, axis=1, keepdims=True), 1e-9)


def dressed(person, choice=None, colours=None):
    """The shapes of a person in these meshes (by part), each with its tint; the first ones where nothing is chosen."""
    chosen = {part.name: (choice or {}).get(part.name, next(iter(part.meshes))) for part in person.parts}
    tints = {part.name: (colours or {}).get(part.name, (1, 1, 1) if part.colour is None else part.colour) for part in person.parts}
    return [(shape, tints[part.name]) for part, key, shape in person.meshes(chosen)]


def held(clip, time):
    """What the hands of a clip hold on to: a rope, or the edge of a block."""
    from shapes import surface, tube
    if clip.holds == "rope":
        rope = tube([(0, clip.hands[1] + 0.03, way) for way in (-3, 0, 3)], [0.018] * 3, (0.6, 0.42, 0.26, 0), "Body")
        return rope.points, rope.faces, None, rope.colours[:, :3]
    up, forward = clip.hands[1] - 0.045 - clip.travel("up", time), clip.hands[2] - 0.065 - clip.travel("forward", time)
    ring = np.array([[-0.5, 0, 0], [0.5, 0, 0], [0.5, 0, 0.9], [-0.5, 0, 0.9]]) + [0, up, forward]
    made = surface(np.array([ring, ring - [0, 2, 0]]), (0.851, 0.659, 0.463, 0), "Body", (True, True))
    return made.points, made.faces, None, made.colours[:, :3] * np.where(np.arange(len(made.faces)) < 8, 1, 1.08)[:, None]


def picture(person, shapes, figure, yaw=0, lift=0.0, more=(), **view):
    layers = list(more)
    for shape, tint in shapes:
        points, normals = moved(shape, figure)
        layers.append((points + [0, lift, 0], shape.faces, normals, tinted(shape.colours, tint)))
    tall = person.build.heights[3]
    return draw(layers, yaw, **{"centre": (0, tall * 0.55, 0), "half_height": tall * 0.66, **view})


def show(names, yaw=-50, frames=8):
    """One sheet of what build.py is asked to show."""
    from clips import CLIPS
    from motion import Figure, bake
    from palette import CORAL, DUSK, GOLD, LEAF, PLUM, TEAL, rgb
    from people import PEOPLE
    bright = [TEAL, CORAL, LEAF, PLUM, GOLD, DUSK]
    hairs = [rgb(text) for text in ("4A2F22", "A8572A", "221714", "6B4226", "D9A04A")]
    pictures, labels = [], []

    def row(person, choice, label, index):
        shapes = dressed(person, choice, {"clothes": bright[index % 6],
                                          "hair": hairs[index % 5]} if person.id.startswith("Avatar") else {"clothes": (1, 1, 1),
                                               "hair": (1, 1, 1)})
        for side in (0, 40, 90, 180):
            pictures.append(picture(person, shapes, Figure(person.joints()), side, size=(260, 340)))
            labels.append(label)

    if names[0] == "people":
        for person in PEOPLE:
            for index in range(2 if person.id.startswith("Avatar") else 4):
                shift = lambda part: index + 2 * (part.name == "person")  # not the same skin with the same clothes
                row(person, {part.name: list(part.meshes)[shift(part) % len(part.meshes)] for part in person.parts}, person.id, index)
        return sheet(pictures, 8, labels)
    if names[0] in ("outfits", "hair"):
        part_name = {"outfits": "clothes"}.get(names[0], "hair")
        for person in PEOPLE[:2]:
            part = next(part for part in person.parts if part.name == part_name)
            skins = [key.split("_")[1] for key in person.parts[0].meshes]
            for index, key in enumerate(part.meshes):
                skin = skins[index % len(skins)]
                row(person, {part_name: key, "body": "Body_" + skin, "head": "Head_" + skin}, key, index)
        return sheet(pictures, 8, labels)
    for index, name in enumerate(names if names[0] != "clips" else CLIPS):
        clip = CLIPS[name]
        person = PEOPLE[index % 2]
        times, figures = bake(clip, person.joints())
        shapes = dressed(person, {"clothes": "AB"[index // 2 % 2], "hair": ["HairA", "HairE"][index % 2]}, {"clothes": bright[index % 6],
             "hair": hairs[index % 5]})
        for frame in np.linspace(0, len(times) - 1 - clip.loop * (len(times) - 1) / frames, frames).round().astype(int):
            lift = 0 if clip.holds else clip.travel("up", times[frame]) * 0.4
            view = {"ledge": (0.45, 1.08, False), "rope": (1.0, 1.2, True), None: (0.85, 1.08, True)}[clip.holds]
            pictures.append(picture(person, shapes, figures[frame], yaw - clip.travel("turn", times[frame]), lift, [held(clip,
                 times[frame])] if clip.holds else (),
                                    size=(220, 270), centre=(0, view[0], 0), half_height=view[1], ground=view[2]))
            labels.append(f"{name} {times[frame]:.2f}")
    return sheet(pictures, frames, labels)
