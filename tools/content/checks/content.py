"""The built content as the game reads it, and where in the authored files each thing comes from."""
import csv
import json
from functools import cached_property, lru_cache
from zipfile import ZipFile

from rows import DESIGN, ROOT, read
from vocabulary import CATEGORY_OF, text_of

MODES = {"single player": ("Offline", "single-player", "SP"), "versus": ("Online", "versus", "MP")}


class Content:
    def __init__(self, out):
        self.out = out

    @lru_cache(maxsize=None)
    def load(self, path):
        """A built-in resource, authored or generated."""
        for folder in (ROOT / "assets" / "resources", self.out / "resources"):
            file = folder / f"{path}.json"
            if file.exists():
                return json.loads(file.read_text(encoding="utf-8"))
        return None

    def has_picture(self, path):
        return (self.out / "resources" / f"{path}.webp").exists()

    def levels(self, mode):
        return self.load(f"EventsContest/{MODES[mode][0]}Contest")["eventDataList"]

    def level_place(self, mode, id):
        rows = read(DESIGN / f"{MODES[mode][1]}-levels.tsv")
        return rows[id]["at"] if 0 <= id < len(rows) else f"assets/design/{MODES[mode][1]}-levels.tsv"

    def bundle_list(self, mode, id):
        lists = self.load(f"AssetBundleLevelInfo/{MODES[mode][0]}AssetBundleLevelInfoJSON")
        return next((entry["assetBundleList"] for entry in lists if entry["level"] == id + 1), None)

    def tagged(self, mode, id):
        """Tag -> item ids of a level."""
        table = self.load(
            "OutFitCategory/"
            + ("outfit_category_data_url" if mode == "single player" else "multiplayer_outfit_category")
        )
        return {tag: table[tag][id].replace(",", " ").split() for tag in ("Hot", "Perfect", "Relevant")}

    @cached_property
    def rows(self):
        """Item id -> catalogue row."""
        return {
            row["m_label"]: row
            for category in CATEGORY_OF.values()
            for row in self.load(f"Inventory/{category}")["tables"]
        }

    @cached_property
    def owned(self):
        """The items that a new player owns."""
        return {
            f"{text_of(category)}_{data['itemId']}"
            for category in CATEGORY_OF.values()
            for data in self.load(f"Inventory/{category}")["localProgressionData"]["itemDatas"]
            if data["isUnlocked"]
        }

    @cached_property
    def layouts(self):
        return {
            layout["id"]: layout
            for word in CATEGORY_OF
            for layout in self.load(f"Outfit/{word}")["outfitLayerDatas"]
        }

    @cached_property
    def poses(self):
        """Who wears pictures of their own, and of which items."""
        return self.load("Poses")["poses"]

    def pose(self, id, person):
        """What the name of the picture ends in that somebody wears of an item."""
        return "".join(f"@{p['name']}" for p in self.poses if person in p["people"] and id in p["items"])

    @cached_property
    def catalogued(self):
        """Item id -> the bundle of its catalogue, without which no tray shows it."""
        data = self.load("CatalogConfig")["catalogData"]
        bundles = {store["id"]: store["name"] for store in data["catalogDataStoreList"]}
        return {info["item"]: bundles[info["catalogid"]] for info in data["catalogDataInfoList"]}

    @cached_property
    def prices(self):
        return {
            price["itemName"]: price["currencyValue"]
            for group in self.load("ItemPriceData")["lockedItemCurrencyList"]
            for price in group["lockedItemCategoryList"]
        }

    @lru_cache(maxsize=None)
    def assets(self, name):
        """The names of what a bundle holds, as the game asks for them."""
        path = self.out / "bundles" / name
        if not path.exists():
            return frozenset()
        with ZipFile(path) as bundle:
            return frozenset(
                a["path"].rpartition("/")[2] for a in json.loads(bundle.read("manifest.json"))["assets"]
            )

    @cached_property
    def texts(self):
        """Key -> texts in the order of the languages."""
        found = {}
        for name in self.load("Localization")["files"]:
            with (self.out / "resources" / f"{name}.csv").open(encoding="utf-8", newline="") as file:
                for key, *texts in csv.reader(file):
                    found.setdefault(key, []).append((name, texts))
        return found

    @lru_cache(maxsize=None)
    def item_place(self, id):
        word, _, number = id.partition("_")
        path = ROOT / "assets" / "wardrobe" / f"{word}.tsv"
        lines = path.read_text(encoding="utf-8").splitlines() if path.exists() else []
        line = next(
            (n for n, text in enumerate(lines, 1) if text.startswith(number.partition("_")[0] + "\t")), 1
        )
        return f"{path.relative_to(ROOT)}:{line}"


def word_of(id):
    return id.partition("_")[0]


def bundle_key(row):
    """The bundle that a catalogue row looks for."""
    model = "brd_a" if row["m_character"] == "none" else row["m_character"]
    return f"{row['m_category']}_{model}_{word_of(row['m_label'])}_{row['m_assetBundleTag']}".lower()
