"""Shoes: an upper on a heel or sole, with straps, laces and trims."""
import random

from draw.feet import STANDING, feet, on_standing
from draw.flowers import leaves, rose
from draw.sitter import SKIN
from draw.trims import bow, gem, pearl
from kit.bodies import on_foot
from kit.colour import cloth
from kit.curves import corner, lerp, moved, place, sample, shape, spline, strokes, taper, x_at
from kit.layer import H, W, paint
from kit.maker import maker

# All in foot units (kit/bodies.py). A shoe is a toe, an underside and an opening, joined in this order.

TOES = {  # from the far side over the tip
    "pointed": [(-51, 84), (-64, 102, 1), (-42, 103)],
    "round": [(-50, 80), (-57.5, 90), (-55, 99.5), (-42, 103)],
    "open": [(-44, 80, 1), (-33, 88), (-29, 100, 1)],
}
# From the ball to the back of the heel: arched over a high heel, a little raised in a boot, or flat on the ground, which is
# seen a little from above. In flat shoes the feet stand (draw/feet.py), in all others they are raised.
ARCHED = [(-17, 98), (-6, 85), (4, 68), (16, 58), (23, 40)]
RAISED = [(-16, 101), (-3, 94), (10, 84), (20, 73), (23, 57)]
FLAT = [(-18, 101), (-5, 96), (6, 93), (15.5, 89.5), (21, 79), (19.5, 66)]
# How high the shadow reaches behind the heel, the underside, and how much the sole is thicker there.
GROUNDS = {"heel": (96, ARCHED, 0), "boot": (72, RAISED, 0), "espadrille": (72, RAISED, 11),
           "flat": (84, FLAT, 2)}
UPPERS = {  # the toe, and the opening from the back of the heel to the instep
    "pump": ("pointed", [(18, 23, 1), (10, 42), (-3, 62), (-17, 77), (-30, 79), (-38, 71, 1)]),
    "slipper": ("round", [(21, 41, 1), (10, 55), (-4, 69), (-19, 79), (-32, 81), (-40, 74, 1)]),
    "peep": ("open", [(18, 23, 1), (10, 42), (-2, 60), (-14, 71), (-25, 71), (-33, 63, 1)]),
    "pointed": ("pointed", [(18, 15, 1), (8, 27), (-5, 26), (-17, 16, 1), (-23, 38), (-35, 63)]),
    "closed": ("round", ()),
}
FLAT_UPPERS = {
    "slipper": ("round", [(18.5, 59, 1), (10, 69), (-3, 76), (-16, 81), (-30, 80), (-40, 75.5, 1)]),
    "closed": ("round", [(17.5, 54, 1), (9, 61), (-2, 61), (-10, 54), (-17, 46.5, 1), (-21, 54), (-30, 65), (-42, 76.5)]),
    "trainer": ("round", [(15.5, 42), (10, 49), (2, 52), (-7, 48), (-15, 38, 1), (-18.5, 48), (-29, 63.5), (-42, 76.5)]),
    "loafer": ("round", [(18.5, 57, 1), (8, 67), (-5, 72, 1), (-13, 64), (-23, 57.5, 1), (-31, 66), (-42, 76.5)]),
}
MULE = TOES["open"] + [(-17, 98), (-6, 84, 1), (-17, 67), (-31, 60, 1)]
STRAPS = {
    "toe": [((-39, 75), (-27, 81), (-20, 96)), ((-34, 67), (-19, 75), (-11, 88))],
    "ankle": [((-13.5, 10), (0, 16), (14, 11))],
    "sides": [((12, 14), (13, 36), (9, 59)), ((-12, 13), (-2, 38), (7, 60))],
    "mary": [((-23, 45), (-10, 50), (0, 62))],
    "tbar": [((-14, 16), (0, 22), (16, 19)), ((-8, 21), (-15, 48), (-29, 78))],
}
THONG = (4, 90), (-22, 80)
STANDING_STRAPS = {
    "toe": [((-39, 76), (-27, 82), (-18, 97)), ((-32, 69), (-18, 75), (-7, 93))],
    "ankle": [((-13, 27), (0, 33), (13, 28))],
    "sides": [((12, 30), (13, 52), (6, 90)), ((-12, 29), (2, 52), (6, 90))],
    "mary": [((-19, 53), (-5, 59), (8, 89))],
    "cross": [((-22, 58), (-13, 72), (-8, 94)), ((-31, 68), (-10, 67), (8, 89))],
    "many": [((-13, 26), (0, 32), (13, 27)), ((-14.5, 40), (0, 47), (14.5, 45)), ((-20, 54), (-3, 62), (18.5, 66)),
             ((-29, 66), (-12, 72), (2, 91)), ((-39, 76), (-26, 82), (-17, 97)), ((-3, 31), (-9, 56), (-31, 81))],
    "thong": [((-31, 70), (-40, 88)), (*THONG, (-40, 88))],
}
HEELS = {
    "stiletto": [(4, 64, 1), (23, 42, 1), (21, 60), (17.4, 76), (16.4, 97, 1), (13, 97, 1), (11.6, 76)],
    "block": [(2, 68, 1), (23, 42, 1), (23, 66), (22, 92, 1), (13, 97, 1), (6, 94, 1)],
    "cowboy": [(0, 72, 1), (23, 46, 1), (22, 68), (18, 88, 1), (10, 93, 1), (2, 91, 1)],
}
SEAMS = [(18, 62), (12, 72), (12, 89)], [(-11, 71), (-20, 83), (-17, 99)]  # of heel cap and quarter
RAISED_INSTEP, FLAT_INSTEP = [(-3, -60), (-4, 0), (-10, 28), (-20, 50), (-30, 70)], [(-9, 46), (-17, 59), (-32, 76)]
VAMP = -36, 84  # where a trim sits


