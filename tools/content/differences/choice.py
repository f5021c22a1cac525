"""Chooses the differences of a scene. Each is measured in the finished picture, so that none is hidden behind
something else, too faint, or too near another."""
import math
import random
from dataclasses import dataclass

import numpy as np

from .scene import SIZE

PLAINLY_OTHER = 48  # of 255, in one channel of a pixel
LEAST_AREA = 260  # of such pixels: less cannot be seen on a phone
LEAST_RADIUS, MOST_RADIUS = 54, 112  # of the circle around it: a finger must hit it, but not by chance


@dataclass(frozen=True)
class Difference:
    thing: int
    parts: list  # that the thing has instead
    x: float
    y: float
    radius: float
    area: int


def paint(backdrop, looks, box=(0, 0, *SIZE)):
    """A part of the picture, with the parts of all things."""
    picture = backdrop.crop(box)
    for part in sorted((part for parts in looks for part in parts), key=lambda part: part.depth):
        left, top = part.left - box[0], part.top - box[1]
        if -part.picture.width < left < picture.width and -part.picture.height < top < picture.height:
            picture.alpha_composite(part.picture, (max(left, 0), max(top, 0)), (max(-left, 0), max(-top, 0)))
    return picture.convert("RGB")


def measure(backdrop, looks, plain, thing, parts):
    """None for a change that would not be fair."""
    both = looks[thing] + parts
    if not both:
        return None
    box = (
        max(min(part.left for part in both), 0),
        max(min(part.top for part in both), 0),
        min(max(part.left + part.picture.width for part in both), SIZE[0]),
        min(max(part.top + part.picture.height for part in both), SIZE[1]),
    )
    changed = paint(backdrop, looks[:thing] + [parts] + looks[thing + 1 :], box)
    distance = np.abs(np.asarray(changed, np.int16) - np.asarray(plain.crop(box), np.int16)).max(axis=2)
    area = int((distance >= PLAINLY_OTHER).sum())
    if area < LEAST_AREA:
        return None
    # The circle holds what is fainter too: a player who sees that is right.
    ys, xs = np.nonzero(distance >= PLAINLY_OTHER // 3)
    x, y = (xs.min() + xs.max()) / 2, (ys.min() + ys.max()) / 2
    radius = max(float(np.hypot(xs - x, ys - y).max()) + 4, LEAST_RADIUS)
    return Difference(thing, parts, box[0] + x, box[1] + y, radius, area) if radius <= MOST_RADIUS else None


def choose(backdrop, things, number, count, area):
    """So many differences, each of about that area."""
    chance, looks = random.Random(-number), [thing.parts for thing in things]
    plain = paint(backdrop, looks)
    fair = [
        difference
        for index, thing in enumerate(things)
        for change in thing.changes
        if (difference := measure(backdrop, looks, plain, index, change()))
    ]

    def misfit(one):
        """There are many ornaments: without a handicap they would be all that differs."""
        return abs(math.log(one.area / area)) + 1.6 * chance.random() + 0.7 * things[one.thing].is_ornament

    chosen = []
    for one in sorted(fair, key=misfit):
        if len(chosen) < count and all(
            one.thing != other.thing
            and math.hypot(one.x - other.x, one.y - other.y) >= one.radius + other.radius
            for other in chosen
        ):
            chosen.append(one)
    return chosen
