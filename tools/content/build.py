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
from pathlib import Path

import bundles.build as bundles
import pictures.build as pictures
from game import Game
from rows import ROOT, Fault
from tables import catalogues, items, levels, looks, remote, texts


def write(path, text):
    """Writes a file whole, and only when its content is new."""
    data = text.encode() if isinstance(text, str) else text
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
    out = options.out.resolve()
    art = out / "art"
    for tool, folder in (("art", art), ("sound", out / "resources" / "Sounds")):
        subprocess.run(
            [
                sys.executable,
                ROOT / "tools" / tool / "build.py",
                "--out",
                folder,
                "--jobs",
                str(options.jobs),
            ],
            check=True,
        )
    game = Game(art)
    tables = pictures.build(game, out, options.jobs)
    tables |= bundles.build(game, out, options.jobs)
    for topic in (catalogues, items, levels, looks, texts):
        tables |= topic.make(game)
    tables |= remote.make(tables)
    files = {
        f"{path}.json": json.dumps(content, ensure_ascii=False, separators=(",", ":"))
        for path, content in tables.items()
    }
    files |= {f"Localization/{name}.csv": texts.complete(table) for name, table in texts.tables(game).items()}
    resources = out / "resources"
    for path, text in files.items():
        write(resources / path, text)
    for old in resources.rglob("*"):
        if old.suffix in (".json", ".csv") and str(old.relative_to(resources)) not in files:
            old.unlink()


if __name__ == "__main__":
    try:
        main()
    except Fault as fault:
        sys.exit(f"error: {fault}")
