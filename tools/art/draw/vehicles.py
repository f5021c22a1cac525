"""Vehicles behind the figure, seen from the side, and wheelchairs beside it."""
import math
import random

from draw.flowers import leaves, posy, rose
from draw.solid import ellipse, ground_shadow, solid
from draw.trims import bow
from kit.colour import cloth, mix
from kit.curves import place, sample, shape, spline, strokes, taper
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
    """An open car from the fifties with ribbons and tin cans."""
    ground_shadow(L, -370, 370)
    chrome, leather = cloth("#d9d6e0"), cloth("#b98a72")
    L.fill(shape([(-108, -168, 1), (-76, -258, 1), (-22, -252, 1), (-32, -166, 1)]),
           L.lin(-108, -256, -30, -168, (0, "#ffffff", .75), (.45, "#cfe4ee", .4), (1, "#a9c6d8", .55)))
    L.line("M-112 -168L-80 -260L-20 -254", chrome["line"], 10)
    L.line("M-112 -168L-80 -260L-20 -254", chrome["light"], 6.5)
    for x in (16, 130):
        seat = [(x, -160, 1), (x + 6, -222), (x + 28, -232), (x + 50, -226), (x + 62, -160, 1)]
        solid(L, seat, leather, 1.6)
        L.line(strokes([(x + 14 + 12 * i, -172), (x + 16 + 10 * i, -218)] for i in range(3)), leather["deep"], 2.4, .5)
        L.line(spline([(x + 4, -206), (x + 28, -231), (x + 52, -210)]), "#f6e6d8", 3, .9)
    side = [(-366, -86), (-352, -136), (-312, -158), (-210, -172), (-112, -174, 1), (190, -174, 1), (278, -170), (372, -158, 1),
            (356, -126), (374, -92), (350, -54, 1), (-350, -54, 1)]
    d = solid(L, side, c, 2)
    L.open(inside=d)
    L.soft(taper([(-350, -132), (-220, -162), (0, -164), (180, -164), (340, -154)], 13), "#ffffff", 0, 3.6, .85)
    L.soft(spline([(-360, -58), (0, -52), (360, -58)]), c["deep"], 34, 12, .55)
    L.fill("M-340 -112L300 -112L360 -92L360 -84L290 -100L-344 -100Z", "#fbf6f2", .9)  # the two-tone flash on its side
    L.close()
    for x in (-226, 226):
        L.fill(shape(ellipse(x, -60, 74, 73, 24)), mix(c["deep"], "#1a1020", .7))
        solid(L, [(x - 92, -60, 1), (x - 76, -124), (x, -154), (x + 76, -124), (x + 92, -60, 1), (x + 74, -60, 1), (x + 54, -112),
                  (x, -134), (x - 54, -112), (x - 74, -60, 1)], c, 2)
        L.soft(taper([(x - 80, -96), (x - 52, -132), (x + 14, -146)], 7), "#ffffff", 0, 2, .85)
        wheel(L, x, -58, 58, spokes=0, w=.22)
        L.line(shape(ellipse(x, -58, 40, 40, 24)), "#fbf6f2", 11)
        L.line(shape(ellipse(x, -58, 33.5, 33.5, 24)), chrome["line"], 1.8)
        L.fill(shape(ellipse(x, -58, 32, 32, 24)), L.rad(x - 10, -70, 52, (0, "#ffffff"), (.4, chrome["base"]), (1, chrome["deep"])))
        L.line(strokes([(x + 12 * math.cos(a), -58 + 12 * math.sin(a)), (x + 28 * math.cos(a), -58 + 28 * math.sin(a))]
                       for a in (math.pi * i / 5 for i in range(10))), chrome["line"], 1.6, .6)
        L.dot(x, -58, 8, chrome["light"])
    L.line("M-128 -58H126", chrome["line"], 13)
    L.line("M-128 -59H126", chrome["light"], 8)
    L.line("M-30 -172V-62M-30 -172L136 -172L132 -62", c["line"], 2, .6)
    L.line("M94 -142h28", chrome["line"], 7)
    L.line("M94 -143h28", chrome["shine"], 4)
    solid(L, [(340, -156, 1), (374, -160, 1), (366, -132), (352, -126, 1)], cloth("#c8354a"))
    L.fill(shape(ellipse(-350, -116, 15, 21)), L.rad(-355, -122, 26, (0, "#ffffff"), (.5, "#fff0c4"), (1, "#e0b878")))
    L.line(shape(ellipse(-350, -116, 15, 21)), chrome["line"], 7.4)
    L.line(shape(ellipse(-350, -116, 15, 21)), chrome["light"], 4.6)
    for line in ("M-374 -66H-304", "M318 -66H378"):
        L.line(line, chrome["line"], 17)
        L.line(line, chrome["base"], 13.4)
    L.line("M-374 -69H-304M318 -69H378", chrome["shine"], 3.6)
    ribbon = [(-344, -150), (-290, -134), (-226, -138), (-160, -156), (-108, -178)]
    L.line(spline(ribbon), "#b9a3b0", 9, .7)
    L.line(spline(ribbon), "#fff6f0", 7)
    bow(L, -226, -136, 34, cloth("#fff6f0"), 1.4)
    for i, x in enumerate((404, 432, 392)):
        L.line(f"M356 -70Q{x - 20} -20 {x - 14} -{14 + i * 5}", "#a58f86", 2)
        tin = cloth(("#d9d4de", "#e0a9a0", "#bfd0cc")[i])
        solid(L, [(x - 14, -26 - i * 5, 1), (x + 8, -26 - i * 5, 1), (x + 8, -2 - i * 5, 1), (x - 14, -2 - i * 5, 1)], tin)
        L.line(f"M{x - 13} {-20 - i * 5}h20M{x - 13} {-8 - i * 5}h20", tin["shade"], 1.4)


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
    L.line("M-262 -99Q0 -45 262 -99", gold["shine"], 3, .8)
    for k, dx in ((1, -150), (1, 150), (.98, -88), (.98, 88), (.96, 0)):  # the ribs, the middle one in front
        rib = ellipse(dx, -290, 104 * k if dx else 92, 196 * k, 18)
        d = solid(L, rib, c, 2)
        L.open(inside=d)
        L.soft(d, c["deep"], 17, 8, .5)
        L.soft(taper([(dx - 34, -150), (dx - 52, -290), (dx - 26, -440)], 26), c["shine"], 0, 7, .75)
        L.close()
    for x, w in ((0, 62), (-128, 38), (128, 38)):
        d = [(x - w, -250, 1), (x - w, -350), (x, -400), (x + w, -350), (x + w, -250, 1)]
        L.fill(shape(d), L.rad(x, -300, 110, (0, "#fff6da"), (.6, "#ffd9a0"), (1, "#c98a6a")))
        L.open(inside=shape(d))
        for way in (-1, 1):  # curtains, tied to the sides
            drape = shape([(x, -412, 1), (x + way * w, -412, 1), (x + way * w, -250, 1), (x + way * w * .72, -286),
                           (x + way * w * .42, -350)])
            L.fill(drape, "#c85a78")
            L.soft(strokes([(x + way * w * k, -404), (x + way * w * (.74 + k * .2), -290)] for k in (.3, .6, .9)), "#7a2844", 5, 2, .6)
        L.close()
        L.line(shape(d), gold["line"], 10)
        L.line(shape(d), gold["base"], 7)
        L.line(shape(d), gold["shine"], 1.6, .8)
    door = "M-62 -250V-120Q0 -104 62 -120V-250"
    L.line(door, gold["line"], 8)
    L.line(door, gold["base"], 5)
    scrolls(L, [(-30, -206), (0, -178), (30, -206), (-26, -146), (26, -146)], gold, 1.25)
    L.dot(48, -196, 6, gold["light"])
    for way in (-1, 1):
        scrolls(L, [(128 * way, -214), (110 * way, -176), (140 * way, -150)], gold, 1.2)
        vine = [(20 * way, -486), (120 * way, -500), (210 * way, -420), (250 * way, -300), (236 * way, -180)]
        L.line(spline(vine), gold["line"], 8)
        L.line(spline(vine), gold["base"], 5)
        leaves(L, [(x, y, i * 67, 34) for i, (x, y) in enumerate(sample(vine, 12))], "#d9b04a")
    stem = [(0, -484), (-8, -520), (16, -544), (34, -530)]
    L.line(spline(stem), "#55703f", 17)
    L.line(spline(stem), "#7f9a5c", 13)
    L.line(spline([(x - 3, y) for x, y in stem[:3]]), "#b7cb8f", 3, .8)
    for x, r in ((-214, 84), (214, 84)):
        wheel(L, x, -r, r, gold["base"], "#f6e0a4", 12, .14)
        L.line(shape(ellipse(x, -r, r, r, 24)), gold["line"], 2)
        L.line(shape(ellipse(x, -r, r * .87, r * .87, 24)), gold["line"], 1.4, .7)
        L.dot(x, -r, r * .17, gold["shade"])
        L.dot(x - 2, -r - 2, r * .1, gold["shine"])


