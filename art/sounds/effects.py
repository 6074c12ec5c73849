"""The game's sound effects, by the path under which the game loads them.

An effect is a function of its luck; with `count` it is made several times, as NAME_1, NAME_2 …, each a little different. `loudness` is
how strong its loudest moment comes out (decibels): steps -34, clicks -30, finds and wins -25. `loop`: it goes round without a seam.
"""
import numpy as np

from instruments import bells, clap, flute, harp, hum, lute, lyre, skin, wood
from materials import (PENTATONIC, breath, bubble, creak, crumbs, gears, hall, knock, mixed, murmur, note, one, run, rustle, thud,
                       wander)
from tone import RATE, air, band, bent, ease, glide, put, room, silence, swell, sweep, times

EFFECTS = {}


def effect(path, loudness, count=1, loop=False):
    def keep(make):
        for number in range(1, count + 1):
            EFFECTS[f"{path}_{number}" if count > 1 else path] = (make, loudness, loop)
        return make
    return keep


# --- Buttons and panels ------------------------------------------------------------------------------------------------------------

@effect("Audio/SoundFX/UI/default_click", -31)
def default_click(random):
    return mixed((knock(620, random, 0.02), 0), (0.15 * one(wood, 19, 0, 0.6, random), 0.002))


@effect("Audio/SoundFX/UI/close_click", -30)
def close_click(random):
    return mixed((knock(520, random, 0.02), 0), (0.4 * one(lyre, 12, 0.1, 0.6, random), 0.0),
                 (0.4 * one(lyre, 7, 0.25, 0.6, random), 0.07))


@effect("Audio/SoundFX/UI/toggle_click", -31)
def toggle_click(random):
    return mixed((knock(460, random, 0.018), 0), (0.7 * knock(690, random, 0.018), 0.055))


@effect("Audio/SoundFX/UI/Notification_menu_slide_open", -31)
def panel_open(random):
    return mixed((0.25 * sweep(0.3, ((0, 500), (0.3, 1500)), random) * swell(0.3, 0.12), 0),
                 (run(lyre, (7, 12, 16), 0.06, random, 0.5, 0.3), 0.06))


@effect("Audio/SoundFX/UI/Notification_menu_close", -31)
def panel_close(random):
    return mixed((0.25 * sweep(0.3, ((0, 1500), (0.3, 450)), random) * swell(0.3, 0.1), 0),
                 (run(lyre, (16, 12, 7), 0.06, random, 0.5, 0.2), 0.03))


@effect("Audio/SoundFX/UI/item_selected", -30)
def item_selected(random):
    return mixed((0.6 * knock(560, random, 0.02), 0), (0.5 * one(wood, 16, 0, 0.7, random), 0))


@effect("Audio/SoundFX/UI/camera_open", -29)
def camera_open(random):
    return mixed((knock(900, random, 0.01), 0),
                 (0.15 * sweep(0.25, ((0, 700), (0.25, 1600)), random) * swell(0.25, 0.1), 0.02),
                 (0.8 * knock(650, random, 0.015), 0.2))


@effect("Audio/SoundFX/UI/camera_flash", -27)
def camera_flash(random):
    return mixed((knock(1100, random, 0.008), 0), (knock(700, random, 0.015), 0.07),
                 (0.25 * one(bells, 31, 0.5, 0.5, random), 0.09))


# --- Firebugs and the spire --------------------------------------------------------------------------------------------------------

@effect("Audio/SoundFX/Olvane/firebug_arrive", -30)
def firebug_arrive(random):
    return hall(run(bells, (24, 28), 0.055, random, 0.5, 0.2), 1.0, 0.25)


@effect("Audio/SoundFX/Olvane/firebug_collect", -28)
def firebug_collect(random):
    return hall(mixed((run(bells, (19, 24, 28, 31), 0.05, random, 0.6, 0.2), 0),
                      (0.5 * one(lyre, 12, 0.3, 0.7, random), 0)), 1.0, 0.25)


