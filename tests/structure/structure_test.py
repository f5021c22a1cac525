#!/usr/bin/python3
"""Holds the code to docs/structure.md (floors, the one way for money and videos, its tests, answered questions), and
the pages to what is there."""
import re
import sys
from pathlib import Path

ROOT = Path(__file__).resolve().parents[2]
# A line of the page's first block is a floor: its name, then its folders; a line without a name goes on.
FLOORS = [["engine"], ["platform"]]
PLAN = re.search(r"game/:\n(.*?)```", (ROOT / "docs/structure.md").read_text(), re.S)[1]
for line in PLAN.splitlines():
    if line.startswith("   "):
        FLOORS[-1] += line.split()
    else:
        FLOORS.append(line.split()[1:])
FLOOR_OF = {folder: number for number, floor in enumerate(FLOORS) for folder in floor}
SCREENS = FLOOR_OF["levels"]

# What may be written only in some places, and what everybody else uses.
ONE_WAY = [
    (r"\b(Coin|Diamond)Balance *\+?=(?!=)", ("game/persistence/", "game/home/screen/welcome"), "Payout"),
    (r"\b(Coin|Diamond)Balance *-=", ("game/persistence/", "game/economy/store/swap_currency"), "Spend"),
    (r"\bOn(Coin|Diamond)ValueChanged\(", ("game/economy/header/", "game/economy/connections"), "MoneyUnderway"),
    (r"\b(ShowRewardedVideo|ShowAdAsPerPriority)\(|\bOnRewardedVideoWatched\b", ("game/ads/",), "WatchVideo"),
    (
        r"::(doOpen\w+|doEnter\w+|clickedOn\w+|fromIngame|MainMenuScreenNum|screenNumber|openProfile|FromMainMenu"
        r"|OpenMiniGame\w*|accessedMiniGameFromStore|FromContinuPlaying|EnteredFromFeaturedCarousel|SettingSource"
        r"|FromMuliplayerLocked|Select_Content_Set|DontTriggerEvent|LEVELSTARTSOURCE|startSource|storeAccessed"
        r"|FeedbackSource|Display\w+Source|SpecialEvent\w+Source) *=(?!=)|LoadLevel\(Strings::SCENE_MAIN_MENU",
        ("game/door/", "game/timed_modes/handler/entry.cpp", "game/levels/level_choice.cpp",
         "game/economy/header/store_source.cpp"),
        "GoTo",
    ),
    (r"static inline std::function<(?!void\(\)> On)", ("engine/", "platform/"), "the Owners of its folder"),
]

SOURCES = {
    str(file.relative_to(ROOT)): file.read_text()
    for top in ("engine", "platform", "game")
    for file in sorted((ROOT / top).rglob("*"))
    if file.suffix in (".h", ".cpp")
}


def folder_of(path):
    return path.split("/")[path.startswith("game/")]


def height_of(path):
    """Its floor; the folders of screens stand in their order too."""
    folder = folder_of(path)
    floor = FLOOR_OF.get(folder, 0)
    return floor, FLOORS[floor].index(folder) if floor == SCREENS else 0


def place(path, offset):
    return f"{path}:{SOURCES[path].count(chr(10), 0, offset) + 1}"


def without_comments(text):
    """Everything else keeps its offset."""
    return re.sub(r"//.*", lambda comment: " " * len(comment[0]), text)


CODE = {path: without_comments(text) for path, text in SOURCES.items()}


def floors():
    for path, code in CODE.items():
        if folder_of(path) not in FLOOR_OF:
            yield f"{path}: its folder is on no floor of docs/structure.md"
            continue
        for include in re.finditer(r'#include "((?:engine|platform|game)/[^"]+)"', code):
            if height_of(include[1]) > height_of(path):
                yield f"{place(path, include.start())}: {include[1]} lies higher"


def one_way():
    for pattern, homes, way in ONE_WAY:
        for path, code in CODE.items():
            for found in () if path.startswith(homes) else re.finditer(pattern, code):
                yield f"{place(path, found.start())}: use {way}"


