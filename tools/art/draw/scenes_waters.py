"""Places by the water."""
import random

from draw.backdrop import (HORIZON, LEFT, RIGHT, H, across, blooms, bunch, bush, clouds, dabs, fan, foliage, glow, grass,
                           potted_tree, ripples, rows, runner, sheet, snowy_fir, specks, steps)
from draw.scenes_outdoors import PALM, gulls, palm, sailing_boat
from kit.colour import mix
from kit.curves import lerp, num, place, sample, shape, spline, tube


def jetty(L):
    """A jetty over a bright lagoon, at noon."""
    rnd = random.Random(51)
    sheet(L, L.lin(0, 0, 0, 760, (0, "#4fb3e0"), (.7, "#bfe9f0"), (1, "#eafaf3")))
    clouds(L, ((80, 190, 180), (700, 110, 210), (-190, 330, 150), (990, 300, 170), (560, 420, 110)),
           "#ffffff", .95)
    for d, tone in (("M520 764C640 650 760 620 860 660C960 600 1060 640 1160 764Z", "#8fc4b8"),
                    ("M-380 764C-320 690 -230 660 -150 700C-80 690 -20 730 20 764Z", "#a9d3c3")):
        L.soft(d, tone, 0, 2.4)
    sheet(L, L.lin(0, 760, 0, 1500, (0, "#2f9fc0"), (.25, "#4fc3c9"), (.7, "#a3e6d6"), (1, "#d6f3df")), 760)
    ripples(L, rnd, 768, 1690, "#ffffff", .55, 90)
    for x, y, w in ((-120, 1010, 150), (910, 960, 170), (880, 1330, 210), (-150, 1420, 190)):
        L.soft(shape([(x - w, y), (x, y - w * .12), (x + w, y), (x, y + w * .1)]), "#2f9aa5", 0, 12, .35)
    for x, k in ((-480, .8), (1280, .85), (100, .8), (-140, 1.15), (690, .85), (930, 1.2)):  # huts on stilts
        hut(L, x, 900 + 60 * k, k)
    near = 245
    deck = runner(800, near)
    L.soft(runner(806, near + 30, H + 40), "#1f7f95", 0, 9, .4)
    L.fill(deck, L.lin(0, 800, 0, H, (0, "#d3b08a"), (1, "#f0d9b6")))
    L.open(inside=deck)
    L.line(across(*rows(800, .034), *(y + 30 for y in rows(1250, .05))), "#a5805f", 3, .6)
    L.close()
    for way in (-1, 1):
        posts = [(400 + way * near * k, HORIZON + 585 * k) for k in (.09, .15, .24, .38, .6, .95, 1.5)]
        for (x, y), (x1, y1) in zip(posts, posts[1:]):
            k, k1 = (y - HORIZON) / 585, (y1 - HORIZON) / 585
            L.line(
                spline([(x, y - 190 * k), ((x + x1) / 2, lerp(y - 190 * k, y1 - 190 * k1, .5) + 50 * k),
                        (x1, y1 - 190 * k1)]), "#fff3da", max(3, 11 * k))
        for x, y in posts:
            k = (y - HORIZON) / 585
            L.line(f"M{num(x)} {num(y + 20 * k)}V{num(y - 200 * k)}", "#8a6248", 34 * k)
            L.line(f"M{num(x - 6 * k)} {num(y + 20 * k)}V{num(y - 200 * k)}", "#d9ae86", 12 * k)
            if .2 < k < 1.2:
                heads = [(x + rnd.gauss(0, 22) * k, y - 200 * k + rnd.gauss(0, 16) * k) for _ in range(16)]
                bunch(L, rnd, heads, k * 1.3, ("#ff8f8a", "#ffd166", "#ffffff"))
    gulls(L, ((240, 360, .8), (590, 300, .9), (-60, 240, 1), (870, 470, .7)))
    for x, lean in ((-250, 60), (1060, -70)):
        palm(L, x, 1010, lean, 420, PALM, "#3f7f5a", "#69a86a", "#a9cf8a", ("#d3ae88", "#8a6248"))


