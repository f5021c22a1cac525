"""Streets, roofs, woods and rooms in other seasons and weather."""
import math
import random

from draw.backdrop import (HORIZON, LEFT, RIGHT, H, across, blooms, bunch, bush, clouds, fan, flames, floor_boards,
                           foliage, glow, light_string, petals_on_ground, potted_tree, ripples, rows, runner, sheet,
                           specks, steps)
from draw.scenes_indoors import bookshelf, curtain, lamp_shade
from draw.scenes_town import pane
from kit.colour import mix
from kit.curves import corner, lerp, num, place, shape, spline, tube, x_at


def boulevard(L):
    """A city street at night, just after the rain."""
    rnd = random.Random(61)
    sheet(L, L.lin(0, 0, 0, 900, (0, "#1f2450"), (.6, "#4a3f78"), (1, "#a8688c")))
    for x, w, top in ((262, 70, 330), (330, 60, 250), (392, 52, 380), (446, 66, 290), (510, 50, 400)):
        L.fill(f"M{x} {top}h{w}V940h{-w}Z", L.lin(0, top, 0, 940, (0, "#3a3a70"), (1, "#6f4f84")))
        L.fill(
            "".join(f"M{px} {py}h7v11h-7Z" for px in range(x + 7, x + w - 10, 14)
                    for py in range(top + 16, 900, 22) if rnd.random() < .5), "#ffdc9a", .85)
    L.line("M360 250V190", "#3a3a70", 5)
    L.dot(360, 186, 5, "#ff6a7a")
    sheet(L, L.lin(0, 930, 0, H, (0, "#2f2a54"), (.5, "#3f3866"), (1, "#524878")), 930)
    signs = ("#ff6fa8", "#6fdcff", "#ffc45a", "#b07aff")
    for way in (-1, 1):
        edge = 400 + way * 150
        L.fill(pane(way, 0, 1.6, -60, 420),
               L.lin(edge, 0, edge + way * 560, 0, (0, "#40386c"), (1, "#2b2750" if way < 0 else "#332b58")))
        for r in range(4):
            for a in (i * .062 for i in range(26)):
                if rnd.random() < .8:
                    L.fill(pane(way, a + .01, a + .048, 92 + r * 74, 136 + r * 74),
                           rnd.choice(("#ffd98f", "#ffe9bc", "#5a5490", "#5a5490", "#6a62a0", "#f6b98a")), .9)
        L.fill(pane(way, 0, 1.6, -60, 46), "#1f1b40")
        for i, a in enumerate((.02, .15, .33, .58, .86, 1.22)):
            w = .1 + .15 * a
            shop = pane(way, a, a + w, -46, 26)
            tone = signs[(i + (way > 0)) % 4]
            L.fill(shop, L.lin(0, 760, 0, 1010, (0, mix(tone, "#fff3dc", .7)), (1, mix(tone, "#ffb98a", .5))))
            L.line(shop, "#14112e", 5)
            sign = pane(way, a + .01, a + w - .01, 36, 56)
            L.soft(sign, tone, 8, 12, .7)
            L.fill(sign, mix(tone, "#ffffff", .45))
            x, y = 400 + way * (150 + 550 * (a + w / 2)), 1040 + 260 * a  # its light on the wet ground
            L.soft(
                f"M{num(x - 20 - 50 * a)} {num(y)}h{num(40 + 100 * a)}L{num(x - way * 90 + 60)} {num(y + 420)}"
                f"L{num(x - way * 90 - 60)} {num(y + 420)}Z", tone, 0, 20, .32)
    for i, y in enumerate(rows(950, .085)):
        k = (y - HORIZON) / 585
        if i % 2 == 0:
            L.fill(
                f"M{num(400 - 9 * k)} {num(y)}H{num(400 + 9 * k)}L{num(400 + 11 * k)} {num(y + 66 * k)}"
                f"H{num(400 - 11 * k)}Z", "#d9d0ee", .4)
    for x, y, w in ((180, 1190, 120), (650, 1250, 150), (-120, 1420, 190), (900, 1500, 200), (300, 1560,
                                                                                              190)):
        turns = [i * math.pi / 7 for i in range(14)]
        pool = shape([(x + w * math.cos(a) * rnd.uniform(.72, 1.06), y + w * .15 * math.sin(a) * rnd.uniform(.7, 1.1))
                      for a in turns])
        L.fill(pool, L.lin(0, y - w * .15, 0, y + w * .15, (0, "#7d72b4"), (.5, "#5d548f"), (1, "#4b4480")), .9)
        L.open(inside=pool)
        for q, tone in ((-.55, "#ffb27a"), (-.1, "#ff8fb8"), (.42, "#8fdcf4")):  # the lights of the street
            L.soft(f"M{num(x + w * q)} {num(y - w * .2)}v{num(w * .4)}", tone, w * .14, 7, .5)
        for size in (.1, .2):  # a late drop
            ring = shape([(x + w * (.2 + size * math.cos(a)), y + w * size * .2 * math.sin(a)) for a in turns])
            L.line(ring, "#e6e0ff", 1.8, .5)
        L.close()
    for x, k in ((196, .8), (614, .82), (-70, 1.35), (880, 1.38)):
        y = 930 + 110 * k
        L.line(f"M{x} {num(y)}V{num(y - 420 * k)}", "#14112e", 11 * k)
        L.line(spline([(x, y - 410 * k), (x + 20 * k, y - 452 * k), (x + 58 * k, y - 440 * k)]), "#14112e",
               8 * k)
        glow(L, [(x + 58 * k, y - 420 * k)], "#ffdc9a", 170 * k, .7)
        L.dot(x + 58 * k, y - 424 * k, 17 * k, "#fff6dc")
        L.soft(f"M{num(x + 40 * k)} {num(y + 30)}h{num(36 * k)}v{num(330 * k)}h{num(-36 * k)}Z", "#ffdc9a", 0,
               14, .35)
    taxi(L, 96, 1120, 1.25)
    L.line(
        "".join(f"M{num(x)} {num(y)}l-6 {num(rnd.uniform(20, 44))}"
                for x, y in ((rnd.uniform(LEFT, RIGHT), rnd.uniform(0, 1250)) for _ in range(150))),
        "#e6e6ff", 1.6, .3)


