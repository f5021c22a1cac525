#!/usr/bin/python3
"""Hands texts to translators and takes their work back.

  translations.py DIR                       how much each language lacks, and fails if one does; DIR is the built content
  translations.py DIR German                what it lacks, a line each: a mark, the key and the English text
  translations.py DIR Polish --stories      also the stories, in a language that has only the first ones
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


# What a new player meets in the first days: its stories are told in every language.
FIRST_LEVELS, FIRST_DUELS = 20, 5


def sources(game):
    """"interface", "first" and "stories" -> (English -> its first key). The first stories are among the stories."""
    found = {"interface": {}, "first": {}, "stories": {}}
    chapters = [chapter for one in timed_modes.Sets(game).sets for chapter in one.chapters]
    tables = texts.tables(game)
    first = {text for chapter in chapters for text in chapter.stories()} | set(first_stories(game, tables["finale"]))
    for name, table in [*tables.items(), *(("levels", chapter.words()) for chapter in chapters)]:
        for key, english in table.items():
            if english.strip():
                found["stories" if name in texts.STORIES else "interface"].setdefault(texts.flat(english), key)
            if english in first:
                found["first"].setdefault(texts.flat(english), key)
    return found


def first_stories(game, finale):
    """What the first levels and duels say, from their cards to their finales and verdicts."""
    levels = game.single_player[:FIRST_LEVELS]
    yield from texts.level_texts(levels + game.versus[:FIRST_DUELS]).values()
    met = {level.theme.lower() for level in levels} | {texts.party_of(level) for level in levels}
    yield from (text for key, text in finale.items() if key.partition("_")[0] in met or "_variation_" in key)


def wanted(found, language, with_stories=False):
    has_stories = with_stories or language in phrasebook.STORY_LANGUAGES
    return found["interface"] | found["stories" if has_stories else "first"]


def lacking(found, language, with_stories=False):
    known = phrasebook.of(language)
    return {english: key for english, key in wanted(found, language, with_stories).items() if english not in known}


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
    arguments.add_argument("--stories", action="store_true")
    arguments.add_argument("--take", type=Path)
    options = arguments.parse_args()
    found = sources(Game(options.content / "art"))
    if not options.language:
        lacks = {language: len(lacking(found, language)) for language in LANGUAGES[1:]}
        for language, count in lacks.items():
            print(f"{language:20}{count:6} of {len(wanted(found, language))}")
        sys.exit(any(lacks.values()))
    elif options.take:
        take(found, options.language, options.take)
    else:
        mark_of = {english: mark for mark, english in marks(found).items()}
        for english, key in lacking(found, options.language, options.stories).items():
            print(f"{mark_of[english]}\t{key}\t{english}")


if __name__ == "__main__":
    try:
        main()
    except Fault as fault:
        sys.exit(f"error: {fault}")
