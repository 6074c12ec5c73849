#!/usr/bin/env python3
"""Pictures for the cards of "Messages from Angels"."""
from illustrations import CHAPTER, STORY, card, lamb
from people import figure
from scenery import hill, house, light, sky, stars, sun
from sheet import C
from timeline import MARY, angel

ZECHARIAH = dict(skin='honey', hair='white', beard='full', cloth=C['parch'], robe='#B9835A', trim=C['gold'], long_robe=True)
JOSEPH = dict(skin='honey', hair='brown', beard='short', robe='#B9835A', trim=C['parch'], long_robe=True)
GABRIEL = dict(skin='sand', hair='copper', pose='wave', mood='open')


def columns(w, h, places, floor):
    return ''.join(f'<rect x="{w * x - h * .05}" y="{-h * .02}" width="{h * .1}" height="{h * floor}" fill="#F6E6C6"/><rect x="{w * x + h * .015}" y="{-h * .02}" width="{h * .035}" height="{h * floor}" fill="#000" opacity=".08"/>'
                   f'<rect x="{w * x - h * .07}" y="{h * .06}" width="{h * .14}" height="{h * .045}" rx="6" fill="{C["gold"]}"/><rect x="{w * x - h * .07}" y="{h * (floor - .05)}" width="{h * .14}" height="{h * .045}" rx="6" fill="{C["goldD"]}"/>' for x in places)


def smoke(x, y, s):
    return ''.join(f'<circle cx="{x + dx * s}" cy="{y - dy * s}" r="{r * s}" fill="#FFF9F0" opacity="{o}"/>' for dx, dy, r, o in ((0, 20, 16, .8), (12, 46, 20, .7), (-8, 78, 24, .55), (10, 114, 28, .4), (-6, 154, 32, .25)))


def bowl(x, y, s):
    return (f'<g transform="translate({x},{y}) scale({s})"><path d="M-92,-6 q6,62 92,62 q86,0 92,-62 z" fill="#C98A4B"/><path d="M30,54 q58,-8 62,-60 h-40 q0,40 -22,60 z" fill="#000" opacity=".1"/>'
            f'<rect x="-98" y="-16" width="196" height="18" rx="9" fill="{C["gold"]}"/>' + ''.join(f'<circle cx="{cx}" cy="22" r="7" fill="{C["coral"]}"/>' for cx in (-54, -18, 18, 54)) + '</g>')


def three_messages(w, h):
    """An old man, a young woman and a carpenter, and an angel over them all."""
    s = h / 512
    return (sky(w, h, '#8FD0E8', '#FFE7C2', '#FFF4DE') + light(w * .5, h * .36, h * .5) + hill(w, h, h * .66, h * .05, 41, '#CBE3C8') + house(w * .04, h * .82, w * .15, h * .3, dome=True) + house(w * .82, h * .82, w * .15, h * .26, roof=C['coral'])
            + hill(w, h, h * .82, h * .02, 7, C['leaf']) + angel(w * .5, h * .5, .8 * s, **GABRIEL) + figure(w * .2, h * .96, .96 * s, pose='cheer', **ZECHARIAH, mood='open') + figure(w * .5, h * .97, .72 * s, **MARY)
            + figure(w * .79, h * .96, .98 * s, pose='wave', **JOSEPH))


def up_with_the_smoke(w, h):
    s = h / 400
    return (f'<rect width="{w}" height="{h}" fill="#D9AE7C"/>' + columns(w, h, (.08, .36, .64, .92), .9) + light(w * .5, h * .4, h * .5) + f'<rect y="{h * .86}" width="{w}" height="{h * .16}" fill="#EAD7B4"/>'
            + smoke(w * .5, h * .98, 1.1 * s) + smoke(w * .42, h * .99, .8 * s) + smoke(w * .58, h * .99, .8 * s) + figure(w * .5, h * .66, .82 * s, pose='cheer', robe=C['leaf'], mood='open') + bowl(w * .5, h * .67, 1.05 * s))


def after_the_wool(w, h):
    s = h / 400
    thread = f'<path d="M{-10},{h * .9} Q{w * .2},{h * .97} {w * .4},{h * .9} T{w * .8},{h * .86}" fill="none" stroke="#C4504C" stroke-width="{6 * s}" stroke-linecap="round"/>'
    ball = (f'<g transform="translate({w * .82},{h * .79}) scale({s})"><circle r="36" fill="#C4504C"/><g fill="none" stroke="#E07A70" stroke-width="5"><path d="M-30,-18 q30,-20 60,2"/><path d="M-35,2 q34,-20 70,6"/><path d="M-26,24 q28,-18 56,-4"/><path d="M-12,-34 q-20,34 4,68"/>'
            '<path d="M12,-34 q22,30 0,68"/></g></g>')
    return (sky(w, h, '#A8DCEC', '#E6F3EA', '#FFF4DE') + sun(w * .84, h * .2, h * .1) + hill(w, h, h * .54, h * .05, 41, '#CBE3C8') + house(w * .06, h * .78, w * .2, h * .32, dome=True, roof=C['coral']) + house(w * .56, h * .74, w * .17, h * .26, dome=True)
            + hill(w, h, h * .78, h * .02, 7, C['leaf']) + thread + figure(w * .42, h * .94, .92 * s, pose='run', robe=C['coral'], trim=C['sun'], mood='open') + ball)


def flying_bed(w, h):
    """In a dream beds can fly, and sheep too."""
    s = h / 400
    cloud = lambda x, y, k: f'<g transform="translate({w * x},{h * y}) scale({k * s})" fill="#F3ECFF"><ellipse cx="0" cy="0" rx="70" ry="24"/><circle cx="-26" cy="-14" r="26"/><circle cx="14" cy="-22" r="32"/><circle cx="42" cy="-8" r="20"/></g>'
    bed = (f'<g transform="translate({w * .46},{h * .74}) scale({s})"><rect x="-130" y="-30" width="260" height="34" rx="14" fill="#9A6B43"/><rect x="-124" y="-52" width="248" height="34" rx="16" fill="{C["teal"]}"/><rect x="-124" y="-66" width="66" height="30" rx="14" fill="{C["parch"]}"/>'
           '<path d="M-104,4 v22 M104,4 v22" stroke="#7A4B2D" stroke-width="14" stroke-linecap="round"/></g>')
    return (sky(w, h, '#2A2466', '#6A55A8', '#E0A0C0') + stars(w, h * .8, 60, 4) + sun(w * .84, h * .22, h * .12) + cloud(.16, .34, .8) + cloud(.82, .62, 1) + cloud(.2, .94, 1.3) + cloud(.7, .97, 1.1)
            + figure(w * .5, h * .64, .82 * s, pose='cheer', robe=C['leaf'], mood='open') + bed + lamb(w * .83, h * .56, .62 * s) + lamb(w * .17, h * .28, .56 * s))


if __name__ == '__main__':
    for name, size, draw in (('messages_from_angels_vuv', STORY, three_messages), ('vuv_messages_from_angels_area1', CHAPTER, up_with_the_smoke), ('vuv_messages_from_angels_area2', CHAPTER, after_the_wool),
                             ('vuv_messages_from_angels_area3', CHAPTER, flying_bed)):
        card('Textures/VUV/Thumbnails/' + name, size, draw)
