"""White shapes of clocks, gauges and celebrations."""
from svg import picture, rectangle

PICTURES = [
    picture("ring", 512, 512, "", '<circle cx="256" cy="256" r="230" fill="none" stroke="#fff" stroke-width="48"/>'),
    # Its clear margin keeps the edges smooth where it lies askew.
    picture("paper", 72, 72, "34 34 34 34", rectangle(3, 3, 66, 66, 28, "#fff")),
    picture("sparkle", 96, 96, "", '<path d="M48 0Q54 42 96 48Q54 54 48 96Q42 54 0 48Q42 42 48 0Z" fill="#fff"/>'),
    picture("petal", 40, 56, "", '<path d="M20 56C-8 36 -2 4 14 1L20 8L26 1C42 4 48 36 20 56Z" fill="#fff"/>'),
]
