"""Loose hair, and the table of all hairstyles."""
from draw.face import HEAD
from draw.flowers import leaves, rose
from draw.locks import MIDDLE, PARTED, behind, coils, tresses
from draw.mens_hair import combed, crop, curly, man_bun, man_bun_back, mane, mane_back, quiff, short
from draw.trims import pearl
from draw.updos import (ballerina, beehive, braid, braided_crown, chignon_back, puff, puff_back, space_buns,
                        swept, tail, tail_back, top_knot_back, two_braids, victory)
from kit.bodies import HEAD_AT
from kit.colour import hair_tones
from kit.curves import sample, shape, strokes
from kit.layer import Layer, paint
from kit.maker import maker

# The outside of hair that is parted at the side, from the parting down to the ears.
CROWN = dict(right=[(17, -97), (46, -95), (72, -66), (81, -22)],
             left=[(20, -97), (-18, -104), (-58, -86), (-78, -42)])


def curtain(L, c, left, right, n, **locks):
    """Hair behind the neck, between two outer edges from the ears down."""
    left, right = [(0, -90), (-48, -82)] + left, [(8, -90), (52, -82)] + right
    L.fill(shape(left[:-1] + right[-2::-1]), c["deep"])
    tresses(L, left, right, behind(c), n, 3, over=.95, **locks)


def waves_back(L, c):
    curtain(L, c, [(-72, -30), (-80, 30), (-82, 90), (-88, 150), (-84, 200), (-60, 236)],
            [(72, -30), (78, 40), (86, 90), (92, 150), (92, 200), (60, 236)], 8, wave=6, turns=2.2, tip=.8,
            uneven=.08)


def waves(L, c):
    tresses(L, PARTED["right"] + [(60, 24), (60, 62), (54, 104), (60, 144), (54, 186), (58, 232)],
            CROWN["right"] + [(86, 30), (100, 76), (104, 124), (110, 170), (102, 214), (86, 256)],
            c, 5, 5, wave=9, turns=2.6, tip=.72, uneven=.16, loose=5)
    tresses(L, PARTED["left"] + [(-57, 4), (-58, 40), (-58, 76), (-52, 112), (-58, 160)],
            CROWN["left"] + [(-84, 4), (-88, 46), (-98, 90), (-96, 130), (-84, 184)],
            c, 5, 8, wave=8, turns=2.2, tip=.72, uneven=.16, loose=4)


def one_shoulder(L, c):
    """Film star waves: all brushed over the near shoulder."""
    tresses(L, [(-26, -64), (-40, -52), (-52, -30), (-56, 0), (-54, 24)],
            [(-26, -95), (-54, -84), (-70, -50), (-71, -4), (-58, 34)], c, 3, 8, wave=2, turns=1, tip=.85,
            loose=2)
    tresses(L, [(-28, -64), (8, -54), (42, -36), (57, -6), (60, 36), (50, 76), (54, 120), (48, 164),
                (54, 212)],
            [(-29, -95), (26, -106), (74, -74), (88, -20), (92, 36), (100, 84), (104, 132), (98, 180),
             (80, 232)],
            c, 5, 5, wave=10, turns=2.9, tip=.8, uneven=.08, loose=5)


def bob_back(L, c):
    curtain(L, c, [(-70, -30), (-76, 20), (-74, 60), (-58, 84), (-40, 92)],
            [(72, -30), (78, 20), (78, 60), (62, 86), (44, 94)], 9, tip=.93)


def bob(L, c):
    tresses(L, PARTED["right"] + [(61, 24), (56, 56), (38, 88)],
            CROWN["right"] + [(88, 26), (86, 70), (54, 102)],
            c, 5, 5, wave=1.5, turns=1, tip=.82, over=.85, loose=4)
    tresses(L, PARTED["left"] + [(-57, 4), (-55, 42), (-36, 82)],
            CROWN["left"] + [(-87, 8), (-86, 60), (-52, 98)],
            c, 5, 8, wave=1.5, turns=1, tip=.82, over=.85, loose=4)


def finger_waves(L, c):
    """A short bob pressed into waves, as in the twenties."""
    tresses(L, [(21, -68), (37, -60), (52, -42), (58, -18), (58, 10), (52, 34), (48, 60)],
            [(24, -95), (52, -91), (73, -64), (81, -24), (84, 14), (82, 50), (58, 82)],
            c, 4, 5, wave=6, turns=2.4, tip=.88, over=.85)
    tresses(L, [(23, -68), (2, -52), (-26, -42), (-46, -26), (-54, 4), (-50, 30), (-46, 56)],
            [(26, -95), (-16, -100), (-58, -84), (-77, -46), (-82, 2), (-80, 44), (-54, 78)],
            c, 4, 8, wave=6, turns=2.8, tip=.88, over=.85)


def sleek(L, c):
    """Straight hair from a middle parting to the waist."""
    for side, way in (("right", 1), ("left", -1)):
        near, far = ([(way * x + 5 * (way < 0), y) for x, y in guide] for guide in (
            ((61, 30), (55, 80), (52, 140), (54, 200), (50, 262)),
            ((42, -95), (72, -66), (82, -20), (86, 40), (88, 110), (95, 180), (84, 270))))
        tresses(L, MIDDLE[side] + near, [(-3 - way, -98)] + far, c, 5, 5 + way, wave=1.5, turns=1, tip=.8,
                uneven=.1,
                loose=4)