@effect("Audio/SoundFX/Olvane/light_the_spire", -24)
def light_the_spire(random):
    length = 6.0
    t = times(length)
    light = sum(glide(np.full(len(t), note(step) * random.uniform(0.999, 1.001))) for step in (-5, 2, 7, 11, 14, 19)) / 6
    light *= swell(length, 2.6)
    climb = run(harp, [PENTATONIC[i] - 5 for i in range(15)], 0.13, random, 0.6, 0.8)
    stars = run(bells, (19, 26, 31, 28, 33, 38), 0.22, random, 0.5, 0.3)
    whole = mixed((0.5 * light, 0), (climb, 0.2), (0.7 * stars, 2.0), (1.3 * skin(70, 0.4, 0.2, random), 2.0),
                  (0.25 * sweep(2.6, ((0, 250), (2.6, 2200)), random) * swell(2.6, 2.0), 0))
    return hall(ease(whole, 0.01, 1.0), 2.4, 0.4)


# --- The peg game ------------------------------------------------------------------------------------------------------------------

@effect("Dezod/Audio/shoot_cannon", -25)
def shoot_cannon(random):
    return mixed((skin(105, 0.12, 2, random), 0), (0.2 * sweep(0.3, ((0, 500), (0.3, 1800)), random) * swell(0.3, 0.05), 0.01),
                 (0.5 * one(wood, 4, 0, 0.8, random), 0))


@effect("Dezod/Audio/catch_ball", -26)
def catch_ball(random):
    return mixed((thud(150, random, 0.05), 0), (0.8 * run(wood, (7, 12, 16), 0.07, random, 0.8, 0), 0.02))


@effect("Dezod/Audio/drag_cannon_loop", -35, loop=True)
def drag_cannon_loop(random):
    sound = band(random.standard_normal(2 * RATE), 180, 700) * 0.03
    for i in range(16):
        put(sound, knock(300, random, 0.012), i / 8 + random.uniform(0, 0.02), 0.25 * random.uniform(0.7, 1))
    return sound


@effect("Dezod/Audio/drag_cannon_grab", -30)
def drag_cannon_grab(random):
    return mixed((knock(330, random, 0.03), 0), (0.6 * knock(420, random, 0.02), 0.05), (0.1 * rustle(0.15, 300, 1800, random), 0))


@effect("Dezod/Audio/nice", -26)
def nice(random):
    return hall(mixed((run(lyre, (12, 16, 19), 0.07, random, 0.8, 0.3), 0),
                      (0.6 * run(bells, (24, 31), 0.1, random, 0.6, 0.2), 0.14)), 1, 0.2)


@effect("Dezod/Audio/firebug_lost", -28)
def firebug_lost(random):
    return hall(mixed((breath(0.35, 620, 380, random, 0.25), 0),
                      (0.5 * run(wood, (9, 4, 0), 0.09, random, 0.6, 0), 0.05)), 0.8, 0.2)


def pegs(kind, names, make, loudness):
    """One sound for each name that a kind of peg asks for."""
    for number, name in enumerate(names):
        EFFECTS[f"Dezod/Audio/Pegs/{kind}/{name}"] = (lambda random, number=number: make(number, random), loudness, False)


def explosion(_, random):
    rubble = crumbs(0.6, 14, random, lambda: knock(random.uniform(250, 600), random, 0.015))
    return hall(mixed((skin(60, 0.25, 3.5, random), 0), (0.5 * thud(95, random, 0.2, 0.8), 0.01), (0.3 * rubble, 0.1)), 1, 0.2)


# Each hit of a row climbs one step further.
pegs("Standard", [f"collided_{i}" for i in range(15)], lambda i, random: one(wood, PENTATONIC[i], 0, 0.8, random), -27)
pegs("Standard", [f"killed_{i}" for i in range(4)],
     lambda i, random: mixed((bubble(500 + 90 * i, random, 0.03), 0),
                             (0.4 * one(wood, PENTATONIC[5 + i], 0, 0.5, random), 0.02)), -30)
pegs("Standard", ["death"], lambda i, random: mixed((bubble(420, random, 0.05), 0),
                                                    (0.4 * one(bells, 24, 0.2, 0.5, random), 0.03)), -29)
pegs("Permanent", [f"collided_{i}" for i in range(6)], lambda i, random: knock(300 + 35 * i, random, 0.04), -28)
pegs("Fire", [f"collided_{i}" for i in range(3)],
     lambda i, random: mixed((knock(260 + 30 * i, random, 0.03), 0),
                             (0.25 * rustle(0.3, 400, 2500, random, 0.006) * np.exp(-times(0.3) / 0.08), 0)), -27)
