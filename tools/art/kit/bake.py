"""Turns an item's drawings into its pictures: one for the figure, one behind it, one for the tray card."""
import io
import subprocess
from functools import lru_cache

from PIL import Image, ImageChops, ImageFilter

from draw.face import head
from draw.figure import arms, body
from draw.hats import towel
from kit.bodies import BODIES
from kit.cards import CARD, EYES, FACE, GROWING, content_frame, frame_of
from kit.colour import PALE_SKIN
from kit.layer import paint
from kit.maker import MAKERS
from kit.rows import FIGURES

PLANES = "back", "beneath", "under", "over", "card"
ROUGH = 8  # a first, small rendering finds the content
PAD = 40  # room around it: blurs need their surroundings
QUALITY = dict(quality=90, method=4, alpha_quality=95)


def draw(layer, x, y, w, h, scale=1.0):
    """The pixels of a part of a layer."""
    svg = (f'<svg xmlns="http://www.w3.org/2000/svg" width="{round(w * scale)}" height="{round(h * scale)}" '
           f'viewBox="{x:.2f} {y:.2f} {w:.2f} {h:.2f}" preserveAspectRatio="none">{layer.markup()}</svg>')
    png = subprocess.run(["rsvg-convert"], input=svg.encode(), capture_output=True, check=True).stdout
    return Image.open(io.BytesIO(png)).convert("RGBA")


def render(layer):
    """The whole layer. Blurs cost time by canvas, so only the part with content is drawn in full size."""
    x, y, w, h = layer.frame
    out, rough = Image.new("RGBA", (w, h)), draw(layer, *layer.frame, 1 / ROUGH)
    box = rough.getchannel("A").getbbox()
    if box:
        x0, y0, x1, y1 = (v * ROUGH for v in box)
        x0, y0, x1, y1 = max(0, x0 - PAD), max(0, y0 - PAD), min(w, x1 + PAD), min(h, y1 + PAD)
        out.paste(draw(layer, x + x0, y + y0, x1 - x0, y1 - y0), (x0, y0))
    return out


def close_up(layer, frame, scale):
    """A small part of a layer, enlarged."""
    x, y, w, h = frame
    edge = round(PAD * scale)
    picture = draw(layer, x - PAD, y - PAD, w + 2 * PAD, h + 2 * PAD, scale)
    return picture.crop((edge, edge, edge + round(w * scale), edge + round(h * scale)))


def stack(pictures):
    """Pictures of one size on top of each other, the first at the bottom."""
    first, *others = pictures
    out = first.copy()
    for picture in others:
        out.alpha_composite(picture)
    return out


@lru_cache(maxsize=None)
def arm_masks(body_name):
    """Where the bare arms cover a garment, and the soft shadow that they throw on it."""
    shape = render(paint((arms, BODIES[body_name], PALE_SKIN))).getchannel("A")
    shadow = ImageChops.offset(shape.filter(ImageFilter.GaussianBlur(7)), 5, 7).point(lambda a: a * .3)
    return shape.point(lambda a: max(0, 2 * a - 255)), shadow


def behind_arms(picture, body_name):
    """Cuts the bare arms out of a garment, so that they show in front of it with every skin tone."""
    hole, shadow = arm_masks(body_name)
    alpha = picture.getchannel("A")
    tint = Image.new("RGBA", picture.size, "#2c1232")
    tint.putalpha(ImageChops.multiply(shadow, alpha))
    out = stack([picture, tint])
    out.putalpha(ImageChops.subtract(alpha, hole))
    return out


@lru_cache(maxsize=None)
def bust(body_name, frame, scale):
    g = BODIES[body_name]
    steps = [(body, g, PALE_SKIN), (head, PALE_SKIN, PALE_SKIN["deep"])]
    low = frame[1] > 450 and frame[1] < 900  # a view of the hands
    return close_up(paint(*steps, *[(arms, g, PALE_SKIN)] * low), frame, scale)


