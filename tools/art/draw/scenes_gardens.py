"""Gardens and fields."""
import random

from draw.backdrop import (HORIZON, LEFT, RIGHT, H, across, blooms, bush, clouds, dabs, floor_boards, foliage, grass,
                           haze, light_string, petalled, petals_on_ground, potted_tree, rows, runner, sheet, steps)
from draw.flowers import leaves
from kit.colour import mix
from kit.curves import lerp, num, place, sample, shape, spline, taper, tube


def tunnel(L):
    """A tunnel of wisteria over a path, in the light of late afternoon."""
    rnd = random.Random(31)
    sheet(L, L.lin(0, 0, 0, 900, (0, "#cfc4ea"), (.5, "#f0dff0"), (1, "#fbeed8")))
    haze(
        L, "".join(bush(rnd, x, 720 + rnd.uniform(-40, 40), 100) for x in range(LEFT - 80, RIGHT + 100, 90)) +
        f"M{LEFT - 90} 760H{RIGHT + 90}V900H{LEFT - 90}Z", "#b9c9b0", 12)
    sheet(L, L.rad(400, 700, 420, (0, "#fff8dd", .95), (.4, "#fff3d6", .5), (1, "#fff3d6", 0)))
    sheet(L, L.lin(0, 880, 0, H, (0, "#a9c58c"), (1, "#6f9660")), 880)
    for x, y, r in ((-540, 985, 120), (-350, 950, 90), (-190, 930, 70), (990, 930, 70), (1150, 950, 90),
                    (1340, 985, 120)):
        heads = [(x + rnd.gauss(0, .5) * r, y - r * rnd.uniform(.1, 1.1)) for _ in range(16)]
        L.soft(shape([(x - r, y), (x, y - 10), (x + r * 1.1, y), (x, y + 12)]), "#4c6a44", 0, 8, .5)
        L.soft("".join(bush(rnd, px, py + 8, r * .42) for px, py in heads), "#6f9468", 0, 3)
        for tone in ("#b78fcb", "#d9b8e4", "#f3e3f6"):
            petalled(L, [(px + rnd.gauss(0, .2) * r, py + rnd.gauss(0, .16) * r) for px, py in heads * 3], tone, 13)
    L.fill(runner(880, 210), L.lin(0, 880, 0, H, (0, "#f3e6d8"), (1, "#d9c3bd")))
    L.line(
        "".join(f"M{num(400 - 210 * (y - HORIZON) / 585)} {num(y)}H{num(400 + 210 * (y - HORIZON) / 585)}"
                for y in rows(884, .09)), "#b9a0a4", 2, .4)
    grass(L, rnd, 900, ("#5f8f58", "#c3dca0"), 225)
    tones = ("#8f74b8", "#b39ad6", "#d6c4ee", "#f0e6fa")
    for k in (.4, .55, .78, 1.12, 1.62):
        half, top, foot = 430 * k, HORIZON - 640 * k, HORIZON + 250 * k
        post = 15 * k
        for way in (-1, 1):
            x = 400 + way * half
            L.soft(shape([(x - 60 * k, foot), (x, foot - 8), (x + 60 * k, foot), (x, foot + 12)]), "#4c6a44",
                   0, 5, .5)
            L.line(f"M{num(x)} {num(foot)}V{num(top + 170 * k)}", "#a08c94", post)
            L.line(f"M{num(x - post * .2)} {num(foot)}V{num(top + 170 * k)}", "#e9dcd8", post * .4)
        arc = [(400 - half, top + 180 * k), (400 - half * .72, top + 60 * k), (400, top),
               (400 + half * .72, top + 60 * k), (400 + half, top + 180 * k)]
        L.line(spline(arc), "#a08c94", post)
        line = sample(arc, 60)
        L.soft("".join(bush(rnd, x, y - 6 * k, 40 * k) for x, y in line[::3]), "#7f9f78", 0, 3, .95)
        hung = [(x + rnd.uniform(-16, 16) * k, y + rnd.uniform(-14, 18) * k, rnd.uniform(90, 210) * k)
                for x, y in line[::1 if k > .7 else 2]]
        L.soft("".join(taper([(x, y - 18 * k), (x + 2 * k, y + long * .4), (x, y + long * 1.02)], 42 * k, .34)
                       for x, y, long in hung), "#9a82c6", 0, 2.4 * k, .95)
        fine = min(1, .62 / k)  # near blossoms are more, not larger
        for tone, start, end, wide in zip(tones, (0, 0, .02, .05), (1, .94, .78, .5), (13, 12, 10, 7)):
            n = round(9 / fine**1.9)
            spots = ((x, y, long, lerp(start, end, (i + rnd.random()) / n)) for x, y, long in hung for i in range(n))
            L.line("".join(f"M{num(x + rnd.gauss(0, 11 * (1.1 - t)) * k)} {num(y + long * t)}h.1" for x, y, long, t in spots),
                   tone, wide * k * fine * 1.25, .92)
    for side in (range(LEFT - 20, 130, 40), range(690, RIGHT + 40, 40)):
        low = [(x + rnd.uniform(-10, 10), 1120 + abs(x - 400) * .3, rnd.uniform(36, 54)) for x in side]
        L.soft("".join(bush(rnd, *at) for at in low), "#6f9468", 0, 3)
        for tone in (*tones[1:], "#fbf3f6"):
            petalled(L, [(x + rnd.gauss(0, 26), y - 12 + rnd.gauss(0, 18)) for x, y, _ in low * 2], tone, 12)
    petals_on_ground(L, "#c3ace0", 1040, 150)


