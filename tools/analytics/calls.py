"""Lists the methods of the analytics catalogue, one macro call each, for the test that writes their page.

python3 calls.py game/analytics/events.h calls.inc
"""
import re
import sys

# These only add to an event that somebody else sends.
SKIPPED_SECTIONS = ("Context", "Shared values")


def split(parameters):
    """The parameters of a declaration, at the commas that stand outside of angle brackets."""
    parts, depth, start = [], 0, 0
    for i, letter in enumerate(parameters):
        depth += (letter in "<({") - (letter in ">)}")
        if letter == "," and depth == 0:
            parts.append(parameters[start:i])
            start = i + 1
    return [part.strip() for part in parts + [parameters[start:]] if part.strip()]


def main(header, output):
    with open(header, encoding="utf-8") as file:
        text = file.read().split(" private:")[0]
    text = re.sub(r"^ *//(?! ----).*\n", "", text, flags=re.M)
    lines, skipped = [], False
    for section, name, parameters in re.findall(
            r"// ---- ([^\n]*)|static void (\w+)\((.*?)\)\s*[;{]", text, re.S):
        if section:
            skipped = section.startswith(SKIPPED_SECTIONS)
            if not skipped:
                lines.append(f'SECTION("{section.strip()}")')
        elif not skipped and " auto " not in parameters:
            parts = [part.split("=")[0].strip() for part in split(parameters)]
            types = ", ".join(re.sub(r"\s*\w+$", "", part) for part in parts)
            names = "".join(', "' + re.search(r"\w+$", part)[0] + '"' for part in parts)
            lines.append(f"CALL({name}, ({types}){names})")
    with open(output, "w", encoding="utf-8") as file:
        file.write("\n".join(lines) + "\n")


if __name__ == "__main__":
    main(*sys.argv[1:])
