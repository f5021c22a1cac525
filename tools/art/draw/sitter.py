"""The sitter: who shows on a card what makes no sense without a wearer. Shoes bring her feet."""
from draw.close_fit import bandeau, small_piece
from draw.face import head
from draw.feet import legs
from draw.figure import arms
from draw.hair import make_hair
from draw.makeup import PLAIN_EYES, PLAIN_LIPS, eyes, lips
from kit.bodies import MAN
from kit.colour import SKINS, cloth
from kit.layer import joined, paint

SKIN, HAIR = SKINS["tan"], "#6b4028"


def sitter(g, painted=True, hair=True):
    """painted: with eyes and lips."""
    man = g is MAN
    L = paint((legs, g, SKIN), (head, SKIN, HAIR, "man" if man else "oval"))
    small_piece(L, g, cloth("#8f9cc0" if man else "#c98aa0"), bandeau(g, "jewel" if man else "straight", 760))
    arms(L, g, SKIN)
    if painted:
        eyes(L, *PLAIN_EYES, man, wing=.4)
        lips(L, PLAIN_LIPS, man)
    if not hair:
        return L
    planes = make_hair(g, "short" if man else "chignon", HAIR)
    return joined(*[planes["back"]] if "back" in planes else [], L, planes["over"])
