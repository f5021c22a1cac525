"""Locks of hair between guide curves, and tight curls: what all hairstyles are made of."""
import math
import random

from kit.colour import mix
from kit.curves import between, corner, dist, lerp, mid, place, sample, shape, spline, strokes

# Guides run from root to tip in head units: the first lies near the face, the second outside.

PARTED = dict(right=[(14, -88), (36, -74), (53, -46), (60, -12)],
              left=[(14, -88), (2, -70), (-24, -50), (-46, -26)])


def tress(L, a, b, c, rnd, wave, turns, tip):
    """One lock between two guides: waves, a lit crown, single strands and, after `tip`, a pointed end."""
    left, right, m, phase = [], [], len(a), rnd.uniform(-.25, .25)
    for k in range(m):
        s = k / (m - 1)
        before, after = (mid(a[q], b[q]) for q in (max(k - 1, 0), min(k + 1, m - 1)))
        bend = wave * min(1, s * 1.6)**1.5 * math.sin(2 * math.pi * turns * s + phase) / dist(before, after)
        x, y = mid(a[k], b[k])
        x, y = x + (after[1] - before[1]) * bend, y - (after[0] - before[0]) * bend
        w = max(.04, 1 if s < tip else math.cos((s - tip) / (1 - tip) * math.pi / 2)**.8) / 2
        dx, dy = (b[k][0] - a[k][0]) * w, (b[k][1] - a[k][1]) * w
        left.append((x - dx, y - dy))
        right.append((x + dx, y + dy))
    d = shape([corner(left[0])] + left[1:] + right[1:][::-1] + [corner(right[0])])
    bands = int(turns * 2)
    stops = [(0, c["dark"]), (.1, c["base"]), (.23, c["light"]), (.36, c["base"])]
    stops += [(round(.36 + .6 * k / (bands + .2), 2), c["dark"] if k % 2 else mix(c["base"], c["light"], .7))
              for k in range(1, bands + 1)] + [(1, c["dark"])]
    L.fill(d, L.lin(*mid(left[0], right[0]), *mid(left[-1], right[-1]), *stops))
    strands = {"deep": [], "dark": [], "light": [], "shine": []}
    for i in range(5):
        line = between(left, right, (i + rnd.uniform(.15, .85)) / 5)
        strands[rnd.choice(list(strands))].append(line[rnd.randint(0, 2):m - rnd.randint(1, 3)])
    for tone, lines in strands.items():
        if lines:
            L.line(strokes(lines), c[tone], rnd.uniform(.8, 1.6), .42)
    L.line(d, c["deep"], .9, .55)


def tresses(L, a, b, c, n, seed, wave=0, turns=0, tip=.72, uneven=0, over=.75):
    """n overlapping locks between the guides, the outer ones first."""
    rnd = random.Random(seed)
    a, b = sample(a, 13), sample(b, 13)
    for i in reversed(range(n)):
        t, h = (i + .5) / n, over / n
        k = round(13 * rnd.uniform(1 - uneven, 1))
        tress(L, between(a, b, max(0, t - h))[:k], between(a, b, min(1, t + h))[:k], c, rnd, wave, turns, tip)


def behind(c):
    """Darker tones for the hair at the back of the head."""
    return dict(c, base=mix(c["base"], c["dark"], .6), light=c["base"], shine=c["light"])


def fringe_shadow(L):
    """The soft shadow that parted hair throws on the face."""
    L.soft(
        strokes([[(12, -84), (0, -66), (-23, -45), (-44, -20), (-53, 8)],
                 [(16, -84), (36, -70), (51, -44), (57, -10)]]), "#5a2426", 9, 3.5, .3)


def coils(L, c, seed, *rings, at=(3, -10)):
    """Tight curls on arcs around a point: (how many, radius x, radius y, from angle, to angle, size)."""
    rnd = random.Random(seed)
    for n, rx, ry, start, end, r in rings:
        for i in range(n):
            turn = math.radians(lerp(start, end, i / (n - 1)))
            x = at[0] + rx * math.cos(turn) + rnd.uniform(-3, 3)
            y = at[1] + ry * math.sin(turn) + rnd.uniform(-3, 3)
            ball = [(-1, 0), (-.6, -.8), (.2, -1), (1, -.3), (.8, .7), (-.2, 1)]
            spiral = [(math.cos(t * 1.1) * (.85 - t * .11), math.sin(t * 1.1) * (.85 - t * .11))
                      for t in range(7)]
            ball, spiral = (place(p, x, y, rnd.uniform(0, 360), r) for p in (ball, spiral))
            L.fill(shape(ball), c["base"] if rnd.random() < .5 else mix(c["base"], c["dark"], .5))
            L.line(shape(ball), c["deep"], 1, .6)
            L.line(spline(spiral), c["light"] if x + y < 0 else mix(c["base"], c["light"], .4), 1.8, .7)
