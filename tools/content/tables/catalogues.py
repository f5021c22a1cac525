"""Catalogues: sets of items that belong together, each with a bundle of its own."""
from rows import DESIGN, read
from vocabulary import COIN, MODELS, THEMES

BACKGROUNDS = "catalog_bundle"  # backgrounds and carousel pictures of all catalogues
SET = ["dress", "top", "bottom", "shoes", "jewellery", "accessory", "bag"]


def catalogues(game):
    """The authored rows with the items of each, no item in two of them."""
    taken, found = set(), []
    for row in read(DESIGN / "catalogues.tsv"):
        items = []
        for word in SET:
            free = [p for p in game.wardrobe.of(word, row["model"]) if p.id not in taken and p.price]
            if free:
                items.append(
                    max(free, key=lambda p: (len(p.words & set(row["wish"].split())), -p.row.number))
                )
        taken |= {piece.id for piece in items}
        found.append((row, items))
    return found


def bundle(row):
    return f"catalog_{row['key']}"


def bundles_of(game, pieces):
    """The catalogue bundles without which some of these pieces would not be shown."""
    ids = {piece.id for piece in pieces}
    return [bundle(row) for row, items in game.catalogues if ids & {piece.id for piece in items}]


def make(game):
    return {
        "CatalogConfig": {
            "catalogData": {
                "catalogDataInfoList": [
                    {
                        "item": piece.id,
                        "model": MODELS.index(row["model"]),
                        "theme": THEMES.index(row["theme"]),
                        "catalogid": int(row["id"]),
                        "catalogname": row["name"],
                        "localizationkey": row["key"],
                        "amountType": (piece.price or (COIN, 0))[0],
                        "amount": (piece.price or (COIN, 0))[1],
                        "defaultGroupId": f"default_{number}",
                        "defaultGroupIdInt": 0,
                    }
                    for row, items in game.catalogues
                    for number, piece in enumerate(items, 1)
                ],
                "catalogDataStoreList": [
                    {"name": bundle(row), "id": int(row["id"]), "index": index, "discount": 0}
                    for index, (row, _) in enumerate(game.catalogues)
                ],
                "discount": 10,
            },
            "defaultBg": "Catalogues/background_1",
            "defaultCarouselImages": [f"Catalogues/{row['key']}" for row, _ in game.catalogues],
            "bgBundleName": BACKGROUNDS,
        }
    }
