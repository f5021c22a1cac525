"""The item tables: one file a category, one row an item."""
import re
from dataclasses import dataclass
from pathlib import Path

from kit.colour import PALETTE

TABLES = Path(__file__).resolve().parents[3] / "assets" / "wardrobe"
COLUMNS = "number name theme models placement order layerName mask price maker params".split()


def read_figures(file):
    """Somebody's code -> a dict of texts, with her model, her body and what she wears by default."""
    head, *lines = (line.split("\t") for line in file.read_text().splitlines())
    return {cells[0]: dict(zip(head, cells)) for cells in lines}


FIGURES = read_figures(TABLES / "figures.tsv")
# All who wear the models' clothes: they themselves, and others who may hold an arm in another way.
PEOPLE = FIGURES | read_figures(TABLES.parent / "design" / "people.tsv")


@dataclass(frozen=True)
class Item:
    category: str
    number: int
    name: str
    theme: str
    models: tuple
    placement: str
    order: int
    layerName: str
    mask: str
    price: str
    maker: str
    params: str

    @property
    def id(self):
        return f"{self.category}_{self.number}"

    @property
    def bodies(self):
        """The bodies of all who may wear the item; it is drawn for the first."""
        wearers = (who for model in self.models for who in PEOPLE.values() if who["model"] == model)
        return list(dict.fromkeys(who["body"] for who in wearers))

    def options(self):
        """The maker's parameters. A bare word is a switch, commas make a list, colours may have names."""
        return {
            key: options_value(value) if given else True
            for key, given, value in (part.strip().partition("=") for part in self.params.split(";") if part)
        }


def options_value(text):
    if "," in text:
        return tuple(options_value(part) for part in text.split(","))
    if re.fullmatch(r"-?\d*\.?\d+", text):
        return float(text) if "." in text else int(text)
    return PALETTE.get(text, text)


def read_items(folder=TABLES):
    """All items of all tables; a bad row is an error that names its file and line."""
    items = []
    for file in sorted(folder.glob("*.tsv")):
        head, *lines = file.read_text().splitlines()
        if head.split("\t") != COLUMNS:
            continue  # another kind of table
        for line, text in enumerate(lines, 2):
            if not text.strip() or text.startswith("#"):
                continue
            cells = text.split("\t")
            if len(cells) != len(COLUMNS):
                raise ValueError(f"{file.name}:{line}: {len(cells)} columns instead of {len(COLUMNS)}")
            number, name, theme, models, placement, order, *rest = cells
            if not (number.isdecimal() and order.lstrip("-").isdecimal()):
                raise ValueError(f'{file.name}:{line}: "{number}" or "{order}" is no number')
            items.append(
                Item(file.stem, int(number), name, theme, tuple(models.split()), placement, int(order),
                     *rest))
    doubled = {i.id for i in items if sum(i.id == other.id for other in items) > 1}
    if doubled:
        raise ValueError(f"numbers used twice: {sorted(doubled)}")
    return items
