"""Places under the open sky."""
import math
import random

from draw.backdrop import (HORIZON, LEFT, RIGHT, H, across, bush, clouds, dabs, floor_lantern, glow, grass, haze,
                           light_string, petalled, petals_on_ground, potted_tree, rows, runner, sand, sheet, specks, steps, tuft)
from draw.flowers import leaves, rose
from kit.curves import corner, lerp, num, place, sample, shape, spline, strokes, taper, tube


def garden(L):
    """A rose arch over a path, in morning light."""
    rnd = random.Random(7)
    sheet(L, L.lin(0, 0, 0, 900, (0, "#bcdbe3"), (.55, "#f6e6cf"), (1, "#cfe0b4")))
    for tone, y, r, blur in (("#b5d1b0", 560, 120, 16), ("#93bb93", 700, 110, 10), ("#7aa781", 830, 90, 6)):
        trees = "".join(
            bush(rnd, x, y + rnd.uniform(-40, 40), r * rnd.uniform(.8, 1.2))
            for x in range(LEFT - 130, RIGHT + 161, 110))
        haze(L, trees + f"M{LEFT - 90} {y + r / 2}H{RIGHT + 90}V900H{LEFT - 90}Z", tone, blur)
    sheet(L, L.lin(0, 880, 0, H, (0, "#a5c98a"), (1, "#6f9d62")), 880)
    far = random.Random(3)  # shrubs where the lawn ends
    for tone, down, size in (("#628f68", 0, 1), ("#84b080", -9, .7)):
        L.soft("".join(bush(far, x, 882 + down, far.uniform(15, 33) * size) for x in range(LEFT - 20, RIGHT + 40, 26)), tone, 0, 3.4)
    for x, y, w in ((-190, 1080, 150), (970, 1110, 170), (-120, 1340, 210), (940, 1400, 220)):
        L.soft(shape([(x - w, y), (x, y - 16), (x + w, y), (x, y + 18)]), "#c3dca0", 0, 9, .55)
    L.soft(runner(886, 178, H + 40), "#ecdcc6", 0, 5)
    L.fill(runner(892, 172), "#ecdcc6")
    for y in rows(900, .11):
        w = 168 * (y - HORIZON) / (1355 - HORIZON)
        L.line(f"M{num(400 - w)} {num(y)}H{num(400 + w)}", "#b9a48f", 2, .4)
    blades = grass(L, rnd, 905, ("#5f9458", "#c3dfa0"), 190)
    for tone in ("#ffffff", "#f6c9d2", "#f6dc8a"):
        for x, y in rnd.sample(blades, 70):
            L.dot(x + (y - 800) * .06, y - (y - 800) * .07, 2 + (y - 900) / 130, tone)
    sheet(L, L.rad(130, 120, 760, (0, "#fff3cf", .85), (.5, "#fff3cf", .25), (1, "#fff3cf", 0)))
    hedge = [(x + rnd.uniform(-14, 14), 965 + min(abs(x - 400), 400) * .22 + rnd.uniform(-16, 16),
              rnd.uniform(34, 56)) for x in (*range(LEFT - 10, 270, 38), *range(540, RIGHT + 30, 38))]
    L.soft("".join(bush(rnd, x, y + 10, r) for x, y, r in hedge), "#4f7d55", 0, 3)
    L.soft("".join(bush(rnd, x - 5, y - 8, r * .72) for x, y, r in hedge), "#86b37c", 0, 5, .8)
    for tone in ("#e6a2ab", "#f6d3d2", "#fdf4ec"):
        petalled(L, [(x + rnd.uniform(-r, r) * .8, y + rnd.uniform(-r, r * .6) * .8) for x, y, r in hedge * 3], tone, 12)
    for x in (-450, -130, 930, 1250):
        potted_tree(L, x, 1190, 1.45, ("#4f7d55", "#86b37c"), ("#fdf4ec", "#f0b9b8"), "#c9a48c")
    L.soft("".join(f"M{x} -40L{x + 70} -40L{x + 620} 1200L{x + 380} 1200Z" for x in (-330, -130, 90)),
           "#fffbe6", 0, 18, .2)
    arch = "M92 1200V360C92 20 708 20 708 360V1200"
    for off, tone, w in ((0, "#a5907f", 21), (-1, "#f3e9dc", 17), (-4, "#fffdf7", 5)):
        L.open(f"translate({off} 0)")
        L.line(arch, tone, w)
        L.close()
    frame = sample([(92, 1190), (92, 760), (94, 420), (130, 230), (240, 130), (400, 98), (560, 130),
                    (670, 230), (706, 420), (708, 760), (708, 1190)], 101)
    rich = [
        .35 + .75 * max(math.exp(-((i - at) / w)**2) for at, w in ((27, 13), (76, 11), (4, 7), (97, 6)))
        for i in range(101)
    ]
    leaves(L, [(x + rnd.uniform(-12, 12), y, rnd.uniform(0, 360), rnd.uniform(30, 58) * k)
               for (x, y), k in zip(frame * 3, rich * 3)], "#6f9a6c")
    for i, ((x, y), k) in enumerate(zip(frame * 2, rich * 2)):
        if k > (.75 if i > 100 else .5) or i % 3 == 0:
            L.use(rose(L, rnd.choice(("#f4cfc9", "#fdf1e8", "#e5a1a4", "#f7dfc4"))),
                  x + rnd.uniform(-24, 24) * k, y + rnd.uniform(-14, 14),
                  rnd.uniform(.75, 1.35) * k, rnd.uniform(0, 360))
    petals_on_ground(L, "#f0b9b8")


