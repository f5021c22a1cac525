"""The bare figures in all skin tones."""
from draw.face import head
from draw.feet import SHAPES, feet, legs
from draw.figure import arms
from draw.holds import hands, hangs
from draw.makeup import eyes, lips
from draw.mens_hair import short
from draw.updos import swept
from kit.bodies import HEAD_AT
from kit.colour import SKINS, hair_tones, mix
from kit.layer import Layer, joined, paint
from kit.maker import maker


@maker("skin")
def make_skin(g, skin, face, brow, **own):
    """The bare figure that all items are laid on, and apart from it what its hanging hands and its feet may do."""
    s, man = SKINS[skin], face == "man"
    hair = Layer()
    hair.open(HEAD_AT)
    (short if man else swept)(hair, hair_tones(brow))
    hair.close()
    looks = paint((eyes, "#6b4a2f", s["shade"], man), (lips, mix(s["blush"], s["deep"], .3), man))
    looks.add(hair)
    apart = "".join(side for side in "LR" if hangs(g, side))
    return {"over": joined(paint((legs, g, s)), paint((head, s, brow, face, own)), paint((arms, g, s, apart))),
            "card": looks, "limbs": hands(g, s) | {("feet", shape): feet(g, s, shape) for shape in SHAPES}}
