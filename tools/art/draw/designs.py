"""Pieces that players put together in the design mode, from sleeves and trails to stickers and patterns."""
import math
import random

from draw.collars import COLLARS
from draw.fabrics import WOVEN, leaf, petals, scatter, stitch
from draw.flowers import leaves, rose
from draw.gowns import lower, sleeve_plane
from draw.hems import hem_trims
from draw.skirts import Skirt, draw_lining, draw_skirt, draw_train, floor_shadow, slit
from draw.trims import belt, bow, gem, pearl
from kit.colour import cloth, mix
from kit.curves import lerp, place, shape, spline, strokes, x_at
from kit.layer import Layer, paint
from kit.maker import maker


@maker("sleeves")
def make_sleeves(g, cut, color, fabric="satin", sheer=False):
    return {"over": sleeve_plane(g, cloth(color), fabric, cut, sheer)}


@maker("trail")
def make_trail(g, cut, color, fabric="satin", hem=None, accent=None, tiers=0, sash="ribbon", long=1.2):
    """An open overskirt that ends in a train: it goes around behind the gown."""
    c, L, back, g = cloth(color), Layer(), Layer(), dict(g, room=g["room"] + 22)  # wider than the gown beneath it
    sk = Skirt(g, cut, fabric)
    floor_shadow(back, sk)
    draw_train(back, sk, c, fabric, long, cloth(accent) if hem == "band" else None)
    draw_lining(back, sk, c)
    around, edges = slit(sk, wide=True)
    L.open(inside=around)
    lower(L, g, c, cut, fabric, tiers=tiers, trims=hem_trims(hem, accent and cloth(accent)))
    L.close()
    L.line(edges, c["line"], 1.5, .6)
    belt(L, g, cloth(accent or color), sash)
    return {"under": L, "back": back}


@maker("train")
def make_train(g, color, fabric="satin", hem=None, accent=None, tiers=0):
    """A wide skirt of which a gown in front of it leaves the sides in view, and what of it lies on the floor."""
    L, c = Layer(), cloth(color)
    draw_train(L, Skirt(g, "ball"), c, fabric, .5, cloth(accent) if hem == "band" else None)
    lower(L, g, c, "court", fabric, tiers=tiers, trims=hem_trims(hem, accent and cloth(accent)))
    return {"over": L}


@maker("collar")
def make_collar(g, kind, color):
    return {"over": paint((COLLARS[kind], g, cloth(color)))}


@maker("belt")
def make_belt(g, kind, color):
    return {"under": paint((belt, g, cloth(color), kind))}


def heart(r):
    return shape(place([(0, -.35, 1), (.35, -.8), (.85, -.6), (.85, 0), (0, .95, 1), (-.85, 0), (-.85, -.6),
                        (-.35, -.8)], 0, 0, 0, r))


def star(r, points=5, inner=.42):
    return shape([(r * k * math.sin(a), -r * k * math.cos(a), 1) for i in range(2 * points)
                  for k, a in [(inner if i % 2 else 1, math.pi * i / points)]])


def butterfly(r):
    return "".join(shape(place(wing, 0, 0, 0, r, way)) for way in (-1, 1) for wing in (
        [(0, -.1, 1), (.35, -.85), (1, -.95), (1.05, -.3), (.5, .05)],
        [(0, 0, 1), (.55, .1), (.8, .5), (.45, .95), (.12, .5)]))


CUTOUTS = {
    "heart": heart(46), "star": star(50), "diamond": star(54, 4, .55), "butterfly": butterfly(54),
    "drop": shape([(0, -62, 1), (30, 4), (0, 44), (-30, 4)]),
    "moon": shape([(18, -50, 1), (-24, -34), (-34, 10), (-6, 46), (34, 40, 1), (2, 18), (-2, -22)]),
    "flower": petals(6, 52, hollow=False) + "M-20 0a20 20 0 1 1 40 0a20 20 0 1 1 -40 0",
    "leaf": leaf(0, -56, 0, 112).split("Z")[0] + "Z",
}


