"""Vehicles behind the figure, seen from the side, and wheelchairs beside it."""
import math
import random

from draw.flowers import leaves, posy, rose
from draw.solid import ellipse, ground_shadow, solid
from draw.trims import bow
from kit.colour import cloth, mix
from kit.curves import sample, shape, spline, taper
from kit.layer import WIDE, Layer
from kit.maker import maker


def wheel(L, x, y, r, tyre="#3a3440", rim="#e9e4ea", spokes=12, w=.2):
    L.line(shape(ellipse(x, y, r * (1 - w / 2), r * (1 - w / 2), 24)), tyre, r * w)
    if spokes:
        L.line(
            "".join(f"M{x} {y}L{x + r * .84 * math.cos(a):.1f} {y + r * .84 * math.sin(a):.1f}"
                    for a in (2 * math.pi * i / spokes for i in range(spokes))), rim, 3 if r > 50 else 1.6)
        L.line(shape(ellipse(x, y, r * .84, r * .84, 24)), rim, 4)
        L.dot(x, y, r * .13, rim)
    else:
        L.dot(x, y, r * .62, "#f7f2f0")
        L.dot(x, y, r * .4, rim)
        L.dot(x, y, r * .13, "#8a8590")


def convertible(L, c):
    """An open car with ribbons and tin cans."""
    ground_shadow(L, -370, 370)
    chrome = cloth("#dcd8e2")
    solid(L, [(-120, -168, 1), (-84, -262, 1), (-72, -262, 1), (-92, -166, 1)], chrome)
    L.fill(shape([(-112, -170, 1), (-82, -252, 1), (-30, -246, 1), (-36, -168, 1)]), "#dfeef4", .5)
    for x in (16, 130):
        solid(L, [(x, -160, 1), (x + 6, -222), (x + 50, -226), (x + 62, -160, 1)], cloth("#b98a72"))
    solid(L, [(-368, -84), (-340, -150), (-210, -168), (-112, -172, 1), (190, -172, 1), (290, -166),
              (352, -140), (372, -92), (350, -58, 1), (-350, -58, 1)], c, 2)
    for x in (-226, 226):
        L.fill(shape(ellipse(x, -62, 76, 74, 20)), mix(c["deep"], "#1a1020", .5))
        solid(L, [(x - 96, -70, 1), (x - 76, -134), (x, -160), (x + 76, -134), (x + 96, -70, 1),
                  (x + 72, -72, 1), (x + 52, -118), (x, -136), (x - 52, -118), (x - 72, -72, 1)], c, 2)
        wheel(L, x, -58, 58, spokes=0, w=.34)
    L.line("M-352 -116H356", "#f4eef2", 6)
    L.line("M-128 -62H126", "#e9e4ea", 12)
    L.line("M-30 -168V-66M-30 -168L136 -168L132 -66", c["line"], 2, .6)
    L.line("M96 -142h26", "#f4eef2", 6)
    L.soft("M-330 -140C-230 -160 100 -164 300 -156", "#ffffff", 9, 4, .7)
    L.fill(shape(ellipse(-352, -116, 15, 21)), "#fff6da")
    L.line(shape(ellipse(-352, -116, 15, 21)), "#b5b0c0", 5)
    L.line("M-366 -64h44M320 -64h50", "#f4eef2", 15)
    L.line("M-340 -150Q-220 -110 -110 -174", "#fff6f0", 7)
    bow(L, -226, -136, 34, cloth("#fff6f0"), 1.4)
    for i, x in enumerate((404, 432, 392)):
        L.line(f"M356 -70Q{x - 20} -20 {x - 14} -{14 + i * 5}", "#a58f86", 2)
        L.fill(f"M{x - 14} -{26 + i * 5}h22v24h-22Z", ("#d9d4de", "#e0a9a0", "#bfd0cc")[i])