def glasshouse(L):
    """A white palm house full of green, at noon."""
    rnd = random.Random(32)
    sheet(L, L.lin(0, 0, 0, 960, (0, "#bfe0ea"), (.6, "#e6f3ec"), (1, "#d3e6cf")))
    clouds(L, ((60, 160, 170), (690, 240, 190), (980, 120, 150), (-180, 300, 150)), "#ffffff", .9)
    haze(
        L, "".join(bush(rnd, x, 800 + rnd.uniform(-40, 30), 90) for x in range(LEFT - 80, RIGHT + 100, 80)) +
        f"M{LEFT - 90} 820H{RIGHT + 90}V960H{LEFT - 90}Z", "#a9c9a4", 9)
    for x in range(LEFT, RIGHT + 1, 100):  # panes
        L.line(f"M{x} 420V960", "#ffffff", 7, .95)
    L.line(across(420, 600, 780), "#ffffff", 8)
    L.line("".join(f"M400 -330L{400 + i * 150} 420" for i in range(-12, 13)), "#ffffff", 7, .95)
    for r in (330, 560, 800):
        L.line(
            f"M{400 - r * 1.5:.0f} 420C{400 - r:.0f} {420 - r * .62:.0f} {400 + r:.0f} {420 - r * .62:.0f} "
            f"{400 + r * 1.5:.0f} 420", "#ffffff", 7)
    L.line(across(420), "#c9d8d2", 3)
    L.soft("".join(f"M{x} -20L{x + 110} -20L{x - 180} 1000L{x - 330} 1000Z" for x in (250, 520, 980)),
           "#ffffff", 0, 14, .35)
    floor_boards(L, 958, "#f0ebe2", "#c3c9be", "#9aa79c", 230)
    lines = [958, *rows(958, .1), H + 60]
    for r, (top, foot) in enumerate(zip(lines, lines[1:])):  # a chequered floor
        L.fill(
            "".join(f"M{num(400 + (i - .5) * 230 * a)} {num(top)}H{num(400 + (i + .5) * 230 * a)}"
                    f"L{num(400 + (i + .5) * 230 * b)} {num(foot)}H{num(400 + (i - .5) * 230 * b)}Z"
                    for a, b in (((top - HORIZON) / 950, (foot - HORIZON) / 950), ) for i in steps(230 * a)
                    if (i + r) % 2 == 0), "#8fb3a0", .5)
    for x, foot, k, way in ((-530, 1100, 1.15, -1), (1330, 1100, 1.15, 1), (-190, 1130, 1.25, 1),
                            (20, 1060, 1, -1), (790, 1060, 1.05, 1), (1000, 1140, 1.3, -1)):
        big_leaves(L, rnd, x, foot, k, way)
    for x, y, k in ((150, 1060, .9), (650, 1060, .9), (-360, 1120, 1.1), (1160, 1120, 1.1), (-90, 1190, 1.3),
                    (900, 1200, 1.35), (-440, 1260, 1.5), (1250, 1270, 1.5)):
        potted_tree(L, x, y, k, ("#5f8a62", "#94bd84"), ("#fdf6e6", "#f6c26a"), "#c9805f")
    light_string(L, (LEFT, 400), (120, 420), 60, 12, "#fff3cf")
    light_string(L, (120, 420), (680, 420), 100, 18, "#fff3cf")
    light_string(L, (680, 420), (RIGHT, 400), 60, 12, "#fff3cf")


