"""Feet: standing flat, or raised as in heels. Like hanging hands they are pictures of their own."""
from draw.figure import OUTLINE, body, legs_shading, toes
from kit.bodies import on_foot
from kit.curves import corner, shape, strokes, taper
from kit.layer import H, W, Layer, paint

LEGS_END, SEAM = 1206, 20  # above the ankles, and how far the legs fade out there
# A foot with its heel on the ground, in foot units (kit/bodies.py) and in the order of FOOT there.
STANDING = [(-12.6, 24), (-14, 38), (-18, 51), (-27, 64), (-39, 76.5), (-50, 87.5), (-52, 95), (-38, 99), (-18, 97.5),
            (-6, 93), (5, 90), (14, 86), (19, 76), (17.5, 61), (14, 45), (12.6, 26)]
# Where these points lie on one that is turned towards the viewer, ...
FACING = [(-12.6, 24), (-13.6, 38), (-17, 52), (-22.6, 65), (-28, 79), (-28.6, 91), (-22, 100), (-9, 103), (3, 101.6),
          (7.5, 96), (10, 90), (13, 83.5), (16.2, 74), (16, 61), (13.6, 45), (12.6, 26)]
PAIRS = [*zip(STANDING, FACING),  # ... beside the big toe, and on a shoe around it
         ((-40, 89), (-7, 92)), ((-51, 80), (-32.5, 80)), ((-58, 90), (-33.5, 92)), ((-55, 100), (-27, 103.5)),
         ((-42, 103), (-12, 107)), ((-18, 101), (3.5, 105)), ((-5, 96), (10, 98)), ((6, 93), (13, 93)),
         ((15.5, 89.5), (16.2, 87)), ((21, 79), (18.8, 77)), ((19.5, 66), (18.2, 65))]
SHADOW = [(-55, 97.5), (-20, 103.5), (8, 96), (21, 85), (0, 80)]  # on the ground, under a standing foot


def on_standing(g, side, pts):
    """Points of a standing foot in three quarters on the canvas."""
    return on_foot(g, side, pts, PAIRS)


def legs(L, g, s):
    """The body without its feet. Its ankles fade out behind theirs, so that no outline ends where another goes on."""
    L.open(seen=(f"M0 0H{W}V{LEGS_END}H0Z", L.lin(0, LEGS_END - SEAM, 0, LEGS_END, (0, "#ffffff"), (1, "#ffffff", 0))))
    body(L, g, s)
    L.close()


def standing(L, g, s):
    """Feet flat on the ground, with the shins above them. Light and shade are those of the body."""
    shins = [[p for p in g[edge] if 1040 < p[1] < 1216] for edge in ("outL", "inL", "inR", "outR")]
    feet = [on_standing(g, side, STANDING) for side in "LR"]
    outlines = shins[0] + feet[0] + shins[1][::-1], shins[2] + feet[1][::-1] + shins[3][::-1]
    d = "".join(shape([corner(first), *rest, corner(last)]) for first, *rest, last in outlines)
    L.soft("".join(shape(on_standing(g, side, SHADOW)) for side in "LR"), "#2c1232", 0, 2.4, .42)
    L.fill(d, s["base"])
    L.open(inside=d)
    L.soft(strokes([shins[3] + feet[1][:5], shins[1] + feet[0][:6:-1]]), s["shade"], 30, 8, .85)
    L.soft(strokes([shins[0] + feet[0][:5], shins[2] + feet[1][:6:-1]]), s["shade"], 9, 4, .6)
    legs_shading(L, g, s)
    L.soft(strokes(on_foot(g, side, [(-2, 36), (-9, 58), (-28, 79)]) for side in "LR"), s["light"], 9, 4.5, .75)
    for side in "LR":
        L.soft(taper(on_foot(g, side, [(6, 41), (10, 49), (6, 57)]), 5), s["shade"], 0, 1.8, .8)  # the ankle bone
        L.soft(taper(on_foot(g, side, [(2, 41), (5, 47), (3, 53)]), 4), s["light"], 0, 1.8, .45)
    L.close()
    L.line(strokes(outline[1:-1] for outline in outlines), s["line"], *OUTLINE)
    toes(L, g, s)


SHAPES = {"open": standing, "raised": body}  # bare feet stand


def feet(g, s, kind):
    """They have faded in where the legs begin to fade out."""
    L, top = Layer(), LEGS_END - 2 * SEAM
    L.open(seen=(f"M0 {top}H{W}V{H}H0Z", L.lin(0, top, 0, top + SEAM, (0, "#ffffff", 0), (1, "#ffffff"))))
    L.add(paint((SHAPES[kind], g, s)))
    L.close()
    return L