@maker("cutout")
def make_cutout(_, form):
    """A plain shape: it punches a hole of its own outline."""
    L = Layer()
    L.open("translate(402 500)")
    L.fill(CUTOUTS[form], "#f6e7ea")
    L.close()
    return {"over": L}


def drape_swag(L, g, c):
    """Folds gathered on one hip."""
    x0, x1 = x_at(g["outL"], 524) - 6, x_at(g["outR"], 690) + 16
    d = shape([(x0, 520, 1), (402, 534), (x_at(g["outR"], 516) + 6, 512, 1), (x1, 640), (x1 + 10, 760, 1),
               (440, 740), (340, 640)])
    fold_cloth(L, d, c, [[(x0 + 4, 524 + 6 * i), (lerp(x0, x1, .45), 570 + 27 * i), (x1 + 6, 560 + 33 * i)]
                         for i in range(7)])


def drape_shoulder(L, g, c):
    """A sash from one shoulder to the opposite hip."""
    a, b = g["armholeR"][0], (x_at(g["outL"], 560) - 6, 560)
    d = shape([(a[0] - 44, a[1] - 12, 1), (a[0] + 6, a[1] - 2, 1), (470, 430), (400, 524),
               (b[0] + 20, b[1] + 60, 1), (b[0], b[1] - 26, 1), (372, 440)])
    fold_cloth(L, d, c, [[(a[0] - 38 + 9 * i, a[1] - 10), (402 + 14 * i, 430 + 5 * i),
                          (b[0], b[1] - 16 + 15 * i)] for i in range(6)])


def drape_cowl(L, g, c):
    """A soft cowl from shoulder to shoulder."""
    (x0, y0), (x1, y1) = g["armholeL"][0], g["armholeR"][0]
    d = shape([(x0, y0, 1), (x0 + 36, y0 - 8, 1), (402, 400), (x1 - 36, y1 - 10, 1), (x1, y1, 1), (470, 430),
               (402, 488), (334, 430)])
    fold_cloth(L, d, c, [[(x0 + 30 - 7 * i, y0), (402, 404 + 19 * i), (x1 - 30 + 7 * i, y1)]
                         for i in range(6)])


def drape_peplum(L, g, c):
    draw_skirt(L, Skirt(g, "skater", cut=.42), c, "satin")


def drape_waterfall(L, g, c):
    """A cascade of cloth down one side."""
    x = x_at(g["outR"], 524)
    for i in (3, 2, 1, 0):
        w, y = 40 + 12 * i, 520 + i * 118
        d = shape([(x - 34, y, 1), (x + 8, y - 4, 1), (x + w, y + 130), (x + w * .7, y + 190, 1),
                   (x + w * .2, y + 150), (x - 10, y + 200, 1), (x - 40, y + 110)])
        fold_cloth(L, d, c, [[(x - 20 + 12 * k, y), (x - 26 + k * (w + 30) / 3, y + 190)] for k in range(4)])


def drape_bow(L, g, c):
    bow(L, 404, 540, 78, c, 4.6)


def fold_cloth(L, d, c, folds):
    """A piece of cloth with soft folds along the given lines."""
    L.soft(d, c["deep"], 0, 6, .3)
    L.fill(d, c["base"])
    L.open(inside=d)
    L.soft(strokes(folds), c["deep"], 6, 3, .5)
    L.soft(strokes([(x + 3, y + 8) for x, y in fold] for fold in folds), c["shine"], 5, 2.6, .6)
    L.close()
    L.line(d, c["line"], 1.2, .6)


DRAPES = {"swag": drape_swag, "shoulder": drape_shoulder, "cowl": drape_cowl, "peplum": drape_peplum,
          "waterfall": drape_waterfall, "bow": drape_bow}


@maker("drape")
def make_drape(g, kind, color):
    return {"under": paint((DRAPES[kind], g, cloth(color)))}


