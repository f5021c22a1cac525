#!/usr/bin/python3
"""Builds all content of the game: pictures, tables, texts, sounds and bundles.

build.py --out DIR [--jobs N]

DIR/resources/ holds the built-in resources, DIR/bundles/ the bundles; DIR/art/ is only a workshop. What did
not change since the last time is left alone.
"""
import argparse
import json
import os
import subprocess
import sys
import time
from hashlib import sha256
from pathlib import Path

import bundles.build as bundles
import differences.build as differences
import figures
import limbs
import pictures.build as pictures
import timed_modes
import word_connect
from game import Game
from rows import ROOT, Fault
from stylist import film
from stylist.looks import Stylist
from tables import catalogues, design, items, levels, looks, remote, texts

# Tells from what the content was made, and how it was left: while both still hold there is nothing to do.
STAMP = "stamp"


def files_of(folder):
    return sorted(Path(at, name) for at, _, names in os.walk(folder) for name in names)


def sources():
    """Every file that content is made from. An editor's lock is a link to nothing."""
    files = [word_connect.WORD_LIST, *files_of(ROOT / "assets"), *files_of(ROOT / "tools")]
    return [f for f in files if f.suffix != ".pyc" and f.exists()]


def state_of(files):
    """Changes with every byte of them."""
    return sha256(b"".join(os.path.relpath(f, ROOT).encode() + f.read_bytes() for f in files)).hexdigest()


def results(out):
    """Changes when anybody writes or deletes what a build has left. The kit has a build of its own."""
    left = [f for f in files_of(out) if f.name != STAMP and out / "kit" not in f.parents]
    facts = [(str(f.relative_to(out)), f.stat().st_size, f.stat().st_mtime_ns) for f in left]
    return sha256(str(facts).encode()).hexdigest()


def run(tool, folder, jobs):
    """Runs one of the neighbouring tools, which knows by itself what changed, and tells what is wrong."""
    program = ROOT / "tools" / tool / "build.py"
    if subprocess.run([sys.executable, program, "--out", folder, "--jobs", str(jobs)]).returncode:
        sys.exit(1)


def tables_and_texts(game, tables):
    """File name -> content, for all tables: those that came with the pictures and bundles, and the others."""
    for topic in (catalogues, design, items, levels, looks, texts):
        tables |= topic.make(game)
    tables |= remote.make(tables)
    files = {
        f"{path}.json": json.dumps(t, ensure_ascii=False, separators=(",", ":")) for path, t in tables.items()
    }
    return files | {f"Localization/{name}.csv": texts.complete(t) for name, t in texts.tables(game).items()}


def innerwear(game):
    """File name -> picture of what the figures wear beneath."""
    ids = {figure[part] for figure in game.figures.values() for part in ("innerweartop", "innerwearbottom")}
    files = {id: game.art / game.pictures[id]["picture"]["file"] for id in ids}
    return {
        f"DefaultInnerwear/{id.partition('_')[0]}/{id}.webp": file.read_bytes() for id, file in files.items()
    }


def write(path, content):
    """Writes a file whole, and only when its content is new."""
    data = content.encode() if isinstance(content, str) else content
    if path.exists() and path.read_bytes() == data:
        return
    path.parent.mkdir(parents=True, exist_ok=True)
    part = path.with_name(path.name + ".part")
    part.write_bytes(data)
    part.replace(path)


def main():
    arguments = argparse.ArgumentParser(
        description=__doc__, formatter_class=argparse.RawDescriptionHelpFormatter
    )
    arguments.add_argument("--out", type=Path, required=True)
    arguments.add_argument("--jobs", type=int, default=os.cpu_count())
    options = arguments.parse_args()
    out, jobs = options.out.resolve(), options.jobs
    stamp, made_from, began = out / "art" / STAMP, state_of(sources()), time.time()
    if stamp.exists() and stamp.read_text() == made_from + results(out):
        return
    resources = out / "resources"
    run("art", out / "art", jobs)
    run("sound", resources / "Sounds", jobs)
    game = Game(out / "art")
    sets, stylist = timed_modes.Sets(game), Stylist(game)
    tables = pictures.build(game, out, jobs, sets.photos() | stylist.photos())
    tables |= bundles.build(game, out, jobs, sets.bundles() | stylist.bundles())
    tables |= sets.tables() | stylist.tables()
    film.build(stylist.films(), game, out, jobs)
    tables |= differences.build(game, out, jobs, write)
    files = tables_and_texts(game, tables) | innerwear(game) | figures.files(game) | limbs.files(game)
    files |= word_connect.files()
    for path, content in files.items():
        write(resources / path, content)
    for old in resources.rglob("*"):
        if old.suffix in (".json", ".csv") and str(old.relative_to(resources)) not in files:
            old.unlink()
    # What was edited meanwhile may have gone into some of it, even if the edit was undone.
    if all(max(f.stat().st_mtime, f.stat().st_ctime) < began for f in sources()):
        write(stamp, made_from + results(out))


if __name__ == "__main__":
    try:
        main()
    except Fault as fault:
        sys.exit(f"error: {fault}")
    except KeyboardInterrupt:
        sys.exit(130)
