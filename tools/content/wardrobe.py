"""The wardrobe as the game sees it: items with a bundle, a price and words that describe them."""
from dataclasses import dataclass, field
from functools import cached_property
from itertools import groupby
from string import ascii_lowercase

import extras
from clashes import form_of
from kit.rows import Item, read_items
from rows import DESIGN, chance, read
from trays import WHOLE, leading
from vocabulary import CATEGORY_OF, COIN, DIAMOND, THEMES
from words import words_of

# Trays are made of whole bundles: small ones let a level offer what suits it, and little else.
BUNDLE_SIZE = 3
SINGLE = {"hair"}  # each comes alone, so that they can take turns
# The wardrobe's tables price by feeling: "c300" is a bargain, "c1200" a dream, "d6" six diamonds. This is
# what one of their coins costs in the shop.
COINS = 5


@dataclass
class Piece:
    """One item, with what the tables add to the artists' row."""

    row: object
    theme: str
    character: str
    tag: str
    price: tuple = None  # (currency, amount), or none for a free item
    words: set = field(default_factory=set)

    @property
    def id(self):
        return self.row.id

    @property
    def category(self):
        return self.row.category

    @cached_property
    def form(self):
        return form_of(self.row)

    @cached_property
    def bundle(self):
        """The name under which the tray looks the item's bundle up."""
        model = "brd_a" if self.character == "none" else self.character
        return f"{self.theme}_{model}_{self.category}_{self.tag}".lower()

    @property
    def cost(self):
        """The price in coins, so that prices can be compared."""
        currency, amount = self.price or (COIN, 0)
        return amount * (2500 if currency == DIAMOND else 1)

    @property
    def is_nothing(self):
        """Whether it is the card for wearing nothing, which no customer wishes for."""
        return self.row.placement == "blank"

    def fits(self, model):
        return model in self.row.models


def price_of(piece, rule):
    """The price that the row names, or one that grows with the work in the item."""
    given = piece.row.price
    if given:
        return (DIAMOND, int(given[1:])) if given[0] == "d" else (COIN, COINS * int(given[1:]))
    free, start, end, diamonds = (float(rule[k]) for k in ("free", "coins_from", "coins_to", "diamonds"))
    draw = chance("price", piece.id)
    if draw < free:
        return None
    if draw >= 1 - diamonds:
        return DIAMOND, 1 + int(5 * chance("diamonds", piece.id) ** 2)
    work = min(1, len(piece.row.params.split(";")) / 10)
    luxury = 0.55 * work + 0.45 * (draw - free) / max(0.01, 1 - free - diamonds)
    return COIN, int(round((start + (end - start) * luxury**1.6) / 50)) * 50


def shelf_theme(name):
    """The theme under which an item is kept. Bundles are found by the canvas's name in theirs, so a theme
    such as
    "springromance", which has a "ring" in it, shares the shelf of the themeless ones."""
    theme = next((t for t in THEMES if t.lower() == name.lower()), "Modern")
    return "Modern" if any(word in theme.lower() for word in CATEGORY_OF) else theme


def tags():
    """a, b, ... z, aa, ab, ..."""
    return (a + b for a in ["", *ascii_lowercase] for b in ascii_lowercase)


def alike(row):
    """The items of a bundle are offered together, so they fit the same models and go with the same things. What leads
    its tray comes apart from the rest, which trays can then offer without it."""
    return row.models, form_of(row).kinds, row.id in leading()


class Wardrobe:
    """All items, grouped into bundles of a few that belong together."""

    def __init__(self, rows=None):
        rules = {rule["category"]: rule for rule in read(DESIGN / "prices.tsv")}
        self.pieces = {}
        drawn = [row for row in read_items() if row.category in CATEGORY_OF]
        for (theme, character, category), group in self._shelves(rows or drawn + extras.rows(Item)):
            letters = tags()
            for _, shelf in groupby(group, key=alike):
                shelf = list(shelf)
                size = 8 if category in WHOLE or category.startswith("myd") else BUNDLE_SIZE
                size = 1 if category in SINGLE else size
                for start in range(0, len(shelf), size):
                    tag = next(letters)
                    for row in shelf[start : start + size]:
                        piece = Piece(row, theme, character, tag, words=words_of(row))
                        piece.price = price_of(piece, rules.get(category, rules["*"]))
                        self.pieces[row.id] = piece

    @staticmethod
    def _shelves(rows):
        def shelf(row):
            return shelf_theme(row.theme), row.models[0] if len(row.models) == 1 else "none", row.category

        return groupby(sorted(rows, key=lambda r: (shelf(r), alike(r), r.number)), key=shelf)

    @cached_property
    def bundles(self):
        """Bundle name -> its pieces."""
        found = {}
        for piece in self.pieces.values():
            found.setdefault(piece.bundle, []).append(piece)
        return found

    def of(self, category, model=None):
        """The pieces of a category, by number; only those that a model can wear when one is given."""
        return sorted(
            (p for p in self.pieces.values() if p.category == category and (not model or p.fits(model))),
            key=lambda p: p.row.number,
        )

    @property
    def categories(self):
        """Each item category with its word and its pieces, empty ones included."""
        return [(name, word, self.of(word)) for word, name in CATEGORY_OF.items()]
