"""The groom who stands beside the bride: a whole dressed man in one picture."""
from draw.face import head
from draw.feet import feet, legs
from draw.figure import arms
from draw.hair import make_hair
from draw.makeup import eyes, lips
from draw.shoes import draw_shoes
from draw.suits import make_jacket
from draw.trousers import draw_trousers
from kit.bodies import MAN
from kit.colour import SKINS, cloth, mix
from kit.layer import Layer
from kit.maker import maker


@maker("groom", fitted=False)
def make_groom(_, skin, hair, iris, trousers=None, style="short", shoes="#4a2f28", **suit):
    s, L = SKINS[skin], Layer(frame=(0, 0, 1000, 1420))
    planes = make_jacket(MAN, **suit)
    L.open("translate(236 -16) scale(1.012)")
    if "back" in planes:
        L.add(planes["back"])
    legs(L, MAN, s)
    L.add(feet(MAN, s, "open"))
    head(L, s, hair, "man")
    eyes(L, iris, s["shade"], True)
    lips(L, mix(s["blush"], s["deep"], .5), True, "smile")
    L.add(make_hair(MAN, style, hair)["over"])
    draw_shoes(L, MAN, cloth(shoes), laces=True)
    draw_trousers(L, MAN, cloth(trousers or suit["color"]), "slim")
    L.add(planes["under"])
    arms(L, MAN, s, pocket=True)
    L.add(planes["pocket"])
    L.add(planes["over"])
    L.close()
    return {"over": L}
