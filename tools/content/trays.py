"""Which bundles the trays of a level offer.
The wardrobe opens bit by bit, so that each level brings something new."""
import json
from collections import Counter, deque
from functools import cache
from statistics import mean

from clashes import Company
from rows import DESIGN, ROOT, Fault, chance, read
from vocabulary import MANDATORY
from wishes import findable

# Whoever may choose one of these may choose from all.
WHOLE = {"skintone", "filters", "music", "companion"}
# For so many levels a bundle that was offered gives way to others that suit as well.
REST = 3
# What nearly every level offers. There the same few pieces would be seen again and again, so what needs a rest gives
# way even to what is new.
TIRING = {"dress", "jewellery", "bag", "shoes"}
# A bundle that has been offered so often loses this much of its appeal with each further level.
FRESH, WEAR = 6, 0.12
# So many pieces of a tray meet each request, while the wardrobe has them: then taste decides between them.
ANSWERS = 2
# More of them come only while the tray has fewer cards than this.
FEWEST = 5
# What a piece loses of its appeal with each level in which it was perfect.
LOVED = 1.2
# What leads its tray takes turns in these, up to such a share of the cards. Hardly any level leaves an outfit to the
# player, so where one does, most of its cards are of catalogues or new.
TURNS = {"dress": 2 / 3, "top": 2 / 3, "bottom": 2 / 3, "accessory": 1 / 3}
# Makers of fancy dress. It goes with everything, so it would fill every tray: it waits until it suits.
COSTUMES = {"wings"}


