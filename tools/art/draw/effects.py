"""What floats in the air: petals, bubbles, confetti, stars and butterflies."""
import math
import random

from kit.colour import mix
from kit.curves import num, place, shape, spline
from kit.layer import W, WIDE, Layer
from kit.maker import maker


def places(seed, n, clear=150):
    """Loose spots all over the screen that leave the face free: so many on the figure's own canvas."""
    rnd, out = random.Random(seed), []
    left, top, width, height = WIDE
    while len(out) < n * width / W:
        x, y = left + rnd.uniform(40, width - 40), top + rnd.uniform(40, height - 40)
        if math.hypot(x - 403, (y - 180) * .8) > clear:
            out.append((x, y, rnd.uniform(0, 360), rnd.uniform(.5, 1.35)))
    return out


def petals(L, c):
    for i, (x, y, turn, k) in enumerate(places(3, 90)):
        tone = (c, mix(c, "#ffffff", .5), mix(c, "#7a2f5f", .15))[i % 3]
        d = shape(place([(0, -13, 1), (10, -4), (7, 10), (0, 13, 1), (-8, 8), (-9, -4)], x, y, turn, k))
        L.fill(d, tone, .95)
        L.line(spline(place([(0, -9), (2, 0), (0, 9)], x, y, turn, k)), mix(tone, "#6a2a50", .35), .9, .5)


def bubbles(L, c):
    for x, y, turn, k in places(5, 46):
        r = 9 + 21 * k**2
        L.dot(
            x, y, r,
            L.rad(round(x - r * .3), round(y - r * .3), round(r * 1.4), (0, c, .1), (.7, c, .4),
                  (.95, "#ffffff", .6)))
        L.line(
            f"M{num(x - r)} {num(y)}a{num(r)} {num(r)} 0 1 0 {num(2 * r)} 0"
            f"a{num(r)} {num(r)} 0 1 0 {num(-2 * r)} 0", mix(c, "#ffffff", .2), 1.5, .95)
        L.soft(
            f"M{num(x - r * .55)} {num(y - r * .35)}q{num(r * .2)} {num(-r * .3)} "
            f"{num(r * .5)} {num(-r * .3)}", "#ffffff", r * .16, 1, .95)


def confetti(L, c):
    tones = (c, "#f3d58a", "#8fb0a8", "#c3a4c4", "#fbeee6", "#e2725f")
    for i, (x, y, turn, k) in enumerate(places(7, 150, 120)):
        tone = tones[i % 6]
        if i % 5 == 0:
            L.line(spline(place([(-16, 4), (-8, -6), (0, 4), (8, -6), (16, 4)], x, y, turn, k)), tone, 4 * k)
        elif i % 2:
            L.fill(shape(place([(-6, -9, 1), (6, -9, 1), (6, 9, 1), (-6, 9, 1)], x, y, turn, k * .8)), tone)
        else:
            L.dot(x, y, 5.4 * k, tone)


def stars(L, c):
    ray = [(r * math.sin(a), -r * math.cos(a), 1) for i in range(8)
           for r, a in [((1, .13)[i % 2], math.pi * i / 4)]]
    spots = places(9, 80, 130)
    L.soft("".join(f"M{num(x)} {num(y)}h.1" for x, y, _, _ in spots), c, 26, 8, .5)
    L.fill(
        "".join(
            shape(place(ray, x, y, 0, 7 + 22 * k * (i % 4 == 0) + 8 * k))
            for i, (x, y, _, k) in enumerate(spots)), "#fffdf2")


def butterflies(L, c):
    for i, (x, y, turn, k) in enumerate(places(13, 17, 170)):
        tone = (c, "#ee9fc2", mix(c, "#ffffff", .45))[i % 3]
        for way in (-1, 1):
            for wing in ([(0, -2, 1), (9, -24), (34, -32), (38, -12), (16, 2)], [(0, 2, 1), (18, 6), (28, 22),
                                                                                 (14, 32), (4, 14)]):
                d = shape(place(wing, x, y, turn % 70 - 35, k, way if way < 0 else .72))
                L.fill(
                    d,
                    L.rad(round(x), round(y), 40, (0, mix(tone, "#ffffff", .5)), (.6, tone),
                          (1, mix(tone, "#2a1246", .5))))
                L.line(d, mix(tone, "#2a1246", .6), 1, .8)
        L.line(spline(place([(0, -10), (0, 14)], x, y, turn % 70 - 35, k)), "#3a2438", 3.4 * k)


def hearts(L, c):
    for i, (x, y, turn, k) in enumerate(places(15, 44, 150)):
        r = 10 + 15 * k
        d = shape(
            place([(0, -.35, 1), (.35, -.8), (.85, -.6), (.85, 0), (0, .95, 1), (-.85, 0), (-.85, -.6),
                   (-.35, -.8)], x, y, turn % 50 - 25, r))
        tone = (c, mix(c, "#ffffff", .45))[i % 2]
        L.fill(
            d,
            L.rad(round(x - r * .3), round(y - r * .4), round(r * 1.7), (0, mix(tone, "#ffffff", .7)),
                  (.5, tone), (1, mix(tone, "#6a1a40", .3))), .92)


EFFECTS = {
    "petals": petals,
    "bubbles": bubbles,
    "confetti": confetti,
    "stars": stars,
    "butterflies": butterflies,
    "hearts": hearts
}


@maker("effect", fitted=False)
def make_effect(_, kind, color):
    L = Layer(frame=WIDE)
    EFFECTS[kind](L, color)
    crowded = Layer()  # the shower leaves the figure free; its card shows both sides of it at once
    for shift in (0, -480, -250):
        crowded.open(f"translate({shift} {shift // 3})")
        EFFECTS[kind](crowded, color)
        crowded.close()
    return {"over": L, "alone": crowded}
