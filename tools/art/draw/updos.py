"""Hair that is pinned up, tied or braided."""
import math
import random

from draw.locks import PARTED, behind, coils, fringe_shadow, tress, tresses
from kit.colour import mix
from kit.curves import lerp, place, sample, shape, spline

HAIRLINE = [(-57, 8), (-54, -14), (-46, -34), (-25, -54), (4, -64), (33, -57), (52, -39), (58, -16), (61, 6)]
CONTOUR = [(-61, 8), (-71, -22), (-66, -62), (-36, -97), (4, -107), (45, -97), (74, -62), (77, -20), (65, 8)]


def swept(L, c, seed=4):
    """Hair combed from the side parting over the ears to the back, with a loose strand at the far temple."""
    temple = [(-56, 4), (-59, 33), (-57, 60), (-61, 86)]
    fringe_shadow(L)
    tresses(L, [(x - 3, y) for x, y in temple], [(x + 4, y) for x, y in temple],
            c,
            1,
            3,
            4.5,
            1.7,
            .45,
            over=.5)
    tresses(L,
            PARTED["right"][:2] + [(54, -46), (59, -16), (60, 8), (57, 30)], [(12, -100), (50, -98),
                                                                              (78, -66), (83, -24), (78, 14),
                                                                              (60, 42)],
            c,
            5,
            seed,
            tip=.8)
    tresses(L,
            PARTED["left"][:3] + [(-45, -26), (-53, 0), (-52, 20)], [(17, -100), (-22, -108), (-64, -88),
                                                                     (-78, -42), (-74, 2), (-57, 30)],
            c,
            5,
            seed + 2,
            tip=.8)


def upsweep(L, c, height=0, wide=0, n=13):
    """Hair combed from the whole hairline up to the crown."""
    rnd = random.Random(6)
    outer = [(x * (1 + wide / 80 * (y < -20)), y - height * max(0, (-y - 10) / 100)) for x, y in CONTOUR]
    fine, roots = sample(outer, 101), sample(HAIRLINE, 101)
    L.soft(spline([(x * .96, y + 5) for x, y in HAIRLINE[1:-1]]), "#5a2426", 7, 3, .25)
    L.fill(shape(fine + roots[::-1]), c["dark"])

    def path(u):
        """From the root at u (0 left ear, 1 right ear) over the contour to the top."""

        def at(k):
            return fine[round(100 * lerp(u, .5, k))]

        x, y = at(0)
        rx, ry = roots[round(100 * u)]
        inner = lerp(.55, 1, abs(u - .5) * 2)
        return [(rx, ry), (lerp(rx, x, inner), lerp(ry, y, inner)), at(.35), at(.7), at(.96)]

    for i in sorted(range(n), key=lambda i: -abs(i - n / 2 + .5)):
        tress(L, sample(path(max(0, (i - .3) / n)), 13), sample(path(min(1, (i + 1.3) / n)), 13), c, rnd, 0,
              1, 1.2)


def wisps(L, c):
    """Loose curled strands at both temples."""
    for x, way in ((-57, -1), (61, 1)):
        line = [(x, -4), (x + 5 * way, 28), (x - way, 58), (x + 5 * way, 88)]
        tresses(L, [(a - 2.5, b) for a, b in line], [(a + 3.5, b) for a, b in line],
                c,
                1,
                3,
                4.5,
                1.7,
                .4,
                over=.5)


def knot(L, c, x, y, r, seed=40):
    """A bun of wound locks."""
    L.dot(x, y, r * .9, c["dark"])
    for i in range(8):
        inner, outer = (place(p, x, y, i * 45 + 20, r / 27)
                        for p in ([(-10, 2), (-8, -7), (1, -10), (9, -6), (12, 3)],
                                  [(-26, 0), (-20, -20), (2, -27), (22, -18), (27, 2)]))
        tresses(L, inner, outer, c, 1, seed + i, over=.5)


def plait(L, c, line, n, size, end=0, seed=60):
    """A braid along a line: two rows of crossing lobes that shrink by `end` towards its tip."""
    pts = sample(line, n + 1)
    for i, ((x, y), (nx, ny)) in enumerate(zip(pts, pts[1:])):
        k, turn = size - end * i / n, math.degrees(math.atan2(ny - y, nx - x)) - 90
        for way in (1, -1):
            tresses(L,
                    place([(0, -1), (-.2, -.2), (0, .7)], x, y, turn, k, way),
                    place([(.4, -.95), (1.05, -.1), (.15, .95)], x, y, turn, k, way),
                    c,
                    1,
                    seed + i,
                    over=.5)


def chignon_back(L, c):
    """A low side bun."""
    knot(L, c, 56, 50, 27)


def braid(L, c):
    """A braid over the near shoulder."""
    swept(L, c, 14)
    plait(L, c, [(66, 34), (82, 62), (84, 100), (74, 150), (68, 200), (70, 248)], 14, 17, 7)
    tresses(L, [(62, 244), (60, 268), (66, 292)], [(78, 244), (82, 270), (74, 296)], c, 2, 9, tip=.6)


