"""Skirts: their silhouettes, and the folds, tulle, tiers, slits and trains that make them."""
import math
import random
from bisect import bisect
from itertools import accumulate

from draw.fabrics import FABRICS, is_printed, laid_on, net, stitch, woven
from draw.hosiery import ANKLES, on_legs
from kit.bodies import FOOT, on_foot
from kit.colour import mix
from kit.curves import corner, lerp, mid, sample, shape, spline, strokes, taper, x_at
from kit.layer import H, W, Layer

# half: half width at the hem; hem: its height; grow: how the width opens from the waist (0) to the hem (1);
# snug: follows the body down to the knee; wave: how much the hem follows the folds; tucked: it is gathered under itself;
# fall: how much lower the hem is at v, from -1 (left) to 1 (right); negative is shorter


def opens(power, share=.6):
    """A skirt that widens early and then falls almost straight."""
    return lambda t: share * (1 - (1 - t)**power) + (1 - share) * t


SKIRTS = {
    "ball": dict(half=285, hem=1338, grow=opens(2.7)),
    "princess": dict(half=250, hem=1338, grow=lambda t: t**1.15),
    "aline": dict(half=196, hem=1338, grow=lambda t: t**.9),
    "sheath": dict(half=116, hem=1334, grow=lambda t: t**.6),
    "column": dict(half=104, hem=1334, grow=lambda t: t**.5),
    "tea": dict(half=212, hem=1040, grow=opens(2.4, .5)),
    "circle": dict(half=262, hem=985, grow=opens(3, .7)),
    "midi": dict(half=128, hem=1050, grow=lambda t: t**.8),
    "slip": dict(half=92, hem=1090, grow=lambda t: t**.5, wave=.5),
    "mini": dict(half=112, hem=806, grow=lambda t: t**.8),
    "robe": dict(half=104, hem=826, grow=lambda t: t**.7, wave=.5),
    "skater": dict(half=176, hem=838, grow=opens(2.6, .6)),
    "mod": dict(half=122, hem=800, grow=lambda t: t, wave=.25),
    "mermaid": dict(half=205, hem=1338, grow=lambda t: max(0, 2 * t - 1)**1.5, snug=True),
    "trumpet": dict(half=168, hem=1338, grow=lambda t: max(0, 1.5 * t - .5)**1.3, snug=True),
    "pencil": dict(half=82, hem=960, grow=lambda t: t, snug=True, wave=.2),
    "snug": dict(half=88, hem=1180, grow=lambda t: t, snug=True, wave=.2),
    "bubble": dict(half=150, hem=842, grow=lambda t: math.sin(t**.92 * 2.62) * 1.2, wave=.3, tucked=True),
    "pannier": dict(half=282, hem=1338, grow=lambda t: .7 * (1 - (1 - min(1, t / .15))**2.4) + .3 * t),
    "victorian": dict(half=236, hem=1338, grow=lambda t: .55 * (1 - (1 - min(1, t / .3))**2) + .45 * t),
    "highlow": dict(half=214, hem=1310, grow=opens(2.2, .5), wave=.6,
                    fall=lambda v: -440 * (1 - abs(v)**2.2)),
    "handkerchief": dict(half=205, hem=1040, grow=opens(2, .4),
                         fall=lambda v: 105 * abs((v * 2.5 + 2.5) % 1 * 2 - 1) - 30),
    "sweep": dict(half=170, hem=1080, grow=lambda t: t**.8, fall=lambda v: 190 * v),
    "flapper": dict(half=112, hem=985, grow=lambda t: t**.5, wave=.4),
    "court": dict(half=372, hem=1322, grow=lambda t: t**.85, fall=lambda v: 44 * abs(v)**1.5),  # behind a gown
    "flounce": dict(half=236, hem=1338, grow=lambda t: 1 - (1 - t)**1.8),
}


# The widths of a skirt's folds at its hem, from the left: never two alike side by side.
RHYTHM = 2.2, 1, 2.8, 1.4, 3, 1.1, 2, 1.3, 2.6


