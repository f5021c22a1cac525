"""Packs the bundles that changed, and writes the lists that tell the game about them."""
import json
from hashlib import sha256
from pathlib import Path
from zlib import crc32

from .contents import encores, shipped
from .pack import pack

from kit.workers import workers  # the artists' folder is on the path once "rows" is read

HERE = Path(__file__).parent


def digest(assets, code, out):
    """Changes when an asset's place, trim or content does. Files are replaced whole, so their time tells."""
    facts = [(a.path, a.trim, a.density, a.reduced, state(a.source)) for a in assets]
    return sha256(repr((code, facts)).replace(str(out), "").encode()).hexdigest()


def state(source):
    if isinstance(source, bytes):
        return source
    return str(source), source.stat().st_mtime_ns, source.stat().st_size


def build(game, out, jobs, unlisted):
    """Brings the folders of bundles up to date and returns the tables about them. Unlisted ones, by their
    paths, are packed too, but found by other ways: those of the timed modes and of the stylist."""
    code = sha256(b"".join((HERE / file).read_bytes() for file in ("atlas.py", "pack.py"))).hexdigest()
    memory = game.art / "packed.json"
    packed = json.loads(memory.read_text()) if memory.exists() else {}
    shops = {"bundles": shipped(game, out / "resources"), "downloads": encores(game)}
    wanted = {out / folder / name: assets for folder, shop in shops.items() for name, assets in shop.items()}
    listed = sorted(wanted)
    wanted |= {out / path: assets for path, assets in unlisted.items()}
    names = {path: str(path.relative_to(out)) for path in wanted}
    fresh, stale = {}, {}
    for path, assets in wanted.items():
        now, old = digest(assets, code, out), packed.get(names[path])
        # The notes may lie beside bundles of another build: those are packed again.
        is_whole = old and path.exists() and crc32(path.read_bytes()) == old["crc"]
        if is_whole and old["digest"] == now:
            fresh[names[path]] = old
        else:
            stale[path] = now
    for folder in {path.parent for path in wanted}:
        folder.mkdir(parents=True, exist_ok=True)
        for file in folder.iterdir():
            if file not in wanted:
                file.unlink()
    if stale:
        with workers(jobs) as pool:
            sums = pool.map(pack, [p.name for p in stale], [wanted[p] for p in stale], stale)
            for path, checksum in zip(stale, sums):
                fresh[names[path]] = {"digest": stale[path], "crc": checksum}
        memory.write_text(json.dumps(fresh))
        print(f"{len(stale)} of {len(wanted)} bundles packed")
    streamed, downloaded = sorted(shops["bundles"]), sorted(shops["downloads"])
    return {
        "AssetPackList": {
            "AssetPath": "AssetPackList",
            "list_to_stream": streamed,
            "list_to_download": downloaded,
            "list_to_update": [],
        },
        "BundleInfoJSON/BundleInfoJSON_Android": {
            "assetBundleInfoList": [
                {"Name": path.name, "CRC": fresh[names[path]]["crc"], "Version": "1"} for path in listed
            ]
        },
    }
