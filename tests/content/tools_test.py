#!/usr/bin/python3
"""Tests of the content's tools that need no built content."""
import json
import sys
import tempfile
import unittest
from io import BytesIO
from pathlib import Path
from types import SimpleNamespace
from zipfile import ZipFile

from PIL import Image

for tools in ("sound", "content"):
    sys.path.insert(0, str(Path(__file__).resolve().parents[2] / "tools" / tools))
import game  # noqa: E402
import music  # noqa: E402
from bundles.atlas import PAGE, place  # noqa: E402
from bundles.pack import Asset, pack, page_of  # noqa: E402
from checks.levels import of_record  # noqa: E402
from checks.players import FIRST, FLAGS, PAIR, RANDOM, WISHES, Game  # noqa: E402
from checks.trays import thinned  # noqa: E402
from extras import rows as extra_rows  # noqa: E402
from kit.rows import Item, read_items  # noqa: E402
from levels import SINGLE_PLAYER, VERSUS, make_levels, shares  # noqa: E402
from phrasebook import fault_of  # noqa: E402
from rows import DESIGN, read  # noqa: E402
from scoring import Scoring  # noqa: E402
from tables.texts import complete  # noqa: E402
from vocabulary import CATEGORY_OF  # noqa: E402
from wardrobe import Wardrobe  # noqa: E402
from wishes import Customer  # noqa: E402

DATA = Path(__file__).resolve().parents[1] / "data"
LEVEL = {
    "type": "Modern",
    "model": "brd_a",
    "levelType": "None",
    "canvas": ["dress", "shoes", "hair"],
    "scores": [60, 40, 0],
}


class Tune(unittest.TestCase):
    PARTS = "tempo 60|beats 3|feel waltz|part a|chords C|melody c4:3|part b|chords G G|melody d4:{}|second g4:6"

    def read(self, beats):
        with tempfile.TemporaryDirectory() as folder:
            tune = Path(folder, "tune")
            tune.write_text(self.PARTS.format(beats).replace("|", "\n") + "\norder a/box b/flute a/box")
            return music.read(tune)

    def test_parts_play_in_their_order_by_their_instruments(self):
        _, order = self.read(6)
        self.assertEqual([(len(part.chords), voice) for part, voice in order], [(1, "box"), (2, "flute"), (1, "box")])

    def test_a_melody_that_does_not_fill_its_bars_is_named(self):
        with self.assertRaisesRegex(ValueError, "tune: the melody b has 5 beats"):
            self.read(5)


class Atlas(unittest.TestCase):
    def test_pictures_never_share_a_pixel_nor_leave_their_page(self):
        sizes = [(37 * i % 500 + 20, 91 * i % 700 + 20) for i in range(60)]
        places, pages = place(sizes)
        boxes = [(page, x, y, x + w, y + h) for (page, x, y), (w, h) in zip(places, sizes)]
        for i, (page, left, top, right, bottom) in enumerate(boxes):
            self.assertTrue(right <= pages[page][0] <= PAGE and bottom <= pages[page][1] <= PAGE)
            for other, x0, y0, x1, y1 in boxes[:i]:
                apart = page != other or right <= x0 or x1 <= left or bottom <= y0 or y1 <= top
                self.assertTrue(apart, "two pictures overlap")


