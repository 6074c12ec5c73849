"""The clip sheet: every movement of the people, with its way, its events and its poses.

To add one, write its length, what it travels and a few poses. Look at it with `./build.py show NAME`. Rules that the game relies on:
travel stands still while a fade may run (the first and last 0.06 s), except where both sides move at the same speed, and for 0.04 s
about an event that fits a distance; the first event comes at 0.06 s or later.
"""
from deeds import DEEDS
from motion import Clip, arc, blink, in_step, pose, steadily

CLIPS = dict(DEEDS)  # those with ledges, ladders and other things


def walk(name, length, speed, poses):
    steps = [(0.49 * length, "Footsteps"), (0.99 * length, "Footsteps")]
    CLIPS[name] = Clip(length, in_step(poses, length), loop=True, root={"forward": steadily(0, length, speed * length)},
                       events=steps if speed else ())


# --- At ease ---

BREATHE = [
    pose(0.0, hips_up=-0.004, spine_lean=0, arm_out=17, arm_swing=2, elbow=12, head_lean=1, head_tilt=0, hips_side=0, hips_tilt=0,
         squeeze=1.0),
    pose(0.2, head_turn=0),
    pose(1.0, hips_up=0.000, spine_lean=-2, arm_out=21, elbow=15, head_lean=-2, squeeze=1.012, hips_side=0.010, hips_tilt=-1.5,
         head_tilt=3),
    pose(2.0, hips_up=-0.004, spine_lean=0, arm_out=17, elbow=12, head_lean=1, squeeze=1.0, hips_side=0, hips_tilt=0, head_tilt=0),
    pose(2.3, head_turn=6),
    pose(3.0, hips_up=0.000, spine_lean=-2, arm_out=21, elbow=15, head_lean=-2, squeeze=1.012, hips_side=-0.010, hips_tilt=1.5,
         head_tilt=-3),
]
CLIPS["Idle"] = Clip(4.0, BREATHE + blink(0.9, 3.1, 3.42), loop=True)
# The map of all that a visitor sees first: looks about, curious.
CLIPS["Waiting"] = Clip(4.0, BREATHE + blink(1.5, 3.3) + [pose(0.6, head_turn=0), pose(1.1, head_turn=22), pose(1.9, head_turn=20),
                                                          pose(2.5, head_turn=-20), pose(3.2, head_turn=-18), pose(3.8, head_turn=0)],
                                                               loop=True)

# What a child does who has to wait. Legs and hips go on as they are.
CLIPS["Stretch"] = Clip(4.6, [
    pose(0.0, arm_swing=2, arm_out=17, elbow=12, arm_twist=0, spine_lean=0, spine_tilt=0, head_lean=0, head_tilt=0, mouth=1),
    pose(0.6, arm_swing=20, elbow=100, spine_lean=8, head_lean=8), pose(1.3, arm_swing=158, arm_out=36, elbow=12, spine_lean=-12,
         head_lean=-16, mouth=3.0),
    pose(1.9, arm_swing=162, arm_out=44, spine_tilt=8, spine_lean=-13, head_tilt=5, mouth=3.0), pose(2.5, arm_out=36, spine_tilt=-8,
         head_tilt=-5, mouth=2.4),
    pose(3.0, arm_swing=90, arm_out=70, elbow=16, spine_tilt=0, spine_lean=2), pose(3.5, arm_swing=4, arm_out=22, spine_lean=4,
         head_lean=4, head_tilt=0, mouth=1.4),
    pose(1.0, eyes=1), pose(1.3, eyes=0), pose(2.5, eyes=0), pose(2.8, eyes=1),
], loop=True)
CLIPS["Bored"] = Clip(5.0, [
    pose(0.0, L_arm_swing=2, L_arm_out=17, L_elbow=12, R_arm_swing=2, R_arm_out=17, R_elbow=12, R_arm_twist=0, spine_lean=0, spine_tilt=0,
         head_lean=0, head_tilt=0, head_turn=0),
    pose(0.7, head_lean=-12, head_turn=22, spine_tilt=4), pose(1.5, head_lean=-10, head_turn=-20, spine_tilt=-4),
    # scratches the head
    pose(2.0, R_arm_swing=30, R_elbow=60, head_turn=0), pose(2.5, R_arm_swing=128, R_arm_out=52, R_elbow=66, R_arm_twist=30, head_tilt=-9,
         head_lean=4),
    pose(2.7, R_elbow=78), pose(2.9, R_elbow=64), pose(3.1, R_elbow=78), pose(3.3, R_elbow=66, R_arm_swing=124),
    pose(3.9, R_arm_swing=2, R_arm_out=17, R_elbow=14, R_arm_twist=0, head_tilt=0, spine_lean=8, head_lean=12), pose(4.4, spine_lean=-2,
         head_lean=-2),
] + blink(1.1, 2.4, 4.0), loop=True)

