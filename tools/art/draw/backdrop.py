"""What backgrounds share: sheets of colour, haze, planks, lights and greenery."""
import math
import random

from kit.curves import lerp, num, place, shape, spline
from kit.layer import H, W


def sheet(L, fill, top=0):
    L.fill(f"M0 {top}H{W}V{H}H0Z", fill)


def floor_shadow(L, tone):
    L.soft(shape([(225, 1352), (400, 1338), (600, 1354), (400, 1378)]), tone, 0, 13, .45)


def haze(L, d, tone, blur):
    """A blurred shape over a lower sharp copy: blur alone fades out at the edges of the picture."""
    L.open(f"translate(0 {blur * 2})")
    L.fill(d, tone)
    L.close()
    L.soft(d, tone, 0, blur)


def bush(rnd, x, y, r):
    """The uneven round outline of a bush or treetop."""
    return shape([(x + r * math.cos(i * math.pi / 4) * rnd.uniform(.8, 1.15),
                   y + r * math.sin(i * math.pi / 4) * rnd.uniform(.7, 1)) for i in range(8)])


def dabs(L, spots, tones, size):
    """Soft round touches of colour: blossoms, leaves, flowers in the distance."""
    for i, tone in enumerate(tones):
        L.soft("".join(f"M{num(x)} {num(y)}h.1" for x, y in spots[i::len(tones)]), tone, size, size / 8)


def specks(L, rnd, n, box, r, tone, op):
    """Stars or snowflakes anywhere in a box (left, top, right, bottom)."""
    x0, y0, x1, y1 = box
    for _ in range(n):
        L.dot(rnd.uniform(x0, x1), rnd.uniform(y0, y1), r, tone, op)


def glow(L, spots, tone, size, op=.8):
    """Soft light around lamps and candles."""
    L.soft("".join(f"M{num(x)} {num(y)}h.1" for x, y in spots), tone, size, size / 3, op)


def light_string(L, a, b, sag, n, tone="#ffe9b8"):
    """Small bulbs on a cable between two points."""
    line = [(lerp(a[0], b[0], i / n), lerp(a[1], b[1], i / n) + sag * math.sin(math.pi * i / n))
            for i in range(n + 1)]
    L.line(spline(line), "#3f2f42", 2.2, .7)
    bulbs = [(x, y + 9) for x, y in line[1:-1]]
    glow(L, bulbs, tone, 34, .55)
    for x, y in bulbs:
        L.fill(shape([(x - 2, y - 8, 1), (x + 2, y - 8, 1), (x + 5, y + 1), (x, y + 7), (x - 5, y + 1)]),
               "#fff8e0")


def floor_boards(L, top, light, dark, seam, n=11):
    """Boards or flags that run to a point behind the figure."""
    sheet(L, L.lin(0, top, 0, H, (0, dark), (1, light)), top)
    L.line(
        "".join(f"M{num(400 + (i - n / 2) * 760 / n)} {top}L{num(400 + (i - n / 2) * 2300 / n)} {H}"
                for i in range(n + 1)), seam, 2, .45)


def petals_on_ground(L, tone, top=1130, n=46, seed=7):
    rnd = random.Random(seed)
    L.fill(
        "".join(
            shape(
                place([(0, -5), (4, 0), (0, 5), (-4, 0)], rnd.uniform(110, 690), rnd.uniform(top, 1410),
                      rnd.uniform(0, 180), rnd.uniform(.7, 1.6))) for _ in range(n)), tone, .85)


def potted_tree(L, x, y, size, leaf, blossom, pot="#b98a72"):
    """A clipped round tree in a pot; y is its foot."""
    rnd = random.Random(round(x))
    L.fill(
        f"M{num(x - 5 * size)} {num(y - 60 * size)}h{num(10 * size)}v{num(-110 * size)}h{num(-10 * size)}Z",
        "#6d4a3a")
    crown = [(x + rnd.uniform(-44, 44) * size, y + (-200 + rnd.uniform(-46, 40)) * size) for _ in range(16)]
    L.soft("".join(bush(rnd, px + 4, py + 8, 34 * size) for px, py in crown), leaf[0], 0, 2)
    L.soft("".join(bush(rnd, px - 4, py - 6, 24 * size) for px, py in crown), leaf[1], 0, 4, .8)
    dabs(L, [(px + rnd.uniform(-26, 26) * size, py + rnd.uniform(-26, 26) * size) for px, py in crown * 2],
         blossom, 9 * size)
    d = shape(place([(-34, -66, 1), (34, -66, 1), (26, 0, 1), (-26, 0, 1)], x, y, 0, size))
    L.fill(d, L.lin(x - 34 * size, 0, x + 34 * size, 0, (0, "#f3e3d6"), (.4, pot), (1, "#6a4650")))
    L.line(f"M{num(x - 36 * size)} {num(y - 66 * size)}h{num(72 * size)}", "#f3e3d6", 8 * size)
