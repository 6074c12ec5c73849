#!/usr/bin/env python3
"""What players put on their posts: stickers, and the signs of the ready-made phrases."""
from illustrations import DAUGHTER, JESUS, SIMON, basket, fish, full_net, lamb
from people import figure
from scenery import boat, house, palm
from sheet import C, Sheet, icon, picture as draw
from timeline import MARY, OFFICER, donkey, wings

SIZE = 256
# The picture's own outline, as if cut out of white paper; then its shadow.
CUT_OUT = ('<defs><filter id="paper" x="-20%" y="-20%" width="140%" height="140%"><feGaussianBlur in="SourceAlpha" stdDeviation="5.5" result="soft"/>'
           '<feComponentTransfer in="soft" result="hard"><feFuncA type="linear" slope="14" intercept="-0.6"/></feComponentTransfer>'
           '<feFlood flood-color="#fff"/><feComposite in2="hard" operator="in" result="white"/>'
           f'<feOffset in="hard" dy="5" result="low"/><feFlood flood-color="{C["night"]}" flood-opacity=".25"/><feComposite in2="low" operator="in" result="shadow"/>'
           '<feMerge><feMergeNode in="shadow"/><feMergeNode in="white"/><feMergeNode in="SourceGraphic"/></feMerge></filter></defs>')


def person(pose='wave', s=.79, **look):
    return figure(128, 234, s, pose=pose, **look)


def star(x, y, size, colour=C['gold']):
    """Four long rays and four short ones."""
    ray = ' '.join(f'L{dx * size:.0f},{dy * size:.0f}' for dx, dy in ((.12, -.3), (.36, -.36), (.3, -.12), (1, 0), (.3, .12), (.36, .36), (.12, .3), (0, 1), (-.12, .3),
                                                                  (-.36, .36), (-.3, .12), (-1, 0), (-.3, -.12), (-.36, -.36), (-.12, -.3)))
    return f'<path transform="translate({x},{y})" d="M0,{-size} {ray} z" fill="{colour}" stroke="{colour}" stroke-width="8" stroke-linejoin="round"/>'


def net():
    return (f'<path d="M128,60 V18 M100,46 q28,16 56,0" stroke="{C["goldD"]}" stroke-width="11" fill="none" stroke-linecap="round"/>' + full_net(128, 128, 1.04))


def basket_of_five():
    """Five loaves and two fishes."""
    loaves = ''.join(f'<ellipse cx="{x}" cy="{y}" rx="38" ry="24" fill="{colour}"/><path d="M{x - 10},{y - 12} l8,14 M{x + 8},{y - 12} l8,14" stroke="#FFE3B0" stroke-width="6" stroke-linecap="round"/>'
                     for x, y, colour in ((92, 62, '#E0A860'), (160, 60, '#D9924A'), (62, 92, '#D9924A'), (194, 92, '#E0A860'), (128, 86, '#F0B468')))
    return loaves + basket(128, 196, 1.8) + fish(66, 212, 92, 8) + fish(192, 214, 92, -172, C['teal'])


def bug():
    """A firebug from near by."""
    wings = ''.join(f'<ellipse cx="{x}" cy="76" rx="24" ry="52" transform="rotate({turn} {x} 76)" fill="{colour}"/>' for x, turn, colour in ((96, -30, '#BFE0E6'), (140, 8, '#DDF0F4')))
    eyes = ''.join(f'<circle cx="{x}" cy="112" r="11" fill="#fff"/><circle cx="{x + 3}" cy="114" r="5.5" fill="{C["ink"]}"/>' for x in (178, 204))
    return (f'<circle cx="72" cy="164" r="52" fill="#FFE9A8"/>{wings}<ellipse cx="120" cy="146" rx="68" ry="42" transform="rotate(-18 120 146)" fill="{C["gold"]}"/>'
            f'<path d="M92,118 q24,28 16,72 M130,104 q26,30 20,70" stroke="{C["goldD"]}" stroke-width="11" fill="none" stroke-linecap="round"/>'
            f'<path d="M176,84 q-6,-36 14,-50 M204,86 q10,-34 30,-36" stroke="{C["ink"]}" stroke-width="8" fill="none" stroke-linecap="round"/><circle cx="188" cy="118" r="42" fill="{C["ink"]}"/>{eyes}'
            '<path d="M176,136 q14,14 28,0" stroke="#fff" stroke-width="6" fill="none" stroke-linecap="round"/>')


