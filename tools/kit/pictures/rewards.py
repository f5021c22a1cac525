"""What the player earns: coins are golden sewing buttons; diamonds, stars, the crown."""
from svg import COLOURS as c, circle, defs, gradient, picture, star

GOLD = gradient("gold", [(0, "#ffe68f"), (1, "#ffb21c")])


def hole(x, y):
    return circle(x, y + 2, 8, "#fff2c4") + circle(x, y, 8, "#9a5a08")


def solid(path, colour, width):
    return f'<path d="{path}" fill="{colour}" stroke="{colour}" stroke-width="{width}"/>'


def rounded(*paths):
    return f'<g stroke-linejoin="round">{"".join(paths)}</g>'


PICTURES = [
    picture(
        "coin", 128, 128, "",
        defs(gradient("rim", [(0, "#ffe591"), (1, "#f6a91d")]), gradient("face", [(0, "#f2a01a"), (1, "#ffcf4f")])),
        circle(64, 69, 56, "#b96c0b"), circle(64, 61, 56, "url(#rim)"),
        circle(64, 61, 41, "#c97a10"), circle(64, 63, 39, "url(#face)"),
        hole(52, 51), hole(76, 51), hole(52, 75), hole(76, 75),
        '<path d="M22 44A46 46 0 0 1 50 17" fill="none" stroke="#fff" stroke-width="7" stroke-linecap="round" '
        'opacity=".85"/>',
    ),
    picture(
        "diamond", 128, 128, "",
        rounded(
            solid("M34 22H94L120 54L64 116L8 54Z", c["aqua-lo"], 10),
            solid("M34 18H94L120 50L64 110L8 50Z", c["aqua"], 8),
        ),
        '<path d="M34 18H94L86 50H42Z" fill="#c9f3ff"/><path d="M34 18L8 50H42Z" fill="#7adcf7"/>',
        '<path d="M94 18L120 50H86Z" fill="#4cc0ec"/><path d="M42 50H86L64 110Z" fill="#63cdf2"/>',
        '<path d="M8 50H42L64 110Z" fill="#3fb2e4"/><path d="M86 50H120L64 110Z" fill="#2391c6"/>',
        '<path d="M44 27H66" stroke="#fff" stroke-width="7" stroke-linecap="round"/>',
    ),
    picture(
        "star", 128, 128, "",
        defs(GOLD),
        rounded(solid(star(64, 73, 48, 26), c["tape-lo"], 18), solid(star(64, 65, 48, 26), "url(#gold)", 18)),
        '<path d="M64 24L53 46L33 50" fill="none" stroke="#fff" stroke-width="7" stroke-linecap="round" '
        'stroke-linejoin="round" opacity=".75"/>',
    ),
    picture("star-off", 128, 128, "", rounded(solid(star(64, 68, 48, 26), c["blush-deep"], 18))),
    picture(
        "crown", 160, 136, "",
        defs(GOLD),
        rounded(
            solid("M22 48L50 70L80 26L110 70L138 48L124 118H36Z", c["tape-lo"], 14),
            solid("M22 40L50 62L80 18L110 62L138 40L124 110H36Z", "url(#gold)", 14),
        ),
        circle(80, 84, 11, c["peony"]), circle(48, 90, 7, c["aqua"]), circle(112, 90, 7, c["aqua"]),
        '<path d="M34 104H126" stroke="#fff" stroke-width="5" stroke-linecap="round" opacity=".6"/>',
    ),
]
