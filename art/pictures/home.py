#!/usr/bin/env python3
"""The signs of the rooms in the player's home, and what lies over them."""
from sheet import C, Sheet, icon, picture

signs = Sheet('Textures/UI/Home')
for name, drawn in {'home': 'house-with-garden', 'selfies': 'camera-with-flash', 'talents': 'glowing-star', 'trophies': 'trophy', 'wardrobe': 't-shirt'}.items():
    signs.add(name, 96, 96, icon(drawn, 48, 48, 92))
signs.add('no_photo', 256, 256, icon('camera-with-flash', 128, 128, 246))  # seen from near by
signs.write()

# Darkens the edges of the screen.
picture('Textures/UI/Vignette', 320, 180, f'<defs><radialGradient id="edge" cx=".5" cy=".5" r=".72"><stop offset=".55" stop-color="{C["night"]}" stop-opacity="0"/>'
        f'<stop offset="1" stop-color="{C["night"]}" stop-opacity=".85"/></radialGradient></defs><rect width="320" height="180" fill="url(#edge)"/>')