def taxi(L, x, y, k):
    """Waits at the kerb, seen from behind."""
    L.open(f"translate({x} {y}) scale({k})")
    L.soft(shape([(-110, 6), (0, -6), (110, 6), (0, 26)]), "#0f0c24", 0, 8, .7)
    L.soft("M-86 20h44v190h-44ZM42 20h44v190h-44Z", "#ff5a5a", 0, 12, .45)
    L.line("M-74 -12V6M74 -12V6", "#14112e", 25)
    L.fill(shape([(-96, -4, 1), (-100, -58), (-84, -74, 1), (84, -74, 1), (100, -58), (96, -4, 1)]),
           L.lin(0, -74, 0, -4, (0, "#ffd257"), (1, "#d98f2f")))
    L.fill(shape([(-84, -72, 1), (-62, -124), (62, -124), (84, -72, 1)]), "#f0b53f")
    L.fill(shape([(-68, -76, 1), (-52, -114, 1), (52, -114, 1), (68, -76, 1)]), "#6f78a8")
    L.line("M-40 -80L-20 -112", "#ffffff", 5, .6)
    L.fill("M-26 -140h52v15h-52Z", "#fff3c4")
    for q in (-80, 52):
        L.fill(f"M{q} -54h28v17h-28Z", "#ff4a5a")
    L.fill("M-28 -44h56v17h-56Z", "#fffaf0")
    L.fill("".join(f"M{q} -66h9v7h-9ZM{q + 9} -59h9v7h-9Z" for q in range(-36, 30, 18)), "#2b2733")
    L.close()


def market(L):
    """A flower market in an old town, early in the day."""
    rnd = random.Random(62)
    sheet(L, L.lin(0, 0, 0, 800, (0, "#bfdcea"), (.6, "#f6ecd9"), (1, "#fbe3cf")))
    x, i = LEFT - 10, 0
    while x < RIGHT:
        w, top = rnd.randint(120, 170), rnd.randint(250, 380)
        c = ("#f3d9c3", "#e6c9cf", "#cfd9c3", "#f0dfae", "#d3cfe0")[i % 5]
        L.fill(f"M{x} {top}h{w}V960h{-w}Z", L.lin(x, 0, x + w, 0, (0, c), (1, mix(c, "#a58a94", .3))))
        L.fill(f"M{x - 6} {top + 4}h{w + 12}l-14 -52h{-w + 16}Z", ("#a5786a", "#8f8a94")[i % 2])
        for r in range(4):
            for q in range(2):
                wx, wy = x + w * (.18 + .42 * q), top + 44 + r * 118
                L.fill(f"M{wx:.0f} {wy}h30v62h-30Z", "#8fa9b8")
                L.line(f"M{wx:.0f} {wy}h30v62h-30ZM{wx + 15:.0f} {wy}v62M{wx:.0f} {wy + 26}h30", "#fffaf2",
                       3.4)
                L.fill(f"M{wx - 15:.0f} {wy}h12v62h-12ZM{wx + 33:.0f} {wy}h12v62h-12Z",
                       ("#8fb3a0", "#b98a94", "#7f9ab8")[i % 3])
                L.line(
                    "".join(f"M{wx + rnd.uniform(-6, 36):.0f} {wy + 64 + rnd.uniform(-7, 3):.0f}h.1"
                            for _ in range(9)), ("#f08a9c", "#fff3e6", "#ffb45a")[(i + r) % 3], 9)
        x, i = x + w, i + 1
    L.soft("M400 620h.1", "#fff6e0", 460, 90, .5)
    sheet(L, L.lin(0, 900, 0, H, (0, "#cdbcae"), (1, "#f0e3d3")), 900)
    L.line(
        "".join(f"M{num(400 + (q + .5 * (r % 2)) * (y - HORIZON) * .13)} {num(y)}"
                f"q{num((y - HORIZON) * .05)} {num(-(y - HORIZON) * .02)} {num((y - HORIZON) * .1)} 0"
                for r, y in enumerate([912, *rows(912, .05)])
                for q in steps((y - HORIZON) * .13)), "#a5938a", 2, .45)
    for x, y, k, cloth in ((86, 1010, .8, "#e28a94"), (714, 1010, .8, "#7fb3a8"), (-470, 1080, 1, "#8fb0e6"),
                           (1270, 1080, 1, "#e28a94"), (-160, 1170, 1.25, "#f0bf6a"), (960, 1170, 1.25,
                                                                                       "#b99ad0")):
        stall(L, rnd, x, y, k, cloth)
    for x, y, k, tones in ((190, 1120, .8, ("#ffffff", "#fbe6a8")), (610, 1124, .8, ("#f08a9c", "#fbd0d6")),
                           (70, 1230, 1.15, ("#b99ad0", "#e3d3f0")), (740, 1236, 1.15, ("#ffb45a",
                                                                                        "#ffe08a")),
                           (-90, 1390, 1.5, ("#f08a9c", "#ffffff")), (890, 1396, 1.5, ("#8fb0e6",
                                                                                       "#ffffff"))):
        L.soft(shape([(x - 50 * k, y), (x, y - 8), (x + 60 * k, y), (x, y + 12)]), "#8f7a74", 0, 6, .5)
        heads = [(x + rnd.gauss(0, 26) * k, y - 118 * k + rnd.gauss(0, 17) * k) for _ in range(30)]
        L.line("".join(f"M{x} {num(y - 50 * k)}L{num(px)} {num(py)}" for px, py in heads[::2]), "#6f9a68",
               4 * k)
        bunch(L, rnd, heads, k, tones)
        L.fill(shape(place([(-34, -72, 1), (34, -72, 1), (26, 0, 1), (-26, 0, 1)], x, y, 0, k)),
               L.lin(x - 34 * k, 0, x + 34 * k, 0, (0, "#f3f6f6"), (.4, "#c3cfd0"), (1, "#7f8f98")))
    light_string(L, (LEFT, 360), (400, 330), 120, 22, "#fff0c9")
    light_string(L, (400, 330), (RIGHT, 360), 120, 22, "#fff0c9")
    petals_on_ground(L, "#f0a9b4", 1080, 80)


