#!/usr/bin/env python3
"""Pictures of the story of the Roman officer."""
from illustrations import CHAPTER, JESUS, STORY, card, orb
from people import figure
from scenery import hill, light, palm, sky, sun
from sheet import C, picture

RED, MARBLE = '#C9503F', '#F7EBDD'
OFFICER = dict(skin='sand', hair='black', helmet=RED, robe=RED, trim=C['gold'])
SOLDIER = dict(skin='honey', hair='black', helmet='#8E97A6', robe='#B9C2CC', trim='#7A4B2D')


def trumpet(x, y, s, colour=C['gold'], dark=C['goldD']):
    return (f'<g transform="translate({x},{y}) scale({s})"><path d="M-34,22 A38,38 0 1 1 30,26" fill="none" stroke="{colour}" stroke-width="11" stroke-linecap="round"/>'
            f'<path d="M24,20 l20,26 q-22,14 -38,4 z" fill="{dark}"/><path d="M-40,0 h78" stroke="#9A6B43" stroke-width="7" stroke-linecap="round"/><circle cx="-35" cy="24" r="7" fill="#7A4B2D"/></g>')


def shield(x, y, s, flat=False):
    """Seen from the side when it lies on somebody's hands."""
    if flat:
        return f'<g transform="translate({x},{y}) scale({s})"><path d="M-78,10 q78,-30 156,0 v10 q-78,-26 -156,0 z" fill="{C["goldD"]}"/><path d="M-78,2 q78,-30 156,0 v12 q-78,-28 -156,0 z" fill="{RED}"/></g>'
    return (f'<g transform="translate({x},{y}) scale({s})"><rect x="-40" y="-58" width="80" height="116" rx="14" fill="{C["gold"]}"/><rect x="-34" y="-52" width="68" height="104" rx="10" fill="{RED}"/><circle r="14" fill="{C["gold"]}"/>'
            f'<path d="M-10,-14 L-24,-40 M10,-14 L24,-40 M-10,14 L-24,40 M10,14 L24,40" stroke="{C["sun"]}" stroke-width="6" stroke-linecap="round"/></g>')


def villa(x, y, w, h, lit='#FFE6A8'):
    """White columns below a low red roof; x is its left side, y the ground."""
    columns = ''.join(f'<rect x="{x + w * (.03 + .29 * n)}" y="{y - h * .68}" width="{w * .07}" height="{h * .68}" rx="{w * .02}" fill="{MARBLE}"/>' for n in range(4))
    return (f'<rect x="{x}" y="{y - h * .7}" width="{w}" height="{h * .7}" fill="#F3CDA8"/><path d="M{x + w * .42},{y} v{-h * .36} a{w * .08},{w * .08} 0 0 1 {w * .16},0 v{h * .36} z" fill="{lit}"/>{columns}'
            f'<rect x="{x - w * .05}" y="{y - h * .76}" width="{w * 1.1}" height="{h * .09}" fill="{MARBLE}"/><path d="M{x - w * .07},{y - h * .75} L{x + w / 2},{y - h * 1.05} L{x + w * 1.07},{y - h * .75} z" fill="#D8704E"/>'
            f'<rect x="{x - w * .05}" y="{y - h * .04}" width="{w * 1.1}" height="{h * .05}" fill="{MARBLE}"/>')


def one_word(w, h):
    """The officer and Jesus; far away the house where a light goes on."""
    s = h / 512
    return (sky(w, h, '#8FD0E8', '#FFE2B0', '#FFF0CF') + sun(w * .12, h * .2, h * .09) + hill(w, h, h * .56, h * .05, 41, '#E4D3B2') + hill(w, h, h * .68, h * .03, 12, '#C9BC78') + light(w * .8, h * .5, h * .34)
            + villa(w * .7, h * .72, w * .2, h * .32) + hill(w, h, h * .78, h * .015, 7, '#EAD7B4') + ''.join(f'<circle cx="{w * (.5 + .045 * n)}" cy="{h * (.44 - .02 * n + .006 * n * n)}" r="{(13 - 1.6 * n) * s}" fill="{C["sun"]}"/>' for n in range(6))
            + figure(w * .42, h * .95, 1.02 * s, pose='wave', **JESUS) + figure(w * .2, h * .96, 1.0 * s, **OFFICER) + palm(w * .96, h * .84, .7 * s))


def on_shields(w, h):
    """Soldiers hold up their shields, and a child runs over them."""
    s = h / 400
    places = (.2, .45, .7)
    return (sky(w, h, '#7FC9EC', '#D6EEF0', '#FFF6DC') + sun(w * .86, h * .16, h * .09) + hill(w, h, h * .56, h * .05, 41, '#E4D3B2') + hill(w, h, h * .74, h * .03, 12, '#C9BC78') + f'<rect y="{h * .88}" width="{w}" height="{h * .14}" fill="#EAD7B4"/>'
            + ''.join(figure(w * x, h * .97, .72 * s, pose='cheer', **SOLDIER) + shield(w * x, h * .5, .94 * s, True) for x in places)
            + figure(w * .47, h * .49, .66 * s, pose='run', robe=C['leaf'], mood='open') + orb(w * .68, h * .26, 1.1 * s) + trumpet(w * .92, h * .8, .9 * s))