def palm(L,
         x,
         foot,
         lean,
         top,
         turns,
         dark="#41395a",
         light="#574d6e",
         rib_tone="#6d5f7c",
         bark=("#8a5a5e", "#4e3448")):
    """A palm before the evening sky."""
    L.soft(shape([(x - 50, foot + 2), (x, foot - 14), (x + 90, foot + 4), (x + 10, foot + 16)]), "#b98f78", 0,
           5, .8)
    L.fill(
        tube([(x, foot, 15), (x + lean * .25, lerp(foot, top, .31), 11),
              (x + lean * .6, lerp(foot, top, .65), 9), (x + lean, top, 7)], False),
        L.lin(x - 40, 0, x + 10, 0, (0, bark[0]), (1, bark[1])))
    for n, turn in enumerate(turns):
        fan_out = place([(0, 0), (62, 0), (124, 0), (184, 0)], x + lean, top, turn)
        rib = sample([(px, py + i * i * 9) for i, (px, py) in enumerate(fan_out)], 27)
        for way, tone in ((-1, dark), (1, light if n % 2 else dark)):
            blades = ""
            for i, ((px, py), (qx, qy)) in enumerate(zip(rib, rib[1:])):
                ahead, long = math.atan2(qy - py, qx - px), 66 * math.sin(math.pi * (.16 + .8 * i / 27))**.8
                a = ahead + way * lerp(1.25, .45, i / 26)
                tip = px + long * math.cos(a), py + long * math.sin(a) + long * .3
                blades += taper([(px, py), (px + long * .5 * math.cos(a), py + long * .5 * math.sin(a)), tip], 7.5, .4)
            L.fill(blades, tone)
        L.line(spline(rib[::5]), rib_tone, 3)


PALM = -174, -146, -118, -64, -36, -6, 26, 156


