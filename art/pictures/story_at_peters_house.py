#!/usr/bin/env python3
"""Pictures of the story at Peter's house."""
from illustrations import CHAPTER, CROWD, JESUS, SIMON, STORY, card, lake_morning, orb
from people import figure
from scenery import hill, light, palm, sky, stars, sun
from sheet import C

BASALT, DARK, REED = '#858AA6', '#6F7494', '#D9BE7A'
MOTHER = dict(skin='honey', hair='grey', style='bun', robe=C['teal'], trim=C['parch'], long_robe=True)


def stone_house(x, y, w, h, lit='#5A4638'):
    """Flat, of dark stone; x is its left side, y the ground."""
    stones = ''.join(f'<rect x="{x + w * dx}" y="{y - h * dy}" width="{w * .15}" height="{h * .07}" rx="{h * .03}" fill="#969BB6"/>' for dx, dy in ((.08, .3), (.7, .22), (.78, .62), (.1, .7), (.45, .84)))
    return (f'<rect x="{x}" y="{y - h}" width="{w}" height="{h}" rx="8" fill="{BASALT}"/><rect x="{x + w * .86}" y="{y - h}" width="{w * .14}" height="{h}" fill="{DARK}"/>{stones}'
            f'<rect x="{x - w * .05}" y="{y - h * 1.05}" width="{w * 1.1}" height="{h * .1}" rx="{h * .05}" fill="{REED}"/>'
            f'<path d="M{x + w * .3},{y} v{-h * .4} a{w * .13},{w * .13} 0 0 1 {w * .26},0 v{h * .4} z" fill="{lit}"/>')


def jar(x, y, s):
    return (f'<g transform="translate({x},{y}) scale({s})"><path d="M-18,-86 h36 l-5,16 q36,22 22,52 q-8,18 -35,18 q-27,0 -35,-18 q-14,-30 22,-52 z" fill="#D9804F"/><ellipse cy="-86" rx="19" ry="6" fill="#CDEBF4"/>'
            '<path d="M-16,-66 q-26,4 -20,26 M16,-66 q26,4 20,26" stroke="#B9683C" stroke-width="7" fill="none"/></g>')


def pot(x, y, s):
    steam = ''.join(f'<path d="M{dx},-98 q-12,-16 0,-30 q12,-14 0,-30" stroke="#fff" stroke-width="7" fill="none" stroke-linecap="round" opacity=".7"/>' for dx in (-20, 4, 26))
    return (f'<g transform="translate({x},{y}) scale({s})">{steam}<path d="M-34,-4 q34,12 68,0 q6,-30 -12,-40 q-22,-12 -44,0 q-18,10 -12,40 z" fill="#FF9A3D"/><path d="M-16,-2 q16,6 32,0 q2,-18 -16,-30 q-18,12 -16,30 z" fill="{C["sun"]}"/>'
            f'<path d="M-50,-84 q-18,50 50,54 q68,-4 50,-54 z" fill="#7A4B3A"/><ellipse cy="-84" rx="50" ry="13" fill="{C["coral"]}"/></g>')


def supper(w, h):
    """The fever is gone, and there is something to eat for everybody."""
    s = h / 512
    window = (f'<rect x="{w * .07}" y="{h * .17}" width="{w * .17}" height="{h * .24}" rx="10" fill="#9A6B43"/><rect x="{w * .083}" y="{h * .19}" width="{w * .144}" height="{h * .2}" fill="#FFD9A0"/>'
              f'<rect x="{w * .083}" y="{h * .31}" width="{w * .144}" height="{h * .08}" fill="#5FA9C4"/>{sun(w * .19, h * .28, h * .03)}')
    return (f'<rect width="{w}" height="{h}" fill="#EFD3AC"/><rect y="{h * .62}" width="{w}" height="{h * .2}" fill="{BASALT}"/><rect y="{h * .8}" width="{w}" height="{h * .2}" fill="#DCCFB4"/>{window}' + light(w * .5, h * .5, h * .55)
            + figure(w * .17, h * .95, .86 * s, pose='cheer', **SIMON, mood='open') + figure(w * .38, h * .96, 1.0 * s, pose='wave', **JESUS) + figure(w * .6, h * .96, .92 * s, pose='cheer', **MOTHER, mood='open')
            + pot(w * .8, h * .95, 1.2 * s) + figure(w * .93, h * .97, .66 * s, **CROWD[0], mood='open'))


