"""Turns short lists of poses into bone rotations.

A pose names only what it sets: `pose(0.2, hips_up=-0.06, arm_swing=40, L_elbow=70)`. Each control runs smoothly through its own keys.
Without a side a control holds for both, with L_ or R_ for one. Feet stay where they are put, so knees bend by themselves when the hips
sink; hands can hold on to a place. Hair and capes follow on their own.

    body_up, body_forward, body_side        the whole figure, in metres
    body_lean, body_tilt, body_turn         degrees: forwards, to its left, to its left; about the ground between the feet
    roll                                    degrees of a somersault about the figure's middle
    squeeze                                 1 at ease, 0.8 squashed, 1.1 stretched, keeping its volume
    hips_up, hips_forward, hips_side        metres; the feet stay
    hips_lean, hips_tilt, hips_turn, spine_…, neck_…, head_…
    arm_swing, arm_out, arm_twist           forwards, away from the body (16 hangs at ease), about itself
    elbow, wrist                            bent
    foot_forward, foot_up, foot_out         metres from where it stands at ease; foot_pitch lifts the toes
    knee_out                                turns the knee outwards
    eyes, mouth                             1 open and 1 smiling; 0 is a closed eye, 3 an open mouth
    grip                                    1: the hands hold on to the clip's `hands`
"""
import numpy as np

from shapes import rotation
from skeleton import INDEX, JOINTS, NAMES, PARENTS, REST_ARM

RATE = 30  # samples a second
REST = {"arm_out": REST_ARM, "squeeze": 1, "eyes": 1, "mouth": 1}
SIDED = ("arm_", "elbow", "wrist", "grip", "foot_", "knee_")
SIDES = {"L_": 1, "R_": -1}


def pose(time, *groups, **controls):
    """`groups` are sets of controls that belong together; those written here count over them."""
    return time, {name: value for group in (*groups, controls) for name, value in group.items()}


def steadily(start, end, way, before=0.0):
    """Travel that begins and ends at these moments and is even between them."""
    return [[start, before], [end, before + way]]


def arc(start, end, height):
    """A jump's rise and fall."""
    times = np.linspace(start, end, 21)
    return [[round(float(t), 4), round(float(height * 4 * s * (1 - s)), 5)] for t, s in zip(times, np.linspace(0, 1, 21))]


def blink(*moments):
    return [pose(m + t, eyes=e) for m in moments for t, e in ((-0.07, 1), (0, 0), (0.05, 0), (0.14, 1))]


class Clip:
    """`root` is what the figure travels: {"forward": [[time, way], …], "up": …, "turn": …}. `events` are (time, name)."""

    def __init__(self, length, poses, loop=False, root=None, events=(), hands=None, holds="ledge"):
        self.length, self.loop, self.root, self.events = length, loop, root or {}, list(events)
        self.hands = hands  # (out, up, forward) of the left one, seen from where the clip begins
        self.holds = holds if hands else None  # "ledge" or "rope", for the preview
        self.keys = {}
        for time, controls in poses:
            for name, value in controls.items():
                for side in (SIDES if name.startswith(SIDED) else ("",)):
                    self.keys.setdefault(side + name, []).append((time, value))
        for name in self.keys:
            self.keys[name] = sorted(dict(self.keys[name]).items())  # of two keys at one time the later one counts

    def value(self, name, time):
        keys = self.keys.get(name)
        plain = name[2:] if name[:2] in SIDES else name
        return _through(keys, time, self.length if self.loop else None) if keys else REST.get(plain, 0)

    def travel(self, kind, time):
        keys = self.root.get(kind)
        if not keys:
            return 0.0
        times, ways = zip(*keys)
        loops, rest = divmod(time, self.length) if self.loop else (0, time)
        return loops * (ways[-1] - ways[0]) + np.interp(rest, times, ways)


