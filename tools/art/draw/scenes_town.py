"""Places in towns and on terraces."""
import random

from draw.backdrop import (HORIZON, LEFT, RIGHT, H, bunch, bush, clouds, dabs, floor_boards, floor_lantern, foliage,
                           glow, haze, light_string, potted_tree, rows, runner, sheet, snowy_fir, specks, steps)
from draw.flowers import rose
from draw.solid import ellipse
from kit.colour import mix
from kit.curves import num, place, shape, spline


def rooftop(L):
    """A roof terrace above the lights of the city."""
    rnd = random.Random(14)
    sheet(L, L.lin(0, 0, 0, 950, (0, "#2f3a6e"), (.4, "#5f5a94"), (.75, "#b57fa0"), (1, "#eeb08f")))
    specks(L, rnd, 150, (LEFT, 0, RIGHT, 420), 1.2, "#fff8ea", .85)
    glow(L, [(640, 180)], "#fff0cf", 150, .4)
    L.dot(640, 180, 44, "#fff6e0")
    for tone, lit, low, high, wide in (("#8f78a8", "#f3cfa8", 420, 640, (46, 92)),
                                       ("#6f6296", "#ffd79a", 480, 760, (60, 120)), ("#4d4a7c", "#ffe3a4",
                                                                                     600, 850, (80, 150))):
        x = LEFT - 20
        while x < RIGHT:
            w, top = rnd.randint(*wide), rnd.randint(low, high)
            L.fill(f"M{x} {top}h{w}V980h{-w}Z",
                   L.lin(0, top, 0, 980, (0, tone), (1, mix(tone, "#d99a9a", .45))))
            if rnd.random() < .3:
                L.fill(f"M{x + w // 3} {top}h{w // 3}v-22h{-(w // 3)}Z", tone)
                L.line(f"M{x + w // 2} {top - 20}v-46", tone, 3)
            L.fill(
                "".join(f"M{px} {py}h7v10h-7Z" for px in range(x + 9, x + w - 12, 16)
                        for py in range(top + 14, 940, 22) if rnd.random() < .42), lit, .85)
            x += w + rnd.randint(0, 8)
    L.soft(f"M{LEFT - 60} 960H{RIGHT + 60}V800H{LEFT - 60}Z", "#e6a39a", 0, 40, .35)
    floor_boards(L, 1010, "#b9907e", "#80606c", "#52404e", 270)
    sheet(L, "#94788a", 926, 1014)
    sheet(L, "#e9d5cc", 900, 926)
    L.fill("".join(f"M{x} 926h15V1006h-15Z" for x in range(LEFT + 18, RIGHT, 42)),
           L.lin(0, 926, 0, 1010, (0, "#f3e3da"), (1, "#b59aa0")))
    sheet(L, "#dcc4be", 1000, 1020)
    posts = (-664, -310, 44, 756, 1110, 1464)
    for x in posts:
        L.line(f"M{x} 1016V150", "#3f3450", 11)
        L.line(f"M{x - 2} 1016V150", "#8f7a94", 4)
    for a, b in zip(posts, posts[1:]):
        light_string(L, (a, 160), (b, 160), 30 + (b - a) / 6, (b - a) // 31)
    for x in (-520, -140, 940, 1320):  # long seats at either side
        L.soft(shape([(x - 170, 1190), (x, 1180), (x + 170, 1190), (x, 1212)]), "#3a2a40", 0, 9, .5)
        L.fill(f"M{x - 150} 1040h300v90h-300Z", L.lin(0, 1040, 0, 1130, (0, "#f3e3da"), (1, "#c3a5a8")))
        L.fill(f"M{x - 160} 1110h320v40h-320Z", "#fbf1ea")
        L.fill(f"M{x - 160} 1148h320v42h-320Z", "#a5807c")
        for dx, tone in ((-104, "#d98aa0"), (-48, "#f0c79a"), (86, "#d98aa0")):
            L.fill(
                shape(
                    place([(-30, -30), (0, -34), (30, -30), (33, 0), (30, 30), (0, 33), (-30, 30)], x + dx,
                          1090, dx % 9)), tone)
    for x, k in ((84, 1.35), (722, 1.45)):
        potted_tree(L, x, 1130 + 30 * k, k, ("#4a6a68", "#7f9f8a"), ("#fbeee6", "#f0b9b8"), "#c8a090")
    for x in (150, 648, -60, 870, -330, 1130):
        floor_lantern(L, x, 1246, .8)


def at_wall(way, near, high):
    """A point on a house front along the street: `near` is 0 at its far corner and 1.6 where the picture ends;
    `high` above the eye, as tall as it looks at the far corner."""
    x = 150 + 550 * near
    return 400 + way * x, HORIZON + 30 - high * x / 150


def pane(way, a, b, low, high, bow=0):
    """A piece of that front, with an arched top if wanted."""
    corners = [at_wall(way, a, low), at_wall(way, a, high), at_wall(way, b, high), at_wall(way, b, low)]
    if bow:
        corners.insert(2, at_wall(way, (a + b) / 2, high + bow))
    return "M" + "L".join(f"{num(x)} {num(y)}" for x, y in corners) + "Z"


def street(L):
    """A corner with a café, awnings and cobbles."""
    rnd = random.Random(3)
    sheet(L, L.lin(0, 0, 0, 700, (0, "#a9c0dc"), (1, "#f3dfd0")))
    clouds(L, ((330, 120, 120), (470, 250, 90), (360, 330, 80)), "#fffaf2")
    L.fill("M230 960V520H330V470H480V500H580V960Z",
           L.lin(0, 210, 0, 940, (0, "#b9b0c8"), (1, "#e0cdc8")))
    L.fill("".join(f"M{x} {y}q8 -13 16 0v34h-16Z" for y in range(560, 860, 74) for x in range(250, 560, 42)),
           "#9f98b4", .8)
    L.fill("M366 940V850q34 -44 68 0V940Z", "#8f86a4")
    sheet(L, L.lin(0, 930, 0, H, (0, "#a8989c"), (1, "#d3c3bb")), 930)
    stones = "".join(f"M{num(400 + (q + .5 * (r % 2)) * (y - HORIZON) * .1)} {num(y)}"
                     f"q{num((y - HORIZON) * .04)} {num(-(y - HORIZON) * .018)} {num((y - HORIZON) * .082)} 0"
                     for r, y in enumerate([940, *rows(940, .045)]) for q in steps((y - HORIZON) * .1))
    L.line(stones, "#7f7078", 2, .45)
    for way, c, cloth in ((-1, "#d9b8a4", "#c8657a"), (1, "#c3b3bd", "#5f8a94")):
        edge = 400 + way * 150
        L.fill(pane(way, 0, 1.6, -60, 420),
               L.lin(edge, 0, edge + way * 560, 0, (0, mix(c, "#7f6478", .25)), (1, mix(c, "#ffffff", .12))))
        for high in (70, 168, 266):
            L.fill(pane(way, 0, 1.6, high - 3, high + 3), "#f3e6dc")
        for a in (.035, .13, .26, .43, .64, .88, 1.17, 1.5):
            w = .05 + .07 * a
            for r in range(3):
                low = 90 + r * 98
                wide = pane(way, a, a + w, low, low + 46, 10)
                L.fill(wide, "#ffe6b0" if rnd.random() < .3 else "#7f93ac")
                k = .35 + .9 * a
                L.line(wide + pane(way, a + w / 2, a + w / 2, low, low + 54), "#fbf3ea", 9 * k)
                L.fill(pane(way, a - .012, a + w + .012, low - 7, low), "#f3e6dc")
                box = [at_wall(way, a + w * rnd.random(), low + rnd.uniform(-2, 5)) for _ in range(26)]
                dabs(L, box, ("#7fa37c", "#e2808f", "#fbeee6"), min(12.9, 20 * k))
        L.fill(pane(way, 0, 1.6, -60, 36), "#5f4a5c")
        for a in (.06, .22, .46, .76, 1.12, 1.42):
            shop = pane(way, a, a + .1 + .1 * a, -44, 24)
            L.fill(shop, L.lin(0, 760, 0, 1000, (0, "#ffdf9f"), (1, "#e6a56f")))
            L.line(shop, "#3f3044", 5)
        glow(L, [at_wall(way, a, -20) for a in (.14, .55)], "#ffd99a", 150, .5)
        for i, a in enumerate(x * .056 for x in range(29)):
            out = [at_wall(way, a, 62), at_wall(way, a + .056, 62)]
            drop = [at_wall(way, a + .056, 26), at_wall(way, a, 26)]
            d = "M" + "L".join(f"{num(x - way * (44 if j > 1 else 0) * (.6 + a))} {num(y)}"
                               for j, (x, y) in enumerate(out + drop)) + "Z"
            L.fill(d, cloth if i % 2 else "#fbf1ea")
            L.line(d, "#7a5464", 1, .3)
    L.soft(runner(930, 190, H + 40), "#fff0dc", 0, 26, .4)
    for x, k in ((206, 1), (612, .8), (-110, 1.25), (930, 1.2)):
        L.line(f"M{x} {1010}V{num(1010 - 500 * k)}", "#3f4658", 10 * k)
        L.line(f"M{x - 34 * k} {num(1010 - 470 * k)}h{num(68 * k)}", "#3f4658", 6 * k)
        lamps = [(x - 34 * k, 1010 - 506 * k), (x, 1010 - 540 * k), (x + 34 * k, 1010 - 506 * k)]
        glow(L, lamps, "#ffe3a4", 70 * k, .7)
        for px, py in lamps:
            L.dot(px, py, 15 * k, "#fff6da")
    for x, y, k in ((84, 1150, 1.15), (726, 1170, 1.2), (-150, 1230, 1.35), (960, 1240, 1.4),
                    (-400, 1290, 1.5), (1230, 1300, 1.5)):
        cafe_table(L, rnd, x, y, k, 1 if x > 400 else -1)
    light_string(L, (LEFT - 20, 120), (-20, 240), 60, 12)
    light_string(L, (-20, 240), (820, 240), 120, 24)
    light_string(L, (820, 240), (RIGHT + 20, 120), 60, 12)


def cafe_table(L, rnd, x, y, k, way):
    """A marble table with a cup and roses, and a chair of bent wood beside it."""
    L.open(f"translate({x} {y})scale({num(way * k, 2)} {num(k, 2)})")
    L.soft(shape([(-62, 2), (20, -12), (150, -6), (60, 18)]), "#5f5058", 0, 7, .45)
    wood, lit = "#7a4f3c", "#b98262"
    back = spline([(74, -62), (70, -150), (96, -172), (124, -150), (122, -62)])
    legs = "M76 -66L68 -4M120 -66L130 -8M88 -60L92 6M112 -60L108 4"
    for tone, wide in ((wood, 7), (lit, 2.4)):
        L.line(back + legs + spline([(84, -66), (84, -134), (97, -150), (111, -134), (111, -66)]), tone, wide)
    for dy, tone in ((3, wood), (0, "#e3c49a")):
        L.fill(shape([(68, -66 + dy), (97, -77 + dy), (128, -66 + dy), (97, -54 + dy)]), tone)
    L.line("M0 -4V-108M-30 4Q0 -20 30 4M0 -10V8", "#3f4658", 6.5)
    L.line("M-2 -12V-104", "#8f98ae", 1.8)
    for dy, tone in ((5, "#b9a8a4"), (0, "#fbf4ee")):
        L.fill(shape(ellipse(0, -112 + dy, 64, 14)), tone)
    L.fill(shape(ellipse(-30, -112, 15, 4)), "#e6d6d0")
    L.fill("M-39 -127h18q0 15 -9 15q-9 0 -9 -15Z", "#ffffff")
    L.line("M-39 -127h18", "#8a5a48", 2.4)
    L.fill("M6 -118l-4 -26h20l-4 26Z", L.lin(2, 0, 24, 0, (0, "#cfe3ea"), (1, "#7f9fb4")))
    bunch(L, rnd, [(12 + rnd.gauss(0, 13), -160 + rnd.gauss(0, 9)) for _ in range(18)], .8, ("#e2808f", "#fbeee6", "#f3c3a8"))
    L.close()


def castle(L):
    """A terrace before a castle in the evening."""
    rnd = random.Random(8)
    sheet(L, L.lin(0, 0, 0, 950, (0, "#7f86c0"), (.45, "#b9a0cc"), (.8, "#eabfc0"), (1, "#f8dcbc")))
    clouds(L, ((120, 200, 150), (660, 130, 170), (330, 90, 120), (710, 420, 130), (60, 470, 140),
               (-170, 300, 160), (980, 260, 170), (-200, 560, 130), (1000, 520, 140)), "#f8e3ec", .75)
    haze(
        L, f"M{LEFT - 80} 740C-200 640 -60 700 40 740C120 690 240 740 400 700C560 740 700 680 820 730"
        f"C920 640 1060 660 {RIGHT + 80} 720V960H{LEFT - 80}Z", "#a99fc0", 10)
    L.open("translate(-292 148) scale(.82)")  # beside whoever stands on the terrace
    for x, top, w, foot, c in ((400, 440, 92, 800, "#cdb9cc"), (296, 340, 62, 800, "#c3aec6"),
                               (508, 420, 62, 800, "#c3aec6"), (214, 540, 46, 800, "#b9a5c2"),
                               (588, 560, 48, 800, "#b9a5c2"), (346, 500, 44, 800,
                                                                "#d3c0cf"), (458, 490, 44, 800, "#d3c0cf")):
        L.fill(f"M{x - w / 2} {top}h{w}V{foot}h{-w}Z",
               L.lin(x - w / 2, 0, x + w / 2, 0, (0, mix(c, "#fff3e6", .55)), (1, mix(c, "#6a5a86", .3))))
        L.fill(f"M{x - w / 2 - 7} {top - 6}h{w + 14}v16h{-w - 14}Z", mix(c, "#ffffff", .4))
        roof = shape([(x - w / 2 - 9, top - 4, 1), (x, top - w * 1.75, 1), (x + w / 2 + 9, top - 4, 1)])
        L.fill(roof, L.lin(x - w / 2, 0, x + w / 2, 0, (0, "#9a86b8"), (1, "#5f5288")))
        L.line(f"M{x} {top - w * 1.75:.0f}v-26", "#8a6a32", 2.4)
        L.fill(f"M{x} {top - w * 1.75 - 26:.0f}l24 7l-24 7Z", "#e0708a")
        L.fill(
            "".join(f"M{px:.0f} {py}q6 -12 12 0v22h-12Z" for py in range(top + 44, foot - 40, 82)
                    for px in (x - w * .26 - 4, x + w * .12)), "#ffe6a8")
    L.fill("M170 690H630V820H170Z", L.lin(170, 0, 630, 0, (0, "#e3d0d6"), (1, "#a897b8")))
    L.fill("".join(f"M{x} 676h22v18h-22Z" for x in range(170, 630, 40)), "#dcc9d2")
    L.fill("M366 820V748q34 -44 68 0V820Z", "#6a5580")
    L.close()
    for x, k in ((-570, 1), (-480, 1.25), (-410, .8), (-330, .7), (-250, 1.1), (-160, .9), (-70, .5),
                 (20, .42), (120, .4), (690, .6), (780, .85), (880, 1.15), (960, .9), (1060, 1.15), (1140, .7),
                 (1220, 1.2), (1300, .85), (1380, 1.1)):  # cypresses
        tree = shape([(x, 850 - 330 * k, 1), (x + 26 * k, 850 - 130 * k), (x + 20 * k, 870, 1),
                      (x - 20 * k, 870, 1), (x - 26 * k, 850 - 130 * k)])
        L.soft(tree, L.lin(x - 26 * k, 0, x + 26 * k, 0, (0, "#9fb0a0"), (1, "#5f7488")), 0, 1.6)
    L.soft("".join(bush(rnd, x, 836 + rnd.uniform(-12, 12), 46) for x in range(LEFT - 20, RIGHT + 40, 44)),
           "#8fa594", 0, 5)
    L.soft("".join(bush(rnd, x, 820 + rnd.uniform(-12, 12), 30) for x in range(LEFT - 20, RIGHT + 40, 44)),
           "#b3c4a8", 0, 6, .7)
    floor_boards(L, 1000, "#e6d3cc", "#b39fae", "#8f7f96", 340, .13)
    sheet(L, "#f8ece4", 880, 904)
    for x in range(LEFT + 12, RIGHT, 44):
        L.fill(
            shape([(x - 8, 904, 1), (x + 8, 904, 1), (x + 6, 920), (x + 15, 954), (x + 8, 984, 1),
                   (x - 8, 984, 1), (x - 15, 954), (x - 6, 920)]),
            L.lin(x - 14, 0, x + 14, 0, (0, "#fbf1ea"), (1, "#b5a3b8")))
    sheet(L, "#ecdcdc", 982, 1006)
    for x in (60, 740, -250, 1050, -560, 1360):
        L.fill(f"M{x - 40} 860h80V1030h-80Z", L.lin(x - 40, 0, x + 40, 0, (0, "#fbf1ea"), (1, "#b5a3b8")))
        L.fill(f"M{x - 50} 846h100v22h-100Z", "#f8ece4")
        urn = shape(
            place([(-16, 0, 1), (-40, -52), (-36, -84, 1), (36, -84, 1), (40, -52), (16, 0, 1)], x, 846))
        L.fill(urn, L.lin(x - 40, 0, x + 40, 0, (0, "#fbf1ea"), (1, "#a594b0")))
        heads = [(x + 56 * way * rnd.random()**.8, 786 - 74 * rnd.random()) for way in (-1, 1) for _ in range(14)]
        for tone, down in (("#5f7f72", 8), ("#7f9f84", 2), ("#a9c09c", -5)):
            L.fill(foliage(rnd, [(px + rnd.gauss(0, 12), py + down + rnd.gauss(0, 12)) for px, py in heads * 5], 25), tone)
        for i, (px, py) in enumerate(heads[::2]):
            L.use(rose(L, ("#f6d3dc", "#e08fa6", "#fdf1ec")[i % 3]), px, py, rnd.uniform(.5, .78), i * 50)
    glow(L, [(x, 850) for x in (180, 620)], "#ffe3a4", 60, .4)


def snow(L):
    """A village square in the snow."""
    rnd = random.Random(17)
    sheet(L, L.lin(0, 0, 0, 900, (0, "#5f78a8"), (.55, "#a3b0d0"), (1, "#e3cdd3")))
    haze(
        L, f"M{LEFT - 80} 560L-190 440L-60 600L80 470L200 590L350 420L520 600L640 480L800 620L960 430"
        f"L{RIGHT + 80} 600V900H{LEFT - 80}Z", "#b3bfd8", 6)
    L.open("translate(-350 0)")  # beside whoever stands in the square
    L.fill("M352 960V640H376V500L400 380L424 500V640H448V960Z", "#a9a8c4")
    L.fill("M376 508L400 380L424 508Z", "#f3f5fa")
    L.fill("M386 560q14 -22 28 0v40h-28ZM386 760q14 -22 28 0v70h-28Z", "#ffe3a4")
    L.line("M400 380V346M390 358H410", "#6a6a8a", 4)
    L.close()
    for x, w, top, c in ((-480, 140, 640, "#8f8a94"), (-640, 190, 580, "#a5706a"), (1150, 140, 640,
                                                                                    "#8f8a94"),
                         (1270, 190, 580, "#7f7a98"), (-150, 130, 620, "#8f8a94"), (820, 140, 630, "#b58f7c"),
                         (-30, 210, 560, "#a5706a"), (600, 230, 540, "#7f7a98"), (190, 130, 640, "#b58f7c"),
                         (500, 120, 650, "#8f8a94"), (-350, 210, 560, "#7f7a98"), (950, 210, 560, "#a5706a")):
        L.fill(f"M{x} {top}h{w}V960h{-w}Z", L.lin(x, 0, x + w, 0, (0, c), (1, mix(c, "#4a4468", .35))))
        roof = shape([(x - 16, top + 8, 1), (x + w / 2, top - w * .55, 1), (x + w + 16, top + 8, 1)])
        L.fill(roof, "#f6f8fc")
        L.soft(spline([(x + w / 2, top - w * .5), (x + w * .9, top)]), "#b3c0da", 16, 6, .8)
        for q in range(max(2, w // 62)):
            for r in range(3):
                wx, wy = x + 20 + q * 60, top + 50 + r * 110
                L.soft(f"M{wx + 14} {wy + 20}h.1", "#ffd99a", 60, 12, .6)
                L.fill(f"M{wx} {wy}h28v42h-28Z", "#ffe9b0")
                L.line(f"M{wx} {wy}h28v42h-28ZM{wx + 14} {wy}v42M{wx} {wy + 20}h28", "#6a4a4a", 3)
                L.line(f"M{wx - 5} {wy + 45}h38", "#ffffff", 8)
    sheet(L, L.lin(0, 950, 0, H, (0, "#b9c4dc"), (.4, "#d0d8e8"), (1, "#e6ebf4")), 950)
    L.soft(f"M{LEFT - 40} 1000C-100 950 160 950 400 990C640 950 900 950 {RIGHT + 40} 1000V1080H{LEFT - 40}Z",
           "#c6d0e4", 0, 10)
    L.soft(runner(976, 190, H + 40), "#a9b4cf", 0, 20, .6)
    for x, k in ((196, .8), (626, .85), (-510, .9), (1300, .95), (60, 1.5), (738, 1.7), (-200, 1.2),
                 (1000, 1.3), (-400, 1.8), (1210, 1.75)):
        y = 960 + 120 * k
        L.soft(shape([(x - 120 * k, y), (x, y - 12), (x + 130 * k, y), (x, y + 18 * k)]), "#8f9dc0", 0, 8, .6)
        snowy_fir(L, x, y, k, lights=True)
    for x in (150, 650, -80, 880, -310, 1110):
        L.line(f"M{x} 1090V640", "#33384e", 10)
        glow(L, [(x, 610)], "#ffdf9a", 170, .6)
        L.fill(shape([(x - 20, 590, 1), (x + 20, 590, 1), (x + 14, 640, 1), (x - 14, 640, 1)]), "#fff0c4")
        L.fill(shape([(x - 28, 592, 1), (x, 562, 1), (x + 28, 592, 1)]), "#f8fafe")
        L.open(f"translate({x} 690)")
        L.soft("".join(bush(rnd, dx, dy, 15) for dx, dy in ((-20, 0), (0, 8), (20, 0))), "#4f7a66", 0, 1.4)
        dabs(L, [(rnd.uniform(-26, 26), rnd.uniform(-8, 16)) for _ in range(10)], ("#d8324f", ), 7)
        L.close()
    specks(L, rnd, 260, (LEFT, 0, RIGHT, 1700), 3, "#ffffff", .9)
    dabs(L, [(rnd.uniform(LEFT, RIGHT), rnd.uniform(0, 1700)) for _ in range(70)], ("#ffffff", ), 13)
