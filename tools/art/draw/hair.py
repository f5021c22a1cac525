"""Loose hair, and the table of all hairstyles."""
from draw.flowers import leaves, rose
from draw.locks import PARTED, behind, coils, fringe_shadow, tresses
from draw.mens_hair import combed, crop, curly, man_bun, man_bun_back, mane, mane_back, quiff, short
from draw.trims import pearl
from draw.updos import (ballerina, beehive, braid, braided_crown, chignon_back, puff, puff_back, space_buns,
                        swept, tail, tail_back, top_knot_back, two_braids, victory)
from kit.bodies import HEAD_AT
from kit.colour import hair_tones
from kit.curves import sample, shape, strokes
from kit.layer import Layer
from kit.maker import maker

MIDDLE = dict(right=[(-2, -86), (30, -68), (52, -42), (61, -8)],
              left=[(-2, -86), (-26, -70), (-46, -42), (-55, -8)])


def waves_back(L, c):
    tresses(L, [(0, -90), (-52, -84), (-80, -30), (-88, 30), (-84, 90), (-88, 150), (-84, 200),
                (-60, 236)], [(8, -90), (56, -84), (78, -30), (82, 40), (88, 90), (92, 150), (92, 200),
                              (60, 236)], behind(c), 6, 3, 6, 2.2, .8, .08, .95)


def waves(L, c):
    fringe_shadow(L)
    tresses(L, PARTED["right"] + [(60, 24), (64, 62), (62, 104), (70, 144), (66, 186), (72, 226)],
            [(12, -99), (48, -98), (80, -68), (92, -20), (92, 30), (108, 76), (112, 124), (122, 170),
             (112, 214), (94, 250)], c, 5, 5, 10, 2.4, .86, .06)
    tresses(L, PARTED["left"] + [(-57, 4), (-58, 40), (-66, 76), (-62, 112), (-70, 146)],
            [(17, -99), (-22, -107), (-66, -90), (-90, -44), (-94, 4), (-92, 46), (-104, 90), (-102, 130),
             (-88, 168)], c, 5, 8, 8, 1.8, .86, .06)


def one_shoulder(L, c):
    """Film star waves: all brushed over the near shoulder."""
    fringe_shadow(L)
    tresses(L, [(-24, -84), (14, -66), (48, -46), (60, -8), (62, 36), (54, 76), (62, 120), (56, 164),
                (66, 206)], [(-26, -98), (30, -108), (82, -76), (97, -20), (98, 36), (108, 84), (112, 132),
                             (108, 180), (92, 224)], c, 5, 5, 12, 2.9, .92, .04)
    tresses(L, [(-24, -84), (-40, -62), (-52, -30), (-56, 0), (-53, 24)], [(-24, -98), (-56, -90), (-74, -50),
                                                                           (-76, -4), (-59, 34)], c, 4, 8, 2,
            1, .9)


def bob_back(L, c):
    tresses(L, [(0, -90), (-52, -84), (-76, -30), (-80, 20), (-76, 64), (-48, 96)], [(8, -90), (56, -84),
                                                                                     (78, -30), (80, 20),
                                                                                     (78, 64), (52, 96)],
            behind(c),
            6,
            3,
            tip=2)


def bob(L, c):
    fringe_shadow(L)
    tresses(L,
            PARTED["right"] + [(61, 24), (62, 56), (54, 82)], [(12, -100), (50, -99), (82, -68), (93, -20),
                                                               (96, 30), (94, 72), (64, 104)],
            c,
            5,
            5,
            3,
            1,
            2,
            over=.8)
    tresses(L,
            PARTED["left"] + [(-57, 4), (-58, 40), (-50, 74)], [(17, -100), (-22, -109), (-68, -91),
                                                                (-92, -44), (-96, 8), (-93, 56), (-62, 96)],
            c,
            5,
            8,
            3,
            1,
            2,
            over=.8)


def finger_waves(L, c):
    """A short bob pressed into waves, as in the twenties."""
    fringe_shadow(L)
    tresses(L, [(20, -84), (36, -70), (52, -48), (58, -18), (58, 10), (52, 34), (56, 58)],
            [(22, -96), (54, -94), (76, -66), (84, -24), (86, 14), (80, 46), (58, 74)],
            c,
            4,
            5,
            6,
            2.4,
            1.1,
            over=.8)
    tresses(L, [(22, -84), (2, -62), (-26, -48), (-46, -26), (-54, 4), (-48, 30), (-52, 54)], [(24, -97),
                                                                                               (-16, -102),
                                                                                               (-60, -86),
                                                                                               (-80, -46),
                                                                                               (-84, 2),
                                                                                               (-78, 40),
                                                                                               (-54, 70)],
            c,
            4,
            8,
            6,
            2.8,
            1.1,
            over=.8)


