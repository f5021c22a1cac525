"""Places for an evening: music, dancing, trains and stairs."""
import math
import random

from draw.backdrop import HORIZON, LEFT, RIGHT, H, across, dabs, fan, glow, rows, runner, sheet, specks, steps
from draw.flowers import posy
from draw.scenes_indoors import chandelier, curtain, lamp_shade
from kit.colour import GOLD
from kit.curves import lerp, num, place, shape, spline, strokes


def stairs(L):
    """The great staircase of a palace: marble, gold and a red carpet."""
    rnd = random.Random(41)
    sheet(L, L.lin(0, 0, 0, 1000, (0, "#e9d3b4"), (.6, "#f6e6cf"), (1, "#dcbf9c")))
    for x in range(LEFT - 60, RIGHT + 100, 230):  # panels of the upper hall
        for inset, tone, w in ((0, GOLD, 5), (11, "#fff6e4", 3)):
            L.line(f"M{x + 24 + inset} {60 + inset}h{182 - 2 * inset}v{470 - 2 * inset}h{2 * inset - 182}Z",
                   tone, w)
        L.soft(f"M{x + 115} 300h.1", "#fff8e6", 150, 34, .6)
    for x, is_lady in ((60, True), (740, False)):
        portrait(L, x, 262, is_lady)
    arch = "M232 640V250C232 60 568 60 568 250V640Z"
    L.fill(arch, L.lin(0, 100, 0, 640, (0, "#f3d9b4"), (.6, "#ffeccb"), (1, "#f6dcb0")))
    L.soft("M400 380h.1", "#fffbe6", 260, 60, .8)
    L.line(arch, GOLD, 19)
    L.line(arch, "#fff0cf", 7)
    sheet(L, L.lin(0, 640, 0, 980, (0, "#e6cbac"), (1, "#c9a98c")), 640, 990)
    for x in (-430, 1230):
        door = f"M{x - 116} 985V420C{x - 116} 290 {x + 116} 290 {x + 116} 420V985Z"
        L.fill(door, L.lin(x - 116, 0, x + 116, 0, (0, "#fffaf0"), (.5, "#f6e8d3"), (1, "#d9bf9f")))
        L.line(
            f"M{x} 326V985" + "".join(f"M{x + q} {y}h70v{h}h-70Z" for q in (-92, 22)
                                      for y, h in ((450, 230), (720, 210))), GOLD, 4)
        L.line(door, GOLD, 17)
        L.line(door, "#fff0cf", 6)
        L.line(f"M{x - 12} 690v28M{x + 12} 690v28", "#9a6f35", 7)
    sheet(L, L.lin(0, 930, 0, H, (0, "#cfb59c"), (.5, "#ecdcc8"), (1, "#f6ebdc")), 930)
    L.line(fan(930, 250, .5) + across(*rows(930, .11)), "#b3977f", 1.8, .5)
    for i in range(13):  # the stairs narrow upwards
        a, b = i / 13, (i + 1) / 13
        top, foot = lerp(600, 1010, a**1.12), lerp(600, 1010, b**1.12)
        half = lerp(168, 420, b)
        L.fill(f"M{num(400 - half)} {num(top)}H{num(400 + half)}V{num(foot)}H{num(400 - half)}Z",
               L.lin(0, top, 0, foot, (0, "#fff8ec"), (.34, "#f3e3cf"), (.36, "#d9bfa4"), (1, "#c9a98e")))
        k = lerp(66, 168, b)
        L.fill(f"M{num(400 - k)} {num(top)}H{num(400 + k)}V{num(foot)}H{num(400 - k)}Z",
               L.lin(0, top, 0, foot, (0, "#cf5a66"), (.34, "#b8434f"), (.36, "#97303f"), (1, "#84283a")))
        L.line(f"M{num(400 - k)} {num(foot - 3)}H{num(400 + k)}", "#e6c27a", 2.4, .8)
    L.fill(runner(1008, 228), L.lin(0, 1008, 0, H, (0, "#9c3444"), (1, "#c25562")))
    for way in (-1, 1):
        far, near = (400 + way * 214 * (y - HORIZON) / (1355 - HORIZON) for y in (1010, H))
        L.line(f"M{num(far)} 1010L{num(near)} {H}", "#e6c27a", 6, .9)
        rail = [(400 + way * 178, 520), (400 + way * 280, 690), (400 + way * 400, 850),
                (400 + way * 470, 900)]
        for i in range(15):
            t = i / 14
            x, foot = 400 + way * lerp(182, 452, t), lerp(622, 1024, t**1.12)
            k = lerp(.5, 1.2, t)
            L.fill(
                shape(
                    place([(-7, 0, 1), (7, 0, 1), (5, -22), (13, -46), (6, -90, 1), (-6, -90, 1), (-13, -46),
                           (-5, -22)], x, foot, 0, k)),
                L.lin(x - 12 * k, 0, x + 12 * k, 0, (0, "#f6dfa8"), (.4, GOLD), (1, "#8a6436")))
        L.line(spline(rail), "#b39478", 30)
        L.line(spline([(x, y - 6) for x, y in rail]), "#fff8ec", 17)
        x = 400 + way * 492
        L.fill(f"M{x - 44} 880h88v180h-88Z",
               L.lin(x - 44, 0, x + 44, 0, (0, "#fffaf0"), (.5, "#f0dfc9"), (1, "#bfa084")))
        L.fill(f"M{x - 54} 866h108v24h-108ZM{x - 54} 1040h108v26h-108Z", "#fff6e6")
        L.line(f"M{x - 5} 866V700", "#b98d4f", 9)
        tips = [(x - 44, 690), (x - 5, 664), (x + 34, 690)]
        L.line(f"M{x - 44} 716q39 50 78 0", "#b98d4f", 7)
        glow(L, tips, "#ffe9b8", 80, .7)
        for px, py in tips:
            L.dot(px, py, 14, "#fffbe9")
    for x in (-170, 970):
        L.fill(f"M{x - 34} 1160h68l-12 -110h-44Z", L.lin(x - 34, 0, x + 34, 0, (0, "#fffaf0"),
                                                         (1, "#bfa084")))
        L.open(f"translate({x} 980) scale(2.1)")
        posy(L, 0, 0, 42, ("#fdf3ea", "#f3c9c6", "#e89aa6"))
        L.close()
    for x in (-150, 950):
        L.open(f"translate({x} 90) scale(.6) translate(-400 0)")
        chandelier(L)
        L.close()
    specks(L, rnd, 50, (LEFT, 100, RIGHT, 900), 1.8, "#fffbe6", .7)


