"""The hanging hands of the figures: pictures that ship once for all skins that share them, and what is held how."""
import json

from game import Game


def files(game):
    """File name -> content: the pictures, and the table "Hands" about them."""
    found, names, hands = {}, {}, []
    for skin, record in game.pictures.items():
        for hand in record.get("hands", ()):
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
    for id, record in game.pictures.items():
        for pose, worn in {"": record, **record.get("poses", {})}.items():
            if worn.get("holds"):
                side, hold = worn["holds"]
                yield {"picture": f"{id}@{pose}" if pose else id, "side": side, "hold": hold}
