#!/usr/bin/env python3
"""The places of the city's map, each on its own piece of ground, so that a screen can set and light them one by one."""

from people import shade
from scenery import bush, palm, tower
from sheet import C, Sheet, icon

WALL, WALL2, SAND, GRASS = '#F6E2BE', '#EBCB9C', '#E3B98A', C['leaf']
SIZE = 440  # each is drawn on a square of this size


def ground(colour=GRASS, width=400):
    """What a place stands on; its upper middle is the origin."""
    return (f'<ellipse cy="8" rx="{width / 2}" ry="38" fill="#000" opacity=".12"/><ellipse rx="{width / 2}" ry="36" fill="{colour}"/>'
            f'<ellipse cy="-5" rx="{width / 2 - 16}" ry="28" fill="#fff" opacity=".10"/>')


def block(x, y, w, h, wall=WALL, radius=8):
    """A wall from x to the right, standing on y, with its darker side."""
    return f'<rect x="{x}" y="{y - h}" width="{w}" height="{h}" rx="{radius}" fill="{wall}"/><rect x="{x + w * .74}" y="{y - h}" width="{w * .26}" height="{h}" rx="{radius}" fill="#000" opacity=".09"/>'


def roof(x, y, w, colour):
    return f'<rect x="{x - 9}" y="{y - 16}" width="{w + 18}" height="22" rx="9" fill="{colour}"/>'


def dome(x, y, r, colour):
    return (f'<path d="M{x - r},{y} a{r},{r * .98} 0 0 1 {2 * r},0 z" fill="{colour}"/>' + shade(f'M{x + r * .3},{y - r * .93} a{r},{r} 0 0 1 {r * .7},{r * .93} h{-r * .5} q0,{-r * .6} {-r * .2},{-r * .93} z')
            + f'<circle cx="{x}" cy="{y - r * .98}" r="8" fill="{C["gold"]}"/>')


def arch(x, y, w, h, colour=C['ink'], opacity=1.0):
    """A door or window with a round top, its middle at x."""
    return f'<path d="M{x - w / 2},{y} v{-h + w / 2} a{w / 2},{w / 2} 0 0 1 {w},0 v{h - w / 2} z" fill="{colour}" opacity="{opacity}"/>'


def lit(*places, w=24, h=38):
    return ''.join(arch(x, y, w, h, C['sun']) for x, y in places)


def bunting(x0, y0, x1, y1, sag=26, count=7):
    """Small flags on a line."""
    flags = ''
    for n in range(count):
        t = (n + .5) / count
        x, y = x0 + (x1 - x0) * t, y0 + (y1 - y0) * t + sag * 4 * t * (1 - t) * .5
        flags += f'<path d="M{x - 8:.0f},{y:.0f} h16 l-8,18 z" fill="{(C["coral"], C["gold"], C["teal"], C["plum"])[n % 4]}"/>'
    return f'<path d="M{x0},{y0} Q{(x0 + x1) / 2},{(y0 + y1) / 2 + sag} {x1},{y1}" stroke="{C["stoneD"]}" stroke-width="3" fill="none"/>{flags}'


def spire():
    return ground(SAND) + block(-120, 0, 240, 54, WALL2) + roof(-120, -54, 240, C['parch2']) + tower(0, -52, .58) + arch(0, 0, 44, 66) + ''.join(
        f'<rect x="{x}" y="-40" width="16" height="26" rx="8" fill="{C["sun"]}"/>' for x in (-92, -58, 44, 78)) + bush(-150, 10, .7) + bush(152, 10, .6)


def quiz_house():
    return (ground() + block(-105, 0, 210, 150) + dome(0, -150, 100, C['teal']) + arch(0, 0, 56, 88, C['tealD']) + lit((-66, -74), (66, -74))
            + f'<circle cy="-196" r="46" fill="{C["parch"]}"/>' + icon('light-bulb', 0, -197, 70) + bush(-146, 10, .8))


def theatre():
    steps = ''.join(f'<path d="M{-r},0 a{r},{r * .62} 0 0 1 {2 * r},0 z" fill="{colour}"/>' for r, colour in ((180, '#D9A876'), (152, WALL2), (124, '#D9A876'), (96, WALL2)))
    curtain = (f'<rect x="-92" y="-196" width="184" height="190" rx="10" fill="{C["coralD"]}"/><path d="M-92,-196 h92 q-10,110 -70,190 h-22 z" fill="{C["coral"]}"/>'
               f'<path d="M92,-196 h-92 q10,110 70,190 h22 z" fill="{C["coral"]}"/>' + shade('M92,-196 h-34 q0,110 22,190 h12 z'))
    return (ground(SAND) + f'<g transform="translate(0,4)">{steps}</g>' + block(-118, 0, 26, 214, WALL) + block(92, 0, 26, 214, WALL) + curtain + f'<rect x="-130" y="-226" width="260" height="36" rx="14" fill="{C["plum"]}"/>'
            + f'<circle cy="-232" r="40" fill="{C["parch"]}"/>' + icon('clapper-board', 0, -232, 50) + f'<path d="M-120,0 h240 l14,18 h-268 z" fill="#9A6B43"/>')


