#!/usr/bin/python3
"""Reports what is not translated yet: translations.py DIR [language], DIR being the folder of the built
content."""
import sys
from pathlib import Path

from game import Game
from tables import texts
from vocabulary import LANGUAGES

if len(sys.argv) < 2:
    sys.exit(__doc__)
game = Game(Path(sys.argv[1]) / "art")
if len(sys.argv) > 2:
    for name, table in texts.tables(game).items():
        for key, row in table.items():
            if not row.get(sys.argv[2]):
                print(f"{name}\t{key}\t{row['English']}")
else:
    missing = texts.untranslated(game)
    for language in LANGUAGES:
        print(f"{language:20}{missing[language][0]:6} of {missing[language][1]}")
