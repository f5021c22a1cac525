"""Jackets, coats and cardigans for all bodies: two fronts around a middle line, with lapels and buttons."""
import random

from draw.collars import COLLARS
from draw.fabrics import laid_on, woven
from draw.pockets import has_hand, welt
from draw.sleeves import draw_sleeves
from draw.trims import belt
from kit.colour import cloth, mix
from kit.curves import (corner, dist, lerp, mid, moved, num, sample, shape, sides, spline, strokes, taper,
                        x_at)
from kit.layer import Layer, paint
from kit.maker import maker

# From the neck outwards, down to the button at y=566 and back up the inner edge; x counts from the middle.
LAPELS = {
    "notch": [(37, 288, 1), (62, 352), (74, 392, 1), (58, 396, 1), (62, 414, 1), (34, 490), (0, 566, 1),
              (22, 440), (28, 326)],
    "peak": [(37, 288, 1), (60, 344), (66, 374, 1), (84, 358, 1), (78, 404), (42, 490), (0, 566, 1),
             (22, 440), (28, 326)],
    "shawl": [(37, 288, 1), (62, 340), (68, 400), (46, 490), (0, 566, 1), (20, 440), (28, 326)],
    "wide": [(37, 286, 1), (76, 340), (98, 390, 1), (72, 402, 1), (78, 424, 1), (46, 500), (0, 566, 1),
             (22, 440), (28, 326)],
}


def middle(g, y):
    """The middle of the trunk at height y."""
    y = max(430, min(y, 700))
    return (x_at(g["outL"], y) + x_at(g["outR"], y)) / 2


def draw_fronts(L, g, c, fabric="crepe", length=740, ease=8, flare=6, button=566, gap=10, trim=None,
                round_hem=False):
    """Both fronts. button: where they meet, 0 when they hang open; gap: half the opening at the hem."""
    neck = (x_at(g["neckR"], 291) - x_at(g["neckL"], 291)) / 2 + 1
    for side, way in (("L", -1), ("R", 1)):
        (hx, hy), *hole, low = g["armhole" + side]
        ys = [y for y in (g["bust"] + 16, 462, 494, 524, 562, 600, 640, 690, 745, 850, 985, 1115)
              if y < length - 25] + [length]
        hip = x_at(g["out" + side], 690) * way
        edge = []
        for y in ys:
            x = x_at(g["out" + side], y) + way * (ease * min(1, (y - g["bust"]) / 70) + 2)
            if y > 690:
                x = max(x * way, hip + ease + flare * (y - 690) / 60) * way
            edge.append((x, y))
        if button:
            inner = [(y, k) for y, k in ((button, 0), (lerp(button, length, .5), gap * .35))
                     if y < length - 8]
        else:
            inner = [(y, k) for y, k in ((430, gap + 14), (524, gap), (690, gap + 8)) if y < length - 8]
        inner = [(middle(g, y) + way * k, y) for y, k in inner]
        hem_x = middle(g, length) + way * (gap if button else gap + 14)
        rise = 22 * (length > 820)  # a wide hem is seen from above
        foot = [(edge[-1][0], length - rise, 1), (lerp(edge[-1][0], hem_x, .5), length + 8 - rise * .3)]
        foot += [(hem_x + way * 24, length - 6), (hem_x, length - 42)] if round_hem else [(hem_x, length + 2,
                                                                                           1)]
        neck_x = middle(g, 430) + way * neck
        d = shape([(neck_x, 288, 1), (lerp(neck_x, hx, .45), lerp(286, hy, .56) - 1), (hx, hy - 3, 1)] +
                  hole + [corner(low)] +
                  edge[:-1] + foot + inner[::-1] + ([(middle(g, 430) + way * 22, 440)] if button else []))

        def at(u, t):
            y = lerp(300, length, t)
            return lerp(middle(g, y), x_at(edge, y), (u + 1) / 2), y

        L.soft(d, c["deep"], 0, 3, .25)
        L.fill(d, c["base"])
        L.open(inside=d)
        woven(L, at, c, fabric, random.Random(3), .8)
        L.soft(spline(edge), c["deep" if way > 0 else "light"], 20, 7, .7)
        if length > 820:  # long coats fall in folds
            folds = [[(lerp(middle(g, y), x_at(edge, y), k), y) for y in (start, 760, length + 90)]
                     for k, start in ((.3, 560), (.72, 640))]
            L.soft("".join(taper(fold, 20, .8) for fold in folds), c["deep"], 0, 4, .55)
            L.soft("".join(taper(moved(fold, 16, 0), 16, .8) for fold in folds), c["light"], 0, 4, .7)
        L.soft(spline([(neck_x + way * 20, 380), (neck_x + way * 15, 470)]), c["light"], 22, 9, .45)
        if button:  # which pulls at the waist
            x = middle(g, button)
            pulls = [[(x + way * 5, button + dy), (x + way * 34, button + dy * 2.4),
                      (x + way * 66, button + dy * 5 - 6)] for dy in (-6, 2, 9)]
            L.soft("".join(taper(pull, 6, .35) for pull in pulls), c["deep"], 0, 2.4, .36)
            L.soft("".join(taper(moved(pull, 0, 5), 5, .35) for pull in pulls), c["shine"], 0, 2.2, .26)
        laid_on(L, d, at, c, fabric, random.Random(3), .8)
        if trim:
            line = spline([(neck_x, 291)] + ([(middle(g, 430) + way * 22, 440)] if button else []) + inner +
                          [(hem_x, length)])
            L.line(line, trim["line"], 13, .6)
            L.line(line, trim["base"], 11)
        L.close()
        L.line(d, c["line"], 1.3, .8)


