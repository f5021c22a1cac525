"""Stages a scene: a place, two people, what stands about them and what hangs above. Everything in it knows how
else it could look."""
import random
from dataclasses import dataclass
from functools import cache

from PIL import Image, ImageOps

from clashes import clash
from pictures.figure import complete, layers

from . import ornaments

SIZE = 1000, 700
BACKDROP = (0, 590, 800, 1150)  # what is seen of a background
FIGURE = 0.44  # the size of people
PARTNERS = ["grm_a", "bms_a", "grm_a", "mob_a"]


@dataclass(frozen=True)
class Part:
    depth: tuple
    picture: Image.Image
    left: int
    top: int


@dataclass
class Thing:
    """Its parts as they are, and functions that each give them as they could be."""

    parts: list
    changes: list
    is_ornament: bool = False


@cache
def scaled(file, width, height):
    with Image.open(file) as picture:
        return picture.convert("RGBA").resize((max(width, 1), max(height, 1)), Image.LANCZOS, reducing_gap=2)


def repainted(parts, paint):
    return [Part(part.depth, paint(part.picture), part.left, part.top) for part in parts]


def other_hue(picture):
    red, green, blue, alpha = picture.split()
    return Image.merge("RGBA", (green, blue, red, alpha))


def worn(game, skin, item, middle, depth):
    """An item on a figure who stands there."""
    own = {file for _, file, *_ in layers(game, [skin])} if item != skin else set()
    return [
        Part(
            (depth, order),
            scaled(file, round(w * FIGURE), round(h * FIGURE)),
            round(middle + (x - 400) * FIGURE),
            round(680 + (y - 1370) * FIGURE),
        )
        for order, file, x, y, w, h in layers(game, list({skin, item}))
        if file not in own
    ]


def person(game, chance, model, middle, depth):
    chosen = []

    def choices(category, places=None):
        return [
            piece
            for piece in game.wardrobe.of(category, model)
            if not piece.is_nothing
            and (not places or game.pictures[piece.id]["placement"] in places)
            and not any(clash(piece.form, other.form) for other in chosen if other.category != category)
        ]

    def add(category, places=None):
        if pieces := choices(category, places):
            chosen.append(chance.choice(pieces))

    is_man = not game.wardrobe.of("dress", model)
    for category in ["skintone", "hair", "shoes"] + (["top", "bottom"] if is_man else ["dress", "handbag"]):
        add(category)
    add("jewellery", ["neck", "neck_ear"])
    if chance.random() < 0.3:
        add("accessory", ["hand"])
    if not is_man and chance.random() < 0.5:
        add("crown")

    skin = chosen[0].id
    for item in complete(game, model, [piece.id for piece in chosen]):
        category, parts = item.rpartition("_")[0], worn(game, skin, item, middle, depth)
        changes = []
        if category in ("handbag", "jewellery", "accessory", "crown"):
            changes += [list, lambda parts=parts: repainted(parts, other_hue)]
        if category in ("hair", "handbag", "shoes", "crown"):
            other = chance.choice(choices(category) or [None])
            changes += [lambda id=other.id: worn(game, skin, id, middle, depth)] if other else []
        yield Thing(parts, changes)


def standing(game, item, middle, floor, height, depth):
    """A thing of the wardrobe, by itself on the floor."""
    box = game.pictures[item]["picture"]
    width = round(height * box["w"] / box["h"])
    picture = scaled(str(game.art / box["file"]), width, height)
    return [Part((depth, 0), picture, round(middle - width / 2), floor - height)]


def about(game, chance):
    """Tables at the back, pets and props in front."""
    small = [piece.id for kind in ("pet", "prop") for piece in game.wardrobe.of(kind) if not piece.is_nothing]
    tables = [piece.id for piece in game.wardrobe.of("food") if not piece.is_nothing]
    chance.shuffle(small)
    chance.shuffle(tables)
    for middle in (105, 895):
        place = (middle + chance.randint(-15, 15), 560, 270, 1)
        other = tables.pop()
        yield Thing(
            standing(game, tables.pop(), *place), [lambda id=other, at=place: standing(game, id, *at)]
        )
    for middle in (95, 500, 905):
        place = (middle + chance.randint(-12, 12), chance.randint(678, 692), chance.randint(125, 145), 4)
        parts, other = standing(game, small.pop(), *place), small.pop()
        yield Thing(
            parts,
            [
                list,
                lambda parts=parts: repainted(parts, other_hue),
                lambda parts=parts: repainted(parts, ImageOps.mirror),
                lambda id=other, at=place: standing(game, id, *at),
            ],
        )


def ornament(chance, kind, middle, top, size):
    colour, other = chance.sample(ornaments.COLOURS, 2)
    has_detail = chance.random() < 0.5

    def parts(colour=colour, has_detail=has_detail):
        return [Part((0, 1), ornaments.draw(kind, colour, has_detail, size), middle - size // 2, top)]

    changes = [list, lambda: parts(colour=other), lambda: parts(has_detail=not has_detail)]
    return Thing(parts(), changes, is_ornament=True)


def above(chance):
    hooks = [(x + chance.randint(-12, 12), chance.randint(10, 26)) for x in (70, 200, 435, 565, 800, 930)]
    yield Thing([Part((0, 0), ornaments.garland(SIZE[0], [(0, 8), *hooks, (SIZE[0], 8)]), 0, 0)], [])
    kinds = chance.sample(sorted(ornaments.HANGING), 2)
    for number, (x, y) in enumerate(hooks):
        yield ornament(chance, kinds[number % 2], x, y, 84)
    for x, y in ((70, 160), (190, 185), (500, 160), (500, 330), (810, 185), (930, 160)):
        if chance.random() < 0.8:
            kind = chance.choice(sorted(ornaments.FLYING))
            size = 104 if kind == "balloon" else 64
            yield ornament(chance, kind, x + chance.randint(-12, 12), y + chance.randint(-20, 10), size)


def stage(game, number):
    """The name of the place, its picture, and the things in it. A number always gives the same scene."""
    chance = random.Random(number)
    places = [piece.id for piece in game.wardrobe.of("bg") if not piece.is_nothing]
    place = game.pictures[places[(number - 1) % len(places)]]
    box = place["picture"]
    with Image.open(game.art / box["file"]) as picture:
        zoom = picture.width / box["w"]
        seen = [(edge - start) * zoom for edge, start in zip(BACKDROP, (box["x"], box["y"]) * 2)]
        backdrop = picture.convert("RGBA").resize(SIZE, Image.LANCZOS, seen)
    models = ["brdxl_a" if number % 5 == 4 else "brd_a", PARTNERS[number % len(PARTNERS)]]
    chance.shuffle(models)
    things = [*above(chance), *about(game, chance)]
    for model, middle, depth in zip(models, (320, 680), (2, 3)):
        things += person(game, chance, model, middle, depth)
    return place["name"], backdrop, things
