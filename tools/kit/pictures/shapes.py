"""White shapes that take their colour from the layout."""
from math import cos, pi, sin

from svg import circle, defs, picture, rectangle


def ray(angle):
    """Half as wide as the gap to the next one, 20 degrees on."""
    def edge(to):
        return f"{256 + 256 * cos(to)} {256 + 256 * sin(to)}"

    return f'<path d="M256 256L{edge(angle)}L{edge(angle + pi / 18)}Z" fill="url(#fade)"/>'


PICTURES = [
    picture("fill-12", 32, 32, "14 14 14 14", rectangle(0, 0, 32, 32, 12, "#fff")),
    picture("fill-28", 64, 64, "30 30 30 30", rectangle(0, 0, 64, 64, 28, "#fff")),
    picture("fill-40", 88, 88, "42 42 42 42", rectangle(0, 0, 88, 88, 40, "#fff")),
    picture("pill-44", 48, 44, "22 22 21 21", rectangle(0, 0, 48, 44, 22, "#fff")),
    picture("pill-72", 76, 72, "36 36 35 35", rectangle(0, 0, 76, 72, 36, "#fff")),
    picture(
        "ring-28", 72, 72, "34 34 34 34",
        '<rect x="4" y="4" width="64" height="64" rx="28" fill="none" stroke="#fff" stroke-width="8"/>',
    ),
    # Lies over a picture and rounds its corners.
    picture(
        "corners-22", 64, 64, "24 24 24 24",
        '<path d="M0 0H64V64H0ZM22 0A22 22 0 0 0 0 22V42A22 22 0 0 0 22 64H42A22 22 0 0 0 64 42V22A22 22 0 0 0 42 0Z" '
        'fill="#fff" fill-rule="evenodd"/>',
    ),
    # A shape that touches its picture's edge is cut flat there, and jagged where it lies askew.
    picture("fill-circle", 128, 128, "", circle(64, 64, 63, "#fff")),
    # For badges and marks: the circle gets corners when it is drawn so small.
    picture("dot", 52, 52, "", circle(26, 26, 25, "#fff")),
    # Pale and behind a figure, where its edge may be soft: the first scene is quicker without a large one.
    picture("halo", 320, 320, "", circle(160, 160, 159, "#fff")),
    # Large enough for wheels.
    picture("disc", 840, 840, "", circle(420, 420, 418, "#fff")),
    picture(
        "glow", 128, 128, "",
        defs(
            '<radialGradient id="fade"><stop offset="0" stop-color="#fff"/>'
            '<stop offset=".45" stop-color="#fff" stop-opacity=".55"/>'
            '<stop offset="1" stop-color="#fff" stop-opacity="0"/></radialGradient>'
        ),
        circle(64, 64, 64, "url(#fade)"),
    ),
    picture(
        "rays", 512, 512, "",
        defs(
            '<radialGradient id="fade"><stop offset=".2" stop-color="#fff" stop-opacity=".9"/>'
            '<stop offset="1" stop-color="#fff" stop-opacity="0"/></radialGradient>'
        ),
        *(ray(i * pi / 9) for i in range(18)),
    ),
    # Repeated along the middle of a bar.
    picture("stitch", 24, 6, "", rectangle(3, 0, 16, 6, 3, "#fff")),
    # A folded clothes label with a notch on the right end.
    picture(
        "tag", 64, 44, "16 28 16 16",
        '<path d="M11.5 1.5H63L52 22L63 42.5H11.5A10 10 0 0 1 1.5 32.5V11.5A10 10 0 0 1 11.5 1.5Z" fill="#fff"/>',
    ),
]