# Whoever walks to the side still shows their face.
CLIPS["Look Left"] = Clip(1.0, [pose(0, neck_turn=44, neck_tilt=3)], loop=True)
CLIPS["Look Right"] = Clip(1.0, [pose(0, neck_turn=-44, neck_tilt=-3)], loop=True)

# --- On foot. Phase 0 is where the right foot comes down; the left one follows at 0.49. ---

walk("Walk", 1.0, 1.502, [
    # the left foot: pushes off, swings through, lands at 0.49, is passed over
    pose(0.00, foot_forward=-0.13, foot_up=0.030, foot_pitch=-38, arm_swing=34, elbow=34),
    pose(0.14, foot_forward=-0.12, foot_up=0.085, foot_pitch=-30),
    pose(0.30, foot_forward=0.06, foot_up=0.080, foot_pitch=6),
    pose(0.42, foot_forward=0.17, foot_up=0.040, foot_pitch=22, arm_swing=-22, elbow=14),
    pose(0.49, foot_forward=0.16, foot_up=0.000, foot_pitch=8, arm_swing=-30, elbow=12),
    pose(0.56, foot_forward=0.11, foot_up=0.000, foot_pitch=0),
    pose(0.74, foot_forward=-0.04, foot_up=0.000, foot_pitch=0),
    pose(0.90, foot_forward=-0.14, foot_up=0.008, foot_pitch=-18),
    # the trunk: down as a foot lands, up between
    *[pose(t + half, hips_up=up, squeeze=size, head_lean=nod) for half in (0, 0.5) for t, up, size, nod in
      ((0.06, -0.026, 0.985, 3), (0.28, 0.022, 1.012, -2))],
    pose(0.00, hips_turn=9, spine_turn=-15, hips_tilt=0, spine_lean=4, head_turn=5, head_tilt=0),
    pose(0.25, hips_tilt=-4, head_tilt=3),
    pose(0.50, hips_turn=-9, spine_turn=15, hips_tilt=0, head_turn=-5, head_tilt=0),
    pose(0.75, hips_tilt=4, head_tilt=-3),
    *blink(0.3),
])


def run(name, length, speed, lean, reach, lift, pump):
    at = lambda phase, **controls: pose(phase * length, **controls)
    walk(name, length, speed, [
        at(0.00, foot_forward=-0.22 * reach, foot_up=0.17 * lift, foot_pitch=-62, arm_swing=pump, elbow=88, arm_out=14),
        at(0.16, foot_forward=-0.06, foot_up=0.20 * lift, foot_pitch=-40),
        at(0.32, foot_forward=0.17 * reach, foot_up=0.155 * lift, foot_pitch=4),
        at(0.42, foot_forward=0.22 * reach, foot_up=0.070, foot_pitch=16),
        at(0.49, foot_forward=0.15 * reach, foot_up=0.000, foot_pitch=4, arm_swing=-pump * 0.92, elbow=62, arm_out=24),
        at(0.58, foot_forward=0.00, foot_up=0.000, foot_pitch=0),
        at(0.70, foot_forward=-0.19 * reach, foot_up=0.020, foot_pitch=-40),
        at(0.84, foot_forward=-0.27 * reach, foot_up=0.100 * lift, foot_pitch=-70),
        *[at(p + half, hips_up=up, squeeze=size, head_lean=nod) for half in (0, 0.5) for p, up, size, nod in
          ((0.07, -0.040, 0.955, 3 - lean * 0.3), (0.30, 0.062 * lift, 1.035, -5 - lean * 0.3))],
        at(0.00, hips_turn=13, spine_turn=-24, spine_lean=lean, hips_lean=lean * 0.5, head_turn=10, head_tilt=0, mouth=1.9),
        at(0.25, hips_tilt=-5, head_tilt=4),
        at(0.50, hips_turn=-13, spine_turn=24, head_turn=-10, head_tilt=0),
        at(0.75, hips_tilt=5, head_tilt=-4),
    ])


