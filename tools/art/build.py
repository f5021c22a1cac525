#!/usr/bin/env python3
"""Builds the wardrobe's pictures from its tables.

build.py --out DIR [--jobs N] [ids...]

Only items whose row or drawing code changed are drawn again. DIR/items.json lists all of them for the game.
"""
import argparse
import ast
import hashlib
import json
import os
import re
import sys
import time
from concurrent.futures import as_completed
from functools import lru_cache
from pathlib import Path
from shutil import rmtree
from tempfile import TemporaryDirectory

from kit.bake import bake
from kit.cards import with_sitter
from kit.maker import MAKERS, load
from kit.rows import read_items
from kit.workers import workers

HERE = Path(__file__).resolve().parent
PARTS = "pictures", "thumbs"
DESK = "desk-"
# What cards.py needs only for the items that it shows on the sitter.
SITTER = "draw/sitter.py", "draw/hats.py"


@lru_cache(maxsize=None)
def sources(module, without=()):
    """The source files that a module is made of: its own and those of all that it imports from here."""
    if module in without:
        return frozenset()
    text, found = (HERE / module).read_text(), {module}
    for package, name in re.findall(r"^from (kit|draw)\.(\w+) import", text, re.M):
        found |= sources(f"{package}/{name}.py", without)
    return frozenset(found)


def shape(node):
    """A syntax tree as plain lists, the same in every version of Python: newer ones add fields that are empty."""
    if isinstance(node, ast.AST):
        parts = [(name, part) for name, part in ast.iter_fields(node) if part is not None and part != []]
        return [type(node).__name__, *((name, shape(part)) for name, part in parts)]
    return [shape(part) for part in node] if isinstance(node, list) else repr(node)


@lru_cache(maxsize=None)
def code_digest(module, on_sitter):
    """Changes with the code of a module, not with its layout or comments."""
    files = sorted(sources(module) | sources("kit/bake.py", () if on_sitter else SITTER))
    code = str([shape(ast.parse((HERE / f).read_text())) for f in files])
    return hashlib.sha256(code.encode()).hexdigest()


def digest(item):
    module = MAKERS[item.maker].__module__.replace(".", "/") + ".py"
    drawn = item, item.bodies, code_digest(module, bool(with_sitter(item)))
    return hashlib.sha256(str(drawn).encode()).hexdigest()


def write_json(path, data):
    """Writes a file whole or not at all."""
    part = path.with_suffix(".part")
    part.write_text(json.dumps(data, indent=1))
    part.replace(path)


def files_of(record):
    drawn = [picture for of in (record, *record["poses"].values())
             for picture in (of["picture"], of["back"], of["worn"], *of.get("limbs", ()))]
    return {picture["file"] for picture in drawn if picture} | {record["thumb"]}


def is_drawn(entry, digest, folder):
    """Whether an item's pictures are there as its row and code draw them now."""
    return bool(entry) and entry["digest"] == digest and all((folder / f).exists() for f in files_of(entry["record"]))


def bake_whole(item, folder):
    """Bakes an item beside its place, so that an end in the middle leaves no half of a picture."""
    with TemporaryDirectory(prefix=DESK, dir=folder) as name:
        desk = Path(name)
        for part in PARTS:
            (desk / part).mkdir()
        record = bake(item, desk)
        for file in desk.glob("*/*"):
            file.replace(folder / file.relative_to(desk))
    return record


def build(items, folder, jobs, wanted=()):
    """Draws what changed and returns the number of items that could not be drawn."""
    for left in folder.glob(DESK + "*"):  # whoever ends a build ends its workers at once
        rmtree(left)
    for part in PARTS:
        (folder / part).mkdir(parents=True, exist_ok=True)
    memory = folder / "built.json"
    built = json.loads(memory.read_text()) if memory.exists() else {}
    digests = {i.id: digest(i) for i in items}
    stale = [
        i for i in items
        if not is_drawn(built.get(i.id), digests[i.id], folder) and (not wanted or i.id in wanted)
    ]
    began, failed = time.time(), 0
    with workers(jobs) as pool:
        running = {pool.submit(bake_whole, item, folder): item for item in stale}
        try:
            for count, job in enumerate(as_completed(running), 1):
                item = running[job]
                if job.exception():
                    failed += 1
                    print(f"{item.id}: {type(job.exception()).__name__}: {job.exception()}", file=sys.stderr)
                else:
                    built[item.id] = dict(digest=digests[item.id], record=job.result())
                if count % 25 == 0:
                    write_json(memory, built)  # a build that is killed loses little,
        finally:
            write_json(memory, built)  # and one that is interrupted nothing
    built = {i.id: built[i.id] for i in items if i.id in built}
    records = [entry["record"] for entry in built.values()]
    write_json(memory, built)
    write_json(folder / "items.json", records)
    kept = {file for record in records for file in files_of(record)}
    for file in (*folder.glob("pictures/*"), *folder.glob("thumbs/*")):
        if str(file.relative_to(folder)) not in kept:
            file.unlink()
    print(f"{len(stale) - failed} of {len(items)} items drawn in {time.time() - began:.1f} s")
    return failed


def main():
    options = argparse.ArgumentParser(description=__doc__.splitlines()[0])
    options.add_argument("--out", type=Path, required=True, help="folder of the pictures")
    options.add_argument("--jobs", type=int, default=os.cpu_count())
    options.add_argument("ids", nargs="*", help="items to draw; all when none is named")
    given = options.parse_args()
    load()
    items = read_items()
    unknown = {i.maker for i in items} - set(MAKERS) | set(given.ids) - {i.id for i in items}
    if unknown:
        sys.exit(f"unknown makers or items: {', '.join(sorted(unknown))}")
    sys.exit(1 if build(items, given.out, given.jobs, given.ids) else 0)


if __name__ == "__main__":
    try:
        main()
    except ValueError as fault:
        sys.exit(f"error: {fault}")
    except KeyboardInterrupt:
        sys.exit(130)
