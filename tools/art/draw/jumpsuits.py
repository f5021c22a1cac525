"""Jumpsuits: a bodice and trousers in one."""
from draw.gowns import tones, upper
from draw.skirts import Skirt, draw_lining, draw_skirt, floor_shadow, slit
from draw.trims import belt
from draw.trousers import draw_trousers
from kit.colour import cloth
from kit.layer import Layer
from kit.maker import maker


@maker("jumpsuit")
def make_jumpsuit(g, legs, fabric, color, top_fabric=None, top_color=None, print_color=None, accent=None,
                  sash="ribbon", over=None, over_fabric="chiffon", over_color=None, **bodice):
    """over: an open skirt that swings over the trousers."""
    c, a, L, back = tones(color, print_color), accent and cloth(accent), Layer(), Layer()
    draw_trousers(L, g, c, legs, fabric)
    if over:
        o = cloth(over_color or color)
        floor_shadow(back, Skirt(g, over))
        draw_lining(back, Skirt(g, over), o)
        around, edges = slit(Skirt(g, over), wide=True)
        L.open(inside=around)
        draw_skirt(L, Skirt(g, over), o, over_fabric)
        L.close()
        L.line(edges, o["line"], 1.5, .6)
    planes = upper(g, L, tones(top_color or color, print_color), top_fabric or fabric, collar_tones=a,
                   accent=a, **bodice)
    belt(L, g, a or c, sash)
    return {"under": L, **planes, **({"back": back} if back.out else {})}
