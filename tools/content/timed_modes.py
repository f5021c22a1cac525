"""The sets of the timed modes: for each a meta bundle, and a levels bundle for each of its chapters.

A mode has four tables in assets/design/: <name>-sets.tsv, <name>.tsv (its chapters), <name>-levels.tsv (levels
made of regular ones) and <name>-own-levels.tsv. A set that ships lands in bundles/; every set also lands in
sets/<folder>/set<number>/, ready for a content server.
"""
import json
import re
from collections import Counter
from dataclasses import dataclass, replace
from datetime import datetime, timezone
from functools import cached_property
from typing import Callable

from bundles.pack import Asset
from levels import SINGLE_PLAYER, VERSUS, make_levels
from pictures.build import header_photo, lifted
from pictures.figure import Photo, complete, layers
from rows import DESIGN, Fault, read
from tables import items, levels as level_tables, looks, texts

BANNER, MODEL = (976, 440), (380, 440)
MODEL_PLACE = "150 0"  # from the middle of the banner, in interface units
OWN_LEVELS, REGULAR_LEVELS = 0, 2  # kinds of chapter
MOST_LEVELS, MOST_STARS = 15, 10  # of a list with pooled rows; of a level
HEAD_START = 24  # own levels have the trays of a player who has come so far
NEVER, FAR_AHEAD = "-1", "2100-01-01"


@dataclass
class TimedMode:
    name: str
    folder: str  # on the content server
    prefix: str  # of its bundles
    config: str  # the resource with the configuration of the set that ships
    set_key: str  # of the set's number there
    set_asset: str
    chapters_key: str
    levels_asset: Callable  # chapter -> the name of the table of contents of its levels bundle
    title_key: str
    text_prefix: str
    scoring: str  # the configuration of its scores; empty for that of the diary or the duels
    describe: Callable  # chapter -> what its entry in the set has beyond that of every mode


def describe_event(chapter):
    variant = {"": -1, "treats": 0, "clock": 2}[chapter.row["variant"]]
    return {
        "event_type": variant,
        "specialEventBanner": chapter.picture("cover"),
        "specialEventMainBanner": chapter.picture("banner"),
        "nextEventBanner": chapter.picture("banner"),
        "specialEventModel": chapter.picture("model"),
        "specialEventModelPos": MODEL_PLACE,
        "vuvudorEdadeMainBannerList": [
            chapter.picture(f"header_{id}") for id in range(len(chapter.levels)) if variant >= 0
        ],
    }


def describe_challenge(chapter):
    return {
        "banner": chapter.picture("banner"),
        "chapterSelectBanner": chapter.picture("banner"),
        "headerBanner": chapter.picture("cover"),
        "nextBanner": chapter.picture("banner"),
        "modelTexture": chapter.picture("model"),
        "modelPos": MODEL_PLACE,
    }


MODES = [
    TimedMode(
        name="special-events",
        folder="special_events",
        prefix="se",
        config="SpecialEventConfigSet",
        set_key="specialEventSet",
        set_asset="SpecialEventSet",
        chapters_key="specialEvents",
        levels_asset=lambda chapter: "SpecialEventLevelData",
        title_key="specialevents",
        text_prefix="se_",
        scoring="SE",
        describe=describe_event,
    ),
    TimedMode(
        name="special-challenges",
        folder="special_challenge",
        prefix="sc",
        config="SpecialChallengeConfigSet",
        set_key="specialChallengeSet",
        set_asset="SpecialChallengeSet",
        chapters_key="specialChallengeMetas",
        levels_asset=lambda chapter: f"Leveldata{chapter.id:02}",
        title_key="specialchallenges",
        text_prefix="mpc_",
        scoring="",
        describe=describe_challenge,
    ),
]


def file(name, content):
    text = content if isinstance(content, str) else json.dumps(content, ensure_ascii=False)
    return Asset(f"{name.lower()}.txt", text.encode())


def milliseconds(day):
    return str(int(datetime.fromisoformat(day).replace(tzinfo=timezone.utc).timestamp()) * 1000)


