"""What every sound is made of: ringing modes, noise, filters, envelopes, a room; and the measure of loudness.

Sounds are numpy arrays, mono or (moments, 2), at RATE. Times are seconds, pitches hertz.
"""
import numpy as np

RATE = 44100


def times(seconds):
    return np.arange(int(seconds * RATE)) / RATE


def silence(seconds):
    return np.zeros(int(seconds * RATE))


def ringing(seconds, pitch, life, phase=0.0):
    """A sine that dies down to a third in every `life`. (Two short rows of powers, multiplied, are far quicker than one long one.)"""
    step, count = (-1 / life + 2j * np.pi * pitch) / RATE, int(seconds * RATE)
    fine, coarse = np.exp(step * np.arange(1024)), np.exp(step * np.arange(0, count, 1024) + 1j * phase)
    return (coarse.real[:, None] * fine.imag + coarse.imag[:, None] * fine.real).ravel()[:count]


def modes(seconds, partials):
    """A struck thing: partials of (pitch, loudness, life)."""
    return ease(sum(loudness * ringing(seconds, pitch, life) for pitch, loudness, life in partials if pitch < 16000), 0.0007, 0.005)


def handy(count):
    """The next length that the filters work quickly with: one that 2, 3 and 5 divide."""
    while True:
        rest = count
        for prime in (2, 3, 5):
            while rest % prime == 0:
                rest //= prime
        if rest == 1:
            return count
        count += 1


def air(seconds, low, high, random, slope=2):
    """Noise between two pitches."""
    count = int(seconds * RATE)
    return band(random.standard_normal(handy(count)), low, high, slope)[:count]


def glide(pitch):
    """A sine whose pitch is given for every moment."""
    return np.sin(2 * np.pi * np.cumsum(pitch) / RATE)


def ease(sound, attack, release):
    """Soft edges; the sound keeps its length."""
    shape = np.ones(len(sound))
    for length, edge in ((attack, slice(None)), (release, slice(None, None, -1))):
        count = min(int(length * RATE), len(sound))
        shape[edge][:count] *= 0.5 - 0.5 * np.cos(np.pi * np.arange(count) / max(count, 1))
    return shaped(sound, shape)


def shaped(sound, shape):
    return sound * (shape if sound.ndim == 1 else shape[:, None])


def swell(seconds, peak):
    """Rises until `peak` and falls to the end, roundly."""
    t = times(seconds)
    return np.where(t < peak, np.sin(np.pi / 2 * t / peak), np.cos(np.pi / 2 * (t - peak) / (seconds - peak))) ** 2


def bent(points, seconds):
    """A line through (second, value) points."""
    return np.interp(times(seconds), *zip(*points))


def filtered(sound, gain):
    """`gain` tells the factor for an array of pitches. The sound counts as a circle, so loops stay loops."""
    factors = gain(np.fft.rfftfreq(len(sound), 1 / RATE))
    return np.fft.irfft(np.fft.rfft(sound.T) * factors, len(sound)).T


def band(sound, low, high, slope=2):
    """What lies between two pitches; beyond them it fades by 6 * slope decibels an octave."""
    def gain(pitch):
        pitch = np.maximum(pitch, 1)
        return 1 / np.sqrt((1 + (low / pitch) ** (2 * slope)) * (1 + (pitch / high) ** (2 * slope)))
    return filtered(sound, gain)


def sweep(seconds, points, random, width=0.7):
    """Air: noise whose middle pitch follows (second, pitch) points. `width` is in octaves."""
    block = 1024
    sound = silence(seconds + 2 * block / RATE)
    window = np.hanning(2 * block)
    for start in range(0, len(sound) - 2 * block + 1, block):
        middle = np.interp((start + block) / RATE, *zip(*points))
        grain = band(random.standard_normal(2 * block), middle * 2 ** -width, middle * 2 ** width)
        sound[start:start + 2 * block] += grain * window
    return sound[block:block + int(seconds * RATE)]


def put(onto, sound, at, loudness=1.0):
    """Adds a sound at a second. What reaches over the end goes on at the start, as loops need it; one-shots leave room."""
    start = int(round(at * RATE)) % len(onto)
    while len(sound):
        part = sound[:len(onto) - start]
        onto[start:start + len(part)] += part * loudness
        sound, start = sound[len(part):], 0


def both(sound, side=0.0):
    """A mono sound in stereo: -1 left, 0 middle, 1 right."""
    angle = (side + 1) * np.pi / 4
    return np.outer(sound, (np.cos(angle), np.sin(angle))) * np.sqrt(2)


def room(sound, seconds=1.2, wet=0.2, seed=1):
    """The same in a small warm hall. A circle, too: leave silence at the end of a one-shot."""
    random = np.random.default_rng(seed)
    length = min(len(sound), int(seconds * 1.5 * RATE))
    t = np.arange(length) / RATE
    echoes = []
    for side in sound.T.reshape(-1, len(sound)):
        answer = np.zeros(len(sound))
        answer[:length] = np.minimum(t / 0.03, 1) * (air(length / RATE, 150, 2600, random, 1) * np.exp(-t * 6.9 / seconds) +
                                                     air(length / RATE, 2600, 5200, random, 1) * np.exp(-t * 15 / seconds) * 0.6)
        for at in random.uniform(0.008, 0.06, 12):  # the walls
            answer[int(at * RATE)] += random.choice((-1, 1)) * np.exp(-at * 30) * 3
        answer /= np.sqrt((answer ** 2).sum())
        echoes.append(np.fft.irfft(np.fft.rfft(side) * np.fft.rfft(answer), len(side)))
    return sound + wet * np.array(echoes).T.reshape(sound.shape)


def decibels(factor):
    return 20 * np.log10(np.maximum(factor, 1e-9))


def loudness(sound, whole=False):
    """As people hear it, in decibels below full scale: of the loudest 0.4 seconds, or of the `whole`, without its rests."""
    def ear(pitch):  # little below 60 hertz, more from 1500 up
        pitch = np.maximum(pitch, 1)
        low = 1 / (1 + (40 / pitch) ** 4)
        return np.sqrt(low) * (1 + 0.585 / (1 + (1500 / pitch) ** 4))
    rest = handy(len(sound) + int(0.4 * RATE)) - len(sound)
    heard = filtered(np.concatenate([sound, np.zeros((rest,) + sound.shape[1:])]), ear)
    power = heard ** 2 if heard.ndim == 1 else (heard ** 2).sum(axis=1)
    block = int(0.4 * RATE)
    sums = np.concatenate([[0], np.cumsum(power)])
    blocks = (sums[block:] - sums[:-block])[::block // 4] / block
    if whole:
        blocks = blocks[blocks > blocks.max() / 100]
        return 10 * np.log10(blocks.mean() + 1e-12)
    return 10 * np.log10(blocks.max() + 1e-12)
