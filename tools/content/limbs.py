"""The hanging hands and the feet of the figures: pictures that ship once for all skins that share them, and which
shape they take for what is worn."""
import json

from game import Game


def files(game):
    """File name -> content: the pictures, and the table "Limbs" about them."""
    found, names, limbs = {}, {}, {}
    for skin, worn in pictures(game):
        for limb in worn.get("limbs", ()):
            picture = (game.art / limb["file"]).read_bytes()
            name = names.setdefault(picture, f"Limbs/{skin}_{limb['shape']}_{limb['limb']}")
            x, y = Game.middle(tuple(limb[side] for side in "xywh"))
            place = {"x": round(x, 4), "y": round(y, 4), "z": round(1 / limb["scale"], 6)}
            one = {"limb": limb["limb"], "shape": limb["shape"], "sprite": name, "place": place}
            limbs.setdefault(str(one), one | {"skins": []})["skins"].append(skin)
            found[f"{name}.webp"] = picture
    table = {"limbs": list(limbs.values()), "worn": list(shaping(game))}
    return found | {"Limbs.json": json.dumps(table, separators=(",", ":"))}


def shaping(game):
    """The pictures for which a limb takes another shape. What is drawn for a pose may hang on the other arm."""
    for picture, worn in pictures(game):
        if worn.get("holds"):
            limb, shape = worn["holds"]
            yield {"picture": picture, "limb": limb, "shape": shape}


def pictures(game):
    """The names of all pictures that figures wear, in each pose, with their records."""
    for id, record in game.pictures.items():
        yield id, record
        for pose, worn in record.get("poses", {}).items():
            yield f"{id}@{pose}", worn
