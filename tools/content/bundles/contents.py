"""Says which bundles there are and what each holds."""
import json

import extras
from tables.catalogues import BACKGROUNDS, bundle, skins
from tables.looks import backdrop_bundle, party_bundle

from .pack import Asset

ENCORES = ["dress", "shoes", "jewellery"]
# What surrounds a ring while it is looked at from close by: name -> the drawing.
CLOSE_UP = {"default_hand": "closeup_1", "ring_closeup_bg": "closeup_2"}
CANVAS = (0, 0, 800, 1420)


def of_extras(game, resources):
    """What records play, filters do, and companions wear beneath or look like hand in hand: bundle -> assets."""
    found = {}
    for row in extras.tables()["music"]:
        piece = game.wardrobe.pieces[f"music_{row['number']}"]
        clip = Asset(f"music/{piece.id}_play.ogg", resources / "Sounds" / f"{row['tune']}.ogg")
        found.setdefault(piece.bundle, []).append(clip)
    for row in extras.tables()["companion"]:
        piece = game.wardrobe.pieces[f"companion_{row['number']}"]
        for more in (f"{piece.id}_ug", f"{piece.id}_hand"):
            found.setdefault(piece.bundle, []).append(
                Asset(f"companion/{more}.png", game.art / "extras" / f"{more}.webp")
            )
    for row in extras.tables()["filters"]:
        piece = game.wardrobe.pieces[f"filters_{row['number']}"]
        data = json.dumps(extras.filter_asset(row)).encode()
        found.setdefault(piece.bundle, []).append(Asset(f"filters/{piece.id}.asset", data))
    return found


def of_wardrobe(game):
    found = {
        name: [asset for piece in pieces for asset in of_piece(game, piece)]
        for name, pieces in game.wardrobe.bundles.items()
    }
    for name, pieces in game.wardrobe.bundles.items():
        if pieces[0].category == "ring":
            found[name] += close_up(game)
    return found


def worn(game, id, pose="", is_guest=False):
    """An item's picture and what lies behind the figure. What was drawn for a pose has the pose in its name. A guest
    of the finale is never seen from close by, so her skin and her long veil are no finer than her dress."""
    record, frame = game.worn(id, pose), game.frame(id)
    for part, ending in (("picture", ""), ("back", "_back")):
        if record[part]:
            reduced = 2 if is_guest and record[part]["scale"] == 2 else 1
            scale = record[part]["scale"] // reduced
            yield Asset(
                f"{id.rpartition('_')[0]}/{id}{ending}{pose and '@'}{pose}.png",
                game.art / record[part]["file"],
                margins(frame, record[part], scale),
                scale / record["picture"]["scale"],
                reduced,
            )


def of_piece(game, piece):
    """An item's pictures in all poses, and its card in the tray."""
    record = game.pictures[piece.id]
    for pose in ("", *record.get("poses", {})):
        yield from worn(game, piece.id, pose)
    if record["worn"]:
        yield Asset(f"{piece.category}/{piece.id}_fullmodel.png", game.art / record["worn"]["file"])
    yield Asset(
        f"{piece.category}_thumb/{piece.category}_thumb_{piece.row.number}.png", game.art / record["thumb"]
    )


def close_up(game):
    """The hand and the background that every bundle of rings brings along."""
    for name, id in CLOSE_UP.items():
        box = game.pictures[id]["picture"]
        frame = CANVAS if name == "default_hand" else game.frame(id)  # a place is larger than the canvas
        yield Asset(f"ring/{name}.png", game.art / box["file"], margins(frame, box, box["scale"]))


def margins(frame, box, scale):
    """What a picture lacks of the frame that it shares, in its own pixels: left, top, right, bottom."""
    left, top, width, height = frame
    lacking = (
        box["x"] - left,
        box["y"] - top,
        left + width - box["x"] - box["w"],
        top + height - box["y"] - box["h"],
    )
    return tuple(units * scale for units in lacking)


def of_backdrops(game):
    """The background that a level shows at once, a bundle for each theme."""
    return {
        backdrop_bundle(theme): [Asset(f"bg/{id}.png", game.art / game.pictures[id]["picture"]["file"])]
        for theme, id in game.backdrops.items()
    }


def of_parties(game):
    """What the companions of the finale wear."""
    return {
        party_bundle(game, person): [
            asset
            for id in attire
            for asset in worn(game, id, game.pose(id, person), is_guest=True)
        ]
        for person, attire in game.attires.items()
    }


def of_catalogues(game, resources):
    """Each catalogue's items, the models' skins, and one bundle with the pictures of all."""
    found = {
        bundle(row): [asset for piece in items for asset in of_piece(game, piece)]
        for row, items in game.catalogues
    }
    for piece, _ in skins(game):
        found.setdefault(piece.bundle, []).extend(of_piece(game, piece))
    found[BACKGROUNDS] = [
        asset
        for row, _ in game.catalogues
        for asset in (
            Asset(f"pictures/bg_{row['id']}.png", resources / "Catalogues" / f"background_{row['id']}.webp"),
            Asset(
                f"pictures/carousel_img_{row['key']}.png",
                resources / "Catalogues" / f"carousel_img_{row['key']}.webp",
            ),
        )
    ]
    return found


def encores(game):
    """Bundles that are left to download: the dearest pieces of a few canvases once more.
    No level needs them."""
    return {
        f"encore_{word}": [
            asset
            for piece in sorted(game.wardrobe.of(word), key=lambda p: (-p.cost, p.id))[:4]
            for asset in of_piece(game, piece)
        ]
        for word in ENCORES
    }


def shipped(game, resources):
    wardrobe = of_wardrobe(game)
    for name, assets in of_extras(game, resources).items():
        wardrobe[name] += assets
    return wardrobe | of_backdrops(game) | of_parties(game) | of_catalogues(game, resources)
