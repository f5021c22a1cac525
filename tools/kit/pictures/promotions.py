"""The other games of the house: a banner and an icon for each. The left half of a banner stays quiet, for words."""
from svg import COLOURS as c, at, circle, defs, gradient, line, oval, path, picture, rectangle, star, times


def sky(width, height, upper, lower):
    return defs(gradient("sky", [(0, upper), (1, lower)])) + rectangle(0, 0, width, height, 0, "url(#sky)")


# --- Paper Garden: everything is folded, with a light and a dark side ---


def fold(length, width, light, dark):
    return path(f"M0 0L{-width} {-length * 0.6}L0 {-length}Z", light) + path(
        f"M0 0L{width} {-length * 0.6}L0 {-length}Z", dark
    )


def stem(length):
    return (
        line(f"M0 0V{length}", c["jade-lo"], 6)
        + at(0, length * 0.8, 1, -48, fold(62, 16, c["jade-hi"], c["jade"]))
        + at(0, length * 0.65, 1, 50, fold(54, 14, c["jade-hi"], c["jade"]))
    )


def daisy(light, dark, heart):
    return (
        stem(150) + times(8, lambda i: at(0, 0, 1, i * 45 + 22, fold(58, 19, dark, dark)))
        + times(8, lambda i: at(0, 0, 1, i * 45, fold(66, 19, light, dark)))
        + times(6, lambda i: at(0, 0, 1, i * 60, fold(24, 10, "#fff", heart)))
    )


def tulip(light, dark):
    return (
        stem(130) + at(0, 8, 1, -26, fold(70, 22, dark, light)) + at(0, 8, 1, 26, fold(70, 22, light, dark))
        + at(0, 10, 1, 0, fold(80, 22, light, dark))
    )


CRANE = (
    path("M-6 6L-26-52 22-4Z", "#dfe6f5") + path("M-30 4L-62-22-8 20Z", "#fff") + path("M-30 4L0-8 30 4 0 24Z", "#fff")
    + path("M0 24L30 4 46-30 38 10Z", "#e9eef9") + path("M46-30L62-20 43-20Z", c["peony"])
    + path("M-14 8L6-62 20 6Z", "#fff") + path("M6-62L20 6 4 8Z", "#d3dcf0")
)


def cloud(x, y, size):
    return at(x, y, size, 0, path("M-60 14L-38-10-14-6 6-26 34-8 48-10 64 14Z", "#ffffffc0"))


def hills(width, y):
    far = times(8, lambda i: f"L{(i + 1) * width / 8} {y - (4 if i % 2 else 34) - i * 3}")
    near = times(6, lambda i: f"L{(i + 1) * width / 6} {y + (4 if i % 2 else 34)}")
    return path(f"M0 {y}{far}V300H0Z", "#9fe0bd") + path(f"M0 {y + 14}{near}V300H0Z", "#5cc9a0")


GARDEN = [
    picture(
        "promotions/paper_garden", 840, 244, "", sky(840, 244, "#aee6fa", "#f1fbef"),
        at(800, 36, 1, 0, times(12, lambda i: at(0, 0, 1, i * 30, fold(70, 12, c["tape-hi"], c["tape"])))),
        cloud(220, 56, 1), cloud(560, 30, 0.7), hills(840, 186), at(380, 84, 0.85, -8, CRANE),
        at(520, 160, 0.72, -10, tulip(c["iris-hi"], c["iris"])), at(786, 166, 0.72, 10, tulip(c["tape-hi"], c["tape"])),
        at(714, 140, 0.72, 8, daisy("#fff", "#e6d9f2", c["tape"])),
        at(610, 104, 1.1, -4, daisy("#ff9dbb", c["peony"], c["tape"])),
    ),
    picture(
        "promotions/paper_garden_icon", 240, 240, "", sky(240, 240, "#aee6fa", "#f1fbef"), cloud(190, 36, 0.6),
        hills(240, 196), at(36, 176, 0.55, -12, tulip(c["iris-hi"], c["iris"])),
        at(206, 178, 0.55, 12, tulip(c["tape-hi"], c["tape"])),
        at(120, 104, 1.2, 0, daisy("#ff9dbb", c["peony"], c["tape"])),
    ),
]

# --- Tiny Bakery: cakes with faces, on a counter under an awning ---


def face(y):
    return (
        circle(-15, y, 4.5, c["ink"]) + circle(15, y, 4.5, c["ink"])
        + line(f"M-6 {y + 7}Q0 {y + 13} 6 {y + 7}", c["ink"], 3)
        + oval(-26, y + 8, 7, 4, "#ff8fae") + oval(26, y + 8, 7, 4, "#ff8fae")
    )


def cherry(y):
    return (
        line(f"M0 {y}Q2 {y - 18} 12 {y - 22}", c["jade-lo"], 3) + circle(0, y, 11, c["peony-lo"])
        + circle(-4, y - 4, 3, "#ffffffb0")
    )