pegs("Fire", [f"killed_{i}" for i in range(4)],
     lambda i, random: sweep(0.5, ((0, 1000 - 80 * i), (0.5, 260)), random) * np.exp(-times(0.5) / 0.12), -28)
pegs("Bomb", ["explosion"], explosion, -23)
pegs("Bomb", [f"death_{i}" for i in range(3)], lambda i, random: thud(120 + 12 * i, random, 0.09, 0.6), -27)
pegs("Masque", ["healthDecreased", "death"],
     lambda i, random: mixed((skin(190 - 50 * i, 0.08 + 0.08 * i, 2, random), 0),
                             (0.5 * knock(400 - 100 * i, random, 0.05), 0)), -26)
pegs("Cloud", ["collision"], lambda i, random: sweep(0.35, ((0, 350), (0.1, 800), (0.35, 400)), random) * swell(0.35, 0.06), -30)
pegs("Wall", ["collision"], lambda i, random: thud(170, random, 0.04, 0.5), -29)


# --- The child in a story: one name for each sound of the player --------------------------------------------------------------------

def player(name, loudness, count=1, loop=False):
    return effect(f"Audio/SoundFX/Player/{name}", loudness, count, loop)


def step(random, weight=1.0):
    heel = thud(105 * random.uniform(0.9, 1.12), random, 0.03, 0.5)
    toe = 0.6 * thud(150 * random.uniform(0.9, 1.12), random, 0.02, 0.6)
    sand = rustle(0.11, 500, 2600, random, 0.005) * swell(0.11, 0.03)
    return mixed((heel * weight, 0), (toe * weight, random.uniform(0.045, 0.06)), (0.6 * sand, random.uniform(0, 0.01)))


@player("Footstep", -35, 5)
def footstep(random):
    return step(random)


@player("TurnBrake", -33, 2)
def turn_brake(random):
    return mixed((0.5 * step(random), 0), (0.4 * rustle(0.28, 500, 2300, random, 0.006) * swell(0.28, 0.05), 0.01))


def hop(random, low, high):
    """Cloth in the air and a string that is let go."""
    return mixed((0.10 * sweep(0.24, ((0, 400), (0.24, 1300)), random) * swell(0.24, 0.07), 0),
                 (0.35 * one(lute, random.choice((low, high)), 0.02, 0.6, random), 0))


@player("Jump", -31, 4)
def jump(random):
    return mixed((hop(random, 0, 2), 0), (0.25 * step(random), 0))


@player("ClimbUp", -31, 3)
def climb_up(random):
    return mixed((0.14 * rustle(0.4, 300, 2200, random, 0.02) * swell(0.4, 0.15), 0),
                 (0.3 * thud(140, random, 0.03), 0.05), (0.3 * thud(170, random, 0.03), 0.27))


def hands(random, pitch):
    """Two palms on stone."""
    def palm():
        return mixed((0.5 * air(0.08, 350, 1800, random) * np.exp(-times(0.08) / 0.011), 0),
                     (thud(pitch * random.uniform(0.92, 1.08), random, 0.012), 0))
    return mixed((palm(), 0), (0.8 * palm(), random.uniform(0.025, 0.05)))


for name, pitch in (("ClimbHit", 160), ("ClimbGrab", 230), ("FreehangGrab", 250), ("JumpFreehangGrab", 220), ("BracedGrab", 210),
                    ("JumpBracedGrab", 190)):
    player(name, -31, 2)(lambda random, pitch=pitch: hands(random, pitch))


@player("ClimbFraction", -35, 2)
def climb_fraction(random):
    return rustle(0.35, 400, 2000, random, 0.008) * swell(0.35, 0.12)


@player("Landing", -32, 3)
def landing(random):
    return mixed((thud(95 * random.uniform(0.95, 1.05), random, 0.05, 0.5), 0), (0.5 * step(random), 0.01),
                 (0.2 * rustle(0.2, 700, 3000, random, 0.006) * swell(0.2, 0.03), 0.02))


