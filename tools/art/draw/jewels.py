"""Jewellery for neck, ears and head."""
import math

from draw.flowers import rose
from draw.trims import bow, gem, pearl
from kit.bodies import HEAD_AT
from kit.colour import GOLD, cloth, mix
from kit.curves import lerp, moved, place, sample, shape, spline, strokes, x_at
from kit.layer import Layer, paint
from kit.maker import maker

SILVER = "#c9cad6"


def neck_line(g, low, n=60, wide=0):
    """A curve around the neck that hangs down to `low`."""
    x0, x1 = x_at(g["neckL"], 293) + 1.6, x_at(g["neckR"], 295) + 1
    mx, deep = (x0 + x1) / 2 - 1, low > 372
    if deep:
        pts = [(x0, 293), (x0 - 2 - wide * .4, 322), (x0 - 1 - wide, lerp(322, low, .5)),
               (lerp(x0, mx, .45) - wide * .5, lerp(322, low, .86)), (mx, low),
               (lerp(x1, mx, .45) + wide * .5, lerp(322, low, .86)), (x1 + 1 + wide, lerp(322, low, .5)),
               (x1 + 2 + wide * .4, 324), (x1, 295)]
    else:
        pts = [(x0, 293), (x0 + 4, 308), (lerp(x0, mx, .5), lerp(308, low, .72)), (mx, low),
               (lerp(x1, mx, .5), lerp(309, low, .72)), (x1 - 4, 310), (x1, 295)]
    return sample(pts, n)


def chain(L, line, metal=GOLD, w=1.5):
    L.line(spline(line[::6] + [line[-1]]), mix(metal, "#3a2030", .45), w + 1, .5)
    L.line(spline(line[::6] + [line[-1]]), metal, w)


def strand(L, line, n, r):
    for x, y in sample(line, n):
        pearl(L, x, y, r)


def pearls(L, g, c):
    strand(L, neck_line(g, 335), 21, 4.1)


def pendant(L, g, c):
    line = neck_line(g, 352)
    chain(L, line)
    L.dot(*line[30], 8.8, GOLD)
    gem(L, *line[30], 7, c or "#9fc3e8")


def collar(L, g, c):
    line = neck_line(g, 326)
    for i, (x, y) in enumerate(sample(line, 19)):
        gem(L, x, y, 3.4 + 1.8 * (1 - abs(i - 9) / 9), c or "#dfeaf6")
        if i % 2 and 3 < i < 15:
            gem(L, lerp(402, x, 1.12), y + 9, 2.8, c or "#dfeaf6")


def flapper(L, g, c):
    """Two long ropes of pearls with a knot."""
    strand(L, neck_line(g, 520, wide=6), 74, 3.1)
    strand(L, neck_line(g, 446, wide=2), 54, 3.1)
    for dx, dy in ((0, 0), (5, 5), (-5, 6), (1, 11), (-3, 17), (3, 22), (-1, 28)):
        pearl(L, 402 + dx, 518 + dy, 3.3)


def choker(L, g, c, w):
    """A ribbon around the neck; gives its middle."""
    def edge(dy):
        left, right = ((x_at(g[side], y + dy) + way * .8, y + dy, 1) for side, y, way in (("neckL", 282, -1),
                                                                                       ("neckR", 284, 1)))
        return [left, ((left[0] + right[0]) / 2, 299 + dy), right]

    upper, lower = edge(-w / 2), edge(w / 2)
    band, (x, y) = shape(upper + lower[::-1]), upper[1]
    L.soft(spline(moved(lower, 0, 1)), "#5a2038", 2.4, 1.2, .4)
    L.fill(band, L.lin(upper[0][0], 0, upper[2][0], 0, (0, c["deep"]), (.25, c["base"]), (.7, c["base"]), (1, c["deep"])))
    L.line(band, c["line"], .8, .8)
    return x, y + w / 2


def velvet(L, g, c):
    """A velvet ribbon with a cameo."""
    x, y = choker(L, g, cloth(c or "#2b2733"), 9)
    L.open(f"translate({x:.1f} {y + 2:.1f})")
    L.fill(shape([(-8, 0), (0, -11), (8, 0), (0, 11)]), "#b98d4f")
    L.fill(shape([(-6, 0), (0, -9), (6, 0), (0, 9)]), "#d98f80")
    L.fill(shape([(-2.4, 6, 1), (-1.6, 1), (-3, -3), (0, -6.4), (3, -3.4), (2, 0), (3.4, 6, 1)]), "#fff6ec")
    L.close()


def locket(L, g, c):
    line = neck_line(g, 366)
    chain(L, line, GOLD, 1.3)
    x, y = line[30]
    d = shape(
        place([(0, -.35, 1), (.35, -.8), (.85, -.6), (.85, 0), (0, .95, 1), (-.85, 0), (-.85, -.6),
               (-.35, -.8)], x, y + 9, 0, 12))
    L.fill(d, L.rad(x - 4, y + 4, 17, (0, "#fff0c8"), (.5, "#e0b866"), (1, "#a5783a")))
    L.line(d, "#7a5522", 1.1, .8)
    gem(L, x, y + 8, 3, c or "#e88a9a")


