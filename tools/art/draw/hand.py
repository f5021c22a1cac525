"""What the figure holds in the hanging hand: flowers, fans, lights and parasols.

Each thing is drawn around (x, y), the middle of what the hand closes around.
"""
import math
import random

from draw.flowers import leaves, posy, rose
from draw.holds import held_at
from draw.trims import bow, gem
from kit.colour import cloth, mix
from kit.curves import lerp, num, place, sample, shape, spline, strokes
from kit.layer import Layer, paint
from kit.maker import maker


def stems(L, x, y, ribbon):
    """Bound with a ribbon where the hand holds them."""
    for k in (-3, 3, -2, 2, -1, 1, 0):
        stem = spline([(x + k * 2.6, y - 26), (x + k, y + 56), (x + k * 3.6, y + 104 + k * k % 5 * 2)])
        L.line(stem, "#43603f", 3.4)
        L.line(stem, "#7f9a6c" if k % 2 else "#688a5a", 2.2)
    L.line(f"M{x} {y + 22}v48", ribbon["line"], 13)
    L.line(f"M{x} {y + 22}v48", ribbon["base"], 11.4)
    L.line("".join(f"M{x - 5} {y + k}l10 4" for k in range(24, 70, 6)), ribbon["shade"], 1)


def round_posy(L, x, y, colors):
    posy(L, x, y - 30, 54, colors)


def cascade(L, x, y, colors):
    """Roses that fall like water."""
    rnd = random.Random(5)
    path = sample([(x + 4, y - 46), (x - 8, y + 30), (x + 6, y + 110), (x - 6, y + 190)], 26)
    leaves(L, [(px + rnd.uniform(-22, 22) * (1 - i / 30), py, rnd.uniform(-70, 70), 36 * (1 - i / 50))
               for i, (px, py) in enumerate(path * 2) for i in [i % 26]])
    posy(L, x, y - 40, 50, colors)
    for i, (px, py) in enumerate(path[6:]):
        k = lerp(1, .38, i / 20)
        L.use(rose(L, colors[i % len(colors)]), px + rnd.uniform(-26, 26) * k, py, k * .9, i * 50)


def wildflowers(L, x, y, colors):
    """A loose bunch from the meadow."""
    rnd = random.Random(8)
    spots = [(rnd.uniform(-62, 62), rnd.uniform(-112, -6)) for _ in range(34)]
    spots = [(dx * (.45 + -dy / 130), dy) for dx, dy in spots]
    L.line(strokes([(x, y - 4), (x + dx * .5, y + dy * .6), (x + dx, y + dy)] for dx, dy in spots), "#7f9a72",
           1.8)
    leaves(L, [(x + dx * .6, y + dy * .6, rnd.uniform(90, 270), 24) for dx, dy in spots[::2]])
    for i, (dx, dy) in enumerate(sorted(spots, key=lambda s: s[1])):
        tone, r = colors[i % len(colors)], rnd.uniform(8, 13)
        if i % 3 == 2:  # a spike of lavender
            for k in range(7):
                L.dot(x + dx + (k % 2 * 2 - 1) * 2.4, y + dy - k * 4.6, 3.2 - k * .25, tone)
            continue
        d = "".join(
            shape(place([(0, .1, 1), (.32, .6), (0, 1), (-.32, .6)], x + dx, y + dy, a, r))
            for a in range(0, 360, 45))
        L.fill(d, tone)
        L.line(d, mix(tone, "#3a1f3f", .4), .6, .6)
        L.dot(x + dx, y + dy, r * .3, "#e9b949")


