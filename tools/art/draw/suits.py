"""Suits for men."""
from draw.flowers import leaves, rose
from draw.sleeves import draw_sleeves
from draw.trims import bow
from draw.trousers import draw_trousers
from kit.colour import cloth
from kit.curves import corner, lerp, sample, shape, spline, tube, x_at
from kit.layer import paint
from kit.maker import maker


def draw_jacket(L, g, c, tie, vest):
    """Jacket with shirt, waistcoat, bow tie and buttonhole flower; the sleeves are drawn apart."""
    white, inner, mx = cloth("#fbf8f6"), cloth(vest), 404
    L.fill(shape([(366, 302, 1), (378, 290, 1), (404, 322, 1), (430, 290, 1), (442, 304, 1), (452, 600, 1),
                  (356, 600, 1)]),
           white["light"])
    L.soft(spline([(440, 330), (432, 420), (412, 520)]), white["shade"], 14, 5, .8)
    L.line("M404 330V540", white["deep"], 1, .5)
    for y in (372, 408, 444):
        L.dot(mx + 5, y, 2.2, white["deep"], .8)
    L.fill("M350 330L404 470L458 330L470 600H340Z",
           L.lin(350, 0, 460, 0, (0, inner["light"]), (.5, inner["base"]), (1, inner["shade"])))
    L.line("M404 470V600", inner["line"], 1.1, .7)
    for y in (492, 520):
        L.dot(mx + 6, y, 3, inner["deep"])
    for side, way in (("L", -1), ("R", 1)):
        (hx, hy), *hole, low = g["armhole" + side]
        edge = [(x_at(g["out" + side], y) + way * w, y)
                for y, w in ((452, 5), (524, 8), (600, 9), (680, 11), (744, 13))]
        neck = mx + way * 40

        def front(*pts):
            return [(mx + way * x, y, *k) for x, y, *k in pts]

        d = shape([(neck, 291, 1), (lerp(neck, hx, .45), 303), (hx, hy - 2, 1)] + hole + [corner(low)] + edge[:-1] +
                  [corner(edge[-1]), (lerp(edge[-1][0], mx, .5), 752)] +
                  front((20, 742), (3, 690), (0, 566, 1), (22, 440)))
        L.fill(d, c["base"])
        L.open(inside=d)
        L.soft(spline(edge), c["deep" if way > 0 else "light"], 20, 7, .7)
        L.soft(spline(front((60, 480), (50, 540), (62, 640))), c["deep"], 8, 5, .5)
        L.soft(spline([(x - 12, y) for x, y in front((58, 380), (54, 470))]), c["light"], 22, 9, .55)
        L.close()
        L.line(d, c["line"], 1.3, .8)
        lapel = shape(front((37, 288, 1), (62, 352), (74, 392, 1), (58, 396, 1), (62, 414, 1), (34, 490), (0, 566, 1),
                            (22, 440), (28, 326)))
        L.fill(lapel, L.lin(mx + way * 70 - 20, 330, mx + way * 20 + 10, 520, (0, c["light"]), (.55, c["base"]),
                            (1, c["shade"])))
        L.line(lapel, c["line"], 1.2, .8)
        L.line(spline(front((46, 655), (84, 651))), c["line"], 3, .5)
        collar = shape(front((30, 286, 1), (34, 306), (18, 334, 1), (0, 318, 1), (16, 306)))
        L.fill(collar, white["light"])
        L.line(collar, white["line"], 1.1, .7)
    bow(L, mx, 326, 19, cloth(tie), .1)
    L.dot(mx + 3, 575, 4.2, c["deep"])
    L.line("M474 430L500 426", c["line"], 2.4, .6)
    L.fill("M476 429L482 414L488 421L495 411L499 426Z", white["light"])
    leaves(L, [(345, 408, a, 17) for a in (150, 200, 20, 340)])
    L.use(rose(L, "#f2dfe0"), 345, 404, .62)


def cuffs(L, g, c):
    """Shirt cuffs that show below the jacket sleeves."""
    for side in "LR":
        d = tube([(x, y, r + 2.4) for x, y, r in sample(g["arm" + side], 40)[-5:]], False)
        L.fill(d, c["light"])
        L.line(d, c["line"], 1.1, .7)


@maker("suit")
def make_suit(g, color, tie, vest):
    c = cloth(color)
    return {"under": paint((draw_trousers, g, c, "slim"), (draw_jacket, g, c, tie, vest)),
            "over": paint((cuffs, g, cloth("#fbf8f6")), (draw_sleeves, g, c, "crepe", "jacket"))}
