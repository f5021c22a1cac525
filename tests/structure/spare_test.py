#!/usr/bin/python3
"""What the headers of game/ offer is used by the game, or listed in spare_names.txt. Names are compared as words: one
that several things share counts as used."""
import re
import sys
from collections import Counter

sys.dont_write_bytecode = True
from components_test import ALL_CODE, LAYOUTS
from structure_test import CODE, ROOT, place

LIST = re.sub(r"#.*|\S+:", "", (ROOT / "tests/structure/spare_names.txt").read_text()).split()
WORDS = Counter(re.findall(r"\w+", ALL_CODE + LAYOUTS))
# A function's definition outside its class starts a line.
DEFINED = Counter(re.findall(r"^\w[^\n()=]*::(\w+)\(", ALL_CODE, re.M))
WRITTEN = Counter(re.findall(r"(\w+)\s*=(?!=)", ALL_CODE))
FUNCTION = re.compile(r"^ *(?!(?:co_)?return\b|else\b)(?:[\w:<>,&*]+ +)*[\w:<>,&*]+[ &*]+(\w+)\(", re.M)
VALUE = re.compile(r"^ *static inline (?!const)[^(;={]*?(\w+)\s*([;={])", re.M)


def unused():
    for path, code in CODE.items():
        if path.startswith("game/") and path.endswith(".h"):
            for found in FUNCTION.finditer(code):
                if WORDS[found[1]] == 1 + DEFINED[found[1]]:
                    yield found[1], place(path, found.start(1))
            for found in VALUE.finditer(code):
                if WORDS[found[1]] == WRITTEN[found[1]] + (found[2] != "="):
                    yield found[1], place(path, found.start(1))


if __name__ == "__main__":
    spare = dict(unused())
    faults = [
        f"{where}: the game does not use {name}; if it must stay, list it in tests/structure/spare_names.txt"
        for name, where in spare.items()
        if name not in LIST
    ]
    faults += [
        f"spare_names.txt: {name}, or another thing of this name, is used, so it can go from the list"
        for name in LIST
        if name not in spare
    ]
    print("\n".join(faults) or f"{len(spare)} names are spare")
    sys.exit(bool(faults))