def stall(L, rnd, x, y, k, cloth):
    L.open(f"translate({x} {y}) scale({k})")
    L.soft(shape([(-170, 4), (0, -10), (170, 4), (0, 26)]), "#8f7a74", 0, 8, .5)
    L.line("M-150 0V-330M150 0V-330", "#8a6248", 11)
    L.fill("M-160 -130h320v130h-320Z", L.lin(0, -130, 0, 0, (0, "#b98a66"), (1, "#8a6248")))
    L.line("M-160 -88h320M-160 -44h320", "#6f4a3a", 3, .6)
    for q, tone in zip(range(-132, 140, 66), ("#f08a9c", "#ffffff", "#ffcf5a", "#b99ad0", "#ff9f7a")):
        heads = [(q + rnd.gauss(0, 21), -158 + rnd.gauss(0, 13)) for _ in range(17)]
        bunch(L, rnd, heads, 1, (tone, mix(tone, "#7a4a5c", .2), mix(tone, "#ffffff", .4)))
    for i in range(10):
        a, b = -180 + i * 36, -144 + i * 36
        t = cloth if i % 2 else "#fffaf0"
        L.fill(f"M{a * .84:.0f} -390H{b * .84:.0f}L{b} -300Q{(a + b) / 2} -274 {a} -300Z", t)
    L.soft("M-176 -300H176", "#5f4038", 8, 5, .35)
    L.close()


