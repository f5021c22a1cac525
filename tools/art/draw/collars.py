"""Collars and what lies around the neck and shoulders of a garment."""
import math
import random

from draw.fabrics import laid_on, net
from draw.flowers import leaves, rose
from draw.folds import fall
from draw.trims import bow, gem, pearl
from kit.bodies import fitted
from kit.colour import mix
from kit.curves import corner, lerp, sample, shape, spline, strokes


def flat(L, g, c, halves, crease=True):
    """Two flat collar halves with a soft shadow."""
    for pts in halves:
        d = shape(fitted(g, pts))
        L.cast(d)
        L.fill(d, L.lin(340, 300, 470, 380, (0, c["light"]), (1, c["base"])))
        L.line(d, c["line"], 1.2, .65)


def peter_pan(L, g, c):
    flat(L, g, c, ([(378, 292), (352, 303), (336, 322), (350, 350), (380, 352), (402, 330, 1), (390, 316)],
                   [(427, 294), (453, 306), (468, 326), (455, 353), (426, 354), (403, 331, 1), (415, 317)]))


def shirt(L, g, c):
    flat(L, g, c, ([(378, 276, 1), (372, 296), (366, 326), (384, 352, 1), (402, 324, 1), (388, 304)],
                   [(429, 277, 1), (435, 298), (441, 329), (422, 353, 1), (403, 325, 1), (417, 305)]))


def mandarin(L, g, c):
    flat(L, g, c, ([(377, 272, 1), (374, 296), (360, 308, 1), (384, 324), (401, 326, 1), (400, 296, 1),
                    (388, 290)], [(428, 273, 1), (432, 298), (446, 311, 1), (422, 325), (403, 326, 1),
                                  (404, 296, 1), (416, 291)]))


def ruff(L, g, c):
    """A pleated ruff of the Renaissance."""
    for r, tone in ((1, "shade"), (.82, "light")):
        around = []
        for i in range(45):
            a = math.pi * (1.08 + i / 44 * -1.16)
            k = (1 if i % 2 else .86) * r
            around.append((403 + 72 * k * math.cos(a), 290 + 42 * k * math.sin(a)))
        d = shape([(376, 280, 1)] + around[::-1][::-1] + [(430, 281, 1), (403, 296)])
        L.fill(d, c[tone])
        L.line(d, c["line"], 1.1, .55)
        L.line(strokes([(lerp(403, x, .5), lerp(286, y, .5)), (x, y)] for x, y in around[::2]), c["deep"],
               1.1, .5)


def pussy_bow(L, g, c):
    L.line(spline([(377, 296), (390, 316), (402, 322), (416, 317), (430, 298)]), c["line"], 11, .7)
    L.line(spline([(377, 296), (390, 316), (402, 322), (416, 317), (430, 298)]), c["base"], 9)
    bow(L, 402, 332, 25, c, 4.2)


def lapels(L, g, c):
    flat(L, g, c, ([(372, 292, 1), (346, 306), (336, 372, 1), (356, 378, 1), (352, 396), (402, 470, 1),
                    (384, 380)], [(434, 294, 1), (461, 310), (472, 374, 1), (450, 380, 1), (455, 398),
                                  (403, 470, 1), (421, 382)]))


def portrait(L, g, c):
    """A wide folded band around the shoulders."""
    d = shape(fitted(g, [(296, 350, 1), (318, 376), (360, 402), (402, 430, 1), (444, 404), (486, 382),
                         (508, 358, 1), (514, 396), (478, 432), (440, 452), (403, 476, 1), (366, 452),
                         (326, 430), (290, 392)]))
    L.soft(d, c["deep"], 0, 6, .35)
    L.fill(d, L.lin(290, 0, 510, 0, (0, c["light"]), (.5, c["base"]), (1, c["shade"])))
    L.open(inside=d)
    for k, tone in ((8, "shine"), (20, "deep"), (30, "shine")):
        L.soft(spline(fitted(g, [(292, 350 + k), (340, 394 + k), (402, 434 + k), (464, 398 + k),
                                 (512, 358 + k)])), c[tone], 5, 2.4, .6)
    L.close()
    L.line(d, c["line"], 1.2, .6)


def fur(L, g, c):
    """A soft stole collar."""
    rnd = random.Random(4)
    line = sample(fitted(g, [(300, 352), (326, 384), (362, 408), (402, 420), (444, 410), (480, 390),
                             (506, 360)]), 54)
    L.soft(spline(line), c["deep"], 58, 8, .35)
    for tone, w, reach in (("shade", 3, 34), ("base", 3, 31), ("light", 2.4, 27), ("shine", 1.6, 24)):
        hairs = []
        for x, y in line * 3:
            a, r = rnd.uniform(0, 2 * math.pi), reach * rnd.uniform(.5, 1)
            hairs.append([(x, y), (x + r * .6 * math.cos(a), y + r * .6 * math.sin(a)),
                          (x + r * math.cos(a + .4), y + r * math.sin(a + .4))])
        L.line(strokes(hairs), c[tone], w, .9)