def cards(word, level):
    """How many cards a tray has at least, when the wardrobe has them."""
    return min(20, 7 + level.behind // 4) if word == "dress" else min(12, 5 + level.behind // 8)


@cache
def catalogued():
    """The ids of all pieces that are in a catalogue."""
    return {id for row in read(DESIGN / "catalogues.tsv") for id in row["looks"].replace("/", " ").split()}


@cache
def leading():
    """The ids of all pieces that come before others without a mark: what is in a catalogue or announced as new. They
    seem to be recommended, so they are in no tray in which she has asked for something."""
    groups = json.loads((ROOT / "assets/resources/FreshArrivalConfig.json").read_text())["freshArrivalDatas"]
    return catalogued() | {info["item"] for group in groups for info in group["freshArrivalItemInfos"]}


class Stock:
    """The wardrobe as the levels of one mode open it, one after the other."""

    def __init__(self, wardrobe):
        self.wardrobe = wardrobe
        self.opened = Counter()  # bundle -> in how many levels
        self.recent = deque(maxlen=REST)
        self.loved = Counter()  # piece -> in how many levels it was perfect
        self.led = Counter()  # hair -> in how many levels its card was the first

    def trays(self, level):
        """Word -> the pieces of its tray, best first."""
        offer = Offer(self, level)
        for need in level.customer.needs:
            offer.meet(need)
            offer.compare(need.canvas)
        for word in TURNS:
            offer.present(word)
        for word in level.scored:
            offer.please(word)
        offer.choose_first_hair()
        offer.fill()
        for word in level.scored:
            offer.compare(word)
        offer.add_news(level.mode.news)
        self.opened.update(offer.bundles)
        self.recent.append(offer.bundles)
        return {word: sorted(offer.tray(word), key=offer.rank) for word in level.canvases}

    def count(self, tagged):
        """Remembers what a level loved."""
        self.loved.update(tagged["Perfect"] + tagged["Relevant"])


class Offer:
    """The bundles of one level, while they are chosen."""

    def __init__(self, stock, level):
        self.stock, self.level, self.bundles = stock, level, set()
        self.shelves = {word: {} for word in level.canvases}
        asked = {request.canvas for request in level.customer.requests}
        for word, shelf in self.shelves.items():
            for piece in stock.wardrobe.of(word, level.model):
                if word not in asked or piece.id not in leading():
                    shelf.setdefault(piece.bundle, []).append(piece)
        needed = [self.meeting(need) for need in level.customer.needs] + [
            self.all(word) for word in self.shelves
        ]
        # Where she has asked for something, the tray needs something else beside it.
        needed += [[piece for piece in self.all(word) if not self.meets(piece)] for word in asked]
        self.company = Company([{piece.form for piece in pieces} for pieces in needed if pieces])

    def choose_first_hair(self):
        """Hair is not tagged, so what belongs to a catalogue leads its tray, the last of the table foremost. It
        takes turns: whatever would stand before it is not offered. A mother's is grey, or she becomes a girl."""
        leaders = [p for p in self.all("hair") if p.id in catalogued() and self.goes("hair", p.bundle)]
        if not leaders:
            return
        is_mother = self.level.model.startswith("mob")

        def rank(piece):
            return is_mother and "wise" not in piece.words, self.stock.led[piece.id], -self.appeal(piece)

        first = min(leaders, key=rank)
        for piece in self.all("hair"):
            if piece.id in catalogued() and piece.row.number > first.row.number:
                del self.shelves["hair"][piece.bundle]
        self.take("hair", first.bundle)
        self.stock.led[first.id] += 1
        for piece in self.all("hair"):
            if is_mother and "wise" in piece.words and self.goes("hair", piece.bundle):
                self.take("hair", piece.bundle)

    def all(self, word):
        return [piece for pieces in self.shelves.get(word, {}).values() for piece in pieces]

    def meeting(self, need):
        return [piece for piece in self.all(need.canvas) if need.share(piece) == 1]

    def goes(self, word, name):
        return all(self.company.admits(piece.form) for piece in self.shelves[word][name])

    def take(self, word, name):
        self.bundles.add(name)
        for piece in self.shelves[word][name]:
            self.company.add(piece.form)

    def tray(self, word):
        return [p for name, pieces in self.shelves[word].items() if name in self.bundles for p in pieces]

    def appeal(self, piece):
        """Chance only decides between equals."""
        return self.level.customer.fit(piece) + 0.1 * chance(self.level.mode.name, self.level.id, piece.id)

    def preference(self, piece):
        """What was perfect in many levels makes room for others."""
        return self.appeal(piece) - LOVED * self.stock.loved[piece.id]

    def rank(self, piece):
        """The best first. Of equals that which was perfect more rarely."""
        return -self.level.customer.fit(piece), self.stock.loved[piece.id], -self.appeal(piece)

    def choices(self, word):
        """The bundles that the tray could still take: first those that are open and had a rest, then the best. What
        would meet a request, or nearly, comes last: the tray has answers enough."""
        requests = [need for need in self.level.customer.requests if need.canvas == word]

        def rank(name):
            answers = mean(any(need.share(p) for need in requests) for p in self.shelves[word][name])
            best = max(map(self.preference, self.shelves[word][name]))
            rested = sum(name in level for level in self.stock.recent)
            worn = max(0, self.stock.opened[name] - FRESH)
            familiar = name in self.stock.opened and not (rested and word in TIRING)
            return answers, not familiar, 0.7 * rested + WEAR * worn - min(best, 3), name

        def suits(name):
            pieces = self.shelves[word][name]
            if word in TURNS and any(p.id in leading() for p in pieces):
                return False  # these had their turn
            return all(p.row.maker not in COSTUMES or self.level.customer.fit(p) > 0 for p in pieces)

        free = (name for name in self.shelves[word] if name not in self.bundles and self.goes(word, name))
        return sorted(filter(suits, free), key=rank)

    def meet(self, need):
        """What pleases most among the pieces that meet a request has to be there, and others beside it."""
        meeting = self.meeting(need)
        if not meeting:
            wanted = " ".join("/".join(sorted(word)) for word in need.words)
            raise Fault(f'{self.level.at}: no {need.canvas} of this level is "{wanted}"')
        going = [piece for piece in meeting if self.goes(need.canvas, piece.bundle)]
        if not going:
            raise Fault(f'{self.level.at}: what meets "{need.text}" clashes with the rest of the level')
        while going and self.answers(need) < ANSWERS:
            best = max(going, key=self.preference)
            self.take(need.canvas, best.bundle)
            going = [p for p in meeting if p.bundle not in self.bundles and self.goes(need.canvas, p.bundle)]

    def answers(self, need):
        return findable(piece for piece in self.tray(need.canvas) if need.share(piece) == 1)

    def please(self, word):
        """Of what she does not speak of, the tray has something to her taste."""
        suits = [piece for piece in self.all(word) if self.level.customer.fit(piece) > 0]
        going = [piece for piece in suits if self.goes(word, piece.bundle)]
        if going and not any(piece.bundle in self.bundles for piece in suits):
            known = [piece for piece in going if piece.bundle in self.stock.opened]
            self.take(word, max(known or going, key=self.preference).bundle)

    def present(self, word):
        """What leads its tray takes turns where it may be there."""
        led = {piece.bundle: self.appeal(piece) for piece in self.all(word) if piece.id in leading()}
        for name in sorted(led, key=lambda name: self.stock.opened[name] - led[name]):
            if len(self.tray(word)) < TURNS[word] * cards(word, self.level) and self.goes(word, name):
                self.take(word, name)

    def fill(self):
        """The trays take a bundle each in turn, those with the least choice first, so that the first does not
        rule out most of the last."""
        hungry = deque(
            sorted(((word, self.choices(word)) for word in self.shelves), key=lambda tray: len(tray[1]))
        )
        while hungry:
            word, choices = hungry.popleft()
            name = next(
                (name for name in choices if name not in self.bundles and self.goes(word, name)), None
            )
            if name and (word in WHOLE or len(self.tray(word)) < self.most(word, name)):
                self.take(word, name)
                hungry.append((word, choices))

    def most(self, word, name):
        """How many cards the tray may have before it takes this bundle: a wish that most of them meet asks nothing."""
        is_answer = all(self.meets(piece) for piece in self.shelves[word][name])
        return FEWEST if is_answer else cards(word, self.level)

    def meets(self, piece):
        return any(request.share(piece) == 1 for request in self.level.customer.requests)

    def compare(self, word):
        """Cards that all suit her alike ask nothing of the player."""
        is_asked = any(request.canvas == word for request in self.level.customer.requests)
        fit = self.meets if is_asked else self.level.customer.fit
        fits = {fit(piece) for piece in self.tray(word) if not piece.is_nothing and self.is_shown(piece)}
        others = (
            name
            for name in self.choices(word)
            if {fit(piece) for piece in self.shelves[word][name] if self.is_shown(piece)} - fits
        )
        if len(fits) == 1 and (name := next(others, None)):
            self.take(word, name)

    def add_news(self, count):
        """Opens bundles until the level has so many new items: the best of each tray, the outfit first."""
        for word in self.shelves:
            if self.news() >= count:
                return
            for name in [name for name in self.choices(word) if name not in self.stock.opened][:1]:
                self.take(word, name)

    def is_shown(self, piece):
        """Free pieces of a tray that has to be filled may not be."""
        return piece.price or piece.category not in MANDATORY

    def news(self):
        pieces = (piece for word in self.shelves for piece in self.tray(word) if self.is_shown(piece))
        return sum(piece.bundle not in self.stock.opened for piece in pieces)
