"""Hair that is pinned up, tied or braided."""
import math
import random

from draw.locks import MIDDLE, PARTED, STEPS, behind, coils, strand, tress, tresses
from kit.colour import mix
from kit.curves import dist, lerp, mid, place, sample, shape, spline, taper

HAIRLINE = [(-56, 4), (-54, -14), (-46, -34), (-25, -52), (0, -58), (29, -54), (47, -41.5), (56, -21), (58.5, 2)]
CONTOUR = [(-58, 4), (-67, -22), (-63, -60), (-35, -92), (4, -101), (43, -92), (69, -60), (72, -22), (62, 0)]


def wisps(L, c):
    """Loose curled strands at both temples."""
    for x, way in ((-55, -1), (57, 1)):
        strand(L, [(x - 3 * way, -26), (x + 2 * way, 10), (x + way, 50), (x - 2 * way, 92)], c, 3.6, 4.5, 2.1,
               way)
        strand(L, [(x - way, -20), (x + 6 * way, 14), (x + 7 * way, 44), (x + 6 * way, 72)], c, 1.4, 4, 1.7,
               2)


def swept(L, c, seed=4):
    """Hair combed from the side parting over the ears to the back."""
    wisps(L, c)
    tresses(L, PARTED["right"] + [(61, 6), (62, 30)],
            [(15, -100), (44, -92), (69, -64), (76, -24), (76, 12), (64, 40)],
            c, 4, seed, wave=1.5, turns=1.2, tip=.8, loose=3)
    tresses(L, PARTED["left"] + [(-55, 0), (-55, 22)],
            [(20, -99), (-16, -102), (-53, -82), (-71, -42), (-69, 2), (-57, 32)],
            c, 5, seed + 2, wave=2.5, turns=1.2, tip=.8, loose=4)


def middle_parted(L, c):
    """Hair combed from the middle parting to behind the ears."""
    tresses(L, MIDDLE["right"] + [(62, 36)], [(-4, -102), (40, -94), (70, -64), (80, -20), (72, 44)], c, 4, 4,
            tip=.9,
            loose=3)
    tresses(L, MIDDLE["left"] + [(-56, 34)], [(-2, -102), (-39, -94), (-66, -62), (-75, -18), (-66, 42)], c,
            4,
            7,
            tip=.9, loose=3)


def upsweep(L, c, height=0, wide=0, n=13):
    """Hair combed from the whole hairline up to the crown."""
    rnd = random.Random(6)
    outer = [(x * (1 + wide / 80 * (y < -20)), y - height * max(0, (-y - 10) / 100)) for x, y in CONTOUR]
    fine, roots = sample(outer, 101), sample(HAIRLINE, 101)
    L.fill(shape(fine + roots[::-1]), c["dark"])

    def path(u):
        """From the root at u (0 left ear, 1 right ear) over the contour to the top."""
        def at(k):
            return fine[round(100 * lerp(u, .5, k))]

        (x, y), (rx, ry), aside = at(0), roots[round(100 * u)], abs(u - .5) * 2
        reach = lerp(.5, 1, aside**2)
        return [(rx, ry), (lerp(rx, x, reach), lerp(ry, y, reach)), *[at(.5)] * (aside > .4), at(.97)]

    for i in sorted(range(n), key=lambda i: -abs(i - n / 2 + .5)):
        tress(L, sample(path(max(0, (i - .3) / n)), STEPS), sample(path(min(1, (i + 1.3) / n)), STEPS), c,
              rnd, tip=1.2)
    L.soft(spline(HAIRLINE), c["dark"], 2.4, 1, .7)
    for tone, strength in ((c["dark"], .8), (c["base"], .6)):
        L.fill("".join(root_hair(roots[k], mid(fine[k], fine[50], .45), rnd) for k in range(6, 96)), tone, strength)


def root_hair(at, towards, rnd):
    """One hair where the combed hair begins: no two begin on one line, so that the skin fades into them."""
    reach = dist(at, towards)
    begin, bend, end = (mid(at, towards, k / reach) for k in (rnd.uniform(-5.5, 0), rnd.uniform(3, 6), rnd.uniform(9, 17)))
    return taper([begin, bend, end], rnd.uniform(.7, 1.6), .6)


def knot(L, c, x, y, r, seed=40):
    """A bun of locks that are wound over each other."""
    L.dot(x, y, r * .92, c["dark"])
    for i, (turn, size) in enumerate(((200, 1), (75, 1), (-35, 1.04), (150, .72), (-10, .6))):
        inner, outer = (place(guide, x, y, turn, r * size) for guide in (
            [(-.8, .5), (-.45, -.1), (.1, -.3), (.6, -.05), (.8, .45)],
            [(-.9, .45), (-.8, -.6), (.05, -1.02), (.85, -.55), (.9, .4)]))
        tresses(L, inner, outer, c, 2, seed + i, tip=.8)


