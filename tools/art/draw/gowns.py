"""Dresses, tops and skirts: bodice, skirt, sleeves, collar and sash put together."""
from draw.bodices import draw_bodice, illusion, straps
from draw.collars import COLLARS, ON_ARMS, draw_cape
from draw.hems import hem_trims
from draw.skirts import (SKIRTS, Skirt, draw_lining, draw_skirt, draw_tiers, draw_train, draw_tulle, floor_shadow,
                         on_skin, slit)
from draw.sleeves import cape_sleeves, detached, draw_sleeves, off_shoulder
from draw.trims import belt, bow
from kit.colour import cloth
from kit.layer import Layer, paint
from kit.maker import maker

WAISTS = {"natural": 524, "empire": 456, "low": 574, "drop": 618}


def tones(color, print_color=None):
    return cloth(color) | ({"print": print_color} if print_color else {})


def sleeve_plane(g, c, fabric, kind, sheer):
    """Sleeves lie over the arms."""
    if kind == "off":
        return paint((off_shoulder, g, c, fabric))
    if kind == "cape":
        return paint((cape_sleeves, g, c, fabric))
    if kind == "puffs":
        return paint((detached, g, c, fabric, .07, .3, 22, sheer))
    if kind == "longpuffs":
        return paint((detached, g, c, fabric, .08, .97, 18, sheer))
    if kind == "cuffs":
        return paint((detached, g, c, fabric, .8, .98, 3))
    return paint((draw_sleeves, g, c, fabric, kind, sheer))


def upper(g, L, c, fabric, neck, sleeve=None, sheer=False, throat=False, strap=None, collar=None,
          collar_tones=None, **cut):
    """Draws a bodice with its collar on L and gives the planes of its sleeves, if any."""
    if throat:
        illusion(L, g, c)
    if strap:
        straps(L, g, c, strap)
    draw_bodice(L, g, c, fabric, neck, **cut)
    planes = {"over": sleeve_plane(g, c, fabric, sleeve, sheer)} if sleeve else {}
    if collar:
        COLLARS[collar](planes.setdefault("over", Layer()) if collar in ON_ARMS else L, g, collar_tones or c)
    return planes


def lower(L, g, c, kind, fabric, top=524, ease=0, tiers=0, trims=()):
    """Draws a skirt in the way its cloth asks for."""
    if fabric == "tulle":
        draw_tulle(L, g, kind, c, top=top, ease=ease, trims=trims)
    elif tiers:
        draw_tiers(L, g, kind, c, fabric, 3 if tiers is True else tiers, top, ease, trims)
    else:
        draw_skirt(L, Skirt(g, kind, fabric, top=top, ease=ease), c, fabric, trims=trims)


@maker("dress")
def make_dress(g, skirt, fabric, color, top_fabric=None, top_color=None, print_color=None, accent=None,
               waist="natural", hem=None, tiers=0, slit_open=False, train=False, flounce=None, flounce_at=880,
               over=None, over_fabric=None, over_color=None, sash=None, back_bow=False, cape=None, loose=None,
               point=7, **bodice):
    """A dress. over: a second skirt, open at the front; flounce: a skirt that starts at the knee."""
    c, a = tones(color, print_color), accent and cloth(accent)
    top, ease = WAISTS[waist], loose or 0
    sk, L, back, trims = Skirt(g, skirt, top=top, ease=ease), Layer(), Layer(), hem_trims(hem, a)
    outer = tones(over_color or color, print_color)
    if cape:
        draw_cape(back, g, a or c, cape, max(200, SKIRTS[over or skirt]["half"] + 56))
    if back_bow:
        bow(back, 410, 540, 135, a or c, min(3.2, (sk.hem - 590) / 135))  # its ends do not hang out below a short hem
    if train:
        draw_train(back, Skirt(g, over or skirt, top=top), outer, over_fabric or fabric)
    if skirt == "highlow":
        draw_lining(back, sk, c)
    if over:
        draw_lining(back, Skirt(g, over), outer)
    outermost = Skirt(g, over or ("flounce" if flounce else skirt), top=top, ease=ease)
    floor_shadow(L, outermost)
    if slit_open:
        back.fill(Skirt(g, skirt, lift=16, widen=-10, top=top).outline(),
                  back.lin(390, 0, 520, 0, (0, c["deep"]), (1, c["shade"])))
        around, edges = slit(sk)
        L.open(inside=around)
    if flounce:
        lower(L, g, tones(over_color or color, print_color), "flounce", flounce, flounce_at,
              tiers=0 if flounce == "tulle" else 3)
    lower(L, g, c, skirt, fabric, top, ease, tiers, () if over else trims)
    if slit_open:
        L.close()
        L.line(edges, c["line"], 1.6, .7)
    if over:
        around, edges = slit(Skirt(g, over), wide=True)
        L.open(inside=sk.outline())
        L.cast(edges, 20, 6, .26)
        L.close()
        L.open(inside=around)
        lower(L, g, outer, over, over_fabric or fabric, trims=trims)
        L.close()
        L.line(edges, outer["line"], 1.5, .6)
    body = tones(top_color or color, print_color)
    planes = upper(g, L, body, top_fabric or fabric, collar_tones=a, end=top, loose=loose, point=point,
                   accent=a, **bodice)
    if sash:
        belt(L, g, a or c, sash, top - 3)
    return {"under": L, **on_skin(g, outermost, slit_open), **planes, **({"back": back} if back.out else {})}


@maker("top")
def make_top(g, color, fabric, print_color=None, accent=None, end=556, tie=None, **bodice):
    L, c = Layer(), tones(color, print_color)
    a = accent and cloth(accent)
    planes = upper(g, L, c, fabric, collar_tones=a, accent=a, end=end, **bodice)
    if tie:
        bow(L, 402, 340, 19, cloth(tie), 3.4)
    return {"under": L, **planes}


@maker("skirt")
def make_skirt(g, cut, color, fabric="crepe", print_color=None, accent=None, hem=None, tiers=0,
               slit_open=False, sash="ribbon"):
    c, a, L, back = tones(color, print_color), accent and cloth(accent), Layer(), Layer()
    sk = Skirt(g, cut)
    if cut == "highlow":
        draw_lining(back, sk, c)
    floor_shadow(L, sk)
    if slit_open:
        around, edges = slit(sk)
        L.open(inside=around)
    lower(L, g, c, cut, fabric, tiers=tiers, trims=hem_trims(hem, a))
    if slit_open:
        L.close()
        L.line(edges, c["line"], 1.6, .7)
    belt(L, g, a if a and not hem else c, sash)
    return {"under": L, **on_skin(g, sk, slit_open), **({"back": back} if back.out else {})}
