"""Round shapes from short lists: every part of a person is a sum of these.

A shape keeps one colour for each triangle, so stripes and hems have sharp edges while the surface is shaded smoothly. Colours have a
fourth number: how much of it the dresser's chosen colour tints (1 all, 0 none).
"""
from collections import Counter

import numpy as np

from skeleton import INDEX, NAMES

detail = 1.0  # the low-poly forms are built with less


def segments(count):
    return max(6, 2 * round(count * detail / 2))


class Shape:
    def __init__(self, points=None, faces=None, colours=None, weights=None):
        self.points = np.zeros((0, 3)) if points is None else np.asarray(points, float)
        self.faces = np.zeros((0, 3), int) if faces is None else np.asarray(faces, int)
        self.colours = np.zeros((0, 4)) if colours is None else np.asarray(colours, float)
        self.weights = np.zeros((0, len(NAMES))) if weights is None else weights

    def __add__(self, other):
        return Shape(np.vstack([self.points, other.points]), np.vstack([self.faces, other.faces + len(self.points)]),
                     np.vstack([self.colours, other.colours]), np.vstack([self.weights, other.weights]))

    def __radd__(self, zero):  # for sum()
        return self

    def mirrored(self):
        """The same on the other side, bones included."""
        swap = [INDEX[name.replace("Left", "#").replace("Right", "Left").replace("#", "Right")] for name in NAMES]
        return Shape(self.points * [-1, 1, 1], self.faces[:, ::-1], self.colours, self.weights[:, swap])

    def both_sides(self):
        return self + self.mirrored()

    def normals(self):
        a, b, c = (self.points[self.faces[:, i]] for i in range(3))
        across = np.cross(b - a, c - a)  # its length is the area's: big faces count more
        sums = np.zeros_like(self.points)
        for corner in range(3):
            np.add.at(sums, self.faces[:, corner], across)
        return sums / np.maximum(np.linalg.norm(sums, axis=1, keepdims=True), 1e-12)

    def closed(self):
        """With a lid on every hole. Nobody sees the lids, but only of closed bodies the game can leave out the far side."""
        places, names = np.unique(self.points.astype(np.float32) + 0, axis=0, return_inverse=True)
        names = names.reshape(-1)
        edges = np.concatenate([self.faces[:, [i, (i + 1) % 3]] for i in range(3)])
        colours = np.tile(self.colours, (3, 1))
        sides = Counter(map(tuple, names[edges]))
        rims, rest = {}, Counter()  # edges without a neighbour that runs the other way, by hole
        for row, (a, b) in enumerate(names[edges]):
            if a != b and sides[a, b] - rest[a, b] > sides[b, a]:
                rest[a, b] += 1
                joined = [hole for hole in rims if a in hole or b in hole]
                rims[frozenset({a, b}.union(*joined))] = sum((rims.pop(hole) for hole in joined), []) + [row]
        whole = self
        for rows in rims.values():
            rim, corners = np.unique(edges[rows], return_inverse=True)
            corners = corners.reshape(-1, 2)
            add_middle = lambda values: np.vstack([values[rim], values[rim].mean(axis=0)])
            faces = [(b, a, len(rim)) for a, b in corners]
            whole = whole + Shape(add_middle(self.points), faces, colours[rows[:1] * len(rows)], add_middle(self.weights))
        return whole


# --- What moves with which bone: functions of points ---

def rigid(bone):
    def weigh(points):
        weights = np.zeros((len(points), len(NAMES)))
        weights[:, INDEX[bone]] = 1
        return weights
    return weigh


def blend(first, second, share):
    """`share(points)` of the second one, the rest of the first. Both are bones or functions like this one."""
    first, second = (rigid(one) if isinstance(one, str) else one for one in (first, second))

    def weigh(points):
        part = np.clip(share(points), 0, 1)[:, None]
        return first(points) * (1 - part) + second(points) * part
    return weigh


def ramp(axis, start, end):
    """From 0 to 1 between two places on an axis (0 x, 1 y, 2 z), softly."""
    def share(points):
        t = np.clip((points[:, axis] - start) / (end - start), 0, 1)
        return t * t * (3 - 2 * t)
    return share


# --- Curves through short lists ---

def curve(keys, count):
    """`count` rows that run smoothly through the rows of `keys`."""
    keys = np.asarray(keys, float)
    if len(keys) < 3:
        return keys[0] + (keys[-1] - keys[0]) * np.linspace(0, 1, count)[:, None]
    padded = np.vstack([2 * keys[0] - keys[1], keys, 2 * keys[-1] - keys[-2]])
    place = np.linspace(0, len(keys) - 1, count)
    index = np.minimum(place.astype(int), len(keys) - 2)
    t = (place - index)[:, None]
    p0, p1, p2, p3 = (padded[index + i] for i in range(4))
    return 0.5 * (2 * p1 + (p2 - p0) * t + (2 * p0 - 5 * p1 + 4 * p2 - p3) * t**2 + (3 * p1 - p0 - 3 * p2 + p3) * t**3)


