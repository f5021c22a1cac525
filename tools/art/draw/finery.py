"""Gloves, stockings, sashes, belts, glasses and other finishing touches."""
import math
import random

from draw.coats import draw_fronts
from draw.fabrics import laid_on, net, scatter, stitch
from draw.face import EYES
from draw.figure import arms, hand_outline
from draw.flowers import leaves, rose
from draw.headwear import wreath
from draw.hosiery import hems, on_legs
from draw.jewels import neck_line
from draw.sleeves import draw_sleeves
from draw.trims import belt, bow, gem, pearl
from draw.wrists import bracelet
from kit.bodies import HEAD_AT, hand_of
from kit.colour import GOLD, cloth, mix
from kit.curves import dist, lerp, moved, place, sample, shape, spline, strokes, tube, x_at
from kit.layer import Layer, paint
from kit.maker import maker


def gloves(L, g, c, long=True, fabric="satin"):
    """Gloves are the arms once more, in cloth: to the elbow and beyond, or to the wrist."""
    region = ""
    for side in "LR":
        (x0, y0, _), *_, (x1, y1, _) = hand_of(g, side)[0]
        region += tube([(x, y, r + 14) for x, y, r in sample(g["arm" + side], 40)[18 if long else -3:]] +
                       [(x1, y1, 56), (3 * x1 - 2 * x0, 3 * y1 - 2 * y0, 56)], False)
    L.open(inside=region)
    arms(L, g, c)
    if fabric == "lace":
        for side in "LR":
            limb = g["arm" + side][4 if long else -1:]
            for i, (x, y, r) in enumerate(sample(limb, 15) if long else []):
                stitch(L, "bloom", [(x + r * .4 * (i % 3 - 1), y, i * 70, .8)], c["thread"], c["deep"])
            net(L, hand_outline(g, side), dict(c, thread=c["shade"]), .8)
    L.close()
    for side, k in (("L", 4), ("R", 4)) if long else (("L", -1), ("R", -1)):
        x, y, r = g["arm" + side][k]
        if not long:
            for dx in range(-2, 3):
                L.dot(x + dx * r * .45, y - 6 + abs(dx), 3.2, c["light"])


def garter(L, g, c):
    """A frilled garter with a bow on one thigh."""
    y = 838
    x0, x1 = x_at(g["outL"], y), x_at(g["inL"], y)
    line = [(x0 - 2, y), ((x0 + x1) / 2, y + 9), (x1 + 2, y)]
    for i, (x, yy) in enumerate(sample(line, 17)):
        for dy in (-8, 8):
            L.dot(x, yy + dy, 5.6, c["light"])
            L.dot(x, yy + dy, 2, c["shade"], .7)
    L.line(spline(line), c["line"], 15)
    L.line(spline(line), c["base"], 13)
    bow(L, (x0 + x1) / 2 - 6, y + 9, 17, cloth("#8fb5dc"), 2.2)


def hose(L, g, c, weave):
    """Sheer or patterned tights."""
    for d, outer, inner in zip(on_legs(g, 650), ("outL", "outR"), ("inL", "inR")):
        L.fill(d, c["base"], .42)
        L.open(inside=d)
        if weave == "fishnet":
            ref = L.define(
                "fishnet", '<pattern id="@" width="17" height="17" patternUnits="userSpaceOnUse">'
                f'<path d="M0 0L17 17M17 0L0 17" stroke="{c["deep"]}" stroke-width="1.8"/></pattern>')
            L.fill(d, f"url(#{ref})", .95)
        elif weave == "stripes":
            for y in range(700, 1260, 44):
                L.line(spline([(270, y), (x_at(g[outer], y), y), (x_at(g[inner], y), y + 3), (560, y)]),
                       c["base"], 21, .9)
        else:

            def at(u, t):
                y = lerp(720, 1250, t)
                return lerp(x_at(g[outer], y), x_at(g[inner], y), (u + 1) / 2), y

            stitch(L, "bloom", scatter(at, 30, random.Random(3)), c["thread"], c["deep"], .9)
        L.close()
        L.line(d, c["line"], 1, .4)
    hems(L, g, c)


