"""Texts: complete tables without doubles, and every text that the game asks for."""
import re

from rows import ROOT
from vocabulary import LANGUAGES, THEMES

CONTEXTS = ["appreciation", "encourage", "motivation", "thankyouNote"]
FIGURES = ["brd", "bms", "mob", "brdxl"]
# Folders, their files, and how a key is written out in them.
KEYS_IN = [
    ("assets", "*.xml", r'[ .-]key="([^"{]+)"'),
    ("game", "*.cpp", r'(?:TextLocalization::Get(?:Text)?|SetKey|Translated)\("([^"]+)"[,)]'),
]


def check(content):
    if list(content.texts)[0] != "KEY" or content.texts["KEY"][0][1] != LANGUAGES:
        yield "Localization", "the languages are not in order"
    for key, entries in content.texts.items():
        if key == "KEY":
            continue
        name, texts = entries[0]
        if len(entries) > 1:
            yield f"{entries[1][0]}.csv", f"{key} is already in {name}.csv"
        if len(texts) != len(LANGUAGES) or not all(texts):
            yield f"{name}.csv", f"{key} lacks languages"
    for key in needed(content):
        if key not in content.texts:
            yield "assets/texts", f"{key} is missing"
    for place, key in written():
        if key not in content.texts:
            yield place, f"there is no text {key}"


def written():
    """Keys that stand in layouts and in the code, also on screens that no test opens."""
    for folder, files, pattern in KEYS_IN:
        for path in sorted((ROOT / folder).rglob(files)):
            for key in re.findall(pattern, path.read_text(encoding="utf-8")):
                yield path.relative_to(ROOT), key


def needed(content):
    """Keys that are put together while the game runs."""
    for theme in content.load("EpilogueData_SP")["EpilogueThemeDataList"]:
        for context, data in zip(CONTEXTS, theme["EpilogueCharacterDataList"][0]["EpilogueContextDataList"]):
            for number in range(1, data["MessageVariations"] + 1):
                yield from (
                    f"{THEMES[theme['Theme']].lower()}_{figure}_{context}_0{number}" for figure in FIGURES
                )
    for figure in ("brd", "bms", "mob", "bmsxl"):
        yield from (f"{figure}_{result}_variation_{n}" for result in ("win", "lose") for n in range(1, 16))
    for stem, count in {
        "loadingtext_": 5,
        "preloader_text_": 4,
        "giftbox_header_": 3,
        "bonus_info_h": 3,
        "bonus_info_desc": 2,
        "downloading_bundle_title_": 3,
        "downloading_bundle_desc_": 3,
        "myd_downloading_bundle_title_": 6,
        "myd_downloading_bundle_desc_": 6,
        "endtext_above7_": 3,
        "endtext_for7_": 3,
        "endtext_4to6_": 3,
        "endtext_below4_": 3,
        "rec_events_text_": 4,
        "rec_minigame_text_": 4,
        "rec_also_play_text_": 4,
    }.items():
        yield from (f"{stem}{number}" for number in range(1, count + 1))