class Skirt:
    """The surface of a skirt: at(u, t) with u from -1 (left) to 1 (right), t from 0 (waist) to 1 (hem).

    The surface has the folds in it, so that prints and borders swing with them. `creases` are the values of u
    between its folds.
    """

    def __init__(self, g, kind, fabric="crepe", widen=0, lift=0, cut=1, top=524, ease=0, seed=0):
        p, self.top, self.cut = SKIRTS[kind], top, cut
        self.hem, self.fall, self.snug = p["hem"] - lift, p.get("fall", lambda v: 0), p.get("snug", False)
        self.tucked = p.get("tucked", False)
        self.rows = list(self.silhouette(g, p, widen, ease, falls=not self.snug and not self.tucked))
        left, right = self.rows[round(40 * cut)]
        self.wide, self.pleated = right - left, FABRICS[fabric].get("even", False)
        n = FABRICS[fabric]["folds"] - (self.wide < 300)
        widths = [1 if self.pleated else RHYTHM[(seed + i) % len(RHYTHM)] for i in range(n)]
        self.creases = [-1 + 2 * run / sum(widths) for run in accumulate(widths, initial=0)]
        self.wave = p.get("wave", 1) * FABRICS[fabric].get("hem", 1) * min(24, self.wide / n / 3.4)

    def silhouette(self, g, p, widen, ease, falls):
        """Left and right edge at 41 heights. Cloth that falls never comes back in below the hip."""
        edges = [g["out" + side] + on_foot(g, side, FOOT[:6]) for side in "LR"]
        left, right = x_at(edges[0], self.top) - 3 - ease, x_at(edges[1], self.top - 8) + 3 + ease
        middle, narrow = (left + right) / 2, (right - left) / 2
        feet = [self.hem + max(0, self.fall(v)) for v in (-1, 1)]
        for t in (i / 40 for i in range(41)):
            k = p["grow"](t)
            x, half = lerp(middle, 408,
                           min(1, t * 2)) - 4 * t * t, lerp(narrow, p["half"] + g["room"] + widen, k)
            body_left, body_right = (x_at(edge, lerp(self.top, foot, t)) + 3 * way
                                     for edge, foot, way in zip(edges, feet, (-1, 1)))
            if falls:
                left, right = min(left, x - half, body_left), max(right, x + half, body_right)
            elif self.snug:
                left, right = (min(body_left - 1, lerp(body_left, x - half, k)),
                               max(body_right + 1, lerp(body_right, x + half, k)))
            else:
                left, right = min(x - half, body_left), max(x + half, body_right)
            yield left, right

    def swell(self, u):
        """How far the cloth stands out at u: nothing in a crease, 1 on the ridge of a fold."""
        i = min(len(self.creases) - 1, max(1, bisect(self.creases, u)))
        a, b = self.creases[i - 1:i + 1]
        return abs(math.sin(math.pi * (u - a) / (b - a)))**.75

    def at(self, u, t):
        wave = self.wave * (self.swell(u) - .6) * t * t
        t *= self.cut
        towards_hip = .3 * math.sin(math.pi * min(1, max(0, t))**.6) * (1 - t) * (1 - u * u)
        i, v = min(39, int(t * 40)), math.sin((u + towards_hip) * math.pi / 2) * .7 + (u + towards_hip) * .3
        left, right = mid(self.rows[i], self.rows[i + 1], t * 40 - i)
        dip = min(40, 14 + self.wide / 16) * (math.sqrt(max(0, 1 - v * v)) - .5)
        drop = self.hem + 4 + dip + self.fall(v)
        return lerp(left, right, (v + 1) / 2), lerp(self.top + 2 - 4 * v - 7 * v * v, drop, t) + wave

    def wedge(self, tip, start, one, other):
        """A shape that opens from the point (tip, start) to the hem between two values of u."""
        a, b = ([self.at(lerp(tip, u, (i / 6)**.8), lerp(start, 1, i / 6)) for i in range(7)]
                for u in (one, other))
        foot = [(x, y + 24, 1) for x, y in (a[-1], b[-1])]
        return shape([corner(a[0])] + a[1:-1] + [corner(a[-1]), *foot, corner(b[-1])] + b[-2:0:-1])

    def edge(self):
        """The hem, which lifts at the creases and swings out between them."""
        shares = (0, .5) if self.pleated else (0, .1, .28, .5, .72, .9)
        return [self.at(lerp(a, b, k), 1) for a, b in zip(self.creases, self.creases[1:]) for k in shares]

    def outline(self):
        left, right = ([self.at(u, i / 14) for i in range(15)] for u in (-1, 1))
        return shape([corner(left[0])] + left[1:] + self.edge()[1:] + right[:0:-1] + [corner(right[0])] +
                     [self.at(u, 0) for u in (.5, 0, -.5)])

    def folds(self, rnd):
        """(where the crease starts: u and t, where it ends, the widths of the folds to its left and right).
        Long ones fall from the hip; short ones break from the knee."""
        for i, (before, u, after) in enumerate(zip(self.creases, self.creases[1:], self.creases[2:])):
            if self.pleated:
                tip, start = u, 0
            elif self.snug:
                tip, start = u * .75, rnd.uniform(.4, .58)
            elif i % 3 == 1:
                tip, start = u * .7 - .06, rnd.uniform(.28, .44)
            else:
                tip, start = u * .9 + .06, rnd.uniform(0, .08)
            yield tip, start, u, u - before, after - u


