"""Shows what the game's filter shader does to a picture (assets/shaders/filter.glsl, step for step)."""
import numpy as np
from PIL import Image, ImageColor


def smoothstep(start, end, value):
    t = np.clip((value - start) / (end - start), 0, 1)
    return t * t * (3 - 2 * t)


def develop(picture, values):
    given = dict(part.split("=") for part in values.split(";"))
    amount = {key: float(value) for key, value in given.items() if value[0] != "#"}
    tint = {
        key: np.array(ImageColor.getcolor(value, "RGBA")) / 255
        for key, value in given.items()
        if value[0] == "#"
    }
    tone = np.asarray(picture.convert("RGB"), float) / 255 * (1 + amount.get("brightness", 0))
    tone = 0.5 + (tone - 0.5) * (1 + amount.get("contrast", 0))
    grey = (tone @ [0.299, 0.587, 0.114])[..., None]
    tone = grey + (tone - grey) * (1 + amount.get("saturation", 0))
    tone = tone * (1 + amount.get("warmth", 0) * np.array([0.16, 0.02, -0.2]))
    for name, part in (("shadows", 1 - smoothstep(0, 0.6, grey)), ("lights", smoothstep(0.4, 1, grey))):
        if name in tint:
            tone = tone + (tint[name][:3] - tone) * tint[name][3] * part
    tone = tone * (1 - amount.get("fade", 0)) + amount.get("fade", 0) * 0.5
    height, width = tone.shape[:2]
    y, x = np.mgrid[-0.5 : 0.5 : height * 1j, -0.5 : 0.5 : width * 1j]
    tone = tone * (1 - amount.get("vignette", 0) * smoothstep(0.15, 0.6, x * x + y * y))[..., None]
    return Image.fromarray((np.clip(tone, 0, 1) * 255).astype("uint8"))
