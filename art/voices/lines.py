"""All that is spoken: ./speak.py speaks it, and art/texts/check.py asks whether that was done."""
import json
import re
from pathlib import Path

ASSETS = Path(__file__).resolve().parents[2] / 'assets'
SPOKEN = Path(__file__).parent / 'voices.json'  # by clip: its text and length, and when a story's pages begin and end
LANGUAGES = 'English', 'BrazilianPortuguese'

GUIDE = {  # clip: (file below Texts/Main, text)
    'razuza_olvane_1_7': ('Map', 'interface.VUV_SUMMARY.LIGHT_THE_SPIRE_TEXT'),
    'razuza_olvane_1_9': ('Map', 'interface.DISTRICT.TAP_FIREBUGS'),
}


def content(path):
    return json.loads(path.read_text(encoding='utf-8-sig'))


def paging_file(language):
    return ASSETS / f'WorldDefinition/BibleStoryPagingData/BibleStoryPagingData_{language}.json'


def pages_of(story):
    return [page for section in story['Sections'] for page in section['Pages']]


def stories(paging):
    return paging['languageDatas'][0]['Stories']


def everything():
    """Clip below assets/Audio, text, language and speaker of all that is spoken, and whether it is said calmly."""
    texts = {file.stem: content(file) for file in (ASSETS / 'Texts').glob('*.json')}
    for language in LANGUAGES:
        for file in sorted([*(ASSETS / 'Scenes').glob('*.scene'), *(ASSETS / 'VUV').rglob('*.template')]):
            for entry in re.findall(r'\{[^{}]*"text": "locId_StoryNarrative_[^{}]*\}', file.read_text(encoding='utf-8')):
                key, group = re.search(r'"text": "(\w+),(\w+)', entry).groups()
                speaker = re.search(r'"character": "(\w+)"', entry)
                yield (f'Narrative/{group}/{language}/{key.removeprefix("locId_")}', texts[group][key][language], language,
                       speaker[1] if speaker else 'Razuza', '"calm": true' in entry)
        for clip, (file, text) in GUIDE.items():
            yield f'Tutorial/{language}/{clip}', content(ASSETS / f'Texts/Main/{file}.json')[text][language], language, 'Razuza', False
        for story in stories(content(paging_file(language))):
            yield f'Readings/{language}/{story["StoryName"]}', [page['PageText'] for page in pages_of(story)], language, 'Reader', False
