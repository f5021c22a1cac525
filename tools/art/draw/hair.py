"""Hair: locks between guide curves."""
import math
import random

from kit.bodies import HEAD_AT
from kit.colour import hair_tones, mix
from kit.curves import between, corner, dist, lerp, mid, place, sample, shape, spline, strokes
from kit.layer import Layer
from kit.maker import maker

# Guides run from root to tip in head units: the first lies near the face, the second outside.

PARTED = dict(right=[(14, -88), (36, -74), (53, -46), (60, -12)],
              left=[(14, -88), (2, -70), (-24, -50), (-46, -26)])


def tress(L, a, b, c, rnd, wave, turns, tip):
    """One lock between two guides: waves, a lit crown, single strands and, after `tip`, a pointed end."""
    left, right, m, phase = [], [], len(a), rnd.uniform(-.25, .25)
    for k in range(m):
        s = k / (m - 1)
        before, after = (mid(a[q], b[q]) for q in (max(k - 1, 0), min(k + 1, m - 1)))
        bend = wave * min(1, s * 1.6)**1.5 * math.sin(2 * math.pi * turns * s + phase) / dist(before, after)
        x, y = mid(a[k], b[k])
        x, y = x + (after[1] - before[1]) * bend, y - (after[0] - before[0]) * bend
        w = max(.04, 1 if s < tip else math.cos((s - tip) / (1 - tip) * math.pi / 2)**.8) / 2
        dx, dy = (b[k][0] - a[k][0]) * w, (b[k][1] - a[k][1]) * w
        left.append((x - dx, y - dy))
        right.append((x + dx, y + dy))
    d = shape([corner(left[0])] + left[1:] + right[1:][::-1] + [corner(right[0])])
    bands = int(turns * 2)
    stops = [(0, c["dark"]), (.1, c["base"]), (.23, c["light"]), (.36, c["base"])]
    stops += [(round(.36 + .6 * k / (bands + .2), 2), c["dark"] if k % 2 else mix(c["base"], c["light"], .7))
              for k in range(1, bands + 1)] + [(1, c["dark"])]
    L.fill(d, L.lin(*mid(left[0], right[0]), *mid(left[-1], right[-1]), *stops))
    strands = {"deep": [], "dark": [], "light": [], "shine": []}
    for i in range(5):
        line = between(left, right, (i + rnd.uniform(.15, .85)) / 5)
        strands[rnd.choice(list(strands))].append(line[rnd.randint(0, 2):m - rnd.randint(1, 3)])
    for tone, lines in strands.items():
        if lines:
            L.line(strokes(lines), c[tone], rnd.uniform(.8, 1.6), .42)
    L.line(d, c["deep"], .9, .55)


def tresses(L, a, b, c, n, seed, wave=0, turns=0, tip=.72, uneven=0, over=.75):
    """n overlapping locks between the guides, the outer ones first."""
    rnd = random.Random(seed)
    a, b = sample(a, 13), sample(b, 13)
    for i in reversed(range(n)):
        t, h = (i + .5) / n, over / n
        k = round(13 * rnd.uniform(1 - uneven, 1))
        tress(L, between(a, b, max(0, t - h))[:k], between(a, b, min(1, t + h))[:k], c, rnd, wave, turns, tip)


def behind(c):
    """Darker tones for the hair at the back of the head."""
    return dict(c, base=mix(c["base"], c["dark"], .6), light=c["base"], shine=c["light"])


def fringe_shadow(L):
    """The soft shadow that parted hair throws on the face."""
    L.soft(strokes([[(12, -84), (0, -66), (-23, -45), (-44, -20), (-53, 8)],
                    [(16, -84), (36, -70), (51, -44), (57, -10)]]),
           "#5a2426", 9, 3.5, .3)


def swept(L, c, seed=4):
    """Hair combed from the side parting over the ears to the back, with a loose strand at the far temple."""
    temple = [(-56, 4), (-59, 33), (-57, 60), (-61, 86)]
    fringe_shadow(L)
    tresses(L, [(x - 3, y) for x, y in temple], [(x + 4, y) for x, y in temple], c, 1, 3, 4.5, 1.7, .45,
            over=.5)
    tresses(L, PARTED["right"][:2] + [(54, -46), (59, -16), (60, 8), (57, 30)],
            [(12, -100), (50, -98), (78, -66), (83, -24), (78, 14), (60, 42)], c, 5, seed, tip=.8)
    tresses(L, PARTED["left"][:3] + [(-45, -26), (-53, 0), (-52, 20)],
            [(17, -100), (-22, -108), (-64, -88), (-78, -42), (-74, 2), (-57, 30)], c, 5, seed + 2, tip=.8)


def waves_back(L, c):
    tresses(L, [(0, -90), (-52, -84), (-80, -30), (-88, 30), (-84, 90), (-88, 150), (-84, 200), (-60, 236)],
            [(8, -90), (56, -84), (78, -30), (82, 40), (88, 90), (92, 150), (92, 200), (60, 236)], behind(c),
            6, 3, 6, 2.2, .8, .08, .95)


def waves(L, c):
    fringe_shadow(L)
    tresses(L, PARTED["right"] + [(60, 24), (64, 62), (62, 104), (70, 144), (66, 186), (72, 226)],
            [(12, -99), (48, -98), (80, -68), (92, -20), (92, 30), (108, 76), (112, 124), (122, 170),
             (112, 214), (94, 250)], c, 5, 5, 10, 2.4, .86, .06)
    tresses(L, PARTED["left"] + [(-57, 4), (-58, 40), (-66, 76), (-62, 112), (-70, 146)],
            [(17, -99), (-22, -107), (-66, -90), (-90, -44), (-94, 4), (-92, 46), (-104, 90), (-102, 130),
             (-88, 168)], c, 5, 8, 8, 1.8, .86, .06)


