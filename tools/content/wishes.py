"""What the customer of a level wants, and how well an item pleases her."""
import re
from dataclasses import dataclass

from rows import Fault

# At most so many items of a tray are perfect, hot and relevant, for every eight cards.
TAGS = {"Perfect": 1.5, "Hot": 1.5, "Relevant": 3.25}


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
        self.needs = [*self.requests, Request("", "bg", [{row["place"]}])]
        self.wishes = set(row["wish"].split())
        self.mood = {row["theme"].lower(), *mood.split()}

    def fit(self, piece):
        """What she asked for comes before all that she wishes, and that before the mood of the theme."""
        asked = sum(need.share(piece) ** 2 for need in self.needs)
        return 16 * asked + len(self.wishes & piece.words) + 0.3 * min(3, len(self.mood & piece.words))

    def tags(self, tray):
        """Tag -> pieces, of a tray that begins with the best. Rather none than one that contradicts her; but
        every tray has something perfect."""
        needs = [need for need in self.needs if need.canvas == tray[0].category]
        most = {tag: max(1, round(count * len(tray) / 8)) for tag, count in TAGS.items()}
        if needs:
            firsts = [max(tray, key=need.share) for need in needs]
            loved = [p for p in tray if all(need.share(p) == 1 for need in needs)]
            liked = [p for p in tray if any(need.share(p) for need in needs)]
        else:
            firsts = tray[:1]
            liked = [p for p in tray if self.fit(p) > 0]
            loved = [p for p in liked if self.fit(p) == self.fit(tray[0])]
        # Of what she has not spoken of, she accepts more.
        suited = [p for p in tray if self.fit(p) > 0 or not needs]

        tags, taken = {}, set()
        for tag, pieces in (("Perfect", loved), ("Hot", liked), ("Relevant", suited)):
            ids = [p.id for p in pieces if p.id not in taken][: most[tag]]
            tags[tag] = list(dict.fromkeys([*(p.id for p in firsts if tag == "Perfect"), *ids]))
            taken.update(tags[tag])
        return tags
