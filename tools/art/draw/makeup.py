"""Eyes and lips, and the paint on them."""
from draw.face import EYES
from kit.bodies import HEAD_AT, MAN
from kit.colour import mix
from kit.curves import corner, place, shape, spline
from kit.layer import paint
from kit.maker import maker


def eyes(L, iris, shadow, man=False, lash="#2a1712"):
    """Iris, lid colour, liner and lashes."""
    L.open(HEAD_AT + (" translate(-.6 3.5) scale(.9 .76)" if man else ""))
    for e in EYES:
        way, inner, lid, outer, low = (e[k] for k in ("way", "inner", "lid", "outer", "low"))

        def above(dy, dx):
            return [(x + dx * way * k, y - dy * m) for (x, y), m, k in zip(lid, (.7, 1, 1.05), (0, .3, 1))]

        tip = (outer[0] + way, outer[1]) if man else (outer[0] + 6.5 * way, outer[1] - 6.5)
        L.soft(shape([corner(inner)] + above(9, 2) + [(tip[0] + 2 * way, tip[1] - 3, 1), corner(outer)] +
                     lid[::-1]), shadow, 0, 2.4, .75)
        d = shape([corner(inner)] + lid + [corner(outer)] + low)
        x, y = e["iris"]
        L.fill(d, "#fffaf7")
        L.open(inside=d)
        L.dot(x, y, 9.8, L.rad(x, y + 4, 12, (0, mix(iris, "#ffffff", .5)), (.5, iris),
                               (1, mix(iris, "#000000", .6))))
        L.dot(x, y, 4.4, "#140b0a")
        L.soft(spline([inner] + lid + [outer]), "#4a2a2a", 6.5, 1.5, .5)
        L.close()
        L.dot(x - 3.2, y - 3, 2.6, "#ffffff")
        L.dot(x + 3.6, y + 4, 1.2, "#ffffff", .8)
        liner = shape([corner(inner)] + above(1.8 if man else 3.1, .8) +
                      [corner(tip), (outer[0] - .5 * way, outer[1] + .9)] +
                      [(a, b + .5) for a, b in lid[::-1]])
        x, y = lid[2]
        for bx, by, tx, ty in () if man else ((4, 0, 12, -7.5), (0, -2, 6.5, -10), (-5, -3, -.5, -10.5)):
            mx, my = (bx + tx) / 2 + 1.6, (by + ty) / 2 + 1.8
            liner += shape(place([(bx - 1.1, by, 1), (mx - .5, my - .5), (tx, ty, 1), (mx + .5, my + .5),
                                  (bx + 1.1, by + 1, 1)], x, y, flip=way))
        L.fill(liner, lash)
        L.line(spline([outer] + low[:2]), lash, 1.1, .45)
        L.line(spline(above(8, 1.5)), lash, 1.1, .35)
    L.close()


def lips(L, c, man=False):
    dark, line = mix(c, "#3a0a18", .35), mix(c, "#2a0512", .62)
    full = [(-27, 52, 1), (-11, 49.8), (-6.8, 51.6), (-2, 49.6), (15.5, 51.2, 1), (10, 59.8), (2, 65.8),
            (-6, 67.2), (-14, 66), (-21.5, 60.4)]
    mouth = [(-28.5, 51), (-27, 52.4), (-15, 57), (-6.5, 57.2), (2, 57), (15.5, 51.6), (17, 50)]
    if man:
        full = [(-25, 58, 1), (-11, 57.4), (-6, 58.6), (-1, 57.2), (15, 57, 1), (9, 63), (2, 67), (-5, 67.8),
                (-13, 67), (-20, 63.2)]
        mouth = [(-27.5, 57), (-25, 58.4), (-15, 61.6), (-5, 62), (5, 61.4), (15, 57.4), (17, 55.6)]
    L.open(HEAD_AT)
    L.fill(shape(full), L.lin(0, 49, 0, 67, (0, dark), (.42, mix(c, dark, .4)), (.5, c),
                              (1, mix(c, dark, .15))))
    L.soft(spline([(-13, 62 + 2 * man), (-7, 63 + 2 * man), (-1, 61.8 + 2 * man)]), mix(c, "#ffffff", .55), 3,
           .9, .3 if man else .85)
    L.line(spline(mouth), line, 1.4)
    L.close()


@maker("eyes")
def make_eyes(g, iris, shadow):
    return {"over": paint((eyes, iris, shadow, g is MAN))}


@maker("lips")
def make_lips(g, color):
    return {"over": paint((lips, color, g is MAN))}
