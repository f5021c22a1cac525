"""Furniture behind the figure, and props beside it."""
import math
import random

from draw.flowers import leaves, rose
from draw.solid import ellipse, ground_shadow, solid
from draw.trims import bow, gem, pearl
from kit.colour import cloth, mix
from kit.curves import lerp, place, sample, shape, spline, strokes, taper
from kit.layer import WIDE, Layer
from kit.maker import maker


def sofa(L, c):
    """A buttoned velvet sofa."""
    ground_shadow(L, -330, 330)
    for x in (-270, 270):
        L.line(f"M{x} -60L{x * 1.03:.0f} 0", "#8a6a32", 17)
        L.line(f"M{x} -60L{x * 1.03:.0f} 0", "#d9b567", 12)
    back = solid(L, [(-300, -130, 1), (-308, -300), (-220, -352), (-80, -376), (0, -396), (80, -376),
                     (220, -352), (308, -300), (300, -130, 1)], c, 2)
    L.open(inside=back)
    spots = [(-240 + i * 60 + 30 * (r % 2), -340 + r * 48) for r in range(5) for i in range(9)]
    L.soft(
        strokes([(x, y), (x + 30, y + 48)] for x, y in spots) + strokes([(x, y), (x - 30, y + 48)]
                                                                        for x, y in spots), c["deep"], 8, 3,
        .55)
    L.soft(strokes([(x, y + 18), (x + 4, y + 34)] for x, y in spots), c["shine"], 17, 6, .5)
    for x, y in spots:
        L.dot(x, y, 5, c["deep"])
        L.dot(x - 1, y - 1, 3.4, c["light"])
    L.close()
    L.line(spline([(-308, -296), (-220, -352), (-80, -376), (0, -396), (80, -376), (220, -352), (308, -296)]),
           "#d9b567", 9)
    solid(L, [(-290, -170), (0, -184), (290, -170), (296, -112), (0, -104), (-296, -112)], c, 2)
    solid(L, [(-300, -112, 1), (300, -112, 1), (296, -52, 1), (0, -44), (-296, -52, 1)], c, 2)
    for way in (-1, 1):
        solid(
            L,
            place([(0, -48, 1), (-6, -180), (20, -232), (66, -232), (82, -180), (66, -48, 1)],
                  262 * way,
                  0,
                  flip=way), c, 2)
        L.soft(shape(ellipse(304 * way, -196, 22, 22)), c["deep"], 4, 3, .6)


def peacock_chair(L, c):
    """A rattan chair with a round back like an open fan."""
    ground_shadow(L, -170, 170)
    cx, cy, r = 0, -520, 250
    L.fill(shape(ellipse(cx, cy, r, r * 1.06, 28)), c["light"], .45)
    for i in range(48):
        a = 2 * math.pi * i / 48
        L.line(f"M{cx} -330L{cx + r * math.cos(a):.0f} {cy + r * 1.06 * math.sin(a):.0f}",
               c["base" if i % 2 else "shade"], 4)
    for k in (1, .84, .62, .42):
        ring = shape(ellipse(cx, lerp(-360, cy, k), r * k, r * 1.06 * k, 28))
        L.line(ring, c["line"], 13 if k == 1 else 7)
        L.line(ring, c["base"], 10 if k == 1 else 5)
    for i in range(40):
        a = 2 * math.pi * i / 40
        L.dot(cx + (r + 11) * math.cos(a), cy + (r * 1.06 + 11) * math.sin(a), 9, c["shade"])
        L.dot(cx + (r + 10) * math.cos(a), cy + (r * 1.06 + 10) * math.sin(a), 7, c["light"])
    base = solid(L, [(-104, -270, 1), (104, -270, 1), (62, -140), (112, 0, 1), (-112, 0, 1), (-62, -140)], c,
                 2)
    L.open(inside=base)
    L.line(
        "".join(f"M{x} -280L{x * .5:.0f} -140L{x} 10M{x} 10L{x * .5 + 18:.0f} -140L{x + 24} -280"
                for x in range(-130, 140, 22)), c["deep"], 2.4, .5)
    L.close()
    solid(L, ellipse(0, -276, 126, 30, 20), cloth("#f6e6dc"), 2)


