"""What places share: sheets of colour, haze, floors, lights and greenery."""
import math
import random

from draw.flowers import rose
from kit.colour import mix
from kit.curves import corner, lerp, moved, num, place, shape, spline, strokes, taper

# A place is wider than the canvas of the figures, from 0 to 800, and reaches further down.
LEFT, RIGHT, H = -600, 1400, 1720
FRAME = LEFT, 0, RIGHT - LEFT, H
HORIZON = 770  # the height of the eye: floors run to a point at 400 on it


def sheet(L, fill, top=0, foot=H):
    L.fill(f"M{LEFT} {top}H{RIGHT}V{foot}H{LEFT}Z", fill)


def across(*heights):
    """Level lines from edge to edge."""
    return "".join(f"M{LEFT} {num(y)}H{RIGHT}" for y in heights)


def steps(wide):
    """The numbers of all steps, each `wide`, that lead from the figure to either edge."""
    n = math.ceil((RIGHT - 400) / wide) + 1
    return range(-n, n + 1)


# The round heads of a cloud: place, from -1 to 1, and size.
HEADS = ([(-.66, .36), (-.34, .62), (.08, 1), (.46, .66), (.74, .32)], [(-.7, .3), (-.2, .84), (.26, .7), (.62, .46)],
         [(-.6, .5), (-.16, .74), (.3, .44), (.66, .3)])


def clouds(L, spots, tone, op=.8):
    """Heaps over a level foot that dissolves, flatter towards the horizon: (x, y, half of the width). Those over the
    middle come again at the sides."""
    spots = [(x + shift, y, w) for shift in (-1300, 0, 1300) for x, y, w in spots if LEFT < x + shift < RIGHT]
    bright = mix(tone, "#ffffff", .7)
    for n, (x, y, w) in enumerate(spots):
        high, way = w * lerp(.56, .18, min(1, y / 500)), 1 if (x + y) % 20 else -1

        def heads(size, dx, dy):
            return "".join(
                shape([(x + way * u * w * .86 + (dx + math.cos(i * math.pi / 4)) * k * w * .36 * size,
                        y - (.72 + dy + math.sin(i * math.pi / 4)) * k * high * .54 * size) for i in range(8)])
                for u, k in HEADS[n % 3])

        foot = shape([(x - w, y), (x - w * .5, y - high * .2), (x + w * .5, y - high * .2), (x + w, y),
                      (x, y + high * .1)])
        fade = L.lin(0, y - high, 0, y + high * .12, (0, bright, op), (.55, tone, op * .85), (1, tone, 0))
        L.soft(foot + heads(1, 0, 0), fade, 0, 2.4)
        L.soft(heads(.7, -.3, .5), bright, 0, 5, op * .6)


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
        d = "".join(f"M{num(x)} {num(y)}h.1" for x, y in spots[i::len(tones)])
        if size < 13:  # too small for its blur to be seen
            L.line(d, tone, size, .9)
        else:
            L.soft(d, tone, size, size / 8)


def specks(L, rnd, n, box, r, tone, op):
    """Stars or snowflakes anywhere in a box (left, top, right, bottom)."""
    x0, y0, x1, y1 = box
    for _ in range(n):
        L.dot(rnd.uniform(x0, x1), rnd.uniform(y0, y1), r, tone, op)


def glow(L, spots, tone, size, op=.8):
    """Soft light around lamps and candles."""
    L.soft("".join(f"M{num(x)} {num(y)}h.1" for x, y in spots), tone, size, size / 3, op)


def flames(L, x, y, k=1):
    """A fire; y is its foot."""
    tongues = [(-52, 0), (-44, -60), (-20, -50), (-8, -128, 1), (16, -64), (34, -84, 1), (50, -30), (44, 0)]
    for size, tone in ((1, "#e8653a"), (.72, "#ffa23a"), (.42, "#ffe9a0")):
        L.fill(shape(place(tongues, x, y, 0, k * size)), tone)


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


