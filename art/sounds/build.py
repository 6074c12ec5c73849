#!/usr/bin/python3
"""Makes every sound of the game: ./build.py writes them into assets/.

    ./build.py                   all of them, a few minutes
    ./build.py Footstep Market   those whose path holds one of these words
    ./build.py --show Footstep   also draws them into sounds.png, and tells how loud they are

Effects are in effects.py, music in music.py. Needs the Debian packages python3-numpy, python3-pil and python3-soundfile.
"""
import argparse
import zlib
from concurrent.futures import ProcessPoolExecutor
from pathlib import Path

try:
    import numpy as np
    import soundfile
except ImportError as missing:
    raise SystemExit(f'{missing}\n{__doc__}')

import picture
from effects import EFFECTS
from music import CALLS, PIECES
from score import play
from tone import RATE, decibels, loudness

ASSETS = Path(__file__).resolve().parents[2] / "assets"
MUSIC, CALL = -14, -25  # decibels; music plays at a third of its volume, so it lies under words
HIGHEST = 0.89          # no wave goes higher

PATHS = {f"Audio/Music/{name}": name for name in PIECES} | {path: path for path in [*CALLS, *EFFECTS]}


def make(path):
    if path in EFFECTS:
        create, wanted, loop = EFFECTS[path]
        sound = create(np.random.default_rng(zlib.crc32(path.encode())))
        return finish(sound if loop else trimmed(sound), wanted, whole=False)
    if path in CALLS:
        return finish(trimmed(play(CALLS[path], loop=False)), CALL, whole=False)
    return finish(play(PIECES[PATHS[path]]), MUSIC, whole=True)


def finish(sound, wanted, whole):
    sound = sound * 10 ** ((wanted - loudness(sound, whole)) / 20)
    return limited(sound)


def limited(sound):
    """Round a peak above HIGHEST everything is a little quieter for some hundredths of a second. It goes round, as loops do."""
    step = RATE // 100
    blocks = -(-len(sound) // step)
    loud = abs(sound).reshape(len(sound), -1).max(axis=1)
    peaks = np.pad(loud, (0, blocks * step - len(sound))).reshape(blocks, step).max(axis=1)
    wanted = np.minimum(1, HIGHEST / np.maximum(peaks, 1e-9))
    held = np.min([np.roll(wanted, shift) for shift in range(-2, 3)], axis=0)
    smooth = np.mean([np.roll(held, shift) for shift in (-1, 0, 1)], axis=0)
    gain = np.interp(np.arange(len(sound)), (np.arange(blocks) + 0.5) * step, smooth, period=blocks * step)
    return (sound.T * gain).T


def trimmed(sound):
    """Without the silence at its end."""
    loud = np.nonzero(abs(sound).reshape(len(sound), -1).max(axis=1) > abs(sound).max() / 400)[0]
    sound = sound[:loud[-1] + 1].copy()
    edge = min(int(0.03 * RATE), len(sound))
    sound[-edge:] = (sound[-edge:].T * np.linspace(1, 0, edge)).T
    return sound


def save(path, sound):
    """A file that sounds the same already is left alone: Ogg numbers every new one differently."""
    file = ASSETS / f"{path}.ogg"
    file.parent.mkdir(parents=True, exist_ok=True)
    new = file.with_suffix(".new")
    with soundfile.SoundFile(new, "w", RATE, sound.ndim, format="OGG", subtype="VORBIS") as stream:
        for start in range(0, len(sound), 16384):  # the library breaks on long ones
            stream.write(sound[start:start + 16384])
    if file.exists():
        before, after = soundfile.read(file)[0], soundfile.read(new)[0]
        if before.shape == after.shape and abs(before - after).max() < 0.001:
            return new.unlink()
    new.replace(file)


def report(path, sound):
    whole = path.startswith("Audio/Music/")
    return f"{path:48} {len(sound) / RATE:6.2f} s  {loudness(sound, whole):6.1f} dB  peak {decibels(abs(sound).max()):6.1f} dB"


def build(path):
    sound = make(path)
    save(path, sound)
    return report(path, sound)


def main():
    options = argparse.ArgumentParser(description=__doc__, formatter_class=argparse.RawDescriptionHelpFormatter)
    options.add_argument("words", nargs="*")
    options.add_argument("--show", action="store_true")
    wanted = options.parse_args()
    paths = [path for path in PATHS if not wanted.words or any(word in path for word in wanted.words)]
    with ProcessPoolExecutor(3) as workers:
        for line in workers.map(build, paths):
            print(line, flush=True)
    if wanted.show:
        picture.sheet([picture.draw(soundfile.read(ASSETS / f"{path}.ogg")[0], path) for path in paths]).save("sounds.png")


if __name__ == "__main__":
    main()