def throne(L, c):
    """A gilded throne in buttoned velvet."""
    gold = cloth("#dcb050")
    ground_shadow(L, -180, 180)
    frame = [(-138, -220, 1), (-146, -420), (-152, -660), (-168, -716), (-140, -762), (-100, -742), (-64, -772), (0, -850, 1),
             (64, -772), (100, -742), (140, -762), (168, -716), (152, -660), (146, -420), (138, -220, 1)]
    solid(L, frame, gold, 2)
    L.soft(taper([(-142, -260), (-150, -480), (-152, -690)], 9), gold["shine"], 0, 2.4, .9)
    padding = [(-112, -240, 1), (-118, -440), (-118, -650), (-66, -716), (0, -752), (66, -716), (118, -650), (118, -440),
               (112, -240, 1)]
    L.line(shape(padding), gold["line"], 9)
    L.line(shape(padding), gold["light"], 5)
    inner = solid(L, padding, c, 2)
    L.open(inside=inner)
    spots = [(-118 + i * 47 + 23.5 * (r % 2), -742 + r * 56) for r in range(10) for i in range(6)]
    seams = [[(x, y), (x + way * 12, y + 26), (x + way * 23.5, y + 56)] for x, y in spots for way in (-1, 1)]
    L.soft(strokes(seams), c["deep"], 8, 3, .6)
    L.soft("".join(taper([(x - 11, y + 24), (x - 2, y + 17), (x + 9, y + 22)], 9) for x, y in spots), c["shine"], 0, 4, .5)
    for x, y in spots:
        L.dot(x + 1, y + 2, 5.4, c["deep"])
        L.dot(x, y, 4.4, gold["base"])
        L.dot(x - 1, y - 1.4, 1.6, gold["shine"])
    L.close()
    for way in (-1, 1):  # carved leaves around the crest
        for x, y, turn, size in ((96, -748, 100, 52), (58, -776, 128, 52), (24, -812, 150, 50), (158, -716, 60, 44)):
            leaf = shape(place([(0, 0, 1), (9, 16), (5, 34), (0, 48, 1), (-9, 30), (-8, 12)], x * way, y, turn * way, size / 48))
            L.fill(leaf, gold["light"])
            L.line(leaf, gold["line"], 1.6, .8)
    L.dot(0, -806, 27, gold["line"])
    L.dot(0, -806, 24, gold["light"])
    gem(L, 0, -806, 18, "#c8354e")
    for x in (-146, 146):
        pearl(L, x, -764, 11)
    pearl(L, 0, -858, 12)
    solid(L, [(-156, -264), (-80, -284), (0, -288), (80, -284), (156, -264), (162, -216, 1), (0, -204), (-162, -216, 1)], c, 2)
    L.soft(taper([(-132, -262), (-40, -280), (70, -276)], 13), c["shine"], 0, 5, .6)
    rail = [(-168, -218, 1), (0, -206), (168, -218, 1), (160, -160, 1), (84, -144), (0, -122), (-84, -144), (-160, -160, 1)]
    solid(L, rail, gold, 2)
    L.line(spline([(-152, -204), (0, -192), (152, -204)]), gold["shine"], 3, .8)
    gem(L, 0, -160, 15, "#c8354e")
    for way in (-1, 1):
        leg = [(-12, -168, 1), (32, -170, 1), (38, -120), (20, -70), (22, -30), (46, -4, 1), (10, 0, 1), (2, -34), (2, -72), (-6, -120)]
        solid(L, place(leg, 122 * way, 0, flip=way), gold, 2)
        post = [(2, -236, 1), (-4, -300), (10, -356), (36, -356), (30, -300), (34, -236, 1)]
        solid(L, place(post, 138 * way, 0, flip=way), gold, 2)
        arm = [(-12, -352), (-8, -386), (30, -396), (66, -378), (70, -346), (44, -334), (0, -336)]
        solid(L, place(arm, 138 * way, 0, flip=way), gold, 2)
        rest = [(-6, -376), (26, -404), (56, -384), (30, -374)]
        solid(L, place(rest, 138 * way, 0, flip=way), c, 1.6)
        L.line(spline(place([(58, -372), (64, -356), (50, -346), (42, -356), (50, -362)], 138 * way, 0, flip=way)), gold["line"], 3, .8)


