"""Animals at the figure's feet."""
import math
import random

from draw.flowers import leaves, rose
from draw.solid import ellipse, ground_shadow, solid
from draw.trims import bow, gem
from kit.colour import cloth, mix
from kit.curves import place, sample, shape, spline, strokes, taper, tube
from kit.layer import WIDE, Layer
from kit.maker import maker


def pelt(L, pts, c, n=420, long=10, fringe=7, seed=3):
    """A furry shape: hairs that fall outwards and down, lit from the left, and tufts over its edge."""
    rnd, d, outline = random.Random(seed), shape(pts), [p[:2] for p in pts]
    xs, ys = zip(*outline)
    x0, y0, wide, high = min(xs), min(ys), max(xs) - min(xs), max(ys) - min(ys)

    def hair(x, y, size):
        dx, dy = (x - x0 - wide / 2) / wide * 1.7 + rnd.uniform(-.25, .25), (y - y0 - high / 2) / high + 1 + rnd.uniform(-.2, .2)
        k = size * rnd.uniform(.7, 1.15) / math.hypot(dx, dy)
        return [(x, y), (x + dx * k * .5, y + dy * k * .42), (x + dx * k, y + dy * k)]

    rim = sample(outline + outline[:1], max(20, round((wide + high) / 1.7)))
    tufts = "".join(taper(hair(x + rnd.uniform(-1, 1), y + rnd.uniform(-1, 1), fringe * rnd.choice((.6, 1, 1.5))), 3.4, .3)
                    for x, y in rim) if fringe else ""
    L.line(d + tufts, c["line"], 1.6, .5)
    L.fill(tufts, c["base"])
    L.fill(d, L.lin(x0, y0, x0 + wide, y0 + high * .7, (0, c["light"]), (.45, c["base"]), (1, c["shade"])))
    L.open(inside=d)
    hairs = {"shade": [], "base": [], "light": [], "shine": []}
    for _ in range(n):
        u, v = rnd.random(), rnd.random()
        dark = min(.999, max(0, u * .8 + v * .25 + rnd.uniform(-.42, .36)))
        hairs[("shine", "light", "base", "shade")[int(dark * 4)]].append(hair(x0 + u * wide, y0 + v * high, long))
    for tone, lines in hairs.items():
        L.line(strokes(lines), c[tone], 1.3, .7)
    L.close()


def eye(L, x, y, r, iris):
    """Large and wet, with the window in it."""
    L.fill(shape(ellipse(x, y, r * 1.18, r * 1.1)), "#241416")
    L.fill(shape(ellipse(x, y + r * .06, r * .96, r * .92)),
           L.rad(x, y + r * .5, r * 1.3, (0, mix(iris, "#ffffff", .45)), (.55, iris), (1, mix(iris, "#1a0e12", .6))))
    L.fill(shape(ellipse(x, y, r * .5, r * .66)), "#120a0c")
    L.dot(x - r * .34, y - r * .36, r * .32, "#ffffff")
    L.dot(x + r * .34, y + r * .42, r * .15, "#ffffff", .8)


def muzzle(L, c, nose, wide=15, long=0):
    """Two soft cheeks, a nose and a smile."""
    for way in (-1, 1):
        pelt(L, ellipse(9 * way, -160 + long, wide, 12 + long * .4), c, 60, 5, 2, 5 + way)
    L.fill(shape([(-8, -173 + long, 1), (0, -176 + long), (8, -173 + long, 1), (4, -166 + long), (0, -163 + long), (-4, -166 + long)]), nose)
    L.dot(-2.4, -172.4 + long, 1.5, "#ffffff", .75)
    L.line(spline([(-14, -158 + long), (-7, -153 + long), (0, -158 + long), (7, -153 + long), (14, -158 + long)]) +
           f"M0 {-163 + long}V{-158 + long}", "#5a3238", 1.7, .85)


def whiskers(L):
    L.line(strokes([(18 * way, -160 + dy), (42 * way, -164 + dy * 1.6), (66 * way, -160 + dy * 2.6)]
                   for way in (-1, 1) for dy in (-3, 1, 5)), "#ffffff", 1.1, .8)


