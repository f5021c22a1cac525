"""Haircuts for men."""
import random

from draw.locks import MIDDLE, behind, coils, tresses
from draw.updos import knot, upsweep
from kit.colour import mix
from kit.curves import place, shape, spline, strokes, taper


def sides(L, c, tone=.6):
    """Short hair beside the ears, fading out towards the cheeks."""
    colour = mix(c["base"], c["dark"], tone)
    temple = [(1, 12, 1), (4.5, 10), (6, -10), (11, -30), (20, -56), (6, -70), (-5, -42), (-4, -10)]
    for x, way in ((-56, 1), (58, -1)):
        L.fill(shape(place(temple, x, 0, flip=way)),
               L.lin(0, -30, 0, 14, (0, colour), (.6, colour, .9), (1, colour, .3)))


def short(L, c):
    """Short sides and a brushed-back top with a side parting."""
    sides(L, c)
    tresses(L, [(34, -52), (50, -40), (57, -16)], [(30, -90), (57, -66), (63, -18)], c, 3, 7, tip=.85)
    tresses(L, [(38, -50), (22, -55), (0, -50), (-24, -43), (-44, -31), (-55, -10)],
            [(38, -83), (20, -99), (-8, -102), (-40, -90), (-60, -62), (-61, -16)],
            c, 5, 3, wave=3, turns=1.2, tip=.75, uneven=.12, over=.9)
    for x, y, k in ((-4, -60, 1), (-22, -54, .8)):  # locks that fall on the forehead
        L.fill(taper(place([(16, -4), (0, 5), (-9, 17), (-8, 29)], x, y, size=k), 6 * k, .3), c["base"])


def quiff(L, c):
    """A high wave above the forehead."""
    sides(L, c)
    L.fill(shape([(-56, -36), (-58, -72), (0, -98), (60, -72), (59, -34), (40, -54), (0, -58), (-36, -52)]),
           c["dark"])
    for i, x in enumerate((44, 28, 10, -8, -26, -44)):
        y, top = -57 + (x / 14)**2 * 1.3, -114 + ((x + 10) / 11)**2
        tresses(L, [(x + 12, y + x / 9), (x + 6, y - 18), (x + 18, top + 18), (min(64, x + 44), top + 16)],
                [(x - 11, y - x / 9), (x - 18, y - 24), (x - 2, top), (min(66, x + 46), top + 6)], c, 2, i,
                tip=.6)


def combed(L, c):
    """Parted far to the side and combed flat."""
    sides(L, c, .3)
    tresses(L, [(-34, -52), (-49, -40), (-55, -14)], [(-32, -88), (-59, -68), (-62, -14)], c, 3, 7, tip=.85)
    tresses(L, [(-37, -50), (-20, -58), (8, -58), (34, -53), (52, -40), (58, -14)],
            [(-36, -86), (-12, -101), (18, -102), (50, -90), (68, -60), (64, -14)], c, 5, 3, tip=.85,
            over=.85)


def crop(L, c):
    """Cut close to the head, fading out at the temples."""
    d = shape([(-54, 8, 1), (-52, -22), (-47, -46, 1), (-20, -57), (6, -58), (34, -56), (51, -44, 1),
               (54, -22), (57, 8, 1), (60, -20), (59, -58), (36, -82), (2, -91), (-34, -83), (-57, -56),
               (-58, -20)])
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
        shape([(-58, -30), (-38, -56), (4, -64), (40, -56), (60, -30), (64, -66), (38, -96), (0, -104),
               (-38, -96), (-62, -66)]), c["dark"])
    coils(L, c, 4, (19, 58, 92, 202, 338, 13), (15, 50, 72, 205, 335, 13), (12, 48, 54, 218, 322, 10))


def man_bun(L, c):
    upsweep(L, c, -4, -4)


def man_bun_back(L, c):
    knot(L, c, 12, -106, 22)


def mane(L, c):
    """Wavy hair to the shoulders, parted in the middle."""
    tresses(L, MIDDLE["right"] + [(62, 34), (58, 74), (62, 106)],
            [(-4, -98), (42, -95), (72, -66), (81, -18), (84, 36), (88, 84), (78, 124)],
            c, 5, 5, wave=6, turns=1.6, uneven=.14, loose=4)
    tresses(L, MIDDLE["left"] + [(-58, 34), (-55, 72), (-58, 100)],
            [(-2, -98), (-42, -95), (-69, -64), (-78, -18), (-80, 36), (-84, 82), (-74, 118)],
            c, 5, 8, wave=6, turns=1.6, uneven=.14, loose=4)


def mane_back(L, c):
    tresses(L, [(0, -90), (-48, -82), (-66, -30), (-72, 30), (-70, 70), (-50, 112)],
            [(8, -90), (52, -82), (70, -30), (74, 30), (72, 74), (54, 116)], behind(c), 6, 3, wave=4, turns=1,
            tip=.9)