def bob_back(L, c):
    tresses(L, [(0, -90), (-52, -84), (-76, -30), (-80, 20), (-76, 64), (-48, 96)],
            [(8, -90), (56, -84), (78, -30), (80, 20), (78, 64), (52, 96)], behind(c), 6, 3, tip=2)


def bob(L, c):
    fringe_shadow(L)
    tresses(L, PARTED["right"] + [(61, 24), (62, 56), (54, 82)],
            [(12, -100), (50, -99), (82, -68), (93, -20), (96, 30), (94, 72), (64, 104)], c, 5, 5, 3, 1, 2,
            over=.8)
    tresses(L, PARTED["left"] + [(-57, 4), (-58, 40), (-50, 74)],
            [(17, -100), (-22, -109), (-68, -91), (-92, -44), (-96, 8), (-93, 56), (-62, 96)], c, 5, 8, 3, 1,
            2, over=.8)


def chignon_back(L, c):
    """A low side bun of wound locks."""
    c = behind(c)
    L.dot(56, 50, 23, c["dark"])
    for i in range(7):
        inner, outer = (place(p, 56, 50, i * 51 + 20) for p in (
            [(-10, 2), (-8, -7), (1, -10), (9, -6), (12, 3)],
            [(-26, 0), (-20, -20), (2, -27), (22, -18), (27, 2)]))
        tresses(L, inner, outer, c, 1, 40 + i, over=.5)


def braid(L, c):
    """A braid over the near shoulder: two rows of crossing lobes."""
    swept(L, c, 14)
    for i, (x, y) in enumerate(sample([(66, 34), (82, 62), (84, 100), (74, 150), (68, 200), (70, 248)],
                                      15)[:-1]):
        k = 17 - .5 * i
        for way in (1, -1):
            tresses(L, place([(0, -1), (-.2, -.2), (0, .7)], x, y, 0, k, way),
                    place([(.4, -.95), (1.05, -.1), (.15, .95)], x, y, 0, k, way), c, 1, 60 + i, over=.5)
    tresses(L, [(62, 244), (60, 268), (66, 292)], [(78, 244), (82, 270), (74, 296)], c, 2, 9, tip=.6)


def coils(L, c, seed, *rings):
    """Tight curls on arcs around the head: (how many, radius x, radius y, from angle, to angle, size)."""
    rnd = random.Random(seed)
    for n, rx, ry, start, end, r in rings:
        for i in range(n):
            turn = math.radians(lerp(start, end, i / (n - 1)))
            x, y = 3 + rx * math.cos(turn) + rnd.uniform(-3, 3), -10 + ry * math.sin(turn) + rnd.uniform(-3,
                                                                                                         3)
            ball = [(-1, 0), (-.6, -.8), (.2, -1), (1, -.3), (.8, .7), (-.2, 1)]
            spiral = [(math.cos(t * 1.1) * (.85 - t * .11), math.sin(t * 1.1) * (.85 - t * .11))
                      for t in range(7)]
            ball, spiral = (place(p, x, y, rnd.uniform(0, 360), r) for p in (ball, spiral))
            L.fill(shape(ball), c["base"] if rnd.random() < .5 else mix(c["base"], c["dark"], .5))
            L.line(shape(ball), c["deep"], 1, .6)
            L.line(spline(spiral), c["light"] if x + y < 0 else mix(c["base"], c["light"], .4), 1.8, .7)


def curls_back(L, c):
    L.fill(shape([(-100, 10), (-96, -60), (-50, -112), (10, -122), (70, -106), (106, -50), (108, 20),
                  (90, 78), (50, 96), (-50, 96), (-88, 76)]), behind(c)["dark"])
    coils(L, behind(c), 5, (30, 106, 106, 130, 410, 17), (24, 86, 88, 120, 420, 17))


def curls(L, c):
    L.fill(shape([(-58, 6), (-60, -30), (-40, -60), (0, -72), (38, -62), (60, -30), (62, 6), (84, 10),
                  (92, -40), (60, -92), (4, -108), (-56, -94), (-88, -40), (-80, 10)]), c["dark"])
    coils(L, c, 9, (25, 88, 92, 165, 375, 16), (21, 70, 74, 168, 372, 14))


def short(L, c):
    """Short sides and a brushed-back top with a side parting."""
    for x, way in ((-57, 1), (60, -1)):
        L.fill(shape(place([(-2, 8, 1), (2, 9, 1), (6, -8), (9, -34), (16, -58), (-2, -70), (-7, -40),
                            (-5, -8)], x, 0, flip=way)), mix(c["base"], c["dark"], .6))
    tresses(L, [(50, -50), (34, -60), (8, -60), (-22, -54), (-44, -40), (-54, -20)],
            [(52, -74), (40, -98), (4, -110), (-40, -102), (-66, -72), (-62, -26)], c, 6, 3, 2, 1, .9,
            over=.8)
    tresses(L, [(49, -52), (55, -42), (58, -22)], [(50, -82), (66, -62), (66, -22)], c, 3, 7, tip=.98)


HAIR = {"waves": (waves, waves_back), "chignon": (swept, chignon_back), "bob": (bob, bob_back),
        "braid": (braid, None), "curls": (curls, curls_back), "short": (short, None)}


@maker("hair")
def make_hair(_, style, color):
    planes = {}
    for plane, draw in zip(("over", "back"), HAIR[style]):
        if draw:
            layer = planes[plane] = Layer()
            layer.open(HEAD_AT)
            draw(layer, hair_tones(color))
            layer.close()
    return planes
