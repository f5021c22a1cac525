"""The opponents of a duel: how many stars they are good for, and looks that earn as many."""
from levels import VERSUS, free_beside
from rows import DESIGN, chance, read
from scoring import RANGES, scoring_of

# Of their score opponents get so much. It is nearly all, so that a look is worth the same whoever wears it.
SHARE = 0.95
# The stars that a level's three opponents are good for, in the first duel and in the last. They grow evenly.
FORMS = ((5, 8.5), (6, 10), (8, 11.5))
DUELS = len(read(DESIGN / "versus-levels.tsv"))


def looks(level):
    way = min(1, (level.mode.head_start - VERSUS.head_start + level.id) / (DUELS - 1))
    scoring, share = scoring_of(level.mode.scoring), 1 if level.kind == "rudediza" else SHARE
    star = scoring.target(level.id + 1) * scoring.cap / (10 * share * level.multiplier)
    return [look(level, (first + (last - first) * way) * star, f"rival {first}") for first, last in FORMS]


def grades(level, tray):
    """The tray in groups of equal worth, as (points, pieces), the best first."""
    tag_of = {id: tag for tag, ids in level.tagged.items() for id in ids}
    scoring = scoring_of(level.mode.scoring)
    groups = ((sum(scoring.points(tag)) / 2, [p for p in tray if tag_of.get(p.id) == tag]) for tag in RANGES)
    return sorted(((points, pieces) for points, pieces in groups if pieces), key=lambda g: -g[0])


def look(level, points, seed):
    """Begins with the best of every tray, and takes plainer items here and there until they have about so many
    points."""

    def any_of(choices, *occasion):
        return choices[int(chance(seed, level.id, *occasion) * len(choices))]

    trays = {word: [p for p in pieces if not p.is_nothing] for word, pieces in level.pieces.items()}
    left = {word: grades(level, trays[word]) for word in level.scored}
    excess = sum(groups[0][0] for groups in left.values()) - points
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
        if word == "bg" and word not in left:  # the player of such a level has none either
            continue
        pick = any_of(left[word][0][1] if word in left else tray, word)
        if word in ("accessory", "jewellery"):  # of an opponent's pieces only the last is scored
            outfit += [p for p in tray if free_beside(p.row.placement, pick.row.placement)][:1]
        outfit.append(pick)
    return [p.id for p in outfit]
