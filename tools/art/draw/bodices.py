"""Bodices and necklines."""
import random
from itertools import accumulate

from draw.close_fit import bust_shading
from draw.fabrics import FABRICS, laid_on, net, scatter, stitch, woven
from draw.necklines import COVERED, NECKLINES, neckline
from draw.trims import pearl
from kit.bodies import fitted
from kit.curves import corner, lerp, num, sample, shape, spline, strokes, taper, x_at


def bodice_sides(g, end, loose):
    """Both edges of a bodice from the bust down to `end`; a loose one hangs straight from the bust."""
    edges = []
    for key, way, drop in (("outL", -1, 0), ("outR", 1, 8)):
        ys = [y for y in (416, 440, 470, 496, 520, 550, 580, 612, 646)
              if g["bust"] < y < end - 14] + [end - drop]
        edge = [(x_at(g[key], y) + 3 * way, y) for y in ys]
        if loose:
            (x0, y0), (x1, y1) = edge[0], (edge[-1][0] + loose * way, edge[-1][1])
            most = 5 if loose < 8 else loose * 3  # only what is cut wide does not fit under a coat
            edge = [(min(max(x * way, lerp(x0, x1, (y - y0) / (y1 - y0)) * way), x * way + most) * way, y)
                    for x, y in edge]
        edges.append(edge)
    return edges


def draw_bodice(L, g, c, fabric, neck, end=524, drape=None, loose=None, point=7, front=None, accent=None):
    """The upper part of a dress, or a top.

    loose: how far its hem stands off the body; point: how deep its seam dips in the middle; drape: "cross",
    "ruched" or "cowl" folds; front: what closes or decorates it, in the accent's tones.
    """
    rnd, shine, top = random.Random(1), FABRICS[fabric]["shine"], neckline(g, neck)
    left, right = bodice_sides(g, end, (7 if end > 524 else 0) if loose is None else loose)
    (x0, _), (x1, _) = left[-1], right[-1]
    mx = (x0 + x1) / 2
    seam = [corner(right[-1]), (lerp(mx, x1, .6), end + point * .4),
            (mx, end + point, *([1] if point > 15 else [])), (lerp(mx, x0, .6), end + point * .8),
            corner(left[-1])]
    d = shape(top + right[:-1] + seam + left[:-1][::-1])
    high = min(q[1] for q in top)

    def at(u, t):
        y = lerp(high, end, t)
        return lerp(x_at(g["outL"], y), x_at(g["outR"], y), (u + 1) / 2), y

    L.cast(spline([(x1 - 5, end - 7), *seam[1:-1], (x0 + 2, end)]), 9, 3.2, .24)
    L.fill(d, L.lin(left[0][0], 0, right[0][0], 0, (0, c["base"]), (.25, c["light"]), (.6, c["base"]),
                    (1, c["shade"])))
    L.open(inside=d)
    woven(L, at, c, fabric, rnd, .62)
    L.soft(spline(right), c["deep"], 16, 6, .5)
    L.soft(spline(left), c["shine"], 8, 4, .8)
    hidden = drape or (loose or 0) > 7  # folds and loose cuts hide the shape of the bust
    bust_shading(L, g, c, .35 if hidden else .65 if neck in COVERED else .95)
    if shine > .7:
        L.soft(taper([at(-.55, .66), at(-.45, .82), at(-.5, 1)], 9), c["shine"], 0, 2.6, .8)
    if drape:
        draw_drape(L, c, drape, (x0, x1), end)
    elif "pattern" not in FABRICS[fabric] and end < 580:
        darts = [[(lerp(mx, a, .56), 440), (lerp(mx, b, .6), lerp(440, end, .6)), (lerp(mx, b, .62), end + 4)]
                 for a, b in ((left[0][0], x0), (right[0][0], x1))]
        L.soft(strokes([(x - 2, y) for x, y in dart] for dart in darts), c["shade"], 5, 2, .7)
        L.line(strokes(darts), c["line"], 1, .6)
    laid_on(L, d, at, c, fabric, rnd, .62)
    if neck == "wrap":
        edge = fitted(g, [(459, 313), (440, 386), (416, 452), (372, 500), (334, 530)])
        L.soft(spline([(x - 4, y + 4) for x, y in edge]), c["deep"], 7, 3, .5)
        L.line(spline(edge), c["line"], 1.3, .7)
    if front:
        FRONTS[front](L, g, mx, max(q[1] for q in fitted(g, NECKLINES[neck]) if abs(q[0] - 402) < 30),
                      end + point, accent or c)
    L.close()
    L.line(spline(left[::-1] + top + right), c["line"], 1.3, .7)
    L.line(spline(seam), c["line"], 1.1, .45)


# How far apart the folds of a draped bodice lie, from the top: never two alike side by side.
GAPS = 1.3, .8, 1.5, 1, .7, 1.4, .9, 1.2


def draw_drape(L, c, kind, waist, end):
    """Folds laid over a bodice, each a shaded crease below a lit ridge."""
    x0, x1 = waist
    places = [run / sum(GAPS) for run in accumulate(GAPS, initial=0)]
    if kind == "cowl":
        folds = [[(352 + i * 3, 330 + i * 4), (376, 372 + i * 15), (403, 386 + i * 19), (430, 372 + i * 15),
                  (453 - i * 3, 332 + i * 4)] for i in range(5)]
    elif kind == "ruched":  # gathered in both side seams
        folds = [[(x0 - 20, lerp(398, end, k)), (lerp(x0, x1, .3), lerp(404, end + 5, k) + 4 * (i % 2)),
                  (lerp(x0, x1, .68), lerp(402, end + 4, k) - 3 * (i % 3)), (x1 + 20, lerp(392, end - 7, k))]
                 for i, k in enumerate(places)]
    else:  # gathered in one, and spread from there
        folds = [[(x0 - 14, lerp(450, end + 6, k)), (lerp(x0, x1, .4), lerp(428, end + 8, k) + 3 * (i % 2)),
                  (x1 + 24, lerp(366, end - 16, k))] for i, k in enumerate(places)]
    peak = .5 if kind == "cowl" else .62
    for tone, off, wide, op in (("deep", 0, 7.6, .5), ("shine", 5, 7, .62)):
        L.soft("".join(taper([(x, y + off) for x, y in fold], wide * (1, .72, .9)[i % 3], peak)
                       for i, fold in enumerate(folds)), c[tone], 0, 1.9, op)