def hall_of_memories():
    pillars = ''.join(block(x - 13, -18, 26, 122, C['parch'], 6) for x in (-106, -54, 0, 54, 106))
    return (ground() + f'<rect x="-122" y="-150" width="244" height="134" fill="{C["dusk"]}"/>' + lit((-80, -40), (-27, -40), (27, -40), (80, -40), w=22, h=60) + pillars
            + f'<rect x="-148" y="-22" width="296" height="24" rx="8" fill="{WALL2}"/><rect x="-140" y="-166" width="280" height="28" rx="8" fill="{WALL}"/>'
            f'<path d="M-146,-166 L0,-246 L146,-166 z" fill="{WALL}" stroke="{WALL}" stroke-width="10" stroke-linejoin="round"/>' + shade('M0,-250 L150,-162 H60 z') + icon('open-book', 0, -193, 54))


def home():
    return (ground() + block(-130, 0, 170, 122) + roof(-130, -122, 170, C['coral']) + block(30, 0, 100, 82, WALL2) + roof(30, -82, 100, C['parch2']) + block(-106, -138, 96, 74, WALL2)
            + roof(-106, -212, 96, C['coral']) + arch(-46, 0, 50, 78, C['coralD']) + lit((-98, -48), (82, -26), (-58, -156)) + bunting(-4, -186, 126, -98, 30, 5)
            + icon('potted-plant', 22, -18, 50) + icon('red-heart', -46, -98, 34) + bush(150, 8, .6))


def square():
    rim = C['stone']
    return (ground(SAND) + palm(-128, 2, .74) + palm(130, 2, .7) + f'<ellipse cy="-12" rx="98" ry="26" fill="{C["stoneD"]}"/><path d="M-98,-40 v28 a98,26 0 0 0 196,0 v-28 z" fill="{rim}"/>'
            f'<ellipse cy="-40" rx="98" ry="24" fill="{C["parch2"]}"/><ellipse cy="-40" rx="82" ry="17" fill="#5FA9C4"/><rect x="-13" y="-128" width="26" height="92" rx="10" fill="{rim}"/>'
            f'<path d="M-52,-132 a52,22 0 0 0 104,0 z" fill="{rim}"/><ellipse cy="-132" rx="52" ry="11" fill="#8CC8DD"/>'
            + ''.join(f'<path d="M0,-136 q{x},-56 {x * 1.9},{y}" stroke="#BFE6F2" stroke-width="9" fill="none" stroke-linecap="round"/>' for x, y in ((-38, 88), (38, 88), (-18, 96), (18, 96)))
            + icon('dove', 0, -196, 82) + bunting(-124, -118, 126, -112, 40, 9))


def shop_ship():
    return (f'<ellipse cy="6" rx="200" ry="40" fill="#5FA9C4"/>' + ''.join(f'<rect x="{x}" y="{y}" width="56" height="6" rx="3" fill="#fff" opacity=".5"/>' for x, y in ((-170, 12), (-60, 30), (60, 24), (110, 6)))
            + '<rect x="-8" y="-330" width="16" height="300" fill="#7A4B2D"/>' + f'<path d="M14,-318 q150,90 6,206 z" fill="{C["parch"]}"/>' + shade('M60,-285 q80,80 -40,172 q60,-90 40,-172 z') + f'<path d="M-14,-300 q-112,84 -4,176 z" fill="{C["coral"]}"/>'
            + f'<path d="M0,-330 h54 l-14,14 14,14 h-54 z" fill="{C["gold"]}"/><path d="M-176,-66 q176,44 352,0 l-46,82 q-130,26 -260,0 z" fill="#9A6B43"/>' + shade('M84,-48 q50,-6 92,-18 l-46,82 q-30,6 -62,9 z', .12)
            + f'<path d="M-176,-66 q176,44 352,0 l-8,16 q-168,42 -336,0 z" fill="#B98252"/>' + block(-150, -52, 96, 62, WALL2)
            + ''.join(f'<path d="M{-158 + 22 * n},-118 h22 v22 a11,11 0 0 1 -22,0 z" fill="{C["teal"] if n % 2 else C["white"]}"/>' for n in range(5)) + icon('basket', -102, -76, 46))


