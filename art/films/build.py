#!/usr/bin/env python3
"""Makes the films of the theatre, one for each story of the hall: ./build.py [NAME…] writes them into assets/Films.

The game itself takes the pictures, so build it first (ninja -C build lamplight). What is taken stays in build/films: after a change only
the changed shots are taken anew. With --look, it only draws a sheet of some pictures of each shot; with --titles, a film gets only its
titles anew, and keeps its pictures and sounds.

Needs the Debian packages ffmpeg, python3-numpy, python3-pil and python3-fonttools.
"""
import argparse
import hashlib
import importlib
import json
import os
import re
import signal
import subprocess
import wave
from concurrent.futures import ProcessPoolExecutor
from pathlib import Path

import numpy as np
from fontTools import subset
from PIL import Image, ImageDraw

import sound
import stage
from stage import ROOT

GAME, WORK, TARGET = ROOT / 'build/lamplight', ROOT / 'build/films', ROOT / 'assets/Films'
READINGS = ROOT / 'assets/Audio/Readings'
WIDTH, HEIGHT, RATE = 960, 540, 24
TITLE, END = 4.5, 3.5  # seconds before the reader begins, and after the last word
QUALITY = 29  # the smaller the better
FONTS = [ROOT / 'assets/Fonts/Baloo2.ttf', ROOT / 'assets/Fonts/Andika.ttf']  # of the film's name and of the readers' words
LETTERS = 84  # of a title, on two lines
LANGUAGES = {'English': 'en', 'BrazilianPortuguese': 'pt'}  # that are read
SILENT = '-x-silent'  # behind the code of such a language: the titles for who hears nothing
ALL = [file.stem.removeprefix('story_') for file in sorted(Path(__file__).parent.glob('story_*.py'))]


CODES = {'English': 'en', 'Welsh': 'cy', 'Serbian': 'sr', 'Albanian': 'sq', 'BrazilianPortuguese': 'pt'}


def content(path):
    return json.loads((ROOT / path).read_text(encoding='utf-8-sig'))


def about(name):
    """What the theatre's list says of a film, in all languages; a film is called like its story."""
    script, story = importlib.import_module(f'story_{name}'), content(f'assets/Texts/WorldDefinition/VUV/{name}_vuv_Descriptor.json')
    title, description = ({code: story[part][language] for language, code in CODES.items()} for part in ('Name', 'Description'))
    return {'id': name, 'tags': script.TOPICS, 'title': title, 'description': getattr(script, 'ABOUT', description)}


def write_list():
    """Of the films that are there, in the order of the stories."""
    stories = [story.removesuffix('_vuv') for story in content('assets/WorldDefinition/VUVList.json')['Items']]
    films = [about(name) for name in stories if name in ALL and (TARGET / f'{name}.mkv').exists()]
    words = content('art/films/topics.json')
    words['tags'] = {topic: names for topic, names in words['tags'].items() if any(topic in film['tags'] for film in films)}
    (TARGET / 'films.json').write_text(json.dumps({**words, 'films': films}, ensure_ascii=False, indent=1) + '\n', encoding='utf-8')


def clock(seconds):
    """As titles have it."""
    minutes, hundredths = divmod(round(seconds * 100), 6000)
    return f'0:{minutes:02}:{hundredths / 100:05.2f}'


def portions(text):
    """What is read at once: parted near the middle until it fits, where a sentence ends, or at least a part of it."""
    if len(text) <= LETTERS:
        return [text]

    def cost(gap):
        before = text[:gap].rstrip('”“"')[-1]
        return abs(gap - len(text) / 2) + (0 if before in '.!?' else 10 if before in ',;:' else 30)

    gap = min((place for place, letter in enumerate(text) if letter == ' '), key=cost)
    return portions(text[:gap]) + portions(text[gap + 1:])


def add(film, kind, tracks, rest):
    """Sounds (a) or titles (s), by their language. Who speaks another one gets the first."""
    command = ['ffmpeg', '-v', 'error', '-y', '-i', film, *(part for file in tracks.values() for part in ('-i', file)), '-map', '0:v', '-map', '0:a?']
    for number, code in enumerate(tracks):
        command += ['-map', str(number + 1), f'-metadata:s:{kind}:{number}', f'language={code}', f'-disposition:{kind}:{number}', '0' if number else 'default']
    subprocess.run([*command, '-c', 'copy', '-fflags', '+bitexact', '-flags', '+bitexact', *rest], check=True)