def layered(L, g, c):
    """Three fine chains of different length."""
    for low, r in ((326, 0), (350, 3.2), (386, 5)):
        line = neck_line(g, low)
        chain(L, line, GOLD, 1.1)
        if r:
            gem(L, *line[30], r, c or "#f0d8a0")
        for k in (14, 22, 38, 46):
            L.dot(*line[k], 1.7, "#f3d99a")


def riviere(L, g, c):
    """Coloured stones that grow towards the middle, with a drop."""
    line = neck_line(g, 344)
    for i, (x, y) in enumerate(sample(line, 17)):
        gem(L, x, y, 3.2 + 3.4 * (1 - abs(i - 8) / 8)**1.3, c or "#4f9a7a")
    x, y = line[30]
    L.line(f"M{x:.1f} {y + 6:.1f}v8", SILVER, 1.4)
    L.open(f"translate({x:.1f} {y + 14:.1f})")
    L.fill(shape([(0, 0, 1), (7, 12), (0, 19), (-7, 12)]),
           L.rad(-2, 9, 14, (0, "#ffffff"), (.4, c or "#4f9a7a"), (1, mix(c or "#4f9a7a", "#102018", .5))))
    L.close()


def lariat(L, g, c):
    """A fine chain that falls between two stars."""
    line = neck_line(g, 346)
    chain(L, line, SILVER, 1.2)
    x, y = line[30]
    L.line(f"M{x:.1f} {y:.1f}v54", SILVER, 1.3)
    for dy, r in ((0, 6.4), (54, 7.4), (26, 2)):
        ray = [(r * k * math.sin(a), -r * k * math.cos(a), 1) for i in range(8)
               for k, a in [(.34 if i % 2 else 1.3, math.pi * i / 4)]]
        L.fill(shape(place(ray, x, y + dy)), "#eef2fb")
        L.line(shape(place(ray, x, y + dy)), "#6d7398", .8, .8)


def shells(L, g, c):
    line = neck_line(g, 340)
    chain(L, line, "#c9a27c", 2)
    for i, (x, y) in enumerate(sample(line, 11)[1:-1]):
        r = 6 + 3.4 * (1 - abs(i - 4) / 4)
        d = shape(
            place([(0, -.7, 1), (.9, .1), (.5, .8), (0, .95), (-.5, .8), (-.9, .1)], x, y + 5, (4 - i) * 7,
                  r))
        L.fill(d, ("#fbe9dc", "#f4c9b8", "#fff6ee")[i % 3])
        L.line(d + strokes(place([(0, -.6), (k, .75)], x, y + 5, (4 - i) * 7, r) for k in (-.45, 0, .45)),
               "#a8705c", .8, .8)


def bib(L, g, c):
    """A collar of golden leaves that covers the neckline."""
    for row, (low, size) in enumerate(((352, 15), (336, 13), (322, 11))):
        for i, (x, y) in enumerate(sample(neck_line(g, low), 15 - row)):
            turn = (7 - row / 2 - i) * -9
            d = shape(place([(0, -.2, 1), (.42, .35), (0, 1.1, 1), (-.42, .35)], x, y, -turn, size))
            L.fill(d, (GOLD, "#e6c27a", "#f4dca0")[(i + row) % 3])
            L.line(d, "#7a5522", .8, .8)


def ribbon_bow(L, g, c):
    t = cloth(c or "#e8a9b4")
    bow(L, *choker(L, g, t, 6), 14, t, 3.2)


NECKLACES = {
    "pearls": pearls,
    "pendant": pendant,
    "collar": collar,
    "flapper": flapper,
    "velvet": velvet,
    "locket": locket,
    "layered": layered,
    "riviere": riviere,
    "lariat": lariat,
    "shells": shells,
    "bib": bib,
    "ribbon": ribbon_bow
}


def drop(L, x, c):
    gem(L, x, 0, 3)
    L.line(f"M{x} 2V9", GOLD, 1.2)
    gem(L, x, 15, 5.4, c)


def stud(L, x, c):
    pearl(L, x, 0, 4.8)


def hoop(L, x, c):
    ring = f"M{x} 0C{x - 17} 4 {x - 16} 32 {x} 32C{x + 16} 32 {x + 17} 4 {x} 0"
    L.line(ring, mix(c, "#3a2030", .5), 3.4)
    L.line(ring, c, 2.2)
    L.line(f"M{x - 11} 10C{x - 13} 18 {x - 10} 26 {x - 5} 29", "#fff3d0", 1.1, .9)


def chandelier(L, x, c):
    gem(L, x, 0, 3.6, c)
    for dx, y, r in ((-7, 13, 3), (0, 13, 4), (7, 13, 3), (-9, 23, 2.6), (-3, 24, 2.6), (3, 24, 2.6),
                     (9, 23, 2.6), (-5, 33, 2.2), (0, 35, 2.8), (5, 33, 2.2)):
        L.line(f"M{x + dx * .5} {y - 9}L{x + dx} {y}", SILVER, .9)
        gem(L, x + dx, y, r, c)