def fan(top, wide, first=0):
    """Lines on a floor that run to the vanishing point; `wide` apart at the lower edge of the picture. The middle one
    is `first` steps beside the figure."""
    k = (top - HORIZON) / (H - HORIZON)
    return "".join(f"M{num(400 + i * wide * k)} {top}L{num(400 + i * wide)} {H}"
                   for i in (q + first for q in steps(wide * k)))


def rows(top, step=.1):
    """The heights of level lines on a floor, evenly spaced in depth."""
    return [
        HORIZON + (top - HORIZON) / (1 - i * step) for i in range(1, int(1 / step))
        if HORIZON + (top - HORIZON) / (1 - i * step) < H
    ]


def runner(top, half, foot=H):
    """A path or carpet towards the figure; `half` is half of its width at the figure's feet."""
    near, far = (half * (y - HORIZON) / (1355 - HORIZON) for y in (foot, top))
    return f"M{num(400 - far)} {top}H{num(400 + far)}L{num(400 + near)} {foot}H{num(400 - near)}Z"


def floor_boards(L, top, light, dark, seam, wide=330, step=0):
    """Boards, or with a step flags, that run to a point behind the figure. No two beside each other are quite alike."""
    sheet(L, L.lin(0, top, 0, H, (0, dark), (1, light)), top)
    rnd, lines = random.Random(top + wide), [top, *(rows(top, step) if step else ()), H]
    tints = {mix(light, "#ffffff", .5): "", mix(dark, "#3a2a40", .4): ""}
    for a, b in zip(lines, lines[1:]):
        far, near = (wide * (y - HORIZON) / (H - HORIZON) for y in (a, b))
        for i in steps(far):
            if rnd.random() < .6:
                tints[rnd.choice(
                    [*tints])] += (f"M{num(400 + (i - .5) * far)} {num(a)}H{num(400 + (i + .5) * far)}"
                                   f"L{num(400 + (i + .5) * near)} {num(b)}H{num(400 + (i - .5) * near)}Z")
    for tone, d in tints.items():
        L.fill(d, tone, .16)
    L.line(fan(top, wide, .5), seam, 2, .45)
    if step:
        L.line(across(*rows(top, step)), seam, 1.8, .35)


def grass(L, rnd, top, tones, path=0, n=1100):
    """A lawn from `top` down, beside a path that is so wide to either side of the figure's feet: fields of light and shade,
    short blades everywhere, and tufts among them. Gives their places, for flowers."""
    dark, light = tones

    def is_beside(x, y, room=0):
        return abs(x - 400) - room > path * (y - HORIZON) / (1355 - HORIZON)

    for tone in tones:
        fields = ""
        for _ in range(60):
            k = rnd.random()**1.4
            x, y, wide = rnd.uniform(LEFT, RIGHT), lerp(top + 12, H, k), lerp(50, 230, k) * rnd.uniform(.6, 1.3)
            if is_beside(x, y, wide):
                fields += shape([(x - wide, y), (x - wide * .2, y - wide * .07), (x + wide, y), (x + wide * .1, y + wide * .09)])
        L.soft(fields, tone, 0, 7, .3)
    spots = [(rnd.uniform(LEFT, RIGHT), top + (H - top) * rnd.random()**1.5) for _ in range(n)]
    spots = sorted((spot for spot in spots if is_beside(*spot)), key=lambda spot: spot[1])
    for start in range(0, len(spots), 90):  # the far ones first
        blades = {mix(dark, "#20304a", .12): "", mix(dark, light, .35): "", light: ""}
        for i, (x, y) in enumerate(spots[start:start + 90]):
            k, is_tuft = (y - HORIZON) / (1355 - HORIZON), i % 6 == 0
            for _ in range(9 if is_tuft else 4):
                foot = x + rnd.uniform(-1, 1) * (7 if is_tuft else 15) * k
                tall, wide = rnd.uniform(*((17, 38) if is_tuft else (8, 17))) * k, rnd.uniform(2, 3.4) * k
                lean = ((foot - x) * 1.6 + rnd.uniform(-7, 12) * k) * (1 if is_tuft else .5)
                blades[rnd.choice([*blades])] += (
                    f"M{num(foot)} {num(y)}q{num(lean * .2)} {num(-tall * .6)} {num(lean)} {num(-tall)}"
                    f"q{num(wide - lean * .5)} {num(tall * .5)} {num(wide - lean)} {num(tall)}Z")
        for tone, d in blades.items():
            L.fill(d, tone, .8)
    rnd.shuffle(spots)
    return spots


