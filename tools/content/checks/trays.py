"""What the game's trays make of a level's bundles."""
from vocabulary import MANDATORY

from .content import bundle_key, word_of

MUST_FILL = {"makeup": ["eyes", "lips", "hair"], "rudediza": ["dress", "accessory", "rudedizaface"]}
UNTHINNED = ("hair", "skintone", "filters")


def must_fill(level):
    return MUST_FILL.get(level["levelType"], MANDATORY)


def offered(content, mode, level):
    """Canvas -> the rows of loaded bundles that are meant for the model."""
    loaded = set(content.bundle_list(mode, level["id"]) or ())
    trays = {canvas: [] for canvas in level["canvas"]}
    for id, row in content.rows.items():
        canvas = word_of(id)
        if canvas not in trays or bundle_key(row) not in loaded:
            continue
        if canvas != "filters" and row["m_character"] != "none" and level["model"] not in bundle_key(row):
            continue
        if id not in content.catalogued or content.catalogued[id] in loaded:
            trays[canvas].append(id)
    return trays


def shop(content, mode, level):
    """Canvas -> what is left when the game has thinned out the items that the customer does not care for."""
    tagged = {id for ids in content.tagged(mode, level["id"]).values() for id in ids}
    relevant = content.tagged(mode, level["id"])["Relevant"]
    rules = content.load("Configs/ItemReduction")["relvantIrrelevantItemData"]
    trays = offered(content, mode, level)
    for canvas, ids in trays.items():
        if canvas in UNTHINNED:
            continue
        free = [id for id in ids if id not in tagged and id not in content.prices]
        priced = [id for id in ids if id not in tagged and id in content.prices]
        gone = surplus(free, rules["nonRelevantFreeItemCount"])
        gone += surplus(priced, rules["nonRelevantLockedItemCount"])
        if canvas in must_fill(level):
            gone += free + [id for id in ids if id in relevant and id not in content.prices][:-1]
        trays[canvas] = [id for id in ids if id not in gone]
    return trays


def surplus(ids, rule):
    part = round((1 - rule["reductionPercentage"]) * len(ids))
    kept = min(max(part, rule["minimumCount"]), rule["maximumCount"])
    return ids[: max(0, len(ids) - kept)]
