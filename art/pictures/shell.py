#!/usr/bin/env python3
"""Signs of the screens where players are chosen, and the pictures that players choose for their profile."""
from sheet import C, Sheet, icon

signs = Sheet('Textures/UI/Shell')
for name, picture in [('key', 'key'), ('bin', 'wastebasket'), ('stories', 'scroll')]:
    signs.add(name, 112, 112, icon(picture, 56, 56, 108))
signs.add('parents', 112, 112, icon('man-medium', 38, 52, 76) + icon('woman-medium', 76, 62, 72))
signs.write()

stickers = Sheet('Textures/UI/ProfileStickers')
PICTURES = [('ewe', 'leaf'), ('lion', 'sun'), ('dove', 'dusk'), ('tropical-fish', 'teal'), ('camel', 'dawn'), ('whale', 'sun'), ('butterfly', 'plum'),
            ('owl', 'leaf'), ('hedgehog', 'gold'), ('rainbow', 'parch2'), ('sailboat', 'teal'), ('fox', 'dusk')]
for number, (picture, colour) in enumerate(PICTURES):
    stickers.add(f'sticker_{number}', 160, 160, f'<circle cx="80" cy="80" r="80" fill="#fff"/><circle cx="80" cy="80" r="72" fill="{C[colour]}"/>'
                 + icon(picture, 80, 80, 108))
stickers.write()
