"""Something sweet on a small table beside the figure."""
import math
import random

from draw.flowers import leaves, rose
from draw.solid import ellipse, ground_shadow, solid
from draw.trims import pearl
from kit.colour import cloth, mix
from kit.curves import lerp, moved, num, shape, spline, strokes, taper
from kit.layer import Layer
from kit.maker import maker


def table(L, c):
    """A round table with a cloth to the floor; its top is at y=-330."""
    ground_shadow(L, -122, 128)
    d = solid(L, [(-104, -326, 1), (-112, -200), (-122, -6, 1), (-84, 4), (-42, -8), (0, 5), (42, -8),
                  (84, 4), (122, -6, 1), (112, -200), (104, -326, 1)], c)
    L.open(inside=d)
    folds = [[(x * .8, -322 + high), (x * .94, -160), (x, 6)] for x, high in ((-104, 0), (-66, 40), (-46, 0), (-8, 12), (16, 90),
                                                                                   (48, 0), (70, 30), (104, 0))]
    L.soft("".join(taper(fold, 20, .8) for fold in folds), c["deep"], 0, 4, .45)
    L.soft("".join(taper(moved(fold, -13, 0), 15, .8) for fold in folds), c["shine"], 0, 4, .8)
    L.close()
    solid(L, ellipse(0, -328, 106, 19, 24), dict(c, shade=c["base"]))


def stand(L, y, r):
    for w, tone in ((9, "#8a6a32"), (6, "#f0d08a")):
        L.line(f"M0 {y}v-26", tone, w)
    L.fill(shape(ellipse(0, y, r * .4, 6)), "#d9b567")
    L.fill(shape(ellipse(0, y - 26, r, 11)), "#f3dda4")
    L.line(shape(ellipse(0, y - 26, r, 11)), "#8a6a32", 1.4)


def tier(L, y, r, h, c):
    """One layer of a cake; y is its foot."""
    d = solid(L, [(-r, y, 1), (-r, y - h, 1), (0, y - h - r * .1), (r, y - h, 1), (r, y, 1),
                  (0, y + r * .13)], c)
    L.fill(shape(ellipse(0, y - h, r, r * .12, 20)), c["shine"])
    return d


def wedding_cake(L):
    """Four tiers with sugar roses."""
    c = cloth("#fbf1ea")
    stand(L, -330, 78)
    y = -358
    for r, h in ((68, 54), (52, 48), (37, 42), (23, 34)):
        tier(L, y, r, h, c)
        for k in range(13):
            a = math.pi * k / 12
            pearl(L, -r * math.cos(a), y - 2 + r * .12 * math.sin(a), 2.6)
        L.line(
            strokes([(lerp(-r, r, k / 5), y - h + 3), (lerp(-r, r, (k + .5) / 5),
                                                       y - h + 17), (lerp(-r, r, (k + 1) / 5), y - h + 3)]
                    for k in range(5)), "#e8b9c0", 2.4)
        y -= h
    for x, yy, k in ((40, -352, .8), (56, -366, .6), (22, -420, .6), (-36, -410, .7), (-44, -396, .5),
                     (24, -462, .6), (12, -474, .45), (0, -544, .8), (-14, -534, .5), (14, -534, .5)):
        leaves(L, [(x, yy, a, 15 * k) for a in (60, 180, 300)])
        L.use(rose(L, ("#f0a9b4", "#fbe3dc", "#e08f98")[round(x) % 3]), x, yy, k, x)


def croquembouche(L):
    """A tower of cream puffs in spun sugar."""
    stand(L, -330, 76)
    for row in range(9):
        n, y = 8 - row * .8, -366 - row * 23
        r = 64 - row * 6.4
        for i in range(max(2, round(n))):
            x = lerp(-r, r, i / (max(2, round(n)) - 1))
            L.dot(x, y, 14.6, "#8a5424")
            L.dot(x, y, 13.4, L.rad(x - 4, y - 5, 18, (0, "#fbe0a4"), (.5, "#e0a552"), (1, "#a5662a")))
            L.line(f"M{num(x - 7)} {num(y - 5)}q6 -7 12 -2", "#fff6dc", 2.4, .9)
    rnd = random.Random(4)
    for _ in range(18):
        y = rnd.uniform(-560, -370)
        w = lerp(72, 14, (-y - 370) / 190)
        L.line(
            spline([(-w, y), (rnd.uniform(-10, 10), y + rnd.uniform(-20, 20)), (w, y - rnd.uniform(0, 16))]),
            "#f6d48a", 1.1, .8)
    L.use(rose(L, "#f3c9c6"), 0, -572, .8)


