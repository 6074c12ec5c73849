"""Clips with things to hold on to: ledges, ladders, ropes, and the gestures of the stories. See clips.py for the rules."""
from motion import Clip, arc, blink, in_step, pose, steadily

DEEDS = {}

# --- On ledges. The figure's origin hangs at the ledge, whose edge is 0.14 ahead and 0.08 above; the body is drawn below and behind. ---

EDGE = (0.130, 0.125, 0.205)  # where the left hand lies on it
HANG = dict(body_up=-0.775, body_forward=-0.150, body_lean=-6, spine_lean=-4, head_lean=-4, hips_up=-0.02, arm_swing=122, arm_out=20,
            elbow=20)
FEET_ON_WALL = dict(foot_up=0.145, foot_forward=0.175, foot_pitch=58, knee_out=24, foot_out=0.02)

DEEDS["To Braced"] = Clip(0.64, [
    pose(0.00, hips_up=-0.030, squeeze=0.95, spine_lean=14, arm_swing=-30, elbow=30, grip=0, body_up=0, body_forward=0, body_lean=0,
         head_lean=-14, foot_up=0, foot_forward=0, foot_pitch=0),
    pose(0.10, hips_up=-0.090, squeeze=0.86, spine_lean=24, arm_swing=-52, foot_pitch=0, foot_up=0),
    pose(0.22, hips_up=0.030, squeeze=1.12, spine_lean=0, arm_swing=150, arm_out=20, elbow=10, foot_up=0.0, foot_pitch=-60, mouth=2.2,
         body_up=-0.06, body_forward=-0.20),
    pose(0.40, grip=0.6, body_up=-0.42, body_forward=-0.22, squeeze=1.06, L_foot_up=0.12, L_foot_forward=0.14),
    pose(0.50, grip=1, L_foot_pitch=50),
    pose(0.58, HANG, FEET_ON_WALL, squeeze=0.96, mouth=1.5),
    pose(0.64, squeeze=1.0, body_up=-0.785, grip=1),
], root={"forward": steadily(0.10, 0.40, 1.9), "up": [[0.10, 0], [0.40, 1.30], [0.56, 1.92]]},
   events=[(0.06, "ClimbJumpBegin"), (0.48, "BracedGrab"), (0.56, "ClimbHit")],
   hands=(EDGE[0], EDGE[1] + 1.92, EDGE[2] + 1.9))

DEEDS["Braced Idle"] = Clip(1.6, [
    pose(0.0, HANG, FEET_ON_WALL, grip=1),
    pose(0.8, HANG, FEET_ON_WALL, grip=1, body_up=-0.800, head_lean=2),
] + blink(0.5), loop=True, hands=EDGE)

DEEDS["Braced Climb"] = Clip(0.70, [
    pose(0.00, HANG, FEET_ON_WALL, grip=1, squeeze=1.0, mouth=1.5),
    pose(0.08, body_up=-0.82, squeeze=0.93),
    pose(0.24, body_up=-0.40, body_forward=-0.10, body_lean=4, squeeze=1.08, spine_lean=20, head_lean=-10, L_foot_up=0.10,
         L_foot_forward=0.12, R_foot_up=0.18, R_foot_forward=0.10, foot_pitch=10),
    pose(0.34, grip=1, body_up=-0.12, body_forward=-0.16, spine_lean=36, hips_up=-0.03),
    pose(0.46, grip=0, body_up=0.0, body_forward=-0.04, body_lean=0, hips_up=-0.12, squeeze=0.92, spine_lean=34, arm_swing=24, elbow=40,
         foot_pitch=0,
         L_foot_up=0, R_foot_up=0.05, foot_forward=0.02, knee_out=18, foot_out=0, head_lean=-12),
    pose(0.58, hips_up=-0.01, squeeze=1.05, spine_lean=4, arm_swing=8, arm_out=32, foot_up=0, foot_forward=0, knee_out=0, mouth=2.2,
         head_lean=-4),
    pose(0.70, hips_up=-0.004, squeeze=1.0, spine_lean=0, arm_swing=2, arm_out=18, elbow=12, head_lean=0, mouth=1.2),
], root={"up": steadily(0.06, 0.20, 0.13), "forward": steadily(0.20, 0.52, 0.56)}, 
   events=[(0.10, "ClimbGrunt"), (0.22, "ClimbFraction"), (0.34, "ClimbGrab"), (0.58, "ClimbedToTop")], hands=EDGE)

