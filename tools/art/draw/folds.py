"""Folds of cloth that hangs freely: sleeves, capes and drapes. Those of skirts are a part of their surface."""
import math

from kit.curves import corner, lerp, shape

# Where creases lie across a piece of cloth, from -1 to 1, and how far down they begin: never two alike side by side.
CREASES = (-.74, .06), (-.32, 0), (-.08, .34), (.36, .02), (.6, .28), (.86, .1)


def fall(L, at, c, creases=CREASES, wide=.085, is_open=True, strength=1):
    """Shaded creases with a lit ridge beside each, on the surface at(u, t): u across, t down from 0 to 1. To an open end
    they grow, in a cuff they meet again."""
    steps = [k / 8 for k in range(9)]

    def wedges(off, half):
        found = ""
        for u, start in creases:
            swell = [half * (k if is_open else math.sin(math.pi * k)**.8) for k in steps]
            one, other = ([at(u + off + way * w, lerp(start, 1, k)) for k, w in zip(steps, swell)] for way in (-1, 1))
            found += shape([corner(one[0])] + one[1:-1] + [corner(one[-1]), corner(other[-1])] + other[-2:0:-1])
        return found

    L.soft(wedges(0, wide), c["deep"], 0, 2.4, .46 * strength)
    L.soft(wedges(wide * 1.65, wide * .82), c["shine"], 0, 2.2, .6 * strength)
