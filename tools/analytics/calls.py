"""Writes a header that calls each function of the analytics catalogue, for the test that writes their page.

python3 calls.py calls.h game/analytics/events/*.h
"""
import re
import sys

PARAMETER = re.compile(r"(.*?)\s*(\w+)(?:\s*=.*)?$", re.S)


def split(parameters):
    """The parameters of a declaration, at the commas that stand outside of angle brackets."""
    parts, depth, start = [], 0, 0
    for i, letter in enumerate(parameters):
        depth += (letter in "<({") - (letter in ">)}")
        if letter == "," and depth == 0:
            parts.append(parameters[start:i])
            start = i + 1
    return [part.strip() for part in parts + [parameters[start:]] if part.strip()]


def calls(header):
    """The section of a family: its title is the first line of the header's comment."""
    with open(header, encoding="utf-8") as file:
        text = file.read()
    yield f'  page.Section("{re.search("^// (.*?)[.]?$", text, re.M)[1]}");'
    text = re.sub(r"^ *//.*\n", "", text, flags=re.M)
    for name, parameters in re.findall(r"^void (\w+)\((.*?)\);", text, re.M | re.S):
        pairs = [PARAMETER.match(part).groups() for part in split(parameters)]
        types = ", ".join(kind for kind, _ in pairs)
        names = "".join(f', "{name}"' for _, name in pairs)
        yield f"  page.Call(static_cast<void (*)({types})>(&{name}){names});"


def main(output, *headers):
    lines = [f'#include "{header}"' for header in headers]
    lines += ["", "template <class Page>", "void CallAll(Page& page) {", "  using namespace QorvFireBaseEvents;"]
    for header in headers:
        lines += calls(header)
    with open(output, "w", encoding="utf-8") as file:
        file.write("\n".join(lines + ["}"]) + "\n")


if __name__ == "__main__":
    main(*sys.argv[1:])
