#!/usr/bin/env python3
"""The House of Lights: its pegs are glass lamps, its launcher a brass horn."""
import math
import random

from people import figure
from scenery import firebug, hill, sky, stars
from sheet import C, Sheet, picture

BRASS, BRASS_D = '#E0A93B', '#A8741F'


def ball(size, radius, colour, dark, halo=''):
    """Glass: one darker side, one light."""
    m = size / 2
    return (f'{halo}<circle cx="{m}" cy="{m}" r="{radius}" fill="{dark}"/><circle cx="{m - 1.5}" cy="{m - 2}" r="{radius - 3.5}" fill="{colour}"/>'
            f'<ellipse cx="{m - radius * .32}" cy="{m - radius * .42}" rx="{radius * .3}" ry="{radius * .19}" fill="#fff" opacity=".75" transform="rotate(-35 {m - radius * .32} {m - radius * .42})"/>')


def glow(name, x, y, r, colour, strength=.9):
    return (f'<defs><radialGradient id="{name}"><stop offset="0" stop-color="{colour}" stop-opacity="{strength}"/><stop offset="1" stop-color="{colour}" '
            f'stop-opacity="0"/></radialGradient></defs><circle cx="{x}" cy="{y}" r="{r}" fill="url(#{name})"/>')


FLAME = 'M0,-17 Q14,-2 9,9 Q4,17 0,17 Q-4,17 -9,9 Q-14,-2 0,-17 z'


def flame(x, y, s=1.0):
    return (f'<g transform="translate({x},{y}) scale({s})"><path d="{FLAME}" fill="#F0705A"/><path d="{FLAME}" fill="{C["gold"]}" transform="translate(0,4) scale(.72)"/>'
            f'<path d="{FLAME}" fill="#FFF3C4" transform="translate(0,8) scale(.38)"/></g>')


def cracks(size, lines):
    return f'<path d="{lines}" transform="translate({size / 2},{size / 2})" fill="none" stroke="#5B4636" stroke-width="3.6" stroke-linecap="round" stroke-linejoin="round"/>'


ONE_CRACK = 'M-4,-33 L2,-18 L-6,-8 L4,4'
TWO_CRACKS = ONE_CRACK + ' M33,6 L19,4 L12,14 L2,10 M-22,24 L-14,14 L-18,4'

pegs = Sheet('Dezod/Pegs/Pegs')
pegs.add('blue', 80, 80, ball(80, 35, '#6E93DC', '#4566AE'))
pegs.add('orange', 120, 120, ball(120, 35, '#FF9B3D', '#DB6E1C', glow('h', 60, 60, 59, '#FFB65C', .8)) + flame(60, 63, .95))
pegs.add('stone', 80, 80, ball(80, 35, '#D6C6B0', '#A38F77'))
pegs.add('stone_cracked', 80, 80, ball(80, 35, '#D6C6B0', '#A38F77') + cracks(80, ONE_CRACK))
pegs.add('stone_broken', 80, 80, ball(80, 35, '#CDBBA3', '#98846C') + cracks(80, TWO_CRACKS))
pegs.add('stud', 64, 64, ball(64, 27, BRASS, BRASS_D))
pegs.add('drum', 104, 104, f'<circle cx="52" cy="52" r="50" fill="{C["plumD"]}"/><circle cx="52" cy="50" r="43" fill="{C["plum"]}"/><circle cx="52" cy="50" r="29" fill="#fff" opacity=".25"/>'
         f'<circle cx="52" cy="50" r="15" fill="{C["gold"]}"/>')
pegs.add('beam', 204, 34, f'<rect width="204" height="34" rx="15" fill="#7A4B2D"/><rect width="204" height="27" rx="13" fill="#A9754A"/>'
         '<rect x="18" y="7" width="70" height="4" rx="2" fill="#fff" opacity=".2"/><rect x="112" y="15" width="64" height="4" rx="2" fill="#7A4B2D" opacity=".4"/>')
web = ''.join(f'<path d="M0,0 L{46 * math.cos(a):.1f},{46 * math.sin(a):.1f}"/>' for a in (i * math.pi / 4 for i in range(8)))
web += ''.join('<path d="' + ' '.join(f'{"M" if not i else "Q%.1f,%.1f " % ((r - 5) * math.cos((i - .5) * math.pi / 4), (r - 5) * math.sin((i - .5) * math.pi / 4))}'
                                      f'{r * math.cos(i * math.pi / 4):.1f},{r * math.sin(i * math.pi / 4):.1f}' for i in range(9)) + '"/>' for r in (15, 28, 41))
