"""Plays every level in the ways of different players, and holds what each of them may expect."""
from collections import Counter
from functools import cached_property
from itertools import combinations
from statistics import mean

from clashes import clash
from levels import SINGLE_PLAYER, UNSCORED, VERSUS, read_customers
from rivals import SHARE
from scoring import Scoring
from trays import leading
from wardrobe import Wardrobe
from wishes import findable

from .content import MODES, word_of
from .players import AGAINST, BEST, FIRST, FLAGS, PAIR, RANDOM, WISHES, Game, stars, tags_of
from .trays import shop

# How many stars a look has on average in the diary: the least and the most.
DIARY = {
    PAIR: (2, 5.5),
    BEST: (9.8, 10),
    WISHES: (9.5, 10),
    FLAGS: (7.5, 9.2),
    FIRST: (6.5, 7.5),
    RANDOM: (4.5, 6),
    AGAINST: (0, 3.5),
}
# In its first levels, one by one. The very first forgives.
BEGINNING = (
    {WISHES: (9.5, 10), FLAGS: (8, 9.7), FIRST: (7, 9), RANDOM: (6, 7)},
    *[{WISHES: (9.5, 10), FLAGS: (8, 8.7), FIRST: (7, 8), RANDOM: (5, 6)}] * 2,
)
# And in every other. Who reads the wishes has so much more than who follows the marks.
EACH, READING = {WISHES: (9.5, 10), AGAINST: (0, 3.5)}, 0.5
# A new dress moves the trays of many levels a little.
MARGIN = 0.2
# How many duels of the first, the middle and the last third are won, in per cent.
DUELS = {
    PAIR: ((0, 15), (0, 3), (0, 0)),
    WISHES: ((95, 100), (90, 100), (90, 100)),
    FLAGS: ((50, 70), (20, 40), (5, 20)),
    FIRST: ((35, 55), (10, 30), (0, 15)),
    RANDOM: ((5, 25), (0, 10), (0, 3)),
    AGAINST: ((0, 5), (0, 0), (0, 0)),
}
# The stars of the opponents in the first duels: the least and the most.
FIRST_RIVALS, FIRST_DUELS = (5, 8), 3
# So many pieces at least meet what a customer asks for, and one at least does not.
ANSWERS = 2
# A piece is among the best in at most so many levels of the diary.
MOST_LOVED = 14
# So much of the wardrobe may be seen in the first levels.
EARLY_SHARE, EARLY_LEVELS = 0.4, 10
MULTIPLIERS = {"single player": "scoreMultiplierDataUrl", "versus": "multiplayer_score_multiplier"}


def check(content):
    pieces = Wardrobe().pieces
    known = set().union(*(piece.words for piece in pieces.values()))
    for mode, authored in zip(MODES, (SINGLE_PLAYER, VERSUS)):
        levels = zip(content.levels(mode), read_customers(authored))
        played = [Played(content, mode, authored.head_start, *level, pieces) for level in levels]
        for one in played:
            unknown = (f'nothing is "{word}"' for word in sorted(one.customer.wishes - known))
            scores = one.of_diary() if mode == "single player" else one.of_rivals()
            for fault in (*one.faults(), *unknown, *scores):
                yield content.level_place(mode, one.level["id"]), f'"{one.level["name"]}": {fault}'
        yield from of_duels(content, played) if mode == "versus" else of_diary(content, played)
    yield from of_favourites(content)
    yield from of_news(content)


class Played:
    def __init__(self, content, mode, head_start, level, customer, pieces):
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
        self.behind = head_start + level["id"]
        self.pieces = [pieces[id] for ids in offered.values() for id in ids]
        rules = Scoring(content.load(f"Configs/Scoring{MODES[mode][2]}")["scoreData"])
        multipliers = content.load(f"ScoreMultiplier/{MULTIPLIERS[mode]}")["score_multiplier_per_level"]
        self.game = Game(rules, level["id"] + 1, multipliers[level["id"]], list(self.trays.values()))

    def of_diary(self):
        """What the looks of different players are worth."""
        found = {way: self.game.average(way, stars) for way in (*EACH, FLAGS, FIRST, RANDOM)}
        yield from outside(dict(enumerate(BEGINNING)).get(self.level["id"], EACH), found)
        if found[FLAGS] > found[WISHES] - READING:
            yield f"a look {FLAGS} has {found[FLAGS]:.1f} stars, so nobody has to read the wishes"
        if (full := self.game.trays_to_the_top()) < len(self.trays) - 1:
            yield f"the tape is full after {full} of {len(self.trays)} trays"

    @cached_property
    def opponents(self):
        """What each of them is scored by."""
        return [tags_of(look["best"], self.tag_of) for look in self.level["bestScoreType"]]

    def chance(self, way):
        """Of winning the duel, in per cent."""
        share = 1 if self.level["levelType"] == "rudediza" else SHARE
        return 100 * self.game.chance_against(self.opponents, way, share)

    def of_rivals(self):
        """Who meets them in the first duels can win, and has to try."""
        least, most = FIRST_RIVALS
        for tags in self.opponents if self.level["id"] < FIRST_DUELS else ():
            found = {self.game.stars_of(tags, points) for points in self.game.draws()}
            if min(found) < least or max(found) > most:
                yield f"an opponent has {min(found)} to {max(found)} stars instead of {least} to {most}"

    def of_requests(self):
        """What the player finds where the customer has asked for something."""
        for canvas in sorted({request.canvas for request in self.customer.requests}):
            tags = [tag for tag, _ in self.trays[canvas]]
            if tags.count("Relevant") < ANSWERS:
                yield f"{tags.count('Relevant')} cards of the {canvas} tray are what she asks for"
            elif len(set(tags)) == 1:
                yield f"all cards of the {canvas} tray are what she asks for"
            yield from self.of_leaders(canvas)

    def of_leaders(self, canvas):
        """What seems to be recommended although other cards would do."""
        for piece in self.pieces:
            if piece.category == canvas and piece.id in leading():
                yield f"{piece.id} leads the {canvas} tray, where she has asked for something"

    def faults(self):
        if not 2 <= len(self.customer.requests) <= 4:
            yield f"{len(self.customer.requests)} requests instead of two to four"
        for canvas, tray in self.trays.items():
            if len({fit for _, fit in tray}) == 1:
                yield f"all {len(tray)} cards of the {canvas} tray suit her alike: give the level a word for them"
        for one, other in combinations(self.forms, 2):
            if clash(one, other):
                yield f"it offers {self.forms[one]} and {self.forms[other]}, which clash"
        yield from self.of_requests()
        best = [piece for piece in self.pieces if self.tag_of.get(piece.id) in ("Perfect", "Relevant")]
        for need in self.customer.needs:
            if not any(need.share(piece) == 1 for piece in best):
                yield f'nothing of the best meets "{need.text or "its place"}"'


def outside(bounds, found):
    for way, (least, most) in bounds.items():
        if not least - MARGIN <= found[way] <= most + MARGIN:
            yield f"a look {way} has {found[way]:.1f} stars instead of {least} to {most}"


def of_diary(content, played):
    found = {way: mean(one.game.average(way, stars) for one in played) for way in DIARY}
    for fault in outside(DIARY, found):
        yield content.level_place("single player", 0), f"in the diary {fault}"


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
