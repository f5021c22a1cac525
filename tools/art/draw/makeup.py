"""Eyes and lips: their shapes, expressions and colours."""
from draw.face import EYES
from kit.bodies import HEAD_AT, MAN
from kit.colour import mix
from kit.curves import corner, place, shape, spline, strokes
from kit.layer import paint
from kit.maker import maker

PLAIN_LIPS = "#cfa39b"
MAN_EYES = " translate(-.6 3.5) scale(.9 .76)"  # narrower and lower

# Lashes grow on the outer half of the lid: from (x, y) to (x, y), in head units from the lid's middle.
LASHES = {
    "none": (),
    "soft": ((4, 0, 12, -7.5), (0, -2, 6.5, -10), (-5, -3, -.5, -10.5)),
    "doll":
    ((5, 1, 15, -6), (3, -.5, 11, -10.5), (-1, -2.5, 5, -13), (-5.5, -3, -2, -13.5), (-10, -2, -9, -12)),
    "fan": ((6, 2, 18, -4), (4, 0, 15, -9), (1, -1.5, 9.5, -13), (-3, -3, 3, -15), (-7, -3, -4, -14.5),
            (-11, -1.5, -11, -12.5)),
}


def above(e, dy, dx):
    """The line of the upper lid, moved up by dy and outwards by dx."""
    return [(x + dx * e["way"] * k, y - dy * m) for (x, y), m, k in zip(e["lid"], (.7, 1, 1.05), (0, .3, 1))]


def eye_shape(e):
    return shape([corner(e["inner"])] + e["lid"] + [corner(e["outer"])] + e["low"])


def lid_colour(L, e, colour, tip, op=.75):
    outer = e["outer"]
    L.soft(
        shape([corner(e["inner"])] + above(e, 9, 2) +
              [(tip[0] + 2 * e["way"], tip[1] - 3, 1), corner(outer)] + e["lid"][::-1]), colour, 0, 2.4, op)


def iris_of(L, e, colour):
    x, y = e["iris"]
    L.dot(x, y, 9.8,
          L.rad(x, y + 4, 12, (0, mix(colour, "#ffffff", .5)), (.5, colour), (1, mix(colour, "#000000", .6))))
    L.dot(x, y, 4.4, "#140b0a")


def sparkles(L, e, colour):
    """Fine glitter on the lid."""
    lid = above(e, 5, 1)
    for i, (x, y) in enumerate(
        [*lid, *[(x + 5 * e["way"], y - 2) for x, y in lid], *[(x - 4 * e["way"], y - 4) for x, y in lid]]):
        L.dot(x, y, .9 + i % 3 * .35, mix(colour, "#ffffff", .3 + i % 2 * .4), .95)


def liner(e, wing, lashes, man):
    """The lash line with its wing and lashes, as one path."""
    way, inner, lid, outer = (e[k] for k in ("way", "inner", "lid", "outer"))
    tip = (outer[0] + way, outer[1]) if man else (outer[0] + (3 + 3.5 * wing) * way,
                                                  outer[1] - 3 - 3.5 * wing)
    d = shape([corner(inner)] + above(e, 1.8 if man else 2.4 + .7 * wing, .8) +
              [corner(tip), (outer[0] - .5 * way, outer[1] + .9)] + [(a, b + .5) for a, b in lid[::-1]])
    x, y = lid[2]
    for bx, by, tx, ty in () if man else LASHES[lashes]:
        mx, my = (bx + tx) / 2 + 1.6, (by + ty) / 2 + 1.8
        d += shape(
            place([(bx - 1.1, by, 1), (mx - .5, my - .5), (tx, ty, 1), (mx + .5, my + .5),
                   (bx + 1.1, by + 1, 1)],
                  x,
                  y,
                  flip=way))
    return d


def eyes(L,
         iris,
         shadow,
         man=False,
         lash="#2a1712",
         wing=1,
         lashes="soft",
         crease=None,
         glitter=None,
         under=None):
    """Iris, lid colour, liner and lashes. crease darkens the outer corner, under colours the lower lashes."""
    L.open(HEAD_AT + (MAN_EYES if man else ""))
    for e in EYES:
        way, inner, lid, outer, low = (e[k] for k in ("way", "inner", "lid", "outer", "low"))
        tip = (outer[0] + way, outer[1]) if man else (outer[0] + 6.5 * way, outer[1] - 6.5)
        lid_colour(L, e, shadow, tip)
        if crease:
            L.soft(spline([above(e, 8, 1)[1],
                           above(e, 8, 3)[2], (tip[0] + way, tip[1]), outer]), crease, 5, 2, .7)
        if glitter:
            sparkles(L, e, glitter)
        if under:
            L.soft(spline([(outer[0] + way, outer[1] + 1.5)] + [(x, y + 1.5) for x, y in low]), under, 3, .9,
                   .8)
        x, y = e["iris"]
        d = eye_shape(e)
        L.fill(d, "#fffaf7")
        L.open(inside=d)
        iris_of(L, e, iris)
        L.soft(spline([inner] + lid + [outer]), "#4a2a2a", 6.5, 1.5, .5)
        L.close()
        L.dot(x - 3.2, y - 3, 2.6, "#ffffff")
        L.dot(x + 3.6, y + 4, 1.2, "#ffffff", .8)
        L.fill(liner(e, wing, lashes, man), lash)
        L.line(spline([outer] + low[:2]), lash, 1.1, .45)
        L.line(spline(above(e, 8, 1.5)), lash, 1.1, .35)
    L.close()


