#!/usr/bin/env python3
"""The hall of memory: signs for reading aloud, and the paper of its scrolls."""
import random

from sheet import C, Sheet, picture

SPEAKER = '<path d="M14,36 h17 l21,-18 v60 l-21,-18 h-17 z" fill="#fff" stroke="#fff" stroke-width="7" stroke-linejoin="round"/>'
WAVES = '<path d="M64,34 q9,14 0,28 M77,24 q17,24 0,48" fill="none" stroke="#fff" stroke-width="8" stroke-linecap="round"/>'

signs = Sheet('Textures/UI/Hall')
signs.add('read', 96, 96, SPEAKER + WAVES)
signs.add('no_voice', 96, 96, f'<g opacity=".75">{SPEAKER}</g><path d="M66,36 l22,24 M88,36 l-22,24" stroke="#fff" stroke-width="9" stroke-linecap="round"/>')
signs.add('loading', 96, 96, ''.join(f'<circle cx="{22 + 26 * n}" cy="48" r="{9 + n}" fill="#fff" opacity="{.5 + .25 * n}"/>' for n in range(3)))
# Shadows that the rolls throw on the paper beside them.
signs.add('shade', 128, 16, '<defs><linearGradient id="s"><stop offset="0" stop-color="#8A5A34" stop-opacity=".5"/><stop offset=".45" stop-color="#8A5A34" stop-opacity=".14"/>'
          '<stop offset="1" stop-color="#8A5A34" stop-opacity="0"/></linearGradient></defs><rect width="128" height="16" fill="url(#s)"/>')
signs.write()

# It goes on without a seam from right to left.
rows = random.Random(5)
fibres = ''
for _ in range(70):
    x, y, long = rows.uniform(0, 1024), rows.uniform(26, 486), rows.uniform(30, 110)
    path = f'q{long / 2:.0f},{rows.uniform(-7, 7):.0f} {long:.0f},0'
    fibres += ''.join(f'<path d="M{x + shift:.0f},{y:.0f} {path}"/>' for shift in (0, -1024))
EDGE = '<rect y="{}" width="1024" height="{}" fill="{}"/>'
picture('Textures/Hall/Paper', 1024, 512, f'<rect width="1024" height="512" fill="#FFF1D2"/><g fill="none" stroke="#FAE6BF" stroke-width="4" stroke-linecap="round">{fibres}</g>'
        + ''.join(EDGE.format(y, h, c) for y, h, c in ((0, 14, C['edge']), (498, 14, C['edge']), (14, 10, '#F2DDB0'), (488, 10, '#F2DDB0'))))
