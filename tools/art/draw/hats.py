"""Hats, scarves, turbans and hijabs."""
import math
import random

from draw.flowers import leaves, rose
from draw.headwear import on_hair, plume
from draw.trims import bow, gem, pearl
from kit.bodies import HEAD_AT
from kit.colour import cloth
from kit.curves import corner, lerp, moved, place, sample, shape, spline, strokes, taper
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


# Hats with a brim are pushed back and tilted, so that the brim's underside frames the face. crown: its
# outline; brim: half its width and depth; curl: how far its sides turn up.
BRIMMED = {
    "sun": dict(crown=[(-74, -50, 1), (-68, -96), (-40, -121), (4, -128), (48, -121), (76, -96), (82, -50, 1)],
                brim=(142, 46), curl=-14, straw=True, trim="flowers"),
    "boater": dict(crown=[(-72, -46, 1), (-69, -106, 1), (4, -119), (77, -106, 1), (80, -46, 1)],
                   brim=(114, 30), straw=True, trim="bow"),
    "cowboy": dict(crown=[(-74, -46, 1), (-62, -110), (-32, -134), (4, -125), (40, -134), (70, -110),
                          (82, -46, 1)], brim=(132, 31), curl=34, trim="stone"),
    "top": dict(crown=[(-66, -44, 1), (-64, -100), (-70, -150, 1), (3, -161), (76, -150, 1), (70, -100),
                       (72, -44, 1)], brim=(92, 25), curl=12),
}
TILT, BRIM_AT = "rotate(-5)", -32


def brim_edge(brim, curl, start=0, end=360):
    wide, deep = brim
    return [(x, y - curl * abs((x - 4) / wide)**3) for x, y in oval(4, BRIM_AT, wide, deep, start, end, 25)]


def underside(L, d, c, brim, straw):
    """A part of the brim; both parts are painted alike, so that they meet without a seam."""
    L.fill(d, L.rad(10, BRIM_AT + 10, brim[0], (.45, c["deep"]), (.75, c["shade"]), (1, c["base"])))
    if straw:
        L.open(inside=d)
        L.line("".join(shape(oval(4, BRIM_AT, brim[0] * k / 20, brim[1] * k / 20)[1:]) for k in range(9, 22)),
               c["light"], .9, .4)
        L.close()


def far_brim(L, c, brim, curl=0, straw=False, **_):
    """The whole brim, behind head and hair."""
    d = shape(brim_edge(brim, curl)[1:])
    L.open(TILT)
    underside(L, d, c, brim, straw)
    L.line(d, c["line"], 4.4, .7)
    L.line(d, c["base"], 3)
    L.close()


def brimmed(L, c, band, crown, brim, curl=0, straw=False, trim=None):
    """The crown with its ribbon, and the part of the brim that lies before the forehead."""
    top, front = shape(crown), BRIM_AT - brim[1]
    L.open(TILT)
    felt(L, top, c)
    if straw:
        weave(L, top, c)
    L.open(inside=top)
    L.soft(f"M-38 -150L-44 {front - 20}", c["shine"], 12, 6, .45)
    ribbon = [(-84, front + 4), (4, front - 8), (92, front + 4)]
    L.line(spline(ribbon), band["line"], 21.6)
    L.line(spline(ribbon), L.lin(-80, 0, 80, 0, (0, band["light"]), (.4, band["base"]), (1, band["shade"])), 20)
    L.close()
    edge = brim_edge(brim, curl, 180, 360)
    opening = [(84, -24), (60, -35), (34, -45), (4, -48), (-26, -45), (-52, -35), (-76, -24)]
    L.soft(taper(moved(opening, 0, 4), 12), "#3a1f2a", 0, 3.4, .4)
    underside(L, shape([corner(edge[0]), *edge[1:-1], corner(edge[-1]), *opening]), c, brim, straw)
    L.line(spline(edge), c["line"], 4.4, .7)
    L.line(spline(edge), c["light"], 3)
    if trim == "flowers":
        leaves(L, [(62, front, a, 26) for a in (10, 80, 160, 250)])
        for dx, dy, k, tone in ((-22, -6, .6, "#fbeee6"), (20, 10, .55, "#fbeee6"), (0, 0, .95, band["base"])):
            L.use(rose(L, tone), 62 + dx, front + dy, k, dx)
    if trim == "bow":
        bow(L, 64, front - 4, 19, band, 1.2)
    if trim == "stone":
        gem(L, 4, front - 10, 6, "#6fc0c4")
    L.close()


def beret(L, c, a):
    """Pulled down over one ear."""
    band = [(-66, -18), (-42, -39), (4, -52), (46, -52), (72, -44)]
    d = shape([corner(band[0]), (-92, -32), (-99, -62), (-70, -100), (-14, -119), (44, -114), (79, -88),
               (83, -62), corner(band[-1]), *band[-2:0:-1]])
    L.soft(spline(moved(band, 0, 5)), "#3a1f2a", 7, 4, .4)
    felt(L, d, c)
    L.open(inside=d)
    L.soft(spline(moved(band, -2, -7)), c["deep"], 9, 3.4, .55)
    L.soft(taper([(-70, -28), (-72, -50), (-56, -74)], 7) + taper([(-46, -44), (-40, -64), (-22, -80)], 5) +
           taper([(62, -54), (60, -74), (46, -90)], 5), c["deep"], 0, 2.6, .5)
    L.soft(taper([(-86, -62), (-56, -94), (0, -107)], 12), c["shine"], 0, 5, .4)
    L.close()
    L.line(spline(band), c["shade"], 6)
    L.line("M-16 -118q0 -7 5 -10", c["line"], 4)
    pearl(L, 52, -66, 5)


