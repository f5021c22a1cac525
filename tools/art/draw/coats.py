"""Jackets, coats and cardigans for all bodies: two fronts around a middle line, with lapels and buttons."""
import random

from draw.collars import COLLARS
from draw.fabrics import laid_on, woven
from draw.sleeves import draw_sleeves
from draw.trims import belt
from kit.colour import cloth
from kit.curves import corner, dist, lerp, num, shape, spline, strokes, tube, x_at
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
    neck = 38 if g["top"] != "bare" else 40
    for side, way in (("L", -1), ("R", 1)):
        (hx, hy), *hole, low = g["armhole" + side]
        ys = [y for y in (452, 490, 524, 562, 600, 640, 690, 745, 850, 985, 1115)
              if y < length - 25] + [length]
        hip = x_at(g["out" + side], 690) * way
        edge = []
        for y in ys:
            x = x_at(g["out" + side], y) + way * (ease * min(1, (y - 440) / 60) + 2)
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
        foot = [corner(edge[-1]), (lerp(edge[-1][0], hem_x, .5), length + 8)]
        foot += [(hem_x + way * 24, length - 6), (hem_x, length - 42)] if round_hem else [(hem_x, length + 2,
                                                                                           1)]
        neck_x = middle(g, 430) + way * neck
        d = shape([(neck_x, 291, 1), (lerp(neck_x, hx, .45), 303), (hx, hy - 2, 1)] + hole + [corner(low)] +
                  edge[:-1] + foot + inner[::-1] + ([(middle(g, 430) + way * 22, 440)] if button else []))

        def at(u, t):
            y = lerp(300, length, t)
            return lerp(middle(g, y), x_at(edge, y), (u + 1) / 2), y

        L.soft(d, c["deep"], 0, 6, .3)
        L.fill(d, c["base"])
        L.open(inside=d)
        woven(L, at, c, fabric, random.Random(3), .8)
        L.soft(spline(edge), c["deep" if way > 0 else "light"], 20, 7, .7)
        if length > 820:  # long coats fall in folds
            folds = [[(lerp(middle(g, 560), x_at(edge, 560), k), 560), (lerp(hem_x, edge[-1][0], k), length)]
                     for k in (.25, .55, .82)]
            L.soft(strokes(folds), c["deep"], 13, 6, .45)
            L.soft(strokes([(x - 12, y) for x, y in fold] for fold in folds), c["light"], 9, 5, .5)
        L.soft(spline([(neck_x + way * 20, 380), (neck_x + way * 15, 470)]), c["light"], 22, 9, .45)
        laid_on(L, d, at, c, fabric, random.Random(3), .8)
        if trim:
            line = spline([(neck_x, 291)] + ([(middle(g, 430) + way * 22, 440)] if button else []) + inner +
                          [(hem_x, length)])
            L.line(line, trim["line"], 13, .6)
            L.line(line, trim["base"], 11)
        L.close()
        L.line(d, c["line"], 1.3, .8)


def draw_lapels(L, g, c, kind, button=566):
    mx = middle(g, 430)
    for way in (-1, 1):
        pts = [(lerp(mx, middle(g, button), (y - 288) / 278) + way * x,
                288 + (y - 288) * (button - 288) / 278, *k) for x, y, *k in LAPELS[kind]]
        lapel = shape(pts)
        L.soft(lapel, c["deep"], 0, 4, .35)
        L.fill(lapel, L.lin(mx + way * 70 - 20, 330, mx + way * 20 + 10, 520, (0, c["light"]),
                            (.55, c["base"]), (1, c["shade"])))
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
    for way, side in ((-1, "L"), (1, "R")):
        x0, x1 = lerp(middle(g, y), x_at(g["out" + side], y), .42), lerp(middle(g, y),
                                                                         x_at(g["out" + side], y), .9)
        L.line(f"M{num(x0)} {y}L{num(x1)} {y - 5 * way * 0 - 4}", c["line"], 3, .5)


