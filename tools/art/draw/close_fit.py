"""Outlines of small garments that follow the body."""
from draw.necklines import neckline
from kit.curves import lerp, shape, spline, strokes, taper, x_at


def bandeau(g, neck, end):
    """Outline of a top from its neckline down to a straight edge."""
    left, right = ([(x_at(g[k], y) + 2 * way, y) for y in (412, 440, 470, 500, 524, 560, 600, 650, 700)
                    if g["bust"] < y < end - 8]
                   for k, way in (("outL", -1), ("outR", 1)))
    edge = [(x_at(g["outR"], end) + 2, end, 1), ((x_at(g["outL"], end) + x_at(g["outR"], end)) / 2, end + 9),
            (x_at(g["outL"], end) - 2, end, 1)]
    return shape(neckline(g, neck) + right + edge + left[::-1])


def leg_openings(g, low):
    """The curved lower edge of briefs, from the right hip to the left one."""
    (x, y), left, right = g["inL"][0], x_at(g["outL"], low) - 2, x_at(g["outR"], low) + 2
    return [(right, low, 1), (lerp(right, x, .45), lerp(low, y, .42)), (x + 9, y + 5, 1), (x - 9, y + 5, 1),
            (lerp(left, x, .45), lerp(low, y, .42)), (left, low, 1)]


def briefs(g, top, low):
    """Outline of briefs or, with a low leg, of shorts."""
    split = g["inL"][0][0], g["inL"][0][1] + 7, 1
    left, right = ([(x_at(g[k], y) + 2 * way, y) for y in (560, 600, 650, 690, 740) if top + 8 < y < low - 8]
                   for k, way in (("outL", -1), ("outR", 1)))
    if low > split[1]:
        legs = [(x_at(g["outR"], low) + 2, low, 1), (470, low + 8), (x_at(g["inR"], low) - 2, low, 1), split,
                (x_at(g["inL"], low) + 2, low, 1), (354, low + 8), (x_at(g["outL"], low) - 2, low, 1)]
    else:
        legs = leg_openings(g, low)
    mx = (x_at(g["outL"], top) + x_at(g["outR"], top)) / 2
    return shape([(x_at(g["outL"], top) - 2, top, 1), (mx, top + 10),
                  (x_at(g["outR"], top) + 2, top - 5, 1)] + right + legs + left[::-1])


def bust_shading(L, g, c, strength):
    """Light on the bust and the shadow beneath it."""
    y = g["bust"]
    left, right = x_at(g["outL"], y), x_at(g["outR"], y + 6)
    r = (right - left) / 4
    y -= max(0, r - 38) * .6  # a fuller bust reaches up as much as down
    cups = (left + r * 1.02, y), (right - r * 1.02, y + 4)
    L.soft("".join(taper([(x - r, y + r * .2), (x - r * .55, y + r * .82), (x + r * .2, y + r * .95),
                          (x + r * .82, y + r * .55), (x + r, y - r * .2)], r * .42, .6) for x, y in cups),
           c["shade"], 0, 5.2, strength * .9)
    L.soft(strokes([(x - r * .35, y - r * .05), (x, y - r * .15)] for x, y in cups), c["light"], r * .7, 7,
           strength)


def small_piece(L, g, c, d, ground=None, finish=None):
    """Fills an outline close to the body. ground and finish draw under and over its shading."""
    L.fill(d, c["base"])
    L.open(inside=d)
    if ground:
        ground()
    L.soft(spline([p for p in g["outR"] if 380 < p[1] < 790]), c["shade"], 20, 6, .7)
    L.soft(spline([p for p in g["outL"] if 380 < p[1] < 790]), c["light"], 14, 5, .9)
    if g["top"] != "bare":
        bust_shading(L, g, c, .85)
    if finish:
        finish()
    L.close()
    L.line(d, c["line"], 1.1, .55)