DEEDS["Jump Big"] = Clip(0.72, [
    pose(0.00, hips_up=-0.100, squeeze=0.86, spine_lean=24, arm_swing=-56, elbow=12, head_lean=-18, foot_pitch=0, foot_up=0,
         foot_forward=0, mouth=1.6),
    pose(0.10, hips_up=0.030, squeeze=1.14, spine_lean=4, foot_pitch=-60, mouth=2.8),
    pose(0.26, arm_swing=140, arm_out=30, elbow=14, L_foot_forward=0.16, L_foot_up=0.17, R_foot_forward=-0.17, R_foot_up=0.10),
    pose(0.50, squeeze=1.02, arm_swing=152, L_foot_forward=0.14, L_foot_up=0.13, R_foot_forward=-0.10, R_foot_up=0.14, foot_pitch=-20),
    pose(0.72, squeeze=1.05, arm_swing=158, arm_out=22, elbow=8, foot_forward=0.08, foot_up=0.09, head_lean=-12, spine_lean=0, hips_up=0),
], events=[(0.06, "ClimbJumpBegin")])

DEEDS["Jump To Braced"] = Clip(0.44, [
    pose(0.00, squeeze=1.05, arm_swing=158, arm_out=22, elbow=8, foot_forward=0.08, foot_up=0.09, head_lean=-12, grip=0, body_up=0,
         body_forward=0, body_lean=0, foot_pitch=-20, mouth=2.4),
    pose(0.22, grip=0.7, body_up=-0.46, body_forward=-0.10, L_foot_up=0.14, L_foot_forward=0.15, L_foot_pitch=40),
    pose(0.32, HANG, FEET_ON_WALL, squeeze=0.92, grip=1),
    pose(0.44, squeeze=1.0, mouth=1.5, body_up=-0.785),
], root={"forward": steadily(0.06, 0.36, 1.2), "up": steadily(0.06, 0.36, 0.4)}, events=[(0.34, "JumpBracedGrab")],
   hands=(EDGE[0], EDGE[1] + 0.4, EDGE[2] + 1.2))

# Without a wall the feet dangle. The edge is right above the origin.
FREE_EDGE = (0.130, 0.125, 0.045)
DANGLE = {**HANG, "body_forward": -0.310, "body_lean": 0}
FEET_LOOSE = dict(foot_up=0.015, foot_forward=-0.02, foot_pitch=-34, knee_out=6, foot_out=0)

for name, way, rise, end, length in (("Stand To Freehang", 0.6, 1.92, 0.40, 0.54), ("Run To Freehang", 1.6, 1.95, 0.46, 0.60)):
    DEEDS[name] = Clip(length, [
        pose(0.00, hips_up=-0.040, squeeze=0.94, spine_lean=14, arm_swing=-34, elbow=26, grip=0, body_up=0, body_forward=0, body_lean=0,
             head_lean=-16, foot_up=0, foot_forward=0, foot_pitch=0, foot_out=0),
        pose(0.08, hips_up=-0.095, squeeze=0.85, spine_lean=24, arm_swing=-54, foot_pitch=0),
        pose(0.18, hips_up=0.030, squeeze=1.13, spine_lean=0, arm_swing=150, arm_out=20, foot_pitch=-60, mouth=2.4),
        pose(end - 0.10, grip=0.5, body_up=-0.46, body_forward=-0.16, squeeze=1.06),
        pose(end + 0.02, DANGLE, grip=1, squeeze=1.03, mouth=1.6, L_foot_forward=0.12, R_foot_forward=0.08, L_foot_up=0.08, R_foot_up=0.05),
        pose(length, FEET_LOOSE, grip=1, squeeze=1.0),
    ], root={"forward": steadily(0.10, end, way), "up": steadily(0.10, end, rise)}, events=[(0.06, "ClimbJumpBegin"), (end, "FreehangGrab")],
       hands=(FREE_EDGE[0], FREE_EDGE[1] + rise, FREE_EDGE[2] + way))

