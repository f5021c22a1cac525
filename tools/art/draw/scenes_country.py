"""Places far from town: a field of lavender, a camp, a lighthouse and a skating pond."""
import math
import random

from draw.backdrop import (HORIZON, LEFT, RIGHT, H, bush, clouds, flames, glow, grass, haze, light_string,
                           sheet, snowy_fir, specks)
from draw.scenes_outdoors import gulls
from kit.colour import mix
from kit.curves import num, place, shape, spline


def cypress(L, x, foot, tall, wide, light="#8fa86f", dark="#4f6f58"):
    tree = shape([(x, foot - tall, 1), (x + wide * .7, foot - tall * .55), (x + wide, foot - tall * .22),
                  (x + wide * .4, foot, 1), (x - wide * .4, foot, 1), (x - wide, foot - tall * .22),
                  (x - wide * .7, foot - tall * .55)])
    L.soft(tree, L.lin(x - wide, 0, x + wide, 0, (0, light), (1, dark)), 0, 1.4)
    L.soft(
        spline([(x - wide * .3, foot - tall * .1), (x - wide * .35, foot - tall * .5),
                (x - 2, foot - tall * .9)]), mix(light, "#fff3c4", .4), wide * .3, wide * .12, .6)


def lavender_rows(L, rnd):
    """Rows that run to the point behind the figure: a low hedge each, and flowers on their stems, the nearest last."""
    far, rows = 800, [way * (300 * i - 60) for i in range(1, 30) for way in (-1, 1)]
    for tone, reach, up in (("#93746a", 116, -20), ("#63765c", 98, 0), ("#66588f", 92, 20), ("#7767a8", 70, 44)):
        L.fill("".join(f"M400 {far}L{num(400 + (at - reach) * 1.2)} {num(far + (H - far - up) * 1.2)}"
                       f"H{num(400 + (at + reach) * 1.2)}Z" for at in rows), tone)
    sheet(L, L.lin(0, far, 0, far + 90, (0, "#b3a0d6"), (.3, "#a994cf", .75), (1, "#a994cf", 0)), far, far + 90)
    k = .05
    while k < 1.12:
        flowers = []
        for at in rows:
            if abs(at) * k < RIGHT - 300:
                for _ in range(17 if k > .3 else 12):
                    u, high = rnd.uniform(-1, 1), rnd.uniform(54, 92) * k
                    foot = far + (H - far - 34 * (1 - u * u) - rnd.uniform(0, 24)) * k
                    flowers.append((400 + (at + 96 * u) * k, foot, (u * 14 + rnd.uniform(-8, 8)) * k, high))
        L.line("".join(f"M{num(x)} {num(y)}l{num(dx)} {num(-high)}" for x, y, dx, high in flowers), "#5f5590", 5 * k)
        # Whorls of buds, smaller towards the tip: the shaded ones first, then those in the light.
        for tone, wide, steps, shift in (("#7763b0", 12, (.4, .55, .7), 1), ("#9c86d4", 9.5, (.42, .57, .72, .86), -1),
                                         ("#cdbbf2", 5.5, (.46, .62, .77, .92, 1.02), -2.4)):
            some = flowers if k > .2 else flowers[::2]
            L.line("".join(f"M{num(x + dx * t + shift * k)} {num(y - high * t)}h.1" for x, y, dx, high in some
                           for t in steps), tone, wide * k)
        k *= 1.075