def scooter(L, c):
    """A scooter with whitewall tyres, and flowers on its luggage rack."""
    ground_shadow(L, -196, 214)
    chrome, leather = cloth("#d9d6e0"), cloth("#a5694a")
    L.line("M-146 -46L-124 -200", chrome["line"], 15)
    L.line("M-146 -46L-124 -200", chrome["base"], 11)
    for x in (-148, 146):
        wheel(L, x, -42, 42, spokes=0, w=.26)
        L.line(shape(ellipse(x, -42, 28, 28, 20)), "#fbf6f2", 8)
        L.line(shape(ellipse(x, -42, 23.5, 23.5, 20)), "#b5b0c0", 1.6)
    L.line("M176 -34Q214 -30 236 -40", chrome["line"], 15)  # the exhaust
    L.line("M176 -34Q214 -30 234 -40", chrome["base"], 11)
    # The floor and the shield before the legs are one piece of sheet metal.
    solid(L, [(-98, -228, 1), (-86, -230), (-84, -180), (-88, -118), (-76, -74), (-48, -64, 1), (66, -64, 1), (60, -42, 1),
              (-84, -42, 1), (-112, -58), (-122, -100), (-126, -170), (-136, -226), (-120, -246, 1)], c, 2)
    L.line("".join(f"M{x} -66h13" for x in range(-48, 60, 19)), "#4a4048", 6)
    L.line(spline([(-98, -230), (-90, -176), (-94, -116), (-80, -70), (-50, -58), (58, -57)]), c["shine"], 3.4, .8)
    cowl = [(24, -44, 1), (22, -104), (40, -150), (96, -176), (164, -170), (212, -136), (226, -92), (212, -66), (188, -68),
            (172, -92), (146, -98), (118, -92), (102, -66), (98, -42, 1)]
    solid(L, cowl, c, 2)
    L.open(inside=shape(cowl))
    L.soft(taper([(36, -122), (70, -158), (126, -168), (190, -146)], 15), "#ffffff", 0, 3.4, .85)
    L.soft(taper([(30, -50), (40, -84), (90, -104)], 20), c["deep"], 0, 6, .4)
    L.close()
    L.line("".join(f"M{58 + i * 11} {-128 + i}l-7 27" for i in range(5)), c["deep"], 4, .75)
    L.line("M118 -132L204 -118", chrome["line"], 6.4)
    L.line("M118 -132L204 -118", chrome["shine"], 4)
    solid(L, [(214, -124, 1), (228, -118), (232, -102), (222, -96, 1)], cloth("#c8354a"))
    mudguard = [(-200, -50, 1), (-196, -82), (-172, -104), (-138, -108), (-108, -88), (-100, -56, 1), (-112, -66), (-130, -86),
                (-156, -88), (-178, -74), (-186, -50, 1)]
    solid(L, mudguard, c, 2)
    L.soft(taper([(-190, -76), (-166, -96), (-130, -98)], 7), "#ffffff", 0, 1.8, .85)
    solid(L, [(28, -170, 1), (34, -192), (70, -199), (104, -190), (140, -202), (182, -198), (198, -180), (190, -166, 1),
              (110, -174)], leather)
    L.line(spline([(32, -178), (70, -186), (104, -180), (144, -188), (192, -178)]), "#f3d9b5", 2.4, .9)
    solid(L, [(-152, -262, 1), (-128, -276), (-104, -270), (-96, -248), (-104, -230, 1), (-138, -228, 1), (-150, -240)], c, 2)
    L.fill(shape(ellipse(-151, -247, 11, 18)), "#fff6d6")
    L.line(shape(ellipse(-151, -247, 11, 18)), chrome["line"], 6.4)
    L.line(shape(ellipse(-151, -247, 11, 18)), chrome["light"], 4)
    L.line("M-112 -268L-70 -282", "#3f3642", 12)
    L.line("M-112 -268L-96 -273", chrome["base"], 7)
    L.line("M-102 -262L-64 -268", chrome["line"], 3.4)
    mirror = "M-128 -272C-132 -292 -150 -296 -158 -306"
    L.line(mirror, chrome["line"], 5.4)
    L.line(mirror, chrome["light"], 3.2)
    L.fill(shape(ellipse(-162, -320, 17, 15)), L.lin(-176, -334, -148, -306, (0, "#ffffff"), (.5, "#cfe0ee"), (1, "#93a5c0")))
    L.line(shape(ellipse(-162, -320, 17, 15)), chrome["line"], 4.6)
    L.line(shape(ellipse(-162, -320, 17, 15)), chrome["light"], 2.6)
    for line in ("M186 -170H246M206 -168L214 -142M240 -168L216 -132",):
        L.line(line, chrome["line"], 6)
        L.line(line, chrome["base"], 3.6)
    L.open("translate(214 -204)")
    posy(L, 0, 0, 40, ("#f3c9c6", "#fbeee6", "#e08f98"))
    L.close()


