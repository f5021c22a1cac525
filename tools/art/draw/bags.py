"""Bags: a woman's on the bent arm, a man's in the hanging hand."""
import math
import random

from draw.flowers import leaves, posy
from draw.holds import held_at
from draw.trims import bow, gem, pearl
from kit.bodies import hand_of
from kit.colour import cloth, mix
from kit.curves import dist, mid, moved, num, place, sample, shape, spline, strokes, taper, tube
from kit.layer import H, W, Layer, paint
from kit.maker import maker

# Outlines around the middle of a bag; a handbag hangs from (0, -70).


def case(L, d, c, x0=-50, x1=50):
    """A body with some depth: light on its upper left, shade around the rim, and a bright edge."""
    L.soft(d, "#2c1232", 0, 6, .22)
    L.fill(d, L.lin(x0, -30, x1, 40, (0, c["light"]), (.45, c["base"]), (1, c["shade"])))
    L.open(inside=d)
    L.soft(d, c["deep"], 9, 4, .5)
    L.soft(taper([(x0 + 12, 26), (x0 + 15, 0), (x0 + 34, -17), (8, -19)], 11, .4), c["shine"], 0, 4, .55)
    L.line(d, c["shine"], 3, .45)
    L.close()
    L.line(d, c["line"], 1.3, .75)


def seam(L, line, tone, step=4.6):
    """Stitches along a line."""
    long = sum(dist(p, q) for p, q in zip(line, line[1:]))
    marks = sample(line, 2 * round(long / step))
    L.line(strokes([*zip(marks[::2], marks[1::2])]), tone, 1, .8)


def chain(L, line):
    """Golden links, seen from the front and from the side by turns."""
    long = sum(dist(p, q) for p, q in zip(line, line[1:]))
    marks, rings, bars = sample(line, round(long / 4.6)), [], []
    for i, (p, q) in enumerate(zip(marks, marks[1:])):
        turn = math.degrees(math.atan2(q[1] - p[1], q[0] - p[0]))
        if i % 2:
            bars.append(place([(-3.1, 0), (3.1, 0)], *mid(p, q), turn))
        else:
            rings.append(shape(place([(-3.4, 0), (0, -2.3), (3.4, 0), (0, 2.3)], *mid(p, q), turn)))
    for d, wide in (("".join(rings), 0), (strokes(bars), .7)):
        L.line(d, "#7a5a26", 2.3 + wide)
        L.line(d, "#e6bd6c", 1.3 + wide)
    L.line("".join(rings) + strokes(bars), "#fff0c8", .5, .9)


def bead(L, x, y, r):
    """A polished golden ball."""
    L.dot(x, y, r, L.rad(x - r * .35, y - r * .4, r * 1.5, (0, "#fff3cf"), (.4, "#e6bd6c"), (1, "#8a6a32")))


def bar(L, d, wide=5.6):
    """A golden frame along a path."""
    L.line(d, "#7a5a26", wide + 2)
    L.line(d, "#e6bd6c", wide)
    L.open("translate(0 -1)")
    L.line(d, "#fff0c8", wide * .3, .9)
    L.close()


def clutch(L, c, a):
    """Of pleated satin, under a flap with a stone."""
    d = shape([(-47, -19), (-42, -26), (0, -29), (42, -26), (47, -19), (52, 27), (46, 34), (0, 38), (-46, 34), (-52, 27)])
    flap = [(-47, -19), (-42, -26), (0, -29), (42, -26), (47, -19), (42, -2), (24, 9), (0, 14), (-24, 9), (-42, -2)]
    case(L, d, c)
    L.open(inside=d)
    for aside, wide, tone in ((0, 5, "deep"), (4.4, 4, "shine")):
        L.soft("".join(taper([(k * 4 + aside * .4, 2), (k * 7.6 + aside * .8, 20), (k * 10 + aside, 42)], wide, .7)
                       for k in range(-5, 6)), c[tone], 0, 1.2, .6)
    L.soft(shape(moved(flap, 1, 5)), c["deep"], 0, 3, .6)
    L.close()
    L.fill(shape(flap), L.lin(-34, -26, 26, 14, (0, c["shine"]), (.5, c["base"]), (1, c["shade"])))
    L.open(inside=shape(flap))
    L.soft(taper([(-34, -6), (-28, -18), (0, -21), (26, -19)], 8, .4), c["shine"], 0, 3, .6)
    L.line(shape(flap), c["shine"], 3, .5)
    L.close()
    seam(L, [(-42, -8), (-38, -1), (-22, 5.4), (0, 9.6), (22, 5.4), (38, -1), (42, -8)], c["thread"])
    L.line(shape(flap), c["line"], 1.2, .75)
    bead(L, 0, 13, 8.4)
    gem(L, 0, 13, 6, a["base"])