def up_to_the_well(w, h):
    """A child in a bucket that goes up, with a jar of cool water."""
    s = h / 400
    wall = f'<path d="M{w * .62},{h * 1.1} V{h * .47} H{w * 1.1} V{h * 1.1} Z" fill="{BASALT}"/><rect x="{w * .6}" y="{h * .44}" width="{w * .5}" height="{h * .07}" rx="12" fill="#DCCFB4"/>'
    hoist = (f'<path d="M{w * .7},{h * .45} V{h * .05} M{w * .72},{h * .08} H{w * .41}" stroke="#7A4B2D" stroke-width="{13 * s}" stroke-linecap="round"/><circle cx="{w * .45}" cy="{h * .12}" r="{19 * s}" fill="none" stroke="{C["coral"]}" stroke-width="{8 * s}"/>'
             f'<path d="M{w * .45},{h * .14} V{h * .36} M{w * .45},{h * .36} L{w * .33},{h * .8} M{w * .45},{h * .36} L{w * .57},{h * .8}" stroke="{C["stone"]}" stroke-width="{5 * s}"/>')
    tray = f'<rect x="{w * .31}" y="{h * .79}" width="{w * .28}" height="{h * .06}" rx="8" fill="#9A6B43"/>'
    return lake_morning(w, h, h * .62) + wall + palm(w * .93, h * .46, .52 * s) + hoist + figure(w * .42, h * .8, .74 * s, pose='cheer', robe=C['leaf'], mood='open') + jar(w * .53, h * .8, .6 * s) + tray + orb(w * .84, h * .3, 1.1 * s)


def lamp(x, y, s, lit=True):
    flame = f'<path d="M0,-176 q22,24 14,42 q-14,10 -28,0 q-8,-18 14,-42 z" fill="{C["sun"]}"/>' if lit else ''
    return ((light(x, y - 150 * s, 110 * s) if lit else '') + f'<g transform="translate({x},{y}) scale({s})"><rect x="-6" y="-116" width="12" height="116" rx="6" fill="#7A4B2D"/>{flame}'
            '<path d="M-32,-136 h64 q-6,24 -32,26 q-26,-2 -32,-26 z" fill="#D08A5A"/></g>')


def lamps(w, h):
    """A dark street. A child lights lamp after lamp, and the people follow."""
    s = h / 400
    houses = stone_house(w * .02, h * .7, w * .2, h * .36, '#FFD98A') + stone_house(w * .27, h * .7, w * .17, h * .26) + stone_house(w * .5, h * .7, w * .21, h * .4, '#FFD98A') + stone_house(w * .78, h * .7, w * .19, h * .3)
    return (sky(w, h, C['night'], '#4A4A88', '#A87BA0') + stars(w, h * .36, 40, 4) + hill(w, h, h * .5, h * .05, 41, '#4F5286') + f'<g opacity=".78">{houses}</g><rect y="{h * .69}" width="{w}" height="{h * .32}" fill="#7F7CA4"/>'
            + ''.join(figure(w * x, h * y, size * s, **CROWD[n]) for n, (x, y, size) in enumerate(((.07, .86, .56), (.17, .9, .6), (.29, .87, .54), (.39, .91, .58))))
            + lamp(w * .12, h * .97, .86 * s) + lamp(w * .46, h * .98, .92 * s) + figure(w * .63, h * .96, .84 * s, pose='run', robe=C['leaf'], mood='open') + lamp(w * .86, h * .98, .92 * s, False))


def footprints(w, h):
    """Up a hill while the sun comes up, where somebody prays."""
    s = h / 400
    steps = ''.join(f'<ellipse cx="{w * (.06 + .052 * n)}" cy="{h * (.9 - .03 * max(n - 5, 0)) + (6 if n % 2 else -6) * s}" rx="{9 * s}" ry="{5 * s}" fill="{C["parch"]}"/>' for n in range(13))
    return (sky(w, h, '#3A4A8C', '#C98BA8', '#FFD9A0') + stars(w, h * .3, 24, 6) + light(w * .76, h * .5, h * .5) + sun(w * .76, h * .5, h * .12) + hill(w, h, h * .58, h * .04, 41, '#B995A8') + hill(w, h, h * .7, h * .03, 12, '#8FA88C')
            + f'<path d="M0,{h * .84} Q{w * .34},{h * .84} {w * .56},{h * .66} Q{w * .76},{h * .52} {w},{h * .58} V{h} H0 Z" fill="{C["leaf"]}"/>' + steps
            + figure(w * .78, h * .66, .56 * s, **JESUS, blink=True) + figure(w * .3, h * .93, .84 * s, pose='run', robe=C['leafD'], trim=C['sun'], mood='open'))


if __name__ == '__main__':
    card('Textures/VUV/Thumbnails/at_peters_house_vuv', STORY, supper)
    card('Textures/VUV/Thumbnails/vuv_at_peters_house_area1', CHAPTER, up_to_the_well)
    card('Textures/VUV/Thumbnails/vuv_at_peters_house_area2', CHAPTER, lamps)
    card('Textures/VUV/Thumbnails/vuv_at_peters_house_area3', CHAPTER, footprints)