def talents():
    """A tree in whose crown stars grow."""
    crown = ''.join(f'<circle cx="{x}" cy="{y}" r="{r}" fill="{colour}"/>' for x, y, r, colour in
                    ((-76, -176, 66, C['leafD']), (76, -180, 66, C['leafD']), (0, -220, 82, C['leaf']), (-44, -160, 58, C['leaf']), (46, -164, 56, C['leaf'])))
    stars = ''.join(icon('star', x, y, 46) for x, y in ((-84, -182), (-26, -238), (44, -214), (86, -166), (-18, -160)))
    return (ground() + f'<path d="M-30,0 q16,-60 10,-150 h40 q-4,90 14,150 z" fill="#9A6B43"/>' + shade('M6,-150 h14 q-4,90 14,150 h-22 q4,-80 -6,-150 z', .12) + crown + stars
            + f'<rect x="-118" y="-26" width="84" height="14" rx="7" fill="#B98252"/><path d="M-106,-14 v18 M-48,-14 v18" stroke="#7A4B2D" stroke-width="9" stroke-linecap="round"/>' + bush(110, 8, .7))


def house_of_lights():
    lamps = ''.join(f'<path d="M{x},{y - 30} v14" stroke="{C["ink"]}" stroke-width="4"/><circle cx="{x}" cy="{y}" r="26" fill="{colour}" opacity=".35"/><circle cx="{x}" cy="{y}" r="16" fill="{colour}"/>'
                    f'<circle cx="{x - 5}" cy="{y - 5}" r="5" fill="#fff" opacity=".8"/>' for x, y, colour in
                    ((-138, -134, C['gold']), (-96, -116, C['coral']), (96, -116, C['teal']), (138, -134, C['gold'])))
    windows = ''.join(f'<circle cx="{x}" cy="{y}" r="20" fill="{colour}"/><circle cx="{x}" cy="{y}" r="20" fill="none" stroke="{C["parch"]}" stroke-width="6"/>' for x, y, colour in
                      ((-56, -112, C['sun']), (0, -128, C['coral']), (56, -112, C['sun'])))
    return (ground(SAND) + block(-94, 0, 188, 156, C['plum']) + dome(0, -156, 92, C['plumD']) + f'<path d="M-158,-164 Q0,-196 158,-164" stroke="{C["ink"]}" stroke-width="5" fill="none"/>' + lamps + windows
            + arch(0, 0, 56, 80, C['sun']) + icon('sparkles', 0, -196, 54) + f'<path d="M-158,-164 V4 M158,-164 V4" stroke="#7A4B2D" stroke-width="10" stroke-linecap="round"/>')


def swifts_tower():
    def swift(x, y, s, turn):
        return (f'<g transform="translate({x},{y}) rotate({turn}) scale({s})"><path d="M0,0 q-30,-34 -72,-20 q34,4 52,32 z M0,0 q30,-34 72,-20 q-34,4 -52,32 z" fill="{C["dusk"]}"/>'
                f'<path d="M-11,4 q11,-22 22,0 q2,18 -2,30 l6,18 -15,-10 -15,10 6,-18 q-4,-12 -2,-30 z" fill="{C["night"]}"/><circle cx="0" cy="0" r="6" fill="#fff" opacity=".85"/></g>')
    return (ground() + f'<path d="M-66,0 L-48,-262 H48 L66,0 z" fill="{WALL}"/>' + shade('M18,-262 H48 L66,0 H24 z') + ''.join(arch(x, y, 22, 30, C['ink'], .75) for x, y in
                                                                                                               ((-18, -206), (18, -206), (0, -158), (-22, -110), (20, -110)))
            + f'<rect x="-62" y="-280" width="124" height="24" rx="10" fill="{C["parch2"]}"/><path d="M-56,-280 L0,-356 L56,-280 z" fill="{C["dusk"]}" stroke="{C["dusk"]}" stroke-width="10" stroke-linejoin="round"/>'
            + shade('M0,-360 L60,-278 H20 z') + arch(0, 0, 42, 66, C['tealD']) + swift(-124, -268, .8, 16) + swift(122, -212, .66, -14) + swift(104, -330, .5, 8) + bush(-104, 8, .8))


# By the key of each area, with the size at which the map shows it: more pixels would only take memory.
PLACES = dict(Vuv=(spire, 520), Quiz=(quiz_house, 320), Video=(theatre, 330), Prompt=(hall_of_memories, 320), Profile=(home, 330),
              CommunityHub=(square, 360), Shop=(shop_ship, 380), Talents=(talents, 320), Dezod=(house_of_lights, 310), Register=(swifts_tower, 290))

if __name__ == '__main__':
    sheet = Sheet('Textures/Map/City')
    for name, (draw, size) in PLACES.items():
        sheet.add(name, size, size, f'<g transform="scale({size / SIZE}) translate({SIZE / 2},{SIZE - 50})">{draw()}</g>')
    sheet.write()
