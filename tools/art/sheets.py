#!/usr/bin/env python3
"""Contact sheets of a built wardrobe: all items on tray cards by category, and dressed figures.

sheets.py --art DIR [--to FOLDER] [categories...]
"""
import argparse
import json
from pathlib import Path

from PIL import Image, ImageDraw

from kit.layer import H, W
from kit.outfit import layers

LOOKS = Path(__file__).with_name("looks.txt")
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
    height, gap, title = width * 5 // 4, 4, 14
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


def dressed(ids, items, art):
    """A dressed figure."""
    picture = Image.new("RGBA", (W, H), PAGE)
    for _, file, x, y in layers([items[i] for i in ids]):
        spot = Image.new("RGBA", (W, H))
        spot.paste(Image.open(art / file).convert("RGBA"), (x, y))
        picture.alpha_composite(spot)
    return picture


def look_sheet(items, art, lines, columns=8, width=320):
    by_id, height = {item["id"]: item for item in items}, round(width * H / W)
    sheet = Image.new("RGB", (columns * (width + 6) + 6, -(-len(lines) // columns) * (height + 6) + 6), PAGE)
    for i, line in enumerate(lines):
        look = dressed(line.split(), by_id, art).convert("RGB").resize((width, height), Image.LANCZOS)
        sheet.paste(look, (6 + i % columns * (width + 6), 6 + i // columns * (height + 6)))
    return sheet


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
        lines = [line for line in LOOKS.read_text().splitlines() if line and not line.startswith("#")]
        look_sheet(items, given.art, lines).save(given.to / "looks.webp", quality=82, method=6)


if __name__ == "__main__":
    main()
