"""Levels: counts, orders, canvases, trays with enough in them, opponents, and what surrounds a level."""
from itertools import combinations
from xml.etree import ElementTree

from levels import free_beside
from rows import DESIGN, ROOT, read
from vocabulary import LEVEL_CANVASES, LEVEL_THEMES, MODELS, THEMES
from wishes import PILED

from .content import MODES, word_of
from .trays import MUST_FILL, must_fill, offered, shop

ORDER = {
    "single player": ("LevelOrder/single_player_level_order", 0),
    "versus": ("LevelOrder/multi_player_level_order", 1),
}
FREE_OF_NONE_CARD = {"skintone", "companion", "music"}
UNSCORED = ("hair", "skintone", "filters")
PEOPLE = {row["person"]: row["model"] for row in read(DESIGN / "people.tsv")}  # whose clothes they share
# Arrangements of the finale: the player's kind of model and those of her companions.
PARTIES = {
    "brd": {"grm", "bms", "mob", "brd", "gms", "bms bms"},
    "brdxl": {"grm", "bms", "mob", "gms", "brd", "bms bms"},
    "bms": {"brd", "gms", "bms", "mob", "grm", "bms bms"},
    "mob": {"brd", "brd brd"},
}


def check(content):
    for mode in MODES:
        levels = content.levels(mode)
        place = f"assets/design/{MODES[mode][1]}-levels.tsv"
        path, first = ORDER[mode]
        order = content.load(path)["event_no"]
        if sorted(order) != [level["id"] + first for level in levels]:
            yield place, f"{path} does not hold every level once"
        for level in levels:
            for fault in of_level(content, mode, level):
                yield content.level_place(mode, level["id"]), f'"{level["name"]}": {fault}'
        kinds = {level["levelType"] for level in levels}
        for kind in {"makeup", "rudediza"} | ({"upcycle"} if mode == "single player" else set()):
            if kind not in kinds:
                yield place, f"no {mode} level is of the kind {kind}"
    themes = {level["type"] for mode in MODES for level in content.levels(mode)}
    for name in ("with-mentor", "without-mentor"):
        yield from of_epilogue(f"assets/templates/epilogue/{name}.xml", themes)


def of_epilogue(place, themes):
    """Each theme has a frame for the words after its levels."""
    framed = {frame.get("Theme") for frame in ElementTree.parse(ROOT / place).iter("epilogueThemes")}
    for theme in sorted(themes - framed):
        yield place, f"the theme {theme} has no frame"


def of_level(content, mode, level):
    yield from of_record(level)
    yield from of_trays(content, mode, level)
    yield from of_surroundings(content, mode, level)
    if mode == "versus":
        yield from of_rivals(content, level)
        yield from of_stylist(content, level)
    else:
        yield from of_party(content, mode, level)


def of_record(level):
    canvases, weights = level["canvas"], level["scores"]
    if level["type"] not in LEVEL_THEMES:
        yield f"the theme {level['type']} does not exist"
    if level["model"] not in MODELS:
        yield f"the model {level['model']} does not exist"
    for canvas in canvases:
        if canvas not in LEVEL_CANVASES:
            yield f"the canvas {canvas} does not exist"
    if len(weights) != len(canvases) or sum(weights) != 100:
        yield f"the {len(weights)} weights of {len(canvases)} canvases add up to {sum(weights)}"
    for canvas, weight in zip(canvases, weights):
        if canvas in ("hair", "skintone") and weight:
            yield f"{canvas} weighs {weight} instead of 0"
    must = must_fill(level)
    asked = [canvas for canvas in canvases if canvas in must]
    if not asked:
        yield "it can never be finished: it has none of the canvases that must be filled"
    outfits = [c for c in asked if c in ("dress", "swim", "jumpsuit")] + (["top"] if "top" in asked else [])
    if level["levelType"] not in MUST_FILL and len(outfits) != 1:
        yield f"it asks for {' and '.join(outfits) or 'no outfit'} at once"
    if ("top" in canvases) != ("bottom" in canvases):
        yield "a top and a bottom belong together"


def of_trays(content, mode, level):
    """What the shop shows of each canvas: rows of loaded bundles that fit the model and have a layout."""
    if not content.bundle_list(mode, level["id"]):
        yield "it has no list of bundles"
        return
    tagged, shown = content.tagged(mode, level["id"]), offered(content, mode, level)
    for id in [id for canvas, ids in shown.items() if canvas != "filters" for id in ids]:
        places = content.layouts.get(id, {"coordinatesList": []})["coordinatesList"]
        if level["model"] not in [place["modelId"] for place in places]:
            yield f"{id} is in its tray but has no place on {level['model']}"
    for canvas, ids in shop(content, mode, level).items():
        if canvas not in (*must_fill(level), *FREE_OF_NONE_CARD) and level["levelType"] != "rudediza":
            ids = [id for id in ids if id in content.owned or content.prices.get(id)]
        if canvas == "companion":
            ids = [id for id in ids if content.prices.get(id)]
        if len(ids) < 2:
            yield f"its {canvas} tray shows {len(ids)} items"
    for tag, ids in tagged.items():
        for id in ids:
            if id not in shown.get(word_of(id), ()):
                yield f"{id} is tagged {tag} but is in no tray"
            elif content.layouts[id]["placement"] == "blank":
                yield f"{id} is tagged {tag} but stands for wearing nothing"
    best = tagged["Perfect"] + tagged["Relevant"]
    for canvas in level["canvas"]:
        if canvas not in UNSCORED and not any(word_of(id) == canvas for id in best):
            yield f"no {canvas} is perfect or asked for"
    for pair in combinations([id for id in best if word_of(id) in PILED], 2):
        places = [content.layouts[id]["placement"] for id in pair]
        asked = word_of(pair[0]) == word_of(pair[1]) and {*pair} <= {*tagged["Relevant"]}
        if places[0] != places[1] and not asked and not free_beside(*places):
            yield f"{' and '.join(pair)} are among the best but take each other off"