def in_step(poses, length):
    """A gait: what the left side does, the right side does half a cycle later."""
    made = []
    for time, controls in poses:
        both = {name: value for name, value in controls.items() if name.startswith(SIDED)}
        made.append((time, {name: value for name, value in controls.items() if name not in both}))
        made.append((time % length, {"L_" + name: value for name, value in both.items()}))
        made.append(((time + length / 2) % length, {"R_" + name: value for name, value in both.items()}))
    return made


def _through(keys, time, period):
    """Smoothly through the keys, at rest in each extreme, so nothing shoots past what was written."""
    if len(keys) == 1:
        return keys[0][1]
    if period:
        time %= period
        keys = [k for k in keys if k[0] < period - 1e-6]
        keys = [(t - period, v) for t, v in keys[-2:]] + keys + [(t + period, v) for t, v in keys[:2]]
    times, values = zip(*keys)
    if time <= times[0]:
        return values[0]
    if time >= times[-1]:
        return values[-1]
    at = next(i for i in range(len(times)) if times[i + 1] > time)

    def slope(i):
        if i == 0 or i == len(times) - 1:
            return 0.0
        before = (values[i] - values[i - 1]) / (times[i] - times[i - 1])
        after = (values[i + 1] - values[i]) / (times[i + 1] - times[i])
        return 0.0 if before * after <= 0 else 2 * before * after / (before + after)
    width = times[at + 1] - times[at]
    t = (time - times[at]) / width
    return ((1 + 2 * t) * (1 - t)**2 * values[at] + t * (1 - t)**2 * width * slope(at) + t * t * (3 - 2 * t) * values[at + 1] +
            t * t * (t - 1) * width * slope(at + 1))


# --- Poses of the skeleton ---

def _about(axis, degrees):
    x, y, z = np.asarray(axis, float) / np.linalg.norm(axis)
    c, s = np.cos(np.radians(degrees)), np.sin(np.radians(degrees))
    return np.array([[c + x * x * (1 - c), x * y * (1 - c) - z * s, x * z * (1 - c) + y * s],
                     [y * x * (1 - c) + z * s, c + y * y * (1 - c), y * z * (1 - c) - x * s],
                     [z * x * (1 - c) - y * s, z * y * (1 - c) + x * s, c + z * z * (1 - c)]])


def _bent(start, end, upper, lower, pole):
    """The middle joint of a limb from start to end, bent towards the pole, and the end it can really reach."""
    way = end - start
    far = np.linalg.norm(way)
    reach = np.clip(far, abs(upper - lower) + 0.02, upper + lower - 1e-6)
    way = way / max(far, 1e-6)
    side = pole - way * pole.dot(way)
    side /= max(np.linalg.norm(side), 1e-6)
    along = (upper**2 + reach**2 - lower**2) / (2 * reach)
    return start + way * along + side * np.sqrt(max(upper**2 - along**2, 0)), start + way * reach


def _hanging(top, bottom, front):
    """The turn of a bone that hangs down at rest, with its front towards `front`."""
    up = (top - bottom) / np.linalg.norm(top - bottom)
    front = front - up * front.dot(up)
    front /= np.linalg.norm(front)
    return np.stack([np.cross(up, front), up, front], axis=1)


