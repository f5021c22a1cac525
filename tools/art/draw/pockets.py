"""The pocket in which a man's hand lies: drawn in front of the hand, on whatever he wears there."""
from kit.bodies import in_pocket
from kit.colour import mix
from kit.curves import shape, spline, taper
from kit.layer import Layer


def has_hand(g):
    return g["handR"][0] == "pocket"


def hand_below(L, g, c):
    """The hand under the cloth, and the shadow that the edge throws on it."""
    L.soft(taper(in_pocket(g, [(-15, -3), (0, -1), (15, -3)]), 7), "#2c1232", 0, 2.2, .5)
    L.soft(taper(in_pocket(g, [(-2, 10), (-1, 30), (5, 52)]), 20), c["light"], 0, 6, .4)
    L.soft(taper(in_pocket(g, [(17, 8), (18, 30), (16, 54)]), 8), c["deep"], 0, 4, .3)
    L.soft(taper(in_pocket(g, [(-17, 8), (-17, 30), (-8, 54)]), 6), c["deep"], 0, 4, .22)


def welt(g, c):
    """A jacket's pocket: a narrow band of its own cloth."""
    L = Layer()
    hand_below(L, g, c)
    band = shape(in_pocket(g, [(-25, -3.5, 1), (0, -2.5), (26, -3.5, 1), (26, 3, 1), (0, 4.5), (-25, 3.5, 1)]))
    L.soft(band, c["deep"], 0, 2.4, .5)
    L.fill(band, mix(c["base"], c["light"], .5))
    L.line(band, c["line"], 1.1, .8)
    return L


def slit(g, c):
    """The slanted pocket of trousers, with a stitched edge."""
    L = Layer()
    hand_below(L, g, c)
    L.line(spline(in_pocket(g, [(-24, -2), (0, -1), (30, -2)])), c["line"], 2, .9)
    L.line(spline(in_pocket(g, [(-24, 2), (0, 3), (30, 2)])), c["shine"], 1.2, .7)
    return L
