"""Sleeves."""
import math
import random

from draw.fabrics import FABRICS, laid_on, woven
from draw.folds import fall
from kit.curves import corner, edges, lerp, mid, moved, sample, shape, sides, spline, strokes, taper, x_at

SLEEVES = {  # end: how far down the arm; grow: room around it
    "cap": dict(end=.16, grow=lambda s: 4 + 30 * s),
    "short": dict(end=.34, grow=lambda s: 4 + 6 * s),
    "half": dict(end=.54, grow=lambda s: 4),
    "full": dict(end=.985, grow=lambda s: 3.2),
    "jacket": dict(end=.95, grow=lambda s: 4 + 2 * s),
    "flutter": dict(end=.3, grow=lambda s: 4 + 110 * s**1.4, folds=True),
    "puff": dict(end=.27, grow=lambda s: 3 + 24 * math.sin(math.pi * min(1, s / .27))**.7, folds=True),
    "bishop": dict(end=.97, grow=lambda s: 3 + 15 * math.sin(math.pi * min(1, s / .97)**1.8), folds=True),
    "bell": dict(end=.9, grow=lambda s: 3.5 + 46 * max(0, (s - .42) / .48)**1.5, folds=True),
    "kimono": dict(end=.7, grow=lambda s: 6 + 58 * (s / .7)**1.6, folds=True),
    "juliet": dict(end=.985, grow=lambda s: 3 + 23 * math.sin(math.pi * min(1, s / .26))**.7, folds=True),
    "mutton": dict(end=.985, grow=lambda s: 3 + 32 * math.sin(math.pi * min(1, s / .62)**.72)**.9,
                   folds=True),
    "lantern": dict(end=.97, grow=lambda s: 3 + 27 * math.sin(math.pi * max(0, (s - .45) / .52))**.9,
                    folds=True),
    "balloon": dict(end=.5, grow=lambda s: 3 + 34 * math.sin(math.pi * min(1, s / .5))**.75, folds=True),
    "coat": dict(end=.97, grow=lambda s: 9 + 4 * s),
    "robe": dict(end=.56, grow=lambda s: 5 + 26 * (s / .56)**1.4, folds=True),
    "tulip": dict(end=.22, grow=lambda s: 5 + 60 * s, folds=True),
}


def elbow_folds(L, outer, inner, end, c, strength):
    """Where a close sleeve bends: creases that run out from the inside of the elbow, and a last one above the wrist."""
    one, other, elbow = sample(inner, 41), sample(outer, 41), .56 / end

    def crease(*points):
        return [mid(one[round(t * 40)], other[round(t * 40)], u) for u, t in points]

    folds = [crease((0, elbow - .03), (.4, elbow - .01), (.85, elbow + .02)),
             crease((0, elbow + .01), (.35, elbow + .05), (.7, elbow + .12)),
             crease((0, elbow - .07), (.35, elbow - .11), (.62, elbow - .19)),
             crease((1, .86), (.6, .89), (.15, .88))]
    L.soft("".join(taper(fold, 6.5, .3) for fold in folds), c["deep"], 0, 2, .5 * strength)
    L.soft("".join(taper(moved(fold, 1, 5), 5, .35) for fold in folds), c["shine"], 0, 2, .4 * strength)


def draw_sleeves(L, g, c, fabric, kind, sheer=False):
    """Sleeves lie over the arms, so they are a layer of their own."""
    p = SLEEVES[kind]
    for side, way in (("L", 1), ("R", -1)):
        rnd, n = random.Random(1), max(8, round(p["end"] * 30))
        arm = sample(sample(g["arm" + side], 57)[:round(p["end"] * 56) + 1], n)
        room = [p["grow"](i / (n - 1) * p["end"]) * (.85 if p.get("folds") else .8) for i in range(n)]
        outer = sides([(x, y, r + w) for (x, y, r), w in zip(arm, room)])[way < 0]
        inner = edges([(x, y, r + 2.6 + .3 * w) for (x, y, r), w in zip(arm, room)], n)[way > 0]
        (x0, y0), *seam, (x1, y1) = [(x + 3 * way, y) for x, y in g["armhole" + side]]
        shoulder, low = g["neck" + side][-1], mid(outer[-1], inner[-1])
        outer = [(x0, y0 - 3.5), (shoulder[0] - way * (2 + room[1] * .35), shoulder[1] - 3 - room[1] * .25)
                 ] + [q for q in outer[1:] if q[1] > shoulder[1] + arm[1][2] * .9]
        inner = [(x1 + 2 * way, y1 + 4)] + [q for q in inner[:-1] if q[1] > y1 + 16] + [inner[-1]]
        cuff = tuple(q + (b - a) * .2 for q, a, b in zip(low, arm[-2], arm[-1]))
        d = shape([corner(outer[0])] + outer[1:-1] + [corner(outer[-1]), cuff, corner(inner[-1])] +
                  inner[1:-1][::-1] + [corner(inner[0])] + seam[::-1])
        even = sample(outer, 9), sample(inner, 9)

        def at(u, t):
            return mid(even[0][round(t * 8)], even[1][round(t * 8)], (u + 1) / 2)

        lit, dark = (outer, inner) if way > 0 else (inner, outer)
        tones = (0, c["base"]), (.3, c["light"]), (.65, c["base"])
        L.fill(d, c["base"] if sheer else L.lin(*at(-.9 * way, .5), *at(.9 * way, .5), *tones), .38 if sheer else 1)
        L.open(inside=d)
        woven(L, at, c, fabric, rnd)
        # The shade follows the arm around its bends, as no gradient does.
        L.soft(spline(dark), c["shade"], 34, 9, .35 if sheer else .6)
        L.soft(spline(dark), c["shade"], 14, 4, .4 if sheer else .7)
        L.soft(spline(lit[1:]), c["light" if FABRICS[fabric]["shine"] < .5 else "shine"], 12, 4.5,
               .5 if sheer else .85)
        if p.get("folds"):
            fall(L, at, c, is_open=room[-1] > 8)
        elif p["end"] > .9:
            elbow_folds(L, outer, inner, p["end"], c, .6 if sheer else 1)
        laid_on(L, d, at, c, fabric, rnd, .62)
        L.close()
        L.line(d, c["line"], 1.2, .6)


