"""Shapes that keep clothes from standing out around what is worn over them: a puffed sleeve behind a jacket, a
bow beneath a belt, curls above a headscarf. The game hides the garment where the shape lies."""
from dataclasses import dataclass

from PIL import Image, ImageChops, ImageDraw, ImageFilter

from .figure import CANVAS, write

MIDDLE, NECK, WAIST = 402, (340, 464), 505
RIM = 5  # how far a shape reaches under what it surrounds, so that no seam shows


def around(worn, foot, room):
    """Everything beside the thing, down to a height, but for its open front and the skirt below the waist."""
    shape, box = Image.new("L", CANVAS), worn.getbbox()
    draw, cover = ImageDraw.Draw(shape), worn.load()
    draw.rectangle((box[0] - room, box[1] - room, box[2] + room, foot), 255)
    for y in range(box[1] - room, foot + 1):
        outwards = range(MIDDLE, box[0], -1), range(MIDDLE, box[2])
        ends = [
            next((x for x in (way if y < WAIST else reversed(way)) if cover[x, y] > 127), end)
            for way, end in zip(outwards, NECK)
        ]
        draw.line((ends[0], y, ends[1], y), 0)
    return ImageChops.subtract(shape, worn.filter(ImageFilter.MinFilter(RIM)))


def beneath(worn):
    """What the thing itself hides, so that no sash or bow of the garment shines through."""
    return worn.point(lambda alpha: 255 if alpha > 250 else 0).filter(ImageFilter.MinFilter(RIM))


def above(worn, room):
    """What would rise over the shoulder on which the thing lies."""
    shape, (left, top, _, bottom) = Image.new("L", CANVAS), worn.getbbox()
    draw, cover = ImageDraw.Draw(shape), worn.load()
    for x in range(left, NECK[0]):
        edge = next((y for y in range(top, bottom) if cover[x, y] > 127), top)
        draw.line((x, top - room, x, min(edge + RIM, top + room)), 255)
    return shape


# Name -> the accessory that it is cut for (a word of the wardrobe's column "mask", or an id), and how.
MASKS = {
    "bandana": ("accessory_21", around, 150, 90),
    "belt": ("belt", beneath),
    "coverup": ("coverup", around, 550, 60),
    "jacket": ("jacket", around, 550, 60),
    "sash": ("sash", above, 40),
}
# The game's six cases by their numbers; belts on full and on half sleeves are alike.
CASES = ["bandana", "belt", "belt", "coverup", "jacket", "sash"]


@dataclass(frozen=True)
class Mask:
    """The shape of one row, white, cut to its size."""

    name: str
    file: str
    box: tuple  # left, top, width and height of the picture on the canvas

    def files(self):
        return [self.file]

    def shape(self):
        worn = Image.new("L", CANVAS)
        with Image.open(self.file) as picture:
            worn.paste(picture.convert("RGBA").getchannel("A").resize(self.box[2:]), self.box[:2])
        _, cut, *values = MASKS[self.name]
        return cut(worn, *values)

    def save(self, target):
        shape = self.shape()
        picture = Image.new("RGBA", CANVAS, "#ffffff")
        picture.putalpha(shape)
        write(picture.crop(shape.getbbox()), target)


def masks(game):
    """Name -> mask."""
    found = {}
    for name, (worn, *_) in MASKS.items():
        piece = next(p for p in game.wardrobe.of("accessory") if worn in (p.id, p.row.mask))
        box = game.pictures[piece.id]["picture"]
        found[name] = Mask(name, str(game.art / box["file"]), tuple(box[k] for k in "xywh"))
    return found


def table(game):
    """Where the masks lie on a figure, in its own units."""
    boxes = {name: mask.shape().getbbox() for name, mask in masks(game).items()}
    return {"MaskSettings": [setting(case, name, *boxes[name]) for case, name in enumerate(CASES)]}


def setting(case, name, left, top, right, bottom):
    x, y = (left + right - CANVAS[0]) / 200, (CANVAS[1] - top - bottom) / 200
    return {
        "MaskKey": case,
        "MaskSprite": f"Masks/{name}",
        "Position": {"x": x, "y": y, "z": 0},
        "Rotation": {"x": 0, "y": 0, "z": 0},
        "Scale": {"x": 1, "y": 1, "z": 1},
    }
