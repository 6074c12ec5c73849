"""Land, sky, houses and small creatures: big flat shapes with one darker side."""
import math
import random

from sheet import C

GLOW = '<defs><radialGradient id="glow"><stop offset="0" stop-color="#FFE9A8" stop-opacity=".95"/><stop offset="1" stop-color="#FFE9A8" stop-opacity="0"/></radialGradient></defs>'


def sky(width, height, *colours):
    stops = ''.join(f'<stop offset="{index / (len(colours) - 1)}" stop-color="{colour}"/>' for index, colour in enumerate(colours))
    return (f'<defs><linearGradient id="sky" x1="0" y1="0" x2="0" y2="1">{stops}</linearGradient></defs>'
            f'<rect width="{width}" height="{height}" fill="url(#sky)"/>')


def hill(width, base, y, amplitude, seed, colour, step=120):
    """Soft ridges across the picture. The land's two ends meet, so that it can be drawn again beside itself."""
    dice = random.Random(seed)
    count = max(2, round(width / step))
    heights = [y + dice.uniform(-amplitude, amplitude) for _ in range(count)]
    points = [(index * width / count, heights[index % count]) for index in range(count + 1)]
    path = f'M0,{base} L0,{points[0][1]:.1f} '
    for (x0, y0), (x1, y1) in zip(points, points[1:]):
        middle = (x0 + x1) / 2
        path += f'C{middle:.1f},{y0:.1f} {middle:.1f},{y1:.1f} {x1:.1f},{y1:.1f} '
    return f'<path d="{path} L{width},{base} Z" fill="{colour}"/>'


def stars(width, height, count, seed=1):
    dice = random.Random(seed)
    return ''.join(f'<circle cx="{dice.uniform(0, width):.0f}" cy="{dice.uniform(0, height):.0f}" r="{dice.choice([1.5, 2, 3])}" fill="#fff" '
                   f'opacity="{dice.uniform(.4, .95):.2f}"/>' for _ in range(count))


def light(x, y, r):
    return f'{GLOW}<circle cx="{x}" cy="{y}" r="{r}" fill="url(#glow)"/>'


def sun(x, y, r):
    return f'<circle cx="{x}" cy="{y}" r="{r * 1.9}" fill="#FFF3C4" opacity=".35"/><circle cx="{x}" cy="{y}" r="{r}" fill="#FFF3C4"/>'


def firebug(x, y, s=1.0, wings=0):
    """Two pictures with different wings make it flutter."""
    return (f'<g transform="translate({x},{y}) scale({s})"><circle r="34" fill="#FFE58A" opacity=".28"/><circle r="21" fill="#FFE58A" opacity=".5"/>'
            f'<ellipse cx="-8" cy="-13" rx="12" ry="7" fill="#fff" opacity=".9" transform="rotate({-28 - wings} -8 -13)"/>'
            f'<ellipse cx="9" cy="-13" rx="12" ry="7" fill="#fff" opacity=".9" transform="rotate({28 + wings} 9 -13)"/>'
            f'<ellipse rx="13" ry="11" fill="{C["gold"]}"/><circle cx="11" cy="-2" r="7" fill="{C["ink"]}"/><circle cx="13" cy="-4" r="2.2" fill="#fff"/></g>')


def house(x, y, w, h, wall='#F3D9AE', roof=None, dome=False, lit=True):
    """Standing on the line y, from x to the right."""
    svg = f'<rect x="{x}" y="{y - h}" width="{w}" height="{h}" rx="6" fill="{wall}"/><rect x="{x + w * .72}" y="{y - h}" width="{w * .28}" height="{h}" rx="6" fill="#000" opacity=".09"/>'
    if dome:
        svg += (f'<path d="M{x - 4},{y - h} A{w / 2 + 4},{w / 2.1} 0 0 1 {x + w + 4},{y - h} Z" fill="{roof or C["teal"]}"/>'
                f'<path d="M{x + w * .6},{y - h - w * .46} A{w / 2},{w / 2.1} 0 0 1 {x + w + 4},{y - h} H{x + w * .74} Q{x + w * .74},{y - h - w * .3} {x + w * .6},{y - h - w * .46} Z" fill="#000" opacity=".09"/>'
                f'<circle cx="{x + w / 2}" cy="{y - h - w / 2.1}" r="6" fill="{C["gold"]}"/>')
    else:
        svg += f'<rect x="{x - 6}" y="{y - h - 12}" width="{w + 12}" height="16" rx="6" fill="{roof or C["parch2"]}"/>'
    svg += f'<path d="M{x + w * .38},{y} v{-h * .34} a{w * .12},{w * .12} 0 0 1 {w * .24},0 v{h * .34} z" fill="{C["ink"]}" opacity=".75"/>'
    if lit:
        svg += ''.join(f'<path d="M{x + w * part},{y - h * .62} v{-h * .12} a{w * .06},{w * .06} 0 0 1 {w * .12},0 v{h * .12} z" fill="{C["sun"]}"/>' for part in (.16, .44, .72))
    return svg