run("Run", 0.70, 3.894, 9, 1.0, 1.0, 56)
run("Sprint", 0.62, 4.573, 15, 1.12, 1.1, 68)

for name, way in (("Turn Left", 180), ("Turn Right", -180)):  # always round by the side that faces us
    side = way / 180
    CLIPS[name] = Clip(0.34, [
        pose(0.00, hips_up=0, squeeze=1, head_turn=0, spine_turn=0, arm_out=18, elbow=20, body_tilt=0),
        pose(0.06, hips_up=-0.040, squeeze=0.94, head_turn=-side * 26, spine_turn=-side * 10, eyes=1),
        pose(0.14, arm_out=58, elbow=30, body_tilt=side * 8, L_foot_up=0.035, R_foot_up=0.035, eyes=0.1),
        pose(0.20, hips_up=0.020, squeeze=1.04, head_turn=-side * 10, spine_turn=side * 12, eyes=1),
        pose(0.28, hips_up=-0.022, squeeze=0.97, head_turn=0, foot_up=0, spine_turn=side * 4),
        pose(0.34, hips_up=-0.004, squeeze=1, arm_out=22, elbow=16, spine_turn=0, body_tilt=0),
    ], root={"turn": steadily(0.06, 0.24, way)}, events=[(0.06, "TurnBrake"), (0.24, "TurningAlmostDone")])

# --- Small jumps ---

JUMP_EVENTS = [(0.06, "JumpSmallBegin"), (0.20, "JumpSmallFloating"), (0.46, "JumpSmallFalling"), (0.86, "JumpSmallLanding")]
for name, lead, trail, speed in (("Jump Left", "L_", "R_", 4.0), ("Jump Right", "R_", "L_", 4.0)):
    legs = lambda time, **controls: (time, {(lead if key[0] == "a" else trail) + key[2:]: value for key, value in controls.items()})
    CLIPS[name] = Clip(0.94, [
        pose(0.00, hips_up=-0.045, squeeze=0.93, spine_lean=14, arm_swing=-40, elbow=30, head_lean=-6, mouth=1.6),
        legs(0.00, a_foot_forward=0.06, a_foot_up=0.02, b_foot_forward=-0.10, b_foot_up=0, b_foot_pitch=-20),
        pose(0.12, squeeze=1.08, hips_up=0.030, spine_lean=6, arm_out=30, mouth=2.8),
        legs(0.14, a_foot_forward=0.12, a_foot_up=0.12, b_foot_forward=-0.20, b_foot_up=0.02, b_foot_pitch=-60),
        pose(0.26, arm_swing=95, arm_out=58, elbow=34, head_lean=-10),
        legs(0.40, a_foot_forward=0.21, a_foot_up=0.185, a_foot_pitch=18, b_foot_forward=-0.20, b_foot_up=0.150, b_foot_pitch=-64),
        pose(0.46, squeeze=1.0, arm_swing=112, arm_out=74, elbow=22, spine_lean=2, hips_up=0.020),
        legs(0.72, a_foot_forward=0.17, a_foot_up=0.045, a_foot_pitch=12, b_foot_forward=-0.08, b_foot_up=0.080, b_foot_pitch=-20),
        pose(0.74, arm_swing=40, arm_out=62, elbow=30, squeeze=1.04, spine_lean=8),
        legs(0.86, a_foot_forward=0.10, a_foot_up=0.0, a_foot_pitch=0, b_foot_forward=-0.10, b_foot_up=0.03, b_foot_pitch=-16),
        pose(0.87, hips_up=-0.055, squeeze=0.92, mouth=1.8),
        pose(0.94, hips_up=-0.040, squeeze=0.96, arm_swing=-6, arm_out=30, spine_lean=12, head_lean=4),
    ], root={"forward": steadily(0, 0.94, speed * 0.94), "up": arc(0.06, 0.86, 0.8)}, events=JUMP_EVENTS)

