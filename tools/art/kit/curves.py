"""Curves: smooth paths through points, limbs with a width, and placing local points."""
import math
from functools import lru_cache


def num(v, places=1):
    """Shortest text of a number."""
    if places == 1:  # nearly always
        text = f"{v:.1f}"
        return text[:-2] if text[-1] == "0" else text
    return f"{v:.{places}f}".rstrip("0").rstrip(".")


def lerp(a, b, t):
    return a + (b - a) * t


def mid(a, b, t=.5):
    return lerp(a[0], b[0], t), lerp(a[1], b[1], t)


def between(a, b, t):
    """The curve at t between two curves with the same number of points."""
    return [mid(p, q, t) for p, q in zip(a, b)]


def dist(a, b):
    return math.hypot(b[0] - a[0], b[1] - a[1]) or 1e-6


def moved(pts, dx, dy):
    return [(x + dx, y + dy, *rest) for x, y, *rest in pts]


def through(knots, v):
    """The value at v of the straight lines through (v, value) knots; the first and the last run on."""
    (v0, a), (v1, b) = next((pair for pair in zip(knots, knots[1:]) if v <= pair[1][0]), knots[-2:])
    return lerp(a, b, (v - v0) / (v1 - v0))


def corner(p):
    """Marks a point where a curve may turn sharply."""
    return p[0], p[1], 1


def spline(pts, closed=False):
    """Path data of a smooth curve through pts; a third item in a point marks a corner."""
    n = len(pts)
    gaps = [dist(a, b) for a, b in zip(pts, [*pts[1:], pts[0]])]  # behind each point
    tangents = []
    for i, b in enumerate(pts):
        if len(b) > 2 or not closed and i in (0, n - 1):
            tangents.append(None)
            continue
        a, c, d = pts[i - 1], pts[(i + 1) % n], gaps[i - 1] + gaps[i]
        tangents.append(((c[0] - a[0]) / d, (c[1] - a[1]) / d))
    out = [f"M{num(pts[0][0])} {num(pts[0][1])}"]
    for i in range(n if closed else n - 1):
        j = (i + 1) % n
        a, b, d = pts[i], pts[j], gaps[i] / 3
        ta, tb = tangents[i], tangents[j]
        if not ta and not tb:
            out.append(f"L{num(b[0])} {num(b[1])}")
            continue
        c1 = (a[0] + ta[0] * d, a[1] + ta[1] * d) if ta else None
        c2 = (b[0] - tb[0] * d, b[1] - tb[1] * d) if tb else mid(b, c1)
        c1 = c1 or mid(a, c2)
        out.append(f"C{num(c1[0])} {num(c1[1])} {num(c2[0])} {num(c2[1])} {num(b[0])} {num(b[1])}")
    return "".join(out) + ("Z" if closed else "")


def shape(pts):
    return spline(pts, True)


def strokes(curves):
    """Several open curves as one path."""
    return "".join(spline(c) for c in curves)


# How much of two points, and of the curve's directions at them, a point between them has.
BETWEEN = [(2 * t**3 - 3 * t * t + 1, t**3 - 2 * t * t + t, 3 * t * t - 2 * t**3, t**3 - t * t)
           for t in (q / 12 for q in range(1, 13))]


def sample(pts, m):
    """m points evenly spread along the smooth curve through pts; further items, such as radii, follow."""
    n, size = len(pts), len(pts[0])
    tangents = []
    for i, p in enumerate(pts):
        a, c = pts[max(i - 1, 0)], pts[min(i + 1, n - 1)]
        d = (dist(a, p) if i else 0) + (dist(p, c) if i < n - 1 else 0)
        tangents.append([(c[j] - a[j]) / d for j in range(size)])
    fine = [tuple(pts[0])]
    for i in range(n - 1):
        d = dist(pts[i], pts[i + 1])
        ends = [*zip(pts[i], tangents[i], pts[i + 1], tangents[i + 1])]
        for h0, h1, h2, h3 in BETWEEN:
            h1, h3 = h1 * d, h3 * d
            fine.append(tuple([h0 * a + h1 * ta + h2 * b + h3 * tb for a, ta, b, tb in ends]))
    run = [0]
    for a, b in zip(fine, fine[1:]):
        run.append(run[-1] + dist(a, b))
    out, q = [], 0
    for i in range(m):
        s = run[-1] * i / (m - 1)
        while q < len(run) - 2 and run[q + 1] < s:
            q += 1
        t = (s - run[q]) / ((run[q + 1] - run[q]) or 1)
        out.append(tuple([a + (b - a) * t for a, b in zip(fine[q], fine[q + 1])]))
    return out


@lru_cache(maxsize=256)
def finely(edge):
    return sample(edge, 120)


def x_at(edge, y):
    """x of a roughly vertical edge at height y."""
    pts = finely(tuple(edge))
    for a, b in zip(pts, pts[1:]):
        if a[1] <= y <= b[1]:
            return lerp(a[0], b[0], (y - a[1]) / ((b[1] - a[1]) or 1))
    return pts[0][0] if y < pts[0][1] else pts[-1][0]


def sides(limb):
    """Both outlines of a limb given as (x, y, radius) along its centre line."""
    left, right = [], []
    for i, (x, y, r) in enumerate(limb):
        a, b = limb[max(i - 1, 0)], limb[min(i + 1, len(limb) - 1)]
        d = dist(a, b)
        nx, ny = (b[1] - a[1]) / d * r, -(b[0] - a[0]) / d * r
        left.append((x - nx, y - ny))
        right.append((x + nx, y + ny))
    return left, right


def edges(limb, n):
    """Both outlines of a limb that may bend sharply: what would fold over inside the bend is left out."""
    fine = sample(limb, n)
    return [[p for i, p in enumerate(side)
             if i in (0, n - 1) or all(dist(p, q) > q[2] * .95 for q in fine[max(0, i - 4):i + 5])]
            for side in sides(fine)]


def taper(line, width, peak=.5):
    """Outline of a brush stroke along a line: pointed at both ends, widest `peak` of the way along."""
    pts, power = sample([p[:2] for p in line], max(7, len(line))), math.log(.5) / math.log(peak)
    left, right = sides([(x, y, width / 2 * math.sin(math.pi * (i / (len(pts) - 1))**power))
                         for i, (x, y) in enumerate(pts)])
    return shape([corner(pts[0])] + left[1:-1] + [corner(pts[-1])] + right[-2:0:-1])


def tube(limb, tip=True):
    """Closed outline of a limb, with a rounded tip if wanted."""
    left, right = sides(limb)
    a, b = limb[-2], limb[-1]
    k = b[2] * .85 / dist(a, b)
    end = [(b[0] + (b[0] - a[0]) * k, b[1] + (b[1] - a[1]) * k)] if tip else []
    return shape(left + end + right[::-1])


def place(pts, x, y, turn=0, size=1, flip=1):
    """Moves local points to (x, y), turned by degrees and scaled; radii scale too, corners stay."""
    c, s = math.cos(math.radians(turn)) * size, math.sin(math.radians(turn)) * size
    return [(x + p[0] * flip * c - p[1] * s, y + p[0] * flip * s + p[1] * c, *(r * size for r in p[2:]))
            for p in pts]