class Figure:
    """The skeleton in one pose: local turns, places and sizes of all bones. `joints` may differ from person to person."""

    def __init__(self, joints=JOINTS):
        self.joints = joints
        self.offsets = np.array([joint - (joints[parent] if parent >= 0 else 0) for joint, parent in zip(joints, PARENTS)])
        self.turns = np.tile(np.eye(3), (len(NAMES), 1, 1))
        self.places = self.offsets.copy()
        self.sizes = np.ones((len(NAMES), 3))

    def matrices(self):
        """From the model's space to itself: what moves the points of a mesh."""
        world = np.zeros((len(NAMES), 4, 4))
        for index, parent in enumerate(PARENTS):
            local = np.eye(4)
            local[:3, :3] = self.turns[index] * self.sizes[index]
            local[:3, 3] = self.places[index]
            world[index] = world[parent] @ local if parent >= 0 else local
        back = np.tile(np.eye(4), (len(NAMES), 1, 1))
        back[:, :3, 3] = -self.joints
        return world @ back

    def set(self, clip, time):
        get = lambda name: clip.value(name, time)
        size = self.joints[INDEX["LeftUpLeg"]][1] / JOINTS[INDEX["LeftUpLeg"]][1]  # metres are written for the avatar

        def trunk(bone, name, places=False):
            self.turns[INDEX[bone]] = rotation(get(name + "_lean"), get(name + "_turn"), -get(name + "_tilt"))
            if places:
                self.places[INDEX[bone]] = self.offsets[INDEX[bone]] + size * np.array([get(name + "_side"), get(name + "_up"),
                     get(name + "_forward")])
        trunk("Body", "body", True)
        trunk("Hips", "hips", True)
        trunk("Spine", "spine")
        trunk("Neck", "neck")
        trunk("Head", "head")
        if get("roll"):
            turn, middle = _about((1, 0, 0), get("roll")), size * np.array([0, 0.60, 0])
            self.places[INDEX["Body"]] = turn @ (self.places[INDEX["Body"]] - middle) + middle
            self.turns[INDEX["Body"]] = turn @ self.turns[INDEX["Body"]]
        squeeze = get("squeeze")
        self.sizes[INDEX["Body"]] = (squeeze**-0.5, squeeze, squeeze**-0.5)
        self.sizes[INDEX["Eyes"]] = (1, max(0.10, get("eyes")), 1)
        self.sizes[INDEX["Mouth"]] = (1 - 0.06 * (get("mouth") - 1), get("mouth"), 1)
        for prefix, side in SIDES.items():
            bones = [("Left" if side > 0 else "Right") + name for name in ("UpLeg", "Leg", "Foot", "Arm", "ForeArm")]
            self._leg(*(INDEX[bone] for bone in bones[:3]), side, size, lambda name: get(prefix + name))
            self._arm(INDEX[bones[3]], INDEX[bones[4]], INDEX["mixamorig:" + bones[0][:-5] + "Hand"], side, clip, time,
                      lambda name: get(prefix + name))

    def _leg(self, thigh, shin, foot, side, size, get):
        hips = self.turns[INDEX["Hips"]]
        hip = self.places[INDEX["Hips"]] + hips @ self.offsets[thigh]
        ankle = self.joints[foot] + size * np.array([side * get("foot_out"), get("foot_up"), get("foot_forward")])
        upper, lower = np.linalg.norm(self.offsets[shin]), np.linalg.norm(self.offsets[foot])
        pole = rotation(0, side * get("knee_out"), 0) @ hips @ np.array([0, 0.0, 1.0])
        knee, ankle = _bent(hip, ankle, upper, lower, pole + [0, 0.3 * max(0, ankle[2] - hip[2]) / size, 0])
        thigh_turn, shin_turn = _hanging(hip, knee, pole), _hanging(knee, ankle, pole)
        foot_turn = rotation(-get("foot_pitch"), side * get("knee_out") * 0.5, 0)
        self.turns[thigh] = hips.T @ thigh_turn
        self.turns[shin] = thigh_turn.T @ shin_turn
        self.turns[foot] = shin_turn.T @ foot_turn

    def _arm(self, arm, fore, hand, side, clip, time, get):
        hinge = np.array([np.cos(np.radians(REST_ARM)), side * np.sin(np.radians(REST_ARM)), 0])
        down = np.array([side * np.sin(np.radians(REST_ARM)), -np.cos(np.radians(REST_ARM)), 0])
        arm_turn = _about((1, 0, 0), -get("arm_swing")) @ _about((0, 0, 1), side * (get("arm_out") - REST_ARM)) @ _about(down,
             -side * get("arm_twist"))
        fore_turn = _about(hinge, -get("elbow"))
        grip = get("grip")
        if clip.hands is not None and grip > 0:
            spine = self.turns[INDEX["Body"]] @ self.turns[INDEX["Hips"]] @ self.turns[INDEX["Spine"]]
            chest = self.places[INDEX["Body"]] + self.turns[INDEX["Body"]] @ (
                self.places[INDEX["Hips"]] + self.turns[INDEX["Hips"]] @ self.offsets[INDEX["Spine"]])
            shoulder = chest + spine @ self.offsets[arm]
            free = shoulder + spine @ arm_turn @ (self.offsets[fore] + fore_turn @ self.offsets[hand])
            out, up, forward = clip.hands
            held = np.array([side * out, up - clip.travel("up", time), forward - clip.travel("forward", time)])
            upper, lower = np.linalg.norm(self.offsets[fore]), np.linalg.norm(self.offsets[hand])
            elbow, wrist = _bent(shoulder, free + (held - free) * grip, upper, lower, np.array([side * 0.8, -0.6, -0.2]))
            hold = lambda top, bottom: _swing(spine @ down, (bottom - top) / np.linalg.norm(bottom - top)) @ spine
            upper_turn, lower_turn = hold(shoulder, elbow), hold(elbow, wrist)
            arm_turn, fore_turn = spine.T @ upper_turn, upper_turn.T @ lower_turn
        self.turns[arm], self.turns[fore] = arm_turn, fore_turn
        self.turns[hand] = _about(hinge, -get("wrist"))


