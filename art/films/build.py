#!/usr/bin/env python3
"""Makes the films of the theatre from the game's own pictures and sounds: ./build.py [NAME…] writes them into assets/Films. The people of the illustrations breathe, blink and sway, and the camera moves over them.

Needs the Debian packages ffmpeg and librsvg2-bin, and what art/pictures needs.
"""
import math
import subprocess
import sys
import tempfile
from concurrent.futures import ThreadPoolExecutor
from pathlib import Path

ROOT = Path(__file__).resolve().parents[2]
sys.path.insert(0, str(ROOT / 'art/pictures'))

import illustrations as book  # noqa: E402

SOUNDS, TARGET = ROOT / 'assets/Audio', ROOT / 'assets/Films'
WIDTH, HEIGHT, RATE = 640, 360, 15
SHOWN, FADE = 6.5, 0.7  # seconds: each scene, and how long the next one takes to come

# name: music, what is heard behind it, and the scenes in turn
FILMS = {
    'lake': ('LakeOfGalilee', 'lake', (book.empty_nets, book.teaching, book.great_catch)),
    'bread': ('MarketDay', 'birds', (book.hungry, book.shared_bread)),
    'girl': ('DesertRoad', None, (book.looks_for_jesus, book.to_the_house, book.get_up)),
    'lamb': ('MarketDay', 'birds', (book.lost_lamb, book.shared_bread)),
    'fire': ('StarryNight', 'fire', (book.bread_at_night, book.to_the_house)),
    'help': ('LakeOfGalilee', 'lake', (book.other_boat, book.great_catch)),
    'robe': ('OldStones', 'market', (book.touched, book.get_up)),
    'lamplight': ('OlvaneTheme', 'crickets', (book.first_light, book.first_path)),
}

now = 0.0  # seconds of the scene that is drawn


def swing(seconds, shift=0.0):
    return math.sin((now / seconds + shift) * 2 * math.pi)


def living(draw, degrees=0.0, lift=0.0, seconds=2.4):
    """Sways round its foot; neighbours differ."""
    def drawn(x, y, *rest, **look):
        shift = (x * 0.37 + y * 0.11) % 1
        if draw is figure:
            look['blink'] = (now + shift * 3) % 2.9 < 0.14
        return (f'<g transform="translate(0,{lift * swing(seconds, shift):.2f}) rotate({degrees * swing(seconds, shift):.2f},{x:.1f},{y:.1f})">'
                f'{draw(x, y, *rest, **look)}</g>')
    return drawn


figure = book.figure
book.figure = living(figure, 2.2)
book.boat = living(book.boat, 1.6, 1.5, 3.4)
book.palm = living(book.palm, 1.5, 0, 4)
book.firebug = living(book.firebug, 6, 9, 1.9)
book.lamb = living(book.lamb, 3, 0, 1.7)
book.full_net = living(book.full_net, 3.5, 2, 1.6)
book.fish = living(book.fish, 9, 5, 1.3)
book.orb = living(book.orb, 0, 5, 2.1)


def frame(scene, number, time):
    """The camera comes nearer, or draws back."""
    global now
    now = time
    way = time / (SHOWN + FADE)
    way = way * way * (3 - 2 * way)
    zoom = 1.03 + 0.17 * (way if number % 2 == 0 else 1 - way)
    x, y = WIDTH * (0.5 + 0.08 * (-1) ** number), HEIGHT * 0.62
    return (f'<svg xmlns="http://www.w3.org/2000/svg" width="{WIDTH}" height="{HEIGHT}"><g transform="translate({x:.2f},{y:.2f}) scale({zoom:.4f}) translate({-x:.2f},{-y:.2f})">'
            f'{scene(WIDTH, HEIGHT)}</g></svg>')


def film(name):
    music, around, scenes = FILMS[name]
    length = len(scenes) * SHOWN + FADE
    with tempfile.TemporaryDirectory() as folder:
        drawings = []
        for number, scene in enumerate(scenes):
            for i in range(int((SHOWN + FADE) * RATE) + 1):
                drawings.append(Path(folder) / f'{number}-{i:03}.svg')
                drawings[-1].write_text(frame(scene, number, i / RATE))
        with ThreadPoolExecutor(3) as hands:
            list(hands.map(lambda file: subprocess.run(['rsvg-convert', file, '-o', file.with_suffix('.png')], check=True), drawings))
        steps, last = [f'[{i}:v]setsar=1,format=yuv420p[s{i}]' for i in range(len(scenes))], 's0'
        for i in range(1, len(scenes)):
            steps.append(f'[{last}][s{i}]xfade=fade:duration={FADE}:offset={i * SHOWN}[x{i}]')
            last = f'x{i}'
        steps.append(f'[{last}]fade=in:0:d=0.8,fade=out:st={length - 1.2}:d=1.2[picture]')
        sounds = [SOUNDS / f'Music/{music}.ogg'] + ([SOUNDS / f'SoundFX/Around/{around}.ogg'] if around else [])
        inputs = [part for i in range(len(scenes)) for part in ('-framerate', str(RATE), '-i', f'{folder}/{i}-%03d.png')]
        inputs += [part for sound in sounds for part in ('-stream_loop', '-1', '-i', sound)]
        heard = ''.join(f'[{len(scenes) + i}:a]' for i in range(len(sounds)))
        steps.append(f'{heard}amix=inputs={len(sounds)}:duration=longest,atrim=0:{length},loudnorm=I=-20,afade=in:d=0.8,afade=out:st={length - 1.5}:d=1.5[sound]')
        out = TARGET / f'{name}.webm'
        subprocess.run(['ffmpeg', '-v', 'error', '-y', *inputs, '-filter_complex', ';'.join(steps), '-map', '[picture]', '-map', '[sound]', '-t', str(length),
                        '-c:v', 'libvpx-vp9', '-crf', '42', '-b:v', '0', '-row-mt', '1', '-c:a', 'libopus', '-b:a', '40k', '-ac', '1', '-ar', '48000',
                        '-fflags', '+bitexact', '-flags', '+bitexact', out], check=True)
    print(f'{name}: {length:.0f} s, {out.stat().st_size // 1024} kB', flush=True)


if __name__ == '__main__':
    TARGET.mkdir(parents=True, exist_ok=True)
    for wanted in sys.argv[1:] or FILMS:
        film(wanted)