def hut(L, x, y, k):
    """A hut with a roof of palm leaves, on stilts."""
    L.soft(shape(place([(-90, 26), (0, 16), (90, 26), (0, 44)], x, y, 0, k)), "#1f7f95", 0, 7, .5)
    L.line("".join(f"M{num(x + q * k)} {num(y - 40 * k)}v{num(66 * k)}" for q in (-64, -22, 22, 64)),
           "#7a5a48", 9 * k)
    L.fill(f"M{num(x - 74 * k)} {num(y - 36 * k)}h{num(148 * k)}v{num(-74 * k)}h{num(-148 * k)}Z", "#dcb78f")
    L.fill(f"M{num(x - 18 * k)} {num(y - 36 * k)}h{num(36 * k)}v{num(-60 * k)}h{num(-36 * k)}Z", "#7f5a4a")
    L.fill(f"M{num(x - 86 * k)} {num(y - 40 * k)}h{num(172 * k)}v{num(10 * k)}h{num(-172 * k)}Z", "#f0d9b6")
    roof = shape(
        place([(-104, -96, 1), (-40, -150), (0, -196, 1), (40, -150), (104, -96, 1), (0, -104)], x, y, 0, k))
    L.fill(roof, L.lin(x - 100 * k, 0, x + 100 * k, 0, (0, "#e6c58a"), (.5, "#c99a62"), (1, "#8f6848")))
    L.line(
        "".join(
            spline(place([(q * .1, -186), (q * .6, -140), (q, -100)], x, y, 0, k))
            for q in range(-90, 91, 20)), "#8f6848", 2.4 * k, .7)


