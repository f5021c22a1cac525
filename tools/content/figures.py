"""The templates of the models: the one figure of assets/templates/character/, with each model's own parts."""
from xml.sax.saxutils import quoteattr

from bundles.contents import of_piece
from game import PIXELS_PER_UNIT
from tables.items import layouts

PARTS = "skintone", "innerweartop", "innerwearbottom", "shoes", "eyes", "lips", "hair"
SIDES = {"Player": ("MainPlayer", "yes"), "Opponent": ("OpponenttPlayer", "no")}
# A man is also a guest of the finale, who is dressed more simply.
GUEST = (
    '<NonPlayingCharacterModel modelId="{model}" DisplayName={name} body="@Body" eyes="@DefaultEyes" '
    'lips="@DefaultLips" hair="@DefaultHair" shoes="@DefaultShoe" innerwearTop="@UndergarmentTop" '
    'innerwearBottom="@UndergarmentBottom"/>'
)


def files(game):
    """File name -> content: the templates and the pictures that they name."""
    found = {}
    for model, figure in game.figures.items():
        values = {"model": model}
        for part in PARTS:
            pictures = pictures_of(game, figure[part])
            found |= {f"Figures/{name}.webp": asset.source.read_bytes() for name, asset in pictures.items()}
            values |= placed(game, model, part, figure[part], pictures)
        for side, (layer, player) in SIDES.items():
            found[f"All_Character/Prefab/{side}/{model}.xml"] = template(
                figure, values | {"layer": layer, "player": player}
            )
        found[f"All_Character/Prefab/Tool/{model}.xml"] = use("developer/outfit-tool/figure", values)
    return found


def pictures_of(game, id):
    """Name -> asset, of an item and of what hangs behind the figure."""
    assets = {a.path.rpartition("/")[2].removesuffix(".png"): a for a in of_piece(game, game.wardrobe.pieces[id])}
    return {name: assets[name] for name in (id, f"{id}_back") if name in assets}


def off_middle(asset):
    """How far a picture lies from the middle of the frame that its layout places."""
    left, top, right, bottom = asset.trim
    return (left - right) / 2 / PIXELS_PER_UNIT, (bottom - top) / 2 / PIXELS_PER_UNIT


def placed(game, model, part, id, pictures):
    """The template's values for one part."""
    layout = next(layouts(game, game.wardrobe.pieces[id]))
    place = next(row["cordinate"] for row in layout["coordinatesList"] if row["modelId"] == model)
    (x, y), scale = off_middle(pictures[id]), place["z"]
    values = {
        part: f"Figures/{id}",
        f"{part}_at": f"{place['x'] + x * scale:.4f} {place['y'] + y * scale:.4f}",
        f"{part}_scale": f"{scale} {scale}",
    }
    if part == "hair" and layout["backItemImage"]:
        back_x, back_y = off_middle(pictures[layout["backItemImage"]])
        values |= {"hair_back": f"Figures/{id}_back", "hair_back_at": f"{back_x - x:.4f} {back_y - y:.4f}"}
    return values


def template(figure, values):
    name = quoteattr(figure["name"])
    components = [f"<CharacterModel DisplayName={name}/>"]
    if figure["body"] == "man":
        components.append(GUEST.format(model=figure["model"], name=name))
    return use("character/figure", values, "".join(components))


def use(path, values, inside=""):
    attributes = " ".join(f"{key}={quoteattr(value)}" for key, value in values.items())
    return f'<template><use template="{path}" {attributes}>{inside}</use></template>\n'
