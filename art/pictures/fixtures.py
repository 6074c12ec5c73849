#!/usr/bin/env python3
"""What the bubbles in a level show of the things that can be worked there."""
from sheet import C, Sheet

icons = Sheet('Textures/VUV/Fixtures')
ARROW = f'<path d="{{}}" fill="none" stroke="{C["gold"]}" stroke-width="9" stroke-linecap="round" stroke-linejoin="round"/>'
icons.add('lever', 128, 128,
          f'<path d="M62,92 L90,40" stroke="#9A6B43" stroke-width="12" stroke-linecap="round"/><circle cx="93" cy="34" r="16" fill="{C["coral"]}"/>'
          f'<rect x="26" y="88" width="76" height="24" rx="10" fill="{C["stoneD"]}"/><rect x="40" y="78" width="46" height="18" rx="8" fill="#7A4B2D"/>'
          + ARROW.format('M62,24 Q38,26 28,50 M18,38 L27,53 L42,46'))
SPOKES = ''.join(f'<path d="M64,64 m-46,0 h92" transform="rotate({a} 64 64)"/>' for a in (0, 60, 120))
icons.add('wheel', 128, 128,
          f'<g stroke="#7A4B2D" stroke-width="9" stroke-linecap="round">{SPOKES}</g><circle cx="64" cy="64" r="32" fill="none" stroke="#9A6B43" stroke-width="11"/>'
          f'<circle cx="64" cy="64" r="11" fill="{C["gold"]}"/><circle cx="110" cy="64" r="9" fill="{C["coral"]}"/>')
# A door, and somebody who knocks.
icons.add('knock', 128, 128,
          f'<path d="M26,114 V50 a32,32 0 0 1 64,0 V114 z" fill="#9A6B43"/><path d="M47,108 V24 M69,108 V24" stroke="#7A4B2D" stroke-width="4"/><circle cx="78" cy="72" r="6" fill="{C["gold"]}"/>'
          f'<g fill="none" stroke="{C["coral"]}" stroke-width="8" stroke-linecap="round"><path d="M98,44 q10,12 0,26"/><path d="M111,34 q19,23 0,46"/></g>')
# A ram's horn that calls.
icons.add('horn', 128, 128,
          f'<path d="M22,58 q4,38 42,38 q34,0 34,-52 l-26,-4 q4,34 -14,34 q-22,2 -28,-20 z" fill="{C["parch2"]}" stroke="#9A6B43" stroke-width="5" stroke-linejoin="round"/><ellipse cx="85" cy="42" rx="15" ry="7" fill="#7A4B2D"/>'
          f'<g fill="none" stroke="{C["coral"]}" stroke-width="8" stroke-linecap="round"><path d="M68,25 q17,-12 34,0"/><path d="M60,12 q25,-16 50,0"/></g>')
# Incense, whose smoke goes up.
icons.add('incense', 128, 128,
          f'<path d="M26,76 h76 q-4,34 -38,34 q-34,0 -38,-34 z" fill="{C["goldD"]}"/><path d="M22,68 h84 v12 h-84 z" fill="{C["gold"]}"/><path d="M48,112 h32 l6,8 h-44 z" fill="{C["goldD"]}"/>'
          f'<g fill="none" stroke="{C["plum"]}" stroke-width="8" stroke-linecap="round"><path d="M64,58 q-14,-12 0,-24 t0,-24"/><path d="M42,58 q-9,-9 0,-18" opacity=".7"/><path d="M86,58 q-9,-9 0,-18" opacity=".7"/></g>')
icons.write()