# ---- what closes or decorates the front: (layer, body, middle, top, end, tones)

def buttons(L, _, mx, top, end, c):
    L.line(f"M{num(mx)} {num(top)}V{num(end)}", c["line"], 1, .5)
    for y in range(int(top) + 12, int(end) - 4, 17):
        pearl(L, mx + 1, y, 3.6)


def lacing(L, _, mx, top, end, c):
    """A laced corset: a shaded gap, eyelets and crossed ribbons."""
    L.soft(f"M{num(mx)} {num(top + 6)}V{num(end)}", c["deep"], 20, 2.5, .75)
    rows = range(int(top) + 10, int(end) - 6, 14)
    L.line("".join(f"M{num(mx - 12)} {y}L{num(mx + 12)} {y + 13}M{num(mx + 12)} {y}L{num(mx - 12)} {y + 13}"
                   for y in rows), c["shine"], 2.6)
    for y in rows:
        for x in (mx - 13, mx + 13):
            L.dot(x, y, 2, "#c9a35c")


def panel(L, g, mx, top, end, c):
    """A stomacher: a pointed panel with small bows from top to waist."""
    d = shape([(mx - 46, top - 70, 1), (mx + 46, top - 70, 1), (mx + 34, 480), (mx + 8, end + 4, 1),
               (mx - 8, end + 4, 1), (mx - 34, 480)])
    L.cast(d, op=.3)
    L.fill(d, c["base"], .92)
    L.line(d, c["line"], 1.1, .6)
    for i, y in enumerate(range(int(top) + 16, int(end) - 10, 26)):
        ribbon_knot(L, mx, y, 15 - 2 * i, c)


def ribbon_knot(L, x, y, r, c):
    loops = "".join(shape([(x, y, 1), (x + k * r * .5, y - r * .5), (x + k * r * 1.1, y - r * .3),
                           (x + k * r, y + r * .4), (x + k * r * .4, y + r * .25)]) for k in (-1, 1))
    L.fill(loops, c["light"])
    L.line(loops, c["line"], 1, .6)
    L.dot(x, y, r * .2, c["shade"])


def jabot(L, _, mx, top, end, c):
    """Frills that fall from the neck."""
    for i, y in enumerate(range(int(end) - 44, int(top) - 4, -16)):
        w = 15 + (i % 2) * 4
        d = shape([(mx - 6, y, 1), (mx + 6, y, 1), (mx + w, y + 22), (mx + w * .5, y + 17), (mx + 2, y + 26),
                   (mx - w * .5, y + 18), (mx - w, y + 24)])
        L.fill(d, c["light"])
        L.soft(spline([(mx, y + 4), (mx - 3, y + 22)]), c["shade"], 5, 2, .7)
        L.line(d, c["line"], 1, .55)


def beading(L, _, mx, top, end, c):
    """Fans of beads that run together at the waist."""
    for k in range(-5, 6):
        line = sample([(mx + k * 15, top + 12 + abs(k) * 3), (mx + k * 9, lerp(top, end, .5)),
                       (mx + k * 2.4, end - 2)], 15)
        for i, (x, y) in enumerate(line):
            L.dot(x, y, 1.9 - .06 * i, c["shine"] if i % 3 else c["deep"], .95)


FRONTS = {"buttons": buttons, "lacing": lacing, "panel": panel, "jabot": jabot, "beads": beading}


def straps(L, g, c, kind):
    """Shoulder straps of a strapless neckline."""
    lines = [fitted(g, pts) for pts in ([(338, 413), (338, 360), (345, 309)],
                                        [(467, 413), (467, 362), (460, 313)])]
    if kind == "cross":
        lines = [fitted(g, pts) for pts in ([(344, 412), (378, 350), (424, 300)],
                                            [(462, 412), (426, 350), (382, 298)])]
    width = {"thin": 3, "wide": 15, "cross": 6}.get(kind, 3)
    if kind == "pearl":
        for line in lines:
            for x, y in sample(line, 15):
                pearl(L, x, y, 3.6)
        return
    L.line(strokes(lines), c["line"], width + 1.6, .8)
    L.line(strokes(lines), c["base"], width)
    L.line(strokes([(x - width * .2, y) for x, y in line] for line in lines), c["shine"], width * .3, .8)
    if kind == "bow":
        for line in lines:
            ribbon_knot(L, *line[-1][:2], 17, c)


def illusion(L, g, c):
    """Sheer lace over shoulders and throat; the opaque bodice is drawn over its lower part."""
    d = shape(neckline(g, "high") + [(x_at(g["outR"], 430), 430, 1), (x_at(g["outL"], 430), 430, 1)])
    L.fill(d, c["base"], .34)
    L.open(inside=d)
    net(L, d, c, .7)
    places = scatter(lambda u, t: (lerp(300, 504, (u + 1) / 2), lerp(282, 420, t)), 25, random.Random(2))
    stitch(L, "sprig", places, c["thread"], c["deep"], .62)
    L.close()
    L.line(d, c["line"], 1.1, .6)
