"""Haircuts for men."""
import random

from draw.locks import behind, coils, tresses
from draw.updos import knot, upsweep
from kit.colour import mix
from kit.curves import place, shape, spline, strokes


def sides(L, c, tone=.6):
    """Short hair beside the ears."""
    for x, way in ((-57, 1), (60, -1)):
        L.fill(
            shape(
                place([(-2, 8, 1), (2, 9, 1), (6, -8), (9, -34), (16, -58), (-2, -70), (-7, -40), (-5, -8)],
                      x,
                      0,
                      flip=way)), mix(c["base"], c["dark"], tone))


def short(L, c):
    """Short sides and a brushed-back top with a side parting."""
    sides(L, c)
    tresses(L, [(50, -50), (34, -60), (8, -60), (-22, -54), (-44, -40), (-54, -20)], [(52, -74), (40, -98),
                                                                                      (4, -110), (-40, -102),
                                                                                      (-66, -72), (-62, -26)],
            c,
            6,
            3,
            2,
            1,
            .9,
            over=.8)
    tresses(L, [(49, -52), (55, -42), (58, -22)], [(50, -82), (66, -62), (66, -22)], c, 3, 7, tip=.98)


def quiff(L, c):
    """A high wave above the forehead."""
    sides(L, c)
    tresses(L, [(-56, -22), (-50, -44), (-28, -60), (6, -62), (36, -56), (54, -34)], [(-64, -26), (-74, -80),
                                                                                      (-46, -118), (6, -122),
                                                                                      (48, -106), (66, -40)],
            c,
            7,
            3,
            5,
            .8,
            .95,
            over=.8)


def combed(L, c):
    """Parted far to the side and combed flat."""
    sides(L, c, .3)
    tresses(L, [(-38, -50), (-20, -62), (8, -64), (34, -58), (52, -42), (59, -14)], [(-40, -84), (-14, -104),
                                                                                     (18, -106), (52, -94),
                                                                                     (72, -62), (67, -14)],
            c,
            6,
            3,
            1,
            1,
            .98,
            over=.8)
    tresses(L, [(-38, -50), (-50, -38), (-55, -14)], [(-38, -86), (-62, -70), (-63, -14)], c, 3, 7, tip=.98)


def crop(L, c):
    """Cut close to the head, fading out at the temples."""
    d = shape([(-57, 8, 1), (-55, -22), (-47, -46, 1), (-20, -57), (6, -58), (34, -56), (53, -44, 1),
               (58, -22), (61, 8, 1), (65, -20), (59, -58), (36, -82), (2, -91), (-34, -83), (-57, -56),
               (-61, -20)])
    L.fill(d, L.lin(0, -60, 0, 10, (0, c["dark"]), (.45, c["dark"]), (1, c["dark"], .25)))
    rnd = random.Random(3)
    L.open(inside=d)
    L.soft(spline([(-40, -66), (-16, -76), (6, -78)]), c["light"], 12, 6, .3)
    hairs = [(rnd.uniform(-64, 66), rnd.uniform(-94, -6)) for _ in range(700)]
    for tone, part in (("light", hairs[::2]), ("deep", hairs[1::2])):
        L.line(strokes([(x, y), (x + 1.6, y - 2.6)] for x, y in part), c[tone], 1, .35)
    L.close()


def curly(L, c):
    """Tight sides and curls on top."""
    sides(L, c, .8)
    L.fill(
        shape([(-58, -30), (-38, -56), (4, -64), (40, -56), (60, -30), (72, -70), (40, -110), (0, -118),
               (-42, -108), (-70, -70)]), c["dark"])
    coils(L, c, 4, (17, 66, 84, 197, 343, 15), (14, 56, 66, 200, 340, 14), (11, 47, 48, 212, 328, 11))


def man_bun(L, c):
    upsweep(L, c, -4, -4)


def man_bun_back(L, c):
    knot(L, c, 12, -108, 22)


def mane(L, c):
    """Wavy hair to the shoulders, parted in the middle."""
    tresses(L, [(-2, -84), (28, -70), (50, -44), (60, -8), (63, 34),
                (62, 74), (68, 106)], [(-3, -101), (42, -99), (76, -66), (86, -18), (88, 36), (92, 84),
                                       (82, 124)], c, 5, 5, 6, 1.6, .9, .05)
    tresses(L, [(-2, -84), (-26, -70), (-46, -42), (-55, -8), (-58, 34), (-58, 72), (-64, 100)], [(-3, -101),
                                                                                                  (-42, -99),
                                                                                                  (-72, -64),
                                                                                                  (-82, -18),
                                                                                                  (-84, 36),
                                                                                                  (-88, 82),
                                                                                                  (-78, 118)],
            c, 5, 8, 6, 1.6, .9, .05)


def mane_back(L, c):
    tresses(L, [(0, -90), (-52, -84), (-70, -30), (-76, 30), (-74, 70), (-50, 112)], [(8, -90), (56, -84),
                                                                                      (74, -30), (78, 30),
                                                                                      (76, 74), (54, 116)],
            behind(c), 6, 3, 4, 1, 1.2)
