"""The players. Each gets a pitch, the seconds that the note is held, how hard it is struck (0 to 1), and its luck.
"""
import numpy as np

from tone import RATE, air, ease, glide, modes, ringing, silence, swell, times


def level(sound, loudness):
    """Notes of all heights and players come out equally strong."""
    start = sound[:int(0.25 * RATE)]
    return sound * loudness / np.sqrt((start ** 2).mean())


def string(pitch, held, force, random, ring, place, touch, body, damped=0.25):
    """A plucked string: its modes as the laws of a stiff, damped string give them, sounding through a wooden body.

    ring: seconds that 220 hertz rings. place: where it is plucked, 0 to 0.5. touch: pitch from which the finger is too soft.
    body: (pitch, strength, width in octaves) of what the wood likes. damped: seconds in which a hand stills it after `held`.
    """
    place = place * random.uniform(0.93, 1.07)
    pitch = pitch * 2 ** (random.normal(0, 1.5) / 1200)
    ring = ring * (220 / pitch) ** 0.55
    length = min(held + 4 * damped, 5 * ring)
    sound, t = silence(length), times(length)
    for n in range(1, int(7000 / pitch) + 1):
        mode = n * pitch * np.sqrt(1 + 0.00006 * n * n)
        strength = abs(np.sin(np.pi * n * place)) / n * np.exp(-mode / touch * (1.25 - 0.5 * force))
        strength *= 0.5 + sum(size * np.exp(-(np.log2(mode / peak) / width) ** 2) for peak, size, width in body)
        life = ring / (1 + (mode / 1400) ** 1.4)
        if strength < 0.003:
            continue
        # A string swings up and down, and soon also sideways: two tones, close together, of which the second lives longer.
        sound += strength * (ringing(length, mode, 0.6 * life) + 0.3 * ringing(length, mode * 1.0005, 1.7 * life, 1))
    sound *= np.where(t < held, 1, np.exp(-(t - held) / damped))
    sound = level(sound, 0.1)
    finger = air(0.03, 400, 4000, random) * np.exp(-times(0.03) / 0.006)
    sound[:len(finger)] += 0.02 * finger[:len(sound)]
    return ease(sound, 0.0015, 0.08) * force


def lyre(pitch, held, force, random):
    return string(pitch, held + 0.3, force, random, 1.1, 0.23, 3200,
                  ((260, 0.8, 0.5), (620, 0.8, 0.4), (1500, 0.7, 0.6), (3000, 0.7, 0.5)))


def harp(pitch, held, force, random):
    return string(pitch, held + 1.2, force, random, 1.7, 0.38, 1800, ((180, 0.7, 0.7), (420, 0.6, 0.5), (1400, 0.4, 0.8)), 0.5)


def lute(pitch, held, force, random):
    return string(pitch, held + 0.05, force, random, 0.55, 0.14, 3200,
                  ((140, 0.6, 0.5), (330, 1.1, 0.4), (800, 0.9, 0.5), (2400, 0.8, 0.6)), 0.12)


def bass(pitch, held, force, random):
    return string(pitch, held + 0.2, force, random, 0.9, 0.35, 500, ((90, 1, 0.6), (200, 0.8, 0.5)), 0.2)


def flute(pitch, held, force, random):
    """A wooden flute: breath that finds its tone, and trembles a little on long notes."""
    length = held + 0.12
    t = times(length)
    breath = ease(np.ones_like(t), min(0.07, held / 3), 0.14) * (0.88 + 0.12 * swell(length, length * 0.4))
    tremble = np.sin(2 * np.pi * random.uniform(4.6, 5.2) * t + random.uniform(0, 6)) * np.clip((t - 0.35) / 0.5, 0, 1)
    line = pitch * 2 ** ((9 * tremble - 28 * np.exp(-t / 0.035) + random.normal(0, 2)) / 1200)
    phase = 2 * np.pi * np.cumsum(line) / RATE
    sound = sum(strength * breath ** n * np.sin(n * phase) for n, strength in ((1, 1), (2, 0.22), (3, 0.16), (4, 0.03), (5, 0.025)))
    sound *= 1 + 0.08 * tremble
    blown = air(length, pitch * 0.9, pitch * 2.5, random) * breath * (0.012 + 0.06 * np.exp(-t / 0.03))
    return level(sound + blown, 0.085) * force


