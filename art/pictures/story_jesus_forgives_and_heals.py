#!/usr/bin/env python3
"""The story of the four friends, on its card and on those of its chapters."""
from illustrations import CHAPTER, STORY, card, rope_coil
from people import figure, head
from scenery import bush, hill, sky, sun, water
from sheet import C
from timeline import through_the_roof

FRIENDS = [dict(skin='umber', hair='black', style='curly', robe=C['leaf'], trim=C['gold']), dict(skin='bronze', hair='black', beard='short', cloth=C['parch'], robe=C['dusk'], trim=C['parch2']),
           dict(skin='sand', hair='brown', beard='short', robe=C['coralD'], trim=C['sun']), dict(skin='honey', hair='grey', beard='full', robe='#7D8C4A', trim=C['parch2'])]
BENJAMIN = dict(skin='sand', hair='brown', beard='short')


def roofs(w, h, y, *houses):
    """Flat roofs at the height y, each from a place to the next one, with beams and windows below."""
    svg = ''
    for x0, x1 in houses:
        x, wide = x0 * w, (x1 - x0) * w
        svg += (f'<rect x="{x}" y="{y}" width="{wide}" height="{h}" fill="#DDB07F"/><rect x="{x - 8}" y="{y - 10}" width="{wide + 16}" height="{h * .06}" rx="8" fill="#F3E0BC"/>'
                + ''.join(f'<circle cx="{x + 24 + n * 40}" cy="{y + h * .1}" r="7" fill="#7A4B2D"/>' for n in range(int((wide - 20) / 40)))
                + ''.join(f'<path d="M{x + 40 + n * 100},{y + h * .32} v-40 a16,16 0 0 1 32,0 v40 z" fill="#7A4B2D"/>' for n in range(int((wide - 30) / 100))))
    return svg


def carried(x, y, s):
    """Benjamin on his mat between four friends; the mat's middle is above the point."""
    back = figure(x - 128 * s, y - 12 * s, .66 * s, **FRIENDS[3]) + figure(x + 132 * s, y - 12 * s, .66 * s, **FRIENDS[2])
    mat = (f'<g transform="translate({x},{y - 78 * s}) scale({s})"><path d="M-140,0 L-96,10 M140,0 L96,10" stroke="{C["stone"]}" stroke-width="7" stroke-linecap="round"/>'
           f'<path d="M-50,2 q60,-44 142,-6 l2,14 h-144 z" fill="#B9835A"/><path d="M-100,8 q100,20 200,0 v13 q-100,20 -200,0 z" fill="{C["edge"]}"/><path d="M-78,12 l20,3 v13 l-20,-3 z M58,15 l20,-3 v13 l-20,3 z" fill="{C["coral"]}"/></g>'
           f'<g transform="translate({x - 62 * s},{y - 100 * s}) scale({.44 * s}) rotate(-58)">{head(mood="smile", **BENJAMIN)}</g>')
    return back + mat + figure(x - 186 * s, y, .72 * s, **FRIENDS[1]) + figure(x + 192 * s, y, .72 * s, **FRIENDS[0])


def over_the_roofs(w, h):
    """A child waves the way over a plank; the friends follow with the mat."""
    s = h / 512
    town = ''.join(f'<rect x="{w * x}" y="{h * y}" width="{w * wide}" height="{h}" fill="{colour}"/>' for x, y, wide, colour in
                   ((0, .5, .14, '#F0D9B4'), (.16, .42, .12, '#F0D9B4'), (.36, .5, .2, '#F0D9B4'), (.62, .44, .14, '#F0D9B4'), (.82, .5, .2, '#F0D9B4')))
    return (sky(w, h, '#7FC9EC', '#CDEBF0', '#FFF6DC') + sun(w * .84, h * .2, h * .11) + hill(w, h, h * .5, h * .04, 41, '#B4D3D6') + town
            + roofs(w, h, h * .78, (-.02, .62), (.76, 1.02)) + f'<rect x="{w * .6}" y="{h * .762}" width="{w * .18}" height="{17 * s}" rx="5" fill="#9A6B43"/>'
            + carried(w * .32, h * .78, 1.12 * s) + figure(w * .86, h * .785, .84 * s, pose='cheer', robe=C['coral'], trim=C['sun'], mood='open'))