def lavender(L):
    """Rows of lavender that run to a farmhouse in the evening sun."""
    rnd = random.Random(31)
    sheet(L, L.lin(0, 0, 0, 800, (0, "#a9b4e0"), (.45, "#e6c4d6"), (.8, "#ffd9ae"), (1, "#fff0c4")))
    clouds(L, ((60, 170, 170), (610, 120, 190), (330, 300, 150), (-170, 330, 160), (930, 290, 190),
               (760, 430, 140)), "#fff0e6", .8)
    sheet(L, L.rad(640, 640, 420, (0, "#fff6d0", .95), (.4, "#ffe3a0", .5), (1, "#ffe3a0", 0)))
    haze(
        L,
        f"M{LEFT - 60} 700C-160 620 20 640 170 690C330 640 470 650 620 700C780 630 960 640 {RIGHT + 60} 690V860"
        f"H{LEFT - 60}Z", "#b9a9cc", 9)
    haze(L, f"M{LEFT - 60} 760C-100 700 120 720 330 752C560 700 820 716 {RIGHT + 60} 750V860H{LEFT - 60}Z",
         "#9fb08f", 5)
    L.fill("M182 730h150v76h-150Z", L.lin(182, 0, 332, 0, (0, "#fbe9cc"), (1, "#d3ac94")))
    L.fill("M170 734l36 -40h104l34 40Z", "#c07a60")
    L.fill("M332 756h64v50h-64Z", "#e3c4a4")
    L.fill("M328 760l12 -22h50l12 22Z", "#b06a56")
    L.fill("M202 752h16v22h-16ZM240 752h16v22h-16ZM280 752h16v22h-16ZM240 784h18v22h-18ZM352 772h14v16h-14Z",
           "#7f8fa8")
    for x, k in ((150, 1), (122, .8), (424, .9), (-210, 1.3), (-160, 1), (880, 1.1), (930, 1.4), (1010, 1)):
        cypress(L, x, 814, 150 * k, 17 * k)
    sheet(L, L.lin(0, 800, 0, H, (0, "#b9a6d6"), (.07, "#a690c6"), (.24, "#b09088"), (1, "#a98468")), 800)
    lavender_rows(L, rnd)
    bees = [(rnd.uniform(0, 800), rnd.uniform(820, 1250)) for _ in range(26)]
    glow(L, bees, "#fff3c0", 17, .8)


