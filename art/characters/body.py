"""What no garment covers for certain: neck, arms, hands, legs and feet."""
import numpy as np

from shapes import ball, blend, ramp, tube
from skeleton import joint

ARM = [joint("LeftArm"), joint("LeftForeArm"), joint("mixamorig:LeftHand")]
LEG = [joint("LeftUpLeg"), joint("LeftLeg"), joint("LeftFoot")]
_DOWN = (ARM[2] - ARM[0]) / np.linalg.norm(ARM[2] - ARM[0])


def _elbow(points):
    t = np.clip(((points - ARM[1]) @ _DOWN + 0.030) / 0.060, 0, 1)
    return t * t * (3 - 2 * t)


ARM_SKIN = blend("LeftArm", "LeftForeArm", _elbow)
LEG_SKIN = blend("LeftUpLeg", "LeftLeg", ramp(1, LEG[1][1] + 0.030, LEG[1][1] - 0.030))
NECK_SKIN = blend("Spine", "Neck", ramp(1, 0.68, 0.74))


def on_arm(way, out=0.0):
    """A place along the arm: 0 at the shoulder, 1 at the wrist."""
    return ARM[0] + (ARM[2] - ARM[0]) * way + np.array([np.cos(np.radians(16)), np.sin(np.radians(16)), 0]) * out


def on_leg(way):
    return LEG[0] + (LEG[1] - LEG[0]) * (way * 2) if way < 0.5 else LEG[1] + (LEG[2] - LEG[1]) * (way * 2 - 1)


def hand(colour, size=1.0):
    palm = ARM[2] + _DOWN * 0.030
    made = ball(palm, np.array([0.043, 0.052, 0.049]) * size, colour, "mixamorig:LeftHand", 14, (0, 0, 16))
    return made + ball(palm + [-0.012, 0.008, 0.040], np.array([0.018, 0.028, 0.020]) * size, colour, "mixamorig:LeftHand", 8, (20, 0, 16))


def foot(colour, size=1.0, sole=0.0):
    return ball((0.076, 0.036 * size + sole, 0.034), np.array([0.052, 0.038, 0.086]) * size, colour, "LeftFoot", 14, (0, 4, 0))


def body(skin):
    arm = tube([on_arm(way) for way in (0.02, 0.5, 1.0)], [0.040, 0.040, 0.036], skin, ARM_SKIN, 12, 9)
    leg = tube([on_leg(way) for way in (0.05, 0.5, 1.0)], [0.050, 0.049, 0.041], skin, LEG_SKIN, 12, 9)
    neck = tube([(0, 0.66, -0.005), (0, 0.72, 0), (0, 0.80, 0)], [0.070, 0.062, 0.062], skin, NECK_SKIN, 14, 6, (None, None))
    return neck + (arm + hand(skin) + leg + foot(skin)).both_sides()