class Chapter:
    def __init__(self, game, mode, row):
        self.game, self.mode, self.row, self.id = game, mode, row, int(row["id"])
        own, made = (
            [r for r in read(DESIGN / f"{mode.name}-{table}.tsv") if r["chapter"] == row["id"]]
            for table in ("own-levels", "levels")
        )
        if bool(own) == bool(made):
            raise Fault(f'{row["at"]}: a chapter has either levels of its own, or ones made of regular levels')
        self.is_own, self.rows = bool(own), own or made
        if len(self.rows) > MOST_LEVELS and row.get("variant") != "treats":
            raise Fault(f'{row["at"]}: its list has room for {MOST_LEVELS} levels')
        self.bundle = f"{mode.prefix}_levels_{self.id}"
        self.levels = self.own_levels() if own else [self.regular(r) for r in made]

    def own_levels(self):
        def mode_of(row):
            regular = VERSUS if row["duel"] else SINGLE_PLAYER
            scoring = self.mode.scoring or regular.scoring
            return replace(
                regular, text_prefix=f"{self.id}_", head_start=HEAD_START, scoring=scoring, best_score=0
            )

        return make_levels([(mode_of(row), row) for row in self.rows], self.game.wardrobe)

    def regular(self, row):
        for level in self.game.levels:
            if level.name == row["made_of"]:
                return level
        raise Fault(f'{row["at"]}: no level is called "{row["made_of"]}"')

    def twin(self, level):
        """The regular level that lends a level its customer: itself, or one like it, with the same woman through
        the whole chapter."""
        if not self.is_own:
            return level
        others = [o for o in self.game.levels if (o.mode.name, o.model) == (level.mode.name, level.model)]
        if not others:
            raise Fault(f'{self.row["at"]}: no regular level of its kind has the model of "{level.name}"')
        skin, hair = self.face(level.model)

        def unlike(other):
            customer = self.customer(other)
            return self.game.people[customer["figure"]]["hair"] != hair, customer["skintone"] != skin

        others.sort(key=unlike)
        same = [other for other in others if self.customer(other) == {**self.customer(others[0]), "level": other.id + 1}]
        return max(same, key=lambda other: other.theme == level.theme)

    def introduce(self):
        """Who comes in one of its levels is the guest of the others."""
        people = [self.customer(self.twin(level))["figure"] for level in self.levels]
        for level, person in zip(self.levels, people):
            level.known = {*people} - {person}
        if self.is_own:
            been = Counter()
            for level, person in zip(self.levels, people):
                level.guests = self.game.invite(level, person, been)

    def customer(self, regular):
        return looks.skin(self.game, regular)

    def milestones(self):
        """ "15: 300 coins | 42: 900 coins 10 diamonds". The last one is the mega reward."""
        found = []
        for text in self.row["milestones"].split("|"):
            stars, _, rewards = text.partition(":")
            if int(stars) > MOST_STARS * len(self.levels):
                raise Fault(f'{self.row["at"]}: its levels cannot bring {stars.strip()} stars')
            paid = [
                {"rewardType": ["coins", "diamonds"].index(kind), "reward": int(amount)}
                for amount, kind in re.findall(r"(\d+) (coins|diamonds)", rewards)
            ]
            found.append({"starsRequired": int(stars), "isMegaReward": False, "milestoneRewards": paid})
        found[-1]["isMegaReward"] = True
        return found

    # --- Pictures ---

    def picture(self, what):
        return f"{self.mode.prefix}_{self.id}_{what}"

    def face(self, model):
        """Skin and hair: those that the cover names for its model, else any."""
        cover, *words = self.row["who"].split()
        named = {id.partition("_")[0]: id for id in words if model == cover and id in self.game.pictures}
        seed = f'{model} of {self.row["title"]}'
        return [named.get(word) or self.game.pick(word, model, seed) for word in ("skintone", "hair")]

    @cached_property
    def photos(self):
        """Name -> photo: the "cover" shows the "model" before the place of the "banner"."""
        game = self.game
        model, _, wish = self.row["who"].partition(" ")
        worn = self.face(model) + game.clothes(model, wish) + [game.best("jewellery", f"{wish} pearls", model)]
        dressed = layers(game, complete(game, model, worn))
        place = game.best("bg", self.row["place"])
        found = {
            "banner": Photo(layers(game, [place]), "scenery", BANNER, "#ffffff"),
            "model": Photo(dressed, "bust", MODEL),
            "cover": Photo(lifted(game, place) + dressed, "header", (880, 540), "#ffffff"),
        }
        for id, level in enumerate(self.levels):
            customer = self.customer(self.twin(level))
            found[f"header_{id}"] = header_photo(game, level, customer["figure"], customer["skintone"])
        return {self.picture(what): photo for what, photo in found.items()}

    def pictures_named_in(self, record):
        text = json.dumps(record)
        return [
            Asset(f"{name}.png", self.game.art / "sets" / f"{name}.webp")
            for name in self.photos
            if f'"{name}"' in text
        ]

    # --- In the meta bundle ---

    def entry(self):
        return {
            "config": {
                "eventId": self.id,
                "endTime": milliseconds(self.row["ends"]) if self.row["ends"] else NEVER,
                "nextEventStartTime": milliseconds(self.row["next"] or FAR_AHEAD),
                "levelsBundleName": self.bundle,
                "levelsBundleVersion": int(self.row["version"]),
                "specialEventType": OWN_LEVELS if self.is_own else REGULAR_LEVELS,
                "newHeadersAndTitles": True,
                "milestoneRewards": self.milestones(),
            },
            "localisationFile": f"texts_{self.id}",
            "numberOfLevels": len(self.levels),
            "levelSelectBgColor": self.row["ground"],
            "levelSelectFrontPatchColor": self.row["colour"],
        } | self.mode.describe(self)

    def words(self):
        """Key -> English. The keys get the chapter's id in front when the game loads them."""
        prefix = self.mode.text_prefix
        found = {self.mode.title_key: self.row["title"], f"{prefix}description": self.row["story"]}
        for id, (row, level) in enumerate(zip(self.rows, self.levels)):
            found[f"{prefix}eventname_{id}"] = row["name"]
            if row["description"]:  # else that of the regular level counts
                found[f"{prefix}eventdescription_{id}"] = row["description"]
            if self.is_own:
                found |= {key.partition("_")[2]: text for key, text in level_tables.request_keys(level).items()}
        return found

    def stories(self):
        """All that its levels say, also what regular levels lend them."""
        yield from self.words().values()
        for row, level in zip(self.rows, self.levels):
            if not row["description"]:
                yield level.description
            yield from level_tables.request_keys(level).values()

    def texts(self):
        return file(f"texts_{self.id}", texts.complete(self.words()))

    # --- Its levels bundle ---

    def assets(self):
        ids = list(range(len(self.levels)))
        record = {
            "levels": [{"id": id, "eventHeaderBg": self.picture(f"header_{id}")} for id in ids],
            "levlsInfo": "levels_info",
            "specialEventLevelOrderFile": "level_order",
            "eventDesInfoBg": self.picture("cover"),
        }
        files = {
            "level_order": {"event_no": ids},
            "levels_info": {
                str(number): {
                    "Mode": "MP" if level.mode.name == "versus" else "SP",
                    "ActualLevel": self.twin(level).id + 1,
                }
                for number, level in enumerate(self.levels, 1)
            },
        }
        if self.is_own:
            self.introduce()
            layouts = self.row["layouts"].split()
            record |= {
                "m_specialEventsContest": {"eventDataList": [level_tables.record(self.game, level) for level in self.levels]},
                "customerRequests": {
                    "customerRequestData_SE": {"customerRequestList": list(map(level_tables.requests, self.levels))}
                },
                "hotAndPerfect": "tagged_items",
                "specialEventAssetBundleLevelInfoDataFile": "level_bundles",
                "outfitDataLayerFiles": layouts,
            }
            files["tagged_items"] = level_tables.tagged(self.levels)
            files["level_bundles"] = [level_tables.bundles(self.game, level) for level in self.levels]
            files |= {word: items.make(self.game)[f"Outfit/{word}"] for word in layouts}
        files[self.mode.levels_asset(self)] = record
        return [file(name, content) for name, content in files.items()] + self.pictures_named_in(record)


