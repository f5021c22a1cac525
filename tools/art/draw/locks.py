"""Locks of hair between guide curves, and tight curls: what all hairstyles are made of."""
import math
import random

from kit.colour import mix
from kit.curves import between, corner, dist, lerp, mid, place, sample, shape, taper

# Guides run from root to tip in head units: the first lies near the face, the second outside.
PARTED = dict(right=[(13, -69), (34, -62), (51, -41), (59, -12)],
              left=[(15, -69), (0, -55), (-26, -42), (-47, -24)])
MIDDLE = dict(right=[(-4, -68), (26, -58), (49, -37), (60, -8)],
              left=[(-3, -68), (-26, -58), (-46, -37), (-55, -8)])
STEPS = 25  # points along a lock
SHINE = 56  # how far from the root the light lies on the hair


def waved(a, b, wave, turns, tip, phase):
    """Both edges of a lock between two guides; after `tip` of its length it runs to a point."""
    left, right, last = [], [], len(a) - 1
    for k in range(last + 1):
        s = k / last
        before, after = (mid(a[q], b[q]) for q in (max(k - 1, 0), min(k + 1, last)))
        bend = wave * min(1, s * 1.6)**1.5 * math.sin(2 * math.pi * turns * s + phase) / dist(before, after)
        x, y = mid(a[k], b[k])
        x, y = x + (after[1] - before[1]) * bend, y - (after[0] - before[0]) * bend
        half = max(.02, 1 if s < tip else math.cos((s - tip) / (1 - tip) * math.pi / 2)) / 2
        dx, dy = (b[k][0] - a[k][0]) * half, (b[k][1] - a[k][1]) * half
        left.append((x - dx, y - dy))
        right.append((x + dx, y + dy))
    return left, right


def stretch(line, start, end):
    """The part of a line between two shares of its length."""
    last = len(line) - 1
    steps = (last * lerp(max(0, start), min(1, end), i / 8) for i in range(9))
    return [mid(line[min(int(k), last - 1)], line[min(int(k), last - 1) + 1], k - min(int(k), last - 1))
            for k in steps]


def tress(L, a, b, c, rnd, wave=0, turns=0, tip=.72):
    """One lock in three tones: a dark edge, light streaks, and its piece of the broken band of shine."""
    left, right = waved(a, b, wave, turns, tip, rnd.uniform(-.45, .45))
    long = sum(dist(p, q) for p, q in zip(left, left[1:]))
    wide = max(dist(p, q) for p, q in zip(left, right))
    d = shape([corner(left[0])] + left[2:-1:2] + [corner(left[-1]), corner(right[-1])] + right[2:-1:2][::-1] +
              [corner(right[0])])
    crest = min(.45, SHINE / long) + rnd.uniform(-.03, .03)
    lights = [crest + i / max(turns, 1.9) for i in range(3) if crest + i / max(turns, 1.9) < .88]
    body = mix(c["base"], rnd.choice((c["dark"], c["light"])), rnd.uniform(0, .26))
    stops = [(0, c["dark"])]
    for at, following in zip(lights, lights[1:] + [1.2]):
        stops += [(round(at - .09, 2), body), (round(at, 2), mix(body, c["light"], .6)),
                  (round(min(1, lerp(at, following, .55)), 2), mix(body, c["dark"], .55))]
    L.fill(d, L.lin(*mid(left[0], right[0]), *mid(left[-1], right[-1]), *stops))

    def streak(u, start, end, width):
        return taper(stretch(between(left, right, u), start, end), width)

    # The dark edge narrows with its lock: what stuck out of a narrow one showed as grey around the head.
    shaded = [mid(p, q, 1 - .24 * math.sin(math.pi * k / (len(left) - 1))) for k, (p, q) in enumerate(zip(left, right))]
    L.fill(shape([corner(right[0])] + right[2:-1:2] + [corner(right[-1])] + shaded[-3:0:-2]) + streak(.04, 0, 1, 1.3),
           c["deep"], .42)
    L.fill("".join(streak(rnd.uniform(.15, .8), rnd.uniform(0, .3), rnd.uniform(.6, 1), rnd.uniform(.6, 1.4))
                   for _ in range(3)), c["dark"], .55)
    L.fill("".join(streak(rnd.uniform(.15, .7), rnd.uniform(.05, .35), rnd.uniform(.6, .95),
                          rnd.uniform(.6, 1.6))
                   for _ in range(2)), c["light"], .5)
    for at, strength in zip(lights, (.6, .36, .26)):
        glints = [(rnd.uniform(.12, .78), at + rnd.uniform(-7, 7) / long, rnd.uniform(7, 20) / long)
                  for _ in range(max(1, round(wide / 4)))]
        L.fill("".join(streak(u, s - reach, s + reach, rnd.uniform(.8, 2.2)) for u, s, reach in glints),
               c["shine"],
               strength)