def portrait(L, x, y, is_lady):
    """An ancestor in a gilded frame: a lady with pearls, or a gentleman with a sash."""
    frame = f"M{x - 62} {y - 112}h124v250h-124Z"
    L.fill(frame, L.rad(x - 14, y - 30, 170, (0, "#a8806a"), (1, "#4f3438")))
    L.open(f"translate({x} {y}) scale(1.12)")
    hair, dark = ("#8a4f32", "#5f3226") if is_lady else ("#4f3a34", "#33242a")
    if is_lady:
        L.dot(0, -47, 17, dark)
        L.fill(shape([(-25, 22), (-30, -12), (-20, -38), (0, -45), (20, -38), (30, -12), (25, 22)]), dark)
    L.fill("M-9 18h18v34h-18Z", "#d3a184")
    shoulders = [(-55, 124, 1), (-50, 72), (-30, 54), (-9, 44), (9, 44), (30, 54), (50, 72), (55, 124, 1)]
    L.fill(shape(shoulders), "#eac4a6" if is_lady else "#3a4468")
    face = shape([(-20, -8), (-18, 12), (-9, 26), (0, 30), (9, 26), (18, 12), (20, -8), (13, -27),
                  (-13, -27)])
    L.fill(face, L.lin(-20, 0, 20, 0, (0, "#f8dcc4"), (.6, "#eec4a6"), (1, "#cf9a7e")))
    L.soft("M-11 10h.1M12 10h.1", "#e88a84", 9, 3, .45)
    for q in (-8.5, 8.5):
        L.fill(shape([(q - 5, -1), (q, -4), (q + 5, -1), (q, 1.6)]), "#fffaf4")
        L.dot(q, -1.4, 2.2, "#4a5f7a" if is_lady else "#5f4030")
        L.line(spline([(q - 5.4, -1), (q, -4.6), (q + 5.4, -1)]), "#4a2a26", 1.5)
        L.line(spline([(q - 6, -9), (q, -11.6), (q + 6, -9)]), dark, 2 if is_lady else 2.8)
    L.line("M1 0Q3 7 3.6 10Q1 12.6 -2 11", "#b97a62", 1.4, .8)
    L.fill(shape([(-6.5, 18, 1), (-2, 16.4), (0, 17), (2, 16.4), (6.5, 18, 1), (0, 21.6)]),
           "#c04a54" if is_lady else "#b56a5c")
    if is_lady:
        for way in (-1, 1):
            L.fill(
                shape(
                    place([(0, -35, 1), (14, -30), (20, -12), (24, 6, 1), (29, -12), (22, -36), (6, -44)],
                          0,
                          0,
                          flip=way)), hair)
            L.dot(way * 21, 14, 3, "#fffdf6")
        gown = shape([(-57, 124, 1), (-53, 80), (-44, 70), (-20, 92), (0, 98), (20, 92), (44, 70), (53, 80),
                      (57, 124, 1)])
        L.fill(gown, L.lin(-50, 70, 50, 124, (0, "#d3627a"), (1, "#7a2a48")))
        L.line("".join(f"M{num(q)} {num(58 - abs(q) * .5)}h.1" for q in range(-18, 19, 6)), "#fffdf6", 5)
    else:
        L.fill(
            shape([(-20, -6, 1), (-24, -26), (-12, -40), (10, -42), (24, -28), (20, -6, 1), (16, -22),
                   (-8, -26)]), hair)
        L.fill(
            shape([(0, 13.6), (8, 14.4), (14, 18, 1), (6, 17.6), (0, 16.4), (-6, 17.6), (-14, 18, 1),
                   (-8, 14.4)]), dark)
        L.fill("M-10 42L0 62L10 42L14 50L4 78H-4L-14 50Z", "#fffaf2")
        L.line("M-40 66L34 124", "#b8434f", 13)
        L.dot(26, 84, 6, "#f0cf80")
    L.close()
    L.line(frame, "#b98d4f", 17)
    L.line(frame, "#f0d49a", 6)