def snowy_fir(L, x, y, k, green="#4f7f86", snow="#f8fafe", lights=False):
    """A fir under snow, 330 high at a size of 1; y is its foot. Its boughs droop, and the upper ones lie over the lower."""
    rnd, glints = random.Random(round(x * 7 + y)), []
    L.fill(f"M{num(x - 9 * k)} {num(y)}v{num(-40 * k)}h{num(18 * k)}v{num(40 * k)}Z", "#5f4a4c")
    for i in reversed(range(6)):
        half, top, long = (30 + i * 19) * k, y - (330 - i * 45) * k, (66 + i * 5) * k
        tips = 2 + i // 2  # to either side

        def skirt(drop, tooth, way):
            """From the point over the drooping ends of the boughs; `drop`: how far down, on the left and on the right."""
            edge = []
            for q in range(-2 * tips, 2 * tips + 1):
                u = q / (2 * tips)
                low = long * (lerp(*drop, (u + 1) / 2) + .1 * abs(u)) + rnd.uniform(-2, 3) * k
                out = half * u * (.55 + .45 * lerp(*drop, (u + 1) / 2))
                edge.append((x + out, top + low + (tooth if q % 2 == 0 else -tooth) * k, *([1] if q % 2 == 0 and way else [])))
            return edge

        green_edge, snow_edge = skirt((1, 1), 7, True), skirt((.74, .46), 5, False)
        for edge, one, other in ((green_edge, mix(green, "#ffffff", .2), mix(green, "#20305a", .35)),
                                 (snow_edge, snow, mix(snow, "#7f96c6", .42))):
            (x0, y0, *_), (x1, y1, *_) = edge[0], edge[-1]
            d = shape([(x, top, 1), (lerp(x, x0, .4), lerp(top, y0, .52)), corner(edge[0][:2]), *edge[1:-1], corner(edge[-1][:2]),
                       (lerp(x, x1, .4), lerp(top, y1, .52))])
            L.fill(d, L.lin(x - half, top, x + half, top + long * .6, (0, one), (.45, mix(one, other, .25)), (1, other)))
        glints += green_edge[1::2]
    for px, py, *_ in glints if lights else ():
        L.dot(px, py - 3 * k, 4 * k, "#ffe3a4")


def petals_on_ground(L, tone, top=1130, n=96, seed=7):
    rnd = random.Random(seed)
    L.fill(
        "".join(
            shape(
                place([(0, -5), (4, 0), (0, 5), (-4, 0)], rnd.uniform(-140, 940), rnd.uniform(top, 1690),
                      rnd.uniform(0, 180), rnd.uniform(.7, 1.6))) for _ in range(n)), tone, .85)


def petalled(L, spots, tone, size, heart="#e9a93a"):
    """Small flowers with five petals, seen a little from above."""
    petals = [(x + size * .5 * math.cos(t), y + size * .36 * math.sin(t))
              for x, y in spots for t in (x + i * math.tau / 5 for i in range(5))]
    for d, down, colour, wide in ((petals, 1.4, mix(tone, "#4a3a6a", .35), .62), (petals, 0, tone, .58),
                                  (spots, 0, mix(tone, heart, .75), .38)):
        L.line("".join(f"M{num(x)} {num(y + down)}h.1" for x, y in d), colour, size * wide, .95)


def foliage(rnd, spots, long):
    """Pointed leaves in all directions."""
    found = ""
    for x, y in spots:
        t, k = rnd.uniform(0, math.tau), long * rnd.uniform(.7, 1.1)
        dx, dy = k * math.cos(t), k * math.sin(t)
        found += (f"M{num(x)} {num(y)}q{num(dx / 2 - dy * .34)} {num(dy / 2 + dx * .34)} {num(dx)} {num(dy)}"
                  f"q{num(-dx / 2 + dy * .34)} {num(-dy / 2 - dx * .34)} {num(-dx)} {num(-dy)}Z")
    return found