def cupcake(cream, cup):
    return (
        oval(0, 0, 46, 7, f"{c['ink']}22") + path("M-48-56H48L36 0H-36Z", cup)
        + times(5, lambda i: line(f"M{(i - 2) * 18} -54L{(i - 2) * 14} -3", "#ffffff55", 4))
        + rectangle(-54, -78, 108, 30, 15, cream) + rectangle(-41, -99, 82, 28, 14, cream)
        + rectangle(-24, -116, 48, 24, 12, cream)
        + line("M-34-74Q0-68 38-76M-18-96Q4-92 26-98", f"{c['ink']}18", 4) + cherry(-122) + face(-30)
    )


def tier(width, y, height):
    def drop(i):
        return rectangle(-width / 2 + i * 20, y, 20, 18 if i % 2 else 27, 10, c["peony-hi"])

    return (
        rectangle(-width / 2, y, width, height, 10, "#fbdcae") + times(width // 20, drop)
        + rectangle(-width / 2, y - 3, width, 14, 7, c["peony-hi"])
    )


CAKE = (
    oval(0, 0, 92, 9, "#fff") + tier(160, -68, 66) + tier(100, -116, 46) + face(-26) + at(-30, -124, 0.8, 0, cherry(0))
    + at(30, -124, 0.8, 0, cherry(0)) + cherry(-128)
)


def macaron(x, y, colour):
    return (
        rectangle(x - 28, y - 13, 56, 13, 6.5, colour) + rectangle(x - 25, y - 18, 50, 6, 3, "#fff")
        + rectangle(x - 28, y - 31, 56, 14, 7, colour)
    )


def shop(width, counter):
    def awning(i):
        return rectangle(i * 60, -40, 60, 80, 30, f"{c['ink']}18") + rectangle(
            i * 60, -46, 60, 80, 30, "#c9f2e3" if i % 2 else c["jade-hi"]
        )

    return (
        sky(width, 244, "#ffe9c9", "#ffd2b8")
        + times(width // 40, lambda i: rectangle(i * 40, 0, 20, 244, 0, "#ffffff30")) + times(width // 60, awning)
        + rectangle(0, counter, width, 60, 0, "#b9774b") + rectangle(0, counter, width, 12, 0, "#d99a68")
    )


BAKERY = [
    picture(
        "promotions/tiny_bakery", 840, 244, "", shop(840, 208), at(654, 214, 1.12, 0, CAKE),
        at(516, 216, 0.76, 0, cupcake("#fff", c["iris-hi"])), macaron(792, 216, c["jade-hi"]),
        macaron(788, 185, c["tape"]), macaron(794, 154, c["iris-hi"]),
        path(star(440, 92, 14, 6), "#fff"), path(star(770, 80, 11, 5), "#fff"),
    ),
    picture(
        "promotions/tiny_bakery_icon", 240, 240, "", shop(240, 206),
        at(120, 218, 1.25, 0, cupcake("#ff9dbb", c["tape-hi"])),
    ),
]

# --- Lantern Lake ---


def lantern(x, y, size):
    return at(
        x, y, size, 0, circle(0, 0, 62, "#ffdb7322"), circle(0, 0, 46, "#ffdb7333"),
        path("M-26-34Q0-46 26-34Q36 4 18 36H-18Q-36 4-26-34Z", "#ff9f45"),
        path("M-12-38Q0-42 12-38Q18 4 9 36H-9Q-18 4-12-38Z", c["tape-hi"]), oval(0, 36, 18, 5, "#fff4cf"),
    )


LAKE = picture(
    "promotions/lantern_lake_icon", 240, 240, "", sky(240, 240, "#2a2370", "#b0569a"),
    times(9, lambda i: circle(14 + i * 83 % 216, 12 + i * 47 % 110, 2, "#fff")),
    path("M0 184L44 148 92 178 168 140 240 180V240H0Z", "#3a2a78"), rectangle(0, 184, 240, 56, 0, "#241d5e"),
    times(4, lambda i: rectangle(92 + i * 6, 193 + i * 11, 56 - i * 12, 4, 2, "#ffdb73a0")),
    lantern(42, 72, 0.42), lantern(200, 54, 0.34), lantern(120, 104, 1.2),
)

# --- For the home screen in late October ---


def pumpkin(x, y):
    return (
        line(f"M{x} {y - 30}V{y - 14}", c["jade-lo"], 5) + oval(x - 11, y, 14, 18, "#ee7f1f")
        + oval(x + 11, y, 14, 18, "#ee7f1f") + oval(x, y, 13, 19, "#ffa23e")
    )


SWAG = (
    line("M0 4Q135 64 270 4", c["plum"], 4) + path("M44 21L88 31 58 66Z", c["plum"])
    + path("M182 31L226 21 212 66Z", c["iris"]) + pumpkin(135, 64)
)

PICTURES = [
    *GARDEN, *BAKERY, LAKE,
    picture("promotions/garland", 1080, 96, "", times(4, lambda i: at(i * 270, 0, 1, 0, SWAG))),
]
