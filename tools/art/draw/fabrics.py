"""Fabrics: their folds, weaves, lace and sequins."""
import math
import random

from kit.colour import mix
from kit.curves import dist, num, place, shape, strokes
from kit.layer import H, stamp

# folds: how many; depth: how dark; edge: how soft the creases; shine: strength of the lit side;
# even: regular pleats; hem: how much it swings; pattern: woven in (shaded by the folds) or laid on top
FABRICS = {
    "satin": dict(folds=7, depth=1, edge=1, shine=.85),
    "crepe": dict(folds=6, depth=.75, edge=1.7, shine=.45),
    "chiffon": dict(folds=9, depth=.7, edge=1, shine=.55),
    "tulle": dict(folds=7, depth=.5, edge=1.2, shine=.6, hem=.4),
    "velvet": dict(folds=6, depth=1.15, edge=2, shine=.35),
    "plisse": dict(folds=27, depth=.85, edge=.8, shine=.6, even=True),
    "silk": dict(folds=6, depth=.8, edge=1.4, shine=1),
    "lace": dict(folds=6, depth=.7, edge=1.5, shine=.35, pattern="lace"),
    "guipure": dict(folds=6, depth=.65, edge=1.7, shine=.3, pattern="guipure"),
    "brocade": dict(folds=6, depth=.95, edge=1.2, shine=.45, pattern="brocade"),
    "sequin": dict(folds=6, depth=.85, edge=1.6, shine=.5, pattern="sequin"),
    "floral": dict(folds=7, depth=.7, edge=1.4, shine=.4, pattern="floral"),
    "dots": dict(folds=7, depth=.75, edge=1.3, shine=.5, pattern="dots"),
    "stripe": dict(folds=6, depth=.7, edge=1.5, shine=.4, pattern="stripe"),
    "gingham": dict(folds=6, depth=.6, edge=1.6, shine=.3, pattern="gingham"),
    "tweed": dict(folds=5, depth=.5, edge=2.2, shine=.2, pattern="tweed"),
    "denim": dict(folds=5, depth=.6, edge=1.4, shine=.25, pattern="twill"),
    "knit": dict(folds=5, depth=.5, edge=2.2, shine=.3, pattern="knit"),
    "leather": dict(folds=5, depth=.9, edge=.9, shine=1),
    "stars": dict(folds=7, depth=.5, edge=1.2, shine=.6, pattern="stars"),
}


def petals(n, r, x=0, y=0, turn=0, hollow=True):
    """Petals around a centre as an even-odd path; hollow ones look like thread."""
    rings = ((1, .16, 1), (.62, .4, .86)) if hollow else ((1, .16, 1),)
    return "".join(shape(place([(0, lo), (.5 * k, .7), (0, hi), (-.5 * k, .7)], x, y, turn + 360 / n * i, r))
                   for i in range(n) for k, lo, hi in rings)


def leaf(x, y, turn, r):
    return "".join(shape(place([(0, 0, 1), (.28 * k, .5), (0, .5 + .5 * k, 1), (-.28 * k, .5)], x, y, turn,
                               r)) for k in (1, .45))


MOTIFS = {
    "bloom": petals(5, 10) + leaf(7, 6, -60, 10) + leaf(-7, 6, 60, 10) + leaf(0, -8, 180, 9),
    "sprig": petals(6, 9, -7, 2) + petals(5, 6, 13, -9, 20) + leaf(0, 9, -50, 14) + leaf(3, 0, -105, 9) +
             leaf(-6, -7, 150, 11) + leaf(18, -4, -40, 10) + leaf(-15, 6, 70, 9),
    "blossom": petals(5, 11, hollow=False) + petals(5, 5, turn=36) + leaf(8, 7, -60, 13) + leaf(-9, -4, 120,
                                                                                                10),
}