@player("LandingRoll", -31, 2)
def landing_roll(random):
    return mixed((thud(100, random, 0.05, 0.5), 0),
                 (0.3 * rustle(0.5, 250, 2200, random, 0.02) * swell(0.5, 0.15), 0.04),
                 (0.5 * thud(120, random, 0.04, 0.5), 0.2), (0.4 * step(random), 0.42))


@player("LandingImpact", -27, 2)
def landing_impact(random):
    return mixed((thud(72, random, 0.1, 0.7), 0), (0.4 * thud(130, random, 0.05, 0.6), 0.015),
                 (0.35 * rustle(0.45, 500, 2800, random, 0.006) * swell(0.45, 0.03), 0.02))


@player("LandImpactWood", -28, 2)
def land_impact_wood(random):
    return mixed((thud(110, random, 0.06, 0.4), 0), (0.7 * knock(210, random, 0.06), 0.004), (0.4 * knock(260, random, 0.05), 0.03))


def splash(random, size=1.0):
    length = 0.9 * size
    rush = ease(sweep(length, ((0, 1300), (0.08, 900), (length, 350)), random, 1.2) * np.exp(-times(length) / (0.16 * size)), 0.015, 0.1)
    drops = crumbs(0.8 * size, int(26 * size), random, lambda: bubble(random.uniform(350, 1300), random, random.uniform(0.012, 0.035)))
    return mixed((1.3 * rush, 0), (0.5 * drops, 0.08), (0.5 * thud(90, random, 0.08, 0.3), 0))


@player("DrowningSplash", -26, 2)
def drowning_splash(random):
    return hall(splash(random, 1.3), 0.8, 0.12)


@player("Revive", -27)
def revive(random):
    return hall(mixed((run(harp, (-5, 2, 7, 11, 14, 19), 0.08, random, 0.7, 0.6), 0),
                      (0.6 * run(bells, (19, 26, 31), 0.12, random, 0.5, 0.2), 0.4)), 1.5, 0.3)


@player("ZiplineLoop", -33, loop=True)
def zipline_loop(random):
    sound = band(random.standard_normal(2 * RATE), 400, 1200) * (0.8 + 0.2 * np.sin(2 * np.pi * 8 * times(2)))
    for i in range(48):  # the strands of the rope
        put(sound, knock(380, random, 0.008), i / 24, 0.7)
    return sound


@player("ZiplineEnd", -29)
def zipline_end(random):
    return mixed((knock(280, random, 0.05), 0), (0.3 * one(lute, -12, 0.1, 0.7, random), 0.01),
                 (0.2 * rustle(0.3, 300, 2000, random, 0.02) * swell(0.3, 0.05), 0.02))


@player("TentBounce", -27, 2)
def tent_bounce(random):
    t = times(0.5)
    spring = glide(bent(((0, 130), (0.07, 95), (0.5, 210)), 0.5) * random.uniform(0.96, 1.04)) * np.exp(-t / 0.13)
    return mixed((skin(115, 0.1, 2.2, random), 0), (0.5 * ease(spring, 0.004, 0.05), 0.01),
                 (0.1 * sweep(0.3, ((0, 500), (0.3, 1300)), random) * swell(0.3, 0.08), 0.03))


@player("WinchRaise", -31, loop=True)
def winch_raise(random):
    sound = band(random.standard_normal(RATE), 140, 500) * 0.04
    for i in range(6):  # the pawl falls into the wheel
        put(sound, knock(340 if i % 2 else 310, random, 0.022), i / 6)
        put(sound, knock(500, random, 0.012), i / 6 + 0.05, 0.35)
    return sound


@player("WinchRelease", -28)
def winch_release(random):
    sound = mixed((0.5 * air(1.0, 250, 900, random) * swell(1.0, 0.4), 0))
    at, gap = 0.0, 0.11
    while at < 0.85:
        put(sound, knock(360, random, 0.014), at, 0.6)
        at, gap = at + gap, max(gap * 0.86, 0.025)
    return ease(sound, 0.003, 0.15)


@player("HandOutFood", -30, 2)
def hand_out_food(random):
    return mixed((0.5 * rustle(0.25, 500, 3000, random, 0.015) * swell(0.25, 0.08), 0),
                 (0.6 * run(lyre, (12, 19), 0.09, random, 0.6, 0.3), 0.12))


