"""Skin: the body with its arms and hands."""
from draw.close_fit import bandeau, briefs, bust_shading, small_piece
from kit.bodies import FOOT, fitted, hand_of, in_pocket, is_facing, on_foot
from kit.colour import mix
from kit.curves import (between, corner, edges, mid, moved, sample, shape, sides, spline, strokes, taper,
                        tube, x_at)
from kit.layer import H, W

OUTLINE = 1.1, .8  # width and opacity


def across(g, one, other, y, t=.5):
    """The point at height y, t of the way between two edges of the body."""
    return mid((x_at(g[one], y), y), (x_at(g[other], y), y), t)


def body(L, g, s):
    """The figure without arms, in plain basics that every garment covers."""
    feet = [on_foot(g, side, FOOT) for side in "LR"]
    legs = g["outL"] + feet[0] + g["inL"][::-1], g["inR"] + feet[1][::-1] + g["outR"][::-1]
    left, right = g["neckL"] + legs[0], legs[1] + g["neckR"][::-1]
    d = shape([corner(left[0])] + left[1:-1] + [corner(left[-1])] + right[1:-1] + [corner(right[-1])])
    L.fill(d, s["base"])
    L.open(inside=d)
    shaded = [g["outR"][2:] + feet[1][:5], g["inL"] + feet[0][:5:-1], g["neckR"][:4]]
    L.soft(strokes(shaded), s["shade"], 30, 8, .85)
    L.soft(strokes([g["outL"][2:] + feet[0][:5], g["inR"] + feet[1][:5:-1], g["neckL"][:4]]), s["shade"], 9,
           4, .6)
    legs_shading(L, g, s)
    L.soft(strokes(on_foot(g, side, [(-6, 26), (-15, 50), (-30, 78)]) for side in "LR"), s["light"], 10, 5,
           .7)
    throat(L, g, s)
    chest_and_belly(L, g, s)
    L.soft("".join(taper(on_foot(g, side, [(8, 2), (9, 16), (2, 24)]), 4) for side in "LR"), s["shade"], 0,
           1.5)
    L.close()
    L.line(strokes([g["neckL"][:-1], g["neckR"][:-1], legs[0][1:], legs[1][:-1]]), s["line"], *OUTLINE)
    toes(L, g, s)
    L.open(inside=d)  # what stood off the body would show beside a close skirt
    plain_wear(L, g, s)
    L.close()


def legs_shading(L, g, s):
    """Light along thigh and shin, the muscle of the calf, and the kneecap."""
    light = muscle = caps = under = ""
    for one, other in ("outL", "inL"), ("inR", "outR"):
        def along(*points):
            return [across(g, one, other, y, t) for y, t in points]

        light += (taper(along((700, .4), (780, .36), (860, .37), (930, .44)), 24, .42) +
                  taper(along((990, .44), (1050, .36), (1130, .36), (1240, .44)), 17, .36))
        muscle += taper(along((1000, .76), (1060, .83), (1120, .77), (1190, .6)), 11, .42)
        x, y = across(g, one, other, 954, .47)
        caps += taper([(x - 1, y - 17), (x - 2, y - 4), (x, y + 9)], 13)
        rim = [(-11, 2), (-7, 13), (1, 16), (8, 11), (11, -2)]
        under += (taper([(x + dx, y + dy) for dx, dy in rim], 4) +
                  taper([(x + 11, y - 20), (x + 13, y - 8), (x + 11, y + 6)], 4))
    smooth = .6 if g["top"] == "bare" else .9  # a man's legs shine less
    L.soft(light, s["light"], 0, 4.5, smooth)
    L.soft(muscle, s["shade"], 0, 4, .65)
    L.soft(under, s["shade"], 0, 2.6, .6)
    L.soft(caps, s["light"], 0, 3.4, smooth * .8)


# The toes from the little one on, from knuckle to tip, on a foot in three quarters and on one that faces us.
TURNED_TOES = [[(-25, 66, 2), (-35, 73.5, 2.4)], [(-27, 70, 2), (-39.5, 78.5, 2.6)],
               [(-28, 74, 2.4), (-43.5, 83.5, 2.8)], [(-28, 79, 2.6), (-47, 89, 3.1)],
               [(-22, 88, 4), (-45.5, 93.6, 4.2)]]
