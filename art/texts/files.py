"""What code and definitions name, and whether it is there: pictures, sounds, scenes, canvases, templates."""
import json
import re
from collections import Counter

from texts import ASSETS

ROOT = ASSETS.parent

CONSTANT = re.compile(r'(?:inline|static|constexpr) [\w: ]*(?:string|string_view|AssetID|char\*) (\w+)(?:\[\])? = ([^;{]+);')
LITERAL = re.compile(r'"([^"\n]*)"')


def exists(path):
    """A scene goes by its name alone."""
    if '/' not in path:
        return (ASSETS / 'Scenes' / (path + '.scene')).exists()
    return (ASSETS / path).is_dir() or any((ASSETS / path).parent.glob(path.split('/')[-1] + '.*'))


def named_by_code():
    """Whole paths, and those that constants put together; groups of texts are none, nor what constants name that nobody uses."""
    folders = {folder.name for folder in ASSETS.iterdir() if folder.is_dir()} | {'Authorization', 'Dezod', 'VUV'}
    sources = [file.read_text(encoding='utf-8') for layer in ('engine', 'game') for file in sorted((ROOT / layer).rglob('*')) if file.suffix in ('.h', '.cpp')]
    uses = Counter(word for source in sources for word in re.findall(r'\w+', LITERAL.sub('', source)))
    values = {}
    for source in sources:
        source = CONSTANT.sub(lambda constant: constant[0] if uses[constant[1]] > 1 else '', source)
        own = {}
        for name, expression in CONSTANT.findall(source):
            parts = [part.strip() for part in expression.split('+')]
            own[name] = ''.join(part[1:-1] if part.startswith('"') else own.get(part, values.get(part, '/')) for part in parts)
        values.update(own)
        for path in (*own.values(), *LITERAL.findall(re.sub(r'#include.*', '', source))):
            if path.split('/')[0] in folders and re.fullmatch(r'[\w /-]+[^\W_]', path) and '//' not in path and '/' in path:
                if not (ASSETS / 'Texts' / f'{path}.json').exists():
                    yield path


def unfit(named):
    """What is not there, as faults. `named` has (path, sprite or none)."""
    for path, sprite in dict.fromkeys(map(tuple, named)):
        sheet = (ASSETS / path).with_suffix('.sheet')
        if not exists(path):
            yield f'{path} is missing'
        elif sprite and sheet.exists():
            if sprite not in json.loads(sheet.read_text())['sprites']:
                yield f'The sheet {path} has no sprite "{sprite}"'
        elif sprite and sprite != path.split('/')[-1]:
            yield f'{path} is one picture, without a sprite "{sprite}"'
