"""How an item is framed on its tray card."""

CARD = 222, 278  # pixels of a thumbnail

EYES, LIPS, FACE, HEAD = (337, 106, 132), (350, 168, 96), (315, 66, 176), (218, 2, 376)
LEFT_WRIST, LEFT_FINGERS = (196, 618, 108), (206, 678, 80)
# Fixed frames on the figure's canvas: left, top, width. Items with one are shown on a pale bust, so that they
# can be compared; all others are framed by their own content. A key is a category, or category/placement, or
# category/body.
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
    "bodyart": (294, 262, 216),
    "rudedizaface/eyes": EYES,
    "rudedizaface/lips": LIPS,
    "rudedizaface/hair": HEAD,
    "shoes": (272, 1132, 190),
    "shoes/man": (284, 1136, 216),
    "jewellery/neck": (336, 236, 132),
    "jewellery/ears": (322, 148, 164),
    "jewellery/neck_ear": (296, 148, 214),
    "jewellery/neck_ear_head": (286, 70, 236),
    "jewellery/piercing": (350, 148, 104),
    "jewellery/hand": LEFT_WRIST,
    "jewellery/left_hand": LEFT_WRIST,
    "jewellery/right_hand": (468, 532, 100),
    "jewellery/fingers": LEFT_FINGERS,
    "jewellery/left_finger": LEFT_FINGERS,
    "jewellery/right_finger": (456, 584, 80),
    "accessory/head_hand": HEAD,
    "accessory/hand": (190, 560, 170),
    "accessory/hand_leg": (206, 640, 210),
}
# Fixed frames without a bust.
WHOLE = {
    "skintone": (250, 48, 310),
    "bg": (0, 200, 800),
    "groom": (482, 20, 330),
    "ring": (290, 632, 220),
    "effects": (36, 640, 360)
}
GROWING = {"shoes"}  # categories whose frame grows upwards for tall items
MARGIN = 1.08  # room around content, as a factor


def frame_of(item):
    """(left, top, width, whether the bust is shown) or None for a frame around the content."""
    for key in (f"{item.category}/{item.placement}", f"{item.category}/{item.bodies[0]}", item.category):
        if key in FRAMES:
            return *FRAMES[key], True
    return (*WHOLE[item.category], False) if item.category in WHOLE else None


def content_frame(box):
    """A card around the content box (left, top, right, bottom)."""
    x0, y0, x1, y1 = box
    width = max(x1 - x0, (y1 - y0) * CARD[0] / CARD[1], 40) * MARGIN
    return (x0 + x1 - width) / 2, (y0 + y1 - width * CARD[1] / CARD[0]) / 2, width
