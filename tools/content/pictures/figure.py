"""Dresses a figure and takes its picture."""
from dataclasses import dataclass

import extras
from kit import outfit
from PIL import Image, ImageFilter

from .filters import develop

CANVAS = 800, 1420
SHADOW = "closeup_3"  # of whoever stands in a place
# What a picture shows of the canvas: the middle from the left, the upper edge, the width.
VIEWS = {
    "face": (403, 56, 230),
    "bust": (403, 34, 540),
    "header": (400, 14, 760),
    "half": (403, 14, 500),
    "person": (400, 40, 640),
    "full": (400, 0, 800),
    "arch": (400, 0, 980),
    "place": (400, 0, 2000),
    "card": (131, 0, 222),
    "swatch": (131, 0, 262),
    "scenery": (400, 470, 1040),
}
# How far the place behind somebody is out of focus, in units of the canvas. Where the feet show it stays sharp.
BLUR = {"bust": 5, "half": 5, "header": 3.5, "person": 3}
PLACE = -10  # the drawing order of places
SOFT, SMALLER = 9, 4  # the same behind a face that fills the screen, and how many times smaller it is kept


def complete(game, model, items):
    """The items, with the model's own face, hair and shoes where they leave them open."""
    worn = {id.rpartition("_")[0] for id in items}
    own = [game.figures[model][part] for part in ("skintone", "hair", "eyes", "lips", "shoes")]
    return items + [id for id in own if id and id.rpartition("_")[0] not in worn]


def layers(game, items, taken="", person=""):
    """What has to be painted, from back to front: order, picture file, left, top, width, height. taken: the sides on
    which somebody holds her hand. person: who stands there, if not the model."""
    if {"bg", "skintone"} <= {id.partition("_")[0] for id in items}:
        items = [*items, SHADOW]
    body = game.people[person]["body"] if person else ""
    records = [game.pictures[id] for id in items if id.partition("_")[0] not in extras.PLACES]
    return tuple((order, str(game.art / file), *box) for order, file, *box in outfit.layers(records, taken, body))


def write(picture, target, quality=84):
    """Writes a picture whole or not at all."""
    target.parent.mkdir(parents=True, exist_ok=True)
    part = target.with_name(target.name + ".part")
    picture.save(part, "WEBP", quality=quality, method=4)
    part.replace(target)


@dataclass(frozen=True)
class Photo:
    """A view of some layers, on a plain ground if it has a colour, through a filter if it has values."""

    layers: tuple
    view: str
    size: tuple
    ground: str = ""
    filter: str = ""

    def files(self):
        return [file for _, file, *_ in self.layers]

    def save(self, target):
        picture = self.take()
        if self.ground:
            ground = Image.new("RGBA", self.size, self.ground)
            ground.alpha_composite(picture)
            picture = ground.convert("RGB")
        write(develop(picture, self.filter) if self.filter else picture, target)

    def take(self):
        middle, top, width = VIEWS[self.view]
        top = min(top, CANVAS[1] - width * self.size[1] / self.size[0])
        place, others = ([layer for layer in self.layers if (layer[0] == PLACE) == is_place] for is_place in (True, False))
        seen = (middle - width / 2, top, width), self.size
        if not place or not others or self.view not in BLUR:
            return outfit.photograph(self.layers, *seen)
        picture = outfit.photograph(place, *seen).filter(ImageFilter.GaussianBlur(BLUR[self.view] * self.size[0] / width))
        picture.alpha_composite(outfit.photograph(others, *seen))
        return picture


@dataclass(frozen=True)
class SoftPlace:
    """A place as it is seen behind a face from close by: out of focus."""

    file: str

    def files(self):
        return [self.file]

    def save(self, target):
        with Image.open(self.file) as place:
            soft = place.convert("RGB").filter(ImageFilter.GaussianBlur(SOFT)).reduce(SMALLER)
            write(soft, target, quality=96)  # it is much enlarged, and less would show as squares
