"""Things that stand beside the figure: plain solids, lit from the upper left."""
import math

from kit.curves import shape


def ellipse(x, y, rx, ry, n=12):
    return [(x + rx * math.cos(2 * math.pi * i / n), y + ry * math.sin(2 * math.pi * i / n))
            for i in range(n)]


def solid(L, pts, c, w=1.4):
    """A filled shape with light, shade and an outline in its own tones."""
    xs, ys = [p[0] for p in pts], [p[1] for p in pts]
    d = shape(pts)
    L.fill(
        d,
        L.lin(min(xs), min(ys), max(xs), min(max(ys),
                                             min(ys) + max(xs) - min(xs)), (0, c["light"]), (.45, c["base"]),
              (1, c["shade"])))
    L.line(d, c["line"], w, .7)
    return d


def ground_shadow(L, x0, x1, y=4):
    """A soft shadow on the floor."""
    L.soft(shape(ellipse((x0 + x1) / 2, y, (x1 - x0) / 2, 13)), "#3a2238", 0, 7, .35)