def round_curve(keys, angles):
    """Values at `angles` of a closed curve through (angle, value) pairs in degrees."""
    keys = sorted(keys)
    at = np.array([k[0] for k in keys], float)
    values = np.array([k[1] for k in keys], float)
    at = np.concatenate([at - 360, at, at + 360])
    values = np.tile(values, 3)
    slopes = np.gradient(values, at)
    angles = (np.asarray(angles, float) - keys[0][0]) % 360 + keys[0][0]
    i = np.searchsorted(at, angles, side="right") - 1
    width = at[i + 1] - at[i]
    t = (angles - at[i]) / width
    return ((1 + 2 * t) * (1 - t)**2 * values[i] + t * (1 - t)**2 * width * slopes[i] + t * t * (3 - 2 * t) * values[i + 1] +
            t * t * (t - 1) * width * slopes[i + 1])


# --- Surfaces ---

def surface(grid, paint, skin, ends=(False, False), closed=True, inward=False, looped=False):
    """A skin over rings of points. `paint` is a colour or a function of places, `ends` tells which ends are closed; a `looped` one goes
    on from its last ring to the first."""
    grid = np.asarray(grid, float)
    rings, around = grid.shape[:2]
    points = grid.reshape(-1, 3)
    faces, middles_of = [], []  # both triangles of a square get the colour of its middle
    for ring in range(rings if looped else rings - 1):
        for spot in range(around if closed else around - 1):
            a, b = ring * around + spot, ring * around + (spot + 1) % around
            c, d = (a + around) % (rings * around), (b + around) % (rings * around)
            faces += [(a, b, d), (a, d, c)] if (ring + spot) % 2 else [(a, b, c), (b, d, c)]
            middles_of += [points[[a, b, c, d]].mean(axis=0)] * 2
    for end, ring in ((ends[0], 0), (ends[1], rings - 1)):
        if end:
            points = np.vstack([points, grid[ring].mean(axis=0)])
            for spot in range(around):
                a, b = ring * around + spot, ring * around + (spot + 1) % around
                faces.append((b, a, len(points) - 1) if ring == 0 else (a, b, len(points) - 1))
                middles_of.append(points[list(faces[-1])].mean(axis=0))
    faces = np.array(faces)
    # Faces look away from the middle of their ring.
    middles = np.repeat(grid.mean(axis=1), around, axis=0)
    a, b, c = (points[faces[:, i]] for i in range(3))
    inner = np.all(faces < len(middles), axis=1)
    away = np.einsum("ij,ij->i", np.cross(b - a, c - a)[inner], a[inner] - middles[faces[inner, 0]]).sum()
    if (away < 0) != inward:
        faces = faces[:, ::-1]
    colours = paint(np.array(middles_of)) if callable(paint) else np.tile(paint, (len(faces), 1))
    return Shape(points, faces, colours, (rigid(skin) if isinstance(skin, str) else skin)(points))


def ring_of(centre, rx, rz, around, turn=0):
    angle = np.linspace(0, 2 * np.pi, around, endpoint=False) + np.radians(turn)
    return np.asarray(centre, float) + np.stack([rx * np.sin(angle), 0 * angle, rz * np.cos(angle)], axis=1)


def lathe(outline, paint, skin, around=28, rings=16, ends=(True, True), cuts=(), lining=None):
    """An upright body from (height, half width, half depth[, forward]) rows, from the top down.

    `cuts` are heights that get a ring of their own, so that colours can change there. With a `lining` (a colour) the lower end is
    open and shows an inner side: a skirt, a sleeve."""
    outline = np.array([list(row) + [0] * (4 - len(row)) for row in outline], float)
    rows = curve(outline, max(5, round(rings * max(detail, 0.6))))
    for cut in cuts:
        index = np.argmax(rows[:, 0] < cut)
        if index and abs(rows[index, 0] - cut) > 1e-6:
            t = (rows[index - 1, 0] - cut) / (rows[index - 1, 0] - rows[index, 0])
            rows = np.insert(rows, index, rows[index - 1] + t * (rows[index] - rows[index - 1]), axis=0)
    around = segments(around)
    grid = np.array([ring_of((0, y, forward), rx, rz, around) for y, rx, rz, forward in rows])
    if lining is None:
        return surface(grid, paint, skin, ends)
    return surface(grid, paint, skin, (ends[0], False)) + _lining(grid, lining, skin, 0.012)


