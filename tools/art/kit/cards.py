"""How an item is shown on its tray card."""
from functools import lru_cache

from PIL import Image, ImageDraw

from draw.hats import towel
from draw.sitter import sitter
from kit.bodies import BODIES
from kit.layer import joined, paint
from kit.render import close_up, content, draw, extent, stack

CARD = 262, 278  # pixels of a thumbnail: the shape of a card's window
NARROW = 222 / CARD[0]  # the fixed frames below are for a narrower one

EYES, LIPS, FACE, HEAD = (340, 122, 124), (356, 184, 88), (319, 84, 168), (266, 22, 276)
LEFT_WRIST, LEFT_FINGERS = (218, 618, 84), (210, 690, 76)
# Fixed frames on the figure's canvas: left, top, width. Items with one are shown on a sitter, so that they
# can be compared; all others are framed by their own content.
# A key is a category, or category/placement, or category/body.
FRAMES = {
    "hair": HEAD,
    "eyes": EYES,
    "lips": LIPS,
    "eyeliner": EYES,
    "eyelashes": EYES,
    "eyecolor": EYES,
    "contour": FACE,
    "blush": FACE,
    "highlighter": FACE,
    "freckles": FACE,
    "face": FACE,
    "bodyart": (308, 206, 190),
    "mydsleeve": (216, 190, 400),
    "rudedizaface/eyes": EYES,
    "rudedizaface/lips": LIPS,
    "rudedizaface/hair": HEAD,
    "shoes": (294, 1136, 194),
    "shoes/man": (256, 1050, 270),
    "jewellery/piercing": (356, 164, 88),
    "jewellery/hand": LEFT_WRIST,
    "jewellery/left_hand": LEFT_WRIST,
    "jewellery/right_hand": (470, 536, 84),
    "jewellery/fingers": LEFT_FINGERS,
    "jewellery/left_finger": LEFT_FINGERS,
    "jewellery/right_finger": (430, 578, 76),
    "accessory/head_hand": HEAD,
    "accessory/hand": (170, 560, 180),
    "accessory/hand_leg": (206, 640, 220),
}
# Fixed frames without a sitter, by category or maker.
WHOLE = {
    "skintone": (268, 56, 270),
    "bg": (0, 200, 800),
    "groom": (482, 20, 330),
    "mydpattern": (158, 420, 500),
    "ring": (290, 632, 220),
    "effects": (20, 560, 300),
    "veil": (164, 40, 480),
    "mantilla": (214, 40, 380),
}
GROWING = {"shoes"}  # categories whose frame grows upwards for tall items
FILLED, JEWELS_FILL = .91, .74  # how much of its card a thing takes
LOWER = .03  # how far below the card's middle it lies: ribbons hang over the upper edge, where necklines are
# What is sheer or small and bright vanishes on the tray's pink: these categories and makers lie on velvet.
ON_VELVET = {"effects", "jewellery", "mydsleeve", "mydtrail", "trail", "veil", "mantilla", "birdcage"}
VELVET = "#7b4a74", "#45264a"
# Behind other things that are shown whole: what is pale needs a darker ground than what is not.
PLUM, ROSE = ("#b0849e", "#885c7c"), ("#ecc8d6", "#d69ab4")
PALE = 150  # the least lightness, up to 255, of most of it
# What fills its card as it always did: a cut of a face or a place, less high. Of others more is seen at the sides.
CUT = set("""hair eyes lips eyeliner eyelashes eyecolor contour blush highlighter freckles face rudedizaface skintone bg
             groom ring jewellery""".split())
# On the card's own rose: faces and places. "Make your dress" has a grey of its own.
BARE = CUT - {"groom"} | {"closeup"}


def height_of(width):
    return width * CARD[1] / CARD[0]


def box_of(layer):
    """(left, top, right, bottom) of what a layer shows clearly."""
    x, y, w, h = extent(layer)
    scale = min(1, 300 / max(w, h))
    x0, y0, x1, y1 = (v / scale for v in content(draw(layer, x, y, w, h, scale), 40))
    return x + x0, y + y0, x + x1, y + y1


def around(box, filled):
    """The frame that a box fills so far."""
    x0, y0, x1, y1 = box
    width = max((x1 - x0) * 1.07, (y1 - y0) * CARD[0] / CARD[1], 24) / filled
    return (x0 + x1 - width) / 2, (y0 + y1 - height_of(width)) / 2 - height_of(width) * LOWER, width


