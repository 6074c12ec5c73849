"""Turns written music into sound.

A tune is written in letters: `C D E F G A B` from middle C up, `c d e f g a b` an octave higher, `c'` higher still, `C,` lower.
A number behind a letter is its length in eighths (none: one), `z` is a rest, `|` ends a bar. The key tells which notes are sharp or
flat. `^f`, `_b`, `=f` change a single note.

Chords stand one or more to a bar: `G | Em | C D`.

A form is a list of lines, each a part of the piece and who plays what in it:

    A   lyre tune, harp 1.3.4.3., drum D..t..t.

`tune` is the part's melody, `tune'` the same an octave higher, `tune,` lower. Digits play the chord, one sign to an eighth: 1 is the
root, 2 and 3 the notes above it, 4 the root an octave higher, and so on; a dot lets them ring. Letters of drum lines: see DRUMS.
"""
import re
from functools import lru_cache

import numpy as np

from instruments import DRUMS, PLAYERS
from tone import RATE, both, ease, filtered, handy, put, room

STEPS = dict(zip("CDEFGAB", (0, 2, 4, 5, 7, 9, 11)))
MODES = {"major": 0, "mixolydian": -1, "dorian": -2, "minor": -3}
FIFTHS = "FCGDAEB"


def signature(key):
    """How far each letter is raised in this key."""
    tonic, mode = key.split()
    sharps = FIFTHS.index(tonic[0]) - 1 + 7 * tonic.count("#") - 7 * tonic[1:].count("b") + MODES[mode]
    return {letter: (sharps + 6 - place) // 7 for place, letter in enumerate(FIFTHS)}


def read_tune(text, key, bar):
    """The notes as (eighth at which it begins, length, semitones above middle C)."""
    raised, notes, at = signature(key), [], 0
    for number, one in enumerate(text.split("|")):
        for sign, letter, marks, length in re.findall(r"([\^_=]?)([a-gzA-G])([',]*)(\d*)", one):
            length = int(length or 1)
            if letter != "z":
                change = {"^": 1, "_": -1, "=": 0}.get(sign, raised[letter.upper()])
                octave = letter.islower() + marks.count("'") - marks.count(",")
                notes.append((at, length, STEPS[letter.upper()] + change + 12 * octave))
            at += length
        if at != (number + 1) * bar:
            raise ValueError(f"bar {number + 1} of {text!r} has {at - number * bar} eighths, not {bar}")
    return notes


def read_chords(text, bar):
    """For each eighth the semitones (above middle C's octave) of root, third and fifth."""
    chords = []
    for one in text.split("|"):
        names = one.split()
        for name in names:
            letter, sign, minor = re.fullmatch(r"([A-G])([b#]?)(m?)", name).groups()
            root = STEPS[letter] + {"b": -1, "#": 1, "": 0}[sign]
            chords += [(root, root + (3 if minor else 4), root + 7)] * (bar // len(names))
    return chords


def chord_note(chord, digit, lowest):
    """Note 1 is the lowest root that is not below `lowest`."""
    octaves, place = divmod(digit - 1, 3)
    base = chord[0] + 12 * -((chord[0] - lowest) // 12)
    return base + chord[place] - chord[0] + 12 * octaves


LOWEST = {"bass": -20, "harp": -17, "hum": -17, "lyre": -12, "lute": -15, "wood": -5, "bells": 12, "flute": 0}


@lru_cache(maxsize=None)
def note(player, semitones, held, force, luck):
    random = np.random.default_rng([luck, semitones + 100])
    return PLAYERS[player][0](261.63 * 2 ** (semitones / 12), held, force, random)


@lru_cache(maxsize=None)
def stroke(letter, luck):
    return DRUMS[letter](np.random.default_rng([luck, ord(letter)]))


def parts(piece):
    """(player, what, first eighth, chords, notes) of every line of the form."""
    at = 0
    for line in piece["form"]:
        name, players = line.split(None, 1)
        chords = read_chords(piece["chords"][name], piece["bar"])
        for entry in players.split(","+" "):
            player, what = entry.split()
            notes = []
            if not what.startswith("tune") and len(what) % piece["bar"]:
                raise ValueError(f"{what!r} in {line!r} does not fill a bar")
            if what.startswith("tune"):
                shift = 12 * (what.count("'") - what.count(","))
                notes = [(begin, length, pitch + shift) for begin, length, pitch in
                         read_tune(piece["tunes"][name], piece["key"], piece["bar"])]
            elif player != "drum":
                signs = what * (len(chords) // len(what))
                begins = [i for i, sign in enumerate(signs) if sign != "."] + [len(signs)]
                notes = [(begin, end - begin, chord_note(chords[begin], int(signs[begin]), LOWEST[player]))
                         for begin, end in zip(begins, begins[1:])]
            yield player, what, at, len(chords), notes
        at += len(chords)


def play(piece, loop=True):
    """The whole piece in stereo. A loop's last notes ring into its first ones; else they die away in one more bar."""
    lines, bar = list(parts(piece)), piece["bar"]
    length = max(at + count for _, _, at, count, _ in lines) + (0 if loop else bar)
    sound = np.zeros((handy(int(length * 30 / piece["tempo"] * RATE)), 2))
    eighth = len(sound) / RATE / length
    random = np.random.default_rng(len(lines) * length)

    def accent(at):
        place = at % bar
        phrase = 0.07 * np.sin(np.pi * (at % (4 * bar)) / (4 * bar))
        return 0.66 + (0.14 if place == 0 else 0.06 if place * 2 == bar else 0) + phrase + random.normal(0, 0.03)

    for player, what, first, count, notes in lines:
        _, loudness, side = PLAYERS[player]
        loudness *= 1 if what.startswith("tune") or player == "drum" else 0.6  # the tune leads
        late = random.normal(0, 0.004)
        if player == "drum":
            for i, letter in enumerate(what * (count // len(what))):
                if letter != ".":
                    hit = both(stroke(letter, int(random.integers(4))), side + random.normal(0, 0.03))
                    put(sound, hit, max((first + i) * eighth + random.normal(0, 0.004), 0), loudness * accent(i))
        for begin, held, pitch in notes:
            one = note(player, pitch, round(held * eighth, 3), round(accent(begin) * 8) / 8, int(random.integers(3)))
            put(sound, both(one, side), max((first + begin) * eighth + late + random.normal(0, 0.005), 0), loudness)
    sound = room(sound, piece.get("hall", 1.5), piece.get("wet", 0.22))
    if not loop:
        sound = ease(sound, 0, 1.5 * bar * eighth)
    # Nothing rumbles, nothing is shrill.
    return filtered(sound, lambda pitch: 1 / np.sqrt((1 + (45 / np.maximum(pitch, 1)) ** 4) * (1 + (pitch / 6500) ** 4)))
