"""Skirts: their silhouettes, and the folds, tulle, tiers, slits and trains that make them."""
import math
import random

from draw.fabrics import FABRICS, laid_on, net, stitch, woven
from kit.bodies import FOOT
from kit.curves import corner, lerp, mid, place, sample, shape, spline, strokes, x_at
from kit.layer import H, W

# half: half width at the hem; hem: its height; grow: how the width opens from the waist (0) to the hem (1);
# snug: follows the body down to the knee; wave: how much the hem follows the folds;
# fall: how much lower the hem is at v, from -1 (left) to 1 (right); negative is shorter


def opens(power, share=.6):
    """A skirt that widens early and then falls almost straight."""
    return lambda t: share * (1 - (1 - t)**power) + (1 - share) * t


SKIRTS = {
    "ball": dict(half=285, hem=1338, grow=opens(2.7)),
    "princess": dict(half=250, hem=1338, grow=lambda t: t**1.15),
    "aline": dict(half=196, hem=1338, grow=lambda t: t**.9),
    "sheath": dict(half=116, hem=1334, grow=lambda t: t**.6),
    "column": dict(half=96, hem=1334, grow=lambda t: t**.5),
    "tea": dict(half=212, hem=1040, grow=opens(2.4, .5)),
    "circle": dict(half=262, hem=985, grow=opens(3, .7)),
    "midi": dict(half=128, hem=1050, grow=lambda t: t**.8),
    "slip": dict(half=92, hem=1090, grow=lambda t: t**.5, wave=.5),
    "mini": dict(half=112, hem=806, grow=lambda t: t**.8),
    "skater": dict(half=176, hem=838, grow=opens(2.6, .6)),
    "mod": dict(half=122, hem=800, grow=lambda t: t, wave=.25),
    "mermaid": dict(half=205, hem=1338, grow=lambda t: max(0, 2 * t - 1)**1.5, snug=True),
    "trumpet": dict(half=168, hem=1338, grow=lambda t: max(0, 1.5 * t - .5)**1.3, snug=True),
    "pencil": dict(half=82, hem=960, grow=lambda t: t, snug=True, wave=.2),
    "snug": dict(half=88, hem=1180, grow=lambda t: t, snug=True, wave=.2),
    "bubble": dict(half=150, hem=850, grow=lambda t: math.sin(t * 2.35) * 1.25, wave=.3),
    "pannier": dict(half=300, hem=1338, grow=lambda t: .84 * (1 - (1 - min(1, t / .2))**2.2) + .16 * t),
    "victorian": dict(half=236, hem=1338, grow=lambda t: .55 * (1 - (1 - min(1, t / .3))**2) + .45 * t),
    "highlow": dict(half=214, hem=1310, grow=opens(2.2, .5), wave=.6,
                    fall=lambda v: -440 * (1 - abs(v)**2.2)),
    "handkerchief": dict(half=205, hem=1040, grow=opens(2, .4),
                         fall=lambda v: 105 * abs((v * 2.5 + 2.5) % 1 * 2 - 1) - 30),
    "sweep": dict(half=170, hem=1080, grow=lambda t: t**.8, fall=lambda v: 190 * v),
    "flapper": dict(half=112, hem=985, grow=lambda t: t**.5, wave=.4),
    "flounce": dict(half=236, hem=1338, grow=lambda t: 1 - (1 - t)**1.8),
}