def feather(L, x, c):
    t = cloth(c)
    for k, turn in ((34, -7), (42, 3), (30, 13)):
        d = shape(
            place([(0, .06, 1), (.16, .4), (.1, .85), (0, 1, 1), (-.1, .85), (-.16, .4)], x, 4, -turn, k))
        L.fill(d, t["base"] if turn != 3 else t["light"])
        L.line(d + spline(place([(0, .06), (0, .95)], x, 4, -turn, k)), t["line"], .8, .7)
    L.dot(x, 3, 3, GOLD)


def tassel(L, x, c):
    t = cloth(c)
    L.dot(x, 0, 3, GOLD)
    L.line(f"M{x} 2v8", GOLD, 1.2)
    L.fill(shape([(x - 3.4, 12, 1), (x + 3.4, 12, 1), (x + 5.6, 27), (x + 6.4, 39, 1), (x, 40.5), (x - 6.4, 39, 1),
                  (x - 5.6, 27)]), t["deep"])
    for k, tone in zip(range(-4, 5), ("base", "light", "shine", "base", "light", "base", "shade", "base", "shade")):
        L.line(spline([(x + k * .7, 13), (x + k * 1.25, 26), (x + k * 1.45, 38.4 + k % 3 * .7)]), t[tone], 1.1)
    L.line(f"M{x - 3} 12h6M{x - 3.2} 16h6.4", GOLD, 2.6)
    L.dot(x, 9, 3.4, GOLD)
    L.dot(x - 1, 8, 1.2, "#f8e3ac")


def blossom(L, x, c):
    L.use(rose(L, c), x, 2, .42)
    L.line(f"M{x} 9v9", GOLD, 1)
    pearl(L, x, 21, 3.4)


def moon(L, x, c):
    L.line(f"M{x} 0v8", c, 1.2)
    L.open(f"translate({x} 17)")
    d = shape([(4, -9, 1), (-6, -7), (-9, 1), (-4, 8), (4, 9, 1), (-1, 4), (-2, -3)])
    L.fill(d, c)
    L.line(d, mix(c, "#3a2030", .5), .9)
    gem(L, 4, 0, 2.2)
    L.close()


EARRINGS = {
    "drop": drop,
    "stud": stud,
    "hoop": hoop,
    "chandelier": chandelier,
    "feather": feather,
    "tassel": tassel,
    "blossom": blossom,
    "moon": moon
}


def earrings(L, cut, color):
    for x, y in ((61, 30), (-55, 28)):
        L.open(HEAD_AT + f" translate(0 {y})")
        EARRINGS[cut](L, x, color)
        L.close()


def head_chain(L, c):
    """A chain on the parting with a drop on the forehead."""
    L.open(HEAD_AT)
    for line in ([(-4, -104), (-5, -80), (-6, -56)], [(-64, -58), (-36, -64), (-6, -58), (34, -66),
                                                      (70, -58)]):
        L.line(spline(line), "#8a6a32", 2.4, .6)
        L.line(spline(line), "#ecc878", 1.5)
        for x, y in sample(line, 11):
            L.dot(x, y, 1.8, "#f8e3ac")
    L.dot(-6, -49, 8.4, GOLD)
    gem(L, -6, -49, 6, c)
    pearl(L, -6, -37, 3)
    L.close()


@maker("necklace", fitted=False)
def make_necklace(g, cut, color=None):
    return {"over": paint((NECKLACES[cut], g, color))}


@maker("earrings", fitted=False)
def make_earrings(_, color, cut="drop"):
    pair = Layer(frame=(-60, -40, 120, 120))
    for x in ((-16, 16) if cut in ("hoop", "chandelier") else (-11, 11)):
        EARRINGS[cut](pair, x, color)
    return {"over": paint((earrings, cut, color)), "alone": pair}


@maker("parure", fitted=False)
def make_parure(g, cut, ears, color, head=False):
    """A matching set of necklace and earrings, with a chain for the head if wanted."""
    L = paint((NECKLACES[cut], g, color), (earrings, ears, color))
    if head:
        head_chain(L, color)
    laid_out = paint((NECKLACES[cut], g, color))
    laid_out.open("translate(0 294)")
    for x in (358, 448):
        EARRINGS[ears](laid_out, x, color)
    laid_out.close()
    return {"over": L, "alone": laid_out}


@maker("piercing", fitted=False)
def make_piercing(_, color):
    L = Layer()
    L.open(HEAD_AT)
    L.dot(-13.6, 30, 2.2, "#6a4a2a", .5)
    gem(L, -14, 29.6, 1.9, color)
    L.close()
    return {"over": L}


@maker("nothing", fitted=False)
def make_nothing(_):
    """The card that stands for no item: its picture is empty."""
    L = Layer()
    L.line("M330 610a70 70 0 1 0 140 0a70 70 0 1 0 -140 0M351 659L449 561", "#8d5468", 13, .75)
    return {"over": Layer(), "card": L}