def flower_arch(L, c):
    """A hoop of flowers to stand in."""
    ground_shadow(L, -300, 300, 0)
    rnd = random.Random(9)
    line = [(350 * math.sin(a), -560 - 520 * math.cos(a))
            for a in (math.radians(t) for t in range(-158, 159, 6))]
    L.line(spline(line), "#8a6a32", 13)
    L.line(spline(line), "#e6c27a", 9)
    rich = [q for i, q in enumerate(line) if not 12 < i < 30 or i > 44]
    leaves(L, [(x + rnd.uniform(-26, 26), y + rnd.uniform(-26, 26), rnd.uniform(0, 360), rnd.uniform(40, 74))
               for x, y in rich * 4], "#7f9a72")
    for i, (x, y) in enumerate(rich * 3):
        L.use(rose(L, (c["base"], mix(c["base"], "#ffffff", .55), "#fbeee6", c["light"])[i % 4]),
              x + rnd.uniform(-34, 34), y + rnd.uniform(-30, 30), rnd.uniform(.9, 2), rnd.uniform(0, 360))


def swing(L, c):
    """A garden swing with ropes of flowers."""
    wood = cloth("#b98a62")
    for way in (-1, 1):
        solid(L, [(226 * way, -1270, 1), (252 * way, -1270, 1), (306 * way, 10, 1), (276 * way, 10, 1)], wood, 2)
    solid(L, [(-290, -1300, 1), (290, -1300, 1), (290, -1268, 1), (-290, -1268, 1)], wood, 2)
    for way in (-1, 1):
        rope = [(190 * way, -1290), (186 * way, -800), (180 * way, -330)]
        L.line(spline(rope), "#a5805a", 9)
        spots = sample(rope, 30)
        leaves(L, [(x, y, i * 77, 36) for i, (x, y) in enumerate(spots * 2)], "#7f9a72")
        for i, (x, y) in enumerate(spots):
            L.use(rose(L, (c["base"], "#fbeee6", c["light"])[i % 3]), x + (i % 3 - 1) * 11, y,
                  .7 + i % 4 * .16, i * 50)
    solid(L, [(-216, -336, 1), (216, -336, 1), (216, -306, 1), (-216, -306, 1)], cloth("#b98a62"), 2)
    solid(L, [(-170, -352), (0, -366), (170, -352), (172, -334), (-172, -334)], c, 2)


FURNITURE = {"sofa": sofa, "peacock": peacock_chair, "throne": throne, "arch": flower_arch, "swing": swing}


@maker("furniture", fitted=False)
def make_furniture(_, kind, color):
    L = Layer(frame=WIDE)
    L.open(f"translate(400 1318) scale({1.12 if kind in ('sofa', 'peacock', 'throne') else 1})")
    FURNITURE[kind](L, cloth(color))
    L.close()
    return {"over": L}


def luggage(L, c):
    """Cases for the honeymoon."""
    ground_shadow(L, -92, 96)
    for x, y, w, h, t in ((0, 0, 180, 74, c), (-8, -76, 150, 62, cloth("#f0e2d0")), (6, -140, 116, 52,
                                                                                     cloth("#8fb0a8"))):
        solid(L, [(x - w / 2, y - 4), (x - w / 2, y - h + 6), (x - w / 2 + 8, y - h), (x + w / 2 - 8, y - h),
                  (x + w / 2, y - h + 6), (x + w / 2, y - 4), (x + w / 2 - 8, y), (x - w / 2 + 8, y)], t, 1.8)
        for k in (-.3, .3):
            L.line(f"M{x + w * k} {y - 2}v{4 - h}", "#8a5a3c", 9)
            L.line(f"M{x + w * k - 5} {y - h * .55:.0f}h10v9h-10Z", "#f0d08a", 3)
        L.line(f"M{x - 15} {y - h}q15 -15 30 0", "#8a5a3c", 6)
    L.use(rose(L, "#f0a9b4"), 40, -200, .9)
    leaves(L, [(40, -196, a, 20) for a in (60, 290)])


def gramophone(L, c):
    """For the first dance."""
    ground_shadow(L, -74, 80)
    solid(L, [(-66, -4, 1), (-60, -74, 1), (60, -74, 1), (66, -4, 1)], cloth("#8a5a3c"), 1.8)
    L.line("M-56 -64H56M-60 -14H60", "#d9b567", 4)
    L.fill(shape(ellipse(0, -82, 58, 11, 20)), "#2b2733")
    L.fill(shape(ellipse(0, -82, 18, 4)), c["base"])
    L.line(spline([(42, -84), (60, -130), (30, -170)]), "#8a6a32", 13)
    L.line(spline([(42, -84), (60, -130), (30, -170)]), "#e6c27a", 9)
    horn = [(30, -168, 1), (-20, -190), (-96, -160), (-112, -220), (-96, -292), (-40, -330), (30, -312),
            (62, -262), (52, -200), (36, -160, 1)]
    d = solid(L, horn, c, 2)
    L.open(inside=d)
    L.line(
        "".join(f"M34 -164L{x} {y}"
                for x, y in ((-110, -170), (-120, -230), (-96, -300), (-40, -338), (30, -322), (66, -262))),
        c["deep"], 3, .5)
    L.close()
    L.fill(shape(ellipse(-36, -240, 58, 66, 16)), c["deep"], .45)


