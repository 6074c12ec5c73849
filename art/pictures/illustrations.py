#!/usr/bin/env python3
"""Pictures of the stories: for their cards, their place on the timeline, and behind the questions that they ask."""
from people import figure
from scenery import boat, bush, firebug, hill, house, light, palm, sky, stars, sun, tower, water
from sheet import C, icon, picture

STORY, CHAPTER = (896, 512), (600, 400)

JESUS = dict(skin='honey', hair='brown', style='long', beard='short', robe=C['parch'], trim=C['coral'], long_robe=True)
SIMON = dict(skin='bronze', hair='black', style='curly', beard='short', robe=C['teal'])
ANDREW = dict(skin='sand', hair='copper', beard='short', robe=C['gold'], trim=C['coral'])


def fish(x, y, size, turn=0, colour=C['dusk']):
    return (f'<g transform="translate({x},{y}) rotate({turn}) scale({size / 100})"><path d="M28,0 l26,-20 q-6,20 0,40 z" fill="{colour}"/><ellipse rx="40" ry="21" fill="{colour}"/>'
            '<path d="M-38,6 q36,24 76,0 q-36,8 -76,0 z" fill="#fff" opacity=".45"/><circle cx="-22" cy="-4" r="5" fill="#fff"/><circle cx="-23" cy="-4" r="2.6" fill="#43302B"/></g>')


def full_net(x, y, s=1.0):
    """Bulging with fish, a cord at its top."""
    inside = ''.join(fish(dx, dy, 62, turn, colour) for dx, dy, turn, colour in
                     ((-44, 20, 20, '#6FA8DC'), (30, 26, -160, C['coral']), (-10, -8, -30, C['gold']), (40, -18, 200, '#6FA8DC'), (-52, -22, 50, C['teal']), (2, 48, 8, C['dusk'])))
    mesh = ''.join(f'<path d="M{dx},-62 Q{dx * 2.4},6 {dx * .8},84" />' for dx in (-36, -18, 0, 18, 36)) + ''.join(
        f'<path d="M{-w},{dy} Q0,{dy + 18} {w},{dy}"/>' for dy, w in ((-44, 56), (-16, 78), (14, 84), (44, 70)))
    return (f'<g transform="translate({x},{y}) scale({s})"><path d="M-40,-64 Q-110,10 -54,78 Q0,108 54,78 Q110,10 40,-64 Z" fill="#2F6F8C" opacity=".55"/>{inside}'
            f'<g fill="none" stroke="{C["parch"]}" stroke-width="4" opacity=".85">{mesh}</g><path d="M-42,-64 q42,14 84,0" stroke="{C["stone"]}" stroke-width="9" fill="none" stroke-linecap="round"/></g>')


def empty_net(x, y, s=1.0):
    """Spread over two posts to dry."""
    lines = ''.join(f'<path d="M{-90 + 30 * n},{-92 + 18 * (1 - abs(n - 3) / 3):.0f} q6,40 0,{70 - 6 * abs(n - 3)}"/>' for n in range(7)) + ''.join(
        f'<path d="M-90,{-92 + 18 * n} Q0,{-56 + 20 * n} 90,{-92 + 18 * n}"/>' for n in range(4))
    return (f'<g transform="translate({x},{y}) scale({s})"><path d="M-96,0 V-106 M96,0 V-106" stroke="#7A4B2D" stroke-width="14" stroke-linecap="round"/>'
            f'<g fill="none" stroke="{C["parch"]}" stroke-width="5">{lines}</g></g>')


def orb(x, y, s=1.0):
    return f'<circle cx="{x}" cy="{y}" r="{30 * s}" fill="#FFE58A" opacity=".45"/><circle cx="{x}" cy="{y}" r="{17 * s}" fill="{C["gold"]}"/><circle cx="{x - 5 * s}" cy="{y - 5 * s}" r="{6 * s}" fill="#fff"/>'


def lake_morning(w, h, shore):
    """Hills, a low sun and still water; the shore is the height of the waterline."""
    return (sky(w, h, '#FFD9A0', '#FFE9C4', '#FFF4DE') + sun(w * .76, shore - h * .13, h * .1) + hill(w, h, shore - h * .17, h * .05, 41, '#E8BFA0')
            + hill(w, h, shore - h * .08, h * .04, 43, '#C79C8F') + water(0, shore, w, h - shore, 5, '#5FA9C4'))


