"""What a customer may call an item: its name, cut, cloth and the colour of its main cloth."""
import colorsys
import re

from kit.colour import PALETTE
from rows import DESIGN, read

# The palette's colours that a formula would misname.
NAMED = {
    "white": "snow icicle",
    "ivory": "ivory oyster vanilla",
    "champagne": "champagne",
    "pink": "blush sorbet rosegold berry coral fuchsia",
    "peach": "peach",
    "green": "sage emerald olive",
    "gold": "butter marigold gilt",
    "brown": "sand terracotta mocha",
    "silver": "silver charcoal",
}
WORD_OF = {PALETTE[name]: word for word, names in NAMED.items() for name in names.split()}
HUES = [(14, "red"), (40, "brown"), (65, "gold"), (180, "green"), (255, "blue"), (320, "lilac"), (361, "red")]
COLOURS = {*NAMED, *PALETTE, "black", *(word for _, word in HUES)}
WOVEN, PALE = {"stripe", "gingham"}, {"white", "ivory"}
# A trim of these does not make a dress of them.
MAIN_CLOTHS = {"velvet"}
MEANINGS = [(row["word"], set(row["means"].split())) for row in read(DESIGN / "words.tsv")]


def colour_name(code):
    """The word for a colour such as "#b9657a"."""
    if code in WORD_OF:
        return WORD_OF[code]
    hue, strength, light = colorsys.rgb_to_hsv(*(int(code[i : i + 2], 16) / 255 for i in (1, 3, 5)))
    word = next(word for end, word in HUES if hue * 360 < end)
    if light < 0.24:
        return "black"
    if strength < 0.09:
        return "silver" if light < 0.88 else "white" if strength < 0.04 else "ivory"
    if word == "brown" and light > 0.7:
        return "ivory" if strength < 0.14 else "champagne" if strength < 0.36 else "gold"
    return kind_of_red(hue * 360, strength, light) if word == "red" else word


def kind_of_red(degrees, strength, light):
    """Most of what has the hue of red goes by another name."""
    if 180 < degrees < 335:
        return "pink" if light > 0.6 else "lilac"
    if light > 0.6:
        return "pink" if strength < (0.66 if light > 0.75 else 0.52) else "red"
    return "brown" if 5 < degrees < 180 and strength < 0.7 else "red"


def colour_words(colour, params):
    """What the colour of a cloth is called. A pale one goes by its stripes or checks: blue and white is blue."""
    name = colour_name(PALETTE.get(colour, colour))
    woven = params.get("print_color") if params.get("fabric") in WOVEN and name in PALE else None
    return {woven, colour_name(PALETTE.get(woven, woven))} if woven else {colour, name}


def words_of(row):
    words = set(re.findall("[a-z]+", f"{row.name} {row.theme} {row.placement}".lower())) | {row.maker}
    params = dict(part.strip().partition("=")[::2] for part in row.params.split(";") if part)
    for key, value in params.items():
        if key in ("color", "colors"):
            words |= colour_words(value.split(",")[0], params)
        elif not value:
            words.add(key)
        elif value in MAIN_CLOTHS and key != "fabric":
            words.add(key)
        elif value not in COLOURS and value[0] != "#":  # a sash does not give a dress its colour
            words |= {*re.findall("[a-z]+", value), f"{key}_{value}", key}
    for word, meanings in MEANINGS:
        if words & meanings:
            words.add(word)
    return words