def sticker_rose(L, c):
    leaves(L, [(0, 0, a, 44) for a in (60, 120, 240, 300)])
    L.use(rose(L, c["base"]), 0, 0, 1.5)


def sticker_butterfly(L, c):
    L.fill(butterfly(46), c["base"])
    L.fill(butterfly(28), c["shine"], .7)
    L.line(butterfly(46), c["line"], 1.4, .8)
    L.line("M0 -22V30M0 -22C-4 -40 -12 -44 -16 -46M0 -22C4 -40 12 -44 16 -46", c["line"], 3)


def sticker_heart(L, c):
    L.fill(heart(40), L.rad(-10, -14, 60, (0, c["shine"]), (.5, c["base"]), (1, c["shade"])))
    L.line(heart(40), c["line"], 1.4, .8)
    L.soft(spline([(-22, -16), (-16, -24), (-8, -24)]), "#ffffff", 6, 1.6, .8)


def sticker_star(L, c):
    L.fill(star(42), L.rad(-10, -14, 60, (0, c["shine"]), (.5, c["base"]), (1, c["shade"])))
    L.line(star(42), c["line"], 1.4, .8)
    gem(L, 0, 2, 10, c["light"])


def sticker_lace(L, c):
    stitch(L, "sprig", [(0, 0, 0, 1), (-34, 22, 40, .63), (35, 20, -50, .66)], c["light"], c["deep"], 2.7)


def sticker_pearls(L, c):
    for i in range(17):
        a = i * 2.4
        pearl(L, 10 * math.sqrt(i) * math.cos(a), 10 * math.sqrt(i) * math.sin(a), 7 - .24 * i)


def sticker_bow(L, c):
    bow(L, 0, -14, 34, c, 1.9)


def sticker_crown(L, c):
    d = shape([(-42, 26, 1), (-46, -20, 1), (-22, 4), (0, -36, 1), (22, 4), (46, -20, 1), (42, 26, 1)])
    L.fill(d, L.lin(-46, 0, 46, 0, (0, c["shine"]), (.5, c["base"]), (1, c["shade"])))
    L.line(d, c["line"], 1.5, .8)
    for x, y in ((-46, -22), (0, -38), (46, -22), (0, 14), (-24, 16), (24, 16)):
        pearl(L, x, y, 5)


STICKERS = {"rose": sticker_rose, "butterfly": sticker_butterfly, "heart": sticker_heart,
            "star": sticker_star, "lace": sticker_lace, "pearls": sticker_pearls, "bow": sticker_bow,
            "crown": sticker_crown}


@maker("sticker")
def make_sticker(_, kind, color):
    L = Layer()
    L.open("translate(402 560)")
    STICKERS[kind](L, cloth(color))
    L.close()
    return {"over": L}


@maker("pattern")
def make_pattern(_, print_name, color):
    """Only the print, without a ground: the cloth below keeps its colour and folds. The card shows it on cloth."""
    c, L, rnd = cloth(color) | {"print": color}, Layer(), random.Random(4)

    def at(u, t):
        return 224 + 165 * u, lerp(165, 772, t)  # below the hem of the longest base dress

    L.open("scale(1.8)")
    if print_name in WOVEN:
        WOVEN[print_name](L, at, c, rnd, 1)
    elif print_name in ("stars", "hearts"):
        form = star(1) if print_name == "stars" else heart(1)
        ref = L.define(("shape", print_name), f'<path id="@" d="{form}" fill="{color}"/>')
        for x, y, turn, k in scatter(at, 44, rnd):
            L.use(ref, x, y, 11 * k, turn % 40 - 20)
    else:
        stitch(L, print_name, scatter(at, 40, rnd), color, mix(color, "#3a1f3f", .4), 1)
    L.close()
    pale, ground = sum(int(color[i:i + 2], 16) for i in (1, 3, 5)) > 660, Layer()
    ground.fill("M96 286H712V1402H96Z", "#a3839c" if pale else "#fbf3ee")
    return {"beneath": ground, "over": L}