DEEDS["Jump To Freehang"] = Clip(0.44, [
    pose(0.00, squeeze=1.05, arm_swing=158, arm_out=22, elbow=8, foot_forward=0.08, foot_up=0.09, head_lean=-12, grip=0, body_up=0,
         body_forward=0, body_lean=0, foot_pitch=-20, mouth=2.4),
    pose(0.22, grip=0.7, body_up=-0.44, body_forward=-0.20),
    pose(0.33, DANGLE, grip=1, squeeze=1.05, foot_forward=0.14, foot_up=0.10),
    pose(0.44, FEET_LOOSE, squeeze=1.0, mouth=1.5),
], root={"forward": steadily(0.06, 0.36, 1.225), "up": steadily(0.06, 0.36, 0.375)}, events=[(0.34, "JumpFreehangGrab"), (0.36, "HandleLandingImpact")],
   hands=(FREE_EDGE[0], FREE_EDGE[1] + 0.375, FREE_EDGE[2] + 1.225))

DEEDS["Freehang Idle"] = Clip(1.6, [
    pose(0.0, DANGLE, FEET_LOOSE, grip=1), pose(0.4, L_foot_forward=0.05, R_foot_forward=-0.07),
    pose(0.8, DANGLE, grip=1, head_lean=2), pose(1.2, L_foot_forward=-0.07, R_foot_forward=0.05),
] + blink(0.5), loop=True, hands=FREE_EDGE)

DEEDS["Freehang Climb"] = Clip(0.70, [
    pose(0.00, DANGLE, FEET_LOOSE, grip=1, squeeze=1.0, mouth=1.5),
    pose(0.10, body_up=-0.82, squeeze=0.94, foot_forward=0.08, foot_up=0.06),
    pose(0.28, body_up=-0.38, body_forward=-0.28, body_lean=6, squeeze=1.08, spine_lean=22, head_lean=-10, foot_up=0.10,
         foot_forward=-0.04),
    pose(0.38, grip=1, body_up=-0.12, body_forward=-0.26, spine_lean=38, hips_up=-0.03, R_foot_up=0.16),
    pose(0.50, grip=0, body_up=0.0, body_forward=-0.05, body_lean=0, hips_up=-0.12, squeeze=0.92, spine_lean=34, arm_swing=24, elbow=40,
         foot_pitch=0,
         L_foot_up=0, R_foot_up=0.05, foot_forward=0.02, knee_out=18, head_lean=-12),
    pose(0.60, hips_up=-0.01, body_forward=0, squeeze=1.05, spine_lean=4, arm_swing=8, arm_out=32, foot_up=0, foot_forward=0, knee_out=0,
         mouth=2.2, head_lean=-4),
    pose(0.70, hips_up=-0.004, squeeze=1.0, spine_lean=0, arm_swing=2, arm_out=18, elbow=12, head_lean=0, mouth=1.2),
], root={"up": steadily(0.10, 0.24, 0.13), "forward": steadily(0.24, 0.56, 0.56)}, 
   events=[(0.06, "HangClimbBegin"), (0.14, "ClimbGrunt"), (0.28, "ClimbFraction"), (0.38, "ClimbGrab"), (0.60, "ClimbedToTop")],
   hands=FREE_EDGE)

# --- Over a low wall, one hand on it ---