def first_light(w, h):
    """A child follows a light over the hills, toward the city's tower."""
    return (sky(w, h, C['night'], C['dusk'], C['dawn']) + stars(w, h * .5, 40, 4) + light(w * .8, h * .3, h * .42) + hill(w, h, h * .62, h * .06, 5, '#4D6BA8')
            + tower(w * .8, h * .72, h / 1050) + hill(w, h, h * .72, h * .05, 12, '#C98F6B') + hill(w, h, h * .86, h * .03, 21, C['leaf'])
            + palm(w * .1, h * .92, h / 700) + bush(w * .62, h * .93, h / 620) + figure(w * .36, h * .93, h / 520, pose='run', robe=C['coral'], trim=C['sun'], mood='open')
            + firebug(w * .54, h * .42, h / 330) + firebug(w * .66, h * .6, h / 500))


def first_path(w, h):
    """Ground with a gap, lights above it, a rope to find."""
    def ground(x, width, y):
        return (f'<rect x="{x}" y="{y}" width="{width}" height="{h}" rx="16" fill="#D9A876"/><rect x="{x}" y="{y}" width="{width}" height="26" rx="13" fill="{C["leaf"]}"/>'
                + ''.join(f'<circle cx="{x + 22 + n * 40}" cy="{y + 25}" r="10" fill="{C["leaf"]}"/>' for n in range(int(width / 40))))
    return (sky(w, h, '#8FD0E8', '#CDEBF0', '#FFF0CF') + sun(w * .84, h * .2, h * .1) + hill(w, h, h * .56, h * .07, 41, '#A9CFD6') + hill(w, h, h * .72, h * .05, 43, '#86B8B8')
            + ground(-20, w * .44, h * .76) + ground(w * .6, w * .5, h * .66) + palm(w * .94, h * .67, h / 620) + orb(w * .43, h * .48, 1.1) + orb(w * .52, h * .4, 1.1) + orb(w * .61, h * .44, 1.1)
            + figure(w * .22, h * .77, h / 560, pose='run', robe=C['leaf'], mood='open') + rope_coil(w * .78, h * .6, h / 900))


def rope_coil(x, y, s):
    from icons import rope
    return f'<g transform="translate({x - 64 * s * 2:.0f},{y - 54 * s * 2:.0f})">{rope(s * 2)}</g>'


def great_catch(w, h):
    """Two boats, and a net that can hardly hold the fish."""
    s = h / 512
    crew = (figure(w * .35, h * .66, .74 * s, pose='cheer', **SIMON, mood='open') + figure(w * .225, h * .66, .78 * s, **JESUS))
    return (lake_morning(w, h, h * .56) + boat(w * .8, h * .62, .72 * s, C['sun']) + figure(w * .855, h * .655, .5 * s, pose='wave', **ANDREW) + hull(w * .8, h * .65, .65 * s)
            + crew + hull(w * .28, h * .66, 1.35 * s) + full_net(w * .56, h * .75, 1.12 * s)
            + f'<path d="M{w * .41},{h * .66} Q{w * .47},{h * .56} {w * .535},{h * .62}" stroke="{C["stone"]}" stroke-width="{7 * s}" fill="none" stroke-linecap="round"/>'
            + fish(w * .7, h * .86, 60 * s, -24) + fish(w * .44, h * .93, 52 * s, 16, C['coral']))


def hull(x, y, s=1.0):
    """A boat without a mast, drawn over those who stand in it."""
    return (f'<g transform="translate({x},{y}) scale({s})"><path d="M-150,-34 q150,44 300,0 l-38,72 q-112,24 -224,0 z" fill="#9A6B43"/>'
            '<path d="M-150,-34 q150,44 300,0 l-7,14 q-143,40 -286,0 z" fill="#B98252"/><path d="M70,-14 q46,-6 80,-20 l-38,72 q-26,6 -54,9 z" fill="#000" opacity=".12"/></g>')


def empty_nets(w, h):
    """The shore in the morning: nets that caught nothing, and a friend who comes along."""
    s = h / 400
    return (lake_morning(w, h, h * .5) + boat(w * .63, h * .6, .62 * s) + hill(w, h, h * .76, h * .02, 7, '#F0D3A2') + empty_net(w * .2, h * .85, 1.05 * s)
            + figure(w * .46, h * .92, .82 * s, **SIMON, mood='calm') + figure(w * .83, h * .93, .86 * s, pose='wave', **JESUS) + icon('spiral-shell', w * .1, h * .9, 40 * s))