def sitting(L, c, chest, paws=None):
    """The body of a small animal that sits and looks up: haunches, chest and front legs. The head comes after it."""
    paws = paws or c
    for way in (-1, 1):
        pelt(L, ellipse(45 * way, -34, 29, 36), c, 200, 10, 5, 11 + way)
        pelt(L, ellipse(48 * way, -7, 21, 9.5), paws, 60, 5, 2, 12 + way)
    pelt(L, [(-40, -16), (-50, -70), (-36, -126), (0, -150), (36, -126), (50, -70), (40, -16), (0, -6)], c, 460, 12, 5)
    pelt(L, [(-22, -54), (-31, -96), (-24, -132), (0, -142), (24, -132), (31, -96), (22, -54), (0, -36)], chest, 260, 13, 8, 4)
    for way in (-1, 1):
        pelt(L, [(5 * way, -84), (22 * way, -84), (24 * way, -44), (22 * way, -12), (7 * way, -12), (5 * way, -44)], paws, 130, 8, 2,
             7 + way)
        pelt(L, ellipse(16 * way, -6, 14, 9), paws, 60, 4, 1.5, 9 + way)
        L.line(strokes([((16 + dx) * way, -8), ((16 + dx * 1.2) * way, 0)] for dx in (-4, 4)), paws["line"], 1.4, .6)


def skull(L, c, cheeks=52, fringe=6):
    pelt(L, [(-cheeks, -172), (-46, -202), (-26, -222), (0, -227), (26, -222), (46, -202), (cheeks, -172), (32, -150), (0, -142),
             (-32, -150)], c, 420, 9, fringe, 5)


def pricked(L, c, tip=None, high=58):
    """Upright ears with fur in them."""
    for way in (-1, 1):
        pelt(L, [(10 * way, -208, 1), (26 * way, -206 - high * .6), (40 * way, -200 - high, 1), (51 * way, -226), (50 * way, -184, 1)],
             c, 120, 9, 2, 21 + way)
        L.fill(shape([(21 * way, -206, 1), (39 * way, -192 - high, 1), (45 * way, -196, 1)]), "#e9a3a8")
        L.line(strokes([((24 + k * 4) * way, -198), ((30 + k * 2.4) * way, -222 - k % 2 * 9)] for k in range(5)), c["shine"], 2, .85)
        if tip:
            L.fill(shape([(33 * way, -190 - high * .92, 1), (40 * way, -202 - high, 1), (46 * way, -188 - high * .7, 1)]), tip)


def cat(L):
    c, white = cloth("#f1e9e4"), cloth("#fbf7f4")
    ground_shadow(L, -74, 96)
    tail = [(30, -16), (66, -22), (96, -8), (112, -40), (100, -84), (82, -104), (74, -84), (88, -60), (86, -40), (62, -44), (34, -46)]
    pelt(L, tail, c, 340, 13, 8, 31)
    sitting(L, c, white)
    pricked(L, c)
    skull(L, c, 55, 9)
    for way in (-1, 1):
        eye(L, 21 * way, -186, 11.5, "#5f9ac4")
    muzzle(L, white, "#dc8f98")
    whiskers(L)
    bow(L, 0, -130, 21, cloth("#d9667a"), 1.3)


def dog(L):
    c, cream, ear = cloth("#d6a263"), cloth("#f5e2c2"), cloth("#a9713c")
    ground_shadow(L, -74, 92)
    pelt(L, [(40, -30), (70, -52), (88, -96), (100, -112), (104, -84), (94, -46), (66, -16)], c, 200, 14, 9, 31)
    sitting(L, c, cream, cream)
    skull(L, c, 50)
    for way in (-1, 1):
        pelt(L, [(24 * way, -216), (48 * way, -214), (66 * way, -184), (68 * way, -150), (54 * way, -134), (42 * way, -156),
                 (38 * way, -190)], ear, 200, 11, 4, 23 + way)
    pelt(L, [(-9, -222), (9, -222), (8, -190), (0, -176), (-8, -190)], cream, 60, 9, 1, 8)
    for way in (-1, 1):
        eye(L, 20 * way, -189, 10, "#6a3d20")
    L.fill(shape([(-7, -151, 1), (7, -151, 1), (6, -138), (0, -133), (-6, -138)]), "#e88a94")
    L.line("M0 -150V-140", "#b5566a", 1.4, .8)
    muzzle(L, cream, "#33201f", 17, 4)
    L.line("M-34 -134Q0 -118 34 -134", "#2b2733", 7)
    bow(L, 0, -122, 21, cloth("#3a3448"), .6)


