"""The mini-games: a tile for each, the foil of the scratch card, and the marks of spot the difference."""
from svg import COLOURS as c, at, circle, defs, gradient, line, path, picture, rectangle, ring, star, times

from . import gifts, rewards


def borrowed(name):
    one = next(one for one in rewards.PICTURES + gifts.PICTURES if one.name == name)

    def place(x, y, width, turn=0):
        return at(x, y, width / one.width, turn, at(-one.width / 2, -one.height / 2, 1, 0, one.content))

    return place


coin, diamond, twinkle = borrowed("coin"), borrowed("diamond"), borrowed("twinkle")


def heart(x, y, size, fill, turn=0):
    return at(x, y, size / 40, turn, path("M0 17C-34-6-14-28 0-10C14-28 34-6 0 17Z", fill))


# --- Tiles ---


def wheel():
    def field(i):
        prize = "" if i % 2 else (diamond if i % 4 else coin)(0, -64, 34)
        colour = ("#fff", c["peony"], "#fff", c["tape"])[i % 4]
        return at(0, 0, 1, i * 45, path("M0 0L-36-87A94 94 0 0 1 36-87Z", colour), prize)

    return at(
        150, 144, 1, 0,
        circle(0, 6, 112, f"{c['ink']}33"), circle(0, 0, 112, c["plum"]), times(8, field),
        times(16, lambda i: at(0, 0, 1, i * 22.5, circle(0, -103, 4, c["tape-hi"]))),
        circle(0, 0, 26, c["plum"]), circle(0, 0, 21, "#fff"), heart(0, 1, 26, c["peony"]),
        path("M-15-122H15L0-88Z", c["tape-hi"], f'stroke="{c["tape-lo"]}" stroke-width="4" stroke-linejoin="round"'),
    )


def card():
    scratched = line("M-72 18L-52-24-34 28-10-26 8 26 30-22", "#fff", 46)
    return at(
        150, 138, 1, -8,
        rectangle(-116, -72, 232, 160, 20, f"{c['ink']}33"), rectangle(-116, -80, 232, 160, 20, c["tape"]),
        rectangle(-102, -62, 204, 124, 12, "#cfc6e2"), scratched,
        coin(-54, 0, 52), coin(4, 0, 52), heart(76, -30, 22, "#fff"), heart(72, 34, 22, "#fff"),
    ) + coin(238, 206, 76, 20)


def snapshot(x, y, turn, colour):
    bloom = times(5, lambda i: at(0, -18, 1, i * 72, circle(0, -15, 12, colour))) + circle(0, -18, 9, c["tape"])
    return at(
        x, y, 1, turn,
        rectangle(-62, -70, 124, 152, 12, f"{c['ink']}33"), rectangle(-62, -76, 124, 152, 12, "#fff"),
        rectangle(-52, -66, 104, 116, 6, c["blush"]), line("M0 0V46M0 34L18 20", c["jade"], 6), bloom,
    )


def snapshots():
    return (
        snapshot(88, 122, -8, c["peony-hi"]) + snapshot(206, 122, 7, c["iris-hi"])
        + line("M182 166L136 232", c["plum"], 20) + circle(208, 122, 52, "#ffffff30") + ring(208, 122, 52, c["plum"], 12)
    )


def letters():
    strokes = (
        ("M-13-20V20H15", 92, 82, -8), ("M0-20A17 20 0 1 0 0 20A17 20 0 1 0 0-20", 204, 88, 7),
        ("M-16-20L0 20 16-20", 96, 190, 6), ("M14-20H-13V20H14M-13 0H9", 208, 194, -6),
    )
    return line("M92 82L204 88 96 190 208 194", c["tape-hi"], 14) + "".join(
        at(x, y, 1, turn, circle(0, 5, 45, f"{c['ink']}33"), circle(0, 0, 45, "#fff"), line(stroke, c["plum"], 9))
        for stroke, x, y, turn in strokes
    )


def steps():
    shades = "#ffffff90", "#ffffffc0", "#fff"
    stairs = times(3, lambda i: rectangle(34 + i * 80, 186 - i * 36, 72, 56 + i * 36, 14, shades[i]))
    return stairs + coin(70, 154, 54) + coin(150, 112, 66) + diamond(230, 70, 80)