FACING_TOES = [[(-21, 73, 2), (-25.4, 87, 2.7)], [(-17, 75, 2), (-20.8, 92, 2.9)],
               [(-12.5, 77, 2.4), (-15.4, 95, 3)], [(-7.5, 78, 2.6), (-9.4, 96.8, 3.2)],
               [(.5, 80, 4.4), (-1.6, 96.2, 4.6)]]


def toes(L, g, s):
    """Partings that fade towards the instep, and nails."""
    nail = mix(s["light"], s.get("blush", s["base"]), .4)
    for side in "LR":
        feet = FACING_TOES if is_facing(g, side) else TURNED_TOES
        for i, (a, b) in enumerate(on_foot(g, side, toe, ()) for toe in feet):
            if i < 4:
                parting = sides(sample([a, b], 9))[side == "L"]
                L.soft(taper(parting, 2.4, .75), s["shade"], 0, .6, .9)
                L.fill(taper(parting, 1.1, .8), s["line"], .7)
            L.soft(taper([mid(a, b, .35), b], b[2] * 1.3, .7), s["light"], 0, 1, .8)
            L.fill(tube([(*mid(b, a, .1), b[2] * .5), (*mid(b, a, -.05), b[2] * .58)]), nail)


def throat(L, g, s):
    """The shadow of the jaw, the long muscle of the neck and the collarbones."""
    low = 8 * (g["top"] == "bare")
    L.soft(shape([(364, 230), (384, 260 + low), (404, 274 + low), (426, 280 + low), (446, 262), (446, 226)]),
           s["shade"], 0, 2.4, .75)
    L.soft(shape([(366, 230), (386, 260 + low), (408, 266 + low), (440, 246), (440, 226)]), s["deep"], 0, 3, .5)
    L.soft(taper([(425, 270), (417, 297), (407, 319)], 6) + taper([(384, 282), (390, 302), (397, 318)], 3.4),
           s["shade"], 0, 2.2, .6)
    L.soft(taper([(390, 276), (394, 294), (399, 310)], 8) + taper([(376, 297), (360, 309), (338, 319)], 5),
           s["light"], 0, 2.8, .75)
    L.soft(taper([(424, 304), (432, 315), (450, 322)], 8) + taper([(383, 304), (376, 313), (360, 318)], 6),
           s["shade"], 0, 3, .5)
    bones = [fitted(g, bone) for bone in ([(395, 325), (378, 321), (356, 323), (330, 326)],
                                          [(410, 326), (427, 324), (449, 329), (474, 335)])]
    L.soft("".join(taper(moved(bone, 0, 4), 4.6) for bone in bones) +
           taper([(396, 318), (402, 325), (408, 318)], 4),
           s["shade"], 0, 1.7, .7)
    L.soft("".join(taper(bone, 4) for bone in bones), s["light"], 0, 1.5, .8)
    L.soft(spline([(366, 356), (388, 360), (414, 358)]), s["light"], 26, 13, .55)


def chest_and_belly(L, g, s):
    """Volume of the bare trunk."""
    def middle(y, t=.5):
        return across(g, "outL", "outR", y, t)

    L.soft(taper([middle(456), middle(510), middle(572, .47)], 6), s["shade"], 0, 4, .45)
    L.soft(taper([middle(578, .47), middle(584, .48), middle(591, .47)], 3.4), s["deep"], 0, 1, .8)
    L.soft(spline([middle(500, .3), middle(560, .28), middle(620, .3)]), s["light"], 18, 9, .6)
    if g["top"] == "bare":
        L.soft(taper([(306, 404), (334, 434), (372, 440), (398, 428)], 8) +
               taper([(408, 428), (434, 442), (474, 438), (500, 408)], 9), s["shade"], 0, 3.6, .75)
        L.soft(strokes([[(330, 390), (366, 398)], [(436, 398), (466, 394)]]), s["light"], 26, 10, .6)
    else:
        bust_shading(L, g, s, .9)
        x, y = middle(g["bust"])
        L.soft(taper([(x - 9, y - 30), (x - 2, y - 12), (x, y + 10)], 4) +
               taper([(x + 10, y - 29), (x + 3, y - 12), (x, y + 10)], 3), s["shade"], 0, 2.2, .8)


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
        small_piece(L, g, tone, briefs(g, 640, 666))
        small_piece(L, g, tone, bandeau(g, "under", g["bust"] + 46))


