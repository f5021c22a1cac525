"""The templates of the models: the one figure of assets/templates/character/, with each model's own parts."""
import io
from xml.sax.saxutils import quoteattr

from PIL import Image

from bundles.contents import worn
from game import PIXELS_PER_UNIT
from pictures.figure import SHADOW
from tables.items import layouts

PARTS = "skintone", "innerweartop", "innerwearbottom", "shoes", "eyes", "lips", "hair"
# Whoever is seen from close by wears a skin from a bundle. The model's own needs to be no finer than a dress.
COARSER = {"skintone": 2}
SIDES = {"Player": ("MainPlayer", "yes"), "Opponent": ("OpponenttPlayer", "no")}
# A man is also a guest of the finale, who is dressed more simply.
GUEST = (
    '<NonPlayingCharacterModel modelId="{model}" DisplayName={name} body="@Body" eyes="@DefaultEyes" '
    'lips="@DefaultLips" hair="@DefaultHair" shoes="@DefaultShoe" innerwearTop="@UndergarmentTop" '
    'innerwearBottom="@UndergarmentBottom"/>'
)


def files(game):
    """File name -> content: the templates and the pictures that they name."""
    shadow = game.pictures[SHADOW]["picture"]["file"]
    found = {"Figures/shadow.webp": (game.art / shadow).read_bytes()}
    x, y = game.place(SHADOW)
    for person, figure in game.people.items():
        model = figure["model"]
        values = {"model": model}
        for part in PARTS:
            pictures = pictures_of(game, figure[part], person)
            for name, asset in pictures.items():
                found[f"Figures/{name}.webp"] = reduced(asset.source, COARSER.get(part, 1))
            values |= placed(game, model, part, figure[part], pictures)
        for side, (layer, player) in SIDES.items():
            found[f"All_Character/Prefab/{side}/{person}.xml"] = template(
                figure,
                values | {"person": person, "layer": layer, "player": player, "shadow_at": f"{x} {y}"},
            )
        if person == model:
            found[f"All_Character/Prefab/Tool/{model}.xml"] = use("developer/outfit-tool/figure", values)
    return found


def pictures_of(game, id, person):
    """Name -> asset, of an item and of what hangs behind the figure."""
    assets = worn(game, id, game.pose(id, person))
    return {asset.path.rpartition("/")[2].removesuffix(".png"): asset for asset in assets}


def reduced(file, factor):
    """The content of a picture's file, so many times smaller."""
    if factor == 1:
        return file.read_bytes()
    data = io.BytesIO()
    Image.open(file).reduce(factor).save(data, "WEBP", lossless=True, quality=0, method=0)
    return data.getvalue()


def off_middle(asset):
    """How far a picture lies from the middle of the frame that its layout places."""
    left, top, right, bottom = asset.trim
    return (left - right) / 2 / PIXELS_PER_UNIT, (bottom - top) / 2 / PIXELS_PER_UNIT


def placed(game, model, part, id, pictures):
    """The template's values for one part."""
    layout = next(layouts(game, game.wardrobe.pieces[id]))
    place = next(row["cordinate"] for row in layout["coordinatesList"] if row["modelId"] == model)
    front, *behind = pictures
    (x, y), scale = off_middle(pictures[front]), place["z"]
    shown = scale * COARSER.get(part, 1)
    values = {
        part: f"Figures/{front}",
        f"{part}_at": f"{place['x'] + x * scale:.4f} {place['y'] + y * scale:.4f}",
        f"{part}_scale": f"{shown} {shown}",
    }
    if part == "hair" and behind:
        back_x, back_y = off_middle(pictures[behind[0]])
        values |= {"hair_back": f"Figures/{behind[0]}", "hair_back_at": f"{back_x - x:.4f} {back_y - y:.4f}"}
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