def disco(L):
    """A dance floor under a mirror ball."""
    rnd = random.Random(42)
    sheet(L, L.lin(0, 0, 0, 1000, (0, "#2b1f56"), (.55, "#5f2f7c"), (1, "#a2457f")))
    for i, x in enumerate(range(LEFT, RIGHT + 1, 100)):  # a wall of padded velvet
        L.soft(f"M{x} 0V900", "#1f1644", 16, 8, .5)
        L.soft(f"M{x + 46} 0V900", "#a860b8", 20, 12, .28)
    tones = "#ff7fb8", "#7fd6ff", "#ffd97a", "#b08cff"
    for i, (x, to) in enumerate(((-220, 60), (-20, 380), (210, -160), (590, 960), (820, 420), (1020, 740),
                                 (-430, -190), (1240, 980))):
        L.soft(f"M{x - 14} -30L{x + 14} -30L{to + 150} 1240L{to - 150} 1240Z", tones[i % 4], 0, 22, .26)
        L.fill(f"M{x - 26} 0h52l-10 50h-32Z", "#1c1438")
        L.soft(f"M{x} 50h.1", "#ffffff", 46, 9, .9)
    spots = [(400 + math.cos(a) * r * 1.5, 190 + math.sin(a) * r * .92, r) for r in range(150, 900, 54)
             for a in (q * 2 * math.pi / 24 + r * .013 for q in range(24))]
    for i, tone in enumerate(("#fff3fb", "#ffc7e3", "#c7e6ff")):
        L.line(
            "".join(f"M{num(x)} {num(y)}l{num((x - 400) * .02)} {num((y - 190) * .02)}"
                    for x, y, r in spots[i::3] if y < 930), tone, 9, .5)
    L.open("translate(-108 -62)")
    L.line("M178 0V96", "#d6d0ee", 4)
    ball = "M178 96A96 96 0 1 0 178.1 96Z"
    L.soft("M178 190h.1", "#f3dcff", 300, 50, .5)
    L.fill(ball, L.rad(150, 154, 150, (0, "#ffffff"), (.4, "#b9b3dc"), (1, "#4f4784")))
    L.open(inside=ball)
    for r in range(12):
        y = 100 + r * 16
        half = math.sqrt(max(0, 96**2 - (y + 8 - 192)**2))
        for q in range(13):
            a, b = (math.cos(math.pi * k / 13) * half for k in (q, q + 1))
            if rnd.random() < .62:
                L.fill(f"M{num(178 + a)} {y}H{num(178 + b)}v14H{num(178 + a)}Z",
                       rnd.choice(("#ffffff", "#ffd3ea", "#cfe9ff", "#9a8fd0", "#6f66aa")), .75)
    L.line("".join(f"M60 {99 + r * 16}H300" for r in range(13)), "#4a4280", 1.4, .6)
    L.close()
    L.close()
    for x, tone, line in ((-410, "#ff7fb8", [(0, 70, 1), (-84, -14), (-46, -78), (0, -34, 1), (46, -78),
                                             (84, -14)]), (1210, "#7fd6ff", [(0, -86, 1), (26, -30, 1),
                                                                             (86, -24, 1), (40, 16, 1),
                                                                             (54, 76, 1), (0, 44, 1),
                                                                             (-54, 76, 1), (-40, 16, 1),
                                                                             (-86, -24, 1), (-26, -30, 1)])):
        sign = shape(place(line, x, 540, 0, 1.15))  # in neon
        L.soft(sign, tone, 26, 16, .7)
        L.line(sign, tone, 13)
        L.line(sign, "#ffffff", 5, .9)
    for x, w in ((-170, 250), (970, 250)):  # loudspeakers
        L.fill(f"M{x - w / 2} 600h{w}v400h{-w}Z",
               L.lin(x - w / 2, 0, x + w / 2, 0, (0, "#33265e"), (1, "#1c1438")))
        for y, r in ((690, 52), (860, 88)):
            L.dot(x, y, r, "#120c28")
            L.line(f"M{x - r} {y}A{r} {r} 0 1 0 {x + r} {y}A{r} {r} 0 1 0 {x - r} {y}", "#ff8cc3", 5)
            L.dot(x, y, r * .6, "#3a2c66")
            L.dot(x, y, r * .26, "#8f7cc4")
    sheet(L, L.lin(0, 930, 0, H, (0, "#3a2260"), (1, "#5c2f74")), 930)
    lines = [930, *rows(930, .09), H + 90]
    lit = {}
    for r, (top, foot) in enumerate(zip(lines, lines[1:])):
        a, b = (top - HORIZON) * .2, (foot - HORIZON) * .2
        for q in steps(a):
            tone = rnd.choice(("#ff7fb8", "#b08cff", "#7fc8ff", "#ffd97a", "#7a4aa0", "#7a4aa0", "#934fa6"))
            lit[tone] = lit.get(tone, "") + (f"M{num(400 + q * a)} {num(top)}H{num(400 + (q + 1) * a)}"
                                             f"L{num(400 + (q + 1) * b)} {num(foot)}H{num(400 + q * b)}Z")
    for tone, d in lit.items():
        L.fill(d, tone, .62)
    L.line(across(*lines[:-1]) + fan(930, .2 * (H - HORIZON)), "#2b1f56", 4, .9)
    L.soft("M400 1330h.1", "#ffffff", 380, 70, .22)
    sheet(L, L.lin(0, 930, 0, 1150, (0, "#2b1f56", .7), (1, "#2b1f56", 0)), 930, 1150)
    for x in (-440, 1240):
        booth(L, x, 1050)
    dabs(L, [(rnd.uniform(LEFT, RIGHT), rnd.uniform(60, 1500)) for _ in range(120)],
         ("#ffd97a", "#ff9cc8", "#bfe3ff", "#ffffff"), 8)