def _lining(grid, colour, skin, thickness):
    """The rim at the last ring, and an inner side that reaches some rings up and is closed there."""
    middle = grid.mean(axis=1, keepdims=True)
    size = np.linalg.norm(grid - middle, axis=2, keepdims=True)
    inner = middle + (grid - middle) * np.maximum(1 - thickness / np.maximum(size, 1e-6), 0.2)
    up = inner[-max(3, len(grid) // 2):][::-1]
    return surface(np.array([grid[-1], inner[-1]]), colour, skin) + surface(up, colour, skin, (False, True), inward=True)


def tube(path, radii, paint, skin, around=14, rings=10, ends=("round", "round"), flat=1.0, lining=None):
    """A limb, braid or cord: `radii` along a smooth path. `flat` squeezes it front to back. Ends: "round", "flat" or None."""
    rows = curve(np.hstack([np.asarray(path, float), np.asarray(radii, float)[:, None]]), max(4, round(rings * max(detail, 0.6))))
    centres, sizes = rows[:, :3], rows[:, 3]
    ways = np.gradient(centres, axis=0)
    ways /= np.linalg.norm(ways, axis=1, keepdims=True)
    if ends[0] == "round":
        centres, sizes, ways = _rounded(centres, sizes, ways, 0)
    if ends[1] == "round":
        centres, sizes, ways = _rounded(centres, sizes, ways, -1)
    side = np.array([1.0, 0, 0]) if abs(ways[0][0]) < 0.8 else np.array([0, 0, 1.0])
    around = segments(around)
    angle = np.linspace(0, 2 * np.pi, around, endpoint=False)
    grid = []
    for centre, size, way in zip(centres, sizes, ways):
        side = side - way * side.dot(way)
        side /= np.linalg.norm(side)
        front = np.cross(way, side)
        grid.append(centre + size * (np.outer(np.cos(angle), side) + flat * np.outer(np.sin(angle), front)))
    grid = np.array(grid)
    if lining is None:
        return surface(grid, paint, skin, (ends[0] is not None, ends[1] is not None))
    return surface(grid, paint, skin, (ends[0] is not None, False)) + _lining(grid, lining, skin, 0.010)


def _rounded(centres, sizes, ways, end):
    steps = np.radians([80, 55, 28] if detail > 0.7 else [75, 38])
    way = ways[end] * (1 if end else -1)
    if end:
        steps = steps[::-1]
    more = centres[end] + np.outer(np.sin(steps) * sizes[end], way)
    less = np.cos(steps) * sizes[end]
    turned = np.tile(ways[end], (len(steps), 1))
    join = (lambda a, b: np.concatenate([b, a])) if end else (lambda a, b: np.concatenate([a, b]))
    return join(more, centres), join(less, sizes), join(turned, ways)


def hoop(places, thickness, paint, skin, around=10):
    """A cord through places that lie round a middle, closed to a ring."""
    places = np.asarray(places, float)
    middle = places.mean(axis=0)
    ways = np.roll(places, -1, axis=0) - np.roll(places, 1, axis=0)
    out = places - middle
    out -= ways * (np.einsum("ij,ij->i", out, ways) / np.einsum("ij,ij->i", ways, ways))[:, None]
    out /= np.linalg.norm(out, axis=1, keepdims=True)
    up = np.cross(ways, out)
    up /= np.linalg.norm(up, axis=1, keepdims=True)
    angle = np.linspace(0, 2 * np.pi, segments(around), endpoint=False)
    grid = places[:, None] + thickness * (out[:, None] * np.cos(angle)[None, :, None] + up[:, None] * np.sin(angle)[None, :, None])
    return surface(grid, paint, skin, looped=True)


def ball(centre, radii, paint, skin, around=16, turn=(0, 0, 0)):
    """An egg; `turn` in degrees about x, y, z."""
    around = segments(around)
    steps = np.linspace(0, np.pi, max(5, around // 2 + 1))[1:-1]
    grid = np.array([ring_of((0, np.cos(step), 0), np.sin(step), np.sin(step), around) for step in steps])
    made = surface(grid, (0, 0, 0, 0), lambda points: np.zeros((len(points), len(NAMES))), (True, True))
    made.points[-2:, 1] = (1, -1)  # the poles
    made.points = made.points * radii @ rotation(*turn).T + centre
    made.colours = paint(made.points[made.faces].mean(axis=1)) if callable(paint) else np.tile(paint, (len(made.faces), 1))
    made.weights = (rigid(skin) if isinstance(skin, str) else skin)(made.points)
    return made


def rotation(x, y, z):
    """The matrix that turns about z, then x, then y."""
    x, y, z = np.radians([x, y, z])
    cx, sx, cy, sy, cz, sz = np.cos(x), np.sin(x), np.cos(y), np.sin(y), np.cos(z), np.sin(z)
    about_x = np.array([[1, 0, 0], [0, cx, -sx], [0, sx, cx]])
    about_y = np.array([[cy, 0, sy], [0, 1, 0], [-sy, 0, cy]])
    about_z = np.array([[cz, -sz, 0], [sz, cz, 0], [0, 0, 1]])
    return about_y @ about_x @ about_z
