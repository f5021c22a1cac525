"""The face: head, eyes and lips."""
import math
import random

from kit.bodies import HEAD_AT
from kit.colour import mix
from kit.curves import moved, shape, spline, strokes, taper

HEAD = [(2, -86), (-33, -78), (-53, -48), (-56.5, -16), (-55, 3), (-55, 20), (-49.5, 42), (-37, 61),
        (-21, 76), (-6, 81.5), (8, 79), (26, 67.5), (43, 50), (53.5, 29), (57.5, 8), (60, -14), (56, -48),
        (36, -77)]
HEAD_MAN = [(2, -86), (-32, -78), (-51, -50), (-56, -18), (-54, 3), (-53.5, 21), (-48, 49), (-34.5, 70),
            (-19, 83.5), (-6, 86.5), (9, 84), (29, 71), (47.5, 52), (53.5, 28), (57, 8), (58, -14), (54, -48),
            (35, -77)]
# cheek and jaw: added width; chin: how much longer it is; nose, tip: how wide and how much longer the nose is;
# arch: how far the brows lift; tilt: how far they rise to the temples; thick: how thick they are; age: whether there
# are laughter lines; freckles: how many; mole: where a beauty mark is. A row may give any of them anew.
FACES = {
    "oval": dict(cheek=0, jaw=0, nose=1, arch=0, thick=3.5),
    "heart": dict(cheek=2.5, jaw=-2, nose=1.14, arch=2, thick=3.9),
    "round": dict(cheek=4, jaw=6, nose=1.08, arch=1, thick=3.7),
    "mature": dict(cheek=1, jaw=3, nose=1.06, arch=1.2, thick=2.9, age=True),
    "man": dict(cheek=0, jaw=0, nose=1.28, arch=-2.6, thick=6.6, tip=3),
}
PLAIN = dict(chin=0, tip=0, tilt=0, age=False, freckles=0, mole=None)
# The near eye and the far one. All eyes share corners, upper lid and iris, so that every liner fits them.
EYES = (dict(inner=(7.5, 8), lid=[(12.6, .8), (22, -3.4), (32.4, -2)], outer=(39.5, 3),
             low=[(33.5, 8.6), (24, 11.2), (14, 10.2)], iris=(22.6, 2.8), way=1),
        dict(inner=(-16, 8), lid=[(-20.4, .8), (-28.6, -3.4), (-37.4, -2)], outer=(-43.4, 3),
             low=[(-38.4, 8.6), (-30.4, 11.2), (-21.6, 10.2)], iris=(-28.6, 2.8), way=-1))
BROWS = [(6, -16), (18, -19.6), (33, -21), (47, -14)], [(-15, -16), (-25, -19.6), (-38, -20.8), (-49.5, -14)]


def head(L, s, brow, face="oval", own={}):
    """Everything of the face that make-up does not change."""
    f, man = PLAIN | FACES[face] | own, face == "man"
    edge = [(x + math.copysign(f["cheek"] * max(0, 1 - abs(y - 24) / 45) +
                               f["jaw"] * max(0, 1 - abs(y - 56) / 34), x),
             y + f["chin"] * max(0, y - 40) / 40) for x, y in (HEAD_MAN if man else HEAD)]
    d = shape(edge)
    L.open(HEAD_AT)
    ear(L, s)
    if man:  # short hair leaves the far ear in sight
        L.open("translate(5.5 0) scale(-1 1)")
        ear(L, s)
        L.close()
    L.fill(d, s["base"])
    L.open(inside=d)
    planes(L, s, edge, man)
    if f["age"]:
        laughter_lines(L, s)
    if man:  # the shadow of a beard
        L.soft(spline([(-54, 30), (-40, 64), (-6, 82), (32, 68), (56, 28)]), brow, 24, 6, .13)
    L.close()
    marks(L, s, f)
    nose(L, s, f["nose"], f["tip"])
    L.line(spline(edge[2:15]), s["line"], 1, .75)
    brows(L, brow, f, 2.6 * man)
    L.close()


def ear(L, s):
    d = shape([(56, 0), (63, -4), (67, 6), (64, 21), (59, 31), (53, 27)])
    L.fill(d, mix(s["base"], s["shade"], .35))
    L.line(d, s["line"], .9, .75)
    L.soft(taper([(59, 4), (63, 2), (63.5, 12), (59, 22)], 3), s["deep"], 0, .7, .6)