def teaching(w, h):
    """Jesus speaks from the boat; children and grown-ups listen on the shore."""
    s = h / 400
    crowd = [dict(skin='honey', hair='black', style='braids', robe=C['plum']), dict(skin='umber', hair='black', style='curly', robe=C['gold'], trim=C['coral']),
             dict(skin='sand', hair='brown', style='bun', cloth=C['teal'], robe=C['parch2'], trim=C['teal'], long_robe=True), dict(skin='rose', hair='copper', robe=C['leaf'])]
    places = [(.08, .98, .6), (.2, .95, .66), (.33, .97, .8), (.45, 1.0, .58)]
    return (lake_morning(w, h, h * .5) + figure(w * .72, h * .7, .9 * s, pose='wave', **JESUS) + hull(w * .72, h * .68, 1.1 * s) + f'<path d="M0,{h * .78} Q{w * .36},{h * .7} {w * .62},{h} L0,{h} Z" fill="#F0D3A2"/>'
            + ''.join(figure(w * x, h * y, size * s, **look) for (x, y, size), look in zip(places, crowd)))


def other_boat(w, h):
    """Noon on the lake: a child calls Zebedee, whose boat has room for more fish."""
    s = h / 400
    return (sky(w, h, '#7FC9EC', '#CDEBF0', '#FFF6DC') + sun(w * .82, h * .16, h * .1) + hill(w, h, h * .42, h * .05, 41, '#A9CFD6') + hill(w, h, h * .48, h * .03, 43, '#86B8B8')
            + water(0, h * .5, w, h * .5, 5, '#5FA9C4') + boat(w * .74, h * .6, .8 * s, C['coral']) + figure(w * .7, h * .7, .66 * s, skin='honey', hair='white', style='bald', beard='full', robe=C['dusk'], mood='open')
            + hull(w * .72, h * .7, .95 * s) + ''.join(f'<rect x="{n * 50 * s - 6}" y="{h * .82}" width="{46 * s}" height="{17 * s}" rx="4" fill="{"#9A6B43" if n % 2 else "#B07A4C"}"/>' for n in range(6))
            + f'<path d="M{40 * s},{h * .86} v{h * .14} M{250 * s},{h * .86} v{h * .14}" stroke="#7A4B2D" stroke-width="{14 * s}"/>'
            + figure(w * .28, h * .83, .78 * s, pose='wave', robe=C['leaf'], mood='open') + fish(w * .52, h * .9, 52 * s, -24) + fish(w * .6, h * .95, 44 * s, 16, C['coral']))


def lamb(x, y, s=1.0):
    wool = ''.join(f'<circle cx="{cx}" cy="{cy}" r="{r}"/>' for cx, cy, r in ((-30, -50, 24), (0, -58, 28), (30, -50, 24), (-20, -34, 24), (18, -34, 25)))
    return (f'<g transform="translate({x},{y}) scale({s})"><ellipse cy="2" rx="52" ry="7" fill="#000" opacity=".12"/><path d="M-22,-20 v20 M-8,-20 v20 M14,-20 v20 M28,-20 v20" stroke="#C98A5B" stroke-width="9" stroke-linecap="round"/>'
            f'<g fill="#FFF6EA">{wool}</g><ellipse cx="-52" cy="-62" rx="19" ry="16" fill="#E8B07A"/><circle cx="-44" cy="-76" r="14" fill="#FFF6EA"/><circle cx="-56" cy="-65" r="3.4" fill="#43302B"/></g>')


def basket(x, y, s=1.0):
    """Full of bread."""
    loaves = ''.join(f'<ellipse cx="{cx}" cy="{cy}" rx="19" ry="12" fill="{colour}"/>' for cx, cy, colour in ((-22, -50, '#D9924A'), (20, -51, '#E0A860'), (0, -60, '#F0B468')))
    return (f'<g transform="translate({x},{y}) scale({s})"><ellipse cy="0" rx="44" ry="7" fill="#000" opacity=".12"/>{loaves}<path d="M-46,-48 h92 l-12,46 q-34,8 -68,0 z" fill="#C99A62"/>'
            '<path d="M-46,-48 h92 l-3,12 h-86 z" fill="#E0B880"/><path d="M-40,-24 h80 M-36,-12 h72" stroke="#A97C48" stroke-width="4"/></g>')


def meadow(w, h, far, middle, near):
    return hill(w, h, h * .46, h * .06, 41, far) + hill(w, h, h * .6, h * .05, 43, middle) + hill(w, h, h * .78, h * .02, 7, near)