def bunch(L, rnd, heads, k, tones):
    """Leaves, and roses at every second of the places."""
    for tone, down in (("#5f8a5c", 7), ("#8fb87f", -1)):
        L.fill(foliage(rnd, [(px + rnd.gauss(0, 9) * k, py + (down + rnd.gauss(0, 9)) * k) for px, py in heads * 3], 24 * k), tone)
    for i, (px, py) in enumerate(sorted(heads[::2], key=lambda at: at[1])):
        L.use(rose(L, tones[i % len(tones)]), px, py, rnd.uniform(.58, .78) * k, i * 50)


def potted_tree(L, x, y, size, leaf, blossom, pot="#b98a72", fruit=False):
    """A clipped round tree in a pot, in blossom or with fruit; y is its foot."""
    rnd = random.Random(round(x))
    L.soft(shape([(x - 40 * size, y), (x, y - 7 * size), (x + 56 * size, y + 2 * size), (x, y + 8 * size)]), "#3a2438", 0, 5, .4)
    L.fill(f"M{num(x - 5 * size)} {num(y - 60 * size)}h{num(10 * size)}v{num(-110 * size)}h{num(-10 * size)}Z",
           L.lin(x - 5 * size, 0, x + 5 * size, 0, (0, "#8a6450"), (1, "#52362e")))
    top = y - 204 * size

    def within(n, wide, dx=0, dy=0):
        """n points evenly spread in a disc."""
        return [(x + (dx + r * math.cos(a)) * size, top + (dy + r * math.sin(a)) * size)
                for a, r in ((i * 2.4, wide * math.sqrt((i + .5) / n)) for i in range(n))]

    L.fill("".join(bush(rnd, px, py + 4 * size, 20 * size) for px, py in within(26, 56)), mix(leaf[0], "#20304a", .25))
    for tone, n, wide, dx, dy in ((leaf[0], 260, 72, 0, 2), (mix(*leaf, .55), 200, 62, -6, -7), (leaf[1], 130, 50, -13, -17),
                                  (mix(leaf[1], "#ffffff", .3), 46, 38, -19, -25)):
        L.fill(foliage(rnd, within(n, wide, dx, dy), 15 * size), tone)
    flowers = [(px + rnd.gauss(0, 5) * size, py + rnd.gauss(0, 5) * size) for px, py in within(26, 66)]
    for i, tone in enumerate(blossom):
        if not fruit:
            petalled(L, flowers[i::len(blossom)], tone, 11 * size)
            continue
        for down, colour, wide in ((1.5, mix(tone, "#8a5a20", .5), 13), (0, tone, 11.5), (-2.4, mix(tone, "#ffffff", .6), 4)):
            L.line("".join(f"M{num(px + down * size)} {num(py + down * size)}l{num(3 * size)} {num(2.4 * size)}"
                           for px, py in flowers[i::len(blossom)]), colour, wide * size)
    d = shape(place([(-34, -66, 1), (34, -66, 1), (26, 0, 1), (-26, 0, 1)], x, y, 0, size))
    L.fill(d, L.lin(x - 34 * size, 0, x + 34 * size, 0, (0, "#f3e3d6"), (.4, pot), (1, "#6a4650")))
    L.line(f"M{num(x - 36 * size)} {num(y - 66 * size)}h{num(72 * size)}", "#f3e3d6", 8 * size)


def ripples(L, rnd, top, foot, tone, op=.5, n=70):
    """Light on water: lines that grow longer and rarer towards the viewer."""
    lines = ((top + (foot - top) * (i / n)**1.5, i / n) for i in range(n))
    L.line(
        "".join(f"M{num(rnd.uniform(LEFT - 40, RIGHT))} {num(y)}q{num(w / 2)} {num(-1 - 3 * k)} {num(w)} 0"
                for y, k in lines
                for w in (rnd.uniform(20, 60) + 90 * k, rnd.uniform(20, 40) + 60 * k)), tone, 2.2, op)