def camp(L):
    """White tents, lights and a fire under a sky full of stars."""
    rnd = random.Random(37)
    sheet(L, L.lin(0, 0, 0, 900, (0, "#1f2858"), (.45, "#4a4a8c"), (.8, "#a8709a"), (1, "#e6a08a")))
    L.soft(
        "M-640 700C-60 420 160 330 420 170C600 60 760 -20 900 -60L1100 40C860 120 700 220 520 330C260 480 0 600 -640 860Z",
        "#b9a9e0", 0, 40, .3)
    specks(L, rnd, 380, (LEFT, 0, RIGHT, 700), 1.5, "#fffaf0", .9)
    specks(L, rnd, 40, (LEFT, 0, RIGHT, 600), 3, "#fffaf0", .95)
    L.line("M640 120L760 200", "#fffaf0", 3, .8)
    for tone, base, high, seed in (("#5f5288", 800, 120, 1), ("#483f70", 850, 90, 2)):
        ridge = [(x, base - high * (.4 + .6 * abs(math.sin(x * .011 * seed + seed))))
                 for x in range(LEFT, RIGHT + 80, 70)]
        L.fill(spline(ridge) + f"L{RIGHT + 80} 940H{LEFT}Z", tone)
    sheet(L, L.lin(0, 880, 0, H, (0, "#7a5a78"), (.3, "#a97a78"), (1, "#c99a84")), 880)
    L.soft("".join(bush(rnd, x, 884 + rnd.uniform(-8, 8), 24) for x in range(LEFT, RIGHT + 40, 34)),
           "#4f4468", 0, 4)
    for x, foot, k in ((60, 1020, .9), (740, 1020, .9), (-480, 1040, 1), (1290, 1040, 1), (-190, 1110, 1.35),
                       (1000, 1110, 1.35)):
        bell_tent(L, x, foot, k)
    for a, b in (((60, 700), (400, 560)), ((400, 560), (740, 700)), ((-190, 600), (60, 700)),
                 ((740, 700), (1000, 600)), ((-480, 660), (-190, 600)), ((1000, 600), (1290, 660))):
        light_string(L, a, b, 70, 15)
    L.line("M400 960V556", "#5a4258", 9)
    rug = shape([(176, 1190, 1), (624, 1190, 1), (736, 1470, 1), (64, 1470, 1)])
    L.soft(rug, "#5a3a50", 10, 8, .5)
    L.fill(rug, "#3f6f80")
    L.open(inside=rug)
    for y, tone, w in ((1208, "#f0d08a", 9), (1450, "#f0d08a", 14), (1232, "#c8586a", 13), (1416, "#c8586a",
                                                                                            20)):
        L.line(f"M40 {y}H760", tone, w)
    for i in range(4):
        for q in range(-4, 5):
            k = .9 + i * .14
            L.fill(
                shape(
                    place([(0, -17, 1), (24, 0, 1), (0, 17, 1), (-24, 0, 1)], 400 + q * 66 * k, 1272 + i * 40,
                          0, k)), ("#f6e3bc", "#e59a78", "#f0d08a")[(i + q) % 3])
    L.close()
    for x, y, k in ((-70, 1330, 1.2), (880, 1320, 1.2)):  # a fire, and cushions around another
        L.soft(shape([(x - 130 * k, y), (x, y - 26 * k), (x + 130 * k, y), (x, y + 30 * k)]), "#5a3a50", 0,
               12, .5)
        if x < 0:
            glow(L, [(x, y - 50 * k)], "#ffb45a", 330 * k, .6)
            for turn in (-64, -30, 30, 64):
                L.line(
                    "M{} {}L{} {}".format(
                        *map(num, (*place([(0, 10)], x, y, turn)[0], *place([(0, -74 * k)], x, y, turn)[0]))),
                    "#6a4038", 17 * k)
            flames(L, x, y, k)
        else:
            for dx, dy, tone in ((-60, -8, "#c8586a"), (54, -12, "#f0d08a"), (0, 14, "#7f6fb0")):
                d = shape(
                    place([(-56, 0), (-46, -46), (0, -54), (46, -46), (56, 0), (0, 14)], x + dx * k,
                          y + dy * k, 0, k))
                L.fill(d, L.lin(0, y - 60, 0, y + 20, (0, mix(tone, "#ffffff", .3)), (1, tone)))
                L.line(d, mix(tone, "#3a1f3f", .5), 2, .6)


def bell_tent(L, x, foot, k):
    """A round white tent, lit from inside."""
    L.open(f"translate({x} {foot}) scale({k})")
    L.soft(shape([(-190, 0), (0, -16), (190, 0), (0, 26)]), "#3f2f50", 0, 11, .5)
    glow(L, [(0, -110)], "#ffd08a", 330, .35)
    cloth = shape([(0, -354, 1), (56, -236), (158, -112, 1), (166, 0, 1), (0, 14), (-166, 0, 1),
                   (-158, -112, 1), (-56, -236)])
    L.fill(cloth, L.lin(-166, 0, 166, 0, (0, "#fff3dc"), (.5, "#ffe6bc"), (1, "#d3a08c")))
    L.line("M0 -354C-20 -240 -80 -140 -92 0M0 -354C20 -240 80 -140 92 0M-158 -112Q0 -86 158 -112", "#c08a7a",
           3, .6)
    door = shape([(0, -232, 1), (46, -100), (58, 8, 1), (-58, 8, 1), (-46, -100)])
    L.fill(door, L.lin(0, -232, 0, 8, (0, "#ffc878"), (1, "#b0605a")))
    L.fill(shape([(0, -232, 1), (-20, -110), (-58, 8, 1), (-80, 4, 1), (-58, -90)]), "#fffaec")
    L.fill(shape([(0, -232, 1), (20, -110), (58, 8, 1), (80, 4, 1), (58, -90)]), "#f3dcc4")
    L.line("M-166 -4L-226 20M166 -4L226 20M0 -354V-378", "#e6d0b8", 4)
    L.fill("M0 -378l36 10l-36 11Z", "#e2708a")
    L.close()


