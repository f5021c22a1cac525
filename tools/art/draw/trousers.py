"""Trousers and shorts."""
import math
import random

from draw.fabrics import laid_on, woven
from draw.pockets import has_hand, slit
from kit.colour import cloth
from kit.curves import corner, lerp, moved, shape, spline, taper, x_at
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


KNEE, FULLEST = 960, 700  # heights: of the knee, and of the hip from which cloth hangs


def leg_edge(g, k, way, p, top, hem, close):
    """One side of a leg: close to the hip, then hanging, with a hint of the knee. The free leg's hem swings
    outwards."""
    inner, room = k.startswith("in"), p["room"]
    wider = p.get("inside", room * .4) if inner else room
    start = max(p.get("from_y", 0), g[k][0][1] + 14 if inner else FULLEST)
    (x0, x1), ease = (x_at(g[k], y) + 5 * way for y in (start, hem)), 5
    swing = -min(10, room * .3) if k.endswith("L") else 0
    out, breaks = [], BREAK if breaks_over(p, hem) else {}
    for y in (top, 556, 596, 640, 690, 745, 800, 860, 915, KNEE, 1010, 1070, 1140, 1210, *(hem - up for up in breaks),
              hem):
        if y < (g[k][0][1] + 14 if inner else 0) or y > hem - max(40, *breaks, 0) and hem - y not in (0, *breaks):
            continue
        x, t = x_at(g[k], y) + (close if y < 600 else ease) * way, max(0, (y - start) / (hem - start))
        if t > 0:
            hangs = lerp(x0, x1 + wider * way, t**.9)
            near = 0 if inner else .36 * math.sin(math.pi * min(1, t * 1.15))  # how much the leg shows
            x = (max if way > 0 else min)(x, lerp(hangs, x, near))
        if breaks:  # a waist at the knee, and cloth that rests on the shoe
            x += way * (breaks.get(hem - y, 0) - 5 * math.exp(-((y - KNEE) / 60)**2))
        out.append((x + swing * t * t, y))
    return out


# How far a narrow leg stands out at some heights above its hem, where it folds over the shoe.
BREAK = {62: -.5, 44: -1.5, 28: 2, 14: 0}


def breaks_over(p, hem):
    """Whether a leg is narrow and long enough to fold over the shoe."""
    return 3 < p["room"] <= 30 and hem > 1250


def tailoring(L, leg, hem, c, way):
    """A pressed leg: two planes that meet in the crease, pulls at hip and knee, and the break over the shoe."""
    dark = 1.2 if way < 0 else -.2
    crease = [leg(.48, y) for y in (700, 820, KNEE, 1110, hem + 10)]
    L.soft(shape([corner(crease[0])] + crease[1:-1] + [corner(crease[-1]), corner(leg(dark, hem + 10)), leg(dark, KNEE),
                                                       corner(leg(dark, 780))]), c["deep"], 0, 2.6, .2)

    def pull(*points):
        return [leg(*point) for point in points]

    hip = [pull((.94, 728), (.74, 712), (.56, 684)), pull((.97, 756), (.78, 764), (.6, 754))]
    bend = 18 if way < 0 else 0  # the knee of the free leg is bent
    knee = [pull((1.02, KNEE + bend), (.78, KNEE + 16 + bend), (.54, KNEE + 14 + bend)),
            pull((1.02, KNEE + 30 + bend), (.8, KNEE + 56 + bend), (.7, KNEE + 96 + bend))]
    foot = [pull((-.04, hem - 44), (.3, hem - 29), (.7, hem - 33)), pull((1.04, hem - 30), (.74, hem - 15), (.42, hem - 17))]
    for folds, width, strength in (hip, 7, .2), (knee, 7, .32), (foot, 7.5, .5):
        L.soft("".join(taper(fold, width, .35) for fold in folds), c["deep"], 0, 2.4, strength)
        L.soft("".join(taper(moved(fold, 0, -6), width * .7, .35) for fold in folds), c["shine"], 0, 2.2, strength * .8)
    L.soft(taper(pull((.44, KNEE - 62 + bend), (.4, KNEE - 22 + bend), (.44, KNEE + 6 + bend)), 22), c["light"], 0, 6, .6)


