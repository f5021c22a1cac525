"""Eyes and lips: their shapes, expressions and colours."""
from draw.face import EYES
from kit.bodies import HEAD_AT, MAN
from kit.colour import mix
from kit.curves import corner, moved, sample, shape, spline, strokes, taper
from kit.layer import paint
from kit.maker import maker

PLAIN_EYES, PLAIN_LIPS = ("#7a5a40", "#d9a488"), "#d4706c"
MAN_EYES = " translate(-.4 2.4) scale(.96 .82)"  # narrower and lower
IRIS = 9

# How many lashes grow on the outer part of a lid, and how long the last is.
LASHES = {"none": (0, 0), "soft": (6, 5.6), "doll": (8, 7.6), "fan": (10, 9.6)}
# How far the three points of the lower lid drop, from the outer one on; and how high the crease lies.
EYE_SHAPES = {
    "almond": ((0, 0, 0), 6),
    "round": ((1.5, 1.7, 1), 7.4),
    "cat": ((-1.5, -.7, .2), 5.2),
    "smiling": ((-1.2, -2, -1.4), 4.4),
}


def above(e, dy, dx):
    """The line of the upper lid, moved up by dy and outwards by dx."""
    return [(x + dx * e["way"] * k, y - dy * m) for (x, y), m, k in zip(e["lid"], (.7, 1, 1.05), (0, .3, 1))]


def shaped(e, form):
    return dict(e, low=[(x, y + drop) for (x, y), drop in zip(e["low"], EYE_SHAPES[form][0])])


def eye_shape(e):
    return shape([corner(e["inner"])] + e["lid"] + [corner(e["outer"])] + e["low"])


def lid_colour(L, e, colour, tip, op=.7):
    L.soft(shape([corner(e["inner"])] + above(e, 8, 2) +
                 [(tip[0] + e["way"], tip[1] - 3, 1), corner(e["outer"])] +
                 e["lid"][::-1]), colour, 0, 2, op)


def iris_of(L, e, colour, ring=None):
    """The iris under the shadow of the lid, with its lights."""
    x, y = e["iris"]
    L.open(inside=eye_shape(e))
    L.dot(x, y, IRIS, mix(colour, "#140b0a", .7))
    L.dot(x, y, IRIS - .8, L.rad(x + 1, y + 5, 11, (0, mix(colour, "#fff3d8", .5)), (.5, colour),
                                 (1, mix(colour, "#140b0a", .6))))
    if ring:
        L.dot(x, y, 5.2, ring, .75)
    L.dot(x, y, 4, "#140b0a")
    L.soft(spline([e["inner"], *e["lid"], e["outer"]]), "#3a1f22", 5.6, 1.3, .5)
    L.dot(x - 2.8, y - 1.6, 1.8, "#ffffff")
    L.dot(x + 3.2, y + 3.6, .8, "#ffffff", .7)
    L.close()


def sparkles(L, e, colour):
    """Fine glitter on the lid."""
    for row, lift in enumerate((4.6, 7.4)):
        for i, (x, y) in enumerate(sample(above(e, lift, 2), 7 - row)):
            L.dot(x, y + i % 2, .4 + (i + row) % 3 * .2, mix(colour, "#ffffff", .3 + i % 2 * .4), .95)


def liner(L, e, colour, wing, lashes, man=False):
    """The lash line with its wing and lashes."""
    way, inner, lid, outer = (e[k] for k in ("way", "inner", "lid", "outer"))
    reach = 1 if way > 0 else .7  # the far wing turns away
    tip = (outer[0] + way * (1 if man else (2.6 + 2.4 * wing) * reach),
           outer[1] - (0 if man else 1.4 + 2.2 * wing))
    L.fill(shape([corner(inner)] + above(e, 1.7 if man else 1.7 + .45 * wing, .8) +
                 [corner(tip), (outer[0] - .5 * way, outer[1] + .8)] + moved(lid[::-1], 0, .4)), colour)
    count, longest = (0, 0) if man else LASHES[lashes]
    for i, (x, y) in enumerate(sample([*lid, outer], count + 4)[4:] if count else ()):
        t = (i + 1) / count
        long = longest * (.6 + .4 * t)
        dx, dy = way * long * (.3 + .62 * t) * reach, -long * (.95 - .45 * t)
        L.fill(taper([(x - way, y), (x + dx * .62, y + dy * .4), (x + dx, y + dy)], 1, .4), colour)


def eyes(L, iris, shadow, man=False, lash="#2a1712", wing=1, lashes="soft", crease=None, glitter=None,
         under=None,
         form="almond"):
    """Iris, lid colour, liner and lashes. crease darkens the outer corner, under colours the lower lashes."""
    L.open(HEAD_AT + (MAN_EYES if man else ""))
    for e in (shaped(e, form) for e in EYES):
        way, inner, outer, low = (e[k] for k in ("way", "inner", "outer", "low"))
        tip = (outer[0] + 4 * way, outer[1] - 4)
        lid_colour(L, e, shadow, tip, .3 if man else .7)
        if crease:
            L.soft(spline([*above(e, 7, 2)[1:], tip, outer]), crease, 4, 1.8, .65)
        if glitter:
            sparkles(L, e, glitter)
        if under:
            L.soft(spline(moved([outer, *low], 0, 1.2)), under, 2.6, .9, .75)
        L.fill(eye_shape(e), L.rad(*e["iris"], 18, (.45, "#fffaf7"), (1, "#e3c9c4")))
        iris_of(L, e, iris)
        L.soft(taper([outer, *moved(low, 0, .4), inner], 1.5, .25), lash, 0, .35, .4 if man else .62)
        L.fill(taper([(inner[0] + way, inner[1] - 5), *above(e, EYE_SHAPES[form][1], 1.5), tip], .9), lash,
               .38)
        liner(L, e, lash, wing, lashes, man)
    L.close()