def palm(x, y, s=1.0):
    leaves = ''.join(f'<path d="M0,-150 q{60 * math.cos(a):.0f},{-50 + 40 * math.sin(a):.0f} {110 * math.cos(a):.0f},{-50 + 70 * math.sin(a):.0f}" '
                     f'stroke="{C["leafD"] if index % 2 else C["leaf"]}" stroke-width="18" fill="none" stroke-linecap="round"/>'
                     for index, a in enumerate([0.1, .9, 2.2, 3.05, 1.57, -0.5, 3.6]))
    return f'<g transform="translate({x},{y}) scale({s})"><path d="M-9,0 q10,-80 0,-150 l14,0 q6,80 8,150 z" fill="#9A6B43"/>{leaves}</g>'


def bush(x, y, s=1.0, colour=C['leafD']):
    return (f'<g transform="translate({x},{y}) scale({s})"><path d="M-60,0 q-8,-34 26,-34 q4,-34 38,-28 q34,-4 34,28 q30,2 22,34 z" fill="{colour}"/>'
            '<path d="M14,-61 q28,0 24,27 q30,2 22,34 h-34 q14,-36 -12,-61 z" fill="#000" opacity=".09"/></g>')


def tower(x, y, s=1.0):
    """The spire with its light, standing at a point, 560 high."""
    return (f'<g transform="translate({x},{y}) scale({s})"><path d="M-55,0 L-25,-510 Q0,-570 25,-510 L55,0 Z" fill="{C["parch2"]}"/>'
            f'<path d="M5,0 L5,-555 Q16,-545 25,-510 L55,0 Z" fill="#000" opacity=".10"/><rect x="-46" y="-240" width="92" height="16" rx="8" fill="{C["gold"]}"/>'
            f'<rect x="-37" y="-370" width="74" height="14" rx="7" fill="{C["gold"]}"/><circle cy="-545" r="30" fill="#FFF3C4"/><circle cy="-545" r="18" fill="{C["gold"]}"/></g>')


def water(x, y, width, height, seed=1, colour='#5FA9C4'):
    dice = random.Random(seed)
    return f'<rect x="{x}" y="{y}" width="{width}" height="{height}" fill="{colour}"/>' + ''.join(
        f'<rect x="{x + dice.uniform(0, width - 110):.0f}" y="{y + 10 + dice.uniform(0, height - 24):.0f}" width="{dice.uniform(40, 110):.0f}" height="6" rx="3" '
        'fill="#fff" opacity=".45"/>' for _ in range(int(width * height / 9000)))


def boat(x, y, s=1.0, sail=C['parch']):
    """Floating with its middle at a point; 270 wide."""
    return (f'<g transform="translate({x},{y}) scale({s})"><rect x="-5" y="-190" width="10" height="190" fill="#7A4B2D"/>'
            f'<path d="M10,-180 q110,70 4,160 z" fill="{sail}"/><path d="M-10,-170 q-70,70 -4,140 z" fill="{sail}" opacity=".85"/>'
            '<path d="M-135,-15 q130,60 270,0 l-34,50 q-100,22 -200,0 z" fill="#9A6B43"/><path d="M70,12 q34,-8 65,-27 l-34,50 q-26,6 -52,8 z" fill="#000" opacity=".12"/></g>')