CLIPS["Jump Steady"] = Clip(0.94, [
    pose(0.00, hips_up=-0.050, squeeze=0.90, spine_lean=12, arm_swing=-48, elbow=16, head_lean=-10, foot_up=0, foot_pitch=0, mouth=1.4),
    pose(0.12, hips_up=0.030, squeeze=1.10, spine_lean=0, foot_pitch=-40, mouth=2.8),
    pose(0.28, arm_swing=150, arm_out=34, elbow=16, foot_up=0.035, foot_out=0.02),
    pose(0.46, foot_up=0.135, foot_forward=0.01, foot_out=0.055, foot_pitch=-24, knee_out=34, arm_swing=168, arm_out=48, squeeze=0.99,
         head_lean=-14, hips_up=0.01),
    pose(0.72, foot_up=0.020, foot_pitch=-14, foot_out=0.02, knee_out=12, arm_swing=70, arm_out=64, squeeze=1.05),
    pose(0.86, foot_up=0.0, foot_pitch=0, foot_out=0.01, knee_out=10, hips_up=-0.030, arm_out=58, head_lean=0, mouth=1.8),
    pose(0.94, hips_up=-0.075, squeeze=0.90, spine_lean=12, arm_swing=14, arm_out=44, elbow=24, head_lean=6),
], root={"up": arc(0.06, 0.86, 0.8)}, events=JUMP_EVENTS)

# --- Falling and what follows ---

CLIPS["Falling"] = Clip(0.6, [
    pose(0.00, arm_swing=30, arm_out=128, elbow=26, foot_forward=0.10, foot_up=0.10, foot_pitch=-10, spine_lean=4, head_lean=14, mouth=2.6,
         squeeze=1.03, body_tilt=2),
    pose(0.15, L_arm_out=146, R_arm_out=112, L_foot_forward=0.02, R_foot_forward=0.14),
    pose(0.30, L_arm_out=122, R_arm_out=138, squeeze=1.05, L_foot_forward=-0.08, R_foot_forward=0.08, body_tilt=-2),
    pose(0.45, L_arm_out=108, R_arm_out=150, L_foot_forward=0.04, R_foot_forward=-0.06),
], loop=True)

CLIPS["Landing"] = Clip(0.30, [
    pose(0.00, hips_up=-0.030, squeeze=0.97, arm_out=96, elbow=24, spine_lean=8, foot_up=0, mouth=1.8),
    pose(0.08, hips_up=-0.115, squeeze=0.84, spine_lean=24, arm_out=60, arm_swing=16, knee_out=24, head_lean=10, eyes=0.2),
    pose(0.20, hips_up=0.004, squeeze=1.05, spine_lean=2, eyes=1, head_lean=-6, knee_out=4),
    pose(0.30, hips_up=-0.004, squeeze=1.0, spine_lean=0, arm_out=20, arm_swing=2, elbow=14, head_lean=0, knee_out=0, mouth=1),
])

TUCK = dict(hips_up=-0.06, hips_lean=20, spine_lean=40, head_lean=30, arm_swing=64, elbow=84, arm_out=14, foot_up=0.13, foot_forward=0.12,
            foot_pitch=-20)
CLIPS["Rolling"] = Clip(0.60, [
    pose(0.00, roll=0, body_up=0, squeeze=0.94, hips_up=-0.05, hips_lean=0, spine_lean=18, head_lean=6, arm_swing=40, arm_out=30, elbow=30,
         foot_up=0, foot_forward=0, foot_pitch=0, eyes=1, mouth=1.8),
    pose(0.10, TUCK, roll=40, squeeze=1.0, eyes=0),
    pose(0.20, roll=130, body_up=0.04), pose(0.30, roll=225, body_up=0.02),
    pose(0.42, TUCK, roll=335, body_up=-0.02, eyes=0),
    pose(0.50, roll=360, body_up=0, squeeze=0.90, hips_up=-0.10, hips_lean=0, spine_lean=22, head_lean=-4, eyes=1, foot_up=0,
         foot_forward=0, foot_pitch=0),
    pose(0.60, squeeze=1.0, hips_up=-0.02, spine_lean=8, arm_swing=6, arm_out=22, elbow=40),
], root={"forward": steadily(0.06, 0.54, 2.2)})