CROWD = [dict(skin='honey', hair='black', style='braids', robe=C['plum']), dict(skin='umber', hair='black', style='curly', robe=C['gold'], trim=C['coral']),
         dict(skin='sand', hair='brown', style='bun', cloth=C['teal'], robe=C['parch2'], trim=C['teal'], long_robe=True), dict(skin='rose', hair='copper', robe=C['coral']),
         dict(skin='bronze', hair='grey', beard='full', robe=C['dusk'], long_robe=True)]


def shared_bread(w, h):
    """A boy gives his bread, and there is enough for everyone."""
    s = h / 512
    back = ''.join(figure(w * x, h * .7, .42 * s, **CROWD[n % 5]) for n, x in enumerate((.06, .15, .25, .74, .84, .94)))
    return (sky(w, h, '#8FD0E8', '#D6EEF0', '#FFF0CF') + sun(w * .5, h * .24, h * .12) + meadow(w, h, '#B5DCC4', '#8BC882', C['leaf']) + back
            + figure(w * .42, h * .93, .98 * s, pose='wave', **JESUS) + figure(w * .6, h * .94, .74 * s, pose='cheer', skin='umber', hair='black', style='curly', robe=C['gold'], trim=C['coral'], mood='open')
            + basket(w * .51, h * .96, 1.1 * s) + basket(w * .2, h * .95, .9 * s) + basket(w * .82, h * .95, .95 * s))


def lost_lamb(w, h):
    s = h / 400
    return (sky(w, h, '#7FC9EC', '#CDEBF0', '#FFF6DC') + sun(w * .8, h * .2, h * .1) + meadow(w, h, '#B5DCC4', '#8BC882', C['leaf'])
            + ''.join(figure(w * x, h * .64, .36 * s, **CROWD[n]) for n, x in enumerate((.1, .2, .31))) + figure(w * .36, h * .93, .86 * s, pose='run', robe=C['coral'], mood='open') + lamb(w * .72, h * .92, 1.25 * s))


def hungry(w, h):
    """Somebody on a golden hill thinks of bread; a child brings some."""
    s = h / 400
    thought = ''.join(f'<circle cx="{w * .72 + x * s}" cy="{h * .24 + y * s}" r="{r * s}" fill="#fff"/>' for x, y, r in ((-44, 4, 34), (0, -14, 40), (42, 2, 34), (0, 18, 38), (20, 66, 9), (12, 88, 6)))
    return (sky(w, h, '#F6B27C', '#FFE2B0', '#FFF0CF') + sun(w * .2, h * .26, h * .11) + meadow(w, h, '#EBCFA4', '#D9B964', '#CDBF62') + thought
            + f'<ellipse cx="{w * .72}" cy="{h * .245}" rx="{38 * s}" ry="{20 * s}" fill="#D9924A"/><ellipse cx="{w * .72}" cy="{h * .235}" rx="{33 * s}" ry="{15 * s}" fill="#F0B468"/>'
            + figure(w * .7, h * .94, .9 * s, **CROWD[2]) + figure(w * .32, h * .94, .84 * s, pose='run', robe=C['leaf'], mood='open') + basket(w * .5, h * .96, .8 * s))


def bread_at_night(w, h):
    """By the lake, in the light of a fire."""
    s = h / 400
    fire = (f'<g transform="translate({w * .5},{h * .9}) scale({s})"><path d="M-34,0 L34,-12 M-34,-12 L34,0" stroke="#7A4B2D" stroke-width="12" stroke-linecap="round"/>'
            f'<path d="M0,-78 q34,34 26,60 q-26,18 -52,0 q-8,-22 10,-34 q2,12 10,10 q-6,-18 6,-36 z" fill="#FF9A3D"/><path d="M2,-44 q18,18 12,32 q-14,8 -28,0 q-2,-12 8,-18 z" fill="{C["sun"]}"/></g>')
    return (sky(w, h, C['night'], '#5B5490', '#C98BA8') + stars(w, h * .45, 40, 4) + sun(w * .8, h * .2, h * .08) + hill(w, h, h * .5, h * .05, 41, '#6C6A9C') + water(0, h * .56, w, h * .3, 5, '#3A5C9C')
            + hill(w, h, h * .8, h * .02, 7, '#4F8C86') + light(w * .5, h * .84, h * .34) + figure(w * .24, h * .94, .8 * s, **CROWD[4]) + figure(w * .76, h * .95, .7 * s, pose='cheer', **CROWD[1], mood='open')
            + basket(w * .37, h * .97, .8 * s) + basket(w * .63, h * .97, .8 * s) + fire)


