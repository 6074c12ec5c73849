"""Divides the Bible stories into the pages of the scroll, one file for each language."""
import json
import re

from texts import ASSETS, LANGUAGES

FOLDER = ASSETS / 'WorldDefinition' / 'BibleStoryPagingData'
HEADING_SIZE = 30
PAGE_LETTERS = 260  # what fits on the scroll
VERSE = re.compile('[⁰¹²³⁴⁵⁶⁷⁸⁹]+[^⁰¹²³⁴⁵⁶⁷⁸⁹]+')


def pages_of(section):
    """A heading and its verses, as many on a page as fit. A verse is never torn apart."""
    heading, _, verses = section.partition('\n')
    pages, page = [], f'<size={HEADING_SIZE}><b>{heading}</b></size>\n'
    room = PAGE_LETTERS - len(heading)
    for verse in VERSE.findall(verses):
        if len(verse) > room:
            pages, page, room = pages + [page], '', PAGE_LETTERS
        page += verse.strip() + '\n'
        room -= len(verse)
    return pages + [page]


def story(name, text):
    sections = [part.strip('\n') for part in re.split(r'\n{2,}', text) if part.strip()]
    return {'StoryName': name, 'Sections': [
        {'SectionName': f'{name}_section_{number}',
         'Pages': [{'PageText': page.replace('\n', '\r\n'), 'AudioStartTime': 0, 'AudioEndTime': 0} for page in pages_of(section)]}
        for number, section in enumerate(sections)]}


def files(groups):
    """{path: content} of all paging files."""
    stories = json.loads((ASSETS / 'WorldDefinition/BibleStoriesList.json').read_text())['Items']
    content = {}
    for language in LANGUAGES:
        told = [story(name, groups[f'WorldDefinition/Stories/{name}_Content']['QuotedBibleText'][language]) for name in stories]
        data = {'languageDatas': [{'Language': language, 'Stories': told}]}
        text = json.dumps(data, ensure_ascii=False, separators=(',', ':'))
        content[FOLDER / f'BibleStoryPagingData_{language}.json'] = text.encode('utf-8-sig')
    return content