# half: half the width; lift: how far the corners rise; upper, lower: how full the lips are; gap: how far they
# part over the teeth
MOUTHS = {
    "rest": dict(half=20.5, lift=3.6, upper=5.6, lower=9.4),
    "soft": dict(half=21.5, lift=4.2, upper=4.6, lower=8),
    "full": dict(half=21, lift=2.8, upper=7, lower=10.6),
    "pout": dict(half=17.5, lift=.9, upper=7, lower=10.4),
    "parted": dict(half=20.5, lift=2.6, upper=5.6, lower=8.6, gap=2.6),
    "smile": dict(half=23, lift=4, upper=4.4, lower=7, gap=5.6),
    "glad": dict(half=21, lift=5, upper=5.4, lower=8, gap=4.8),
    "laugh": dict(half=22.5, lift=3.4, upper=3.8, lower=6.6, gap=8.6),
    "tender": dict(half=23, lift=6, upper=4.6, lower=8),
}
MENS_MOUTHS = {
    "rest": dict(half=21.5, lift=2.6, upper=3.2, lower=6),
    "smile": dict(half=23, lift=3.6, upper=2.8, lower=5, gap=4.4),
}


def mouth_lines(y, half, lift, upper, lower, gap=0):
    """Four lines from corner to corner: top and foot of the upper lip, then those of the lower one."""
    def line(*heights):
        """Heights from the middle outwards; the far half is the shorter."""
        points = list(zip((0, .2, .58, 1), (*heights, -lift)))
        return ([(-5.2 - u * half * .93, y + h + .3 * u) for u, h in points[:0:-1]] +
                [(-5.2 + u * half * 1.07, y + h - .3 * u) for u, h in points])

    seam = line(.7, 0, -lift * .2)
    return (line(1.5 - upper, -upper, -upper * .55 - lift * .35), seam,
            line(gap + .7, gap + .4, gap * .68 - lift * .2) if gap else seam,
            line(gap + lower, gap + lower * .96, (gap + lower) * .68 - lift * .2))


def enclosed(one, other):
    """The shape between two lines with the same ends."""
    return shape([corner(one[0])] + one[1:-1] + [corner(one[-1])] + other[-2:0:-1])


def paleness(c):
    """How chalky a lipstick would look on dark skin, from 0 to 1: the warm tone of the lips shows through such a
    colour."""
    tones = [int(c[i:i + 2], 16) for i in (1, 3, 5)]
    return min(1, max(0, min(tones) / max(tones) - .5) / .1)


def lips(L, c, man=False, mouth="rest", gloss=.8, heart=None):
    """Lips in one colour. gloss: how strongly they shine; heart: a lighter colour in their middle."""
    m = (MENS_MOUTHS if man else MOUTHS)[mouth]
    top, seam, inside, foot = mouth_lines((57.5 if man else 52.5) - m.get("gap", 0) * .3, **m)
    dark, line, (x, y), low = mix(c, "#7c1030", .3), mix(c, "#2a0512", .66), inside[3], foot[3][1]
    L.open(HEAD_AT)
    thin = 1 - .5 * paleness(c)
    L.soft(enclosed(top, foot), mix("#b04a40", c, thin), 0, .45, .5 if man else .6)
    L.fill(enclosed(top, seam), L.lin(0, top[2][1], 0, seam[3][1], (0, c, .6), (1, dark)), (.6 if man else .85) * thin)
    L.fill(enclosed(inside, foot),
           L.rad(x - 1, (y + low) / 2, m["half"], (0, heart or mix(c, "#ffd9cf", .24)),
                                         (.55, c), (1, dark)), (.45 if man else .78) * thin)
    if "gap" in m:
        teeth = enclosed(seam, inside)
        L.fill(teeth, L.rad(x, y, m["half"], (.55, "#fffaf6"), (.8, "#d9b8b2"), (1, line)))
        L.line(teeth, line, .7, .7)
        dimples = [[(px - way * 2, py - 7), (px + way * 2.6, py - 1), (px + way * 1.4, py + 6)]
                   for (px, py), way in ((seam[0], -1), (seam[-1], 1))]
        L.soft("".join(taper(d, 2) for d in dimples), "#7a3426", 0, 1.2, .05 * m["gap"])
    else:
        L.fill(taper(sample(seam, 13), 1.5), line, .9)
        L.line(spline(seam), line, .6, .7)
    L.soft(strokes([(px, py), (px + way * 1.2, py - 1)] for (px, py), way in ((seam[0], -1), (seam[-1], 1))),
           line,
           1.8, .7, .5)
    middle = y + (low - y) * .42
    L.soft(taper([(x - 8, middle - .6), (x - 2, middle + .4), (x + 5, middle - .2)], 2.4),
           mix(c, "#ffffff", .72), 0,
           .7, .25 if man else gloss)
    L.close()


def with_plain_lips(over, man=False):
    """Shows painted eyes in a whole face on the thumbnail."""
    return {"beneath": paint((lips, PLAIN_LIPS, man)), "over": over}


@maker("eyes", fitted=False)
def make_eyes(g, iris, shadow, **paints):
    return with_plain_lips(paint((lambda L: eyes(L, iris, shadow, g is MAN, **paints), )), g is MAN)


@maker("lips", fitted=False)
def make_lips(g, color, **shape_and_shine):
    return {"over": paint((lambda L: lips(L, color, g is MAN, **shape_and_shine), ))}
