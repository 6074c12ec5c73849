#!/usr/bin/env python3
"""The icons that the game's tables name: tools, products, tasks of the day, aims of a chapter."""
from people import bust, head
from scenery import firebug
from sheet import C, Sheet, icon, picture

SIZE, LARGE = 128, 256


def placed(svg, x, y, scale=1.0, turn=0):
    return f'<g transform="translate({x},{y}) rotate({turn}) scale({scale})">{svg}</g>'


def sticker(inside, ground):
    """Paper with a white edge, whose lower corner comes off."""
    return (f'<path d="M64,4 a60,60 0 1 0 60,60 a60,60 0 0 0 -60,-60 z" fill="#fff"/><path d="M64,14 a50,50 0 1 0 50,50 a50,50 0 0 0 -50,-50 z" fill="{ground}"/>'
            f'{inside}<path d="M122,80 a60,60 0 0 1 -42,42 q-4,-38 42,-42 z" fill="{C["parch2"]}"/><path d="M122,80 a60,60 0 0 1 -42,42 z" fill="#000" opacity=".06"/>')


def brush(shape, size):
    r = {'m': 22, 'xl': 44}[size]
    return {'circle': f'<circle cx="64" cy="64" r="{r}" {RIM}/>', 'square': f'<rect x="{64 - r}" y="{64 - r}" width="{2 * r}" height="{2 * r}" rx="4" {RIM}/>',
            'para': f'<path d="M64,{64 - r * 1.2} L{64 + r * 1.2},64 L64,{64 + r * 1.2} L{64 - r * 1.2},64 z" {RIM}/>'}[shape]


def letter(slant, weight):
    turn = 'skewX(-14)' if slant else ''
    return (f'<g transform="translate({70 if slant else 64},104) {turn}"><path d="M-38,0 L0,-82 L38,0 M-25,-27 H25" fill="none" stroke="{C["ink"]}" '
            f'stroke-width="{weight}" stroke-linecap="round" stroke-linejoin="round"/></g>')


RIM = f'fill="{C["ink"]}" stroke="#fff" stroke-width="7" stroke-linejoin="round"'
ZEBEDEE = dict(skin='honey', hair='grey', style='bald', beard='full')
SICK = dict(skin='sand', hair='black', style='bun', cloth=C['teal'], mood='calm')


def rope(s):
    """A coil with its end hanging out."""
    rings = ''.join(f'<ellipse cx="62" cy="{y}" rx="46" ry="19" fill="none" stroke="{colour}" stroke-width="17"/>'
                    for y, colour in ((84, '#A9743F'), (68, '#C48D50'), (52, '#DDA964')))
    twists = ''.join(f'<path d="M{x},{y} l9,-9" stroke="#8C5E30" stroke-width="4" stroke-linecap="round"/>' for y in (104, 88, 72) for x in (32, 50, 68, 86))
    return placed(f'{rings}{twists}<path d="M104,56 q22,10 10,36 q-4,10 4,18" fill="none" stroke="#DDA964" stroke-width="15" stroke-linecap="round"/>'
                  '<path d="M112,106 l10,8 M108,112 l4,10" stroke="#C48D50" stroke-width="5" stroke-linecap="round"/>', 0, 0, s)


def shield(s):
    """Round and bronze, as a town guard carries it."""
    return placed(f'<circle cx="64" cy="64" r="58" fill="#B97A30"/><circle cx="64" cy="62" r="56" fill="#E0A24A"/><circle cx="64" cy="62" r="42" fill="{C["coral"]}"/>'
                  f'<path d="M64,20 a42,42 0 0 1 0,84 z" fill="{C["coralD"]}" opacity=".55"/><circle cx="64" cy="62" r="17" fill="#B97A30"/>'
                  f'<circle cx="64" cy="60" r="16" fill="#F4C36F"/>' + ''.join(f'<circle cx="{64 + 49 * x}" cy="{62 + 49 * y}" r="4" fill="#FFE2A8"/>' for x, y in
                                                                              ((0, -1), (.7, -.7), (1, 0), (.7, .7), (0, 1), (-.7, .7), (-1, 0), (-.7, -.7))), 0, 0, s)


