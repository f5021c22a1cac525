"""Hats, scarves, turbans and hijabs."""
import math
import random

from draw.flowers import leaves, rose
from draw.headwear import on_hair
from draw.trims import bow, gem, pearl
from kit.bodies import HEAD_AT
from kit.colour import cloth
from kit.curves import lerp, place, sample, shape, spline, strokes
from kit.layer import Layer
from kit.maker import maker


def oval(x, y, rx, ry, start=0, end=360, n=17):
    return [(x + rx * math.cos(math.radians(lerp(start, end, i / (n - 1)))),
             y + ry * math.sin(math.radians(lerp(start, end, i / (n - 1))))) for i in range(n)]


def felt(L, d, c):
    """A piece of a hat with light from the upper left."""
    L.fill(d, L.lin(-80, -150, 80, -40, (0, c["light"]), (.45, c["base"]), (1, c["shade"])))
    L.line(d, c["line"], 1.2, .7)


def weave(L, d, c):
    L.open(inside=d)
    L.line("".join(f"M-160 {y}Q4 {y + 22} 170 {y}" for y in range(-190, 0, 5)), c["shade"], 1, .5)
    L.line("".join(f"M{x} -190L{x * 1.1:.0f} 0" for x in range(-160, 170, 6)), c["light"], 1, .4)
    L.close()


def brimmed(L, c, band, dome, brim=(134, 19), straw=False, curl=0, trim=None):
    """A hat with a crown and a brim that is seen from a little above."""
    wide, deep = brim
    top = shape(dome)
    felt(L, top, c)
    if straw:
        weave(L, top, c)
    ribbon = shape([(-73, -84, 1), (4, -72), (82, -84, 1), (82, -66, 1), (4, -53), (-74, -66, 1)])
    L.fill(ribbon, band["base"])
    L.line(ribbon, band["line"], 1, .6)
    edge = [(4 - wide, -62 - curl, 1), (-72, -64), (4, -54), (80, -64), (4 + wide, -62 - curl, 1),
            (78, -62 + deep), (4, -54 + deep), (-70, -62 + deep)]
    front = shape(edge)
    L.soft(front, "#3a1f2a", 0, 5, .3)
    felt(L, front, c)
    if straw:
        weave(L, front, c)
    if trim == "flowers":
        leaves(L, [(58, -74, a, 24) for a in (10, 80, 160, 250)])
        for x, y, k, tone in ((58, -74, .95, band["base"]), (36, -66, .6, "#fbeee6"), (76, -64, .55,
                                                                                       "#fbeee6")):
            L.use(rose(L, tone), x, y, k, x)
    if trim == "bow":
        bow(L, 62, -72, 22, band, 2)


SUN = [(-74, -62, 1), (-70, -112), (-44, -142), (4, -150), (54, -142), (78, -112), (82, -62, 1), (4, -54)]
TALL = [(-68, -66, 1), (-72, -160, 1), (4, -168), (80, -160, 1), (76, -66, 1), (4, -56)]
COWBOY = [(-74, -62, 1), (-64, -128), (-34, -150), (4, -136), (42, -150), (74, -128), (82, -62, 1), (4, -54)]


def sun_hat(L, c, a):
    brimmed(L, c, a, SUN, (140, 20), True, trim="flowers")


def top_hat(L, c, a):
    brimmed(L, c, a, TALL, (100, 14), curl=12)
    L.soft("M-44 -150L-46 -90", c["shine"], 10, 5, .5)


def cowboy(L, c, a):
    brimmed(L, c, a, COWBOY, (146, 24), curl=26)
    L.soft(spline([(-6, -138), (4, -120), (2, -96)]), c["deep"], 14, 6, .6)
    gem(L, 70, -72, 6, "#6fc0c4")


def boater(L, c, a):
    brimmed(L,
            c,
            a, [(-70, -62, 1), (-68, -112, 1), (4, -119), (76, -112, 1), (78, -62, 1), (4, -54)], (112, 15),
            True,
            trim="bow")


def beret(L, c, a):
    d = shape([(-66, -52, 1), (-92, -84), (-70, -122), (-8, -136), (66, -122), (98, -84), (74, -52, 1),
               (4, -70)])
    L.soft(spline([(-62, -46), (4, -64), (70, -46)]), "#3a1f2a", 7, 4, .35)
    felt(L, d, c)
    L.open(inside=d)
    L.soft(strokes([[(-60, -58), (-30, -86), (10, -96)], [(66, -58), (56, -90), (30, -104)]]), c["deep"], 9,
           5, .5)
    L.close()
    L.line(spline([(-66, -52), (4, -70), (74, -52)]), c["shade"], 7)
    L.line("M4 -134q4 -10 10 -11", c["line"], 5)
    pearl(L, 50, -70, 5)