def presents(L, c):
    """A pile of gifts."""
    ground_shadow(L, -96, 96)
    for x, y, w, h, t, r in ((-34, 0, 116, 96, c, "#fbeee6"), (58, 0, 76, 70, cloth("#8fb0a8"), "#f3d58a"),
                             (-28, -96, 84, 66, cloth("#f6ebe0"), "#d9667a"), (56, -70, 54, 46,
                                                                               cloth("#c3a4c4"), "#fbeee6")):
        solid(L, [(x - w / 2, y, 1), (x - w / 2, y - h, 1), (x + w / 2, y - h, 1), (x + w / 2, y, 1)], t, 1.8)
        L.line(f"M{x} {y - 2}V{y - h + 2}M{x - w / 2 + 2} {y - h * .5}h{w - 4}", r, 11)
        bow(L, x, y - h - 4, w * .2, cloth(r), 1.2)


def candles(L, c):
    """Tall candles and lanterns on the floor."""
    ground_shadow(L, -96, 96)
    rnd = random.Random(5)
    tops = [(-70, -90, 26), (-30, -170, 30), (18, -120, 28), (58, -200, 26), (84, -70, 24), (-4, -64, 30)]
    L.soft("".join(f"M{x} {y - 30}h.1" for x, y, _ in tops), "#ffd98a", 84, 20, .6)
    for x, y, w in sorted(tops, key=lambda t: t[1]):
        solid(L, [(x - w / 2, 0, 1), (x - w / 2, y, 1), (x, y + 5), (x + w / 2, y, 1), (x + w / 2, 0, 1)], c,
              1.4)
        L.soft(f"M{x} {y + 12}v26", "#ffe3a8", w * .7, 6, .9)
        L.line(f"M{x} {y + 2}v-10", "#5a3a30", 2)
        L.fill(shape([(x, y - 38, 1), (x + 8, y - 16), (x, y - 6), (x - 8, y - 16)]), "#ffb44a")
        L.fill(shape([(x, y - 26, 1), (x + 4, y - 14), (x, y - 8), (x - 4, y - 14)]), "#fffbe0")
    for i in range(13):
        x = -98 + i * 16
        leaves(L, [(x, -2, rnd.uniform(90, 270), 24)])
        if i % 2:
            L.use(rose(L, ("#f3c9c6", "#fbeee6")[i // 2 % 2]), x, -6, .7, i * 40)


def guitar(L, c):
    """Leaning, as if the singer had only left for a moment."""
    ground_shadow(L, -60, 70)
    L.open("rotate(9)")
    solid(L, [(-9, -190, 1), (-7, -420, 1), (7, -420, 1), (9, -190, 1)], cloth("#6a4030"))
    solid(L, [(-13, -418, 1), (-15, -470, 1), (15, -470, 1), (13, -418, 1)], cloth("#8a5a3c"))
    solid(L, [(0, -2), (-62, -22), (-70, -82), (-42, -126), (-50, -176), (-24, -208), (0, -204), (24, -208),
              (50, -176), (42, -126), (70, -82), (62, -22)], c, 2)
    L.dot(0, -128, 25, "#e6c27a")
    L.dot(0, -128, 21, "#3a2020")
    L.line("M-22 -58H22", "#5a3020", 9)
    L.line("".join(f"M{x} -58L{x * .8:.1f} -440" for x in (-6, -3.6, -1.2, 1.2, 3.6, 6)), "#f6ecdc", .9, .95)
    L.close()


PROPS = {
    "luggage": luggage,
    "gramophone": gramophone,
    "presents": presents,
    "candles": candles,
    "guitar": guitar
}


@maker("prop", fitted=False)
def make_prop(_, kind, color):
    """Beside the figure, on the left."""
    L = Layer()
    L.open("translate(124 1384) scale(1.1)")
    PROPS[kind](L, cloth(color))
    L.close()
    return {"over": L}
