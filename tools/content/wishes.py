"""What the customer of a level wants, and how well an item pleases her."""
import re
from dataclasses import dataclass

from rows import Fault

# So many cards of a tray are perfect, hot and relevant, for every eight.
TAGS = {"Perfect": 2, "Hot": 2.5, "Relevant": 2}
# A look can hold several of these, and each of them counts.
PILED, FEWER_TAGS = {"jewellery", "accessory"}, {"Perfect": 1, "Hot": 2, "Relevant": 1}
# In the first levels nearly everything pleases.
KIND_TAGS = {"Perfect": 5, "Hot": 3, "Relevant": 0}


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
        self.needs = [*self.requests, Request("", "bg", [set(row["place"].split("/"))])]
        self.wishes = set(row["wish"].split())
        self.mood = {row["theme"].lower(), *mood.split()}

    def fit(self, piece):
        """What she asked for comes before all that she wishes, and that before the mood of the theme."""
        asked = sum(need.share(piece) ** 2 for need in self.needs)
        return 16 * asked + len(self.wishes & piece.words) + 0.3 * min(3, len(self.mood & piece.words))

    def tags(self, tray, is_kind=False, goes=None):
        """Tag -> pieces, of a tray that begins with the best. Perfect is only what she asked for, if she asked
        for anything there; then it goes on down the tray, as far as it goes with what is perfect elsewhere."""
        goes = goes or tray
        category = tray[0].category
        rates = KIND_TAGS if is_kind else FEWER_TAGS if category in PILED else TAGS
        most = {tag: round(rate * len(tray) / 8) for tag, rate in rates.items()}
        needs = [need for need in self.needs if need.canvas == category]
        firsts = [max(tray, key=need.share) for need in needs] or goes[:1]
        loved = [piece for piece in goes if all(need.share(piece) == 1 for need in needs)]
        perfect = list(dict.fromkeys(piece.id for piece in firsts + loved[: most["Perfect"]]))

        left = [piece for piece in tray if piece.id not in perfect]
        answers = sum(any(need.share(piece) == 1 for need in needs) for piece in left)
        hot = max(1, most["Hot"], answers)  # what she has asked for is never plain
        rest = [piece.id for piece in left]
        return {"Perfect": perfect, "Hot": rest[:hot], "Relevant": rest[hot:][: most["Relevant"]]}
