"""Composes what a figure wears, as the game does."""
from math import ceil

from PIL import Image

from kit.rows import FIGURES

BEHIND, HAIR_BEHIND = -5, -1  # the places of pictures behind the figure: hair lies in front of a veil


def layers(records):
    """What has to be painted, from back to front: drawing order, file, and left, top, width and height on the
    canvas. The skin tells whose figure it is."""
    wearer = next((r["models"][0] for r in records if r["category"] == "skintone"), None)
    if any(r["placement"] in ("head_neck", "hair") for r in records):  # a hood or a wig
        records = [r for r in records if r["category"] != "hair"]
    pose = wearer and FIGURES[wearer]["body"]
    records = [record | record["poses"].get(pose, {}) for record in records]
    # How each hand holds something, and the place of what it holds: its fingers lie in front of that.
    holds, found = {r["holds"][0]: (r["holds"][1], r["order"] + 1) for r in records if r.get("holds")}, []
    for record in records:
        behind = HAIR_BEHIND if record["category"] in ("hair", "rudedizaface") else BEHIND
        dx, dy = record["moves"].get(wearer, (0, 0))
        found += [(order, box["file"], box["x"] + dx, box["y"] + dy, box["w"], box["h"])
                  for box, order in ((record["back"], behind), (record["worn"] or record["picture"],
                                                                record["order"])) if box]
        for hand in record.get("hands", ()):
            hold, order = holds.get(hand["side"], ("open", record["order"]))
            if hand["hold"] == hold:
                found.append((order, *(hand[key] for key in "file x y w h".split())))
    return sorted(found, key=lambda layer: layer[0])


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
        with Image.open(file) as part:
            k = part.width / w
            seen = [min(most, max(0, (v / zoom + start) * k))
                    for v, start, most in zip((x0, y0, x1, y1), (left - x, top - y) * 2, part.size * 2)]
            sized = part.convert("RGBA").convert("RGBa").resize((x1 - x0, y1 - y0), Image.LANCZOS, seen)
            picture.alpha_composite(sized.convert("RGBA"), (x0, y0))
    return picture
