"""What a film sounds like: the readers of the hall, with music and what is heard around below them."""
import json
import re
import subprocess
from pathlib import Path

import numpy as np

ROOT = Path(__file__).resolve().parents[2]
AUDIO = ROOT / 'assets/Audio'
RATE = 24000
SILENCE = 0.5         # seconds: the readers are silent for a little longer after each paragraph
BREATH, PAGE = 0.45, 0.9  # seconds of silence in a film, after a paragraph and a page
MUSIC, BELOW = 0.085, 0.3  # loudness of music alone, and the part of it that is left below words
AROUND = 0.016


def heard(path):
    """A sound as waves, one row an ear."""
    raw = subprocess.run(['ffmpeg', '-v', 'error', '-i', path, '-f', 'f32le', '-ac', '2', '-ar', str(RATE), '-'], capture_output=True, check=True).stdout
    return np.frombuffer(raw, np.float32).reshape(-1, 2).astype(np.float64)


def even(waves, loudness):
    return waves * (loudness / max(np.sqrt(np.mean(waves ** 2)), 1e-6))


def paragraphs(page):
    """The words of a page as the readers say them."""
    page = re.sub(r'<size=\d+><b>(.*?)</b></size>', r'\1.', page)
    page = re.sub(r'[⁰¹²³⁴⁵⁶⁷⁸⁹]+(⁻[⁰¹²³⁴⁵⁶⁷⁸⁹]+)?\s*', '', re.sub(r'<.*?>', '', page))
    return [line.strip() for line in page.splitlines() if line.strip()]


def pages(story, language):
    file = ROOT / f'assets/WorldDefinition/BibleStoryPagingData/BibleStoryPagingData_{language}.json'
    stories = json.loads(file.read_text(encoding='utf-8-sig'))['languageDatas'][0]['Stories']
    sections = next(one for one in stories if one['StoryName'] == story)['Sections']
    return [paragraphs(page['PageText']) for section in sections for page in section['Pages']]


def spoken(readings, story, language):
    """The waves of each paragraph."""
    waves = heard(readings / language / f'{story}.ogg')
    quiet = np.concatenate([[False], np.abs(waves).max(axis=1) < 0.0003, [False]])
    edges = np.flatnonzero(quiet[1:] != quiet[:-1])
    pauses = sorted(((end - begin, begin, end) for begin, end in zip(edges[::2], edges[1::2]) if begin > 0), reverse=True)
    count = sum(map(len, pages(story, language)))
    ends = sorted(pauses[:count], key=lambda pause: pause[1])
    if len(ends) < count or ends[0][1] < 0 or min(ends)[0] < SILENCE * RATE:
        raise SystemExit(f'{story} in {language}: the reading has other paragraphs than the text')
    begins = [int(0.2 * RATE)] + [end for _, _, end in ends[:-1]]
    return [waves[max(0, begin - RATE // 50):end + RATE // 20] for begin, (_, end, _) in zip(begins, ends)]


def mix(length, words, music, around, effects):
    """`words` and `effects` are (seconds, waves); without words the music stays as it is."""
    size = int(length * RATE)
    track = np.zeros((size, 2))
    level = np.ones(size)
    for begin, waves in words:
        at = int(begin * RATE)
        track[at:at + len(waves)] += waves[:size - at]
        level[max(0, at - RATE // 2):at + len(waves) + RATE // 3] = BELOW
    smooth = RATE  # a second from loud to quiet
    sums = np.cumsum(np.pad(level, (smooth // 2, smooth - smooth // 2), mode='edge'))
    level = (sums[smooth:] - sums[:-smooth]) / smooth

    def loop(path, loudness):
        waves = even(heard(path), loudness)
        return np.tile(waves, (size // len(waves) + 1, 1))[:size]

    track += loop(AUDIO / f'Music/{music}.ogg', MUSIC) * level[:, None]
    if around:
        track += loop(AUDIO / f'SoundFX/Around/{around}.ogg', AROUND) * np.maximum(level, 0.6)[:, None]
    for begin, path, loudness in effects:
        waves, at = heard(AUDIO / f'SoundFX/{path}.ogg') * loudness, int(begin * RATE)
        track[at:at + len(waves)] += waves[:max(0, size - at)]
    fade = np.minimum(1, np.minimum(np.arange(size) / RATE / 0.8, (size - np.arange(size)) / RATE / 2.5))
    return np.tanh(track * fade[:, None] * 1.02)