def manger():
    """A child asleep on straw."""
    straw = ''.join(f'<path d="M{x},150 l{lean},-26" stroke="{colour}" stroke-width="7" stroke-linecap="round"/>' for x, lean, colour in
                    ((44, -14, C['gold']), (66, 8, C['goldD']), (88, -10, C['gold']), (172, 12, C['gold']), (194, -6, C['goldD']), (212, 14, C['gold'])))
    return (straw + f'<path d="M70,150 q0,-44 62,-44 q62,0 62,44 z" fill="#fff"/><path d="M100,150 q6,-38 94,-6 v6 z" fill="{C["dusk"]}" opacity=".25"/>'
            + f'<circle cx="92" cy="122" r="30" fill="#E0A878"/><path d="M62,118 q4,-34 36,-32 q24,4 22,18 q-30,-14 -58,14 z" fill="#4A2F22"/>'
            f'<path d="M76,126 q6,6 12,0 M98,126 q6,6 12,0 M86,138 q6,5 12,0" stroke="{C["ink"]}" stroke-width="3.6" fill="none" stroke-linecap="round"/>'
            '<path d="M28,146 h200 l-26,52 h-148 z" fill="#9A6B43"/><path d="M28,146 h200 l-7,14 h-186 z" fill="#B98252"/><path d="M74,196 l-22,34 M182,196 l22,34" stroke="#7A4B2D" stroke-width="14" stroke-linecap="round"/>')


def tomb():
    """Open, the stone rolled away, with morning light inside."""
    return (f'<path d="M20,222 q-4,-150 98,-178 q112,10 118,178 z" fill="{C["rock"]}"/><path d="M150,50 q84,26 86,172 h-54 q10,-110 -32,-172 z" fill="#000" opacity=".12"/>'
            '<path d="M62,222 v-56 a46,46 0 0 1 92,0 v56 z" fill="#FFE9A8"/><path d="M78,222 v-50 a30,30 0 0 1 60,0 v50 z" fill="#FFF6DC"/>'
            f'<circle cx="190" cy="180" r="46" fill="{C["rockD"]}"/><circle cx="184" cy="180" r="44" fill="{C["parch2"]}"/><circle cx="184" cy="180" r="27" fill="none" stroke="{C["stone"]}" stroke-width="7"/>'
            + icon('tulip', 40, 206, 46))


def cross():
    return ('<path d="M60,226 q68,-40 136,0 z" fill="' + C['leaf'] + '"/><rect x="112" y="26" width="32" height="188" rx="8" fill="#9A6B43"/><rect x="58" y="70" width="140" height="32" rx="8" fill="#B98252"/>'
            '<path d="M132,26 h4 q8,0 8,8 v36 h-12 z M132,102 h12 v112 h-12 z" fill="#000" opacity=".14"/>' + icon('blossom', 84, 212, 38) + icon('tulip', 172, 208, 44))


def palm_branch():
    leaves = ''.join(f'<path d="M{128 + side * 2},{212 - 26 * n} q{side * (54 - 4 * n)},{-8 - 2 * n} {side * (78 - 7 * n)},{-48 + n}" stroke="{C["leafD"] if (n + (side > 0)) % 2 else C["leaf"]}" '
                     'stroke-width="17" fill="none" stroke-linecap="round"/>' for n in range(6) for side in (-1, 1))
    return f'<g transform="rotate(18 128 128)">{leaves}<path d="M128,236 V44" stroke="{C["leafD"]}" stroke-width="13" stroke-linecap="round"/></g>'


def supper():
    """Bread and a cup."""
    return (f'<path d="M146,92 h78 q2,66 -39,66 q-41,0 -39,-66 z" fill="{C["gold"]}"/><path d="M190,92 h34 q2,66 -39,66 q24,-22 5,-66 z" fill="#000" opacity=".12"/><ellipse cx="185" cy="92" rx="39" ry="10" fill="{C["plumD"]}"/>'
            f'<path d="M185,154 v44 M158,206 h54" stroke="{C["goldD"]}" stroke-width="15" stroke-linecap="round"/>'
            '<ellipse cx="86" cy="168" rx="66" ry="44" fill="#D9924A"/><ellipse cx="82" cy="158" rx="58" ry="34" fill="#F0B468"/>'
            '<path d="M50,146 l16,22 M76,138 l16,24 M102,138 l14,22" stroke="#FFE3B0" stroke-width="9" stroke-linecap="round"/>')