def lemons(L):
    """A terrace under lemon trees, high above a blue bay."""
    rnd = random.Random(52)
    sheet(L, L.lin(0, 0, 0, 700, (0, "#6fb3e0"), (.7, "#cfe9f3"), (1, "#f6f0e0")))
    clouds(L, ((120, 330, 150), (690, 280, 170), (980, 420, 130), (-170, 430, 140)), "#ffffff", .85)
    sheet(L, L.lin(0, 690, 0, 960, (0, "#3f86b8"), (1, "#5fb3c9")), 690, 990)
    ripples(L, rnd, 700, 900, "#ffffff", .5, 50)
    for way, edge in ((-1, 250), (1, 590)):  # the coast with its houses
        x0 = LEFT - 40 if way < 0 else RIGHT + 40
        cliff = [(edge, 780), (edge + way * 60, 690), (edge + way * 150, 620), (edge + way * 260, 500),
                 (edge + way * 420, 430), (x0, 380)]
        L.fill(
            spline(cliff) + f"L{x0} 960L{edge} 960Z", L.lin(0, 400, 0, 900, (0, "#8fae8a"), (1, "#6a8f7a")))
        for i in range(34):
            t = (i % 17 + rnd.random()) / 17
            x, y = sample(cliff, 18)[int(t * 17)][:2]
            y = lerp(y, 900, rnd.uniform(.16, .8))
            w, h = rnd.randint(26, 46), rnd.randint(26, 50)
            L.fill(f"M{x:.0f} {y:.0f}h{w}v{-h}h{-w}Z",
                   rnd.choice(("#fbe6c9", "#f3c3a3", "#f6dc9a", "#e9a890", "#ffffff", "#f0cfc9")))
            L.fill(f"M{x - 3:.0f} {y - h:.0f}h{w + 6}l-6 -10h{-w + 6}Z", "#c9705a")
            L.fill("".join(f"M{x + q:.0f} {y - h + 12:.0f}h6v10h-6Z" for q in range(6, w - 8, 13)), "#6a8fa8")
        ground = sample(cliff, 40)
        spots = []
        for x, _ in ground[2:]:  # trees among the houses, none beside the land
            x = max((x + rnd.gauss(0, 50)) * way, (edge + way * 20) * way) * way
            top = min(ground, key=lambda point: abs(point[0] - x))[1]
            spots.append((x, lerp(top + 12, 880, rnd.random())))
        dabs(L, spots, ("#5f8f66", "#7fa874"), 15)
    for bx, by, k in ((330, 800, .22), (470, 850, .3), (396, 750, .15)):
        sailing_boat(L, bx, by, k, "#ffffff")
    lines = [960, *rows(960, .1), H + 60]
    sheet(L, L.lin(0, 960, 0, H, (0, "#e3cdb0"), (1, "#fbeedb")), 960)
    tiles = {}
    for r, (top, foot) in enumerate(zip(lines, lines[1:])):
        a, b = (top - HORIZON) * .25, (foot - HORIZON) * .25
        for q in steps(a):
            tone = ("#8fbfd6", "#fdf6e8", "#f6d98a")[(q + r) % 3 if (q * r) % 4 else 1]
            mid, half = (q + .5), .5
            d = (
                f"M{num(400 + mid * a)} {num(top)}L{num(400 + (mid + half) * (a + b) / 2)} {num((top + foot) / 2)}"
                f"L{num(400 + mid * b)} {num(foot)}L{num(400 + (mid - half) * (a + b) / 2)} {num((top + foot) / 2)}Z"
            )
            tiles[tone] = tiles.get(tone, "") + d
    for tone, d in tiles.items():
        L.fill(d, tone, .5)
    L.line(across(*lines[:-1]) + fan(960, .25 * (H - HORIZON)), "#c9ad8c", 2, .6)
    sheet(L, "#fffaf0", 846, 872)
    for x in range(LEFT + 6, RIGHT, 62):
        L.fill(
            shape([(x - 9, 872, 1), (x + 9, 872, 1), (x + 7, 888), (x + 18, 922), (x + 10, 950, 1),
                   (x - 10, 950, 1), (x - 18, 922), (x - 7, 888)]),
            L.lin(x - 16, 0, x + 16, 0, (0, "#ffffff"), (1, "#cdbfb9")))
    sheet(L, "#f6ead9", 948, 972)
    columns = -544, -264, 16, 784, 1064, 1344
    for x in columns:  # the pergola
        L.fill(f"M{x - 26} 150h52v860h-52Z",
               L.lin(x - 26, 0, x + 26, 0, (0, "#ffffff"), (.4, "#f3e9de"), (1, "#bfb0ac")))
        L.fill(f"M{x - 36} 150h72v22h-72ZM{x - 36} 984h72v30h-72Z", "#fffaf0")
    L.fill("".join(f"M{x} 60h26v96h-26Z" for x in range(LEFT + 20, RIGHT, 92)), "#a5785a")
    sheet(L, L.lin(0, 112, 0, 152, (0, "#c9976f"), (1, "#8f6248")), 112, 152)
    vine = [(x, 110 + rnd.gauss(0, 34)) for x in range(LEFT - 20, RIGHT + 40, 15)]
    vine += [(x + rnd.gauss(0, 26), 150 + rnd.uniform(0, 170)) for x in columns for _ in range(17)]
    L.fill("".join(bush(rnd, x + 5, y + 6, 27) for x, y in vine), "#2f6248")
    for tone, off, part in (("#3f7a50", 4, 1), ("#5f9c60", -2, 1), ("#94c47a", -9, 2), ("#c3e09a", -14, 5)):
        L.fill(foliage(rnd, [(x + off + rnd.gauss(0, 17), y + off + rnd.gauss(0, 17)) for x, y in vine[::part] * 7], 27), tone)
    for x, y in vine[::3]:
        lemon(L, x + rnd.uniform(-16, 16), y + rnd.uniform(14, 42), rnd.uniform(.8, 1.15),
              rnd.uniform(-20, 20))
    for x, y, k in ((110, 1090, 1), (694, 1100, 1.05), (-420, 1130, 1.2), (1220, 1130, 1.2),
                    (-130, 1210, 1.4), (930, 1220, 1.4)):
        potted_tree(L, x, y, k, ("#3f7a50", "#7fb36a"), ("#ffd23c", "#ffe27a"), "#d3825a", fruit=True)


def lemon(L, x, y, k, turn):
    d = shape(
        place([(0, -19, 1), (10, -11), (13, 0), (9, 11), (0, 18, 1), (-9, 11), (-13, 0), (-10, -11)], x, y,
              turn, k))
    L.fill(d, L.rad(x - 4, y - 5, 24, (0, "#fff3a0"), (.5, "#ffd84a"), (1, "#e0a52f")))