pegs.add('web', 104, 104, f'<circle cx="52" cy="52" r="50" fill="#fff" opacity=".12"/><g transform="translate(52,52)" fill="none" stroke="#fff" stroke-width="3" opacity=".9">{web}</g>')
pegs.add('fire', 84, 84, f'<rect x="4" y="4" width="76" height="76" rx="18" fill="#8E2F22"/><rect x="4" y="4" width="76" height="69" rx="17" fill="{C["coralD"]}"/>'
         f'<rect x="12" y="10" width="42" height="9" rx="4" fill="#fff" opacity=".25"/>' + flame(42, 42, 1.35))
clock = (f'<circle cx="60" cy="64" r="52" fill="{C["tealD"]}"/><circle cx="60" cy="61" r="50" fill="{C["teal"]}"/><circle cx="60" cy="61" r="40" fill="{C["parch"]}"/>'
         f'<rect x="52" y="1" width="16" height="13" rx="5" fill="{BRASS}"/>')
pegs.add('bomb', 120, 120, clock)
jar = (f'<path d="M30,28 h44 q14,10 14,30 v22 q0,18 -18,18 h-36 q-18,0 -18,-18 v-22 q0,-20 14,-30 z" fill="#CFE9F5" opacity=".55" stroke="#fff" stroke-width="4"/>'
       f'<rect x="28" y="14" width="48" height="16" rx="6" fill="{BRASS}"/><rect x="28" y="24" width="48" height="6" rx="3" fill="{BRASS_D}"/>')
pegs.add('jar', 104, 104, glow('j', 52, 62, 50, '#FFE58A') + jar + firebug(52, 66, .8))


def mask(damage):
    """A painted wooden mask; it laughs."""
    face = (f'<path d="M12,22 Q65,-8 118,22 Q126,84 65,132 Q4,84 12,22 z" fill="{C["plumD"]}"/><path d="M15,24 Q65,-2 115,24 Q122,80 65,124 Q8,80 15,24 z" fill="#F4DFB8"/>'
            f'<path d="M15,24 Q65,-2 115,24 Q118,38 114,52 Q65,26 16,52 Q12,38 15,24 z" fill="{C["plum"]}"/><circle cx="65" cy="21" r="8" fill="{C["gold"]}"/>'
            f'<path d="M27,62 q14,-17 28,0 q-14,10 -28,0 z M75,62 q14,-17 28,0 q-14,10 -28,0 z" fill="{C["ink"]}"/>'
            f'<path d="M38,84 q27,12 54,0 q-8,24 -27,24 q-19,0 -27,-24 z" fill="{C["coralD"]}"/>'
            f'<circle cx="30" cy="80" r="7" fill="{C["coral"]}" opacity=".5"/><circle cx="100" cy="80" r="7" fill="{C["coral"]}" opacity=".5"/>')
    lines = ['', 'M84,4 L78,24 L90,38 L80,54', 'M84,4 L78,24 L90,38 L80,54 M14,44 L34,50 L30,72 L46,78 M65,122 L60,104 L74,92'][damage]
    return face + f'<path d="{lines}" fill="none" stroke="#5B4636" stroke-width="5" stroke-linecap="round" stroke-linejoin="round"/>'


for number, name in enumerate(('mask', 'mask_cracked', 'mask_broken')):
    pegs.add(name, 130, 134, mask(number))
for name, x in (('mask_left', 0), ('mask_right', 65)):
    pegs.add(name, 66, 134, f'<svg x="0" y="0" width="66" height="134" viewBox="{x} 0 66 134">{mask(2)}</svg>')
pegs.add('gate', 76, 204, f'<ellipse cx="38" cy="102" rx="32" ry="96" fill="none" stroke="#8E2F22" stroke-width="12"/><ellipse cx="38" cy="100" rx="32" ry="94" fill="none" stroke="{C["coral"]}" '
         f'stroke-width="9"/>' + ''.join(flame(38 + 32 * math.cos(a), 100 + 94 * math.sin(a) - 6, .8) for a in (i * math.pi / 5 for i in range(10))))