DEEDS["Vault"] = Clip(0.78, [
    pose(0.00, hips_up=-0.040, squeeze=0.94, spine_lean=18, arm_swing=-20, elbow=30, foot_up=0, foot_forward=0, foot_pitch=0, body_tilt=0,
         head_lean=-8, mouth=1.6),
    pose(0.16, hips_up=0.020, squeeze=1.08, spine_lean=22, L_arm_swing=74, L_arm_out=12, L_elbow=6, R_arm_swing=30, R_arm_out=60),
    pose(0.36, body_tilt=26, spine_lean=10, L_arm_swing=30, L_arm_out=26, R_arm_out=118, foot_up=0.20, foot_forward=0.14, foot_out=0.02,
         foot_pitch=10, knee_out=8, mouth=2.8, squeeze=1.0),
    pose(0.54, body_tilt=10, L_arm_swing=-40, foot_up=0.11, foot_forward=0.16, R_arm_out=90),
    pose(0.66, body_tilt=0, foot_up=0, foot_forward=0.04, L_arm_swing=-16, arm_out=50, hips_up=-0.05, squeeze=0.93, foot_pitch=0,
         knee_out=0),
    pose(0.78, hips_up=-0.02, squeeze=1.0, arm_swing=0, arm_out=24, spine_lean=10, foot_forward=0, mouth=1.8, head_lean=0),
], root={"forward": steadily(0.20, 0.66, 2.0), "up": arc(0.20, 0.66, 0.3)})

# --- On a tent's roof: up, a bounce, a flight with a somersault, a landing ---

for name, event, begin, end, way, fall, length in (("Bounce Start", "BounceJumpBegin", 0.10, 0.74, 1.7, -1.1, 0.84), ("Bounce Run Start",
     "BounceJumpBeginRun", 0.06, 0.70, 2.4, -0.5, 0.80)):
    DEEDS[name] = Clip(length, [
        pose(0.00, hips_up=-0.080, squeeze=0.88, spine_lean=18, arm_swing=-46, elbow=20, foot_up=0, foot_pitch=0, foot_forward=0,
             head_lean=-8, mouth=1.6),
        pose(begin + 0.06, hips_up=0.030, squeeze=1.10, foot_pitch=-50, spine_lean=0, mouth=2.8),
        pose(begin + 0.24, arm_swing=120, arm_out=60, elbow=20, foot_up=0.13, foot_forward=0.06, foot_out=0.04, knee_out=20,
             foot_pitch=-10, squeeze=1.0),
        pose(end - 0.06, arm_swing=150, arm_out=70, foot_up=0.05, foot_forward=0.10, squeeze=1.06),
        pose(length, arm_swing=140, arm_out=80, foot_up=0.02, foot_forward=0.06, foot_out=0.02, knee_out=10, squeeze=1.08, hips_up=0,
             mouth=3.0, head_lean=6),
    ], root={"forward": steadily(begin + 0.04, end, way), "up": steadily(begin + 0.04, end, fall)}, events=[(begin, event)])

DEEDS["Bounce Fly"] = Clip(1.74, [
    pose(0.00, squeeze=0.80, hips_up=-0.12, arm_swing=60, arm_out=80, knee_out=20, foot_up=0, foot_forward=0, foot_pitch=0, roll=0,
         spine_lean=6, head_lean=0, mouth=2.6, elbow=20),
    pose(0.14, squeeze=1.16, hips_up=0.030, arm_swing=150, arm_out=40, knee_out=0, foot_pitch=-60, elbow=10, mouth=3.0),
    pose(0.34, roll=0, squeeze=1.0, arm_out=90, foot_out=0.08, foot_up=0.06, knee_out=10, hips_lean=0, spine_lean=-4, head_lean=-10),
    pose(0.52, roll=110, hips_lean=16, spine_lean=36, head_lean=24, arm_swing=60, arm_out=14, elbow=84, foot_up=0.13, foot_forward=0.12,
         foot_out=0, foot_pitch=-10),
    pose(0.74, roll=270, hips_lean=16, spine_lean=36, elbow=80),
    pose(0.94, roll=360, hips_lean=0, spine_lean=4, head_lean=8, arm_swing=20, arm_out=112, elbow=16, foot_up=0.05, foot_forward=0.05),
    pose(1.20, arm_out=130, foot_up=0.02, foot_forward=0.04, squeeze=1.05, hips_up=0, roll=360),
    pose(1.57, arm_out=120, squeeze=1.06, foot_up=0, foot_forward=0),
    pose(1.64, hips_up=-0.110, squeeze=0.84, arm_out=70, knee_out=24, spine_lean=18, mouth=2.0),
    pose(1.74, hips_up=-0.02, squeeze=1.03, arm_out=34, knee_out=4, spine_lean=4, head_lean=0, roll=360),
], root={"forward": steadily(0.12, 1.16, 3.4), "up": steadily(0.12, 0.78, 1.0)},
   events=[(0.08, "BounceJumpBounce"), (0.08, "TentBounce"), (0.82, "BounceJumpFalling"), (1.20, "BounceJumpLanding"),
           (1.60, "BigLandGruntAndImpact"), (1.62, "BounceJumpEnd")])