def card(item, layers, pictures):
    """The thumbnail: the whole item, bare arms not cut out, on a clear ground."""
    fixed, whole = frame_of(item), stack(list(pictures.values()))
    left, top = layers[0].frame[:2]
    if fixed:
        x, y, width, with_bust = fixed
        box = whole.getchannel("A").point(lambda a: 255 * (a > 20)).getbbox()
        if item.category in GROWING and box and box[1] + top < y + 8:  # taller than its frame
            foot = y + width * CARD[1] / CARD[0]
            y, middle = box[1] + top - 8, x + width / 2
            width = (foot - y) * CARD[0] / CARD[1]
            x = middle - width / 2
    else:
        box = whole.getchannel("A").point(lambda a: 255 * (a > 20)).getbbox() or (0, 0, *whole.size)
        x, y, width = content_frame(box)
        x, y, with_bust = x + left, y + top, False
    scale, frame = CARD[0] / width, (x, y, width, width * CARD[1] / CARD[0])
    if with_bust or scale > .8:  # a small thing is drawn again at the size of the card
        parts = [close_up(layer, frame, scale) for layer in layers]
        if with_bust:
            parts.insert("back" in pictures, bust(item.bodies[0], frame, scale))
        if fixed and fixed[:3] in (EYES, FACE):
            # Masks lie over the towel, all other make-up ends beneath it.
            parts.insert(len(parts) - (item.category == "face"), close_up(paint((towel, )), frame, scale))
        whole = stack(parts)
    else:
        whole = whole.crop([round(v) for v in (x - left, y - top, x - left + width, y - top + frame[3])])
    return whole.resize(CARD, Image.LANCZOS)


def save(picture, frame, folder, name):
    """Writes the content of a picture and tells where on the canvas it lies."""
    x0, y0, x1, y1 = picture.getchannel("A").point(lambda a: 255 * (a > 2)).getbbox() or (0, 0, 1, 1)
    picture.crop((x0, y0, x1, y1)).save(folder / "pictures" / f"{name}.webp", **QUALITY)
    return dict(file=f"pictures/{name}.webp", x=x0 + frame[0], y=y0 + frame[1], w=x1 - x0, h=y1 - y0)


def moves(item, anchor):
    """How far the picture has to move for models with another body than it was drawn for: model -> (x, y)."""
    if not anchor:
        return {}
    points = {model: BODIES[FIGURES[model]["body"]][anchor][1:3] for model in item.models}
    x0, y0 = points[item.models[0]]
    return {model: (round(x - x0), round(y - y0)) for model, (x, y) in points.items() if (x, y) != (x0, y0)}


def bake(item, folder):
    """Builds all pictures of an item and gives its record for the game."""
    make, (body_name, *others) = MAKERS[item.maker], item.bodies
    if others and make.fitted and not make.anchor:
        raise ValueError(f"one picture cannot fit the bodies {', '.join(item.bodies)}")
    planes = make(BODIES[body_name], **item.options())
    layers = [planes[p] for p in PLANES if p in planes]
    pictures = {p: render(planes[p]) for p in PLANES if p in planes}
    thumb = f"thumbs/{item.category}_thumb_{item.number}.webp"
    card(item, layers, pictures).save(folder / thumb, **QUALITY)
    for plane in ("beneath", "card"):  # seen on the thumbnail only
        pictures.pop(plane, None)
    back = pictures.pop("back", None)
    if "under" in pictures:
        pictures["under"] = behind_arms(pictures["under"], body_name)
    frame = layers[-1].frame
    return dict(id=item.id,
                category=item.category,
                number=item.number,
                name=item.name,
                theme=item.theme,
                models=item.models,
                placement=item.placement,
                order=item.order,
                layerName=item.layerName,
                mask=item.mask,
                price=item.price,
                picture=save(stack(list(pictures.values())), frame, folder, item.id),
                moves=moves(item, make.anchor),
                back=back and save(back, frame, folder, f"{item.id}_back"),
                worn="worn" in planes and save(render(planes["worn"]), frame, folder, f"{item.id}_fullmodel"),
                thumb=thumb)
