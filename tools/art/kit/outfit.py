"""Composes what a figure wears, as the game does."""
from functools import lru_cache
from math import ceil

from PIL import Image

from kit.rows import FIGURES

BEHIND, HAIR_BEHIND = -5, -1  # the places of pictures behind the figure: hair lies in front of a veil


def layers(records, taken="", body=""):
    """What has to be painted, from back to front: drawing order, file, and left, top, width and height on the
    canvas. The skin tells whose figure it is, with the model's own body where none is named. taken: the sides on
    which somebody holds her hand."""
    wearer = next((r["models"][0] for r in records if r["category"] == "skintone"), None)
    if any(r["placement"] in ("head_neck", "hair") for r in records):  # a hood or a wig
        records = [r for r in records if r["category"] != "hair"]
    pose = body or wearer and FIGURES[wearer]["body"]
    records = [record | record["poses"].get(pose, {}) for record in records]
    # How each hand holds something, and the place of what it holds: its fingers lie in front of that. Shoes hold the feet.
    holds = {r["holds"][0]: (r["holds"][1], r["order"] + 1) for r in records if r.get("holds")}
    holds, found = {side: ("taken", 0) for side in taken} | holds, []
    for record in records:
        behind = HAIR_BEHIND if record["category"] in ("hair", "rudedizaface") else BEHIND
        dx, dy = record["moves"].get(wearer, (0, 0))
        found += [(order, box["file"], box["x"] + dx, box["y"] + dy, box["w"], box["h"])
                  for box, order in ((record["back"], behind), (record["worn"] or record["picture"],
                                                                record["order"])) if box]
        for limb in record.get("limbs", ()):
            shape, order = holds.get(limb["limb"], ("open", 0))
            if limb["shape"] == shape:
                is_behind = shape == "open" or limb["limb"] == "feet"
                found.append((record["order"] if is_behind else order, *(limb[key] for key in "file x y w h".split())))
    return sorted(found, key=lambda layer: layer[0])


@lru_cache(maxsize=32)
def cut(file, seen, size):
    """A part of a picture (left, top, right, bottom) at a size in pixels. Many photographs show the same places."""
    reach = 3 * max((seen[2] - seen[0]) / size[0], (seen[3] - seen[1]) / size[1], 1) + 1  # of the filter
    with Image.open(file) as picture:
        near = (max(0, int(seen[0] - reach)), max(0, int(seen[1] - reach)),
                min(picture.width, ceil(seen[2] + reach)), min(picture.height, ceil(seen[3] + reach)))
        box = [v - start for v, start in zip(seen, near[:2] * 2)]
        return picture.crop(near).convert("RGBA").convert("RGBa").resize(size, Image.LANCZOS, box).convert("RGBA")


def photograph(painted, view, size):
    """A part of the canvas (left, top, width) at a size in pixels. Each layer is scaled by itself, so that
    what is baked larger stays sharp."""
    left, top, width = view
    picture, zoom = Image.new("RGBA", size), size[0] / width
    for _, file, x, y, w, h in painted:
        x0, y0 = max(0, ceil((x - left) * zoom)), max(0, ceil((y - top) * zoom))
        x1, y1 = min(size[0], int((x + w - left) * zoom)), min(size[1], int((y + h - top) * zoom))
        if x0 >= x1 or y0 >= y1:
            continue
        with Image.open(file) as part:  # reads no more than its size
            k, whole = part.width / w, part.size
        seen = tuple(min(most, max(0, (v / zoom + start) * k))
                     for v, start, most in zip((x0, y0, x1, y1), (left - x, top - y) * 2, whole * 2))
        picture.alpha_composite(cut(file, seen, (x1 - x0, y1 - y0)), (x0, y0))
    return picture
