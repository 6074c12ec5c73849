"""Writes glTF 2.0 binaries: a skeleton, skinned meshes on it, and clips. Equal data is stored once."""
import json
import struct

import numpy as np

from simpler import coarse

FLOAT, BYTE, SHORT, INTEGER = 5126, 5121, 5123, 5125
KINDS = {1: "SCALAR", 2: "VEC2", 3: "VEC3", 4: "VEC4", 16: "MAT4"}
TURN_TOLERANCE, WAY_TOLERANCE = 0.3, 0.0006  # degrees and metres that dropping keys may change


class Writer:
    def __init__(self):
        self.bytes = bytearray()
        self.stored = {}
        self.json = {"asset": {"version": "2.0"}, "scene": 0, "scenes": [{"nodes": [0]}], "nodes": [], "meshes": [], "materials": [],
                     "skins": [], "animations": [], "accessors": [], "bufferViews": [], "buffers": []}

    def data(self, values, component=FLOAT, target=None, normalized=False, limits=False):
        kind = {FLOAT: np.float32, BYTE: np.uint8, SHORT: np.uint16, INTEGER: np.uint32}[component]
        values = np.ascontiguousarray(values, dtype=kind)
        width = 1 if values.ndim == 1 else int(np.prod(values.shape[1:]))
        key = (values.tobytes(), component, width, target)
        if key in self.stored:
            return self.stored[key]
        self.bytes += b"\0" * (-len(self.bytes) % 4)
        view = {"buffer": 0, "byteOffset": len(self.bytes), "byteLength": values.nbytes}
        if target:
            view["target"] = target
        self.bytes += key[0]
        accessor = {"bufferView": len(self.json["bufferViews"]), "componentType": component, "count": len(values), "type": KINDS[width]}
        if normalized:
            accessor["normalized"] = True
        if limits:
            flat = values.reshape(len(values), -1)
            accessor.update(min=flat.min(axis=0).tolist(), max=flat.max(axis=0).tolist())
        self.json["bufferViews"].append(view)
        self.json["accessors"].append(accessor)
        self.stored[key] = len(self.json["accessors"]) - 1
        return self.stored[key]

    def add(self, kind, entry):
        self.json[kind].append(entry)
        return len(self.json[kind]) - 1

    def save(self, path):
        self.bytes += b"\0" * (-len(self.bytes) % 4)
        self.json["buffers"] = [{"byteLength": len(self.bytes)}]
        text = json.dumps({key: value for key, value in self.json.items() if value != []}, separators=(",", ":")).encode()
        text += b" " * (-len(text) % 4)
        path.write_bytes(struct.pack("<4sII", b"glTF", 2, 28 + len(text) + len(self.bytes)) + struct.pack("<I4s", len(text),
             b"JSON") + text +
                         struct.pack("<I4s", len(self.bytes), b"BIN\0") + self.bytes)


def write_model(path, name, bones, meshes, clips):
    """`bones` are (name, parent index, place, role), parents first; `meshes` are (name, shape, colour of the material); `clips` maps
    names to (times, figures)."""
    out = Writer()
    root = out.add("nodes", {"name": name, "children": []})
    places = np.array([bone[2] for bone in bones])
    for bone, (bone_name, parent, place, role) in enumerate(bones):
        node = {"name": bone_name, "translation": _plain(place - (places[parent] if parent >= 0 else 0))}
        if role:
            node["extras"] = {"bone role": role}
        index = out.add("nodes", node)
        out.json["nodes"][parent + 1 if parent >= 0 else root].setdefault("children", []).append(index)
    back = np.tile(np.eye(4, dtype=np.float32), (len(bones), 1, 1))
    back[:, 3, :3] = -places  # columns first
    out.add("skins", {"inverseBindMatrices": out.data(back.reshape(-1, 16)), "joints": list(range(1, len(bones) + 1)), "skeleton": 1})
    materials = {}
    for mesh_name, shape, colour in meshes:
        colour = tuple(_plain(colour))
        if colour not in materials:
            materials[colour] = out.add("materials", {"pbrMetallicRoughness": {"baseColorFactor": colour, "metallicFactor": 0}})
        mesh = out.add("meshes", {"name": mesh_name, "primitives": [_primitive(out, shape, materials[colour])]})
        out.json["nodes"][root]["children"].append(out.add("nodes", {"name": mesh_name, "mesh": mesh, "skin": 0}))
    for clip_name, (times, figures) in clips.items():
        _animation(out, clip_name, times, figures)
    out.save(path)


def _plain(values):
    return [round(float(value), 6) for value in values]


