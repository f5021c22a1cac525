"""Takes the pictures that changed, and writes the tables that name them."""
import json
from hashlib import sha256
from pathlib import Path

import extras
from rows import DESIGN, chance, read
from tables import catalogues, looks
from words import words_of

from .figure import Photo, SoftPlace, complete, layers
from .masks import masks, table as mask_table
from .record import Record

from kit.bodies import BODIES, SLIM  # the artists' folder is on the path once "rows" is read
from kit.workers import workers

HEADER, AVATAR = (880, 540), (192, 192)
TILE, CAROUSEL, BACKGROUND = (480, 640), (1000, 600), (2000, 1420)  # of catalogues
GROUNDS = ["#f6c9d4", "#cfe3da", "#f7dfb2", "#cdd6f2", "#e6cfee", "#f3d3bf"]
FACE, MOODS = (256, 256), {"happy": "#ffc2d6", "smile": "#ffe3a3", "sad": "#c4b4db"}  # of companions
AVATARS = 25
VERSUS_HEADERS = 100  # headers of versus levels are numbered from here


def header(level):
    """The number of a level's header picture."""
    return level.id + 1 + (VERSUS_HEADERS if level.mode.name == "versus" else 0)


def lifted(game, place):
    """Behind a head there would be nothing but sky."""
    return tuple((order, file, x, y - 380, *rest) for order, file, x, y, *rest in layers(game, [place]))


def on_card(game, item):
    return ((0, str(game.art / game.pictures[item]["thumb"]), 0, 0, *extras.CARD),)


def herself(game, person, items):
    """The items on somebody with a face and hair of her own."""
    worn = {id.partition("_")[0] for id in items}
    own = [game.people[person][part] for part in ("skintone", "hair", "eyes", "lips")]
    return complete(game, game.people[person]["model"], items + [id for id in own if id.partition("_")[0] not in worn])


def by_her_hand(game, person, painted):
    """Moved sideways, so that the hand that somebody takes is where the slim body has it."""
    way = SLIM["handL"][1] - BODIES[game.people[person]["body"]]["handL"][1]
    return tuple((order, file, x + way, *rest) for order, file, x, *rest in painted)


def header_photo(game, level, person, skin):
    """The customer as she comes in: with her own face and hair, in everyday clothes that do not answer what she asks
    for, and where her story takes place."""
    needs = level.customer.needs
    asked = level.customer.wishes.union(*(word for need in needs for word in need.words))

    def any_of(rows, fault):
        """Any of those with the least fault."""
        return min(rows, key=lambda r: (fault(r), chance("everyday", level.mode.name, level.id, r.id))).id

    clothes = any_of([r for r in game.everyday if level.model in r.models], lambda r: len(words_of(r) & asked))
    places = [p.row for p in game.wardrobe.of("bg", level.model) if level.customer.place.share(p) == 1]
    place = any_of(places, lambda r: level.place.partition("/")[0] not in r.name.lower())
    dressed = layers(game, herself(game, person, [clothes, skin]), person=person)
    return Photo(lifted(game, place) + dressed, "header", HEADER, "#ffffff")


def moved(shown, scale, left, top):
    """Layers at another size and place."""
    return tuple(
        (order, file, left + x * scale, top + y * scale, width * scale, height * scale)
        for order, file, x, y, width, height in shown
    )


def of_catalogue(game, row):
    """Its tile with the first look, its carousel picture with all three, and its background."""
    first, *others = catalogues.looks(row)

    def figure(look):
        kept = [id for id in first if id.partition("_")[0] in ("hair", "shoes")]
        worn = {id.partition("_")[0]: id for id in kept + look if not id.startswith("bg_")}
        return layers(game, complete(game, row["model"], [*worn.values(), catalogues.SKIN_OF[row["model"]]]))

    place = layers(game, [row["place"]])
    group = moved(place, 1, 0, -430)
    for look, left in zip(others, (-15, 455)):
        group += moved(figure(look), 0.45, left, 40)
    group += moved(figure(first), 0.5, 200, 26)
    return {
        f"Catalogues/{catalogues.bundle(row)}": Photo(
            moved(place, 1, 0, -200) + moved(figure(first), 1, 0, 50), "person", TILE, "#ffffff"
        ),
        f"Catalogues/carousel_img_{row['key']}": Photo(group, "header", CAROUSEL, "#ffffff"),
        f"Catalogues/background_{row['id']}": Photo(place, "place", BACKGROUND, "#ffffff"),
    }


