"""What decorates a skirt: each function draws inside the skirt's outline, in the accent's tones."""
import math
import random

from draw.fabrics import glitter, scatter, stitch
from draw.flowers import leaves, rose
from draw.trims import flash, gem, pearl
from kit.colour import mix
from kit.curves import dist, lerp, num, spline, strokes
from kit.layer import H, Layer


def lace(L, sk, c):
    """A lace border along the hem."""
    wide = dist(sk.at(-1, 1), sk.at(1, 1))
    for motif, t, step, size in (("sprig", .955, 30, 1), ("bloom", .915, 36, .75)):
        n = round(wide / step)
        stitch(L, motif, [(*sk.at(-1 + 2 * (i + .5) / n, t), i * 67 % 360, 1) for i in range(n)], c["thread"],
               c["deep"], size)


def vines(L, sk, c):
    """Embroidery that grows from the hem and thins out towards the waist."""
    rnd = random.Random(8)
    leaves(L, [(x, y, turn, 15 * k) for x, y, turn, k in scatter(sk.at, 27, rnd, lambda u,
                                                                 t: max(0, 1.5 * t - .72))], "#8fa887")
    stitch(L, "blossom", scatter(sk.at, 30, rnd, lambda u, t: max(0, 1.6 * t - .72)),
           mix(c["base"], "#ffffff", .25), c["deep"], 1)
    stitch(L, "bloom", scatter(sk.at, 38, rnd, lambda u, t: max(0, 1.3 * t - .5)), c["light"], c["deep"], .7)


def roses(L, sk, c):
    """A cascade of roses from the waist to the far hem."""
    rnd = random.Random(4)
    path = [(lerp(-.35, .75, t**1.3) + rnd.uniform(-.1, .1) * (.4 + 2 * t), .06 + .9 * t)
            for t in (i / 22 for i in range(23))]
    spots = [(*sk.at(max(-.95, min(.95, u)), min(.97, t)), .5 + .55 * t * rnd.uniform(.6, 1.2))
             for u, t in path * 2]
    sewn = Layer()
    leaves(sewn, [(x, y, rnd.uniform(0, 360), 32 * k) for x, y, k in spots])
    for i, (x, y, k) in enumerate(spots):
        sewn.use(rose(sewn, (c["base"], mix(c["base"], "#ffffff", .5), mix(c["base"], "#fbeee6", .75))[i % 3]),
                 x + rnd.uniform(-14, 14), y + rnd.uniform(-10, 10), k, rnd.uniform(0, 360))
    L.lay(sewn)


def feathers(L, sk, c):
    """Rows of plumes that fall over the hem."""
    rnd, wide = random.Random(6), dist(sk.at(-1, 1), sk.at(1, 1))
    barbs = {"shade": [], "base": [], "light": [], "shine": []}
    rows = [1 - d / (sk.hem - sk.top) for d in ((150, 112, 74, 36) if sk.hem < 1000
                                                else (210, 170, 130, 90, 50))]
    L.soft(spline([sk.at(u / 8, rows[0] + .03) for u in range(-8, 9)]), c["deep"], 18, 7, .3)
    for row, t in enumerate(rows):
        n = round(wide / 17)
        for i in range(n + 1):
            x, y = sk.at(max(-1, min(1, -1 + 2 * (i + rnd.uniform(-.5, .5)) / n)), t)
            y, lean, long = y + rnd.uniform(-8, 8), (x - 404) * .09 + rnd.uniform(-9, 9), rnd.uniform(50, 72)
            for k in range(18):  # barbs leave the quill on both sides
                s, way = k / 18, 1 if k % 2 else -1
                w = 12 * math.sin(math.pi * min(1, .2 + s * .75))
                qx, qy = x + lean * s, y + long * s * .75
                tone = ("shade", "base", "light", "shine")[min(3, int(rnd.random() * 2.4 + row * .35))]
                barbs[tone].append([(qx, qy), (qx + way * w * .5, qy + 13),
                                    (qx + way * w + lean * .2, qy + 29 + rnd.uniform(-4, 4))])
    for tone, lines in barbs.items():
        L.line(strokes(lines), c[tone], 2, .7)


def ombre(L, sk, c):
    """The accent's colour rises from the hem."""
    L.fill(f"M-200 400H1000V{H}H-200Z", L.lin(0, lerp(sk.top, sk.hem, .25), 0, sk.hem, (0, c["base"], 0),
                                              (.6, c["base"], .6), (1, c["base"], .95)))


def band(L, sk, c):
    """Two ribbons near the hem."""
    for t, w in ((.9, 15), (.84, 5)):
        line = spline([sk.at(u / 32, t) for u in range(-32, 33)])
        L.line(line, c["line"], w + 1.6, .6)
        L.line(line, c["base"], w)
        L.line(line, c["shine"], w * .25, .5)