def sleek(L, c):
    """Straight hair from a middle parting to the waist."""
    fringe_shadow(L)
    for side, way in (("right", 1), ("left", -1)):
        down = [(way * x - (0 if way > 0 else -6), y)
                for x, y in ((62, 30), (64, 80), (66, 140), (66, 200), (62, 250))]
        out = [(-2, -100)] + [(way * x - (0 if way > 0 else -6), y)
                              for x, y in ((44, -98), (78, -66), (88, -20), (90, 40), (95, 110), (99, 180),
                                           (94, 256))]
        tresses(L, MIDDLE[side] + down, out, c, 6, 5 + way, 1.2, 1, 1.2, .02)


def sleek_back(L, c):
    tresses(L, [(0, -90), (-52, -84), (-76, -30), (-82, 60), (-86, 150), (-78, 246)], [(8, -90), (56, -84),
                                                                                       (78, -30), (84, 60),
                                                                                       (92, 150), (84, 250)],
            behind(c), 7, 3, 1, 1, .97, .02, .95)


def fringe(L, c, low=-21):
    """Straight hair over the forehead."""
    L.soft(strokes([[(-48, low + 2), (-20, low + 9), (24, low + 9), (52, low + 2)]]), "#5a2426", 8, 3, .3)
    tresses(L, [(-10, -99), (-40, -88), (-58, -58), (-57, low + 4)], [(14, -99), (42, -88), (60, -58),
                                                                      (60, low + 4)], c, 11, 12, 0, 1, 1.2,
            .03, .9)


def french_bob(L, c):
    bob(L, c)
    fringe(L, c)


def sixties(L, c):
    """Long and straight with a heavy fringe."""
    sleek(L, c)
    fringe(L, c)


def pixie(L, c):
    """Very short, with a long fringe swept to one side."""
    fringe_shadow(L)
    tresses(L, [(36, -80), (48, -60), (56, -36), (58, -8), (60, 16)], [(34, -98), (64, -84), (78, -52),
                                                                       (78, -14), (64, 26)], c, 5, 5, 2, 1,
            .7, .1)
    tresses(L, [(34, -78), (14, -54), (-16, -38), (-42, -24), (-57, 14)], [(38, -98), (0, -112), (-46, -100),
                                                                           (-74, -58), (-64, 22)], c, 7, 8, 3,
            1, .72, .1)


def half_up(L, c):
    """Waves with the front locks pinned back."""
    waves(L, c)
    tresses(L, [(14, -88), (34, -76), (54, -50), (66, -24)], [(12, -101), (50, -101), (82, -70), (90, -30)],
            c, 3, 31, 1, 1, 1.1)
    tresses(L, [(14, -88), (0, -74), (-28, -56), (-56, -34)], [(17, -101), (-24, -109), (-68, -90),
                                                               (-88, -46)], c, 3, 33, 1, 1, 1.1)


def curls_back(L, c):
    L.fill(
        shape([(-100, 10), (-96, -60), (-50, -112), (10, -122), (70, -106), (106, -50), (108, 20), (90, 78),
               (50, 96), (-50, 96), (-88, 76)]),
        behind(c)["dark"])
    coils(L, behind(c), 5, (30, 106, 106, 130, 410, 17), (24, 86, 88, 120, 420, 17))


def curls(L, c):
    L.fill(
        shape([(-58, 6), (-60, -30), (-40, -60), (0, -72), (38, -62), (60, -30), (62, 6), (84, 10), (92, -40),
               (60, -92), (4, -108), (-56, -94), (-88, -40), (-80, 10)]), c["dark"])
    coils(L, c, 9, (25, 88, 92, 165, 375, 16), (21, 70, 74, 168, 372, 14))


def cropped_curls(L, c):
    """Natural curls cut close to the head."""
    L.fill(
        shape([(-57, 8), (-56, -28), (-40, -56), (0, -66), (38, -58), (58, -28), (61, 8), (74, -6), (74, -50),
               (48, -88), (2, -100), (-46, -88), (-70, -50), (-68, -4)]), c["dark"])
    coils(L, c, 9, (30, 72, 84, 170, 370, 11), (26, 62, 70, 172, 368, 10), (18, 55, 55, 190, 350, 8))


def long_curls_back(L, c):
    dark = behind(c)
    L.fill(
        shape([(-104, 30), (-98, -56), (-50, -108), (10, -116), (70, -104), (106, -50), (114, 30), (118, 120),
               (90, 190), (0, 196), (-84, 188), (-112, 116)]), dark["dark"])
    coils(L, dark, 5, (40, 112, 150, 0, 360, 19), (30, 92, 130, 0, 360, 19), at=(4, 46))


