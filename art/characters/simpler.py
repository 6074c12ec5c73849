"""Coarser forms for afar: the same surface with the triangles that make a difference from some steps away. Models need the
Debian packages python3-numpy, python3-pil and libmeshoptimizer2d."""
import ctypes

import numpy as np

PART = 150  # of the whole thing's size may the surface move
THIN = 0.2  # and no more than this part of the thinnest side of each piece, or eyes would sink into their faces

try:
    _library = ctypes.CDLL("libmeshoptimizer.so.2d")
except OSError:
    raise SystemExit(__doc__)
_pointer, _size = ctypes.c_void_p, ctypes.c_size_t
_simplify, _scale = _library.meshopt_simplify, _library.meshopt_simplifyScale
_simplify.argtypes, _simplify.restype = [_pointer, _pointer, _size, _pointer, _size, _size, _size, ctypes.c_float, ctypes.c_uint, _pointer], _size
_scale.argtypes, _scale.restype = [_pointer, _size, _size], ctypes.c_float


def coarse(points, triangles):
    """Fewer triangles between some of the same points."""
    whole = np.linalg.norm(np.ptp(points, axis=0))
    return np.vstack([_simpler(points, piece, min(whole / PART, np.ptp(points[piece.reshape(-1)], axis=0).min() * THIN))
                      for piece in _pieces(points, triangles)])


def _pieces(points, triangles):
    """The triangles of each body: what hangs together by its places."""
    places = np.unique(points.astype(np.float32), axis=0, return_inverse=True)[1].reshape(-1)[triangles]
    body = np.arange(places.max() + 1)
    while True:
        lowest = body[places].min(axis=1)
        joined = body.copy()
        for corner in range(3):
            np.minimum.at(joined, places[:, corner], lowest)
        joined = joined[joined]
        if (joined == body).all():
            break
        body = joined
    of = body[places[:, 0]]
    order = np.argsort(of, kind="stable")
    return np.split(triangles[order], np.nonzero(np.diff(of[order]))[0] + 1)


def _simpler(points, triangles, tolerance):
    used, corners = np.unique(triangles, return_inverse=True)
    points = np.ascontiguousarray(points[used], np.float32)
    corners = np.ascontiguousarray(corners.reshape(-1), np.uint32)
    made = np.empty_like(corners)
    count = _simplify(made.ctypes.data, corners.ctypes.data, len(corners), points.ctypes.data, len(points), 12, 0,
                      tolerance / _scale(points.ctypes.data, len(points), 12), 0, None)
    return used[made[:count]].reshape(-1, 3)