def water_road(w, h):
    """In a small boat high over the roofs."""
    s = h / 400
    arch = lambda x: f'<path d="M{w * x},{h * 1.02} V{h * .66} H{w * (x + .25)} V{h * 1.02} H{w * (x + .215)} V{h * .92} a{w * .09},{h * .15} 0 0 0 {-w * .18},0 V{h * 1.02} z" fill="{MARBLE}"/>'
    domes = ''.join(f'<rect x="{w * x}" y="{h * .52}" width="{w * .17}" height="{h * .5}" fill="#F0D9BC"/><path d="M{w * (x - .005)},{h * .53} a{w * .09},{h * .15} 0 0 1 {w * .18},0 z" fill="{colour}"/>' for x, colour in ((.05, C['coral']), (.36, C['teal']), (.74, C['plum'])))
    boat = (f'<g transform="translate({w * .5},{h * .64}) scale({1.1 * s})"><path d="M-96,-34 q96,26 192,0 l-24,44 q-72,12 -144,0 z" fill="{RED}"/><path d="M-96,-34 q96,26 192,0 l-6,12 q-90,24 -180,0 z" fill="#E0705C"/></g>')
    return (sky(w, h, '#7FC9EC', '#D6EEF0', '#FFF6DC') + sun(w * .86, h * .18, h * .1) + hill(w, h, h * .5, h * .04, 41, '#B9D8CE') + domes + ''.join(arch(.25 * n) for n in range(4)) + f'<rect y="{h * .63}" width="{w}" height="{h * .055}" fill="#8CCBE0"/>'
            + f'<path d="M{w * .4},{h * .62} V{h * .26}" stroke="#7A4B2D" stroke-width="{8 * s}" stroke-linecap="round"/><path d="M{w * .4},{h * .26} l{w * .1},{h * .05} l{-w * .1},{h * .05} z" fill="{C["sun"]}"/>'
            + figure(w * .52, h * .64, .84 * s, pose='cheer', robe=C['leaf'], mood='open') + boat + f'<rect y="{h * .67}" width="{w}" height="{h * .05}" fill="{MARBLE}"/>' + orb(w * .72, h * .28, 1.2 * s))


def runs_ahead(w, h):
    """A light leads over land that rises from the water."""
    s = h / 400
    land = ''.join(f'<rect x="{w * x}" y="{h * y}" width="{w * .17}" height="{h}" rx="10" fill="#D9A876"/><rect x="{w * (x - .008)}" y="{h * y}" width="{w * .186}" height="{h * .06}" rx="12" fill="{C["leaf"]}"/>'
                   + ''.join(f'<circle cx="{w * (x + .035 + .05 * n)}" cy="{h * y - 9 * s}" r="{7 * s}" fill="{colour}"/><circle cx="{w * (x + .035 + .05 * n)}" cy="{h * y - 9 * s}" r="{3 * s}" fill="{C["gold"]}"/>' for n, colour in enumerate((C['coral'], '#fff', C['sun'])))
                   for x, y in ((.02, .78), (.23, .74), (.44, .66), (.65, .56)))
    band = f'<path d="M{w * .3},{h * .4} Q{w * .5},{h * .46} {w * .72},{h * .24}" stroke="{C["sun"]}" stroke-width="{13 * s}" stroke-linecap="round" fill="none" opacity=".75"/>'
    return (sky(w, h, '#7C8FD6', '#FFBE9C', '#FFE2C4') + sun(w * .14, h * .26, h * .11) + hill(w, h, h * .56, h * .05, 41, '#D9B4C8') + hill(w, h, h * .68, h * .04, 12, '#AFBF84') + f'<rect y="{h * .82}" width="{w}" height="{h * .2}" fill="#5FA9C4"/>'
            + villa(w * .82, h * .6, w * .16, h * .26) + land + band + light(w * .73, h * .23, h * .2) + f'<circle cx="{w * .73}" cy="{h * .23}" r="{17 * s}" fill="#FFF8DC"/>' + figure(w * .5, h * .665, .8 * s, pose='run', robe=C['coral'], trim=C['sun'], mood='open'))


if __name__ == '__main__':
    card('Textures/VUV/Thumbnails/roman_officer_vuv', STORY, one_word)
    card('Textures/VUV/Thumbnails/vuv_roman_officer_area1', CHAPTER, on_shields)
    card('Textures/VUV/Thumbnails/vuv_roman_officer_area2', CHAPTER, water_road)
    card('Textures/VUV/Thumbnails/vuv_roman_officer_area3', CHAPTER, runs_ahead)
    picture('Textures/VUV/Trumpet', 128, 128, trumpet(66, 58, 1.05, C['coral'], C['coralD']))  # in the bubble over it
