"""What men wear above the belt: shirts, waistcoats, ties and jackets."""
import random

from draw.coats import coat_buttons, draw_fronts, draw_lapels, middle
from draw.fabrics import laid_on, woven
from draw.flowers import leaves, rose
from draw.pockets import welt
from draw.sleeves import draw_sleeves
from draw.trims import belt, bow
from kit.colour import cloth, mix
from kit.curves import corner, lerp, moved, sample, shape, spline, strokes, taper, tube, x_at
from kit.layer import Layer, paint
from kit.maker import maker

WHITE = "#fbf8f6"
UNDER_JACKET = "M356 260H452V604H356Z"  # what can be seen of a shirt between the fronts


def draw_shirt(L, g, c, fabric="crepe", end=566, opened=False):
    """A shirt that follows the trunk; its collar is drawn apart, over jackets."""
    left, right = ([(x_at(g[k], y) + way * 5, y) for y in (440, 480, 524, end) if y <= end]
                   for k, way in (("outL", -1), ("outR", 1)))
    shoulders = [moved(g["neck" + side][2:-1], 0, -2) for side in "LR"]
    throat = [corner(shoulders[0][0]), (404, 384 if opened else 308, 1), corner(shoulders[1][0])]
    d = shape(g["armholeL"][:0:-1] + [corner(shoulders[0][-1])] + shoulders[0][-2:0:-1] + throat +
              shoulders[1][1:-1] + [corner(shoulders[1][-1])] + g["armholeR"][1:] + right + [(404, end + 8)] +
              left[::-1])

    def at(u, t):
        y = lerp(300, end, t)
        return lerp(x_at(g["outL"], y), x_at(g["outR"], y), (u + 1) / 2), y

    L.fill(d, L.lin(left[0][0], 0, right[0][0], 0, (0, c["light"]), (.5, c["base"]), (1, c["shade"])))
    L.open(inside=d)
    woven(L, at, c, fabric, random.Random(1), .7)
    L.soft(spline(right), c["deep"], 18, 7, .4)
    # The cloth hangs from the chest, and gathers where it is tucked in.
    falls = [[(334, 414), (344, 462), (362, 516)], [(352, 440), (364, 486), (376, 548)],
             [(478, 410), (466, 462), (446, 520)], [(458, 442), (446, 490), (434, 548)]]
    gathers = [[(x, end + 4), (x + lean * .4, end - 22), (x + lean, end - 58)]
               for x, lean in ((346, 8), (362, 5), (380, 7), (426, -6), (446, -9), (466, -6))]
    L.soft("".join(taper(fold, 8, .6) for fold in falls) + "".join(taper(fold, 6, .3) for fold in gathers),
           c["deep"], 0, 2.6, .34)
    L.soft("".join(taper(moved(fold, -6, 0), 7, .5) for fold in falls + gathers), c["shine"], 0, 2.4, .6)
    L.line(f"M404 {384 if opened else 320}V{end + 8}", c["line"], 1.1, .5)
    for y in range(424 if opened else 350, end - 6, 36):
        L.dot(409, y, 2.4, c["deep"], .8)
    laid_on(L, d, at, c, fabric, random.Random(1), .7)
    L.close()
    L.line(d, c["line"], 1.2, .6)


def shirt_collar(L, c, opened=False, kind="fold"):
    if kind == "stand":
        d = shape([(366, 270, 1), (366, 294), (404, 318, 1), (441, 295), (441, 271, 1), (404, 298)])
        L.fill(d, c["light"])
        L.line(d, c["line"], 1.1, .7)
        return
    for way in (-1, 1):
        tip = (46, 352) if opened else (26, 336)
        d = shape([(404 + way * x, y, *k) for x, y, *k in ((36, 268, 1), (44, 294), (*tip, 1),
                                                           (0 if not opened else 14,
                                                            309 if not opened else 334, 1), (22, 290))])
        L.fill(d, c["light"])
        L.line(d, c["line"], 1.1, .7)