def minaudiere(L, c, a):
    """A small hard case covered with stones."""
    d = shape([(-45, -19), (-38, -28), (38, -28), (45, -19), (45, 23), (38, 32), (-38, 32), (-45, 23)])
    case(L, d, c)
    L.open(inside=d)
    L.fill(d, c["deep"], .45)
    rnd, tones = random.Random(3), (c["light"], c["base"], c["shade"], "#ffffff")
    for i in range(17 * 12):
        row, x = i // 17, -46 + i % 17 * 5.8 + i // 17 % 2 * 2.9
        gem(L, x, -26.4 + row * 5.2, 2.75, tones[min(3, int(abs(rnd.gauss(0, 1.3)) + (x + 5 * row > 40) * .9))])
    L.soft(taper([(-36, 18), (-36, -10), (-20, -22), (12, -22)], 12, .4), "#ffffff", 0, 5, .4)
    L.soft("M44 -20V24L36 32H-30", c["deep"], 12, 5, .5)
    L.close()
    bar(L, d, 1.8)
    bar(L, "M-44 -3H44", 2.4)
    pearl(L, -5, -32, 5.6)
    pearl(L, 5, -32, 5.6)


def pouch(L, c, a):
    """A drawstring purse of velvet."""
    cord = spline([(-12, -26), (-10, -64), (0, -78), (10, -64), (12, -26)])
    for tone, wide in (("line", 4.4), ("base", 3.2), ("shine", 1)):
        L.line(cord, a[tone], wide)
    case(L, shape([(-18, -22, 1), (-40, 14), (-36, 46), (0, 56), (36, 46), (40, 14), (18, -22, 1), (0, -16)]),
         c)
    for k in range(-4, 5):
        L.soft(spline([(k * 4, -20), (k * 8, 10), (k * 7, 44)]), c["deep" if k % 2 else "shine"], 4, 2, .5)
    frill = shape([(-18, -22, 1), (-30, -44), (-14, -38), (0, -46), (14, -38), (30, -44), (18, -22, 1),
                   (0, -17)])
    L.fill(frill, c["light"])
    L.line(frill, c["line"], 1.1, .7)
    L.line("M-18 -21Q0 -14 18 -21", a["base"], 5)
    bow(L, 0, -16, 12, a, 2.2)


def basket(L, c, a):
    """A flower girl's basket."""
    L.line(spline([(-40, -6), (-34, -62), (0, -84), (34, -62), (40, -6)]), c["line"], 7)
    L.line(spline([(-40, -6), (-34, -62), (0, -84), (34, -62), (40, -6)]), c["base"], 5)
    L.open("translate(0 -12)")
    posy(L, 0, 0, 40, (a["base"], "#fbeee6", mix(a["base"], "#ffffff", .5)))
    L.close()
    d = shape([(-46, -6, 1), (0, 4), (46, -6, 1), (34, 42), (0, 50), (-34, 42)])
    case(L, d, c)
    L.open(inside=d)
    L.line("".join(f"M-60 {y}Q0 {y + 10} 60 {y}" for y in range(-8, 50, 8)), c["deep"], 2, .5)
    L.line("".join(f"M{x} -10L{x * .74:.0f} 56" for x in range(-44, 50, 11)), c["shine"], 2.4, .7)
    L.close()


