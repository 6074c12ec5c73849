#!/usr/bin/env python3
"""Easter: the garden at dawn, and the road to Emmaus."""
from illustrations import CHAPTER, JESUS, STORY, card
from people import figure
from scenery import hill, house, light, palm, sky, sun
from sheet import C
from timeline import MARY, angel

CLEOPAS = dict(skin='honey', hair='black', beard='full', cloth=C['parch'], robe=C['leafD'], long_robe=True)
FRIEND = dict(skin='umber', hair='black', style='curly', robe=C['dusk'], trim=C['parch'], long_robe=True)
ROCK, ROCK_LIGHT, INSIDE = '#B8A08A', '#D2BEA8', '#5A4638'


def cypress(x, y, s):
    return f'<g transform="translate({x},{y}) scale({s})"><rect x="-6" y="-30" width="12" height="30" fill="#7A4B2D"/><path d="M0,-250 q44,110 34,190 q-34,34 -68,0 q-10,-80 34,-190 z" fill="#4F8F58"/><path d="M0,-250 q44,110 34,190 q-16,18 -30,16 q20,-90 -4,-206 z" fill="#000" opacity=".1"/></g>'


def lily(x, y, s, colour):
    petals = ''.join(f'<ellipse cy="-15" rx="9" ry="14" fill="{colour}" transform="rotate({turn})"/>' for turn in range(0, 360, 60))
    return f'<g transform="translate({x},{y}) scale({s})"><path d="M0,0 q4,-30 0,-62" stroke="{C["leafD"]}" stroke-width="6" fill="none"/><path d="M1,-18 q26,-22 34,-8 q-14,16 -34,8 z" fill="{C["leaf"]}"/><g transform="translate(0,-66)">{petals}<circle r="8" fill="{C["gold"]}"/></g></g>'


def tomb(x, y, s):
    """The stone beside it has been rolled away."""
    return (f'<g transform="translate({x},{y}) scale({s})"><path d="M-190,0 q-24,-130 60,-176 q60,-70 150,-30 q110,20 130,110 q40,50 24,96 z" fill="{ROCK}"/><path d="M-62,0 v-86 a62,62 0 0 1 124,0 v86 z" fill="{INSIDE}"/>'
            f'<path d="M-46,0 v-80 a46,46 0 0 1 92,0 v80 z" fill="#FFD98A" opacity=".75"/><rect x="-44" y="-24" width="88" height="24" rx="5" fill="{ROCK_LIGHT}"/><rect x="-34" y="-36" width="40" height="13" rx="6" fill="#fff"/>'
            f'<circle cx="118" cy="-62" r="64" fill="{ROCK_LIGHT}"/><circle cx="118" cy="-62" r="48" fill="{ROCK}" opacity=".45"/></g>')


def dawn(w, h):
    return (sky(w, h, '#6E8FD0', '#FBC79B', '#FFEBC8') + sun(w * .8, h * .42, h * .15) + hill(w, h, h * .56, h * .05, 41, '#E2B79C') + hill(w, h, h * .68, h * .04, 43, '#A9BE78')
            + hill(w, h, h * .84, h * .015, 7, C['leaf']))


def mary_and_jesus(w, h):
    """She knows his voice."""
    s = h / 512
    flowers = ''.join(lily(w * x, h * y, size * s, colour) for x, y, size, colour in ((.06, .97, 1.2, C['coral']), (.13, .99, .9, '#fff'), (.53, .99, 1, C['sun']), (.9, .98, 1.2, C['coral']), (.96, .96, .9, '#fff')))
    return dawn(w, h) + cypress(w * .94, h * .85, 1.2 * s) + tomb(w * .24, h * .87, 1.25 * s) + light(w * .7, h * .6, h * .5) + figure(w * .76, h * .95, 1.06 * s, pose='wave', **JESUS) + figure(w * .58, h * .96, .98 * s, pose='cheer', mood='open', **MARY) + flowers


def waking_garden(w, h):
    """Where a child runs, the flowers open; an angel sits at the tomb."""
    s = h / 400
    flowers = ''.join(lily(w * x, h * y, size * s, colour) for x, y, size, colour in ((.05, .97, 1.1, C['coral']), (.13, .99, .9, '#fff'), (.2, .95, 1.05, C['sun']), (.46, .98, .5, C['coral'])))
    return (dawn(w, h) + cypress(w * .5, h * .86, .9 * s) + tomb(w * .76, h * .87, 1.02 * s) + angel(w * .68, h * .92, .74 * s, skin='sand', hair='copper', pose='wave', mood='open')
            + figure(w * .32, h * .95, .86 * s, pose='run', robe=C['leaf'], mood='open') + flowers)


def to_emmaus(w, h):
    """Three on the road in the evening sun, and a child with them."""
    s = h / 400
    return (sky(w, h, '#F6A46C', '#FFE2B0', '#FFF0CF') + sun(w * .24, h * .3, h * .13) + hill(w, h, h * .5, h * .05, 41, '#EBC88E') + hill(w, h, h * .62, h * .04, 43, '#DDBB74') + house(w * .8, h * .72, w * .17, h * .24, dome=True, roof=C['teal'])
            + hill(w, h, h * .74, h * .015, 7, '#CDB466') + f'<path d="M0,{h * .82} Q{w * .5},{h * .74} {w},{h * .8} V{h} H0 Z" fill="#EBCB94"/>' + palm(w * .95, h * .84, .7 * s)
            + light(w * .5, h * .66, h * .3) + figure(w * .33, h * .91, .82 * s, **FRIEND) + figure(w * .5, h * .92, .9 * s, pose='wave', **JESUS) + figure(w * .67, h * .91, .82 * s, **CLEOPAS) + figure(w * .15, h * .98, .72 * s, pose='run', robe=C['coral'], mood='open'))


if __name__ == '__main__':
    for name, size, draw in (('jesus_is_alive_vuv', STORY, mary_and_jesus), ('vuv_jesus_is_alive_area1', CHAPTER, waking_garden), ('vuv_jesus_is_alive_area2', CHAPTER, to_emmaus)):
        card('Textures/VUV/Thumbnails/' + name, size, draw)