def scroll(s):
    """Rolled up, with a ribbon."""
    return placed(f'<g transform="rotate(-28 64 64)"><rect x="10" y="42" width="108" height="44" rx="10" fill="{C["parch2"]}"/>'
                  f'<rect x="10" y="66" width="108" height="20" rx="10" fill="#000" opacity=".08"/><ellipse cx="14" cy="64" rx="9" ry="24" fill="#9A6B43"/>'
                  f'<ellipse cx="114" cy="64" rx="9" ry="24" fill="#9A6B43"/><ellipse cx="114" cy="64" rx="4" ry="13" fill="#D9A876"/>'
                  f'<rect x="54" y="40" width="19" height="48" rx="4" fill="{C["coral"]}"/><path d="M62,84 l-12,26 12,-5 6,11 8,-31 z" fill="{C["coralD"]}"/></g>', 0, 0, s)


def giving(s):
    """A basket of bread, held out."""
    return icon('basket', 64 * s, 72 * s, 108 * s) + icon('flatbread', 44 * s, 42 * s, 46 * s) + icon('flatbread', 82 * s, 40 * s, 46 * s) \
        + placed('<path d="M18,58 h92 v10 h-92 z" fill="#E79A4F"/><rect x="14" y="56" width="100" height="13" rx="6" fill="#F0A85F"/>', 0, 0, s)


def wool(s):
    """A ball of it, and its thread."""
    dark, light = '#B4443C', '#EE8A78'
    strands = ''.join(f'<path d="{way}" fill="none" stroke="{colour}" stroke-width="5" stroke-linecap="round"/>' for way, colour in
                      (('M22,42 q34,4 62,44', dark), ('M16,62 q28,4 48,36', dark), ('M38,24 q34,10 56,46', light), ('M92,26 q-36,18 -46,60', dark), ('M100,46 q-26,16 -34,50', light)))
    return placed(f'<path d="M56,100 q26,22 62,10" fill="none" stroke="#D85A50" stroke-width="8" stroke-linecap="round"/><circle cx="58" cy="60" r="48" fill="#D85A50"/>{strands}', 0, 0, s)


def seeds(s):
    """Sown in soft earth: one grows already."""
    falling = ''.join(f'<path d="M{x},{y} q11,9 0,22 q-11,-13 0,-22 z" fill="#B9803F" stroke="#B9803F" stroke-width="4" stroke-linejoin="round"/>' for x, y in ((24, 40), (60, 4), (104, 42)))
    return placed(f'{falling}<path d="M70,96 q-4,-26 2,-46" fill="none" stroke="{C["leafD"]}" stroke-width="8" stroke-linecap="round"/>'
                  f'<path d="M72,54 q-30,2 -32,-24 q30,-4 32,24 z" fill="{C["leaf"]}"/><path d="M72,50 q0,-30 30,-32 q4,30 -30,32 z" fill="{C["leafD"]}"/>'
                  '<path d="M6,112 q8,-28 58,-28 q50,0 58,28 q0,10 -12,10 h-92 q-12,0 -12,-10 z" fill="#7A4B2D"/><path d="M20,104 q12,-14 44,-14 q32,0 44,14 q-44,-8 -88,0 z" fill="#9A6B43"/>', 0, 0, s)


def portrait(face, robe, ground, s):
    """A face on a round ground, to look for."""
    r = 64 * s
    return (f'<defs><clipPath id="round"><circle cx="{r}" cy="{r}" r="{r - 5 * s}"/></clipPath></defs><circle cx="{r}" cy="{r}" r="{r}" fill="#fff"/>'
            f'<circle cx="{r}" cy="{r}" r="{r - 5 * s}" fill="{ground}"/><g clip-path="url(#round)">{placed(bust(robe=robe, trim=C["parch2"], **face), r, 2 * r + 8 * s, .68 * s)}</g>')