def pool(L):
    """A pool on a roof above the sea of houses, at midday."""
    rnd = random.Random(63)
    sheet(L, L.lin(0, 0, 0, 860, (0, "#5fb0e6"), (.7, "#cdeaf3"), (1, "#f3f6ea")))
    clouds(L, ((60, 180, 190), (730, 250, 180), (-190, 380, 150), (1000, 120, 170)), "#ffffff", .95)
    for tone, glass, low, high, wide in (("#a9c3d6", "#cfe0ea", 420, 660, (50, 96)), ("#8fb0c9", "#dcebf3",
                                                                                      520, 760, (70, 130))):
        x = LEFT - 30
        while x < RIGHT:
            w, top = rnd.randint(*wide), rnd.randint(low, high)
            L.fill(f"M{x} {top}h{w}V930h{-w}Z",
                   L.lin(x, 0, x + w, 0, (0, mix(tone, "#ffffff", .45)), (1, tone)))
            L.line("".join(f"M{x + 6} {q}h{w - 12}" for q in range(top + 16, 920, 17)), glass, 6, .7)
            x += w + rnd.randint(2, 14)
    sheet(L, L.lin(0, 900, 0, H, (0, "#efe0cf"), (1, "#fff6ea")), 900)
    L.line(fan(900, 260, .5) + across(*rows(900, .12)), "#d3bfa9", 2, .6)
    for way in (-1, 1):  # a basin at either side of the walk
        near, far, wide = 280, 980, [HORIZON + 585 * k for k in (.29, 1.72)]
        (xa, ya), (xb, yb), (xc, yc), (xd, yd) = ((400 + way * r * (y - HORIZON) / 585, y)
                                                  for r, y in ((near, wide[0]), (far, wide[0]),
                                                               (far, wide[1]), (near, wide[1])))
        basin = f"M{num(xa)} {num(ya)}L{num(xb)} {num(yb)}L{num(xc)} {num(yc)}L{num(xd)} {num(yd)}Z"
        L.line(basin, "#ffffff", 24)
        L.line(basin, "#cfc3b4", 3, .8)
        L.fill(basin, L.lin(0, ya, 0, yd, (0, "#2fa9c9"), (.5, "#55cdd9"), (1, "#9fecea")))
        L.open(inside=basin)
        L.soft(
            "".join(
                spline([(x, y), (x + 30, y + 12), (x + 66, y - 4), (x + 100, y + 9)])
                for x, y in ((rnd.uniform(LEFT, RIGHT), rnd.uniform(ya, yd)) for _ in range(90))), "#ffffff",
            4, 1.2, .55)
        L.close()
    for x, y, tone in ((-90, 1210, "#ff8fa8"), (880, 1290, "#ffd45c")):  # swimming rings
        ring = shape(place([(-74, 0), (0, -26), (74, 0), (0, 26)], x, y))
        L.soft(shape(place([(-78, 14), (0, -6), (78, 14), (0, 40)], x, y)), "#1f8fa8", 0, 6, .5)
        L.line(ring, mix(tone, "#8a3a5c", .25), 35)
        L.line(shape(place([(-74, -3), (0, -29), (74, -3), (0, 23)], x, y)), tone, 30)
        L.line(shape(place([(-74, -8), (0, -34), (74, -8), (0, 18)], x, y)), "#ffffff", 6, .6)
    sheet(
        L,
        "#ffffff",
        846,
        858,
    )
    L.line("".join(f"M{x} 852V912" for x in range(LEFT + 20, RIGHT, 120)), "#ffffff", 8)
    sheet(L, "#dff3f6", 858, 904)
    L.line("".join(f"M{x} 900l40 -40" for x in range(LEFT, RIGHT, 120)), "#ffffff", 7, .7)
    for x, k, cloth in ((90, .9, "#ff8fa8"), (712, .9, "#ffd45c"), (-190, 1.2, "#ffffff"),
                        (1000, 1.2, "#ff8fa8"), (-500, 1, "#5fb0c9"), (1300, 1, "#ffffff")):
        y = 905 + 60 * k
        L.line(f"M{x} {num(y)}V{num(y - 330 * k)}", "#f6ede2", 9 * k)
        for i in range(6):
            a, b = (-150 + i * 50, -100 + i * 50)
            L.fill(
                f"M{x} {num(y - 400 * k)}Q{num(x + a * .8 * k)} {num(y - 370 * k)} {num(x + a * k)} {num(y - 290 * k)}"
                f"Q{num(x + (a + b) / 2 * k)} {num(y - 272 * k)} {num(x + b * k)} {num(y - 290 * k)}"
                f"Q{num(x + b * .8 * k)} {num(y - 370 * k)} {x} {num(y - 400 * k)}Z",
                cloth if i % 2 else "#fffdf8")
        L.soft(f"M{num(x - 140 * k)} {num(y - 290 * k)}h{num(280 * k)}", "#7f8fa0", 8, 6, .3)
    for x, y, k in ((262, 934, .62), (538, 934, .62)):
        potted_tree(L, x, y, k, ("#4f8f68", "#8fc47f"), ("#ff8fa8", "#ffffff"), "#ffffff")


