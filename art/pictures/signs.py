#!/usr/bin/env python3
"""Signs on buttons that came after the kit's."""
from sheet import C, Sheet

signs = Sheet('Textures/UI/Signs')
# The lanterns at which a story's player stands up again.
signs.add('lantern', 96, 96, '<path d="M36,20 q12,-18 24,0" fill="none" stroke="#fff" stroke-width="7" stroke-linecap="round"/>'
          '<path d="M24,34 L48,17 L72,34 z" fill="#fff" stroke="#fff" stroke-width="7" stroke-linejoin="round"/>'
          f'<path d="M29,40 h38 v36 h-38 z" fill="{C["sun"]}" stroke="#fff" stroke-width="7"/>'
          f'<path d="M48,45 q14,17 7,25 q-7,7 -14,0 q-7,-8 7,-25 z" fill="{C["coral"]}"/><rect x="20" y="76" width="56" height="12" rx="6" fill="#fff"/>')
signs.write()
