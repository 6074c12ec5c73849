"""What effects are mixed from: wood, skin, cloth, sand, water, breath, gears, a crowd.

All are about equally strong, so that a mix reads like a recipe.
"""
import numpy as np

from tone import RATE, air, band, bent, ease, glide, modes, put, room, silence, swell, times


def note(semitones):
    """Hertz of a note, counted from middle C."""
    return 261.63 * 2 ** (semitones / 12)


PENTATONIC = [12 * octave + step for octave in range(4) for step in (0, 2, 4, 7, 9)]


def one(player, step, held, force, random):
    """A single note, as strong as a knock."""
    return 5 * player(note(step), held, force, random)


def run(player, steps, gap, random, force=0.7, held=0.6):
    """Notes one after the other."""
    return mixed(*((one(player, step, held, force * random.uniform(0.9, 1.05), random), i * gap) for i, step in enumerate(steps)))


def knock(pitch, random, ring=0.035, hollow=0.5):
    """Knuckles on wood."""
    pitch *= random.uniform(0.95, 1.05)
    sound = modes(0.3, ((pitch, 1, ring), (pitch * 2.4, hollow, ring * 0.6), (pitch * 4.1, 0.2, ring * 0.35)))
    return ease(sound + 0.4 * air(0.3, 400, 2200, random) * np.exp(-times(0.3) / 0.007), 0.0015, 0.01)


def thud(pitch, random, ring=0.07, grit=0.5):
    """Something soft and heavy. Small speakers only let its grit and its overtones through, so these matter."""
    t = times(ring * 7)
    drop = pitch * (1 + 0.7 * np.exp(-t / 0.02))
    sound = 0.8 * glide(drop) * np.exp(-t / ring) + 0.35 * (glide(drop * 2.7) + 0.6 * glide(drop * 4.3)) * np.exp(-t / ring * 1.7)
    return ease(sound + 1.6 * grit * air(ring * 7, 300, 1300, random) * np.exp(-t / ring * 1.8), 0.002, 0.02)


def rustle(seconds, low, high, random, grain=0.012):
    """Cloth, sand, leaves: air in small uneven bites."""
    bites = np.interp(times(seconds) / grain, np.arange(int(seconds / grain) + 2), random.random(int(seconds / grain) + 2) ** 2)
    return air(seconds, low, high, random) * bites


def bubble(pitch, random, life=0.04):
    t = times(life * 6)
    return ease(glide(pitch * (1 + 2.2 * t / (life * 6) ** 0.9)) * np.exp(-t / life), 0.003, 0.01)


def crumbs(seconds, how_many, random, make):
    """Many small things falling, most of them early."""
    sound = silence(seconds + 0.4)
    for at in random.power(0.6, how_many) * seconds * 0.999:
        put(sound, make(), at, random.uniform(0.2, 1) * (1 - at / seconds * 0.8))
    return sound


def breath(seconds, low, high, random, force=0.6):
    """A small sound of effort: a clay whistle, barely blown."""
    line = bent(((0, low), (seconds * 0.6, high), (seconds, high * 0.9)), seconds) * random.uniform(0.96, 1.04)
    tone = glide(line) + 0.15 * glide(2 * line) + 0.08 * glide(3 * line)
    blown = band(air(seconds, 300, 2500, random), low, high * 2.5)
    return ease((0.5 * tone + 0.8 * blown) * swell(seconds, seconds * 0.3), 0.02, 0.05) * force


def mixed(*layers):
    """Layers of (sound, second), as long as the longest needs."""
    sound = silence(max(at + len(layer) / RATE for layer, at in layers) + 0.01)
    for layer, at in layers:
        put(sound, layer, at)
    return sound


def hall(sound, seconds, wet):
    """A one-shot in a room, with time for its echo."""
    return room(np.concatenate([sound, silence(seconds)]), seconds, wet)


def creak(seconds, low, high, random):
    """Old wood under load: it sticks and slips."""
    line = bent(((0, low), (seconds * 0.7, high), (seconds, low * 1.1)), seconds)
    slips = np.maximum(glide(line / 4 * random.uniform(0.95, 1.05)), 0) ** 8
    return band(slips * air(seconds, 300, 2200, random), 250, 1800) * swell(seconds, seconds * 0.4)


def wander(seconds, waves, random, least=0.3):
    """A slow up and down that closes to a circle."""
    t = times(seconds) / seconds
    line = sum(np.sin(2 * np.pi * (n * t + random.random())) / n ** 0.5 for n in range(1, waves + 1))
    return least + (1 - least) * (line - line.min()) / (line.max() - line.min())


def murmur(seconds, people, random):
    """Many people who talk at once, none of them understood."""
    sound = silence(seconds)
    for _ in range(people):
        melody = wander(seconds, int(seconds * 2.5), random, 0) - 0.5
        pitch = random.uniform(105, 250) * 2 ** (0.9 * melody)
        buzz = sum(glide(pitch * n) / n for n in range(1, 9))
        syllables = np.maximum(wander(seconds, int(seconds * random.uniform(3.5, 5)), random, 0) - 0.45, 0)
        turns = np.maximum(wander(seconds, 7, random, 0) - 0.35, 0)
        for mouth in (random.uniform(350, 750), random.uniform(900, 1700)):
            vowels = wander(seconds, int(seconds * 3), random, 0.1)
            sound += band(buzz, mouth * 0.8, mouth * 1.25) * syllables * turns * vowels
    seam = int(0.4 * RATE)  # the voices don't close to a circle: blend the end into the start
    fade = np.linspace(0, 1, seam)
    sound[:seam] = sound[:seam] * np.sqrt(fade) + sound[-seam:] * np.sqrt(1 - fade)
    return room(sound[:-seam], 1.2, 0.5)


def gears(seconds, teeth, pitch, random, hum=0.05, wobble=0.3):
    """A wheel of wood that turns `teeth` teeth further in this time."""
    sound = hum * band(random.standard_normal(int(seconds * RATE)), pitch * 0.3, pitch * 1.2)
    for i in range(teeth):
        strength = 0.5 * (1 + wobble * np.sin(2 * np.pi * i / teeth))
        put(sound, knock(pitch * (1 if i % 2 else 1.12), random, 0.02), i * seconds / teeth, strength)
    return sound
