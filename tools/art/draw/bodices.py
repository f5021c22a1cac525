"""Bodices and necklines."""
import random

from draw.fabrics import FABRICS, laid_on, net, scatter, stitch, woven
from kit.curves import corner, lerp, num, shape, spline, strokes, x_at

COVERED = ("v", "boat", "tank", "high")
NECKLINES = {
    "under": [(314, 426), (340, 414), (374, 420), (402, 448, 1), (430, 420), (466, 415), (490, 428)],
    "sweetheart": [(311, 424), (336, 408), (370, 412), (402, 440, 1), (432, 412), (468, 409), (493, 427)],
    "straight": [(311, 420), (350, 409), (402, 406), (452, 409), (493, 422)],
    "off": [(311, 412), (330, 399), (365, 396), (402, 404), (438, 397), (472, 401), (493, 414)],
    "halter": [(311, 420), (332, 385), (357, 340), (375, 296, 1), (403, 308), (431, 299, 1), (451, 345), (473, 390),
               (493, 422)],
    "plunge": [(311, 418), (317, 385), (326, 350), (334, 315, 1), (350, 309, 1), (372, 372), (402, 446, 1), (434, 374),
               (457, 314, 1), (471, 320, 1), (477, 355), (482, 388), (493, 420)],
    "v": [(346, 308, 1), (371, 372), (402, 446, 1), (435, 374), (459, 313, 1)],
    "boat": [(345, 325), (402, 341), (460, 330)],
    "tank": [(349, 308, 1), (368, 345), (402, 360), (436, 346), (456, 312, 1)],
    "high": [(346, 309), (374, 295), (378, 274, 1), (403, 281), (429, 275, 1), (433, 297), (461, 314)],
}


def neckline(g, name):
    """Upper edge of a bodice fitted to a body, from the left underarm to the right one."""
    x0, x1 = x_at(g["outL"], 430), x_at(g["outR"], 430)
    size, shift = (x1 - x0) / 174, (x0 + x1) / 2 - 402
    pts = [(402 + (x - 402) * size + shift * min(1, max(0, (y - 310) / 100)), y, *c) for x, y, *c in NECKLINES[name]]
    if name in COVERED:
        left, right = g["armholeL"], g["armholeR"]
        pts = left[1:][::-1] + [corner(left[0])] + pts + [corner(right[0])] + right[1:]
    return [corner(pts[0])] + pts[1:-1] + [corner(pts[-1])]


def draw_bodice(L, g, c, fabric, neck, end=524, drape=False):
    """The upper part of a dress; with a lower end, a loose top."""
    rnd, shine, top = random.Random(1), FABRICS[fabric]["shine"], neckline(g, neck)
    ys = [y for y in (452, 475, 500, 524, 550) if y < end - 10] + [end]
    loose = 7 if end > 524 else 0
    left, right = ([(x_at(g[k], y - drop * (y == end)) + way * (3 + loose * min(1, max(0, (y - 470) / 50))),
                     y - drop * (y == end))
                    for y in ys] for k, way, drop in (("outL", -1, 0), ("outR", 1, 8)))
    (x0, _), (x1, _) = left[-1], right[-1]
    mx = (x0 + x1) / 2
    seam = [corner(right[-1]), (lerp(mx, x1, .6), end + 3), (mx, end + 7), (lerp(mx, x0, .6), end + 6),
            corner(left[-1])]
    d = shape(top + right[:-1] + seam + left[:-1][::-1])
    high = min(q[1] for q in top)

    def at(u, t):
        y = lerp(high, end, t)
        return lerp(x_at(g["outL"], y), x_at(g["outR"], y), (u + 1) / 2), y

    L.fill(d, L.lin(left[0][0], 0, right[0][0], 0, (0, c["base"]), (.25, c["light"]), (.6, c["base"]), (1, c["shade"])))
    L.open(inside=d)
    woven(L, at, c, fabric, rnd)
    L.soft(spline(right), c["deep"], 16, 6, .5)
    L.soft(spline(left), c["shine"], 8, 4, .8)
    bust = lerp(mx, left[0][0], .49), lerp(mx, right[0][0], .49)
    L.soft(strokes([(x - 14, 430), (x - 4, 426), (x + 6, 430)] for x in bust), c["light"], 24, 9, .9 * shine)
    L.soft(strokes([(x - 34, 452), (x - 18, 470), (x + 4, 474), (x + 26, 464), (x + 36, 446)] for x in bust),
           c["shade"], 9, 4.5, .35 if drape else .85)
    L.soft(f"M{num(mx)} 430V470", c["shade"], 10, 5, .7)
    if drape:
        folds = [((x0 - 4, lerp(452, end + 4, i / 6)), (x1 + 20, lerp(404, end - 26, i / 6))) for i in range(7)]
        for tone, off, w, op in (("deep", 0, 4.5, .45), ("shine", 7, 4, .5)):
            L.soft(strokes([(ax, ay + off * .4), (lerp(ax, bx, .45), lerp(ay, by, .45) + 13 + off), (bx, by + off)]
                           for (ax, ay), (bx, by) in folds), c[tone], w, 2.8, op)
    elif "pattern" not in FABRICS[fabric]:
        darts = [[(lerp(mx, a, .62), 472), (lerp(mx, b, .66), 500), (lerp(mx, b, .62), end + 4)]
                 for a, b in ((left[1][0], x0), (right[1][0], x1))]
        L.soft(strokes([(x - 2, y) for x, y in dart] for dart in darts), c["shade"], 5, 2, .7)
        L.line(strokes(darts), c["line"], 1, .6)
    laid_on(L, d, at, c, fabric, rnd, .62)
    L.close()
    L.line(spline(left[::-1] + top + right), c["line"], 1.3, .7)
    L.line(spline(seam), c["line"], 1.1, .45)


def illusion(L, g, c):
    """Sheer lace over shoulders and throat; the opaque bodice is drawn over its lower part."""
    d = shape(neckline(g, "high") + [(x_at(g["outR"], 450), 450, 1), (x_at(g["outL"], 450), 450, 1)])
    L.fill(d, c["base"], .34)
    L.open(inside=d)
    net(L, d, c, .7)
    places = scatter(lambda u, t: (lerp(310, 494, (u + 1) / 2), lerp(282, 440, t)), 25, random.Random(2))
    stitch(L, "sprig", places, c["thread"], c["deep"], .62)
    L.close()
    L.line(d, c["line"], 1.1, .6)
