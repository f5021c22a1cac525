#!/usr/bin/python3
"""Every component type is made by a layout or by the code. One that only tests add does nothing in the game:
it is placed, or listed with its reason in spare_components.txt."""
import re
import sys

sys.dont_write_bytecode = True
from structure_test import CODE, ROOT, place

# The models' templates are written by the content build.
LAYOUT_FILES = [*(ROOT / "assets").rglob("*.xml"), ROOT / "tools/content/figures.py"]
LAYOUTS = "\n".join(file.read_text() for file in LAYOUT_FILES)
ALL_CODE = "\n".join(CODE.values())
SPARE = set(re.sub(r"#.*", "", (ROOT / "tests/structure/spare_components.txt").read_text()).split())


def made():
    names = set(re.findall(r"<([A-Z]\w*)", LAYOUTS))
    names |= set(re.findall(r'"([A-Z]\w*)"', CODE["engine/layout/tags.cpp"]))
    names |= set(re.findall(r"\b(?:Add|GetOrAdd|Make\w*)<(?:\w+::)*(\w+)>", ALL_CODE))
    names |= set(re.findall(r'\bSharedActions::Add\("(\w+)"', ALL_CODE))
    return names


def unmade():
    bases = set(re.findall(r"\bclass \w+(?: final)? : public (?:\w+::)*(\w+)", ALL_CODE))
    used = made() | bases
    for path, code in CODE.items():
        for component in re.finditer(r"^COMPONENT(?:_DERIVED)?\((\w+)", code, re.M):
            if component[1] not in used | SPARE:
                yield f"{place(path, component.start())}: nothing makes a {component[1]}"
    for name in sorted(SPARE & used):
        yield f"spare_components.txt: {name} is made, so it can go from the list"


if __name__ == "__main__":
    faults = list(unmade())
    print("\n".join(faults) or "every component is made")
    sys.exit(bool(faults))
