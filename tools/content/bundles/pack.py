"""One bundle is one zip file: manifest.json, pages with pictures, and whatever else it carries, uncompressed.

The manifest names the bundle and lists its assets by path. The last part of a path is the name that the game
asks for; thumbnails have "thumb" in theirs. A picture is a rectangle of a page; "trim" are the clear pixels
that were cut off to its left, top, right and bottom, and belong to its size. "density" says how many of its pixels
lie where others have one: less than 1 for what is soft. The page of a large picture is several WebP files one after
another, bands from top to bottom. Any other asset is a file of the zip.
"""
import io
import json
from dataclasses import dataclass
from pathlib import Path
from zipfile import ZIP_STORED, ZipFile, ZipInfo
from zlib import crc32

from PIL import Image

from .atlas import paint

# A picture larger than this has a page of its own, so that wearing one dress does not load eight. Smaller ones share
# pages with those for the same pose: nobody wears the others.
SHARED_AREA = 256 * 320
# One larger than this is cut into bands, which the game decodes side by side. Each has so many rows, fewer where there is
# alpha to decode. The step makes the smaller copies of one end where the next one's begin.
BANDED_AREA, ROWS, STEP = 130_000, {"RGBA": 128, "RGB": 432}, 16
VERSION = 1


@dataclass(frozen=True)
class Asset:
    path: str  # within the bundle, lower case
    source: Path | bytes  # a picture, or what goes in as it is
    trim: tuple = (0, 0, 0, 0)
    density: float = 1
    reduced: int = 1  # how many times smaller than its file it is packed

    def facts(self):
        """What the manifest says about a picture beside its place."""
        return {"trim": self.trim} | ({"density": self.density} if self.density != 1 else {})


def webp(picture):
    data = io.BytesIO()
    picture.save(data, "WEBP", quality=92, method=4, alpha_quality=95)
    return data.getvalue()


def page_of(picture):
    """A picture as a WebP file, or as a row of them from top to bottom. What the last one is too long repeats its end."""
    width, height = picture.size
    if width * height <= BANDED_AREA:
        return webp(picture)
    whole = picture.crop((0, 0, width, -(-height // STEP) * STEP))
    if whole.height > height:
        whole.paste(picture.crop((0, height - 1, width, height)).resize((width, whole.height - height)), (0, height))
    rows = ROWS[picture.mode]
    tops = range(0, whole.height, rows)
    return b"".join(webp(whole.crop((0, top, width, min(top + rows, whole.height)))) for top in tops)


def pack(name, assets, target):
    """Writes a bundle and returns its checksum. The same assets always give the same bytes."""
    entries, files, shared = {}, {}, {}
    for asset in sorted(assets, key=lambda a: a.path):
        if isinstance(asset.source, bytes) or asset.source.suffix != ".webp":
            file = asset.path.rpartition("/")[2]
            entries[asset.path] = {"file": file}
            files[file] = asset.source if isinstance(asset.source, bytes) else asset.source.read_bytes()
            continue
        with Image.open(asset.source) as drawn:
            picture = drawn.reduce(asset.reduced)
            if picture.width * picture.height <= SHARED_AREA:
                pose = "".join(asset.path.removesuffix(".png").partition("@")[1:])
                shared.setdefault(pose, []).append((asset, picture.convert("RGBA")))
                continue
            page = f"{asset.path.rpartition('/')[2].removesuffix('.png')}.webp"
            entries[asset.path] = {"page": page, "rect": [0, 0, *picture.size], **asset.facts()}
            is_ready = asset.reduced == 1 and picture.width * picture.height <= BANDED_AREA
            files[page] = asset.source.read_bytes() if is_ready else page_of(picture)
    for pose, pictures in shared.items():
        pages, places = paint([picture for _, picture in pictures])
        names = [f"page_{number}{pose}.webp" for number in range(len(pages))]
        files |= dict(zip(names, map(page_of, pages)))
        for (asset, picture), (page, x, y) in zip(pictures, places):
            entries[asset.path] = {"page": names[page], "rect": [x, y, *picture.size], **asset.facts()}
    manifest = {
        "name": name,
        "version": VERSION,
        "assets": [{"path": path, **entries[path]} for path in sorted(entries)],
    }
    data = io.BytesIO()
    with ZipFile(data, "w", ZIP_STORED) as bundle:
        for file, content in [
            ("manifest.json", json.dumps(manifest, separators=(",", ":")).encode()),
            *files.items(),
        ]:
            bundle.writestr(ZipInfo(file, (2000, 1, 1, 0, 0, 0)), content)
    part = target.with_name(target.name + ".part")
    part.write_bytes(data.getvalue())
    part.replace(target)
    return crc32(data.getvalue())