class Set:
    def __init__(self, mode, row, chapters):
        self.mode, self.row, self.number = mode, row, int(row["set"])
        self.bundle = f"{mode.prefix}_meta_{self.number}"
        if unknown := set(row["chapters"].split()) - set(chapters):
            raise Fault(f'{row["at"]}: there is no chapter {min(unknown)}')
        self.chapters = [chapters[id] for id in row["chapters"].split()]

    def config(self):
        """As the remote configuration has it, but for the address."""
        return {
            self.mode.set_key: self.number,
            "metaBundleName": self.bundle,
            "metaBundleVersion": int(self.row["version"]),
            "unlocksAfterLevel": int(self.row["opens_after"]),
            "coinMultiplier": float(self.row["coins"]),
        }

    def bundles(self):
        entries = [chapter.entry() for chapter in self.chapters]
        meta = [file(self.mode.set_asset, {self.mode.chapters_key: entries, "MaxFeaturedEventCount": -1})]
        for chapter, entry in zip(self.chapters, entries):
            meta += [chapter.texts(), *chapter.pictures_named_in(entry)]
        found = {self.bundle: meta} | {chapter.bundle: chapter.assets() for chapter in self.chapters}
        folders = [f"sets/{self.mode.folder}/set{self.number}"] + ["bundles"] * bool(self.row["ships"])
        return {f"{folder}/{name}": assets for folder in folders for name, assets in found.items()}


class Sets:
    """All sets of all timed modes."""

    def __init__(self, game):
        self.sets = []
        for mode in MODES:
            chapters = {row["id"]: Chapter(game, mode, row) for row in read(DESIGN / f"{mode.name}.tsv")}
            self.sets += [Set(mode, row, chapters) for row in read(DESIGN / f"{mode.name}-sets.tsv")]

    def photos(self):
        chapters = (chapter for one in self.sets for chapter in one.chapters)
        return {f"sets/{name}": photo for chapter in chapters for name, photo in chapter.photos.items()}

    def bundles(self):
        return {path: assets for one in self.sets for path, assets in one.bundles().items()}

    def tables(self):
        return {one.mode.config: one.config() for one in self.sets if one.row["ships"]}
