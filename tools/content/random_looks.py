#!/usr/bin/python3
"""A sheet of looks as a player could tap them together from the trays of real levels.

random_looks.py DIR [--to FILE] [--seed N]
"""
import argparse
import random
from pathlib import Path

import extras
from game import Game
from levels import free_beside
from pictures.figure import complete
from sheets import look_sheet

LOOKS = 48


def tapped(game, level, rnd):
    """One card of every tray, and a second where the model can wear two."""
    worn = []
    for word, tray in level.pieces.items():
        first, *others = rnd.sample(tray, len(tray))
        worn.append(first)
        if word in ("accessory", "jewellery", "rudedizaface"):
            worn += [p for p in others if free_beside(p.row.placement, first.row.placement)][:1]
    ids = [piece.id for piece in worn if piece.category not in extras.PLACES]
    if level.kind == "makeup":
        ids += game.clothes(level.model, level.wish)
    return complete(game, level.model, ids)


def main():
    options = argparse.ArgumentParser(description=__doc__.splitlines()[0])
    options.add_argument("content", type=Path, help="the folder that build.py wrote")
    options.add_argument("--to", type=Path, default=Path("docs/pictures/random-looks.webp"))
    options.add_argument("--seed", type=int, default=1)
    given = options.parse_args()
    game, rnd = Game(given.content / "art"), random.Random(given.seed)
    looks = [tapped(game, level, rnd) for level in rnd.sample(game.levels, LOOKS)]
    look_sheet(looks, game.pictures, game.art, columns=12, width=280).save(given.to, quality=82, method=6)


if __name__ == "__main__":
    main()