def _primitive(out, shape, material, far=True):
    """Corners of different colours become vertices of their own; the normals stay those of the smooth surface. `far`: with a coarse form,
    too."""
    colours, first, kind = np.unique(np.round(np.clip(shape.colours, 0, 1) * 255).astype(np.uint8), axis=0, return_index=True,
                                     return_inverse=True)
    rank = np.argsort(np.argsort(first))  # in order of appearance, so that meshes which differ in colour alone share the rest
    corners = np.stack([shape.faces.reshape(-1), np.repeat(rank[kind.reshape(-1)], 3)], axis=1)
    unique, order = np.unique(corners, axis=0, return_inverse=True)
    source, painted = unique[:, 0], colours[np.argsort(first)][unique[:, 1]]
    strongest = np.argsort(-shape.weights, axis=1, kind="stable")[:, :4]
    weights = np.take_along_axis(shape.weights, strongest, axis=1)
    weights = np.floor(weights / weights.sum(axis=1, keepdims=True) * 255 + 0.5).astype(int)
    weights[:, 0] += 255 - weights.sum(axis=1)
    strongest[weights == 0] = 0
    attributes = {"POSITION": out.data(shape.points[source], target=34962, limits=True), "NORMAL": out.data(shape.normals()[source],
         target=34962),
                  "COLOR_0": out.data(painted, BYTE, 34962, True), "JOINTS_0": out.data(strongest[source], BYTE, 34962),
                  "WEIGHTS_0": out.data(weights[source], BYTE, 34962, True)}
    corners = lambda values: out.data(values.reshape(-1), SHORT if len(unique) < 65536 else INTEGER, 34963)
    primitive = {"attributes": attributes, "indices": corners(order), "material": material}
    if far:
        primitive["extras"] = {"far": corners(coarse(shape.points[source], order.reshape(-1, 3)))}
    return primitive


def _animation(out, name, times, figures):
    animation = {"name": name, "channels": [], "samplers": []}

    def track(node, path, values, tolerance, distance):
        kept = _needed(values, tolerance, distance)
        animation["samplers"].append({"input": out.data(times[kept], limits=True), "output": out.data(values[kept])})
        animation["channels"].append({"sampler": len(animation["samplers"]) - 1, "target": {"node": node, "path": path}})

    spread = lambda a, b: np.linalg.norm(a - b, axis=-1)
    for bone in range(len(figures[0].turns)):
        turns = _quaternions(np.array([figure.turns[bone] for figure in figures]))
        if _between(turns, [0, 0, 0, 1]).max() > 0.6:
            track(bone + 1, "rotation", turns, TURN_TOLERANCE, _between)
        places = np.array([figure.places[bone] for figure in figures])
        if spread(places, figures[0].offsets[bone]).max() > 1e-4:
            track(bone + 1, "translation", places, WAY_TOLERANCE, spread)
        sizes = np.array([figure.sizes[bone] for figure in figures])
        if spread(sizes, np.ones(3)).max() > 1e-3:
            track(bone + 1, "scale", sizes, 0.004, spread)
    out.add("animations", animation)


def _between(a, b):
    """The angle between turns, in degrees."""
    return np.degrees(2 * np.arccos(np.clip(np.abs((a * np.asarray(b)).sum(axis=-1)), 0, 1)))


def _needed(values, tolerance, distance):
    """The keys without which the straight way between the others would show."""
    kept = {0, len(values) - 1}
    open_spans = [(0, len(values) - 1)]
    while open_spans:
        first, last = open_spans.pop()
        if last - first < 2:
            continue
        share = (np.arange(first + 1, last) - first)[:, None] / (last - first)
        between = values[first] + (values[last] - values[first]) * share
        if values.shape[1] == 4:
            between /= np.linalg.norm(between, axis=1, keepdims=True)
        error = distance(between, values[first + 1:last])
        if error.max() > tolerance:
            worst = first + 1 + int(error.argmax())
            kept.add(worst)
            open_spans += [(first, worst), (worst, last)]
    if len(kept) == 2 and distance(values[:1], values[-1:]).max() <= tolerance:
        kept = {0}
    return sorted(kept)


def _quaternions(matrices):
    """x, y, z, w; neighbours on the same side."""
    made = []
    for m in matrices:
        trace = np.trace(m)
        if trace > 0:
            s = 2 * np.sqrt(trace + 1)
            q = [(m[2, 1] - m[1, 2]) / s, (m[0, 2] - m[2, 0]) / s, (m[1, 0] - m[0, 1]) / s, s / 4]
        else:
            i = int(np.argmax(np.diag(m)))
            j, k = (i + 1) % 3, (i + 2) % 3
            s = 2 * np.sqrt(max(1 + m[i, i] - m[j, j] - m[k, k], 1e-12))
            q = [0, 0, 0, (m[k, j] - m[j, k]) / s]
            q[i], q[j], q[k] = s / 4, (m[j, i] + m[i, j]) / s, (m[k, i] + m[i, k]) / s
        q = np.array(q) / np.linalg.norm(q)
        made.append(-q if made and q.dot(made[-1]) < 0 else q)
    return np.array(made)