class Film:
    def __init__(self, name):
        self.name = name
        self.script = importlib.import_module(f'story_{name}')
        self.shots = self.script.SHOTS
        self.work = WORK / name
        for folder in ('Scenes', 'pictures'):
            (self.work / folder).mkdir(parents=True, exist_ok=True)
        for file, content in stage.HOLDING.items():
            (self.work / file).write_text(json.dumps(content))
        self.plan()

    def plan(self):
        """When each paragraph begins, in every language at once, and with that each shot."""
        story = f'{self.name}_main_text'
        self.words = {language: sound.spoken(READINGS, story, language) for language in LANGUAGES}
        texts, now = [], TITLE
        for page in sound.pages(story, 'English'):
            for text in page:
                longest = max(len(words[len(texts)]) for words in self.words.values()) / sound.RATE
                texts.append((now, longest, text))
                now += longest + (sound.PAGE if text is page[-1] else sound.BREATH)
        self.length = now - sound.PAGE + END
        self.paragraphs = [begin for begin, _, _ in texts]
        self.times, line, column = [0.0], 0, 0
        for shot in self.shots[1:]:
            while line < len(texts) and (at := texts[line][2].find(shot.words, column)) < 0:
                line, column = line + 1, 0
            if line == len(texts):
                raise SystemExit(f'{self.name}: nobody reads "{shot.words}" there')
            begin, long, text = texts[line]
            column = at + 1
            self.times.append(begin + long * at / len(text) - 0.25)
        self.times = [round(time * RATE) / RATE for time in self.times]
        self.length = round(self.length * RATE) / RATE
        self.seconds = [after - time for time, after in zip(self.times, self.times[1:] + [self.length])]

    # --- Pictures ---

    def play(self, lines):
        script = self.work / 'film.play'
        script.write_text('\n'.join(lines + ['quit']) + '\n')
        done = subprocess.run([GAME, '--scene', 'language', '--assets', self.work, '--script', script, '--data', self.work / 'data', '--pictures', self.work / 'pictures',
                               '--size', f'{WIDTH}x{HEIGHT}'], capture_output=True, text=True)
        for line in done.stderr.splitlines():
            if line.startswith(('error', 'warning')):
                print(f'  {self.name}: {line}', flush=True)
        if done.returncode:
            raise SystemExit(f'{self.name}: the game stopped\n{done.stdout[-2000:]}')

    def stages(self):
        """Writes the scenes; tells the lines that prepare each."""
        for number, shot in enumerate(self.shots):
            scene, before = stage.scene(shot)
            name = f'film_{self.name}_{number:02}'
            text = json.dumps(scene, indent=1)
            (self.work / f'Scenes/{name}.scene').write_text(text)
            lines = [f'scene {name}', 'step 0.5', 'cutscene Acts'] + ([f'step {before:.3f}'] if before else [])
            yield number, shot, lines, text

    def look(self, wanted=None, parts=(0.04, 0.5, 0.96)):
        """A sheet with some pictures of each shot."""
        lines, names = [], []
        for number, shot, prepare, _ in self.stages():
            if wanted and number not in wanted:
                continue
            lines += prepare
            camera, past = np.array(shot.camera[:2] + shot.camera[-2:], float), 0.0
            for part in parts:
                time = self.seconds[number] * part
                eye, at = camera[:2] + (camera[2:] - camera[:2]) * part
                lines += [f'step {max(time - past, 0):.3f}', f'film {number:02}-{part} 0.0417 {",".join(f"{v:.3f}" for v in eye)} {",".join(f"{v:.3f}" for v in at)}']
                past = time
                names.append((number, f'{number:02}-{part}'))
        self.play(lines)
        small, wide = (WIDTH // 3, HEIGHT // 3), len(parts) * 2
        rows = -(-len(names) // wide)
        sheet = Image.new('RGB', (small[0] * wide, (small[1] + 16) * rows))
        pen = ImageDraw.Draw(sheet)
        for i, (number, name) in enumerate(names):
            picture = Image.frombytes('RGBA', (WIDTH, HEIGHT), (self.work / f'pictures/{name}').read_bytes()[:WIDTH * HEIGHT * 4]).convert('RGB').transpose(Image.FLIP_TOP_BOTTOM)
            x, y = i % wide * small[0], i // wide * (small[1] + 16)
            sheet.paste(picture.resize(small), (x, y + 16))
            if i % len(parts) == 0:
                pen.text((x + 2, y + 2), f'{number}  {self.times[number]:.1f} s, {self.seconds[number]:.1f} s long: {ascii(self.shots[number].words)}', fill='white')
        sheet.save(self.work / 'look.png')
        print(self.work / 'look.png', flush=True)

    def take(self):
        """The pictures of each shot, as a file that loses nothing."""
        lines, takes, pipes = [], [], []
        for number, shot, prepare, text in self.stages():
            after = self.shots[number + 1].fade if number + 1 < len(self.shots) else 0
            seconds = self.seconds[number] + after
            camera = ' '.join(','.join(f'{value:.3f}' for value in place) for place in shot.camera)
            key = hashlib.sha256(f'{text} {seconds:.3f} {camera}'.encode()).hexdigest()[:16]
            takes.append(self.work / f'{key}.mkv')
            if takes[-1].exists():
                continue
            pipe = self.work / f'pictures/{key}'
            pipe.unlink(missing_ok=True)
            os.mkfifo(pipe)
            pipes.append((pipe, takes[-1]))
            lines += prepare + [f'film {key} {seconds:.3f} {camera}']
        if not pipes:
            return takes
        record = (f'ffmpeg -v error -y -f rawvideo -pix_fmt rgba -s {WIDTH}x{HEIGHT} -r {RATE} -i "$0" -vf vflip -c:v libx264 -preset ultrafast -qp 0 -pix_fmt yuv420p -threads 1 '
                  '-f matroska "$1.part" && mv "$1.part" "$1" && rm "$0"')
        recorders = [subprocess.Popen(['sh', '-c', record, pipe, file], stdin=subprocess.DEVNULL, start_new_session=True) for pipe, file in pipes]
        try:
            self.play(lines)
            if any([recorder.wait() for recorder in recorders]):
                raise SystemExit(f'{self.name}: a shot could not be kept')
        finally:
            for recorder in recorders:
                if recorder.poll() is None:
                    os.killpg(recorder.pid, signal.SIGKILL)  # one that waits for its first picture hears nothing else
        return takes

    def pictures(self, takes):
        """All of them in turn, faded into each other."""
        size, black = WIDTH * HEIGHT * 3 // 2, np.full(WIDTH * HEIGHT * 3 // 2, 128.0)
        black[:WIDTH * HEIGHT] = 16
        left, total, now = [], round(self.length * RATE), 0
        for take, shot, seconds in zip(takes, self.shots, self.seconds):
            reader = subprocess.Popen(['ffmpeg', '-v', 'error', '-i', take, '-f', 'rawvideo', '-pix_fmt', 'yuv420p', '-'], stdout=subprocess.PIPE)
            frames, count = iter(lambda: reader.stdout.read(size), b''), round(seconds * RATE)
            for i, frame in enumerate(frames):
                if i >= count:
                    left.append(frame)
                    continue
                light = min(1, now / RATE / 0.8, (total - now) / RATE / 1.6)
                if left or light < 1:
                    picture = np.frombuffer(frame, np.uint8).astype(float)
                    if left:
                        part = (i + 1) / (round(shot.fade * RATE) + 1)
                        picture = picture * part + np.frombuffer(left.pop(0), np.uint8) * (1 - part)
                    frame = (black + (picture - black) * light).astype(np.uint8).tobytes()
                yield frame
                now += 1
            if reader.wait() or i + 1 < count:
                take.unlink()
                raise SystemExit(f'{self.name}: "{shot.words}" has to be taken once more')

    # --- Sound, titles, and all of it together ---

    def soundtrack(self, language):
        words = list(zip(self.paragraphs, self.words[language])) if language else []
        effects = [(time + seconds, path, loudness) for time, shot in zip(self.times, self.shots) for seconds, path, loudness in shot.sounds]
        waves = sound.mix(self.length, words, self.script.MUSIC, self.script.AROUND, effects)
        file = self.work / f'{language or "Music"}.wav'
        with wave.open(str(file), 'wb') as out:
            out.setparams((2, 2, sound.RATE, 0, 'NONE', ''))
            out.writeframes((waves * 32000).astype('<i2').tobytes())
        return file

    def letters(self, font_file, text):
        """The game's font, of which only these letters come along."""
        options = subset.Options()
        font = subset.load_font(font_file, options)
        few = subset.Subsetter(options)
        few.populate(text=text)
        few.subset(font)
        subset.save_font(font, self.work / font_file.name, options)
        return self.work / font_file.name

    def told(self, language):
        """The readers' words in any language: from when to when each title is seen."""
        texts = [text for page in sound.pages(f'{self.name}_main_text', language) for text in page]
        for now, after, text in zip(self.paragraphs, self.paragraphs[1:] + [self.length - END / 2], texts, strict=True):
            parts = portions(re.sub(r'(?<=[!?])\.$', '', text))  # a heading is read with a full stop
            pace = (after - now) / sum(map(len, parts))
            for part in parts:
                yield now, now + pace * len(part) - 0.1, part
                now += pace * len(part)

    def titles(self):
        """Shown by the film's player, so that each child can read them: the film's name, and what is told where nobody reads it aloud."""
        names = about(self.name)['title']
        tracks = {code: self.track(code, names[code], [] if language in LANGUAGES else self.told(language)) for language, code in CODES.items()}
        return tracks | {code + SILENT: self.track(code + SILENT, names[code], self.told(language)) for language, code in LANGUAGES.items()}

    def track(self, code, name, words):
        words = ''.join(f'Dialogue: 0,{clock(begin)},{clock(end)},Words,,0,0,0,,{text}\n' for begin, end, text in words)
        file = self.work / f'{code}.ass'
        file.write_text(f"""[Script Info]
ScriptType: v4.00+
PlayResX: {WIDTH}
PlayResY: {HEIGHT}

[V4+ Styles]
Format: Name, Fontname, Fontsize, PrimaryColour, SecondaryColour, OutlineColour, BackColour, Bold, Italic, Underline, StrikeOut, ScaleX, ScaleY, Spacing, Angle, BorderStyle, Outline, Shadow, Alignment, MarginL, MarginR, MarginV, Encoding
Style: Title,Baloo 2,78,&H00FFFFFF,&H00FFFFFF,&H00403028,&H90403028,1,0,0,0,100,100,1,0,1,4,2,8,60,60,64,1
Style: Words,Andika,44,&H00FFFFFF,&H00FFFFFF,&H00403028,&H90403028,0,0,0,0,100,100,0,0,1,3,1,2,60,60,24,1

[Events]
Format: Layer, Start, End, Style, Name, MarginL, MarginR, MarginV, Effect, Text
Dialogue: 0,{clock(0.7)},{clock(TITLE - 0.2)},Title,,0,0,0,,{{\\fad(700,600)}}{name}
{words}""", encoding='utf-8')
        return file

    def encoded(self):
        """All pictures as one track."""
        takes = self.take()
        key = hashlib.sha256(json.dumps([QUALITY, self.seconds, [take.name for take in takes], [shot.fade for shot in self.shots]]).encode()).hexdigest()[:16]
        file = self.work / f'{key}.film'
        if file.exists():
            return file
        encoder = subprocess.Popen(['ffmpeg', '-v', 'error', '-y', '-f', 'rawvideo', '-pix_fmt', 'yuv420p', '-s', f'{WIDTH}x{HEIGHT}', '-r', str(RATE), '-i', '-', '-c:v', 'libx264', '-preset', 'medium',
                                    '-tune', 'animation', '-crf', str(QUALITY), '-g', str(RATE * 5), '-f', 'matroska', file.with_suffix('.part')], stdin=subprocess.PIPE)
        for frame in self.pictures(takes):
            encoder.stdin.write(frame)
        encoder.stdin.close()
        if encoder.wait():
            raise SystemExit(f'{self.name}: the pictures could not be written')
        return file.with_suffix('.part').rename(file)

    def make(self):
        sounds = {'zxx': self.soundtrack(None)} | {code: self.soundtrack(language) for language, code in LANGUAGES.items()}
        told = self.work / 'told.mkv'
        add(self.encoded(), 'a', sounds, ['-c:a', 'libopus', '-b:a', '44k', told])
        file = self.add_titles(told)
        cover = ['ffmpeg', '-v', 'error', '-y', '-ss', f'{self.times[self.script.COVER] + 1.5:.2f}', '-i', file, '-frames:v', '1', '-q:v', '4', file.with_suffix('.jpg')]
        subprocess.run(cover, check=True)

    def add_titles(self, film):
        """In place of those that it has."""
        titles = self.titles()
        letters = ''.join(track.read_text() for track in titles.values())
        fonts = [part for font in FONTS for part in ('-attach', self.letters(font, letters))]
        titled, file = self.work / 'titled.mkv', TARGET / f'{self.name}.mkv'
        add(film, 's', titles, [*fonts, '-metadata:s:t', 'mimetype=font/ttf', titled])
        titled.replace(file)
        print(f'{self.name}: {self.length:.0f} s, {file.stat().st_size // 1024} kB', flush=True)
        return file


def film(name):
    Film(name).make()


def titles(name):
    Film(name).add_titles(TARGET / f'{name}.mkv')


if __name__ == '__main__':
    options = argparse.ArgumentParser(description=__doc__.split('\n\n')[0])
    options.add_argument('names', nargs='*', metavar='NAME', help=', '.join(ALL))
    options.add_argument('--look', action='store_true', help='only a sheet of some pictures')
    options.add_argument('--titles', action='store_true', help='only the titles')
    options.add_argument('--shots', type=int, nargs='*', help='of these')
    chosen = options.parse_args()
    if chosen.look:
        for wanted in chosen.names or ALL:
            Film(wanted).look(chosen.shots)
    else:
        wanted = chosen.names or ALL
        with ProcessPoolExecutor(min(len(wanted), max(1, os.cpu_count() // 2))) as hands:
            list(hands.map(titles if chosen.titles else film, wanted))
        write_list()
