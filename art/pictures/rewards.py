#!/usr/bin/env python3
"""What playing pays off with: the satchel of gifts, the crystal of a new trophy, the badge of a rank, the signs of the day's tasks."""
import base64
import json

from sheet import C, ROOT, Sheet

LEATHER, LEATHER_D, LEATHER_L = '#B9733F', '#8F5429', '#CF8B54'
STRAP = f'<path d="M74,190 C60,20 340,20 326,190" fill="none" stroke="{LEATHER_D}" stroke-width="26" stroke-linecap="round"/>'
BODY = (f'<rect x="34" y="158" width="332" height="216" rx="62" fill="{LEATHER_D}"/><rect x="34" y="150" width="332" height="206" rx="58" fill="{LEATHER}"/>'
        f'<path d="M58,318 a44,30 0 0 0 44,26 h196 a44,30 0 0 0 44,-26" fill="none" stroke="{LEATHER_L}" stroke-width="6" stroke-dasharray="14 12" stroke-linecap="round"/>')
FLAP = (f'<path d="M34,204 q0,-56 58,-56 h216 q58,0 58,56 q-20,92 -130,96 h-72 q-110,-4 -130,-96 z" fill="{LEATHER_D}"/>'
        f'<path d="M34,198 q0,-56 58,-56 h216 q58,0 58,56 q-20,84 -130,88 h-72 q-110,-4 -130,-88 z" fill="{LEATHER_L}"/>'
        f'<path d="M60,200 q26,60 108,62 h64 q82,-2 108,-62" fill="none" stroke="{C["parch2"]}" stroke-width="6" stroke-dasharray="14 12" stroke-linecap="round"/>')
BUCKLE = (f'<rect x="166" y="236" width="68" height="82" rx="18" fill="{C["goldD"]}"/><rect x="166" y="230" width="68" height="80" rx="18" fill="{C["gold"]}"/>'
          f'<circle cx="200" cy="268" r="13" fill="{LEATHER_D}"/>')
STAR = 'M0,-30 l9,19 21,3 -15,15 3.6,21 -18.6,-10 -18.6,10 3.6,-21 -15,-15 21,-3 z'


def star(x, y, size, colour, turn=0):
    return (f'<path d="{STAR}" transform="translate({x},{y}) rotate({turn}) scale({size})" fill="{colour}" stroke="{colour}" '
            f'stroke-width="8" stroke-linejoin="round"/>')


def crystal():
    """Facets from light to dark round a tall stone."""
    facets = [('150,10 60,110 150,130', '#B79BE8'), ('150,10 240,110 150,130', '#9C7CD6'), ('60,110 150,130 110,330', '#8C6ACB'), ('150,130 240,110 190,330', C['plum']),
              ('60,110 40,230 110,330', '#A387DD'), ('240,110 260,230 190,330', C['plumD']), ('150,130 110,330 190,330', '#C9B2F2'), ('40,230 110,330 150,390', C['plum']),
              ('260,230 190,330 150,390', '#46307A'), ('110,330 190,330 150,390', '#7C5CC0')]
    shapes = ''.join(f'<polygon points="{points}" fill="{colour}" stroke="{colour}" stroke-width="2" stroke-linejoin="round"/>' for points, colour in facets)
    return (f'<polygon points="150,10 240,110 260,230 150,390 40,230 60,110" fill="none" stroke="#fff" stroke-width="18" stroke-linejoin="round"/>{shapes}'
            '<path d="M88,120 L124,48" stroke="#fff" stroke-width="12" stroke-linecap="round" opacity=".8"/>' + star(206, 92, .5, '#fff'))


def badge():
    """A round of gold with teal inside, on two ribbons."""
    rays = ''.join(f'<circle cx="160" cy="36" r="20" fill="{C["gold"]}" transform="rotate({angle} 160 150)"/>' for angle in range(0, 360, 30))
    return (f'<path d="M92,220 L62,336 L112,312 L140,350 L160,240 z" fill="{C["coralD"]}"/><path d="M228,220 L258,336 L208,312 L180,350 L160,240 z" fill="{C["coral"]}"/>'
            f'{rays}<circle cx="160" cy="150" r="118" fill="{C["gold"]}"/><circle cx="160" cy="150" r="98" fill="{C["goldD"]}"/>'
            f'<circle cx="160" cy="146" r="94" fill="{C["teal"]}"/><path d="M92,112 a76,76 0 0 1 112,-30" fill="none" stroke="#fff" stroke-width="12" stroke-linecap="round" opacity=".45"/>')