class Skirt:
    """The surface of a skirt: at(u, t) with u from -1 (left) to 1 (right), t from 0 (waist) to 1 (hem)."""

    def __init__(self, g, kind, widen=0, lift=0, cut=1, top=524, ease=0):
        p, self.top = SKIRTS[kind], top
        self.hem, self.cut, self.wave, self.rows = p["hem"] - lift, cut, p.get("wave", 1), []
        self.fall = p.get("fall", lambda v: 0)
        edges = g["outL"] + place(FOOT[:4], *g["footL"]), g["outR"] + place(FOOT[:4:-1], *g["footR"])
        left, right = x_at(edges[0], top) - 3 - ease, x_at(edges[1], top - 8) + 3 + ease
        middle, narrow = (left + right) / 2, (right - left) / 2
        for t in (i / 40 for i in range(41)):
            y, k = lerp(top, self.hem, t), p["grow"](t)
            x, half = lerp(middle, 404, min(1, t * 2)) + 9 * t * t, lerp(narrow,
                                                                         p["half"] + g["room"] + widen, k)
            body_left, body_right = x_at(edges[0], y) - 3, x_at(edges[1], y) + 3
            if p.get("snug"):
                left, right = (min(body_left - 3, lerp(body_left, x - half, k)),
                               max(body_right + 3, lerp(body_right, x + half, k)))
            elif kind == "bubble":
                left, right = min(x - half, body_left), max(x + half, body_right)
            else:
                left, right = min(left, x - half, body_left), max(right, x + half, body_right)
            self.rows.append((left, right))

    def at(self, u, t):
        t *= self.cut
        i, v = min(39, int(t * 40)), math.sin(u * math.pi / 2)
        left, right = mid(self.rows[i], self.rows[i + 1], t * 40 - i)
        drop = self.hem + 26 * math.sqrt(max(0, 1 - v * v)) - 8 + self.fall(v)
        return lerp(left, right, (v + 1) / 2), lerp(self.top + 2 - 4 * v - 7 * v * v, drop, t)

    def fold(self, u, a, b, start):
        """A wedge that opens from a point at `start` to the hem between u + a and u + b."""
        one, two = ([self.at(u + k * i / 4, lerp(start, 1, i / 4)) for i in range(5)] for k in (a, b))
        return shape([corner(one[0])] + one[1:] + [(two[-1][0], two[-1][1] + 16, 1)] + two[:-1][::-1])

    def outline(self, folds, wave):
        """Closed outline whose hem lifts at the folds and dips between them."""
        left, right = ([self.at(u, i / 10) for i in range(11)] for u in (-1, 1))
        hem = [(lerp(u, v, k), down) for u, v in zip(folds, folds[1:] + [1.1])
               for k, down in ((0, -1), (.35, .7), (.7, .45))]
        hem = [(x, y + wave * down) for (x, y), down in ((self.at(u, 1), down)
                                                         for u, down in hem if abs(u) < .86)]
        return shape([corner(left[0])] + left[1:-1] + [corner(left[-1])] + hem + [corner(right[-1])] +
                     right[1:-1][::-1] + [corner(right[0])] + [self.at(u, 0) for u in (.5, 0, -.5)])


def draw_skirt(L, sk, c, fabric, seed=3, trims=()):
    """A skirt of one cloth. trims: functions (layer, skirt, tones) that decorate it inside its outline."""
    rnd, p = random.Random(seed), FABRICS[fabric]
    n, (left, _), (right, _) = p["folds"], sk.at(-1, 1), sk.at(1, 1)
    if right - left < 300:
        n = max(4, round(n * .7))
    loose = .06 if p.get("even") else .22
    gap = 2 / n
    folds = [-1 + gap * (i + .5 + rnd.uniform(-loose, loose)) for i in range(n)]
    starts = [0 if p.get("even") else rnd.uniform(0, .08) if i % 3 else rnd.uniform(.1, .4) for i in range(n)]
    d = sk.outline(folds, sk.wave * min(9, (right - left) / n / 6))
    L.fill(d, L.lin(left, 0, right, 0, (0, c["base"]), (.3, c["light"]), (.62, c["base"]), (1, c["shade"])))
    L.open(inside=d)
    woven(L, sk.at, c, fabric, rnd)
    for a, b, tone, blur, op in ((-.62, .06, "shade", 5, .62 * p["depth"]),
                                 (.1, .42, "shine", 4.5, p["shine"]),
                                 (-.16, .05, "deep", 1.8 * p["edge"], .5 * p["depth"])):
        L.soft("".join(sk.fold(u, a * gap, b * gap, t) for u, t in zip(folds, starts)), c[tone], 0, blur, op)
    laid_on(L, d, sk.at, c, fabric, rnd, .95)
    for trim in trims:
        if not trim.overhangs:
            trim(L, sk, c)
    L.soft(spline([sk.at(u, .004) for u in (-1, -.5, 0, .5, 1)]), c["deep"], 10, 5, .4)
    L.soft(spline([sk.at(1, t) for t in (.15, .4, .7, 1)]), c["deep"], 22, 9, .35)
    L.close()
    L.line(d, c["line"], 1.3, .6)
    for trim in trims:
        if trim.overhangs:
            trim(L, sk, c)


