#!/usr/bin/env python3
"""How to talk to God: the story's card, and those of its chapters."""
from illustrations import ANDREW, CHAPTER, CROWD, JESUS, SIMON, STORY, basket, card
from people import figure
from scenery import hill, light, palm, sky, stars, sun
from sheet import C

CHILD = dict(robe=C['coral'], trim=C['sun'])


def step(x, y, s):
    """A stone of light."""
    return (light(x, y, 70 * s) + f'<rect x="{x - 52 * s}" y="{y - 9 * s}" width="{104 * s}" height="{22 * s}" rx="{11 * s}" fill="#FFE9A8"/>'
            f'<rect x="{x - 38 * s}" y="{y + 11 * s}" width="{76 * s}" height="{10 * s}" rx="{5 * s}" fill="{C["gold"]}"/>')


def cliff(x, y, wide, h, colour='#C98D62', grass='#CDBF62'):
    return f'<rect x="{x}" y="{y}" width="{wide}" height="{h}" rx="16" fill="{colour}"/><rect x="{x - 6}" y="{y - 4}" width="{wide + 12}" height="26" rx="13" fill="{grass}"/>'


def peaks(w, h):
    return (sky(w, h, '#F0B27C', '#FFE2B0', '#FFF0D6') + sun(w * .22, h * .24, h * .12) + hill(w, h, h * .4, h * .16, 41, '#E8BFA0') + hill(w, h, h * .56, h * .12, 47, '#D09A8C')
            + hill(w, h, h * .74, h * .04, 12, '#B9798A'))


def on_the_mountain(w, h):
    """Jesus prays with his friends on the top; a child comes up over steps of light."""
    s = h / 512
    return (peaks(w, h) + light(w * .7, h * .28, h * .4) + cliff(w * .46, h * .76, w * .6, h) + cliff(-30, h * .9, w * .17, h) + step(w * .235, h * .87, 1.05 * s) + step(w * .37, h * .8, 1.05 * s)
            + figure(w * .235, h * .862, .66 * s, pose='cheer', mood='open', **CHILD) + figure(w * .55, h * .775, .8 * s, blink=True, **SIMON) + figure(w * .7, h * .775, 1.0 * s, pose='cheer', blink=True, **JESUS)
            + figure(w * .85, h * .775, .8 * s, blink=True, **ANDREW) + figure(w * .95, h * .775, .58 * s, blink=True, **CROWD[0]))


def steps_of_light(w, h):
    s = h / 400
    scroll = (f'<g transform="translate({w * .84},{h * .42}) scale({s})"><circle r="62" fill="#FFF3C9" opacity=".6"/><rect x="-26" y="-32" width="52" height="64" fill="{C["parch"]}"/>'
              + ''.join(f'<rect x="-34" y="{y}" width="68" height="13" rx="6" fill="{C["edge"]}"/><circle cx="-36" cy="{y + 6}" r="7" fill="{C["coral"]}"/><circle cx="36" cy="{y + 6}" r="7" fill="{C["coral"]}"/>' for y in (-40, 28))
              + ''.join(f'<rect x="-18" y="{y}" width="{wide}" height="5" rx="2" fill="{C["dusk"]}"/>' for y, wide in ((-18, 36), (-6, 26), (6, 34), (17, 20))) + '</g>')
    return (peaks(w, h) + cliff(-20, h * .84, w * .22, h) + cliff(w * .74, h * .7, w * .4, h) + step(w * .34, h * .82, s) + step(w * .57, h * .76, s)
            + figure(w * .42, h * .7, .74 * s, pose='run', mood='open', **CHILD) + scroll)


