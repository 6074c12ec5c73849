#!/usr/bin/env python3
"""The stories on the ring of the hall of memory, one picture each."""
import sys

from illustrations import ANDREW, CHAPTER, CROWD, JESUS, SIMON, card, get_up, lamb, shared_bread, teaching
from people import figure
from scenery import hill, house, light, palm, sky, stars, sun
from sheet import C, icon

MARY = dict(skin='honey', hair='brown', style='bun', cloth=C['dusk'], robe=C['parch'], trim=C['dusk'], long_robe=True)
OFFICER = dict(skin='sand', hair='black', helmet=C['coralD'], robe=C['coralD'], trim=C['gold'])
STREET = '#EAD7B4'


def wings(x, y, s):
    feathers = ''.join(f'<g transform="scale({side},1)"><path d="M18,-128 q64,-74 108,-52 q6,40 -22,64 q8,26 -22,40 q-4,22 -34,18 z" fill="#fff"/>'
                    '<path d="M44,-104 q40,-28 66,-30 M44,-84 q28,-14 46,-14" stroke="#F2DDB0" stroke-width="6" fill="none" stroke-linecap="round"/></g>' for side in (-1, 1))
    return f'<g transform="translate({x},{y}) scale({s})">{feathers}</g>'


def angel(x, y, s, **face):
    """Bright, with wings, and never frightening."""
    return light(x, y - 130 * s, 230 * s) + wings(x, y, s) + figure(x, y, s, robe='#FFFDF4', trim=C['gold'], long_robe=True, **face)


def good_news(w, h):
    """An angel visits Mary in her room."""
    s = h / 400
    window = (f'<path d="M{w * .42},{h * .5} v{-h * .18} a{h * .1},{h * .1} 0 0 1 {h * .2},0 v{h * .18} z" fill="#8FD0E8"/><path d="M{w * .42},{h * .5} h{h * .2} v{-h * .06} q{-h * .1},{-h * .06} {-h * .2},0 z" fill="{C["leaf"]}"/>')
    return (f'<rect width="{w}" height="{h}" fill="#F0C79A"/><rect y="{h * .8}" width="{w}" height="{h * .2}" fill="#C98F6B"/>' + window
            + f'<rect x="{w * .82}" y="{h * .66}" width="{80 * s}" height="{74 * s}" rx="8" fill="#9A6B43"/>' + icon('amphora', w * .89, h * .56, 74 * s)
            + angel(w * .27, h * .93, 1.02 * s, skin='sand', hair='copper', pose='wave', mood='open') + figure(w * .7, h * .95, .94 * s, **MARY))


def night_of_angels(w, h):
    s = h / 400
    flock = ''.join(lamb(w * x, h * y, size * s) for x, y, size in ((.9, .93, .8), (.56, .97, .72), (.08, .95, .66)))
    return (sky(w, h, C['night'], '#3A4A8C', '#8C74A8') + stars(w, h * .55, 60, 8) + hill(w, h, h * .64, h * .06, 41, '#4B5A94') + hill(w, h, h * .8, h * .03, 12, '#4F8C86')
            + angel(w * .5, h * .6, .74 * s, skin='honey', hair='black', style='curly', pose='cheer', mood='open')
            + figure(w * .24, h * .96, .86 * s, pose='wave', skin='bronze', hair='black', beard='short', cloth=C['parch2'], robe=C['coral'], trim=C['sun'])
            + figure(w * .77, h * .96, .7 * s, pose='cheer', skin='umber', hair='black', style='curly', robe=C['gold'], trim=C['teal'], mood='open') + flock)


def full_house(w, h):
    """Evening: all of the town comes to Peter's door."""
    s = h / 400
    return (sky(w, h, '#5B5490', '#C98BA8', '#F7B58A') + stars(w, h * .3, 20, 4) + hill(w, h, h * .6, h * .05, 41, '#8E7FB4') + house(w * .34, h * .84, w * .36, h * .5, roof=C['coral'])
            + f'<rect y="{h * .83}" width="{w}" height="{h * .2}" fill="{STREET}"/>' + light(w * .52, h * .74, h * .34) + figure(w * .52, h * .9, .82 * s, pose='cheer', **JESUS)
            + figure(w * .4, h * .89, .66 * s, **SIMON) + ''.join(figure(w * x, h * y, size * s, **CROWD[n]) for n, (x, y, size) in enumerate(((.1, .97, .72), (.24, .99, .6), (.72, .98, .78), (.86, .99, .62), (.96, .97, .74)))))