def calla(L, x, y, colors):
    """A few long lilies."""
    for i, (dx, dy, turn) in enumerate(
        ((-26, -58, -24), (24, -64, 20), (0, -86, -4), (-12, -30, -34), (14, -34, 28))):
        tone = cloth(colors[i % len(colors)])
        L.line(spline([(x + dx, y + dy), (x + dx * .4, y - 18), (x + dx * .15, y - 4)]), "#6f8f5c", 5.4)
        cup = shape(
            place([(0, 24, 1), (-13, 4), (-17, -16), (-4, -34, 1), (15, -18), (13, 4)], x + dx, y + dy, turn))
        L.fill(
            cup,
            L.lin(x + dx - 14, y, x + dx + 14, y, (0, tone["light"]), (.6, tone["base"]), (1, tone["shade"])))
        L.line(cup, tone["line"], 1, .6)
        lip = shape(place([(-15, -12, 1), (-4, -20), (14, -15, 1), (4, 2)], x + dx, y + dy, turn))
        L.fill(lip, tone["shade"], .6)
        L.line(spline(place([(0, -4), (0, -22)], x + dx, y + dy, turn)), "#e9b949", 4)


def sunflowers(L, x, y, colors):
    leaves(L, [(x, y - 30, a, 62) for a in (90, 130, 230, 270, 180)])
    for dx, dy, r in ((-22, -40, 34), (26, -34, 32), (2, -76, 36)):
        for k, tone in ((0, mix(colors[0], "#a5602c", .3)), (11, colors[0])):
            d = "".join(
                shape(place([(0, .3, 1), (.17, .7), (0, 1, 1), (-.17, .7)], x + dx, y + dy, a + k, r))
                for a in range(0, 360, 22))
            L.fill(d, tone)
            L.line(d, "#8a5a1c", .6, .5)
        L.dot(x + dx, y + dy, r * .4, "#4a2a1a")
        for k in range(16):
            L.dot(*place([(0, r * .3)], x + dx, y + dy, k * 22.5)[0], 1.5, "#a5703a")


def single(L, x, y, colors):
    """One long rose."""
    L.line(spline([(x - 62, y - 104), (x - 24, y - 46), (x, y), (x + 16, y + 66)]), "#43603f", 4.6)
    L.line(spline([(x - 62, y - 104), (x - 24, y - 46), (x, y), (x + 16, y + 66)]), "#6f8f5c", 3)
    leaves(L, [(x - 34, y - 62, 70, 30), (x - 44, y - 76, 225, 24), (x + 9, y + 38, 300, 20)])
    L.use(rose(L, colors[0]), x - 66, y - 112, 1.25, 20)


BOUQUETS = {
    "posy": round_posy,
    "wild": wildflowers,
    "calla": calla,
    "sunflowers": sunflowers
}


def fan(L, x, y, c):
    """An open lace fan."""
    n, r = 15, 122
    rib = [(x + math.sin(math.radians(t)) * r, y - math.cos(math.radians(t)) * r)
           for t in (lerp(-136, -4, i / (n - 1)) for i in range(n))]
    inner = [(lerp(x, px, .42), lerp(y, py, .42)) for px, py in rib]
    L.line("".join(f"M{num(x)} {num(y)}L{num(px)} {num(py)}" for px, py in rib), "#b98d4f", 3)
    leaf = shape([(*rib[0], 1)] +
                 [(lerp(a[0], b[0], .5) * 1.0 + (lerp(a[0], b[0], .5) - x) * .05, lerp(a[1], b[1], .5) +
                   (lerp(a[1], b[1], .5) - y) * .05) for a, b in zip(rib, rib[1:])] + [(*rib[-1], 1)] +
                 [(*inner[-1], 1)] + inner[-2:0:-1] + [(*inner[0], 1)])
    L.fill(leaf, L.rad(x, y, r, (0, c["light"]), (.7, c["base"]), (1, c["shine"])))
    L.open(inside=leaf)
    for i, ((ax, ay), (bx, by)) in enumerate(zip(inner, rib)):
        L.line(f"M{num(ax)} {num(ay)}L{num(bx)} {num(by)}", c["deep" if i % 2 else "shine"], 4, .35)
    for i, (px, py) in enumerate(rib[1:-1:2]):
        L.use(rose(L, c["base"]), lerp(x, px, .74), lerp(y, py, .74), .42, i * 40)
    L.close()
    L.line(leaf, c["line"], 1.1, .6)
    L.line(f"M{num(x)} {num(y)}l9 30", "#8a6a32", 7)
    L.line(f"M{num(x)} {num(y)}l9 30", "#d2a866", 5)


