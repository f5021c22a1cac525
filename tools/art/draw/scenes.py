"""Backgrounds."""
import math
import random

from draw.flowers import leaves, rose
from draw.trims import gem
from kit.colour import GOLD
from kit.curves import corner, num, place, sample, shape, spline, strokes, tube
from kit.layer import H, W, paint
from kit.maker import maker


def sheet(L, fill, top=0):
    L.fill(f"M0 {top}H{W}V{H}H0Z", fill)


def floor_shadow(L, tone):
    L.soft(shape([(225, 1352), (400, 1338), (600, 1354), (400, 1378)]), tone, 0, 13, .45)


def haze(L, d, tone, blur):
    """A blurred shape over a lower sharp copy: blur alone fades out at the edges of the picture."""
    L.open(f"translate(0 {blur * 2})")
    L.fill(d, tone)
    L.close()
    L.soft(d, tone, 0, blur)


def garden(L):
    """A rose arch over a path, in morning light."""
    rnd = random.Random(7)

    def bush(x, y, r):
        return shape([(x + r * math.cos(i * math.pi / 4) * rnd.uniform(.8, 1.15), y +
                       r * math.sin(i * math.pi / 4) * rnd.uniform(.7, 1))
                      for i in range(8)])

    sheet(L, L.lin(0, 0, 0, 900, (0, "#bcdbe3"), (.55, "#f6e6cf"), (1, "#cfe0b4")))
    for tone, y, r, blur in (("#b5d1b0", 560, 120, 16), ("#93bb93", 700, 110, 10), ("#7aa781", 830, 90, 6)):
        trees = "".join(bush(x, y + rnd.uniform(-40, 40), r * rnd.uniform(.8, 1.2))
                        for x in range(-130, 961, 110))
        haze(L, trees + f"M-90 {y + r / 2}H890V900H-90Z", tone, blur)
    sheet(L, L.lin(0, 880, 0, H, (0, "#a5c98a"), (1, "#6f9d62")), 880)
    L.fill(f"M342 892L458 892L722 {H}L78 {H}Z", "#ecdcc6")
    L.soft("M336 884L464 884L760 1480L40 1480Z", "#ecdcc6", 0, 5)
    L.soft("M440 890L470 890L780 1480L620 1480Z", "#a88f7d", 0, 16, .5)
    L.line("".join(f"M{400 - w} {y}H{400 + w}" for y, w in ((930, 92), (985, 118), (1060, 152), (1160, 200),
                                                            (1290, 262))), "#b9a48f", 2, .4)
    sheet(L, L.rad(130, 120, 760, (0, "#fff3cf", .85), (.5, "#fff3cf", .25), (1, "#fff3cf", 0)))
    hedge = [(x + rnd.uniform(-14, 14), 965 + abs(x - 400) * .22 + rnd.uniform(-16, 16), rnd.uniform(34, 56))
             for x in (*range(-10, 270, 38), *range(540, 830, 38))]
    L.soft("".join(bush(x, y + 10, r) for x, y, r in hedge), "#4f7d55", 0, 3)
    L.soft("".join(bush(x - 5, y - 8, r * .72) for x, y, r in hedge), "#86b37c", 0, 5, .8)
    for tone in ("#f6d3d2", "#fdf4ec", "#e6a2ab"):
        L.soft("".join(f"M{num(x + rnd.uniform(-r, r) * .8)} {num(y + rnd.uniform(-r, r * .6) * .8)}h.1"
                       for x, y, r in hedge * 4), tone, 11, 1.3)
    L.soft("".join(f"M{x} -40L{x + 70} -40L{x + 620} 1200L{x + 380} 1200Z" for x in (-330, -130, 90)),
           "#fffbe6", 0, 18, .2)
    arch = "M92 1200V360C92 20 708 20 708 360V1200"
    for off, tone, w in ((0, "#a5907f", 21), (-1, "#f3e9dc", 17), (-4, "#fffdf7", 5)):
        L.open(f"translate({off} 0)")
        L.line(arch, tone, w)
        L.close()
    frame = sample([(92, 1190), (92, 760), (94, 420), (130, 230), (240, 130), (400, 98), (560, 130),
                    (670, 230), (706, 420), (708, 760), (708, 1190)], 101)
    rich = [.35 + .75 * max(math.exp(-((i - at) / w)**2) for at, w in ((27, 13), (76, 11), (4, 7), (97, 6)))
            for i in range(101)]
    leaves(L, [(x + rnd.uniform(-12, 12), y, rnd.uniform(0, 360), rnd.uniform(30, 58) * k)
               for (x, y), k in zip(frame * 3, rich * 3)], "#6f9a6c")
    for i, ((x, y), k) in enumerate(zip(frame * 2, rich * 2)):
        if k > (.75 if i > 100 else .5) or i % 3 == 0:
            L.use(rose(L, rnd.choice(("#f4cfc9", "#fdf1e8", "#e5a1a4", "#f7dfc4"))),
                  x + rnd.uniform(-24, 24) * k, y + rnd.uniform(-14, 14), rnd.uniform(.75, 1.35) * k,
                  rnd.uniform(0, 360))
    L.fill("".join(shape(place([(0, -5), (4, 0), (0, 5), (-4, 0)], rnd.uniform(190, 610),
                               rnd.uniform(1130, 1410), rnd.uniform(0, 180), rnd.uniform(.7, 1.6)))
                   for _ in range(46)), "#f0b9b8", .85)
    floor_shadow(L, "#4c5a3c")


