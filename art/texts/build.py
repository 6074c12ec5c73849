#!/usr/bin/env python3
"""Writes what the game reads of its texts: assets/WorldDefinition.s3db. Run it after every change in assets/Texts. The same texts give the
same file, byte for byte. After a change of a Bible story its pages have to be made, too: see docs/content.md."""
import pathlib
import sqlite3
import sys
import tempfile

import texts

DATABASE = texts.ASSETS / 'WorldDefinition.s3db'


def database(groups):
    columns = ['localisationid', 'grpid', *texts.LANGUAGES.values()]
    rows = [(id, group, *(text[language] for language in texts.LANGUAGES)) for group in sorted(groups) for id, text in groups[group].items()]
    with tempfile.TemporaryDirectory() as folder:
        file = pathlib.Path(folder) / 'texts'
        connection = sqlite3.connect(file)
        connection.execute('PRAGMA page_size = 4096')
        with connection:
            connection.execute(f'CREATE TABLE world_definition ({", ".join(column + " TEXT" for column in columns)})')
            connection.executemany(f'INSERT INTO world_definition VALUES ({", ".join("?" * len(columns))})', rows)
        connection.close()
        content = bytearray(file.read_bytes())
    content[96:100] = bytes(4)  # the version of the library that wrote the file, which nobody reads
    return bytes(content)


if __name__ == '__main__':
    groups, faults = texts.read()
    if faults:
        sys.exit('\n'.join(faults))
    DATABASE.write_bytes(database(groups))
    print(f'{sum(map(len, groups.values()))} texts in {len(groups)} groups')