def draw_tulle(L, g, kind, c, seed=3, top=524, ease=0, trims=()):
    """Airy layers: a soft underskirt and sheer veils, each wider and with its own folds."""
    draw_skirt(L, Skirt(g, kind, widen=-34, lift=6, top=top, ease=ease), c, "tulle", seed)
    for k, lift in enumerate((14, 12, -4)):
        rnd, sk = random.Random(seed + k), Skirt(g, kind, widen=-22 + 16 * k, lift=lift, top=top, ease=ease)
        folds = [(-1 + 2 / 15 * (i + .5 + rnd.uniform(-.45, .45)), rnd.uniform(0, .3)) for i in range(15)]
        d = sk.outline([u for u, _ in folds], 6)
        L.fill(d, c["light"], .28)
        L.open(inside=d)
        L.soft("".join(sk.fold(u, -.05, .005, t) for u, t in folds), c["shade"], 0, 3, .6)
        L.soft("".join(sk.fold(u, .01, .05, t) for u, t in folds), c["shine"], 0, 2, .7)
        L.line(strokes([sk.at(u, t), sk.at(u, .5), sk.at(u, 1)] for u, t in folds), c["line"], .7, .3)
        for trim in trims if k == 2 else ():
            if not trim.overhangs:
                trim(L, sk, c)
        L.close()
        L.line(d, c["deep"], 1, .45)
    for trim in trims:
        if trim.overhangs:
            trim(L, sk, c)


def draw_tiers(L, g, kind, c, fabric, n=3, top=524, ease=0, trims=()):
    """Flounces, the lowest first."""
    for i in range(n):
        cut = 1 - i * (.92 / n)
        draw_skirt(L, Skirt(g, kind, widen=i * 7, cut=cut, top=top, ease=ease), c, fabric, 3 + i, trims)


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
    d = shape([(*sk.at(-1, 0), 1), sk.at(-1, .5), (full[0], sk.hem - 8, 1), (404, sk.hem + 20),
               (full[1], sk.hem - 8, 1), sk.at(1, .5), (*sk.at(1, 0), 1)])
    L.fill(d, L.lin(full[0], 0, full[1], 0, (0, c["shade"]), (.5, c["deep"]), (1, c["shade"])))
    L.open(inside=d)
    L.soft(strokes([(lerp(*full, k) * .4 + 240, 640), (lerp(*full, k), sk.hem + 10)]
                   for k in (.12, .3, .47, .66, .84)), c["base"], 16, 8, .55)
    L.close()
    L.line(d, c["line"], 1.2, .6)


def draw_train(L, sk, c, fabric, long=1.0):
    """The part of a gown that lies on the floor behind the figure, swept to the right."""
    a, b, far = sk.at(.2, .72), sk.at(1, .8), min(786, sk.at(1, 1)[0] + 150 * long)
    rim = [(far, 1352), (far - 30, 1378), (lerp(404, far, .55), 1398), (380, 1388, 1)]
    d = shape([corner(a), b, (lerp(b[0], far, .45), 1270)] + rim)
    L.fill(d, L.lin(b[0], 1200, far, 1390, (0, c["shade"]), (.6, c["base"]), (1, c["light"])))
    L.open(inside=d)
    ends = sample([q[:2] for q in rim], 8)
    for off, tone in ((0, "deep"), (14, "shine")):
        L.soft(strokes([b, (lerp(b[0], x, .5) + off * .4, lerp(b[1], y, .62)), (x + off, y)]
                       for x, y in ends), c[tone], 9, 4, .55)
    if fabric in ("lace", "guipure"):
        net(L, d, c)
        stitch(L, "sprig", [(x, y - 12, i * 67, 1) for i,
                            (x, y) in enumerate(sample([q[:2] for q in rim], 14))], c["thread"], c["deep"],
               .95)
    L.close()
    L.line(d, c["line"], 1.2, .6)
