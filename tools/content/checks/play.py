"""Plays every level in the ways of different players, and holds what each of them may expect."""
from collections import Counter
from itertools import combinations
from statistics import mean

from clashes import clash
from levels import SINGLE_PLAYER, UNSCORED, VERSUS, read_customers
from rivals import SHARE
from scoring import Scoring
from wardrobe import Wardrobe

from .content import MODES, word_of
from .players import AGAINST, BEST, FIRST, FLAGS, PAIR, RANDOM, WISHES, Game, tags_of
from .trays import shop

# What a look scores on average in the diary: the least and the most.
DIARY = {
    PAIR: (20, 55),
    BEST: (98, 100),
    WISHES: (90, 100),
    FLAGS: (70, 85),
    FIRST: (65, 85),
    RANDOM: (45, 65),
    AGAINST: (0, 35),
}
# In each single level these hold as well, but for a little, and reading brings so much more than the flags alone.
EACH, MARGIN, READING = (WISHES, AGAINST), 3, 4
# How many duels of the first, the middle and the last third are won, in per cent.
DUELS = {
    PAIR: ((0, 15), (0, 3), (0, 0)),
    WISHES: ((95, 100), (90, 100), (80, 100)),
    FLAGS: ((50, 70), (20, 40), (5, 20)),
    FIRST: ((35, 55), (10, 30), (0, 15)),
    RANDOM: ((5, 25), (0, 10), (0, 3)),
    AGAINST: ((0, 5), (0, 0), (0, 0)),
}
# A piece is among the best in at most so many levels of the diary.
MOST_LOVED = 14
# So much of the wardrobe may be seen in the first levels.
EARLY_SHARE, EARLY_LEVELS = 0.4, 10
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
        yield from of_duels(content, played) if mode == "versus" else of_diary(content, played)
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
        scores = {way: self.game.average(way) for way in (*EACH, FLAGS)}
        for way in EACH:
            least, most = DIARY[way]
            if not least - MARGIN <= scores[way] <= most + MARGIN:
                yield f"a look {way} scores {scores[way]:.0f} instead of {least} to {most}"
        if scores[FLAGS] > scores[WISHES] - READING:
            yield f"a look {FLAGS} scores {scores[FLAGS]:.0f}, so nobody has to read the wishes"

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
        best = [piece for piece in self.pieces if self.tag_of.get(piece.id) in ("Perfect", "Relevant")]
        for need in self.customer.needs:
            if not any(need.share(piece) == 1 for piece in best):
                yield f'nothing of the best meets "{need.text or "its place"}"'


def of_diary(content, played):
    for way, (least, most) in DIARY.items():
        if not least <= round(score := mean(level.game.average(way) for level in played)) <= most:
            place = content.level_place("single player", 0)
            yield place, f"in the diary a look {way} scores {score:.0f} instead of {least} to {most}"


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
    tagged = [content.tagged("single player", level["id"]) for level in content.levels("single player")]
    loved = Counter(id for tags in tagged for id in tags["Perfect"] + tags["Relevant"])
    for id, count in loved.items():
        if count > MOST_LOVED:
            yield content.item_place(id), f"{id} is among the best in {count} levels of the diary"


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