def beach(L):
    """Sunset over the sea with palms."""
    rnd = random.Random(3)
    sheet(L, L.lin(0, 0, 0, 840, (0, "#7f8fc4"), (.35, "#d59bb9"), (.7, "#f7b899"), (1, "#ffd9a0")))
    clouds(L, ((130, 250, 150), (620, 170, 190), (350, 400, 170), (700, 470, 150), (90, 540, 140),
               (480, 610, 190), (-180, 330, 170), (980, 280, 170), (-130, 610, 150), (930, 600, 190)),
           "#ffe0cf", .7)
    sheet(L,
          L.rad(190, 800, 480, (0, "#fff4c9"), (.12, "#ffe9b0", .9), (.4, "#ffd08f", .35), (1, "#ffd08f", 0)))
    L.dot(190, 790, 50, "#fff8dd")
    L.soft("M820 824C880 770 930 780 980 752C1040 740 1080 780 1140 790V826Z", "#a5809c", 0, 2.4, .8)
    sheet(L, L.lin(0, 820, 0, 1120, (0, "#d99aa0"), (.4, "#8f93bb"), (1, "#7fb3bd")), 820)
    L.line(
        "".join(f"M{num(190 + rnd.uniform(-1, 1) * (26 + (y - 820) * .5))} {y}h{num(rnd.uniform(14, 60))}"
                for y in range(826, 1080, 5)), "#ffeec4", 2.4, .8)
    L.line(
        strokes([(x, y), (x + 60, y - 4), (x + 130, y + 1)]
                for x, y in ((rnd.uniform(LEFT - 40, RIGHT - 40), y) for y in range(850, 1080, 10))),
        "#ffffff", 2, .5)
    shore = [(LEFT, 1062), (-160, 1084), (0, 1075), (140, 1050), (300, 1078), (460, 1052), (640, 1084),
             (800, 1056), (960, 1080), (RIGHT, 1058)]
    L.soft(spline([(x, y - 5) for x, y in shore]), "#ffffff", 18, 3, .9)
    L.fill(shape([corner(shore[0]), *shore[1:-1],
                  corner(shore[-1]), (RIGHT, H, 1), (LEFT, H, 1)]),
           L.lin(0, 1050, 0, H, (0, "#c9a28c"), (.2, "#e8c7a4"), (1, "#f3d9b5")))
    L.soft(spline([(x, y + 22) for x, y in shore]), "#a98a86", 26, 8, .5)  # wet sand
    L.soft(spline([(x, y + 40) for x, y in shore]), "#f6ddc4", 5, 3, .8)
    sand(L, rnd, 1120, "#fdeccb", "#b98a70")
    prints = [(236 + 13 * i + 16 * (-1)**i, 1128 + 27 * i + i * i * .7, .5 + .05 * i) for i in range(9)]
    for dy, tone, op in ((0, "#a8765c", .6), (3, "#fdeccb", .5)):
        L.soft("".join(shape(place([(0, -15), (6, -9), (5, 4), (3.5, 14), (-3.5, 14), (-5, 4), (-6, -9)], x, y + dy, -14, k))
                       for x, y, k in prints), tone, 0, 1.4, op)
    for x, y, k in ((-330, 1180, .9), (34, 1180, .9), (-130, 1300, 1.1), (802, 1230, 1.1), (1010, 1260, 1), (-20, 1650, 1.6),
                    (850, 1600, 1.7)):
        tuft(L, rnd, x, y, k, ("#8a8f5c", "#b3ab68", "#d8c98a"))
    shells(L, rnd)
    petals_on_ground(L, "#f7b9b4", 1150, 120)
    for x, y, k in ((180, 1160, .74), (600, 1150, .74), (120, 1262, 1), (676, 1256, 1), (30, 1420, 1.3), (770, 1420, 1.3)):
        floor_lantern(L, x, y, k)
    for x, foot, lean, top in ((850, 1130, -20, 250), (960, 1130, -20, 430), (-196, 1150, 74, 330),
                               (1040, 1150, 30, 300), (-480, 1140, -40, 430), (1290, 1140, -50, 460)):
        palm(L, x, foot, lean, top, PALM)


def shells(L, rnd):
    """Scallops, snails and starfish that the sea has left."""
    star = [(0, -13), (4, -4), (13, -3), (6, 4), (8, 13), (0, 8), (-8, 13), (-6, 4), (-13, -3), (-4, -4)]
    scallop = [(0, 12, 1), (-11, 1), (-9, -8), (0, -12), (9, -8), (11, 1)]
    for i, (x, y, k) in enumerate(((-40, 1250, 1), (250, 1210, .6), (860, 1200, .8), (700, 1345, 1.3), (78, 1330, 1.2),
                                   (108, 1346, .8), (734, 1362, .9), (-210, 1400, 1.3), (940, 1420, 1.3), (170, 1590, 1.7),
                                   (640, 1560, 1.6), (560, 1180, .5), (40, 1215, .7))):
        turn, is_star = rnd.uniform(-40, 40), i % 3 == 0
        d = shape(place(star if is_star else scallop, x, y, turn, k))
        L.soft(shape(place(scallop, x + 3 * k, y + 5 * k, turn, k)), "#8a5a4a", 0, 2.4, .45)
        L.fill(d, "#ee9a80" if is_star else ("#fff1e2", "#f7cfc0")[i % 2])
        L.line(d, "#a8705c", 1, .7)
        if not is_star:
            L.line(strokes(place([(0, 10), (dx, -9)], x, y, turn, k) for dx in (-6, -2, 2, 6)), "#c98f7c", 1.2, .8)