def scatter(at, step, rnd, keep=lambda u, t: 1):
    """Staggered, slightly loose places (x, y, turn, size) on a surface: at(u, t) for u -1..1 and t 0..1."""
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
    L.out.append(f'<use href="#{group}" x="1.2" y="2.3" fill="{shade}" opacity=".6"/>'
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
    ref = L.define(("sequin", c["base"]),
                   '<pattern id="@" width="40" height="36" patternUnits="userSpaceOnUse" '
                   f'patternTransform="rotate(9)"><g stroke-width="3.6" stroke-linecap="round">'
                   f'{marks}</g></pattern>')
    L.fill(d, f"url(#{ref})", .5)
    star = [(0, -1, 1), (.16, -.16, 1), (1, 0, 1), (.16, .16, 1), (0, 1, 1), (-.16, .16, 1), (-1, 0, 1),
            (-.16, -.16, 1)]
    L.fill("".join(shape(place(star, x, y, 0, 5 * k * rnd.uniform(.3, 1.2)))
                   for x, y, _, k in scatter(at, 27, rnd, lambda u, t: .8 - .6 * abs(u + .35))), "#ffffff",
           .95)


def tile(L, name, c, w, h, marks, turn=0, op=1.0):
    """Fills the current clip with a small repeating weave."""
    ref = L.define((name, c["base"]),
                   f'<pattern id="@" width="{w}" height="{h}" patternUnits="userSpaceOnUse" '
                   f'patternTransform="rotate({turn})">{marks}</pattern>')
    L.fill(f"M-300 -100H1100V{H + 100}H-300Z", f"url(#{ref})", op)


def print_of(c):
    """The colour of a print: the one given, or a light tone of the cloth."""
    return c.get("print") or mix(c["base"], "#fff6ea", .75)


def brocade(L, at, c, rnd, size):
    stitch(L, "blossom", scatter(at, 40 * max(size, .75), rnd),
           c.get("print") or mix(c["base"], "#fff1d2", .55), c["deep"], 1.2 * max(size, .75))


def floral(L, at, c, rnd, size):
    """A printed meadow: flowers in three tones, with leaves."""
    size, tone = max(size, .7), print_of(c)
    for i, (x, y, turn, k) in enumerate(scatter(at, 34 * size, rnd)):
        petal = [tone, mix(tone, "#ffffff", .45), mix(tone, "#7a2f5f", .22)][i % 3]
        ref = L.define(("print", petal),
                       f'<g id="@"><path d="{leaf(7, 6, -60, 12)}{leaf(-7, 4, 80, 11)}" fill="#7f9a72"/>'
                       f'<path d="{petals(5, 10, hollow=False)}" fill="{petal}"/>'
                        '<circle r="2.6" fill="#f3d58a"/></g>')
        L.use(ref, x, y, k * size * (1, .7, .85)[i % 3], turn)


def dots(L, at, c, rnd, size):
    step = 21 * max(size, .75)
    L.fill("".join(f"M{num(x - 4)} {num(y)}a4 4 0 1 0 8 0a4 4 0 1 0 -8 0"
                   for x, y, _, _ in scatter(at, step, random.Random(0))), print_of(c), .95)


def bands(at, n, steps):
    """n lines that run down a surface between its sides."""
    return strokes([at(-1 + 2 * (i + .5) / n, t / steps) for t in range(steps + 1)] for i in range(n))


def stripe(L, at, c, rnd, size):
    n = max(5, round(dist(at(-1, .9), at(1, .9)) / 26))
    L.line(bands(at, n, 6), print_of(c), 8 * max(size, .8), .9)


def gingham(L, at, c, rnd, size):
    n, rows = max(5, round(dist(at(-1, .9), at(1, .9)) / 24)), max(3, round(dist(at(0, 0), at(0, 1)) / 24))
    L.line(bands(at, n, 6), print_of(c), 11, .5)
    L.line(strokes([at(u / 12, (i + .5) / rows) for u in range(-12, 13)] for i in range(rows)), print_of(c),
           11,
           .5)


def tweed(L, at, c, rnd, size):
    """A fine herringbone, crossed by a wide check of the second colour. It turns with the part that it covers."""
    (x0, y0), (x1, y1) = at(0, .1), at(0, .9)
    turn = round(math.degrees(math.atan2(x0 - x1, y1 - y0)))
    check = c.get("print") or mix(c["base"], c["deep"], .6)
    ribs = "".join(f"M0 {y + 4}L7 {y}M7 {y}L14 {y + 4}" for y in (-4, 0, 4))
    tile(L, ("herringbone", turn), c, 14, 4, f'<path d="{ribs}" stroke="{mix(c["base"], c["shade"], .9)}" stroke-width="1.7"/>',
         turn, .75)
    yarn, flecks = random.Random(5), {}
    for tone in (c["shine"], c["light"], check, c["deep"]) * 5:
        x, y = yarn.uniform(2, 40), yarn.uniform(2, 48)
        flecks[tone] = flecks.get(tone, "") + f"M{num(x)} {num(y)}l{num(yarn.uniform(1, 2.6))} {num(yarn.uniform(-1, 1))}"
    marks = "".join(f'<path d="{d}" stroke="{tone}" opacity=".6"/>' for tone, d in flecks.items())
    tile(L, ("tweed", turn), c, 42, 50, f'<path d="M19 0V50M24 0V50M0 23H42M0 28H42" stroke="{check}" stroke-width="1.5" '
         f'opacity=".4"/><g stroke-width="1.5" stroke-linecap="round">{marks}</g>', turn)


def twill(L, at, c, rnd, size):
    tile(L, "twill", c, 4, 4, f'<path d="M0 2H4" stroke="{c["light"]}" stroke-width="1"/>', 58, .45)


def knit(L, at, c, rnd, size):
    tile(L, "knit", c, 10, 8,
         f'<path d="M0 0L5 6L10 0" fill="none" stroke="{c["shade"]}" stroke-width="1.6"/>'
         f'<path d="M0 2L5 8L10 2" fill="none" stroke="{c["light"]}" stroke-width="1.2"/>', 0, .7)


WOVEN = {"brocade": brocade, "floral": floral, "dots": dots, "stripe": stripe, "gingham": gingham,
         "tweed": tweed, "twill": twill, "knit": knit}


def is_printed(fabric):
    """Strong shading would wash a print out."""
    return FABRICS[fabric].get("pattern") in ("floral", "dots", "stripe", "gingham")


def woven(L, at, c, fabric, rnd, size=1.0):
    """Prints and weaves: drawn before the folds, which shade them."""
    pattern = FABRICS[fabric].get("pattern")
    if pattern in WOVEN:
        WOVEN[pattern](L, at, c, rnd, size)


def laid_on(L, d, at, c, fabric, rnd, size):
    """Lace, sequins and stars: drawn over the folds."""
    pattern = FABRICS[fabric].get("pattern")
    if pattern == "lace":
        net(L, d, c)
        stitch(L, "sprig", scatter(at, 39 * size, rnd), c["thread"], c["deep"], size)
    if pattern == "guipure":
        net(L, d, c, .2)
        stitch(L, "blossom", scatter(at, 25 * size, rnd), c["thread"], c["deep"], .95 * size)
    if pattern == "sequin":
        sparkle(L, d, at, c, rnd)
    if pattern == "stars":
        glitter(L, at, rnd, lambda u, t: .9)


def glitter(L, at, rnd, keep, color="#ffffff"):
    """Small bright stars and dust."""
    star = [(0, -1, 1), (.16, -.16, 1), (1, 0, 1), (.16, .16, 1), (0, 1, 1), (-.16, .16, 1), (-1, 0, 1),
            (-.16, -.16, 1)]
    L.fill("".join(shape(place(star, x, y, 0, 7 * rnd.uniform(.25, 1.1)))
                   for x, y, _, _ in scatter(at, 30, rnd, keep)), color, .95)
    L.fill("".join(f"M{num(x - 1.3)} {num(y)}a1.3 1.3 0 1 0 2.6 0a1.3 1.3 0 1 0 -2.6 0"
                   for x, y, _, _ in scatter(at, 17, rnd, keep)), color, .8)
