"""The hanging hands of the figures: pictures that ship once for all skins that share them, and what is held how."""
import json

from game import Game


def files(game):
    """File name -> content: the pictures, and the table "Hands" about them."""
    found, names, hands = {}, {}, []
    for skin, worn in pictures(game):
        for hand in worn.get("hands", ()):
            picture = (game.art / hand["file"]).read_bytes()
            name = names.setdefault(picture, f"Hands/{skin}_{hand['hold']}_{hand['side']}")
            x, y = Game.middle(tuple(hand[side] for side in "xywh"))
            hands.append({
                "skin": skin, "side": hand["side"], "hold": hand["hold"], "sprite": name,
                "place": {"x": round(x, 4), "y": round(y, 4), "z": round(1 / hand["scale"], 6)},
            })
            found[f"{name}.webp"] = picture
    table = {"hands": hands, "held": list(held(game))}
    return found | {"Hands.json": json.dumps(table, separators=(",", ":"))}


def held(game):
    """The pictures of what a hand closes around. What is drawn for a pose may hang on the other arm."""
    for picture, worn in pictures(game):
        if worn.get("holds"):
            side, hold = worn["holds"]
            yield {"picture": picture, "side": side, "hold": hold}


def pictures(game):
    """The names of all pictures that figures wear, in each pose, with their records."""
    for id, record in game.pictures.items():
        yield id, record
        for pose, worn in record.get("poses", {}).items():
            yield f"{id}@{pose}", worn
