"""Stockings and tights: the legs once more, in cloth."""
from kit.curves import corner, shape, x_at

ANKLES = 1232  # the feet are pictures of their own: down to here they all have the same shins


def on_legs(g, top, low=ANKLES):
    """The outline of the cloth on each leg, between two heights."""
    def edge(name):
        start = max(top, g[name][0][1])
        return [corner((x_at(g[name], start), start)), *(p for p in g[name] if start + 12 < p[1] < low - 12),
                corner((x_at(g[name], low), low))]

    return [shape(edge(outer) + edge(inner)[::-1]) for outer, inner in (("outL", "inL"), ("outR", "inR"))]


def hems(L, g, c):
    """The narrow band in which the cloth ends above each foot."""
    for d in on_legs(g, ANKLES, ANKLES + 6):
        L.fill(d, c["base"])
        L.line(d, c["line"], 1.2, .8)
