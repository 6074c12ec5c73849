#!/usr/bin/env python3
"""Finds what does not fit together in the game's texts and definitions. Prints each fault and fails when there is one."""
import json
import re
import sys

import files
import texts
from texts import ASSETS, LANGUAGES

sys.path.insert(0, str(ASSETS.parent / 'art/voices'))

import lines  # noqa: E402


def words_in_code(file, pattern):
    """What only the code knows."""
    return re.findall(r'\w+', ' '.join(re.findall(pattern, (ASSETS.parent / 'game' / file).read_text(encoding='utf-8'), re.DOTALL)))


KINDS = 'SlingShot StrengthChisel GardeningGloves Lantern CloudSandals AnimalFeed WinchHandle Cement Counterweight'.split()
OBJECTIVES = re.findall(r'{"(\w+)", Large', (ASSETS.parent / 'game/ui/UIDefines.h').read_text(encoding='utf-8'))
STORIES = words_in_code('data/quests/QuestManager.cpp', r'ValidContentID = \{(.*?)\}')
# Texts of the main group whose ids the game puts together.
COMPOSED = {
    'interface.{}_Title': '''Spire Guild Theatre Hall_Of_Memories City_Outskirts City_Plaza Revivur_Shop Talent_Shop Shiner_House Swifts_Tower''',
    'interface.{}_Description': '''Spire Guild Theatre Hall_Of_Memories City_Outskirts City_Plaza Revivur_Shop Talent_Shop Shiner_House
        Shiner_House_Locked Swifts_Tower_Registered Swifts_Tower_Not_Registered''',
    'interface.{}_Description_Tutorial': '''Spire Guild Theatre Hall_Of_Memories City_Outskirts City_Plaza Revivur_Shop Talent_Shop Shiner_House
        Shiner_House_Locked Swifts_Tower_Registered Swifts_Tower_Not_Registered''',
    'interface.Theatre_Description_{}': 'Serbian_Override Portuguese_Override',
    'interface.City_Plaza_Description_{}': 'Alone',
    'interface.Attribute_DisplayName_{}': '''Speedy QuickClimber ZippyZipliner FirebugCollector LuckySave FirebugFavourite ExpertDefusal
        BundleBonus SpecialShopper QuickQuizzer''',
    'interface.Attribute_Description_{}': '''Speedy QuickClimber ZippyZipliner FirebugCollector LuckySave FirebugFavourite ExpertDefusal
        BundleBonus SpecialShopper QuickQuizzer''',
    'interface.Enhancement_DisplayName_{}': ' '.join(KINDS),
    'interface.Enhancement_Description_{}': ' '.join(KINDS),
    'interface.onboarding.{}': 'roman_banner selfiecam consumable enhancements item_hint secret_area',
}
DAILY_QUESTION = 'WorldDefinition/DailyQuestions/attitudes_and_values_faith_welcome_statements_{}_Content'

# Letters besides a to z: a text in the wrong column shows at once.
LETTERS = {'English': '', 'Welsh': 'âêîôûŵŷáéíóúäëïöü', 'Serbian': 'čćđšž', 'Albanian': 'çë', 'BrazilianPortuguese': 'áâãàçéêíóôõú'}
SIGNS = set(' \n0123456789.,:;!?…–-\'()/{}<>✓⁰¹²³⁴⁵⁶⁷⁸⁹⁻“”„')

faults = []


def expect(true, fault):
    if not true:
        faults.append(fault)


def load(path):
    file = ASSETS / f'{path}.json'
    if not file.exists():
        faults.append(f'{path} is missing')
        return {}
    return json.loads(file.read_text(encoding='utf-8-sig'))


def define(name):
    return load('WorldDefinition/' + name)


def listed(name):
    """{id: path} of a content list, whose prefixes may be nested."""
    def walk(node, prefix):
        for item in node['Items']:
            if isinstance(item, str):
                yield prefix + item
            else:
                yield from walk(item, prefix + item['Path'])
    root = define(name)
    paths = list(walk(root, root['Path']))
    items = {path.split('/')[-1]: 'WorldDefinition/' + path for path in paths}
    expect(len(items) == len(paths), f'{name} names an id twice')
    return items