def of_surroundings(content, mode, level):
    """Backdrop, innerwear, skin tone, header and wishes."""
    _, _, short = MODES[mode]
    backdrop = next(
        (d for d in content.load("DefaultBGConfig")["datas"] if THEMES[d["themeName"]] == level["type"]), None
    )
    if not backdrop:
        yield f"the theme {level['type']} has no backdrop"
    elif backdrop["bundleName"] not in content.load("AssetPackList")["list_to_stream"]:
        yield f"the backdrop's bundle {backdrop['bundleName']} is not shipped"
    infos = content.load("DefaultInnerWearConfig")["defaultInnerWearInfos"]
    if not any(MODELS[info["model"]] == level["model"] for info in infos):
        yield f"{level['model']} has no innerwear"
    skins = content.load("DefaultSkintoneConfig")[f"skintoneDatas_{short}"]
    skin = next((s["skintone"] for s in skins if s["level"] == level["id"] + 1), "")
    if level["model"] not in [c["modelId"] for c in content.layouts.get(skin, {}).get("coordinatesList", [])]:
        yield f'its skin tone "{skin}" does not fit {level["model"]}'
    headers = content.load(f"EventHeaderConfigs/EventHeadersConfig_{short}")["eventHeaderInfos"]
    number = level["id"] + (mode == "versus")
    sprite = next((h["localEventHeaderSprite"] for h in headers if h["level"] == number), "")
    if not content.has_picture(sprite):
        yield "it has no header picture"
    requests = content.load("CustomerRequestConfigSO")[f"customerRequestData_{short}"]["customerRequestList"]
    keys = next((r["requests"] for r in requests if r["level"] == level["id"]), [])
    prefix = "mp_" if mode == "versus" else ""
    for key in [
        f"{prefix}eventname_{level['id']}",
        f"{prefix}eventdescription_{level['id']}",
        level["type"],
        *keys,
    ]:
        if key not in content.texts:
            yield f"the text {key} is missing"
    if not keys:
        yield "the customer wishes for nothing"


def of_rivals(content, level):
    looks = [look["best"] for look in level["bestScoreType"]]
    if len(looks) < 3:
        yield f"it has {len(looks)} opponents instead of 3"
    is_makeup = level["levelType"].lower() == "makeup"
    make_over = level["makeOverLook"]["best"]
    if is_makeup and "dress" not in map(word_of, make_over):
        yield "its make-over has no dress"
    yield from of_attire(content, level["model"], make_over)
    for look in looks:
        words = [word_of(id) for id in look]
        for canvas in level["canvas"]:
            if canvas not in words and not (is_makeup and canvas == "bg"):  # there nobody stands anywhere
                yield f"a look lacks {canvas}"
        yield from of_attire(content, level["model"], look)


def of_stylist(content, level):
    """Whatever is put on takes off what is in its way, also of the same look."""
    for entry in content.load("AIStylist_Config_Multiplayer")["aiVideoInfos"]:
        if entry["level"] != level["id"]:
            continue
        for look in entry["aiLevelInfos"]:
            for pair in combinations([id for id in look["items"] if word_of(id) in PILED], 2):
                if not free_beside(*(content.layouts[id]["placement"] for id in pair)):
                    yield f'{" and ".join(pair)} of the stylist\'s {look["name"]} take each other off'


def of_party(content, mode, level):
    party = [companion["variations"] for companion in level["bridalPartyCompanions"]]
    if not 1 <= len(party) <= 2:
        yield f"{len(party)} companions come to the finale instead of one or two"
    looks = {
        look["modelName"]: look["attire"] for look in content.load("CompanionLooks")["companionLookList"]
    }
    kinds = " ".join(variations[0].partition("_")[0] for variations in party)
    if kinds not in PARTIES.get(level["model"].partition("_")[0], ()):
        yield f"the finale has no arrangement for {level['model']} with {kinds}"
    loaded = content.bundle_list(mode, level["id"]) or ()
    for model in [model for variations in party for model in variations]:
        if not looks.get(model):
            yield f"the companion {model} has nothing to wear"
            continue
        yield from of_attire(content, PEOPLE.get(model, model), looks[model])
        for id in looks[model]:
            picture = f"{id}{content.pose(id, model)}.png"
            if not any(word_of(id) in name and picture in content.assets(name) for name in loaded):
                yield f"no bundle in its list has {id}, which {model} wears"


def of_attire(content, model, ids):
    for id in ids:
        if "set" in id:
            yield f'{id}: an id of a look must not contain "set"'
        if model not in [
            place["modelId"] for place in content.layouts.get(id, {}).get("coordinatesList", [])
        ]:
            yield f"{id} does not fit {model}"
