#!/usr/bin/python3
"""Draws the pictures of the interface: build.py --out DIR

The folder receives <name>.webp, icons/<name>.webp and kit.json, which lists each picture with its size and slices.
"""
import argparse
import io
import json
import os
import shutil
import subprocess
from concurrent.futures import ThreadPoolExecutor
from pathlib import Path

from PIL import Image

import icons
from pictures import (
    buttons, games, gifts, hand, levels, mentor, panels, promotions, results, rewards, shapes, tape
)

TOPICS = (
    buttons, shapes, panels, tape, rewards, results, mentor, hand, levels, gifts, games, promotions, icons
)


APPLICATION = "mentor-happy"  # desktops show it too, and know nothing but PNG


def draw(picture, out):
    size = f'width="{picture.width}" height="{picture.height}" viewBox="0 0 {picture.width} {picture.height}"'
    svg = f'<svg xmlns="http://www.w3.org/2000/svg" {size}>{picture.content}</svg>'
    drawn = subprocess.run(["rsvg-convert"], input=svg.encode(), stdout=subprocess.PIPE, check=True).stdout
    if picture.name == APPLICATION:
        (out / f"{picture.name}.png").write_bytes(drawn)
    else:  # a third as large, and read several times as quickly
        Image.open(io.BytesIO(drawn)).save(out / f"{picture.name}.webp", lossless=True, quality=60, method=4)


def main():
    arguments = argparse.ArgumentParser(description=__doc__.splitlines()[0])
    arguments.add_argument("--out", type=Path, required=True)
    out = arguments.parse_args().out
    pictures = [picture for topic in TOPICS for picture in topic.PICTURES]
    shutil.rmtree(out, ignore_errors=True)
    for folder in {(out / picture.name).parent for picture in pictures}:
        folder.mkdir(parents=True, exist_ok=True)
    with ThreadPoolExecutor(os.cpu_count()) as pool:
        list(pool.map(draw, pictures, [out] * len(pictures)))
    # Written last: the build takes it as the sign that all pictures are there.
    lines = [
        f"  {json.dumps(p.name)}: "
        + json.dumps(dict(width=p.width, height=p.height, slices=p.slices or "0 0 0 0"), separators=(",", ":"))
        for p in pictures
    ]
    (out / "kit.json").write_text("{\n" + ",\n".join(lines) + "\n}\n")


if __name__ == "__main__":
    main()