# --- Along a rope. The left hand holds it 1.65 above the origin, at "ZiplineSwingHand"; the big head hangs beside it. ---

ROPE = (0.010, 1.620, 0.020)
SWINGING = dict(body_up=0.74, body_side=-0.355, L_arm_swing=160, L_arm_out=10, L_elbow=6, R_arm_swing=20, R_arm_out=104, R_elbow=16,
                spine_lean=-4, head_lean=-6,
                foot_forward=0.06, foot_up=0.05, foot_pitch=-20)
DEEDS["Zipline Start"] = Clip(0.92, [
    pose(0.00, hips_up=0, squeeze=1.0, arm_swing=6, arm_out=17, elbow=14, body_up=0, body_side=0, grip=0, foot_up=0, foot_forward=0,
         foot_pitch=0, spine_lean=0, head_lean=-16, mouth=1.2, body_lean=0),
    pose(0.28, hips_up=-0.110, squeeze=0.85, arm_swing=-46, spine_lean=20, head_lean=-24),
    pose(0.38, hips_up=0.020, squeeze=1.14, spine_lean=0, foot_pitch=-60, L_grip=0, mouth=2.6),
    pose(0.60, SWINGING, L_grip=1, squeeze=1.02, hips_up=0),
    pose(0.72, foot_forward=-0.08, body_lean=8), pose(0.92, SWINGING, body_lean=-8, mouth=2.8),
], events=[(0.32, "ZiplineSwingBegin"), (0.66, "ZiplineSwingReorient"), (0.78, "ZiplineSwingGrab")], hands=ROPE, holds="rope")
DEEDS["Zipline Loop"] = Clip(1.0, [
    pose(0.00, SWINGING, L_grip=1, mouth=2.8, body_lean=-8), pose(0.25, L_foot_forward=0.14, R_foot_forward=-0.04, R_arm_out=116),
    pose(0.50, body_lean=-13, foot_up=0.07), pose(0.75, L_foot_forward=-0.04, R_foot_forward=0.14, R_arm_out=94),
], loop=True, hands=ROPE, holds="rope")
DEEDS["Zipline Land"] = Clip(0.72, [
    pose(0.00, SWINGING, L_grip=1, mouth=2.6, body_lean=-8),
    pose(0.14, L_grip=0, body_lean=0, L_arm_out=60), pose(0.40, body_up=0, body_side=0, arm_swing=40, arm_out=110, foot_up=0.04,
                                                          foot_forward=0.04),
    pose(0.56, squeeze=1.06, hips_up=0, spine_lean=0, foot_up=0, foot_forward=0, foot_pitch=0), pose(0.63, hips_up=-0.11, squeeze=0.84,
         knee_out=24, spine_lean=18, arm_out=70),
    pose(0.72, hips_up=-0.02, squeeze=1.03, knee_out=4, spine_lean=4, arm_swing=4, arm_out=30, head_lean=0, mouth=1.4),
], events=[(0.06, "ZiplineSwingFalling"), (0.06, "ZiplineEnd"), (0.58, "LandGruntAndImpact"), (0.60, "ZiplineSwingEnd")], hands=ROPE, holds="rope")

# --- On a ladder ---

