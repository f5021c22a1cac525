"""Which items look wrong together, though a model could wear both. No level offers such a pair."""
from collections import namedtuple
from functools import lru_cache

import rows  # noqa: F401 (it makes the artists' modules known)
from draw.sleeves import SLEEVES

# Hair by its bulk, where it has some: piled on the crown, or standing out all round.
HIGH_HAIR = {"ballerina", "beehive", "tail", "puff", "spacebuns", "victory"}
WIDE_HAIR = {"curls", "longcurls", "wreath"}
# Skirts by their bulk; all others are wide.
NARROW_SKIRTS = set("sheath column midi slip mini mod mermaid trumpet pencil snug flapper".split())
FLARED_SKIRTS = {"aline", "princess", "sweep"}
HOOPED_SKIRTS = {"pannier", "circle"}  # wider than a trail
WIDE_CUFFS = {"bell", "cape", "lantern"}
HIP = 600  # a coat that is longer has to go round the skirt

# What a maker's items are, whatever their options.
KINDS = {
    "hat": {"hat"},
    "hijab": {"hood"},
    "turban": {"hood"},
    "mantilla": {"hat"},
    "veil": {"veil"},
    "headband": {"diadem"},
    "birdcage": {"diadem"},
    "flower_crown": {"diadem"},
    "midsummer_set": {"diadem", "held"},
    "bouquet": {"held"},
    "held": {"held"},
    "parasol": {"held"},
    "holdall": {"held"},
    "gloves": {"gloves"},
    "boudoir_set": {"gloves"},
    "waist": {"belt"},
    "cover_up": {"coat", "long coat"},
    "trail": {"trail"},
}

CLASHES = [
    ("crown", "hat"), ("crown", "hood"), ("crown", "diadem"),
    ("high hair", "hat"), ("high hair", "crown"), ("high hair", "veil"), ("wide hair", "hat"),
    ("wig", "hat"), ("wig", "hood"), ("wig", "veil"), ("wig", "hair"),
    ("held", "held"),
    ("coat", "coat"), ("coat", "bolero"), ("coat", "full sleeves"), ("coat", "loose"),
    ("long coat", "wide skirt"),
    ("gloves", "full cuffs"), ("belt", "loose"), ("belt", "no waist"),
    ("trail", "hoops"), ("bolero", "cut by a bolero"),
]  # fmt: skip


# The slot that an item takes on the model, and its place and bulk in the words of CLASHES.
Form = namedtuple("Form", "slot kinds")


def of_garment(options):
    """The bulk of sleeves, bodice and skirt."""
    sleeve = options.get("sleeve")
    if sleeve and (sleeve not in SLEEVES or SLEEVES[sleeve].get("folds")) and sleeve != "cuffs":
        yield "full sleeves"
        if SLEEVES.get(sleeve, {}).get("end", 0) > 0.6 or sleeve == "longpuffs":
            yield "full cuffs"
    if options.get("collar") in ("portrait", "fur", "garland") or options.get("loose", 0) > 10:
        yield "loose"
    if options.get("waist", "natural") != "natural":
        yield "no waist"
    skirt = options.get("over") or options.get("skirt")
    if skirt and skirt not in NARROW_SKIRTS:
        yield "flared skirt" if skirt in FLARED_SKIRTS else "wide skirt"
    if skirt in HOOPED_SKIRTS:
        yield "hoops"


@lru_cache(maxsize=None)
def form_of(row):
    options, found = row.options(), set(KINDS.get(row.maker, ()))
    if row.maker == "hair" and row.category != "hair":
        found.add("wig")
    elif row.maker == "hair":
        style = options["style"]
        found |= {
            "hair",
            "high hair" if style in HIGH_HAIR else "wide hair" if style in WIDE_HAIR else "hair",
        }
    elif row.maker == "crown":
        found.add("crown" if row.category == "crown" else "diadem")
    elif row.mask == "jacket":  # the game hides what would stand out around it
        found.add("bolero")
    elif row.maker == "coat":
        found |= {"coat", "long coat" if options.get("length", 740) > HIP else "coat"}
    elif row.maker in ("dress", "top", "jumpsuit"):
        found.update(of_garment(options))
        # The game hides what stands out around a bolero: of these also the skirt, or all but the cuffs.
        is_top = row.category == "top"
        if options.get("sleeve") in WIDE_CUFFS if is_top else row.mask and "no waist" in found:
            found.add("cut by a bolero")
    elif row.maker == "skirt":
        found.update(of_garment({"skirt": options["cut"]}))
    return Form((row.category, row.placement), tuple(sorted(found)))


@lru_cache(maxsize=None)
def clash(one, other):
    """Whether two forms look wrong together. Two for the same slot never are together."""
    pairs = (one.kinds, other.kinds), (other.kinds, one.kinds)
    return one.slot != other.slot and any(
        a in first and b in second for a, b in CLASHES for first, second in pairs
    )


class Company:
    """The forms that one level offers, while they are chosen.

    `musts` are sets of forms; of each the level has to offer one, so nothing may join that clashes with all
    that is left of one.
    """

    def __init__(self, musts):
        self.musts, self.forms = musts, set()

    def admits(self, form):
        return form in self.forms or (
            not any(clash(form, other) for other in self.forms)
            and all(any(not clash(form, other) for other in must) for must in self.musts)
        )

    def add(self, form):
        if form not in self.forms:
            self.forms.add(form)
            self.musts = [{other for other in must if not clash(form, other)} for must in self.musts]
