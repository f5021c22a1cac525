"""What the customer of a level wants, and how well an item pleases her."""
import re
from dataclasses import dataclass

from rows import Fault
from vocabulary import MANDATORY

# So many cards of a tray are marked as perfect and hot, for every eight. At least half of them are not.
TAGS = {"Perfect": 2, "Hot": 3}
# A look can hold several of these, and each of them counts.
PILED, FEWER_TAGS = {"jewellery", "accessory"}, {"Perfect": 1, "Hot": 2}


def findable(pieces):
    """How many of them the player finds: of free pieces, a tray that has to be filled shows one."""
    priced = [bool(piece.price) for piece in pieces]
    return sum(priced) + (not all(priced))


@dataclass
class Request:
    """Something the customer says: "Red, please. {dress: red satin/silk}". The first word matters most."""

    text: str
    canvas: str
    words: list  # each a set of words of which one is enough

    @staticmethod
    def read(text, at):
        said = re.fullmatch(r"(.*?) *\{(\w+): ([a-z/ ]+)\}", text)
        if not said:
            raise Fault(f'{at}: the request "{text}" does not end in {{canvas: words}}')
        return Request(said[1], said[2], [set(word.split("/")) for word in said[3].split()])

    def share(self, piece):
        """How much of it an item meets, from 0 to 1."""
        if piece.category != self.canvas or not self.words[0] & piece.words:
            return 0
        return sum(bool(word & piece.words) for word in self.words) / len(self.words)


class Customer:
    def __init__(self, row, mood):
        self.requests = [Request.read(text, row["at"]) for text in row["requests"].split("|")]
        self.place = Request("", "bg", [set(row["place"].split("/"))])
        self.needs = [*self.requests, self.place]
        self.wishes = set(row["wish"].split())
        self.mood = {row["theme"].lower(), *mood.split()}

    def fit(self, piece):
        """What she asked for comes before all that she wishes, and that before the mood of the theme."""
        asked = sum(need.share(piece) ** 2 for need in self.needs)
        return 16 * asked + len(self.wishes & piece.words) + 0.3 * min(3, len(self.mood & piece.words))

    def tags(self, tray, goes=None):
        """Tag -> pieces, of a tray that begins with the best. Where she has asked for something no card is marked:
        what meets it is relevant, which players don't see, and worth the most. Elsewhere what is perfect goes on
        down the tray, as far as it goes with what she loves in others."""
        met = {piece.id: sum(request.share(piece) == 1 for request in self.requests) for piece in tray}
        if most := max(met.values()):
            return {"Perfect": [], "Hot": [], "Relevant": [id for id, count in met.items() if count == most]}
        goes = goes or tray
        rates = FEWER_TAGS if tray[0].category in PILED else TAGS
        cards = findable(tray) if tray[0].category in MANDATORY else len(tray)
        most = {tag: round(rate * cards / 8) for tag, rate in rates.items()}
        fitting = [piece for piece in goes if self.place.share(piece) == 1] or goes
        perfect = [piece.id for piece in fitting[: max(1, most["Perfect"])]]
        # Of a larger tray the game leaves out a card that has no mark.
        hot = max(0, min(most["Hot"], (cards - (cards > 6)) // 2 - len(perfect)))
        return {"Perfect": perfect, "Hot": [p.id for p in tray if p.id not in perfect][:hot], "Relevant": []}