RUNG = dict(arm_out=12, spine_lean=4, head_lean=-14, foot_forward=0.08, foot_pitch=12, knee_out=16)
DEEDS["Ladder Start"] = Clip(0.60, [
    pose(0.00, hips_up=-0.01, squeeze=1.0, arm_swing=4, elbow=14, foot_up=0, foot_forward=0, foot_pitch=0, mouth=1.2),
    pose(0.18, hips_up=-0.090, squeeze=0.88, arm_swing=-36, spine_lean=18), pose(0.32, squeeze=1.08, hips_up=0.02, foot_up=0.08,
         arm_swing=100, mouth=2.0),
    pose(0.60, RUNG, squeeze=1.0, L_arm_swing=138, R_arm_swing=104, L_elbow=20, R_elbow=44, L_foot_up=0.03, R_foot_up=0.12),
])
climb = [pose(0.00, arm_swing=142, elbow=12, foot_up=0.02), pose(0.25, arm_swing=112, elbow=54, foot_up=0.00),
         pose(0.50, arm_swing=92, elbow=74, foot_up=0.02), pose(0.72, arm_swing=124, elbow=58, foot_up=0.13), pose(0.86, foot_up=0.14)]
DEEDS["Ladder Up"] = Clip(1.0, [pose(0, RUNG, squeeze=1, mouth=1.4)] + in_step(climb, 1.0) + [
    pose(0.00, spine_turn=6, hips_tilt=5, hips_up=0), pose(0.25, hips_up=0.02), pose(0.50, spine_turn=-6, hips_tilt=-5, hips_up=0),
        pose(0.75, hips_up=0.02)],
    loop=True, root={"up": steadily(0, 1.0, 1.5)}, events=[(0.24, "LadderClimb"), (0.74, "LadderClimb")])
DEEDS["Ladder Down"] = Clip(0.8, [
    pose(0.0, RUNG, squeeze=1.02, mouth=2.8, arm_swing=112, elbow=44, foot_up=0.06, foot_out=0.05, head_lean=4), pose(0.2, body_tilt=2),
        pose(0.4, elbow=50, foot_up=0.075), pose(0.6, body_tilt=-2),
], loop=True)
DEEDS["Ladder Exit"] = Clip(0.80, [
    pose(0.00, RUNG, squeeze=1.0, arm_swing=112, elbow=44, foot_up=0.06, mouth=1.6),
    pose(0.34, hips_up=-0.09, squeeze=0.90, spine_lean=24, arm_swing=60, L_foot_up=0.16),
    pose(0.52, hips_up=0.02, squeeze=1.08, foot_up=0.08, spine_lean=4, arm_swing=20, arm_out=60, knee_out=6), pose(0.70, hips_up=-0.08,
         squeeze=0.90, foot_up=0, foot_forward=0, foot_pitch=0, knee_out=14),
    pose(0.80, hips_up=-0.01, squeeze=1.0, spine_lean=2, head_lean=0, arm_swing=4, arm_out=20, elbow=14, knee_out=0, mouth=1.2),
])

# --- Small steps and gestures ---

DEEDS["Hop"] = Clip(0.80, [
    pose(0.00, hips_up=-0.03, squeeze=0.95, arm_swing=-20, elbow=20, body_up=0, foot_up=0, foot_pitch=0),
    pose(0.08, hips_up=-0.08, squeeze=0.88, arm_swing=-36, spine_lean=14), pose(0.18, hips_up=0.02, squeeze=1.08, spine_lean=2, mouth=2.0),
    pose(0.36, body_up=0.20, foot_up=0.07, foot_pitch=-16, arm_swing=50, arm_out=50, squeeze=1.0), pose(0.60, body_up=0, foot_up=0,
         foot_pitch=0, squeeze=1.04), pose(0.61, body_up=0),
    pose(0.68, hips_up=-0.07, squeeze=0.90, knee_out=14, spine_lean=8), pose(0.80, hips_up=-0.004, squeeze=1.0, knee_out=0, spine_lean=0,
         arm_swing=2, arm_out=18, elbow=12, mouth=1),
], events=[(0.10, "HopInAirBegin"), (0.12, "HopGrunt"), (0.62, "LandImpactWood")])  # to a winch, which stands on planks

