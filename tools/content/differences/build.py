"""Makes the levels, their bundles, the manifest and the table that the game reads."""
import json
import random
from functools import partial
from hashlib import md5, sha256
from pathlib import Path
from tempfile import TemporaryDirectory

from bundles.pack import Asset, pack
from rows import ROOT, Fault

from .choice import choose, paint
from .scene import SIZE, stage

from kit.workers import workers  # the artists' folder is on the path once "rows" is read

LEVELS, SHIPPED = 50, 40
FIRST_AREA, LAST_AREA = 4500, 500  # of a difference, in pixels: they grow subtler
COINS_A_FIND = 25
SOUNDS = ["star", "tick", "swish", "beep", "coin", "high_score", "lose"]  # in the order of SFXType


def server_folder(out):
    """As the game's address has it, below what a server would serve."""
    settings = json.loads((ROOT / "assets/resources/LevelBundleSettings.json").read_text())
    return out / "server" / settings["remoteBaseURL"].format(settings["version"], "android", "live").split("/", 3)[3]


def make(game, folder, number):
    """Packs a level and gives its row of the table."""
    name, backdrop, things = stage(game, number)
    count = 5 + 6 * (number - 1) // LEVELS
    area = FIRST_AREA * (LAST_AREA / FIRST_AREA) ** ((number - 1) / (LEVELS - 1))
    differences = choose(backdrop, things, number, count, area)
    if len(differences) < count:
        raise Fault(f"spot the difference: level {number} has room for only {len(differences)} differences")

    chance, looks = random.Random(number), {side: [thing.parts for thing in things] for side in "ab"}
    for difference in differences:
        looks[chance.choice("ab")][difference.thing] = difference.parts
    bundle = f"std_level_{number}"
    with TemporaryDirectory() as scratch:
        for side in "ab":
            paint(backdrop, looks[side]).save(f"{scratch}/{side}.webp", quality=88, method=2)
        pack(bundle, [Asset(f"level_{number}_{side}.png", Path(scratch, f"{side}.webp")) for side in "ab"], folder / bundle)
    return {
        "level": number,
        "levelName": name,
        "assetBundleName": bundle,
        "imageAName": f"level_{number}_a",
        "imageBName": f"level_{number}_b",
        "spotInfos": [
            {
                "position": {"x": round((one.x - SIZE[0] / 2) / 100, 2), "y": round((SIZE[1] / 2 - one.y) / 100, 2)},
                "scale": dict.fromkeys("xy", round(one.radius / 50, 2)),
            }
            for one in differences
        ],
    }


def levels(game, folder, jobs):
    """Made anew when the drawings or this tool have changed."""
    sources = [*sorted(Path(__file__).parent.glob("*.py")), game.art / "items.json"]
    digest = sha256(b"".join(file.read_bytes() for file in sources)).hexdigest()
    memory = folder / "levels.json"
    made = json.loads(memory.read_text()) if memory.exists() else {"digest": ""}
    if made["digest"] == digest and all((folder / row["assetBundleName"]).exists() for row in made["levels"]):
        return made["levels"]
    folder.mkdir(parents=True, exist_ok=True)
    with workers(jobs) as pool:
        made = list(pool.map(partial(make, game, folder), range(1, LEVELS + 1), chunksize=-(-LEVELS // jobs)))
    memory.write_text(json.dumps({"digest": digest, "levels": made}))
    print(f"{LEVELS} levels of spot the difference made")
    return made


def build(game, out, jobs, write):
    """Writes the bundles and their manifest, and gives the table."""
    workshop = game.art / "differences"
    made, entries = levels(game, workshop, jobs), []
    for level in made:
        name, is_local = level["assetBundleName"], level["level"] <= SHIPPED
        data = (workshop / name).read_bytes()
        write(server_folder(out) / name, data)
        if is_local:
            write(out / "STD_Levels/android" / name, data)
        entry = {"id": level["level"], "bundleName": name, "hash": md5(data).hexdigest(), "size": len(data)}
        entries.append(entry | {"version": 1, "isLocal": is_local})
    write(out / "std_levels_manifest_android.json", json.dumps({"version": 1, "levels": entries}))
    return {
        "SpotTheDifference_LevelsConfig": {
            "levelInfo": {"maxLives": 3, "extraLivesOnRv": 1, "totalFreeHint": 1, "levels": made},
            "rewards": {"currencyType": 0, "amount": COINS_A_FIND},
            "sfxs": [{"type": type, "audioClip": f"Sounds/{sound}"} for type, sound in enumerate(SOUNDS, 1)],
        }
    }