def big_leaves(L, rnd, x, foot, k, way):
    """A tub with a palm or banana plant."""
    L.soft(shape([(x - 90 * k, foot), (x, foot - 10), (x + 100 * k, foot), (x, foot + 16)]), "#5f7a68", 0, 7,
           .5)
    for i in range(11):
        turn = -90 + (i - 5) * 17 + rnd.uniform(-5, 5)
        long = (330 - abs(i - 5) * 22) * k
        rib = [(px, py + (j / 4)**2 * abs(i - 5) * 16 * k)
               for j, (px,
                       py) in enumerate(place([(q * long / 4, 0) for q in range(5)], x, foot - 90 * k, turn))]
        blade = tube([(*p, r * k) for p, r in zip(rib, (3, 22, 31, 22, 3))], False)
        tone = ("#4f8563", "#6fa274", "#8fbd84")[i * way % 3]
        L.fill(blade, L.lin(*rib[0], *rib[-1], (0, mix(tone, "#2f5a50", .4)), (1, tone)))
        L.line(spline(rib), "#cfe3b4", 2.4 * k, .8)
    L.fill(shape(place([(-52, -110, 1), (52, -110, 1), (40, 0, 1), (-40, 0, 1)], x, foot, 0, k)),
           L.lin(x - 52 * k, 0, x + 52 * k, 0, (0, "#fbf3ea"), (.4, "#e3cdbd"), (1, "#a58a8a")))
    L.line(f"M{num(x - 55 * k)} {num(foot - 108 * k)}h{num(110 * k)}", "#fffaf2", 10 * k)


def vineyard(L):
    """Rows of vines at harvest, with a long table, in the evening sun."""
    rnd = random.Random(33)
    sheet(L, L.lin(0, 0, 0, 840, (0, "#8fb0cf"), (.45, "#f3d3a8"), (1, "#ffe0a0")))
    clouds(L, ((40, 210, 190), (720, 150, 200), (-180, 380, 160), (980, 330, 180), (420, 90, 130)), "#fff0d6",
           .85)
    L.soft("M660 560h.1", "#fff3cf", 300, 60, .7)
    L.dot(660, 560, 40, "#fffae0")
    for pts, light, dark in (([(LEFT, 640), (-80, 560), (160, 640), (420, 570), (700, 650), (900, 600),
                               (RIGHT, 640)], "#a9b5a8", "#9fae94"), ([(LEFT, 700), (0, 720), (250, 660),
                                                                       (560, 730), (820, 670),
                                                                       (RIGHT, 720)], "#b9b47c", "#a3a468")):
        L.fill(spline(pts) + f"L{RIGHT} 900L{LEFT} 900Z", L.lin(0, 560, 0, 860, (0, light), (1, dark)))
        L.line(spline(pts), "#ffedb8", 3, .6)
    for i in range(26):  # far vines on the hill
        x = LEFT + i * 58
        L.line(spline([(x, 730), (x + (x - 400) * .06, 770), (x + (x - 400) * .16, 830)]), "#7f8a4c", 7, .5)
    L.fill("M96 650v-64l34 -26l34 26v64Z", "#f3dcc4")
    L.fill("M84 592l46 -42l46 42Z", "#b5654c")
    L.fill("M170 652v-40h70v40Z", "#e9cbb0")
    L.fill("M164 614h82l-12 -20h-58Z", "#b5654c")
    for x, k in ((60, .9), (40, .7), (262, .8)):
        L.fill(shape([(x, 660 - 110 * k, 1), (x + 10 * k, 610), (x, 662), (x - 10 * k, 610)]), "#6f8456")
    sheet(L, L.lin(0, 820, 0, H, (0, "#c9b87a"), (.4, "#b3a062"), (1, "#8f8a52")), 820)
    L.soft(runner(820, 250, H + 60), "#e9d0a0", 0, 12, .9)
    for side in (1.3, 2.2, 3.3, 4.6, 6.2, 8.4, 11.5):
        for way in (-1, 1):
            spots = [(400 + way * side * 250 * k, HORIZON + 585 * k, k)
                     for k in (.1 + .03 * i + .0042 * i * i for i in range(15))]
            L.soft(
                "".join(
                    shape([(x - 90 * k, y), (x, y - 10 * k), (x + 110 * k, y + 4), (x, y + 16 * k)])
                    for x, y, k in spots), "#6f6a3c", 0, 6, .5)
            for x, y, k in spots:
                if not LEFT - 200 < x < RIGHT + 200:
                    continue
                L.line(f"M{num(x)} {num(y)}V{num(y - 190 * k)}", "#7a5a48", 9 * k)
                heads = [(x + rnd.gauss(0, 44) * k, y - rnd.uniform(80, 215) * k) for _ in range(12)]
                L.fill("".join(bush(rnd, px + 6 * k, py + 6 * k, 33 * k) for px, py in heads), "#5f7440", .96)
                if k < .28:  # far away, single leaves are not seen
                    L.fill("".join(bush(rnd, px - 6 * k, py - 6 * k, 26 * k) for px, py in heads), "#9aa650", .96)
                else:
                    for tone, off, times in (("#5f7f40", 5, 8), ("#8a9a4c", -2, 9), ("#b5b85c", -8, 6), ("#dcc878", -14, 3)):
                        L.fill(foliage(rnd, [(px + (off + rnd.gauss(0, 24)) * k, py + (off + rnd.gauss(0, 24)) * k)
                                             for px, py in heads * times], 27 * k), tone)
                if k > .16:
                    for size, shift, tone in ((16, 0, "#533a66"), (12.5, -1.5, "#7a5690"), (4, -4, "#c3a6d3")):
                        L.line(
                            "".join(f"M{num(px + (dx + shift) * k)} {num(py + (dy + shift) * k)}h.1" for px, py in heads[:5]
                                    for dx, dy in ((-8, 28), (8, 28), (0, 35), (-5, 45), (6, 46), (0, 57))), tone, size * k)
    for x in (34, 766):
        L.line(f"M{x} 1130V380", "#6a4a3c", 11)
    light_string(L, (LEFT, 330), (34, 390), 60, 11)
    light_string(L, (34, 390), (766, 390), 130, 22)
    light_string(L, (766, 390), (RIGHT, 330), 60, 11)
    for x, y in ((120, 1150), (690, 1160)):
        barrel(L, x, y)
    blooms(L, rnd, (LEFT, 1240, RIGHT, 1690), 90, ("#f6e3a8", "#e9a86a", "#fbf3e0"), 6, 11)