def upper_part(L, d, at, c, finish):
    """One piece of leather or cloth with its light."""
    L.fill(d, c["base"])
    L.open(inside=d)
    L.soft(spline(at((24, 20), (20, 58), (2, 80), (-16, 100), (-56, 104))), c["deep"], 11, 3.4, .55)
    L.soft(taper(at((-36, 78), (-44, 87), (-54, 96)), 6) + taper(at((17, 32), (15, 44), (8, 55)), 4),
           c["shine"], 0,
           1.4, .9)
    if finish == "glitter":
        rnd = random.Random(5)
        for _ in range(330):
            x, y = at((rnd.uniform(-64, 24), rnd.uniform(20, 104)))[0]
            L.dot(x, y, rnd.uniform(.4, 1.1), rnd.choice((c["shine"], "#ffffff", c["deep"])), .9)
    if finish == "lace":
        for i in range(60):
            x, y = at((-60 + i % 12 * 8, 14 + i // 12 * 18 + i % 2 * 8))[0]
            for k in range(5):
                L.line(shape(place([(0, 0), (1.6, 3), (0, 6), (-1.6, 3)], x, y, k * 72 + i * 20)),
                       c["thread"], .8, .9)
    if finish == "patent":
        L.fill(taper(at((-36, 83), (-44, 88), (-51, 95)), 2.6), "#ffffff", .9)
    L.close()
    L.line(d, c["line"], .9, .8)


def strap(L, line, c, w=4):
    L.line(spline(line), c["line"], w + 1)
    L.line(spline(line), c["base"], w)
    L.line(spline([(x - .6, y - .9) for x, y in line]), c["shine"], 1.1, .8)


def shaft(L, g, side, way, at, c, top, ease, foot, slouch=0):
    """A boot from its upper edge down to the toes: close at the ankle, where it folds, and open for the calf."""
    ys = [y for y in (860, 935, 985, 1045, 1115, 1160, 1196, 1216, 1238) if y > top + 12]
    tall = max(1, 1216 - top)

    def room(y):
        return ease * (.6 + .9 * min(1, max(0, 1216 - y) / tall))

    out, inn = ([(x_at(g[k + side], y) + w * way * room(y), y) for y in (top, *ys)]
                for k, w in (("out", -1), ("in", 1)))
    (x0, _), (x1, _) = out[0], inn[0]
    rim = [(x0, top, 1), (lerp(x0, x1, .2), top + 5), (lerp(x0, x1, .5), top + 7.5), (lerp(x0, x1, .8), top + 5),
           (x1, top, 1)]
    for (x, _), k in (out[0], "out"), (inn[0], "in"):  # the lining behind the calf
        leg = x_at(g[k + side], top - 4)
        L.fill(shape([(x, top, 1), (leg, top - 5, 1), (leg, top + 7, 1)]), c["deep"])
    L.soft(spline([(x, y - 4) for x, y, *_ in rim[1:-1]]), "#5a2038", 5, 2.2, .3)
    d = shape([corner(out[0])] + out[1:] + at((-19, 30), (-27, 50), (-36, 66), *foot, (19, 18)) + inn[:0:-1] + rim[:0:-1])
    L.fill(d, c["base"])
    L.open(inside=d)

    def across(y, u):
        return lerp(x_at(out, y), x_at(inn, y), u), y

    dark, lit = ((inn, .24), (out, .3)) if way > 0 else ((out, .9), (inn, .72))
    L.soft(spline(dark[0]) + spline(at((21, 30), (14, 60), (0, 84), (-16, 100), (-56, 104))), c["deep"], 13, 5, .6)
    L.soft(spline(lit[0]), c["shade"], 5, 2.4, .6)
    L.soft(taper([across(y, .3 if way > 0 else .34) for y in (top + 8, lerp(top, 1216, .5), 1200)], 9, .4), c["shine"], 0,
           2.6, .8)
    L.soft(taper(at((-10, 30), (-22, 54), (-36, 76)), 9, .6), c["shine"], 0, 2.4, .75)
    L.soft(taper(at((-40, 84), (-47, 89), (-51, 96)), 5), c["shine"], 0, 1.6, .8)
    folds = [((-13, -10), (0, -2), (9, -6)), ((16, 6), (4, 14), (-9, 9)), ((-19, 24), (-8, 28), (4, 22)),
             ((17, 28), (8, 36), (-4, 37))]
    folds += [((-15, -26 - 17 * k), (2, -17 - 17 * k), (13, -23 - 17 * k)) for k in range(slouch)]
    L.soft("".join(taper(at(*fold), 4.6, .35) for fold in folds), c["deep"], 0, 1.5, .65)
    L.soft("".join(taper(moved(at(*fold), 0, 3.6), 3.4, .35) for fold in folds), c["shine"], 0, 1.3, .6)
    L.close()
    L.line(d, c["line"], 1, .8)
    L.line(spline([(x, y + 4, *rest) for x, y, *rest in rim]), c["line"], .8, .6)
    L.line(spline([(x, y + 1.8, *rest) for x, y, *rest in rim]), c["shine"], 1.2, .7)
    return out, inn


def gusset(L, at, c):
    """The elastic at the ankle of a pull-on boot, and the loop at its back."""
    d = shape(at((2, -28, 1), (13, -27, 1), (12, 2), (9, 28), (5, 30), (1, 2)))
    L.fill(d, c["light"], .5)
    L.line("".join(spline(at((x, -26), (x + .4, 2), (x * .7 + 2, 27))) for x in (4, 6.5, 9, 11.5)), c["deep"], 1, .7)
    L.line(d, c["line"], .8, .7)


def low_heel(L, at, c):
    """Under a flat boot."""
    d = shape(at((4, 84, 1), (22, 68, 1), (22, 91, 1), (8, 95.5, 1)))
    L.fill(d, c["deep"])
    L.line(d, c["line"], .8, .8)


def cowboy_stitches(L, out, inn, c):
    """Curled seams on the shaft."""
    mid = [(lerp(a[0], b[0], .5), a[1]) for a, b in zip(out, inn)]
    (x, y), tone = mid[0], c["thread"]
    for dx, dy, r in ((0, 26, 12), (0, 50, 16), (0, 78, 11)):
        for way in (-1, 1):
            L.line(
                spline(place([(0, 1), (.5, .2), (.9, -.5), (.3, -.8), (.1, -.2)], x + dx, y + dy, 0, r, way)),
                tone, 1.4, .9)


def wing(L, x, y, c, way, size=1):
    for k, turn in ((1, -30), (.8, -62), (.6, 4)):
        d = shape(
            place([(0, 0, 1), (9, -9), (26, -12), (32, -4, 1), (20, 5)], x, y, turn * way, k * size, way))
        L.fill(d, c["light"])
        L.line(d, c["line"], .9, .8)


def string_of_pearls(L, line):
    for x, y in sample(line, 8):
        pearl(L, x, y, 2.4)


def trim_shoe(L, kind, at, way, c):
    """What sits on the front of a shoe."""
    x, y = at(VAMP)[0]
    if kind == "bow":
        bow(L, x, y, 9, c, 1.2)
    if kind == "bigbow":
        bow(L, x, y - 4, 13, c, 1.3)
    if kind == "gem":
        gem(L, x, y, 5, c["light"])
    if kind == "buckle":
        for i in range(12):
            px, py = place([(0, 7)], x, y, i * 30)[0]
            gem(L, px, py, 2.3)
        gem(L, x, y, 3.4, c["light"])
    if kind == "pearls":
        string_of_pearls(L, at((-33, 64), (-22, 73), (-6, 67)))
    if kind == "flower":
        leaves(L, [(x, y, a, 12) for a in (40, 160, 280)])
        L.use(rose(L, c["base"]), x, y, .48)
    if kind == "pom":
        rnd = random.Random(2)
        for tone in ("shade", "base", "light", "shine"):
            L.line(
                strokes([(x, y - 4), (x + rnd.uniform(-13, 13), y - 4 + rnd.uniform(-12, 10))]
                        for _ in range(34)), c[tone], 1.8, .9)
    if kind == "wings":
        wing(L, *at((-12, 27))[0], c, -way)
    if kind == "butterfly":
        for k in (-1, 1):
            wing(L, x, y - 2, c, k, .5)
    if kind == "bar":
        for tone, width in ("#8a6a32", 5), ("#f0d08a", 3):
            L.line(spline(at((-33, 70), (-24, 71), (-13, 77))), tone, width)


def sole_of(L, at, c, underside, thick, heel=0):
    """The sole along the underside of a shoe, `thick` units deep, and `heel` more at the back: the foot is a little
    raised."""
    edge = [p[:2] for p in underside]

    def below(share):
        return [(x, y + share * (thick + heel * min(1, max(0, (x + 24) / 42))**1.3)) for x, y in edge]

    *foot, back = below(1)
    d = shape(at(corner(edge[0]), *edge[1:-1], corner(edge[-1]), corner(back), *foot[::-1]))
    L.fill(d, c["base"])
    L.line(spline(at(*below(.8))), c["shade"], thick * .3, .8)
    L.line(d, c["line"], .8, .8)


def heel_of(L, at, c, kind):
    d = shape(at(*HEELS[kind]))
    (x0, _), (x1, _) = at((6, 70), (23, 70))
    L.fill(d, L.lin(x0, 0, x1, 0, (0, c["deep"]), (.55, c["base"]), (1, c["shade"])))
    L.line(d, c["line"], .8, .8)


def ankle_ribbons(L, g, side, c):
    """Crossed around the ankle and tied in front."""
    ys = (1262, 1236, 1208, 1180, 1152)
    ends = [[(x_at(g[k + side], y), y) for y in ys] for k in ("out", "in")]
    for i in range(4):
        for p, q in ((ends[0][i], ends[1][i + 1]), (ends[1][i], ends[0][i + 1])):
            strap(L, [p, (lerp(p[0], q[0], .5), lerp(p[1], q[1], .5) + 3), q], c, 2.8)
    bow(L, lerp(ends[0][4][0], ends[1][4][0], .5), ys[4], 10, c, 2)


def fur_cuff(L, left, right, c):
    """Thick and soft, a little wider than the boot."""
    (x0, y), (x1, _), rnd = left, right, random.Random(4)
    x0, x1 = min(x0, x1) - 3, max(x0, x1) + 3
    band = shape([(x0, y - 8), (lerp(x0, x1, .5), y - 4), (x1, y - 8), (x1 + 3, y + 6), (x1 - 1, y + 17),
                  (lerp(x0, x1, .5), y + 22), (x0 + 1, y + 17), (x0 - 3, y + 6)])
    L.soft(spline([(x0 + 3, y + 23), (lerp(x0, x1, .5), y + 27), (x1 - 3, y + 23)]), "#2c1232", 6, 3, .35)
    L.fill(band, c["base"])
    for tone, low, high in (("shade", 6, 20), ("base", -6, 18), ("light", -8, 12), ("shine", -9, 6)):
        roots = [(rnd.uniform(x0, x1), y + rnd.uniform(low, high)) for _ in range(60)]
        L.line(strokes([(x, v), (x + rnd.uniform(-3, 3), v + 3), (x + rnd.uniform(-5, 5), v + rnd.uniform(5, 9))]
                       for x, v in roots), c[tone], 2, .9)


def lacing(L, at, colour, top, instep):
    """Crossed laces from `top` down the instep."""
    rows = [(x_at(instep, y), y) for y in range(top, instep[-1][1] + 4, 7)]
    L.line(strokes(at((x - 5 * k, y - 1.5 * k), (nx + 5 * k, ny + 1.5 * k))
                   for (x, y), (nx, ny) in zip(rows, rows[1:]) for k in (-1, 1)), colour, 1.5, .95)


def kind_of(upper, heel, boot):
    return "heel" if heel else "boot" if boot else "espadrille" if upper == "peep" else "flat"


def draw_shoes(L, g, c, upper="closed", heel=None, straps=(), trim=None, accent=None, boot=0, ease=3,
               sole=None,
               finish=None, laces=False, cap=False, wheels=False, ribbons=False, stitched=False, slouch=0):
    """A pair of shoes. boot: height of its upper edge; sole: colour of a thick sole;
    cap: a toe in the accent colour."""
    a, bare = cloth(accent) if accent else c, upper in ("sandal", "mule")
    mans = g["top"] == "bare"
    kind = kind_of(upper, heel, boot)
    toe, opening = (FLAT_UPPERS if kind == "flat" else UPPERS).get(upper, ("open", ()))
    (behind, underside, lift), thick = GROUNDS[kind], 7 if sole else 4 if mans else 2.6
    tip = [(-55, 94), (-42, 101)] if toe == "open" else TOES[toe][1:]
    for side, way in (("R", -1), ("L", 1)):

        def at(*pts):
            return (on_standing if kind == "flat" else on_foot)(g, side, pts)

        L.soft(shape(at(*moved([(-62, 101), (-20, 106), (28, behind), (0, 84)], 0, thick))), "#2c1232", 0, 3.4,
               .38)
        if heel:
            heel_of(L, at, cloth(sole) if sole else c, heel)
        for x, y in ((-36, 110), (10, 102)) if wheels else ():
            L.line(spline(at((x, y - 16), (x, y))), "#8f8a9c", 9)
            for r, tone in ((9, "line"), (8, "base"), (3, "shine")):
                L.dot(*at((x, y + 2))[0], r, a[tone])
        if kind == "boot" and not wheels:
            low_heel(L, at, cloth(sole) if sole else c)
        tread = cloth(sole) if sole else c if bare else cloth(c["deep"])
        sole_of(L, at, tread, tip + underside[:-1], thick, lift)
        if boot:
            edges = shaft(L, g, side, way, at, c, boot, ease, TOES[toe] + underside, slouch)
            if stitched:
                cowboy_stitches(L, *edges, a)
            if trim == "gusset":
                gusset(L, at, a)
            if trim == "cuff":
                fur_cuff(L, edges[0][0], edges[1][0], a)
        elif upper != "sandal":
            upper_part(L, shape(at(*(MULE if bare else TOES[toe] + underside + opening))), at, c, finish)
        if upper in ("closed", "loafer", "trainer") and not boot:
            L.line(strokes(at(*seam) for seam in SEAMS), c["deep"], .8, .55)
        if upper == "trainer":  # a padded collar, stripes on the side, and a sole that is thickest at the heel
            collar = spline(at((15, 44), (10, 50.5), (2, 53.5), (-6.5, 50)))
            L.line(collar, a["line"], 4)
            L.line(collar, a["base"], 3)
            L.fill("".join(taper(at((-14 + k, 94 - k * .6), (-6 + k, 82 - k * .4), (-4 + k, 67 - k * .2)), 3.2, .45)
                           for k in (2, 11)), a["base"])
        if cap:
            upper_part(L, shape(at((-42, 72, 1), *TOES[toe], (-23, 100, 1), (-28, 83))), at, a, None)
        for name in straps if isinstance(straps, tuple) else (straps, ):
            for line in STRAPS[name]:
                strap(L, at(*line), a, 2.6 if name in ("many", "sides") else 3.2)
        if ribbons and kind == "flat":  # they come from the heel
            for line in ((17.5, 60), (4, 43), (-13, 17)), ((-19.5, 53), (-4, 40), (13, 17)):
                strap(L, at(*line), a, 2.8)
        if ribbons:
            ankle_ribbons(L, g, side, a)
        if laces:
            rows = (max(-60, boot - 1240), RAISED_INSTEP) if boot else (46 if upper == "trainer" else 52, FLAT_INSTEP)
            lacing(L, at, a["base"] if accent else c["deep"], *rows)
        if trim:
            trim_shoe(L, trim, at, way, a)


def footbed(L, g, side, c, thick):
    """What shows of a flat sole around a standing foot, and its shadow on the ground."""
    foot = on_standing(g, side, STANDING)
    rim = foot[4:13]
    L.open(inside=f"M0 0H{W}V{H}H0Z" + shape(foot))
    L.soft(shape(on_standing(g, side, [(-60, 100), (-20, 108), (28, 94), (0, 80)])), "#2c1232", 0, 3.4, .42)
    for lower, width, tone in (thick, 6.6, "line"), (thick, 5, "shade"), (thick * .5, 5, "base"), (0, 5, "light"):
        L.line(spline(moved(rim, 0, lower)), c[tone], width)
    L.close()


def draw_sandals(L, g, c, straps=(), trim=None, accent=None):
    """Open shoes without a heel, in which the feet stand."""
    a = cloth(accent) if accent else c
    for side, way in (("R", -1), ("L", 1)):

        def at(*pts):
            return on_standing(g, side, pts)

        footbed(L, g, side, c, 4 if g["top"] == "bare" else 2.8)
        for name in straps if isinstance(straps, tuple) else (straps, ):
            for line in STANDING_STRAPS[name]:
                strap(L, at(*line), a, 2.6 if name in ("many", "sides") else 3.2)
        if trim == "pearls":
            string_of_pearls(L, at(*THONG, (-34, 83)))
        elif trim:
            trim_shoe(L, trim, at, way, a)


@maker("shoes", fitted=False)
def make_shoes(g, color, upper="closed", heel=None, boot=0, **cut):
    if upper == "sandal" and not heel:
        over = paint((lambda L: draw_sandals(L, g, cloth(color), **cut), ))
    else:
        over = paint((lambda L: draw_shoes(L, g, cloth(color), upper, heel, boot=boot, **cut), ))
    hold = "open" if kind_of(upper, heel, boot) == "flat" else "raised"
    return {"beneath": feet(g, SKIN, hold), "over": over, "holds": ("feet", hold)}