def hand_outline(g, side):
    """Palm and fingers as one path."""
    palm, fingers, thumb = hand_of(g, side)
    return "".join(tube(limb) for limb in [palm, *fingers, thumb] if limb)


def arms(L, g, s, apart="", pocket=False):
    """Arms and hands: a layer of their own, because they lie in front of dresses and skirts. The fingers of the
    sides that are named are left out: draw/holds.py draws them. With a pocket, what lies in it is left out."""
    if pocket:
        hidden = in_pocket(g, [(-40, -1, 1), (60, -1, 1), (60, 90, 1), (-40, 90, 1)])
        L.open(inside=f"M0 0H{W}V{H}H0Z" + shape(hidden))
    for side, way in (("L", 1), ("R", -1)):
        palm, fingers, thumb = hand_of(g, side)
        if side in apart:
            fingers, thumb = [], None
        limb = g["arm" + side] + palm
        outer, inner = edges(limb, 44)[::way]
        *seam, (x, y) = g["armhole" + side][1:]
        shoulder = g["neck" + side][-2:]
        outer = shoulder + [q for q in outer if q[1] > shoulder[-1][1] + 20]
        inner = [(x + way, y - 4)] + [q for q in inner if q[1] > y + 14 or q[1] > y and (x - q[0]) * way > 4]
        d = shape([corner(outer[0])] + outer[1:-1] + [corner(outer[-1]), corner(inner[-1])] + inner[-2:0:-1] +
                  [corner(inner[0])] + seam[::-1])
        (x, y, r), *rest = palm
        digits = "".join(tube(f) for f in [*fingers, thumb, [(x, y, r * .7), *rest]] if f)
        if side == "R" and fingers:  # on the hip
            L.soft(strokes(moved(f, 2, 5) for f in fingers + [palm]), "#2c1232", 8, 3, .26)
        L.line(digits + strokes([outer[3:], inner]), s["line"], 1.7, OUTLINE[1])
        L.fill(d, s["base"])
        L.fill(digits, s["base"])
        L.open(inside=d)
        lit, dark = (outer, inner)[::way]
        L.soft(spline(dark[2:-4] if way > 0 else dark[3:-4]), s["shade"], 17, 4.6, .85)
        L.soft(spline(lit[2:-3]), s["shade"], 4, 2, .45)
        L.soft(spline([(x - r * .3, y - r * .2) for x, y, r in limb[2:-1]]), s["light"], 8, 4, .85)
        elbow(L, g["arm" + side], way, s)
        L.close()
        L.line(spline(outer[:5]), s["line"], *OUTLINE)
        if fingers:
            hand(L, fingers, thumb, way, s)
    if pocket:
        L.close()


def elbow(L, arm, way, s):
    """The crease inside the joint."""
    x, y, r = arm[5]
    L.soft(taper([(x + way * r * 1.4, y - 2), (x + way * r * .6, y), (x, y + 2)], 3), s["deep"], 0, 1.6, .3)


def hand(L, fingers, thumb, way, s):
    """Light, partings and nails of fingers that are already filled."""
    nail = mix(s["light"], s.get("blush", s["base"]), .4)
    digits = [sample(f, 12) for f in [*fingers, thumb] if f]
    rims = [sides(f)[::way] for f in digits]
    L.soft("".join(taper(between(a, b, .82)[2:], 3) for a, b in rims), s["shade"], 0, .9, .8)
    L.soft("".join(taper(between(a, b, .35)[:10], 2.6) for a, b in rims), s["light"], 0, .9, .8)
    L.fill("".join(taper(a[2:], 1.1) for a, _ in rims[1:4]), s["line"], .75)
    L.fill("".join(tube([(*f[-2][:2], f[-1][2] * .5), (*f[-1][:2], f[-1][2] * .6)]) for f in digits), nail)
