#!/usr/bin/env python3
"""What the bubbles in a level show of doors to knock at and to close, and of roofs to open."""
from sheet import C, Sheet

deeds = Sheet('Textures/VUV/Deeds')
HAND = ('<path d="{0}" fill="#F4C9A0" stroke="#D99A6C" stroke-width="4" stroke-linejoin="round"/>')
FIST = HAND.format('M34,62 q-4,-22 16,-24 q4,-10 16,-6 q10,-6 18,2 q14,-2 14,14 v26 q0,22 -24,22 h-16 q-20,0 -24,-34 z') + (
    '<path d="M52,40 v18 M68,34 v22 M84,38 v18 M40,66 q14,8 26,-2" fill="none" stroke="#D99A6C" stroke-width="4" stroke-linecap="round"/>')
RAYS = f'<path d="M14,30 L24,40 M38,12 L42,26 M8,58 L22,60" stroke="{C["gold"]}" stroke-width="9" stroke-linecap="round"/>'
deeds.add('knock', 128, 128, FIST + RAYS)
deeds.add('open', 128, 128, '<rect x="10" y="84" width="42" height="18" rx="5" fill="#9A6B43"/><rect x="76" y="84" width="42" height="18" rx="5" fill="#9A6B43"/>'
          f'<rect x="46" y="34" width="44" height="17" rx="5" fill="#B98252" transform="rotate(-24 68 42)"/><path d="M64,118 V66 M48,80 L64,62 L80,80" fill="none" stroke="{C["gold"]}" stroke-width="10" stroke-linecap="round" stroke-linejoin="round"/>')
deeds.add('close', 128, 128, f'<path d="M30,112 V52 a34,34 0 0 1 68,0 V112 z" fill="#7A4B2D"/><path d="M40,112 V54 a24,24 0 0 1 48,0 V112 z" fill="#B98252"/><path d="M64,32 V112" stroke="#7A4B2D" stroke-width="5"/>'
          f'<circle cx="76" cy="78" r="6" fill="{C["gold"]}"/>')
deeds.write()
