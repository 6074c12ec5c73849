#!/usr/bin/env python3
"""A pennant for each language, as ImageLocaliser asks for them: no screen shows them yet but the developers' one."""
from sheet import C, picture

WAVE = 'M14,20 q70,-20 140,0 t140,0 v140 q-70,20 -140,0 t-140,0 z'
PENNANTS = {
    'English': f'<rect width="320" height="180" fill="#fff"/><path d="M154,0 v180 M0,90 h320" stroke="{C["coral"]}" stroke-width="34"/>',
    'Welsh': f'<rect width="320" height="90" fill="#fff"/><rect y="90" width="320" height="90" fill="{C["leaf"]}"/>'
             f'<path d="M154,140 c-60,-40 -56,-80 -26,-80 q18,0 26,20 q8,-20 26,-20 c30,0 34,40 -26,80 z" fill="{C["coral"]}"/>',
    'Serbian': f'<rect width="320" height="66" fill="{C["coral"]}"/><rect y="66" width="320" height="48" fill="{C["dusk"]}"/>'
               '<rect y="114" width="320" height="66" fill="#fff"/>',
    'Albanian': f'<rect width="320" height="180" fill="{C["coral"]}"/>'
                f'<path d="M154,50 l14,28 l40,-18 l-14,60 l-40,20 l-40,-20 l-14,-60 l40,18 z" fill="{C["ink"]}"/>',
    'BrazilianPortuguese': f'<rect width="320" height="180" fill="{C["leaf"]}"/><path d="M154,36 l100,54 l-100,54 l-100,-54 z" fill="{C["gold"]}"/>'
                           f'<circle cx="154" cy="90" r="30" fill="{C["dusk"]}"/>',
}
for language, pennant in PENNANTS.items():
    picture(f'Textures/UI/Languages/pennant_{language}', 308, 180,
            f'<clipPath id="wave"><path d="{WAVE}"/></clipPath><g clip-path="url(#wave)">{pennant}</g>'
            f'<path d="{WAVE}" fill="none" stroke="{C["ink"]}" stroke-width="6" stroke-linejoin="round"/>')
