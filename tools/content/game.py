"""Everything that the tables and bundles are made from, read once."""
import json
from collections import Counter, defaultdict
from functools import cached_property

import extras
from clashes import clash
from levels import SINGLE_PLAYER, VERSUS, read_levels
from kit.rows import read_items
from rows import DESIGN, ROOT, chance, read
from tables import design
from tables.catalogues import catalogues, skins
from wardrobe import Wardrobe

# The middle of the figures' canvas in pixels, where a model's own place is, and the pixels of one unit.
MIDDLE, PIXELS_PER_UNIT = (400, 710), 100

# The first duels are played between the first levels of the diary, so so many people further begin there.
DUELS_BEGIN = 3


class Game:
    def __init__(self, art):
        self.wardrobe = Wardrobe()
        self.single_player = read_levels(SINGLE_PLAYER, self.wardrobe)
        self.versus = read_levels(VERSUS, self.wardrobe)
        self.themes = read(DESIGN / "themes.tsv")
        self.figures = {row["model"]: row for row in read(ROOT / "assets" / "wardrobe" / "figures.tsv")}
        # Whoever comes in or joins the finale: the models, and others with their bodies and clothes.
        self.people = {model: {**row, "person": model} for model, row in self.figures.items()}
        for row in read(DESIGN / "people.tsv"):
            self.people[row["person"]] = {**self.figures[row["model"]], **row}
        self.everyday = [row for row in read_items() if row.category == "everyday"]
        self.art = art
        self.pictures = {record["id"]: record for record in json.loads((art / "items.json").read_text())}
        self.pictures |= extras.records()
        self.pictures |= {piece.id: self.pictures[drawing] for piece, drawing in skins(self)}

    @property
    def levels(self):
        return self.single_player + self.versus

    def pose(self, id, person):
        """The pose for which somebody wears pictures of her own, or none."""
        body = self.people[person]["body"]
        return body if body in self.pictures[id].get("poses", {}) else ""

    def worn(self, id, pose=""):
        """Where the pictures of an item are and lie, for a pose."""
        record = self.pictures[id]
        return record | record["poses"][pose] if pose else record

    def frame(self, id):
        """The rectangle on the figures' canvas (left, top, width, height) that holds an item's picture and
        what is behind the figure, in all poses. All are placed by its middle."""
        record = self.pictures[id]
        drawn = [record, *record.get("poses", {}).values()]
        boxes = [box for worn in drawn for box in (worn["picture"], worn["back"]) if box]
        left, top = min(b["x"] for b in boxes), min(b["y"] for b in boxes)
        return (
            left,
            top,
            max(b["x"] + b["w"] for b in boxes) - left,
            max(b["y"] + b["h"] for b in boxes) - top,
        )

    def place(self, id, model=None):
        """Where the item lies on a model, in units, y upwards. A ring's large hand never moves."""
        record = self.pictures[id]
        move = (0, 0) if record["worn"] else record["moves"].get(model, (0, 0))
        return self.middle(self.frame(id), move)

    def worn_place(self, id, model):
        """Where the small picture of a ring lies on the whole figure."""
        record = self.pictures[id]
        box = record["worn"]
        return self.middle((box["x"], box["y"], box["w"], box["h"]), record["moves"].get(model, (0, 0)))

    @staticmethod
    def middle(frame, move=(0, 0)):
        """The middle of a rectangle of the figures' canvas, in units, y upwards."""
        left, top, width, height = frame
        return (
            (left + move[0] + width / 2 - MIDDLE[0]) / PIXELS_PER_UNIT,
            (MIDDLE[1] - top - move[1] - height / 2) / PIXELS_PER_UNIT,
        )

    @cached_property
    def attires(self):
        """What each companion of the finale wears: person -> item ids."""
        return {person: self.outfit(person, row["wish"]) for person, row in self.companions.items()}

    @cached_property
    def companions(self):
        return {row["person"]: row for row in read(DESIGN / "companions.tsv")}

    def people_like(self, model):
        """All who share a model's body and clothes."""
        return [person for person, row in self.people.items() if row["model"] == model]

    @cached_property
    def customers(self):
        """(mode, level) -> who comes in. They take turns, and meet nobody like themselves in the list of an event."""
        found, turns, events, met = {}, Counter(), defaultdict(list), defaultdict(set)
        for row in read(DESIGN / "special-events-levels.tsv"):
            events[row["made_of"]].append(row["chapter"])
        for level in self.levels:
            people = self.people_like(level.model)
            turn = turns[level.model] + (DUELS_BEGIN if level.mode is VERSUS else 0)
            # Whoever stands in for her is the one whose own turn is the farthest away.
            steps = sorted(range(len(people)), key=lambda step: step and abs(2 * step - len(people)))
            in_turn = (people[(turn + step) % len(people)] for step in steps)
            able = [p for p in in_turn if self.goes(level, p)]
            before = found.get((level.mode.name, level.id - 1))
            near = {before}.union(*(met[event] for event in events[level.name]))
            customer = next((p for p in able if p not in near), able[0])
            found[level.mode.name, level.id] = customer
            turns[level.model] += 1
            for event in events[level.name]:
                met[event].add(customer)
        return found

    def goes(self, level, person):
        """Whether her own hair goes with the hats of a level. Where there is a tray of hair, she gets other hair."""
        hair = self.wardrobe.pieces[self.people[person]["hair"]].form
        return "hair" in level.pieces or not any(clash(p.form, hair) for p in level.pieces["accessory"])

    def customer(self, level):
        return self.customers[level.mode.name, level.id]

    @cached_property
    def parties(self):
        """Who joins the finale of each story, by the story's identity: chapters have levels of the same numbers. All are
        invited equally often."""
        been = Counter()
        return {
            id(level): self.invite(level, self.customer(level), been)
            for level in self.levels
            if level.mode is not VERSUS
        }

    def invite(self, level, customer, been):
        """Nobody is there twice, and people of the story come first. Rather nobody comes in a dress that the customer
        may wear."""
        there, dresses = [customer], {piece.id for piece in level.pieces.get("dress", ())}
        for model in level.party.split():
            free = [p for p in self.people_like(model) if p in self.companions and p not in there]
            known = [p for p in free if p in level.known] or free
            apart = [p for p in known if dresses.isdisjoint(self.attires[p])]
            there.append(self.unlike(there, apart or known, "guest", level.id, been=been))
        been.update(there[1:])
        return there[1:]

    def guests(self, level):
        """A chapter invites the guests of its own levels."""
        return self.parties[id(level)] if level.guests is None else level.guests

    def rival(self, level):
        """Who wears the opponent's look: another one like the customer."""
        customer = self.customer(level)
        others = [person for person in self.people_like(level.model) if person != customer]
        return self.unlike([customer], others, "rival", level.mode.name, level.id)

    def unlike(self, there, people, *seed, been=Counter()):
        """Any of these people, but rather one who does not stand as somebody does who is there, and was seen least."""
        taken = {self.people[person]["body"] for person in there}
        return max(people, key=lambda person: (self.people[person]["body"] not in taken, -been[person],
                                               chance(*seed, person)))

    @cached_property
    def catalogues(self):
        return catalogues(self)

    @cached_property
    def backdrops(self):
        """Theme -> the background that a level of the theme opens with."""
        wishes = {row["theme"]: row["backdrop"] for row in self.themes} | {design.THEME: design.BACKDROP}
        return {theme: self.best("bg", wish) for theme, wish in wishes.items()}

    def outfit(self, person, wish):
        """Everything a companion wears: her own skin, and clothes chosen by wish. Her hand stays free for another's."""
        model, worn = self.people[person]["model"], []
        for word in self.companions[person]["wears"].split():
            if word == "skintone":
                worn.append(self.people[person][word])
            elif self.wardrobe.of(word, model):
                worn.append(self.best(word, wish, model, beside=worn, free_hand=True))
        return worn

    def clothes(self, model, wish):
        """The one or two pieces without which nobody goes out."""
        for words in (["dress"], ["top", "bottom"], ["jumpsuit"]):
            if all(self.wardrobe.of(word, model) for word in words):
                return [self.best(word, wish, model) for word in words]
        return []

    def best(self, word, wishes, model=None, beside=(), free_hand=False):
        """The item of a category that meets most of the wishes, of those that go with some others."""
        forms = [self.wardrobe.pieces[id].form for id in beside]
        return max(
            (
                p
                for p in self.wardrobe.of(word, model)
                if not any(clash(p.form, form) for form in forms)
                and not (free_hand and self.is_held(p))
            ),
            key=lambda p: (not p.is_nothing, len(p.words & set(wishes.split())), chance(wishes, p.id)),
        ).id

    def is_held(self, piece):
        """Whether a hand closes around it. Shoes only hold the feet."""
        limb, _ = self.pictures[piece.id].get("holds") or ("feet", "")
        return limb != "feet"

    def pick(self, word, model, seed, taken=()):
        """Any item of a category that is not taken, always the same for the same seed."""
        free = (p for p in self.wardrobe.of(word, model) if p.id not in taken)
        return max(free, key=lambda p: chance(seed, p.id)).id