def lantern(L, x, y, c):
    """A lantern with a candle, by its handle."""
    y += 12
    L.line(
        f"M{num(x)} {num(y - 14)}C{num(x - 26)} {num(y + 4)} "
        f"{num(x - 24)} {num(y + 26)} {num(x - 18)} {num(y + 30)}"
        f"M{num(x)} {num(y - 14)}C{num(x + 26)} {num(y + 4)} "
        f"{num(x + 24)} {num(y + 26)} {num(x + 18)} {num(y + 30)}", c["deep"], 2.6)
    L.soft(f"M{num(x)} {num(y + 80)}h.1", "#ffdf9a", 120, 26, .55)
    glass = shape(place([(-26, 40, 1), (26, 40, 1), (30, 112, 1), (-30, 112, 1)], x, y))
    L.fill(glass, "#ffe9b8", .6)
    L.fill(f"M{num(x - 8)} {num(y + 78)}h16v32h-16Z", "#fff8ec")
    L.fill(shape(place([(0, 52, 1), (7, 70), (0, 78), (-7, 70)], x, y)), "#ffb24a")
    L.fill(shape(place([(0, 60, 1), (3.4, 71), (0, 76), (-3.4, 71)], x, y)), "#fff6d0")
    for pts in ([(-18, 24, 1), (18, 24, 1), (32, 42, 1), (-32, 42, 1)], [(-34, 110, 1), (34, 110, 1),
                                                                         (34, 120, 1), (-34, 120, 1)]):
        d = shape(place(pts, x, y))
        L.fill(d, c["base"])
        L.line(d, c["line"], 1.2, .8)
    L.line("".join(f"M{num(x + k * 26)} {num(y + 42)}L{num(x + k * 30)} {num(y + 110)}" for k in (-1, 0, 1)),
           c["base"], 3.4)


def balloons(L, x, y, c, near=0):
    """Hearts on strings, which may be shorter."""
    L.line(spline([(x, y), (x + 5, y + 34), (x - 4, y + 58), (x + 4, y + 76)]), "#8d7a86", 1.4, .9)
    for i, (dx, dy, k) in enumerate(((-96, -470, 62), (-26, -540, 66), (-130, -370, 56))):
        bx, by = x + dx, y + dy + near
        L.line(spline([(x, y), (x + dx * .5 - 10, y + dy * .45), (bx, by + k)]), "#8d7a86", 1.4, .9)
        t = cloth((c["base"], c["light"], mix(c["base"], "#ffffff", .6))[i])
        d = shape(
            place([(0, -.5, 1), (.45, -.95), (1, -.6), (.85, .15), (0, 1, 1), (-.85, .15), (-1, -.6),
                   (-.45, -.95)], bx, by, (i - 1) * -7, k))
        L.fill(d, L.rad(bx - k * .3, by - k * .4, k * 1.7, (0, t["shine"]), (.35, t["base"]),
                        (1, t["shade"])), .96)
        L.line(d, t["line"], 1.2, .6)
        L.soft(spline([(bx - k * .62, by - k * .3), (bx - k * .45, by - k * .62)]), "#ffffff", 8, 3, .9)


