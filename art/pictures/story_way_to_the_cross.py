#!/usr/bin/env python3
"""From the palms at the gate to the hill: never more than a child of seven can bear, and always with some light."""
from illustrations import ANDREW, CHAPTER, CROWD, JESUS, SIMON, STORY, card
from people import figure
from scenery import hill, house, light, palm, sky, stars, sun
from sheet import C
from timeline import donkey

WINDOW = '<path d="M{x},{y} v{up} a{r},{r} 0 0 1 {wide},0 v{down} z" fill="#1D2B5E"/>'


def branch(x, y, s, turn=0):
    leaves = ''.join(f'<path d="M0,{-14 * n} q{side * 22},-16 {side * 34},-30 q{side * -22},4 {side * -34},22 z" fill="{C["leafD"] if n % 2 else C["leaf"]}"/>' for n in range(1, 7) for side in (-1, 1))
    return f'<g transform="translate({x},{y}) rotate({turn}) scale({s})"><path d="M0,10 V-110" stroke="{C["leafD"]}" stroke-width="6"/>{leaves}</g>'


def gate(x, y, s):
    towers = ''.join(f'<rect x="{side * 130 - 50}" y="-250" width="100" height="250" fill="#E6C692"/><rect x="{side * 130 - 58}" y="-262" width="116" height="20" rx="5" fill="{C["parch"]}"/>'
                     f'<path d="M{side * 130 - 14},-150 v-26 a14,14 0 0 1 28,0 v26 z" fill="#9C8468"/>' for side in (-1, 1))
    return f'<g transform="translate({x},{y}) scale({s})">{towers}<path d="M-82,-210 h164 v90 a82,82 0 0 0 -164,0 z" fill="#D9B47C"/></g>'


def city(w, h):
    s = h / 400
    return (sky(w, h, '#8FD0E8', '#D6EEF0', '#FFF0CF') + sun(w * .86, h * .18, h * .1) + hill(w, h, h * .54, h * .05, 41, '#C9DDB4') + house(w * .02, h * .78, w * .16, h * .28, dome=True, lit=False) + hill(w, h, h * .76, h * .015, 7, C['leaf'])
            + f'<path d="M0,{h * .84} Q{w * .5},{h * .78} {w},{h * .83} V{h} H0 Z" fill="#EBCB94"/>') + gate(w * .74, h * .83, s)


def the_king(w, h):
    """On a donkey, with palm branches all round."""
    s = h / 512
    people = ''.join(figure(w * x, h * y, size * s, pose='cheer', mood='open', **CROWD[n]) + branch(w * x + 44 * size * s, h * y - 150 * size * s, size * s, 12)
                     for n, (x, y, size) in enumerate(((.08, .93, .86), (.2, .99, .7), (.86, .95, .9), (.95, .99, .66))))
    coats = ''.join(f'<ellipse cx="{w * x}" cy="{h * .965}" rx="{w * .08}" ry="{h * .022}" fill="{colour}"/>' for x, colour in ((.36, C['teal']), (.51, C['plum']), (.66, C['coral'])))
    return city(w, h) + coats + figure(w * .5, h * .8, .94 * s, pose='wave', **JESUS) + donkey(w * .5, h * .96, 1.12 * s) + people


def donkey_ride(w, h):
    """A child rides through the brook."""
    s = h / 400
    return (sky(w, h, '#8FD0E8', '#D6EEF0', '#FFF0CF') + sun(w * .84, h * .2, h * .1) + hill(w, h, h * .54, h * .05, 41, '#C9DDB4') + hill(w, h, h * .66, h * .03, 43, '#9CC87C') + palm(w * .92, h * .76, .8 * s) + hill(w, h, h * .76, h * .015, 7, C['leaf'])
            + figure(w * .48, h * .72, .78 * s, pose='cheer', robe=C['leaf'], mood='open') + donkey(w * .5, h * .97, 1.16 * s) + f'<path d="M0,{h * .9} q{w * .125},-10 {w * .25},0 t{w * .25},0 t{w * .25},0 t{w * .25},0 V{h} H0 Z" fill="#5FA9C4" opacity=".88"/>'
            + branch(w * .12, h * .92, .9 * s, -14))


def last_supper(w, h):
    """Friends round a table, in the light of a lamp."""
    s = h / 400
    windows = ''.join(WINDOW.format(x=w * x, y=h * .46, up=-h * .16, r=h * .08, wide=h * .16, down=h * .16) for x in (.08, .8))
    bread = ''.join(f'<ellipse cx="{w * x}" cy="{h * .755}" rx="{24 * s}" ry="{11 * s}" fill="#D9924A"/>' for x in (.46, .58))
    cup = f'<path d="M{w * .36},{h * .69} h{26 * s} q0,{20 * s} {-9 * s},{21 * s} v{10 * s} h{-8 * s} v{-10 * s} q{-9 * s},0 {-9 * s},{-21 * s} z" fill="{C["gold"]}"/>'
    return (f'<rect width="{w}" height="{h}" fill="#E9B98A"/>' + windows + f'<rect y="{h * .86}" width="{w}" height="{h * .2}" fill="#C98F6B"/>' + light(w * .5, h * .3, h * .66) + figure(w * .2, h * .92, .82 * s, **SIMON) + figure(w * .8, h * .92, .82 * s, **ANDREW)
            + figure(w * .5, h * .92, .98 * s, pose='wave', **JESUS) + f'<rect x="{w * .28}" y="{h * .77}" width="{w * .44}" height="{h * .2}" rx="8" fill="{C["parch"]}"/><rect x="{w * .28}" y="{h * .82}" width="{w * .44}" height="{h * .03}" fill="{C["coral"]}"/>' + bread + cup)


def green_hope(w, h):
    """Three crosses far away, and seeds that have begun to grow."""
    s = h / 400
    cross = ''.join(f'<path d="M{w * x},{h * .46} v{-h * .27 * size} M{w * x - 26 * s * size},{h * .46 - h * .19 * size} h{52 * s * size}" stroke="#A596CC" stroke-width="{10 * s}" stroke-linecap="round"/>' for x, size in ((.62, .76), (.72, 1), (.82, .76)))
    shoots = ''.join(f'<g transform="translate({w * x},{h * .93}) scale({1.25 * s})"><ellipse cx="0" cy="4" rx="46" ry="11" fill="#6E4A34"/><path d="M0,0 V-40" stroke="{C["leaf"]}" stroke-width="7" stroke-linecap="round"/>'
                     f'<path d="M0,-38 q-30,-24 -42,-4 q14,18 42,4 z M0,-38 q30,-24 42,-4 q-14,18 -42,4 z" fill="{C["leaf"]}"/></g>' for x in (.5, .68, .86))
    return (sky(w, h, C['night'], '#5B5490', '#E8A48C') + stars(w, h * .36, 34, 5) + hill(w, h, h * .48, h * .035, 41, '#6C659E') + cross + hill(w, h, h * .7, h * .03, 12, '#5F5990') + hill(w, h, h * .85, h * .012, 7, '#8E8A58') + light(w * .68, h * .86, h * .46) + shoots
            + figure(w * .2, h * .96, .9 * s, robe=C['leaf'], mood='calm'))


if __name__ == '__main__':
    for name, size, draw in (('way_to_the_cross_vuv', STORY, the_king), ('vuv_way_to_the_cross_area1', CHAPTER, donkey_ride), ('vuv_way_to_the_cross_area2', CHAPTER, last_supper), ('vuv_way_to_the_cross_area3', CHAPTER, green_hope)):
        card('Textures/VUV/Thumbnails/' + name, size, draw)