def orchard(L):
    """An alley of blossoming trees."""
    rnd = random.Random(11)
    sheet(L, L.lin(0, 0, 0, 900, (0, "#a9bfe0"), (.5, "#dcc4dc"), (1, "#f3d6c4")))
    haze(
        L, "".join(bush(rnd, x, 760 + rnd.uniform(-30, 30), 96) for x in range(LEFT - 80, RIGHT + 100, 90)) +
        f"M{LEFT - 90} 790H{RIGHT + 90}V900H{LEFT - 90}Z", "#a9b7a4", 12)
    sheet(L, L.lin(0, 860, 0, H, (0, "#9fbf86"), (1, "#6f9a5c")), 860)
    L.soft(runner(862, 176, H + 60), "#c8cf9a", 0, 12, .75)
    grass(L, rnd, 890, ("#5f8f55", "#b9d692"))
    trees = [(k, way * (100 + 214 * k)) for k in (.34, .5, .74, 1.1, 1.6, 2.3) for way in (-1, 1)]
    trees += [(k, way * far * k) for k, far in ((.4, 1180), (.62, 1010), (.9, 850)) for way in (-1, 1)]
    for k, off in sorted(trees):
        way = 1 if off > 0 else -1
        foot, tall = 880 + 330 * (k - .34), 1 + .55 * min(1, (k - .3) / 1.3)
        x = 400 + off
        trunk = [(x, foot, 17 * k), (x - way * 8 * k, foot - 150 * k * tall, 13 * k),
                 (x - way * 26 * k, foot - 300 * k * tall, 9 * k)]
        L.soft(shape([(x - 90 * k, foot + 6), (x, foot - 4), (x + 130 * k, foot + 8), (x, foot + 20 * k)]),
               "#48683f", 0, 6, .5)
        L.fill(tube(trunk, False), L.lin(x - 18 * k, 0, x + 18 * k, 0, (0, "#a08078"), (1, "#5f4450")))
        for turn, long in ((-40, 150), (24, 170), (58, 130)):
            bx, by = place([(0, -long * k)], *trunk[1][:2], turn)[0]
            L.line(
                spline(
                    [trunk[1][:2], (lerp(trunk[1][0], bx, .5) - 8 * k, lerp(trunk[1][1], by, .5)), (bx, by)]),
                "#6d5058", 9 * k)
        blossom(L, rnd, x - way * 26 * k, foot - (150 * tall + 225) * k, 215 * k)
    sheet(L, L.rad(180, 160, 640, (0, "#fff3df", .6), (1, "#fff3df", 0)))
    dabs(L, [(rnd.uniform(LEFT, RIGHT), rnd.uniform(300, 1300)) for _ in range(100)], ("#fbdfe6", "#f3c3d0"),
         7)
    petals_on_ground(L, "#f8d3dc", 1000, 240)