def plait(L, c, line, n, size, end=0, seed=60):
    """A braid along a line: two rows of crossing lobes that shrink by `end` towards its tip."""
    pts = sample(line, n + 1)
    for i, ((x, y), (nx, ny)) in reversed(list(enumerate(zip(pts, pts[1:])))):
        k, turn = size - end * i / n, math.degrees(math.atan2(ny - y, nx - x)) - 90
        for way in (1, -1):
            tresses(L, place([(.3, -1.2), (.05, -.2), (-.35, .9)], x, y + way * k * .22, turn, k, way),
                    place([(.75, -1.1), (1.05, 0), (-.1, 1.15)], x, y + way * k * .22, turn, k, way),
                    c, 1, seed + 2 * i + way, tip=.8, over=.5)


def hanging_plait(L, c, line, *lobes):
    """A braid that is tied above its loose end."""
    x, y = line[-1]
    tresses(L, [(x - 4, y - 14), (x - 9, y + 16), (x - 3, y + 42)],
            [(x + 4, y - 14), (x + 10, y + 16), (x + 4, y + 44)],
            c, 2, 9, tip=.6)
    plait(L, c, line, *lobes)
    L.line(f"M{x - 5} {y - 6}q5 2 10 0", "#d9b26a", 4)


def chignon_back(L, c):
    """A low side bun."""
    knot(L, c, 56, 48, 33)


def braid(L, c):
    """A braid over the near shoulder."""
    hanging_plait(L, c, [(74, 22), (76, 62), (74, 100), (66, 150), (60, 200), (60, 248)], 14, 17, 7)
    tresses(L, [(54, -40), (59, 0), (62, 30), (72, 54)], [(68, -56), (83, -10), (90, 24), (80, 54)], c, 2, 5)
    swept(L, c, 14)


def two_braids(L, c):
    """Loose braids over both shoulders from a middle parting."""
    hanging_plait(L, c, [(69, 28), (78, 74), (82, 122), (76, 176), (72, 226)], 12, 15, 5)
    hanging_plait(L, c, [(-66, 26), (-74, 72), (-80, 118), (-77, 170), (-72, 214)], 12, 15, 5)
    middle_parted(L, c)


def braided_crown(L, c):
    """A braid laid around the head like a wreath, with its ends under the hair."""
    plait(L, c, [(-68, -22), (-74, -36), (-71, -56), (-58, -78), (-26, -101), (10, -108), (48, -99), (77, -70),
                 (85, -26), (74, 14)], 19, 15)
    swept(L, c, 21)


def top_knot_back(L, c):
    knot(L, c, 6, -118, 32)


def ballerina(L, c):
    upsweep(L, c)
    strand(L, [(-52, -26), (-58, 6), (-56, 44)], c, 1.6, 3, 1.4)


def beehive(L, c):
    """A sixties tower with a ribbon of its own hair."""
    upsweep(L, c, 44, 8)
    wisps(L, c)


def tail_back(L, c):
    """A high tail that falls behind the near shoulder, with a lock wound around its root."""
    tresses(L, [(8, -92), (36, -102), (62, -84), (74, -40), (72, 20), (66, 90), (74, 170)],
            [(-4, -98), (10, -128), (44, -145), (92, -126), (118, -60), (122, 20), (120, 100), (98, 190)],
            c, 6, 4, wave=7, turns=2, uneven=.15, loose=5)
    tresses(L, [(-9, -104), (-1, -114), (14, -114), (27, -98)], [(-10, -92), (2, -103), (13, -102), (20, -90)], c, 2, 3,
            tip=1.2)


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
        coils(L, c, seed, ring, at=(8, -116))


def puff(L, c):
    upsweep(L, dict(c, light=mix(c["base"], c["light"], .5)), 0, -2, 15)


def space_buns(L, c):
    """Two small buns and a middle parting, for brides who dance."""
    knot(L, c, 58, -96, 29)
    knot(L, c, -52, -96, 29, 70)
    middle_parted(L, c)
    wisps(L, c)


def roll(L, c, x, y, r, way, seed):
    """One victory roll: a wound tube of hair."""
    L.dot(x, y, r * .8, c["dark"])
    for k, turn in ((1, 0), (.72, 40), (.45, 90)):
        spiral = place([(-1, .25), (-.9, -.5), (-.2, -1), (.65, -.8), (1, 0), (.7, .6)], x, y, turn * way,
                       r * k, way)
        inner = place([(-.7, .3), (-.62, -.3), (-.1, -.62), (.42, -.5), (.6, 0), (.4, .4)], x, y, turn * way,
                      r * k, way)
        tresses(L, inner, spiral, c, 1, seed, over=.5, tip=1.2)


def victory(L, c):
    """Two rolls on top and brushed waves to the shoulders, as in the forties."""
    tresses(L, MIDDLE["right"] + [(62, 30), (56, 74), (58, 116)],
            [(-4, -98), (46, -95), (76, -66), (84, -18), (90, 34), (100, 84), (88, 132)],
            c, 5, 5, wave=7, turns=1.7, tip=.82, loose=3)
    tresses(L, MIDDLE["left"] + [(-56, 30), (-50, 70), (-52, 108)],
            [(-2, -98), (-36, -97), (-68, -70), (-79, -22), (-85, 32), (-94, 78), (-80, 122)],
            c, 5, 8, wave=7, turns=1.7, tip=.82, loose=3)
    roll(L, c, 38, -84, 31, 1, 3)
    roll(L, c, -30, -86, 31, -1, 5)
