"""Fails when a picture of the second folder is not the one of that name in the first.

A few pixels may differ: some pages show the time that is left."""
import pathlib
import sys

from PIL import Image, ImageChops

wanted, found = map(pathlib.Path, sys.argv[1:])
names = sorted(file.name for file in wanted.glob("*.png"))
wrong = []
for name in names:
    if not (found / name).exists():
        wrong.append(f"{name} is missing")
        continue
    difference = ImageChops.difference(*(Image.open(folder / name).convert("RGB") for folder in (wanted, found)))
    share = sum(difference.convert("L").histogram()[16:]) / (difference.width * difference.height)
    if share > 0.002:
        wrong.append(f"{name} differs in {share:.1%} of its pixels")
if wrong or not names:
    sys.exit("\n".join(wrong or ["There are no pictures"]))
print(f"All {len(names)} pictures of the installed game are as they should be")
