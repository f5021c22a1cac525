#!/usr/bin/env python3
"""Contact sheets of a built wardrobe: all items on tray cards by category, dressed figures, close-ups.

sheets.py --art DIR [--to FOLDER] [categories...]
"""
import argparse
import json
from pathlib import Path

from PIL import Image, ImageDraw

from kit.cards import CARD
from kit.layer import H, W
from kit.outfit import layers, photograph

LOOKS, CLOSE_UPS = (Path(__file__).with_name(name) for name in ("looks.txt", "close-ups.txt"))
# What the cameras of the game show: left, top, width.
VIEWS = {"face": (285, 50, 236), "head": (243, 20, 320), "hand": (100, 590, 250), "shoes": (280, 1100, 230)}
PAGE, TOP, FOOT = "#fbf5f3", (224, 186, 200), (202, 152, 174)


def tray(width, height):
    """A tray card: rounded, a little darker towards the foot."""
    card = Image.new("RGB", (1, height))
    for y in range(height):
        card.putpixel((0, y), tuple(round(a + (b - a) * y / height) for a, b in zip(TOP, FOOT)))
    shape = Image.new("L", (width * 2, height * 2))
    ImageDraw.Draw(shape).rounded_rectangle((0, 0, width * 2 - 1, height * 2 - 1), 26, 255)
    out = card.resize((width, height)).convert("RGBA")
    out.putalpha(shape.resize((width, height), Image.LANCZOS))
    return out


def item_sheet(items, art, columns=24, width=100):
    """All thumbnails in one flow; a word above the first of each category."""
    height, gap, title = width * CARD[1] // CARD[0], 4, 14
    rows = -(-len(items) // columns)
    sheet = Image.new("RGBA", (columns * (width + gap) + gap, rows * (height + title) + gap), PAGE)
    card, pen, before = tray(width, height), ImageDraw.Draw(sheet), None
    for i, item in enumerate(items):
        at = gap + i % columns * (width + gap), title + i // columns * (height + title)
        thumb = Image.open(art / item["thumb"]).convert("RGBA").resize((width, height), Image.LANCZOS)
        sheet.alpha_composite(card, at)
        sheet.alpha_composite(thumb, at)
        if item["category"] != before:
            before = item["category"]
            pen.text((at[0], at[1] - 12), before, fill="#6a2740")
    return sheet.convert("RGB")


def dressed(ids, items, art, view, size):
    """A view of a dressed figure."""
    painted = [(order, art / file, *box) for order, file, *box in layers([items[id] for id in ids])]
    picture = Image.new("RGBA", size, PAGE)
    picture.alpha_composite(photograph(painted, view, size))
    return picture.convert("RGB")


def grid(pictures, columns, gap=6):
    width, height = (side + gap for side in pictures[0].size)
    sheet = Image.new("RGB", (columns * width + gap, -(-len(pictures) // columns) * height + gap), PAGE)
    for i, picture in enumerate(pictures):
        sheet.paste(picture, (gap + i % columns * width, gap + i // columns * height))
    return sheet


def look_sheet(looks, items, art, columns=8, width=320):
    return grid([dressed(ids, items, art, (0, 0, W), (width, width * H // W)) for ids in looks], columns)


def close_up_sheet(lines, items, art):
    return grid([dressed(ids, items, art, VIEWS[view], (480, 600)) for view, *ids in lines], 5)


def lines_of(file):
    return [line.split() for line in file.read_text().splitlines() if line and not line.startswith("#")]


def main():
    options = argparse.ArgumentParser(description=__doc__.splitlines()[0])
    options.add_argument("--art", type=Path, required=True, help="the folder that build.py wrote")
    options.add_argument("--to", type=Path, default=Path("docs/pictures"))
    options.add_argument("categories", nargs="*", help="only these categories, and no figures")
    given = options.parse_args()
    items = json.loads((given.art / "items.json").read_text())
    given.to.mkdir(parents=True, exist_ok=True)
    wanted = [i for i in items if not given.categories or i["category"] in given.categories]
    item_sheet(wanted, given.art).save(given.to / "wardrobe.webp", quality=80, method=6)
    if not given.categories:
        by_id = {item["id"]: item for item in items}
        look_sheet(lines_of(LOOKS), by_id, given.art).save(given.to / "looks.webp", quality=82, method=6)
        close_up_sheet(lines_of(CLOSE_UPS), by_id, given.art).save(given.to / "close-ups.webp", quality=86,
                                                                   method=6)


if __name__ == "__main__":
    main()
