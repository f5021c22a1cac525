"""Catalogues: sets of items that belong together, each with a bundle of its own.

A row of catalogues.tsv names three looks, divided by "/". The model wears the first when the catalogue opens; the
others only say what changes.
"""
from dataclasses import replace

from rows import DESIGN, Fault, read
from vocabulary import MODELS, THEMES

BACKGROUNDS = "catalog_bundle"  # backgrounds and carousel pictures of all catalogues
# The game knows each model's skin in a catalogue by a number of its own: that number -> the wardrobe's drawing.
SKINS = {39: "skintone_16", 51: "skintone_13", 87: "skintone_22", 123: "skintone_35", 168: "skintone_3"}
SKIN_OF = {"brd_a": "skintone_4", "bms_a": SKINS[39], "mob_a": SKINS[87], "brdxl_a": SKINS[123]}


def looks(row):
    return [look.split() for look in row["looks"].split("/")]


def catalogues(game):
    """The authored rows with the items of each, no item in two of them."""
    taken, found = set(), []
    for row in read(DESIGN / "catalogues.tsv"):
        items = []
        for id in sum(looks(row), []):
            piece = game.wardrobe.pieces.get(id)
            if not piece or not piece.fits(row["model"]):
                raise Fault(f"{row['at']}: {row['model']} cannot wear {id}")
            # What is free belongs to the player, and would turn up in closets where it does not suit.
            if id in taken or not piece.price:
                raise Fault(f"{row['at']}: {id} is free or in another catalogue")
            taken.add(id)
            items.append(piece)
        found.append((row, items))
    return found


def skins(game):
    """The skins of the catalogues' models, with the drawing of each. No tray offers them."""
    for number, drawing in SKINS.items():
        piece = game.wardrobe.pieces[drawing]
        yield replace(piece, row=replace(piece.row, number=number), tag="catalog"), drawing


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
                        "amountType": piece.price[0],
                        "amount": piece.price[1],
                        "defaultGroupId": f"default_{number}",
                    }
                    for row, _ in game.catalogues
                    for number, look in enumerate(looks(row), 1)
                    for piece in map(game.wardrobe.pieces.get, look)
                ],
                "catalogDataStoreList": [
                    {"name": bundle(row), "id": int(row["id"]), "index": index, "discount": 0}
                    for index, (row, _) in enumerate(game.catalogues)
                ],
                "discount": 10,
            },
            "defaultBg": "Catalogues/background_1",
            "defaultCarouselImages": [f"Catalogues/carousel_img_{row['key']}" for row, _ in game.catalogues],
            "catalogThumbList": [f"Catalogues/{bundle(row)}" for row, _ in game.catalogues],
            "bgBundleName": BACKGROUNDS,
        }
    }
