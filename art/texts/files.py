"""What code and definitions name, and whether it is there: pictures, sounds, scenes, canvases, templates.

What no feature has built yet stands in tests/content/to-come.txt. `check.py --shrink` takes from there what has been built.
"""
import json
import re

from texts import ASSETS

ROOT = ASSETS.parent
TO_COME = ROOT / 'tests' / 'content' / 'to-come.txt'

CONSTANT = re.compile(r'(?:inline|static|constexpr) [\w: ]*(?:string|string_view|AssetID|char\*) (\w+)(?:\[\])? = ([^;{]+);')
LITERAL = re.compile(r'"([^"\n]*)"')


def exists(path):
    """A scene goes by its name alone."""
    if '/' not in path:
        return (ASSETS / 'Scenes' / (path + '.scene')).exists()
    return (ASSETS / path).is_dir() or any((ASSETS / path).parent.glob(path.split('/')[-1] + '.*'))


def named_by_code():
    """Whole paths, and those that constants put together; groups of texts are none."""
    folders = {folder.name for folder in ASSETS.iterdir() if folder.is_dir()} | {'Authorization', 'Dezod', 'VUV'}
    sources = [file.read_text(encoding='utf-8') for layer in ('engine', 'game') for file in sorted((ROOT / layer).rglob('*')) if file.suffix in ('.h', '.cpp')]
    values = {}
    for source in sources:
        own = {}
        for name, expression in CONSTANT.findall(source):
            parts = [part.strip() for part in expression.split('+')]
            own[name] = ''.join(part[1:-1] if part.startswith('"') else own.get(part, values.get(part, '/')) for part in parts)
        values.update(own)
        for path in (*own.values(), *LITERAL.findall(re.sub(r'#include.*', '', source))):
            if path.split('/')[0] in folders and re.fullmatch(r'[\w /-]+[^\W_]', path) and '//' not in path and '/' in path:
                if not (ASSETS / 'Texts' / f'{path}.json').exists():
                    yield path


def fit(named):
    """Faults in the sheets that exist and in the list, and what is not there yet. `named` has (path, sprite or none)."""
    faults, missing = [], []
    for path, sprite in named:
        sheet = (ASSETS / path).with_suffix('.sheet')
        if not exists(path):
            missing.append(path)
        elif sprite and sheet.exists():
            if sprite not in json.loads(sheet.read_text())['sprites']:
                faults.append(f'The sheet {path} has no sprite "{sprite}"')
        elif sprite and sprite != path.split('/')[-1]:
            faults.append(f'{path} is one picture, without a sprite "{sprite}"')
    missing = list(dict.fromkeys(missing))
    listed = [line for line in TO_COME.read_text().splitlines() if line and not line.startswith('#')]
    faults += [f'{path} is missing' for path in missing if path not in listed]
    faults += [f'{path} is there, or nothing names it any more: run check.py --shrink' for path in listed if path not in missing]
    return faults, missing


def shrink(missing):
    lines = [line for line in TO_COME.read_text().splitlines() if not line or line.startswith('#') or line in missing]
    TO_COME.write_text('\n'.join(lines) + '\n')