def waistcoat(L, g, c, fabric="crepe", deep=452):
    left, right = ([(x_at(g[k], y) + way * 6, y) for y in (452, 500, 548)]
                   for k, way in (("outL", -1), ("outR", 1)))
    holes = [[(x + way * -14, y) for x, y in g["armhole" + s]] for s, way in (("L", -1), ("R", 1))]
    d = shape([(352, 294, 1), (372, 380), (404, deep, 1), (436, 380), (456, 296, 1)] + [(*holes[1][0], 1)] +
              holes[1][1:] + right + [(458, 590, 1), (424, 574), (404, 606, 1), (384, 574), (348, 592, 1)] +
              left[::-1] + holes[0][1:][::-1] + [(*holes[0][0], 1)])
    L.soft(d, c["deep"], 0, 5, .3)
    L.fill(d, L.lin(320, 0, 490, 0, (0, c["light"]), (.5, c["base"]), (1, c["shade"])))
    L.open(inside=d)
    woven(L, lambda u, t: (lerp(300, 505, (u + 1) / 2), lerp(310, 600, t)), c, fabric, random.Random(1), .7)
    L.soft(spline(right), c["deep"], 20, 8, .5)
    L.close()
    L.line(f"M404 {deep}V604", c["line"], 1.1, .6)
    for y in range(deep + 14, 590, 26):
        L.dot(410, y, 3.2, c["deep"])
    L.line(d, c["line"], 1.2, .7)


def draw_tie(L, kind, c, print_fabric=None):
    if kind == "bow":
        bow(L, 404, 316, 19, c, .1)
        return
    if kind == "cravat":
        for w, y, tone in ((30, 350, "base"), (24, 334, "light")):
            d = shape([(404 - w, y - 26), (404, y - 34), (404 + w, y - 26), (404 + w * .9, y + 20),
                       (404, y + 52), (404 - w * .9, y + 20)])
            L.fill(d, c[tone])
            L.soft(strokes([[(404 - k, y - 20), (404 - k * .6, y + 26)] for k in (-16, -6, 6, 16)]),
                   c["shade"], 4, 2, .6)
            L.line(d, c["line"], 1.1, .6)
        L.dot(404, 340, 4.4, "#f6efe6")
        return
    d = shape([(394, 310, 1), (414, 310, 1), (410, 338), (420, 500), (405, 528, 1), (390, 500), (398, 338)])
    L.fill(d, L.lin(388, 0, 422, 0, (0, c["light"]), (.6, c["base"]), (1, c["shade"])))
    L.open(inside=d)
    L.line("".join(f"M380 {y}l44 -22" for y in range(360, 560, 22)), c["shine"], 3.4, .4)
    L.close()
    L.line(d, c["line"], 1.1, .7)
    L.line("M396 338H412", c["line"], 1.1, .6)


def buttonhole(L, x, y, color):
    leaves(L, [(x, y + 4, a, 17) for a in (150, 200, 20, 340)])
    L.use(rose(L, color), x, y, .62)


def cuffs(L, g, c):
    """Shirt cuffs that show below the jacket sleeves."""
    for side in "LR":
        d = tube([(x, y, r + 2.4) for x, y, r in sample(g["arm" + side], 40)[-5:]], False)
        L.fill(d, c["light"])
        L.line(d, c["line"], 1.1, .7)


def braces(L, g, c):
    lines = [[(350, 298), (362, 420), (366, 552)], [(458, 300), (446, 420), (440, 552)]]
    L.line(strokes(lines), c["line"], 12, .8)
    L.line(strokes(lines), c["base"], 10)
    for line in lines:
        L.line(f"M{line[-1][0] - 7} 540h14", "#d9b26a", 6)


def flap(L, c):
    """Of the pocket that no hand is in."""
    d = shape([(322, 657, 1), (366, 662, 1), (365, 677, 1), (343, 676), (322, 671, 1)])
    L.soft(d, c["deep"], 0, 2.4, .5)
    L.fill(d, mix(c["base"], c["light"], .4))
    L.line(d, c["line"], 1.1, .7)


