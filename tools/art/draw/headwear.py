"""Tiaras, flower crowns and veils."""
import math

from draw.flowers import leaves, rose
from draw.trims import gem, pearl
from kit.bodies import HEAD_AT
from kit.colour import cloth
from kit.curves import corner, lerp, num, sample, shape, spline, strokes
from kit.layer import paint
from kit.maker import maker


def tiara(L):
    silver, edge, base = "#e3e2ee", "#8b87a3", sample([(-50, -72), (-26, -88), (4, -93), (34, -88),
                                                       (56, -72)], 13)
    points = [(x, y, 30 * math.exp(-((i - 3) / 1.6)**2) + 6) for i, (x, y) in enumerate(base[::2])]
    arches = strokes([(x - 7, y, 1), (x - 6, y - h * .5), (x, y - h, 1), (x + 6, y - h * .5), (x + 7, y, 1)]
                     for x, y, h in points)
    L.open(HEAD_AT)
    L.line(arches, edge, 3)
    L.line(arches, silver, 1.8)
    L.line(spline(base), edge, 6)
    L.line(spline(base), silver, 4.4)
    for x, y, h in points:
        gem(L, x, y - h - 2, 3.4)
        gem(L, x, y - h * .42, 2.2 + h / 16)
    for x, y in base:
        gem(L, x, y, 2.2)
    L.close()


def flower_crown(L, colors):
    line = sample([(-66, -48), (-46, -74), (-10, -88), (26, -88), (58, -70), (74, -42)], 11)
    L.open(HEAD_AT)
    leaves(L, [(x, y, a, 20) for i, (x, y) in enumerate(line)
               for a in (150 + i * 9, 200 + i * 9, 20 + i * 7)])
    for i, (x, y) in enumerate(line):
        L.use(rose(L, colors[i % len(colors)]), x, y, .82 if i % 2 else .58, i * 40)
    L.close()


def veil(L, c):
    """The long sheer sheet behind the figure; veil_comb is its front part."""
    def at(u, t):
        return 404 + u * lerp(66, 205, t**.8) + 10 * t, lerp(92, 1180, t) + 30 * math.cos(u * 1.5) * t

    left, right = ([at(u, i / 8) for i in range(9)] for u in (-1, 1))
    hem = [(x, y + (9 if i % 2 else -5)) for i, (x, y) in enumerate(at(u / 8, 1) for u in range(-7, 8))]
    d = shape([corner(left[0])] + left[1:-1] + [corner(left[-1])] + hem + [corner(right[-1])] +
              right[1:-1][::-1] + [corner(right[0])])
    L.fill(d, c["light"], .5)
    L.open(inside=d)
    for off, tone, w in ((0, "shade", 8), (.045, "shine", 6)):
        L.soft(strokes([at((u / 9 + off) * (.75 + .25 * t), t) for t in (0, .3, .65, 1)]
                       for u in range(-8, 9)), c[tone], w, 3, .6)
    L.close()
    L.line(d, c["shine"], 2.4, .9)
    L.line(d, c["deep"], .8, .6)


def veil_comb(L, c):
    d = shape([(-40, -92, 1), (-20, -106), (8, -111), (38, -105), (58, -88, 1), (34, -94), (8, -98),
               (-18, -96)])
    L.open(HEAD_AT)
    L.fill(d, c["light"], .85)
    L.line("".join(f"M{x} {num(-97 + abs(x - 8) * .1)}"
                   f"L{num(x + (x - 8) * .06)} {num(-108 + abs(x - 8) * .16)}"
                   for x in range(-30, 52, 6)), c["deep"], .9, .5)
    L.line(d, c["line"], 1, .6)
    for i, (x, y) in enumerate(sample([(-38, -91), (8, -98), (56, -87)], 13)):
        pearl(L, x, y, 3 + i % 2)
    L.close()


@maker("veil", fitted=False)
def make_veil(_, color):
    return {"back": paint((veil, cloth(color))), "over": paint((veil_comb, cloth(color)))}


@maker("tiara", fitted=False)
def make_tiara(_):
    return {"over": paint((tiara,))}


@maker("flower_crown", fitted=False)
def make_flower_crown(_, colors):
    return {"over": paint((flower_crown, colors))}