def bells(pitch, held, force, random):
    ring = 1.1 * (880 / pitch) ** 0.4
    sound = modes(3.5 * ring, ((pitch, 1, ring), (pitch * 1.0016, 0.4, ring * 1.2), (pitch * 2.01, 0.14, ring * 0.5),
                               (pitch * 3.02, 0.16 * force, ring * 0.22), (pitch * 5.4, 0.05 * force, ring * 0.08)))
    return level(ease(sound, 0.002, 0.3), 0.07) * force


def wood(pitch, held, force, random):
    """Wooden bars, struck with something soft."""
    ring = 0.28 * (440 / pitch) ** 0.6
    sound = modes(6 * ring, ((pitch, 1, ring), (pitch * 3.98, 0.25 * force, ring * 0.25), (pitch * 9.4, 0.06 * force, ring * 0.08)))
    return level(ease(sound, 0.001, 0.05), 0.1) * force


def hum(pitch, held, force, random):
    """Something low and warm under all others: several soft voices on one note."""
    length = held + 0.9
    t = times(length)
    sound = np.zeros_like(t)
    for _ in range(4):
        drift = random.normal(0, 5) + 4 * np.sin(2 * np.pi * random.uniform(0.15, 0.5) * t + random.uniform(0, 6))
        line = pitch * 2 ** (drift / 1200)
        phase = 2 * np.pi * np.cumsum(line) / RATE + random.uniform(0, 6)
        sound += sum(np.sin(n * phase) / n ** 2.2 for n in range(1, 7) if n * pitch < 1800)
    sound = ease(sound, min(0.9, held / 2), 0.9)
    return sound / np.sqrt((sound ** 2).mean()) * 0.05 * force


def skin(pitch, ring, slap, random):
    """A hand on a drum skin."""
    length = 6 * ring
    t = times(length)
    bend = pitch * (1 + 0.25 * np.exp(-t / 0.018))
    sound = glide(bend) * np.exp(-t / ring)
    for ratio, strength, life in ((1.59, 0.4, 0.5), (2.14, 0.25, 0.35), (2.65, 0.15, 0.25), (3.5, 0.08, 0.2)):
        sound += strength * glide(bend * ratio) * np.exp(-t / ring / life)
    hand = air(length, 200, 1600, random) * np.exp(-t / 0.009)
    return ease(sound + slap * hand, 0.001, 0.03)


DRUMS = {  # what a letter in a drum line plays
    "D": lambda random: 0.30 * skin(82 * random.uniform(0.98, 1.02), 0.20, 0.5, random),
    "d": lambda random: 0.15 * skin(84 * random.uniform(0.98, 1.02), 0.16, 0.3, random),
    "T": lambda random: 0.13 * skin(235 * random.uniform(0.97, 1.03), 0.045, 1.3, random),
    "t": lambda random: 0.06 * skin(255 * random.uniform(0.97, 1.03), 0.035, 1.1, random),
    "s": lambda random: 0.035 * ease(air(0.09, 2500, 5500, random), 0.03, 0.06),
    "c": lambda random: 0.10 * clap(random),
}


def clap(random):
    """Hands, small and warm."""
    t = times(0.12)
    sound = np.zeros_like(t)
    for _ in range(3):
        at = random.uniform(0, 0.012)
        sound += np.where(t < at, 0, air(0.12, 600, 1700, random) * np.exp(-np.maximum(t - at, 0) / random.uniform(0.007, 0.014)))
    return ease(sound, 0.001, 0.03)


PLAYERS = {  # name: (what it plays, loudness, side)
    "lyre": (lyre, 1.0, -0.15),
    "harp": (harp, 0.75, 0.35),
    "lute": (lute, 0.9, 0.2),
    "bass": (bass, 1.0, 0.0),
    "flute": (flute, 0.8, 0.15),
    "bells": (bells, 0.85, -0.4),
    "wood": (wood, 0.9, -0.3),
    "hum": (hum, 1.2, 0.0),
    "drum": (None, 0.65, -0.05),
}
