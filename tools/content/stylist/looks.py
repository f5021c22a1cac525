"""The stylist's ready-made looks: for each of her levels three that answer the customer's wishes."""
from dataclasses import dataclass
from pathlib import Path

from bundles.pack import Asset
from levels import UNSCORED, free_beside
from pictures.figure import complete, layers, write
from rows import DESIGN, Fault, chance, read
from wishes import PILED

from kit import outfit  # the artists' folder is on the path once "rows" is read

from .film import Film

LOOKS = 3  # of a level
NAMES = 24  # "ailook1" to "ailook24" have a title and a line of text; they come round again
# These have a step of their own after the look, and stay the player's choice.
LEFT_OUT = {"companion", "filters"}
# Of these each look should have another.
VARIED = {"dress", "jumpsuit", "swim", "top", "bottom", "groom", "music"}
THUMBNAIL = 232, 440
WHOLE, FACE = (30, 0, 740), (288, 20, 230)  # left, top and width on the figures' canvas


def is_fitting(level, piece):
    """Unless the customer asks for it, she gets no paint or mask on her face, and only a bride gets a veil."""
    is_bold = piece.category == "face" or (piece.row.maker == "veil" and not level.model.startswith("brd"))
    return not is_bold or any(need.share(piece) for need in level.customer.needs)


def choices(level, word, taken):
    """What a tray has for the stylist beside the places that are taken, the best first. Three looks need three dresses,
    so where they should differ she also takes what the customer only accepts."""
    tray = [
        piece
        for piece in level.pieces[word]
        if not piece.is_nothing
        and is_fitting(level, piece)
        and all(free_beside(piece.row.placement, place) for place in taken)
    ]
    if word in UNSCORED:
        return sorted(tray, key=lambda piece: chance("stylist", level.name, piece.id))
    perfect, hot, relevant = (
        [piece for piece in tray if piece.id in level.tagged[tag]] for tag in ("Perfect", "Hot", "Relevant")
    )
    return perfect + hot + (relevant if word in VARIED else []) or relevant or tray


def items_of(level, number):
    worn = []
    for word in level.pieces:
        # The game takes off whatever is in the way of a later piece.
        taken = [piece.row.placement for piece in worn if {word, piece.category} <= PILED]
        best = [] if word in LEFT_OUT else choices(level, word, taken)
        if not best:
            continue
        pick = best[number % len(best)]
        if word in PILED:
            worn += [piece for piece in best if free_beside(piece.row.placement, pick.row.placement)][:1]
        worn.append(pick)
    return [piece.id for piece in worn]


@dataclass(frozen=True)
class Thumbnail:
    layers: tuple
    view: tuple

    def files(self):
        return [file for _, file, *_ in self.layers]

    def save(self, target):
        write(outfit.photograph(self.layers, self.view, THUMBNAIL), target)


class Offer:
    """The looks of one level. Those of a make-up level have no videos."""

    def __init__(self, game, level, place):
        self.game, self.level = game, level
        self.is_makeup = level.kind == "makeup"
        self.bundle = f"{level.theme}_{level.model}_ailook".lower()
        self.video_folder = f"videos/{self.bundle}"
        self.looks = {(place * LOOKS + n) % NAMES + 1: items_of(level, n) for n in range(LOOKS)}

    def entry(self):
        return {
            "level": self.level.id,
            "model": self.level.model,
            "theme": self.level.theme,
            "isShowNextText": True,  # who meets it in an event or a challenge has most duels still before her
            "aiLevelInfos": [{"name": f"ailook{number}", "items": items} for number, items in self.looks.items()],
            "is2DAILook": self.is_makeup,
            "isCenterAligned": True,
            "videoUrl": "" if self.is_makeup else self.video_folder,
        }

    def dressed(self, number):
        items = self.looks[number] + [piece.id for piece in self.level.gown]
        return layers(self.game, complete(self.game, self.level.model, items))

    def thumbnail(self, number):
        return f"stylist/{self.bundle}_{number}"


class Stylist:
    def __init__(self, game):
        self.game, self.offers = game, []
        for place, row in enumerate(read(DESIGN / "stylist-levels.tsv")):
            level = next((level for level in game.versus if level.name == row["level"]), None)
            if not level:
                raise Fault(f'{row["at"]}: no versus level is called "{row["level"]}"')
            offer = Offer(game, level, place)
            if any(other.bundle == offer.bundle for other in self.offers):
                raise Fault(f'{row["at"]}: an earlier level has the same theme and model')
            self.offers.append(offer)

    def photos(self):
        return {
            offer.thumbnail(number): Thumbnail(offer.dressed(number), FACE if offer.is_makeup else WHOLE)
            for offer in self.offers
            for number in offer.looks
        }

    def bundles(self):
        return {
            f"aistylist/{offer.bundle}": [
                Asset(f"ailook_thumb_{number}.png", self.game.art / f"{offer.thumbnail(number)}.webp")
                for number in offer.looks
            ]
            for offer in self.offers
        }

    def films(self):
        return {
            Path(offer.video_folder) / f"ailook_video_{number}_phone.mp4": Film(offer.dressed(number), number % LOOKS)
            for offer in self.offers
            for number in offer.looks
            if not offer.is_makeup
        }

    def tables(self):
        return {
            "AIStylist_Config_SinglePlayer": {"gameMode": 0, "aiVideoInfos": []},
            "AIStylist_Config_Multiplayer": {"gameMode": 1, "aiVideoInfos": [offer.entry() for offer in self.offers]},
        }