# A hard landing is funny rather than painful: flat as a pancake, then sitting with the head going round.
SITTING = dict(hips_up=-0.240, hips_forward=-0.06, foot_forward=0.23, foot_up=0.02, foot_pitch=54, foot_out=0.05, knee_out=14)
CLIPS["Impact"] = Clip(0.80, [
    pose(0.00, squeeze=1.0, hips_up=-0.04, hips_forward=0, arm_out=110, foot_forward=0, foot_up=0, foot_pitch=0, foot_out=0, knee_out=0,
         mouth=2.6, eyes=1),
    pose(0.07, squeeze=0.46, hips_up=-0.12, arm_out=88, eyes=0, spine_lean=10),
    pose(0.22, SITTING, squeeze=1.14),
    pose(0.34, squeeze=0.94, arm_out=40, arm_swing=-24, elbow=16, spine_lean=-8, mouth=1.4, eyes=0),
    pose(0.46, squeeze=1.0, head_tilt=14, head_lean=4),
    pose(0.62, head_tilt=-14, head_lean=-6),
    pose(0.80, SITTING, head_tilt=8, spine_lean=-6, mouth=1.2),
])
CLIPS["Impact Idle"] = Clip(1.6, [
    pose(0.0, SITTING, arm_out=40, arm_swing=-24, elbow=16, spine_lean=-6, eyes=0, mouth=1.2, head_tilt=12, head_lean=0),
    pose(0.4, head_lean=14, head_tilt=0), pose(0.8, head_tilt=-12, head_lean=0), pose(1.2, head_lean=-10, head_tilt=0),
], loop=True)

CLIPS["Fall Into Water"] = Clip(1.20, [
    pose(0.00, arm_out=120, arm_swing=20, elbow=20, mouth=2.8, foot_up=0.06, head_lean=-6, L_foot_forward=0.08, R_foot_forward=-0.08,
         body_tilt=0),
    pose(0.20, L_arm_out=160, R_arm_out=84, body_tilt=6), pose(0.40, L_arm_out=90, R_arm_out=158, L_foot_forward=-0.08,
         R_foot_forward=0.08, body_tilt=-6),
    pose(0.60, L_arm_out=160, R_arm_out=96, body_tilt=5, mouth=1.6), pose(0.85, arm_out=166, L_foot_forward=0.04, R_foot_forward=-0.04,
         body_tilt=0, eyes=1),
    pose(1.05, eyes=0), pose(1.20, arm_out=172, elbow=6, mouth=1.0, head_lean=-12),
], root={"up": steadily(0.06, 1.14, -1.6)})

CLIPS["Respawn Start"] = Clip(0.60, [
    pose(0.00, squeeze=1.06, arm_out=120, elbow=20, foot_up=0.05, foot_pitch=-24, head_lean=10, eyes=0, mouth=1.6),
    pose(0.20, eyes=1, arm_out=136), pose(0.40, arm_out=116, mouth=2.4), pose(0.60, squeeze=1.03, arm_out=126, foot_up=0.02, foot_pitch=-8),
])
CLIPS["Fall to Landing"] = Clip(0.50, [
    pose(0.00, hips_up=-0.02, squeeze=0.98, arm_out=110, elbow=22, foot_up=0, mouth=2.2),
    pose(0.08, hips_up=-0.120, squeeze=0.82, arm_out=70, spine_lean=20, knee_out=26, head_lean=8, eyes=0),
    pose(0.22, hips_up=0.020, squeeze=1.07, spine_lean=-6, arm_out=62, elbow=40, eyes=1, head_lean=-10, knee_out=0, mouth=2.4),
    pose(0.36, hips_up=-0.010, squeeze=0.985, arm_out=26),
    pose(0.50, hips_up=-0.004, squeeze=1.0, spine_lean=0, arm_out=18, elbow=12, head_lean=0, mouth=1),
], events=[(0.06, "SmallLandGrunt")])

# --- Among people ---

