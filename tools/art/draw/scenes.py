"""The places that a figure can stand in."""
from draw.scenes_indoors import ballroom, chapel, library, lodge
from draw.scenes_outdoors import beach, desert, forest, garden, harbour, orchard
from draw.scenes_town import castle, rooftop, snow, street
from kit.layer import H, Layer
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
    "village": snow
}
WIDE = {"harbour": (-300, 0, 1400, H)}  # pictures that are larger than the figures' canvas


@maker("scene", fitted=False)
def make_scene(_, view):
    L = Layer(frame=WIDE[view]) if view in WIDE else Layer()
    SCENES[view](L)
    return {"over": L}
