"""Hands that hang at the side: open, or closed around what the figure holds.

They are pictures of their own. What is held lies in front of the palm, and behind the fingers that are drawn here.
"""
from draw.figure import arms
from kit.colour import mix
from kit.curves import between, dist, place, sample, shape, sides, spline, taper, tube
from kit.layer import Layer, joined, paint

# In the units of HANDS (kit/bodies.py), the fingers from the little one on. at: the middle of what is held.
# root: how much of a finger belongs to the palm, and has no outline.
HOLDS = {
    # Around a stem that stands nearly upright: the fingers lie across it, the thumb over them.
    "grip": dict(
        at=(-2, 45), root=0,
        fingers=[[(-10, 58.5, 4), (-1, 61.5, 4.4), (7, 61, 3.5)],
                 [(-13.5, 49.5, 4.6), (-2, 52.3, 5), (9.5, 52, 4)],
                 [(-15, 39.8, 4.9), (-2, 42.2, 5.3), (11, 42.6, 4.3)],
                 [(-13.5, 29.6, 4.8), (-2, 31.4, 5.2), (11.5, 33.4, 4.3)]],
        thumb=[(0, 8, 5), (8.4, 18, 5.7), (12.2, 27.5, 5.4), (8.6, 36, 4.6), (1.5, 40.5, 3.7)]),
    # Over a handle that hangs.
    "hook": dict(
        at=(-2.5, 58), root=.3,
        fingers=[[(-9, 38, 4), (-13.5, 52, 4.4), (-12, 62, 3.8)], [(-5, 40, 4.6), (-8, 57, 4.9), (-6.5, 67.5, 4.2)],
                 [(0, 41, 4.8), (-1, 59, 5), (.4, 69.5, 4.3)], [(4, 40, 4.8), (6.4, 55, 4.9), (7.4, 65, 4.2)]],
        thumb=[(0, 9, 5.2), (9.4, 22, 5.8), (14.4, 34, 5.2), (13.6, 45, 4.6), (9, 53, 3.7)]),
    # On the face of something flat, whose other side the fingers hold.
    "pinch": dict(at=(0, 36), root=0, fingers=[],
                  thumb=[(1, 2, 5), (4.6, 17, 6.4), (5.4, 32, 5.8), (3, 45, 5), (.4, 54, 4)]),
}


def placed(g, side, limb):
    """A limb of a closed hand on the canvas. A man's hand is larger."""
    kind, x, y, turn, size = g["hand" + side]
    return place(limb, x, y, turn, size * (1.1 if kind == "firm" else 1), 1 if side == "L" else -1)


def held_at(g, side, hold):
    """The middle of what a hand holds."""
    return placed(g, side, [HOLDS[hold]["at"]])[0]


def blunt(limb):
    """A limb with a round tip."""
    (x, y, r), (x0, y0, _) = limb[-1], limb[-2]
    k = r / dist(limb[-1], limb[-2])
    return limb + [(x + (x - x0) * k * t, y + (y - y0) * k * t, r * (1 - t * t)**.5) for t in (.45, .78, .96)]


def outline(limb, root):
    """Around a limb with a blunt tip, and with a round start unless that is a root."""
    return tube(limb if root else blunt(limb[::-1])[::-1], tip=False)


def digit(L, limb, s, way, root=0):
    """A finger from one end to the other. Its root is clear at first, and has an outline on the far side only."""
    lit, dark = sides(limb)[::way]
    first, whole, colour = round(root * len(limb)), outline(limb, root), s["base"]
    if root:
        (x0, y0, _), (x1, y1, _) = limb[0], limb[first + 1]
        colour = L.lin(x0, y0, x1, y1, (0, s["base"], 0), (1, s["base"], 1))
        L.line(spline(lit[first:] + dark[:first // 2:-1]), s["line"], 1.7, .8)
    else:
        L.line(whole, s["line"], 1.7, .8)
    L.fill(whole, colour)
    L.open(inside=whole)
    L.soft(taper(between(lit, dark, .95)[first // 2:], 5), s["shade"], 0, 1.3, .85)
    L.soft(taper(between(lit, dark, .36)[first:], 3.6, .35), s["light"], 0, 1.1, .95)
    L.close()


def closed_hand(g, side, hold, s):
    """Only what lies in front of the thing that is held."""
    L, way, shapes = Layer(), 1 if side == "L" else -1, HOLDS[hold]
    fingers = [blunt(sample(placed(g, side, f), 12)) for f in shapes["fingers"]]
    thumb = blunt(sample(placed(g, side, shapes["thumb"]), 16))
    for finger in fingers:
        digit(L, finger, s, way, shapes["root"])
    if fingers:
        L.open(inside="".join(outline(finger, shapes["root"]) for finger in fingers))
        L.soft(tube([(x - way, y + 2.5, r) for x, y, r in thumb[4:]]), s["deep"], 0, 1.6, .55)
        L.close()
    digit(L, thumb, s, way, .3)
    (x0, y0, _), (x1, y1, r) = thumb[-6], thumb[-4]
    L.fill(tube([(x0, y0, r * .55), (x1, y1, r * .62)]), mix(s["light"], s["blush"], .4))
    return L


def below_wrist(g, side, arm):
    """A part of the arms' own drawing. It fades in, so that no seam shows."""
    L, (x, y, turn, size) = Layer(), g["hand" + side][1:]
    (x0, y0), (x1, y1) = place([(0, 2), (0, 10)], x, y, turn, size, 1 if side == "L" else -1)
    L.open(seen=(shape(place([(-60, 1, 1), (60, 1, 1), (60, 130, 1), (-60, 130, 1)], x, y, turn, size)),
                 L.lin(x0, y0, x1, y1, (0, "#ffffff", 0), (1, "#ffffff", 1))))
    L.add(arm)
    L.close()
    return L


def open_hand(g, side, s):
    return below_wrist(g, side, paint((arms, g, s)))


def taken_hand(g, side, s):
    """What another hand closes around: the palm with bent fingers."""
    return joined(below_wrist(g, side, paint((arms, g, s, side))), closed_hand(g, side, "hook", s))


def hangs(g, side):
    return g["hand" + side][0] in ("resting", "firm")


def hands(g, s):
    """All that the hanging hands of a body may do: (side, hold) -> drawing."""
    whole = {"open": open_hand, "taken": taken_hand}
    return {(side, hold): whole[hold](g, side, s) if hold in whole else closed_hand(g, side, hold, s)
            for side in "LR" if hangs(g, side) for hold in (*whole, *HOLDS)}