def fur_edge(L, line, c, reach=20):
    """Soft fur along a line."""
    rnd = random.Random(5)
    for tone, w, r in (("shade", 3, reach), ("base", 3, reach * .9), ("light", 2.4, reach * .8),
                       ("shine", 1.6, reach * .65)):
        hairs = []
        for a, b in zip(line, line[1:]):
            for _ in range(max(3, round(dist(a, b) / 1.6))):
                x, y = (lerp(a[i], b[i], rnd.random()) for i in (0, 1))
                dx, dy = rnd.uniform(-r, r), rnd.uniform(-r, r)
                hairs.append([(x, y), (x + dx * .6, y + dy * .5), (x + dx, y + dy + 4)])
        L.line(strokes(hairs), c[tone], w, .9)


def denim_details(L, g, c):
    """Chest pockets and golden stitches."""
    for way in (-1, 1):
        x = middle(g, 430) + way * 62
        flap = shape([(x - 18, 404, 1), (x + 18, 404, 1), (x + 18, 418, 1), (x, 427, 1), (x - 18, 418, 1)])
        L.fill(flap, c["light"], .6)
        L.line(flap, "#e2b36a", 1.5, .9)
        L.dot(x, 420, 2.4, "#d9b26a")
        L.line(f"M{num(x - 14)} 432L{num(x - 8 * way)} 540M{num(x + 14)} 432L{num(x + 4 * way)} 540",
               "#e2b36a", 1.3, .7)


@maker("coat")
def make_coat(g, color, fabric="crepe", accent=None, length=740, lapel=None, button=566, gap=10, ease=8,
              flare=6, rows=1, pairs=False, sash=None, trim=False, fur=False, round_hem=False,
              sleeve="jacket", collar=None):
    """A jacket or coat that leaves the garment under it in view."""
    c, a, L = cloth(color), cloth(accent or color), Layer()
    draw_fronts(L, g, c, fabric, length, ease, flare, button, gap, a if trim else None, round_hem)
    if lapel:
        draw_lapels(L, g, a if accent and not trim else c, lapel, button or 600)
    if button and rows:
        coat_buttons(L, g, a, button, rows, pairs)
    if length > 680 and not fur:
        pockets(L, g, c)
    if fur:
        mx = middle(g, 430)
        for way in (-1, 1):
            fur_edge(L, [(mx + way * 36, 300), (mx + way * 48, 380), (mx + way * (gap + 16), 470),
                         (middle(g, length) + way * (gap + 22), length - 8)], a)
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
    return {"under": L, **({"over": over} if over else {})}


@maker("stole")
def make_stole(g, color, fabric="satin", fur=False):
    """A wrap around the shoulders that falls over both elbows."""
    c, L, back = cloth(color), Layer(), Layer()
    elbows = [g["arm" + side][4][:2] for side in "LR"]
    behind = [(*elbows[0], 34), (middle(g, 470), 452, 44), (*elbows[1], 34)]
    fold_band(back, c, behind, fur)
    for (x, y), way in zip(elbows, (-1, 1)):
        fold_band(L, c, [(x + way * 6, y - 46, 16), (x + way * 4, y - 8, 27), (x - way * 2, y + 90, 27),
                         (x - way * 8, y + 260, 25), (x - way * 2, y + 430, 28)], fur)
    return {"back": back, "over": L}


def fold_band(L, c, band, fur):
    """A long piece of cloth given by its middle line and half widths."""
    d = tube(band, False)
    L.soft(d, c["deep"], 0, 6, .35)
    L.fill(d, c["base"])
    L.open(inside=d)
    for k, tone in ((-.5, "shine"), (0, "deep"), (.45, "light"), (.8, "deep")):
        L.soft(spline([(x + k * r, y) for x, y, r in band]), c[tone], 7, 3, .55)
    L.close()
    L.line(d, c["line"], 1.2, .6)
    if fur:
        fur_edge(L, [q[:2] for q in band], c, 32)
