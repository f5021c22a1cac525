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
    tags = content.tagged(mode, level["id"])
    rules = content.load("Configs/ItemReduction")["relvantIrrelevantItemData"]
    return {
        canvas: ids
        if canvas in UNTHINNED
        else thinned(ids, tags, content.prices, rules, canvas in must_fill(level))
        for canvas, ids in offered(content, mode, level).items()
    }


def thinned(ids, tags, prices, rules, trims_free):
    """The rule of `game/persistence/tray/tray_filter.h`; `tests/data/trays.json` holds both to the same cases."""
    loved = {*tags["Perfect"], *tags["Hot"]}
    groups = {name: [] for name in rules}
    for id in ids:
        if id not in loved:
            kind = "relevant" if id in tags["Relevant"] else "nonRelevant"
            groups[f"{kind}{'Locked' if id in prices else 'Free'}ItemCount"].append(id)
    gone = {id for name, group in groups.items() for id in surplus(group, rules[name])}
    if trims_free:  # one free item stays
        gone |= {*groups["nonRelevantFreeItemCount"]}
        gone |= {*[id for id in groups["relevantFreeItemCount"] if id not in gone][:-1]}
    return [id for id in ids if id not in gone]


def surplus(ids, rule):
    kept = max(round((1 - rule["reductionPercentage"]) * len(ids)), rule["minimumCount"])
    if rule["reductionPercentage"] > 0:
        kept = min(kept, rule["maximumCount"])
    return ids[: max(0, len(ids) - kept)]
