"""The translations: for each language a table from the English text to its own.

They go by the text and not by its key, so a level may move and a line may serve many keys. A text whose English
changes is English everywhere until it is translated again, and never says the old thing."""
import re
from collections import Counter
from functools import cache

from rows import ROOT, Fault

FOLDER = ROOT / "assets" / "texts" / "translations"
# The interface and the first stories speak every language. All other stories are told in these.
STORY_LANGUAGES = "French Italian Spanish Portuguese German Russian Japanese Arabic".split()


@cache
def of(language):
    """English -> translation. A line break is written \\n in both."""
    path, found = FOLDER / f"{language}.tsv", {}
    lines = path.read_text(encoding="utf-8").split("\n") if path.exists() else []
    for number, line in enumerate(lines[1:], 2):
        if not line:
            continue
        english, _, text = line.partition("\t")
        if fault := fault_of(english, text):
            raise Fault(f"{path.relative_to(ROOT)}:{number}: {fault}")
        found[english] = text
    return found


def fault_of(english, text):
    if not text.strip() or "\t" in text:
        return "a line is the English text, a tab and the translation"
    if marks(text) != marks(english):
        return f"the translation must have the places and tags of the English text: {english}"
    return None


def marks(text):
    return Counter(re.findall(r"{\d+}|</?[a-z]+[^<>]*>", text))


def write(language, translations):
    rows = [("English", language), *translations.items()]
    (FOLDER / f"{language}.tsv").write_text("".join(f"{a}\t{b}\n" for a, b in rows), encoding="utf-8")