def moonlight(L):
    """A castle across a lake, under a large moon."""
    rnd = random.Random(53)
    sheet(L, L.lin(0, 0, 0, 860, (0, "#1f2a5c"), (.5, "#4a5a9c"), (1, "#a9a3d6")))
    specks(L, rnd, 240, (LEFT, 0, RIGHT, 640), 1.5, "#ffffff", .9)
    glow(L, [(716, 170)], "#dfe6ff", 340, .45)
    L.dot(716, 170, 92, "#f6f3ff")
    for x, y, r in ((688, 150, 17), (740, 196, 23), (728, 132, 9), (682, 202, 8)):
        L.dot(x, y, r, "#d9d6f0", .8)
    clouds(L, ((520, 330, 170), (800, 210, 150), (40, 170, 180), (-190, 330, 150), (990, 400, 150)),
           "#b9bfe6", .5)
    L.soft(
        spline([(LEFT - 60, 700), (-160, 560), (20, 690), (190, 600), (420, 720), (640, 640), (820, 700),
                (960, 580), (RIGHT + 60, 690)]) + f"L{RIGHT + 60} 900L{LEFT - 60} 900Z", "#5f6aa8", 0, 4)
    L.open("translate(-92 0)")
    for x, top, w, foot, c in ((220, 420, 62, 800, "#8f93cc"), (150, 520, 46, 800, "#8288c4"),
                               (292, 500, 50, 800, "#8288c4"), (96, 600, 38, 800,
                                                                "#7a80bc"), (346, 590, 40, 800, "#7a80bc")):
        L.fill(f"M{x - w / 2} {top}h{w}V{foot}h{-w}Z",
               L.lin(x - w / 2, 0, x + w / 2, 0, (0, mix(c, "#3a3f80", .4)), (1, mix(c, "#f0f0ff", .5))))
        L.fill(shape([(x - w / 2 - 7, top + 3, 1), (x, top - w * 2, 1), (x + w / 2 + 7, top + 3, 1)]),
               L.lin(x - w / 2, 0, x + w / 2, 0, (0, "#3f4488"), (1, "#8f93d0")))
        L.line(f"M{x} {top - w * 2:.0f}v-18", "#dfe0ff", 2.4)
        lit = "".join(f"M{px:.0f} {py}q5 -11 10 0v18h-10Z" for py in range(top + 34, foot - 30, 66)
                      for px in (x - w * .26 - 3, x + w * .1))
        L.fill(lit, "#ffe9a8")
    L.fill("M70 720H374V806H70Z", L.lin(70, 0, 374, 0, (0, "#6a70b0"), (1, "#a9acdc")))
    L.fill("".join(f"M{x} 708h16v14h-16Z" for x in range(70, 374, 30)), "#a9acdc")
    L.close()
    banks = [(x, 800 + rnd.uniform(-14, 10), rnd.uniform(22, 46)) for x in range(LEFT - 20, RIGHT + 40, 34)]
    L.soft("".join(bush(rnd, *at) for at in banks), "#3a4a80", 0, 3)
    sheet(L, L.lin(0, 812, 0, 1240, (0, "#5a68ac"), (.5, "#3f5296"), (1, "#5a78b4")), 812)
    L.line(
        "".join(
            f"M{num(716 + rnd.uniform(-1, 1) * (40 + (y - 812) * .4) - 30)} {y}h{num(rnd.uniform(20, 80))}"
            for y in range(818, 1230, 6)), "#f3f3ff", 3, .8)
    ripples(L, rnd, 820, 1230, "#cfd6ff", .4, 60)
    for x, y, k, way in ((664, 970, .75, -1), (830, 1040, 1.15, -1), (40, 1010, 1.05, 1), (-170, 970, .95, 1),
                         (-430, 1020, 1.1, 1), (1180, 980, .9, -1)):
        swan(L, x, y, k, way)
    shore = [(LEFT - 20, 1120), (-340, 1094), (-100, 1110), (140, 1092), (400, 1078), (660, 1096),
             (900, 1108), (1140, 1092), (RIGHT + 20, 1120)]
    L.soft(spline([(x, y - 4) for x, y in shore]), "#dfe6ff", 12, 3, .7)
    L.fill(
        spline(shore) + f"L{RIGHT + 20} {H}L{LEFT - 20} {H}Z",
        L.lin(0, 1080, 0, H, (0, "#5f7fa0"), (.3, "#4a6a8f"), (1, "#33507a")))
    L.soft(runner(1084, 170, H + 60), "#8fa3cc", 0, 14, .6)
    grass(L, rnd, 1130, ("#2f4a78", "#7f9fc4"), 180, 800)
    for x0, x1 in ((LEFT, 130), (670, RIGHT)):
        reeds = [(rnd.uniform(x0, x1), rnd.uniform(1120, 1240)) for _ in range(70)]
        L.line(
            "".join(
                spline([(x, y), (x + 6, y - 80), (x + rnd.uniform(-30, 40), y - rnd.uniform(120, 190))])
                for x, y in reeds), "#33568a", 5)
        L.line("".join(f"M{num(x + 9)} {num(y - 130)}v34" for x, y in reeds[::3]), "#8f7f9c", 11)
        blooms(L, rnd, (x0, 1260, x1, 1690), 120, ("#ffffff", "#c9c3f3", "#9fd0f0"), 6, 12)
    flies = [(rnd.uniform(LEFT, RIGHT), rnd.uniform(860, 1560)) for _ in range(50)]
    glow(L, flies, "#e6f0ff", 20, .6)
    for x, y in flies:
        L.dot(x, y, 2.4, "#ffffff")


