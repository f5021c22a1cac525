"""Plays every level in the ways of different players, and holds what each of them may expect."""
from collections import Counter
from itertools import combinations
from statistics import mean

from clashes import clash
from levels import KIND_LEVELS, SINGLE_PLAYER, UNSCORED, VERSUS, read_customers
from rivals import SHARE
from scoring import Scoring
from wardrobe import Wardrobe

from .content import MODES, word_of
from .players import AGAINST, FIRST, PAIR, PERFECT, RANDOM, WISHES, Game, stars, tags_of
from .trays import shop

# What a look scores on average in each level of the diary: the least and the most. A new dress moves the trays of
# many levels a little, so some are allowed to lie a little outside.
MARGIN = 3
DIARY = {
    PAIR: (20, 55),
    PERFECT: (98, 100),
    WISHES: (90, 100),
    FIRST: (65, 85),
    RANDOM: (45, 65),
    AGAINST: (0, 35),
}
# In the first levels so many looks with a card from every tray bring eight stars.
KIND_SHARE = 0.9
# How many duels of the first, the middle and the last third are won, in per cent.
DUELS = {
    PAIR: ((0, 15), (0, 3), (0, 0)),
    WISHES: ((95, 100), (85, 100), (70, 90)),
    FIRST: ((65, 85), (35, 55), (5, 20)),
    RANDOM: ((25, 45), (3, 15), (0, 3)),
    AGAINST: ((0, 5), (0, 0), (0, 0)),
}
# A piece is perfect in at most so many levels of the diary.
MOST_LOVED = 14
# So much of the wardrobe may be seen in the first levels.
EARLY_SHARE, EARLY_LEVELS = 0.35, 10
MULTIPLIERS = {"single player": "scoreMultiplierDataUrl", "versus": "multiplayer_score_multiplier"}


def check(content):
    pieces = Wardrobe().pieces
    known = set().union(*(piece.words for piece in pieces.values()))
    for mode, customers in zip(MODES, map(read_customers, (SINGLE_PLAYER, VERSUS))):
        played = [Played(content, mode, *level, pieces) for level in zip(content.levels(mode), customers)]
        for one in played:
            unknown = (f'nothing is "{word}"' for word in sorted(one.customer.wishes - known))
            scores = one.of_diary() if mode == "single player" else ()
            for fault in (*one.faults(), *unknown, *scores):
                yield content.level_place(mode, one.level["id"]), f'"{one.level["name"]}": {fault}'
        if mode == "versus":
            yield from of_duels(content, played)
    yield from of_favourites(content)
    yield from of_news(content)


class Played:
    def __init__(self, content, mode, level, customer, pieces):
        self.level, self.customer, self.tagged = level, customer, content.tagged(mode, level["id"])
        self.tag_of = {id: tag for tag, ids in self.tagged.items() for id in ids}
        offered = shop(content, mode, level)
        self.forms = {pieces[id].form: id for ids in offered.values() for id in ids}
        unscored = {*UNSCORED, *(["bg"] if level["levelType"] == "makeup" else [])}
        self.trays = {
            canvas: [
                (self.tag_of.get(id), customer.fit(pieces[id])) for id in ids if not pieces[id].is_nothing
            ]
            for canvas, ids in offered.items()
            if canvas not in unscored
        }
        self.pieces = [pieces[id] for ids in offered.values() for id in ids]
        rules = Scoring(content.load(f"Configs/Scoring{MODES[mode][2]}")["scoreData"])
        multipliers = content.load(f"ScoreMultiplier/{MULTIPLIERS[mode]}")["score_multiplier_per_level"]
        self.game = Game(rules, level["id"] + 1, multipliers[level["id"]], list(self.trays.values()))

    def of_diary(self):
        """What the looks of different players score."""
        if self.level["id"] < KIND_LEVELS:
            if (share := self.game.average(RANDOM, lambda score: stars(score) >= 8)) < KIND_SHARE:
                yield f"only {share:.0%} of all looks have eight stars"
            return
        for way, (least, most) in DIARY.items():
            if not least - MARGIN <= (score := self.game.average(way)) <= most + MARGIN:
                yield f"a look {way} scores {score:.0f} instead of {least} to {most}"

    def chance(self, way):
        """Of winning the duel, in per cent."""
        opponents = [tags_of(look["best"], self.tag_of) for look in self.level["bestScoreType"]]
        share = 1 if self.level["levelType"] == "rudediza" else SHARE
        return 100 * self.game.chance_against(opponents, way, share)

    def faults(self):
        if not 2 <= len(self.customer.requests) <= 4:
            yield f"{len(self.customer.requests)} requests instead of two to four"
        for canvas, tray in self.trays.items():
            if len({fit for _, fit in tray}) == 1:
                yield f"all {len(tray)} cards of the {canvas} tray suit her alike: give the level a word for them"
        for one, other in combinations(self.forms, 2):
            if clash(one, other):
                yield f"it offers {self.forms[one]} and {self.forms[other]}, which clash"
        perfect = [piece for piece in self.pieces if piece.id in self.tagged["Perfect"]]
        for need in self.customer.needs:
            if not any(need.share(piece) == 1 for piece in perfect):
                yield f'nothing perfect meets "{need.text or "its place"}"'


def of_duels(content, played):
    third = len(played) // 3
    for way, bounds in DUELS.items():
        for number, (least, most) in enumerate(bounds):
            duels = played[number * third : (number + 1) * third]
            if not least <= round(won := mean(duel.chance(way) for duel in duels)) <= most:
                place = content.level_place("versus", number * third)
                yield place, f"from here on {won:.0f} % are won {way} instead of {least} to {most}"


def of_favourites(content):
    """No piece is the best answer of level after level."""
    levels = content.levels("single player")
    loved = Counter(id for level in levels for id in content.tagged("single player", level["id"])["Perfect"])
    for id, count in loved.items():
        if count > MOST_LOVED:
            yield content.item_place(id), f"{id} is perfect in {count} levels of the diary"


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
