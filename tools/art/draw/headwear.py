"""Tiaras, crowns, wreaths and headbands."""
import math
import random

from draw.flowers import leaves, rose
from draw.trims import bow, gem, pearl
from kit.bodies import HEAD_AT
from kit.colour import cloth, mix
from kit.curves import place, sample, shape, sides, spline, strokes, taper
from kit.layer import Layer
from kit.maker import maker

BASE = [(-50, -72), (-26, -88), (4, -93), (34, -88), (56, -72)]  # where a tiara sits in the hair


def tiara(L, metal, stone, high=30):
    edge, base = mix(metal, "#3a3050", .45), sample(BASE, 13)
    points = [(x, y, high * math.exp(-((i - 3) / 1.6)**2) + 6) for i, (x, y) in enumerate(base[::2])]
    arches = strokes([(x - 7, y, 1), (x - 6, y - h * .5), (x, y - h, 1), (x + 6, y - h * .5), (x + 7, y, 1)]
                     for x, y, h in points)
    L.line(arches, edge, 3)
    L.line(arches, metal, 1.8)
    L.line(spline(base), edge, 6)
    L.line(spline(base), metal, 4.4)
    for x, y, h in points:
        gem(L, x, y - h - 2, 3.4, stone)
        gem(L, x, y - h * .42, 2.2 + h / 16, stone)
    for x, y in base:
        gem(L, x, y, 2.2, stone)


def wreath(L, colors, full=1):
    line = sample([(-66, -48), (-46, -74), (-10, -88), (26, -88), (58, -70), (74, -42)], 11)
    leaves(L, [(x, y, a, 20 * full) for i, (x, y) in enumerate(line)
               for a in (150 + i * 9, 200 + i * 9, 20 + i * 7)])
    for i, (x, y) in enumerate(line):
        L.use(rose(L, colors[i % len(colors)]), x, y, (.82 if i % 2 else .58) * full, i * 40)


def royal(L, metal, stone):
    """A closed crown with velvet inside."""
    base = sample([(-44, -92), (4, -103), (54, -92)], 9)
    velvet = cloth(stone)
    cap = shape([(*base[0], 1), (-46, -128), (-22, -150), (4, -154), (32, -150), (56, -128), (*base[-1], 1)])
    L.fill(cap, velvet["shade"])
    L.soft(spline([(-22, -136), (4, -142), (24, -138)]), velvet["light"], 10, 5, .7)
    for i in (0, 2, 4, 6, 8):
        arch = spline([base[i], (base[i][0] * 1.22, base[i][1] - 34), (4, -160)])
        L.line(arch, mix(metal, "#3a2030", .5), 6)
        L.line(arch, metal, 4.2)
    crest = [(*base[0], 1)]
    for i, (x, y) in enumerate(base):
        crest += [(x, y - (30 if i % 2 == 0 else 12), 1)]
    d = shape(crest + [(*base[-1], 1), (54, -78, 1), (4, -89), (-44, -78, 1)])
    L.fill(
        d, L.lin(-46, 0, 56, 0, (0, mix(metal, "#ffffff", .6)), (.45, metal),
                 (1, mix(metal, "#4a2a10", .45))))
    L.line(d, mix(metal, "#3a2030", .6), 1.2)
    for i, (x, y) in enumerate(base):
        pearl(L, x, y - (32 if i % 2 == 0 else 14), 3.4)
        gem(L, x, y + 5, 3.8 if i % 2 == 0 else 2.6, stone if i % 2 == 0 else "#dfeaf6")
    for x, y, r in ((4, -164, 6), (4, -172, 3)):
        pearl(L, x, y, r)


def rays(L, metal, stone):
    """A halo of golden rays with stars at their ends."""
    for i in range(19):
        a = math.radians(-172 + i * 164 / 18 + 4)
        r = 132 if i % 2 else 116
        p, q = [(4 + k * math.cos(a), -34 + k * math.sin(a)) for k in (80, r)]
        L.line(f"M{p[0]:.1f} {p[1]:.1f}L{q[0]:.1f} {q[1]:.1f}", mix(metal, "#3a2030", .5), 3.6)
        L.line(f"M{p[0]:.1f} {p[1]:.1f}L{q[0]:.1f} {q[1]:.1f}", metal, 2.2)
        if i % 2:
            gem(L, *q, 4, stone)
    ring = spline([(4 + 80 * math.cos(math.radians(t)), -34 + 80 * math.sin(math.radians(t)))
                   for t in range(-176, 1, 16)])
    L.line(ring, mix(metal, "#3a2030", .5), 5.4)
    L.line(ring, metal, 3.8)


