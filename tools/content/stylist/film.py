"""The video of a look: the camera travels over one photograph, light passes across it, and it sparkles."""
import json
import math
import subprocess
from dataclasses import dataclass
from functools import cache
from hashlib import sha256
from pathlib import Path

from pictures.figure import CANVAS
from PIL import Image, ImageDraw, ImageFilter
from rows import chance

from kit import outfit  # the artists' folder is on the path once "rows" is read
from kit.workers import workers

SIZE, RATE, SECONDS = (648, 1152), 24, 5
DETAIL = 1.25  # pixels of the photograph for one of the figures' canvas
# Where the camera is at a second: the upper edge and the width of what it sees. All ways end on the whole figure.
WAYS = [
    [(0, 30, 330), (1.1, 40, 380), (4.1, 0, 798)],
    [(0, 600, 460), (2.2, 30, 400), (4.3, 0, 798)],
    [(0, 40, 700), (2.0, 30, 350), (4.3, 0, 798)],
]
LIGHT = 2.9, 4.5  # seconds between which it passes
SPARKLES, TWINKLE = 26, 0.9  # how many, and the seconds of each
ENCODER = (
    f"ffmpeg -v error -y -f rawvideo -pix_fmt rgb24 -s {SIZE[0]}x{SIZE[1]} -r {RATE} -i - -c:v libx264 -threads 1"
    " -preset veryfast -tune fastdecode -crf 26 -pix_fmt yuv420p -movflags +faststart -f mp4"
).split()


def view_at(way, second):
    """Left, top, width and height on the canvas."""
    _, top, width = way[-1]
    for (start, *here), (end, *there) in zip(way, way[1:]):
        if start <= second < end:
            share = (1 - math.cos(math.pi * (second - start) / (end - start))) / 2
            top, width = (a + (b - a) * share for a, b in zip(here, there))
    return (CANVAS[0] - width) / 2, top, width, width * SIZE[1] / SIZE[0]


@cache
def beam():
    """A soft slanted band, as a mask."""
    small = Image.new("L", (72, 96))
    ImageDraw.Draw(small).polygon([(44, -10), (58, -10), (28, 106), (14, 106)], fill=84)
    return small.filter(ImageFilter.GaussianBlur(5)).resize((SIZE[1] * 3 // 4, SIZE[1]), Image.BICUBIC)


@cache
def star(size):
    """Four rays in a glow, as a mask."""
    large = Image.new("L", (128, 128))
    ImageDraw.Draw(large).ellipse((42, 42, 86, 86), fill=150)
    large = large.filter(ImageFilter.GaussianBlur(11))
    rays = [(64, 0), (70, 58), (128, 64), (70, 70), (64, 128), (58, 70), (0, 64), (58, 58)]
    ImageDraw.Draw(large).polygon(rays, fill=255)
    return large.resize((size, size), Image.LANCZOS)


@dataclass(frozen=True)
class Film:
    layers: tuple
    way: int

    def frame(self, photograph, second):
        left, top, width, height = view_at(WAYS[self.way], second)
        box = [DETAIL * edge for edge in (left, top, left + width, top + height)]
        picture = photograph.resize(SIZE, Image.BILINEAR, box)
        if 0 < (share := (second - LIGHT[0]) / (LIGHT[1] - LIGHT[0])) < 1:
            picture.paste("#fff4e0", (round(share * (SIZE[0] + beam().width)) - beam().width, 0), beam())
        zoom = SIZE[0] / width
        for number in range(SPARKLES):
            x, y, when, large = (chance(sha256(f"{self.way} {number} {n}".encode()).hexdigest()) for n in range(4))
            age = (second - when * (SECONDS - TWINKLE)) / TWINKLE
            size = 2 * round(math.sin(math.pi * age) * (16 + 22 * large) * zoom) if 0 < age < 1 else 0
            if size:
                place = (170 + 460 * x - left) * zoom, (80 + 1150 * y - 24 * age - top) * zoom
                picture.paste("#fffdf4", tuple(round(edge - size / 2) for edge in place), star(size))
        return picture

    def save(self, target):
        size = tuple(round(DETAIL * edge) for edge in CANVAS)
        photograph = outfit.photograph(self.layers, (0, 0, CANVAS[0]), size).convert("RGB")
        target.parent.mkdir(parents=True, exist_ok=True)
        part = target.with_name(target.name + ".part")
        with subprocess.Popen([*ENCODER, part], stdin=subprocess.PIPE) as encoder:
            for number in range(RATE * SECONDS):
                encoder.stdin.write(self.frame(photograph, number / RATE).tobytes())
        if encoder.returncode:
            raise subprocess.CalledProcessError(encoder.returncode, encoder.args)
        part.replace(target)

    def digest(self):
        """By what the pictures hold, so that drawing the same again costs no new video."""
        facts = [(order, sha256(Path(file).read_bytes()).digest(), box) for order, file, *box in self.layers]
        return sha256(repr((Path(__file__).read_bytes(), facts, self.way)).encode()).hexdigest()


def build(films, game, out, jobs):
    """Shoots those of the films, by their paths, that changed, and removes all others."""
    memory = game.art / "films.json"
    shot = json.loads(memory.read_text()) if memory.exists() else {}
    digests = {str(path): film.digest() for path, film in films.items()}
    stale = [path for path in films if shot.get(str(path)) != digests[str(path)] or not (out / path).exists()]
    for old in shot.keys() - digests.keys():
        (out / old).unlink(missing_ok=True)
    if stale:
        with workers(jobs) as pool:
            for job in [pool.submit(films[path].save, out / path) for path in stale]:
                job.result()
        print(f"{len(stale)} of {len(films)} videos shot")
    if shot != digests:
        memory.write_text(json.dumps(digests))