def shell(L, c, a):
    """A scallop shell on a golden chain."""
    chain(L, [(-26, -24), (-20, -62), (0, -78), (20, -62), (26, -24)])
    d = shape([(0, 40, 1), (-28, 20), (-44, -8), (-30, -26), (0, -34), (30, -26), (44, -8), (28, 20)])
    case(L, d, c)
    L.open(inside=d)
    L.line("".join(f"M0 44L{k * 13} -36" for k in range(-4, 5)), c["deep"], 2, .6)
    L.line("".join(f"M0 44L{k * 13 + 5} -36" for k in range(-4, 5)), c["shine"], 2.4, .8)
    L.close()
    pearl(L, 0, 36, 6)


def beaded(L, c, a):
    """A flapper's reticule: beads in lozenges, and a fringe."""
    chain(L, [(-24, -30), (-16, -64), (0, -78), (16, -64), (24, -30)])
    ends = [(x, 31 - abs(x) * .5, 64 - abs(x) * .85) for x in range(-32, 34, 4)]
    L.line("".join(f"M{x} {num(y)}V{num(end)}" for x, y, end in ends), a["shade"], 1.8)
    L.line("".join(f"M{num(x - .4)} {num(y)}V{num(end)}" for x, y, end in ends), a["light"], .8)
    for x, _, end in ends:
        pearl(L, x, end, 1.9)
    d = shape([(-32, -28, 1), (32, -28, 1), (38, 10), (0, 44), (-38, 10)])
    case(L, d, c)
    L.open(inside=d)
    for i in range(17 * 15):
        column, row = i % 17 - 8, i // 17
        is_line = (column * 2 + row % 2 + row) % 8 == 0 or (column * 2 + row % 2 - row) % 8 == 0
        L.dot(column * 4.8 + row % 2 * 2.4, -25 + row * 4.7, 1.9 if is_line else 1.3, a["light"] if is_line else c["light"],
              .95 if is_line else .6)
    L.soft("M36 -20L34 14L2 42", c["deep"], 12, 5, .6)
    L.close()
    bar(L, "M-33 -29H33")
    bead(L, -3.6, -36, 4)
    bead(L, 3.6, -36, 4)


def envelope(L, c, a):
    """A love letter that can be carried."""
    case(L, shape([(-54, -26, 1), (54, -26, 1), (54, 38, 1), (-54, 38, 1)]), c)
    L.line("M-54 38L-8 4M54 38L8 4", c["deep"], 1.4, .5)
    flap = shape([(-54, -26, 1), (54, -26, 1), (4, 14), (-4, 14)])
    L.fill(flap, c["light"])
    L.line(flap, c["line"], 1.2, .7)
    heart = shape(
        place([(0, -.35, 1), (.35, -.8), (.85, -.6), (.85, 0), (0, .95, 1), (-.85, 0), (-.85, -.6),
               (-.35, -.8)], 0, 11, 0, 12))
    L.fill(heart, a["base"])
    L.line(heart, a["line"], 1, .7)


def strap(L, c, wide=22, w=6):
    """Two handles over the arm."""
    for dx, tone in ((5, "shade"), (0, "base")):
        d = spline([(-wide + dx, -22), (-wide * .8 + dx, -66), (dx, -88), (wide * .8 + dx, -66),
                    (wide + dx, -22)])
        L.line(d, c["line"], w + 1.6)
        L.line(d, c[tone], w)
    L.open("translate(-1.2 -.8)")
    L.line(d, c["shine"], w * .22, .7)
    L.close()


def frame_bag(L, c, a):
    """A lady's bag with a clasp."""
    strap(L, c, 24)
    case(L, shape([(-40, -26, 1), (40, -26, 1), (54, 36), (46, 46), (-46, 46), (-54, 36)]), c)
    L.soft("".join(taper([(k * 8, -22), (k * 9, -6), (k * 10.4, 16)], 4, .3) for k in range(-4, 5)), c["deep"], 0, 1.4, .55)
    L.soft("M-38 -8L-44 34", c["shine"], 7, 3, .6)
    bar(L, "M-40 -26H40")
    bead(L, -4.6, -34, 5)
    bead(L, 4.6, -34, 5)


