"""Reads the game's texts. assets/Texts/GROUP.json holds the texts of one group, all languages side by side; the large group "Main" is
a folder with a file for each feature. A text is a string or, when it is long, a list of lines."""
import json
import pathlib

ASSETS = pathlib.Path(__file__).resolve().parents[2] / 'assets'

# A language's name in the files: its column in the database.
LANGUAGES = {'English': 'English', 'Welsh': 'Welsh', 'Serbian': 'Serbian', 'Albanian': 'Albanian', 'BrazilianPortuguese': 'Portuguese_Brazil'}


def read():
    """All texts as {group: {id: {language: text}}}, and what is wrong with them."""
    groups, faults = {}, []
    for file in sorted((ASSETS / 'Texts').rglob('*.json')):
        name = file.relative_to(ASSETS / 'Texts').with_suffix('').as_posix()
        group = groups.setdefault('Main' if name.startswith('Main/') else name, {})
        for id, texts in json.loads(file.read_text(encoding='utf-8'), object_pairs_hook=list):
            texts = {language: '\n'.join(text) if isinstance(text, list) else text for language, text in texts}
            if id in group:
                faults.append(f'{name}: "{id}" is there twice')
            faults += [f'{name}: "{id}" lacks {language}' for language in LANGUAGES if not texts.get(language, '').strip()]
            faults += [f'{name}: "{id}" has an unknown language, {language}' for language in texts if language not in LANGUAGES]
            group[id] = texts
    return groups, faults