def grown(frame, top):
    """A frame that reaches up to `top` and keeps its foot."""
    x, y, width = frame
    more = max(0, y - top) * CARD[0] / CARD[1]
    return x - more / 2, min(y, top), width + more


def with_sitter(item):
    """The fixed frame on the sitter, as far to the side as the item's body is; or None."""
    keys = f"{item.category}/{item.placement}", f"{item.category}/{item.bodies[0]}", item.category
    frame = next((FRAMES[key] for key in keys if key in FRAMES), None)
    if frame in (LEFT_WRIST, LEFT_FINGERS, FRAMES["accessory/hand"]):
        (x, y), (slim_x, slim_y) = (BODIES[body]["handL"][1:3] for body in (item.bodies[0], "slim"))
        return frame[0] + x - slim_x, frame[1] + y - slim_y, frame[2]
    return frame


def view(layer, frame):
    x, y, width = frame
    return close_up(layer, (x, y, width, height_of(width)), CARD[0] / width).resize(CARD)


def fitted(frame, category):
    """A fixed frame in the shape of the card."""
    x, y, width = frame
    wide = width / NARROW
    if category in CUT:
        return x, y + (height_of(wide) - height_of(width)) / 2, width
    return x - (wide - width) / 2, y, wide


@lru_cache(maxsize=None)
def sitter_in(body, frame, painted, hair):
    return view(sitter(BODIES[body], painted=painted, hair=hair), frame)


@lru_cache(maxsize=None)
def rounded():
    shape = Image.new("L", (CARD[0] * 4, CARD[1] * 4))
    ImageDraw.Draw(shape).rounded_rectangle((0, 0, shape.width - 1, shape.height - 1), 96, 255)
    return shape.resize(CARD, Image.LANCZOS)


def on_ground(picture, thing):
    """On a soft gradient with which it fills its card, chosen by the lightness of the thing itself."""
    tones = sorted(.3 * r + .59 * g + .11 * b for r, g, b, a in thing.resize((52, 56)).getdata() if a > 200)
    top, foot = PLUM if tones and tones[len(tones) // 2] > PALE else ROSE
    ground = Image.composite(*(Image.new("RGBA", CARD, c) for c in (foot, top)),
                             Image.linear_gradient("L").resize(CARD))
    card = stack([ground, picture])
    card.putalpha(rounded())
    return card


def on_velvet(picture):
    glow = Image.radial_gradient("L").resize(CARD)
    card = stack([Image.composite(*(Image.new("RGBA", CARD, c) for c in VELVET[::-1]), glow), picture])
    card.putalpha(rounded())
    return card


def card(item, planes):
    """The thumbnail: the whole item, with nothing cut out of it."""
    back, beneath = ([planes[p]] if p in planes else [] for p in ("back", "beneath"))
    front = [planes[p] for p in ("under", "pocket", "over", "card") if p in planes]
    frame = with_sitter(item)
    if frame:
        bare_head = frame == HEAD and item.maker == "hair" or frame in (EYES, FACE)
        if item.category in GROWING:
            frame = grown(frame, box_of(joined(*front))[1] - 8)
        if frame in (EYES, FACE):  # masks lie over the towel, all other make-up ends beneath it
            front.insert(len(front) - (item.category == "face"), paint((towel, )))
        seen = fitted(frame, item.category)
        thing = view(joined(*front), seen)
        picture = stack([*(view(layer, seen) for layer in back),
                         sitter_in(item.bodies[0], seen, frame not in (EYES, LIPS, FACE), not bare_head),
                         *(view(layer, seen) for layer in beneath), thing])
    else:
        whole = planes.get("alone") or joined(*back, *beneath, *front)
        filled = JEWELS_FILL if item.category == "jewellery" else FILLED
        fixed = WHOLE.get(item.category) or WHOLE.get(item.maker)
        thing = picture = view(whole, fitted(fixed, item.category) if fixed else around(box_of(whole), filled))
    if ON_VELVET & {item.category, item.maker} and item.placement != "blank":
        return on_velvet(picture)
    is_bare = item.category in BARE or item.category.startswith("myd") or item.placement == "blank"
    return picture if is_bare else on_ground(picture, thing)