def swan(L, x, y, k, way):
    L.soft(shape(place([(-60, 8), (0, 0), (60, 8), (0, 26)], x, y, 0, k)), "#2f3f7a", 0, 6, .5)
    body = shape(
        place([(-62, -26, 1), (-30, -46), (10, -40), (34, -20), (46, -6), (30, 10), (-30, 12), (-54, -6)], x,
              y, 0, k, way))
    L.fill(body, L.lin(0, y - 46 * k, 0, y + 12 * k, (0, "#ffffff"), (1, "#b3bbe0")))
    neck = place([(34, -6, 11), (48, -34, 8), (38, -66, 6.5), (46, -92, 7), (60, -96, 7.5)], x, y, 0, k, way)
    L.fill(tube(neck), "#f6f7ff")
    L.fill(shape(place([(64, -102, 1), (84, -92), (64, -89, 1)], x, y, 0, k, way)), "#f0a05a")
    L.line(spline(place([(-50, -22), (-10, -20), (20, -4)], x, y, 0, k, way)), "#a9b3dc", 3 * k)


def aurora(L):
    """A frozen lake under northern lights."""
    rnd = random.Random(54)
    sheet(L, L.lin(0, 0, 0, 840, (0, "#141f4c"), (.6, "#2f4f86"), (1, "#7fa9c4")))
    specks(L, rnd, 260, (LEFT, 0, RIGHT, 700), 1.5, "#ffffff", .9)
    for base, tone, dark, seed in ((470, "#6ff0b8", 16, 1), (360, "#7fd0ff", 20, 2), (250, "#c99cff", 24, 3)):
        line = [(LEFT - 60 + i * 130, base + 90 * ((i * seed * 37 % 10) / 10 - .5)) for i in range(17)]
        fine = sample(line, 180)
        for part in range(3):
            L.soft(
                "".join(f"M{num(x)} {num(y)}L{num(x + 16)} {num(y - rnd.uniform(90, 300))}"
                        for x, y in fine[part::3]), tone, 15, dark, .3)
        L.soft(spline(line), tone, 20, 11, .5)
    for pts, tone in (([(LEFT - 20, 700), (-190, 520), (-90, 640), (60, 500), (220, 690), (330, 650),
                        (470, 700), (640, 540), (760, 660), (930, 480),
                        (RIGHT + 20, 690)], "#8fa9d0"), ([(LEFT - 20, 760), (-60, 660),
                                                          (140, 770), (400, 730), (640, 780), (860, 670),
                                                          (RIGHT + 20, 770)], "#6a86b4")):
        d = "M" + "L".join(f"{x} {y}" for x, y in pts)
        L.fill(d + f"L{RIGHT + 20} 860L{LEFT - 20} 860Z", tone)
        for (_, before), (x, y), (_, after) in zip(pts, pts[1:], pts[2:]):
            if min(before, after) - y > 90:  # there is snow on high peaks only
                L.fill(f"M{x} {y}l34 56l-16 -8l-14 26l-16 -30l-20 10Z", "#f3f8ff", .9)
    for x, k in [(LEFT + i * 44, .5 + .35 * (i * 7 % 5) / 5) for i in range(47)]:
        if 250 < x < 560:
            continue
        snowy_fir(L, x, 846, k * .66, "#4f8090")
    for x, w in ((96, 108), (640, 120)):
        L.fill(f"M{x} 850v-70h{w}v70Z", "#6a4a4a")
        L.fill(f"M{x - 14} 786L{x + w / 2} 716L{x + w + 14} 786Z", "#f6faff")
        glow(L, [(x + w * .3, 816), (x + w * .7, 816)], "#ffc97a", 70, .8)
        L.fill(f"M{x + w * .2:.0f} 800h22v28h-22ZM{x + w * .62:.0f} 800h22v28h-22Z", "#ffe9a8")
    sheet(L, L.lin(0, 846, 0, H, (0, "#a9cbe6"), (.3, "#c3dcf0"), (1, "#eaf4fc")), 846)
    for x, tone in ((80, "#8ff0cf"), (420, "#8fd6ff"), (760, "#cfb0ff")):
        L.soft(shape([(x - 200, 960), (x, 900), (x + 220, 970), (x + 60, 1180), (x - 120, 1150)]), tone, 0,
               36, .4)
    L.line(
        "".join(
            spline([(x, y), (x + w * .4, y + 12), (x + w, y - 8), (x + w * 1.5, y + 16)])
            for x, y, w in ((-240, 1010, 160), (60, 940, 120), (520, 990, 170), (820, 1080, 170),
                            (-120, 1230, 220), (560, 1250, 230), (100, 1470, 280), (700, 1520, 260),
                            (-260, 1620, 260))), "#ffffff", 3, .8)
    L.soft(
        "".join(f"M{x} {y}C{x + 90} {y - 60} {x + 210} {y - 40} {x + 250} {y + 20}"
                for x, y in ((120, 1120), (430, 1080), (-160, 1130), (720, 1180))), "#ffffff", 3, 1, .7)
    for way, x in ((1, -150), (-1, 950)):
        L.soft(shape([(x - 260, 1170), (x, 1120), (x + 230, 1180), (x, 1240)]), "#ffffff", 0, 12, .95)
    for x, y, k in ((-540, 1120, 1.3), (1340, 1120, 1.3), (-420, 1170, 1.8), (1230, 1170, 1.8),
                    (-200, 1180, 1.7), (-70, 1150, 1.05), (110, 1090, .72), (700, 1096, .78),
                    (880, 1150, 1.15), (1010, 1190, 1.7)):
        L.soft(shape([(x - 90 * k, y), (x, y - 8), (x + 90 * k, y), (x, y + 12 * k)]), "#7f9dc4", 0, 5, .5)
        snowy_fir(L, x, y, k * .84, "#4f8090")
    lanterns = ((160, 1150, 1), (640, 1156, 1), (80, 1270, 1.3), (724, 1280, 1.3), (-100, 1350, 1.5),
                (900, 1350, 1.5))
    for x, y, k in lanterns:
        L.soft(shape([(x - 40 * k, y), (x, y - 8), (x + 40 * k, y), (x, y + 10)]), "#8fb0d0", 0, 5, .6)
        glow(L, [(x, y - 28 * k)], "#ffcf8a", 130 * k, .75)
        L.fill(shape(place([(-24, 0, 1), (-20, -56, 1), (20, -56, 1), (24, 0, 1)], x, y, 0, k)), "#eaf6ff",
               .75)
        L.fill(shape(place([(0, -44, 1), (8, -20), (0, -10), (-8, -20)], x, y, 0, k)), "#ffb04a")
    specks(L, rnd, 170, (LEFT, 0, RIGHT, 1700), 2.4, "#ffffff", .9)