def task(colour, dark, sign):
    """A speech bubble over its place on the map."""
    return (f'<path d="M132,236 L160,312 L196,236 z" fill="{C["edge"]}"/><circle cx="160" cy="140" r="130" fill="{C["edge"]}"/>'
            f'<circle cx="160" cy="136" r="120" fill="{C["parch"]}"/><circle cx="160" cy="142" r="98" fill="{dark}"/><circle cx="160" cy="134" r="98" fill="{colour}"/>{sign}')


GIFT = (f'<rect x="108" y="128" width="104" height="76" rx="10" fill="#fff"/><rect x="98" y="102" width="124" height="34" rx="10" fill="{C["parch2"]}"/>'
        f'<rect x="148" y="102" width="24" height="102" fill="{C["coral"]}"/>'
        f'<path d="M160,102 q-46,-6 -40,-30 q18,-22 40,30 q22,-52 40,-30 q6,24 -40,30 z" fill="{C["coral"]}" stroke="{C["coralD"]}" stroke-width="5" stroke-linejoin="round"/>')
# What is tinted is white, with a little shade.
TUNIC = ('<path d="M38,14 h36 l30,20 -12,26 -14,-6 10,48 h-64 l10,-48 -14,6 -12,-26 z" fill="#fff" stroke="#fff" stroke-width="8" stroke-linejoin="round"/>'
         '<path d="M68,16 l8,84 h12 l-10,-48 14,6 10,-24 z" fill="#000" opacity=".12"/><rect x="32" y="60" width="48" height="9" rx="3" fill="#000" opacity=".28"/>')
HAIR = ('<path d="M12,78 C4,20 34,8 58,10 C92,8 108,36 100,78 C98,92 90,92 88,78 C88,60 80,48 70,42 C58,56 38,58 26,56 C24,62 25,72 24,80 C22,94 14,92 12,78 z" fill="#fff"/>'
        '<path d="M30,30 q22,-14 46,-6" fill="none" stroke="#000" stroke-width="6" stroke-linecap="round" opacity=".14"/>')


def small(sheet, name, size):
    """A picture of another sheet, which would take the city too much memory."""
    file = ROOT / 'assets/Textures/UI' / sheet
    data = file.with_suffix('.png').read_bytes()
    width, height = (int.from_bytes(data[at:at + 4], 'big') for at in (16, 20))
    x, y, w, h = json.loads(file.with_suffix('.sheet').read_text())['sprites'][name]
    return (f'<svg viewBox="{x} {height - y - h} {w} {h}" width="{size}" height="{size}"><image width="{width}" height="{height}" '
            f'xlink:href="data:image/png;base64,{base64.b64encode(data).decode()}"/></svg>')


rewards = Sheet('Textures/UI/Rewards')
rewards.add('satchel', 400, 390, STRAP + BODY + FLAP + BUCKLE)
rewards.add('satchel_open', 400, 390, f'<path d="M50,190 Q60,54 200,50 Q340,54 350,190 z" fill="{LEATHER_D}"/><path d="M72,190 Q84,78 200,74 Q316,78 328,190 z" fill="{LEATHER_L}"/>'
            f'<ellipse cx="200" cy="184" rx="160" ry="40" fill="#5C3519"/><ellipse cx="200" cy="178" rx="118" ry="26" fill="{C["sun"]}"/>'
            + star(120, 140, 1.1, C['gold'], -14) + star(280, 138, 1.2, C['coral'], 12) + star(200, 112, 1.5, C['sun']) + BODY.replace('y="150"', 'y="186"').replace('height="206"', 'height="170"').replace('y="158"', 'y="190"').replace('height="216"', 'height="184"') + BUCKLE)
rewards.add('crystal', 300, 400, crystal())
rewards.add('badge', 320, 356, badge())
rewards.add('task', 160, 160, '<g transform="scale(.5)">' + task(C['coral'], C['coralD'], '<rect x="142" y="66" width="36" height="84" rx="18" fill="#fff"/><circle cx="160" cy="182" r="20" fill="#fff"/>') + '</g>')
rewards.add('task_done', 160, 160, '<g transform="scale(.5)">' + task(C['gold'], C['goldD'], GIFT) + '</g>')
rewards.add('tunic', 112, 112, TUNIC)
rewards.add('hair', 112, 112, HAIR)
for tool in ('AnimalFeed', 'Counterweight', 'Cement'):
    rewards.add(tool, 112, 112, small('inventory_icons', tool, 112))
rewards.write()

costumes = Sheet('Textures/UI/Costumes')
for name in ('Gladiator', 'Samurai', 'Action', 'Nomad', 'Highlander'):
    costumes.add(name, 96, 96, small('ClothingIcons/Male/icons_sheet', 'Clothes' + name, 96))
costumes.write()