def lighthouse(L):
    """A striped lighthouse on its cliff, with the wind in the grass."""
    rnd = random.Random(43)
    sheet(L, L.lin(0, 0, 0, 800, (0, "#6f9fce"), (.6, "#c3d9e6"), (1, "#f8ead0")))
    clouds(L, ((-150, 170, 200), (130, 300, 160), (560, 110, 190), (940, 360, 190), (420, 440, 140),
               (-210, 500, 150)), "#ffffff", .9)
    sheet(L, L.lin(0, 770, 0, 1040, (0, "#5f94b8"), (1, "#3f7a9c")), 770)
    L.line(
        "".join(f"M{num(rnd.uniform(LEFT, RIGHT))} {y}h{num(rnd.uniform(20, 90))}"
                for y in range(778, 1030, 6)), "#e6f3f6", 2.4, .5)
    for x, y, k in ((60, 800, .8), (190, 786, .45), (-150, 812, 1)):
        L.fill(shape(place([(-40, 0, 1), (40, 0, 1), (28, 16, 1), (-28, 16, 1)], x, y, 0, k)), "#a8485a")
        L.fill(shape(place([(2, -86, 1), (34, -8), (2, -6, 1)], x, y, 0, k)), "#ffffff")
        L.fill(shape(place([(-3, -70, 1), (-3, -6, 1), (-30, -8)], x, y, 0, k)), "#e9f0f4")
    cliff = shape([(430, 1060, 1), (470, 900), (560, 840), (600, 790, 1), (900, 770, 1), (RIGHT, 790, 1),
                   (RIGHT, 1100, 1)])
    L.fill(cliff, L.lin(430, 0, 760, 0, (0, "#a98f84"), (.5, "#c9b09c"), (1, "#8fa878")))
    L.line("M480 930L560 1000M540 880L600 1000M600 850L640 980M500 990L540 1040", "#7a645f", 5, .5)
    L.soft(f"M590 790Q760 766 {RIGHT + 20} 782V860Q760 830 610 850Z", "#9fc47a", 0, 5)
    tower = "M690 780L716 330H812L838 780Z"
    L.fill(tower, L.lin(690, 0, 838, 0, (0, "#ffffff"), (.55, "#f3ece8"), (1, "#b9b3c4")))
    L.open(inside=tower)
    for y in (360, 500, 640):
        L.fill(f"M670 {y}H860V{y + 70}H670Z",
               L.lin(690, 0, 838, 0, (0, "#e2606a"), (.55, "#c8485a"), (1, "#8a3048")))
    L.close()
    L.fill("M700 330H828V312H700Z", "#4f5a74")
    L.line("M702 312V282H826V312M733 282V312M764 282V312M795 282V312", "#4f5a74", 5)
    L.soft("M764 260h.1", "#fff3c0", 150, 24, .8)
    L.fill("M728 312V224H800V312Z", "#fff3c4")
    L.line("M728 312V224H800V312M764 312V224", "#4f5a74", 5)
    L.fill("M716 226Q764 150 812 226Z", "#c8485a")
    L.line("M764 186V158", "#4f5a74", 5)
    for y in (446, 586):
        L.fill(f"M754 {y}q10 -16 20 0v34h-20Z", "#6a86a8")
    L.fill("M746 780V716q18 -26 36 0v64Z", "#5a6a8a")
    L.fill("M868 782V690H990V782Z", L.lin(868, 0, 990, 0, (0, "#ffffff"), (1, "#c9c0cc")))
    L.fill("M856 694L929 636L1002 694Z", "#c8485a")
    L.fill("M896 720h26v30h-26ZM944 716h24v66h-24Z", "#6a86a8")
    sheet(L, L.lin(0, 1010, 0, H, (0, "#b3cc80"), (.4, "#8fb868"), (1, "#6f9a54")), 1016)
    L.soft(f"M{LEFT - 20} 1046C0 980 240 1010 420 990C640 960 860 980 {RIGHT + 20} 940V1100H{LEFT - 20}Z",
           "#b3cc80", 0, 3)
    path = shape([(620, 968, 1), (668, 962, 1), (600, 1050), (560, 1160), (580, 1355), (690, H + 40, 1),
                  (80, H + 40, 1), (220, 1355), (370, 1160), (500, 1050)])
    L.soft(path, "#6a8a4c", 13, 7, .4)
    L.fill(path, L.lin(0, 960, 0, H, (0, "#f3e6c8"), (1, "#dcc49c")))
    blades = grass(L, rnd, 1020, ("#5f8a48", "#c3dc8a"), 300, 1300)
    for tone in ("#ffffff", "#f3a9bc", "#f6d460"):
        for x, y in rnd.sample(blades, 60):
            L.dot(x + (y - 800) * .06, y - (y - 800) * .07, 2.6 + (y - 900) / 110, tone)
    for way, posts in ((-1, (0, 1, 2, 3, 4)), (1, (0, 1, 2, 3))):  # a rope between white posts
        feet = [(400 + way * (230 + i * 96), 1090 + i * 62, .7 + i * .2) for i in posts]
        for (x, y, k), (x1, y1, k1) in zip(feet, feet[1:]):
            L.line(spline([(x, y - 84 * k), ((x + x1) / 2, (y + y1) / 2 - 56 * k), (x1, y1 - 84 * k1)]),
                   "#e6cf9c", 6 * k)
        for x, y, k in feet:
            L.fill(f"M{num(x - 9 * k)} {num(y)}v{num(-100 * k)}h{num(18 * k)}v{num(100 * k)}Z",
                   L.lin(x - 9 * k, 0, x + 9 * k, 0, (0, "#ffffff"), (1, "#c3bccb")))
    gulls(L, ((240, 240, 1.2), (330, 200, .8), (560, 330, .9), (-80, 330, 1), (1010, 240, 1.1)))


