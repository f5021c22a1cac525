"""Shoes."""
from draw.trims import bow, gem
from kit.colour import cloth
from kit.curves import corner, lerp, place, shape, spline, strokes, x_at
from kit.layer import paint
from kit.maker import maker


def draw_shoes(L, g, c, cut):
    """A pair of shoes in foot units: +x towards the other foot, +y towards the toes."""
    for side, way in (("L", 1), ("R", -1)):
        def at(*pts):
            return [(*q, *p[2:]) for p, q in zip(pts, place([p[:2] for p in pts], *(*g["foot" + side], 1)[:4],
                                                            way))]

        if cut in ("pump", "sandal", "boot"):
            heel = shape(at((11, 30, 1), (19, 34), (19.5, 56), (18, 101, 1), (15, 101, 1), (14, 66)))
            L.fill(heel, c["deep"])
            L.line(heel, c["line"], .8)
        if cut == "sandal":
            sole = spline(at((-19, 72), (-15, 91), (0, 100), (14, 91), (20, 70)))
            straps = [at(*s) for s in (((-19, 66), (0, 76), (19, 62)), ((-18, 80), (0, 89), (18, 76)),
                                       ((-16, 22), (-2, 27), (13, 20)),
                                       ((-16, 22), (-15, 46), (-19, 66)), ((13, 20), (15, 44), (19, 62)))]
            L.line(sole, c["line"], 5)
            L.line(sole, c["shade"], 3.4)
            L.line(strokes(straps), c["line"], 5.4)
            L.line(strokes(straps), c["base"], 4)
            L.line(strokes([(x - .6, y - .9) for x, y in s] for s in straps), c["shine"], 1.1, .8)
            gem(L, *at((-1, 76))[0], 4.2)
            continue
        if cut == "boot":
            (a, b), (d, e) = ([(x_at(g[k + side], y) + w * way, y) for y in (1206, 1236)]
                              for k, w in (("out", -3), ("in", 3)))
            parts = [[corner(a), b] + at((-19, 42), (-21, 70), (-13, 92), (1, 103), (14, 91), (21, 68),
                                         (17, 38)) + [e, corner(d), (lerp(a[0], d[0], .5), 1212)]]
        elif cut == "oxford":
            parts = [at((-17, 10, 1), (-20, 44), (-23, 72), (-16, 93), (0, 100), (16, 93), (23, 70), (20, 42),
                        (17, 10, 1), (0, 16))]
        else:
            parts = [at((13 * k, 20, 1), (17.5 * k, 40), (21 * k, 66, 1), (14.5 * k, 64), (14 * k, 42))
                     for k in (-1, 1)]
            parts += [at((-20, 56, 1), (-20, 74), (-11, 93), (1, 104), (12, 92), (21, 73), (20, 56, 1),
                         (12, 69), (0, 75), (-12, 69))]
        for part in parts:
            d = shape(part)
            L.fill(d, c["base"])
            L.open(inside=d)
            L.soft(spline(at((17, 0), (20, 60), (6, 98))), c["deep"], 10, 4, .55)
            L.soft(spline(at((-9, 76), (-7, 88))), c["shine"], 8, 3, .9)
            L.close()
            L.line(d, c["line"], 1.2, .8)
        if cut == "flat":
            bow(L, *at((0, 78))[0], 8, c, 1.2)
        if cut in ("oxford", "boot"):
            rows = range(26, 60, 10) if cut == "oxford" else range(-22, 56, 13)
            L.line(strokes(at(*lace) for y in rows for lace in (((-5, y), (6, y + 5)),
                                                                ((6, y), (-5, y + 5)))), c["deep"], 1.5, .9)


@maker("shoes")
def make_shoes(g, cut, color):
    return {"over": paint((draw_shoes, g, cloth(color), cut))}
