"""Buttons: a face with a lip below it."""
from svg import COLOURS as c, circle, defs, gradient, picture, rectangle


def button(name, high, middle, low, gloss):
    return picture(
        name, 112, 120, "48 48 48 56",
        defs(gradient("face", [(0, high), (1, middle)]), gradient("gloss", [(0, "#fff", gloss), (0.4, "#fff", 0)])),
        rectangle(0, 8, 112, 112, 44, low),
        rectangle(0, 0, 112, 110, 44, "url(#face)"),
        '<rect x="2" y="2" width="108" height="106" rx="42" fill="none" stroke="url(#gloss)" stroke-width="4"/>',
    )


def round_button(name, high, middle, low, gloss):
    return picture(
        name, 128, 136, "",
        defs(gradient("face", [(0, high), (1, middle)]), gradient("gloss", [(0, "#fff", gloss), (1, "#fff", 0)])),
        circle(64, 72, 64, low),
        circle(64, 64, 64, "url(#face)"),
        '<circle cx="64" cy="64" r="62" fill="none" stroke="url(#gloss)" stroke-width="4"/>',
    )


PICTURES = [
    button("btn-peony", c["peony-hi"], c["peony"], c["peony-lo"], 0.75),
    button("btn-jade", c["jade-hi"], c["jade"], c["jade-lo"], 0.75),
    button("btn-tape", c["tape-hi"], c["tape"], c["tape-lo"], 0.9),
    button("btn-soft", "#ffeaf1", "#ffdbe7", c["lip-deep"], 0.9),
    button("btn-off", "#e6d9e1", "#dccdd7", "#c2afbc", 0),
    round_button("round-white", "#ffffff", "#fff7fa", c["lip"], 0),
    round_button("round-peony", c["peony-hi"], c["peony"], c["peony-lo"], 0.7),
]