@player("LadderClimb", -32, 4)
def ladder_climb(random):
    return mixed((knock(250 * random.uniform(0.92, 1.08), random, 0.035), 0),
                 (0.4 * knock(310, random, 0.025), random.uniform(0.06, 0.09)))


@player("ClimbGrunt", -33, 3)
def climb_grunt(random):
    return breath(0.24, 330, 420, random)


@player("HopGrunt", -33, 3)
def hop_grunt(random):
    return breath(0.15, 430, 560, random)


@player("JumpGrunt", -32, 3)
def jump_grunt(random):
    return breath(0.22, 370, 560, random)


@player("SmallLandGrunt", -33, 2)
def small_land_grunt(random):
    return breath(0.16, 430, 350, random)


@player("LandGruntAndImpact", -30, 2)
def land_grunt_and_impact(random):
    return mixed((landing(random), 0), (0.3 * breath(0.2, 420, 320, random), 0.03))


@player("BigLandGruntAndImpact", -27, 2)
def big_land_grunt_and_impact(random):
    return mixed((landing_impact(random), 0), (0.35 * breath(0.3, 420, 270, random), 0.05))


@player("StarEarned", -26)
def star_earned(random):
    return hall(mixed((run(bells, (19, 24, 28, 31, 36), 0.07, random, 0.7, 0.3), 0),
                      (0.6 * run(harp, (0, 7, 12), 0.05, random, 0.7, 0.8), 0.1)), 1.5, 0.3)


@player("DoorTimer", -33, loop=True)
def door_timer(random):
    sound = silence(1.0)
    put(sound, one(wood, 7, 0, 0.7, random), 0)
    put(sound, one(wood, 2, 0, 0.6, random), 0.5)
    return sound


@player("DoorSlam", -25)
def door_slam(random):
    return hall(mixed((thud(62, random, 0.14, 0.6), 0), (0.5 * knock(150, random, 0.09), 0.003),
                      (0.2 * knock(230, random, 0.05), 0.05)), 1.1, 0.25)


@player("ButtonPressed", -31)
def button_pressed(random):
    return mixed((0.7 * knock(480, random, 0.02), 0), (0.5 * one(lyre, 14, 0.15, 0.6, random), 0.005))


# --- Things in the stories ---------------------------------------------------------------------------------------------------------

def level(name, loudness, count=1, loop=False):
    return effect(f"Audio/SoundFX/Level/{name}", loudness, count, loop)


@level("orb_pickup", -28)
def orb_pickup(random):
    return hall(run(bells, (16, 23, 28), 0.06, random, 0.7, 0.3), 1.2, 0.25)


@level("item_pickup", -28)
def item_pickup(random):
    return hall(mixed((run(lyre, (4, 9, 16), 0.07, random, 0.7, 0.4), 0),
                      (0.4 * rustle(0.2, 500, 2500, random) * swell(0.2, 0.05), 0)), 1, 0.2)


def blossom(step, random):
    return hall(mixed((one(bells, step, 0.2, 0.5, random), 0), (0.7 * one(harp, step - 12, 0.5, 0.6, random), 0)), 1.6, 0.3)


# A flower opens: one after the other they play a tune, in D like the morning's music.
for number, note_step in enumerate((14, 18, 21, 26, 23, 26, 28, 30, 28, 26)):
    level(f"blossom_{number + 1}", -29)(lambda random, at=note_step: blossom(at, random))


@level("checkpoint", -30)
def checkpoint(random):
    return hall(run(harp, (7, 14, 19), 0.1, random, 0.6, 0.8), 1.4, 0.3)


@level("rock_smash", -23)
def rock_smash(random):
    splinters = crumbs(0.9, 22, random, lambda: knock(random.uniform(180, 700), random, 0.02))
    return hall(mixed((thud(58, random, 0.16, 0.9), 0), (0.7 * knock(170, random, 0.07), 0.005), (0.45 * splinters, 0.03)), 1, 0.2)


