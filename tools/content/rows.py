"""Reads the authored tables: tab-separated text whose first line names the columns."""
import sys
from pathlib import Path
from zlib import crc32

ROOT = Path(__file__).resolve().parents[2]
DESIGN = ROOT / "assets" / "design"
sys.path.append(str(ROOT / "tools" / "art"))  # the artists' readers of the wardrobe: "kit"


class Fault(Exception):
    """An authored file that cannot be used, with its place: "file:line: what is wrong"."""


def read(path):
    """The rows of a table as dictionaries. Each knows its place in the file under "at"."""
    head, *lines = path.read_text(encoding="utf-8").splitlines()
    columns, rows = head.split("\t"), []
    for line, text in enumerate(lines, 2):
        if not text.strip() or text.startswith("#"):
            continue
        cells, at = text.split("\t"), f"{path.relative_to(ROOT)}:{line}"
        if len(cells) != len(columns):
            raise Fault(f"{at}: {len(cells)} columns instead of {len(columns)}")
        rows.append(dict(zip(columns, cells), at=at))
    return rows


def chance(*parts):
    """A number from 0 to 1 that looks random but is always the same for the same words."""
    return crc32("/".join(map(str, parts)).encode()) / 2**32