def anklet(L, g, c):
    """Flowers around one ankle."""
    y = 1238
    line = sample([(x_at(g["outR"], y) + 1, y), ((x_at(g["outR"], y) + x_at(g["inR"], y)) / 2, y + 7),
                   (x_at(g["inR"], y) - 1, y)], 6)
    leaves(L, [(x, yy, a, 9) for x, yy in line for a in (30, 200)])
    for i, (x, yy) in enumerate(line):
        L.use(rose(L, (c["base"], "#fbeee6")[i % 2]), x, yy, .34, i * 60)


def bride_sash(L, g, c):
    """A satin sash from the shoulder to the hip, with gilded edges and a rosette."""
    (ax, ay), hip = g["neckL"][-2], x_at(g["outR"], 640)
    mx = (x_at(g["outL"], 524) + x_at(g["outR"], 524)) / 2
    d = shape([(ax - 16, ay + 2, 1), (ax + 22, ay - 8, 1), (mx + 8, 470), (hip + 4, 610, 1),
               (hip - 2, 668, 1), (mx - 14, 520), (ax + 4, 400)])
    L.soft(d, "#2c1232", 0, 5, .3)
    L.fill(d, L.lin(300, 330, 520, 660, (0, c["light"]), (.3, c["shine"]), (.6, c["base"]), (1, c["shade"])))
    L.line(d, GOLD, 2.6)
    bow(L, hip - 14, 640, 24, c, 3)
    L.use(rose(L, c["base"]), hip - 14, 640, .8)


def flower_belt(L, g, c):
    y, rnd = 521, random.Random(4)
    line = sample([(x_at(g["outL"], y) - 3, y), ((x_at(g["outL"], y) + x_at(g["outR"], y)) / 2, y + 11),
                   (x_at(g["outR"], y - 8) + 3, y - 7)], 15)
    leaves(L, [(x, yy, rnd.uniform(0, 360), 19) for x, yy in line * 2])
    for i, (x, yy) in enumerate(line):
        L.use(rose(L, (c["base"], "#fbeee6", mix(c["base"], "#ffffff", .5))[i % 3]), x,
              yy + rnd.uniform(-4, 4), rnd.uniform(.4, .68), i * 70)


def back_bow(L, g, c):
    """A large bow whose loops show on both sides of the waist."""
    x, y = (x_at(g["outL"], 524) + x_at(g["outR"], 524)) / 2, 528
    bow(L, x, y, 132, c, 3.6)


WAIST = {"flowers": flower_belt}


@maker("gloves")
def make_gloves(g, color, long=True, fabric="satin"):
    return {"over": paint((gloves, g, cloth(color), long, fabric)), "holds": ("L", "open")}


@maker("garter")
def make_garter(g, color):
    return {"under": paint((garter, g, cloth(color)))}


@maker("hose")
def make_hose(g, color, weave="lace"):
    return {"under": paint((hose, g, cloth(color), weave))}


@maker("anklet")
def make_anklet(g, color):
    return {"under": paint((anklet, g, cloth(color)))}


@maker("sash")
def make_sash(g, color):
    return {"under": paint((bride_sash, g, cloth(color)))}


@maker("waist")
def make_waist(g, kind, color):
    """A belt of its own: flowers, or one of the belts that dresses have."""
    c = cloth(color)
    return {"under": paint((WAIST[kind], g, c) if kind in WAIST else (belt, g, c, kind))}


@maker("back_bow")
def make_back_bow(g, color):
    return {"back": paint((back_bow, g, cloth(color))), "under": paint((belt, g, cloth(color), "wide"))}


@maker("boudoir_set")
def make_boudoir_set(g, color):
    """Lace gloves and a garter."""
    c = cloth(color)
    return {"under": paint((garter, g, c)), "over": paint((gloves, g, c, False, "lace")), "holds": ("L", "open")}