def two_braids(L, c):
    """Loose braids over both shoulders from a middle parting."""
    fringe_shadow(L)
    tresses(L, [(-2, -86), (30, -68), (52, -42), (61, -8), (62, 36)], [(-3, -101), (44, -98), (78, -66),
                                                                       (86, -20), (76, 44)],
            c,
            5,
            4,
            tip=.95)
    tresses(L, [(-2, -86), (-26, -70), (-46, -42), (-55, -8), (-56, 34)], [(-3, -101), (-42, -98), (-72, -64),
                                                                           (-80, -18), (-72, 42)],
            c,
            5,
            7,
            tip=.95)
    plait(L, c, [(70, 36), (80, 74), (84, 122), (76, 176), (72, 226)], 12, 15, 5)
    plait(L, c, [(-64, 34), (-74, 72), (-82, 118), (-78, 170), (-72, 214)], 12, 15, 5, seed=80)
    for x, y in ((71, 226), (-72, 214)):
        tresses(L, [(x - 8, y), (x - 11, y + 22), (x - 4, y + 44)], [(x + 8, y), (x + 10, y + 22),
                                                                     (x + 3, y + 46)],
                c,
                2,
                9,
                tip=.6)


def braided_crown(L, c):
    """A braid laid around the head like a wreath."""
    swept(L, c, 21)
    plait(L, c, [(-70, 8), (-77, -30), (-62, -72), (-26, -99), (10, -106), (48, -97), (76, -68), (84, -26),
                 (76, 12)], 21, 15)


def top_knot_back(L, c):
    knot(L, c, 8, -126, 34)


def ballerina(L, c):
    upsweep(L, c)


def beehive(L, c):
    """A sixties tower with a ribbon of its own hair."""
    upsweep(L, c, 46, 8)
    wisps(L, c)


def tail_back(L, c):
    """A high tail that falls behind the near shoulder."""
    c = behind(c)
    tresses(L, [(0, -112), (30, -140), (74, -120), (92, -60), (96, 20), (90, 90), (96, 160)], [(26, -104),
                                                                                               (52, -116),
                                                                                               (104, -128),
                                                                                               (138, -60),
                                                                                               (146, 20),
                                                                                               (140, 100),
                                                                                               (116, 172)], c,
            6, 4, 7, 2, .8, .08)


def tail(L, c):
    upsweep(L, c)
    wisps(L, c)


def puff_back(L, c):
    """A cloud of curls on the crown."""
    L.fill(
        shape([(-56, -96), (-62, -126), (-34, -154), (8, -160), (52, -152), (78, -124), (70, -94), (6, -90)]),
        behind(c)["dark"])
    for seed, ring in ((3, (26, 68, 32, 0, 350, 14)), (5, (17, 46, 22, 0, 340, 14)), (8, (8, 20, 10, 0, 310,
                                                                                          13))):
        coils(L, c, seed, ring, at=(8, -120))


def puff(L, c):
    upsweep(L, dict(c, light=mix(c["base"], c["light"], .5)), 0, -2, 15)


def space_buns(L, c):
    """Two small buns and a middle parting, for brides who dance."""
    fringe_shadow(L)
    tresses(L, [(-2, -86), (30, -68), (52, -42), (60, -8), (62, 30)], [(-3, -101), (44, -99), (78, -66),
                                                                       (84, -20), (70, 36)],
            c,
            5,
            4,
            tip=.9)
    tresses(L, [(-2, -86), (-26, -70), (-46, -42), (-54, -8), (-55, 28)], [(-3, -101), (-42, -99), (-72, -64),
                                                                           (-78, -18), (-64, 34)],
            c,
            5,
            7,
            tip=.9)
    knot(L, c, 62, -100, 27)
    knot(L, c, -54, -100, 27, 70)
    wisps(L, c)


def roll(L, c, x, y, r, way, seed):
    """One victory roll: a wound tube of hair."""
    for k, turn in ((1, 0), (.72, 40), (.45, 90)):
        spiral = place([(-1, .25), (-.9, -.5), (-.2, -1), (.65, -.8), (1, 0), (.7, .6)], x, y, turn * way,
                       r * k, way)
        inner = place([(-.7, .3), (-.62, -.3), (-.1, -.62), (.42, -.5), (.6, 0), (.4, .4)], x, y, turn * way,
                      r * k, way)
        tresses(L, inner, spiral, c, 1, seed, over=.5, tip=1.2)
    L.dot(x + 2 * way, y + 1, r * .2, c["deep"])


def victory(L, c):
    """Two rolls on top and brushed waves to the shoulders, as in the forties."""
    fringe_shadow(L)
    tresses(L, [(8, -84), (34, -70), (54, -44), (61, -10), (62, 30),
                (58, 74), (70, 116)], [(12, -98), (50, -98), (80, -66), (90, -18), (96, 34), (104, 84),
                                       (96, 132)], c, 5, 5, 7, 1.7, .95)
    tresses(L, [(4, -84), (-18, -70), (-44, -42), (-54, -8), (-56, 30), (-52, 70), (-62, 108)], [(2, -98),
                                                                                                 (-36, -99),
                                                                                                 (-70, -72),
                                                                                                 (-84, -22),
                                                                                                 (-90, 32),
                                                                                                 (-97, 78),
                                                                                                 (-86, 122)],
            c, 5, 8, 7, 1.7, .95)
    roll(L, c, 42, -98, 33, 1, 3)
    roll(L, c, -28, -100, 33, -1, 5)
