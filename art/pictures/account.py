#!/usr/bin/env python3
"""Signs of the settings and of the screens round a player's account."""
from sheet import C, Sheet, icon

OFF = (f'<path d="M20 92 L92 20" stroke="#fff" stroke-width="15" stroke-linecap="round"/>'
       f'<path d="M20 92 L92 20" stroke="{C["coralD"]}" stroke-width="8" stroke-linecap="round"/>')

signs = Sheet('Textures/UI/Account')
for name, picture in [('settings', 'gear'), ('sound_on', 'speaker-high-volume'), ('music_on', 'musical-notes'), ('web', 'globe-showing-europe-africa'), ('cloud', 'cloud'), ('friends', 'handshake'), ('pencil', 'pencil'),
                      ('link', 'link'), ('padlock', 'locked'), ('person', 'bust-in-silhouette'), ('gift', 'wrapped-gift'), ('report', 'triangular-flag')]:
    signs.add(name, 112, 112, icon(picture, 56, 56, 100))
# A white frame, so that it is seen on stone too.
signs.add('door', 112, 112, '<rect x="23" y="4" width="66" height="104" rx="13" fill="#fff"/>' + icon('door', 56, 56, 100))
signs.add('question', 112, 112, icon('white-question-mark', 56, 56, 100).replace('#9b9b9b', '#fff'))
signs.add('sound_off', 112, 112, icon('speaker-low-volume', 56, 56, 100).replace('#b4acbc', '#D9D0DE').replace('#cdc4d6', '#F1EAF4') + OFF)
signs.add('music_off', 112, 112, icon('musical-notes', 56, 56, 100).replace('#402a32', '#F1EAF4') + OFF)
signs.write()
