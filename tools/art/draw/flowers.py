"""Roses, leaves and bunches of them."""
import random

from kit.colour import cloth, mix
from kit.curves import place, shape, strokes
from kit.layer import stamp


def rose(L, c):
    """A rose of radius 20, defined once per colour for Layer.use."""
    t, rnd = cloth(c), random.Random(2)
    throat = mix(t["shade"], "#b0405a", .18)
    glow = L.rad(0, 0, 20, (.3, throat), (.72, t["base"]), (1, t["light"]))
    petal = shape(place([(0, .1), (-.52, -.3), (-.6, -.72), (-.24, -.98), (.06, -.93), (.34, -.99),
                         (.62, -.66),
                         (.5, -.26)], 0, 0, 0, 20))
    # Petals grow in a spiral, each smaller than the last and shaded towards its foot.
    petals = [stamp(L.define(("petal", c), f'<path id="@" d="{petal}" fill="{glow}"/>'), 0, -i * .1,
                    (1.04 - .05 * i) * rnd.uniform(.95, 1.05) if i > 3 else 1.02, i * 137.5)
              for i in range(17)]
    return L.define(("rose", c),
                    f'<g id="@" stroke="{mix(t["deep"], throat, .4)}" stroke-width=".7" stroke-opacity=".6">'
                    f'{"".join(petals)}<circle cy="-1.6" r="1.5" fill="{throat}"/></g>')


def leaves(L, places, c="#7f9a72"):
    """Leaves as (x, y, turn, length), in three tones of one green."""
    t, ribs = cloth(c), []
    groups = {t["base"]: "", t["shade"]: "", mix(c, "#ffffff", .2): ""}
    for i, (x, y, turn, r) in enumerate(places):
        groups[list(groups)[i % 3]] += shape(place([(0, 0, 1), (.26, .45), (0, 1, 1), (-.26, .45)], x, y,
                                                   turn, r))
        ribs.append(place([(0, .1), (.03, .85)], x, y, turn, r))
    for tone, d in groups.items():
        L.fill(d, tone)
    L.line(strokes(ribs), t["deep"], .7, .6)


def posy(L, x, y, r, colors):
    """A rounded bunch of roses with leaves and small white buds."""
    rnd = random.Random(3)
    leaves(L, [(*place([(0, r * .6)], x, y, a)[0], a + rnd.uniform(-20, 20), r * rnd.uniform(.55, .8))
               for a in range(0, 360, 24)])
    spots = [(.74, a) for a in range(0, 360, 40)] + [(.4, a) for a in range(20, 360, 72)] + [(0, 0)]
    for i, (out, a) in enumerate(spots):
        L.use(rose(L, colors[i % len(colors)]), *place([(0, r * out)], x, y, a)[0],
              r * rnd.uniform(.0148, .018), rnd.uniform(0, 90))
    for a in range(20, 360, 60):
        bx, by = place([(0, r * rnd.uniform(.8, 1))], x, y, a)[0]
        for dx, dy in ((0, 0), (4, 3), (-3, 4)):
            L.dot(bx + dx, by + dy, 2, "#fffaf2")