def wand(L, x, y, c):
    """A fairy's wand with a trail of stars."""
    stick = f"M{num(x + 20)} {num(y + 46)}L{num(x - 40)} {num(y - 92)}"
    L.line(stick, "#8a6a32", 5.4)
    L.line(stick, "#f0d08a", 3.4)
    L.soft(f"M{num(x - 43)} {num(y - 106)}h.1", c["light"], 90, 22, .7)
    star = [(r * math.sin(a), -r * math.cos(a), 1) for i in range(10)
            for r, a in [((30, 13)[i % 2], math.pi * i / 5)]]
    d = shape(place(star, x - 43, y - 106, 8))
    L.fill(d, L.rad(x - 50, y - 114, 42, (0, "#ffffff"), (.5, c["base"]), (1, c["shade"])))
    L.line(d, c["line"], 1.1, .7)
    rnd = random.Random(5)
    for i in range(22):
        k = rnd.uniform(.08, .3)
        L.fill(shape(place(star, x - 60 - i * 3 + rnd.uniform(-20, 20), y - 90 + i * 9, i * 20, k)),
               c["light"], 1 - i / 28)


def glass(L, x, y, c):
    """A glass for the toast, held by its stem. The wine stays level."""
    L.open(f"translate({num(x)} {num(y)}) rotate(-14)")
    stem = "M0 36V-34M-13 37Q0 33 13 37"
    L.line(stem, "#8d8aa0", 4.4, .8)
    L.line(stem, "#ffffff", 2.8, .9)
    cup = shape([(-15, -96, 1), (-14.5, -62), (-8, -40), (0, -33, 1), (8, -40), (14.5, -62), (15, -96, 1)])
    wine = shape([(-14.6, -82, 1), (-13.6, -60), (-7, -41), (0, -35, 1), (7, -41), (13.6, -60), (14.8, -75, 1)])
    L.fill(cup, "#ffffff", .3)
    L.fill(wine, L.lin(0, -82, 0, -36, (0, mix(c["base"], "#ffffff", .35)), (1, c["base"])), .95)
    L.line("M-14.6 -82L14.8 -75", "#ffffff", 1.4, .8)
    L.line(cup, "#8d8aa0", 1.2, .85)
    L.line(spline([(-10.5, -90), (-10, -66), (-6, -48)]), "#ffffff", 2.2, .8)
    for i in range(9):
        L.dot(-6 + i * 7 % 14, -46 - i * 5 % 28, 1.2, "#ffffff", .95)
    L.close()


def sparkler(L, x, y, c):
    L.line(f"M{num(x + 15)} {num(y + 42)}L{num(x - 34)} {num(y - 96)}", "#8a8590", 2.6)
    cx, cy, rnd = x - 35, y - 100, random.Random(7)
    L.soft(f"M{num(cx)} {num(cy)}h.1", "#ffd67a", 96, 24, .75)
    for i in range(64):
        a, r = rnd.uniform(0, 6.3), rnd.uniform(16, 62)
        L.line(
            f"M{num(cx + math.cos(a) * r * .35)} {num(cy + math.sin(a) * r * .35)}"
            f"L{num(cx + math.cos(a) * r)} {num(cy + math.sin(a) * r)}",
            ("#fff6d0", "#ffd67a", "#ffffff")[i % 3], 1.6)
        L.dot(cx + math.cos(a) * r, cy + math.sin(a) * r, rnd.uniform(1, 2.6), "#ffffff")


def book(L, x, y, c):
    """A book of poems, held by its upper edge."""
    y += 28
    cover = shape(place([(-40, -34, 1), (32, -42, 1), (40, 52, 1), (-32, 60, 1)], x, y))
    pages = shape(place([(-32, 60, 1), (40, 52, 1), (42, 60, 1), (-30, 69, 1)], x, y))
    L.fill(pages, "#fbf3e2")
    L.line(pages, "#a08a6a", 1, .8)
    L.fill(cover, L.lin(x - 40, y - 40, x + 40, y + 60, (0, c["light"]), (.5, c["base"]), (1, c["shade"])))
    L.line(cover, c["line"], 1.4, .8)
    L.line(shape(place([(-32, -26, 1), (26, -33, 1), (32, 44, 1), (-25, 51, 1)], x, y)), "#e6c27a", 1.6)
    L.use(rose(L, "#e6c27a"), x, y + 8, .7)


