"""Turns layers into pixels."""
from functools import lru_cache

from PIL import Image

from kit.rsvg import raster

ROUGH = 8  # a first, small rendering finds the content
PAD = 24  # room around it: blurs need their surroundings


def draw(layer, x, y, w, h, scale=1.0):
    """The pixels of a part of a layer."""
    size = round(w * scale), round(h * scale)
    return raster(
        f'<svg xmlns="http://www.w3.org/2000/svg" width="{size[0]}" height="{size[1]}" '
        f'viewBox="{x:.2f} {y:.2f} {w:.2f} {h:.2f}" preserveAspectRatio="none">{layer.markup()}</svg>', *size)


@lru_cache(maxsize=16)
def extent(layer):
    """(left, top, width, height) around the content, with room. Blurs cost time by canvas, so only this part
    is drawn in full size."""
    if layer.parts:
        return united([extent(part) for part in layer.parts])
    x, y, w, h = layer.frame
    x0, y0, x1, y1 = (v * ROUGH
                      for v in draw(layer, *layer.frame, 1 / ROUGH).getchannel("A").getbbox() or (0, 0, 1, 1))
    x0, y0, x1, y1 = max(0, x0 - PAD), max(0, y0 - PAD), min(w, x1 + PAD), min(h, y1 + PAD)
    return x + x0, y + y0, x1 - x0, y1 - y0


def united(boxes):
    """(left, top, width, height) around several such boxes."""
    left, top = (min(box[i] for box in boxes) for i in (0, 1))
    return left, top, max(x + w for x, _, w, _ in boxes) - left, max(y + h for _, y, _, h in boxes) - top


def render(layer, box, scale):
    """All of a layer, in a picture of a box that holds it. Each part is drawn only on its own extent."""
    picture = Image.new("RGBA", (box[2] * scale, box[3] * scale))
    for part in layer.parts or [layer]:
        x, y, w, h = extent(part)
        picture.alpha_composite(draw(part, x, y, w, h, scale), ((x - box[0]) * scale, (y - box[1]) * scale))
    return picture


def close_up(layer, frame, scale):
    """A part of a layer that may end in the middle of a blur."""
    x, y, w, h = frame
    edge = round(PAD * scale)
    picture = draw(layer, x - PAD, y - PAD, w + 2 * PAD, h + 2 * PAD, scale)
    return picture.crop((edge, edge, edge + round(w * scale), edge + round(h * scale)))


def content(picture, faintest):
    """(left, top, right, bottom) of the pixels that are less clear than `faintest`."""
    return picture.getchannel("A").point(lambda a: 255 * (a > faintest)).getbbox() or (0, 0, 1, 1)


def stack(pictures):
    """Pictures of one size on top of each other, the first at the bottom."""
    first, *others = pictures
    out = first.copy()
    for picture in others:
        out.alpha_composite(picture)
    return out
