"""Make-up for all of the face, from a touch of blush to the masks of a timed level."""
import math
import random

from draw.face import EYES, HEAD
from draw.flowers import leaves, rose
from draw.makeup import (PLAIN_EYES, PLAIN_LIPS, above, eye_shape, eyes, iris_of, lid_colour, liner, lips,
                         sparkles, with_plain_lips)
from draw.trims import gem, pearl
from kit.bodies import HEAD_AT
from kit.colour import mix
from kit.curves import place, sample, shape, spline, strokes, taper
from kit.layer import Layer, paint
from kit.maker import maker


def on_head(draw, *args, on_skin=False):
    """A layer drawn in head units. What lies on the skin ends at the edge of the face."""
    L = Layer()
    L.open(HEAD_AT)
    if on_skin:
        L.open(inside=shape(HEAD))
    draw(L, *args)
    if on_skin:
        L.close()
    L.close()
    return L


def plain_face(L):
    eyes(L, *PLAIN_EYES, wing=0, lashes="none")
    lips(L, PLAIN_LIPS)


def on_plain_face(over):
    """Shows the paint on the thumbnail with plain eyes and lips."""
    return {"beneath": paint((plain_face, )), "over": over}


@maker("eyeliner", fitted=False)
def make_eyeliner(_, color, wing=1, double=False, under=False):

    def draw(L):
        for e in EYES:
            liner(L, e, color, wing, "none")
            if double:
                L.line(spline([*above(e, 9, 3), (e["outer"][0] + 9 * e["way"], e["outer"][1] - 11)]), color,
                       1.6)
            if under:
                L.line(spline([e["outer"]] + [(x, y + .6) for x, y in e["low"]] + [e["inner"]]), color, 1.8)

    return on_plain_face(on_head(draw))


@maker("eyelashes", fitted=False)
def make_eyelashes(_, lashes, color="#1d1110", gems=None):

    def draw(L):
        for e in EYES:
            liner(L, e, color, .2, lashes)
            lower = sample([e["outer"], *e["low"]], 11)[1:8]
            L.fill("".join(taper([(x, y), (x + (1.5 - k * .15) * e["way"], y + 3 - k * .25)], .95, .3)
                           for k, (x, y) in enumerate(lower)), color, .85)
            if gems:
                for x, y in above(e, 12, 5)[1:]:
                    gem(L, x, y, 1.8, gems)

    return on_plain_face(on_head(draw))


@maker("eyecolor", fitted=False)
def make_eyecolor(_, iris, ring=None):
    """Coloured lenses."""

    def draw(L):
        for e in EYES:
            iris_of(L, e, iris, ring)

    return on_plain_face(on_head(draw))


CHEEKS = {
    "apples": ([(-44, 32), (-37, 28)], [(28, 32), (40, 28)]),
    "lifted": ([(-50, 18), (-40, 28), (-32, 33)], [(50, 16), (38, 27), (26, 33)]),
    "sunkissed": ([(-44, 28), (-24, 26), (-6, 22), (18, 26), (44, 27)], ),
    "draped": ([(-52, -4), (-50, 14), (-38, 29)], [(54, -6), (50, 14), (34, 30)]),
}


@maker("blush", fitted=False)
def make_blush(_, color, place="apples", op=.5):

    def draw(L):
        L.soft(strokes(CHEEKS[place]), color, 15 if place != "sunkissed" else 12, 4.6, op)

    return on_plain_face(on_head(draw, on_skin=True))


@maker("contour", fitted=False)
def make_contour(_, color, op=.4, nose=True, jaw=True):

    def draw(L):
        L.soft(strokes([[(-53, 22), (-42, 38), (-32, 43)], [(55, 20), (40, 38), (26, 43)]]), color, 7, 3, op)
        if jaw:
            L.soft(strokes([[(-48, 52), (-34, 70), (-16, 80)], [(44, 54), (28, 70), (10, 79)]]), color, 6,
                   2.6, op)
        if nose:
            L.soft(strokes([[(-13, -8), (-12, 14), (-12, 28)], [(2, -10), (0, 12), (2, 28)]]), color, 2.6,
                   1.2, op)
        L.soft(strokes([[(-50, -34), (-36, -58)], [(54, -34), (38, -58)]]), color, 7, 4, op * .8)

    return on_plain_face(on_head(draw, on_skin=True))


# Where light meets a face: lines and their widths.
GLEAMS = [([(-52, 11), (-43, 20), (-31, 24)], 9), ([(53, 9), (43, 18), (29, 24)], 9),
          ([(-7, -4), (-7, 12), (-8, 28)], 6), ([(-11, 46), (-5, 45), (1, 46)], 4),
          ([(-49, -30), (-40, -34), (-30, -35)], 6), ([(28, -35), (38, -34), (48, -29)], 6)]


