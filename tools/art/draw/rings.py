"""Rings: large on a jeweller's hand, small on the figure."""
import math

from draw.backdrop import FRAME, LEFT, RIGHT, H, sheet
from draw.trims import gem, pearl
from draw.wrists import rings
from kit.colour import GOLD, PALE_SKIN, mix
from kit.curves import between, lerp, moved, place, sample, shape, sides, spline, strokes, taper, tube
from kit.layer import Layer, paint
from kit.maker import maker

HAND = (352, 1300, 178, 9.6)  # the wrist of the large hand, its turn and size
OPEN_HAND = dict(
    palm=[(3, -40, 12), (1.6, -16, 9.6), (.2, 0, 9.4), (-.2, 14, 11.6), (-.4, 26, 12.6), (-.2, 34, 11.6)],
    fingers=[[(-10.2, 36, 4), (-15.2, 54, 3.3), (-17.6, 63, 2.75), (-19.4, 70.5, 2.05)],
             [(-4.5, 41, 4.3), (-7.8, 63, 3.7), (-9, 76, 3), (-9.6, 86, 2.2)],
             [(2.6, 42, 4.4), (2, 67, 3.8), (1.3, 82, 3.1), (.7, 92.5, 2.25)],
             [(8.8, 38, 4.4), (12, 62, 3.7), (12.9, 75.5, 3), (13.1, 85, 2.2)]],
    thumb=[(2.5, 2, 6.2), (11.5, 19, 6), (17.6, 32, 4.3), (21.4, 42, 3.5), (24, 50, 2.5)])
FINGER, SEAT = 1, .72  # the finger that wears the ring, and where on it


def seat():
    """Middle, half width and turn of the place for a ring."""
    a, b, *_ = place(OPEN_HAND["fingers"][FINGER], *HAND)
    x, y, r = (lerp(a[i], b[i], SEAT) for i in range(3))
    return x, y, r, math.degrees(math.atan2(b[1] - a[1], b[0] - a[0])) + 90


def display_hand(L):
    """A slender hand of porcelain: it suits every skin tone."""
    s, kind = PALE_SKIN, OPEN_HAND
    fingers = [place(f, *HAND) for f in kind["fingers"]]
    thumb, palm = place(kind["thumb"], *HAND), place(kind["palm"], *HAND)
    rooted = [place([(f[0][0] * .85, f[0][1] - 14, f[0][2])] + f, *HAND) for f in kind["fingers"]]
    limbs = [sample(limb, 17) for limb in (palm, thumb, *rooted)]
    whole = "".join(map(tube, limbs))
    L.soft("".join(tube(moved(limb, 16, 22)) for limb in limbs), "#3a2030", 0, 18, .25)
    L.line(whole, s["line"], 5, .8)  # beneath the fill, so that only the outline of the whole is left
    L.fill(whole, s["base"])
    for limb, part in zip(limbs, [slice(0, 16)] + [slice(4, 17)] * 5):
        left, right = sides(limb)
        L.open(inside=tube(limb))
        L.soft(taper(left[part], 46, .6), s["shade"], 0, 11, .9)
        L.soft(taper(between(left, right, .68)[part], 30), s["light"], 0, 9, .95)
        L.close()
    L.soft("".join(taper(place([(x * .4, 12), (x * .8, 26), (x, y)], *HAND), 20, .75)
                   for (x, y, _), *_ in kind["fingers"]), s["light"], 0, 9, .8)
    for f in fingers:  # creases of the joints
        (x0, y0, r), (x1, y1, _) = f[1], f[2]
        turn = math.degrees(math.atan2(y1 - y0, x1 - x0)) + 90
        L.soft(strokes(place([(-r * .6, k), (0, k + 7), (r * .6, k)], x0, y0, turn) for k in (-6, 9)),
               s["shade"], 5, 2.4, .8)
    for f in [thumb, *fingers]:  # polished nails
        (x0, y0, _), (x1, y1, r) = f[-2], f[-1]
        turn = math.degrees(math.atan2(y1 - y0, x1 - x0)) + 90
        nail = shape(
            place([(-.62, .55), (-.66, -.5), (0, -1.18), (.66, -.5), (.62, .55), (0, .85)], x1, y1, turn, r))
        L.fill(nail, L.lin(x1 - r, y1, x1 + r, y1, (0, "#f6c9cd"), (.4, "#fbe3e3"), (1, "#dd9aa4")))
        L.line(nail, "#b9707c", 2, .7)
        L.soft(spline(place([(-.3, .2), (-.3, -.5)], x1, y1, turn, r)), "#ffffff", 7, 2, .9)