def merged(name):
    """{id: (path, config)} of a list that holds its items' configs."""
    items = define(name)
    expect(len({item[0] for item in items}) == len(items), f'{name} names an id twice')
    return {id: (path, config) for id, path, config in items}


class Content:
    """All definitions, as the game collects them."""

    def __init__(self):
        self.levels, self.bible_stories = listed('VUVList'), listed('BibleStoriesList')
        self.packs, self.phrases = listed('StickersList'), listed('PrayerPhrasesList')
        self.prompts, self.quizzes, self.personality = (
            merged(name) for name in ('All_Prompt_Config', 'All_Factual_Quiz_List', 'All_Profiling_Quiz_List'))
        self.level_configs = {id: load(path + '_Config') for id, path in self.levels.items()}
        self.pack_configs = {id: load(path + '_Config') for id, path in self.packs.items()}
        self.products = define('InventoryProductDefinitions')['InventoryItems']
        self.stickers = [sticker for pack in self.pack_configs.values() for sticker in pack['Stickers']]
        self.paths = {**self.levels, **self.bible_stories, **self.packs, **self.phrases, **{product['ID']: product['Path'] for product in self.products},
                      **{id: path for items in (self.prompts, self.quizzes, self.personality) for id, (path, _) in items.items()}}
        ids = [*self.levels, *self.bible_stories, *self.phrases, *self.prompts, *self.quizzes, *self.personality, *(p['ID'] for p in self.products)]
        expect(len(set(ids)) == len(ids), 'Two content items share an id')
        colours = [f"{group['CustomisationType']}Color{i}" for group in define('ColorCustomisationConfig') for i in range(len(group['Colors']))]
        self.ids = {*ids, *self.stickers, *colours}


def check_languages(groups):
    for group, entries in groups.items():
        for id, entry in entries.items():
            places = {language: sorted(re.findall(r'\{\d\}|<n>', text)) for language, text in entry.items()}
            expect(all(place == places['English'] for place in places.values()), f'{group}: "{id}" has other places for values in some language')
            for language, text in entry.items() if id != 'AudioFileName' else ():
                strange = {c for c in text if c not in SIGNS and c.lower() not in 'abcdefghijklmnopqrstuvwxyz' + LETTERS[language]}
                expect(not strange, f'{group}: "{id}" has strange letters in {language}: {"".join(sorted(strange))}')
                expect(text == text.strip() and '  ' not in text, f'{group}: "{id}" has stray blanks in {language}')


def check_text_ids(groups, content):
    def need(group, *ids):
        for id in ids:
            expect(id in groups.get(group, {}), f'No text "{id}" in group "{group}"')

    for path in content.paths.values():
        need(path + '_Descriptor', 'Name', 'Description')
    need('_Descriptor', 'Name', 'Description')  # colours
    for path in content.bible_stories.values():
        need(path + '_Content', 'AudioFileName', 'QuotedBibleText')
    for path, _ in content.prompts.values():
        need(path + '_Content', 'Question')
    for path, config in [*content.quizzes.values(), *content.personality.values()]:
        for question in range(1, config['QuestionCount'] + 1):
            need(path + '_Content', f'Question_{question}', *(f'Question_{question}_Answer_{answer}' for answer in range(1, 5)))
    for path, _ in content.personality.values():
        need(path + '_Content', *(f'Trait_{trait}_{part}' for trait in range(1, 5) for part in ('Name', 'Description')))
    for number in range(1, 25):
        need(DAILY_QUESTION.format(number), 'Question', *(f'Answer_{answer}' for answer in range(1, 5)))
    for id, pack in content.pack_configs.items():
        if pack.get('UseLabel'):
            need(content.packs[id] + '_Content', *pack['Stickers'])
    for path in content.phrases.values():
        for phrase in load(path + '_Config')['Phrases']:
            need('Main', phrase['LocalisationID'])
            need('WorldDefinition/HUB/Stickers/menu_label', phrase['IconLabelText'])
    hints = define('LoadingFactoidsList')
    need(hints['localisationFilePath'], *(f'{hints["prefix"]}{number}' for number in range(1, hints['count'] + 1)))
    for product in content.products:
        need('DisplayName', product['LocalisationID'])
        need('Description', product['LocalisationID'])
    for id in [*content.levels, *content.quizzes, *(prompt[:-3] for prompt in content.prompts)]:
        if any(story in id for story in STORIES):
            need('Main', f'interface.Speech_{id}', f'interface.Description_{id}')
    for form, names in COMPOSED.items():
        need('Main', *(form.format(name) for name in names.split()))
    for event in load('Dezod/Definitions/Events/EventList')['eventList']:
        need('Main', *(event[part] for part in ('description', 'fail') if part in event))


