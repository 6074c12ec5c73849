#!/usr/bin/env python3
"""Answers to the question of the day, for who can't read yet: what no other sheet has. WorldDefinition/DailyQuestionPictures.json names them."""
from people import head, head_back
from sheet import C, Sheet

SIZE = 192  # drawn on 128
INK = f'stroke="{C["ink"]}" stroke-width="7" fill="none" stroke-linecap="round" stroke-linejoin="round"'
OPEN = f'<ellipse cx="44" cy="56" rx="7" ry="10" fill="{C["ink"]}"/><ellipse cx="84" cy="56" rx="7" ry="10" fill="{C["ink"]}"/>'
CLOSED = f'<path d="M33,55 q11,11 22,0 M73,55 q11,11 22,0" {INK}/>'
LAUGHING = f'<path d="M33,58 q11,-14 22,0 M73,58 q11,-14 22,0" {INK}/>'


def face(eyes, mouth, more='', colour=C['gold'], shade=C['goldD']):
    cheeks = ''.join(f'<circle cx="{x}" cy="76" r="9" fill="{C["coral"]}" opacity=".45"/>' for x in (28, 100))
    return f'<circle cx="64" cy="66" r="58" fill="{shade}"/><circle cx="64" cy="62" r="58" fill="{colour}"/>{cheeks}{eyes}{mouth}{more}'


def zzz():
    return f'<path d="M88,6 h16 l-16,18 h16 M108,30 h14 l-14,15 h14" stroke="{C["dusk"]}" stroke-width="6" fill="none" stroke-linecap="round" stroke-linejoin="round"/>'


def ear():
    """With the sound that comes to it."""
    return ('<path d="M84,14 q34,4 34,42 q0,22 -16,34 q-10,8 -12,20 q-4,16 -22,14 q-20,-2 -20,-24 v-50 q2,-36 36,-36 z" fill="#C98A5B"/>'
            '<path d="M82,10 q34,4 34,42 q0,22 -16,34 q-10,8 -12,20 q-4,16 -22,14 q-20,-2 -20,-24 v-50 q2,-36 36,-36 z" fill="#E0A878"/>'
            '<path d="M64,54 q0,-22 18,-22 q18,0 18,20 q0,14 -12,22 q-10,8 -12,20" stroke="#B57947" stroke-width="8" fill="none" stroke-linecap="round"/>'
            f'<path d="M34,40 q-10,24 0,48 M18,28 q-18,36 0,72" stroke="{C["teal"]}" stroke-width="8" fill="none" stroke-linecap="round"/>')


def bed():
    return (f'<rect x="6" y="26" width="12" height="88" rx="6" fill="{C["rockD"]}"/><rect x="110" y="54" width="12" height="60" rx="6" fill="{C["rockD"]}"/>'
            f'<rect x="12" y="78" width="104" height="22" fill="{C["rock"]}"/><rect x="20" y="50" width="34" height="26" rx="10" fill="#fff"/>'
            f'<path d="M16,78 q0,-8 8,-8 h24 q8,-20 30,-20 h24 q12,0 12,14 v26 h-98 z" fill="{C["dusk"]}"/><path d="M48,70 q8,-20 30,-20 h6 q-20,4 -26,24 v16 h-10 z" fill="#6F8CC8"/>')


def biscuit():
    """Broken in two."""
    half = 'M0,-52 a52,52 0 0 0 0,104 l10,-20 l-14,-18 l14,-20 l-12,-22 z'
    dots = ''.join(f'<circle cx="{x}" cy="{y}" r="6" fill="#7A4B2D"/>' for x, y in ((-28, -16), (-16, 22), (-34, 12)))
    one = f'<path d="{half}" fill="#B9803F" transform="translate(0,4)"/><path d="{half}" fill="#E0A85C"/>{dots}'
    return f'<g transform="translate(56,62) rotate(-8)">{one}</g><g transform="translate(74,66) rotate(172)">{one}</g>'


