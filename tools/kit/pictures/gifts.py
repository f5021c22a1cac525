"""Gift boxes, closed and open, and the heaps of coins and diamonds that come out of them."""
from svg import COLOURS as c, circle, defs, gradient, group, line, oval, path, picture, rectangle, times

from . import rewards


def mirrored(*content):
    return "".join(content) + group("translate(400 0) scale(-1 1)", *content)


def twinkle(x, y, size, fill="#fff"):
    return group(f"translate({x} {y}) scale({size / 32})", path("M0-32Q4-4 32 0Q4 4 0 32Q-4 4-32 0Q-4-4 0-32Z", fill))


# --- Boxes. Paper and ribbon are three colours each: light, plain, dark ---


def shades(name):
    return c[f"{name}-hi"], c[name], c[f"{name}-lo"]


def paints(paper, ribbon):
    return defs(
        gradient("paper", [(0, paper[0]), (1, paper[1])]), gradient("ribbon", [(0, ribbon[0]), (1, ribbon[1])]),
        gradient("light", [(0, "#fff6d0", 0), (1, "#fff6d0", 0.6)]),
    )


def stitch(data):
    return line(data, "#fff", 4, 'stroke-dasharray="9 11" opacity=".8"')


def body(paper, ribbon):
    dots = (circle(x, y, 8, "#ffffff80") for x, y in ((96, 246), (142, 278), (96, 310), (142, 338)))
    return (
        f'<ellipse cx="200" cy="378" rx="164" ry="{164 / 9}" fill="{c["ink"]}" opacity=".14"/>'
        + rectangle(66, 200, 268, 178, 26, paper[2]) + rectangle(66, 190, 268, 176, 26, "url(#paper)")
        + mirrored(*dots)
        + rectangle(170, 190, 60, 188, 0, ribbon[2]) + rectangle(170, 190, 60, 176, 0, "url(#ribbon)")
        + stitch("M200 204V358")
    )


def lid(paper, ribbon):
    bow = (
        path("M196 140C170 76 118 36 92 66C68 96 100 146 196 146Z", ribbon[2]),
        path("M196 132C170 68 118 28 92 58C68 88 100 138 196 138Z", "url(#ribbon)"),
        path("M184 128C164 96 134 76 122 88C114 102 140 124 184 128Z", ribbon[2], 'opacity=".75"'),
        line("M100 72Q108 56 126 62", "#fff", 6, 'opacity=".7"'),
    )
    return (
        mirrored(*bow)
        + rectangle(46, 146, 308, 68, 22, paper[2]) + rectangle(46, 136, 308, 68, 22, "url(#paper)")
        + line("M70 154H132", "#fff", 8, 'opacity=".8"')
        + rectangle(166, 136, 68, 78, 0, ribbon[2]) + rectangle(166, 136, 68, 68, 0, "url(#ribbon)")
        + stitch("M200 166V200")
        + rectangle(172, 108, 56, 50, 20, ribbon[2]) + rectangle(172, 102, 56, 48, 20, "url(#ribbon)")
    )


def box(closed, opened, paper, ribbon):
    """Closed, open, and the lid alone."""
    rim = f'stroke="{paper[2]}" stroke-width="4" stroke-linejoin="round"'
    yield picture(
        closed, 400, 400, "", paints(paper, ribbon), body(paper, ribbon),
        rectangle(66, 208, 268, 20, 0, f"{c['ink']}22"), lid(paper, ribbon), twinkle(338, 92, 24), twinkle(52, 262, 15),
    )
    yield picture(
        opened, 400, 400, "", paints(paper, ribbon),
        path("M92 200L30 20H370L308 200Z", "url(#light)"),
        path("M70 210L94 170H306L330 210Z", paper[2], rim),
        path("M90 200L104 180H296L310 200Z", "#fff3c4"), body(paper, ribbon),
        line("M84 198H316", "#fff", 6, 'opacity=".7"'), twinkle(62, 110, 20), twinkle(346, 76, 26),
    )
    yield picture(f"{opened}Lid", 400, 400, "", paints(paper, ribbon), lid(paper, ribbon))


