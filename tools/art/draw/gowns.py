"""Dresses, tops and skirts: bodice, skirt, sleeves and sash put together."""
from draw.bodices import draw_bodice, illusion
from draw.skirts import Skirt, draw_skirt, draw_tiers, draw_train, draw_tulle, slit
from draw.sleeves import draw_sleeves, off_shoulder
from draw.trims import belt, bow
from kit.colour import cloth
from kit.layer import Layer, paint
from kit.maker import maker


def upper(g, L, c, fabric, neck, end=524, sleeve=None, sheer=False, throat=False, drape=False):
    """Draws a bodice on L and gives the planes of its sleeves, if any."""
    if throat:
        illusion(L, g, c)
    draw_bodice(L, g, c, fabric, neck, end, drape)
    if sleeve == "off":
        return {"over": paint((off_shoulder, g, c, fabric))}
    return {"over": paint((draw_sleeves, g, c, fabric, sleeve, sheer))} if sleeve else {}


@maker("dress")
def make_dress(g, skirt, fabric, color, top_fabric=None, border=False, tiers=False, slit_open=False, train=False,
               sash=None, accent=None, **bodice):
    c, sk, L, planes = cloth(color), Skirt(g, skirt), Layer(), {}
    if train or slit_open:
        back = planes["back"] = Layer()
        if train:
            draw_train(back, sk, c, fabric)
    if slit_open:
        back.fill(sk.outline([-.5, 0, .5], 4), back.lin(390, 0, 520, 0, (0, c["deep"]), (1, c["shade"])))
        around, edges = slit(sk)
        L.open(inside=around)
    if fabric == "tulle":
        draw_tulle(L, g, skirt, c)
    elif tiers:
        draw_tiers(L, g, skirt, c, fabric)
    else:
        draw_skirt(L, sk, c, fabric, border=border)
    if slit_open:
        L.close()
        L.line(edges, c["line"], 1.6, .7)
    planes.update(upper(g, L, c, top_fabric or fabric, **bodice))
    if sash:
        belt(L, g, cloth(accent or color), sash)
    return {"under": L, **planes}


@maker("top")
def make_top(g, color, fabric, tie=None, **bodice):
    L = Layer()
    planes = upper(g, L, cloth(color), fabric, **bodice)
    if tie:
        bow(L, 402, 340, 19, cloth(tie), 3.4)
    return {"under": L, **planes}


@maker("skirt")
def make_skirt(g, cut, color, fabric="crepe"):
    c = cloth(color)
    skirt = (draw_tulle, g, cut, c) if fabric == "tulle" else (draw_skirt, Skirt(g, cut), c, fabric)
    return {"under": paint(skirt, (belt, g, c))}