for name, first, second in (("Step Left", "L_", "R_"), ("Step Right", "R_", "L_")):
    DEEDS[name] = Clip(0.60, [
        pose(0.00, hips_up=-0.01, arm_swing=2, elbow=14, foot_up=0, foot_pitch=0, spine_lean=0, head_tilt=0),
        (0.14, {first + "foot_up": 0.07, first + "foot_pitch": -14, second + "arm_swing": 20, "spine_lean": 5}),
        (0.28, {first + "foot_up": 0, first + "foot_pitch": 0, second + "foot_up": 0, "hips_up": -0.03}),
        (0.40, {second + "foot_up": 0.06, second + "foot_pitch": -14, first + "arm_swing": 18, "hips_up": 0.0}),
        pose(0.54, foot_up=0, foot_pitch=0, arm_swing=2, spine_lean=0, hips_up=-0.02), pose(0.60, hips_up=-0.004),
    ])

DEEDS["Hand Out"] = Clip(0.80, [
    pose(0.00, arm_swing=2, arm_out=17, elbow=12, spine_lean=0, head_lean=0, hips_up=-0.004, mouth=1, wrist=0, squeeze=1),
    pose(0.20, arm_swing=-12, elbow=70, spine_lean=-4, squeeze=0.97), pose(0.50, arm_swing=66, arm_out=10, elbow=34, wrist=-30,
         spine_lean=14, head_lean=-4, hips_up=-0.03, mouth=2.4, squeeze=1.02),
    pose(0.80, arm_swing=62, elbow=38, wrist=-30, spine_lean=12, mouth=2.0, squeeze=1.0, head_tilt=0),
], events=[(0.50, "HandOutFood")])
DEEDS["Hand Out End"] = Clip(1.20, [
    pose(0.00, arm_swing=62, arm_out=10, elbow=38, wrist=-30, spine_lean=12, mouth=2.0, hips_up=-0.03, head_lean=-4, head_tilt=0,
         squeeze=1),
    pose(0.40, arm_swing=14, elbow=30, wrist=0, spine_lean=0, hips_up=0.0, head_tilt=8), pose(0.60, head_lean=12, squeeze=0.985),
        pose(0.80, head_lean=-4, squeeze=1.01),
    pose(1.20, arm_swing=2, arm_out=17, elbow=12, head_lean=0, head_tilt=0, hips_up=-0.004, mouth=1.2, squeeze=1),
])

# Both hands go round with the handle.
DEEDS["Winch"] = Clip(1.0, [
    pose(0.00, arm_swing=86, arm_out=8, elbow=24, wrist=0, spine_lean=10, hips_up=-0.03, mouth=1.4, foot_forward=0, L_foot_forward=0.07,
         R_foot_forward=-0.07, head_lean=4),
    pose(0.25, arm_swing=56, elbow=14, spine_lean=26, hips_up=-0.08), pose(0.50, arm_swing=30, elbow=52, spine_lean=18, hips_up=-0.07),
    pose(0.75, arm_swing=60, elbow=74, spine_lean=-2, hips_up=0.0),
], loop=True, events=[(0.10, "WinchRotateBegin")])

DEEDS["Shake Head"] = Clip(0.80, [
    pose(0.00, head_turn=0, head_lean=0, arm_out=17, elbow=12, mouth=1, squeeze=1), pose(0.14, head_turn=24, head_lean=6, mouth=0.7),
        pose(0.30, head_turn=-24), pose(0.46, head_turn=18, arm_out=34, elbow=40),
    pose(0.60, head_turn=-10), pose(0.80, head_turn=0, head_lean=0, arm_out=17, elbow=12, mouth=1),
])
DEEDS["Cheer"] = Clip(1.0, [
    pose(0.00, hips_up=-0.09, squeeze=0.88, arm_swing=100, arm_out=50, elbow=40, body_up=0, foot_pitch=0, foot_up=0, mouth=2.4,
         head_lean=4, knee_out=16),
    pose(0.14, hips_up=0.02, squeeze=1.08, foot_pitch=-40), pose(0.40, body_up=0.26, arm_swing=160, arm_out=38, elbow=10, foot_up=0.09,
         foot_out=0.04, knee_out=26, squeeze=1.0, mouth=3.0, head_lean=-12),
    pose(0.70, body_up=0, foot_up=0, foot_out=0, foot_pitch=0, squeeze=1.04), pose(0.72, body_up=0), pose(0.86, hips_up=-0.10,
         squeeze=0.87),
], loop=True)