def strand(L, line, c, width=2.4, wave=0, turns=1, phase=0):
    """A few hairs on their own."""
    fine = sample(line, STEPS)
    curl, _ = waved(fine, fine, wave, turns, 2, phase)
    L.fill(taper(curl[::2], width, .35), c["base"], .92)
    L.fill(taper(stretch(curl, .15, .7), width * .35), c["light"], .7)


def tresses(L, a, b, c, n, seed, wave=0, turns=0, tip=.72, uneven=0, over=.75, loose=0):
    """n overlapping locks between the guides, the outer ones first. loose: how many strands escape them."""
    rnd = random.Random(seed)
    a, b = sample(a, STEPS), sample(b, STEPS)
    for i in reversed(range(n)):
        t, half = (i + .5 + rnd.uniform(-.15, .15) * (0 < i < n - 1)) / n, over / n
        k = round(STEPS * rnd.uniform(1 - uneven, 1))
        tress(L, between(a, b, max(0, t - half))[:k], between(a, b, min(1, t + half))[:k], c, rnd, wave,
              turns, tip)
    for i in range(loose):
        root, end = ((.85, 1.22), (.3, -.16), (.95, 1.1), (.25, .9), (.6, 1.3))[i]
        first, last = rnd.randint(1, 5), STEPS - rnd.randint(1, 7)
        line = [mid(a[k], b[k], lerp(root, end, math.sin((k - first) / (last - first) * 2)))
                for k in range(first, last + 1, 2)]
        strand(L, line, c, rnd.uniform(1, 1.9), wave * .7 + 1, (turns or 1) * .8, rnd.uniform(0, 1))


def behind(c):
    """Darker tones for the hair at the back of the head."""
    return dict(c, base=mix(c["base"], c["dark"], .75), dark=mix(c["dark"], c["deep"], .6), light=c["base"],
                shine=mix(c["base"], c["light"], .5))


def coils(L, c, seed, *rings, at=(3, -10)):
    """Tight curls on arcs around a point: (how many, radius x, radius y, from angle, to angle, size)."""
    rnd = random.Random(seed)
    hook = [(-.9, .3), (-.7, -.55), (.1, -.9), (.8, -.3), (.55, .5), (-.1, .4)]
    for n, rx, ry, start, end, r in rings:
        for i in range(n):
            turn = math.radians(lerp(start, end, i / (n - 1)))
            x = at[0] + rx * math.cos(turn) + rnd.uniform(-3, 3)
            y = at[1] + ry * math.sin(turn) + rnd.uniform(-3, 3)
            lit = min(1, max(.15, .45 - (x + y) / 260 + rnd.uniform(-.2, .2)))
            L.dot(x, y, r * .86,
                  L.rad(x - r * .3, y - r * .35, r * 1.3, (0, mix(c["base"], c["light"], lit * .55)),
                                       (1, c["dark"])))
            for tone, op, reach in (("base", 1, .85), ("deep", .6, .6), ("light", lit, .55)):
                spots = [place([(0, r * reach * rnd.uniform(.6, 1))], x, y, rnd.uniform(0, 360))[0]
                         for _ in range(3)]
                L.fill("".join(taper(place(hook, *spot, rnd.uniform(0, 360), r * rnd.uniform(.25, .42)),
                                     r * .13)
                               for spot in spots), c[tone], op)
