"""Whoever reads the wishes can reach the last prize of every special event and challenge."""
from types import SimpleNamespace

from levels import SINGLE_PLAYER, VERSUS, read_levels
from rows import DESIGN, read
from scoring import scoring_of
from timed_modes import MODES, Chapter
from wardrobe import Wardrobe

from .players import WISHES, Game, stars


def check(_):
    wardrobe = Wardrobe()
    levels = [level for mode in (SINGLE_PLAYER, VERSUS) for level in read_levels(mode, wardrobe)]
    game = SimpleNamespace(wardrobe=wardrobe, levels=levels)
    for mode in MODES:
        for row in read(DESIGN / f"{mode.name}.tsv"):
            chapter = Chapter(game, mode, row)
            reached = sum(played(mode, level).average(WISHES, stars) for level in chapter.levels)
            last = chapter.milestones()[-1]["starsRequired"]
            if last > reached:
                yield row[
                    "at"
                ], f"its last prize asks for {last} stars, but looks by the wishes bring only {reached:.0f}"


def played(mode, level):
    """A level of a timed mode, where nothing multiplies the score."""
    tag_of = {id: tag for tag, ids in level.tagged.items() for id in ids}
    trays = [
        [
            (tag_of.get(piece.id), level.customer.fit(piece))
            for piece in level.pieces[word]
            if not piece.is_nothing
        ]
        for word in level.scored
    ]
    return Game(scoring_of(mode.scoring or level.mode.scoring), level.id + 1, 1, trays)