def quiet_place(w, h):
    """In the middle of a loud town a child stands still under a tree."""
    s = h / 400
    arches = ''.join(f'<path d="M{x * s},{h * .82} v{-h * .3} a{26 * s},{26 * s} 0 0 1 {52 * s},0 v{h * .3} z" fill="#A9D3AE"/>' for x in range(14, 640, 76))
    crown = ''.join(f'<ellipse cx="{w * x}" cy="{h * y}" rx="{rx * s}" ry="{ry * s}" fill="{colour}"/>' for x, y, rx, ry, colour in
                    ((.36, .3, 74, 48, C['leafD']), (.64, .3, 74, 48, C['leafD']), (.5, .18, 92, 56, C['leafD']), (.45, .28, 84, 52, C['leaf']), (.57, .24, 70, 46, C['leaf'])))
    figs = ''.join(f'<ellipse cx="{w * x}" cy="{h * y}" rx="{7 * s}" ry="{9 * s}" fill="{C["plum"]}"/>' for x, y in ((.3, .34), (.41, .36), (.52, .33), (.62, .36), (.7, .32), (.47, .2), (.58, .16)))
    tree = f'<path d="M{w * .54},{h * .9} q{-6 * s},{-110 * s} {-14 * s},{-200 * s} h{26 * s} q{10 * s},{100 * s} {24 * s},{200 * s} z" fill="#7A4B2D"/>' + crown + figs
    loud = figure(w * .13, h * .8, .66 * s, pose='cheer', mood='open', skin='rose', hair='black', beard='full', robe=C['dusk'], trim=C['gold'], long_robe=True)
    return (sky(w, h, '#7FC9EC', '#CDEBF0', '#FFF6DC') + f'<rect y="{h * .34}" width="{w}" height="{h * .6}" fill="#EFC9A4"/>' + arches + f'<rect y="{h * .86}" width="{w}" height="{h * .2}" fill="#EAD7B4"/>'
            + f'<rect x="{w * .05}" y="{h * .79}" width="{w * .16}" height="{h * .1}" rx="8" fill="{C["stone"]}"/>' + loud + figure(w * .88, h * .94, .7 * s, pose='wave', mood='open', **CROWD[1])
            + tree + light(w * .47, h * .74, h * .3) + figure(w * .46, h * .95, .66 * s, blink=True, **CHILD))


def midnight(w, h):
    """A child knocks at a door; only the moon is awake."""
    s = h / 400
    door = (f'<rect x="{w * .46}" y="{h * .24}" width="{w * .44}" height="{h * .66}" rx="8" fill="#8F7FA8"/><rect x="{w * .44}" y="{h * .21}" width="{w * .48}" height="{h * .06}" rx="8" fill="#B5A5C4"/>'
            f'<path d="M{w * .52},{h * .9} v{-h * .34} a{w * .065},{w * .065} 0 0 1 {w * .13},0 v{h * .34} z" fill="#7A4B2D"/><circle cx="{w * .63}" cy="{h * .7}" r="{7 * s}" fill="{C["gold"]}"/>'
            f'<path d="M{w * .74},{h * .56} v{-h * .09} a{w * .04},{w * .04} 0 0 1 {w * .08},0 v{h * .09} z" fill="{C["sun"]}"/>' + light(w * .78, h * .48, h * .2))
    rays = f'<path d="M{w * .475},{h * .5} l{-16 * s},{-14 * s} M{w * .5},{h * .46} l{-4 * s},{-22 * s} M{w * .465},{h * .56} h{-20 * s}" stroke="{C["gold"]}" stroke-width="{7 * s}" stroke-linecap="round"/>'
    return (sky(w, h, '#101B45', '#2F3F7E', '#5A6AA8') + stars(w, h * .6, 46, 4) + f'<circle cx="{w * .2}" cy="{h * .22}" r="{h * .17}" fill="#FFF9E6" opacity=".25"/><circle cx="{w * .2}" cy="{h * .22}" r="{h * .11}" fill="#FFF9E6"/>'
            + hill(w, h, h * .64, h * .05, 41, '#303D70') + palm(w * .08, h * .9, .66 * s) + door + f'<rect y="{h * .88}" width="{w}" height="{h * .2}" fill="#6F5C8E"/>' + rays
            + figure(w * .43, h * .95, .84 * s, pose='wave', mood='open', **CHILD) + basket(w * .24, h * .95, .7 * s))


if __name__ == '__main__':
    for name, size, draw in (('how_to_talk_to_god_vuv', STORY, on_the_mountain), ('vuv_how_to_talk_to_god_area1', CHAPTER, quiet_place),
                             ('vuv_how_to_talk_to_god_area2', CHAPTER, steps_of_light), ('vuv_how_to_talk_to_god_area3', CHAPTER, midnight)):
        card('Textures/VUV/Thumbnails/' + name, size, draw)
