"""Takes the pictures that changed, and writes the tables that name them."""
import json
from concurrent.futures import ProcessPoolExecutor
from hashlib import sha256
from pathlib import Path

from rows import DESIGN, chance, read

from .figure import complete, layers, save

HEADER, AVATAR, CAROUSEL, BACKGROUND = (400, 450), (192, 192), (420, 560), (800, 1420)
GROUNDS = ["#f6c9d4", "#cfe3da", "#f7dfb2", "#cdd6f2", "#e6cfee", "#f3d3bf"]
AVATARS = 24
VERSUS_HEADERS = 100  # headers of versus levels are numbered from here


def header(level):
    """The number of a level's header picture."""
    return level.id + 1 + (VERSUS_HEADERS if level.mode.name == "versus" else 0)


def shots(game):
    """Resource path -> the arguments of the photograph."""
    found = {}
    for level in game.levels:
        look = [id for id in level.look(1, "header") if not id.startswith("bg_")]
        places = level.pieces["bg"]
        look.append(places[int(chance("header", level.mode.name, level.id) * len(places))].id)
        if not {"dress", "top", "jumpsuit", "swim"} & set(level.canvases):
            look += game.clothes(level.model, level.wish)
        found[f"EventHeaders/event_header_{header(level)}"] = (
            layers(game, complete(game, level.model, look)),
            "bust",
            HEADER,
            "#ffffff",
        )
    models = [model for model in game.figures if game.wardrobe.of("hair", model)]
    for number in range(1, AVATARS + 1):
        model = models[number % len(models)]
        face = [game.pick(word, model, f"avatar {number}") for word in ("skintone", "hair", "eyes", "lips")]
        clothes = game.clothes(model, f"avatar {number}")
        found[f"Avatars/avatar_{number}"] = (
            layers(game, face + clothes),
            "face",
            AVATAR,
            GROUNDS[number % len(GROUNDS)],
        )
    for row in read(DESIGN / "portraits.tsv"):
        model, _, wish = row["who"].partition(" ")
        items = complete(game, model, game.outfit(model, wish))
        items += [game.best("bg", row["backdrop"])] if row["backdrop"] else []
        found[row["picture"]] = (
            layers(game, items),
            row["view"],
            (int(row["width"]), int(row["height"])),
            "",
        )
    for row, items in game.catalogues:
        ids = [piece.id for piece in items if piece.category not in ("top", "bottom")]
        dressed = layers(game, complete(game, row["model"], ids))
        found[f"Catalogues/{row['key']}"] = (
            dressed,
            "half",
            CAROUSEL,
            GROUNDS[int(row["id"]) % len(GROUNDS)],
        )
        backdrop = [game.best("bg", f"{row['theme'].lower()} {row['wish']}")]
        found[f"Catalogues/background_{row['id']}"] = (layers(game, backdrop), "full", BACKGROUND, "#ffffff")
    return found


def digest(shot):
    code = (Path(__file__).parent / "figure.py").read_bytes()
    return sha256(
        repr((code, shot, [Path(part[1]).stat().st_mtime_ns for part in shot[0]])).encode()
    ).hexdigest()


def build(game, out, jobs):
    memory = game.art / "portraits.json"
    taken = json.loads(memory.read_text()) if memory.exists() else {}
    wanted = shots(game)
    digests = {path: digest(shot) for path, shot in wanted.items()}
    stale = [
        p for p in wanted if taken.get(p) != digests[p] or not (out / "resources" / f"{p}.webp").exists()
    ]
    if stale:
        with ProcessPoolExecutor(jobs) as pool:
            for job in [pool.submit(save, *wanted[p], out / "resources" / f"{p}.webp") for p in stale]:
                job.result()
        memory.write_text(json.dumps(digests))
        print(f"{len(stale)} of {len(wanted)} portraits taken")
    return tables(game)


def tables(game):
    def headers(levels, mode, first):
        return {
            "levelsInLocal": len(levels),
            "gameMode": mode,
            "eventHeaderInfos": [
                {
                    "level": level.id + first,
                    "name": f"event_header_{header(level)}",
                    "localEventHeaderSprite": f"EventHeaders/event_header_{header(level)}",
                    "isBundleAvailable": True,
                }
                for level in levels
            ],
        }

    return {
        "EventHeader/singleplayer_eventheader": {
            "header_no": [header(level) for level in game.single_player]
        },
        "EventHeader/multiplayer_eventheader": {"header_no": [header(level) for level in game.versus]},
        "EventHeaderConfigs/EventHeadersConfig_SP": headers(game.single_player, 0, 0),
        "EventHeaderConfigs/EventHeadersConfig_MP": headers(game.versus, 1, 1),
        "BotAvatarPicture_Android": {
            "m_assetsObjectsList": [f"Avatars/avatar_{n}" for n in range(1, AVATARS + 1)]
        },
    }
