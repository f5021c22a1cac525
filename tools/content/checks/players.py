"""What different players score in a level, by the rules of the score: exactly, with every card that they might
take."""
from collections import Counter
from itertools import product
from math import ceil

from levels import UNSCORED
from rivals import SHARE
from scoring import RANGES

from .content import word_of

PAIR = "with the two best pieces"
BEST, WISHES, FLAGS = "with the best pieces", "by the wishes", "by the flags alone"
FIRST, RANDOM, AGAINST = "with the first cards", "at random", "against the wishes"
WAYS = (PAIR, BEST, WISHES, FLAGS, FIRST, RANDOM, AGAINST)


def stars(score):
    return round(score / 10)  # halves go to the even neighbour


def choices(tray, way):
    """The tags of the cards that such a player may take from a tray of (tag, fit), all equally likely."""
    every = [tag for tag, _ in tray]
    marked = sorted((tag for tag in every if tag in ("Perfect", "Hot")), reverse=True)
    if way == BEST:
        return marked[:1] or ["Relevant"]
    if way == FLAGS:
        return marked[:1] or every
    if way == FIRST:  # marked cards lead. They are mixed, so that the first of them is never the first again
        return marked[1:] or every
    if way == RANDOM:
        return every
    wanted = (max if way == WISHES else min)(fit for _, fit in tray)
    return [tag for tag, fit in tray if fit == wanted]


class Game:
    """A level as players find it: trays of (tag, fit), where the fit says how well a card suits the customer."""

    def __init__(self, scoring, number, multiplier, trays):
        self.scoring, self.number, self.multiplier, self.trays = scoring, number, multiplier, trays

    def draws(self):
        """Every way in which the points of the tags can fall: tag -> points."""
        ranges = [range(low, high + 1) for low, high in map(self.scoring.points, RANGES)]
        return [dict(zip(RANGES, points)) for points in product(*ranges)]

    def scores(self, way, points):
        """Score -> its chance, for one draw of the points."""
        hands = [["Relevant"]] * 2 if way == PAIR else [choices(tray, way) for tray in self.trays]
        sums = {0: 1}
        for hand in hands:
            longer = Counter()
            for total, chance in sums.items():
                for tag, count in Counter(hand).items():
                    longer[total + points[tag]] += chance * count / len(hand)
            sums = longer
        found = Counter()
        for total, chance in sums.items():
            found[round(self.scoring.score(total, len(hands), self.number, self.multiplier))] += chance
        return found

    def average(self, way, worth=lambda score: score):
        """Over all looks and draws, of what a score is worth."""
        draws = self.draws()
        found = [
            chance * worth(score) for points in draws for score, chance in self.scores(way, points).items()
        ]
        return sum(found) / len(draws)

    def trays_to_the_top(self):
        """After how many trays the tape is full for who reads the wishes."""
        points = {tag: max(self.scoring.points(tag)) for tag in RANGES}
        total = 0
        for count, tray in enumerate(self.trays, 1):
            total += min(points[tag] for tag in choices(tray, WISHES))
            if stars(round(self.scoring.score(total, count, self.number, self.multiplier))) == 10:
                break
        return count

    def chance_against(self, opponents, way, share=SHARE):
        """How often it wins. An opponent is the tags that she wears; equal stars go to the player."""
        draws, won = self.draws(), 0
        own = [self.scores(way, points) for points in draws]
        for tags, points in product(opponents, draws):
            rival = self.stars_of(tags, points, share)
            won += sum(c for scores in own for s, c in scores.items() if stars(s) >= rival)
        return won / len(opponents) / len(draws) ** 2

    def stars_of(self, tags, points, share=SHARE):
        """Of an opponent, for one draw of the points."""
        total = sum(points[tag] for tag in tags)
        return stars(ceil(self.scoring.score(total, len(tags), self.number, self.multiplier) * share))


def tags_of(look, tag_of):
    """What an opponent is scored by: a piece of each canvas."""
    return [tag_of.get(id) for id in {word_of(id): id for id in look}.values() if word_of(id) not in UNSCORED]