LONGEST_ANSWER = 44  # characters: what a button of the narrowest screen shows well


def check_questions(groups, content):
    """Answers can be told apart, fit on their buttons, and don't give themselves away by their length."""
    def answers(group, question):
        return [group.get(f'{question}Answer_{answer}', {}) for answer in range(1, 5)]

    quizzes = {path + '_Content': config['QuestionCount'] for path, config in (*content.quizzes.values(), *content.personality.values())}
    right_ones = [path + '_Content' for path, _ in content.quizzes.values()]
    asked = {name: [answers(groups.get(name, {}), f'Question_{number}_') for number in range(1, count + 1)] for name, count in quizzes.items()}
    asked.update({DAILY_QUESTION.format(number): [answers(groups.get(DAILY_QUESTION.format(number), {}), '')] for number in range(1, 25)})
    expect([len(set(pictures)) for pictures in define('DailyQuestionPictures')] == [4] * 24, 'Each answer to a question of the day needs a picture of its own')
    for name, questions in asked.items():
        for language in LANGUAGES:
            texts_of = [[answer.get(language, '') for answer in four] for four in questions]
            for number, four in enumerate(texts_of, 1):
                expect(len({text.lower() for text in four}) == 4, f'{name}: two answers to question {number} are the same in {language}')
                expect(max(map(len, four)) <= LONGEST_ANSWER, f'{name}: an answer to question {number} is too long for its button in {language}')
            longest = sum(len(four[0]) > max(map(len, four[1:])) for four in texts_of)
            expect(name not in right_ones or longest <= len(texts_of) / 2, f'{name}: the right answer is the longest one {longest} times in {language}')


def check_used_ids(groups):
    """Texts that screens and code name."""
    known = {id for group in groups.values() for id in group}
    files = [file for folder, endings in (('assets', ('.template', '.scene')), ('engine', ('.h', '.cpp')), ('game', ('.h', '.cpp')))
             for file in (ASSETS.parent / folder).rglob('*') if file.suffix in endings]
    for file in files:
        for id in re.findall(r'"(interface\.[\w.]*[^\W_])"|localisedTextID": *"([^"]+)"', file.read_text(encoding='utf-8')):
            id = ''.join(dict.fromkeys(id))
            expect(id in known, f'{file.relative_to(ASSETS.parent)} names the text "{id}", which is not there')


