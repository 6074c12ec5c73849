#!/usr/bin/env python3
"""Pictures for the cards of "Angels and Shepherds"."""
from illustrations import CHAPTER, STORY, card, lamb
from people import figure
from scenery import hill, house, light, sky, stars, sun
from sheet import C
from timeline import MARY, angel, donkey

SHEPHERD = dict(skin='bronze', hair='black', beard='short', cloth=C['parch2'], robe=C['leafD'], trim=C['sun'])
JOSEPH = dict(skin='honey', hair='brown', beard='short', robe='#B9835A', trim=C['parch'], long_robe=True)
BOY = dict(skin='umber', hair='black', style='curly', robe=C['gold'], trim=C['teal'])
OLD_MAN = dict(skin='honey', hair='white', beard='full', robe=C['dusk'], trim=C['parch'], long_robe=True)


def night(w, h):
    return sky(w, h, C['night'], '#2F4A86', '#6C8FC0') + stars(w, h * .5, 60, 8)


def manger(x, y, s):
    """The child lies on straw, wrapped up warm."""
    straw = ''.join(f'<path d="M{-62 + n * 11},-52 l{(n * 7) % 13 - 6},-16" stroke="{C["sun"]}" stroke-width="6" stroke-linecap="round"/>' for n in range(12))
    return (f'<g transform="translate({x},{y}) scale({s})"><path d="M-52,0 L-20,-40 M-20,0 L-52,-40 M52,0 L20,-40 M20,0 L52,-40" stroke="#7A4B2D" stroke-width="10" stroke-linecap="round"/>{straw}'
            f'<ellipse cx="14" cy="-62" rx="46" ry="19" fill="#FFF9EC"/><path d="M-8,-79 l12,34 M16,-81 l12,35 M38,-77 l8,26" stroke="#E6D6B8" stroke-width="5"/><circle cx="-36" cy="-68" r="23" fill="#FFF9EC"/>'
            '<circle cx="-36" cy="-66" r="17" fill="#E8B489"/><path d="M-46,-66 q4,4 8,0 M-34,-66 q4,4 8,0 M-40,-57 q4,4 8,0" stroke="#43302B" stroke-width="2.6" fill="none" stroke-linecap="round"/>'
            f'<path d="M-74,-50 h148 l-12,26 h-124 z" fill="#9A6B43"/><path d="M-74,-50 h148 l-3,9 h-142 z" fill="#B98252"/></g>')


def in_the_stable(w, h):
    """Everyone has come to see the child."""
    s = h / 512
    roof = ''.join(f'<path d="M{w * .2 + n * w * .05},{h * .2} l{-w * .015},{h * .12} q{w * .03},{h * .03} {w * .055},0 l{w * .005},{-h * .12} z" fill="{("#D9AE52", "#E8C468")[n % 2]}"/>' for n in range(12))
    return (night(w, h) + hill(w, h, h * .7, h * .05, 41, '#34507F') + angel(w * .1, h * .42, .5 * s, skin='sand', hair='copper', pose='cheer', mood='open') + angel(w * .91, h * .4, .5 * s, skin='umber', hair='black', style='curly', pose='cheer', mood='open')
            + f'<rect x="{w * .22}" y="{h * .24}" width="{w * .56}" height="{h * .66}" fill="#8C6A58"/>' + light(w * .5, h * .6, h * .46) + f'<rect x="{w * .21}" y="{h * .22}" width="{w * .025}" height="{h * .7}" fill="#7A4B2D"/>'
            f'<rect x="{w * .765}" y="{h * .22}" width="{w * .025}" height="{h * .7}" fill="#7A4B2D"/>' + roof + hill(w, h, h * .88, h * .01, 7, '#5E9A94')
            + donkey(w * .31, h * .89, .9 * s) + figure(w * .38, h * .95, .92 * s, **MARY) + figure(w * .66, h * .95, .98 * s, **JOSEPH) + manger(w * .515, h * .97, 1.25 * s)
            + figure(w * .17, h * .97, .9 * s, pose='wave', **SHEPHERD) + figure(w * .84, h * .98, .7 * s, pose='cheer', **BOY, mood='open') + lamb(w * .73, h * .99, .7 * s))


def they_follow(w, h):
    """Three lambs run home behind a child."""
    s = h / 400
    flock = ''.join(f'<g transform="translate({w * x},{h * y}) scale(-1,1)">{lamb(0, 0, .78 * s)}</g>' for x, y in ((.1, .9), (.27, .86), (.44, .91)))
    return (night(w, h) + sun(w * .82, h * .24, h * .1) + hill(w, h, h * .58, h * .06, 41, '#34507F') + hill(w, h, h * .72, h * .04, 12, '#2F5A74') + hill(w, h, h * .87, h * .015, 7, '#5E9A94')
            + flock + figure(w * .68, h * .95, .95 * s, pose='run', robe=C['coral'], trim=C['sun'], mood='open'))


def at_the_door(w, h):
    """Somebody knocks, and an old man wonders who."""
    s = h / 400
    door = (f'<path d="M{w * .5},{h * .89} v{-h * .42} a{w * .1},{w * .1} 0 0 1 {w * .2},0 v{h * .42} z" fill="{C["sun"]}"/>'
            f'<path d="M{w * .5},{h * .89} v{-h * .5} l{-w * .09},{-h * .02} v{h * .55} z" fill="#9A6B43"/>')
    return (night(w, h) + sun(w * .12, h * .2, h * .09) + house(w * .02, h * .89, w * .2, h * .4, '#5A6BA8', '#7C7CB8', dome=True) + house(w * .82, h * .89, w * .2, h * .5, '#5A6BA8', '#7C7CB8')
            + f'<rect x="{w * .36}" y="{h * .2}" width="{w * .46}" height="{h * .7}" rx="8" fill="#D9B48F"/><rect x="{w * .345}" y="{h * .17}" width="{w * .49}" height="{h * .06}" rx="8" fill="#F6E2BE"/>' + door + light(w * .6, h * .62, h * .36)
            + f'<rect y="{h * .88}" width="{w}" height="{h * .14}" fill="#BFB6B4"/>' + figure(w * .61, h * .9, .84 * s, **OLD_MAN, mood='open') + figure(w * .3, h * .96, .84 * s, pose='wave', robe=C['leaf'], mood='open') + lamb(w * .14, h * .97, .6 * s))


if __name__ == '__main__':
    for name, size, draw in (('angels_and_shepherds_vuv', STORY, in_the_stable), ('vuv_angels_and_shepherds_area1', CHAPTER, they_follow), ('vuv_angels_and_shepherds_area2', CHAPTER, at_the_door)):
        card('Textures/VUV/Thumbnails/' + name, size, draw)