def through_the_roof(w, h):
    """Friends let the man down on ropes."""
    s = h / 400
    mat = (f'<path d="M{w * .4},0 L{w * .42},{h * .44} M{w * .62},0 L{w * .6},{h * .44}" stroke="{C["stone"]}" stroke-width="{6 * s}"/><rect x="{w * .36}" y="{h * .43}" width="{w * .3}" height="{20 * s}" rx="{10 * s}" fill="{C["coral"]}"/>'
           f'<path d="M{w * .44},{h * .43} q{w * .07},{-h * .11} {w * .17},0 z" fill="{C["teal"]}"/>')
    from people import head
    lying = f'<g transform="translate({w * .415},{h * .375}) scale({.42 * s}) rotate(-14)">{head(skin="sand", hair="brown", beard="short", mood="calm")}</g>'
    above = ''.join(f'<g transform="translate({w * x},{h * .07}) scale({.42 * s}) rotate(180)"><g transform="rotate(180)">{head(skin=skin, hair="black", style=style)}</g></g>'
                    for x, skin, style in ((.33, 'bronze', 'curly'), (.44, 'umber', 'short'), (.57, 'sand', 'short'), (.68, 'honey', 'curly')))
    return (f'<rect width="{w}" height="{h}" fill="#E6B588"/><rect y="{h * .82}" width="{w}" height="{h * .2}" fill="#C98F6B"/><rect width="{w}" height="{h * .15}" fill="#9A6B43"/>'
            f'<path d="M{w * .28},0 h{w * .46} l{-w * .02},{h * .15} h{-w * .42} z" fill="#8FD0E8"/><path d="M{w * .3},{h * .15} h{w * .42} L{w * .8},{h} H{w * .22} Z" fill="#FFF3C4" opacity=".38"/>' + above + mat + lying
            + figure(w * .5, h * .98, .84 * s, pose='cheer', **JESUS) + ''.join(figure(w * x, h * .99, size * s, **CROWD[n]) for n, (x, size) in enumerate(((.08, .74), (.22, .62), (.8, .64), (.93, .76)))))


def officer(w, h):
    """He comes to Jesus, who isn't asked to come any farther."""
    s = h / 400
    return (sky(w, h, '#8FD0E8', '#D6EEF0', '#FFF0CF') + sun(w * .14, h * .2, h * .1) + hill(w, h, h * .58, h * .05, 41, '#B7DCD2') + house(w * .66, h * .82, w * .26, h * .4, roof=C['coralD']) + palm(w * .58, h * .82, .62 * s)
            + f'<rect y="{h * .81}" width="{w}" height="{h * .2}" fill="{STREET}"/>' + figure(w * .3, h * .95, .98 * s, pose='wave', **JESUS) + figure(w * .62, h * .96, .96 * s, **OFFICER) + figure(w * .1, h * .95, .74 * s, **ANDREW))


def prayer(w, h):
    """Evening on a hill, and somebody who listens."""
    s = h / 400
    return (sky(w, h, '#3A4A8C', '#8C74A8', '#F7B58A') + stars(w, h * .42, 34, 6) + light(w * .5, h * .1, h * .5) + hill(w, h, h * .62, h * .05, 41, '#7C6AA8') + hill(w, h, h * .8, h * .03, 7, '#5F9C74')
            + palm(w * .93, h * .86, .7 * s) + figure(w * .48, h * .95, 1.0 * s, pose='cheer', blink=True, **JESUS)
            + figure(w * .2, h * .97, .78 * s, blink=True, **SIMON) + figure(w * .72, h * .97, .78 * s, blink=True, **ANDREW) + figure(w * .33, h * 1.0, .54 * s, blink=True, **CROWD[0]))


