#!/usr/bin/env python3
"""Small pictures of the stories' screens: what there is to find, and what is still locked."""
from sheet import C, Sheet

stories = Sheet('Textures/UI/Stories')
ORB = (f'<defs><radialGradient id="o" cx=".38" cy=".32" r=".8"><stop offset="0" stop-color="#FFF3C9"/><stop offset=".35" stop-color="#FFD257"/>'
       f'<stop offset="1" stop-color="{C["goldD"]}"/></radialGradient></defs><circle cx="56" cy="56" r="55" fill="#FFE58A" opacity=".35"/>'
       '<circle cx="56" cy="56" r="38" fill="url(#o)"/><ellipse cx="44" cy="40" rx="9" ry="6" fill="#fff" opacity=".9" transform="rotate(-35 44 40)"/>')
GOAL = (f'<rect x="28" y="12" width="10" height="92" rx="5" fill="{C["stoneD"]}"/><circle cx="33" cy="12" r="9" fill="{C["gold"]}"/>'
        f'<path d="M38,20 q18,-10 34,0 t28,0 v44 q-14,10 -30,0 t-32,0 z" fill="{C["coral"]}"/>'
        '<path d="M69,26 l4.6,9.4 10.4,1.4 -7.6,7.2 1.9,10.3 -9.3,-5 -9.3,5 1.9,-10.3 -7.6,-7.2 10.4,-1.4 z" fill="#fff"/>')
for name, svg in [('orb', ORB), ('goal', GOAL)]:
    stories.add(name, 112, 112, svg)
    stories.add(name + '_large', 224, 224, f'<g transform="scale(2)">{svg}</g>')
stories.add('lock', 160, 160, f'<path d="M50,76 v-22 a30,30 0 0 1 60,0 v22" fill="none" stroke="{C["parch"]}" stroke-width="16"/>'
            f'<rect x="30" y="72" width="100" height="76" rx="20" fill="{C["goldD"]}"/><rect x="30" y="68" width="100" height="74" rx="20" fill="{C["gold"]}"/>'
            f'<circle cx="80" cy="98" r="12" fill="{C["ink"]}"/><rect x="75" y="100" width="10" height="24" rx="5" fill="{C["ink"]}"/>')
stories.add('again', 96, 96, '<path d="M74,40 a29,29 0 1 0 2,18" fill="none" stroke="#fff" stroke-width="13" stroke-linecap="round"/>'
            '<path d="M78,16 v28 h-28 z" fill="#fff" stroke="#fff" stroke-width="6" stroke-linejoin="round"/>')
# Where the player is celebrated: two round steps of stone with a golden edge.
stories.add('podium', 660, 240, f'<path d="M0,120 v50 a330,66 0 0 0 660,0 v-50 z" fill="{C["stoneD"]}"/><ellipse cx="330" cy="120" rx="330" ry="66" fill="{C["parch2"]}"/>'
            f'<path d="M70,62 v50 a260,50 0 0 0 520,0 v-50 z" fill="{C["goldD"]}"/><path d="M70,62 v34 a260,50 0 0 0 520,0 v-34 z" fill="{C["gold"]}"/>'
            f'<ellipse cx="330" cy="62" rx="260" ry="50" fill="{C["parch"]}"/>')
# The way back to the city.
stories.add('city', 96, 96, '<path d="M20,46 a28,26 0 0 1 56,0 z M20,52 h56 v30 h-18 v-12 a10,10 0 0 0 -20,0 v12 h-18 z" fill="#fff"/><circle cx="48" cy="15" r="6" fill="#fff"/>')
stories.write()