def shade_folds(L, sk, c, fabric, rnd, strength=1):
    """Each fold is a cone in light from the left: a lit flank, a shaded one, and a dark crease beside it."""
    p, folds = FABRICS[fabric], list(sk.folds(rnd))
    depth, fine = p["depth"] * strength, .5 if sk.pleated else 1

    def wedges(span, later=0):
        return "".join(sk.wedge(tip, lerp(t, 1, later), *span(u, left, right))
                       for tip, t, u, left, right in folds)

    L.soft(wedges(lambda u, left, right: (u - left * .5, u + right * .08)), c["shade"], 0, 7 * fine,
           .85 * depth)
    L.soft(wedges(lambda u, left, right: (u + right * .06, u + right * .5)), c["light"], 0, 4 * fine,
           .85 * strength)
    L.soft(wedges(lambda u, left, right: (u - min(.075, left * .26), u + .004), .06), c["deep"], 0,
           1.7 * p["edge"],
           .56 * depth)
    gleams = [[sk.at(lerp(tip, u + right * .27, k**.8), lerp(t, 1, k)) for k in (.1, .35, .6, .8, .99)]
              for tip, t, u, _, right in folds]
    L.soft("".join(taper(line, sk.wide * fold[4] * .07, .7) for line, fold in zip(gleams, folds)), c["shine"],
           0,
           2 * p["edge"], p["shine"]**1.5 * strength)
    if p["shine"] > .7:  # smooth cloth throws the light back where it bends most
        L.soft("".join(taper(line, sk.wide * fold[4] * .035, .6) for line, fold in zip(gleams, folds)),
               mix(c["shine"], "#ffffff", .6), 0, 1.5, .6)
    if sk.snug:  # the cloth pulls from the high hip to the bent knee
        pulls = [[sk.at(.9, t), sk.at(.25, t + .07), sk.at(-.6, t + .1 + t * .12)] for t in (.05, .16, .29)]
        L.soft("".join(taper(line, 9, .35) for line in pulls), c["shade"], 0, 3, .75 * depth)
        L.soft(taper([sk.at(-.5, t) for t in (.06, .2, .38, .56)], 30), c["shine"], 0, 8, .7 * p["shine"])
    elif not sk.pleated:  # small gathers under the waist
        gathers = [[sk.at(u + .03 * k, .2 * k * rnd.uniform(.8, 1)) for k in (0, .5, 1)]
                   for u in (-.7, -.42, -.1, .3, .58)]
        L.soft("".join(taper(line, 4, .3) for line in gathers), c["shade"], 0, 1.4, .7 * depth)


def tuck(L, sk, c, rnd):
    """The cloth swells over a hem that is drawn in: creases run up from it, and it turns under into its own shade."""
    L.soft(spline([sk.at(u / 8, 1) for u in range(-8, 9)]), c["deep"], 26, 9, .45)
    creases = [(-.94 + .094 * i + rnd.uniform(-.03, .03), rnd.uniform(.6, .86)) for i in range(21)]

    def rays(aside, wide):
        return "".join(taper([sk.at((u + aside) * lerp(.96, 1, k), lerp(1.01, top, k)) for k in (0, .3, .65, 1)], wide, .3)
                       for u, top in creases)

    L.soft(rays(0, 8), c["deep"], 0, 1.6, .5)
    L.soft(rays(.045, 7), c["shine"], 0, 2, .42)


def floor_shadow(L, sk):
    """Under a hem that reaches the floor."""
    if sk.hem > 1320 and sk.cut == 1 and not sk.fall(0):
        L.soft(spline([(x + 4, y + 2) for x, y in (sk.at(u / 4, 1) for u in range(-4, 5))]), "#2c1232", 16, 5,
               .3)


