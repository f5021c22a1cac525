"""Skin: the body with its arms and hands."""
from draw.close_fit import bandeau, briefs, small_piece
from kit.bodies import FOOT, HANDS
from kit.colour import mix
from kit.curves import between, corner, mid, place, sample, shape, sides, spline, strokes, tube, x_at


def model(L, d, tone, light, dark):
    """Gives a flat shape volume: lit and shaded edges, blurred, inside the shape."""
    L.open(inside=d)
    L.soft(strokes(dark), tone["shade"], 19, 6, .85)
    L.soft(strokes(light), tone["light"], 14, 5, .95)
    L.close()


def body(L, g, s):
    """The figure without arms, in plain basics that every garment covers."""
    feet = [place(FOOT, *g[k]) for k in ("footL", "footR")]
    left = g["neckL"] + g["outL"] + feet[0] + g["inL"][::-1]
    right = g["inR"] + feet[1] + g["outR"][::-1] + g["neckR"][::-1]
    d = shape([corner(left[0])] + left[1:-1] + [corner(left[-1])] + right[1:-1] + [corner(right[-1])])
    L.fill(d, s["base"])
    model(L, d, s, [g["outL"][1:] + feet[0][:4], g["inR"][1:] + feet[1][:4]],
          [g["outR"] + feet[1][::-1][:4], g["inL"] + feet[0][::-1][:4], g["neckR"][:3]])
    knees = (352, 946), (455, 940)
    L.open(inside=d)
    L.soft(shape([(370, 226), (384, 258), (412, 272), (438, 258), (444, 226)]), s["deep"], 0, 6, .6)
    L.soft(strokes([[(392, 323), (372, 320), (344, 329)], [(415, 324), (436, 322), (466, 334)]]), s["shade"],
           3.5, 1.6)
    L.soft(strokes([[(390, 329), (370, 327), (348, 335)], [(418, 330), (438, 329), (460, 339)]]), s["light"],
           4, 2)
    L.soft(spline([(398, 306), (402, 324), (408, 308)]), s["shade"], 3, 1.8, .7)
    L.soft(spline([(356, 362), (384, 370), (414, 364)]), s["light"], 30, 15, .5)
    chest_and_belly(L, g, s)
    L.soft(strokes([(x - 13, y + 12), (x, y + 22), (x + 13, y + 12)] for x, y in knees), s["shade"], 5, 2.5,
           .8)
    L.soft(strokes([(x - 6, y - 6), (x, y + 6)] for x, y in knees), s["light"], 12, 5, .8)
    L.close()
    trunk = g["outL"][2:] + feet[0] + g["inL"][::-1] + g["inR"][1:] + feet[1] + g["outR"][:1:-1]
    L.line(strokes([g["neckL"][:-1], g["neckR"][:-1], trunk]), s["line"])
    L.line(
        strokes(
            place([(-9 + i * 6.2, 86 - abs(i - 1) * 1.5), (-9.5 + i * 6.6, 77 - abs(i - 1) * 1.5)], *g[k])
            for k in ("footL", "footR") for i in range(4)), s["deep"], 1, .6)
    plain_wear(L, g, s)


def chest_and_belly(L, g, s):
    """Volume of the bare trunk: a soft middle line, the navel and, on a man, the chest."""
    (x0, x1), waist = (x_at(g[k], 524) for k in ("outL", "outR")), 524
    mx = (x0 + x1) / 2
    L.soft(spline([(mx - 1, 470), (mx + 1, waist), (mx + 6, 572)]), s["shade"], 7, 4, .55)
    L.soft(spline([(mx + 3, 590), (mx + 6, 597), (mx + 4, 603)]), s["deep"], 3.4, 1.5, .7)
    L.soft(spline([(mx - 26, waist + 6), (mx - 24, 570), (mx - 16, 620)]), s["light"], 16, 8, .5)
    if g["top"] == "bare":
        L.soft(
            strokes([[(312, 414), (334, 440), (372, 446), (396, 434)],
                     [(410, 434), (434, 447), (474, 442), (495, 418)]]), s["shade"], 8, 4, .8)
        L.soft(strokes([[(330, 396), (362, 404)], [(438, 404), (466, 398)]]), s["light"], 24, 10, .6)
        L.soft(strokes([[(372, 490), (402, 496), (434, 490)], [(374, 536), (403, 541), (432, 536)]]),
               s["shade"], 5, 3, .45)


def plain_wear(L, g, s):
    """Seamless basics in the tone of the skin: the figure is decent whatever is taken off."""
    tone = dict(s,
                base=mix(s["base"], s["shade"], .5),
                light=mix(s["base"], s["light"], .3),
                shade=mix(s["shade"], s["deep"], .3),
                line=s["deep"])
    if g["top"] == "bare":
        small_piece(L, g, tone, briefs(g, 650, 774))
    else:
        small_piece(L, g, tone, briefs(g, 640, 676))
        small_piece(L, g, tone, bandeau(g, "under", 468))


def hand_outline(g, side):
    """Palm and fingers as one path."""
    kind, *wrist = g["hand" + side]
    way = 1 if side == "L" else -1
    return "".join(tube(place(limb, *wrist, way)) for limb in [HANDS[kind]["palm"], *HANDS[kind]["fingers"]])


def arms(L, g, s):
    """Arms and hands: a layer of their own, because they lie in front of dresses and skirts."""
    for side, flip in (("L", 1), ("R", -1)):
        kind, *wrist = g["hand" + side]
        palm, thumb = (HANDS[kind][k] and place(HANDS[kind][k], *wrist, flip) for k in ("palm", "thumb"))
        fingers = [place(f, *wrist, flip) for f in HANDS[kind]["fingers"]]
        limb = g["arm" + side] + palm
        outer, inner = sides(limb)[flip < 0], sides(sample(limb, 26))[flip > 0]
        *seam, (x, y) = g["armhole" + side][1:]
        outer = g["neck" + side][-1:] + outer[1:]
        inner = [(x + (5 if side == "L" else -1), y + 6)] + [q for q in inner if q[1] > y + 16]
        d = shape([corner(outer[0])] + outer[1:] + inner[1:][::-1] + [corner(inner[0])] + seam[::-1])
        if kind == "hip":
            L.soft(strokes([(x + 3, y + 7) for x, y, _ in f] for f in fingers + [palm]), "#2c1232", 10, 4,
                   .28)
        L.line("".join(tube(f) for f in fingers) + strokes([outer, inner]), s["line"], 2.4)
        L.fill(d, s["base"])
        lit, dark = (outer[2:-2], inner[1:-4])[::flip]
        L.open(inside=d)
        L.soft(spline(dark), s["shade"], 16, 5, .85)
        L.soft(spline(lit), s["light"], 12, 4.5, .95)
        L.close()
        L.line(spline(g["neck" + side][-2:] + outer[1:3]), s["line"])
        L.fill("".join(tube(f) for f in fingers), s["base"])
        edges = [sides(f)[::flip] for f in fingers]
        L.soft(strokes(between(a, b, .5 - .25 * flip)[1:] for a, b in edges), s["light"], 2.5, 1, .9)
        L.line(strokes(b[f == 3:] for f, (_, b) in enumerate(edges)), s["deep"], 1, .65)
        if thumb:
            a, b = sides(thumb)
            tip = place([(0, 3)], *mid(a[-1], b[-1]), *wrist[2:])
            L.fill(tube(thumb), s["base"])
            L.line(spline(a[1:] + tip + b[::-1]), s["line"], 1.1)