def scrolls(L, line, c, size):
    """A gilded ornament of running scrolls along a line."""
    curls = ""
    for i, (x, y) in enumerate(line):
        way = 1 if i % 2 else -1
        curls += spline(place([(-15, 5 * way), (-4, -7 * way), (9, -4 * way), (9, 5 * way), (2, 6 * way), (1, 1)], x, y, 0, size))
    L.line(curls, c["line"], 4.4 * size, .7)
    L.line(curls, c["light"], 2.6 * size)


def gondola(L, c):
    """A lacquered gondola with a velvet seat and a lantern, for the canal or the dream of one."""
    ground_shadow(L, -380, 400)
    gold, steel, velvet = cloth("#dcb050"), cloth("#dcd8e4"), cloth("#a8354e")
    for x, k in ((-120, .9), (70, 1)):  # two seats with gilded frames
        back = place([(0, 0, 1), (-12, -74), (8, -118), (54, -134), (100, -118), (120, -74), (108, 0, 1)], x, -78, 0, k)
        L.line(shape(back), gold["line"], 13)
        L.line(shape(back), gold["base"], 9)
        d = solid(L, back, velvet, 1)
        L.open(inside=d)
        tufts = place([(20 + 23 * i + 11 * (row % 2), -102 + 24 * row) for row in range(4) for i in range(4)], x, -78, 0, k)
        L.soft(strokes([(px, py), (px + way * 12, py + 24)] for px, py in tufts for way in (-1, 1)), velvet["deep"], 4, 2, .5)
        for px, py in tufts:
            L.dot(px, py, 2.4, gold["light"])
        L.soft(taper(place([(4, -64), (20, -108), (62, -122)], x, -78, 0, k), 11), velvet["shine"], 0, 4, .55)
        L.close()
        cushion = place([(-6, 4, 1), (-8, -26), (54, -36), (116, -26), (114, 4, 1)], x, -78, 0, k)
        solid(L, cushion, velvet, 1.4)
        L.line(spline(place([(-6, -26), (54, -35), (114, -26)], x, -78, 0, k)), gold["light"], 3)
    L.line("M336 -140V-268", gold["line"], 9)
    L.line("M336 -140V-268", gold["base"], 6)
    L.soft("M336 -300h.1", "#ffdf9a", 110, 24, .65)
    lamp = shape([(322, -272, 1), (318, -314, 1), (354, -314, 1), (350, -272, 1)])
    L.fill(lamp, L.rad(336, -288, 30, (0, "#fffaf0"), (.5, "#ffe0a0"), (1, "#e6a85a")))
    L.line(lamp + "M336 -314V-272", gold["shade"], 3.4)
    solid(L, [(312, -312, 1), (336, -342, 1), (360, -312, 1)], gold)
    hull = [(-386, -240, 1), (-354, -118), (-240, -42), (0, -20), (226, -34), (326, -92), (372, -180), (388, -262, 1),
            (370, -262, 1), (350, -196), (306, -130), (212, -98), (0, -84), (-220, -96), (-320, -140), (-372, -246, 1)]
    d = solid(L, hull, c, 2)
    L.open(inside=d)
    L.soft(taper([(-340, -128), (-200, -66), (20, -50), (220, -66), (330, -138)], 17), "#ffffff", 0, 5, .38)
    L.soft(spline([(-300, -52), (0, -20), (240, -36), (350, -120)]), "#0f0a1c", 16, 7, .5)
    L.close()
    scrolls(L, sample([(-250, -70), (-100, -52), (60, -50), (200, -62), (290, -98)], 17), gold, 1)
    rail = [(-378, -244), (-320, -139), (-220, -95), (0, -83), (212, -97), (306, -129), (350, -195), (372, -262)]
    L.line(spline(rail), gold["line"], 9)
    L.line(spline(rail), gold["base"], 6)
    L.line(spline([(x, y - 1.6) for x, y in rail]), gold["shine"], 1.8, .9)
    solid(L, [(366, -256, 1), (370, -302), (392, -338), (428, -348), (438, -326), (416, -312), (408, -284), (406, -196),
              (396, -140, 1), (372, -172)], steel, 1.6)  # the comb of the prow
    for i in range(6):
        solid(L, [(403, -280 + i * 19, 1), (434 - i, -284 + i * 19, 1), (434 - i, -272 + i * 19, 1), (403, -268 + i * 19, 1)],
              steel, 1.4)
    rnd = random.Random(6)
    blooms = sample([(-190, -92), (-60, -82), (80, -84), (204, -96), (290, -122)], 19)
    leaves(L, [(x + rnd.uniform(-8, 8), y + rnd.uniform(-4, 10), rnd.uniform(0, 360), 22) for x, y in blooms * 3])
    for i, (x, y) in enumerate(blooms):
        L.use(rose(L, ("#fbeee6", "#f0a9b4", "#f7cdd2")[i % 3]), x, y + rnd.uniform(-4, 7), rnd.uniform(.46, .8), i * 50)


VEHICLES = {"car": convertible, "scooter": scooter, "bicycle": bicycle, "coach": coach, "gondola": gondola}
# All of it: a wide window shows its ends.
LIFE_SIZE = -940, 0, 2580, WIDE[3]
# Where its middle touches the ground, and its size: as large as life, so the picture cuts it.
SPOTS = {
    "car": (800, 1280, 2.1),
    "scooter": (500, 1300, 2.3),
    "bicycle": (540, 1304, 2.3),
    "coach": (660, 1270, 1.8),
    "gondola": (-116, 1320, 2)
}


@maker("vehicle", fitted=False)
def make_vehicle(_, kind, color):
    """The card shows all of it."""
    def drawn(x, y, size):
        L = Layer(frame=LIFE_SIZE)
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