def fascinator(L, c, a):
    """A tilted disc with loops, feathers and net."""
    rnd = random.Random(5)
    L.open("translate(4 12) rotate(22 42 -88)")
    for turn, size, tones in ((26, .66, a), (-30, .6, a), (-4, .78, c)):
        plume(L, 46, -96, turn, size, tones)
    disc = shape(oval(42, -88, 48, 19))
    L.soft(shape(oval(42, -82, 48, 19)), "#3a1f2a", 0, 5, .35)
    felt(L, disc, c)
    for turn in (0, 60, 120, 180, 240, 300):
        loop = shape(
            place([(0, 0, 1), (10, -9), (25, -6), (25, 6), (10, 9)], 44, -98, turn + rnd.uniform(-9, 9)))
        L.fill(loop, a["base"])
        L.line(loop, a["line"], 1, .6)
    pearl(L, 44, -98, 6)
    L.close()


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


HATS = {"beret": beret, "fascinator": fascinator, "kerchief": kerchief}


def turban(L, c, a):
    """Cloth wound over all of the hair, with a jewel in front."""
    d = shape([(-62, 2, 1), (-80, -44), (-78, -100), (-40, -142), (8, -150), (58, -140), (90, -98), (86, -42),
               (60, 4, 1), (51, -32), (32, -56), (4, -62), (-28, -54), (-50, -32)])
    L.soft(spline([(-54, -24), (-28, -46), (4, -54), (36, -48), (60, -24)]), "#3a1f2a", 8, 4, .35)
    felt(L, d, c)
    L.open(inside=d)
    folds = []
    for way, x0 in ((-1, -88), (1, 96)):  # from under the twist they spread to the sides
        for i, (k, start) in enumerate(((.02, 0), (.2, .1), (.33, 0), (.52, .16), (.66, 0), (.86, .05))):
            fold = [(4 + way * 13, lerp(-58, -140, k)), (x0 * .52, lerp(-50, -146, k) + 7 * (i % 2)), (x0, lerp(6, -112, k))]
            folds.append((sample(fold, 12)[round(start * 11):], 9 + 4 * (i % 3)))
    L.soft("".join(taper(fold, wide, .6) for fold, wide in folds), c["deep"], 0, 2.2, .5)
    L.soft("".join(taper(moved(fold, 0, -9), wide * .8, .55) for fold, wide in folds), c["shine"], 0, 2.4, .55)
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
    face = [(4, -55), (-27, -48), (-47, -25), (-53, 6), (-48, 39), (-34, 62), (-18, 76.5), (-4, 81), (12, 76),
            (35, 57), (50, 31), (55, 4), (51, -27), (33, -48)]
    outer = [(4, -118), (-44, -108), (-78, -70), (-86, -14), (-84, 40), (-82, 92), (-110, 142), (-126, 182),
             (-80, 214), (-20, 248), (44, 236), (104, 196), (118, 168), (98, 128), (80, 88), (88, 40),
             (94, -12), (88, -70), (54, -108)]
    around = shape(outer) + shape(face)
    L.soft(shape([(x, y + 8) for x, y in outer[6:13]] + [(0, 120)]), "#3a1f2a", 0, 6, .3)
    L.open(inside=around)
    L.fill(shape(outer), L.lin(-100, -100, 100, 220, (0, c["light"]), (.5, c["base"]), (1, c["shade"])))
    pin = 62, 88  # where all that goes around the neck is gathered
    folds = []
    for out, first, wide in ((.13, 3, 7), (.27, 2, 11), (.46, 4, 8), (.62, 3, 12)):  # around the face and under the chin
        ring = [(lerp(2, x, 1 + out), lerp(0, y, 1 + out * 1.1)) for x, y in face[first:9]]
        folds.append((sample([*ring, pin], 15), wide, .62))
    for (x, y), sag, wide in (((-112, 150), 34, 13), ((-104, 196), 30, 8), ((-62, 222), 22, 14), ((-14, 246), 12, 9),
                              ((40, 236), 2, 13), ((86, 212), -8, 8)):  # over the shoulders
        folds.append((sample([pin, (lerp(pin[0], x, .5), lerp(pin[1], y, .5) + sag), (x, y)], 12), wide, .66))
    L.soft("".join(taper(*fold) for fold in folds), c["deep"], 0, 2.8, .44)
    L.soft("".join(taper(moved(line, 1, 8), wide * .85, peak) for line, wide, peak in folds), c["shine"], 0, 2.8, .62)
    L.soft(taper([(-62, -66), (-30, -98), (20, -104), (58, -84)], 13, .4), c["shine"], 0, 5, .6)  # the crown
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
    c, a = cloth(color), cloth(accent)
    if kind in HATS:
        return on_hair(HATS[kind], c, a)
    cut = BRIMMED[kind]
    return on_hair(lambda L: far_brim(L, c, **cut), plane="back") | on_hair(lambda L: brimmed(L, c, a, **cut))


@maker("turban", fitted=False)
def make_turban(_, color, accent="#3f9a94"):
    return on_hair(turban, cloth(color), cloth(accent))


@maker("hijab", fitted=False)
def make_hijab(_, color, accent="#f0d8a0"):
    return on_hair(hijab, cloth(color), cloth(accent))