@level("march", -31, loop=True)
def march(random):
    """A small drum, and many feet."""
    sound = np.zeros(2 * RATE)
    for i in range(8):
        put(sound, skin(92 if i % 4 == 0 else 120, 0.12, 0.5, random), i / 4, 0.8 if i % 4 == 0 else 0.4)
        put(sound, 0.5 * crumbs(0.16, 14, random, lambda: thud(random.uniform(130, 240), random, 0.03, 0.5)), i / 4 + 0.02)
    return sound


@level("platform_loop", -35, loop=True)
def platform_loop(random):
    sound = band(random.standard_normal(2 * RATE), 90, 380) * 0.06
    for i in range(8):
        put(sound, knock(200, random, 0.03), i / 4, 0.5)
        put(sound, 0.4 * creak(0.16, 150, 190, random), i / 4 + 0.08)
    return sound


@level("gate", -28)
def gate(random):
    return hall(mixed((0.4 * creak(0.9, 130, 210, random), 0), (0.8 * thud(85, random, 0.1, 0.5), 0.85),
                      (0.4 * knock(190, random, 0.05), 0.85)), 1, 0.2)


@level("stillness", -31)
def stillness(random):
    return hall(mixed((run(bells, (0, 7, 12, 16, 19), 0.75, random, 0.35, 1.2), 0), (0.5 * breath(3.6, 200, 700, random, 0.3), 0)), 2, 0.4)


@level("horn", -26)
def horn(random):
    calls = [(0.9 * one(hum, 0, 0.5, 0.9, random), 0), (0.7 * one(flute, 0, 0.5, 0.7, random), 0), (one(hum, 7, 1.2, 1, random), 0.45), (0.8 * one(flute, 7, 1.2, 0.8, random), 0.45)]
    return hall(mixed(*calls), 2.2, 0.35)


@level("door_knock", -27)
def door_knock(random):
    hits = [(mixed((0.9 * knock(210, random, 0.05), 0), (0.5 * thud(110, random, 0.05), 0)), at) for at in (0.02, 0.2, 0.38)]
    return hall(mixed(*hits, (0.3 * creak(0.6, 150, 230, random), 0.85)), 0.8, 0.16)


@level("brambles", -29)
def brambles(random):
    twigs = crumbs(0.6, 14, random, lambda: knock(random.uniform(500, 1400), random, 0.012))
    return mixed((0.7 * rustle(0.8, 700, 4200, random) * swell(0.8, 0.15), 0), (0.3 * twigs, 0.05))


@level("cloud", -32)
def cloud(random):
    return hall(mixed((breath(0.7, 300, 1600, random, 0.5), 0), (0.25 * one(bells, 19, 0.4, 0.4, random), 0.04)), 1, 0.3)


# --- What lies around: heard all the time, hardly noticed --------------------------------------------------------------------------

def around(name, loudness):
    return effect(f"Audio/SoundFX/Around/{name}", loudness, loop=True)


@around("breeze", -41)
def breeze(random):
    low = band(random.standard_normal(16 * RATE), 120, 420) * wander(16, 5, random)
    return low + 0.3 * band(random.standard_normal(16 * RATE), 500, 1500) * wander(16, 9, random, 0.1) ** 2


@around("lake", -39)
def lake(random):
    sound = 0.25 * band(random.standard_normal(16 * RATE), 200, 700) * wander(16, 4, random)
    for i in range(7):  # small waves on the shore
        at = (i + random.uniform(-0.25, 0.25)) * 16 / 7
        put(sound, sweep(2.2, ((0, 300), (0.8, 750), (2.2, 400)), random, 0.8) * swell(2.2, 0.8), at % 16, random.uniform(0.25, 0.45))
    for _ in range(40):
        put(sound, bubble(random.uniform(300, 900), random, 0.03), random.uniform(0, 16), random.uniform(0.1, 0.35))
    return sound


@around("birds", -40)
def birds(random):
    sound = silence(20)
    for _ in range(9):
        at, middle, kind = random.uniform(0, 20), random.uniform(1700, 2700), random.integers(3)
        for i in range(random.integers(2, 6)):
            length = random.uniform(0.07, 0.14)
            ends = ((0.85, 1.15), (1.2, 0.9), (1.0, 1.3))[kind]
            chirp = glide(bent(((0, middle * ends[0]), (length, middle * ends[1])), length)) * swell(length, length * 0.4)
            put(sound, chirp, (at + i * random.uniform(0.16, 0.2)) % 20, random.uniform(0.25, 0.8))
    return room(sound, 1.8, 0.6) + 0.05 * band(random.standard_normal(20 * RATE), 150, 500) * wander(20, 5, random)