def off_shoulder(L, g, c, fabric):
    """A soft band around both upper arms, in line with the neckline."""
    for side, way in (("L", -1), ("R", 1)):
        outer = sides([(x, y, r + 4) for x, y, r in sample(g["arm" + side], 41)])[way > 0]
        y = g["bust"] - 26
        top, low = (min(outer, key=lambda q: abs(q[1] - at)) for at in (y - 4, y + 28))
        x0, x1 = x_at(g["out" + side], y + 12) - 24 * way, x_at(g["out" + side], y + 34) - 2 * way
        d = shape([(x0, y + 2, 1), (lerp(x0, top[0], .55), y + 2), corner(top),
                   ((top[0] + low[0]) / 2 + 2 * way, (top[1] + low[1]) / 2), corner(low),
                   (lerp(x1, low[0], .5), y + 38), (x1, y + 34, 1)])
        folds = [[(lerp(x0, x1, k), y + lerp(2, 34, k)), (lerp(x0, top[0], .6), y + lerp(4, 40, k)),
                  mid(top, low, k)] for k in (.25, .5, .72, .95)]
        L.fill(d, c["base"])
        L.open(inside=d)
        L.soft(strokes(folds[::2]), c["shine"], 5, 2, .5)
        L.soft(strokes(folds[1::2]), c["deep"], 5, 2, .5)
        laid_on(L, d, lambda u, t: (lerp(x1, low[0], (u + 1) / 2), y + lerp(4, 34, t)), c, fabric,
                random.Random(1), .62)
        L.close()
        L.line(d, c["line"], 1.2, .6)


def detached(L, g, c, fabric, start=.06, end=.3, room=20, sheer=False):
    """Puffs or cuffs around the arms that are not joined to the bodice: from `start` to `end` of the arm."""
    for side, way in (("L", 1), ("R", -1)):
        arm = sample(sample(g["arm" + side], 57)[round(start * 56):round(end * 56) + 1], 12)
        swell = [(x, y, r + 3 + room * math.sin(math.pi * i / 11)**.8) for i, (x, y, r) in enumerate(arm)]
        left, right = sides(swell)
        d = shape([corner(left[0])] + left[1:-1] + [corner(left[-1]), corner(right[-1])] + right[1:-1][::-1] +
                  [corner(right[0])])

        def at(u, t):
            return mid(left[round(t * 11)], right[round(t * 11)], (u + 1) / 2)

        L.fill(d, c["base"], .5 if sheer else 1)
        L.open(inside=d)
        woven(L, at, c, fabric, random.Random(1), .62)
        L.soft(spline(right if way > 0 else left), c["shade"], 18, 5, .8)
        if room > 8:
            fall(L, at, c, is_open=False)
        else:
            L.soft(spline(left[1:] if way > 0 else right[1:]), c["shine"], 8, 4, .8)
        laid_on(L, d, at, c, fabric, random.Random(1), .62)
        L.close()
        L.line(d, c["line"], 1.2, .6)


def cape_sleeves(L, g, c, fabric, long=820, sheer=True):
    """Open sleeves that fall from the shoulders beside the arms."""
    for side, way in (("L", -1), ("R", 1)):
        (x0, y0), (x1, y1) = g["neck" + side][-2], g["armhole" + side][-1]
        elbow = g["arm" + side][5]
        far = way * max(way * g["arm" + side][3][0] + 44, way * elbow[0] + elbow[2] + 7)
        outer = [(x0, y0 - 5, 1), (g["neck" + side][-1][0] + way * 13, y0 + 13), (far, 470),
                 (far + way * 26, long - 30, 1)]
        inner = [(far - way * 24, long + 8), (far - way * 62, long - 14, 1), (x1 - way * 8, 560),
                 (x1 - way * 8, y1 + 4, 1), (x0 - way * 12, y0 + 30)]
        d = shape(outer + inner)
        L.fill(d, c["base"], .55 if sheer else 1)
        L.open(inside=d)
        def at(u, t):
            return mid((lerp(x0, x1 - way * 4, min(1, 3 * t)), lerp(y0, long, t)),
                       (lerp(x0 + way * 18, far + way * 24, t**.7), lerp(y0 + 4, long, t)), (u + 1) / 2)

        fall(L, at, c, wide=.07, strength=.8)
        if "pattern" in FABRICS[fabric]:
            laid_on(L, d, lambda u, t: (lerp(x1, far, (u + 1) / 2), lerp(330, long, t)), c, fabric,
                    random.Random(1), .8)
        L.close()
        L.line(d, c["line"], 1.2, .6)
