"""The rule of the look score, as the game counts it in `game/gamedata/score/`. `tests/data/scores.json` holds both
to the same cases."""
import json
from functools import cache

from rows import ROOT

# What the tags are called in the configuration; None stands for an item without one.
RANGES = {
    "Perfect": "perfectItemScoreRange",
    "Hot": "hotItemScoreRange",
    "Relevant": "relevantUnlockedItemScoreRange",
    None: "freeItemScoreRange",
}
MOST = 100


@cache
def scoring_of(name):
    """Of the diary ("SP"), the duels ("MP") or the special events ("SE")."""
    return Scoring(
        json.loads((ROOT / f"assets/resources/Configs/Scoring{name}.json").read_text())["scoreData"]
    )


class Scoring:
    def __init__(self, data):
        self.data, self.cap = data, data["CapForMaxItem"]

    def points(self, tag):
        """The fewest and the most that such an item brings."""
        return tuple(self.data[RANGES[tag]].values())

    def target(self, number):
        """The points for each item that a level asks for."""
        (first, last), (low, high) = (
            self.data[key].values() for key in ("levelNumberRange", "topScoreTarget")
        )
        if first >= last:
            return max(high, 1)
        return max((last * low + (high - low) * min(number, last) - first * high) // (last - first), 1)

    def share(self, points, items, number):
        """The part of a full score that so many items are worth, before any ceiling."""
        return points / (self.target(number) * min(max(items, 2), self.cap))

    def score(self, points, items, number, multiplier=1):
        raw = min(10 * self.share(points, items, number), self.data["topScoreTarget"]["max"])
        return min((10 * raw or 10) * multiplier, MOST)
