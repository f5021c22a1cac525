"""Makes the levels: each hand-written row meets its design and the wardrobe."""
from collections import deque
from dataclasses import dataclass, field
from functools import cached_property

from rows import DESIGN, Fault, chance, read

# Canvases that are never scored: they weigh nothing and none of their items is tagged.
UNSCORED = {"hair", "skintone", "filters"}
# What every model wears beneath: in no tray, but in every level's bundles.
INNERWEAR = ["innerweartop", "innerwearbottom"]
# One tray shows about this many items; a dress tray twice as many.
TRAY = 16
# For so many levels nothing is a favourite again, if there is something else.
REST = 6
# Perfect, hot and relevant items a canvas has when its tray is full.
TAGS = {"Perfect": 2, "Hot": 2, "Relevant": 4}
DRESS_TAGS = {"Perfect": 3, "Hot": 3, "Relevant": 8}


@dataclass
class Mode:
    """One play mode's level lists, and what their tables count from."""

    name: str
    text_prefix: str
    budget: tuple  # coins that the best items of the first level may cost, and the rise with each level


SINGLE_PLAYER = Mode("single-player", "", (500, 120))
VERSUS = Mode("versus", "mp_", (1500, 60))


@dataclass
class Level:
    mode: Mode
    id: int
    row: dict
    design: dict
    canvases: dict  # word -> weight
    pieces: dict = field(default_factory=dict)  # word -> the pieces of its tray, best first
    innerwear: list = field(default_factory=list)

    def __getattr__(self, name):  # the columns of the authored row
        try:
            return self.__dict__["row"][name]
        except KeyError:
            raise AttributeError(name) from None

    @property
    def kind(self):
        return self.design["type"]

    @cached_property
    def bundles(self):
        """The content bundles that the level needs, a canvas's own before those of canvases that contain its
        name."""
        names = {
            piece.bundle: piece.category for tray in (*self.pieces.values(), self.innerwear) for piece in tray
        }
        return sorted(names, key=lambda name: (len(names[name]), name))

    @cached_property
    def tagged(self):
        """The items that the customer loves, likes and accepts."""
        tagged = {tag: [] for tag in TAGS}
        for word, tray in self.pieces.items():
            if word in UNSCORED:
                continue
            counts = DRESS_TAGS if word == "dress" else TAGS
            rest = [piece for piece in tray if not piece.is_nothing]
            for tag, count in counts.items():
                count = min(count, max(1, len(tray) * count // 9))
                tagged[tag] += [p.id for p in rest[:count]]
                rest = rest[count:]
        return tagged

    def look(self, rank, seed):
        """A whole outfit for this level's model. Rank 0 has the best items of each tray, higher ones plainer
        items."""
        outfit = []
        for word, pieces in self.pieces.items():
            tray = [piece for piece in pieces if not piece.is_nothing]
            if not tray:
                continue
            if word in UNSCORED:
                outfit.append(tray[int(chance(seed, self.id, word) * len(tray))])
                continue
            start = min(rank * 2, len(tray) - 1)
            pick = tray[min(start + int(chance(seed, self.id, word) * 3), len(tray) - 1)]
            outfit.append(pick)
            if word in ("accessory", "jewellery"):
                second = next(
                    (p for p in tray[start:] if free_beside(p.row.placement, pick.row.placement)), None
                )
                outfit += [second] if second else []
        return [p.id for p in outfit]


def free_beside(one, other):
    """Whether two placements can be worn together."""
    parts = set(one.split("_")), set(other.split("_"))
    return not parts[0] & parts[1] and "blank" not in (one, other)


def shares(weights):
    """The weights as whole numbers that add up to 100."""
    total = sum(weights.values())
    exact = {word: 100 * weight / total for word, weight in weights.items()}
    whole = {word: int(value) for word, value in exact.items()}
    for word in sorted(exact, key=lambda w: whole[w] - exact[w])[: 100 - sum(whole.values())]:
        whole[word] += 1
    return whole


def canvases_of(design, wardrobe, model):
    """The design's canvases as far as the wardrobe has something for the model."""
    wanted = {
        word: int(weight or 0)
        for word, _, weight in (part.partition(":") for part in design["canvases"].split())
    }
    outfits = {"dress", "swim", "jumpsuit"}
    there = {
        word: weight
        for word, weight in wanted.items()
        if len(wardrobe.of(word, model)) >= (1 if word in UNSCORED else 2)
    }
    if "top" in there and "bottom" not in there:
        del there["top"]
    if "bottom" in there and "top" not in there:
        del there["bottom"]
    if design["type"] != "makeup" and not outfits & set(there) and "top" not in there:
        there["dress"] = 30
    scored = shares({word: weight for word, weight in there.items() if word not in UNSCORED})
    return {word: scored.get(word, 0) for word in there}


def choose_pieces(level, wardrobe, recent):
    """Picks for each canvas the bundles that suit the customer's wishes, and sorts their pieces, best first.
    What was a favourite in recent levels has to wait its turn."""
    wishes = set(level.wish.split())
    start, rise = level.mode.budget
    budget = start + rise * level.id

    def appeal(piece):
        fits = (
            len(wishes & piece.words)
            + 0.6 * (level.theme.lower() in piece.words)
            + chance(level.mode.name, level.id, piece.id)
            - 0.9 * (piece.id in recent)
        )
        return fits - min(3, max(0, piece.cost - budget) / budget)

    for word in level.canvases:
        bundles = {}
        for piece in wardrobe.of(word, level.model):
            bundles.setdefault(piece.bundle, []).append(piece)
        best = sorted(bundles, key=lambda name: (-sum(sorted(map(appeal, bundles[name]))[-3:]), name))
        tray = []
        for name in best:
            if len(tray) < (2 * TRAY if word == "dress" else TRAY):
                tray += bundles[name]
        level.pieces[word] = sorted(tray, key=lambda p: (-appeal(p), p.row.number))


def read_levels(mode, wardrobe):
    """All levels of a mode, in playing order; a level's id is its place in the file."""
    designs = {row["design"]: row for row in read(DESIGN / f"{mode.name}-designs.tsv")}
    levels, recent = [], deque(maxlen=REST)
    for id, row in enumerate(read(DESIGN / f"{mode.name}-levels.tsv")):
        if row["design"] not in designs:
            raise Fault(f'{row["at"]}: there is no design "{row["design"]}"')
        design = designs[row["design"]]
        level = Level(mode, id, row, design, canvases_of(design, wardrobe, row["model"]))
        if "groom" in level.canvases and row["party"] == "grm_a":
            raise Fault(f'{row["at"]}: "{row["name"]}" would have two grooms')
        choose_pieces(level, wardrobe, set().union(*recent))
        recent.append(level.tagged["Perfect"])
        level.innerwear = [piece for word in INNERWEAR for piece in wardrobe.of(word, level.model)]
        levels.append(level)
    return levels