def check_levels(content):
    for id, config in content.level_configs.items():
        expect(config.get('difficulty') in ('Easy', 'Normal', 'Hard'), f'{id}: unknown difficulty')
        expect(config.get('chapters') and config.get('thumbnail'), f'{id}: needs chapters and a thumbnail')
        scenes = [chapter['sceneName'] for chapter in config['chapters']]
        expect(len(set(scenes)) == len(scenes), f'{id}: two chapters share a scene')
        expect(set(config.get('rewards', [])) <= content.ids, f'{id}: rewards something that is not there')
        for chapter in config['chapters']:
            expect(chapter.get('objective', {}).get('id') in OBJECTIVES, f'{chapter["sceneName"]}: unknown objective')
            expect(chapter.get('thumbnail') and chapter.get('music'), f'{chapter["sceneName"]}: needs a thumbnail and music')
            expect(chapter.get('experienceReward', 0) > 0, f'{chapter["sceneName"]}: its end gives no experience')
            expect(chapter.get('objective', {}).get('requiredCount', 0) >= 1, f'{chapter["sceneName"]}: its objective is met before it begins')
            expect(len(set(chapter['orbs'])) == len(chapter['orbs']), f'{chapter["sceneName"]}: two orbs share an id')
    easy = [id for id, config in content.level_configs.items() if id != 'tutorial_vuv' and config.get('difficulty') == 'Easy']
    expect(easy[:1] == ['jesus_and_the_fishermen_vuv'], 'The tutorial points at "jesus_and_the_fishermen_vuv": it must be the first easy story')
    fishermen = content.level_configs.get('jesus_and_the_fishermen_vuv', {'chapters': [{}]})
    expect('tutorial_vuv' in content.levels and fishermen['chapters'][0].get('sceneName') == 'vuv_jesus_and_the_fishermen_area1',
           'The tutorial leads through "tutorial_vuv" and then to the scene "vuv_jesus_and_the_fishermen_area1"')


def check_stickers(content):
    catalogue = define('StickerCatalogue')
    for sticker in content.stickers:
        expect(catalogue['Stickers'].get(sticker) in catalogue['SpriteSheets'], f'{sticker}: not in the sticker catalogue')
    expect(len(set(content.stickers)) == len(content.stickers), 'A sticker lies in two packs')
    for id, pack in content.pack_configs.items():
        expect(pack.get('StickerScalar', 0) > 0, f'{id}: stickers without a size')


def check_products(content):
    for product in content.products:
        expect(product['ID'] == product['Name'] == product['Type'], f'{product["ID"]}: "ID", "Name" and "Type" must be the same text')
        expect(product['Price'] > 0, f'{product["ID"]}: has no price')
    by_id = {product['ID']: product['LocalisationID'] for product in content.products}
    expect((by_id['Cement'], by_id['Counterweight']) == ('consumable.cement', 'consumable.counterweight'), 'The rewards name cement and weights by their own text ids')
    expect(sorted(product['ID'] for product in content.products) == sorted(KINDS), 'There must be one product for each kind of tool')
    expect(set(define('revivur_shop_definition')['itemsForSale']) <= set(KINDS), 'The shop sells something that is not there')
    expect(sorted(mapping['item'] for mapping in load('UI/InventoryIcons')['iconMappings']) == sorted(KINDS), 'Every tool needs one icon')


def check_quests(content):
    """Three new quests a day, none of them one of yesterday's: so six must be owned from the start."""
    owned = load('GameConfig')['default_inventory']['items']
    expect(set(owned) <= content.ids, f'New players are given what is not there: {sorted(set(owned) - content.ids)}')
    eligible = [id for id in (*content.levels, *content.quizzes, *content.prompts) if any(story in id for story in STORIES) and 'profiling' not in id]
    expect(len(set(owned) & set(eligible)) >= 6, 'New players own fewer than six things that can be a quest')
    expect(set(owned) & set(content.stickers) and set(owned) & set(content.phrases), 'New players need a sticker and a set of phrases to make a post')
    for id in eligible:
        expect(not any(id != other and id in other for other in eligible), f'{id} is part of another id: finishing that one would complete its quest')
    for id in content.quizzes:
        expect(any(story in id for story in STORIES) and 'profiling' not in id, f'{id}: can never be a quest')
        expect(content.quizzes[id][1]['QuestionCount'] >= 10, f'{id}: 200 points need ten questions')
    for id in content.personality:
        expect(any(story in id for story in STORIES) and 'profiling' in id, f'{id}: needs "profiling" and a story in its id')
    for id, (_, config) in content.prompts.items():
        expect(config.get('TargetContentID') in {story + '_main_text' for story in STORIES}, f'{id}: belongs to no Bible story')


def check_bible_stories(content):
    for id, path in content.bible_stories.items():
        expect(path.startswith('WorldDefinition/Stories/'), f'{id}: its path must begin with "Stories/"')