def general():
    sheet = Sheet('Textures/UI/ui_icons')
    friends = placed(head(skin='honey', hair='black', style='bun'), 86, 70, .62) + placed(head(skin='rose', hair='copper'), 44, 76, .68)
    heart = icon('red-heart', 62, 60, 62)
    words = f'<rect x="30" y="42" width="66" height="13" rx="6" fill="#fff"/><rect x="30" y="64" width="44" height="13" rx="6" fill="#fff"/>'
    pictures = {
        'ui_quizz': icon('light-bulb', 64, 64, 124), 'ui_book': icon('open-book', 64, 64, 124), 'ui_cam_s': icon('clapper-board', 64, 64, 120),
        'ui_followers': friends, 'ui_write': icon('memo', 64, 64, 120), 'ui_stickers': sticker(heart, C['sun']), 'ui_stickers_text': sticker(words, C['plum']),
        'ui_play_l': f'<path d="M34,22 L106,64 L34,106 z" fill="{C["goldD"]}" stroke="{C["goldD"]}" stroke-width="24" stroke-linejoin="round"/>'
                     f'<path d="M34,18 L104,58 L34,98 z" fill="{C["gold"]}" stroke="{C["gold"]}" stroke-width="24" stroke-linejoin="round"/>',
        'ui_thought_bubble': icon('thought-balloon', 64, 60, 126) + ''.join(f'<circle cx="{x}" cy="52" r="8" fill="{C["plum"]}"/>' for x in (40, 64, 88)),
        'ui_xp': icon('glowing-star', 64, 64, 126), 'ui_zebedee': portrait(ZEBEDEE, C['dusk'], C['sun'], 1), 'ui_sheep': icon('ewe', 64, 64, 124),
        'ui_give': giving(1), 'ui_capture': icon('camera-with-flash', 64, 64, 120),
        'ui_switch cam': icon('camera', 64, 70, 84) + f'<path d="M22,34 q42,-34 82,-4 M106,94 q-42,34 -82,4" fill="none" stroke="{C["teal"]}" stroke-width="10" '
                         f'stroke-linecap="round"/><path d="M112,12 l-4,26 -24,-10 z M16,116 l4,-26 24,10 z" fill="{C["teal"]}"/>',
        **{f'ui_{shape}_brush_size_{size}': brush(shape, size) for shape in ('circle', 'square', 'para') for size in ('m', 'xl')},
        'ui_spray': f'<rect x="56" y="44" width="56" height="80" rx="12" fill="{C["coral"]}"/><rect x="92" y="44" width="20" height="80" rx="10" fill="{C["coralD"]}"/>'
                    f'<rect x="56" y="66" width="56" height="30" fill="#fff" opacity=".85"/><path d="M62,46 q0,-18 22,-18 q22,0 22,18 z" fill="{C["stone"]}"/>'
                    f'<rect x="74" y="12" width="20" height="18" rx="5" fill="{C["ink"]}"/>' + ''.join(
                        f'<circle cx="{x}" cy="{y}" r="{r}" fill="{C["coral"]}"/>' for x, y, r in ((56, 21, 5), (40, 14, 6), (40, 30, 6), (20, 8, 7), (20, 24, 7), (20, 40, 7))),
        'ui_fill': placed(icon('bucket', 0, 0, 96), 74, 54, 1, -38) + f'<path d="M22,62 q-22,34 -12,48 q12,14 24,0 q10,-14 -12,-48 z" fill="{C["coral"]}"/>',
        'ui_erase': placed(f'<rect x="-54" y="-24" width="108" height="52" rx="12" fill="{C["stone"]}"/><rect x="-54" y="-28" width="108" height="48" rx="12" fill="#fff"/>'
                           f'<path d="M-42,-28 h46 v48 h-46 a12,12 0 0 1 -12,-12 v-24 a12,12 0 0 1 12,-12 z" fill="{C["coral"]}"/>', 64, 62, 1, -34),
        'ui_type_normal': letter(False, 11), 'ui_type_italic': letter(True, 11), 'ui_type_bold_italic': letter(True, 21),
    }
    for name, svg in pictures.items():
        sheet.add(name, SIZE, SIZE, svg)
    sheet.write()