def hammer():
    return (f'<g transform="rotate(38 64 64)"><rect x="56" y="40" width="16" height="82" rx="8" fill="{C["rockD"]}"/><rect x="56" y="40" width="8" height="82" rx="4" fill="{C["rock"]}"/>'
            '<path d="M30,14 h56 q16,0 20,18 q-10,-4 -20,8 h-56 q-6,0 -6,-6 v-14 q0,-6 6,-6 z" fill="#98A2AE"/><path d="M30,14 h56 q10,0 15,8 h-77 v-2 q0,-6 6,-6 z" fill="#C9D0D8"/></g>')


def speech():
    return (f'<path d="M24,14 h80 q18,0 18,18 v40 q0,18 -18,18 h-46 l-26,26 v-26 h-8 q-18,0 -18,-18 v-40 q0,-18 18,-18 z" fill="{C["tealD"]}"/>'
            f'<path d="M24,10 h80 q18,0 18,18 v40 q0,18 -18,18 h-46 l-26,26 v-26 h-8 q-18,0 -18,-18 v-40 q0,-18 18,-18 z" fill="{C["teal"]}"/>'
            '<path d="M30,36 h68 M30,58 h44" stroke="#fff" stroke-width="10" stroke-linecap="round"/>')


def ball():
    return (f'<circle cx="64" cy="68" r="54" fill="{C["coralD"]}"/><circle cx="64" cy="64" r="54" fill="{C["coral"]}"/><path d="M64,10 q-46,54 0,108 q46,-54 0,-108 z" fill="#fff"/>'
            f'<path d="M64,10 q-16,54 0,108 q16,-54 0,-108 z" fill="{C["teal"]}"/><circle cx="64" cy="14" r="8" fill="{C["sun"]}"/>')


def family():
    def one(x, y, size, **looks):
        return f'<g transform="translate({x},{y}) scale({size})">{head_back(**looks)}{head(**looks)}</g>'

    return (one(40, 44, .5, skin='bronze', hair='black', beard='short') + one(86, 46, .48, skin='honey', hair='brown', style='long')
            + one(62, 92, .46, skin='bronze', hair='black', style='curly', mood='open'))


answers = Sheet('Textures/UI/Answers')
for name, drawn in {
    'happy': face(OPEN, f'<path d="M34,78 q30,34 60,0" {INK}/>'), 'calm': face(CLOSED, f'<path d="M50,86 q14,9 28,0" {INK}/>'),
    'sleepy': face(CLOSED, f'<ellipse cx="64" cy="90" rx="9" ry="11" fill="{C["ink"]}"/>', zzz()),
    'sad': face(OPEN, f'<path d="M44,98 q20,-20 40,0" {INK}/>', f'<path d="M92,70 q-11,16 0,20 q11,-4 0,-20 z" fill="{C["dusk"]}"/>'),
    'laughing': face(LAUGHING, f'<path d="M32,74 h64 q-2,36 -32,36 q-30,0 -32,-36 z" fill="{C["ink"]}"/><path d="M38,74 h52 v9 h-52 z" fill="#fff"/><path d="M46,102 q18,-16 36,0 q-8,8 -18,8 q-10,0 -18,-8 z" fill="{C["coral"]}"/>'),
    'afraid': face(''.join(f'<circle cx="{x}" cy="54" r="15" fill="#fff"/><circle cx="{x}" cy="56" r="6" fill="{C["ink"]}"/>' for x in (42, 86)),
                   f'<path d="M38,94 q9,-10 17,0 q9,10 18,0 q9,-10 17,0" {INK}/>'),
    'eating': face(OPEN, f'<path d="M40,80 q24,26 48,0" {INK}/><path d="M76,92 q4,20 18,14 q10,-6 4,-22 z" fill="{C["coral"]}"/>'),
    'ear': ear(), 'bed': bed(), 'biscuit': biscuit(), 'hammer': hammer(), 'speech': speech(), 'ball': ball(), 'family': family(),
}.items():
    answers.add(name, SIZE, SIZE, f'<g transform="scale({SIZE / 128})">{drawn}</g>')
answers.write()