JAIRUS = dict(skin='honey', hair='black', beard='full', cloth=C['parch'], robe=C['leafD'], long_robe=True)
DAUGHTER = dict(skin='honey', hair='black', style='braids', robe=C['coral'], trim=C['sun'])


def room(w, h, light_x):
    """Inside a house at evening: a wall, a window with stars, a lamp and a bed."""
    s = h / 512
    return (f'<rect width="{w}" height="{h}" fill="#E9B98A"/><rect y="{h * .8}" width="{w}" height="{h * .2}" fill="#C98F6B"/>'
            f'<path d="M{w * .08},{h * .46} v{-h * .2} a{h * .12},{h * .12} 0 0 1 {h * .24},0 v{h * .2} z" fill="{C["night"]}"/>'
            f'<g transform="translate({w * .1},{h * .18})">{stars(w * .1, h * .25, 7, 9)}</g>' + light(w * light_x, h * .45, h * .62) + f'<rect x="{w * .5}" y="{h * .7}" width="{w * .4}" height="{h * .2}" rx="{16 * s}" fill="#9A6B43"/>'
            f'<rect x="{w * .49}" y="{h * .64}" width="{w * .42}" height="{h * .13}" rx="{26 * s}" fill="{C["teal"]}"/><rect x="{w * .8}" y="{h * .58}" width="{w * .11}" height="{h * .11}" rx="{22 * s}" fill="{C["parch"]}"/>')


def get_up(w, h):
    """Jesus has called the girl, and she stands there, well again."""
    s = h / 512
    return (room(w, h, .52) + figure(w * .14, h * .95, .92 * s, pose='cheer', **JAIRUS, mood='open') + figure(w * .88, h * .95, .9 * s, pose='cheer', skin='honey', hair='brown', style='bun', cloth=C['plum'], robe=C['parch2'], trim=C['plum'], long_robe=True, mood='open')
            + figure(w * .4, h * .96, 1.0 * s, pose='wave', **JESUS) + figure(w * .62, h * .96, .78 * s, pose='cheer', **DAUGHTER, mood='open'))


def looks_for_jesus(w, h):
    """A father at the harbour, and a boat that comes."""
    s = h / 400
    return (sky(w, h, '#8FD0E8', '#D6EEF0', '#FFF6DC') + sun(w * .84, h * .18, h * .1) + hill(w, h, h * .42, h * .05, 41, '#B7DCD2') + hill(w, h, h * .48, h * .03, 43, '#8CC3A4')
            + water(0, h * .5, w, h * .5, 5, '#5FA9C4') + boat(w * .74, h * .6, .8 * s, C['parch']) + figure(w * .68, h * .7, .62 * s, **JESUS) + hull(w * .72, h * .7, .95 * s)
            + hill(w, h, h * .86, h * .015, 7, '#F0D3A2') + figure(w * .32, h * .95, .92 * s, pose='wave', **JAIRUS, mood='calm') + figure(w * .12, h * .95, .72 * s, pose='run', robe=C['leaf']))


def touched(w, h):
    """So many people in the street, and one woman who reaches for his robe."""
    s = h / 400
    houses = ''.join(f'<rect x="{w * x}" y="{h * y}" width="{w * .22}" height="{h}" fill="{colour}"/>' for x, y, colour in
                     ((-.02, .3, '#E6C39C'), (.2, .42, '#DDAF86'), (.42, .26, '#E6C39C'), (.62, .4, '#DDAF86'), (.82, .3, '#E6C39C')))
    return (sky(w, h, '#7FC9EC', '#CDEBF0', '#FFF6DC') + houses + f'<rect y="{h * .84}" width="{w}" height="{h * .2}" fill="#EAD7B4"/>'
            + ''.join(figure(w * x, h * .82, .62 * s, **CROWD[n % 5]) for n, x in enumerate((.06, .19, .68, .81, .94)))
            + light(w * .45, h * .66, h * .3) + figure(w * .58, h * .96, .98 * s, **JESUS)
            + figure(w * .33, h * .97, .84 * s, pose='wave', skin='sand', hair='brown', style='bun', cloth=C['dusk'], robe=C['plum'], long_robe=True))


