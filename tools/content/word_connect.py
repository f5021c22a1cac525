"""The word puzzle: its levels laid out as crosswords or lists, their catalogue, and the extra words."""
import codecs
import json
import re
from collections import Counter
from pathlib import Path
from random import Random

from rows import DESIGN, ROOT, Fault, read

WORD_LIST = Path("/usr/share/dict/american-english")
ROWS, COLUMNS = 8, 9  # the most that a phone shows in cells a thumb wide
ATTEMPTS = 12


def files():
    """File name -> content."""
    colours = json.loads((ROOT / "assets" / "look" / "colours.json").read_text())
    packs = {row["pack"]: (colours[row["colour"]], {}) for row in read(DESIGN / "word-packs.tsv")}
    found, wheels = {}, []
    for number, row in enumerate(read(DESIGN / "word-levels.tsv"), 1):
        if row["pack"] not in packs:
            raise Fault(f'{row["at"]}: there is no pack "{row["pack"]}"')
        made = level(number, row)
        found[f"WordConnect/levels/{number}.json"] = json.dumps(made)
        packs[row["pack"]][1].setdefault(row["category"], []).append(f"WordConnect/levels/{number}")
        wheels.append(Counter(made["letters"].lower()))
    found["WordConnect/Catalogue.json"] = json.dumps({"packInfos": [pack(name, *packs[name]) for name in packs]})
    found["WordConnect/Dictionary.txt"] = "\n".join(dictionary(wheels))
    return found


def pack(name, colour, categories):
    return {
        "packName": f"wc_{name}",
        "color": colour,
        "categoryInfos": [{"displayName": f"wc_{key}", "levelFiles": paths} for key, paths in categories.items()],
    }


def dictionary(wheels):
    """Names begin with a capital, and stay out. So does what no wheel can spell."""
    lines = (DESIGN / "word-unwanted.txt").read_text().splitlines()
    unwanted = {codecs.decode(line, "rot13") + end for line in lines if line[0] != "#" for end in ("", "s", "es")}
    alphabets = {frozenset(wheel) for wheel in wheels}
    for word in WORD_LIST.read_text(encoding="utf-8").split():
        if re.fullmatch("[a-z]{3,7}", word) and word not in unwanted:
            if any(letters.issuperset(word) for letters in alphabets):
                yield word


def level(number, row):
    entries = row["words"].upper().split()
    words = [entry.rstrip("*") for entry in entries]
    for word in words:
        if not re.fullmatch("[A-Z]{3,7}", word) or Counter(word) - Counter(words[0]) or words.count(word) > 1:
            raise Fault(f'{row["at"]}: "{word}" is there twice, or cannot be spelled with {words[0]}')
    made = {"id": str(number), "letters": "".join(sorted(words[0]))}
    listed = [{"word": word, "awardCoins": entry != word} for word, entry in zip(words, entries)]
    if row["board"] == "list":
        return made | {"type": 1, "words": listed}
    places, (rows, columns) = crossword(words, row["at"])
    for word in listed:
        word["rowIndex"], word["colIndex"], word["vertical"] = places[word["word"]]
        word["coinIndices"] = list(range(len(word["word"]))) if word["awardCoins"] else []
    return made | {"type": 0, "rowCount": rows, "colCount": columns, "words": listed}


def crossword(words, at):
    """Word -> (row, column, vertical), and the size: the most compact of some attempts."""
    dice, boards = Random(words[0]), []
    for _ in range(100 * ATTEMPTS):
        board = Board(words[0], vertical=dice.random() < 0.3)
        if all(board.cross(word, dice) for word in dice.sample(words[1:], len(words) - 1)):
            boards.append(board)
        if len(boards) == ATTEMPTS:
            break
    if not boards:
        raise Fault(f"{at}: these words make no crossword of {ROWS} by {COLUMNS}")
    best = min(boards, key=lambda board: (max(size(board.cells)), len(board.cells)))
    top, left = map(min, zip(*best.cells))
    return {word: (r - top, c - left, v) for word, (r, c, v) in best.places.items()}, size(best.cells)


def size(cells):
    return tuple(max(side) - min(side) + 1 for side in zip(*cells))


class Board:
    def __init__(self, word, vertical):
        self.cells, self.places, self.used = {}, {}, set()
        self.put(word, 0, 0, vertical)

    @staticmethod
    def line(row, column, vertical, steps):
        return [(row + step * vertical, column + step * (not vertical)) for step in steps]

    def put(self, word, row, column, vertical):
        line = self.line(row, column, vertical, range(len(word)))
        self.cells |= zip(line, word)
        self.used |= {(cell, vertical) for cell in line}
        self.places[word] = row, column, vertical

    def fits(self, word, row, column, vertical):
        """It touches other words only where it crosses them."""
        before, *line, after = self.line(row, column, vertical, range(-1, len(word) + 1))
        for cell, letter in zip(line, word):
            if cell in self.cells:
                if self.cells[cell] != letter or (cell, vertical) in self.used:
                    return False
            elif any(side in self.cells for side in self.line(*cell, not vertical, (-1, 1))):
                return False
        rows, columns = size([*self.cells, *line])
        return before not in self.cells and after not in self.cells and rows <= ROWS and columns <= COLUMNS

    def cross(self, word, dice):
        places = [
            (*self.line(*cell, vertical, [-step])[0], vertical)
            for cell, letter in self.cells.items()
            for step in range(len(word))
            for vertical in (False, True)
            if word[step] == letter and (cell, vertical) not in self.used
        ]
        dice.shuffle(places)
        place = next((place for place in places if self.fits(word, *place)), None)
        if place:
            self.put(word, *place)
        return place is not None