def quilted(L, c, a):
    """Quilted leather on a chain."""
    chain(L, [(-34 * math.cos(t), -20 - 66 * math.sin(t)) for t in (math.pi * i / 12 for i in range(13))])
    d = shape([(-50, -18), (-46, -26), (46, -26), (50, -18), (52, 40), (44, 46), (-44, 46), (-52, 40)])
    case(L, d, c)
    L.open(inside=d)
    L.line("".join(f"M{x} -40L{x + 90} 50M{x + 90} -40L{x} 50" for x in range(-150, 60, 18)), c["deep"], 1.6,
           .6)
    L.line("".join(f"M{x + 1.6} -40L{x + 91.6} 50" for x in range(-150, 60, 18)), c["shine"], 1, .6)
    L.close()
    flap = shape([(-50, -26, 1), (50, -26, 1), (46, 6), (0, 16), (-46, 6)])
    L.line(flap, c["line"], 1.6, .8)
    L.line("M-7 9h14v11h-14Z", "#8a6a32", 5)
    L.line("M-7 9h14v11h-14Z", "#f0d08a", 3)


def pompom(L, x, y, r, tone, rnd):
    """Short wool around a middle, lit from the upper left."""
    for colour, n, reach, aside in ((mix(tone, "#4a2030", .35), 46, 1, 0), (tone, 46, .94, .6),
                                    (mix(tone, "#ffffff", .45), 26, .62, 2.2)):
        ends = [(math.radians(rnd.uniform(0, 360)), r * reach * rnd.uniform(.7, 1)) for _ in range(n)]
        L.line("".join(f"M{num(x - aside)} {num(y - aside)}l{num(k * math.cos(t))} {num(k * math.sin(t))}" for t, k in ends),
               colour, 1.7)


def tote(L, c, a):
    """A straw tote with pompoms."""
    strap(L, a, 26, 7)
    d = shape([(-56, -28, 1), (56, -28, 1), (44, 52, 1), (0, 58), (-44, 52, 1)])
    case(L, d, c)
    L.open(inside=d)
    L.line("".join(f"M-70 {y}H70" for y in range(-26, 60, 6)), c["deep"], 1.2, .5)
    L.line("".join(f"M{x} -30L{x * .8:.0f} 60" for x in range(-60, 66, 8)), c["shine"], 1.4, .6)
    L.close()
    for i, x in enumerate(range(-48, 50, 16)):
        pompom(L, x, -22 + i % 2 * 3, 9.4, (a["base"], "#fbeee6", mix(a["base"], "#e9b949", .7))[i % 3], random.Random(i))


def heart_bag(L, c, a):
    strap(L, c, 18, 4)
    d = shape([(0, -16, 1), (18, -36), (50, -30), (52, 4), (0, 54, 1), (-52, 4), (-50, -30), (-18, -36)])
    case(L, d, c)
    L.soft(spline([(-40, -2), (-38, -20), (-26, -28)]), "#ffffff", 7, 2.6, .85)
    L.line("M-30 -22L0 -6L30 -22", "#f0d08a", 2.4)
    L.dot(0, -6, 4.4, "#f0d08a")