def autumn(L):
    """A golden wood with a brook, in October."""
    rnd = random.Random(64)
    sheet(L, L.lin(0, 0, 0, 980, (0, "#f0c98a"), (.5, "#ffe6b4"), (1, "#f6d9a0")))
    sheet(L, L.rad(300, 520, 520, (0, "#fffbe6", .95), (.5, "#fff0c4", .4), (1, "#fff0c4", 0)))
    for tone, crowns, n, k in (("#d3a67a", ("#e9b56a", "#f3cf8a"), 21,
                                .45), ("#a87a5c", ("#e0924a", "#f3b95a"), 15, .78),
                               ("#6f4a40", ("#c8653a", "#ee9a3f"), 9, 1.3)):
        tops = []
        for i in range(n):
            x = LEFT + (i + rnd.uniform(.2, .8)) * (RIGHT - LEFT) / n
            if k > .6 and 190 < x < 610:
                continue
            w, foot = 20 * k, 900 + 100 * k
            L.soft(
                tube([(x, foot + 40, w * 1.5), (x + rnd.uniform(-9, 9), 600, w),
                      (x + rnd.uniform(-26, 26), -40, w * .7)], False), tone, 0, 3 - 2 * k if k < 1.2 else .6)
            for side in (-1, 1):
                y = rnd.uniform(200, 560)
                L.line(spline([(x, y), (x + side * 50 * k, y - 50 * k), (x + side * 120 * k, y - 84 * k)]),
                       tone, 8 * k)
            tops += [(x + rnd.gauss(0, 90) * k, rnd.uniform(-20, 560 - 160 * k)) for _ in range(12)]
        for j, c in enumerate(crowns):
            L.soft("".join(bush(rnd, x - j * 12, y - j * 12, (46 - 12 * j) * k) for x, y in tops), c, 0, 4,
                   .88)
        for tone, down, times in ((mix(crowns[0], "#7a3a2a", .4), 16, 13), (crowns[0], 6, 20), (crowns[1], -6, 16),
                                  ("#ffe08a", -20, 5)):
            L.fill(foliage(rnd, [(x + rnd.gauss(0, 44) * k, y + (down + rnd.gauss(0, 34)) * k) for x, y in tops * times], 25 * k),
                   tone, .9)
    L.soft("".join(f"M{x} -40L{x + 80} -40L{x + 520} 1200L{x + 300} 1200Z" for x in (-280, -60, 200)),
           "#fffbe0", 0, 20, .26)
    sheet(L, L.lin(0, 920, 0, H, (0, "#d99a55"), (.5, "#b9733f"), (1, "#8f5238")), 920)
    L.soft("".join(bush(rnd, x, 926 + rnd.uniform(-10, 10), 32) for x in range(LEFT - 20, RIGHT + 40, 34)),
           "#e6b06a", 0, 8, .9)
    bends = ((712, 934), (722, 962), (694, 1000), (716, 1058), (792, 1130), (812, 1220), (872, 1330), (1020, 1460),
             (1250, 1610), (1420, 1760))
    banks = [[(x + way * (y - 926) * .3, y) for x, y in bends] for way in (-1, 1)]
    brook = shape([corner(banks[0][0]), *banks[0][1:-1], corner(banks[0][-1]), corner(banks[1][-1]), *banks[1][-2:0:-1],
                   corner(banks[1][0])])
    L.soft(brook, "#8a5236", 17, 5, .7)
    L.fill(brook, L.lin(0, 930, 0, 1600, (0, "#f3dcb0"), (.4, "#8fb3b8"), (1, "#5f8f9c")))
    L.open(inside=brook)
    ripples(L, rnd, 940, 1600, "#ffffff", .7, 70)
    L.close()
    for way, y, r in ((0, 1012, 9), (1, 1046, 13), (0, 1104, 18), (1, 1150, 16), (0, 1196, 27), (1, 1262, 30),
                      (0, 1330, 34), (0, 1372, 22), (1, 1440, 48), (0, 1560, 56)):
        x = x_at(banks[way], y)
        stone = shape(place([(-1, .1), (-.6, -.6), (.2, -.8), (.9, -.3), (1, .3), (0, .6)], x, y, 0, r))
        L.fill(stone, L.lin(0, y - r, 0, y + r * .6, (0, "#d9cfc4"), (1, "#7f7474")))
    L.soft(
        shape([(330, 926, 1), (420, 926, 1), (440, 1060), (500, 1200), (620, 1400), (660, H + 60, 1),
               (90, H + 60, 1), (170, 1400), (260, 1200), (290, 1060)]), "#f3d09a", 0, 12, .75)
    for tone in ("#f6c24a", "#e0703a", "#c2453a", "#ffe08a"):
        L.fill(
            "".join(
                shape(
                    place([(0, -7, 1), (5, -2), (0, 8, 1), (
                        -5, -2)], rnd.uniform(LEFT, RIGHT), y, rnd.uniform(0, 360), .6 + (y - 900) / 500))
                for y in (rnd.uniform(940, 1700) for _ in range(130))), tone, .92)
        L.fill(
            "".join(
                shape(
                    place([(0, -7, 1), (5, -2), (0, 8, 1), (
                        -5, -2)], rnd.uniform(LEFT, RIGHT), rnd.uniform(200, 900), rnd.uniform(0, 360), 1.2))
                for _ in range(12)), tone, .9)
    for x, y, k in ((60, 1180, 1.2), (-150, 1290, 1.5), (120, 1220, .8)):  # pumpkins
        L.soft(shape([(x - 60 * k, y + 4), (x, y - 8), (x + 66 * k, y + 4), (x, y + 16)]), "#5f3424", 0, 6,
               .5)
        for q, w in ((-30, 26), (30, 26), (-16, 28), (16, 28), (0, 25)):
            L.fill(
                shape(place([(q - w, -34), (q, -70), (q + w, -34), (q, 2)], x, y, 0, k)),
                L.lin(x + (q - w) * k, 0, x + (q + w) * k, 0, (0, "#ffb45a"), (.6, "#f08a35"),
                      (1, "#b95a2a")))
        L.line(f"M{x} {num(y - 66 * k)}q{num(4 * k)} {num(-18 * k)} {num(16 * k)} {num(-20 * k)}", "#6f7a42",
               9 * k)


