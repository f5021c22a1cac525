"""Turns an item's drawings into its pictures: one for the figure, one behind it, one for the tray card."""
from functools import lru_cache

from PIL import Image, ImageChops, ImageFilter, ImageStat

from draw.figure import arms, hand_outline
from draw.holds import hangs
from kit.bodies import BODIES
from kit.cards import card
from kit.colour import PALE_SKIN
from kit.layer import H, W, Layer, joined, paint
from kit.maker import MAKERS
from kit.render import content, draw, extent, render, stack
from kit.rows import FIGURES

QUALITY = dict(quality=90, method=4, alpha_quality=95)
# Pixels to a unit of the canvas for what the game shows in close-ups, by category or category/placement.
ENLARGED = {
    3: """eyes lips eyeliner eyelashes eyecolor contour blush highlighter freckles face rudedizaface bodyart
          hair crown jewellery shoes accessory/head accessory/head_neck accessory/eyes accessory/face
          accessory/neck accessory/brooch""",
    2: "skintone innerweartop bag handbag accessory/left_hand",
}
SCALES = {key: scale for scale, keys in ENLARGED.items() for key in keys.split()}
MOST_PIXELS = 3_000_000  # of an enlarged picture
MOST_PIXELS_BEHIND = 1_400_000  # of what hangs behind the figure: long tulle is soft, and she waits until it is read
LEAST_COVERED = 255 * 40  # 40 units of cloth, square


def scale_of(item, box):
    wanted = SCALES.get(f"{item.category}/{item.placement}", SCALES.get(item.category, 1))
    return largest_scale(box, wanted, MOST_PIXELS)


def largest_scale(box, wanted, most):
    return next((k for k in range(wanted, 1, -1) if box[2] * box[3] * k * k <= most), 1)


@lru_cache(maxsize=None)
def arm_masks(body_name, pocket):
    """Where the bare arms cover a garment, the soft shadow that they throw on it, and the reach of hanging hands."""
    g, hands = BODIES[body_name], Layer()
    shape = draw(paint((arms, g, PALE_SKIN, "", pocket)), 0, 0, W, H).getchannel("A")
    shadow = ImageChops.offset(shape.filter(ImageFilter.GaussianBlur(7)), 5, 7).point(lambda a: a * .3)
    hands.fill("".join(hand_outline(g, side) for side in "LR" if hangs(g, side)), "#000000")
    reach = draw(hands, 0, 0, W, H).getchannel("A").filter(ImageFilter.MaxFilter(7))
    return shape.point(lambda a: max(0, 2 * a - 255)), shadow, reach


def behind_arms(picture, body_name, box, pocket=False):
    """Cuts the bare arms out of a garment, so that they show in front of it with every skin tone. Also gives what the
    hanging hands covered: it shows when they close around something. None when they hang free of the garment. What has a
    pocket keeps the cloth over the hand in it."""
    x, y, w, h = box
    hole, shadow, hands = (mask.crop((x, y, x + w, y + h)).resize(picture.size)
                           for mask in arm_masks(body_name, pocket))
    cloth = picture.getchannel("A")
    tint = Image.new("RGBA", picture.size, "#2c1232")
    tint.putalpha(ImageChops.multiply(shadow, cloth))
    whole = stack([picture, tint])
    covered = whole.copy()
    covered.putalpha(ImageChops.multiply(hands, cloth))
    is_seen = ImageStat.Stat(covered.getchannel("A")).sum[0] > LEAST_COVERED * picture.width * picture.height / (w * h)
    whole.putalpha(ImageChops.subtract(cloth, hole))
    return whole, covered if is_seen else None


def save(picture, box, scale, folder, name):
    """Writes the content of a picture and tells where it lies, in whole units of the canvas."""
    x0, y0, x1, y1 = content(picture, 2)
    x0, y0, x1, y1 = x0 // scale, y0 // scale, -(-x1 // scale), -(-y1 // scale)
    picture.crop([v * scale for v in (x0, y0, x1, y1)]).save(folder / "pictures" / f"{name}.webp", **QUALITY)
    return dict(file=f"pictures/{name}.webp", x=x0 + box[0], y=y0 + box[1], w=x1 - x0, h=y1 - y0, scale=scale)


