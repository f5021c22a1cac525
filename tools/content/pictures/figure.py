"""Dresses a figure and takes its picture."""
from PIL import Image

CANVAS = 800, 1420
# What a picture shows of the canvas: the middle from the left, the upper edge, the width.
VIEWS = {"face": (403, 62, 230), "bust": (403, 40, 520), "half": (403, 50, 480), "full": (400, 40, 800)}
BEHIND = -5


def complete(game, model, items):
    """The items, with the model's own face, hair and shoes where they leave them open."""
    worn = {id.rpartition("_")[0] for id in items}
    own = [game.figures[model][part] for part in ("skintone", "hair", "eyes", "lips", "shoes")]
    return items + [id for id in own if id and id.rpartition("_")[0] not in worn]


def layers(game, items):
    """What has to be painted, from back to front: order, picture file, left, top."""
    found = []
    for id in items:
        record = game.pictures[id]
        boxes = ((record["back"], BEHIND), (record["picture"], record["order"]))
        found += [(order, str(game.art / box["file"]), box["x"], box["y"]) for box, order in boxes if box]
    return sorted(found, key=lambda layer: layer[0])


def photograph(parts, view, size):
    """Paints the layers and cuts out a view."""
    picture = Image.new("RGBA", CANVAS)
    for _, file, x, y in parts:
        with Image.open(file) as part:
            part = part.convert("RGBA")
            picture.alpha_composite(part, (max(0, x), max(0, y)), (max(0, -x), max(0, -y)))
    middle, top, width = VIEWS[view]
    height = width * size[1] / size[0]
    return picture.resize(
        size, Image.LANCZOS, (middle - width / 2, top, middle + width / 2, min(CANVAS[1], top + height))
    )


def save(parts, view, size, colour, target):
    """Writes a photograph, on a plain ground if it has a colour."""
    picture = photograph(parts, view, size)
    if colour:
        ground = Image.new("RGBA", size, colour)
        ground.alpha_composite(picture)
        picture = ground.convert("RGB")
    target.parent.mkdir(parents=True, exist_ok=True)
    part = target.with_name(target.name + ".part")
    picture.save(part, "WEBP", quality=84, method=4)
    part.replace(target)