def payers():
    """Who pays or is paid has a row in the test that kills the game at each moment of it."""
    tested = (ROOT / "tests/game/persistence/payers_test.cpp").read_text()
    for path, code in CODE.items():
        for found in re.finditer(r"\b(Payout|HeldPrize)\((?!const |Amounts|MyGame|\))|= Spend\(", code):
            if path.startswith("game/persistence/") or f'"{path[5:].rpartition(".")[0]}"' in tested:
                continue
            yield f"{place(path, found.start())}: pays, and has no row in payers_test.cpp"


def direct_calls():
    for path, code in CODE.items():
        if FLOOR_OF.get(folder_of(path), 0) >= SCREENS:
            for found in re.finditer(r"struct Owners\b|\bAsk\(\)\.\w+\(", code):
                yield f"{place(path, found.start())}: a screen calls directly"


def members(code, start):
    """Offsets of the declarations between the brace at the start and its partner."""
    depth, begin = 0, start + 1
    for at in range(start, len(code)):
        depth += (code[at] == "{") - (code[at] == "}")
        if depth == 0:
            return
        if depth == 1 and code[at] == ";":
            yield begin, at
            begin = at + 1


def flat(declaration):
    """Without what stands in brackets of any kind."""
    declaration = declaration.replace("->", " ")
    while (shorter := re.sub(r"\{[^{}]*\}|\([^()]*\)|<[^<>]*>|\[\]", " ", declaration)) != declaration:
        declaration = shorter
    return declaration


def names(declaration):
    return [re.findall(r"\w+", one.partition("=")[0])[-1] for one in flat(declaration).split(",")]


def questions():
    """File, offsets and names of every declaration that somebody else has to fill."""
    for path, code in CODE.items():
        if owners := re.search(r"struct Owners \{", code):
            for begin, end in members(code, owners.end() - 1):
                if code[begin:end].strip().startswith("std::function"):
                    yield path, begin, end, [rf"[\w)]\.{name}" for name in names(code[begin:end])]
    path = "game/analytics/state.h"
    code = CODE[path]
    for begin, end in members(code, code.index("struct State {") + len("struct State ")):
        group = code[begin:end].split()[-1]
        if code[begin:end].strip().startswith("struct {"):
            for first, last in members(code, code.index("{", begin)):
                yield path, first, last, [rf"\b{group}\.{name}" for name in names(code[first:last])]
        elif group != "}":
            yield path, begin, end, [rf"\bnow\.{group}"]


def answers():
    for path, begin, end, wanted in questions():
        givers = "\n".join(code for code in CODE.values() if f'#include "{path}"' in code)
        missing = [name for name in wanted if not re.search(name + r"\s*(=(?!=| Ask)|\.(push|emplace))", givers)]
        if missing:
            what = ", ".join(name.rpartition(".")[2] for name in missing)
            yield f"{place(path, end)}: nobody answers {what}"


def headings(page):
    """As links name them."""
    titles = re.findall(r"^#+ (.*)", page.read_text(), re.M)
    return {re.sub(r"[^\w -]", "", title.lower()).replace(" ", "-") for title in titles}


def pages():
    """What the pages link to and name by its path is there. The purse is an example."""
    tops = "app|assets|bench|cmake|docs|engine|game|platform|tests|tools"
    for page in (ROOT / "README.md", ROOT / "tools/art/README.md", *sorted((ROOT / "docs").rglob("*.md"))):
        text = page.read_text()
        for path in re.findall(rf"`((?:{tops})/[\w./*-]+)`", text):
            if "purse" not in path.lower() and not any(ROOT.glob(path.rstrip("/"))):
                yield f"{page.relative_to(ROOT)}: there is no {path}"
        for link, title in re.findall(r"\]\(([\w./-]*)(?:#([\w-]+))?\)", re.sub(r"(?s)```.*?```", "", text)):
            target = page.parent / link if link else page
            if not target.exists() or title and title not in headings(target):
                yield f"{page.relative_to(ROOT)}: {link}#{title} leads nowhere"


if __name__ == "__main__":
    faults = [fault for rule in (floors, one_way, payers, direct_calls, answers, pages) for fault in rule()]
    print("\n".join(faults) or f"{len(SOURCES)} files are in order")
    sys.exit(bool(faults))