def booth(L, x, y):
    """A round seat of velvet and a table with two drinks."""
    back = shape([(x - 170, y, 1), (x - 176, y - 130), (x - 130, y - 176), (x, y - 188), (x + 130, y - 176),
                  (x + 176, y - 130), (x + 170, y, 1)])
    L.fill(back, L.lin(0, y - 188, 0, y, (0, "#c2609c"), (1, "#5f2f78")))
    L.line("".join(f"M{x + q} {y - 176 + abs(q) // 8}V{y - 60}" for q in range(-120, 121, 48)), "#7a3a80", 5,
           .8)
    L.fill(
        shape([(x - 184, y + 6, 1), (x - 178, y - 62), (x, y - 76), (x + 178, y - 62), (x + 184, y + 6, 1)]),
        L.lin(0, y - 76, 0, y, (0, "#d97ab0"), (1, "#6f3a86")))
    L.line(f"M{x} {y + 34}V{y - 56}", "#d6d0ee", 9)
    L.fill(shape([(x - 74, y - 58), (x, y - 74), (x + 74, y - 58), (x, y - 44)]), "#f0e6ff")
    for q, tone in ((-26, "#ffd97a"), (24, "#ff9cc8")):
        glow(L, [(x + q, y - 100)], tone, 60, .6)
        L.line(f"M{x + q} {y - 62}v-28", "#ffffff", 3)
        L.fill(f"M{x + q - 17} {y - 118}h34l-17 30Z", tone)


