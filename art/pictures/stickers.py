#!/usr/bin/env python3
"""What players put on their posts: stickers, and the signs of the ready-made phrases."""
from sheet import C, Sheet, icon

SIZE = 256
# The picture's own outline, as if cut out of white paper; then its shadow.
CUT_OUT = ('<defs><filter id="paper" x="-20%" y="-20%" width="140%" height="140%"><feGaussianBlur in="SourceAlpha" stdDeviation="5.5" result="soft"/>'
           '<feComponentTransfer in="soft" result="hard"><feFuncA type="linear" slope="14" intercept="-0.6"/></feComponentTransfer>'
           '<feFlood flood-color="#fff"/><feComposite in2="hard" operator="in" result="white"/>'
           f'<feOffset in="hard" dy="5" result="low"/><feFlood flood-color="{C["night"]}" flood-opacity=".25"/><feComposite in2="low" operator="in" result="shadow"/>'
           '<feMerge><feMergeNode in="shadow"/><feMergeNode in="white"/><feMergeNode in="SourceGraphic"/></feMerge></filter></defs>')

PACKS = {
    'lake_stickers': dict(fish='tropical-fish', boat='sailboat', anchor='anchor', shell='spiral-shell', wave='water-wave', duck='duck'),
    'joy_stickers': dict(heart='sparkling-heart', star='glowing-star', sun='sun-with-face', rainbow='rainbow', dove='dove', flower='hibiscus'),
}
PHRASES = dict(thank_you='sparkling-heart', please='palms-up-together', sorry='people-hugging', wonderful='glowing-star', with_us='candle', amen='folded-hands')


def sticker(name):
    return f'{CUT_OUT}<g filter="url(#paper)">{icon(name, SIZE / 2, SIZE / 2 - 3, SIZE - 34)}</g>'


if __name__ == '__main__':
    for pack, names in PACKS.items():
        sheet = Sheet('Textures/UI/HUB/Stickers/' + pack)
        for name, picture in names.items():
            sheet.add('sticker_' + name, SIZE, SIZE, sticker(picture))
        sheet.write()
    brush = Sheet('Textures/UI/HUB/Paint/DefaultBrush')  # white: it takes the colour that it stands for
    brush.add('DefaultBrush', 128, 128, '<path d="M64,10 q34,-4 46,24 q16,28 0,54 q-14,32 -48,30 q-36,0 -46,-30 q-12,-30 6,-56 q14,-20 42,-22 z" fill="#fff" stroke="#d9b98a" stroke-width="5"/>')
    brush.write()
    undo = Sheet('Textures/UI/HUB/Undo')
    undo.add('Undo', 96, 96, '<path d="M34,14 L10,38 L34,62 M12,38 H56 a20,20 0 0 1 0,42 H34" fill="none" stroke="#fff" stroke-width="13" stroke-linecap="round" stroke-linejoin="round"/>')
    undo.write()
    recorder = Sheet('Textures/UI/HUB/Recorder')
    recorder.add('microphone', 96, 96, '<rect x="33" y="8" width="30" height="50" rx="15" fill="#fff"/>'
                 '<path d="M20,44 a28,28 0 0 0 56,0 M48,72 V86 M32,86 H64" fill="none" stroke="#fff" stroke-width="9" stroke-linecap="round"/>')
    recorder.add('stop', 96, 96, '<rect x="22" y="22" width="52" height="52" rx="10" fill="#fff"/>')
    recorder.write()
    signs = Sheet('Textures/UI/HUB/Phrases/prayer_phrases')
    signs.add('phrases', 128, 128, '<path d="M20,16 h88 q14,0 14,14 v52 q0,14 -14,14 h-38 l-30,24 v-24 h-20 q-14,0 -14,-14 v-52 q0,-14 14,-14 z '
              'M64,80 q-34,-20 -26,-38 q10,-16 26,2 q16,-18 26,-2 q8,18 -26,38 z" fill="#fff" fill-rule="evenodd"/>')
    for name, picture in PHRASES.items():
        signs.add('phrase_' + name, 160, 160, icon(picture, 80, 80, 152))
    signs.write()