swirl = ''.join(f'<path d="M0,0 Q{r * .9 * math.cos(a):.1f},{r * .9 * math.sin(a):.1f} {r * math.cos(a + 1.3):.1f},{r * math.sin(a + 1.3):.1f}" stroke="{colour}"/>'
                for r, colour, turn in ((70, '#8FA8E8', 0), (70, '#C7B5F0', .52)) for a in (turn + i * math.pi / 3 for i in range(6)))
pegs.add('well', 160, 160, f'<circle cx="80" cy="80" r="78" fill="#16204A"/><g transform="translate(80,80)" fill="none" stroke-width="7" stroke-linecap="round" opacity=".85">{swirl}</g>'
         + glow('w', 80, 80, 40, '#0B1230', 1))
pegs.add('rail', 84, 40, f'<rect y="2" width="84" height="36" rx="10" fill="{C["tealD"]}"/><rect y="2" width="84" height="29" rx="9" fill="{C["teal"]}"/>'
         '<path d="M30,9 l11,8 -11,8 M46,9 l11,8 -11,8" stroke="#fff" stroke-width="5" fill="none" stroke-linecap="round" stroke-linejoin="round" opacity=".8"/>')
pegs.add('plus_one', 110, 70, f'<g fill="none" stroke-linecap="round" stroke-linejoin="round"><g stroke="{C["ink"]}" stroke-width="22"><path d="M16,36 h28 M30,22 v28"/><path d="M66,24 l14,-11 v46"/></g>'
         f'<g stroke="{C["gold"]}" stroke-width="12"><path d="M16,36 h28 M30,22 v28"/><path d="M66,24 l14,-11 v46"/></g></g>')
pegs.add('spot', 60, 60, '<circle cx="30" cy="30" r="25" fill="#FFE58A" opacity=".22"/><circle cx="30" cy="30" r="23.5" fill="none" stroke="#FFF3C4" stroke-width="3.5" stroke-dasharray="9 5.8"/>')

# The launcher: a wooden stand at the edge of the screen, and the horn that turns on it.
pegs.add('horn', 190, 130, f'<path d="M6,44 h74 Q130,44 176,8 q10,-2 10,8 v98 q0,10 -10,8 Q130,86 80,86 h-74 z" fill="{BRASS_D}"/>'
         f'<path d="M6,42 h74 Q130,42 176,8 q10,-2 10,8 v90 q0,8 -10,6 Q130,78 80,78 h-74 z" fill="{BRASS}"/>'
         f'<path d="M14,50 h66 Q130,50 172,20 v10 Q130,60 80,60 h-66 z" fill="#fff" opacity=".35"/><rect x="66" y="38" width="14" height="50" rx="6" fill="{C["coral"]}"/>'
         f'<rect x="66" y="76" width="14" height="12" rx="6" fill="{C["coralD"]}"/>')
pegs.add('stand', 150, 240, f'<path d="M0,30 Q96,44 112,120 Q96,196 0,210 z" fill="#7A4B2D"/><path d="M0,30 Q92,44 106,116 Q92,188 0,200 z" fill="#A9754A"/>'
         f'<circle cx="34" cy="120" r="44" fill="#7A4B2D"/><circle cx="34" cy="116" r="40" fill="{BRASS}"/><circle cx="34" cy="116" r="14" fill="{BRASS_D}"/>')
pegs.write()

# What tasks look like.
Sheet('Dezod/UI/Sheets/ui_elements0').add(
    'ui_objective_orange_pegs', 128, 128, f'<g transform="translate(64,64) scale(1.5) translate(-60,-60)">{ball(120, 35, "#FF9B3D", "#DB6E1C")}{flame(60, 63, .95)}</g>').add(
    'Dezod_assets_peg_time_bomb', 128, 128, f'<g transform="translate(4,4)">{clock}<path d="M60,61 V34 M60,61 L78,70" stroke="{C["ink"]}" stroke-width="7" stroke-linecap="round"/></g>').add(
    'Dezod_assets_peg_rectangle_fire', 128, 128, f'<g transform="translate(2,2) scale(1.48)"><rect x="4" y="4" width="76" height="76" rx="18" fill="#8E2F22"/>'
    f'<rect x="4" y="4" width="76" height="69" rx="17" fill="{C["coralD"]}"/>{flame(42, 42, 1.35)}</g>').write()
