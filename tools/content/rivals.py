"""The opponents of a duel: how many stars they are good for, and looks that earn as many."""
import json

from levels import UNSCORED, free_beside
from rows import ROOT, chance

SCORING = json.loads((ROOT / "assets/resources/Configs/ScoringMP.json").read_text())["scoreData"]
# What the tags are called there, from the best down; None stands for an item without one.
RANGES = {
    "Perfect": "perfectItemScoreRange",
    "Hot": "hotItemScoreRange",
    "Relevant": "relevantUnlockedItemScoreRange",
    None: "freeItemScoreRange",
}
# Of their score opponents get so much. It is nearly all, so that a look is worth the same whoever wears it.
SHARE = 0.95
# The three opponents of a level, in stars more or less.
FORMS = (-0.4, 0.4, 0)


def stars(level):
    """Beginners at first, with a champion every tenth level."""
    return min(5.5 + 2.5 * level.id / 150 + (level.id % 10 == 9), 8.7)


def looks(level, kindness):
    """`kindness` multiplies every score of the level."""
    share = 1 if level.kind == "rudediza" else SHARE
    full = target(level) / (10 * share * kindness)
    return [look(level, (stars(level) + form) * full, f"rival {form}") for form in FORMS]


def target(level):
    """The points for each item that make ten stars."""
    points, levels = SCORING["topScoreTarget"], SCORING["levelNumberRange"]
    way = min(level.id + 1, levels["max"]) - levels["min"]
    return points["min"] + (points["max"] - points["min"]) * way // (levels["max"] - levels["min"])


def grades(level, tray):
    """The tray in groups of equal worth, as (points, pieces), the best first."""
    tag_of = {id: tag for tag, ids in level.tagged.items() for id in ids}
    groups = (
        ((SCORING[name]["min"] + SCORING[name]["max"]) / 2, [p for p in tray if tag_of.get(p.id) == tag])
        for tag, name in RANGES.items()
    )
    return [(points, pieces) for points, pieces in groups if pieces]


def look(level, points, seed):
    """Begins with the best of every tray, and takes plainer items here and there until they have about so many
    points each."""

    def any_of(choices, *occasion):
        return choices[int(chance(seed, level.id, *occasion) * len(choices))]

    trays = {word: [p for p in pieces if not p.is_nothing] for word, pieces in level.pieces.items()}
    left = {word: grades(level, tray) for word, tray in trays.items() if tray and word not in UNSCORED}
    excess = sum(groups[0][0] for groups in left.values()) - points * min(len(left), SCORING["CapForMaxItem"])
    while steps := [
        (word, loss)
        for word, groups in left.items()
        if len(groups) > 1 and (loss := groups[0][0] - groups[1][0]) < 2 * excess
    ]:
        word, loss = any_of(steps, excess)
        del left[word][0]
        excess -= loss

    outfit = []
    for word, tray in trays.items():
        if not tray:
            continue
        pick = any_of(left[word][0][1] if word in left else tray, word)
        if word in ("accessory", "jewellery"):  # of an opponent's pieces only the last is scored
            outfit += [p for p in tray if free_beside(p.row.placement, pick.row.placement)][:1]
        outfit.append(pick)
    return [p.id for p in outfit]
