"""People as every picture shows them: big heads, wide-set eyes, clothes that carry the colour."""
from sheet import C

SKINS = dict(rose='#F0C6A0', sand='#E0A878', honey='#C98A5B', bronze='#A66E46', umber='#8A5A3C', night='#6B4630')
HAIRS = dict(black='#2A1B18', brown='#4A2F22', chestnut='#6B4226', copper='#A8572A', grey='#B9B2AA', white='#EFE8DC')
CHEEK = '#F0705A'


def shade(svg_path, strength=.10):
    """The darker side of a shape."""
    return f'<path d="{svg_path}" fill="#000" opacity="{strength}"/>'


def _back_hair(style, hair):
    return {
        'long': f'<path d="M-62,-8 q-12,74 -4,104 q66,20 132,0 q8,-30 -4,-104 z" fill="{hair}"/>',
        'braids': ''.join(f'<g fill="{hair}"><circle cx="{x}" cy="34" r="15"/><circle cx="{x * 1.05}" cy="58" r="14"/><circle cx="{x * 1.07}" cy="80" r="12"/>'
                          f'</g><circle cx="{x * 1.08}" cy="94" r="8" fill="{C["gold"]}"/>' for x in (-58, 58)),
        'bun': f'<circle cy="-74" r="25" fill="{hair}"/>',
        'curly': ''.join(f'<circle cx="{x}" cy="{y}" r="21" fill="{hair}"/>' for x, y in
                         ((-58, -4), (-60, -30), (-44, -54), (-20, -66), (8, -68), (34, -60), (54, -40), (62, -14), (58, 6))),
    }.get(style, '')


def _front_hair(style, hair):
    if style == 'bald':
        return ''.join(f'<path d="M{side * 60},-22 q{side * 8},22 {side * -2},36 q{side * -10},-14 {side * -8},-38 z" fill="{hair}"/>' for side in (-1, 1))
    if style == 'curly':
        return f'<path d="M-58,-14 q-2,-46 58,-46 q60,0 58,46 q-10,-20 -26,-14 q-16,-16 -34,-2 q-18,-14 -32,2 q-14,-8 -24,14 z" fill="{hair}"/>'
    if style in ('bun', 'braids'):
        return f'<path d="M-60,0 q-6,-64 60,-66 q66,2 60,66 q-8,-36 -60,-44 q-52,8 -60,44 z" fill="{hair}"/>'
    return f'<path d="M-61,2 q-6,-70 61,-72 q67,2 61,72 q-16,-34 -44,-40 q-40,10 -78,40 z" fill="{hair}"/>'


def _cloth(cloth, band):
    """A cloth over hair and shoulders, as worn against the sun; what hangs down the back is drawn behind the body."""
    return (f'<path d="M-70,72 q-26,-156 70,-156 q96,0 70,156 q-12,4 -26,-2 q18,-46 6,-80 q-12,-44 -50,-44 q-38,0 -50,44 q-12,34 6,80 q-14,6 -26,2 z" fill="{cloth}"/>'
            + (f'<path d="M-60,-16 q60,-104 120,0 q-60,-26 -120,0 z" fill="{cloth}"/><path d="M-68,-28 q68,-36 136,0 l-1,15 q-67,-34 -134,0 z" fill="{band}"/>' if band else ''))


def _helmet(crest):
    """A soldier's, with a crest of horsehair."""
    return (f'<path d="M-10,-64 q-2,-44 10,-44 q60,2 74,70 q-8,12 -18,0 q-10,-34 -50,-34 z" fill="{crest}"/>'
            '<path d="M-63,-12 q-4,-60 63,-62 q67,2 63,62 l-2,46 q-12,8 -18,-4 q2,-28 -8,-40 q-35,-10 -70,0 q-10,12 -8,40 q-6,12 -18,4 z" fill="#D8B36A"/>'
            '<path d="M20,-72 q46,10 43,60 l-2,46 q-12,8 -18,-4 q2,-28 -8,-40 q2,-40 -15,-62 z" fill="#000" opacity=".10"/>'
            f'<path d="M-62,-18 q62,-22 124,0 l0,10 q-62,-22 -124,0 z" fill="{C["goldD"]}"/>')


def _beard(beard, hair):
    if beard == 'full':
        return (f'<path d="M-56,4 q0,74 56,82 q56,-8 56,-82 q-10,24 -30,20 q-26,-10 -52,0 q-20,4 -30,-20 z" fill="{hair}"/>')
    if beard == 'short':
        return f'<path d="M-55,8 q6,58 55,59 q49,-1 55,-59 q-14,22 -30,18 q-25,-8 -50,0 q-16,4 -30,-18 z" fill="{hair}"/>'
    return ''


def head_back(hair='brown', style='short', cloth=None, **_):
    """What hangs behind the body."""
    if cloth:
        return f'<path d="M-66,0 q-22,70 -10,106 q76,18 152,0 q12,-36 -10,-106 z" fill="{cloth}"/>' + shade('M-66,0 q-22,70 -10,106 q76,18 152,0 q12,-36 -10,-106 z', .07)
    return _back_hair(style, HAIRS.get(hair, hair))


