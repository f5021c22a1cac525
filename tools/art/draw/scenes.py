"""The places that a figure can stand in."""
from draw.backdrop import FRAME
from draw.scenes_country import camp, ice, lavender, lighthouse
from draw.scenes_gardens import glasshouse, churchyard, vineyard, tunnel
from draw.scenes_indoors import ballroom, chapel, library, lodge
from draw.scenes_outdoors import beach, desert, forest, garden, harbour, orchard
from draw.scenes_palaces import court, mirrors, salon, theatre
from draw.scenes_parties import dining_car, disco, jazz, stairs
from draw.scenes_seasons import autumn, boulevard, festival, market, parlour, pool
from draw.scenes_town import castle, rooftop, snow, street
from draw.scenes_waters import aurora, jetty, lemons, moonlight
from kit.curves import shape
from kit.layer import Layer, paint
from kit.maker import maker

SCENES = {
    "garden": garden,
    "ballroom": ballroom,
    "beach": beach,
    "orchard": orchard,
    "woods": forest,
    "desert": desert,
    "harbour": harbour,
    "library": library,
    "lodge": lodge,
    "chapel": chapel,
    "rooftop": rooftop,
    "street": street,
    "castle": castle,
    "village": snow,
    "tunnel": tunnel,
    "glasshouse": glasshouse,
    "vineyard": vineyard,
    "churchyard": churchyard,
    "stairs": stairs,
    "disco": disco,
    "jazz": jazz,
    "train": dining_car,
    "jetty": jetty,
    "lemons": lemons,
    "moonlight": moonlight,
    "aurora": aurora,
    "boulevard": boulevard,
    "market": market,
    "pool": pool,
    "autumn": autumn,
    "festival": festival,
    "parlour": parlour,
    "mirrors": mirrors,
    "court": court,
    "salon": salon,
    "theatre": theatre,
    "lavender": lavender,
    "camp": camp,
    "lighthouse": lighthouse,
    "ice": ice,
}


@maker("floor_shadow", fitted=False)
def make_floor_shadow(_):
    """What a standing figure throws on the floor of any place."""
    return {"over": paint((floor_shadow, ))}


def floor_shadow(L):
    for half, high, blur, op in ((190, 17, 13, .3), (95, 9, 7, .3)):
        L.soft(shape([(405 - half, 1358), (405, 1358 - high), (405 + half, 1358), (405, 1358 + high)]),
               "#33203c", 0, blur, op)


@maker("scene", fitted=False)
def make_scene(_, view):
    L = Layer(frame=FRAME)
    SCENES[view](L)
    return {"over": L}