@maker("jacket")
def make_jacket(g, color, fabric="crepe", shirt=WHITE, vest=None, tie="bow", tie_color="ink", lapel="notch",
                lapel_color=None, length=744, button=566, rows=1, pairs=False, flower=None, square=True,
                tails=False, round_hem=True, print_color=None):
    """A dress jacket with its shirt, waistcoat and tie."""
    c, s, L = cloth(color) | {"print": print_color}, cloth(shirt), Layer()
    L.open(inside=UNDER_JACKET)
    draw_shirt(L, g, s)
    if vest:
        waistcoat(L, g, cloth(vest), "crepe", 440)
    L.close()
    draw_fronts(L, g, c, fabric, length, 6, 4, button, 24 if tails else 14, None, round_hem)
    if length > 680:
        flap(L, c)
    draw_lapels(L, g, cloth(lapel_color) if lapel_color else c, lapel, button)
    coat_buttons(L, g, c, button, rows, pairs)
    shirt_collar(L, s)
    if tie:
        draw_tie(L, tie, cloth(tie_color))
    if square:
        L.line("M476 431L502 427", c["line"], 2.4, .6)
        L.fill("M478 430L484 415L490 422L497 412L501 427Z", s["light"])
    if flower:
        buttonhole(L, 345, 404, flower)
    planes = {"under": L, "over": paint((cuffs, g, s), (draw_sleeves, g, c, fabric, "jacket"))}
    if length > 680:
        planes["pocket"] = welt(g, c)
    if tails:
        back = Layer()
        d = shape([(330, 560, 1), (318, 800), (330, 1010, 1), (396, 1000, 1), (404, 760), (412, 1000, 1),
                   (478, 1010, 1), (492, 800), (480, 560, 1)])
        back.fill(d, back.lin(320, 0, 490, 0, (0, c["base"]), (1, c["deep"])))
        back.line(d, c["line"], 1.2, .7)
        planes["back"] = back
    return planes


@maker("shirt")
def make_shirt(g, color, fabric="crepe", opened=False, vest=None, vest_fabric="crepe", tie=None,
               tie_color="ink", strap_color=None, collar="fold", sleeve="jacket", end=566):
    """A shirt alone, or with a waistcoat, braces and a tie."""
    c, L = cloth(color), Layer()
    draw_shirt(L, g, c, fabric, end, opened)
    if strap_color:
        braces(L, g, cloth(strap_color))
    if vest:
        waistcoat(L, g, cloth(vest), vest_fabric)
    if collar != "none":
        shirt_collar(L, c, opened, collar)
    if tie:
        draw_tie(L, tie, cloth(tie_color))
    return {"under": L, "over": paint((draw_sleeves, g, c, fabric, sleeve), (wristbands, g, c))}


@maker("long_coat")
def make_long_coat(g, color, accent, fabric="brocade", length=905):
    """A long closed ceremonial coat with a stand-up collar and an embroidered front."""
    c, a, L = cloth(color), cloth(accent), Layer()
    L.open(inside=UNDER_JACKET)
    draw_shirt(L, g, c, fabric)
    L.close()
    draw_fronts(L, g, c, fabric, length, 7, 5, 330, 8)
    mx = middle(g, 430)
    strip = [(mx, 318), (mx, 520), (middle(g, 640), 640), (middle(g, 700), 760)]
    L.line(spline(strip), a["line"], 27, .5)
    L.line(spline(strip), a["base"], 25)
    L.line(spline(strip), mix(accent, "#ffffff", .5), 20, .5)
    for x, y in sample(strip, 10):
        L.dot(x, y, 5, a["deep"])
        L.dot(x - 1, y - 1.2, 3.4, a["shine"])
    for way in (-1, 1):
        collar = shape([(mx + way * 37, 268, 1), (mx + way * 42, 296), (mx + way * 2, 324, 1),
                        (mx + way * 2, 300)])
        L.fill(collar, a["base"])
        L.line(collar, a["line"], 1.1, .7)
    return {"under": L, "pocket": welt(g, c), "over": paint((draw_sleeves, g, c, fabric, "jacket"), (wristbands, g, a))}


def wristbands(L, g, c):
    for side in "LR":
        d = tube([(x, y, r + 7) for x, y, r in sample(g["arm" + side], 40)[-6:-2]], False)
        L.fill(d, c["base"])
        L.line(d, c["line"], 1.1, .7)


@maker("jumper")
def make_jumper(g, color, fabric="knit", shirt=None, end=590):
    """A pullover, with a shirt collar when a shirt is worn under it."""
    c, L = cloth(color), Layer()
    draw_shirt(L, g, c, fabric, end)
    L.line(spline([(365, 286), (384, 310), (404, 317), (424, 310), (442, 287)]), c["shade"], 9)
    belt(L, g, c, "ribbon", end - 8)
    if shirt:
        shirt_collar(L, cloth(shirt))
    return {"under": L, "over": paint((draw_sleeves, g, c, fabric, "jacket"))}