def fascinator(L, c, a):
    """A tilted disc with loops, feathers and net."""
    rnd = random.Random(5)
    for turn in (-46, -22, 6, 30):
        quill = place([(0, 0), (4, -34), (14, -66), (34, -84)], 48, -98, turn, .95)
        for i, (x, y) in enumerate(sample(quill, 22)):
            w = 9 * math.sin(math.pi * min(1, .14 + i / 24))
            for way in (-1, 1):
                L.line(f"M{x:.1f} {y:.1f}q{way * w * .6:.1f} -3 {way * w:.1f} 4",
                       (a if turn % 4 else c)["light"], 1.7)
        L.line(spline(quill), c["line"], 1.1, .7)
    disc = shape(oval(42, -88, 48, 19))
    L.soft(shape(oval(42, -82, 48, 19)), "#3a1f2a", 0, 5, .35)
    felt(L, disc, c)
    for turn in (0, 60, 120, 180, 240, 300):
        loop = shape(
            place([(0, 0, 1), (10, -9), (25, -6), (25, 6), (10, 9)], 44, -98, turn + rnd.uniform(-9, 9)))
        L.fill(loop, a["base"])
        L.line(loop, a["line"], 1, .6)
    pearl(L, 44, -98, 6)


def kerchief(L, c, a):
    """A silk scarf tied under the chin."""
    d = shape([(-46, 54, 1), (-74, -6), (-74, -66), (-42, -104), (4, -113), (52, -104), (82, -66), (80, -6),
               (44, 56, 1), (57, -6), (52, -44), (30, -70), (4, -78), (-26, -70), (-47, -44), (-56, -4)])
    felt(L, d, c)
    L.open(inside=d)
    for row in range(14):
        for x in range(-84 + row % 2 * 7, 90, 14):
            L.dot(x, -112 + row * 12 + abs(x) * .12, 2.4, a["base"], .95)
    L.line(
        spline([(44, 56), (57, -6), (52, -44), (30, -70), (4, -78), (-26, -70), (-47, -44), (-56, -4),
                (-46, 54)]), a["base"], 6)
    L.close()
    for x0 in (-47, 46):
        L.line(spline([(x0, 52), (x0 * .62, 73), (-4, 88)]), c["line"], 9)
        L.line(spline([(x0, 52), (x0 * .62, 73), (-4, 88)]), c["base"], 7.6)
    bow(L, -4, 90, 17, c, 2.4)


HATS = {
    "sun": sun_hat,
    "top": top_hat,
    "cowboy": cowboy,
    "boater": boater,
    "beret": beret,
    "fascinator": fascinator,
    "kerchief": kerchief
}


def turban(L, c, a):
    """Cloth wound over all of the hair, with a jewel in front."""
    d = shape([(-62, 2, 1), (-80, -44), (-78, -100), (-40, -142), (8, -150), (58, -140), (90, -98), (86, -42),
               (66, 4, 1), (58, -32), (34, -56), (4, -62), (-28, -54), (-50, -32)])
    L.soft(spline([(-54, -24), (-28, -46), (4, -54), (36, -48), (60, -24)]), "#3a1f2a", 8, 4, .35)
    felt(L, d, c)
    L.open(inside=d)
    for i in range(7):
        k = i / 6
        for way, x0 in ((-1, -84), (1, 92)):
            fold = [(x0, lerp(2, -110, k)), (x0 * .5, lerp(-44, -138, k)), (4 + way * 16, lerp(-66, -152, k))]
            L.soft(spline(fold), c["deep"], 5, 2.2, .5)
            L.soft(spline([(x, y - 8) for x, y in fold]), c["shine"], 6, 2.6, .6)
    twist = shape([(-12, -56, 1), (-20, -96), (-8, -150), (18, -150), (26, -96), (20, -56, 1), (4, -48)])
    L.fill(twist, c["base"])
    L.soft(strokes([[(-4, -60), (-10, -100), (0, -146)], [(12, -60), (16, -100), (12, -146)]]), c["deep"], 4,
           2, .5)
    L.line(twist, c["line"], 1.1, .6)
    L.close()
    L.line(d, c["line"], 1.2, .6)
    gem(L, 4, -84, 12, a["base"])
    for k in range(10):
        pearl(L, *place([(0, 16)], 4, -84, k * 36)[0], 2.8)


