"""What lies next to the skin: underwear, corsets and swimwear."""
import random

from draw.bodices import FRONTS, draw_bodice, straps
from draw.close_fit import bandeau, briefs, leg_openings, small_piece
from draw.fabrics import laid_on, woven
from draw.hems import hem_trims
from draw.hosiery import hems, on_legs
from draw.necklines import neckline
from draw.skirts import Skirt, draw_skirt
from draw.sleeves import draw_sleeves
from draw.trims import belt, bow
from kit.bodies import fitted
from kit.colour import cloth
from kit.curves import corner, lerp, moved, sample, shape, sides, spline, x_at
from kit.layer import Layer, paint
from kit.maker import maker


def sewn(L, g, c, d, fabric, finish=None):
    """A small piece of a fabric."""
    def at(u, t):
        y = lerp(300, 800, t)
        return lerp(x_at(g["outL"], y), x_at(g["outR"], y), (u + 1) / 2), y

    def over():
        laid_on(L, d, at, c, fabric, random.Random(1), .55)
        if finish:
            finish()

    small_piece(L, g, c, d, lambda: woven(L, at, c, fabric, random.Random(1), .6), over)


@maker("bra")
def make_bra(g, color, fabric="satin", neck="sweetheart", strap="thin", end=452, front=None, accent=None):
    """A top from bra to camisole or corset."""
    c, L = cloth(color), Layer()
    if strap:
        straps(L, g, c, strap)
    mx = (x_at(g["outL"], 480) + x_at(g["outR"], 480)) / 2
    sewn(L, g, c, bandeau(g, neck, end), fabric,
                front and (lambda: FRONTS[front](L, g, mx, 420, end + 6, cloth(accent or color))))
    if not front and accent:
        bow(L, mx, 422, 8, cloth(accent), 1.3)
    return {"under": L}


@maker("briefs")
def make_briefs(g, color, fabric="satin", top=640, low=672, accent=None):
    c, L = cloth(color), Layer()
    sewn(L, g, c, briefs(g, top, low), fabric)
    if accent:
        bow(L, (x_at(g["outL"], top) + x_at(g["outR"], top)) / 2, top + 12, 8, cloth(accent), 1.3)
    return {"under": L}


@maker("swimsuit")
def make_swimsuit(g, color, fabric="satin", neck="sweetheart", strap="thin", top=None, end=None, low=668,
                  print_color=None, accent=None, skirt=None, skirt_fabric="chiffon", skirt_color=None,
                  drape=False):
    """A one-piece, or with `end` and `top` a two-piece; skirt adds a sarong or a ruffle."""
    c = cloth(color) | ({"print": print_color} if print_color else {})
    L, back = Layer(), Layer()
    if strap:
        straps(L, g, c, strap)
    if end:
        sewn(L, g, c, briefs(g, top or 640, low), fabric)
        sewn(L, g, c, bandeau(g, neck, end), fabric)
    else:
        left, right = ([(x_at(g[k], y) + 2 * way, y) for y in (414, 440, 475, 505, 524, 560, 600, 650)
                        if y < low - 20] for k, way in (("outL", -1), ("outR", 1)))

        def folds():
            for y in range(410, 650, 17):
                line = spline([(x_at(g["outL"], y) - 4, y), (402, y + 9), (x_at(g["outR"], y) + 4, y - 7)])
                L.soft(line, c["deep"], 4, 2.4, .4)

        sewn(L, g, c, shape(neckline(g, neck) + right + leg_openings(g, low) + left[::-1]), fabric,
             folds if drape else None)
    if skirt:
        sk = Skirt(g, skirt, skirt_fabric, top=640)
        draw_skirt(L, sk, cloth(skirt_color or color), skirt_fabric, trims=hem_trims(None, None))
        bow(L, x_at(g["outL"], 640) + 22, 652, 24, cloth(skirt_color or color), 3)
    if accent:
        bow(L, 402, 424, 13, cloth(accent), 1.6)
    return {"under": L, **({"back": back} if back.out else {})}


@maker("stockings")
def make_stockings(g, color, accent, fabric="lace"):
    """A corset with garters and sheer stockings."""
    c, a, L = cloth(color), cloth(accent), Layer()
    top = 838
    for d, outer, inner in zip(on_legs(g, top), ("outL", "outR"), ("inL", "inR")):
        x0, x1 = x_at(g[outer], top), x_at(g[inner], top)
        band = spline([(x0, top + 5), ((x0 + x1) / 2, top + 10), (x1, top + 5)])
        L.fill(d, c["light"], .42)
        L.open(inside=d)
        L.line(band, c["line"], 17, .4)
        L.line(band, c["base"], 15)
        L.close()
        x = lerp(x0, x1, .4)
        L.line(f"M{x:.0f} {top + 6}L{lerp(x, 402, .12):.0f} 590", a["base"], 4)
    hems(L, g, c)
    sewn(L, g, c, briefs(g, 640, 672), fabric)
    sewn(L, g, c, bandeau(g, "bustier", 600), fabric, lambda: FRONTS["lacing"](L, g, 401, 416, 604, a))
    return {"under": L}


def binding(L, line, c):
    """A silk band along an open edge."""
    left, right = sides([(x, y, 6) for x, y in sample(line, 12)])
    d = shape([corner(left[0])] + left[1:-1] + [corner(left[-1]), corner(right[-1])] + right[-2:0:-1] + [corner(right[0])])
    L.soft(spline(moved(line[1:], 3, 4)), c["deep"], 9, 3, .35)
    L.fill(d, c["base"])
    L.line(spline(moved(line, -1.6, -1)), c["shine"], 2.4, .8)
    L.line(d, c["line"], 1.1, .55)


@maker("robe")
def make_robe(g, color, accent, fabric="satin"):
    """The upper half of a short robe, as she wears it before anybody dresses her."""
    c, a, L = cloth(color), cloth(accent), Layer()
    draw_bodice(L, g, c, fabric, "wrap", loose=4)
    edges = [fitted(g, line) for line in ([(343, 310), (373, 374), (412, 452)],
                                          [(462, 315), (443, 386), (419, 452), (374, 500), (354, 516)])]
    for line in edges:
        binding(L, line, a)
    belt(L, g, a, "bow")
    return {"under": L, "over": paint((draw_sleeves, g, c, fabric, "robe"))}


@maker("robeskirt")
def make_robe_skirt(g, color, accent, fabric="satin"):
    """Its lower half, which one side is laid over."""
    c, a, L, sk = cloth(color), cloth(accent), Layer(), Skirt(g, "robe", fabric)
    draw_skirt(L, sk, c, fabric)
    L.open(inside=sk.outline())
    binding(L, [sk.at(u, t) for u, t in ((-.2, 0), (-.12, .3), (-.02, .7), (.06, 1.05))], a)
    L.close()
    return {"under": L}
