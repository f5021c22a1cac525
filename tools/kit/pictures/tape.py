"""The measuring tape: marks 1 to 10 that lie over the coloured fill, and its metal ends. One mark is one star."""
from svg import COLOURS as c, defs, gradient, picture, rectangle, times

UPRIGHT, LYING = 52, 88  # from mark to mark


def digit(x, y, text, size):
    return (
        f'<text x="{x}" y="{y}" font-family="Manrope" font-weight="800" font-size="{size}" text-anchor="middle" '
        f'fill="{c["ink"]}">{text}</text>'
    )


def marks(draw, label):
    def mark(i):
        return draw((i + 1) / 5, *((22, 0.8) if (i + 1) % 5 == 0 else (11, 0.38)))

    return times(49, mark) + times(9, lambda i: label(i + 1))


def upright(at, length, opacity):
    return (
        f'<rect x="0" y="{(10 - at) * UPRIGHT - 1.5}" width="{length}" height="3" rx="1.5" fill="{c["ink"]}" '
        f'opacity="{opacity}"/>'
    )


def lying(at, length, opacity):
    return (
        f'<rect x="{at * LYING - 1.5}" y="0" width="3" height="{length}" rx="1.5" fill="{c["ink"]}" '
        f'opacity="{opacity}"/>'
    )


METAL = gradient("metal", [(0, "#fbf9fd"), (0.5, "#b9b1c4"), (1, "#8e8499")])


def rivet(x, y):
    return f'<circle cx="{x}" cy="{y}" r="5" fill="{c["ink"]}" opacity=".5"/>'


PICTURES = [
    picture(
        "tape-marks-v", 64, 10 * UPRIGHT, "",
        marks(upright, lambda number: digit(41, (10 - number) * UPRIGHT + 8, number, 22)),
    ),
    picture(
        "tape-marks-h", 10 * LYING, 64, "", marks(lying, lambda number: digit(number * LYING, 50, number, 26))
    ),
    picture(
        "tape-end-v", 76, 30, "",
        defs(METAL.replace('x2="0" y2="1"', 'x2="1" y2="0"')),
        rectangle(0, 3, 76, 27, 8, "#6b6178"), rectangle(0, 0, 76, 26, 8, "url(#metal)"), rivet(38, 13),
    ),
    picture(
        "tape-end-h", 30, 82, "",
        defs(METAL),
        rectangle(0, 3, 30, 79, 8, "#6b6178"), rectangle(0, 0, 30, 78, 8, "url(#metal)"), rivet(15, 39),
    ),
]