def donkey(x, y, s):
    grey, dark = '#A99C94', '#8A7D77'
    legs = ''.join(f'<rect x="{lx}" y="-62" width="20" height="62" rx="9" fill="{dark if i % 2 else grey}"/>' for i, lx in enumerate((-62, -38, 32, 56)))
    return (f'<g transform="translate({x},{y}) scale({s})"><ellipse cy="2" rx="96" ry="9" fill="#000" opacity=".14"/>{legs}<rect x="-76" y="-122" width="160" height="74" rx="36" fill="{grey}"/>'
            f'<path d="M58,-104 q20,-56 44,-62 l26,22 q-24,30 -40,68 z" fill="{grey}"/><ellipse cx="120" cy="-148" rx="38" ry="24" fill="{grey}"/><ellipse cx="142" cy="-142" rx="19" ry="17" fill="#E2D8CF"/>'
            f'<path d="M94,-160 q-22,-46 -6,-56 q18,14 20,52 z M112,-166 q-2,-46 14,-50 q12,22 -2,54 z" fill="{dark}"/><circle cx="120" cy="-156" r="5" fill="{C["ink"]}"/>'
            f'<path d="M-72,-100 q-24,20 -18,52" stroke="{dark}" stroke-width="9" fill="none" stroke-linecap="round"/><rect x="-30" y="-130" width="66" height="44" rx="12" fill="{C["coral"]}"/></g>')


def to_jerusalem(w, h):
    """The people welcome Jesus; far away stands a cross."""
    s = h / 400
    cross = f'<path d="M{w * .86},{h * .47} v{-h * .15} M{w * .835},{h * .37} h{w * .05}" stroke="#7C6AA8" stroke-width="{9 * s}" stroke-linecap="round"/>'
    coats = ''.join(f'<ellipse cx="{w * x}" cy="{h * .93}" rx="{w * .09}" ry="{h * .028}" fill="{colour}"/>' for x, colour in ((.36, C['teal']), (.52, C['plum']), (.68, C['gold'])))
    return (sky(w, h, '#8FD0E8', '#FFE2B0', '#FFF0CF') + hill(w, h, h * .5, h * .05, 44, '#CDB4C8') + cross + house(w * .04, h * .76, w * .17, h * .36, dome=True, lit=False) + house(w * .2, h * .76, w * .14, h * .26, lit=False)
            + f'<rect y="{h * .75}" width="{w}" height="{h * .3}" fill="{STREET}"/>' + palm(w * .95, h * .8, .74 * s) + figure(w * .1, h * .9, .72 * s, pose='cheer', mood='open', **CROWD[1]) + coats
            + figure(w * .5, h * .79, .84 * s, pose='wave', **JESUS) + donkey(w * .5, h * .93, .98 * s) + figure(w * .83, h * .97, .74 * s, pose='cheer', mood='open', **CROWD[3]) + figure(w * .2, h * .99, .58 * s, pose='cheer', mood='open', **CROWD[0]))


def empty_tomb(w, h):
    """Sunday morning."""
    s = h / 400
    return (sky(w, h, '#F7B58A', '#FFE2B0', '#FFF6DC') + sun(w * .82, h * .34, h * .13) + hill(w, h, h * .6, h * .05, 41, '#E8BFA0') + f'<path d="M0,{h} V{h * .36} Q{w * .3},{h * .06} {w * .56},{h * .84} V{h} Z" fill="#BFA58C"/>'
            f'<path d="M{w * .12},{h * .86} v{-h * .26} a{w * .1},{w * .1} 0 0 1 {w * .2},0 v{h * .26} z" fill="#5A4638"/>' + light(w * .22, h * .68, h * .26)
            + f'<circle cx="{w * .41}" cy="{h * .7}" r="{h * .17}" fill="#D6C2AA"/><circle cx="{w * .4}" cy="{h * .69}" r="{h * .13}" fill="#E2D2BC"/>' + hill(w, h, h * .86, h * .02, 7, C['leaf'])
            + icon('tulip', w * .08, h * .92, 46 * s) + icon('blossom', w * .48, h * .95, 34 * s) + figure(w * .62, h * .96, .84 * s, pose='cheer', mood='open', **MARY)
            + figure(w * .8, h * .97, .9 * s, pose='wave', **JESUS))


PICTURES = {'messages_from_angels': good_news, 'angels_and_shepherds': night_of_angels, 'jesus_and_the_fishermen': teaching, 'at_peters_house': full_house,
            'jesus_forgives_and_heals': through_the_roof, 'roman_officer': officer, 'how_to_talk_to_god': prayer, 'jesus_and_jairus': get_up, 'jesus_feeds_a_crowd': shared_bread,
            'way_to_the_cross': to_jerusalem, 'jesus_is_alive': empty_tomb}

if __name__ == '__main__':
    for name in sys.argv[1:] or PICTURES:
        card(f'Textures/UI/Timeline/{name}_main_text', CHAPTER, PICTURES[name])