def aims():
    """What a chapter asks for, small for counters and large for its start and end."""
    small = {'ui_rope': rope, 'ui_scroll': scroll, 'ui_shield': shield, 'ui_wool': wool, 'ui_seeds': seeds,
             'ui_sickwoman': lambda s: portrait(SICK, C['parch2'], C['dawn'], s)}
    large = {**small, 'ui_zebedee': lambda s: portrait(ZEBEDEE, C['dusk'], C['sun'], s), 'ui_sheep': lambda s: icon('ewe', 64 * s, 64 * s, 124 * s), 'ui_basket': giving}
    for name, draw in small.items():
        picture('Textures/UI/' + name, SIZE, SIZE, draw(1))
    for name, draw in large.items():
        picture(f'Textures/UI/ObjectiveIconsLarge/{name}_large', LARGE, LARGE, draw(LARGE / SIZE))


def guide():
    picture('Textures/UI/firebug', SIZE, SIZE, firebug(64, 68, 1.75))


def tools():
    wood, dark, steel, steel2 = '#9A6B43', '#7A4B2D', '#C9D0D8', '#98A2AE'
    lantern = (f'<circle cx="64" cy="76" r="52" fill="{C["sun"]}" opacity=".35"/><path d="M40,26 q24,-34 48,0" fill="none" stroke="{dark}" stroke-width="8" stroke-linecap="round"/>'
               f'<path d="M34,40 L64,20 L94,40 z" fill="{C["goldD"]}" stroke="{C["goldD"]}" stroke-width="8" stroke-linejoin="round"/><rect x="36" y="42" width="56" height="64" rx="8" fill="#FFF3C4"/>'
               f'<path d="M64,54 q18,22 8,36 q-8,10 -16,0 q-10,-14 8,-36 z" fill="{C["coral"]}"/><path d="M64,72 q9,11 4,18 q-4,5 -8,0 q-5,-7 4,-18 z" fill="{C["gold"]}"/>'
               f'<path d="M36,42 v64 M92,42 v64" stroke="{C["goldD"]}" stroke-width="8"/><rect x="28" y="104" width="72" height="15" rx="7" fill="{C["goldD"]}"/>')
    pictures = {
        'Bag': f'<path d="M30,50 q34,-66 68,0" fill="none" stroke="{dark}" stroke-width="10" stroke-linecap="round"/><rect x="12" y="42" width="104" height="74" rx="18" fill="{wood}"/>'
               f'<path d="M98,42 a18,18 0 0 1 18,18 v38 a18,18 0 0 1 -18,18 h-12 v-74 z" fill="#000" opacity=".10"/><path d="M10,58 q0,-18 18,-18 h72 q18,0 18,18 q-8,32 -54,32 q-46,0 -54,-32 z" fill="#B98252"/>'
               f'<rect x="52" y="74" width="24" height="26" rx="7" fill="{C["gold"]}"/><rect x="60" y="82" width="8" height="10" rx="3" fill="{dark}"/>',
        'QuestionMark': f'<path d="M38,42 q0,-28 28,-28 q28,0 28,26 q0,16 -16,24 q-12,6 -12,20" fill="none" stroke="{C["plum"]}" stroke-width="20" stroke-linecap="round"/>'
                        f'<circle cx="66" cy="110" r="13" fill="{C["plum"]}"/>',
        'SlingShot': f'<path d="M64,122 V74 M64,78 L34,32 M64,78 L94,32" fill="none" stroke="{dark}" stroke-width="20" stroke-linecap="round"/>'
                     f'<path d="M62,120 V74 M62,76 L33,30 M64,76 L93,30" fill="none" stroke="{wood}" stroke-width="13" stroke-linecap="round"/>'
                     f'<path d="M32,30 Q64,86 96,30" fill="none" stroke="{C["coral"]}" stroke-width="8" stroke-linecap="round"/><circle cx="64" cy="48" r="12" fill="{steel2}"/>'
                     f'<circle cx="61" cy="45" r="5" fill="#fff" opacity=".6"/>',
        'StrengthChisel': placed(f'<rect x="-13" y="-52" width="26" height="46" rx="10" fill="{wood}"/><rect x="1" y="-52" width="12" height="46" rx="6" fill="{dark}" opacity=".5"/>'
                                 f'<rect x="-18" y="-62" width="36" height="15" rx="7" fill="{C["goldD"]}"/><rect x="-14" y="-10" width="28" height="13" rx="4" fill="{C["goldD"]}"/>'
                                 f'<path d="M-8,3 h16 v14 l16,22 v8 h-48 v-8 l16,-22 z" fill="{steel}"/><path d="M-24,47 h48 l-6,13 h-36 z" fill="#fff"/>'
                                 f'<path d="M0,3 h8 v14 l16,22 v8 h-24 z" fill="{steel2}"/>', 72, 52, .95, 36)
                          + ''.join(f'<path d="M{x},{y} l{dx},{dy}" stroke="{C["gold"]}" stroke-width="8" stroke-linecap="round"/>' for x, y, dx, dy in
                                    ((8, 84, 8, 8), (14, 112, 10, -6), (46, 120, -2, -10))),
        'GardeningGloves': icon('gloves', 64, 64, 122),
        'Lantern': lantern,
        'CloudSandals': icon('cloud', 64, 84, 124) + placed(icon('thong-sandal', 0, 0, 84), 40, 50, 1, -14) + placed(icon('thong-sandal', 0, 0, 84), 86, 50, 1, 14),
        'AnimalFeed': f'<path d="M26,44 q38,-14 76,0 q20,40 8,72 q-46,14 -92,0 q-12,-32 8,-72 z" fill="#D9A566"/><path d="M84,40 q10,1 18,4 q20,40 8,72 q-14,5 -28,6 q14,-40 2,-82 z" fill="#000" opacity=".09"/>'
                      f'<path d="M24,48 q40,-16 80,0 l10,-22 q-14,8 -26,-2 q-12,8 -24,0 q-12,8 -24,0 q-12,10 -26,2 z" fill="#B07C40"/><path d="M24,50 q40,-16 80,0" fill="none" stroke="{C["coral"]}" stroke-width="8" stroke-linecap="round"/>'
                      + icon('sheaf-of-rice', 62, 86, 58),
        'WinchHandle': f'<path d="M32,96 L86,96 L86,40" fill="none" stroke="{steel2}" stroke-width="18" stroke-linejoin="round" stroke-linecap="round"/>'
                       f'<path d="M32,93 L83,93 L83,40" fill="none" stroke="{steel}" stroke-width="10" stroke-linejoin="round" stroke-linecap="round"/>'
                       f'<rect x="66" y="10" width="40" height="46" rx="14" fill="{C["coral"]}"/><rect x="90" y="10" width="16" height="46" rx="8" fill="{C["coralD"]}"/>'
                       f'<circle cx="30" cy="95" r="22" fill="{steel2}"/><circle cx="28" cy="93" r="20" fill="{steel}"/><rect x="19" y="84" width="18" height="18" rx="4" fill="{C["ink"]}"/>',
        'Cement': icon('bucket', 64, 70, 108) + '<ellipse cx="64" cy="27" rx="45" ry="13" fill="#98A2AE"/><path d="M24,26 q14,-20 34,-12 q22,-12 46,12 q-40,16 -80,0 z" fill="#C9D0D8"/>',
        'Counterweight': f'<path d="M64,42 m-18,0 a18,18 0 1 1 36,0" fill="none" stroke="{steel2}" stroke-width="11"/><path d="M40,46 h48 l24,62 q2,12 -10,12 h-76 q-12,0 -10,-12 z" fill="#5C6675"/>'
                         f'<path d="M40,44 h40 l18,62 q0,8 -8,8 h-64 q-10,0 -8,-10 z" fill="#7B8797"/><path d="M52,92 h24 M64,66 l0,22 M54,80 l10,12 10,-12" fill="none" stroke="#fff" stroke-width="8" stroke-linecap="round" stroke-linejoin="round"/>',
    }
    sheet = Sheet('Textures/UI/inventory_icons')
    for name, svg in pictures.items():
        sheet.add(name, 160, 160, placed(svg, 0, 0, 1.25))
    sheet.write()


if __name__ == '__main__':
    general()
    guide()
    aims()
    tools()
