#!/usr/bin/env python3
"""The pieces that every screen is built from: buttons, panels, bars, stars, the firebug."""
from scenery import firebug
from sheet import C, Sheet

kit = Sheet('Textures/UI/Kit')


def button(name, colour, dark, radius=34, size=108):
    """Something to press: thick lower edge, lighter top that ends above the words. Pressed, it has sunk by 10 and shows less edge."""
    w, h = size, size
    face = h - 14
    r = min(radius, face / 2)
    shine = f'<rect x="12" y="{{y}}" width="{w - 24}" height="{face * .22:.1f}" rx="{face * .11:.1f}" fill="#fff" opacity=".22"/>'
    body = (f'<rect y="14" width="{w}" height="{face}" rx="{r}" fill="{dark}"/><rect width="{w}" height="{face}" rx="{r}" fill="{colour}"/>'
            + shine.format(y=7))
    sunk = (f'<rect y="14" width="{w}" height="{face}" rx="{r}" fill="{dark}"/><rect y="10" width="{w}" height="{face}" rx="{r}" fill="{colour}"/>'
            + shine.format(y=17))
    border = (r + 8, r + 18, r + 8, r + 14)
    kit.add(name, w, h, body, border)
    kit.add(name + '_pressed', w, h, sunk, border)


for name, colour, dark in [('green', C['leaf'], C['leafD']), ('stone', C['rock'], C['rockD']), ('coral', C['coral'], C['coralD']),
                           ('plum', C['plum'], C['plumD']), ('teal', C['teal'], C['tealD']), ('gold', C['gold'], C['goldD']),
                           ('off', C['grey'], C['greyD'])]:
    button('button_' + name, colour, dark)

# Parchment: a panel with its soft shadow, a slip for counters and short texts, a speech box, a plain card.
kit.add('panel', 120, 130, f'<rect y="10" width="120" height="120" rx="40" fill="{C["night"]}" opacity=".28"/>'
        f'<rect width="120" height="120" rx="40" fill="{C["edge"]}"/><rect x="6" y="6" width="108" height="102" rx="34" fill="{C["parch"]}"/>',
        border=(46, 58, 46, 46))
kit.add('slip', 100, 108, f'<rect y="8" width="100" height="100" rx="50" fill="{C["night"]}" opacity=".25"/>'
        f'<rect width="100" height="100" rx="50" fill="{C["edge"]}"/><rect x="5" y="5" width="90" height="84" rx="42" fill="{C["parch"]}"/>',
        border=(48, 54, 48, 48))
kit.add('card', 80, 80, f'<rect width="80" height="80" rx="28" fill="{C["white"]}"/>', border=(30, 30, 30, 30))
kit.add('field', 80, 84, f'<rect width="80" height="84" rx="26" fill="{C["edge"]}"/><rect x="4" y="8" width="72" height="72" rx="22" fill="#fff"/>',
        border=(28, 28, 28, 32))
# It hangs from the parchment of a panel, through the edge; a tab covers the edge of the panel below it.
kit.add('tail', 92, 82, f'<path d="M12,0 Q34,22 32,74 Q52,26 82,0" fill="{C["parch"]}" stroke="{C["edge"]}" stroke-width="10" stroke-linejoin="round"/>'
        f'<path d="M17,0 H77 L60,8 H26 z" fill="{C["parch"]}"/>')
TAB = 'M{0},{3} V{1} a34,34 0 0 1 34,-34 h{2} a34,34 0 0 1 34,34 V{3} z'
for name, colour in (('tab', C['parch']), ('tab_off', C['parch2'])):
    kit.add(name, 90, 80, f'<path d="{TAB.format(0, 34, 22, 80)}" fill="{C["edge"]}"/><path d="{TAB.format(6, 40, 10, 80)}" fill="{colour}"/>', border=(42, 8, 42, 44))

# Bars and round things; white ones are tinted by the screen.
kit.add('bar', 40, 40, '<rect width="40" height="40" rx="20" fill="#fff"/>', border=(19, 19, 19, 19))
kit.add('disc', 128, 128, '<circle cx="64" cy="64" r="63" fill="#fff"/>')
kit.add('ring', 128, 128, '<circle cx="64" cy="64" r="56" fill="none" stroke="#fff" stroke-width="14"/>')
kit.add('glow', 256, 256, '<defs><radialGradient id="g"><stop offset="0" stop-color="#fff"/><stop offset=".4" stop-color="#fff" stop-opacity=".45"/>'
        '<stop offset="1" stop-color="#fff" stop-opacity="0"/></radialGradient></defs><circle cx="128" cy="128" r="128" fill="url(#g)"/>')
kit.add('shadow', 128, 48, '<defs><radialGradient id="s"><stop offset="0" stop-color="#000" stop-opacity=".32"/><stop offset="1" stop-color="#000" '
        'stop-opacity="0"/></radialGradient></defs><ellipse cx="64" cy="24" rx="64" ry="24" fill="url(#s)"/>')
STAR = 'M64,12 l14.5,30 33,4.5 -24,23 6,33 -29.5,-16 -29.5,16 6,-33 -24,-23 33,-4.5 z'
kit.add('star', 128, 124, f'<path d="{STAR}" fill="{C["gold"]}" stroke="{C["gold"]}" stroke-width="14" stroke-linejoin="round"/>')
kit.add('star_empty', 128, 124, f'<path d="{STAR}" fill="{C["parch2"]}" stroke="{C["parch2"]}" stroke-width="14" stroke-linejoin="round"/>')
kit.add('tick', 96, 96, f'<circle cx="48" cy="48" r="48" fill="#fff"/><circle cx="48" cy="48" r="40" fill="{C["leaf"]}"/>'
        '<path d="M30,50 l13,13 24,-27" fill="none" stroke="#fff" stroke-width="10" stroke-linecap="round" stroke-linejoin="round"/>')
kit.add('spinner', 128, 128, ''.join(
    f'<circle cx="{64 + 48 * __import__("math").cos(a * .785):.1f}" cy="{64 + 48 * __import__("math").sin(a * .785):.1f}" r="{6 + a * .9:.1f}" '
    f'fill="#fff" opacity="{.25 + a * .1:.2f}"/>' for a in range(8)))

kit.add('firebug', 128, 128, firebug(64, 68, 1.75))
kit.add('firebug_wings', 128, 128, firebug(64, 68, 1.75, wings=24))


def arrow(points):
    return f'<path d="{points}" fill="none" stroke="#fff" stroke-width="16" stroke-linecap="round" stroke-linejoin="round"/>'


# Signs on buttons, white.
for name, points in [('back', 'M60,18 L30,48 L60,78'), ('next', 'M36,18 L66,48 L36,78'), ('up', 'M18,62 L48,32 L78,62'), ('down', 'M18,34 L48,64 L78,34'),
                     ('close', 'M24,24 L72,72 M72,24 L24,72'), ('plus', 'M48,20 V76 M20,48 H76'), ('pause', 'M34,22 V74 M62,22 V74'),
                     ('check', 'M20,50 L40,70 L76,28')]:
    kit.add('sign_' + name, 96, 96, arrow(points))
kit.add('sign_play', 96, 96, '<path d="M32,20 L76,48 L32,76 z" fill="#fff" stroke="#fff" stroke-width="12" stroke-linejoin="round"/>')
kit.write()