def blossom(L, rnd, x, y, r):
    """The crown of a tree in flower, lit from the upper left."""
    n = max(16, round((r / 25)**2))  # near crowns have more blossoms, not larger ones
    puff, turn = r / n**.5, rnd.uniform(0, 6)
    heads = []  # evenly spread in an uneven disc; and how much light each has
    for i in range(n):
        a, far = i * 2.4 + rnd.uniform(-.2, .2), ((i + .5) / n)**.5
        wide = far * (1 + .13 * math.sin(3 * a + turn) + .07 * math.sin(5 * a - turn))
        dx, dy = wide * math.cos(a), wide * math.sin(a) * .8
        heads.append((x + r * dx, y + r * dy, -.5 * dx - dy + rnd.uniform(-.2, .2)))
    for tone, shift, size, least in (("#b97a9a", .34, 1.5, -9), ("#d797b2", .08, 1.42, -9),
                                     ("#e6abc0", -.1, 1.2, -.5), ("#f0c0d0", -.25, 1, .1)):
        L.soft(
            "".join(
                bush(rnd, px + shift * puff * .7, py + shift * puff, size * puff) for px, py, light in heads
                if light > least), tone, 0, 1 + puff / 16, .94)
    for tone, times, least, most in (("#d38cab", 3, -9, .2), ("#efb9cd", 4, -.8, .6), ("#fad6e2", 4, -.2, 9),
                                     ("#fff2f5", 3, .3, 9)):
        spots = [(px + rnd.gauss(0, .85) * puff, py + rnd.gauss(0, .85) * puff) for px, py, light in heads * times
                 if least < light + rnd.gauss(0, .2) < most]
        if puff > 20:
            petalled(L, spots, tone, puff * .46, "#d9688f")
        else:  # too far for petals
            L.line("".join(f"M{num(px)} {num(py)}h.1" for px, py in spots), tone, max(3, puff * .34), .9)