def to_the_house(w, h):
    """Night on the hill: a child with a light goes up to a house whose window shines."""
    s = h / 400
    return (sky(w, h, C['night'], '#5B5490', '#C98BA8') + stars(w, h * .5, 46, 4) + hill(w, h, h * .6, h * .07, 41, '#6C6A9C') + hill(w, h, h * .78, h * .04, 12, '#6F5C8E')
            + light(w * .76, h * .56, h * .36) + house(w * .64, h * .82, w * .22, h * .28, dome=True) + hill(w, h, h * .8, h * .02, 7, '#8E7FB4') + light(w * .36, h * .7, h * .3)
            + figure(w * .3, h * .95, .86 * s, pose='run', robe=C['leaf'], mood='open') + firebug(w * .44, h * .62, h / 420) + firebug(w * .56, h * .34, h / 600))


# Behind the words of a question: pale, with something to look at only in the corners.
QUESTIONS = {
    'jesus_and_the_fishermen_01': ('sailboat', 'duck'), 'jesus_and_the_fishermen_02': ('candle', 'crescent-moon'), 'jesus_and_the_fishermen_03': ('footprints', 'herb'),
    'jesus_and_the_fishermen_04': ('tropical-fish', 'fish'), 'jesus_and_the_fishermen_05': ('raising-hands', 'sailboat'), 'jesus_and_the_fishermen_06': ('sun-with-face', 'seedling'),
    'messages_from_angels_01': ('dove', 'envelope'), 'angels_and_shepherds_01': ('ewe', 'shooting-star'), 'jesus_feeds_a_crowd_01': ('basket', 'bread'),
    'roman_officer_01': ('classical-building', 'red-heart'), 'jesus_is_alive_01': ('sunrise', 'tulip'), 'how_to_talk_to_god_01': ('folded-hands', 'speech-balloon'),
    'way_to_the_cross_01': ('palm-tree', 'donkey'), 'jesus_and_jairus_01': ('sunflower', 'bread'), 'jesus_forgives_and_heals_01': ('house', 'ladder'), 'at_peters_house_01': ('door', 'teapot')}
GROUNDS = [('#DDF0F4', '#BFE0E6', '#A6D0D8'), ('#E3E4F6', '#CDD0EE', '#B9BDE4'), ('#E6F3DA', '#CFE7BB', '#B9DAA0'), ('#FFF0CF', '#FCE0A9', '#F7D08A'),
           ('#FFE7DA', '#FBD0BA', '#F5BBA0'), ('#FFF6DD', '#FDE9B4', '#F8DA92')]


def question(number, left, right, w=1024, h=480):
    pale, far, near = GROUNDS[number % len(GROUNDS)]
    return (f'<rect width="{w}" height="{h}" fill="{pale}"/>' + hill(w, h, h * .72, 18, number + 51, far) + hill(w, h, h * .86, 12, number + 61, near)
            + icon(left, 84, h - 76, 112) + icon(right, w - 80, h - 70, 96))


def card(path, size, draw):
    """With round corners, to lie on parchment."""
    w, h = size
    picture(path, w, h, f'<defs><clipPath id="card"><rect width="{w}" height="{h}" rx="30"/></clipPath></defs><g clip-path="url(#card)">{draw(w, h)}</g>')


if __name__ == '__main__':
    for name, size, draw in (('tutorial_vuv', STORY, first_light), ('vuv_tutorial_area1', CHAPTER, first_path),
                             ('jesus_and_the_fishermen_vuv', STORY, great_catch), ('vuv_jesus_and_the_fishermen_area1', CHAPTER, empty_nets),
                             ('vuv_jesus_and_the_fishermen_area2', CHAPTER, other_boat), ('jesus_feeds_a_crowd_vuv', STORY, shared_bread),
                             ('vuv_jesus_feeds_a_crowd_area1', CHAPTER, lost_lamb), ('vuv_jesus_feeds_a_crowd_area2', CHAPTER, hungry), ('vuv_jesus_feeds_a_crowd_area3', CHAPTER, bread_at_night),
                             ('jesus_and_jairus_vuv', STORY, get_up), ('vuv_jesus_and_jairus_area1', CHAPTER, looks_for_jesus),
                             ('vuv_jesus_and_jairus_area2', CHAPTER, touched), ('vuv_jesus_and_jairus_area3', CHAPTER, to_the_house)):
        card('Textures/VUV/Thumbnails/' + name, size, draw)
    for number, (prompt, icons) in enumerate(QUESTIONS.items()):
        picture('Textures/UI/Prompts/' + prompt, 1024, 480, question(number, *icons))