@maker("midsummer_set")
def make_midsummer_set(g, colors):
    """A wreath for the head and flowers for both wrists."""
    L = Layer()
    L.open(HEAD_AT)
    wreath(L, colors, 1.1)
    L.close()
    bracelet(L, g, "LR", "corsage", colors[0])
    return {"over": L}


@maker("cover_up")
def make_cover_up(g, color, fabric="lace", length=1010):
    """A sheer robe that hangs open."""
    c, L, over = cloth(color), Layer(), Layer()
    for layer, draw in ((L, lambda l: draw_fronts(l, g, c, fabric, length, 10, 14, 0, 46)),
                        (over, lambda l: draw_sleeves(l, g, c, fabric, "kimono", True))):
        layer.out.append('<g opacity=".8">')
        draw(layer)
        layer.close()
    return {"under": L, "over": over}


def lei(L, g, c):
    """A garland of flowers around the neck."""
    line = neck_line(g, 452, 27, 16)
    leaves(L, [(x, y, i * 47, 22) for i, (x, y) in enumerate(line)])
    for i, (x, y) in enumerate(line):
        L.use(rose(L, (c["base"], "#fff3e8", mix(c["base"], "#f3c04a", .5))[i % 3]), x, y, .72, i * 37)


def plumage(L, line, c, reach):
    """Down along a line: short barbs in all tones, the lit ones on top, that hang a little."""
    rnd = random.Random(8)
    L.soft(spline(moved(line[::3], 4, 6)), "#2c1232", reach * 1.5, 6, .3)
    L.line(spline(line), c["shade"], reach * .9)
    spots = sample(line, max(12, round(sum(map(dist, line, line[1:])) / 3)))
    for tone, long, wide in (("shade", 1, 1.5), ("deep", .8, 1.3), ("base", 1.04, 1.5), ("light", .86, 1.3), ("shine", .6, 1.1)):
        barbs = []
        for x, y in spots * (6 if tone in ("shade", "base") else 3):
            a, r = rnd.uniform(0, 2 * math.pi), reach * long * rnd.uniform(.6, 1.05)
            dx, dy = r * math.cos(a), r * math.sin(a)
            barbs.append([(x + dx * .2, y + dy * .2), (x + dx * .7, y + dy * .62), (x + dx, y + dy + r * .3)])
        L.line(strokes(barbs), c[tone], wide, .85)


def boa(L, g, c):
    """Feathers that fall from behind the neck, one end longer than the other."""
    for line in ([(376, 292), (350, 326), (336, 388), (340, 470), (322, 560), (308, 640), (322, 716)],
                 [(431, 294), (460, 330), (474, 396), (464, 486), (474, 590), (496, 690), (488, 800), (470, 872)]):
        plumage(L, sample(line, 40), c, 27)


def scarf(L, g, c):
    """A silk square knotted at the side."""
    line = [(x_at(g["neckL"], 290) - 3, 286), (388, 312), (416, 314), (x_at(g["neckR"], 292) + 3, 288)]
    L.line(spline(line), c["line"], 27)
    L.line(spline(line), c["base"], 25)
    L.soft(spline([(x, y - 5) for x, y in line]), c["shine"], 5, 2, .8)
    L.soft(spline([(x, y + 6) for x, y in line]), c["deep"], 4, 2, .5)
    for pts in ([(420, 310, 1), (452, 336), (470, 372, 1), (438, 366), (412, 326, 1)], [(418, 314, 1),
                                                                                        (430, 352),
                                                                                        (424, 396, 1),
                                                                                        (402, 364),
                                                                                        (406, 322, 1)]):
        d = shape(pts)
        L.fill(d, L.lin(400, 310, 470, 390, (0, c["light"]), (1, c["shade"])))
        L.line(d, c["line"], 1.1, .7)
        for x, y in ((430, 344), (446, 356), (416, 350), (418, 374)):
            L.dot(x, y, 2.6, c["shine"], .8)
    L.dot(416, 316, 10, c["line"])
    L.dot(415, 315, 9, c["light"])


NECKWEAR = {"lei": lei, "boa": boa, "scarf": scarf}


