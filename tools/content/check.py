#!/usr/bin/python3
"""Proves that the built content is sound: check.py DIR. Each fault is a line: its place and what is wrong."""
import sys
from pathlib import Path

from checks import bundles, economy, items, levels, play, prizes, texts
from checks.content import MODES, Content

NOTHING_BUILT = 77


def main():
    if len(sys.argv) != 2:
        sys.exit(__doc__)
    out = Path(sys.argv[1]).resolve()
    if not (out / "resources").exists():
        print(f"there is no content in {out}")
        sys.exit(NOTHING_BUILT)
    content = Content(out)
    faults = list(
        dict.fromkeys(
            f"{place}: {fault}"
            for topic in (items, bundles, levels, play, prizes, texts, economy)
            for place, fault in topic.check(content)
        )
    )
    levels_there = sum(len(content.levels(mode)) for mode in MODES)
    print("\n".join(faults) if faults else f"{len(content.rows)} items and {levels_there} levels are sound")
    sys.exit(bool(faults))


if __name__ == "__main__":
    main()