def portraits(game):
    """Resource path -> photo or drawing."""
    found = {}
    for level in game.levels:
        customer = looks.skin(game, level)
        found[f"EventHeaders/event_header_{header(level)}"] = header_photo(
            game, level, customer["figure"], customer["skintone"]
        )
    people = read(DESIGN / "portraits.tsv")
    player = next(row["who"] for row in people if row["picture"] == "Portraits/default_profile")
    # The opponents have women's names, and hair that neither another one nor the player has.
    hair = {word for word in player.split() if word.startswith("hair_")}
    models = [m for m in game.figures if game.wardrobe.of("hair", m) and not m.startswith(("grm", "gms"))]
    for number in range(1, AVATARS + 1):
        model, seed = models[number % len(models)], f"avatar {number}"
        face = [game.pick(word, model, seed, taken=hair) for word in ("skintone", "hair", "eyes", "lips")]
        hair.add(face[1])
        dressed = layers(game, face + game.clothes(model, seed))
        found[f"Avatars/avatar_{number}"] = Photo(dressed, "face", AVATAR, GROUNDS[number % len(GROUNDS)])
    for person, attire in game.attires.items():
        dressed = layers(game, herself(game, person, attire), person=person)
        for mood, ground in MOODS.items():
            found[f"Faces/{person}_round_{mood}"] = Photo(dressed, "face", FACE, ground)
    for row in people:
        model, _, wish = row["who"].partition(" ")
        # Chosen by hand, or what the wardrobe has for a wish.
        chosen = [word for word in wish.split() if word in game.pictures]
        items = complete(game, model, chosen or game.outfit(model, wish)) if model in game.figures else []
        items += [game.best("bg", row["backdrop"])] if row["backdrop"] else []
        # Without a person it is the item's card: only that shows what an arm would hide.
        shown = layers(game, items) if model != "card" else on_card(game, chosen[0])
        found[row["picture"]] = Photo(shown, row["view"], (int(row["width"]), int(row["height"])))
    for row, _ in game.catalogues:
        found |= of_catalogue(game, row)
    for place in game.wardrobe.of("bg"):
        found[f"Places/{place.id}"] = SoftPlace(str(game.art / game.pictures[place.id]["picture"]["file"]))
    return found | {f"Masks/{name}": mask for name, mask in masks(game).items()}


def of_extras(game):
    """Path in the workshop -> the pictures of filters, records and companions."""
    tables, found = extras.tables(), {}
    bride = complete(game, "brd_a", game.outfit("brd_a", "ivory lace flower")) + [game.best("bg", "view_garden")]
    for part, size in (("", None), ("thumb_", extras.CARD)):
        for row in tables["filters"]:  # all show the same bride
            photo = Photo(
                layers(game, bride), "bust", size or extras.PLACES["filters"][2:], "#ffffff", row["values"]
            )
            found[f"extras/filters_{part}{row['number']}"] = photo
        for row in tables["music"]:
            found[f"extras/music_{part}{row['number']}"] = Record(
                row["colour"], size or extras.PLACES["music"][2:]
            )
    for row in tables["companion"]:
        person, _, wish = row["who"].partition(" ")
        dressed = herself(game, person, game.outfit(person, wish))
        beneath = [id for id in dressed if id.partition("_")[0] in ("skintone", "hair", "eyes", "lips")]
        beneath += [game.people[person][part] for part in ("innerweartop", "innerwearbottom")]
        number = row["number"]
        for name, worn, taken in (
            (f"companion_{number}", dressed, ""),
            (f"companion_{number}_hand", dressed, "L"),
            (f"companion_{number}_ug", beneath, ""),
        ):
            painted = layers(game, worn, taken, person)
            found[f"extras/{name}"] = Photo(
                by_her_hand(game, person, painted) if taken else painted, "person", extras.PLACES["companion"][2:]
            )
        found[f"extras/companion_thumb_{number}"] = Photo(layers(game, dressed, person=person), "half", extras.CARD)
    return found


def digest(picture, out):
    """The same wherever the content's folder lies, so that a copy of it needs no new pictures."""
    code = b"".join(
        file.read_bytes() for file in sorted(Path(__file__).parent.glob("*.py")) if file.stem != "build"
    )
    times = [Path(file).stat().st_mtime_ns for file in picture.files()]
    return sha256(repr((code, picture, times)).replace(str(out), "").encode()).hexdigest()


def save(picture, path):
    picture.save(path)


def build(game, out, jobs, for_bundles):
    """For bundles: more pictures, by their paths in the workshop."""
    memory = game.art / "portraits.json"
    taken = json.loads(memory.read_text()) if memory.exists() else {}
    wanted = {out / "resources" / f"{path}.webp": picture for path, picture in portraits(game).items()}
    wanted |= {game.art / f"{path}.webp": picture for path, picture in (of_extras(game) | for_bundles).items()}
    names = {path: str(path.relative_to(out)) for path in wanted}
    digests = {names[path]: digest(picture, out) for path, picture in wanted.items()}
    stale = [path for path, name in names.items() if taken.get(name) != digests[name] or not path.exists()]
    # What nobody wants any more would hide, on this machine only, that something still asks for it.
    for old in taken.keys() - digests.keys():
        (out / old).unlink(missing_ok=True)
    if stale:
        with workers(jobs) as pool:
            # Neighbours show the same place, which is then read once.
            stale.sort(key=lambda path: wanted[path].files())
            for _ in pool.map(save, [wanted[path] for path in stale], stale, chunksize=6):
                pass
        print(f"{len(stale)} of {len(wanted)} portraits taken")
    if taken != digests:
        memory.write_text(json.dumps(digests))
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
        "MaskConfiguration": mask_table(game),
        "BotAvatarPicture_Android": {
            "m_assetsObjectsList": [f"Avatars/avatar_{n}" for n in range(1, AVATARS + 1)]
        },
    }