def sleek_back(L, c):
    curtain(L, c, [(-70, -30), (-76, 60), (-80, 150), (-76, 210), (-70, 246)],
            [(74, -30), (80, 60), (86, 150), (84, 210), (78, 250)], 8, wave=1, turns=1, tip=.9, uneven=.04)


def fringe(L, c):
    """Straight hair over the forehead."""
    top = [(-6, -99), (-40, -86), (-57, -56), (-58, -12)], [(12, -99), (42, -86), (60, -56), (61, -12)]
    tresses(L, *top, c, 10, 12, tip=.8, uneven=.1, over=1.1)


def french_bob(L, c):
    bob(L, c)
    fringe(L, c)


def sixties(L, c):
    """Long and straight with a heavy fringe."""
    sleek(L, c)
    fringe(L, c)


def pixie(L, c):
    """Very short, with a long fringe swept to one side."""
    tresses(L, [(32, -66), (46, -54), (55, -34), (57, -8), (56, 20)],
            [(34, -95), (60, -82), (73, -52), (73, -14), (62, 24)], c, 4, 5, wave=2, turns=1, uneven=.1,
            loose=3)
    tresses(L, [(35, -66), (14, -46), (-16, -32), (-44, -22), (-56, 18)],
            [(38, -95), (0, -108), (-46, -96), (-71, -54), (-62, 24)], c, 6, 8, wave=3, turns=1, uneven=.2,
            loose=5)


def half_up(L, c):
    """Waves with the front locks pinned back."""
    waves(L, c)
    tresses(L, [(13, -69), (34, -62), (54, -40), (76, -14)], CROWN["right"][:3] + [(82, -20)], c, 3, 31,
            tip=.85)
    tresses(L, [(15, -69), (-2, -58), (-34, -44), (-76, -18)], CROWN["left"][:3] + [(-82, -24)], c, 3, 33,
            tip=.85)


def curls_back(L, c):
    L.fill(
        shape([(-100, 10), (-96, -60), (-50, -112), (10, -122), (70, -106), (106, -50), (108, 20), (84, 62),
               (40, 78), (-40, 78), (-80, 60)]),
        behind(c)["dark"])
    coils(L, behind(c), 5, (40, 100, 100, 0, 360, 17), (30, 82, 82, 0, 360, 17))


def curls(L, c):
    L.fill(
        shape([(-58, 6), (-60, -30), (-40, -60), (0, -72), (38, -62), (60, -30), (62, 6), (84, 10), (92, -40),
               (60, -92), (4, -108), (-56, -94), (-88, -40), (-80, 10)]), c["dark"])
    coils(L, c, 9, (25, 88, 92, 165, 375, 16), (21, 70, 74, 168, 372, 14), (24, 62, 62, 186, 346, 8))


def cropped_curls(L, c):
    """Natural curls cut close to the head."""
    L.fill(
        shape([(-57, 8), (-56, -28), (-40, -56), (0, -66), (38, -58), (58, -28), (61, 8), (64, -6), (68, -50),
               (46, -86), (2, -98), (-44, -86), (-64, -50), (-60, -4)]), c["dark"])
    coils(L, c, 9, (32, 63, 86, 182, 358, 9), (28, 59, 70, 182, 358, 9), (24, 56, 55, 186, 354, 7))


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
    n = 8
    for side, down in (("right", [(88, 40), (94, 100), (98, 170), (94, ends)]),
                       ("left", [(-85, 30), (-90, 100), (-93, 160), (-86, ends - 20)])):
        out = CROWN[side] + down
        way = 1 if side == "right" else -1
        inner = PARTED[side] + [(way * 60, 30), (way * 56, 90), (way * 54, 160), (way * 52, ends - 8)]
        tresses(L, inner, out, c, n, 5, 0, 1, .985, .05, .6)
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
        L.line(strokes(marks), c["deep"], 1.3, .6)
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
    for i, (x, y) in enumerate(sample([(20, -93), (46, -86), (66, -60), (71, -26)], 9)):
        pearl(L, x + (i % 2) * 6, y + (i % 3) * 4, 3 + i % 3 * .7)


PINS = {"flowers": pinned_flowers, "pearls": pinned_pearls}


@maker("hair", fitted=False)
def make_hair(_, style, color, pins=None):
    front, back = (draw and paint((draw, hair_tones(color))) for draw in HAIR[style])
    planes = {"over": Layer()} | ({"back": Layer()} if back else {})
    for L in planes.values():
        L.open(HEAD_AT)
    over = planes["over"]
    over.open(inside=shape(HEAD))
    over.shadow(front, "#5a2426", 1, 3.5, 2.4, .42)
    over.close()
    over.add(front)
    if pins:
        PINS[pins](over)
    if back:
        planes["back"].add(back)
    for L in planes.values():
        L.close()
    return planes