def blooms(L, rnd, box, n, tones, low=7, high=12):
    """Flowers anywhere in a box (left, top, right, bottom), larger towards its foot, where their petals are seen."""
    x0, y0, x1, y1 = box
    for tone in tones:
        for part in range(3):
            size = lerp(low, high, part / 2)
            spots = [(rnd.uniform(x0, x1), lerp(y0, y1, (part + rnd.random()) / 3)) for _ in range(n // (3 * len(tones)))]
            if size < 8:
                L.line("".join(f"M{num(x)} {num(y)}h.1" for x, y in spots), tone, size, .95)
                continue
            petalled(L, spots, tone, size)


def sand(L, rnd, top, light, dark):
    """What wind leaves on sand: fields of ripples that grow towards the viewer, between smooth places, and grains."""
    lit = shaded = ""
    for i in range(46):
        k = ((i + rnd.random()) / 46)**1.25
        x, y, wide = rnd.uniform(LEFT, RIGHT), lerp(top, H, k), lerp(60, 300, k) * rnd.uniform(.6, 1.2)
        for row in range(rnd.randint(3, 7)):
            ridge, bend, thick = wide * rnd.uniform(.55, 1), lerp(2, 11, k), lerp(2, 9, k)
            x += rnd.uniform(-.14, .2) * wide
            y += lerp(6, 24, k) * rnd.uniform(.8, 1.2)
            line = [(x - ridge / 2, y), (x - ridge * .2, y - bend), (x + ridge * .14, y + bend * .3), (x + ridge / 2, y - bend)]
            shaded += taper(line, thick, .4)
            lit += taper(moved(line, 0, -thick * .7), thick * .6, .4)
    L.soft(shaded, dark, 0, 2.2, .42)
    L.soft(lit, light, 0, 1.4, .7)
    for tone in (light, dark):
        grains = ((rnd.uniform(LEFT, RIGHT), lerp(top + 20, H, rnd.random()**.8)) for _ in range(420))
        L.line("".join(f"M{num(x)} {num(y)}h.1" for x, y in grains), tone, 3, .6)


def tuft(L, rnd, x, y, k, tones):
    """Dry grass that the wind bends; y is its foot."""
    for i, tone in enumerate(tones * 9):
        lean, tall = rnd.uniform(-34, 46) * k, rnd.uniform(34, 86) * k
        x0 = x + rnd.uniform(-15, 15) * k
        L.fill(taper([(x0, y), (x0 + lean * .25, y - tall * .6), (x0 + lean, y - tall)], 4.6 * k, .3), tone, .95)


def floor_lantern(L, x, y, k):
    """A lantern of glass and brass that stands on the ground, with a candle in it."""
    def put(pts):
        return shape(place(pts, x, y, 0, k))

    L.soft(put([(-30, 2), (0, -5), (34, 2), (0, 8)]), "#5a3140", 0, 3 * k, .45)
    glow(L, [(x, y - 34 * k)], "#ffd28a", 140 * k, .65)
    glass = put([(-18, -6, 1), (-22, -56, 1), (22, -56, 1), (18, -6, 1)])
    L.fill(glass, L.rad(x, y - 24 * k, 40 * k, (0, "#fff6d8", .95), (.5, "#ffe0a0", .85), (1, "#e6a85a", .7)))
    L.fill(put([(-6, -6, 1), (-6, -24, 1), (6, -24, 1), (6, -6, 1)]), "#fffaf0")
    L.fill(put([(0, -42, 1), (5, -30), (0, -24), (-5, -30)]), "#ff9c3a")
    frame = [put(pts) for pts in ([(-24, 0, 1), (-21, -8, 1), (21, -8, 1), (24, 0, 1)],
                                  [(-28, -54, 1), (-8, -76, 1), (8, -76, 1), (28, -54, 1)])]
    L.fill("".join(frame), L.lin(x - 24 * k, 0, x + 24 * k, 0, (0, "#c99a5c"), (.35, "#f0d08a"), (1, "#7a5230")))
    L.line(strokes(place(pole, x, y, 0, k) for pole in ([(-18, -6), (-22, -56)], [(18, -6), (22, -56)], [(0, -6), (0, -20)])),
           "#8a6036", 2.6 * k)
    L.line(put([(0, -76), (8, -84), (0, -92), (-8, -84)]), "#a87a44", 2.8 * k)