CLIPS["Wave"] = Clip(1.8, [
    pose(0.00, L_arm_out=17, L_elbow=12, R_arm_out=17, R_arm_swing=2, R_elbow=12, R_arm_twist=0, hips_up=-0.004, squeeze=1, head_tilt=0,
         spine_tilt=0, mouth=1),
    pose(0.14, hips_up=-0.030, squeeze=0.955, R_arm_out=10, head_tilt=-4),
    pose(0.36, R_arm_out=142, R_elbow=50, R_arm_twist=-80, squeeze=1.04, hips_up=0.008, head_tilt=11, spine_tilt=7, mouth=2.5,
         L_arm_out=30, L_elbow=34),
    pose(0.56, R_arm_out=150, R_elbow=8, R_wrist=0, squeeze=1.0), pose(0.76, R_arm_out=140, R_elbow=56, squeeze=1.012),
    pose(0.96, R_arm_out=150, R_elbow=8, squeeze=1.0), pose(1.16, R_arm_out=140, R_elbow=54, squeeze=1.012, head_tilt=9, spine_tilt=6,
                                                            mouth=2.4),
    pose(1.34, R_arm_out=130, R_elbow=24, R_arm_twist=-60),
    pose(1.66, R_arm_out=14, R_elbow=16, R_arm_twist=0, head_tilt=0, spine_tilt=0),
    pose(1.80, R_arm_out=17, R_elbow=12, L_arm_out=17, L_elbow=12, mouth=1, hips_up=-0.004),
] + blink(0.12))

# A hand on the heart, and a bow.
CLIPS["Thank"] = Clip(2.0, [
    pose(0.00, R_arm_out=17, R_arm_swing=2, R_elbow=12, R_arm_twist=0, L_arm_out=17, L_elbow=12, spine_lean=0, head_lean=0, head_tilt=0,
         squeeze=1, mouth=1),
    pose(0.40, R_arm_out=26, R_arm_swing=44, R_elbow=112, R_arm_twist=-52, squeeze=1.02, head_lean=-4, mouth=2.4, L_arm_out=26),
    pose(0.85, spine_lean=16, head_lean=12, head_tilt=5, squeeze=0.99, mouth=2.0), pose(1.15, spine_lean=17, head_lean=12),
    pose(1.50, R_arm_out=24, R_arm_swing=40, R_elbow=104, R_arm_twist=-44, spine_lean=0, head_lean=-3, head_tilt=0, squeeze=1.01, mouth=2.2),
    pose(2.00, R_arm_out=17, R_arm_swing=2, R_elbow=12, R_arm_twist=0, L_arm_out=17, head_lean=0, squeeze=1, mouth=1),
] + blink(0.9))

CLIPS["Drop In"] = Clip(2.4, [
    # Falls in from above the picture, lands, jumps for joy.
    pose(0.00, body_up=3.0, squeeze=1.10, arm_out=140, elbow=16, foot_up=0.04, foot_pitch=-30, mouth=2.8, hips_up=0, head_lean=12),
    pose(0.46, body_up=0.0, squeeze=1.12, foot_up=0, foot_pitch=0), pose(0.47, body_up=0.0),
    pose(0.54, squeeze=0.66, hips_up=-0.110, arm_out=70, knee_out=26, eyes=0, spine_lean=16, head_lean=6),
    pose(0.72, squeeze=1.09, hips_up=0.010, arm_out=40, knee_out=0, eyes=1, spine_lean=0),
    pose(0.86, squeeze=0.98, hips_up=-0.010, mouth=1.6, arm_swing=0, body_up=0),
    pose(1.02, squeeze=0.86, hips_up=-0.100, arm_swing=-44, arm_out=24, spine_lean=16, head_lean=-8, body_up=0, foot_pitch=0),
    pose(1.18, squeeze=1.10, hips_up=0.03, spine_lean=-4, foot_pitch=-50),
    pose(1.34, body_up=0.46, arm_swing=164, arm_out=34, elbow=10, foot_up=0.11, foot_out=0.05, knee_out=34, mouth=3.0, head_lean=-14,
         squeeze=1.0),
    pose(1.50, body_up=0.0, foot_up=0, foot_out=0.01, foot_pitch=0, squeeze=1.06), pose(1.51, body_up=0.0),
    pose(1.60, squeeze=0.86, hips_up=-0.090, knee_out=24, spine_lean=10),
    pose(1.80, squeeze=1.05, hips_up=0.006, knee_out=0, spine_lean=-3, arm_swing=150, arm_out=40, elbow=26, head_lean=-6),
    pose(2.10, squeeze=1.0, arm_swing=20, mouth=2.0), pose(2.40, arm_swing=2, arm_out=17, elbow=12, hips_up=-0.004, spine_lean=0,
                                                           head_lean=0, mouth=1.2),
] + blink(2.0))