def _swing(start, end):
    """The shortest turn from one way to another."""
    axis, along = np.cross(start, end), np.clip(start.dot(end), -1, 1)
    if np.linalg.norm(axis) < 1e-6:
        return np.eye(3) if along > 0 else _about((1, 0, 0), 180)
    return _about(axis, np.degrees(np.arccos(along)))


# --- Baking ---

# What hangs: bone, how freely it follows, and how far it may turn: backwards from, to, and sideways.
HANGING = {"Hair": (0.55, -8, 42, 24), "Cape": (0.95, -4, 72, 12)}
STIFFNESS, DAMPING, WIND = 90.0, 9.0, 1.5


def bake(clip, joints=JOINTS):
    """The figure at every sample: times, and for each bone its turns, places and sizes."""
    count = max(1, round(clip.length * RATE))
    times = np.linspace(0, clip.length, count + 1)
    figures = []
    for time in times:
        figure = Figure(joints)
        figure.set(clip, min(time, clip.length) if not clip.loop else time)
        figures.append(figure)
    for bone, limits in HANGING.items():
        _hang(clip, times, figures, INDEX[bone], *limits)
    return times, figures


def _hang(clip, times, figures, bone, follow, back, front, side):
    """Lets a bone swing like a weight on a string, pulled by the figure's own motion and the wind of its run."""
    count, step = len(times) - 1, times[1] - times[0]
    laps = 4 if clip.loop else 1
    world, frames = [], []
    for index in range(count * laps + 1):
        figure = figures[index % count if clip.loop else index]
        matrix = figure.matrices()[bone]
        moment = index * step
        world.append(matrix[:3, :3] @ figure.joints[bone] + matrix[:3, 3] + [0, clip.travel("up", moment), clip.travel("forward", moment)])
        frames.append(matrix[:3, :3])
    world = np.array(world)
    speed = np.gradient(world, step, axis=0)
    pull = np.array([0, -9.81, 0]) - np.gradient(speed, step, axis=0) * 0.35 - speed * WIND
    swing, rate = None, np.zeros(2)
    for index, (force, frame) in enumerate(zip(pull, frames)):
        force = np.linalg.solve(frame, force)
        wanted = np.degrees([np.arctan2(-force[2], max(-force[1], 2.0)), np.arctan2(force[0], max(-force[1], 2.0))]) * follow
        if swing is None:
            swing = wanted * [1, 0]
        for _ in range(4):
            rate += ((wanted - swing) * STIFFNESS - rate * DAMPING) * step / 4
            swing = swing + rate * step / 4
        swing = np.clip(swing, [back, -side], [front, side])
        figures[index % count if clip.loop else index].turns[bone] = rotation(swing[0], 0, swing[1])
    if clip.loop:
        figures[-1].turns[bone] = figures[0].turns[bone]