@maker("neckwear", fitted=False)
def make_neckwear(g, kind, color):
    c = cloth(color)
    behind = {"back": paint((plumage, [(372, 300), (386, 276), (404, 270), (422, 276), (436, 300)], c, 27))}
    return {"over": paint((NECKWEAR[kind], g, c)), **(behind if kind == "boa" else {})}


def glasses(L, kind, c):
    """Frames on the nose, with tinted or clear lenses."""
    L.open(HEAD_AT)
    lenses = {
        "heart": lambda w: [(0, -8, 1), (7, -15), (19, -12), (18, 2), (0, 17, 1), (-18, 2), (-19, -12),
                            (-7, -15)],
        "cat": lambda w: [(-17 * w, -8), (0, -12), (24 * w, -16, 1), (17 * w, 6), (0, 13), (-15 * w, 7)],
        "round":
        lambda w: [(16 * math.cos(a), 16 * math.sin(a)) for a in (i * math.pi / 6 for i in range(12))],
    }[kind]
    clear = kind == "round"
    for x, w in ((24, 1), (-33, -1)):
        d = shape(place(lenses(w), x, 5))
        L.soft(d, "#3a1f2a", 2, 2, .25)
        L.fill(
            d, "#ffffff" if clear else L.lin(x, -14, x, 20, (0, mix(c["base"], "#1a1020", .55), .92),
                                             (1, mix(c["base"], "#ffffff", .3), .6)), .16 if clear else 1)
        L.line(d, c["line"], 4.4)
        L.line(d, c["base"], 3)
        L.line(f"M{x - 9} -2l7 -6M{x - 5} 5l9 -8", "#ffffff", 2, .6)
    L.line("M7 2Q-5 -4 -16 2", c["line"], 3.6)
    L.line("M7 2Q-5 -4 -16 2", c["base"], 2.2)
    L.line("M42 0L61 4M-51 0L-57 3", c["line"], 3)
    L.close()


@maker("glasses", fitted=False)
def make_glasses(_, kind, color):
    return {"over": paint((glasses, kind, cloth(color)))}


@maker("lace_mask", fitted=False)
def make_lace_mask(_, color):
    """A small mask that leaves the eyes free."""
    c, L = cloth(color), Layer()
    L.open(HEAD_AT)
    d = shape([(-60, -12, 1), (-40, -24), (-5, -10), (34, -26), (66, -20, 1), (58, 10), (36, 25), (14, 22),
               (-5, 8), (-24, 23), (-44, 22), (-57, 6)])
    holes = "".join(
        shape([(*e["inner"], 1), *[(x, y - 3) for x, y in e["lid"]], (e["outer"][0] + 3 * e["way"], 3,
                                                                      1), *[(x, y + 3) for x, y in e["low"]]])
        for e in EYES)
    L.open(inside=d + holes)
    L.fill(d, c["base"], .95)
    laid_on(L, d, lambda u, t: (4 + 62 * u, lerp(-26, 26, t)), c, "lace", random.Random(2), .42)
    L.close()
    L.line(d + holes, c["light"], 1.6)
    for x, y in sample([(-60, -12), (-40, -24), (-5, -10), (34, -26), (66, -20)], 13):
        pearl(L, x, y, 2)
    L.close()
    return {"over": L}


@maker("brooch", fitted=False)
def make_brooch(_, kind, color):
    """Pinned below the left shoulder."""
    c, L = cloth(color), Layer()
    L.open("translate(350 396)")
    if kind == "dragonfly":
        for turn in (-112, -68, 112, 68):
            d = shape(place([(0, 0, 1), (5, 12), (0, 25), (-5, 12)], 0, -2, turn))
            L.fill(d, c["light"], .9)
            L.line(d, GOLD, 1.4)
        for k in range(6):
            gem(L, 0, -8 + k * 5.4, 3.8 - k * .4, c["base"])
    else:
        leaves(L, [(0, 0, a, 19) for a in (40, 140, 220, 320)], "#c9a35c")
        L.use(rose(L, c["base"]), 0, 0, .7)
        pearl(L, 0, 0, 4)
    L.close()
    return {"over": L}