def head(skin='sand', hair='brown', style='short', beard=None, cloth=None, band=None, mood='smile', blink=False, helmet=None):
    """Centred on the face, 58 in radius."""
    skin, hair, ink = SKINS.get(skin, skin), HAIRS.get(hair, hair), C['ink']
    mouth = {'smile': 'M-14,24 q15,15 30,0', 'open': 'M-15,21 q16,5 32,0 q-2,20 -16,20 q-14,0 -16,-20 z', 'calm': 'M-10,27 q11,7 22,0'}[mood]
    if beard and mood == 'calm':
        lips = f'<path d="M-11,28 q11,-5 22,0" stroke="{skin}" stroke-width="6" fill="none" stroke-linecap="round"/>'
    elif beard and mood != 'open':
        lips = f'<path d="M-17,20 q18,8 36,0 q-4,17 -18,17 q-14,0 -18,-17 z" fill="#fff" stroke="{skin}" stroke-width="5" stroke-linejoin="round"/>'
    elif mood == 'open':
        lips = f'<path d="{mouth}" fill="#fff" stroke="{skin if beard else ink}" stroke-width="4" stroke-linejoin="round"/>'
    else:
        lips = f'<path d="{mouth}" stroke="{ink}" stroke-width="4.5" fill="none" stroke-linecap="round"/>'
    eyes = ''.join(f'<path d="M{x - 8},1 q8,8 16,0" stroke="{ink}" stroke-width="4.5" fill="none" stroke-linecap="round"/>' if blink else
                   f'<ellipse cx="{x}" cy="2" rx="7.5" ry="10" fill="{ink}"/><circle cx="{x + 3}" cy="-2" r="3" fill="#fff"/>' for x in (-20, 22))
    brows = ''.join(f'<path d="M{x - 9},-17 q9,-6 18,0" stroke="{hair}" stroke-width="5" fill="none" stroke-linecap="round"/>' for x in (-20, 22))
    ears = ''.join(f'<circle cx="{x}" cy="6" r="11" fill="{skin}"/>' for x in (-58, 58))
    cheeks = ''.join(f'<circle cx="{x}" cy="18" r="9" fill="{CHEEK}" opacity=".35"/>' for x in (-38, 40))
    return (('' if cloth else ears) + f'<circle r="58" fill="{skin}"/>' + cheeks + _beard(beard, hair) + _front_hair(style, hair) + (_cloth(cloth, band) if cloth else _helmet(helmet) if helmet else '')
            + (brows if beard or style == 'bald' else '') + eyes + lips)


def bust(robe=C['teal'], trim=C['gold'], skin='sand', **face):
    """Head and shoulders, 200 wide and high, standing on the origin."""
    tone = SKINS.get(skin, skin)
    return (f'<g transform="translate(0,-122)">{head_back(**face)}</g>'
            f'<path d="M-84,0 q0,-64 52,-72 q32,12 64,0 q52,8 52,72 z" fill="{robe}"/>' + shade('M32,-72 q52,8 52,72 h-36 q4,-44 -16,-72 z')
            + f'<path d="M-32,-72 q32,50 64,0 l-8,-4 q-24,30 -48,0 z" fill="{trim}"/><rect x="-17" y="-92" width="34" height="34" rx="14" fill="{tone}"/>'
            f'<rect x="-17" y="-84" width="34" height="14" fill="#000" opacity=".10"/><g transform="translate(0,-122)">{head(skin=skin, **face)}</g>')


def figure(x, y, s=1.0, robe=C['teal'], trim=C['gold'], skin='sand', pose='stand', long_robe=False, **face):
    """A whole person standing at a point, 250 high. Poses: stand, run, wave, carry, cheer."""
    tone = SKINS.get(skin, skin)
    step = 24 if pose == 'run' else 6
    left, right = {'stand': (16, -16), 'run': (38, -46), 'wave': (16, -128), 'carry': (-50, 50), 'cheer': (128, -128)}[pose]
    hem = 118 if long_robe else 78
    legs = ''.join(f'<g transform="rotate({side * step} {side * 12} -58)"><rect x="{side * 12 - 10}" y="-58" width="20" height="54" rx="10" fill="{tone}"/>'
                   f'<ellipse cx="{side * 12 + 4}" cy="-4" rx="17" ry="8" fill="#7A4B2D"/></g>' for side in (-1, 1))
    arms = ''.join(f'<g transform="rotate({turn} {side * 28} -122)"><rect x="{side * 29 - 9}" y="-126" width="18" height="{64 if abs(turn) > 90 else 54}" '
                   f'rx="9" fill="{robe}"/><circle cx="{side * 29}" cy="{-56 if abs(turn) > 90 else -70}" r="10" fill="{tone}"/></g>'
                   for side, turn in ((-1, left), (1, right)))
    return (f'<g transform="translate({x},{y}) scale({s})"><ellipse cy="2" rx="46" ry="8" fill="#000" opacity=".16"/>'
            f'<g transform="translate(0,-186)">{head_back(**face)}</g>{legs}'
            f'<path d="M-30,-132 q30,-16 60,0 l14,{hem} q-44,16 -88,0 z" fill="{robe}"/>'
            + shade(f'M10,-138 q14,2 20,6 l14,{hem} q-12,6 -24,8 z') + f'<rect x="-34" y="-94" width="68" height="13" rx="6" fill="{trim}"/>{arms}'
            f'<g transform="translate(0,-186)">{head(skin=skin, **face)}</g></g>')