def cupcakes(L):
    """Three plates of cupcakes."""
    tones = ("#f0a9b4", "#c3a4c4", "#bfdccb", "#f6e0a0", "#fbf1ea")
    L.line("M0 -330V-560", "#d9b567", 6)
    for row, (y, r, n) in enumerate(((-344, 88, 5), (-428, 64, 4), (-510, 40, 2))):
        L.fill(shape(ellipse(0, y, r, 9, 20)), "#f3dda4")
        L.line(shape(ellipse(0, y, r, 9, 20)), "#8a6a32", 1.4)
        for i in range(n):
            x, t = lerp(-r + 19, r - 19, i / (n - 1)), cloth(tones[(i + row * 2) % 5])
            solid(L, [(x - 15, y - 22, 1), (x + 15, y - 22, 1), (x + 11, y, 1), (x - 11, y, 1)],
                  cloth("#b9785a"))
            L.line(f"M{x - 7} {y - 20}l2 18M{x} {y - 20}v18M{x + 7} {y - 20}l-2 18", "#8a5240", 1.4, .7)
            for k, w in ((0, 18), (9, 13), (17, 7)):
                solid(L, ellipse(x, y - 27 - k, w, 7), t, 1)
            L.dot(x, y - 50, 4.6, "#c8354e")


def champagne(L):
    """A pyramid of glasses."""
    for row, n in enumerate((5, 4, 3, 2, 1)):
        for i in range(n):
            x, y = (i - (n - 1) / 2) * 37, -336 - row * 44
            L.fill(f"M{x - 14} {y - 32}q14 6 28 0q-2 16 -14 18q-12 -2 -14 -18Z",
                   L.lin(x, y - 34, x, y - 12, (0, "#fbe3a4"), (1, "#e6b04a")), .95)
            L.line(f"M{x - 16} {y - 40}q1 24 16 27q15 -3 16 -27M{x} {y - 13}V{y - 2}M{x - 10} {y - 1}h20",
                   "#ffffff", 2.4, .95)
            L.line(f"M{x - 16} {y - 40}q16 7 32 0q-16 -7 -32 0", "#a594b0", 1.1, .8)
            for k in range(4):
                L.dot(x - 7 + k * 4.4, y - 20 - k * 5 % 12, 1.2, "#ffffff")
    rnd = random.Random(3)
    for _ in range(14):
        L.dot(rnd.uniform(-60, 60), rnd.uniform(-600, -380), rnd.uniform(1.4, 3), "#fff3c8", .9)


def macarons(L):
    """A cone of macarons with ribbon."""
    stand(L, -330, 72)
    tones = ("#f0a9b4", "#bfdccb", "#f6e0a0", "#d8c6e2", "#f4cfb0")
    for row in range(8):
        r, y = 56 - row * 6.4, -364 - row * 24
        n = max(1, 5 - row // 2)
        for i in range(n):
            x = 0 if n == 1 else lerp(-r, r, i / (n - 1))
            t = cloth(tones[(i * 2 + row) % 5])
            solid(L, ellipse(x, y + 5, 16, 8), t, 1)
            L.line(f"M{num(x - 14)} {num(y)}h28", mix(t["base"], "#ffffff", .7), 5)
            solid(L, ellipse(x, y - 6, 16, 8), t, 1)


FOOD = {
    "cake": wedding_cake,
    "croquembouche": croquembouche,
    "cupcakes": cupcakes,
    "toast": champagne,
    "macarons": macarons
}


@maker("food", fitted=False)
def make_food(_, kind, cloth_color="#f4d9dc"):
    """Beside the figure, on the left."""
    L = Layer()
    L.open("translate(122 1380)")
    table(L, cloth(cloth_color))
    FOOD[kind](L)
    L.close()
    return {"over": L}