def jazz(L):
    """A cellar with a small stage, brick walls and a red curtain."""
    rnd = random.Random(43)
    sheet(L, L.lin(0, 0, 0, 1000, (0, "#4a2a30"), (1, "#7f4a40")))
    bricks = {}
    for r in range(26):
        for q in range(30):
            tone = rnd.choice(("#7a4640", "#8a5246", "#6a3c3c", "#945c4c", "#75443e"))
            bricks[tone] = bricks.get(tone, "") + f"M{LEFT - 40 + q * 72 + 36 * (r % 2)} {r * 38}h67v33h-67Z"
    for tone, d in bricks.items():
        L.fill(d, tone, .9)
    sheet(L, L.lin(0, 0, 0, 700, (0, "#1f1020", .75), (1, "#1f1020", 0)), 0, 1000)
    stage = "M132 930V330C132 140 668 140 668 330V930Z"
    L.fill(stage, "#5a1a2c")
    L.open(inside=stage)
    folds = [[(x, 120), (x + 6, 500), (x - 4, 940)] for x in range(130, 690, 38)]
    L.soft(strokes(folds), "#330c1c", 16, 6, .8)
    L.soft(strokes([(x + 18, y) for x, y in f] for f in folds), "#c2485a", 12, 6, .7)
    L.soft("M400 560h.1", "#ffdba0", 300, 70, .45)
    L.close()
    L.line(stage, "#3a1a20", 32)
    L.line(stage, "#b98d4f", 12)
    bulbs = [(132 + (i % 2) * 0, 930 - i * 50) for i in range(12)] + [(668, 930 - i * 50) for i in range(12)]
    bulbs += [(400 - 268 * math.cos(t), 330 - 146 * math.sin(t))
              for t in (math.pi * i / 14 for i in range(1, 14))]
    glow(L, bulbs, "#ffd28a", 40, .7)
    for x, y in bulbs:
        L.dot(x, y, 8, "#fff3d0")
    sheet(L, L.lin(0, 930, 0, H, (0, "#5c3430"), (.4, "#8a5644"), (1, "#a56c52")), 930)
    L.line(fan(930, 180, .5), "#4a2626", 2.2, .5)
    sheet(L, L.lin(0, 930, 0, 1010, (0, "#1f1020", .5), (1, "#1f1020", 0)), 930, 1010)
    L.soft(shape([(130, 1340), (400, 1240), (670, 1340), (400, 1440)]), "#ffe3ae", 0, 26, .45)
    L.soft("M340 -30L460 -30L690 1360L110 1360Z", "#fff0cf", 0, 30, .17)
    piano(L, -420, 1030)
    bar(L, rnd, 1010, 1020)
    L.line("M648 1000V620M600 1004h96", "#2b2733", 9)  # the singer's microphone
    L.fill(shape(place([(-17, -26), (0, -36), (17, -26), (17, 22), (0, 32), (-17, 22)], 648, 596)), "#d6d0d6")
    L.line("M631 588h34M631 600h34M648 564v62", "#5f5a66", 3)
    bass(L, 92, 1030)
    for x, k in ((-170, 1.15), (930, 1.2)):
        y = 1250
        L.soft(shape([(x - 130 * k, y), (x, y - 14), (x + 130 * k, y), (x, y + 20)]), "#2b1218", 0, 9, .6)
        L.line(f"M{x} {y}V{num(y - 130 * k)}", "#33181c", 15)
        L.fill(
            shape([(x - 118 * k, y - 130 * k), (x, y - 160 * k), (x + 118 * k, y - 130 * k),
                   (x, y - 100 * k)]), "#7f2f3c")
        L.fill(
            shape([(x - 118 * k, y - 134 * k), (x, y - 164 * k), (x + 118 * k, y - 134 * k),
                   (x, y - 106 * k)]), "#a8485a")
        glow(L, [(x, y - 200 * k)], "#ffcf8a", 210, .6)
        L.line(f"M{x} {num(y - 136 * k)}v-44", "#b98d4f", 7)
        lamp_shade(L, x, y - 250 * k, .9 * k)
        for dx in (-62, 58):
            L.line(f"M{num(x + dx)} {num(y - 132 * k)}v-30", "#f3e6e6", 2.6, .9)
            L.fill(f"M{num(x + dx - 17)} {num(y - 188 * k)}h34l-17 30Z", "#f6d9a0", .85)
    for way in (1, -1):
        curtain(L, LEFT - 6 if way > 0 else RIGHT + 6, way, "#6a2036", "#330c1c", "#b84a5c")
    frames = ((-110, 330, 70, 90), (-10, 470, 60, 60), (-120, 560, 60, 76), (840, 340, 62, 80),
              (930, 500, 74, 60), (820, 560, 56, 70))
    for x, y, w, h in frames:  # portraits of those who sang here
        L.fill(f"M{x - w / 2} {y - h / 2}h{w}v{h}h{-w}Z", "#e6d3b4")
        L.dot(x, y - h * .1, w * .17, "#7f5a4c")
        bust = [(-.34, .5, 1), (-.2, .16), (.2, .16), (.34, .5, 1)]
        L.fill(shape([(x + w * px, y + h * py, *rest) for px, py, *rest in bust]), "#5f3c3a")
        L.line(f"M{x - w / 2} {y - h / 2}h{w}v{h}h{-w}Z", "#33181c", 9)


