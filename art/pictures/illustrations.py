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


# Behind the words of a question: pale, with something to look at only in the corners.
QUESTIONS = {'01': ('sailboat', 'duck'), '02': ('candle', 'crescent-moon'), '03': ('footprints', 'herb'), '04': ('tropical-fish', 'fish'),
             '05': ('raising-hands', 'sailboat'), '06': ('sun-with-face', 'seedling')}
GROUNDS = [('#DDF0F4', '#BFE0E6', '#A6D0D8'), ('#E3E4F6', '#CDD0EE', '#B9BDE4'), ('#E6F3DA', '#CFE7BB', '#B9DAA0'), ('#FFF0CF', '#FCE0A9', '#F7D08A'),
           ('#FFE7DA', '#FBD0BA', '#F5BBA0'), ('#FFF6DD', '#FDE9B4', '#F8DA92')]


def question(number, w=1024, h=480):
    pale, far, near = GROUNDS[int(number) - 1]
    left, right = QUESTIONS[number]
    return (f'<rect width="{w}" height="{h}" fill="{pale}"/>' + hill(w, h, h * .72, 18, int(number) + 50, far) + hill(w, h, h * .86, 12, int(number) + 60, near)
            + icon(left, 84, h - 76, 112) + icon(right, w - 80, h - 70, 96))


def card(path, size, draw):
    """With round corners, to lie on parchment."""
    w, h = size
    picture(path, w, h, f'<defs><clipPath id="card"><rect width="{w}" height="{h}" rx="30"/></clipPath></defs><g clip-path="url(#card)">{draw(w, h)}</g>')


if __name__ == '__main__':
    for name, size, draw in (('tutorial_vuv', STORY, first_light), ('vuv_tutorial_area1', CHAPTER, first_path),
                             ('jesus_and_the_fishermen_vuv', STORY, great_catch), ('vuv_jesus_and_the_fishermen_area1', CHAPTER, empty_nets)):
        card('Textures/VUV/Thumbnails/' + name, size, draw)
    card('Textures/UI/Timeline/jesus_and_the_fishermen_main_text', CHAPTER, teaching)
    for number in QUESTIONS:
        picture('Textures/UI/Prompts/jesus_and_the_fishermen_' + number, 1024, 480, question(number))