def rabbit(L):
    c, white = cloth("#bfa797"), cloth("#f6ece2")
    ground_shadow(L, -74, 88)
    pelt(L, ellipse(62, -26, 18, 17), white, 120, 9, 6, 31)
    sitting(L, c, white)
    for way, turn, bend in ((-1, -9, 0), (1, 15, 16)):  # one ear listens to something else
        ear = place([(-11, 4), (-17, -44), (-8 + bend * .4, -92), (4 + bend, -112), (15 + bend * .6, -88), (16, -44), (11, 4)], 21 * way,
                    -208, turn)
        pelt(L, ear, c, 190, 11, 2, 25 + way)
        L.fill(shape(place([(-5, -8), (-9, -46), (-2 + bend * .4, -86), (4 + bend * .8, -98), (8 + bend * .5, -80), (9, -44), (5, -8)],
                           21 * way, -208, turn)), "#e8a9a8", .9)
    skull(L, c, 50)
    for way in (-1, 1):
        eye(L, 25 * way, -188, 10.5, "#4a2a20")
    muzzle(L, white, "#d98a94", 14)
    whiskers(L)
    for i, x in enumerate((-34, -20, -7, 7, 20, 34)):
        leaves(L, [(x, -132 + (5 - abs(x) * .14) * 2, a, 12) for a in (40, 200)])
        L.use(rose(L, ("#f3c9c6", "#fbeee6", "#e08f98")[i % 3]), x, -132 + (5 - abs(x) * .14) * 2, .44, i * 40)


def fox(L):
    c, white, sock = cloth("#d66f34"), cloth("#fdf3e8"), cloth("#4a3236")
    ground_shadow(L, -74, 120)
    brush = [(34, -14), (70, -4), (108, -14), (126, -54), (122, -104), (106, -148), (90, -116), (82, -78), (70, -50), (36, -44)]
    pelt(L, brush, c, 520, 16, 10, 31)
    pelt(L, [(92, -112), (100, -132), (107, -152), (118, -126), (122, -100), (108, -94)], white, 160, 14, 8, 33)
    sitting(L, c, white, sock)
    pricked(L, c, "#4a3236", 62)
    skull(L, c, 58, 8)
    for way in (-1, 1):  # the mask
        pelt(L, [(6 * way, -170), (20 * way, -172), (40 * way, -180), (57 * way, -170), (36 * way, -151), (10 * way, -145)], white, 150,
             9, 3, 27 + way)
        eye(L, 20 * way, -188, 10, "#b8792c")
    muzzle(L, white, "#33201f", 12, 2)
    whiskers(L)


def feathers(L, spots, c, wide=.24):
    """Overlapping feathers (x, y, turn, size), the last one on top."""
    for x, y, turn, size in spots:
        d = shape(place([(0, 0, 1), (wide, .3), (wide * .84, .78), (0, 1, 1), (-wide * .84, .78), (-wide, .3)], x, y, turn, size))
        (x1, y1), = place([(0, 1)], x, y, turn, size)
        L.fill(d, L.lin(x, y, x1, y1, (0, c["shade"]), (.4, c["base"]), (1, c["shine"])))
        L.line(d, c["line"], 1, .45)
        L.line(f"M{x:.1f} {y:.1f}L{x1:.1f} {y1:.1f}", c["shade"], .9, .6)


