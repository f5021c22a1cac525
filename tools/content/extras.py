"""Items that are not clothes: photo filters and records. Their pictures are taken, not drawn."""
from itertools import chain

from rows import DESIGN, ROOT, read

CARD, PICTURE = (222, 278), (200, 200)
PLACE = {"filters": (300, 60), "music": (560, 90)}  # on the figures' canvas


def tables():
    """Category -> its authored rows."""
    return {word: read(DESIGN / f"{word}.tsv") for word in PLACE}


def rows(item):
    """The rows as the wardrobe's own, for every model. The argument is the wardrobe's kind of row."""
    models = tuple(row["model"] for row in read(ROOT / "assets" / "wardrobe" / "figures.tsv"))
    return [
        item(word, int(row["number"]), row["name"], "any", models, "", 60, word, "", row["price"], word, "")
        for word, authored in tables().items()
        for row in authored
    ]


def records():
    """Item id -> where its pictures will be, like the records of the drawn items."""
    found = {}
    for word, row in chain(*([(word, row) for row in authored] for word, authored in tables().items())):
        (x, y), (width, height) = PLACE[word], PICTURE
        found[f"{word}_{row['number']}"] = {
            "order": 60,
            "picture": {
                "file": f"extras/{word}_{row['number']}.webp",
                "x": x,
                "y": y,
                "w": width,
                "h": height,
            },
            "back": None,
            "thumb": f"extras/{word}_thumb_{row['number']}.webp",
        }
    return found


def filter_asset(row):
    """A filter as the game loads it: the values of the filter shader."""
    values = dict(part.split("=") for part in row["values"].split(";"))
    return {
        "label": f"filters_{row['number']}",
        "Name": row["name"],
        "material": {
            "shader": "filter",
            "values": {key: value if value[0] == "#" else float(value) for key, value in values.items()},
        },
    }