def laurel(L, metal, stone):
    for way, start in ((-1, -6), (1, 14)):
        for i in range(9):
            t = i / 8
            x, y = start + way * 62 * math.sin(t * 1.5), -94 + 54 * t**1.8
            for turn in (60, 130):
                d = shape(
                    place([(0, 0, 1), (4.6, 10), (0, 23, 1), (-4.6, 10)], x, y, way * (turn - 170 + 40 * t)))
                L.fill(d, (metal, mix(metal, "#ffffff", .4))[turn == 60])
                L.line(d, mix(metal, "#3a2030", .55), .8, .8)
    for x in (-2, 5, 12):
        L.dot(x, -97, 3.4, stone)


def ice(L, metal, stone):
    """Frozen splinters."""
    for i, (x, y) in enumerate(sample(BASE, 15)):
        h, lean = 16 + 38 * math.exp(-((i - 7) / 4)**2) * (1 if i % 2 else .62), (i - 7) * 2.6
        d = shape([(x - 4.4, y, 1), (x + lean - 2, y - h * .7, 1), (x + lean * 1.3, y - h, 1),
                   (x + lean + 3, y - h * .62, 1), (x + 4.4, y, 1)])
        L.fill(
            d,
            L.lin(x, y, x + lean, y - h, (0, "#ffffff", .95), (.5, metal, .9),
                  (1, mix(metal, "#7fa6e0", .4), .9)))
        L.line(d, "#7f9cc4", .9, .8)
    for x, y in sample(BASE, 17):
        gem(L, x, y + 1, 2.8, stone)


def shell_crown(L, metal, stone):
    """Shells, coral and pearls of a mermaid."""
    for i, (x, y) in enumerate(sample(BASE, 9)):
        r = 9 + 9 * math.exp(-((i - 4) / 2)**2)
        for way in (-1, 1):
            L.line(spline([(x, y), (x + 5 * way, y - r), (x + way * 3, y - r * 1.9)]), "#e88a7a", 3)
        d = shape(
            place([(0, .9, 1), (-.9, .1), (-.7, -.6), (0, -.95), (.7, -.6), (.9, .1)], x, y - r * .4,
                  (i - 4) * 9, r))
        L.fill(d, (metal, stone)[i % 2])
        L.line(d + strokes(place([(0, .8), (k, -.72)], x, y - r * .4, (i - 4) * 9, r) for k in (-.5, 0, .5)),
               "#a8705c", .9, .8)
    for x, y in sample(BASE, 16):
        pearl(L, x, y + 4, 3)


CROWNS = {"tiara": tiara, "royal": royal, "rays": rays, "laurel": laurel, "ice": ice, "shells": shell_crown}


HOOP = [(-60, -26), (-56, -52), (-38, -79), (0, -95), (38, -91), (61, -64), (68, -28)]  # inside the shortest hair


def hoop(L, c, wide):
    """A band over the head from ear to ear, whose ends run into the hair."""
    line = sample(HOOP, 33)
    left, right = sides([(x, y, wide / 2 * min(1, .3 + 5 * min(i, 32 - i) / 32)) for i, (x, y) in enumerate(line)])
    d = shape(left + right[::-1])
    L.soft(spline([(x, y + wide * .3 + 2) for x, y in line[2:-2:3]]), "#2c1232", wide * .8, 3, .35)
    L.fill(d, L.lin(-60, -60, 66, -40, (0, c["base"]), (.3, c["light"]), (.65, c["base"]), (1, c["shade"])))
    L.fill(taper([(x, y - wide * .22) for x, y in line[4:24]], wide * .28), c["shine"], .8)
    L.line(d, c["line"], 1.2, .7)
    return d