def festival(L):
    """A summer field with a stage, flags and camper vans, in the golden hour."""
    rnd = random.Random(65)
    sheet(L, L.lin(0, 0, 0, 860, (0, "#5fb0c9"), (.5, "#ffe0a8"), (1, "#ffc48a")))
    clouds(L, ((40, 260, 180), (760, 190, 200), (990, 420, 150), (-190, 470, 150), (420, 110, 130)),
           "#fff6e6", .9)
    for pts, light, dark in (([(LEFT, 700), (-170, 640, 1), (-60, 650, 1), (0, 720), (160, 740), (500, 730),
                               (640, 610, 1), (770, 604, 1), (830, 700), (960, 660, 1), (1040, 662, 1),
                               (RIGHT, 720)], "#e0906a", "#c9785f"), ([(LEFT, 780), (40, 750), (400, 786),
                                                                       (800, 744),
                                                                       (RIGHT, 780)], "#e6b87a", "#d39a62")):
        L.fill(spline(pts) + f"L{RIGHT} 900L{LEFT} 900Z", L.lin(0, 610, 0, 860, (0, light), (1, dark)))
    sheet(L, L.lin(0, 820, 0, H, (0, "#e6c27a"), (.5, "#d3a55c"), (1, "#b98a4c")), 820)
    L.soft(runner(826, 230, H + 60), "#f6dca4", 0, 16, .75)
    L.open("translate(-170 0)")  # the stage, beside the figure
    L.fill("M290 850V640h220V850Z", "#5f3f5c")
    L.fill("M270 650L400 570L530 650Z", "#e0705a")
    L.fill("M290 850h220v20h-220Z", "#8a5a48")
    L.soft("M400 740h.1", "#ffd98a", 150, 34, .8)
    for x in (312, 488):
        L.fill(f"M{x - 16} 760h32v90h-32Z", "#2b2040")
        L.dot(x, 786, 10, "#8f7aa8")
        L.dot(x, 822, 13, "#8f7aa8")
    L.close()
    for x, y, k, tone, way in ((60, 960, .85, "#4fa3a0", 1), (740, 960, .85, "#f08a6a", -1),
                               (-510, 1000, 1, "#f08a6a", 1), (1310, 1000, 1, "#4fa3a0", -1),
                               (-190, 1110, 1.3, "#f0b54a", 1), (990, 1110, 1.3, "#7fb3d6", -1)):
        camper(L, x, y, k, tone, way)
    flags = ("#e0705a", "#ffd45c", "#4fa3a0", "#ffffff", "#b9709c")
    for (xa, ya), (xb, yb), sag in (((LEFT, 300), (60, 380), 60), ((60, 380), (400, 300), 90),
                                    ((400, 300), (740, 380), 90), ((740, 380), (RIGHT, 300), 60)):
        n = 13
        line = [(lerp(xa, xb, i / n), lerp(ya, yb, i / n) + sag * math.sin(math.pi * i / n))
                for i in range(n + 1)]
        L.line(spline(line), "#7a4a3c", 2.4)
        for i, (x, y) in enumerate(line[:-1]):
            L.fill(f"M{num(x)} {num(y)}l24 2l-11 32Z", flags[i % 5])
    for x in (60, 740):
        L.line(f"M{x} 1050V372", "#8a5a42", 11)
    rug = shape([(236, 1200, 1), (564, 1200, 1), (668, 1440, 1), (132, 1440, 1)])
    L.soft(rug, "#7a5030", 8, 6, .45)
    L.fill(rug, "#4f8a94")
    L.open(inside=rug)
    for y, tone, w in ((1216, "#ffd98a", 9), (1246, "#e0705a", 17), (1284, "#fff3dc", 8),
                       (1324, "#ffd98a", 13), (1364, "#e0705a", 22), (1412, "#fff3dc", 12)):
        L.line(f"M100 {y}H700", tone, w)
    L.line("".join(f"M{x} 1304l{20} 14l20 -14" for x in range(140, 680, 40)), "#ffffff", 5)
    L.close()
    for x, y, k in ((110, 1270, 1), (706, 1280, 1), (-60, 1400, 1.4), (880, 1410, 1.4)):
        L.soft(shape([(x - 66 * k, y), (x, y - 12), (x + 74 * k, y), (x, y + 16)]), "#7a5030", 0, 6, .45)
        tone = "#e0705a" if x < 400 else "#4fa3a0"
        pouf = [(-64, -8), (-60, -40), (0, -56), (60, -40), (64, -8), (0, 10)]
        L.fill(
            shape(place(pouf, x, y, 0, k)),
            L.lin(x - 64 * k, 0, x + 64 * k, 0, (0, mix(tone, "#ffffff", .25)),
                  (1, mix(tone, "#7a3a4a", .35))))
        L.fill(shape(place([(-56, -40), (0, -54), (56, -40), (0, -28)], x, y, 0, k)),
               mix(tone, "#ffffff", .4))
        L.dot(x, y - 41 * k, 5 * k, "#ffd45c")
    tufts = [(rnd.uniform(LEFT, RIGHT), rnd.uniform(900, 1700)) for _ in range(260)]
    L.line(
        "".join(f"M{num(x)} {num(y)}l{num(rnd.uniform(-8, 8))} {num(-14 - (y - 880) * .04)}" for x, y in tufts
                if abs(x - 400) > 120 + (y - 900) * .34), "#8f8a42", 3, .7)
    for x0, x1 in ((LEFT, 130), (680, RIGHT)):
        blooms(L, rnd, (x0, 1010, x1, 1690), 130, ("#ffffff", "#ff8f6a", "#ffd45c", "#b97aa8"), 7, 14)


def camper(L, x, y, k, tone, way):
    """An old van with a folding roof."""
    L.open(f"translate({x} {y}) scale({num(k * way, 2)} {k})")
    L.soft(shape([(-150, 4), (0, -10), (150, 4), (0, 24)]), "#7a5030", 0, 8, .55)
    L.fill(shape([(-140, -10, 1), (-144, -90), (-136, -96, 1), (140, -96, 1), (150, -60), (146, -10, 1)]),
           tone)
    L.fill(shape([(-138, -94, 1), (-126, -156), (-104, -168, 1), (104, -168, 1), (128, -150), (142, -94, 1)]),
           "#fff6e6")
    for a, b in ((-120, -60), (-50, 10), (20, 80)):
        L.fill(shape([(a, -102, 1), (a + 5, -150, 1), (b, -150, 1), (b, -102, 1)]), "#7fa0b0")
        L.line(f"M{a + 12} -110l20 -34", "#ffffff", 4, .6)
    L.fill(shape([(90, -102, 1), (90, -150, 1), (112, -150), (130, -102, 1)]), "#7fa0b0")
    L.line("M-140 -94H144", "#ffffff", 6)
    L.fill("M-110 -172h210l-16 -34h-180Z", mix(tone, "#ffffff", .35))
    for q in (-88, 92):
        L.dot(q, -10, 29, "#33283c")
        L.dot(q, -10, 16, "#f3e9dc")
        L.dot(q, -10, 6, tone)
    L.dot(138, -56, 10, "#fff3b0")
    L.close()