def bed_roll():
    """He can walk, and carries the mat that he lay on."""
    return (f'<rect x="56" y="146" width="144" height="34" rx="17" fill="{C["plum"]}"/><circle cx="58" cy="163" r="17" fill="{C["sun"]}"/><circle cx="58" cy="163" r="8" fill="{C["plum"]}"/>'
            f'<path d="M92,146 v34 M164,146 v34" stroke="{C["gold"]}" stroke-width="8"/>')


def campfire():
    return (icon('fire', 128, 108, 176) + '<path d="M62,220 L194,188 M62,188 L194,220" stroke="#7A4B2D" stroke-width="22" stroke-linecap="round"/>'
            '<path d="M66,186 L190,216" stroke="#9A6B43" stroke-width="16" stroke-linecap="round"/>')


# Packs of twelve. A name alone is an icon of the set that all pictures here use.
PACKS = {
    'lake_stickers': dict(
        fish=fish(112, 124, 220, colour='#5FA9C4'), boat=boat(128, 182, .8, C['coral']), anchor='anchor', shell='spiral-shell', wave='water-wave', duck='duck', net=net(),
        peter=person(**SIMON, mood='open'), bread=basket_of_five(), crab='crab', palm=palm(128, 236, .86), turtle='turtle'),
    'joy_stickers': dict(
        heart='sparkling-heart', star='glowing-star', sun='sun-with-face', rainbow='rainbow', dove='dove', flower='hibiscus', firebug=bug(),
        child=person('cheer', robe=C['coral'], trim=C['sun'], skin='umber', hair='black', style='curly', mood='open'), butterfly='butterfly', music='musical-notes', gift='wrapped-gift', bee='honeybee'),
    'night_stickers': dict(
        angel=wings(128, 234, .79) + person(robe='#FFFDF4', trim=C['gold'], long_robe=True, skin='honey', hair='black', style='curly', mood='open'), mary=person(**MARY),
        joseph=person('stand', skin='sand', hair='chestnut', beard='full', robe=C['leafD'], trim=C['sun'], long_robe=True), manger=manger(),
        shepherd=person(skin='bronze', hair='black', beard='short', cloth=C['parch2'], band=C['teal'], robe=C['coral'], trim=C['sun']), lamb=lamb(140, 208, 1.75), donkey=donkey(112, 222, .86),
        stable=house(46, 226, 164, 112, roof='#9A6B43', lit=False) + star(128, 60, 40), night_star=star(128, 122, 104), moon='crescent-moon', campfire=campfire(), owl='owl'),
    'town_stickers': dict(
        jesus=person(**JESUS), house=house(48, 228, 160, 124, dome=True), officer=person('stand', .72, **OFFICER), friend=person('carry', skin='sand', hair='brown', beard='short', robe=C['teal'], trim=C['gold']) + bed_roll(),
        girl=person('cheer', **DAUGHTER, mood='open'), grandmother=person(skin='rose', hair='white', style='bun', cloth=C['plum'], robe=C['parch2'], trim=C['plum'], long_robe=True), soup='pot-of-food',
        jar='amphora', lamp='diya-lamp', cat='cat', chick='front-facing-baby-chick', prayer='folded-hands'),
    'morning_stickers': dict(
        palm_branch=palm_branch(), supper=supper(), rooster='rooster', cross=cross(), sunrise='sunrise-over-mountains', tomb=tomb(), alive=person('cheer', **JESUS, mood='open'),
        magdalene=person('run', skin='bronze', hair='black', style='long', robe=C['teal'], trim=C['coral'], long_robe=True, mood='open'), tulip='tulip', tree='deciduous-tree', songbird='bird', nest='nest-with-eggs'),
}
PHRASES = {
    'prayer_phrases': dict(thank_you='sparkling-heart', please='palms-up-together', sorry='people-hugging', wonderful='glowing-star', with_us='candle', amen='folded-hands'),
    'kind_phrases': dict(loved='red-heart', not_alone='handshake', well_done='clapping-hands', glad='smiling-face-with-smiling-eyes', get_well='adhesive-bandage', birthday='birthday-cake', good_night='crescent-moon', peace='dove'),
    'story_phrases': dict(no_fear='glowing-star', glory='trumpet', follow='footprints', get_up='sun-with-face', forgiven='heart-hands', father='folded-hands', hosanna='palm-tree', alive='tulip'),
}
# What stands for a set is white: it is drawn on a button.
SIGNS = dict(
    prayer_phrases='M64,80 q-34,-20 -26,-38 q10,-16 26,2 q16,-18 26,-2 q8,18 -26,38 z',
    kind_phrases='M40,38 a8,8 0 1 0 .1,0 z M88,38 a8,8 0 1 0 .1,0 z M36,62 q28,36 56,0 l-8,-4 q-20,20 -40,0 z',
    story_phrases='M28,32 q20,-8 34,4 v46 q-14,-12 -34,-4 z M100,32 q-20,-8 -34,4 v46 q14,-12 34,-4 z')


