"""Stockings and tights: the legs once more, in cloth."""
from kit.curves import corner, shape, x_at
from kit.layer import H, W

ANKLES, FADE = 1272, 46  # the feet are pictures of their own: the cloth fades out above them


def on_legs(g, top):
    """The outline of the cloth on each leg, from a height down."""
    def edge(name):
        start = max(top, g[name][0][1])
        return [corner((x_at(g[name], start), start)), *(p for p in g[name] if start + 12 < p[1] < ANKLES - 12),
                corner((x_at(g[name], ANKLES), ANKLES))]

    return [shape(edge(outer) + edge(inner)[::-1]) for outer, inner in (("outL", "inL"), ("outR", "inR"))]


def sheer(L):
    """Begins a group that fades out at the ankles."""
    L.open(seen=(f"M0 0H{W}V{H}H0Z", L.lin(0, ANKLES - FADE, 0, ANKLES, (0, "#ffffff"), (1, "#ffffff", 0))))
