"""Trousers."""
from kit.colour import cloth
from kit.curves import corner, lerp, shape, spline, tube, x_at
from kit.layer import paint
from kit.maker import maker


def draw_trousers(L, g, c, cut):
    """Two separate legs, the standing one in front; wide legs hide the shoes."""
    room, top, hem = {"wide": 34, "slim": 7}[cut], 518, 1318
    crotch = (g["inL"][0][0], g["inL"][0][1] + 14)
    fly = [(402, top + 5), (405, 600)]

    def edge(k, way):
        along = [(x_at(g[k], y) + 5 * way, y) for y in (top, 560, 610, 672, 745, 850, 985, 1115, 1250)]
        out = [crotch] if k.startswith("in") else along[:4]
        (x0, y0), end = out[-1], along[-1][0]
        for x, y in along[4:] + [(end, hem)]:
            straight = lerp(x0, end + room * way, ((y - y0) / (hem - y0))**.9)
            out.append(((max if way > 0 else min)(x, straight), y))
        return out

    for outer, inner, way in (("outL", "inL", -1), ("outR", "inR", 1)):
        a, b = edge(outer, way), edge(inner, -way)
        foot = [corner(a[-1]), (lerp(a[-1][0], b[-1][0], .5), hem + 8), corner(b[-1])]
        d = shape([corner(a[0])] + a[1:-1] + foot + b[1:-1][::-1] + [corner(crotch)] +
                  [(x - 2 * way, y, 1) for x, y in fly[::-1]])
        crease = [((x_at(a, y) + x_at(b, y)) / 2, y) for y in (760, 900, 1100, hem + 8)]
        crease = [(lerp(crease[0][0], 402, .12), 640)] + crease
        lit, dark = (a, b[1:]) if way < 0 else (b[1:], a)
        L.fill(d, c["base"])
        L.open(inside=d)
        L.soft(spline(lit), c["light"], 24, 8, .8)
        L.soft(spline(dark), c["deep"], 22, 8, .5)
        L.soft(tube([(x + 6, y, .5 + i * 1.4) for i, (x, y) in enumerate(crease)], False), c["deep"], 0, 3.5, .45)
        L.soft(tube([(x - 5, y, .5 + i) for i, (x, y) in enumerate(crease)], False), c["shine"], 0, 2.5, .4)
        L.line(spline(crease[1:]), c["line"], .8, .3)
        L.close()
        L.line(spline(a[:-1] + foot + b[1:-1][::-1]), c["line"], 1.3, .7)
    x0, x1 = x_at(g["outL"], top) - 5, x_at(g["outR"], top) + 5
    band = shape([(x0, top, 1), (402, top + 5), (x1, top - 6, 1), (x1 + 1, top + 12, 1), (402, top + 23),
                  (x0 - 1, top + 17, 1)])
    L.fill(band, L.lin(x0, 0, x1, 0, (0, c["base"]), (.3, c["light"]), (1, c["shade"])))
    L.line(band, c["line"], 1.1, .6)
    L.line(spline([(404, top + 24), (406, top + 70), (397, top + 92)]), c["line"], 1, .5)


@maker("trousers")
def make_trousers(g, cut, color):
    return {"under": paint((draw_trousers, g, cloth(color), cut))}