# Outline of the closed mouth, the line between the lips and, on an open one, the teeth: from its left corner.
MOUTHS = {
    "rest":
    dict(full=[(-27, 52, 1), (-11, 49.8), (-6.8, 51.6), (-2, 49.6), (15.5, 51.2, 1), (10, 59.8), (2, 65.8),
               (-6, 67.2), (-14, 66), (-21.5, 60.4)],
         line=[(-28.5, 51), (-27, 52.4), (-15, 57), (-6.5, 57.2), (2, 57), (15.5, 51.6), (17, 50)]),
    "pout":
    dict(full=[(-23.5, 54.4, 1), (-11.5, 48), (-6.8, 50.4), (-2, 47.8), (12, 53.6, 1), (8.6, 61.6), (2, 67.6),
               (-6, 69.2), (-14, 67.8), (-19.6, 62)],
         line=[(-24.5, 54), (-23, 55), (-14, 57.8), (-6.5, 57), (1.6, 57.8), (12, 54), (13, 53)]),
    "smile":
    dict(full=[(-30.4, 48.4, 1), (-12, 48.2), (-6.8, 49.8), (-1.6, 48), (20, 47.8, 1), (13, 59), (4, 66),
               (-6, 68), (-16, 66.6), (-25.6, 59.4)],
         line=[(-30.8, 48), (-29.6, 49)],
         teeth=[(-28.4, 49.5, 1), (-16, 52.2), (-6.6, 53.2), (3, 52.4), (18, 49, 1), (10.5, 57.6), (3, 61.4),
                (-6, 62.6), (-15, 61.8), (-23.2, 57.4)]),
    "man":
    dict(full=[(-25, 58, 1), (-11, 57.4), (-6, 58.6), (-1, 57.2), (15, 57, 1), (9, 63), (2, 67), (-5, 67.8),
               (-13, 67), (-20, 63.2)],
         line=[(-27.5, 57), (-25, 58.4), (-15, 61.6), (-5, 62), (5, 61.4), (15, 57.4), (17, 55.6)]),
    "mansmile":
    dict(full=[(-30, 54.4, 1), (-12, 55.4), (-6, 56.6), (0, 55.2), (20, 53, 1), (12, 63), (3, 68.4),
               (-5, 69.4), (-14, 68.4), (-23, 63)],
         line=[(-32.5, 52.6), (-30, 54.6)],
         teeth=[(-28, 55.2, 1), (-15, 58.2), (-5, 58.8), (5, 57.8), (18, 53.9, 1), (10, 61.2), (2, 64.4),
                (-5, 65), (-14, 64.2), (-21.4, 61)]),
}


def lips(L, c, man=False, mouth="rest", gloss=.85, heart=None):
    """Lips in one colour. gloss: how strongly they shine; heart: a lighter colour in their middle."""
    m = MOUTHS[("man" if mouth == "rest" else "mansmile") if man else mouth]
    dark, line, full, low = mix(c, "#3a0a18", .35), mix(c, "#2a0512", .62), m["full"], 2 * man
    L.open(HEAD_AT)
    outline = shape(full)
    L.fill(outline, L.lin(0, 49, 0, 67, (0, dark), (.42, mix(c, dark, .4)), (.5, c), (1, mix(c, dark, .15))))
    if heart:
        L.open(inside=outline)
        L.soft(spline([(-10, 58), (-6, 60), (-2, 58)]), heart, 11, 3, .9)
        L.close()
    if "teeth" in m:
        teeth = shape(m["teeth"])
        L.fill(teeth, "#fffaf6")
        L.open(inside=teeth)
        upper = m["teeth"][:5]
        L.soft(spline([p[:2] for p in upper]), "#7a3a44", 2.6, 1, .5)
        L.soft(
            strokes([[(-29, 49 + 3 * low), (-24, 57 + 2 * low)], [(17.5, 48 + 3 * low), (11, 57 + 2 * low)]]),
            "#7a3a44", 4, 1.4, .55)
        L.line("M-11.6 52v10M-6.4 52v11M-1.2 52v10M4 52v9M-16.8 52v9", "#cbb3ae", .5, .5)
        L.close()
        L.line(teeth, line, .9, .8)
        L.soft(spline([(-12, 65.4 + .8 * low), (-6, 66 + .8 * low), (0, 65 + .8 * low)]),
               mix(c, "#ffffff", .6), 2, .7, gloss if not man else .3)
        L.soft(
            strokes([[(-34, 45 + 3 * low), (-32.6, 49.4 + 3 * low)],
                     [(22, 45 + 3 * low), (21, 49.4 + 3 * low)]]), line, 1.6, .7, .22)
    else:
        L.soft(spline([(-13, 62 + low), (-7, 63 + low), (-1, 61.8 + low)]), mix(c, "#ffffff", .55), 3, .9,
               .3 if man else gloss)
        L.line(spline(m["line"]), line, 1.4)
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