def barrel(L, x, y):
    L.soft(shape([(x - 70, y), (x, y - 10), (x + 90, y), (x, y + 14)]), "#5f5030", 0, 7, .5)
    d = shape([(x - 42, y, 1), (x - 56, y - 64), (x - 42, y - 128, 1), (x + 42, y - 128, 1), (x + 56, y - 64),
               (x + 42, y, 1)])
    L.fill(d, L.lin(x - 56, 0, x + 56, 0, (0, "#d9a878"), (.35, "#b98258"), (1, "#6f4436")))
    L.line(
        f"M{x - 51} {y - 28}Q{x} {y - 16} {x + 51} {y - 28}M{x - 51} {y - 100}Q{x} {y - 88} {x + 51} {y - 100}",
        "#5a4a4c", 7)
    L.fill(shape([(x - 43, y - 128), (x, y - 138), (x + 43, y - 128), (x, y - 118)]), "#e3bd94")
    L.fill(f"M{x - 24} {y - 128}v-46q0 -10 5 -14v-18h9v18q5 4 5 14v46Z", "#4f6a4c")
    for dx in (12, 28):
        L.line(f"M{x + dx} {y - 126}v-22", "#fbf3ea", 2.4)
        L.fill(f"M{x + dx - 8} {y - 170}q-2 22 8 24q10 -2 8 -24Z", "#a8485a")


def picket_fence(L, y, *spans):
    """White pales on two rails; y is its foot."""
    L.soft("".join(f"M{x0} {y + 5}H{x1}" for x0, x1 in spans), "#4c6a44", 9, 4, .5)
    pales = [x for x0, x1 in spans for x in range(x0, x1 + 1, 27)]
    for dy in (-64, -26):
        L.line("".join(f"M{x0} {y + dy}H{x1 + 12}" for x0, x1 in spans), "#b9b3c9", 11)
        L.line("".join(f"M{x0} {y + dy - 1}H{x1 + 12}" for x0, x1 in spans), "#f3eff3", 8)
    L.fill("".join(f"M{x + 3} {y}v-84l8 -12l8 12v84Z" for x in pales), "#b9b3c9")
    L.fill("".join(f"M{x} {y}v-84l7.5 -12l7.5 12v84Z" for x in pales), "#fffdfb")