def draw_lapels(L, g, c, kind, button=566):
    mx, size = middle(g, 430), min(1.08, (g["armholeR"][0][0] - g["armholeL"][0][0]) / 190)
    for way in (-1, 1):
        pts = [(lerp(mx, middle(g, button), (y - 288) / 278) + way * x * size,
                288 + (y - 288) * (button - 288) / 278, *k) for x, y, *k in LAPELS[kind]]
        lapel = shape(pts)
        L.soft(lapel, c["deep"], 0, 4, .35)
        L.fill(lapel, L.lin(mx + way * 70 - 20, 330, mx + way * 20 + 10, 520, (0, mix(c["base"], c["light"], .55)),
                            (.5, c["base"]), (1, mix(c["base"], c["shade"], .6))))
        L.line(lapel, c["line"], 1.2, .8)


def coat_buttons(L, g, c, button, rows=1, pairs=False):
    for r in range(rows):
        y = button + 9 + r * 46
        for way in ((-1, 1) if pairs else (0,)):
            x = middle(g, y) + way * 27 + (2 if not pairs else 0)
            L.dot(x + 1, y + 1.5, 5, c["deep"], .6)
            L.dot(x, y, 4.6, c["shade"])
            L.dot(x - 1.2, y - 1.3, 1.8, c["shine"])


def pockets(L, g, c, y=652):
    for way, side in ((-1, "L"), (1, "R"))[:1 if has_hand(g) else 2]:
        x0, x1 = lerp(middle(g, y), x_at(g["out" + side], y), .42), lerp(middle(g, y),
                                                                         x_at(g["out" + side], y), .9)
        L.line(f"M{num(x0)} {y}L{num(x1)} {y - 4}", c["line"], 3, .5)


def fur_edge(L, line, c, reach=20):
    """Soft fur along a line: a plush body, and fine tufts that hang from it."""
    rnd, spine = random.Random(5), spline(line)
    L.soft(spine, c["shade"], reach * 1.5, 2.4)
    L.soft(spline(moved(line, -reach * .12, -2)), c["base"], reach * 1.15, 3)
    spots = sample([p[:2] for p in line], max(8, round(sum(map(dist, line, line[1:])) * .7)))
    for tone, r, op in (("shade", .75, .5), ("base", .72, .9), ("light", .55, .8), ("shine", .36, .7)):
        tufts = []
        for x, y in spots:
            dx, dy = (rnd.uniform(-r, r) * reach for _ in "xy")
            x, y, lean = x + dx, y + dy, dx / reach * 9 + rnd.uniform(-2, 2)
            tufts.append([(x, y - 4), (x + lean * .7, y + 1), (x + lean, y + 8)])
        L.line(strokes(tufts), c[tone], 1.3, op)


def denim_details(L, g, c):
    """Chest pockets and golden stitches."""
    for way in (-1, 1):
        x = middle(g, 430) + way * 57
        flap = shape([(x - 16, 404, 1), (x + 16, 404, 1), (x + 16, 418, 1), (x, 427, 1), (x - 16, 418, 1)])
        L.fill(flap, c["light"], .6)
        L.line(flap, "#e2b36a", 1.5, .9)
        L.dot(x, 420, 2.4, "#d9b26a")
        L.line(f"M{num(x - 12)} 430L{num(x - 8 - 4 * way)} 540M{num(x + 12)} 430L{num(x + 8 - 4 * way)} 540",
               "#e2b36a", 1.3, .7)


def zips(L, g, c, length, gap):
    """The zips and studs of a biker's jacket."""
    steel = cloth("#c9c9d6")
    for way in (-1, 1):
        front = [(middle(g, y) + way * (k + 4), y) for y, k in ((456, gap + 10), (500, gap + 5), (length - 12, gap + 4))]
        slant = [(middle(g, 500) + way * 44, 490), (middle(g, 520) + way * 60, 524)]
        for line in front, slant:
            L.line(spline(line), c["line"], 6)
            L.line(spline(line), steel["shade"], 3.6)
            for x, y in sample(line, 15 if line is front else 9):
                L.line(f"M{num(x - 1.6)} {num(y)}h3.2", steel["shine"], 1.5)
        for y in (length - 26, length - 18):
            L.dot(middle(g, y) + way * 66, y, 2.2, steel["light"])