def on_skin(g, sk, is_slit):
    """The plane of what a skirt throws on the legs: the edges of its slit, or a hem that shows them."""
    if not is_slit and sk.hem + sk.fall(0) >= 1200:
        return {}
    L = Layer()
    L.open(inside="".join(on_legs(g, 700)))
    if is_slit:
        L.open(seen=(f"M0 0H{W}V{H}H0Z", L.lin(0, ANKLES - 90, 0, ANKLES, (0, "#ffffff"), (1, "#ffffff", 0))))
        L.cast(slit(sk)[1], 14, 5)
        L.close()
    else:
        L.cast(spline([sk.at(u / 8, 1) for u in range(-8, 9)]), 24, 6, .36)
    L.close()
    return {"skin": L}


def draw_skirt(L, sk, c, fabric, seed=3, trims=()):
    """A skirt of one cloth. trims: functions (layer, skirt, tones) that decorate it inside its outline."""
    rnd, d, (left, _), (right, _) = random.Random(seed), sk.outline(), sk.at(-1, .7), sk.at(1, .7)
    L.fill(d, L.lin(left, 0, right, 0, (0, c["base"]), (.28, c["light"]), (.6, c["base"]), (1, c["shade"])))
    L.open(inside=d)
    woven(L, sk.at, c, fabric, rnd)
    shade_folds(L, sk, c, fabric, rnd, .6 if is_printed(fabric) else 1)
    if sk.tucked:
        tuck(L, sk, c, rnd)
    laid_on(L, d, sk.at, c, fabric, rnd, .95)
    for trim in trims:
        if not trim.overhangs:
            trim(L, sk, c)
    L.soft(spline([sk.at(u, .004) for u in (-1, -.5, 0, .5, 1)]), c["deep"], 10, 5, .4)
    L.soft(spline([sk.at(1, t / 8) for t in range(1, 9)]), c["deep"], 22, 9, .35)
    L.close()
    L.line(d, c["line"], 1.2, .55)
    for trim in trims:
        if trim.overhangs:
            trim(L, sk, c)


def draw_tulle(L, g, kind, c, seed=3, top=524, ease=0, trims=()):
    """Airy layers: a soft underskirt and sheer veils, each a little wider and with its own folds."""
    draw_skirt(L, Skirt(g, kind, "tulle", widen=-14, lift=6, top=top, ease=ease), c, "tulle", seed)
    for k, lift in enumerate((14, 7, -1)):
        sk = Skirt(g, kind, "tulle", widen=-12 + 3 * k, lift=lift, top=top, ease=ease, seed=2 * k + 1)
        d, folds = sk.outline(), list(sk.folds(random.Random(seed + k)))
        # Net is seen from the side at its hem, where it closes to a soft white edge.
        L.fill(d, L.lin(0, top, 0, sk.hem + 8, (0, c["light"], .16), (.86, c["light"], .3), (1, c["light"], .72)))
        L.open(inside=d)
        # Where sheer cloth doubles over it is denser, not darker.
        L.soft("".join(sk.wedge(tip, t, u, u + right * .34) for tip, t, u, _, right in folds), c["shine"], 0, 2.4, .3)
        L.soft("".join(sk.wedge(tip, t, u - .035, u) for tip, t, u, _, _ in folds), c["shade"], 0, 2, .42)
        for trim in trims if k == 2 else ():
            if not trim.overhangs:
                trim(L, sk, c)
        L.close()
        L.line(spline(sk.edge() + [sk.at(1, 1)]), c["shine"], 1.5, .5)
    for trim in trims:
        if trim.overhangs:
            trim(L, sk, c)


def draw_tiers(L, g, kind, c, fabric, n=3, top=524, ease=0, trims=()):
    """Flounces, the lowest first."""
    for i in range(n):
        cut = 1 - i * (.92 / n)
        sk = Skirt(g, kind, fabric, widen=i * 9, cut=cut, top=top, ease=ease, seed=i)
        if i:
            L.soft(spline([sk.at(u / 8, 1) for u in range(-7, 8)]), c["deep"], 18, 6, .4)
        draw_skirt(L, sk, c, fabric, 3 + i, trims)


def slit(sk, wide=False):
    """Everything but an opening over the standing leg, and its edges; wide: open from the waist."""
    if wide:
        a = [sk.at(u, t) for u, t in ((.1, 0), (-.02, .25), (-.2, .6), (-.34, 1))]
        b = [sk.at(u, t) for u, t in ((.1, 0), (.2, .25), (.36, .6), (.5, 1))]
    else:
        a = [sk.at(u, t) for u, t in ((.2, .4), (.13, .6), (.06, .8), (.02, 1))]
        b = [sk.at(u, t) for u, t in ((.2, .4), (.34, .6), (.44, .8), (.5, 1))]
    gap = shape([corner(a[0])] + a[1:] + [(a[-1][0], H, 1), (b[-1][0], H, 1)] + b[1:][::-1])
    return f"M0 0H{W}V{H}H0Z{gap}", strokes([a, b])


