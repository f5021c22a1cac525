"""Bundles: names that no other canvas could take for its own, checksums, and what the game needs inside."""
import json
from zipfile import BadZipFile, ZipFile
from zlib import crc32

from vocabulary import CATEGORY_OF

from .content import bundle_key, word_of


def check(content):
    packs = content.load("AssetPackList")
    sums = {
        info["Name"]: info["CRC"]
        for info in content.load("BundleInfoJSON/BundleInfoJSON_Android")["assetBundleInfoList"]
    }
    holders = {}
    for id, row in content.rows.items():
        holders.setdefault(bundle_key(row), []).append(id)
    for folder, names in (("bundles", packs["list_to_stream"]), ("downloads", packs["list_to_download"])):
        for name in names:
            place = f"{folder}/{name}"
            path = content.out / folder / name
            if not path.exists():
                yield place, "it was not built"
                continue
            if sums.get(name) != crc32(path.read_bytes()):
                yield place, "its checksum in the list is wrong"
            yield from ((place, fault) for fault in of_bundle(content, name, path, holders.get(name, [])))
    for name, ids in holders.items():
        if name not in packs["list_to_stream"]:
            yield content.item_place(ids[0]), f"the bundle {name} is not shipped"
        word = word_of(ids[0])
        for other in CATEGORY_OF:
            if other in name and other not in word:  # "innerweartop" cannot help to contain "top"
                yield content.item_place(ids[0]), f'the bundle {name} would be taken for one of "{other}"'


def of_bundle(content, name, path, ids):
    try:
        with ZipFile(path) as bundle:
            manifest, files = json.loads(bundle.read("manifest.json")), set(bundle.namelist())
    except (BadZipFile, KeyError, ValueError) as error:
        yield f"it cannot be read: {error}"
        return
    if manifest["name"] != name:
        yield f'it calls itself "{manifest["name"]}"'
    paths = [asset["path"] for asset in manifest["assets"]]
    for asset in manifest["assets"]:
        if asset.get("page", asset.get("file")) not in files:
            yield f"{asset['path']} has no data"
        if asset["path"] != asset["path"].lower():
            yield f"{asset['path']} is not in lower case"
    thumbs = {path.rpartition("/")[2] for path in paths if "thumb" in path}
    pieces = {path.rpartition("/")[2] for path in paths if "thumb" not in path}
    for id in ids:
        word, _, number = id.partition("_")
        behind = content.layouts.get(id, {}).get("backItemImage")
        if f"{word}_thumb_{number}.png" not in thumbs:
            yield f"{id} has no thumbnail"
        if (
            word == "music"
            and f"{id}_play.ogg" not in pieces
            or word == "filters"
            and f"{id}.asset" not in pieces
        ):
            yield f"{id} has no content besides its picture"
        rings = [f"{id}_fullmodel", "default_hand", "ring_closeup_bg"] if word == "ring" else []
        posed = [
            f"{picture}@{pose['name']}"
            for pose in content.poses
            if id in pose["items"]
            for picture in filter(None, (id, behind))
        ]
        for picture in filter(None, (id, behind, *rings, *posed)):
            if f"{picture}.png" not in pieces:
                yield f"the picture {picture} is missing"
