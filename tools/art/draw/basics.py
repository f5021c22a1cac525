"""What lies next to the skin: underwear, corsets and swimwear."""
import random

from draw.bodices import FRONTS, straps
from draw.close_fit import bandeau, briefs, leg_openings, small_piece
from draw.fabrics import laid_on, woven
from draw.hems import hem_trims
from draw.necklines import neckline
from draw.skirts import Skirt, draw_skirt
from draw.trims import bow
from kit.colour import cloth
from kit.curves import lerp, shape, spline, x_at
from kit.layer import Layer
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
    for outer, inner in (("outL", "inL"), ("outR", "inR")):
        ys = (842, 900, 985, 1045, 1115, 1190, 1248)
        d = shape([(x_at(g[outer], ys[0]), ys[0], 1)] + [(x_at(g[outer], y), y) for y in ys[1:]] +
                  [(x_at(g[inner], y), y) for y in ys[:0:-1]] + [(x_at(g[inner], ys[0]), ys[0], 1)])
        L.fill(d, c["light"], .42)
        band = [(x_at(g[outer], 846), 846), (x_at(g[inner], 846), 846)]
        L.line(spline(band), c["line"], 17, .4)
        L.line(spline(band), c["base"], 15)
        x = lerp(band[0][0], band[1][0], .4)
        L.line(f"M{x:.0f} 846L{x + 4:.0f} 700", a["base"], 4)
    sewn(L, g, c, briefs(g, 640, 672), fabric)
    sewn(L, g, c, bandeau(g, "bustier", 600), fabric, lambda: FRONTS["lacing"](L, g, 401, 416, 604, a))
    return {"under": L}