Sheet('Dezod/UI/Sheets/ui_elements1').add('Dezod_assets_masque1', 128, 128, f'<g transform="translate(4,0) scale(.94)">{mask(0)}</g>').write()

# One piece of the aim line; it is drawn again and again.
picture('Dezod/Materials/AimDot', 64, 64, '<circle cx="32" cy="32" r="9" fill="#fff"/>')

# The hall by night: windows on the sleeping city. Lamps burn where the firebug starts, and some people watch it; the pegs' side stays dark.
# It is drawn half as large as it is shown.
W, H = 1240, 560


def window(x, seed, houses=''):
    arch = f'M{x},430 V190 a75,75 0 0 1 150,0 V430 z'
    return (f'<defs><clipPath id="c{seed}"><path d="{arch}"/></clipPath></defs><g clip-path="url(#c{seed})"><rect x="{x}" y="100" width="150" height="340" fill="#31478A"/>'
            f'<g transform="translate({x},110)">{stars(150, 180, 12, seed)}</g><g transform="translate({x},0)">{hill(150, 440, 350, 14, seed, "#28407F", 60)}{houses}{hill(150, 440, 395, 10, seed + 9, "#20356E", 50)}</g></g>'
            f'<path d="{arch}" fill="none" stroke="#3B3470" stroke-width="12"/><rect x="{x - 12}" y="426" width="174" height="13" rx="6" fill="#3B3470"/>')


def lamp(x, y):
    """It hangs from the ceiling."""
    return (glow(f'l{x}', x, y, 150, '#FFB65C', .34) + f'<path d="M{x},0 V{y - 34}" stroke="{BRASS_D}" stroke-width="3"/><path d="M{x - 15},{y - 22} L{x},{y - 40} L{x + 15},{y - 22} z" fill="{BRASS}"/>'
            f'<rect x="{x - 13}" y="{y - 22}" width="26" height="34" rx="7" fill="#FFE0A0"/><rect x="{x - 17}" y="{y + 9}" width="34" height="7" rx="3" fill="{BRASS_D}"/>' + flame(x, y - 4, .62))


def asleep(x, y, width, height, roof):
    """A house of the city, seen through a window by night."""
    return (f'<rect x="{x}" y="{y - height}" width="{width}" height="{height}" fill="#4A5590"/><path d="M{x},{y - height} a{width / 2},{width / 2.4} 0 0 1 {width},0 z" fill="{roof}"/>'
            f'<rect x="{x + width * .38}" y="{y - height * .72}" width="{width * .24}" height="{height * .36}" rx="3" fill="#FFD98A"/>')


VIEWS = (asleep(82, 416, 36, 44, '#3F7C8C'), asleep(30, 408, 40, 48, '#6B4F9E') + asleep(82, 414, 32, 34, '#3F7C8C') + '<circle cx="104" cy="178" r="15" fill="#FFF3C4"/>',
         asleep(24, 416, 34, 40, '#B9473A'), '')
WATCHERS = (figure(346, 520, .46, robe=C['coral'], trim=C['sun'], skin='bronze', hair='black', style='braids', mood='open', pose='cheer')
            + figure(396, 524, .42, robe=C['leaf'], skin='rose', hair='copper')
            + figure(574, 520, .56, robe=C['plum'], skin='honey', hair='grey', style='bun', long_robe=True)
            + figure(626, 524, .4, robe=C['teal'], skin='umber', hair='black', style='curly', mood='open', pose='wave'))
dice = random.Random(4)
bricks = ''.join(f'<rect x="{dice.uniform(0, W):.0f}" y="{dice.uniform(20, H - 90):.0f}" width="{dice.choice([34, 46, 58])}" height="15" rx="6" fill="#fff" opacity=".025"/>' for _ in range(70))
picture('Dezod/Backdrops/HallWall', W, H, sky(W, H, '#221E4C', '#2C2759', '#3A3068') + bricks + ''.join(window(x, n + 3, VIEWS[n]) for n, x in enumerate((120, 395, 670, 945)))
        + f'<rect y="{H - 62}" width="{W}" height="62" fill="#2A2150"/><rect y="{H - 62}" width="{W}" height="7" fill="#463A78"/>'
        + f'<rect width="{W}" height="20" fill="#1B173F"/>' + lamp(332, 172) + lamp(608, 150) + f'<g opacity=".9">{WATCHERS}</g>')