@maker("coat")
def make_coat(g, color, fabric="crepe", accent=None, length=740, lapel=None, button=566, gap=10, ease=8,
              flare=6, rows=1, pairs=False, sash=None, trim=False, fur=False, round_hem=False,
              sleeve="jacket", collar=None):
    """A jacket or coat that leaves the garment under it in view."""
    c, a, L = cloth(color), cloth(accent or color), Layer()
    draw_fronts(L, g, c, fabric, length, ease, flare, button, gap, a if trim else None, round_hem)
    if lapel:
        draw_lapels(L, g, a if accent and not trim else c, lapel, button or min(600, length - 66))
    if button and rows:
        coat_buttons(L, g, a, button, rows, pairs)
    if length > 680 and not fur:
        pockets(L, g, c)
    if fur:
        mx = middle(g, 430)
        for way in (-1, 1):
            fur_edge(L, [(mx + way * 36, 300), (mx + way * 48, 380), (mx + way * (gap + 16), 470),
                         (middle(g, length) + way * (gap + 22), length - 8)], a)
    if fabric == "leather":
        zips(L, g, c, length, gap)
    if fabric == "denim":
        denim_details(L, g, c)
    if collar:
        COLLARS[collar](L, g, c)
    if sash:
        belt(L, g, a, sash)
    over = paint((draw_sleeves, g, c, fabric, sleeve)) if sleeve else None
    if over and fur:
        for side in "LR":
            x, y, r = g["arm" + side][-1]
            fur_edge(over, [(x - r, y - 8), (x + r, y - 4)], a, 13)
    planes = {"under": L, **({"over": over} if over else {})}
    return planes | {"pocket": welt(g, c)} if has_hand(g) else planes


# How the ends of a stole fall from either forearm: outwards, down, half width. A breeze lifts the left one.
STOLE_TAILS = ([(6, -6, 9), (18, 40, 12), (40, 120, 22), (52, 200, 27), (58, 280, 20), (84, 360, 30),
                (124, 430, 34)],
               [(4, -4, 9), (14, 44, 13), (12, 130, 24), (20, 220, 29), (42, 300, 22), (52, 380, 27),
                (46, 450, 30)])


@maker("stole")
def make_stole(g, color, fabric="satin", fur=False):
    """A wrap that hangs behind the back and falls over both forearms."""
    c, L, back, tails = cloth(color), Layer(), Layer(), Layer()
    elbows = [g["arm" + side][6][:2] for side in "LR"]
    (x0, y0), (x1, y1) = elbows
    fold_band(back, c, [(x0, y0 - 8, 12), (lerp(x0, x1, .22), y0 + 62, 24), (lerp(x0, x1, .55), y0 + 84, 32),
                        (lerp(x0, x1, .86), y1 + 70, 22), (x1, y1 - 4, 12)], fur)
    for (x, y), way, fall in zip(elbows, (-1, 1), STOLE_TAILS):
        fold_band(tails, c, [(x + way * dx, y + dy * (.66 if fur else 1), r) for dx, dy, r in fall], fur)
        fold_band(L, c, [(x - way * 15, y - 17, 7), (x - way * 2, y - 9, 13), (x + way * 11, y + 12, 13),
                         (x + way * 17, y + 50, 9)], fur)
    return {"back": back, "under": tails, "over": L}  # the wrists stay free for bracelets


def fold_band(L, c, band, fur):
    """A long piece of cloth given by its middle line and half widths. Its folds wind from one edge to the
    other, and its end hangs in a point."""
    left, right = sides(sample(band, 16))
    d = shape(left[:-1] + [corner(left[-1]), mid(left[-2], right[-2], .4), mid(left[-2], right[-3], .7),
                           corner(right[-4])] + right[-5::-1])
    L.soft(d, c["deep"], 0, 5, .3)
    L.fill(d, c["base"])
    L.open(inside=d)
    for start, end, tone, width in ((0, .45, "deep", 8), (.25, .1, "shine", 7), (.35, .9, "shine", 9),
                                    (.6, 1.1, "deep", 9), (1, .62, "deep", 4)):
        fold = [mid(a, b, lerp(start, end, i / 15)) for i, (a, b) in enumerate(zip(left, right))]
        L.soft(taper(fold, width, .65), c[tone], 0, 1.8, .8 if tone == "shine" else .45)
    L.close()
    L.line(d, c["line"], 1.1, .6)
    if fur:
        fur_edge(L, [q[:2] for q in band], c, 32)