def pictures(item, planes, folder, body_name, name):
    """Writes what the figure wears. What lies behind the figure may have a smaller scale than the picture."""
    drawn = {p: planes[p] for p in ("back", "skin", "under", "pocket", "over") if p in planes}
    box = extent(joined(*drawn.values()))
    scale = scale_of(item, box)
    # A garment's back also holds what its arms cover, in the picture's scale.
    behind_scale = scale if "under" in drawn else largest_scale(box, scale, MOST_PIXELS_BEHIND)
    parts = {p: render(layer, box, behind_scale if p == "back" else scale) for p, layer in drawn.items()}
    behind = [parts.pop("back")] if "back" in parts else []
    if "under" in parts:
        parts["under"], covered = behind_arms(parts["under"], body_name, box, "pocket" in planes)
        behind += [covered] if covered else []
    worn = None
    if "worn" in planes:
        small, sharp = extent(planes["worn"]), SCALES["jewellery"]
        worn = save(draw(planes["worn"], *small, sharp), small, sharp, folder, f"{name}_fullmodel")
    own_limbs = {"limbs": list(limbs(planes, folder, name))} if "limbs" in planes else {}
    return dict(picture=save(stack(list(parts.values())), box, scale, folder, name),
                back=save(stack(behind), box, behind_scale, folder, f"{name}_back") if behind else None, worn=worn,
                holds=planes.get("holds"), **own_limbs)


def limbs(planes, folder, name):
    """Writes the shapes that the hanging hands and the feet of a skin may take."""
    for (limb, shape), layer in planes["limbs"].items():
        box, scale = extent(layer), SCALES["skintone"]
        yield dict(limb=limb, shape=shape,
                   **save(draw(layer, *box, scale), box, scale, folder, f"{name}_{shape}_{limb}"))


def poses(item, make):
    """The bodies that need pictures of their own: they only hold an arm in another way than the first."""
    first, *others = item.bodies
    if not make.fitted or make.anchor == "handL":
        return []
    return [body for body in others if BODIES[body]["outL"] is BODIES[first]["outL"]]


def differs(one, other, folder):
    """Whether two sets of pictures look different: a belt is the same in every pose."""
    def seen(pictures):
        drawn = [pictures[part] for part in ("picture", "back", "worn")]
        return pictures["holds"], [picture and (picture["x"], picture["y"], (folder / picture["file"]).read_bytes())
                                   for picture in drawn]

    return seen(one) != seen(other)


def moves(item, anchor, apart=()):
    """How far the picture has to move for models with another body than it was drawn for: model -> (x, y).
    Bodies that stand apart have pictures of their own."""
    if not anchor:
        return {}
    points = {model: BODIES[body][anchor][1:3] for model in item.models
              if (body := FIGURES[model]["body"]) not in apart}
    x0, y0 = points[item.models[0]]
    return {model: (round(x - x0), round(y - y0)) for model, (x, y) in points.items() if (x, y) != (x0, y0)}


def bake(item, folder):
    """Builds all pictures of an item and gives its record for the game."""
    make, body_name, posed = MAKERS[item.maker], item.bodies[0], poses(item, MAKERS[item.maker])
    if set(item.bodies[1:]) - set(posed) and make.fitted and not make.anchor:
        raise ValueError(f"one picture cannot fit the bodies {', '.join(item.bodies)}")
    planes = make(BODIES[body_name], **item.options())
    worn = pictures(item, planes, folder, body_name, item.id)
    others = {body: pictures(item, make(BODIES[body], **item.options()), folder, body, f"{item.id}@{body}")
              for body in posed}
    thumb = f"thumbs/{item.category}_thumb_{item.number}.webp"
    card(item, planes).save(folder / thumb, **QUALITY)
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
                moves=moves(item, make.anchor, posed),
                thumb=thumb,
                **worn,
                poses={body: own for body, own in others.items() if differs(own, worn, folder)})
