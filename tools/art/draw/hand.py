"""What the figure holds: bouquets and bags."""
from draw.flowers import posy
from draw.trims import bow, gem
from kit.colour import cloth
from kit.curves import num, place, shape, strokes
from kit.layer import paint
from kit.maker import maker


def bouquet(L, g, colors):
    ribbon = cloth("#f3e3dc")
    x, y = g["handL"][1] - 2, g["handL"][2] + 30
    L.line(strokes([(x - 8 + i * 2.6, y), (x - 4 + i * 1.4, y + 50), (x - 14 + i * 5, y + 92)]
                   for i in range(7)), "#5f7c55", 3)
    L.fill(f"M{num(x - 9)} {num(y + 34)}h19l-3 28h-13Z", ribbon["base"])
    bow(L, x + 1, y + 50, 15, ribbon, 4.4)
    posy(L, x, y - 8, 52, colors)


def clutch(L, g, c):
    x, y = g["handL"][1] - 2, g["handL"][2] + 84
    case = shape(place([(-46, -24, 1), (0, -28), (44, -24, 1), (48, 32, 1), (0, 36), (-50, 32, 1)], x, y))
    flap = shape(place([(-46, -24, 1), (0, -28), (44, -24, 1), (30, 4), (0, 13), (-32, 4)], x, y))
    L.fill(case, L.lin(x - 46, y - 24, x + 46, y + 34, (0, c["light"]), (.5, c["base"]), (1, c["shade"])))
    L.fill(flap, L.lin(x - 30, y - 24, x + 20, y + 12, (0, c["shine"]), (.6, c["base"]), (1, c["shade"])))
    L.line(case + flap, c["line"], 1.3, .75)
    gem(L, x, y + 12, 6, "#f3d9a0")


@maker("bouquet")
def make_bouquet(g, colors):
    return {"over": paint((bouquet, g, colors))}


@maker("clutch")
def make_clutch(g, color):
    return {"over": paint((clutch, g, cloth(color)))}