@around("crickets", -43)
def crickets(random):
    t = times(12)
    sound = 0.04 * band(random.standard_normal(12 * RATE), 100, 400) * wander(12, 4, random)
    for pitch, pulses, loudness in ((2480, 26, 1), (2790, 30, 0.6), (2230, 22, 0.5)):
        song = np.maximum(np.sin(2 * np.pi * pulses * t), 0) ** 2 * (np.sin(2 * np.pi * (pulses // 9) * t / 2 + pitch) > -0.2)
        sound += 0.1 * loudness * np.sin(2 * np.pi * pitch * t) * band(song, 1, 60) * wander(12, 3, random)
    return room(sound, 1, 0.3)


@around("fire", -38)
def fire(random):
    sound = 1.5 * band(random.standard_normal(10 * RATE), 80, 400) * wander(10, 20, random)
    for at in random.uniform(0, 10, 130):
        put(sound, air(0.03, 400, 2000, random) * np.exp(-times(0.03) / random.uniform(0.001, 0.005)), at, random.exponential(1.6))
    return sound


@around("waterfall", -37)
def waterfall(random):
    sound = band(random.standard_normal(8 * RATE), 250, 1000) * wander(8, 12, random, 0.8)
    for at in random.uniform(0, 8, 160):
        put(sound, bubble(random.uniform(300, 1000), random, 0.02), at, random.uniform(0.2, 0.7))
    return sound


@around("market", -40)
def market(random):
    return murmur(16, 22, random)


# --- The theatre and the hall of memory: wooden machines, played at a third of the volume -------------------------------------------

def machine(name, loudness, loop=False):
    return effect(f"Audio/SoundFX/Machines/{name}", loudness, loop=loop)


machine("Crowd", -27, True)(lambda random: murmur(14, 30, random))
machine("Projector", -29, True)(lambda random: gears(2, 36, 520, random, 0.05))
machine("CarouselRotation", -27, True)(lambda random: gears(2, 10, 210, random, 0.12))
machine("ArmMove1", -28, True)(lambda random: gears(1.5, 12, 300, random, 0.07))
machine("ArmMove2", -28, True)(lambda random: gears(1.5, 15, 360, random, 0.07))
machine("PromptMotor", -28, True)(lambda random: gears(1.2, 12, 420, random, 0.05))
machine("WheelRotate", -27, True)(lambda random: gears(2, 12, 240, random, 0.1))
machine("WheelReverse", -27, True)(lambda random: gears(1, 12, 270, random, 0.1))
machine("WheelForward", -26)(lambda random: mixed((knock(230, random, 0.04), 0), (0.7 * knock(300, random, 0.03), 0.07)))
machine("WheelBackward", -26)(lambda random: mixed((knock(300, random, 0.03), 0), (0.7 * knock(230, random, 0.04), 0.07)))
machine("PlayLever", -24)(lambda random: mixed((0.3 * creak(0.4, 160, 230, random), 0),
                                               (knock(200, random, 0.06), 0.38),
                                               (0.4 * one(bells, 19, 0.4, 0.6, random), 0.4)))
machine("ScrollGrabber", -25)(lambda random: mixed((knock(320, random, 0.03), 0), (0.8 * knock(240, random, 0.04), 0.09)))


@machine("ScrollMove", -28, True)
def scroll_move(random):
    paper = band(random.standard_normal(2 * RATE), 600, 2000) * wander(2, 30, random, 0.2) ** 2
    return 0.5 * paper + gears(2, 8, 190, random, 0.05)


@machine("Clapping", -24)
def clapping(random):
    length = 4.5
    sound = silence(length + 0.3)
    for _ in range(26):
        at, gap, stops = random.uniform(0, 0.5), random.uniform(0.19, 0.27), random.uniform(2.4, length)
        hand = clap(random)
        while at < stops:
            put(sound, hand, at + random.uniform(0, 0.015), random.uniform(0.3, 1) * min(1, (stops - at) * 1.2))
            at += gap
    return hall(sound, 1, 0.4)