def pearl_band(L, c):
    """Padded velvet, sewn all over with pearls of every size."""
    L.open(inside=hoop(L, c, 21))
    rnd, line = random.Random(4), sample([(x, y) for x, y in HOOP], 46)
    for i, (x, y) in enumerate(line[1:-1] * 2):
        pearl(L, x + rnd.uniform(-7, 7), y + rnd.uniform(-7, 7), rnd.uniform(1.8, 3))
    L.close()
    for x, y in line[2:-2:2]:
        pearl(L, x + rnd.uniform(-2, 2), y + rnd.uniform(-3, 3), rnd.uniform(3.4, 4.9))


def plume(L, x, y, turn, size, c):
    """An ostrich feather: soft barbs that hang from a curved quill."""
    quill = place([(0, 0), (4, -34), (15, -68), (34, -92), (54, -98)], x, y, turn, size)
    rnd, barbs = random.Random(round(turn)), {"shade": "", "base": "", "light": "", "shine": ""}
    line = sample(quill, 40)
    for i, ((x0, y0), (x1, y1)) in enumerate(zip(line[2:], line[3:]), 2):
        long = 27 * size * math.sin(math.pi * min(1, .12 + i / 44))**.7
        ahead = math.atan2(y1 - y0, x1 - x0)
        for way in (-1, 1):
            for tone in barbs:
                a, r = ahead + way * rnd.uniform(.75, 1.25), long * rnd.uniform(.75, 1.1)
                tip = x0 + r * math.cos(a), y0 + r * math.sin(a) + r * .3
                barbs[tone] += taper([(x0, y0), (x0 + r * .55 * math.cos(a), y0 + r * .55 * math.sin(a) - r * .05), tip],
                                     2.6 * size, .4)
    for tone, d in barbs.items():
        L.fill(d, c[tone], .85)
    L.line(spline(quill), c["line"], 1.3, .55)


def flapper_band(L, c):
    """A beaded band across the forehead with plumes."""
    for turn, size in ((18, .95), (-16, .8), (2, 1.06)):
        plume(L, 58, -46, turn, size, c)
    band = [(-65, -19), (-55, -33), (-32, -46), (2, -53), (38, -49), (61, -35), (70, -20)]

    def under_hair(tone, op=1):  # its ends run into the hair
        return L.lin(-66, 0, 71, 0, (0, tone, 0), (.11, tone, op), (.91, tone, op), (1, tone, 0))

    L.soft(spline([(x, y + 5) for x, y in band[1:-1]]), "#2c1232", 9, 2.6, .35)
    L.line(spline(band), under_hair("#4a3420"), 11.6)
    L.line(spline(band), under_hair("#2b2733"), 10)
    for i, (x, y) in enumerate(sample(band, 27)[2:-2]):
        gem(L, x, y, 2.6, "#f3d99a" if i % 2 else "#ffffff")
    gem(L, 57, -42, 9, c["light"])


def big_bow(L, c):
    hoop(L, c, 12)
    bow(L, 30, -98, 36, c, 1.2)


def cat_ears(L, c):
    """For the hen night."""
    hoop(L, c, 7)
    for x, way in ((-36, -1), (42, 1)):
        for k, tone in ((1, "base"), (.6, "shine")):
            d = shape(
                place([(-22, 10, 1), (-14, -24), (6, -50, 1), (18, -20), (22, 14, 1)], x, -84 + 6 * (k < 1),
                      0, k, way))
            L.fill(d, c[tone] if k == 1 else "#f0b8c4")
            L.line(d, c["line"], 1.2, .8)


BANDS = {"pearls": pearl_band, "flapper": flapper_band, "bow": big_bow, "cat": cat_ears}


def on_hair(draw, *args, plane="over"):
    L = Layer()
    L.open(HEAD_AT)
    draw(L, *args)
    L.close()
    return {plane: L}


@maker("crown", fitted=False)
def make_crown(_, kind="tiara", metal="#e3e2ee", stone="#dfeaf6"):
    return on_hair(CROWNS[kind], metal, stone)


@maker("flower_crown", fitted=False)
def make_flower_crown(_, colors, full=1):
    return on_hair(wreath, colors, full)


@maker("headband", fitted=False)
def make_headband(_, kind, color):
    return on_hair(BANDS[kind], cloth(color))
