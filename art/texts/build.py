#!/usr/bin/env python3
"""Writes what the game reads of its texts: assets/WorldDefinition.s3db. Each build runs it after a change in assets/Texts."""
import sqlite3
import sys

import texts


def write(groups):
    columns = ['localisationid', 'grpid', *texts.LANGUAGES.values()]
    rows = [(id, group, *(text[language] for language in texts.LANGUAGES)) for group in sorted(groups) for id, text in groups[group].items()]
    database = sqlite3.connect(':memory:')
    with database:
        database.execute(f'CREATE TABLE world_definition ({", ".join(column + " TEXT" for column in columns)})')
        database.executemany(f'INSERT INTO world_definition VALUES ({", ".join("?" * len(columns))})', rows)
    (texts.ASSETS / 'WorldDefinition.s3db').write_bytes(database.serialize())


if __name__ == '__main__':
    groups, faults = texts.read()
    if faults:
        sys.exit('\n'.join(faults))
    write(groups)