def lace_yoke(L, g, c):
    """A rounded lace collar."""
    d = shape(fitted(g, [(378, 290, 1), (352, 304), (318, 326), (312, 366), (340, 392), (372, 388),
                         (402, 404), (434, 390), (468, 396), (492, 372), (488, 334), (454, 308),
                         (428, 292, 1), (403, 314)]))
    L.fill(d, c["base"], .6)
    L.open(inside=d)
    net(L, d, c, .6)
    laid_on(L, d, lambda u, t: (lerp(312, 492, (u + 1) / 2), lerp(300, 400, t)), c, "lace", random.Random(2),
            .6)
    L.close()
    L.line(d, c["thread"], 2.4, .9)
    L.line(d, c["line"], .9, .6)


def pearl_net(L, g, c):
    """Strings of pearls from neck to shoulders."""
    for low in (340, 362, 386):
        for x, y in sample(fitted(g, [(352 - (low - 340) * .6, 306 + (low - 340) * .3), (378, low - 8),
                                      (402, low), (428, low - 7),
                                      (454 + (low - 340) * .6, 310 + (low - 340) * .3)]),
                           20 + (low - 340) // 5):
            pearl(L, x, y, 3.7)


def garland(L, g, c):
    """Roses and leaves along the shoulders."""
    line = sample(fitted(g, [(306, 372), (336, 400), (372, 410), (402, 424), (434, 411), (470, 402),
                             (498, 378)]), 13)
    leaves(L, [(x, y, a + i * 31, 24) for i, (x, y) in enumerate(line) for a in (30, 190)])
    for i, (x, y) in enumerate(line):
        L.use(rose(L, (c["base"], mix(c["base"], "#ffffff", .6))[i % 2]), x, y, (.85, .62, .74)[i % 3],
              i * 50)


def jewelled(L, g, c):
    """A broad collar of stones."""
    for row, (low, n) in enumerate(((334, 19), (350, 21), (368, 23))):
        for i, (x, y) in enumerate(sample(fitted(g, [(366 - row * 9, 300 + row * 5), (382, low - 8),
                                                     (402, low), (424, low - 7),
                                                     (441 + row * 9, 303 + row * 5)]), n)):
            gem(L, x, y, 4.7, c["light"] if (i + row) % 2 else c["base"])


def halter_band(L, g, c):
    line = fitted(g, [(346, 398), (362, 340), (379, 290)]), fitted(g, [(460, 400), (446, 344), (429, 292)])
    L.line(strokes(line), c["line"], 13, .7)
    L.line(strokes(line), c["base"], 11)
    L.line(strokes([(x - 2, y) for x, y in l] for l in line), c["shine"], 3, .7)


COLLARS = {"peterpan": peter_pan, "shirt": shirt, "mandarin": mandarin, "ruff": ruff, "bow": pussy_bow,
           "lapel": lapels, "portrait": portrait, "fur": fur, "lace": lace_yoke, "pearls": pearl_net,
           "garland": garland, "jewelled": jewelled, "halter": halter_band}
ON_ARMS = {"portrait", "fur", "garland"}  # those that go around the shoulders


def draw_cape(L, g, c, fabric="chiffon", half=200, long=1330):
    """A cape that falls behind the figure from both shoulders, half as wide at its hem as `half`."""
    sheer = fabric in ("chiffon", "tulle", "lace", "stars")
    x0, x1 = g["neckL"][-1][0] + 3, g["neckR"][-1][0] - 1  # behind the shoulders, so that nothing stands up beside them

    def at(u, t):
        reach = lerp((x1 - x0) / 2, half + g["room"], t**.85)
        return (x0 + x1) / 2 + u * reach, lerp(346 + 8 * u, long, t) + 24 * math.cos(u * 1.5) * t

    left, right = ([at(u, i / 8) for i in range(9)] for u in (-1, 1))
    hem = [(x, y + (7 if i % 2 else -5)) for i, (x, y) in enumerate(at(u / 8, 1) for u in range(-7, 8))]
    d = shape([corner(left[0])] + left[1:-1] + [corner(left[-1])] + hem + [corner(right[-1])] +
              right[1:-1][::-1] + [corner(right[0])])
    L.fill(d, L.lin(400 - half, 0, 420 + half, 0, (0, c["light"]), (.5, c["base"]), (1, c["shade"])), .62 if sheer else 1)
    L.open(inside=d)
    fall(L, at, c, [(-.93, .2), (-.82, 0), (-.66, .3), (-.5, .04), (-.2, 0), (.2, .1), (.46, 0), (.63, .24), (.74, .02),
                    (.9, .36)], .038, strength=.7 if sheer else 1)
    if fabric in ("lace", "sequin", "stars", "guipure"):
        laid_on(L, d, at, c, fabric, random.Random(3), 1.1)
    L.close()
    L.line(d, c["line"], 1.2, .5)