def check_trophies(groups):
    trophies = define('TrophyList')['Trophies']
    awarded = {f'{story}_vuv_{end}' for story in STORIES for end in ('finish', 'complete')}
    awarded.update(words_in_code('home/trophies/TrophyUnlockManager.cpp', r'"([a-z_]+)"'))
    awarded.update(words_in_code('data/profile/TrophyData.h', r'BOOST_DESCRIBE_ENUM\(TrophyData::MultiPartTrophyIds, ([^)]+)'))
    awarded.update(f'{word}_vuv_collection_bonus' for word in words_in_code('data/profile/TrophyData.cpp', r'Bonus\{\d+, "(\w+)"'))
    listed_ids = [trophy['TrophyID'] for trophy in trophies]
    expect(len(set(listed_ids)) == len(listed_ids), 'TrophyList names an id twice')
    expect(set(listed_ids) == awarded, f'Awarded and not listed, or listed and never awarded: {sorted(set(listed_ids) ^ awarded)}')
    expect([trophy['TrophyPrefabID'] for trophy in trophies] == words_in_code('data/definitions/TrophyType.h', r'enum class TrophyType \{(.*?),\s*Count'),
           'TrophyList must name every TrophyType once, in order')
    for trophy in trophies:
        for part in ('DisplayNameLocID', 'LockedLocID', 'UnlockedLocID'):
            expect(trophy[part] in groups['Main'], f'{trophy["TrophyID"]}: no text "{trophy[part]}"')


def check_city(groups):
    districts = [district for city in define('Cities')['Cities'] for district in load(city['Path'])['Districts']]
    expect('Olvane' in [city['Name'] for city in define('Cities')['Cities']], 'There is no city "Olvane"')
    ids = [district['ID'] for district in districts]
    expect('TheSpire' in ids and len(set(ids)) == len(ids), 'There must be a district "TheSpire", and no id twice')
    for district in districts:
        lines = load(district['Path'])['CitizenDialogue']
        for darkness in range(101):
            expect(any(group['MinDarkness'] <= darkness / 100 <= group['MaxDarkness'] and group['Dialogue'] for group in lines),
                   f'{district["ID"]}: citizens have nothing to say at darkness {darkness / 100}')
        for line in (line for group in lines for line in group['Dialogue']):
            expect(line in groups['Main'], f'{district["ID"]}: no text "{line}"')


def check_voices():
    """A line whose clip is gone is only read, until it is spoken again."""
    said = {clip: line['text'] for clip, line in lines.content(lines.SPOKEN).items()}
    written = {clip: text for clip, text, *_ in lines.everything()}
    for clip in sorted(said.keys() | written.keys()):
        if (ASSETS / f'Audio/{clip}.ogg').exists():
            expect(said.get(clip) == written.get(clip), f'Audio/{clip} says another text than the game: speak it anew with art/voices, or delete it')


REWARDS = 'accountRegister biblePrompt quest dailyQuestion quiz quizRepeat generousCitizen vuvChapter biblePlayModule extraQuizReward'.split()


def check_values(content):
    config = load('GameConfig')
    expect(sorted(config['rewards']) == sorted(REWARDS), 'GameConfig must name each reward once')
    expect(config['default_inventory']['currency'] > 0, 'New players need some firebugs')
    expect(config['vaZuridIVE']['audioRecordingDuration'] > 0 and config['vaZuridIVE']['audioFrequency'] >= 8000, 'Posts can have no voice')
    expect(all(config['rewards'][reward]['firebugs'] > 0 for reward in ('quiz', 'quizRepeat', 'extraQuizReward')), 'A quiz must pay at least one firebug')
    expect(config['rewards']['biblePlayModule']['firebugs'] >= 20, 'The spire needs at least 20 firebugs to end its dance')
    expect(config['timingValues']['hoursForSpireToReachMaxDarkness'] > 0, 'The spire must take time to grow dark')
    expect(config['vaZuridIVE']['creationsAspectRatio'] > 0, 'Posts have no shape')
    ranks = define('rank_curve_definition')
    expect(len(ranks['levels']) >= 3 and ranks['levelExperienceCurve']['startValue'] > 0, 'There must be three ranks, and each must cost experience')
    expect({reward for level in ranks['levels'] for reward in level['rewards']} <= content.ids, 'A rank rewards something that is not there')
    colours = {group['CustomisationType']: group['Colors'] for group in define('ColorCustomisationConfig')}
    expect(len(colours['Hair']) >= 10 and len(colours['Clothing']) >= 11, 'Gifts need 10 colours of hair and 11 of clothing')
    expect(all(len({*map(tuple, group)}) == len(group) for group in colours.values()), 'A colour is there twice')
    expect(all(0 <= part <= 255 for group in colours.values() for colour in group for part in colour), 'A colour is out of range')
    events = [event['titleLocalisationId'] for year in define('TimelineEventList')['Years'] for event in year['Events']]
    expect(sorted(events) == sorted(content.bible_stories), 'Every Bible story needs one place on the timeline')
    expect(load('Dezod/Definitions/DezodLevelList')['Items'], 'The House of Lights has no level')


