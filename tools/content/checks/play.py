"""Plays every level by the rules of the score, and holds what a player may expect of them."""
from itertools import combinations
from statistics import mean

from clashes import clash
from levels import SINGLE_PLAYER, UNSCORED, VERSUS, read_customers
from wardrobe import Wardrobe

from .content import MODES, word_of
from .trays import shop

# Scores on average over each stretch of levels: the least and the most.
BANDS = {"against the wishes": (0, 55), "at random": (55, 75), "by the wishes": (80, 100)}
STRETCH, KIND_LEVELS = 20, 3
# So much of the wardrobe may be seen in the first levels.
EARLY_SHARE, EARLY_LEVELS = 0.35, 10
MULTIPLIERS = {"single player": "scoreMultiplierDataUrl", "versus": "multiplayer_score_multiplier"}


def check(content):
    pieces = Wardrobe().pieces
    known = set().union(*(piece.words for piece in pieces.values()))
    for mode, customers in zip(MODES, map(read_customers, (SINGLE_PLAYER, VERSUS))):
        scores = []
        for level, customer in zip(content.levels(mode), customers):
            game = Played(content, mode, level, customer, pieces)
            scores.append(game.scores())
            for fault in (*game.faults(), *(f'nothing is "{word}"' for word in customer.wishes - known)):
                yield content.level_place(mode, level["id"]), f'"{level["name"]}": {fault}'
        for first in range(0, len(scores), STRETCH):
            stretch = scores[max(first, KIND_LEVELS) : first + STRETCH]
            for way, (least, most) in BANDS.items():
                if not least <= (score := mean(one[way] for one in stretch)) <= most:
                    yield content.level_place(mode, first), f"from here on a look {way} scores {score:.0f}"
    yield from of_news(content)


class Played:
    def __init__(self, content, mode, level, customer, pieces):
        self.customer, self.tagged = customer, content.tagged(mode, level["id"])
        offered = shop(content, mode, level)
        self.forms = {pieces[id].form: id for ids in offered.values() for id in ids}
        self.trays = [
            [pieces[id] for id in ids if not pieces[id].is_nothing]
            for canvas, ids in offered.items()
            if canvas not in UNSCORED
        ]
        self.rules = content.load(f"Configs/Scoring{MODES[mode][2]}")["scoreData"]
        multipliers = content.load(f"ScoreMultiplier/{MULTIPLIERS[mode]}")["score_multiplier_per_level"]
        self.number, self.multiplier = level["id"] + 1, multipliers[level["id"]]

    def points(self, piece, draw=mean):
        kinds = {"Perfect": "perfect", "Hot": "hot", "Relevant": "relevantUnlocked"}
        kind = next((kind for tag, kind in kinds.items() if piece.id in self.tagged[tag]), "free")
        return draw(self.rules[f"{kind}ItemScoreRange"].values())

    def score(self, points):
        """Of a look with one item from each tray."""
        first, last = self.rules["levelNumberRange"].values()
        low, high = self.rules["topScoreTarget"].values()
        target = (last * low + (high - low) * min(self.number, last) - first * high) // (last - first)
        top = target * min(max(len(points), 2), self.rules["CapForMaxItem"])
        return min(100, 10 * min(high, sum(points) / top * 10) * self.multiplier)

    def expected(self, choose):
        """For a player who sees no tags, and takes any of the items that seem alike to her."""
        points = []
        for tray in self.trays:
            fit = choose(map(self.customer.fit, tray)) if choose else None
            points.append(mean(self.points(p) for p in tray if fit in (None, self.customer.fit(p))))
        return self.score(points)

    def scores(self):
        return dict(zip(BANDS, map(self.expected, (min, None, max))))

    def faults(self):
        if self.score([max(self.points(p, max) for p in tray) for tray in self.trays]) < 100:
            yield "no look reaches 100"
        if not 2 <= len(self.customer.requests) <= 4:
            yield f"{len(self.customer.requests)} requests instead of two to four"
        for one, other in combinations(self.forms, 2):
            if clash(one, other):
                yield f"it offers {self.forms[one]} and {self.forms[other]}, which clash"
        perfect = [p for tray in self.trays for p in tray if p.id in self.tagged["Perfect"]]
        for need in self.customer.needs:
            if not any(need.share(piece) == 1 for piece in perfect):
                yield f'nothing perfect meets "{need.text or "its place"}"'


def of_news(content):
    mode, seen = "single player", set()
    wardrobe = {id for id in content.rows if not word_of(id).startswith(("myd", "skintone", "innerwear"))}
    for level in content.levels(mode):
        shown = {id for ids in shop(content, mode, level).values() for id in ids} & wardrobe
        place = content.level_place(mode, level["id"])
        if shown <= seen:
            yield place, f'"{level["name"]}" shows nothing new'
        seen |= shown
        if level["id"] + 1 == EARLY_LEVELS and len(seen) > EARLY_SHARE * len(wardrobe):
            yield place, f"{len(seen)} of {len(wardrobe)} items have been seen by this level"
