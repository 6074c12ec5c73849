"""The one skeleton that every person shares.

Units are metres, and the space is that of glTF: x to the person's left, y up, z to where they look. All bones stand unturned at rest,
so an angle always turns about the axes of the person. The rest pose is a child at ease, arms hanging a little outwards.
"""
import numpy as np

REST_ARM = 16  # degrees outwards from hanging straight down


def _along_arm(way):
    angle = np.radians(REST_ARM)
    return (0.150 + way * np.sin(angle), 0.668 - way * np.cos(angle), 0)


# name, parent, place of its joint, role
BONES = [
    ("Body", None, (0, 0, 0), None),  # on the ground between the feet: turns, moves and squeezes the whole figure
    ("Hips", "Body", (0, 0.370, 0), None),
    ("Spine", "Hips", (0, 0.450, 0), None),
    ("Neck", "Spine", (0, 0.715, 0), "Neck"),
    ("Head", "Neck", (0, 0.775, 0), "Head"),
    ("Eyes", "Head", (0, 1.052, 0.20), None),  # squeezed to blink
    ("Mouth", "Head", (0, 0.925, 0.26), None),  # stretched to speak
    ("Hair", "Head", (0, 1.100, -0.20), None),  # what hangs behind swings by itself
    ("Cape", "Spine", (0, 0.680, -0.10), None),
    ("LeftArm", "Spine", _along_arm(0), None),
    ("LeftForeArm", "LeftArm", _along_arm(0.145), None),
    ("mixamorig:LeftHand", "LeftForeArm", _along_arm(0.285), "LeftHand"),
    ("LeftUpLeg", "Hips", (0.072, 0.350, 0), None),
    ("LeftLeg", "LeftUpLeg", (0.072, 0.205, 0), None),
    ("LeftFoot", "LeftLeg", (0.072, 0.060, 0), None),
]


def _mirrored(bone):
    name, parent, (x, y, z), role = bone
    swap = lambda text: text and text.replace("Left", "Right")
    return swap(name), swap(parent), (-x, y, z), swap(role)


BONES += [_mirrored(bone) for bone in BONES if "Left" in bone[0]]
NAMES = [bone[0] for bone in BONES]
INDEX = {name: index for index, name in enumerate(NAMES)}
PARENTS = [INDEX[parent] if parent else -1 for _, parent, _, _ in BONES]
JOINTS = np.array([bone[2] for bone in BONES], float)


def joint(name):
    return JOINTS[INDEX[name]]
