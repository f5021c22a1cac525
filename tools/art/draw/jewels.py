"""Jewellery."""
from draw.trims import gem, pearl
from kit.bodies import HEAD_AT
from kit.colour import GOLD
from kit.curves import lerp, sample, spline
from kit.layer import paint
from kit.maker import maker


def necklace(L, cut):
    low = {"pearls": 335, "pendant": 352, "collar": 326}[cut]
    line = sample([(376, 293), (380, 308), (389, lerp(308, low, .72)), (402, low), (416, lerp(309, low, .72)),
                   (427, 310), (431, 295)], 60)
    if cut == "pearls":
        for x, y in sample(line, 21):
            pearl(L, x, y, 4.1)
    if cut == "pendant":
        L.line(spline(sample(line, 9)), GOLD, 1.5)
        L.dot(402, low + 5, 8.8, GOLD)
        gem(L, 402, low + 5, 7, "#9fc3e8")
    if cut == "collar":
        for i, (x, y) in enumerate(sample(line, 19)):
            gem(L, x, y, 3.4 + 1.8 * (1 - abs(i - 9) / 9))
            if i % 2 and 3 < i < 15:
                gem(L, lerp(402, x, 1.12), y + 9, 2.8)


def earrings(L, color):
    L.open(HEAD_AT)
    for x, y in ((61, 30), (-55, 28)):
        L.line(f"M{x} {y}V{y + 9}", GOLD, 1.2)
        gem(L, x, y, 3)
        gem(L, x, y + 15, 5.4, color)
    L.close()


@maker("necklace")
def make_necklace(_, cut):
    return {"over": paint((necklace, cut))}


@maker("earrings", fitted=False)
def make_earrings(_, color):
    return {"over": paint((earrings, color))}
