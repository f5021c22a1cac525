"""What is worn on wrists and fingers."""
import math

from draw.flowers import leaves, rose
from draw.trims import bow, gem, pearl
from kit.bodies import hand_of
from kit.colour import GOLD, cloth, mix
from kit.curves import dist, lerp, place, sample, spline
from kit.layer import paint
from kit.maker import maker


def around(g, side, t, bulge=3.4, out=1.2):
    """A curve across the arm, t of the way from the wrist to the last but one joint."""
    (ax, ay, ar), (bx, by, br) = g["arm" + side][-1], g["arm" + side][-2]
    x, y, r = lerp(ax, bx, t), lerp(ay, by, t), lerp(ar, br, t) + out
    d = dist((ax, ay), (bx, by))
    dx, dy = (ax - bx) / d, (ay - by) / d
    return sample([(x + dy * r, y - dx * r), (x + dx * bulge, y + dy * bulge), (x - dy * r, y + dx * r)], 13)


def metal_band(L, line, c, w):
    L.line(spline(line), mix(c, "#3a2030", .5), w + 1.6)
    L.line(spline(line), c, w)
    L.line(spline(line[2:7]), "#ffffff", max(.8, w * .35), .75)


def bangles(L, g, side, c):
    for t, w in ((.04, 2.6), (.17, 2), (.29, 3), (.42, 2)):
        metal_band(L, around(g, side, t), c, w)


def pearl_rows(L, g, side, c):
    for t in (.06, .22):
        for x, y in sample(around(g, side, t), 7):
            pearl(L, x, y, 3.2)


def cuff(L, g, side, c):
    metal_band(L, around(g, side, .24), c, 15)
    x, y = around(g, side, .24)[6]
    gem(L, x, y, 6, "#3f9a94")
    for a, b in ((.06, 1), (.42, 1)):
        metal_band(L, around(g, side, a), mix(c, "#ffffff", .3), 1.6)


def tennis(L, g, side, c):
    for x, y in sample(around(g, side, .08), 8):
        gem(L, x, y, 3, c)


def charms(L, g, side, c):
    line = around(g, side, .06)
    metal_band(L, line, GOLD, 1.6)
    for i, (x, y) in enumerate(sample(line, 5)):
        L.line(f"M{x:.1f} {y:.1f}v7", GOLD, 1)
        if i % 2:
            gem(L, x, y + 9, 3, c)
        else:
            L.dot(x, y + 9, 3.2, "#e6c27a")


def corsage(L, g, side, c):
    """A wrist corsage with a ribbon."""
    line = around(g, side, .12)
    L.line(spline(line), cloth("#f3e3dc")["base"], 6)
    x, y = line[6]
    bow(L, x, y + 4, 13, cloth("#f3e3dc"), 2.8)
    leaves(L, [(x, y, a, 21) for a in (30, 90, 150, 210, 270, 330)])
    for dx, dy, k, tone in ((0, 0, .62, c), (-11, -5, .42, "#fbeee6"), (10, -6, .44, "#fbeee6"), (3, 11, .4,
                                                                                                  c)):
        L.use(rose(L, tone), x + dx, y + dy, k, dx * 9)


def watch(L, g, side, c):
    line = around(g, side, .14)
    L.line(spline(line), mix(c, "#1a1018", .5), 9)
    L.line(spline(line), c, 7.4)
    x, y = line[6]
    L.dot(x, y, 9, "#8a6a32")
    L.dot(x, y, 7.8, "#f0d08a")
    L.dot(x, y, 6.2, "#fffaf0")
    L.line(f"M{x:.1f} {y:.1f}l0 -4.4M{x:.1f} {y:.1f}l3 1.6", "#3a2a2a", 1.1)


BRACELETS = {
    "bangles": bangles,
    "pearls": pearl_rows,
    "cuff": cuff,
    "tennis": tennis,
    "charms": charms,
    "corsage": corsage,
    "watch": watch
}


def finger_ring(L, g, side, finger, c, metal, size=3.4):
    """A ring on a finger, counted from the little one."""
    a, b, *_ = hand_of(g, side)[1][finger]
    x, y, r = (lerp(a[i], b[i], .62) for i in range(3))
    turn = math.degrees(math.atan2(b[1] - a[1], b[0] - a[0])) - 90
    L.line(spline(place([(-r, -1), (0, 1.4), (r, -1)], x, y, turn)), mix(metal, "#3a2030", .45), 3.4)
    L.line(spline(place([(-r, -1), (0, 1.4), (r, -1)], x, y, turn)), metal, 2.2)
    gem(L, x, y, size, c)


def rings(L, g, sides, color, fingers=1, metal=GOLD, size=3.4):
    for side in sides:
        for finger in fingers if isinstance(fingers, tuple) else (fingers, ):
            finger_ring(L, g, side, finger, color, metal, size)


def bracelet(L, g, sides, cut, color):
    for side in sides:
        BRACELETS[cut](L, g, side, color)


@maker("bracelet", anchor="handR")
def make_bracelet(g, cut, color):
    """On the wrist whose hand holds nothing."""
    return {"over": paint((bracelet, g, "R", cut, color))}


@maker("bracelets")
def make_bracelets(g, cut, color, hands="LR"):
    return {"over": paint((bracelet, g, hands, cut, color))}


@maker("finger_ring", anchor="handL")
def make_finger_ring(g, color, **more):
    return {"over": paint((lambda L: rings(L, g, "L", color, **more), ))}


@maker("finger_rings")
def make_finger_rings(g, color, hands="LR", **more):
    return {"over": paint((lambda L: rings(L, g, hands, color, **more), ))}