def fringe(L, sk, c):
    """Swinging rows of fringe, each under a line of beads."""
    rnd, wide = random.Random(2), dist(sk.at(-1, .5), sk.at(1, .5))
    for t0 in (.02, .27, .52, .77):
        n = round(wide / 5)
        tops = [sk.at(-1 + 2 * i / n, t0) for i in range(n + 1)]
        long = (sk.hem - sk.top) * .27
        threads = [[(x, y), (x + rnd.uniform(-2, 2), y + long * .6),
                    (x + rnd.uniform(-5, 5), y + long * rnd.uniform(.94, 1.04))] for x, y in tops]
        L.soft(spline([(x, y + long) for x, y in tops]), c["deep"], 12, 5, .5)
        for k, tone in enumerate(("base", "shade", "light", "shine")):
            L.line(strokes(threads[k::4]), c[tone], 2.6, .9)
        for x, y in tops[::2]:
            L.dot(x, y, 2.5, c["shine"])


def deco(L, sk, c):
    """Fans of beads in the manner of the twenties."""
    rows, wide = 5, dist(sk.at(-1, .6), sk.at(1, .6))
    n = max(3, round(wide / 56))
    for r in range(rows):
        for q in range(n + r % 2):
            x, y = sk.at(-1 + 2 * (q + .5 - .5 * (r % 2)) / n, (r + .9) / rows)
            for k in range(-3, 4):
                a = math.radians(-90 + k * 24)
                L.line(f"M{num(x)} {num(y)}L{num(x + 40 * math.cos(a))} {num(y + 40 * math.sin(a))}",
                       c["shine"], 2.2, .75)
                L.dot(x + 44 * math.cos(a), y + 44 * math.sin(a), 2.6, c["light"])
            L.dot(x, y, 4, c["shine"])


def stardust(L, sk, c):
    """Sparkles, thicker towards the hem."""
    glitter(L, sk.at, random.Random(3), lambda u, t: .15 + .85 * t * t, mix(c["base"], "#ffffff", .75))


def pearls(L, sk, c):
    """Scattered pearls, denser near the waist."""
    for x, y, _, k in scatter(sk.at, 27, random.Random(5), lambda u, t: 1 - .85 * t):
        pearl(L, x, y, 3.8 * k)


def stones(L, sk, c):
    """Strings of stones that fall with the folds, thin out on their way and end at different heights."""
    for i in range(15):
        u, end = -.95 + i * .136, .5 + .42 * math.sin(i * 2.1)**2
        for k in range(int(26 * end)):
            t = .03 + (k * (1 + .012 * k) + .5 * (i % 2)) / 32
            if t < end:
                x, y = sk.at(u + .02 * math.sin(3 * t + i), t)
                gem(L, x, y, (4 if k % 4 == i % 4 else 2.7) * (1.1 - .5 * t), c["light"])
                if k % 4 == i % 4 and (k + i) % 3 == 0:
                    flash(L, x - 1.6, y - 1.8, 9)


def buttoned(L, sk, c):
    """A row of small buttons down the front."""
    L.line(spline([sk.at(0, t) for t in (0, .5, 1)]), c["line"], 1.1, .5)
    for i in range(17):
        pearl(L, *sk.at(.012, .03 + i * .056), 4)


def meander(L, sk, c):
    """A woven key border."""
    n = round(dist(sk.at(-1, .95), sk.at(1, .95)) / 24)
    marks = ""
    for i in range(n):
        (x, y), (x2, _) = sk.at(-1 + 2 * i / n, .935), sk.at(-1 + 2 * (i + 1) / n, .935)
        w = x2 - x
        marks += (f"M{num(x)} {num(y + 16)}V{num(y)}H{num(x + w * .72)}V{num(y + 11)}"
                  f"H{num(x + w * .34)}V{num(y + 6)}")
    L.line(marks, c["base"], 2.6)
    for t in (.915, .972):
        L.line(spline([sk.at(u / 32, t) for u in range(-32, 33)]), c["base"], 3)


HEMS = {"lace": lace, "vines": vines, "roses": roses, "feathers": feathers, "ombre": ombre, "band": band,
        "fringe": fringe, "deco": deco, "stardust": stardust, "pearls": pearls, "stones": stones,
        "buttons": buttoned, "meander": meander}


OVERHANGING = ("feathers", "fringe")  # drawn past the outline of the skirt


def hem_trims(names, tones):
    """The trims of a row as functions for draw_skirt, in the accent's tones when there are any."""
    def trim(name):
        def draw(L, sk, c):
            HEMS[name](L, sk, tones or c)
        draw.overhangs = name in OVERHANGING
        return draw
    return [trim(name) for name in ((names,) if isinstance(names, str) else names or ())]
