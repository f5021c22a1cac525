"""Bridal veils: a sheer sheet behind the figure and a comb on the hair."""
import math
import random

from draw.fabrics import scatter, stitch
from draw.figure import arms
from draw.flowers import leaves, rose
from draw.gowns import make_dress
from draw.sitter import SKIN, sitter
from draw.trims import gem, pearl
from kit.bodies import HEAD_AT
from kit.colour import cloth
from kit.curves import corner, lerp, num, sample, shape, strokes, taper
from kit.layer import Layer, joined, paint
from kit.maker import maker


def sheet(L, c, low, spread, edge):
    """The sheer cloth that falls behind the figure to `low`."""

    def at(u, t):
        return 404 + u * lerp(40, spread, t**.7) + 10 * t, lerp(112, low, t) + 30 * math.cos(u * 1.5) * t

    left, right = ([at(u, i / 8) for i in range(9)] for u in (-1, 1))
    hem = [(x, y + (9 if i % 2 else -5)) for i, (x, y) in enumerate(at(u / 8, 1) for u in range(-7, 8))]
    d = shape([corner(left[0])] + left[1:-1] + [corner(left[-1])] + hem + [corner(right[-1])] +
              right[1:-1][::-1] + [corner(right[0])])
    L.fill(d, c["light"], .36)
    L.open(inside=d)
    for off, tone, w in ((0, "shade", 8), (.045, "shine", 6)):
        L.soft(
            strokes([at((u / 9 + off) * (.75 + .25 * t), t) for t in (0, .3, .65, 1)] for u in range(-8, 9)),
            c[tone], w, 3, .45)
    if edge == "stars":
        for x, y, turn, k in scatter(at, 62, random.Random(4)):
            gem(L, x, y, 2.6 * k, "#ffffff")
    L.close()
    outline = sample(left + hem + right[::-1], 60)  # it tapers to nothing beside her neck
    L.fill(taper(outline, 3), c["shine"], .8)
    border = sample(left[2:] + hem + right[:1:-1], round((low + 2 * spread) / 17))
    if edge == "lace":
        stitch(L, "bloom", [(x, y, i * 67 % 360, 1.1) for i, (x, y) in enumerate(border)], c["thread"],
               c["deep"])
        stitch(L, "sprig", [(x + (404 - x) * .09, y - 12, i * 131 % 360, .7)
                            for i, (x, y) in enumerate(border[::2])], c["thread"], c["deep"])
    if edge == "pearls":
        for x, y in border[::1]:
            pearl(L, x, y, 3)
    if edge == "ribbon":
        L.fill(taper(outline, 8), c["line"], .5)
        L.fill(taper(outline, 6.4), "#fffaf6", .9)


def comb(L, c, top):
    """What holds the veil: pearls, flowers or leaves."""
    d = shape([(-40, -92, 1), (-20, -106), (8, -111), (38, -105), (58, -88, 1), (34, -94), (8, -98),
               (-18, -96)])
    L.open(HEAD_AT)
    L.fill(d, c["light"], .85)
    L.line(
        "".join(f"M{x} {num(-97 + abs(x - 8) * .1)}"
                f"L{num(x + (x - 8) * .06)} {num(-108 + abs(x - 8) * .16)}"
                for x in range(-30, 52, 6)), c["deep"], .9, .5)
    L.line(d, c["line"], 1, .6)
    line = sample([(-38, -91), (8, -98), (56, -87)], 13)
    for i, (x, y) in enumerate(line):
        if top == "pearls":
            pearl(L, x, y, 3 + i % 2)
        elif top == "leaves":
            leaves(L, [(x, y, 160 + 9 * i + k, 13) for k in (0, 70)], "#d9b567")
        elif i % 2 == 0:
            L.use(rose(L, ("#fbeee6", "#f3c9c6")[i // 2 % 2]), x, y, .42, i * 50)
    L.close()


def birdcage(L, c):
    """A short net over eyes and cheeks, with a flower at the temple."""
    L.open(HEAD_AT)
    d = shape([(-58, -72, 1), (-20, -100), (20, -104), (66, -84, 1), (84, -30), (72, 26), (44, 44), (6, 49),
               (-34, 45), (-66, 26), (-74, -26)])
    mesh = L.define(("mesh", c["line"]),
                    '<pattern id="@" width="13" height="13" patternUnits="userSpaceOnUse" '
                    f'patternTransform="rotate(4)"><path d="M0 0L13 13M13 0L0 13" stroke="{c["line"]}" '
                    'stroke-width=".9"/></pattern>')
    L.fill(d, c["light"], .1)
    L.fill(d, f"url(#{mesh})", .8)
    L.line(d, c["line"], .9, .6)
    for i, (x, y, _,
            _) in enumerate(scatter(lambda u, t: (4 + 60 * u, lerp(-60, 40, t)), 27, random.Random(2))):
        L.dot(x, y, 1.5, c["shine"], .95)
    leaves(L, [(56, -80, a, 24) for a in (20, 100, 190, 270)])
    for x, y, k in ((56, -80, 1), (38, -94, .6), (74, -62, .6)):
        L.use(rose(L, c["base"]), x, y, k, x * 3)
    L.close()


def mantilla(L, c):
    """Lace that frames the face and falls over both shoulders."""
    L.open(HEAD_AT)
    outer = [(-96, 214, 1), (-104, 120), (-92, 30), (-88, -40), (-52, -106), (6, -124), (62, -106), (94, -44),
             (96, 30), (112, 120), (106, 222, 1)]
    inner = [(70, 214, 1), (70, 120), (70, 30), (66, -36), (42, -76), (4, -88), (-36, -76), (-58, -34),
             (-62, 30), (-66, 120), (-62, 206, 1)]
    d = shape(outer + inner)
    L.fill(d, c["light"], .62)
    line = sample([(x, y) for x, y, *_ in outer], 44)
    edge = sample([(x, y) for x, y, *_ in inner], 40)
    stitch(L, "sprig", [((a + p) / 2, (b + q) / 2, i * 97 % 360, .75)
                        for i, ((a, b), (p, q)) in enumerate(zip(line[::2], edge[::-1][::2]))], c["thread"],
           c["deep"])
    stitch(L, "bloom", [(x, y, i * 67 % 360, .8) for i, (x, y) in enumerate(edge)], c["thread"], c["deep"])
    L.close()


def on_sitter(g, planes):
    """The thumbnail shows it worn with a plain gown, so that the length can be seen."""
    gown = make_dress(g, skirt="column", fabric="crepe", color="#d9a6b4", neck="straight")["under"]
    return planes | {"beneath": joined(sitter(g), gown, paint((arms, g, SKIN)))}


@maker("veil", fitted=False)
def make_veil(g, color, low=1180, spread=205, edge="plain", top="pearls"):
    c = cloth(color)
    return on_sitter(g, {"back": paint((sheet, c, low, spread, edge)), "over": paint((comb, c, top))})


@maker("birdcage", fitted=False)
def make_birdcage(g, color):
    net, portrait = paint((birdcage, cloth(color))), Layer()
    portrait.open(inside="M300 40H510V300H300Z")
    portrait.add(joined(sitter(g), net))
    portrait.close()
    return {"over": net, "alone": portrait}


@maker("mantilla", fitted=False)
def make_mantilla(g, color):
    c = cloth(color)
    return on_sitter(g, {"back": paint((sheet, c, 900, 170, "lace")), "over": paint((mantilla, c))})
