#!/usr/bin/env python3
"""Faces of those who speak to the player: the city's people by name, and villagers with a task of the day."""
from people import bust
from sheet import C, Sheet, picture

SIZE = 320

# Nine villagers, all different.
MEN = [dict(skin='sand', hair='brown', beard='short', robe=C['leaf']), dict(skin='bronze', hair='black', style='curly', robe=C['gold'], trim=C['coral']),
       dict(skin='honey', hair='grey', style='bald', beard='full', robe=C['plum']), dict(skin='rose', hair='copper', beard='full', robe=C['dusk']),
       dict(skin='umber', hair='black', beard='short', cloth=C['parch2'], band=C['teal'], robe=C['coral'], trim=C['sun'])]
WOMEN = [dict(skin='honey', hair='black', style='long', robe=C['coral'], trim=C['sun']), dict(skin='sand', hair='brown', style='bun', cloth=C['teal'], robe=C['parch2'], trim=C['teal']),
         dict(skin='night', hair='black', style='braids', robe=C['plum']), dict(skin='rose', hair='white', style='bun', robe=C['leaf'], trim=C['parch2'])]

# Names as the game's table of people has them.
PEOPLE = {
    'Olvane Razuza B': dict(skin='honey', hair='white', style='long', beard='full', robe=C['teal'], trim=C['sun']),
    'Olvane Guild Keeper B': dict(skin='umber', hair='black', style='bald', beard='short', robe=C['coral'], trim=C['gold']),
    'Olvane Rivada B': dict(skin='bronze', hair='black', style='braids', robe=C['gold'], trim=C['plum'], mood='open'),
    'Olvane Kal B': dict(skin='sand', hair='brown', style='curly', robe=C['leaf'], mood='open'),
    'Olvane Keeper B': dict(skin='rose', hair='grey', style='bun', cloth=C['dusk'], band=C['sun'], robe=C['parch2'], trim=C['dusk']),
    'Olvane Shiner B': dict(skin='night', hair='black', robe=C['sun'], trim=C['coral'], mood='open'),
    'Olvane Revivur B': dict(skin='sand', hair='chestnut', beard='full', cloth=C['plum'], band=C['gold'], robe=C['leaf']),
    'Olvane Diviv B': dict(skin='honey', hair='copper', style='bun', robe=C['plum'], trim=C['sun'], mood='open'),
    'Olvane Vigilor B': dict(skin='bronze', hair='black', beard='short', robe=C['dusk'], trim=C['stone']),
    'Avatar Male': dict(robe=C['leaf']),
    'Olvane Female': dict(skin='honey', hair='black', style='long', robe=C['coral'], trim=C['sun']),
    'Servant': dict(skin='umber', hair='black', robe=C['parch2'], trim=C['stone']),
    'Roman Officer': dict(skin='rose', hair='brown', robe=C['coralD'], trim=C['gold'], helmet=C['coral']),
    'Roman Soldier': dict(skin='sand', hair='chestnut', robe=C['stoneD'], trim=C['coral'], helmet=C['stone']),
}


def portrait(look):
    return f'<g transform="translate({SIZE / 2},{SIZE}) scale(1.37)">{bust(**look)}</g>'


if __name__ == '__main__':
    for kind, looks in (('male', MEN), ('female', WOMEN)):
        for number, look in enumerate(looks, 1):
            picture(f'Textures/UI/NPC/Villagers/npc_generic_{kind}_citizen_{number}', SIZE, SIZE, portrait(look))
    sheet = Sheet('Textures/UI/Npc/characters_spritesheet')
    for name, look in PEOPLE.items():
        sheet.add(name, SIZE, SIZE, portrait(look))
    sheet.write()
    # The narrators, while they tell something sad.
    sheet, size = Sheet('Textures/UI/Npc/calm'), 200
    for name in ('Razuza', 'Guild Keeper', 'Rivada'):
        sheet.add(name, size, size, f'<g transform="scale({size / SIZE})">{portrait({**PEOPLE[f"Olvane {name} B"], "mood": "calm"})}</g>')
    sheet.write()
    # Those who speak on the map, on a sheet of their own: the city has little memory to spare.
    sheet, size = Sheet('Textures/Map/People'), 256
    for name, look in PEOPLE.items():
        if name.startswith('Olvane'):
            sheet.add(name, size, size, f'<g transform="scale({size / SIZE})">{portrait(look)}</g>')
    sheet.write()
