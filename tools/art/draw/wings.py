"""Wings on the back, and haloes that go with them."""
import random

from draw.headwear import rays
from kit.bodies import HEAD_AT
from kit.colour import cloth, mix
from kit.curves import corner, lerp, moved, place, sample, shape, spline, strokes, taper
from kit.layer import Layer
from kit.maker import maker

ROOTS = (376, 400, -1), (432, 404, 1)  # between the shoulders: x, y, side


def angel(L, c):
    """Three rows of feathers from a curved arm, half folded: the widest must end on the canvas."""
    for x, y, way in ROOTS:
        arm = [(x, y), (x + way * 70, y - 130), (x + way * 160, y - 140), (x + way * 195, y - 30)]
        for long, tone, n in ((330, "shade", 13), (230, "base", 12), (130, "light", 12)):
            for i, (px, py) in enumerate(reversed(sample(arm, n))):
                k = 1 - i / n
                turn = way * lerp(-10, -25, k) * (1.1 if long > 300 else .9)
                size = long * lerp(.72, 1.06, k)
                feather = shape(
                    place([(0, -.04, 1), (.085, .3), (.09, .75), (0, 1), (-.08, .74), (-.085, .3)], px, py,
                          turn, size))
                L.fill(feather, c[tone])
                L.line(feather, c["line"], 1.1, .4)
                L.line(spline(place([(0, .05), (0, .86)], px, py, turn, size)), c["deep"], 1.1, .3)
        L.soft(spline(arm), c["shine"], 26, 8, .9)


def butterfly(L, c):
    """Large painted wings with veins and eyes."""
    for x, y, way in ROOTS:
        upper = place([(0, 0, 1), (70, -170), (210, -250), (316, -212), (300, -90), (190, 10), (60, 40)],
                      x,
                      y,
                      flip=way)
        lower = place([(0, 20, 1), (120, 60), (230, 110), (250, 230), (176, 330), (120, 300), (60, 180)],
                      x,
                      y,
                      flip=way)
        for wing, far in ((lower, 250), (upper, 330)):
            d = shape(wing)
            L.fill(d, L.rad(x, y, far, (0, c["shine"]), (.5, c["base"]), (.82, c["shade"]), (1, c["line"])))
            L.open(inside=d)
            for px, py, *_ in wing[1:]:
                L.line(spline([(x, y), (lerp(x, px, .5), lerp(y, py, .5) - 8), (px, py)]), c["line"], 2.4, .7)
            L.line(d, c["line"], 26, .85)
            L.close()
            for px, py in sample([q[:2] for q in wing[2:]], 9):
                L.dot(lerp(px, x, .045), lerp(py, y, .045), 5, "#fff8ec", .95)
            L.line(d, c["deep"], 1.6)
        ex, ey = place([(214, -140)], x, y, flip=way)[0]
        for r, tone in ((25, c["line"]), (19, c["shine"]), (11, c["deep"]), (4, "#ffffff")):
            L.dot(ex, ey, r, tone)


def fairy(L, c):
    """Four clear wings of a dragonfly."""
    for x, y, way in ROOTS:
        for turn, long in ((-118, 330), (-84, 350), (-52, 260)):
            form = [(0, 0, 1), (.075, .3), (.12, .68), (.06, .96), (0, 1), (-.07, .92), (-.085, .5)]
            d = shape(place(form, x, y, turn * way, long))
            tip = place([(0, 1)], x, y, turn * way, long)[0]
            L.fill(d, L.lin(x, y, *tip, (0, "#ffffff", .75), (.5, c["light"], .55), (1, c["base"], .75)))
            L.open(inside=d)
            veins = [
                place([(0, 0), (k * .5, .4), (k, .95)], x, y, turn * way, long)
                for k in (-.1, -.05, 0, .05, .1)
            ]
            cross = [
                place([(-.12, t), (.12, t + .04)], x, y, turn * way, long)
                for t in (i / 14 for i in range(3, 14))
            ]
            L.line(strokes(veins + cross), c["shade"], 1.2, .6)
            L.close()
            L.line(d, c["shade"], 2.2, .9)
            rnd = random.Random(round(long))
            for _ in range(18):
                px, py = place([(rnd.uniform(-.07, .07), rnd.uniform(.3, .95))], x, y, turn * way, long)[0]
                L.dot(px, py, rnd.uniform(1, 2.6), "#ffffff", .95)


def bat(L, c):
    """For midnight weddings: thin skin between long fingers."""
    wrist, ends = (128, -192), ((326, -66), (238, 74), (134, 142), (34, 146))
    for x, y, way in ROOTS:
        def at(*pts):
            return place(pts, x, y, flip=way)

        bays = [(276, -42), (178, 52), (80, 86)]  # the skin is drawn in between the fingers
        edge = [p for end, bay in zip(ends, bays) for p in (corner(end), bay)] + [corner(ends[-1])]
        d = shape(at((0, 0, 1), (62, -118), corner(wrist), (242, -164), *edge))
        L.fill(d, L.rad(*at((110, -60))[0], 250, (0, mix(c["light"], c["base"], .4)), (.55, c["base"]), (1, c["shade"])))
        L.open(inside=d)
        fingers = [at(wrist, (lerp(wrist[0], ex, .5) + 26, lerp(wrist[1], ey, .45)), (ex, ey)) for ex, ey in ends[:3]]
        fingers.append(at((0, 0), (40, 60), ends[3]))
        L.soft(strokes(moved(line, 13 * way, 8) for line in fingers), c["deep"], 22, 8, .6)
        L.soft(strokes(moved(line, -12 * way, -4) for line in fingers), c["shine"], 10, 6, .3)
        rays_of = [at(wrist, (lerp(wrist[0], bx, .6) + 10, lerp(wrist[1], by, .5)), (bx, by)) for bx, by in bays]
        L.soft("".join(taper(line, 7, .7) for line in rays_of), c["deep"], 0, 2, .5)
        L.soft("".join(taper(moved(line, -7 * way, 0), 6, .7) for line in rays_of), c["shine"], 0, 2.4, .3)
        L.line(d, c["shine"], 3, .35)
        L.close()
        bones = "".join(taper(line, 9, .3) for line in [at((0, 0), (62, -118), wrist), *fingers])
        L.fill(bones, c["deep"])
        L.fill("".join(taper(moved(line, -1.4, -1.4), 3.4, .3) for line in [at((0, 0), (62, -118), wrist), *fingers]),
               c["shine"], .6)
        L.line(d, c["line"], 1.6)
        claw = shape(at((122, -186, 1), (118, -206), (130, -224, 1), (134, -204), (134, -188, 1)))
        L.fill(claw, "#e8ddd0")
        L.line(claw, c["line"], 1.2, .8)


WINGS = {"angel": angel, "butterfly": butterfly, "fairy": fairy, "bat": bat}


@maker("wings", fitted=False)
def make_wings(_, kind, color, halo=None):
    L = Layer()
    if halo:
        L.open(HEAD_AT)
        rays(L, halo, mix(halo, "#ffffff", .7))
        L.close()
    WINGS[kind](L, cloth(color))
    return {"over": L}