def named_files(content):
    """(path, sprite) of all pictures, and of sounds, scenes and templates without a sprite."""
    for config in content.level_configs.values():
        for picture in (config['thumbnail'], *(chapter['thumbnail'] for chapter in config['chapters'])):
            yield picture, picture.split('/')[-1]
        for chapter in config['chapters']:
            yield 'Audio/Music/' + chapter['music'], None
            yield from ((chapter[scene], None) for scene in ('sceneName', 'cutscene') if scene in chapter)
    catalogue = define('StickerCatalogue')
    yield from ((catalogue['SpriteSheets'][sheet], sticker) for sticker, sheet in catalogue['Stickers'].items())
    yield from ((pack['Icon']['Path'], pack['Icon']['Sprite']) for pack in content.pack_configs.values() if 'Icon' in pack)
    for path in content.phrases.values():
        phrases = load(path + '_Config')
        yield from ((phrases['Spritesheet'], sprite) for sprite in (phrases['GroupIconID'], *(phrase['SpriteName'] for phrase in phrases['Phrases'])))
        yield from ((phrase['FontFilepath'], None) for phrase in phrases['Phrases'])
    yield from ((event['thumbnailPath'], None) for year in define('TimelineEventList')['Years'] for event in year['Events'])
    yield from ((config['BackgroundImage'], None) for _, config in content.prompts.values() if 'BackgroundImage' in config)
    yield from (picture.split(':') for pictures in define('DailyQuestionPictures') for picture in pictures)
    icons = load('UI/InventoryIcons')
    yield from (icon.split(':') for icon in (icons['inventoryIcon'], icons['questionMarkIcon'], *(mapping['icon'] for mapping in icons['iconMappings'])))
    yield from (('Prefabs/Trophies/' + trophy['TrophyPrefabID'], None) for trophy in define('TrophyList')['Trophies'])
    yield from (('Prefabs/Districts/Shop/' + product['PrefabID'], None) for product in content.products)
    yield from ((f'Textures/UI/NPC/Villagers/npc_generic_{kind}_citizen_{number}', None) for kind, count in (('male', 5), ('female', 4)) for number in range(1, count + 1))
    yield from ((load(district['Path'])['Scene'], None) for city in define('Cities')['Cities'] for district in load(city['Path'])['Districts'])
    yield from ((level, None) for level in (*load('Dezod/Definitions/DezodLevelList')['Items'], *(f'dezod_tutorial_0{n}' for n in range(1, 8))))


def main():
    groups, wrong = texts.read()
    if wrong:
        sys.exit('\n'.join(wrong))
    content = Content()
    check_languages(groups)
    check_text_ids(groups, content)
    check_questions(groups, content)
    check_used_ids(groups)
    check_levels(content)
    check_stickers(content)
    check_products(content)
    check_quests(content)
    check_bible_stories(content)
    check_trophies(groups)
    check_city(groups)
    check_voices()
    check_values(content)
    faults.extend(files.unfit([*named_files(content), *((path, None) for path in files.named_by_code())]))
    if faults:
        sys.exit('\n'.join(faults))


if __name__ == '__main__':
    main()