def piano(L, x, y):
    """An upright piano with its stool."""
    L.open(f"translate({x} {y})")
    L.soft(shape([(-180, 0), (0, -12), (190, 0), (0, 26)]), "#1f1020", 0, 10, .6)
    L.fill("M-160 -290h320V0h-320Z", L.lin(-160, 0, 160, 0, (0, "#4a2c30"), (.4, "#5f383a"), (1, "#2b181e")))
    L.fill("M-172 -306h344v20h-344Z", "#7a4a44")
    L.line("M-136 -262h124v92h-124ZM12 -262h124v92h-124Z", "#8f5f4c", 4, .8)
    L.fill("M-40 -246h80v62h-80Z", "#fbf1de")
    L.line("M-32 -232h64M-32 -222h64M-32 -212h64M-32 -202h64M0 -246v62", "#8f7f7a", 1.6)
    L.fill("M-172 -150h344v34h-344Z", "#fffaf0")
    L.line("".join(f"M{q} -150v34" for q in range(-158, 170, 14)), "#8f7f88", 1.6)
    L.line("".join(f"M{q} -147v15" for q in range(-158, 160, 14) if q // 14 % 7 not in (2, 6)), "#1f1420", 7)
    L.fill("M-176 -116h352v22h-352ZM-166 -94h26V0h-26ZM140 -94h26V0h-26Z", "#5f383a")
    for q in (-120, 120):
        glow(L, [(q, -342)], "#ffdf9a", 110, .7)
        L.line(f"M{q} -306v-26", "#fff6ea", 9)
        L.fill(shape(place([(0, -12, 1), (5, 0), (0, 6), (-5, 0)], q, -342)), "#ffb44a")
    L.line("M-44 34L-36 -40M44 34L36 -40", "#33181c", 9)
    L.fill(shape([(-62, -40), (0, -56), (62, -40), (62, -26), (0, -14), (-62, -26)]), "#a8485a")
    L.close()


def bar(L, rnd, x, y):
    """A counter of dark wood, and bottles in the light above it."""
    L.fill(f"M{x + 10} {y - 560}h380v330h-380Z", L.lin(0, y - 560, 0, y - 230, (0, "#ffd796"),
                                                       (1, "#b5623a")))
    for shelf in (y - 450, y - 340, y - 232):
        L.line(f"M{x + 10} {shelf}h380", "#4a2626", 11)
        q = x + 30
        while q < x + 370:
            tall, tone = rnd.randint(54, 84), rnd.choice(
                ("#4f7a5a", "#a8485a", "#c98a3f", "#5f6f94", "#f3e0c0"))
            L.fill(
                f"M{q - 9} {shelf - 6}v{-tall * .62:.0f}q0 -8 5 -12v{-tall * .26:.0f}h8v{tall * .26:.0f}q5 4 5 12v{tall * .62:.0f}Z",
                tone)
            L.line(f"M{q - 5} {shelf - 12}v{-tall * .4:.0f}", "#ffffff", 2.4, .6)
            q += rnd.randint(24, 34)
    L.line(f"M{x + 10} {y - 230}V{y - 560}h380V{y - 230}", "#5f3430", 15)
    L.fill(f"M{x} {y - 190}h420V{y}h-420Z", L.lin(0, y - 190, 0, y, (0, "#8f5444"), (1, "#4f2a2a")))
    L.line("".join(f"M{x + 18 + i * 98} {y - 160}h78v128h-78Z" for i in range(4)), "#b98d4f", 3, .7)
    L.fill(f"M{x - 14} {y - 212}h448v26h-448Z", "#c98a5f")


def bass(L, x, y):
    """A double bass that leans on the wall."""
    L.open(f"translate({x} {y}) rotate(7)")
    L.line("M0 -300V-600", "#3a1c1c", 17)
    body = shape([(0, -340), (54, -312), (60, -250), (44, -200), (78, -130), (66, -40), (0, -14), (-66, -40),
                  (-78, -130), (-44, -200), (-60, -250), (-54, -312)])
    L.fill(body, L.lin(-78, 0, 78, 0, (0, "#d98a52"), (.4, "#b5623a"), (1, "#6a2f28")))
    L.line(body, "#4a2020", 4)
    L.line("M-30 -190q-12 30 0 60M30 -190q12 30 0 60", "#33141a", 5)
    L.line("M-7 -590V-90M0 -590V-90M7 -590V-90", "#f0dcc0", 1.4)
    L.fill("M-18 -92h36v8h-36Z", "#f0dcc0")
    L.line("M0 -600q-20 -14 -8 -28", "#3a1c1c", 11)
    L.line("M0 -14V6", "#2b2733", 5)
    L.close()


def dining_car(L):
    """A dining car of the old days; hills and a lake pass by in the last light."""
    rnd = random.Random(44)
    sheet(L, L.lin(0, 0, 0, 1000, (0, "#7f4a3c"), (.5, "#96604a"), (1, "#5f3430")))
    roof = L.lin(0, 0, 0, 190, (0, "#f3e0c0"), (1, "#d3b28a"))
    sheet(L, roof, 0, 190)
    for x in range(LEFT - 30, RIGHT + 60, 130):
        L.line(f"M{x} 0Q{x + (x - 400) * .03:.0f} 100 {x + (x - 400) * .05:.0f} 190", "#b98d5f", 7, .7)
    sheet(L, "#b98d4f", 186, 198)
    for x in (-560, -250, 60, 740, 1050, 1360):
        window = shape([(x - 116, 260, 1), (x - 100, 244), (x + 100, 244), (x + 116, 260, 1),
                        (x + 116, 700, 1), (x - 116, 700, 1)])
        L.fill(window,
               L.lin(0, 244, 0, 700, (0, "#5f6fae"), (.45, "#d98fa0"), (.75, "#ffc48a"), (1, "#ffdf9f")))
        L.open(inside=window)
        for tone, y, d in (("#8f7a9f", 560, 70), ("#6a6488", 610, 46)):
            L.fill(
                spline([(x - 130, y), (x - 60, y - d), (x + 10, y - 10), (x + 70, y - d * .8),
                        (x + 130, y)]) + "V720H-400Z", tone)
        L.fill(f"M{x - 130} 640H{x + 130}V710H{x - 130}Z", "#e6a58f")
        L.line(
            "".join(f"M{x + rnd.uniform(-120, 90):.0f} {y}h{rnd.uniform(20, 60):.0f}"
                    for y in range(646, 700, 7)), "#ffe6bc", 2.4, .8)
        L.soft(f"M{x - 100} 240L{x - 50} 240L{x - 120} 700L{x - 190} 700Z", "#ffffff", 0, 4, .2)
        L.close()
        L.line(window, "#4a2826", 24)
        L.line(window, "#c9a060", 7)
        for way in (-1, 1):  # short curtains
            d = shape(
                place([(0, 0, 1), (-62, 0, 1), (-40, 150), (-20, 250), (-26, 330, 1), (0, 330, 1)],
                      x + way * 128,
                      236,
                      flip=way))
            L.fill(d, L.lin(x + way * 128, 0, x + way * 66, 0, (0, "#2f5f5a"), (.5, "#5f9488"),
                            (1, "#2f5f5a")))
            L.line(spline([(x + way * 128, 480), (x + way * 112, 494), (x + way * 104, 482)]), "#e6c27a", 6)
    sheet(L, L.lin(0, 740, 0, 960, (0, "#6a3a34"), (1, "#4f2a2a")), 740, 960)
    sheet(L, "#c9a060", 736, 744)
    for x in range(LEFT - 20, RIGHT, 155):
        L.line(f"M{x + 14} 764h127v170h-127Z", "#b98d4f", 3, .7)
    door = "M300 950V300Q300 236 400 236Q500 236 500 300V950Z"
    L.fill(door, L.lin(300, 0, 500, 0, (0, "#7f4a3c"), (.5, "#a5705a"), (1, "#6a3a34")))
    pane = "M326 640V316Q326 268 400 268Q474 268 474 316V640Z"
    L.fill(pane, L.lin(0, 268, 0, 640, (0, "#ffe6b4"), (1, "#f0b884")))
    L.soft("M400 440h.1", "#fffbe6", 120, 30, .8)
    L.line(pane + "M400 268V640", "#c9a060", 6)
    L.line(door, "#4a2826", 13)
    L.line("M474 700v50", "#e6c27a", 11)
    for x in (-405, -95, 230, 570, 895, 1205):  # lamps on the wall
        glow(L, [(x, 540)], "#ffd796", 190, .6)
        L.line(f"M{x} 610v-40", "#c9a060", 7)
        lamp_shade(L, x, 500, .8)
    sheet(L, L.lin(0, 950, 0, H, (0, "#4f2a34"), (1, "#7f4652")), 950)
    L.fill(runner(950, 250), L.lin(0, 950, 0, H, (0, "#2f5a58"), (1, "#4f8a80")))
    for k, tone, w in ((236, "#e6c27a", 6), (212, "#a8485a", 9)):
        for way in (-1, 1):
            far, near = (400 + way * k * (y - HORIZON) / (1355 - HORIZON) for y in (952, H))
            L.line(f"M{num(far)} 952L{num(near)} {H}", tone, w, .9)
    for y, k in zip(rows(960, .1), range(20)):
        s = (y - HORIZON) / 585
        L.fill(
            "".join(
                shape(place([(0, -13, 1), (30, 0, 1), (0, 13, 1), (-30, 0, 1)], 400 + q * 130 * s, y, 0, s))
                for q in ((-1, 0, 1) if k % 2 else (-.5, .5))), "#e6c27a", .55)
    for x, y, k in ((10, 1130, 1), (790, 1130, 1), (-390, 1130, 1), (1190, 1130, 1), (-170, 1260, 1.35),
                    (970, 1260, 1.35), (-560, 1280, 1.4), (1360, 1280, 1.4)):
        table_for_two(L, x, y, k)


def table_for_two(L, x, y, k):
    L.open(f"translate({x} {y}) scale({k})")
    L.soft(shape([(-120, 0), (0, -14), (120, 0), (0, 18)]), "#2b1218", 0, 8, .6)
    cloth = shape([(-104, -140, 1), (104, -140, 1), (118, -20), (96, -8), (64, -22), (30, -6), (0, -20),
                   (-34, -6), (-66, -22), (-96, -8), (-118, -20)])
    L.fill(cloth, L.lin(-118, 0, 118, 0, (0, "#fffaf2"), (.6, "#f0e3da"), (1, "#c9b3b4")))
    L.soft(strokes([[(q, -130), (q * 1.1, -24)] for q in (-72, -20, 34, 80)]), "#b39ea6", 9, 4, .7)
    L.fill(shape([(-106, -140), (0, -162), (106, -140), (0, -118)]), "#fffdf8")
    L.soft("M0 -196h.1", "#ffd796", 90, 22, .7)
    L.line("M0 -142v-26", "#c9a060", 6)
    lamp_shade(L, 0, -224, .62)
    for q in (-56, 54):
        L.line(f"M{q} -140v-26", "#e6dce0", 2.4)
        L.fill(f"M{q - 10} -190q-2 26 10 26q12 0 10 -26Z", "#f6e3c0", .85)
    for q in (-30, 28):
        L.fill(shape([(q - 20, -134), (q, -139), (q + 20, -134), (q, -129)]), "#ffffff")
        L.line(shape([(q - 20, -134), (q, -139), (q + 20, -134), (q, -129)]), "#c9a060", 1.4)
    L.close()