def run_along(w, h):
    """Friends who come running behind a child, among the vines; one has a rope."""
    s = h / 400
    vines = ''.join(f'<path d="M{w * x},{h * .78} v{-62 * s}" stroke="#7A4B2D" stroke-width="{7 * s}"/>' + bush(w * x, h * .65, .5 * s, C['leafD'])
                    + ''.join(f'<circle cx="{w * x + dx * s}" cy="{h * .655 + dy * s}" r="{6 * s}" fill="{C["plum"]}"/>' for dx, dy in ((-6, 0), (6, 0), (0, 9), (0, -8))) for x in (.06, .3, .54, .78, .97))
    return (sky(w, h, '#A9C8EA', '#FBE0CC', '#FFF0D8') + sun(w * .86, h * .2, h * .1) + hill(w, h, h * .46, h * .05, 41, '#A9CFDA') + hill(w, h, h * .56, h * .06, 43, '#C6D79A')
            + hill(w, h, h * .7, h * .03, 7, '#98BF66') + vines + f'<rect y="{h * .86}" width="{w}" height="{h * .2}" fill="{C["leaf"]}"/>'
            + ''.join(figure(w * x, h * .93, .6 * s, pose='run', mood='open', **friend) for x, friend in zip((.58, .42, .26, .1), FRIENDS))
            + figure(w * .78, h * .94, .6 * s, pose='run', robe=C['coral'], trim=C['sun'], mood='open') + rope_coil(w * .9, h * .88, h / 1900))


def race_home(w, h):
    """Golden evening by the lake: Benjamin leaps ahead with his mat, a child runs after him."""
    s = h / 400
    mat = (f'<g transform="translate({w * .68},{h * .56}) rotate(-8) scale({s})"><rect x="-52" y="-15" width="104" height="30" rx="15" fill="{C["edge"]}"/><rect x="-34" y="-15" width="13" height="30" fill="{C["coral"]}"/>'
           f'<rect x="21" y="-15" width="13" height="30" fill="{C["coral"]}"/><ellipse cx="-46" rx="6" ry="13" fill="{C["stone"]}"/></g>')
    return (sky(w, h, '#F0A868', '#FFE2B0', '#FFF0D6') + sun(w * .2, h * .26, h * .12) + hill(w, h, h * .46, h * .05, 41, '#E2B58E') + hill(w, h, h * .54, h * .03, 43, '#CF9A80') + water(0, h * .58, w, h * .5, 5, '#6F9C94')
            + f'<rect x="-20" y="{h * .84}" width="{w * .52}" height="{h}" rx="16" fill="#C98D62"/><rect x="-20" y="{h * .83}" width="{w * .53}" height="{24 * s}" rx="{12 * s}" fill="#CDBF62"/>'
            + f'<rect x="{w * .8}" y="{h * .84}" width="{w * .4}" height="{h}" rx="16" fill="#C98D62"/><rect x="{w * .79}" y="{h * .83}" width="{w * .4}" height="{24 * s}" rx="{12 * s}" fill="#CDBF62"/>'
            + figure(w * .68, h * .76, .86 * s, pose='run', robe='#B9835A', trim=C['parch2'], **{**BENJAMIN, 'mood': 'open'}) + mat + figure(w * .28, h * .85, .74 * s, pose='run', robe=C['coral'], trim=C['sun'], mood='open'))


if __name__ == '__main__':
    for name, size, draw in (('jesus_forgives_and_heals_vuv', STORY, over_the_roofs), ('vuv_jesus_forgives_and_heals_area1', CHAPTER, run_along),
                             ('vuv_jesus_forgives_and_heals_area2', CHAPTER, through_the_roof), ('vuv_jesus_forgives_and_heals_area3', CHAPTER, race_home)):
        card('Textures/VUV/Thumbnails/' + name, size, draw)