def ticket():
    paper = (
        "M-104-64H104Q120-64 120-48V-20A20 20 0 0 0 120 20V48Q120 64 104 64H-104Q-120 64-120 48V20A20 20 0 0 0-120-20"
        "V-48Q-120-64-104-64Z"
    )
    return at(
        150, 136, 1, -10,
        path(paper, c["tape"]), line("M52-52V52", "#fff", 5, 'stroke-dasharray="6 12"'),
        rectangle(-88, -28, 124, 56, 14, "#fff"),
        times(3, lambda i: path(star(-63 + i * 37, 1, 17, 8), c["peony"])), heart(78, 0, 30, "#fff"),
    )


def tile(name, shade, content):
    return picture(
        f"games/{name}", 300, 272, "",
        defs(gradient("ground", [(0, c[f"{shade}-hi"]), (1, c[shade])])), rectangle(0, 0, 300, 272, 28, "url(#ground)"),
        circle(150, 136, 124, "#ffffff22"), content, twinkle(268, 34, 36), twinkle(28, 240, 24),
    )


# --- The foil: silver, with hearts, and a medal that says where to begin ---


def foil():
    silver = "#b9aed3", "#f1ecf8", "#c3b9da", "#e9e3f4", "#a89cc6"
    stops = "".join(f'<stop offset="{i / 4}" stop-color="{colour}"/>' for i, colour in enumerate(silver))

    def row(down):
        odd = down % 2

        def one(across):
            colour = "#ffffff88" if (down + across) % 2 else "#8d7fb255"
            return heart(56 + across * 96 + odd * 48, 50 + down * 92, 34, colour, 14 if odd else -14)

        return times(9 - odd, one)

    return picture(
        "games/foil", 880, 744, "",
        f'<defs><linearGradient id="silver" x2="1" y2="1">{stops}</linearGradient></defs>',
        rectangle(0, 0, 880, 744, 28, "url(#silver)"), times(8, row),
        circle(440, 378, 150, "#8d7fb2"), circle(440, 372, 150, "#f6f2fb"),
        ring(440, 372, 130, "#a89cc6", 6, 'stroke-dasharray="14 13"'),
        line("M398 336C398 278 486 278 486 334C486 368 440 368 440 402", "#8d7fb2", 26), circle(440, 452, 16, "#8d7fb2"),
    )


def bulb(i):
    return at(420, 420, 1, i * 15 + 7.5, circle(0, -406, 10, "#fff" if i % 2 else c["peony-hi"]))


CROSS = "M28 28L92 92M92 28L28 92"

PICTURES = [
    tile("spin_wheel", "aqua", wheel()),
    tile("scratch_card", "peony", card()),
    tile("spot_the_difference", "jade", snapshots()),
    tile("word_connect", "iris", letters()),
    tile("surprise_gift", "tape", borrowed("Gift_Iris")(150, 128, 256)),
    tile("reward_streak", "peony", steps()),
    tile("play_and_earn", "jade", borrowed("coins-many")(150, 132, 280)),
    tile("redeem_insta", "iris", ticket()),
    picture("games/ticket", 300, 272, "", ticket()),
    foil(),
    picture("games/bulbs", 840, 840, "", times(24, bulb)),
    picture(
        "games/needle", 84, 112, "",
        path("M42 106L12 58A35 35 0 1 1 72 58Z", c["peony"], 'stroke="#fff" stroke-width="7" stroke-linejoin="round"'),
        circle(42, 40, 12, "#fff"),
    ),
    picture("games/found", 200, 200, "", ring(100, 100, 89, "#fff", 20), ring(100, 100, 89, c["jade-hi"], 11)),
    picture(
        "games/hint", 200, 200, "", circle(100, 100, 88, "#ffdb7340"), ring(100, 100, 88, "#fff", 22),
        ring(100, 100, 88, c["tape"], 13, 'stroke-dasharray="26 20" stroke-linecap="round"'),
    ),
    picture("games/wrong", 120, 120, "", line(CROSS, "#fff", 32), line(CROSS, c["peony"], 18)),
]
