"""Catalogue rows, layouts, prices and masks of the items."""
from vocabulary import COIN, DIAMOND, MANDATORY, NUMBER_OF

from . import catalogues, design

MASK_TABLES = {"accessory": "Accessories", "bottom": "Bottoms", "dress": "Dresses", "top": "Tops"}
CURRENCY = {COIN: "Coin", DIAMOND: "Diamond"}


def make(game):
    tables = {
        "ItemPriceConfig": {"itemPriceDataTextRef": "ItemPriceData"},
        "ItemPriceData": prices(game.wardrobe),
        "Poses": {"poses": list(poses(game))},
    }
    for category, word, pieces in game.wardrobe.categories:
        tables[f"Inventory/{category}"] = inventory(category, word, pieces)
        tables[f"Outfit/{word}"] = {
            "outfitLayerDatas": [layout for p in pieces for layout in layouts(game, p)]
        }
    for piece, _ in catalogues.skins(game):
        tables["Outfit/skintone"]["outfitLayerDatas"] += layouts(game, piece)
    for word, name in MASK_TABLES.items():
        tables[f"{name}_MaskingLookup"] = {p.id: p.row.mask for p in game.wardrobe.of(word) if p.row.mask}
    return tables


def poses(game):
    """Who wears pictures of their own, and of which items."""
    for pose in sorted({pose for record in game.pictures.values() for pose in record.get("poses", {})}):
        yield {
            "name": pose,
            "people": [person for person, figure in game.people.items() if figure["body"] == pose],
            "items": sorted(id for id, record in game.pictures.items() if pose in record.get("poses", {})),
        }


def owned_at_start(piece):
    """Free things belong to the player. The outfits themselves do not: every level offers them."""
    return not piece.price and piece.category not in MANDATORY


def inventory(category, word, pieces):
    return {
        "tables": [
            {
                "m_label": p.id,
                "m_status": "unlocked" if owned_at_start(p) else "locked",
                "m_category": p.theme,
                "m_scoreMap": p.id,
                "m_character": p.character,
                "m_assetBundleTag": p.tag,
                "m_layerName": p.row.layerName or word,
                "m_placement": p.row.placement,
                "m_recycledFrom": "",
            }
            for p in pieces
        ],
        "inventoryFileName": category,
        "category": NUMBER_OF[category],
        "localProgressionData": {
            "itemType": NUMBER_OF[category],
            "itemDatas": [
                {
                    "itemId": p.row.number,
                    "totalVideo": 0,
                    "totalVideo_RV": 0,
                    "totalVideo_IRV": 0,
                    "isUnlocked": True,
                    "isDiscountApplied": False,
                    "mydFreeItemCount": 0,
                }
                for p in pieces
                if owned_at_start(p)
            ],
        },
    }


def layouts(game, piece):
    """An item's place in the drawing order and on each model. A ring has a second one, on the whole figure."""
    record = game.pictures.get(piece.id)
    if not record:
        return
    behind = f"{piece.id}_back" if record["back"] else ""
    yield layout(piece, piece.id, behind, game.place, record["picture"], design.borrowers(game, piece))
    if record["worn"]:
        yield layout(piece, f"{piece.id}_fullmodel", "", game.worn_place, record["worn"])


def layout(piece, id, behind, place, picture, borrowers=()):
    """A picture that is baked larger for close-ups is shown smaller by as much."""
    scale = round(1 / picture["scale"], 6)
    return {
        "id": id,
        "layerName": piece.row.layerName or piece.category,
        "layer": piece.row.order,
        "assetBundleName": piece.bundle,
        "placement": piece.row.placement,
        "backItemImage": behind,
        "ApplyWithMasking": True,
        "coordinatesList": [
            {"modelId": model, "cordinate": {"x": round(x, 4), "y": round(y, 4), "z": scale}}
            for model in (*piece.row.models, *borrowers)
            for x, y in [place(piece.id, model)]
        ],
    }


def prices(wardrobe):
    return {
        "version": 1,
        "lockedItemCurrencyList": [
            {
                "categoryString": category.lower(),
                "category": NUMBER_OF[category],
                "lockedItemCategoryList": [
                    {
                        "itemId": p.row.number,
                        "itemName": p.id,
                        "currencyTypeString": CURRENCY[p.price[0]],
                        "currencyType": p.price[0],
                        "currencyValue": p.price[1],
                    }
                    for p in pieces
                    if p.price
                ],
            }
            for category, _, pieces in wardrobe.categories
            if any(p.price for p in pieces)
        ],
    }
