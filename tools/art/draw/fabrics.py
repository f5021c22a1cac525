"""Fabrics: their folds, weaves, lace and sequins."""
import random

from kit.colour import mix
from kit.curves import dist, num, place, shape
from kit.layer import stamp

FABRICS = {
    "satin": dict(folds=9, depth=1, edge=1, shine=.85),
    "crepe": dict(folds=7, depth=.75, edge=1.7, shine=.45),
    "chiffon": dict(folds=14, depth=.7, edge=1, shine=.55),
    "tulle": dict(folds=13, depth=.5, edge=1.2, shine=.6),
    "lace": dict(folds=8, depth=.7, edge=1.5, shine=.35, pattern="lace"),
    "brocade": dict(folds=8, depth=.95, edge=1.2, shine=.45, pattern="brocade"),
    "sequin": dict(folds=7, depth=.85, edge=1.6, shine=.5, pattern="sequin"),
}


def petals(n, r, x=0, y=0, turn=0, hollow=True):
    """Petals around a centre as an even-odd path; hollow ones look like thread."""
    rings = ((1, .16, 1), (.62, .4, .86)) if hollow else ((1, .16, 1),)
    return "".join(shape(place([(0, lo), (.5 * k, .7), (0, hi), (-.5 * k, .7)], x, y, turn + 360 / n * i, r))
                   for i in range(n) for k, lo, hi in rings)


def leaf(x, y, turn, r):
    return "".join(shape(place([(0, 0, 1), (.28 * k, .5), (0, .5 + .5 * k, 1), (-.28 * k, .5)], x, y, turn, r))
                   for k in (1, .45))


MOTIFS = {
    "bloom": petals(5, 10) + leaf(7, 6, -60, 10) + leaf(-7, 6, 60, 10) + leaf(0, -8, 180, 9),
    "sprig": petals(6, 9, -7, 2) + petals(5, 6, 13, -9, 20) + leaf(0, 9, -50, 14) + leaf(3, 0, -105, 9) +
             leaf(-6, -7, 150, 11) + leaf(18, -4, -40, 10) + leaf(-15, 6, 70, 9),
    "blossom": petals(5, 11, hollow=False) + petals(5, 5, turn=36) + leaf(8, 7, -60, 13) + leaf(-9, -4, 120, 10),
}


def scatter(at, step, rnd, keep=lambda u, t: 1):
    """Staggered, slightly loose places on a surface: (x, y, turn, size). at(u, t) is its point at u -1..1, t 0..1."""
    rows, out = max(1, round(dist(at(0, 0), at(0, 1)) / step)), []
    for r in range(rows + 1):
        t = r / rows
        cols = max(1, round(dist(at(-1, t), at(1, t)) / step))
        for q in range(cols + 1):
            u = -1 + 2 * (q + .5 * (r % 2)) / cols
            if u <= 1 and rnd.random() < keep(u, t):
                x, y = at(u, min(1, max(0, t + rnd.uniform(-.2, .2) / rows)))
                out.append((x + rnd.uniform(-2, 2), y, rnd.uniform(0, 360), rnd.uniform(.85, 1.1)))
    return out


def stitch(L, motif, places, thread, shade, size=1.0):
    """Copies of a motif: the thread in front of its own small shadow."""
    ref = L.define(("motif", motif), f'<path id="@" fill-rule="evenodd" d="{MOTIFS[motif]}"/>')
    copies = "".join(stamp(ref, x, y, k * size, turn) for x, y, turn, k in places)
    group = L.define(("copies", copies), f'<g id="@">{copies}</g>')
    L.out.append(f'<use href="#{group}" x=".8" y="1.6" fill="{shade}" opacity=".55"/>'
                 f'<use href="#{group}" fill="{thread}" opacity=".95"/>')


def net(L, d, c, op=.35):
    """Fine mesh: the ground of lace and of sheer parts."""
    ref = L.define(("net", c["thread"]), '<pattern id="@" width="5" height="5" patternUnits="userSpaceOnUse">'
                   f'<path d="M0 0L5 5M5 0L0 5" stroke="{c["thread"]}" stroke-width=".6"/></pattern>')
    L.fill(d, f"url(#{ref})", op)


def sparkle(L, d, at, c, rnd):
    """Sequins: loose scales in many tones, and bright stars where the light falls."""
    tile, dots = random.Random(4), {}
    for i in range(64):
        tone = tile.choice(("shine", "light", "light", "base", "base", "shade", "deep"))
        x, y = i % 8 * 5 + 2.5 * (i // 8 % 2) + tile.uniform(-.5, .5), i // 8 * 4.5 + tile.uniform(-.4, .4)
        dots[tone] = dots.get(tone, "") + f"M{num(x)} {num(y)}h0"
    marks = "".join(f'<path d="{p}" stroke="{c[tone]}"/>' for tone, p in dots.items())
    ref = L.define(("sequin", c["base"]), '<pattern id="@" width="40" height="36" patternUnits="userSpaceOnUse" '
                   f'patternTransform="rotate(9)"><g stroke-width="3.6" stroke-linecap="round">{marks}</g></pattern>')
    L.fill(d, f"url(#{ref})", .5)
    star = [(0, -1, 1), (.16, -.16, 1), (1, 0, 1), (.16, .16, 1), (0, 1, 1), (-.16, .16, 1), (-1, 0, 1),
            (-.16, -.16, 1)]
    L.fill("".join(shape(place(star, x, y, 0, 5 * k * rnd.uniform(.3, 1.2)))
                   for x, y, _, k in scatter(at, 27, rnd, lambda u, t: .8 - .6 * abs(u + .35))), "#ffffff", .95)


def woven(L, at, c, fabric, rnd):
    """Brocade flowers: drawn before the folds, which shade them."""
    if FABRICS[fabric].get("pattern") == "brocade":
        stitch(L, "blossom", scatter(at, 40, rnd), mix(c["base"], "#fff1d2", .55), c["deep"], 1.2)


def laid_on(L, d, at, c, fabric, rnd, size):
    """Lace or sequins: drawn over the folds."""
    pattern = FABRICS[fabric].get("pattern")
    if pattern == "lace":
        net(L, d, c)
        stitch(L, "sprig", scatter(at, 39 * size, rnd), c["thread"], c["deep"], size)
    if pattern == "sequin":
        sparkle(L, d, at, c, rnd)