def sticker(picture):
    drawing = picture if picture.startswith('<') else icon(picture, SIZE / 2, SIZE / 2 - 3, SIZE - 34)
    return f'{CUT_OUT}<g filter="url(#paper)">{drawing}</g>'


def phrases(name):
    signs = Sheet('Textures/UI/HUB/Phrases/' + name)
    signs.add('phrases', 128, 128, '<path d="M20,16 h88 q14,0 14,14 v52 q0,14 -14,14 h-38 l-30,24 v-24 h-20 q-14,0 -14,-14 v-52 q0,-14 14,-14 z '
              f'{SIGNS[name]}" fill="#fff" fill-rule="evenodd" stroke="{C["plum"]}" stroke-width="7"/>')
    for phrase, picture in PHRASES[name].items():
        signs.add('phrase_' + phrase, 160, 160, icon(picture, 80, 80, 152))
    signs.write()


if __name__ == '__main__':
    for pack, pictures in PACKS.items():
        sheet = Sheet('Textures/UI/HUB/Stickers/' + pack)
        for name, picture in pictures.items():
            sheet.add('sticker_' + name, SIZE, SIZE, sticker(picture))
        sheet.write()
    for name in PHRASES:
        phrases(name)
    brush = Sheet('Textures/UI/HUB/Paint/DefaultBrush')  # white: it takes the colour that it stands for
    brush.add('DefaultBrush', 128, 128, '<path d="M64,10 q34,-4 46,24 q16,28 0,54 q-14,32 -48,30 q-36,0 -46,-30 q-12,-30 6,-56 q14,-20 42,-22 z" fill="#fff" stroke="#d9b98a" stroke-width="5"/>')
    brush.write()
    hues = ['#800080', '#f00', '#808000', '#0f0', '#008080', '#00f', '#800080']
    draw('Textures/UI/HUB/Paint/Colours', 480, 32, '<defs><linearGradient id="h">' + ''.join(f'<stop offset="{n / 6:.4f}" stop-color="{hue}"/>' for n, hue in enumerate(hues))
            + '</linearGradient></defs><rect width="480" height="32" rx="16" fill="url(#h)"/>')
    tools = Sheet('Textures/UI/HUB/Tools')
    tools.add('paint', 96, 96, icon('artist-palette', 48, 48, 94))
    tools.add('undo', 96, 96, '<path d="M34,14 L10,38 L34,62 M12,38 H56 a20,20 0 0 1 0,42 H34" fill="none" stroke="#fff" stroke-width="13" stroke-linecap="round" stroke-linejoin="round"/>')
    tools.write()
    recorder = Sheet('Textures/UI/HUB/Recorder')
    recorder.add('microphone', 96, 96, '<rect x="33" y="8" width="30" height="50" rx="15" fill="#fff"/>'
                 '<path d="M20,44 a28,28 0 0 0 56,0 M48,72 V86 M32,86 H64" fill="none" stroke="#fff" stroke-width="9" stroke-linecap="round"/>')
    recorder.add('stop', 96, 96, '<rect x="22" y="22" width="52" height="52" rx="10" fill="#fff"/>')
    recorder.write()
