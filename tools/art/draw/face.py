"""The face: head, eyes and lips."""
import math

from kit.bodies import HEAD_AT
from kit.curves import lerp, shape, spline, strokes

HEAD = [(2, -86), (-33, -78), (-53, -48), (-56.5, -16), (-54.5, 4), (-54.5, 22), (-49, 44), (-36, 64),
        (-21, 78), (-7, 83), (6, 81), (24, 71), (42, 53), (53, 31), (57.5, 8), (60, -14), (56, -48),
        (36, -77)]
HEAD_MAN = [(2, -86), (-33, -79), (-52, -50), (-55, -18), (-53, 4), (-53.5, 24), (-52, 50), (-44, 71),
            (-29, 86), (-10, 92), (8, 91), (27, 83), (45, 65), (53, 42), (56, 10), (58, -14), (55, -48),
            (36, -78)]
# cheek and jaw: added width; nose: width; brow: how far it lifts; age: whether there are laughter lines
FACES = {
    "oval": dict(cheek=0, jaw=0, nose=1, brow=0),
    "heart": dict(cheek=3, jaw=-3, nose=1.12, brow=1.5),
    "round": dict(cheek=5, jaw=7, nose=1.05, brow=1),
    "mature": dict(cheek=1, jaw=4, nose=1.1, brow=-1.5, age=1),
    "man": dict(cheek=0, jaw=0, nose=1.25, brow=0),
}
EYES = (dict(inner=(6.5, 9.5), lid=[(12, 1.6), (22, -4.6), (33, -2.8)], outer=(41, 4),
             low=[(34, 10.8), (24, 13.6), (13.5, 12.6)], iris=(23.2, 4), way=1),
        dict(inner=(-17.5, 9.5), lid=[(-22, 1.6), (-30.5, -4.6), (-40, -2.8)], outer=(-47, 4),
             low=[(-41, 10.8), (-33, 13.6), (-23.5, 12.6)], iris=(-32.2, 4), way=-1))
BROWS = ((48, [(7, -18.5, 1), (8.5, -23), (19, -27.2), (31, -28.2), (41, -24.5), (49, -16.5, 1),
               (39.5, -21.6), (30, -24.4), (19, -22.6)]),
         (-64, [(-17.5, -18.5, 1), (-18.5, -23), (-27, -27), (-36, -27.6), (-45, -23.5), (-52, -15.5, 1),
                (-43.5, -20.6), (-36, -23.8), (-27, -22.4)]))


def head(L, s, brow, face="oval"):
    """Everything of the face that make-up does not change."""
    f, man = FACES[face], face == "man"
    edge = []
    for x, y in HEAD_MAN if man else HEAD:
        fuller_ = f["cheek"] * max(0, 1 - abs(y - 24) / 45) + f["jaw"] * max(0, 1 - abs(y - 58) / 38)
        edge.append((x + math.copysign(fuller_, x), y))
    d = shape(edge)
    ear = shape([(57, 0), (64, -3), (67, 8), (64, 22), (58, 31), (54, 26)])
    L.open(HEAD_AT)
    L.fill(ear, s["base"])
    L.line(ear, s["line"], 1.1)
    L.soft(spline([(60, 4), (63, 12), (59, 22)]), s["deep"], 3, 1, .5)
    L.fill(d, s["base"])
    L.open(inside=d)
    L.soft(spline([(x + 4, y) for x, y in edge[15:9:-1]]), s["shade"], 17, 6, .9)
    L.soft(spline([(-56, -50), (-60, 0), (-56, 34)]), s["light"], 12, 5, .9)
    L.soft(spline([(-30, -58), (0, -52), (20, -56)]), s["light"], 26, 10, .6)
    L.soft(spline([(-52, 50), (-36, 70), (-10, 88)]), s["shade"], 9, 4, .7)
    L.soft("M26 33L40 30M-45 33L-37 30", s["blush"], 19, 5, .15 if man else .36)
    L.soft("".join(shape([(a, -6), (lerp(a, b, .4), -15), (b, -8), (lerp(a, b, .9), 4), (lerp(a, b, .2), 6)])
                   for a, b in ((4, 42), (-16, -50))), s["shade"], 0, 4, .45)
    L.soft(spline([(3, -12), (0, 4), (2, 18), (6, 30)]), s["shade"], 5, 2.4, .75)
    L.soft(spline([(-7, -6), (-8, 14), (-8.5, 27)]), s["light"], 5 * f["nose"], 2, .95)
    L.soft(spline([(-17, 41), (-6, 44), (6, 41)]), s["shade"], 6, 2.2, .8)
    low = 6 * man
    L.soft(spline([(-14, 70 + low), (-5, 72 + low), (4, 70 + low)]), s["shade"], 4, 1.8, .8)
    L.soft(spline([(-12, 77 + low), (-6, 78 + low), (2, 76 + low)]), s["light"], 5, 2.4, .6)
    if f.get("age"):
        L.soft(strokes([[(-22, 34), (-29, 44), (-30, 54)], [(13, 33), (21, 44), (21, 55)]]), s["deep"], 2.2,
               1.1, .42)
        L.line(strokes([[(47, 3), (53, 0)], [(47, 7), (54, 7)], [(-50, 3), (-54, 0)], [(-50, 7), (-55, 7)]]),
               s["deep"], 1, .4)
        L.line(strokes([[(12, 16), (24, 19.5), (35, 16)], [(-20, 16), (-31, 19.5), (-42, 16)]]), s["deep"], 1,
               .35)
    L.soft(strokes([[(-31, 47), (-33, 52)], [(19, 46), (22, 51)]]), s["deep"], 2.4, 1.4, .3)
    if man:
        L.soft(spline([(-50, 30), (-42, 62), (-8, 84), (30, 74), (54, 28)]), brow, 26, 8, .12)
    L.close()

    def nose(*curves):
        return strokes([(-6 + (x + 6) * f["nose"], y) for x, y in c] for c in curves)

    L.line(nose([(-15.5, 36), (-14, 39), (-10.5, 38.6)], [(-2.5, 39), (1.5, 39.4), (4.5, 36)]), s["deep"],
           1.5, .8)
    L.line(nose([(4.2, 30.5), (6.2, 34), (4.5, 37)], [(-9, 40.6), (-6.5, 41.6), (-4, 40.8)]), s["deep"], 1,
           .5)
    L.line(spline(edge[2:15]), s["line"])
    for x, p in BROWS:
        if man:  # straighter, lower and thicker
            p = [(a, lerp(b + 3.6 * (i > 5), -20, .35) + 4, *c) for i, (a, b, *c) in enumerate(p)]
        p = [(a, b - f["brow"] * (abs(a + 5) > 24), *k) for a, b, *k in p]
        L.fill(shape(p), L.lin(-8 + x / 6, 0, x, 0, (0, brow, .35), (.25, brow, .9), (1, brow, .95)))
    L.close()
