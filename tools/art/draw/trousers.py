"""Trousers and shorts."""
import random

from draw.fabrics import laid_on, woven
from kit.colour import cloth
from kit.curves import corner, lerp, moved, shape, spline, taper, tube, x_at
from kit.layer import paint
from kit.maker import maker

# room: how far a leg stands off the body at its hem; hem: its height; from_y: where it begins to widen;
# inside: the same on the inner side, where it is less; crease: pressed crease; cuff: a turned-up hem
TROUSERS = {
    "wide": dict(room=34, hem=1318, crease=True),
    "slim": dict(room=9, hem=1284, crease=True),
    "straight": dict(room=17, hem=1292, crease=True),
    "palazzo": dict(room=62, hem=1322),
    "flared": dict(room=50, hem=1322, from_y=985),
    "cropped": dict(room=20, hem=1170, cuff=True),
    "culottes": dict(room=54, hem=1060),
    "skinny": dict(room=3, hem=1236),
    "shorts": dict(room=16, inside=-1, hem=798, cuff=True),
    "bermuda": dict(room=15, inside=-3, hem=872, crease=True, cuff=True),
}


def draw_trousers(L, g, c, cut, fabric="crepe"):
    """Two separate legs, the standing one in front; wide legs hide the shoes."""
    p, top = TROUSERS[cut], 518
    room, hem, widens = p["room"], p["hem"], p.get("from_y", 0)
    if g["top"] == "bare" and hem > 1250:  # a man's flat shoes begin lower
        hem += 20
    crotch = (g["inL"][0][0], g["inL"][0][1] + 14)
    fly = [(402, top + 5), (405, 600)]
    close = 1 if g["top"] == "bare" else 5  # men wear their shirts over the waistband

    def edge(k, way):
        ys = [y for y in (top, 556, 596, 640, 690, 745, 850, 985, 1115, 1250) if y < hem - 40]
        along = [(x_at(g[k], y) + (close if y < 600 else 5) * way, y) for y in ys]
        out = [crotch] if k.startswith("in") else along[:5]
        x0, y0 = next((q for q in along if q[1] >= max(widens, out[-1][1])), out[-1])
        end = x_at(g[k], hem) + 5 * way
        for x, y in along[5:] + [(end, hem)]:
            wider = p.get("inside", room * .4) if k.startswith("in") else room
            straight = lerp(x0, end + wider * way, ((y - y0) / (hem - y0))**.9) if y >= y0 else x
            out.append(((max if way > 0 else min)(x, straight), y))
        return out

    for outer, inner, way in (("outL", "inL", -1), ("outR", "inR", 1)):
        a, b = edge(outer, way), edge(inner, -way)
        foot = [corner(a[-1]), (lerp(a[-1][0], b[-1][0], .5), hem + 8), corner(b[-1])]
        d = shape([corner(a[0])] + a[1:-1] + foot + b[1:-1][::-1] + [corner(crotch)] +
                  [(x - 2 * way, y, 1) for x, y in fly[::-1]])
        line = [((x_at(a, y) + x_at(b, y)) / 2, y) for y in (760, 900, 1100, hem + 8) if y <= hem + 8]
        line = [(lerp(line[0][0], 402, .12), 640)] + line
        lit, dark = (a, b[1:]) if way < 0 else (b[1:], a)

        def at(u, t):
            y = lerp(top, hem, t)
            left, right = sorted((x_at(a, y), x_at(b, y) if y > crotch[1] else 404))
            return lerp(left, right, (u + 1) / 2), y

        if way > 0:  # the standing leg lies in front of the other
            L.soft(taper(moved(b[1:], -3, 0), 12, .6), c["deep"], 0, 3, .5)
        L.fill(d, c["base"])
        L.open(inside=d)
        woven(L, at, c, fabric, random.Random(2), .8)
        L.soft(spline(lit), c["light"], 24, 8, .8)
        L.soft(spline(dark), c["deep"], 22, 8, .5)
        L.soft(tube([(x + 6, y, .5 + i * 1.4) for i, (x, y) in enumerate(line)], False), c["deep"], 0, 3.5,
               .45)
        L.soft(tube([(x - 5, y, .5 + i) for i, (x, y) in enumerate(line)], False), c["shine"], 0, 2.5, .4)
        if room > 30:  # wide legs fall in folds
            for k in (.2, .8):
                fold = [(lerp(x_at(a, y), x_at(b, y), k), y, 1 + i)
                        for i, y in enumerate((780, 900, 1060, 1200, hem + 8)) if y <= hem + 8]
                L.soft(tube(fold, False), c["deep"], 0, 4, .35)
        if room <= 30:  # narrow legs pull at the knee and break over the shoe
            pulls = [[(lerp(x_at(a, y), x_at(b, y), u), y + dy) for u, dy in zip(across, (0, 9, drop))]
                     for y, across, drop in ((958, (1, .75, .45), 26), (hem - 62, (0, .4, .85), 24),
                                             (hem - 32, (1, .6, .15), 12)) if 900 < y < hem - 20]
            if pulls:
                L.soft("".join(taper(pull, 6, .35) for pull in pulls), c["deep"], 0, 2.4, .45)
                L.soft("".join(taper(moved(pull, 0, -6), 5, .35) for pull in pulls), c["shine"], 0, 2.6, .24)
        if p.get("crease"):
            L.line(spline(line[1:]), c["line"], .8, .3)
        laid_on(L, d, at, c, fabric, random.Random(2), .8)
        if p.get("cuff"):
            L.soft(spline([(x, y - 24) for x, y, *_ in foot]), c["deep"], 5, 2, .5)
            L.line(spline([(x, y - 27) for x, y, *_ in foot]), c["line"], 1.1, .6)
        L.close()
        L.line(spline(a[:-1] + foot + b[1:-1][::-1]), c["line"], 1.3, .7)
    x0, x1 = x_at(g["outL"], top) - close, x_at(g["outR"], top) + close
    band = shape([(x0, top, 1), (402, top + 5), (x1, top - 6, 1), (x1 + 1, top + 12, 1), (402, top + 23),
                  (x0 - 1, top + 17, 1)])
    L.fill(band, L.lin(x0, 0, x1, 0, (0, c["base"]), (.3, c["light"]), (1, c["shade"])))
    L.line(band, c["line"], 1.1, .6)
    L.line(spline([(404, top + 24), (406, top + 70), (397, top + 92)]), c["line"], 1, .5)
    if fabric == "denim":
        stitching = [(x0 + 12, top + 26), (x0 + 20, top + 62), (x0 + 2, top + 76)], [(x1 - 12, top + 18),
                                                                                     (x1 - 16, top + 56),
                                                                                     (x1 + 8, top + 68)]
        L.line("".join(spline(s) for s in stitching), "#e2b36a", 1.5, .9)
        L.dot(402, top + 13, 4, "#d9b26a")


@maker("trousers")
def make_trousers(g, cut, color, fabric="crepe", print_color=None):
    return {"under": paint((draw_trousers, g, cloth(color) | {"print": print_color}, cut, fabric))}
