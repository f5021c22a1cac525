"""What models wear before the player touches them, what companions wear, and the backdrop of each theme."""
from rows import chance
from vocabulary import MODELS, THEMES

from kit.colour import PALE_SKIN, SKINS


def make(game):
    return {
        "CompanionLooks": {
            "companionLookList": [
                {"themeName": "Modern", "modelName": person, "attire": attire}
                for person, attire in game.attires.items()
            ]
        },
        "DefaultSkintoneConfig": {
            "skintoneDatas_SP": [skin(game, level) for level in game.single_player],
            "skintoneDatas_MP": [{**skin(game, level), "rival": game.rival(level)} for level in game.versus],
        },
        "RingMode/hand_tints": {"tints": {tone.id: hand_tint(tone) for tone in game.wardrobe.of("skintone")}},
        "MakeupSkintoneConfig": {"makeupSkintoneInfos": []},
        "DefaultInnerWearConfig": {
            "defaultInnerWearInfos": [
                {**default(model, number(figure["innerweartop"])), "defaultInnerWearDatas": []}
                for model, figure in game.figures.items()
            ]
        },
        "DefaultGroomConfig": {
            "defaultGroomInfos": [{**default(model, -1), "defaultGroomDatas": []} for model in game.figures]
        },
        "DefaultInnerwearCoordinationConfig": {
            "innerwearDatas_Top": list(innerwear(game, "innerweartop")),
            "innerwearDatas_Bottom": list(innerwear(game, "innerwearbottom")),
        },
        "CompanionCoordinatesConfig": {"companionCoordinatesData": list(companions(game))},
        "DefaultBGConfig": {
            "datas": [
                {
                    "themeName": THEMES.index(theme),
                    "fileName": backdrop,
                    "spriteAtlasName": backdrop_bundle(theme),
                    "bundleName": backdrop_bundle(theme),
                }
                for theme, backdrop in game.backdrops.items()
            ]
        },
    }


def hand_tint(tone):
    """The colour by which the pale hand of the ring's close-up is multiplied to match a skin tone."""
    wanted, pale = (bytes.fromhex(skin["base"][1:]) for skin in (SKINS[tone.row.options()["skin"]], PALE_SKIN))
    return "#" + bytes(min(255, 255 * w // p) for w, p in zip(wanted, pale)).hex()


def innerwear(game, part):
    """The pieces that the figures wear beneath, for when no bundle is loaded yet."""
    for theme in game.themes:
        for model, figure in game.figures.items():
            box = game.pictures[figure[part]]["picture"]
            x, y = game.middle([box[side] for side in "xywh"])
            yield {
                "name": figure[part],
                "theme": THEMES.index(theme["theme"]),
                "model": MODELS.index(model),
                "coordination": {"x": round(x, 4), "y": round(y, 4), "z": 1},
            }


def companions(game):
    """Where a companion stands beside each model: a step to the right and behind."""
    beside, small = {"x": 2.1, "y": 0.15, "z": 0}, {"x": 0.94, "y": 0.94, "z": 1}
    for theme in game.themes:
        for model in game.figures:
            for companion in game.wardrobe.of("companion"):
                yield {
                    "name": companion.id,
                    "theme": THEMES.index(theme["theme"]),
                    "model": MODELS.index(model),
                    "coordination": beside,
                    "scale": small,
                    "coordinationForCompare": beside,
                    "scaleForCompare": small,
                }


def backdrop_bundle(theme):
    return f"{theme.lower()}_default_bg"


def party_bundle(game, person):
    """A companion's clothes come in a bundle of their own, out of sight of the trays. The game looks for an
    item in the
    bundles that bear its canvas's name, so this one bears them all."""
    return f"party_{person}_{'_'.join(game.companions[person]['wears'].split())}"


def number(id):
    """The number of an item, 0 for none."""
    return int(id.rpartition("_")[2] or 0)


def default(model, value):
    return {"model": MODELS.index(model), "rangeValue": {"x": value, "y": value + 1}, "defaultValue": value}


def skin(game, level):
    """The customer's figure, in her own skin tone or one beside it."""
    tones = [tone.id for tone in game.wardrobe.of("skintone", level.model)]
    customer = game.people[game.customer(level)]
    own = tones.index(customer["skintone"])
    near = tones[max(own - 1, 0) : own + 2]
    tone = near[int(chance("skin", level.mode.name, level.id) * len(near))]
    return {"level": level.id + 1, "skintone": tone, "model": level.model, "figure": customer["person"]}