# --- Heaps ---


def piece(name):
    drawing = next(one.content for one in rewards.PICTURES if one.name == name)

    def place(x, y, size, turn=0):
        return group(f"translate({x} {y}) rotate({turn}) scale({size / 128}) translate(-64 -64)", drawing)

    return place


coin, diamond = piece("coin"), piece("diamond")


def pile(x, y, count):
    """Coins that lie on each other, seen from the side."""
    holes = (oval(across, down, 7, 3, "#9a5a08") for across, down in ((-12, -3), (12, -3), (-12, 6), (12, 6)))
    one = (
        path("M-58 0V18A58 22 0 0 0 58 18V0Z", "#d98a12") + line("M-38 22V30M-14 27V35M14 27V35M38 22V30", "#b96c0b", 4)
        + oval(0, 0, 58, 22, "#ffd863") + oval(0, 1, 41, 14, "#f6ab22") + "".join(holes)
    )
    return times(count, lambda i: group(f"translate({x + i % 2 * 6 - 3} {y - i * 22})", one))


def heap(name, *content):
    return picture(name, 400, 320, "", *content)


def grey(heap):
    return picture(
        f"{heap.name}-off", 400, 320, "",
        defs('<filter id="grey"><feColorMatrix type="saturate" values=".08"/></filter>'),
        f'<g filter="url(#grey)" opacity=".6">{heap.content}</g>',
    )


HEAPS = {
    one.name: one
    for one in (
        heap("coins-few", pile(148, 256, 3), coin(250, 214, 170, 12), twinkle(330, 124, 22, c["tape-hi"])),
        heap(
            "coins-many", pile(200, 216, 8), pile(96, 252, 5), pile(304, 252, 3), coin(204, 226, 156, -10),
            twinkle(316, 112, 26, c["tape-hi"]), twinkle(84, 88, 16, c["tape-hi"]),
        ),
        heap("diamonds-one", diamond(200, 176, 250), twinkle(304, 84, 30), twinkle(96, 220, 16, c["aqua-hi"])),
        heap(
            "diamonds-few", diamond(132, 220, 160, -18), diamond(244, 192, 220, 10), twinkle(332, 104, 26, c["aqua-hi"])
        ),
        heap(
            "diamonds-many", diamond(96, 226, 150, -22), diamond(304, 226, 150, 22), diamond(200, 170, 250),
            twinkle(296, 76, 30, c["aqua-hi"]), twinkle(70, 118, 18, c["aqua-hi"]),
        ),
        heap(
            "riches", pile(170, 216, 8), pile(82, 254, 4), diamond(290, 186, 200, 14), coin(186, 234, 140, -10),
            twinkle(320, 66, 24, c["aqua-hi"]), twinkle(66, 112, 18, c["tape-hi"]),
        ),
    )
}

PICTURES = [
    *box("Gift_SilverShine2", "Gift_SilverOpen", ("#f6f2fb", "#cfc6e2", "#a196bd"), shades("peony")),
    *box("Gift_GoldShine2", "Gift_GoldOpen", shades("tape"), shades("iris")),
    *box("Gift_Peony", "Gift_PeonyOpen", shades("peony"), shades("tape")),
    *box("Gift_Jade", "Gift_JadeOpen", shades("jade"), ("#ffffff", c["blush-deep"], c["lip-deep"])),
    *box("Gift_Iris", "Gift_IrisOpen", shades("iris"), shades("aqua")),
    *HEAPS.values(), grey(HEAPS["coins-many"]), grey(HEAPS["diamonds-many"]),
    picture("twinkle", 64, 64, "", twinkle(32, 32, 32)),
    picture("snippet", 32, 20, "", rectangle(1, 1, 30, 18, 6, "#fff")),
]
