"""Bows, belts, stones and pearls."""
from draw.flowers import leaves, rose
from kit.colour import GOLD, mix
from kit.curves import lerp, num, place, shape, spline, x_at


def bow(L, x, y, r, c, tail=2.4):
    for way in (-1, 1):
        end = shape(place([(0, 0, 1), (.25, .5), (.5, tail * .6), (.42, tail, 1), (.68, tail * .93),
                           (.88, tail * .97, 1), (.8, tail * .5), (.4, .2)], x, y, 0, r, way))
        L.fill(end, c["shade"])
        L.line(end, c["line"], 1.1, .6)
    for way in (-1, 1):
        loop = shape(place([(0, 0, 1), (.5, -.5), (1.15, -.52), (1.25, .1), (1.05, .5), (.45, .25)], x, y, 0,
                           r, way))
        L.fill(loop, c["base"])
        L.open(inside=loop)
        for a, b, tone in ((.02, -.12, "deep"), (.06, .12, "shine"), (-.04, -.42, "shine")):
            L.soft(spline(place([(.1, a), (.55, b), (.95, b * 1.3)], x, y, 0, r, way)), c[tone], r * .14,
                   max(.6, r * .05), .7)
        L.close()
        L.line(loop, c["line"], 1.1, .6)
    knot = shape(place([(-.2, -.2), (.2, -.2), (.22, .22), (-.2, .24)], x, y, 0, r))
    L.fill(knot, c["light"])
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
    L.fill(d, L.lin(x0, 0, x1, 0, (0, c["base"]), (.3, c["shine"]), (.6, c["base"]), (1, c["shade"])))
    for k in range(0, high + 1, 11):
        L.line(spline([(x0, y - k), (mx, y + 9 - k), (x1, y - 8 - k)]), c["deep"], 1, .35)
    L.line(d, c["line"], 1.1, .6)
    if kind == "buckle":
        L.line(f"M{num(mx - 13)} {num(y - 9)}h26v25h-26Z", "#8a6a32", 5.4)
        L.line(f"M{num(mx - 13)} {num(y - 9)}h26v25h-26Z", "#f0d08a", 3.2)
    if kind == "bow":
        bow(L, mx - 16, y + 9, 25, c, 4.6)
    if kind == "flower":
        leaves(L, [(x0 + 24, y + 4, a, 19) for a in (70, 120, 250, 300)])
        for dx, dy, k in ((12, 2, .62), (30, 10, .8), (44, 3, .55)):
            L.use(rose(L, c["base"]), x0 + dx, y + dy, k)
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


def pearl(L, x, y, r):
    glow = L.rad(-3, -4, 16, (0, "#ffffff"), (.5, "#f1e6df"), (1, "#a8919a"))
    L.use(L.define("pearl", f'<circle id="@" r="10" fill="{glow}"/>'), x, y, r / 10)