def velvet(L):
    """The jeweller's counter: folds of velvet with soft lights."""
    sheet(L, L.lin(0, 0, 0, H, (0, "#8f6a86"), (.55, "#a57f94"), (1, "#6f4a68")))
    folds = [[(x, -40), (x + 70, 420), (x - 30, 900), (x + 60, H + 40)] for x in range(LEFT - 76, RIGHT + 100, 128)]
    L.soft(strokes(folds), "#5a3858", 60, 30, .55)
    L.soft(strokes([(x + 52, y) for x, y in f] for f in folds), "#cfa9b8", 40, 24, .5)
    sheet(L, L.rad(330, 560, 560, (0, "#fff0e6", .55), (1, "#fff0e6", 0)))
    for i in range(86):
        x, y = LEFT + i * 239 % (RIGHT - LEFT), i * 157 % 1600
        L.dot(x, y, 5 + i % 5 * 5, "#fff3e6", .1 + i % 3 * .05)


@maker("jewellers_hand", fitted=False)
def make_jewellers_hand(_):
    return {"over": paint((display_hand, ))}


@maker("jewellers_counter", fitted=False)
def make_jewellers_counter(_):
    L = Layer(frame=FRAME)
    velvet(L)
    return {"over": L}


def facets(L, n, r, c, wide=1.0):
    """A cut stone with n corners around (0, 0)."""
    rim = [(r * wide * math.cos(a), r * math.sin(a), 1)
           for a in (2 * math.pi * (i + .5) / n for i in range(n))]
    table = [(x * .56, y * .56, 1) for x, y, _ in rim]
    L.fill(shape(rim), mix(c, "#2a3060", .45))
    for i in range(n):
        j = (i + 1) % n
        light = .5 - .5 * math.cos(2 * math.pi * (i + .5) / n - math.pi * 1.25)
        L.fill(shape([rim[i], rim[j], table[j], table[i]]),
               mix(mix(c, "#2a3060", .3), "#ffffff", .85 * (1 - light)))
    L.fill(shape(table),
           L.lin(-r * .5, -r * .5, r * .5, r * .5, (0, "#ffffff"), (.45, mix(c, "#ffffff", .35)), (1, c)))
    L.fill(shape([table[0], table[n // 3], table[2 * n // 3]]), "#ffffff", .3)
    L.line(shape(rim), mix(c, "#20244a", .6), 1.6, .8)


def claws(L, spots, metal):
    for x, y in spots:
        L.dot(x, y, 4.6, mix(metal, "#3a2030", .5))
        L.dot(x - .8, y - 1, 3.6, mix(metal, "#ffffff", .45))


def sparkle(L, x, y, r):
    ray = [(r * k * math.sin(a), -r * k * math.cos(a), 1) for i in range(8)
           for k, a in [(.13 if i % 2 else 1, math.pi * i / 4)]]
    L.soft(f"M{x} {y}h.1", "#ffffff", r, r / 4, .7)
    L.fill(shape(place(ray, x, y)), "#ffffff")


def solitaire(L, metal, stone):
    facets(L, 10, 44, stone)
    claws(L, [(33 * i, 33 * j) for i in (-1, 1) for j in (-1, 1)], metal)


def emerald_cut(L, metal, stone):
    for way in (-1, 1):
        L.open(f"translate({way * 50} 2)")
        facets(L, 8, 15, "#e4f0ff")
        L.close()
    corners = [(-26, -44, 1), (26, -44, 1), (38, -32, 1), (38, 32, 1), (26, 44, 1), (-26, 44, 1),
               (-38, 32, 1), (-38, -32, 1)]
    for k, tone in ((1, mix(stone, "#102a20",
                            .45)), (.8, stone), (.6, mix(stone, "#ffffff",
                                                         .35)), (.4, mix(stone, "#ffffff", .6))):
        L.fill(shape([(x * k, y * k, 1) for x, y, _ in corners]), tone)
    L.fill(shape([(-22, -28, 1), (4, -28, 1), (-18, 24, 1), (-22, 10, 1)]), "#ffffff", .35)
    claws(L, [(32 * i, 38 * j) for i in (-1, 1) for j in (-1, 1)], metal)


def halo(L, metal, stone):
    for i in range(18):
        x, y = 52 * math.cos(i * math.pi / 9), 52 * math.sin(i * math.pi / 9)
        gem(L, x, y, 8.4)
    facets(L, 12, 41, stone)


def flower(L, metal, stone):
    for i in range(6):
        L.open(f"rotate({i * 60}) translate(0 -33)")
        facets(L, 8, 19, stone, .8)
        L.close()
    L.dot(0, 0, 15, mix(metal, "#3a2030", .4))
    pearl(L, 0, 0, 13.4)


def eternity(L, metal, stone):
    for i, x in enumerate((-44, -22, 0, 22, 44)):
        L.open(f"translate({x} {9 - abs(x) * -.0 - (44 - abs(x)) * .12:.1f})")
        facets(L, 8, 12.4, (stone, "#e4f0ff")[i % 2])
        L.close()


def moonstone(L, metal, stone):
    d = "M-30 0a30 40 0 1 0 60 0a30 40 0 1 0 -60 0"
    L.line(d, mix(metal, "#3a2030", .5), 11)
    L.line(d, metal, 8)
    L.fill(d, L.rad(-9, -14, 52, (0, "#ffffff"), (.4, stone), (1, mix(stone, "#3a4a80", .4))))
    L.soft("M-14 -20q12 -9 20 4", "#ffffff", 8, 3, .9)
    for x, way in ((-46, -1), (46, 1)):
        moon = shape(
            place([(5, -15, 1), (-8, -9), (-11, 2), (-6, 11), (5, 15, 1), (-1, 7), (-2, -7)], x, 0,
                  flip=-way))
        L.fill(moon, mix(metal, "#ffffff", .3))
        L.line(moon, mix(metal, "#3a2030", .5), 1.4)


STONES = {
    "solitaire": solitaire,
    "baguette": emerald_cut,
    "halo": halo,
    "flower": flower,
    "eternity": eternity,
    "moon": moonstone
}


def close_up(L, kind, metal, stone):
    """The ring on the large hand."""
    x, y, r, turn = seat()
    L.open(f"translate({x:.1f} {y:.1f}) rotate({turn:.1f})")
    r += 3
    band = [(-r, -7), (0, 9), (r, -7)]
    L.soft(spline([(a, b + 9) for a, b in band]), "#3a2030", 20, 5, .3)
    L.line(spline(band), mix(metal, "#3a2030", .55), 21)
    L.line(spline(band), metal, 17)
    L.line(spline([(a * .96, b - 4) for a, b in band]), mix(metal, "#ffffff", .75), 4.4, .9)
    STONES[kind](L, metal, stone)
    sparkle(L, -24, -32, 24)
    sparkle(L, 34, 18, 13)
    L.close()


@maker("ring", anchor="handL")
def make_ring(g, kind, stone="#e4f0ff", metal=GOLD):
    """`worn` is the ring on the finger of the whole figure."""
    return {
        "beneath": paint((display_hand, )),
        "over": paint((close_up, kind, metal, stone)),
        "worn": paint((rings, g, "L", stone, FINGER, metal, 4.2))
    }
