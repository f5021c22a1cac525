"""Items: rows, layouts, placements and prices."""
from vocabulary import CATEGORY_OF, MANDATORY, MODELS, NUMBER_OF, PLACEMENTS, THEMES

from .content import word_of

LARGEST_PRICE = {0: 1000000, 1: 1000}  # the discount rules cover no more


def check(content):
    for word, category in CATEGORY_OF.items():
        table = content.load(f"Inventory/{category}")
        if not table or table["category"] != NUMBER_OF[category] or content.load(f"Outfit/{word}") is None:
            yield f"assets/wardrobe/{word}.tsv", f"the tables of {category} are missing"
    for id, row in content.rows.items():
        for fault in of_row(content, id, row):
            yield content.item_place(id), f"{id}: {fault}"
    for group in content.load("ItemPriceData")["lockedItemCurrencyList"]:
        for price in group["lockedItemCategoryList"]:
            if not 0 < price["currencyValue"] <= LARGEST_PRICE[price["currencyType"]]:
                yield content.item_place(
                    price["itemName"]
                ), f"{price['itemName']}: nobody can pay {price['currencyValue']}"
    for word in MANDATORY:
        ids = [id for id in content.rows if word_of(id) == word]
        if len(ids) > 8 and sum(id in content.prices for id in ids) < len(ids) / 2:
            yield f"assets/wardrobe/{word}.tsv", "fewer than half have a price, so that trays will look empty"


def of_row(content, id, row):
    if row["m_scoreMap"] != row["m_label"]:
        yield "its key for unlocking differs from its id"
    if row["m_category"] not in THEMES:
        yield f"the theme {row['m_category']} does not exist"
    if row["m_character"] not in [*MODELS, "none"]:
        yield f"the model {row['m_character']} does not exist"
    layout = content.layouts.get(id)
    if not layout or not layout["coordinatesList"]:
        yield "it has no place on any model"
        return
    places = PLACEMENTS.get(word_of(id))
    if places and layout["placement"] not in places:
        yield f'the figure has no place "{layout["placement"]}"'
    if layout["layerName"] in ("belt", "jacket", "sash", "coverup") and layout["placement"] not in (
        "body",
        "",
    ):
        yield "what masks other clothes has to be placed on the body"
    if word_of(id) == "companion" and id not in content.prices:
        yield "companions without a price get no card"
