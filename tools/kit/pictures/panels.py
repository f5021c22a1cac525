"""Cards and panels: white, with a lip in place of a shadow."""
from svg import COLOURS as c, defs, gradient, picture, rectangle

CARD = rectangle(0, 8, 72, 72, 28, c["lip"]) + rectangle(0, 0, 72, 72, 28, "#fff")

PICTURES = [
    picture("card", 72, 80, "34 34 34 40", CARD),
    # The rose well lets white dresses stand out.
    picture("card-item", 72, 80, "34 34 34 40", CARD, rectangle(7, 7, 58, 58, 22, c["rose"])),
    # What a catalogue's items have around them: gilded, and held by photo corners. Marks are yellow, so it is not.
    picture(
        "frame-catalogue", 96, 96, "46 46 46 46",
        defs('<clipPath id="window"><rect x="8" y="8" width="80" height="80" rx="24"/></clipPath>'),
        '<g clip-path="url(#window)"><rect x="8" y="8" width="80" height="80" rx="24" fill="none" stroke="#D9A548" '
        'stroke-width="8"/><path d="M0 44L44 0H0ZM52 0L96 44V0ZM96 52L52 96H96ZM44 96L0 52V96Z" fill="#D9A548" '
        'stroke="#fff" stroke-width="2.5"/></g>',
        '<rect x="4" y="4" width="88" height="88" rx="28" fill="none" stroke="#fff" stroke-width="8"/>',
    ),
    picture(
        "panel", 136, 148, "64 64 64 72",
        rectangle(0, 12, 136, 136, 56, c["lip"]), rectangle(0, 0, 136, 136, 56, "#fff"),
    ),
    picture(
        "panel-head", 136, 160, "64 64 64 16",
        defs(gradient("face", [(0, c["peony-hi"]), (1, c["peony"])])),
        '<path d="M0 160V56A56 56 0 0 1 56 0H80A56 56 0 0 1 136 56V160Z" fill="url(#face)"/>',
    ),
    picture(
        "tray", 136, 120, "64 64 64 8",
        defs(gradient("edge", [(0, "#fff", 1), (0.9, "#fff", 0)])),
        f'<path d="M0 120V48A48 48 0 0 1 48 0H88A48 48 0 0 1 136 48V120Z" fill="{c["blush"]}"/>',
        '<path d="M3 60V48A45 45 0 0 1 48 3H88A45 45 0 0 1 133 48V60" fill="none" stroke="url(#edge)" stroke-width="6"/>',
    ),
]