@maker("highlighter", fitted=False)
def make_highlighter(_, color, glitter=False):

    def draw(L):
        lit = "".join(taper(*gleam) for gleam in GLEAMS)
        L.soft(lit, color, 0, 3.4, .4)  # a sheen, no stripe: on dark skin it has to stay one, too
        L.soft(lit, color, 0, 1.4, .2)
        if glitter:
            rnd = random.Random(4)
            for x0, way in ((-42, -1), (42, 1)):
                for _ in range(16):
                    L.dot(x0 + rnd.uniform(-12, 10), 18 + rnd.uniform(-7, 9), rnd.uniform(.5, 1.3),
                          mix(color, "#ffffff", .6))

    return on_plain_face(on_head(draw, on_skin=True))


def star(r):
    return [(r * k * math.sin(a), -r * k * math.cos(a), 1) for i in range(10)
            for k, a in [(.45 if i % 2 else 1, math.pi * i / 5)]]


@maker("freckles", fitted=False)
def make_freckles(_, color, form="dots", amount=56):

    def draw(L):
        rnd = random.Random(7)
        for _ in range(amount):
            x = rnd.uniform(-44, 44)
            y = 24 - 7 * math.exp(-((x + 6) / 9)**2) + rnd.gauss(0, 6) + abs(x + 3) * .08
            r = rnd.uniform(.7, 1.5)
            if form == "dots":
                L.dot(x, y, r, color, rnd.uniform(.4, .75))
            else:
                L.fill(shape(place(star(r * 2.1), x, y, rnd.uniform(0, 70))), color, .95)

    return on_plain_face(on_head(draw))


def garland(L, colors, places):
    for i, (x, y, k) in enumerate(places):
        leaves(L, [(x, y, a + i * 30, 17 * k) for a in (20, 150, 260)])
        L.use(rose(L, colors[i % len(colors)]), x, y, k * .62, i * 40)


def blossoms(L, c):
    """Painted flowers from temple to cheek."""
    garland(L, [c, "#fff3ec", mix(c, "#ffffff", .4)], [(50, -24, .9), (54, -6, .6), (52, 12, .75),
                                                       (45, 27, .5), (-49, 20, .5), (-51, 6, .7),
                                                       (-48, -12, .5)])


def jewels(L, c):
    """Small stones under and beside the eyes."""
    for points in ([(10, 20), (20, 22), (30, 20), (40, 15), (48, 7), (53, -3)], [(-20, 20), (-28, 22),
                                                                                 (-36, 20), (-44, 14),
                                                                                 (-50, 6)]):
        for i, (x, y) in enumerate(points):
            gem(L, x, y, 2.1 + .35 * i, c)
    for i in range(5):
        gem(L, -3 + i * .4, -34 - i * 8, 2.6 - i * .3, c)


def mask(L, c):
    """A lace mask of the carnival."""
    d = shape([(-60, -14, 1), (-46, -32), (-22, -26), (-5, -16), (14, -26), (40, -33), (66, -20, 1), (57, 10),
               (40, 25), (18, 23), (3, 8), (-6, 4), (-14, 9), (-26, 24), (-44, 24), (-56, 8)])
    holes = "".join(eye_shape(e) for e in EYES)
    L.soft(d, "#2c1232", 0, 2.4, .35)
    L.fill(d, L.lin(-50, -30, 50, 30, (0, mix(c, "#ffffff", .3)), (.5, c), (1, mix(c, "#1b0d26", .4))))
    L.open(inside=d)
    for i, (x, y) in enumerate(sample([(-54, -8), (-30, -22), (-5, -10), (20, -22), (60, -12)], 11)):
        for k in range(6):
            L.line(shape(place([(0, 0), (2.6, 4), (0, 8), (-2.6, 4)], x, y, k * 60 + i * 9)), "#f6e3b4", .8,
                   .8)
    L.close()
    L.line(d, "#f0d08a", 2)
    L.line(holes, "#f0d08a", 1.4)
    for x, y in sample([(-60, -14), (-46, -32), (-22, -26), (-5, -16), (14, -26), (40, -33), (66, -20)], 15):
        pearl(L, x, y, 1.9)


def butterfly(L, c):
    """Wings around both eyes."""
    for way, x in ((1, 3), (-1, -13)):
        upper = shape(place([(0, -2, 1), (18, -34), (52, -46), (60, -22), (42, -6)], x, 0, flip=way))
        lower = shape(place([(0, 6, 1), (20, 16), (46, 12), (50, 30), (26, 38), (10, 24)], x, 0, flip=way))
        for wing in (upper, lower):
            L.fill(
                wing,
                L.rad(x, 0, 62, (0, mix(c, "#ffffff", .55), .85), (.6, c, .8),
                      (1, mix(c, "#2a1246", .5), .9)))
            L.line(wing, mix(c, "#1b0d26", .7), 1.4)
        L.line(
            strokes([
                place([(2, 0), (26, -22), (52, -36)], x, 0, flip=way),
                place([(2, 8), (22, 22), (40, 28)], x, 0, flip=way)
            ]), mix(c, "#1b0d26", .6), 1, .7)
        for px, py in place([(50, -38), (55, -28), (43, 20), (37, 30)], x, 0, flip=way):
            L.dot(px, py, 2, "#fff6e8")