class Bundle(unittest.TestCase):
    def test_a_picture_comes_out_of_its_page_as_it_went_in(self):
        with tempfile.TemporaryDirectory() as folder:
            colours = {"red": (220, 30, 40, 255), "blue": (30, 40, 220, 255)}
            assets = []
            for name, colour in colours.items():
                Image.new("RGBA", (40, 30), colour).save(Path(folder, f"{name}.webp"), lossless=True)
                assets.append(Asset(f"ring/{name}.png", Path(folder, f"{name}.webp"), (1, 2, 3, 4)))
            first, second = (pack("some_ring", assets, Path(folder, name)) for name in ("a", "b"))
            self.assertEqual(first, second, "the same assets have to give the same bytes")
            with ZipFile(Path(folder, "a")) as bundle:
                manifest = json.loads(bundle.read("manifest.json"))
                self.assertEqual(manifest["name"], "some_ring")
                for asset in manifest["assets"]:
                    x, y, width, height = asset["rect"]
                    page = Image.open(bundle.open(asset["page"])).convert("RGBA")
                    pixel = page.getpixel((x + width // 2, y + height // 2))
                    wanted = colours[asset["path"][5:-4]]
                    self.assertTrue(all(abs(a - b) < 12 for a, b in zip(pixel, wanted)), asset)
                    self.assertEqual(asset["trim"], [1, 2, 3, 4])


    def test_bands_are_the_picture_and_end_with_its_last_row(self):
        picture = Image.linear_gradient("L").resize((600, 230)).convert("RGBA")
        files, bands = page_of(picture), []
        while files:
            length = 8 + int.from_bytes(files[4:8], "little")
            bands.append(Image.open(BytesIO(files[:length])).convert("L"))
            files = files[length:]
        self.assertEqual([band.height for band in bands], [128, 112])
        rows = [band.getpixel((20, y)) for band in bands for y in range(band.height)]
        wanted = [picture.getpixel((20, min(y, 229)))[0] for y in range(240)]
        self.assertLess(max(abs(a - b) for a, b in zip(rows, wanted)), 6)


class Levels(unittest.TestCase):
    def test_shares_add_up_to_a_hundred(self):
        for weights in ({"a": 1, "b": 1, "c": 1}, {"a": 40, "b": 7}, {"a": 30, "b": 12, "c": 14, "d": 9, "e": 3}):
            self.assertEqual(sum(shares(weights).values()), 100)

    def test_a_level_that_cannot_work_is_found(self):
        self.assertEqual(list(of_record(LEVEL)), [])
        for change, fault in (
            ({"scores": [60, 30, 10]}, "hair weighs 10"),
            ({"scores": [60, 30, 0]}, "add up to 90"),
            ({"type": "modern"}, "theme"),
            ({"canvas": ["dress", "shoes", "tiara"]}, "tiara"),
            ({"canvas": ["bag", "lips", "hair"]}, "never be finished"),
            ({"canvas": ["dress", "jumpsuit", "hair"]}, "dress and jumpsuit at once"),
            ({"canvas": ["top", "shoes", "hair"]}, "belong together"),
        ):
            found = list(of_record(LEVEL | change))
            self.assertTrue(any(fault in text for text in found), f"{change}: {found}")

    def test_a_new_dress_leaves_a_choice_of_coats(self):
        params = "skirt=tea;fabric=satin;color=teal;neck=off"  # no coat but a stole goes with these sleeves
        dress = Item("dress", 999, "Lagoon", "any", ("bms_a",), "", 30, "dress", "", "", "dress", params)
        wishes = {"model": "bms_a", "requests": "Green. {dress: green}|A stole. {outerwear: stole}"}
        row = next(
            row for row in read(DESIGN / "versus-levels.tsv")
            if "{outerwear" in row["requests"] and "{dress" in row["requests"]
        ) | wishes
        items = [item for item in read_items() if item.category in CATEGORY_OF]
        (level,) = make_levels([(VERSUS, row)], Wardrobe([*items, *extra_rows(Item), dress]))
        self.assertEqual({"stole" in coat.words for coat in level.pieces["outerwear"] if coat.price}, {True, False})


class Customers(unittest.TestCase):
    def test_the_list_of_an_event_shows_two_women_though_it_was_the_turn_of_the_same(self):
        first, second, *_ = (row["made_of"] for row in read(DESIGN / "special-events-levels.tsv"))
        people = ["Ada", "Bea", "Cleo"]
        levels = [
            SimpleNamespace(name=name, id=id, model="brd_a", mode=SINGLE_PLAYER)
            for id, name in enumerate([first, "", "", second])
        ]
        diary = SimpleNamespace(levels=levels, people_like=lambda _: people, goes=lambda *_: True)
        self.assertEqual([*game.Game.customers.func(diary).values()], ["Ada", "Bea", "Cleo", "Bea"])


class SharedRules(unittest.TestCase):
    """The check plays by the rules of the game, which is held to the same cases."""

    def test_a_look_scores_as_in_the_game(self):
        data = json.loads((DATA / "scores.json").read_text())
        scoring = Scoring(data["scoreData"])
        for case in data["cases"]:
            items = case["items"]
            points = sum(count * scoring.points(None if tag == "Free" else tag)[0] for tag, count in items.items())
            score = scoring.score(points, sum(items.values()), case.get("level", 1), case.get("multiplier", 1))
            self.assertAlmostEqual(score, case["score"], 4, case["why"] or items)

    def test_a_tray_shows_what_the_game_shows(self):
        data = json.loads((DATA / "trays.json").read_text())
        for case in data["cases"]:
            cards = {chr(ord("a") + place): kind for place, kind in enumerate(case["cards"])}
            tags = {tag: [id for id in cards if cards[id] in of] for tag, of in (("Perfect", "P"), ("Hot", "H"), ("Relevant", "Rr"))}
            prices = [id for id in cards if cards[id] in "RN"]
            shown = thinned(list(cards), tags, prices, data["reduction"], case.get("trimsFree", False))
            self.assertEqual("".join(shown), case["shown"], case["why"])

    def test_who_reads_the_wishes_beats_who_takes_what_comes_first(self):
        ranges = {"Perfect": (9, 10), "Hot": (5, 5), "Relevant": (18, 18), None: (1, 1)}
        scoring = SimpleNamespace(points=ranges.get, score=lambda points, *_: points)
        marked, asked = [("Perfect", 2), ("Hot", 1), ("Hot", 0), (None, 0)], [("Relevant", 2), *[(None, 0)] * 3]
        game = Game(scoring, 1, 1, [marked, marked, asked])
        means = [game.average(way) for way in (WISHES, PAIR, FLAGS, FIRST, RANDOM)]
        self.assertEqual(means, [37, 36, 24.25, 15.25, 15.5])


class Wishes(unittest.TestCase):
    wardrobe = Wardrobe()

    def test_an_item_has_the_colour_of_its_main_cloth_only(self):
        dresses = {piece.row.name: piece.words for piece in self.wardrobe.of("dress")}
        for name, colour, other in (
            ("Orangery", "ivory", "pink"),  # with a pink sash
            ("Velvet Noir", "black", "lilac"),
            ("Emerald Soiree", "green", "blue"),
            ("Sorbet Tiers", "pink", "red"),
        ):
            self.assertEqual((colour in dresses[name], other in dresses[name]), (True, False), name)

    def test_taste_never_outweighs_a_request(self):
        row = {"requests": "Red. {dress: red}", "wish": "ivory satin ball lace", "place": "garden"}
        customer = Customer(row | {"theme": "Modern", "at": "here"}, "")
        tags = customer.tags(sorted(self.wardrobe.of("dress", "brd_a"), key=customer.fit, reverse=True))
        red = [piece.id for piece in self.wardrobe.of("dress", "brd_a") if "red" in piece.words]
        self.assertEqual(sorted(tags["Relevant"]), sorted(red))
        self.assertEqual(tags["Perfect"] + tags["Hot"], [], "a mark would say what she has asked for")


class Texts(unittest.TestCase):
    def test_missing_languages_get_the_english_text(self):
        header, known, new = complete({"yes": "Yes", "hello": 'Say "hi", please'}).splitlines()
        self.assertEqual(len(header.split(",")), 27)
        self.assertTrue(known.startswith("yes,Yes,Oui,"))
        self.assertTrue(new.startswith('hello,"Say ""hi"", please","Say ""hi"", please",'))

    def test_a_translation_keeps_places_and_tags_in_any_order(self):
        english = "<b>{0}</b> of {1}"
        for text, is_sound in [("{1}の<b>{0}</b>", True), ("<b>{0}</b> von", False), ("{0} von {1}", False), ("", False)]:
            self.assertEqual(fault_of(english, text) is None, is_sound, text)


if __name__ == "__main__":
    unittest.main()