def draw_lining(L, sk, c):
    """The inside of a skirt, seen where its front is open or short."""
    full = [sk.at(u, 1)[0] for u in (-1, 1)]
    hem = [(lerp(*full, k), sk.hem + dy)
           for k, dy in ((.1, 0), (.22, -8), (.4, 8), (.55, -4), (.74, 6), (.86, -8))]
    d = shape([(*sk.at(-1, 0), 1), sk.at(-1, .5), (full[0], sk.hem - 16, 1), *hem,
               (full[1], sk.hem - 16, 1), sk.at(1, .5), (*sk.at(1, 0), 1)])
    L.fill(d, L.lin(full[0], 0, full[1], 0, (0, c["shade"]), (.5, c["deep"]), (1, c["shade"])))
    L.open(inside=d)
    L.soft(strokes([(lerp(*full, k) * .4 + 240, 640), (lerp(*full, k), sk.hem + 10)]
                   for k in (.12, .3, .47, .66, .84)), c["base"], 16, 8, .55)
    L.close()
    L.line(d, c["line"], 1.2, .6)


def draw_train(L, sk, c, fabric, long=1.0, ribbon=None):
    """The part of a gown that lies on the floor behind the figure, swept to the right and a little to the front.
    ribbon: the tones of a band along its edge."""
    a, b, far = sk.at(.2, .72), sk.at(1, .78), min(788, sk.at(1, 1)[0] + 150 * long)
    widths = RHYTHM[2:8]
    ends = [run / sum(widths) for run in accumulate(widths, initial=0)]
    line = sample([(far, 1342), (far - 26, 1380), (lerp(404, far, .6), 1408), (446, 1394), (370, 1336)], 41)

    def rim(s):
        """The edge from its far end to the front; it lies in waves."""
        i = min(len(ends) - 1, max(1, bisect(ends, s)))
        swell = abs(math.sin(math.pi * (s - ends[i - 1]) / (ends[i] - ends[i - 1])))**.75
        x, y = mid(line[min(39, int(s * 40))], line[min(39, int(s * 40)) + 1], s * 40 % 1 if s < 1 else 1)
        return x + 3 * (swell - .6) * (s < .25), y + 9 * (swell - .6) * min(1, 6 * s)

    def fold(s, before, after):
        """From the gown to the edge, there between two shares of it."""
        x, y = mid(b, (430, 1316), s)
        return shape([(x, y, 1), mid((x, y), rim(s - before), .55), corner(rim(max(0, s - before))),
                      corner(rim(min(1, s + after))), mid((x, y), rim(min(1, s + after)), .5)])

    edge = [rim(i / 54) for i in range(55)]
    d = shape([corner(a), b, (lerp(b[0], far, .42), 1262), corner(edge[0])] + edge[1:-1] + [corner(edge[-1])])
    L.fill(d, L.lin(b[0], 1200, far, 1390, (0, c["shade"]), (.5, c["base"]), (1, mix(c["base"], c["light"], .5))))
    L.open(inside=d)
    creases = ends[1:-1]
    L.soft("".join(fold(s, .05, .012) for s in creases), c["deep"], 0, 4, .42)
    L.soft("".join(fold(s + .035, 0, .045) for s in creases), c["shine"], 0, 4, .2 + .5 * FABRICS[fabric]["shine"])
    if fabric in ("lace", "guipure"):
        net(L, d, c)
        stitch(L, "sprig", [(x, y - 12, i * 67, 1) for i, (x, y) in enumerate(rim(s / 16) for s in range(17))],
               c["thread"], c["deep"], .95)
        stitch(L, "bloom", [(x - 10, y - 38, i * 67, 1) for i, (x, y) in enumerate(rim(.02 + s / 13) for s in range(9))],
               c["thread"], c["deep"], .8)
    for inset, wide in ((17, 11), (31, 4)) if ribbon else ():
        line = spline([(x - inset * .5, y - inset * .8) for x, y in edge])
        L.line(line, ribbon["line"], wide + 1.6, .6)
        L.line(line, ribbon["base"], wide)
        L.line(line, ribbon["shine"], wide * .25, .5)
    L.soft(spline([(x, y + 6) for x, y in (sk.at(u / 8, 1) for u in range(-2, 9))]), c["deep"], 22, 7, .3)
    L.close()
    L.line(d, c["line"], 1.2, .6)