def bicycle(L, c):
    """A bicycle with a basket."""
    ground_shadow(L, -220, 220)
    for x in (-152, 152):
        wheel(L, x, -88, 88, "#4a4048", "#cfc8d2", 18, .08)
    frame = "M-152 -88L-112 -240M-104 -206L-10 -92L152 -88L76 -222L-10 -92M-108 -200L72 -206"
    L.line(frame, c["line"], 13)
    L.line(frame, c["base"], 10)
    L.line("M-154 -92L-114 -236", c["shine"], 3, .8)
    L.line("M-112 -240L-118 -272Q-90 -292 -66 -268", "#b5b0c0", 8)
    L.line("M-66 -268l20 8", "#6a4a3a", 12)
    solid(L, [(40, -236, 1), (56, -250), (112, -248), (120, -234, 1), (80, -226)], cloth("#8a5a3c"))
    solid(L, [(-216, -250, 1), (-134, -250, 1), (-146, -186, 1), (-206, -186, 1)], cloth("#cf9f62"))
    L.line("".join(f"M-212 {y}h74" for y in range(-242, -186, 12)), "#9a6a38", 2, .6)
    L.open("translate(-176 -262)")
    posy(L, 0, 0, 42, ("#f3c9c6", "#fbeee6", "#c9a3cf"))
    L.close()
    L.line("M-10 -92m-19 0a19 19 0 1 0 38 0a19 19 0 1 0 -38 0M-10 -92l14 34", "#b5b0c0", 6)


def coach(L, c):
    """A pumpkin coach with golden vines."""
    ground_shadow(L, -300, 300)
    gold = cloth("#e0b452")
    L.line("M-270 -96Q0 -40 270 -96", gold["line"], 19)
    L.line("M-270 -96Q0 -40 270 -96", gold["base"], 15)
    for k, dx in ((1, -150), (1, 150), (.98, -88), (.98, 88), (.96, 0)):
        solid(L, ellipse(dx, -290, 104 * k if dx else 92, 196 * k, 18), c, 2)
    for x, w in ((0, 62), (-128, 38), (128, 38)):
        d = [(x - w, -250, 1), (x - w, -350), (x, -400), (x + w, -350), (x + w, -250, 1)]
        L.fill(shape(d), L.lin(x - w, -400, x + w, -250, (0, "#fff3d0"), (1, "#d99a6a")))
        L.line(shape(d), gold["line"], 10)
        L.line(shape(d), gold["base"], 7)
    L.line("M0 -250V-130M-62 -250V-120Q0 -104 62 -120V-250", gold["base"], 5)
    for way in (-1, 1):
        vine = [(20 * way, -486), (120 * way, -500), (210 * way, -420), (250 * way, -300), (236 * way, -180)]
        L.line(spline(vine), gold["line"], 8)
        L.line(spline(vine), gold["base"], 5)
        leaves(L, [(x, y, i * 67, 34) for i, (x, y) in enumerate(sample(vine, 12))], "#d9b04a")
    L.line(spline([(0, -484), (-8, -520), (16, -544), (34, -530)]), "#7f9a5c", 15)
    for x, r in ((-214, 84), (214, 84)):
        wheel(L, x, -r, r, gold["base"], "#f6e0a4", 12, .14)
        L.line(shape(ellipse(x, -r, r, r, 24)), gold["line"], 2)


