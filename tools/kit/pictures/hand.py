"""The bridal glove that shows where to tap. Its fingertip lies at 0.4 of the width and 0.05 of the height."""
from svg import COLOURS as c, defs, gradient, picture

LINE = f'stroke="{c["plum"]}" stroke-linecap="round" stroke-linejoin="round"'
GLOVE = (
    "M62 108V24a14 14 0 0 1 28 0V70a13 13 0 0 1 25 5a12.5 12.5 0 0 1 24 7a12 12 0 0 1 23 6V116"
    "C162 136 152 146 148 158H78C68 146 48 130 31 106C22 92 38 80 49 92Z"
)

PICTURES = [
    picture(
        "hand", 192, 192, "",
        defs(gradient("satin", [(0.4, "#fff"), (1, c["blush-deep"])])),
        f'<path d="{GLOVE}" fill="url(#satin)" {LINE} stroke-width="6"/>',
        f'<path d="M90 70V92M115 75V96M139 82V100" fill="none" {LINE} stroke-width="6"/>',
        f'<rect x="70" y="156" width="86" height="26" rx="11" fill="{c["tape"]}" {LINE} stroke-width="6"/>',
        '<circle cx="140" cy="169" r="5.5" fill="#fff"/>',
    ),
]
