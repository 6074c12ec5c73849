"""Draws sounds: what there is to hear from low to high, and the wave below it."""
import numpy as np
from PIL import Image, ImageDraw

from tone import RATE, decibels

WIDTH, HEIGHT, WAVE = 1500, 360, 70
LOWEST, HIGHEST = 40, 16000


def draw(sound, title):
    mono = sound if sound.ndim == 1 else sound.mean(axis=1)
    window = 4096 if len(mono) > RATE else 1024
    padded = np.concatenate([np.zeros(window // 2), mono, np.zeros(window)])
    rows = np.geomspace(HIGHEST, LOWEST, HEIGHT) * window / RATE
    picture = np.zeros((HEIGHT + WAVE, WIDTH), np.uint8)
    for x in range(WIDTH):
        start = int(x * len(mono) / WIDTH)
        heights = decibels(abs(np.fft.rfft(padded[start:start + window] * np.hanning(window))) * 4 / window)
        picture[:HEIGHT, x] = np.clip((np.interp(rows, np.arange(len(heights)), heights) + 96) * 2.9, 0, 255)
        piece = mono[start:max(start + 1, int((x + 1) * len(mono) / WIDTH))]
        top, bottom = (HEIGHT + WAVE / 2 * (1 - np.clip((piece.max(), piece.min()), -1, 1))).astype(int)
        picture[top:bottom + 1, x] = 200
    image = Image.fromarray(picture)
    pen = ImageDraw.Draw(image)
    for pitch in (100, 200, 500, 1000, 2000, 5000, 10000):
        y = int(HEIGHT * np.log(HIGHEST / pitch) / np.log(HIGHEST / LOWEST))
        pen.line((0, y, 12, y), 255)
        pen.text((16, y - 6), str(pitch), 180)
    pen.text((WIDTH - 420, 4), f"{title}, {len(mono) / RATE:.2f} s", 255)
    return image


def sheet(pictures):
    whole = Image.new("L", (WIDTH, sum(picture.height + 6 for picture in pictures)), 90)
    y = 0
    for picture in pictures:
        whole.paste(picture, (0, y))
        y += picture.height + 6
    return whole
