#!/usr/bin/env python3
"""Lists how a player gets each thing of the game: trophies, stories, questions, tools, stickers, colours, outfits, talents.

    ways.py           all of them, by kind
    ways.py NAME      those whose id or name has NAME in it

Fails when there is something that nobody can get.
"""
import re
import sys

import check
import texts
from texts import ASSETS

COLLECTED = {'coins': ('Coin', 6), 'jar': ('JarPiece', 5), 'carpentry_tools': ('CarpenterTool', 6), 'farming_tools': ('FarmTool', 6), 'papyrus_sheet': ('PapyrusPiece', 5)}
# How many there must be of something, for a trophy that counts it.
COUNTED = {'sparrow': ('personality', 5), 'dove': ('personality', 10), 'bowl': ('quizzes', 5), 'comb': ('quizzes', 5), 'flask': ('quizzes', 10),
           'bronze_necklace': ('quizzes', 10), 'three_vuv_collection_bonus': ('levels', 3), 'five_vuv_collection_bonus': ('levels', 5),
           'eleven_vuv_collection_bonus': ('levels', 11), 'all_vuv_collection_bonus': ('levels', 11)}
FRIENDS = 'Gladiator Samurai Action Nomad Highlander'.split()


class Ways:
    """What gives each id, as {id: [how]}."""

    def __init__(self, content):
        self.content, self.ways = content, {}
        config = check.load('GameConfig')
        for id in config['default_inventory']['items']:
            self.give(id, 'from the start')
        for rank, level in enumerate(check.define('rank_curve_definition')['levels'], 1):
            for id in level['rewards']:
                self.give(id, f'rank {rank}')
        for story, level in content.level_configs.items():
            for id in level.get('rewards', []):
                self.give(id, f'the end of {story}')
        for product in content.products:
            if product['ID'] in check.define('revivur_shop_definition')['itemsForSale']:
                self.give(product['ID'], f'the shop, for {product["Price"]} firebugs')
        self.rows = {scene.stem: scene.read_text(encoding='utf-8') for scene in sorted((ASSETS / 'Scenes').glob('vuv_*.scene'))}
        for id in check.KINDS:
            for scene, text in self.rows.items():
                if f'Fixtures/Tools/{id}"' in text or id == 'WinchHandle' and 'Fixtures/Handle"' in text or f'itemKey": "{id}"' in text:
                    self.give(id, f'lies in {scene}')
        for id in [*content.stickers, *(id for id in content.ids if 'Color' in id), 'AnimalFeed', 'Counterweight', 'Cement']:
            self.give(id, 'bags of rewards')
        for id, (_, prompt) in content.prompts.items():
            if prompt['TargetContentID'] in self.ways:
                self.give(id, f'bags of rewards, with {prompt["TargetContentID"]}')
        for id in content.personality:
            self.give(id, 'bags of rewards, after the first chapter of its story')

    def give(self, id, how):
        self.ways.setdefault(id, []).append(how)

    def trophy(self, id, task):
        """How it is won; nothing when it can't be."""
        story = re.sub('_(finish|complete)$', '', id)
        if id in COLLECTED:
            piece, parts = COLLECTED[id]
            there = {scene: set(re.findall(rf'Trophies/{piece}"[^\n]*?trophyInstanceId": (\d+)', text)) for scene, text in self.rows.items()
                     if not scene.startswith('vuv_tutorial')}  # which nobody can play again
            return [task, 'in ' + ', '.join(scene for scene, found in there.items() if found)] if len(set().union(*there.values())) >= parts else []
        if id in COUNTED:
            kind, least = COUNTED[id]
            there = len([one for one in getattr(self.content, kind) if one != 'tutorial_vuv'])
            return [task] if there >= least else []
        return [task] if '_vuv_' not in id or story in self.content.levels else []

    def table(self, groups):
        """(kind, id, name, [how]) of all there is."""
        kinds = {'Story': self.content.levels, 'Reading': self.content.bible_stories, 'Quiz': self.content.quizzes, 'Personality quiz': self.content.personality,
                 'Question': self.content.prompts, 'Phrases': self.content.phrases, 'Sticker': self.content.stickers,
                 'Tool': check.KINDS, 'Colour': sorted(id for id in self.content.ids if 'Color' in id)}
        for kind, ids in kinds.items():
            for id in ids:
                path = self.content.paths.get(id)
                yield kind, id, groups[path + '_Descriptor']['Name']['English'] if path else '', ['plays first of all'] if id == 'tutorial_vuv' else self.ways.get(id, [])
        main = groups['Main']
        for trophy in check.define('TrophyList')['Trophies']:
            yield 'Trophy', trophy['TrophyID'], main[trophy['DisplayNameLocID']]['English'], self.trophy(trophy['TrophyID'], main[trophy['LockedLocID']]['English'])
        for outfit in check.load('Characters/CharacterList')['characters'][0]['customisation']['clothes']:
            yield 'Outfit', outfit, '', ['friends who join by your code; without a web service, bags of rewards'] if outfit in FRIENDS else ['from the start']
        for talent in check.COMPOSED['interface.Attribute_DisplayName_{}'].split():
            yield 'Talent', talent, main[f'interface.Attribute_DisplayName_{talent}']['English'], ['points of each new rank']


def main():
    groups, wrong = texts.read()
    if wrong:
        sys.exit('\n'.join(wrong))
    part = sys.argv[1].lower() if len(sys.argv) > 1 else ''
    last, lost = None, False
    for kind, id, name, how in Ways(check.Content()).table(groups):
        if part in f'{id} {name}'.lower():
            if kind != last:
                print(f'\n{kind}')
            last, lost = kind, lost or not how
            print(f'  {id:48} {name:32} {"; ".join(how) or "NO WAY"}')
    sys.exit(lost)


if __name__ == '__main__':
    main()
