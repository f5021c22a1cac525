"""Shoes: an upper on a heel or sole, with straps, laces and trims."""
import random

from draw.flowers import leaves, rose
from draw.trims import bow, gem, pearl
from kit.colour import cloth
from kit.curves import corner, lerp, place, sample, shape, spline, strokes, x_at
from kit.layer import paint
from kit.maker import maker

# All in foot units: +x towards the other foot, +y from the ankle towards the toes.

TOES = [(-20, 56, 1), (-20, 74), (-11, 93), (1, 104), (12, 92), (21, 73), (20, 56, 1)]
UPPERS = {
    "pump": [[(13 * k, 20, 1), (17.5 * k, 40), (21 * k, 66, 1), (14.5 * k, 64), (14 * k, 42)]
             for k in (-1, 1)] + [TOES + [(12, 69), (0, 75), (-12, 69)]],
    "slipper": [[(13 * k, 26, 1), (17.5 * k, 44), (21 * k, 66, 1), (15 * k, 64), (14 * k, 46)]
                for k in (-1, 1)] + [[(-20, 56, 1), (-21, 76), (-14, 94), (0, 101), (15, 93), (22, 75),
                                      (20, 56, 1), (13, 72), (0, 80), (-13, 72)]],
    "peep": [[(13 * k, 20, 1), (17.5 * k, 40), (21 * k, 66, 1), (14.5 * k, 64), (14 * k, 42)]
             for k in (-1, 1)] + [[(-20, 54, 1), (-21, 72), (-16, 90, 1), (-6, 85), (8, 86), (17, 89, 1),
                                   (22, 72), (20, 54, 1), (12, 64), (0, 69), (-12, 64)]],
    "mule": [[(-20, 52, 1), (-21, 74), (-14, 92, 1), (0, 88), (15, 91, 1), (22, 74), (20, 52, 1), (12, 58),
              (0, 61), (-12, 58)]],
    "closed": [[(-17, 10, 1), (-20, 44), (-23, 72), (-16, 93), (0, 100), (16, 93), (23, 70), (20, 42),
                (17, 10, 1), (0, 16)]],
    "pointed": [[(-17, 8, 1), (-20, 42), (-21, 68), (-12, 92), (2, 110), (14, 90), (22, 66), (20, 40),
                 (17, 8, 1), (0, 16)]],
    "loafer": [[(-16, 22, 1), (-20, 46), (-23, 72), (-16, 93), (0, 100), (16, 93), (23, 70), (20, 44),
                (16, 22, 1), (13, 42), (0, 50), (-13, 42)]],
    "sandal": [],
}
STRAPS = {
    "toe": [((-19, 66), (0, 76), (19, 62)), ((-18, 80), (0, 89), (18, 76))],
    "ankle": [((-16, 18), (-2, 24), (14, 16))],
    "sides": [((-16, 22), (-15, 46), (-19, 66)), ((13, 20), (15, 44), (19, 62))],
    "mary": [((-18, 44), (0, 52), (17, 42))],
    "tbar": [((-16, 20), (-2, 26), (14, 18)), ((-1, 25), (0, 50), (0, 76))],
    "cross": [((-18, 30), (0, 48), (19, 62)), ((16, 28), (0, 48), (-19, 64))],
    "many": [((-16, 14), (0, 20), (14, 12)), ((-17, 30), (0, 37), (15, 28)), ((-18, 47), (0, 54), (17, 44)),
             ((-19, 64), (0, 72), (19, 61)), ((-17, 80), (0, 88), (17, 77)), ((0, 16), (0, 50), (0, 90))],
    "thong": [((-17, 56), (-6, 70), (1, 86)), ((18, 54), (10, 70), (1, 86))],
}
HEELS = {
    "stiletto": [(11, 30, 1), (19, 34), (19.5, 56), (18, 101, 1), (15, 101, 1), (14, 66)],
    "block": [(8, 30, 1), (21, 34), (23, 60), (24, 102, 1), (11, 102, 1), (10, 66)],
    "cowboy": [(8, 34, 1), (20, 36), (22, 70), (20, 98, 1), (9, 98, 1), (9, 70)],
}