def long_curls(L, c):
    curls(L, c)
    coils(L, c, 12, (14, 26, 84, -90, 90, 17), (12, 12, 74, -90, 90, 16), at=(74, 80))
    coils(L, c, 15, (14, 26, 84, 90, 270, 17), (12, 12, 74, 90, 270, 16), at=(-68, 80))


def rope_braids(L, c, ends=250):
    """Many thin braids from a side parting, tied with small golden beads."""
    fringe_shadow(L)
    for side, out, n in (("right", [(12, -99), (48, -98), (80, -68), (92, -20), (94, 40), (100, 100),
                                    (104, 170), (98, ends)], 8), ("left", [(17, -99), (-22, -107), (-66, -90),
                                                                           (-88, -44), (-92, 30), (-97, 100),
                                                                           (-98, 160), (-90, ends - 20)], 8)):
        way = 1 if side == "right" else -1
        inner = PARTED[side] + [(way * 60, 30), (way * 62, 90), (way * 62, 160), (way * 60, ends - 8)]
        tresses(L, inner, out, c, n, 5, 0, 1, .985, .05, .5)
        a, b = sample(inner, 60), sample(out, 60)
        marks, beads = [], []
        for i in range(n):
            for k in range(4, 57, 2):
                x0, y0, x1, y1 = *a[k], *b[k]
                u, v = (i + .12) / n, (i + .88) / n
                marks.append([(x0 + (x1 - x0) * u, y0 + (y1 - y0) * u - 2),
                              (x0 + (x1 - x0) * (u + v) / 2, y0 + (y1 - y0) * (u + v) / 2 + 3),
                              (x0 + (x1 - x0) * v, y0 + (y1 - y0) * v - 2)])
            u = (i + .5) / n
            beads.append(
                (a[50][0] + (b[50][0] - a[50][0]) * u, a[50][1] + (b[50][1] - a[50][1]) * u + 8 * (i % 3)))
        L.line(strokes(marks), c["deep"], 1.6, .7)
        for x, y in beads[::2]:
            L.dot(x, y, 3.6, "#9a7234")
            L.dot(x - .6, y - .6, 2.8, "#f0cf86")


# style: what lies on the head, and what hangs behind the figure
HAIR = {
    "waves": (waves, waves_back),
    "film": (one_shoulder, None),
    "halfup": (half_up, waves_back),
    "bob": (bob, bob_back),
    "fingerwaves": (finger_waves, bob_back),
    "frenchbob": (french_bob, bob_back),
    "sleek": (sleek, sleek_back),
    "sixties": (sixties, sleek_back),
    "pixie": (pixie, None),
    "curls": (curls, curls_back),
    "cropped": (cropped_curls, None),
    "longcurls": (long_curls, long_curls_back),
    "ropes": (rope_braids, sleek_back),
    "chignon": (swept, chignon_back),
    "braid": (braid, None),
    "twobraids": (two_braids, None),
    "wreath": (braided_crown, None),
    "ballerina": (ballerina, top_knot_back),
    "beehive": (beehive, None),
    "tail": (tail, tail_back),
    "puff": (puff, puff_back),
    "spacebuns": (space_buns, None),
    "victory": (victory, bob_back),
    "short": (short, None),
    "quiff": (quiff, None),
    "combed": (combed, None),
    "crop": (crop, None),
    "curly": (curly, None),
    "manbun": (man_bun, man_bun_back),
    "mane": (mane, mane_back),
}


def pinned_flowers(L):
    """A few blossoms behind the near ear."""
    leaves(L, [(66, -6, a, 22) for a in (150, 200, 20, -20)])
    for x, y, k, colour in ((70, -22, .75, "#fbeee6"), (62, 0, .9, "#f3c9c6"), (74, 16, .6, "#fbeee6")):
        L.use(rose(L, colour), x, y, k, x * 3)


def pinned_pearls(L):
    for i, (x, y) in enumerate(sample([(18, -97), (50, -88), (74, -60), (80, -26)], 9)):
        pearl(L, x + (i % 2) * 6, y + (i % 3) * 4, 3 + i % 3 * .7)


PINS = {"flowers": pinned_flowers, "pearls": pinned_pearls}


@maker("hair", fitted=False)
def make_hair(_, style, color, pins=None):
    planes = {}
    for plane, draw in zip(("over", "back"), HAIR[style]):
        if draw:
            layer = planes[plane] = Layer()
            layer.open(HEAD_AT)
            draw(layer, hair_tones(color))
            if pins and plane == "over":
                PINS[pins](layer)
            layer.close()
    return planes
