"""Sheets of pictures: each picture is a piece of SVG, drawn once and packed beside the others.

    sheet = Sheet('Textures/UI/Kit')
    sheet.add('button_green', 120, 120, '<rect .../>', border=(40, 50, 40, 40))
    sheet.write()

writes assets/Textures/UI/Kit.png and Kit.sheet; picture(path, width, height, svg) writes a file that is one picture. Needs the Debian packages
librsvg2-bin, pngquant and python3-cairo, and the icons of fetch_icons.sh.
"""
import json
import math
import pathlib
import subprocess
import tempfile

try:
    import cairo
except ImportError as missing:
    raise SystemExit(f'{missing}\n{__doc__}')

ROOT = pathlib.Path(__file__).resolve().parents[2]
ICONS = ROOT / '.cache' / 'icons' / 'icons.json'

# The colours of the game, by name.
C = dict(night='#1D2B5E', dusk='#3D5A9E', dawn='#F7B58A', sun='#FFD98A', ink='#43302B', parch='#FFF4DE', parch2='#F4DFB8', edge='#D9B98A',
         gold='#FFC53D', goldD='#D9921A', teal='#2CA59A', tealD='#1F7F78', coral='#EE6A54', coralD='#B9473A', leaf='#64A452', leafD='#4A8740',
         plum='#7B5CB8', plumD='#553C8A', white='#FFFFFF', stone='#C9B7A0', stoneD='#A38F77', rock='#A88C6E', rockD='#82694D',
         grey='#B0A699', greyD='#8E8477')

_icons = None


def icon(name, x, y, size, opacity=1):
    """An icon of the open set, centred."""
    global _icons
    if _icons is None:
        if not ICONS.exists():
            raise SystemExit('The icons are missing: run art/pictures/fetch_icons.sh')
        _icons = json.loads(ICONS.read_text())
    found = _icons['icons'][name]
    w, h = found.get('width', _icons.get('width', 32)), found.get('height', _icons.get('height', 32))
    return (f'<svg x="{x - size / 2}" y="{y - size / 2}" width="{size}" height="{size}" viewBox="0 0 {w} {h}" opacity="{opacity}">'
            f'{found["body"]}</svg>')


def _draw(width, height, svg, file):
    file.with_suffix('.svg').write_text(f'<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" width="{width}" '
                                        f'height="{height}" viewBox="0 0 {width} {height}">{svg}</svg>')
    subprocess.run(['rsvg-convert', file.with_suffix('.svg'), '-o', file], check=True)


def _shrink(file):
    """Few colours are enough for flat shapes, and take a third of the place."""
    subprocess.run(['pngquant', '--force', '--skip-if-larger', '--strip', '--speed', '1', '--quality', '85-100', '--output', file, file])


def picture(path, width, height, svg):
    out = ROOT / 'assets' / (path + '.png')
    out.parent.mkdir(parents=True, exist_ok=True)
    with tempfile.TemporaryDirectory() as folder:
        file = pathlib.Path(folder) / 'picture.png'
        _draw(width, height, svg, file)
        _shrink(file)
        out.write_bytes(file.read_bytes())
    print(f'{path}: {width}x{height}, {out.stat().st_size // 1024} kB')


class Sheet:
    GAP = 2  # empty pixels between pictures, so that smooth drawing takes nothing from a neighbour

    def __init__(self, path):
        self.path, self.pictures = path, []

    def add(self, name, width, height, svg, border=None):
        """border: left, bottom, right, top: edges that keep their size when the picture is drawn larger."""
        self.pictures.append((name, width, height, svg, border))
        return self

    def write(self):
        out = ROOT / 'assets' / self.path
        out.parent.mkdir(parents=True, exist_ok=True)
        places, size = self._pack()
        target = cairo.ImageSurface(cairo.FORMAT_ARGB32, *size)
        context = cairo.Context(target)
        with tempfile.TemporaryDirectory() as folder:
            for (name, w, h, svg, _), (x, y) in zip(self.pictures, places):
                file = pathlib.Path(folder) / 'picture.png'
                _draw(w, h, svg, file)
                context.set_source_surface(cairo.ImageSurface.create_from_png(str(file)), x, y)
                context.paint()
        target.write_to_png(str(out.with_suffix('.png')))
        _shrink(out.with_suffix('.png'))
        sheet = {'sprites': {name: [x, size[1] - y - h, w, h] for (name, w, h, _, _), (x, y) in zip(self.pictures, places)}}
        borders = {name: list(border) for name, _, _, _, border in self.pictures if border}
        if borders:
            sheet['borders'] = borders
        lines = json.dumps(sheet, indent=1).replace(',\n   ', ', ').replace('[\n   ', '[').replace('\n  ]', ']')
        out.with_suffix('.sheet').write_text(lines + '\n')
        print(f'{self.path}: {len(self.pictures)} pictures, {size[0]}x{size[1]}, {out.with_suffix(".png").stat().st_size // 1024} kB')

    def _pack(self):
        """Of some widths, the one that leaves the least room empty, and suits every graphics card."""
        area = sum((w + self.GAP) * (h + self.GAP) for _, w, h, _, _ in self.pictures)
        least = max(w for _, w, _, _, _ in self.pictures) + self.GAP
        packed = [self._pack_rows(max(least, math.ceil(math.sqrt(area) * wider / 10))) for wider in range(8, 18)]
        return min(packed, key=lambda result: (max(result[1]) > 2048, result[1][0] * result[1][1]))

    def _pack_rows(self, width):
        """Rows of pictures, the tallest first; the places come in the order of the pictures."""
        places, x, y, row = [None] * len(self.pictures), 0, 0, 0
        for index in sorted(range(len(self.pictures)), key=lambda i: -self.pictures[i][2]):
            _, w, h, _, _ = self.pictures[index]
            if x + w > width:
                x, y, row = 0, y + row + self.GAP, 0
            places[index], x, row = (x, y), x + w + self.GAP, max(row, h)
        return places, (max(px + w for (px, _), (_, w, _, _, _) in zip(places, self.pictures)), y + row)