def forest(L):
    """An old wood at night, full of small lights."""
    rnd = random.Random(6)
    sheet(L, L.lin(0, 0, 0, 1000, (0, "#3d4f78"), (.5, "#6f86a0"), (1, "#a9bfae")))
    sheet(L, L.rad(420, 620, 460, (0, "#f3e9c4", .75), (.5, "#d9dfc0", .35), (1, "#d9dfc0", 0)))
    for tone, n, k in (("#7f94a0", 23, .45), ("#5f7688", 16, .75), ("#3f4f68", 11, 1.35)):
        for i in range(n):
            x = LEFT + (i + rnd.uniform(.2, .8)) * (RIGHT - LEFT) / n
            if k > .6 and 210 < x < 590:
                continue
            w, foot = 24 * k, 920 + 90 * k
            L.soft(
                tube([(x, foot + 50, w * 1.5), (x + rnd.uniform(-9, 9), 600, w),
                      (x + rnd.uniform(-30, 30), -40, w * .7)], False), tone, 0,
                3.4 - 2 * k if k < 1.3 else .6)
            for side in (-1, 1):
                y = rnd.uniform(120, 520)
                L.line(spline([(x, y), (x + side * 60 * k, y - 60 * k), (x + side * 130 * k, y - 84 * k)]),
                       tone, 9 * k, .95)
    crowns = [(x, rnd.uniform(-20, 150)) for x in range(LEFT - 40, RIGHT + 60, 34)]
    L.soft("".join(bush(rnd, x, y, 78) for x, y in crowns), "#34506a", 0, 9, .85)
    L.soft("".join(bush(rnd, x, y - 26, 56) for x, y in crowns), "#4f7a80", 0, 9, .7)
    sheet(L, L.lin(0, 930, 0, H, (0, "#86a078"), (1, "#48684f")), 930)
    L.soft("".join(bush(rnd, x, 930 + rnd.uniform(-8, 8), 34) for x in range(LEFT - 20, RIGHT + 40, 36)),
           "#7f9a86", 0, 9, .9)
    L.soft(
        shape([(372, 930, 1), (440, 930, 1), (560, 1030), (500, 1180), (640, 1400), (660, H + 60, 1),
               (120, H + 60, 1), (170, 1400), (290, 1180), (330, 1030)]), "#d3c9a4", 0, 12, .8)
    petals_on_ground(L, "#8f9a72", 1000, 260, 3)  # old leaves
    grass(L, rnd, 980, ("#3a5c48", "#9ab884"), 250)
    ferns = [(x, 990 + min(abs(x - 400), 420) * .5 + rnd.uniform(-20, 20))
             for x in (*range(LEFT - 10, 220, 26), *range(600, RIGHT + 20, 26))]
    for x, y in ferns:
        for turn in range(-70, 71, 20):
            L.line(spline(place([(0, 0), (0, -46), (6, -84)], x, y, turn)),
                   ("#5f8a62", "#7fae78", "#456a52")[turn // 20 % 3], 5)
    for x, y, k in ((96, 1180, 1.3), (150, 1216, .8), (690, 1160, 1.2), (734, 1206, .7), (54, 1230, .7),
                    (-180, 1270, 1.2), (-120, 1300, .7), (960, 1290, 1.4), (1020, 1310, .8)):
        L.fill(f"M{num(x - 9 * k)} {y}h{num(18 * k)}l-4 {num(-44 * k)}h{num(-10 * k)}Z", "#f3e6d6")
        cap = shape(
            place([(-38, -38, 1), (-24, -70), (0, -80), (24, -70), (38, -38, 1), (0, -31)], x, y, 0, k))
        L.fill(cap, L.rad(x - 10, y - 66 * k, 60 * k, (0, "#f0a08a"), (1, "#a8405a")))
        for dx, dy in ((-14, -54), (8, -62), (20, -48), (-2, -46)):
            L.dot(x + dx * k, y + dy * k, 4.4 * k, "#fff3e6", .95)
    light_string(L, (LEFT - 20, 190), (-10, 250), 70, 12)
    light_string(L, (-20, 250), (420, 190), 90, 15)
    light_string(L, (380, 200), (820, 290), 100, 15)
    light_string(L, (810, 290), (RIGHT + 20, 200), 60, 11)
    flies = [(rnd.uniform(LEFT + 20, RIGHT - 20), rnd.uniform(280, 1300)) for _ in range(84)]
    glow(L, flies, "#fff0a8", 22, .6)
    for x, y in flies:
        L.dot(x, y, rnd.uniform(1.4, 3), "#fffbe0")


def desert(L):
    """Dunes at dusk with lanterns, carpets and a tent."""
    rnd = random.Random(9)
    sheet(L, L.lin(0, 0, 0, 900, (0, "#4d4a86"), (.35, "#9a6f9f"), (.7, "#e59a86"), (1, "#f6c690")))
    specks(L, rnd, 150, (LEFT, 0, RIGHT, 380), 1.3, "#fff8ea", .9)
    glow(L, [(596, 190)], "#fff3d8", 110, .35)
    L.fill("M603 157A34 34 0 1 0 630 204A29 29 0 0 1 603 157Z", "#fff3d8")
    for pts, light, dark in (([(LEFT, 770), (-140, 730), (0, 800), (150, 742), (330, 800), (520, 730),
                               (690, 772), (800, 730), (960, 780), (RIGHT, 736)], "#d88f84", "#b06f80"), ([
                                   (LEFT, 800), (-100, 880), (190, 812), (360, 880), (560, 806), (800, 872),
                                   (1000, 800), (RIGHT, 840)
                               ], "#e3a07e", "#b0686a"), ([(LEFT, 930), (-160, 890), (0, 960), (240, 880),
                                                           (470, 950), (640, 890), (800, 930), (980, 880),
                                                           (RIGHT, 920)], "#eab78c", "#c07f6c")):
        L.fill(
            spline(pts) + f"L{RIGHT} {H}L{LEFT} {H}Z",
            L.lin(0, pts[1][1], 0, pts[1][1] + 300, (0, light), (1, dark)))
        L.line(spline(pts), "#ffe0b4", 3, .6)
        L.soft(spline([(x + 30, y + 26) for x, y in pts]), dark, 26, 10, .45)
    sheet(L, L.lin(0, 1000, 0, H, (0, "#e6b08a", 0), (.24, "#e6b48c"), (1, "#f0cda4")), 1000)
    sand(L, rnd, 1030, "#fbe3bf", "#b87f68")
    for x, k in ((-470, .56), (1320, .6), (40, 1), (1010, .86)):
        L.open(f"translate({x} 1050) scale({k}) translate(-70 -1050)")
        tent(L)
        L.close()
    for x, y, k in ((-330, 1190, .8), (-30, 1330, 1.1), (764, 1330, 1.2), (1120, 1240, 1), (120, 1150, .6), (726, 1660, 1.5)):
        tuft(L, rnd, x, y, k, ("#8f6a4a", "#b98f5c", "#dcb878"))
    carpet = shape([(250, 1092, 1), (560, 1092, 1), (690, 1420, 1), (110, 1420, 1)])
    L.soft(carpet, "#8a4a50", 8, 6, .5)
    L.fill(carpet, "#a8485a")
    L.open(inside=carpet)
    for y, tone, w in ((1108, "#e6c27a", 7), (1402, "#e6c27a", 12), (1134, "#3f5f80", 9), (1368, "#3f5f80",
                                                                                           16)):
        L.line(f"M100 {y}H700", tone, w)
    for i in range(5):
        for q in range(7):
            y, k = 1172 + i * 42, .7 + i * .16
            L.fill(
                shape(
                    place([(0, -14, 1), (16, 0, 1), (0, 14, 1), (-16, 0, 1)], 400 + (q - 3) * 52 * k, y, 0,
                          k)), ("#f0d2a0", "#d98a6a", "#6f93a8")[(i + q) % 3])
    L.close()
    L.line(carpet, "#6a2a40", 2)
    for x, y, k in ((660, 1120, 1), (734, 1190, 1.35), (598, 1076, .7), (196, 1130, .9), (-90, 1210, 1.2),
                    (-150, 1150, .8), (890, 1160, .9)):
        floor_lantern(L, x, y, k)


def tent(L):
    """A striped tent, lit from inside."""
    cloth = shape([(-100, 626, 1), (70, 430), (240, 626, 1), (208, 1030, 1), (-74, 1046, 1)])
    L.soft("M-110 1040H250L230 1064H-80Z", "#8a4a50", 0, 9, .5)
    L.fill(cloth, "#a54a56")
    L.open(inside=cloth)
    for i in range(11):
        L.fill(f"M70 430L{-150 + i * 44} 1070h22Z", "#f0d2b0", .9)
    L.soft("M-110 1050V620L70 430L-10 1060Z", "#4d2440", 0, 14, .35)
    L.close()
    L.fill(shape([(10, 1040, 1), (70, 640, 1), (134, 1034, 1)]), "#5f2f48")
    L.soft("M72 900h.1", "#ffcf8a", 150, 34, .7)
    L.line(spline([(-100, 626), (-20, 600), (70, 620), (160, 600), (240, 626)]), "#e6c27a", 6)
    L.line("M70 432V396", "#6a4a2a", 5)
    L.fill("M70 396l30 9l-30 10Z", "#e6c27a")


def harbour(L):
    """A quay with painted houses and sailing boats."""
    rnd = random.Random(21)
    sheet(L, L.lin(0, 0, 0, 800, (0, "#8fb4d6"), (.6, "#cfd6e0"), (1, "#f3dcc4")), 0, 1000)
    clouds(L, ((-120, 150, 160), (230, 90, 190), (640, 190, 200), (960, 110, 170), (420, 270, 140)),
           "#fffaf4", .85)
    x, i = LEFT, 0
    tones = ["#d99a82", "#e6c58f", "#9fb7a8", "#c98a94", "#a9b4cc", "#e3b8a0", "#b9a3bd", "#d8a86f"]
    while x < RIGHT:
        w, top = rnd.randint(96, 138), rnd.randint(380, 500)
        c = tones[i % len(tones)]
        L.fill(f"M{x} {top}h{w}V820h{-w}Z", L.lin(x, 0, x + w, 0, (0, c), (1, "#8f7488" if i % 2 else c)))
        if i % 2:
            L.fill(f"M{x - 5} {top}l{w / 2 + 5:.0f} -58l{w / 2 + 5:.0f} 58Z", "#a5605a")
        else:
            L.fill(f"M{x - 4} {top - 14}h{w + 8}v18h{-w - 8}Z", "#f6ebe0")
        for r in range((800 - top) // 84):
            for q in range(3):
                wx, wy = x + 13 + q * (w - 16) / 3, top + 26 + r * 82
                L.fill(f"M{wx:.0f} {wy}h19v40h-19Z", "#ffe9b8" if rnd.random() < .25 else "#5f7490")
                L.line(f"M{wx:.0f} {wy}h19v40h-19ZM{wx + 9.5:.1f} {wy}v40", "#fbf3ea", 2.4)
                L.fill(f"M{wx - 7:.0f} {wy}h6v40h-6ZM{wx + 20:.0f} {wy}h6v40h-6Z",
                       ("#5f8a86", "#8f4f5a", "#4f6a94")[i % 3])
        if i % 3 == 1:
            L.fill(f"M{x + 4} 742h{w - 8}l10 26h{-w - 12}Z", "#f3e6dc")
            L.fill("".join(f"M{x + 4 + k * 20} 742h10l3 26h-12Z" for k in range((w - 8) // 20)), "#c8596a")
        x, i = x + w, i + 1
    sheet(L, L.lin(0, 816, 0, 1010, (0, "#7fa0b4"), (1, "#a3c0c6")), 816, 1010)
    L.line(
        "".join(f"M{num(rnd.uniform(LEFT, RIGHT))} {y}h{num(rnd.uniform(24, 90))}"
                for y in range(824, 1004, 4)), "#e9f1f0", 2.2, .5)
    for bx, by, k, hull in ((-190, 930, 1.1, "#3f5f80"), (70, 900, .8, "#a8485a"), (690, 905, .85, "#f3ebe0"),
                            (930, 940, 1.2, "#4f7a70")):
        sailing_boat(L, bx, by, k, hull)
    sheet(L, L.lin(0, 1000, 0, H, (0, "#b3a39c"), (1, "#dccbbd")), 1000)
    sheet(L, "#efe2d4", 992, 1014)
    lines = [1014, *rows(1014, .12), H]
    L.line(
        across(*lines[:-1]) + "".join(
            f"M{num(400 + q * (top - HORIZON) * .23)} {num(top)}L{num(400 + q * (foot - HORIZON) * .23)} {num(foot)}"
            for r, (top, foot) in enumerate(zip(lines, lines[1:]))
            for q in (i + .5 * (r % 2) for i in steps((top - HORIZON) * .23))), "#8d7c7c", 2, .4)
    for bx in (-160, 120, 690, 960):
        d = shape([(bx - 17, 1034, 1), (bx - 13, 984), (bx - 21, 968), (bx, 958), (bx + 21, 968),
                   (bx + 13, 984), (bx + 17, 1034, 1)])
        L.fill(d, L.lin(bx - 20, 0, bx + 20, 0, (0, "#7f8694"), (1, "#3f4658")))
        L.line(spline([(bx - 14, 990), (bx, 998), (bx + 14, 990)]), "#d8c49a", 7)
    gulls(L, ((250, 330, 1), (310, 300, .7), (560, 360, .8), (-60, 300, .9), (880, 330, 1)))


def sailing_boat(L, x, y, k, hull):
    L.line(f"M{x} {y}v{-330 * k:.0f}M{x} {y - 40 * k:.0f}h{120 * k:.0f}", "#7a5a48", 7 * k)
    sail = shape([(x + 8, y - 316 * k, 1), (x + 60 * k, y - 170 * k), (x + 118 * k, y - 52 * k, 1),
                  (x + 8, y - 52 * k, 1)])
    jib = shape([(x - 8, y - 300 * k, 1), (x - 50 * k, y - 150 * k), (x - 100 * k, y - 36 * k, 1),
                 (x - 8, y - 46 * k, 1)])
    L.fill(sail + jib, L.lin(x - 100, 0, x + 120, 0, (0, "#fffaf2"), (.6, "#efe0d2"), (1, "#c9b0b0")))
    L.fill(
        shape([(x - 130 * k, y - 26 * k, 1), (x, y - 14 * k), (x + 140 * k, y - 30 * k, 1),
               (x + 104 * k, y + 26 * k), (x - 96 * k, y + 26 * k)]), hull)
    L.line(spline([(x - 130 * k, y - 26 * k), (x, y - 14 * k), (x + 140 * k, y - 30 * k)]), "#f6ead6", 5 * k)
    L.soft(f"M{x - 110 * k:.0f} {y + 36 * k:.0f}h{210 * k:.0f}", "#4a6474", 12, 4, .5)


def gulls(L, birds):
    for x, y, k in birds:
        L.line(f"M{x - 26 * k:.0f} {y - 8}q{13 * k:.0f} -10 {26 * k:.0f} 6q{13 * k:.0f} -16 {26 * k:.0f} -6",
               "#fffaf4", 4 * k)