FACES = {"blossoms": blossoms, "jewels": jewels, "mask": mask, "butterfly": butterfly}


@maker("face", fitted=False)
def make_face(_, paints, color, iris="#5a3418", shadow="#b98a84", lip="#c9586a", lashes="doll"):
    """A whole painted face with its own eyes and lips."""
    L = Layer()
    L.open(HEAD_AT)
    if paints in ("mask", "butterfly"):
        FACES[paints](L, color)
    L.close()
    eyes(L, iris, shadow, lashes=lashes, wing=1.4)
    lips(L, lip)
    if paints not in ("mask", "butterfly"):
        L.add(on_head(FACES[paints], color))
    return {"over": L}


@maker("wild_eyes", fitted=False)
def make_wild_eyes(_, iris, shadow, crease, glitter=None, **more):
    """Eyes for a timed level: paint far beyond the lid."""
    L = Layer()
    L.open(HEAD_AT)
    for e in EYES:
        way, outer = e["way"], e["outer"]
        sweep = shape([(e["inner"][0] - 3 * way, e["inner"][1], 1), *above(e, 15, 4),
                       (outer[0] + 17 * way, outer[1] - 18, 1), (outer[0] + 6 * way, outer[1] + 2),
                       *[(x, y + 5) for x, y in e["low"]]])
        L.fill(sweep, crease, .8)
        L.soft(sweep, shadow, 4, 1.8, .8)
        lid_colour(L, e, shadow, (outer[0] + 10 * way, outer[1] - 10), 1)
        if glitter:
            sparkles(L, e, glitter)
            for k in range(3):
                gem(L, outer[0] + (7 + 4 * k) * way, outer[1] - 5 - 6 * k, 2.4 - .4 * k, glitter)
    L.close()
    eyes(L, iris, shadow, wing=2, **more)
    return with_plain_lips(L)


@maker("bodyart", fitted=False)
def make_bodyart(_, kind, color):
    """Painted or inked lines on the skin of shoulders and neckline."""
    L = Layer()
    L.open("translate(402 330) scale(.82) translate(-402 -334)")
    BODY_ART[kind](L, color)
    L.close()
    return {"over": L}


def henna(L, c):
    """Fine vines from the shoulder to the neckline."""
    for way, x0, y0 in ((1, 330, 340), (-1, 474, 348)):
        stem = place([(0, 0), (20, 14), (34, 34), (58, 40)], x0, y0, flip=way)
        L.line(spline(stem), c, 1.7, .85)
        for i, (x, y) in enumerate(sample(stem, 9)):
            L.fill(shape(place([(0, 0, 1), (3, 5), (0, 11, 1), (-3, 5)], x, y, i * 47 * way + 120)), c, .75)
            L.dot(x + 5 * way, y - 7, 1.2, c, .8)
    for k in range(8):
        L.line(shape(place([(0, 3), (4, 9), (0, 15), (-4, 9)], 402, 388, k * 45)), c, 1.3, .85)
    for k in range(16):
        x, y = place([(0, 20)], 402, 388, k * 22.5)[0]
        L.dot(x, y, 1.3, c, .85)


def constellation(L, c):
    """Stars joined by fine lines, from collarbone to shoulder."""
    points = [(322, 352), (340, 374), (366, 366), (384, 386), (412, 374), (436, 388), (462, 366), (480, 376)]
    L.line("M" + "L".join(f"{x} {y}" for x, y in points), c, .9, .7)
    for i, (x, y) in enumerate(points):
        L.soft(f"M{x} {y}h.1", c, 13, 4, .35)
        L.fill(shape(place(star(5.4 - i % 3), x, y, i * 20)), c, .95)


def inked_roses(L, c):
    """A tattoo of roses on one shoulder."""
    leaves(L, [(474, 356, a, 24) for a in (20, 100, 200, 290)], mix(c, "#5f7c55", .6))
    for x, y, k in ((474, 356, .8), (458, 374, .6), (488, 378, .55)):
        L.use(rose(L, c), x, y, k, x)
    L.line(spline([(452, 380), (436, 396), (440, 412)]), mix(c, "#3a2030", .5), 1.4, .8)


def gold_leaf(L, c):
    """Flakes of gold on shoulders and neckline."""
    rnd = random.Random(6)
    for _ in range(120):
        x = rnd.uniform(312, 492)
        y = 338 + abs(x - 402) * -.1 + rnd.expovariate(.05)
        if y > 405:
            continue
        r = rnd.uniform(1.4, 4.6)
        flake = [(r * rnd.uniform(.6, 1.1) * math.cos(a), r * rnd.uniform(.6, 1.1) * math.sin(a), 1)
                 for a in (.2, 1.3, 2.6, 3.9, 5.1)]
        L.fill(shape(place(flake, x, y)), mix(c, "#ffffff", rnd.uniform(0, .6)), .9)


BODY_ART = {"henna": henna, "constellation": constellation, "roses": inked_roses, "goldleaf": gold_leaf}