def swan(L):
    """A swan with half raised wings and a small crown."""
    c, gold = cloth("#f3eeee"), cloth("#e6c27a")
    ground_shadow(L, -96, 112)
    feathers(L, [(70, -44, -104 + 9 * i, 62) for i in range(5)], c)
    body = [(-86, -64), (-74, -26), (-30, -4), (40, -2), (88, -22), (108, -62), (60, -84), (0, -98), (-56, -98)]
    pelt(L, body, c, 260, 12, 0, 4)
    for row in range(4):  # the wing, from its tips to the shoulder
        feathers(L, [(-36 + 22 * i - 7 * row, -62 - 10 * row + 3 * i, -62 - 5 * i, 74 - 13 * row) for i in range(6 - row, -1, -1)], c)
    neck = [(-62, -60, 25), (-90, -104, 18), (-88, -150, 13.5), (-62, -192, 12), (-42, -226, 12), (-46, -256, 12.5), (-62, -268, 13)]
    d = tube(sample(neck, 30))
    L.line(d, c["line"], 2.4, .6)
    L.fill(d, L.lin(-100, 0, -40, 0, (0, c["shine"]), (.5, c["base"]), (1, c["shade"])))
    L.soft(spline([(x + r * .55, y) for x, y, r in neck[1:-1]]), c["shade"], 7, 3, .8)
    L.soft(shape(ellipse(-58, -50, 24, 22)), c["light"], 0, 6)  # where it grows out of the breast
    pelt(L, ellipse(-64, -268, 23, 16), c, 70, 6, 0, 6)
    bill = shape([(-82, -276, 1), (-100, -268), (-122, -254), (-116, -248), (-82, -256, 1)])
    L.fill(bill, L.lin(-82, -276, -110, -246, (0, "#f2a04a"), (1, "#cf6428")))
    L.line(bill, "#8a4020", 1, .7)
    L.fill(shape([(-80, -280), (-72, -270), (-80, -258), (-88, -264), (-90, -274)]), "#2a1a1c")
    L.dot(-69, -271, 3.6, "#150c0e")
    L.dot(-70.2, -272.4, 1.2, "#ffffff")
    crown = [(-80, -282, 1), (-85, -306, 1), (-72, -293, 1), (-61, -313, 1), (-51, -293, 1), (-39, -305, 1), (-46, -281, 1), (-62, -285)]
    solid(L, crown, gold, 1.2)
    for x, y in ((-85, -307), (-61, -314), (-39, -306)):
        L.dot(x, y, 2.8, "#fff6ea")
    gem(L, -62, -291, 4.4, "#e08fa6")


def parrot(L):
    """A macaw on a golden stand."""
    red, blue, yellow = cloth("#cf3440"), cloth("#3370b8"), cloth("#f0bb3c")
    ground_shadow(L, -44, 44)
    for w, tone in ((11, "#8a6a32"), (8, "#d9b567"), (2.4, "#fbe7bd")):
        L.line("M0 0V-190M-42 0H42M-50 -190H50", tone, w)
    for way in (-1, 1):
        L.dot(51 * way, -190, 7, "#d9b567")
    feathers(L, [(16, -204, -12, 128), (11, -204, -6, 150)], blue, .08)
    feathers(L, [(2, -204, 3, 122), (8, -204, -7, 128), (4, -204, -2, 160)], red, .08)
    pelt(L, [(-24, -196), (-35, -232), (-32, -272), (-16, -306), (10, -314), (30, -290), (34, -240), (18, -192)], red, 340, 9, 0, 4)
    for tones, row, first in ((blue, 0, -232), (blue, 1, -246), (yellow, 2, -258), (red, 3, -272)):
        feathers(L, [(12 + 7 * i, first + 2 * i, -6 - 4 * i, (70, 52, 34, 26)[row]) for i in range(4, -1, -1)], tones)
    cheek = shape(ellipse(-12, -289, 15, 14))
    L.fill(cheek, "#fdf3ea")
    L.line(strokes([(-22 + 2 * i, -284 + i % 2), (-8 + i, -281 + 2 * i)] for i in range(4)), "#cf3440", 1, .6)
    hook = shape([(-20, -304, 1), (-38, -300), (-47, -284), (-42, -264, 1), (-34, -278), (-22, -282, 1)])
    L.fill(hook, L.lin(-20, -304, -46, -264, (0, "#fbeede"), (.55, "#d9c4b4"), (1, "#3a2a30")))
    L.line(hook, "#4a3434", 1.1, .7)
    L.fill(shape([(-24, -280, 1), (-35, -274), (-30, -266), (-22, -270, 1)]), "#3a2a30")
    L.dot(-11, -294, 5.4, "#f6e6a8")
    L.dot(-11, -294, 3.6, "#150c0e")
    L.dot(-12.2, -295.4, 1.3, "#ffffff")
    for x in (-12, 6):
        L.line(strokes([(x + dx, -196), (x + dx * 1.5, -184)] for dx in (-4, 0, 4)), "#5a4a48", 4)


PETS = {"cat": cat, "dog": dog, "rabbit": rabbit, "fox": fox, "swan": swan, "parrot": parrot}


@maker("pet", fitted=False)
def make_pet(_, kind):
    """Beside the figure, on the right."""
    L = Layer(frame=WIDE)
    L.open("translate(662 1372) scale(1.06)")
    PETS[kind](L)
    L.close()
    return {"over": L}
