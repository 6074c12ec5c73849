#!/usr/bin/env python3
"""The theatre's curtain, and the signs on its buttons."""
from sheet import C, Sheet, picture

signs = Sheet('Textures/UI/Theatre')
signs.add('sign_search', 96, 96, '<circle cx="41" cy="41" r="24" fill="none" stroke="#fff" stroke-width="12"/>'
          '<path d="M60,60 L80,80" stroke="#fff" stroke-width="15" stroke-linecap="round"/>')
signs.add('sign_tags', 96, 96, '<path d="M14,20 h34 l36,36 q5,5 0,10 l-20,20 q-5,5 -10,0 l-40,-38 z" fill="#fff" stroke="#fff" stroke-width="6" stroke-linejoin="round"/>'
          f'<circle cx="33" cy="37" r="8" fill="{C["tealD"]}"/>')
signs.add('tag_on', 72, 72, f'<circle cx="36" cy="36" r="33" fill="{C["teal"]}"/>'
          '<path d="M20,37 l11,11 l21,-23" fill="none" stroke="#fff" stroke-width="9" stroke-linecap="round" stroke-linejoin="round"/>')
signs.add('tag_off', 72, 72, f'<circle cx="36" cy="36" r="30" fill="#fff" stroke="{C["edge"]}" stroke-width="6"/>')
signs.write()

# Closed, in folds, with a golden hem: stretched over the whole screen.
WIDTH, HEIGHT, FOLDS = 960, 540, 16
FOLD = WIDTH / FOLDS
svg = f'<rect width="{WIDTH}" height="{HEIGHT}" fill="#C9493F"/>'
for i in range(FOLDS):
    x = i * FOLD
    svg += (f'<path d="M{x},0 h{FOLD * .55} q{FOLD * .12},260 {-FOLD * .04},{HEIGHT} h{-FOLD * .55} q{FOLD * .1},-260 {FOLD * .04},{-HEIGHT} z" fill="{C["coral"]}" opacity=".75"/>'
            f'<path d="M{x + FOLD * .8},0 h{FOLD * .2} v{HEIGHT} h{-FOLD * .2} z" fill="#8E2F30" opacity=".55"/>')
svg += f'<path d="M{WIDTH / 2},0 v{HEIGHT}" stroke="#7A2629" stroke-width="5"/>'
hem = HEIGHT - 26
svg += f'<rect y="{hem}" width="{WIDTH}" height="26" fill="{C["goldD"]}"/><rect y="{hem}" width="{WIDTH}" height="9" fill="{C["gold"]}"/>'
svg += ''.join(f'<path d="M{x},{hem + 9} v17" stroke="{C["gold"]}" stroke-width="4"/>' for x in range(6, WIDTH, 12))
# What hangs above it.
SWAGS = 6
for i in range(SWAGS):
    x, w = i * WIDTH / SWAGS, WIDTH / SWAGS
    svg += (f'<path d="M{x},0 h{w} v34 q{-w / 2},74 {-w},0 z" fill="{"#D9564A" if i % 2 else "#E2614F"}"/>'
            f'<path d="M{x},34 q{w / 2},74 {w},0" fill="none" stroke="{C["gold"]}" stroke-width="7"/>')
svg += ''.join(f'<circle cx="{i * WIDTH / SWAGS}" cy="34" r="11" fill="{C["gold"]}"/><path d="M{i * WIDTH / SWAGS - 7},44 h14 l5,34 h-24 z" fill="{C["goldD"]}"/>' for i in range(SWAGS + 1))
picture('Textures/UI/TheatreCurtain', WIDTH, HEIGHT, svg)