def planes(L, s, edge, man):
    """Light and shade of forehead, sockets, cheeks and chin."""
    chin = edge[9][1]
    L.soft(spline(moved(edge[16:8:-1], 2, 0)), s["shade"], 22, 6.5, .85)
    L.soft(spline(edge[2:10]), s["shade"], 7, 3.4, .6)
    L.soft(strokes([[(-26, -44), (4, -42)], [(-40, 20), (-28, 22)], [(18, 22), (30, 19)]]), s["light"], 18, 7,
           .7)
    L.soft("M26 31L41 25M-46 27L-37 31", s["blush"], 18, 6, .12 if man else .42)
    L.soft(taper([(3, 6), (7, -7), (22, -10), (42, -4)], 9, .35) +
           taper([(-13, 6), (-17, -7), (-30, -10), (-46, -4)],
                                                                         8, .35), s["shade"], 0, 3, .55)
    L.soft(taper([(-46, 16), (-38, 20), (-27, 20)], 5) + taper([(20, 20), (33, 19), (44, 13)], 5) +
           taper([(-11, 45), (-5.5, 44), (0, 45)], 2.6), s["light"], 0, 2, .75)
    if man:
        L.soft(taper([(54, 18), (39, 36), (29, 56)], 10) + taper([(-53, 22), (-42, 38), (-34, 54)], 6),
               s["shade"], 0,
               3.6, .6)
    L.soft(taper([(-14, chin - 15.5), (-5, chin - 14), (5, chin - 16)], 4), s["shade"], 0, 1.8, .75)
    L.soft(spline([(-10, chin - 7), (-3, chin - 7)]), s["light"], 6, 2.6, .7)


def marks(L, s, f):
    """Freckles across the nose and the cheeks, and a beauty mark."""
    rnd = random.Random(5)
    for _ in range(f["freckles"]):
        x = rnd.gauss(-4, 21)
        L.dot(x, 23 + rnd.gauss(0, 5) + abs(x + 4) * .1, rnd.uniform(.6, 1.2), s["deep"], rnd.uniform(.25, .5))
    if f["mole"]:
        L.dot(*f["mole"], 1.3, s["line"], .85)


def laughter_lines(L, s):
    L.soft(taper([(-19, 34), (-27, 43), (-30, 55)], 2.2) + taper([(10, 33), (19, 42), (22, 54)], 2.4),
           s["deep"], 0,
           1, .42)
    lines = ([(43, 6), (47, 6.6), (51, 9)], [(42, 9), (45, 11), (48, 15)], [(-45, 8), (-48, 10), (-50, 13)],
             [(13, 14), (24, 16.4), (35, 13)], [(-20, 14), (-30, 16.4), (-40, 13)])
    L.fill("".join(taper(line, .9) for line in lines), s["deep"], .4)


def nose(L, s, width, lower):
    """Drawn with light more than with lines; the light keeps it clear on dark skins."""
    def placed(*pts):
        return [(-5.5 + (x + 5.5) * width, y + lower * (y > 20)) for x, y in pts]

    gleam = mix(s["light"], "#ffffff", .25)
    L.soft(taper(placed((3, -8), (-.5, 6), (0, 20), (4, 31)), 5, .6), s["shade"], 0, 2, .7)
    L.soft(taper(placed((-14, 33), (-5.5, 37), (4.5, 33)), 6), s["shade"], 0, 1.6, .9)
    L.soft(taper(placed((-6, -2), (-6.6, 12), (-7.4, 25)), 3.4, .65), gleam, 0, 1.3, .7)
    L.soft(spline(placed((-7.6, 29), (-6.4, 29.2))), gleam, 4.4, 1.3, .9)
    L.soft(taper(placed((-13.6, 34), (-11.4, 34.4), (-8.6, 36.2)), 1.9) +
           taper(placed((-3, 36.2), (0, 34.4), (2.8, 34.2)), 2.1), s["line"], 0, .4, .85)
    L.fill(taper(placed((3, 28), (5.4, 32), (3.6, 35.4)), 1) +
           taper(placed((-14, 29), (-15.4, 32), (-14, 35)), 1),
           s["line"], .55)


def brows(L, colour, f, lower):
    """Soft at the nose, a fine point at the temple."""
    lifts = [f["arch"] * arch + f["tilt"] * tilt for arch, tilt in ((0, -.4), (.5, .1), (1, .6), (.3, 1))]
    for line, way in zip(BROWS, (1, -1)):
        line = [(x, y + lower - lift) for (x, y), lift in zip(line, lifts)]
        (x0, y0), (x1, _) = line[0], line[-1]
        fading = L.lin(x0 - 3 * way, 0, x1, 0, (0, colour, .15), (.3, colour, .85), (1, colour, .95))
        L.soft(taper([(x0 - 3 * way, y0 + 1.4)] + line[1:], f["thick"], .3), fading, 0, .4)
