"""How an item is framed on its tray card."""

CARD = 222, 278  # pixels of a thumbnail

# Fixed frames on the figure's canvas: left, top, width. Items with one are shown on a pale bust, so that they
# can be compared; all others are framed by their own content. A key is a category, or category/placement.
FRAMES = {
    "hair": (218, 2, 376),
    "eyes": (334, 126, 138),
    "lips": (350, 168, 96),
    "eyeliner": (334, 126, 138),
    "eyelashes": (334, 126, 138),
    "eyecolor": (334, 126, 138),
    "contour": (318, 92, 172),
    "blush": (318, 92, 172),
    "highlighter": (318, 92, 172),
    "freckles": (318, 92, 172),
    "face": (318, 92, 172),
    "bodyart": (294, 262, 216),
    "rudedizaface/eyes": (334, 126, 138),
    "rudedizaface/lips": (350, 168, 96),
    "rudedizaface/hair": (218, 2, 376),
    "shoes": (272, 1132, 190),
    "jewellery/neck": (336, 236, 132),
    "jewellery/ears": (322, 148, 164),
}
# Fixed frames without a bust.
WHOLE = {"skintone": (250, 48, 310), "bg": (0, 200, 800), "groom": (482, 20, 330)}
MARGIN = 1.08  # room around content, as a factor


def frame_of(item):
    """(left, top, width, whether the bust is shown) or None for a frame around the content."""
    fixed = FRAMES.get(f"{item.category}/{item.placement}") or FRAMES.get(item.category)
    if fixed:
        return *fixed, True
    return (*WHOLE[item.category], False) if item.category in WHOLE else None


def content_frame(box):
    """A card around the content box (left, top, right, bottom)."""
    x0, y0, x1, y1 = box
    width = max(x1 - x0, (y1 - y0) * CARD[0] / CARD[1], 40) * MARGIN
    return (x0 + x1 - width) / 2, (y0 + y1 - width * CARD[1] / CARD[0]) / 2, width
