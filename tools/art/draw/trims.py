"""Bows, belts, stones and pearls."""
from draw.flowers import leaves, rose
from kit.colour import GOLD, mix
from kit.curves import corner, lerp, num, place, shape, spline, taper, x_at
from kit.layer import Layer


def bow(L, x, y, r, c, tail=2.4):
    """A tied ribbon: its ends, two loops that show their inside, and creases that run out of the knot."""
    def at(way, *pts):
        return place(pts, x, y, 0, r, way)

    for way, long in ((-1, tail * .93), (1, tail)):
        end = shape(at(way, (-.06, .06, 1), (.22, .34), (.36, long * .55), (.3, long * .94, 1), (.58, long * .88, 1),
                       (.8, long, 1), (.8, long * .55), (.5, .26), (.12, .02, 1)))
        L.fill(end, L.lin(x, y, x, y + r * long, (0, c["deep"]), (min(.6, .7 / long), c["shade"]), (1, c["base"])))
        L.fill(taper(at(way, (.2, .2), (.5, long * .5), (.46, long * .9)), r * .1, .6), c["deep"], .4)
        L.fill(taper(at(way, (.34, .24), (.68, long * .5), (.66, long * .9)), r * .12, .6), c["shine"], .5)
        L.line(end, c["line"], 1.1, .6)
    for way, big in ((-1, .95), (1, 1)):
        def loop(*pts):
            return at(way, *((px * big, py * big, *rest) for px, py, *rest in pts))

        rim = [(1.18, -.46), (1.27, -.1), (1.1, .38)]
        d = shape(loop((0, -.1, 1), (.3, -.3), (.72, -.6), *rim, (.72, .42), (.3, .2), (0, .12, 1)))
        L.fill(d, L.lin(x, y, x + way * r * 1.2, y, (.1, c["shade"]), (.45, c["light"]), (.8, c["base"]), (1, c["shade"])))
        L.open(inside=d)
        L.soft(spline(loop((.1, .2), (.7, .46), (1.15, .34))), c["shade"], r * .2, max(.6, r * .06), .8)
        L.soft(taper(loop((.3, -.2), (.66, -.42), (1, -.4)), r * .17), c["shine"], 0, max(.5, r * .04), .8)
        L.fill("".join(taper(loop((.06, py * .25), (reach * .5, py * .7), (reach, py)), r * .075, .35)
                       for py, reach in ((-.34, .62), (-.12, .8), (.07, .68), (.24, .6))), c["deep"], .5)
        L.close()
        inside = shape(loop(corner(rim[0]), rim[1], corner(rim[2]), (.98, .12), (1, -.16)))
        L.fill(inside, L.lin(x, y - r * .4, x, y + r * .4, (0, c["deep"]), (1, c["shade"])))
        L.line(inside, c["line"], .9, .5)
        L.line(d, c["line"], 1.1, .6)
    knot = shape(at(1, (-.17, -.2), (.02, -.23), (.19, -.19), (.21, .02), (.17, .23), (0, .25), (-.19, .21), (-.21, 0)))
    L.fill(knot, L.lin(x - r * .2, y - r * .2, x + r * .2, y + r * .2, (0, c["shine"]), (.4, c["base"]), (1, c["shade"])))
    L.fill("".join(taper(at(1, (px, -.18), (px * 1.5 + .02, .02), (px, .2)), r * .05) for px in (-.08, .07)), c["deep"], .45)
    L.line(knot, c["line"], 1.1, .6)


def belt(L, g, c, kind="ribbon", y=521):
    """Sash at height y: ribbon, bow, jewel, flower, wide, buckle or chain."""
    x0, x1 = x_at(g["outL"], y) - 5, x_at(g["outR"], y - 8) + 5
    mx, high = (x0 + x1) / 2, {"wide": 34, "buckle": 6}.get(kind, 0)
    d = shape([(x0 - high * .05, y - 7 - high, 1), (mx, y + 1 - high), (x1 + high * .1, y - 15 - high, 1),
               (x1 + 1, y + 2, 1), (mx, y + 18), (x0 - 1, y + 10, 1)])
    if kind == "chain":
        for i in range(23):
            u = i / 22
            L.line(f"M{num(lerp(x0, x1, u))} {num(y + 24 * u * (1 - u) - 8 * u)}h5",
                   GOLD if i % 2 else "#f0d9a0", 6)
        gem(L, mx, y + 6, 9, c["light"])
        return
    L.cast(d)
    L.fill(d, L.lin(x0, 0, x1, 0, (0, c["base"]), (.3, c["shine"]), (.6, c["base"]), (1, c["shade"])))
    for k in range(0, high + 1, 11):
        L.line(spline([(x0, y - k), (mx, y + 9 - k), (x1, y - 8 - k)]), c["deep"], 1, .35)
    L.line(d, c["line"], 1.1, .6)
    if kind == "buckle":
        L.line(f"M{num(mx - 13)} {num(y - 9)}h26v25h-26Z", "#8a6a32", 5.4)
        L.line(f"M{num(mx - 13)} {num(y - 9)}h26v25h-26Z", "#f0d08a", 3.2)
    pinned = Layer()
    if kind == "bow":
        bow(pinned, mx - 16, y + 9, 25, c, 4.6)
    if kind == "flower":
        leaves(pinned, [(x0 + 24, y + 4, a, 19) for a in (70, 120, 250, 300)])
        for dx, dy, k in ((12, 2, .62), (30, 10, .8), (44, 3, .55)):
            pinned.use(rose(pinned, c["base"]), x0 + dx, y + dy, k)
    if pinned.out:
        L.lay(pinned)
    if kind == "jewel":
        for i in range(-6, 7):
            gem(L, mx + i * (x1 - x0) / 15, y + 9 - i * .6 - abs(i) * .5, 4.6 - abs(i) * .22)


def gem(L, x, y, r, c="#dfeaf6"):
    """A cut stone: dark rim, light table, shaded foot."""
    facets = (("M-8-3L-3-8L4-8L8-2L5 6L-2 8L-7 4Z", c), ("M-8-3L-3-8L4-8L2-2L-4 0Z", "#ffffff"),
              ("M5 6L-2 8L-4 0L2-2L8-2Z", mix(c, "#6d7fb0", .35)))
    art = "".join(f'<path d="{d}" fill="{tone}"/>' for d, tone in facets)
    ref = L.define(("gem", c), f'<g id="@"><circle r="10" fill="{mix(c, "#3a3f63", .5)}"/>{art}</g>')
    L.use(ref, x, y, r / 10)


def flash(L, x, y, r):
    """The light that a stone throws back."""
    L.use(L.define("flash", '<path id="@" d="M0-10L1.3-1.3L10 0L1.3 1.3L0 10L-1.3 1.3L-10 0L-1.3-1.3Z" fill="#ffffff"/>'),
          x, y, r / 10)


def pearl(L, x, y, r):
    glow = L.rad(-3, -4, 16, (0, "#ffffff"), (.5, "#f1e6df"), (1, "#a8919a"))
    L.use(L.define("pearl", f'<circle id="@" r="10" fill="{glow}"/>'), x, y, r / 10)