CLIPS["Talk"] = Clip(2.4, [
    *[pose(0.12 * i, mouth=m) for i, m in enumerate((1, 2.6, 1.3, 3.0, 1.6, 2.4, 1.1, 2.9, 1.4, 2.2, 1, 1.2, 2.8, 1.5, 3.0, 1.2, 2.3, 1.3,
                                                     2.7, 1.0))],
    pose(0.00, R_arm_swing=4, R_arm_out=18, R_elbow=16, L_arm_swing=4, L_arm_out=18, L_elbow=16, head_tilt=0, head_lean=0),
    pose(0.40, R_arm_swing=38, R_arm_out=30, R_elbow=78, R_wrist=-10, head_tilt=5, head_lean=4),
    pose(0.70, R_arm_swing=30, R_elbow=62, R_arm_out=42, head_lean=-3),
    pose(1.00, R_arm_swing=40, R_arm_out=26, R_elbow=80, L_arm_swing=24, L_elbow=50, head_tilt=-3, head_lean=4),
    pose(1.50, R_arm_swing=22, R_elbow=50, L_arm_swing=38, L_elbow=80, L_arm_out=36, head_tilt=-6, head_lean=-2),
    pose(2.00, L_arm_swing=18, L_elbow=40, R_arm_swing=10, R_elbow=26, head_tilt=0),
    pose(2.40, R_arm_swing=4, R_arm_out=18, R_elbow=16, L_arm_swing=4, L_arm_out=18, L_elbow=16, head_lean=0, mouth=1),
] + blink(0.9, 2.1))

# Who is sad stands with bowed head, and wipes a tear.
CLIPS["Grieve"] = Clip(4.0, [
    pose(0.0, hips_up=-0.012, spine_lean=9, head_lean=20, head_tilt=0, head_turn=0, neck_lean=8, squeeze=0.985, mouth=0.5, eyes=0.55,
         L_arm_swing=4, L_arm_out=14, L_elbow=10, R_arm_swing=4, R_arm_out=14, R_elbow=10, R_arm_twist=0),
    pose(0.9, R_arm_swing=6, R_elbow=12), pose(1.5, R_arm_swing=66, R_arm_out=22, R_elbow=112, R_arm_twist=14, head_lean=25, head_tilt=-5, eyes=0),
    pose(1.8, R_elbow=118, spine_lean=12, squeeze=0.97), pose(2.1, R_elbow=110, spine_lean=9, squeeze=0.985),
    pose(2.4, R_elbow=118, spine_lean=12, squeeze=0.97), pose(3.1, R_arm_swing=4, R_arm_out=14, R_elbow=10, R_arm_twist=0, head_turn=-8, head_tilt=4, eyes=0.5),
], loop=True)
KNEELING = dict(hips_up=-0.200, hips_forward=0.03, foot_forward=-0.16, foot_up=0.05, foot_pitch=-70, spine_lean=14, head_lean=-14)
CLIPS["Kneel"] = Clip(1.0, [
    pose(0.0, hips_up=0, hips_forward=0, foot_forward=0, foot_up=0, foot_pitch=0, spine_lean=0, head_lean=0, arm_swing=2, arm_out=17, elbow=12),
    pose(0.3, hips_up=-0.08, spine_lean=18, R_foot_forward=-0.10, R_foot_pitch=-40), pose(0.7, KNEELING, arm_swing=30, elbow=60),
    pose(1.0, KNEELING, arm_swing=44, arm_out=10, elbow=88)])
CLIPS["Kneeling"] = Clip(3.0, [pose(0.0, KNEELING, arm_swing=44, arm_out=10, elbow=88, squeeze=1), pose(1.5, arm_swing=50, elbow=80, squeeze=1.012)] + blink(1.2), loop=True)
CLIPS["Rise"] = Clip(0.9, [
    pose(0.0, KNEELING, arm_swing=44, arm_out=10, elbow=88), pose(0.4, hips_up=-0.09, foot_forward=-0.05, foot_up=0, foot_pitch=-20, spine_lean=16),
    pose(0.9, hips_up=0, hips_forward=0, foot_forward=0, foot_pitch=0, spine_lean=0, head_lean=0, arm_swing=2, arm_out=17, elbow=12)])

