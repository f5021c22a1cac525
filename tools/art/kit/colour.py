"""Colours: tones are derived from one colour, never picked one by one."""
from kit.curves import lerp


def mix(a, b, t):
    one, two = ([int(c[i:i + 2], 16) for i in (1, 3, 5)] for c in (a, b))
    return "#" + "".join(f"{round(lerp(x, y, t)):02x}" for x, y in zip(one, two))


def cloth(c):
    """Tones of a fabric colour: light leans to white (less on dark cloth), shade to violet. What is nearly
    white gets a darker outline, so that it stands out from pale places too."""
    r, g, b = (int(c[i:i + 2], 16) / 255 for i in (1, 3, 5))
    pale = .3 * r + .59 * g + .11 * b
    shade, deep = ("#6d4f7c", "#43294f") if pale > .35 else ("#1d1430", "#0f0a1c")
    return dict(base=c, light=mix(c, "#ffffff", .14 + .4 * pale), shine=mix(c, "#ffffff", .36 + .54 * pale),
                shade=mix(c, shade, .27 + .3 * max(0, pale - .75)), deep=mix(c, deep, .46),
                line=mix(c, "#43315c", .68) if pale > .84 else mix(c, "#3a1f3f", .52),
                thread=mix(c, "#ffffff", .9))


def hair_tones(c):
    """Dark hair shines in its own warm brown, not in grey; grey hair stays cool."""
    red, _, blue = (int(c[i:i + 2], 16) for i in (1, 3, 5))
    if red < 100:
        glow, gleam = "#b9805c", "#dcb49a"
    else:
        glow, gleam = ("#ffd9a8", "#fff0d8") if red - blue > 20 else ("#ffffff", "#ffffff")
    return dict(base=c, light=mix(c, glow, .38), shine=mix(c, gleam, .68),
                dark=mix(c, "#30100a", .42), deep=mix(c, "#1d0805", .66))


SKINS = {
    "porcelain": dict(base="#fbe1d3", light="#fff3ea", shade="#e9b7a4", deep="#c98a78", line="#a9685a",
                      blush="#f39c9c"),
    "fair": dict(base="#f8d4bf", light="#ffeadd", shade="#e3a78f", deep="#c07b66", line="#a4604f",
                 blush="#f08f8c"),
    "golden": dict(base="#f0c39c", light="#fce0c2", shade="#d2936b", deep="#ab6b4b", line="#8c533a",
                   blush="#ea8a78"),
    "tan": dict(base="#dba682", light="#f1c8a7", shade="#b97c5c", deep="#90573f", line="#76442f",
                blush="#dc7a6c"),
    "amber": dict(base="#c48a5e", light="#e0ad80", shade="#9c643f", deep="#77472b", line="#5f3620",
                  blush="#cc6c56"),
    "bronze": dict(base="#a9704a", light="#d39e73", shade="#82502f", deep="#5f371f", line="#4a2916",
                   blush="#c05f4a"),
    "deep": dict(base="#915b3c", light="#c68d66", shade="#683b27", deep="#4a281a", line="#3a1d13",
                 blush="#b5503f"),
    "ebony": dict(base="#734631", light="#b27b59", shade="#4f2c20", deep="#331a14", line="#26110d",
                  blush="#ad4a3e"),
}
PALE_SKIN = dict(base="#ead9d2", light="#f6ebe6", shade="#cfb6b0", deep="#b3958f", line="#a88a86",
                 blush="#e3c4bd")

GOLD = "#c9a35c"

# Names that tables may use in place of a colour; none of them may also be another word of a table.
PALETTE = {
    # bridal whites
    "snow": "#fbf8f6", "ivory": "#f7efe8", "oyster": "#f5ece0", "champagne": "#efe2d6", "blush": "#f4d9dc",
    "vanilla": "#f3e4c8", "icicle": "#e9eef2",
    # soft colours
    "wisteria": "#c3a4c4", "lilac": "#d8c6e2", "sage": "#8fb0a8", "mint": "#bfdccb", "sorbet": "#e8a9a0",
    "peach": "#f2c2a4", "rosegold": "#d9a08f", "powder": "#b9cfe0", "butter": "#f3dc9c", "mauve": "#a8879c",
    "dusk": "#8f9cc0", "petal": "#f0b8c4", "sand": "#cdb59a",
    # strong colours
    "emerald": "#2f6f6a", "berry": "#b9657a", "ruby": "#9c2f45", "wine": "#6a2740", "midnight": "#3a4763",
    "sapphire": "#36558f", "teal": "#3f8a94", "forest": "#3f5b46", "plum": "#5f3a66", "marigold": "#dd9a3c",
    "terracotta": "#b5694c", "coral": "#e2725f", "fuchsia": "#c74a86", "olive": "#848a55", "mocha": "#7d5b4a",
    "charcoal": "#4a4650", "ink": "#2b2733", "silver": "#c9c9d6", "gilt": "#cfa960", "bluejean": "#5f7fa6",
}