def bamboo(L, c, a):
    """A half-moon bag with bamboo rings."""
    ring = "M-30 -26a30 30 0 1 1 60 0"
    L.line(ring, "#7a5522", 9)
    L.line(ring, "#d9a860", 6.4)
    L.line("M-27 -44l6 3M-12 -56l3 6M12 -56l-3 6M27 -44l-6 3", "#7a5522", 1.6)
    d = shape([(-52, -26, 1), (52, -26, 1), (50, 14), (0, 48), (-50, 14)])
    case(L, d, c)
    L.open(inside=d)
    for i in range(24):
        leaves(L, [(-50 + i % 6 * 20 + i // 6 % 2 * 10, -18 + i // 6 * 18, i * 77, 15)], a["base"])
    L.close()


def bow_bag(L, c, a):
    strap(L, c, 16, 4)
    case(L, shape([(-40, -22), (-36, -28), (36, -28), (40, -22), (42, 36), (36, 42), (-36, 42), (-42, 36)]),
         c)
    bow(L, 0, 2, 30, a, 1.2)


def doctor(L, c):
    """A gentleman's weekend bag."""
    strap(L, c, 28, 7)
    case(L, shape([(-60, -16), (-50, -30), (50, -30), (60, -16), (62, 44), (0, 50), (-62, 44)]), c)
    L.line("M-60 -10H60", c["line"], 2, .6)
    for x in (-26, 26):
        L.line(f"M{x} -28V22", c["deep"], 9)
        L.line(f"M{x - 5} 2h10v10h-10Z", "#f0d08a", 2.6)


EVENING = {
    "clutch": clutch,
    "minaudiere": minaudiere,
    "pouch": pouch,
    "basket": basket,
    "shell": shell,
    "beaded": beaded,
    "envelope": envelope
}
WITH_HANDLE = {"pouch", "basket", "shell", "beaded"}  # the others get a chain
DAY = {
    "frame": frame_bag,
    "quilted": quilted,
    "tote": tote,
    "heart": heart_bag,
    "bamboo": bamboo,
    "bow": bow_bag
}


def hung(bag, x, y, turn, top, size):
    L = Layer()
    L.open(f"translate({x} {y})rotate({turn})scale({size})translate(0 {top})")
    L.add(bag)
    L.close()
    return L


def carried(g, bag, top, size):
    """By a handle that is `top` high: around the wrist of a hanging hand, bare or gloved, or in the crook of the arm whose
    hand is on the hip."""
    alone = hung(bag, W / 2, H / 2, 0, 0, 1)
    if g["handR"][0] != "hip":
        L, (palm, fingers, thumb) = Layer(), hand_of(g, "R")
        limbs = [palm, *fingers, thumb]
        for limb in limbs:
            L.open(inside=f"M0 0H{W}V{H}H0Z{tube(limb)}")
        x, y, _ = g["armR"][-1]
        L.add(hung(bag, x, y + 3, 0, top, size))
        for _ in limbs:
            L.close()
        return {"over": L, "alone": alone}
    x, y, r = g["armR"][-3]
    x, y = x - 9, y - 7
    behind = shape([(x + 2, y - 1, 1), (x + 10, y - 14, 1), (x + 34, y - 14, 1), (x + r + 9, y + 13, 1),
                    (x + 2, y + 38, 1)])  # the arm hides the far half of the handle
    L = Layer()
    L.open(inside=f"M0 0H{W}V{H}H0Z{behind}")
    L.add(hung(bag, x, y, -5, top, size))
    L.close()
    return {"over": L, "alone": alone}


@maker("bag", anchor="handR")
def make_bag(g, kind, color, accent="#f3d9a0"):
    """At her right, so that the other hand is free for flowers."""
    L = Layer()
    if kind not in WITH_HANDLE:
        chain(L, [(-35, -24), (-21, -56), (0, -80), (21, -56), (35, -24)])
    EVENING[kind](L, cloth(color), cloth(accent))
    return carried(g, L, 79, .92)


@maker("holdall", anchor="handL")
def make_holdall(g, color):
    """Carried by its handles in the hanging hand."""
    return {"over": hung(paint((doctor, cloth(color))), *held_at(g, "L", "hook"), 0, 86, 1), "holds": ("L", "hook")}


@maker("handbag", anchor="handR")
def make_handbag(g, kind, color, accent="#f3d9a0"):
    top = 59 if kind == "bamboo" else 86
    return carried(g, paint((DAY[kind], cloth(color), cloth(accent))), top, .92)