def ice(L):
    """A frozen pond in the park, with lanterns and the marks of skates."""
    rnd = random.Random(57)
    sheet(L, L.lin(0, 0, 0, 820, (0, "#8fa3d8"), (.5, "#e0bcdc"), (1, "#ffdfc8")))
    clouds(L, ((-120, 190, 190), (330, 120, 170), (760, 260, 200), (120, 420, 150), (980, 460, 160)),
           "#fff0ee", .8)
    L.dot(640, 620, 46, "#fff6e0")
    glow(L, [(640, 620)], "#fff0d0", 260, .5)
    haze(
        L,
        f"M{LEFT - 60} 740C-180 620 -20 640 130 700C280 620 460 690 620 700C780 610 960 650 {RIGHT + 60} 690V880H{LEFT - 60}Z",
        "#c9bce0", 8)
    for x, k in [(x, rnd.uniform(.5, .9)) for x in range(LEFT, RIGHT + 40, 58)]:
        snowy_fir(L, x + rnd.uniform(-14, 14), 846, k * .9, "#9fb0d0", "#eef2fb")
    L.fill("M318 840V700H482V840Z", "#b5688a")
    L.fill("M318 840V716H338V840ZM462 840V716H482V840ZM390 840V716H410V840Z", "#f6e3ea")
    L.fill("M300 706Q350 690 400 600Q450 690 500 706Z", "#fbfcff")
    L.soft("M330 690Q370 670 400 630", "#c9cfe8", 9, 4)
    L.soft("M400 780h.1", "#ffdf9a", 90, 18, .6)
    L.line("M400 602V566", "#e0b060", 5)
    sheet(L, L.lin(0, 836, 0, H, (0, "#eef2fb"), (1, "#dfe6f6")), 836)
    pond = shape([(LEFT - 60, 960, 1), (-120, 900), (180, 872), (640, 872), (920, 904), (RIGHT + 60, 960, 1),
                  (RIGHT + 60, H + 20, 1), (LEFT - 60, H + 20, 1)])
    L.soft(pond, "#b3c0e3", 18, 7)
    L.fill(pond, L.lin(0, 870, 0, H, (0, "#cfdcf3"), (.35, "#b9d3ec"), (1, "#dcebf8")))
    L.open(inside=pond)
    L.soft("M560 880H720L900 1700H460Z", "#fff0e0", 0, 34, .5)
    L.soft("".join(f"M{x} 880h60L{num(400 + (x + 30 - 400) * 2)} 1300Z" for x in range(LEFT, RIGHT, 120)),
           "#9fb3dc", 0, 16, .35)
    for _ in range(54):
        y = 900 + 800 * rnd.random()**1.4
        k, x = (y - HORIZON) / 585, rnd.uniform(LEFT, RIGHT)
        bow = rnd.choice((-1, 1)) * rnd.uniform(10, 40) * k
        L.line(spline([(x, y), (x + 90 * k, y + bow * .5), (x + rnd.uniform(160, 260) * k, y + bow * .1)]),
               "#ffffff", 3.4 * k, .85)
    for x, y, k in ((160, 1180, 1), (720, 1060, .7), (860, 1500, 1.5)):
        for turn in (0, 1):
            L.line(
                spline([(x + 70 * k * math.cos(a / 6 * math.pi + turn),
                         y + 17 * k * math.sin(a / 6 * math.pi + turn))
                        for a in range(11)]), "#ffffff", 3.6 * k, .9)
    L.close()
    for x, y, k in ((-480, 930, 1.5), (1270, 930, 1.45), (-20, 930, 1.3), (800, 930, 1.35), (-210, 990, 2),
                    (1020, 1000, 2.1)):
        L.soft(shape([(x - 100 * k, y), (x, y - 12 * k), (x + 100 * k, y), (x, y + 16 * k)]), "#a9b6dc", 0, 8,
               .6)
        snowy_fir(L, x, y, k * .9)
    for x, y, k in ((150, 960, .8), (655, 960, .8), (-100, 1170, 1.5), (910, 1180, 1.5)):
        L.line(f"M{x} {y}V{num(y - 340 * k)}", "#4f5a80", 11 * k)
        L.soft(shape([(x - 50 * k, y), (x, y - 22 * k), (x + 50 * k, y), (x, y + 10 * k)]), "#fbfcff", 0,
               3 * k)
        glow(L, [(x, y - 368 * k)], "#ffdf9a", 190 * k, .6)
        L.fill(shape(place([(-18, 0, 1), (-26, -52, 1), (26, -52, 1), (18, 0, 1)], x, y - 340 * k, 0, k)),
               "#fff3c8")
        L.fill(shape(place([(-34, -50, 1), (0, -82, 1), (34, -50, 1)], x, y - 340 * k, 0, k)), "#fbfcff")
        for way in (-1, 1):
            L.fill(shape(place([(0, 0, 1), (30, -20), (44, 2), (26, 16)], x, y - 250 * k, 0, k, flip=way)),
                   "#d8486a")
            L.fill(
                shape(
                    place([(0, 0, 1), (14, 30), (30, 62, 1), (16, 66, 1), (2, 34)],
                          x,
                          y - 250 * k,
                          0,
                          k,
                          flip=way)), "#c03a5c")
    light_string(L, (-100, 700), (150, 700), 60, 9)
    light_string(L, (655, 700), (910, 700), 60, 9)
    specks(L, rnd, 170, (LEFT, 0, RIGHT, 1700), 3, "#ffffff", .9)