# On the back, with closed eyes; then up on one's feet, wide awake.
LYING = dict(body_lean=-88, body_up=0.4, arm_out=12, arm_swing=0, elbow=14, head_lean=10, eyes=0)
CLIPS["Asleep"] = Clip(4.0, [pose(0.0, LYING, squeeze=1, mouth=1), pose(2.0, squeeze=1.015)], loop=True)
CLIPS["Get Up"] = Clip(2.6, [
    pose(0.00, LYING, hips_up=0, hips_lean=0, spine_lean=0, squeeze=1), pose(0.30, eyes=0), pose(0.42, eyes=1), pose(0.62, eyes=0), pose(0.75, eyes=1),
    pose(0.80, LYING | dict(eyes=1), spine_lean=0), pose(1.35, body_lean=-40, body_up=0.2, spine_lean=34, head_lean=0, arm_swing=40, elbow=50),
    pose(1.75, body_lean=6, body_up=0.05, spine_lean=10, squeeze=0.92, arm_out=50, mouth=2), pose(2.05, body_lean=0, body_up=0, squeeze=1.05, arm_out=70, arm_swing=20, mouth=2.8),
    pose(2.6, spine_lean=0, arm_out=17, arm_swing=2, elbow=12, head_lean=0, squeeze=1, mouth=1.4)])

# On the grass, with crossed legs.
CLIPS["Sit"] = Clip(4.0, [
    pose(0.0, hips_up=-0.245, foot_forward=0.150, foot_up=0.010, foot_out=-0.010, knee_out=62, arm_swing=26, arm_out=15, elbow=52, spine_lean=4, spine_tilt=0,
         head_lean=-4, head_tilt=0),
    pose(1.0, spine_lean=2, head_lean=-7, head_tilt=3, spine_tilt=1.5),
    pose(2.0, spine_lean=4, head_lean=-4, head_tilt=0, spine_tilt=0),
    pose(3.0, spine_lean=2, head_lean=-7, head_tilt=-3, spine_tilt=-1.5),
] + blink(1.2, 3.3), loop=True)

# People in the street stroll; their feet keep time with the speed that the game gives them.
walk("Stroll", 1.0, 0, [
    pose(0.00, foot_forward=-0.12, foot_up=0.018, foot_pitch=-26, arm_swing=20, elbow=22),
    pose(0.16, foot_forward=-0.08, foot_up=0.055, foot_pitch=-20),
    pose(0.34, foot_forward=0.09, foot_up=0.045, foot_pitch=12),
    pose(0.49, foot_forward=0.13, foot_up=0.000, foot_pitch=8, arm_swing=-18, elbow=10),
    pose(0.60, foot_forward=0.08, foot_up=0.000, foot_pitch=0),
    pose(0.86, foot_forward=-0.09, foot_up=0.000, foot_pitch=-6),
    *[pose(t + half, hips_up=up, head_lean=nod) for half in (0, 0.5) for t, up, nod in ((0.06, -0.016, 2), (0.30, 0.006, -1))],
    pose(0.00, hips_turn=6, spine_turn=-9, hips_tilt=0, spine_lean=2, head_turn=3, head_tilt=0), pose(0.25, hips_tilt=-3, head_tilt=2),
    pose(0.50, hips_turn=-6, spine_turn=9, hips_tilt=0, head_turn=-3, head_tilt=0), pose(0.75, hips_tilt=3, head_tilt=-2),
    *blink(0.6),
])

# A shield over the head, for others to walk on.
SHIELD_UP = dict(arm_out=152, arm_swing=0, elbow=22)
CLIPS["Shield Up"] = Clip(3.0, [pose(0.0, SHIELD_UP, hips_up=-0.01, squeeze=1, head_lean=-4, head_turn=0), pose(1.4, SHIELD_UP, hips_up=-0.018, squeeze=0.985, head_turn=5)] + blink(0.8, 2.3), loop=True)
march = Clip(CLIPS["Stroll"].length, [pose(0.0, SHIELD_UP)], loop=True, root=CLIPS["Stroll"].root, events=CLIPS["Stroll"].events)
march.keys = CLIPS["Stroll"].keys | march.keys
CLIPS["Shield March"] = march