def ballroom(L):
    """Tall evening windows, columns, curtains and a candle chandelier."""
    sheet(L, L.lin(0, 0, 0, 1000, (0, "#b99aa0"), (.6, "#dcc0b8"), (1, "#cfaea6")))
    for x in (140, 400, 660):
        window = f"M{x - 84} 900V330C{x - 84} 170 {x + 84} 170 {x + 84} 330V900Z"
        L.soft(window, "#fff0d8", 26, 16, .6)
        L.fill(window, L.lin(0, 180, 0, 900, (0, "#8fa8c9"), (.5, "#dfc9d6"), (1, "#ffe3c0")))
        L.line(window, "#f8ecdf", 13)
        L.line(window, "#c79f6a", 2.5)
        L.line(f"M{x} 212V900M{x - 84} 480H{x + 84}M{x - 84} 690H{x + 84}M{x - 84} 340H{x + 84}", "#f8ecdf",
               6)
    for x in (14, 270, 530, 786):
        L.fill(f"M{x - 27} 0H{x + 27}V960H{x - 27}Z",
               L.lin(x - 27, 0, x + 27, 0, (0, "#e9d5ca"), (.35, "#fff8f0"), (1, "#b8958f")))
        for y, w in ((120, 37), (140, 33), (935, 36), (955, 40)):
            L.fill(f"M{x - w} {y}H{x + w}V{y + 13}H{x - w}Z",
                   L.lin(x - w, 0, x + w, 0, (0, GOLD), (.35, "#fbe7bd"), (1, "#9a7443")))
    sheet(L, L.lin(0, 968, 0, H, (0, "#c3a39d"), (1, "#ecdcd2")), 968)
    L.line("".join(f"M{400 + x * 60} 968L{400 + x * 210} {H}" for x in range(-8, 9)) +
           "".join(f"M0 {y}H{W}" for y in (1000, 1052, 1128, 1236, 1385)), "#a88580", 1.6, .45)
    L.soft("".join(f"M{x - 60} 975L{x + 60} 975L{num(x * 1.25 - 30)} {H}L{num(x * 1.25 - 170)} {H}Z"
                   for x in (140, 400, 660)), "#fff2df", 0, 20, .6)
    for left, way in ((0, 1), (W, -1)):
        d = shape(place([(0, 0, 1), (150, 0, 1), (120, 240), (62, 520), (40, 640), (66, 1010, 1),
                         (0, 1010, 1)], left, 0, flip=way))
        folds = [place([(8 + k * 32, 0), (6 + k * 24, 300), (5 + k * 9, 630), (4 + k * 14, 1010)], left, 0,
                       flip=way) for k in range(5)]
        L.fill(d, "#a8596a")
        L.open(inside=d)
        L.soft(strokes(folds[1::2]), "#5d2238", 13, 6, .75)
        L.soft(strokes(folds[::2]), "#dd97a0", 13, 6, .75)
        L.close()
        L.line(spline(place([(0, 622), (30, 652), (52, 634)], left, 0, flip=way)), "#d9b06c", 9)
    lights = [(400 + math.cos(i * 2 * math.pi / n) * r, 62 + math.sin(i * 2 * math.pi / n) * r * .34)
              for r, n in ((186, 14), (120, 10)) for i in range(n)]
    L.soft("".join(f"M{num(x)} {num(y - 12)}h.1" for x, y in lights), "#ffe9b8", 30, 12, .8)
    L.line("M400 0V44M214 62C300 120 500 120 586 62M280 62C330 96 470 96 520 62M214 62C300 20 500 20 586 62",
           "#b98d4f", 4)
    for x, y in lights:
        L.line(f"M{num(x)} {num(y)}v-14", "#fffaf0", 5)
        L.fill(shape([(x - 3, y - 16, 1), (x, y - 28, 1), (x + 3, y - 16, 1)]), "#ffc46b")
        gem(L, x, y + 12, 5, "#f6ead6")
        gem(L, x, y + 24, 3.4, "#f6ead6")
    floor_shadow(L, "#6a4650")


