"""Makes the levels: each hand-written row meets its design and the wardrobe."""
from dataclasses import dataclass, field
from functools import cache, cached_property

from rows import DESIGN, Fault, chance, read
from scoring import scoring_of
from trays import Stock
from wishes import PILED, Customer

# Canvases that are never scored: they weigh nothing and none of their items is tagged.
UNSCORED = {"hair", "skintone", "filters"}
# What every model wears beneath: in no tray, but in every level's bundles.
INNERWEAR = ["innerweartop", "innerwearbottom"]


@dataclass
class Mode:
    """One play mode's level lists, and what their tables count from."""

    name: str
    text_prefix: str
    head_start: int  # levels that the player has behind her at the first one: its trays are larger for it
    news: int  # new items that a level brings at least, while there are some
    scoring: str  # the configuration of its score
    best_score: int  # what a look of the best pieces would score if there were no ceiling; 0 without multipliers


SINGLE_PLAYER = Mode("single-player", "", 0, 1, "SP", 114)
VERSUS = Mode("versus", "mp_", 8, 2, "MP", 104)
# The very first level forgives: every look is worth so much more.
WELCOME = 1.18


@dataclass
class Level:
    mode: Mode
    id: int
    row: dict
    design: dict
    canvases: dict  # word -> weight
    customer: Customer
    pieces: dict = field(default_factory=dict)  # word -> the pieces of its tray, best first
    innerwear: list = field(default_factory=list)
    gown: list = field(default_factory=list)  # what the make-over after a duel of make-up dresses her in
    known: set = field(default_factory=set)  # people who come in other levels of its story
    guests: list = None  # of its finale, where its chapter has invited them

    def __getattr__(self, name):  # the columns of the authored row
        try:
            return self.__dict__["row"][name]
        except KeyError:
            raise AttributeError(name) from None

    @property
    def behind(self):
        """How many levels the player has behind her."""
        return self.mode.head_start + self.id

    @property
    def kind(self):
        return self.design["type"]

    @property
    def scored(self):
        """The canvases that count. A look of make-up has no place."""
        is_makeup = self.kind.lower() == "makeup"
        return [word for word in self.canvases if word not in UNSCORED and not (is_makeup and word == "bg")]

    @property
    def multiplier(self):
        """Of its scores. It makes up for the number of trays, from four to nine."""
        best, scoring = self.mode.best_score, scoring_of(self.mode.scoring)
        if self.mode is SINGLE_PLAYER and self.id == 0:
            best *= WELCOME
        asked = {request.canvas for request in self.customer.requests}
        points = sum(max(scoring.points("Relevant" if w in asked else "Perfect")) for w in self.scored)
        return round(best / 100 / scoring.share(points, len(self.scored), self.id + 1), 2) if best else 1

    @cached_property
    def bundles(self):
        """The bundles that the level needs. A canvas comes before those whose names contain its own."""
        trays = (*self.pieces.values(), self.innerwear, self.gown)
        names = {piece.bundle: piece.category for tray in trays for piece in tray}
        return sorted(names, key=lambda name: (len(names[name]), name))

    @cached_property
    def tagged(self):
        """The items that the customer loves, likes and has asked for. Nothing that she loves takes off something else
        that she loves; where she has asked for jewels or accessories, the others make way."""
        tagged, loved = {"Perfect": [], "Hot": [], "Relevant": []}, []
        asked = {request.canvas for request in self.customer.requests}
        for word, tray in sorted(self.pieces.items(), key=lambda each: each[0] not in asked):
            if word in UNSCORED:
                continue
            tray = [piece for piece in tray if not piece.is_nothing]
            is_piled = word in PILED
            beside = [piece for other in PILED - {word} for piece in self.pieces.get(other, ())]
            tags = self.customer.tags(tray, going(tray, loved, beside) if is_piled else tray)
            for tag, ids in tags.items():
                tagged[tag] += ids
            if is_piled:
                loved += [piece.row.placement for piece in tray if piece.id in tags["Perfect"] + tags["Relevant"]]
        return tagged

    def look(self, rank, seed):
        """A whole outfit for the level's model: the best items of each tray at rank 0, plainer ones above."""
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


def parts_of(placement):
    """Where an item sits. What wraps head and neck covers the ears, and a ring leaves the hand free."""
    place = placement.replace("head_neck", "head_neck_ear").replace("ears", "ear").replace("legs", "leg")
    place = place.replace("fingers", "left_finger_right_finger")
    return set(place.replace("_finger", "finger").split("_"))


def free_beside(one, other):
    """Whether two placements can be worn together."""
    return not parts_of(one) & parts_of(other) and "blank" not in (one, other)


def going(tray, loved, beside):
    """What of a tray takes off neither what she loves in another, nor what comes before it here, nor all that she might
    wear beside it. Two for the same place are a choice."""
    found, free = [], {piece.row.placement for piece in beside}
    for piece in tray:
        place = piece.row.placement
        others = [other.row.placement for other in found if other.row.placement != place]
        left = {other for other in free if free_beside(place, other)}
        if all(free_beside(place, other) for other in loved + others) and (left or not free):
            found.append(piece)
            free = left
    return found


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
        there = {"dress": 30} | there
    scored = shares({word: weight for word, weight in there.items() if word not in UNSCORED})
    return {word: scored.get(word, 0) for word in there}


def customers_of(rows):
    moods = {row["theme"]: row["mood"] for row in read(DESIGN / "themes.tsv")}
    return [Customer(row, moods.get(row["theme"], "")) for row in rows]


def read_customers(mode):
    return customers_of(read(DESIGN / f"{mode.name}-levels.tsv"))


def read_levels(mode, wardrobe):
    """All levels of a mode, in playing order; a level's id is its place in the file."""
    return make_levels([(mode, row) for row in read(DESIGN / f"{mode.name}-levels.tsv")], wardrobe)


@cache
def designs_of(mode_name):
    return {row["design"]: row for row in read(DESIGN / f"{mode_name}-designs.tsv")}


def make_levels(rows, wardrobe):
    """Levels that are played one after the other, from their modes and rows."""
    levels, stock, customers = [], Stock(wardrobe), customers_of(row for _, row in rows)
    for id, (mode, row) in enumerate(rows):
        if row["design"] not in designs_of(mode.name):
            raise Fault(f'{row["at"]}: there is no design "{row["design"]}"')
        design = designs_of(mode.name)[row["design"]]
        level = Level(mode, id, row, design, canvases_of(design, wardrobe, row["model"]), customers[id])
        if "groom" in level.canvases and row.get("party") == "grm_a":
            raise Fault(f'{row["at"]}: "{row["name"]}" would have two grooms')
        level.pieces = stock.trays(level)
        stock.count(level.tagged)
        level.innerwear = [piece for word in INNERWEAR for piece in wardrobe.of(word, level.model)]
        levels.append(level)
    for level in levels:
        if mode is VERSUS and level.kind.lower() == "makeup":
            level.gown = gown_for(level, levels)
    return levels


def gown_for(level, levels):
    """The best dress and shoes of the nearest level that dresses the same model."""
    words = ("dress", "shoes")
    lenders = [other for other in levels if other.model == level.model and all(map(other.pieces.get, words))]
    lender = min(lenders, key=lambda other: (other.id > level.id, abs(other.id - level.id)), default=None)
    return [next(p for p in lender.pieces[word] if not p.is_nothing) for word in words] if lender else []