def churchyard(L):
    """A little white chapel among wild flowers, on a bright morning."""
    rnd = random.Random(34)
    sheet(L, L.lin(0, 0, 0, 900, (0, "#86bfe3"), (.6, "#cfe8f0"), (1, "#fbf3dc")))
    clouds(L, ((60, 220, 200), (740, 130, 210), (-190, 110, 170), (990, 330, 190), (330, 70, 140)), "#ffffff",
           .95)
    for tone, y, d in (("#b3cfd9", 700, 60), ("#a3c6b0", 760, 46)):
        L.soft(
            spline([(LEFT - 60, y), (-100, y - d * 2), (120, y - 20), (330, y - d), (560, y - 10),
                    (800, y - d * 2), (RIGHT + 60, y)]) + f"L{RIGHT + 60} 950L{LEFT - 60} 950Z", tone, 0, 4)
    hill = [(LEFT - 20, 880), (0, 850), (400, 800), (800, 846), (RIGHT + 20, 876)]
    L.fill(
        spline(hill) + f"V{H}H{LEFT - 20}Z",
        L.lin(0, 800, 0, H, (0, "#b3d690"), (.4, "#8fbd76"), (1, "#5f9a5c")))
    L.open("translate(-316 36)")  # beside the figure and her guests, not behind them
    white_church(L, rnd)
    L.close()
    L.soft(
        shape([(56, 856, 1), (112, 856, 1), (376, 946), (470, 1110), (590, 1330), (700, H + 60, 1),
               (100, H + 60, 1), (210, 1330), (290, 1110), (290, 980)]), "#f3e3c4", 0, 6, .95)
    for x, k in ((-520, 1), (-400, 1.3), (-270, 1.5), (-150, 1), (880, 1.1), (1040, 1.5), (1230, .9), (1340,
                                                                                                      1.3)):
        L.line(f"M{x} {830 + 40 * k}v{-130 * k}", "#8a6a58", 16 * k)
        crown = [(x + rnd.gauss(0, 42) * k, 690 - 50 * k + rnd.gauss(0, 40) * k) for _ in range(18)]
        for tone, off, r in (("#6f9f6a", 10, 42), ("#94c280", 0, 38), ("#bfe0a0", -12, 24)):
            L.soft("".join(bush(rnd, px + off * k, py + off * k, r * k) for px, py in crown), tone, 0, 3, .9)
    grass(L, rnd, 890, ("#5a9a58", "#c3e29c"), 300)
    picket_fence(L, 992, (LEFT - 10, 262), (452, RIGHT + 10))
    for box in ((LEFT, 1006, 230, 1240), (570, 1006, RIGHT, 1240), (LEFT, 1240, 170, 1690), (630, 1240, RIGHT,
                                                                                           1690)):
        blooms(L, rnd, box, 170, ("#ffffff", "#ffd45c", "#f08aa0", "#a98fd6"), 6, 13)


def white_church(L, rnd):
    L.fill("M280 820V500L400 404L520 500V820Z",
           L.lin(280, 0, 520, 0, (0, "#ffffff"), (.6, "#f3efea"), (1, "#cfcad8")))
    L.fill("M356 470V330H444V470L400 430Z", L.lin(356, 0, 444, 0, (0, "#ffffff"), (1, "#d6d0dc")))
    L.fill("M344 334L400 214L456 334Z", L.lin(344, 0, 456, 0, (0, "#8fa9bf"), (1, "#5f7890")))
    L.line("M400 214V160M382 180H418", "#c9a35c", 6)
    L.line("M268 512L400 400L532 512", "#7f98b0", 15)
    L.fill("M382 420V372q18 -24 36 0V420Z", "#7f98b0")
    L.fill("M390 412q10 -26 20 0Z", "#c9a35c")
    door = "M358 820V670q42 -62 84 0V820Z"
    L.fill(door, "#7a9aa8")
    L.line(door + "M400 644V820", "#fffdf8", 7)
    for x in (316, 484):
        window = f"M{x - 17} 700V610q17 -32 34 0V700Z"
        L.fill(window, "#9fc3d6")
        L.line(window + f"M{x} 594V700M{x - 17} 650H{x + 17}", "#fffdf8", 5)
    posy_arch = sample([(340, 820), (338, 690), (360, 620), (400, 590), (440, 620), (462, 690), (460, 820)],
                       40)
    leaves(L, [(x, y, rnd.uniform(0, 360), rnd.uniform(18, 30)) for x, y in posy_arch * 2], "#7fa874")
    dabs(L, [(x + rnd.gauss(0, 7), y + rnd.gauss(0, 7)) for x, y in posy_arch * 3],
         ("#ffffff", "#f6b9c4", "#ffd98a"), 12)