HELD = {  # how it is drawn, and how a hand holds it
    "fan": (fan, "grip"),
    "lantern": (lantern, "hook"),
    "balloons": (balloons, "grip"),
    "wand": (wand, "grip"),
    "glass": (glass, "grip"),
    "sparkler": (sparkler, "grip"),
    "book": (book, "pinch")
}


def canopy(L, c, lace):
    """An open parasol seen from below and behind."""
    cx, cy, rx, ry = 196, 214, 188, 92
    tips = [(cx + rx * math.cos(math.radians(t)), cy + ry * .35 + ry * .42 * math.sin(math.radians(t)))
            for t in range(180, -1, -30)]
    top = (cx + 8, cy - ry)
    for i, (a, b) in enumerate(zip(tips, tips[1:])):
        d = shape([(*top, 1), (lerp(top[0], a[0], .6) - 6, lerp(top[1], a[1], .42)), (*a, 1),
                   (lerp(a[0], b[0], .5), lerp(a[1], b[1], .5) - 15), (*b, 1),
                   (lerp(top[0], b[0], .6) - 2, lerp(top[1], b[1], .42))])
        L.fill(d, L.lin(cx - rx, cy, cx + rx, cy + 40, (0, c["shine"]), (.5, c["base"]), (1, c["shade"])),
               1 if i % 2 else .94)
        L.line(d, c["line"], 1.2, .6)
        if lace:
            for k in range(7):
                px, py = lerp(a[0], b[0], k / 6), lerp(a[1], b[1], k / 6) - 15 * math.sin(math.pi * k / 6)
                L.dot(px, py + 3, 5.4, "#fffaf6")
                L.dot(px, py + 3, 2, c["shade"])
    L.line(f"M{num(top[0])} {num(top[1])}l2 -22", "#8a6a32", 5)


@maker("bouquet", anchor="handL")
def make_bouquet(g, colors, kind="posy", ribbon="#f3e3dc"):
    colors = colors if isinstance(colors, tuple) else (colors, )
    x, y = held_at(g, "L", "grip")
    if kind == "cascade":  # it hides the hand
        return {"over": paint((cascade, x, y + 20, colors)), "holds": ("L", "open")}
    if kind == "single":
        return {"over": paint((single, x, y, colors)), "holds": ("L", "grip")}
    upright = paint((stems, x, y - 46, cloth(ribbon)), (BOUQUETS[kind], x, y - 46, colors))
    carried = Layer()  # at her side, the blooms up and outwards
    carried.open(f"rotate(-36 {x} {y})")
    carried.add(upright)
    carried.close()
    bow(carried, x + 18, y + 30, 11, cloth(ribbon), 5)
    return {"over": carried, "alone": upright, "holds": ("L", "grip")}


@maker("held", anchor="handL")
def make_held(g, kind, color):
    draw, hold = HELD[kind]
    drawn = draw, *held_at(g, "L", hold), cloth(color)
    card = {"alone": paint((*drawn, 250))} if kind == "balloons" else {}
    return {"over": paint(drawn), "holds": ("L", hold), **card}


@maker("parasol", anchor="handL")
def make_parasol(g, color, lace=False):
    """Its canopy lies behind the head, its handle in the hand."""
    c, (x, y) = cloth(color), held_at(g, "L", "grip")

    def pole(L, foot):
        line = f"M205 214L{num(x + 4)} {num(foot)}c2 22 -22 24 -24 5"
        L.line(line, "#6d4a2a", 6.4)
        L.line(line, "#c08a54", 4)
        gem(L, x - 20, foot + 5, 4, "#f0d08a")

    above = canopy, c, lace
    return {"back": paint(above), "over": paint((pole, y + 44)), "alone": paint((pole, 470), above), "holds": ("L", "grip")}
