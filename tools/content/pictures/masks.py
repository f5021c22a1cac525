"""Shapes that keep clothes from standing out around what is worn over them: a puffed sleeve behind a jacket, a
bow beneath a belt, curls above a headscarf. The game hides the garment where the shape lies."""
from dataclasses import dataclass

from kit.bodies import SLIM
from kit.curves import finely
from PIL import Image, ImageChops, ImageDraw, ImageFilter

from .figure import CANVAS, write

MIDDLE, NECK, WAIST = 402, (340, 464), 505
SHEER = 20  # what is fainter belongs to no thing, and what shows through lace stays whole
FLARE = 1.2  # how fast the widest skirt grows below the waist
RIM = 5  # how far a shape reaches under what it surrounds, so that no seam shows


def sleeves(worn, foot, room):
    """Everything beside the trunk and the skirt, which widens from the waist. Arms are held in several ways; the trunk is
    the same in all of them."""
    shape, (left, top, right, _) = Image.new("L", CANVAS), worn.getbbox()
    draw, trunk = ImageDraw.Draw(shape), []
    draw.rectangle((left - room, top - room, right + room, foot), 255)
    for side, way in (("L", 1), ("R", -1)):
        seam = SLIM["armhole" + side]
        flank = [(x, y) for x, y in finely(tuple(SLIM["out" + side])) if seam[-1][1] < y < WAIST]
        skirt = flank[-1][0] - way * (foot - WAIST) * FLARE, foot
        trunk += [(seam[0][0], 0), *seam, *flank, skirt][::way]
    draw.polygon(trunk, 0)
    return shape


def around(worn, foot, room):
    """Everything beside the thing, down to a height, but for its open front and the skirt below the waist."""
    worn = worn.point(lambda alpha: 255 * (alpha > SHEER))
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
    "jacket": ("jacket", sleeves, 580, 60),
    "sash": ("sash", above, 40),
}
# The game's six cases by their numbers; belts on full and on half sleeves are alike.
CASES = ["bandana", "belt", "belt", "coverup", "jacket", "sash"]


@dataclass(frozen=True)
class Mask:
    """The shape of one row, white, cut to its size. It serves all poses, so it is cut for all their pictures at once."""

    name: str
    worn: tuple  # each picture's file, and its left, top, width and height on the canvas

    def files(self):
        return [file for file, _ in self.worn]

    def shape(self):
        worn = Image.new("L", CANVAS)
        for file, box in self.worn:
            with Image.open(file) as picture:
                alpha = picture.convert("RGBA").getchannel("A").resize(box[2:])
            one = Image.new("L", CANVAS)
            one.paste(alpha, box[:2])
            worn = ImageChops.lighter(worn, one)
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
        record = game.pictures[piece.id]
        drawn = [worn["picture"] for worn in (record, *record.get("poses", {}).values())]
        found[name] = Mask(name, tuple((str(game.art / box["file"]), tuple(box[k] for k in "xywh")) for box in drawn))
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