def parlour(L):
    """A parlour at Christmas: a tall tree, a sofa and snow behind the windows."""
    rnd = random.Random(66)
    sheet(L, L.lin(0, 0, 0, 980, (0, "#2f5a54"), (1, "#47786c")))
    L.line("".join(f"M{x} 0V700" for x in range(LEFT, RIGHT, 50)), "#3a6a60", 14, .6)
    L.fill(
        "".join(
            shape(place([(0, -16, 1), (9, 0), (0, 16, 1), (-9, 0)], x + 25 * (y // 90 % 2) + 25, y))
            for y in range(50, 690, 90) for x in range(LEFT, RIGHT, 50)), "#c9a35c", .35)
    sheet(L, L.lin(0, 700, 0, 970, (0, "#f6efe4"), (1, "#d9cbbc")), 700, 975)
    sheet(L, "#fffaf2", 690, 708)
    L.line("".join(f"M{x + 18} 738h114v196h-114Z" for x in range(LEFT, RIGHT, 150)), "#cbbbad", 4)
    for x in (-196, 400, 996):
        window = f"M{x - 120} 690V200H{x + 120}V690Z"
        L.fill(window, L.lin(0, 200, 0, 690, (0, "#33477f"), (.6, "#6f86b8"), (1, "#c3cfe6")))
        L.open(inside=window)
        L.soft(f"M{x - 160} 620C{x - 60} 560 {x + 60} 610 {x + 160} 570L{x + 160} 740L{x - 160} 740Z",
               "#f3f7ff", 0, 5)
        specks(L, rnd, 60, (x - 120, 200, x + 120, 690), 3, "#ffffff", .9)
        L.close()
        L.line(window + f"M{x} 200V690M{x - 120} 360H{x + 120}M{x - 120} 524H{x + 120}", "#fffaf2", 12)
        for way in (-1, 1):
            L.open(f"translate({x + way * 170} 130) scale(.8 .84)")
            curtain(L, 0, -way, "#a8323f", "#5a1424", "#d9606a")
            L.close()
        L.line(f"M{x - 200} 130H{x + 200}", "#c9a35c", 13)
    for r in range(6):  # a bookcase
        bookshelf(L, 1236, 330 + r * 106, 150, 92, r)
    L.line("".join(f"M1228 {322 + r * 106}h170" for r in range(7)) + "M1228 322V966", "#a87a5f", 13)
    mantel(L, -490, 975)
    floor_boards(L, 970, "#b98a68", "#7f5844", "#52382f", 230, .14)
    L.soft(shape([(-640, 1060), (-490, 985), (-330, 1060), (-490, 1150)]), "#ffb873", 0, 34, .4)
    fir(L, rnd, 108, 1130)
    L.open("translate(960 1180)")
    sofa(L)
    L.close()
    L.open("translate(700 1110) scale(.8)")
    L.line("M0 0V-330", "#b98d4f", 9)
    glow(L, [(0, -360)], "#ffdc9a", 300, .6)
    lamp_shade(L, 0, -420, 1.4)
    L.line("M-34 0h68", "#b98d4f", 11)
    L.close()
    rug = shape([(150, 1290), (270, 1220), (400, 1200), (530, 1220), (656, 1290), (600, 1400), (400, 1440),
                 (204, 1400)])
    L.soft(rug, "#3f261f", 8, 5, .5)
    L.fill(rug, "#8f2f3c")
    for k, tone, w in ((.93, "#e6c27a", 7), (.8, "#f6ead6", 4), (.5, "#e6c27a", 5)):
        L.line(
            shape([(400 + (x - 400) * k, 1320 + (y - 1320) * k)
                   for x, y in ((150, 1290), (270, 1220), (400, 1200), (530, 1220), (656, 1290), (600, 1400),
                                (400, 1440), (204, 1400))]), tone, w)
    for x, y, w, h, tone, bow in ((10, 1180, 74, 60, "#e6c27a",
                                   "#a8323f"), (196, 1176, 60, 76, "#a8323f",
                                                "#f6ead6"), (-60, 1220, 96, 70, "#f6ead6", "#2f5a54"),
                                  (66, 1236, 66, 46, "#6f93a8", "#ffffff"), (-210, 1240, 84, 84, "#a8323f",
                                                                             "#e6c27a")):
        L.soft(shape([(x - w * .6, y), (x, y - 8), (x + w * .7, y), (x, y + 12)]), "#3f261f", 0, 6, .5)
        L.fill(
            f"M{x - w / 2} {y}v{-h}h{w}v{h}Z",
            L.lin(x - w / 2, 0, x + w / 2, 0, (0, mix(tone, "#ffffff", .25)), (1, mix(tone, "#3a2030", .3))))
        L.line(f"M{x} {y}v{-h}M{x - w / 2} {y - h * .5}h{w}", bow, 9)
        L.fill(
            shape(place([(0, 0, 1), (-26, -22),
                         (-30, -2)], x, y - h)) + shape(place([(0, 0, 1), (26, -22), (30, -2)], x, y - h)),
            bow)


def mantel(L, x, y):
    """A white fireplace with a garland and stockings."""
    L.open(f"translate({x} {y})")
    L.fill("M-150 0V-330H150V0Z", L.lin(-150, 0, 150, 0, (0, "#fffaf2"), (1, "#d3c3b8")))
    L.fill("M-94 0V-210Q0 -262 94 -210V0Z", "#2b1c24")
    glow(L, [(0, -50)], "#ffb45a", 220, .7)
    flames(L, 0, -6, 1.1)
    L.line("M-60 -12L56 -2M-56 0L60 -14", "#5a3428", 15)
    L.fill("M-176 -356h352v28h-352Z", "#fffdf8")
    garland = [(-170, -352), (-100, -316), (-30, -346), (40, -316), (110, -346), (172, -330)]
    L.line(spline(garland), "#33705a", 26)
    L.line(spline([(q, y - 6) for q, y in garland]), "#5f9a74", 11, .8)
    L.line("".join(f"M{q} {y - 4}h.1" for q, y in garland), "#d8485a", 15)
    for q, tone in ((-122, "#c8384c"), (122, "#3f7a6a")):
        L.fill(
            shape([(q - 17, -306, 1), (q + 17, -306, 1), (q + 16, -240), (q + 40, -222), (q + 34, -204),
                   (q - 12, -208)]), tone)
        L.line(f"M{q - 17} -304h34", "#fffaf2", 15)
    for q in (-100, 96):
        glow(L, [(q, -400)], "#ffdf9a", 90, .7)
        L.line(f"M{q} -358v-30", "#fff6ea", 11)
        L.fill(shape(place([(0, -14, 1), (6, 0), (0, 7), (-6, 0)], q, -400)), "#ffb44a")
    L.close()


def fir(L, rnd, x, y):
    """A Christmas tree that reaches the ceiling."""
    L.soft(shape([(x - 170, y + 6), (x, y - 12), (x + 190, y + 6), (x, y + 34)]), "#2b1a18", 0, 10, .6)
    L.fill(f"M{x - 17} {y - 110}h34v90h-34Z", "#5f4036")
    L.fill(f"M{x - 48} {y - 60}h96l-13 66h-70Z", L.lin(x - 48, 0, x + 48, 0, (0, "#e6c27a"), (1, "#8a6436")))
    for i in range(8):
        w, top = 44 + i * 20, y - 960 + i * 100
        tier = shape([(x, top, 1), (x + w * .6, top + 90), (x + w, top + 150, 1), (x + w * .5, top + 142),
                      (x, top + 156), (x - w * .5, top + 142), (x - w, top + 150, 1), (x - w * .6, top + 90)])
        L.fill(tier, L.lin(x - w, 0, x + w, 0, (0, "#4f8a68"), (.5, "#33705a"), (1, "#1f4a42")))
        L.line(spline([(x - w * .8, top + 128), (x - w * .1, top + 104), (x + w * .72, top + 92)]), "#f0d48a",
               5, .9)
    for i in range(74):
        t = rnd.random()**.7
        px, py = x + rnd.uniform(-1, 1) * (16 + 160 * t), y - 880 + 750 * t
        if i % 2:
            L.soft(f"M{num(px)} {num(py)}h.1", "#ffe3a0", 22, 5, .8)
            L.dot(px, py, 4.4, "#fffbe6")
        else:
            tone = ("#d8485a", "#e6c27a", "#f6ead6", "#7fb0c9")[i // 2 % 4]
            L.dot(px, py, 12, mix(tone, "#3a1a2c", .25))
            L.dot(px - 1.6, py - 2, 10, tone)
            L.dot(px - 4, py - 5, 3, "#ffffff", .8)
    star = [(math.sin(i * math.pi / 5) * (40 if i % 2 == 0 else 17),
             -math.cos(i * math.pi / 5) * (40 if i % 2 == 0 else 17), 1) for i in range(10)]
    glow(L, [(x, y - 966)], "#ffe9a8", 130, .8)
    L.fill(shape(place(star, x, y - 966)), "#ffd45c")


def sofa(L):
    L.soft(shape([(-230, 10), (0, -8), (230, 10), (0, 36)]), "#2b1a18", 0, 9, .6)
    L.fill(shape([(-200, -30, 1), (-196, -190), (-150, -214), (150, -214), (196, -190), (200, -30, 1)]),
           L.lin(0, -214, 0, -30, (0, "#d6b08f"), (1, "#a57a5f")))
    L.fill(shape([(-206, -20, 1), (-206, -96), (206, -96), (206, -20, 1)]),
           L.lin(0, -100, 0, -20, (0, "#e9c9a8"), (1, "#b98a6c")))
    for q in (-1, 1):
        L.fill(shape([(q * 176, 4, 1), (q * 172, -120), (q * 200, -142), (q * 236, -124), (q * 236, 4, 1)]),
               L.lin(0, -142, 0, 4, (0, "#e9c9a8"), (1, "#a57a5f")))
    for x, tone in ((-110, "#a8323f"), (-40, "#f6ead6"), (110, "#2f5a54")):
        L.fill(
            shape(
                place([(-38, -36), (0, -40), (38, -36), (41, 0), (38, 36), (0, 40), (-38, 36), (-41, 0)], x,
                      -120, x % 13)), tone)
    L.line("M-190 4V20M190 4V20", "#5f4036", 13)
