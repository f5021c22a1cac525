"""Roses, leaves and bunches of them."""
import random

from kit.colour import cloth, mix
from kit.curves import place, shape, strokes


def rose(L, c):
    """A rose of radius 20, defined once per colour for Layer.use."""
    t, petal = cloth(c), [(-.62, -.2), (-.56, -.78), (0, -1), (.56, -.78), (.62, -.2), (0, .15)]
    art = "".join(f'<path d="{shape(place(petal, 0, 0, turn + 360 / n * i, r))}" fill="{t[tone]}"/>'
                  for n, r, tone, turn in ((6, 20, "shade", 0), (5, 16.5, "base", 25), (5, 13, "light", 60),
                                           (4, 9.5, "base", 10), (3, 6.5, "shade", 50)) for i in range(n))
    return L.define(("rose", c),
                    f'<g id="@" stroke="{t["deep"]}" stroke-width=".7" stroke-opacity=".55">{art}'
                    f'<path d="M-3 1C-3-4 4-4 4 0C4 4-1 4-1 1" fill="none" stroke-width="1.4"/></g>')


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