def upper_part(L, d, at, c, finish):
    """One piece of leather or cloth with its light."""
    L.fill(d, c["base"])
    L.open(inside=d)
    L.soft(spline(at((17, 0), (20, 60), (6, 98))), c["deep"], 10, 4, .55)
    L.soft(spline(at((-9, 76), (-7, 88))), c["shine"], 8, 3, .9)
    if finish == "glitter":
        rnd = random.Random(5)
        for _ in range(90):
            x, y = at((rnd.uniform(-23, 23), rnd.uniform(5, 104)))[0]
            L.dot(x, y, rnd.uniform(.6, 1.5), rnd.choice((c["shine"], "#ffffff", c["deep"])), .9)
    if finish == "lace":
        for i in range(26):
            x, y = at((-20 + i % 6 * 8, 14 + i // 6 * 18 + i % 2 * 8))[0]
            for k in range(5):
                L.line(shape(place([(0, 0), (1.6, 3), (0, 6), (-1.6, 3)], x, y, k * 72 + i * 20)),
                       c["thread"], .8, .9)
    if finish == "patent":
        L.line(spline(at((-13, 66), (-14, 78), (-8, 90))), "#ffffff", 2.6, .8)
    L.close()
    L.line(d, c["line"], 1.2, .8)


def strap(L, line, c, w=4):
    L.line(spline(line), c["line"], w + 1.4)
    L.line(spline(line), c["base"], w)
    L.line(spline([(x - .6, y - .9) for x, y in line]), c["shine"], 1.1, .8)


def shaft(L, g, side, way, at, c, top, ease, toe, slouch=0):
    """A boot from its upper edge down to the toes."""
    ys = [y for y in (860, 935, 985, 1045, 1115, 1170, 1206) if y > top + 12]
    out, inn = ([(x_at(g[k + side], y) + w * way, y) for y in (top, *ys)]
                for k, w in (("out", -ease), ("in", ease)))
    foot = at((-19, 42), (-21, 70), (-13, 92), (1, 110 if toe == "pointed" else 103), (14, 91), (21, 68),
              (17, 38))
    d = shape([corner(out[0])] + out[1:] + foot + inn[:0:-1] +
              [corner(inn[0]), (lerp(out[0][0], inn[0][0], .5), top + 6)])
    L.fill(d, c["base"])
    L.open(inside=d)
    L.soft(spline([(x - 3 * way, y) for x, y in inn] + at((17, 38), (18, 66), (6, 98))), c["deep"], 12, 5, .6)
    L.soft(spline([(lerp(a[0], b[0], .3), a[1]) for a, b in zip(out, inn)] + at((-8, 60), (-7, 88))),
           c["shine"], 8, 4, .8)
    for k in range(slouch):
        y = lerp(1140, 1246, k / max(1, slouch - 1))
        x0, x1 = x_at(g["out" + side], y), x_at(g["in" + side], y)
        L.soft(spline([(x0, y), (lerp(x0, x1, .5), y + 8), (x1, y - 3)]), c["deep"], 4, 1.8, .55)
    L.close()
    L.line(d, c["line"], 1.2, .8)
    return out, inn


def cowboy_stitches(L, out, inn, c):
    """Curled seams on the shaft."""
    mid = [(lerp(a[0], b[0], .5), a[1]) for a, b in zip(out, inn)]
    (x, y), tone = mid[0], c["thread"]
    for dx, dy, r in ((0, 26, 12), (0, 50, 16), (0, 78, 11)):
        for way in (-1, 1):
            L.line(
                spline(place([(0, 1), (.5, .2), (.9, -.5), (.3, -.8), (.1, -.2)], x + dx, y + dy, 0, r, way)),
                tone, 1.4, .9)


def wing(L, x, y, c, way, size=1):
    for k, turn in ((1, -30), (.8, -62), (.6, 4)):
        d = shape(
            place([(0, 0, 1), (9, -9), (26, -12), (32, -4, 1), (20, 5)], x, y, turn * way, k * size, way))
        L.fill(d, c["light"])
        L.line(d, c["line"], .9, .8)


def trim_shoe(L, kind, at, way, c):
    """What sits on the front of a shoe."""
    x, y = at((0, 78))[0]
    if kind == "bow":
        bow(L, x, y, 9, c, 1.2)
    if kind == "bigbow":
        bow(L, *at((0, 70))[0], 15, c, 1.5)
    if kind == "gem":
        gem(L, x, y, 5, c["light"])
    if kind == "buckle":
        for i in range(12):
            px, py = place([(0, 7)], x, y, i * 30)[0]
            gem(L, px, py * 1, 2.3)
        gem(L, x, y, 3.4, c["light"])
    if kind == "pearls":
        for px, py in sample(at((-14, 68), (0, 76), (14, 66)), 8):
            pearl(L, px, py, 2.4)
    if kind == "flower":
        leaves(L, [(x, y, a, 12) for a in (40, 160, 280)])
        L.use(rose(L, c["base"]), x, y, .48)
    if kind == "pom":
        rnd = random.Random(2)
        for tone in ("shade", "base", "light", "shine"):
            L.line(
                strokes([(x, y - 4), (x + rnd.uniform(-13, 13), y - 4 + rnd.uniform(-12, 10))]
                        for _ in range(34)), c[tone], 1.8, .9)
    if kind == "wings":
        wing(L, *at((-16, 24))[0], c, -way)
    if kind == "butterfly":
        for k in (-1, 1):
            wing(L, *at((0, 74))[0], c, k, .6)
    if kind == "bar":
        L.line(spline(at((-8, 62), (0, 65), (8, 61))), "#8a6a32", 5)
        L.line(spline(at((-8, 62), (0, 65), (8, 61))), "#f0d08a", 3)
    if kind == "tassel":
        for k in (-3, 3):
            L.line(strokes([at((k * .6, 62))[0], at((k * 1.2 + j, 76))[0]] for j in (-2, 0, 2)), c["base"],
                   1.8)


def draw_shoes(L,
               g,
               c,
               upper="closed",
               heel=None,
               straps=(),
               trim=None,
               accent=None,
               boot=0,
               ease=3,
               sole=None,
               finish=None,
               laces=False,
               cap=False,
               wheels=False,
               ribbons=False,
               stitched=False,
               slouch=0):
    """A pair of shoes. boot: height of its upper edge; sole: colour of a thick sole; cap: a toe in the accent
    colour."""
    a = cloth(accent) if accent else c
    for side, way in (("L", 1), ("R", -1)):

        def at(*pts):
            return [(*q, *p[2:])
                    for p, q in zip(pts, place([p[:2] for p in pts],
                                               *(*g["foot" + side], 1)[:4], way))]

        if heel:
            d = shape(at(*HEELS[heel]))
            L.fill(d, (cloth(sole) if sole else c)["deep"])
            L.line(d, c["line"], .8)
        if sole or upper == "sandal":
            s = cloth(sole or accent or c["shade"])
            edge = at((-22, 66), (-16, 95), (0, 105), (16, 95), (23, 66)) if sole else at(
                (-19, 72), (-15, 91), (0, 100), (14, 91), (20, 70))
            L.line(spline(edge), s["line"], 9 if sole else 5)
            L.line(spline(edge), s["base"], 7 if sole else 3.4)
        elif upper == "closed" or boot and not heel:  # a thin leather sole
            L.line(spline(at((-21, 72), (-15, 94), (0, 102), (15, 94), (22, 72))), c["deep"], 4.4)
        if wheels:
            for x in (-12, 12):
                L.line(spline(at((x, 108), (x, 114))), a["line"], 13)
                L.line(spline(at((x, 108), (x, 114))), a["base"], 10)
        if boot:
            edges = shaft(L, g, side, way, at, c, boot, ease, upper, slouch)
            if stitched:
                cowboy_stitches(L, *edges, a)
            if trim == "cuff":
                (x0, y), (x1, _) = edges[0][0], edges[1][0]
                rnd = random.Random(4)
                for tone in ("shade", "base", "light", "shine"):
                    L.line(
                        strokes([(lerp(x0, x1, rnd.uniform(-.06, 1.06)), y + rnd.uniform(-6, 8)
                                  ), (lerp(x0, x1, rnd.uniform(-.12, 1.12)), y + rnd.uniform(-12, 14))]
                                for _ in range(46)), a[tone], 2.6, .9)
        else:
            for part in UPPERS[upper]:
                upper_part(L, shape(at(*part)), at, c, finish)
        if cap:
            d = shape(at((-21, 74, 1), (-14, 93), (0, 101), (15, 93), (22, 73, 1), (0, 80)))
            L.fill(d, a["base"])
            L.line(d, a["line"], 1.1, .8)
        for name in straps if isinstance(straps, tuple) else (straps, ):
            for line in STRAPS[name]:
                strap(L, at(*line), a, 4 if name != "many" else 3.2)
        if ribbons:  # crossed around the ankle and tied in front
            ys = (1262, 1236, 1208, 1180, 1152)
            ends = [[(x_at(g[k + side], min(y, 1250)), y) for y in ys] for k in ("out", "in")]
            for i in range(4):
                for p, q in ((ends[0][i], ends[1][i + 1]), (ends[1][i], ends[0][i + 1])):
                    strap(L, [p, (lerp(p[0], q[0], .5), lerp(p[1], q[1], .5) + 3), q], a, 3.4)
            bow(L, lerp(ends[0][4][0], ends[1][4][0], .5), ys[4], 10, a, 2)
        if laces:
            rows = range(26, 60, 10) if not boot else range(max(-60, boot - 1240), 56, 13)
            L.line(
                strokes(at(*lace) for y in rows for lace in (((-6, y), (7, y + 5)), ((7, y), (-6, y + 5)))),
                (a if accent else c)["deep" if not accent else "base"], 1.7, .95)
        if trim:
            trim_shoe(L, trim, at, way, a)


@maker("shoes", fitted=False)
def make_shoes(g, color, **cut):
    return {"over": paint((lambda L: draw_shoes(L, g, cloth(color), **cut), ))}