def gondola(L, c):
    """A gondola with a lantern, for the canal or the dream of one."""
    ground_shadow(L, -380, 380)
    solid(L, [(-380, -250, 1), (-350, -110), (-230, -34), (0, -18), (230, -34), (340, -104), (386, -214, 1),
              (330, -140), (220, -92), (0, -78), (-220, -92), (-316, -140)], c, 2)
    L.line(spline([(-376, -244), (-316, -138), (-220, -92), (0, -78), (220, -92), (330, -138), (384, -210)]),
           "#e6c27a", 7)
    L.line("M-380 -250q-16 -30 6 -44M-378 -236h-22M-374 -222h-22M-368 -206h-22", "#e9e4ea", 8)
    for x in (-90, 70):
        solid(L, [(x, -84, 1), (x - 6, -170), (x + 50, -190), (x + 104, -170), (x + 100, -84, 1)],
              cloth("#a8354e"))
        L.soft(f"M{x + 14} -160q34 -18 70 0", "#f0a0a8", 9, 4, .7)
    L.line("M318 -140V-300", "#8a6a32", 7)
    L.soft("M318 -322h.1", "#ffdf9a", 110, 24, .6)
    L.fill(shape([(302, -300, 1), (334, -300, 1), (328, -344, 1), (308, -344, 1)]), "#fff3c8")
    L.line(shape([(302, -300, 1), (334, -300, 1), (328, -344, 1), (308, -344, 1)]), "#8a6a32", 4)
    for i, x in enumerate(range(-200, 210, 50)):
        leaves(L, [(x, -84, a + i * 30, 22) for a in (60, 180, 300)])
        L.use(rose(L, ("#fbeee6", "#f0a9b4")[i % 2]), x, -84, .8, i * 50)


VEHICLES = {"car": convertible, "scooter": scooter, "bicycle": bicycle, "coach": coach, "gondola": gondola}
# Where its middle touches the ground, and its size: as large as life, so the picture cuts it.
SPOTS = {
    "car": (800, 1280, 2.1),
    "scooter": (500, 1300, 2.3),
    "bicycle": (540, 1304, 2.3),
    "coach": (660, 1270, 1.8),
    "gondola": (-20, 1320, 2)
}


@maker("vehicle", fitted=False)
def make_vehicle(_, kind, color):
    """The card shows all of it."""
    def drawn(x, y, size):
        L = Layer(frame=WIDE)
        L.open(f"translate({x} {y}) scale({size})")
        VEHICLES[kind](L, cloth(color))
        L.close()
        return L

    return {"over": drawn(*SPOTS[kind]), "alone": drawn(400, 900, .9)}


@maker("wheelchair", fitted=False)
def make_wheelchair(_, color, garland=None, spokes=16):
    """A light wheelchair that waits beside the figure."""
    L, c, steel = Layer(frame=WIDE), cloth(color), cloth("#c9c9d6")
    L.open("translate(640 1300) scale(1.6)")
    ground_shadow(L, -110, 130)
    for line in ("M-70 -190V-86H46M-70 -86L-96 -18M46 -86L60 -300", "M60 -300l34 -8M-70 -150H40"):
        L.line(line, steel["line"], 11)
        L.line(line, steel["base"], 8)
    solid(L, [(-66, -132, 1), (48, -132, 1), (46, -102), (-66, -102)], c)
    solid(L, [(40, -132, 1), (54, -286, 1), (70, -286, 1), (60, -132, 1)], c)
    L.line("M-104 -14h34", steel["base"], 9)
    wheel(L, -70, -22, 22, "#4a4048", "#cfc8d2", 8, .2)
    wheel(L, 50, -86, 86, "#3a3440", "#dcd8e2", spokes, .09)
    L.line(shape(ellipse(50, -86, 72, 72, 24)), steel["shade"], 4)
    if garland:
        rnd = random.Random(5)
        spots = [(50 + 62 * math.cos(a), -86 + 62 * math.sin(a))
                 for a in (2 * math.pi * i / 13 for i in range(13))]
        spots += sample([(56, -290), (50, -210), (44, -140)], 6)
        leaves(L, [(x, y, rnd.uniform(0, 360), 20) for x, y in spots * 2])
        for i, (x, y) in enumerate(spots):
            L.use(rose(L, (garland, "#fbeee6", mix(garland, "#ffffff", .5))[i % 3]), x, y,
                  rnd.uniform(.5, .8), i * 60)
    L.close()
    return {"over": L}