def beach(L):
    """Sunset over the sea with two palms."""
    rnd = random.Random(3)
    sheet(L, L.lin(0, 0, 0, 840, (0, "#7f8fc4"), (.35, "#d59bb9"), (.7, "#f7b899"), (1, "#ffd9a0")))
    L.soft("".join(shape([(x - w, y), (x - w * .4, y - 15), (x + w * .3, y - 10), (x + w, y), (x, y + 7)])
                   for x, y, w in ((130, 250, 150), (620, 170, 190), (350, 400, 170), (700, 470, 150),
                                   (90, 540, 140), (480, 610, 190))), "#ffe0cf", 0, 8, .7)
    sheet(L, L.rad(190, 800, 480, (0, "#fff4c9"), (.12, "#ffe9b0", .9), (.4, "#ffd08f", .35),
                   (1, "#ffd08f", 0)))
    L.dot(190, 790, 50, "#fff8dd")
    sheet(L, L.lin(0, 820, 0, 1120, (0, "#d99aa0"), (.4, "#8f93bb"), (1, "#7fb3bd")), 820)
    L.line("".join(f"M{num(190 + rnd.uniform(-1, 1) * (26 + (y - 820) * .5))} {y}h{num(rnd.uniform(14, 60))}"
                   for y in range(826, 1080, 5)),
           "#ffeec4", 2.4, .8)
    L.line(strokes([(x, y), (x + 60, y - 4), (x + 130, y + 1)]
                   for x, y in ((rnd.uniform(-40, 760), y) for y in range(850, 1080, 17))), "#ffffff", 2, .5)
    shore = [(0, 1075), (140, 1050), (300, 1078), (460, 1052), (640, 1084), (800, 1056)]
    L.soft(spline([(x, y - 5) for x, y in shore]), "#ffffff", 18, 3, .9)
    L.fill(shape([corner(shore[0])] + shore[1:-1] + [corner(shore[-1]), (W, H, 1), (0, H, 1)]),
           L.lin(0, 1050, 0, H, (0, "#c9a28c"), (.2, "#e8c7a4"), (1, "#f3d9b5")))
    L.soft(strokes([(x, y), (x + 90, y - 8), (x + 200, y + 2)]
                   for x, y in ((30, 1180), (420, 1150), (560, 1260), (110, 1330), (480, 1390))),
           "#b98f78", 7, 4, .5)
    for x, lean, top in ((724, -70, 250), (792, -20, 400)):
        L.fill(tube([(x, 1130, 15), (x + lean * .25, 860, 11), (x + lean * .6, 560, 9), (x + lean, top, 7)],
                    False), L.lin(x - 40, 0, x + 10, 0, (0, "#8a5a5e"), (1, "#4e3448")))
        for turn in (-174, -146, -118, -64, -36, -6, 26, 156):
            way = -1 if abs(turn) > 90 else 1
            rib = [(px, py + i * i * 8) for i, (px, py) in enumerate(place([(0, 0), (62, 0), (124, 0),
                                                                            (184, 0)], x + lean, top, turn))]
            for slant, tone in ((24, "#41395a"), (48, "#574d6e")):
                leaflets = [(px, py, (64 - slant) * (1 - abs(i - 7) / 13))
                            for i, (px, py) in enumerate(sample(rib, 17))]
                L.line("".join(f"M{num(px)} {num(py)}l{way * slant // 2} {num(long)}"
                               for px, py, long in leaflets), tone, 4.6)
            L.line(spline(rib), "#6d5f7c", 3)
    floor_shadow(L, "#8a5a50")


SCENES = {"garden": garden, "ballroom": ballroom, "beach": beach}


@maker("scene", fitted=False)
def make_scene(_, view):
    return {"over": paint((SCENES[view],))}