def falling_folds(L, leg, hem, c, way):
    """A deep fold from the thigh and a shallow one from the knee, which pushes against the cloth."""
    def fold(u, y, foot, wide):
        """Its shaded flank, and its lit one."""
        line = [leg(lerp(u, foot, (i / 4)**.8), lerp(y, hem + 12, i / 4)) for i in range(5)]
        return [shape([corner(line[0]), *line[1:], corner(leg(foot + side, hem + 12)),
                       leg(lerp(u, foot + side, .5), lerp(y, hem, .5))]) for side in (-wide, wide)]

    if way < 0:
        folds = fold(.5, 740, .4, .2), fold(.74, 990, .8, .12)
    else:
        folds = fold(.44, 730, .58, .2), fold(.24, 1010, .16, .12)
    for (dark, lit), strength in zip(folds, (1, .6)):
        L.soft(dark, c["deep"], 0, 3.6, .42 * strength)
        L.soft(lit, c["shine"], 0, 3.6, .6 * strength)
    if way < 0:
        L.soft(taper([leg(.5, KNEE - 70), leg(.46, KNEE - 22), leg(.5, KNEE + 20)], 22), c["light"], 0, 7, .6)
        L.soft(taper([leg(1.02, KNEE - 14), leg(.7, KNEE + 26), leg(.3, KNEE + 46)], 10, .3) +
               taper([leg(-.04, KNEE + 16), leg(.2, KNEE + 40), leg(.42, KNEE + 84)], 9, .3), c["deep"], 0, 4.5,
               .3)


def draw_trousers(L, g, c, cut, fabric="crepe"):
    """Two separate legs, the standing one in front; wide legs hide the shoes."""
    p, top = TROUSERS[cut], 518
    room, hem = p["room"], p["hem"]
    if g["top"] == "bare" and hem > 1250:  # a man's flat shoes begin lower
        hem += 20
    crotch = (g["inL"][0][0], g["inL"][0][1] + 14)
    fly = [(402, top + 5), (405, 600)]
    close = 1 if g["top"] == "bare" else 5  # men wear their shirts over the waistband

    for outer, inner, way in (("outL", "inL", -1), ("outR", "inR", 1)):
        a = leg_edge(g, outer, way, p, top, hem, close)
        b = [crotch] + leg_edge(g, inner, -way, p, top, hem, close)
        foot = [corner(a[-1]), (lerp(a[-1][0], b[-1][0], .5), hem + 8), corner(b[-1])]
        d = shape([corner(a[0])] + a[1:-1] + foot + b[1:-1][::-1] + [corner(crotch)] +
                  [(x - 2 * way, y, 1) for x, y in fly[::-1]])
        lit, dark = (a, b[1:]) if way < 0 else (b[1:], a)

        def leg(u, y):
            """A point of the leg, u of the way from its outer to its inner side."""
            return lerp(x_at(a, y), x_at(b, y), u), y

        def at(u, t):
            y = lerp(top, hem, t)
            left, right = sorted((x_at(a, y), x_at(b, y) if y > crotch[1] else 404))
            return lerp(left, right, (u + 1) / 2), y

        if hem > 1250:  # the shadow on the shoes
            L.soft(spline(moved(foot, 2, 2)), "#2c1232", 9, 3.4, .4)
        if way > 0:  # the standing leg lies in front of the other
            L.soft(taper(moved(b[1:], -3, 0), 12, .6), c["deep"], 0, 3, .5)
        L.fill(d, c["base"])
        L.open(inside=d)
        woven(L, at, c, fabric, random.Random(2), .8)
        L.soft(spline(lit), c["light"], 24, 8, .8)
        L.soft(spline(dark), c["deep"], 22, 8, .5)
        L.soft(taper([leg(u, y) for u, y in ((.46, 620), (.4, 720), (.42, 860))], 26), c["light"], 0, 8, .6)
        if room > 30:
            falling_folds(L, leg, hem, c, way)
        elif breaks_over(p, hem):
            tailoring(L, leg, hem, c, way)
        else:  # narrow legs pull at the knee and break over the shoe
            pulls = [[(leg(u, y)[0], y + dy) for u, dy in zip(across, (0, 9, drop))]
                     for y, across, drop in ((KNEE + 24 * way, (1, .75, .4), 30), (hem - 62, (0, .4, .85), 24),
                                             (hem - 32, (1, .6, .15), 12)) if 900 < y < hem - 20]
            if pulls:
                L.soft("".join(taper(pull, 7, .35) for pull in pulls), c["deep"], 0, 3, .4)
                L.soft("".join(taper(moved(pull, 0, -6), 5, .35) for pull in pulls), c["shine"], 0, 2.6, .24)
        if p.get("crease"):
            crease = [leg(.48, y) for y in (700, 820, KNEE, 1110, hem + 8) if y <= hem + 8]
            L.soft(taper(moved(crease, -3, 0), 7), c["shine"], 0, 2.4, .36)
            L.line(spline(crease), c["line"], .8, .35)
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
    c = cloth(color) | {"print": print_color}
    return {"under": paint((draw_trousers, g, c, cut, fabric)), **({"pocket": slit(g, c)} if has_hand(g) else {})}