def towel(L):
    """Wound around the hair while a face is made up."""
    c = cloth("#fbf1f0")
    hairline = [(58, -30), (36, -50), (4, -57), (-28, -51), (-51, -31)]
    outside = [(-59, -4, 1), (-71, -48), (-60, -96), (-22, -124), (22, -126), (62, -100), (76, -50)]
    d = shape(outside + [(65, -6, 1)] + hairline)
    L.open(HEAD_AT)
    L.soft(spline(hairline), "#3a1f2a", 8, 4, .3)
    felt(L, d, c)
    L.open(inside=d)
    for k in range(5):
        fold = [(-76, -18 - k * 20), (-10, -62 - k * 15), (80, -40 - k * 24)]
        L.soft(spline(fold), c["deep"], 4, 2.2, .45)
        L.soft(spline([(x, y - 7) for x, y in fold]), c["shine"], 6, 2.6, .7)
    L.close()
    L.line(d, c["line"], 1.2, .6)
    L.close()


def hijab(L, c, a):
    """A scarf around face and neck that is laid over the shoulders."""
    face = [(4, -57), (-28, -50), (-48, -26), (-54, 6), (-50, 40), (-34, 66), (-16, 82), (0, 86), (18, 79),
            (40, 60), (53, 32), (57, 4), (52, -28), (34, -50)]
    outer = [(4, -118), (-44, -108), (-78, -70), (-86, -14), (-84, 40), (-82, 92), (-110, 142), (-126, 182),
             (-80, 214), (-20, 248), (44, 236), (104, 196), (118, 168), (98, 128), (80, 88), (88, 40),
             (94, -12), (88, -70), (54, -108)]
    around = shape(outer) + shape(face)
    L.soft(shape([(x, y + 8) for x, y in outer[6:13]] + [(0, 120)]), "#3a1f2a", 0, 6, .3)
    L.open(inside=around)
    L.fill(shape(outer), L.lin(-100, -100, 100, 220, (0, c["light"]), (.5, c["base"]), (1, c["shade"])))
    rings = [[(lerp(x, 2, -k) + 0, lerp(y, 0, -k)) for x, y in face[2:13]] for k in (.16, .34, .54)]
    L.soft(strokes(rings), c["deep"], 5, 2.4, .45)
    L.soft(strokes([(x * 1.05, y * 1.05) for x, y in ring] for ring in rings), c["shine"], 6, 2.8, .6)
    folds = [[(-84 + 8 * i, 70 + 6 * i), (-40 + 10 * i, 132 + 12 * i), (30, 150 + 15 * i),
              (112, 120 + 14 * i)] for i in range(6)]
    L.soft(strokes(folds), c["deep"], 7, 3, .5)
    L.soft(strokes([(x, y + 9) for x, y in fold] for fold in folds), c["shine"], 6, 3, .6)
    L.soft(spline(face[6:11]), "#3a1f2a", 10, 5, .45)
    L.close()
    L.line(shape(outer), c["line"], 1.2, .55)
    L.line(shape(face), c["line"], 1.4, .7)
    L.soft(spline([(-44, -34), (-24, -48), (4, -53), (32, -47), (50, -30)]), "#5a2426", 5, 2.4, .3)
    for i, (x, y) in enumerate(sample([(62, -70), (70, -40), (70, -8)], 5)):
        pearl(L, x, y, 3 + i % 2)
    gem(L, 62, 88, 6.5, a["base"])


@maker("hat", fitted=False)
def make_hat(_, kind, color, accent="#fbeee6"):
    c, planes = cloth(color), {}
    if kind in ("sun", "cowboy", "boater", "top"):  # the far half of the brim lies behind the head
        wide = {"sun": 140, "cowboy": 146, "boater": 112, "top": 100}[kind]
        back = planes["back"] = Layer()
        back.open(HEAD_AT)
        felt(back, shape(oval(4, -66, wide, 24 if kind != "top" else 12)),
             dict(c, light=c["shade"], base=c["shade"]))
        back.close()
    return planes | on_hair(HATS[kind], c, cloth(accent))


@maker("turban", fitted=False)
def make_turban(_, color, accent="#3f9a94"):
    return on_hair(turban, cloth(color), cloth(accent))


@maker("hijab", fitted=False)
def make_hijab(_, color, accent="#f0d8a0"):
    return on_hair(hijab, cloth(color), cloth(accent))
