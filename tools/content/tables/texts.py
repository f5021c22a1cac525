"""The text tables in all languages: the authored ones, and those of levels, finales and epilogues."""
import csv
import io

import phrasebook
from rows import ROOT, Fault, read
from vocabulary import LANGUAGES, THEMES

from .levels import request_keys

TEXTS = ROOT / "assets" / "texts"
FIGURES = {"brd": 0, "bms": 1, "mob": 2, "brdxl": 3}  # as epilogues know them
CONTEXTS = ["appreciation", "encourage", "motivation", "thankyouNote"]
BANDS = ["high", "middle", "low"]
STORIES = ["levels", "finale"]  # the tables that are no part of the interface


def make(game):
    """The settings that go with the texts. The tables themselves come from tables()."""
    epilogue = {
        "EpilogueThemeDataList": [
            {
                "Theme": THEMES.index(theme["theme"]),
                "EpilogueCharacterDataList": [
                    {
                        "Character": number,
                        "EpilogueContextDataList": [
                            {"Context": c, "MessageVariations": len(lines(context, theme["theme"]))}
                            for c, context in enumerate(CONTEXTS)
                        ],
                    }
                    for number in range(5)
                ],
            }
            for theme in game.themes
        ]
    }
    return {
        "Localization": {"files": [f"Localization/{name}" for name in tables(game)]},
        "EpilogueData_SP": epilogue,
        "EpilogueData_MP": epilogue,
    }


def tables(game):
    """Table name -> (key -> English text)."""
    found = {path.stem: authored(path) for path in sorted(TEXTS.glob("*.csv"))}
    found["names"] = names(game)
    found["levels"] = level_texts(game.levels)
    found["finale"] = {**finale_texts(), **epilogue_texts(game), **duel_texts()}
    return found


def authored(path):
    with path.open(encoding="utf-8", newline="") as file:
        rows = [row for row in csv.reader(file) if row]
    for number, row in enumerate(rows, 1):
        if len(row) != 2 or (number == 1 and row != ["KEY", "English"]):
            raise Fault(f"{path.relative_to(ROOT)}:{number}: the columns have to be KEY and English")
    return dict(rows[1:])


def names(game):
    texts = {theme["theme"]: theme["title"] for theme in game.themes}
    texts |= {row["key"]: row["name"] for row, _ in game.catalogues}
    texts |= {f"{row['key']}_line": row["line"] for row, _ in game.catalogues}
    return texts


def level_texts(levels):
    texts = {}
    for level in levels:
        texts[f"{level.mode.text_prefix}eventname_{level.id}"] = level.name
        texts[f"{level.mode.text_prefix}eventdescription_{level.id}"] = level.description
        texts |= request_keys(level)
    return texts


def lines(context, theme):
    """What a mentor may say: the lines of the theme first, then those for every day."""
    rows = [row for row in read(TEXTS / "epilogue.tsv") if row["context"] == context]
    return [row["text"] for whom in (theme, "any") for row in rows if row["whom"] == whom]


def epilogue_texts(game):
    return {
        f"{theme['theme'].lower()}_{figure}_{context}_0{number}": text
        for theme in game.themes
        for context in CONTEXTS
        for number, text in enumerate(lines(context, theme["theme"]), 1)
        for figure in FIGURES
    }


def duel_texts():
    texts = {}
    for result in ("win", "lose"):
        rows = [row for row in read(TEXTS / "duel.tsv") if row["result"] == result]
        for number, row in enumerate(sorted(rows, key=lambda row: BANDS.index(row["band"])), 1):
            texts |= {
                f"{figure}_{result}_variation_{number}": row["text"]
                for figure in ("brd", "bms", "mob", "bmsxl")
            }
    return texts


def party_of(level):
    """Who stands together in a level's finale, as its texts call them."""
    return "".join(model.partition("_")[0] for model in (level.model, *level.party.split()))


def finale_texts():
    """Keys tell the party, the number of lines, the variation and the line: "brdgrm_02_01_a"."""
    texts, counts = {}, {}
    for row in read(TEXTS / "finale.tsv"):
        said = [row[column] for column in ("first", "second", "third") if row[column]]
        kind = f"{row['party']}_0{len(said)}"
        counts[kind] = counts.get(kind, 0) + 1
        texts |= {f"{kind}_0{counts[kind]}_{letter}": line for letter, line in zip("abc", said)}
    return texts


def complete(table):
    """A text table as the game reads it: every language filled, with English where a translation lacks."""
    out = io.StringIO()
    writer = csv.writer(out, lineterminator="\n")
    writer.writerow(["KEY", *LANGUAGES])
    for key, text in table.items():
        english = flat(text)
        writer.writerow([key, *(phrasebook.of(language).get(english, english) for language in LANGUAGES)])
    return out.getvalue()


def flat(text):
    return text.replace("\n", "\\n")
