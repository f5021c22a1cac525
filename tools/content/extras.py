"""Items that are not clothes: photo filters, records, and companions to take along. Their pictures are taken,
not drawn."""
from rows import DESIGN, ROOT, read

CARD = (262, 278)
FILES = {"filters": "filters", "music": "music", "companion": "companions-to-choose"}
# Where their pictures lie on the figures' canvas: left, top, width, height.
PLACES = {"filters": (300, 60, 200, 200), "music": (40, 90, 200, 200), "companion": (80, 40, 640, 1340)}
ORDERS = {"filters": 60, "music": 60, "companion": -6}


def tables():
    """Category -> its authored rows."""
    return {word: read(DESIGN / f"{file}.tsv") for word, file in FILES.items()}


def rows(item):
    """The rows as the wardrobe's own, for every model. The argument is the wardrobe's kind of row."""
    models = tuple(row["model"] for row in read(ROOT / "assets" / "wardrobe" / "figures.tsv"))
    return [
        item(
            word,
            int(row["number"]),
            row["name"],
            "any",
            models,
            "",
            ORDERS[word],
            word,
            "",
            row["price"],
            word,
            "",
        )
        for word, authored in tables().items()
        for row in authored
    ]


def records():
    """Item id -> where its pictures will be, like the records of the drawn items."""
    found = {}
    for word, authored in tables().items():
        x, y, width, height = PLACES[word]
        for row in authored:
            picture = dict(file=f"extras/{word}_{row['number']}.webp", x=x, y=y, w=width, h=height, scale=1)
            found[f"{word}_{row['number']}"] = {
                "order": ORDERS[word],
                "picture": picture,
                "back": None,
                "moves": {},
                "worn": None,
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
