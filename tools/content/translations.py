#!/usr/bin/python3
"""Hands texts to translators and takes their work back.

  translations.py DIR                       how much each language lacks; DIR is the folder of the built content
  translations.py DIR German                what it lacks, a line each: a mark, the key and the English text
  translations.py DIR German --take FILE    takes lines of a mark, a tab and the translation
"""
import argparse
import sys
from pathlib import Path
from zlib import crc32

import phrasebook
import timed_modes
from game import Game
from rows import Fault
from tables import texts
from vocabulary import LANGUAGES


def sources(game):
    """"interface" and "stories" -> (English -> its first key)."""
    found = {"interface": {}, "stories": {}}
    chapters = [chapter.words() for one in timed_modes.Sets(game).sets for chapter in one.chapters]
    for name, table in [*texts.tables(game).items(), *(("levels", words) for words in chapters)]:
        for key, english in table.items():
            if english.strip():
                found["stories" if name in texts.STORIES else "interface"].setdefault(texts.flat(english), key)
    return found


def wanted(found, language):
    return found["interface"] | (found["stories"] if language in phrasebook.STORY_LANGUAGES else {})


def lacking(found, language):
    return {english: key for english, key in wanted(found, language).items() if english not in phrasebook.of(language)}


def marks(found):
    """Mark -> English. A mark is short, and the same tomorrow."""
    marked = {}
    for english in found["interface"] | found["stories"]:
        number = crc32(english.encode()) % 100_000
        while str(number) in marked:
            number += 1
        marked[str(number)] = english
    return marked


def take(found, language, file):
    """Keeps what is sound, says what is not, and drops translations of texts that are gone."""
    marked, known = marks(found), dict(phrasebook.of(language))
    for number, line in enumerate(file.read_text(encoding="utf-8").split("\n"), 1):
        mark, _, text = line.partition("\t")
        if fault := phrasebook.fault_of(marked[mark], text) if mark in marked else line and "no text has this mark":
            print(f"{file}:{number}: {fault}", file=sys.stderr)
        elif line:
            known[marked[mark]] = text
    phrasebook.write(language, {english: known[english] for english in marked.values() if english in known})


def main():
    arguments = argparse.ArgumentParser(description=__doc__, formatter_class=argparse.RawDescriptionHelpFormatter)
    arguments.add_argument("content", type=Path)
    arguments.add_argument("language", nargs="?", choices=LANGUAGES[1:], metavar="language")
    arguments.add_argument("--take", type=Path)
    options = arguments.parse_args()
    found = sources(Game(options.content / "art"))
    if not options.language:
        for language in LANGUAGES[1:]:
            print(f"{language:20}{len(lacking(found, language)):6} of {len(wanted(found, language))}")
    elif options.take:
        take(found, options.language, options.take)
    else:
        mark_of = {english: mark for mark, english in marks(found).items()}
        for english, key in lacking(found, options.language).items():
            print(f"{mark_of[english]}\t{key}\t{english}")


if __name__ == "__main__":
    try:
        main()
    except Fault as fault:
        sys.exit(f"error: {fault}")
