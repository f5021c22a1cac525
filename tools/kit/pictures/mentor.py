"""The mentor in four moods, for the live score and for toasts."""
from svg import defs, gradient, picture

OPEN_EYES = (
    '<ellipse cx="106" cy="120" rx="7" ry="9"/><ellipse cx="150" cy="120" rx="7" ry="9"/>'
    '<circle cx="109" cy="116" r="2.8" fill="#fff"/><circle cx="153" cy="116" r="2.8" fill="#fff"/>'
)

MOODS = {
    "sad": dict(
        back=("#d9cdea", "#a893c6"),
        brows="M90 96L114 88M166 96L142 88",
        eyes=OPEN_EYES,
        mouth='<path d="M108 163C116 152 140 152 148 163" fill="none" stroke="#7d1f3d" stroke-width="7" '
        'stroke-linecap="round"/>',
    ),
    "neutral": dict(
        back=("#ffe3b5", "#ffb95c"),
        brows="M90 90Q102 85 114 90M142 90Q154 85 166 90",
        eyes=OPEN_EYES,
        mouth='<path d="M112 158H144" fill="none" stroke="#a32c52" stroke-width="8" stroke-linecap="round"/>',
    ),
    "smile": dict(
        back=("#ffe58f", "#ffbf2e"),
        brows="M89 89Q102 80 115 88M141 88Q154 80 167 89",
        eyes=OPEN_EYES,
        mouth='<path d="M104 150C114 157 142 157 152 150C150 168 138 173 128 173S106 168 104 150Z" fill="#fff" '
        'stroke="#c0345f" stroke-width="6" stroke-linejoin="round"/>',
    ),
    "happy": dict(
        back=("#ff9dbb", "#e73a71"),
        brows="M87 84Q102 72 115 82M141 82Q154 72 169 84",
        eyes='<path d="M96 123Q106 108 116 123M140 123Q150 108 160 123" fill="none" stroke="#2a1023" stroke-width="7" '
        'stroke-linecap="round"/>',
        mouth='<path d="M100 148H156C156 170 142 180 128 180S100 170 100 148Z" fill="#7d1f3d" stroke="#c0345f" '
        'stroke-width="5" stroke-linejoin="round"/>'
        '<path d="M104 150H152V154C152 158 150 160 146 160H110C106 160 104 158 104 154Z" fill="#fff"/>'
        '<path d="M112 172Q128 162 144 172Q128 182 112 172Z" fill="#ff7b9f"/>',
    ),
}

TAPE = "M94 190C78 204 72 226 74 268M162 190C178 204 184 226 182 268"


def portrait(back, brows, eyes, mouth):
    paints = defs(
        '<clipPath id="round"><circle cx="128" cy="128" r="116"/></clipPath>',
        gradient("back", [(0, back[0]), (1, back[1])]), gradient("skin", [(0, "#cf9069"), (1, "#b87650")]),
        gradient("hair", [(0, "#fbf8fd"), (1, "#bdb1ca")]), gradient("jacket", [(0, "#7b2a63"), (1, "#4a123b")]),
    )
    return f"""<g transform="scale(.75)">
{paints}
<circle cx="128" cy="128" r="128" fill="#fff"/><circle cx="128" cy="128" r="116" fill="url(#back)"/>
<g clip-path="url(#round)"><g transform="translate(128 128) scale(1.2) translate(-128 -122)">
<ellipse cx="128" cy="40" rx="32" ry="24" fill="url(#hair)"/>
<path d="M102 50C112 57 144 57 154 50" stroke="#9d8fae" stroke-width="4" fill="none"/>
<path d="M62 120C58 70 92 48 128 48S198 70 194 120C194 140 188 152 180 156H76C68 152 62 140 62 120Z" fill="url(#hair)"/>
<path d="M16 268C20 214 56 200 100 194L128 216L156 194C200 200 236 214 240 268Z" fill="url(#jacket)"/>
<path d="M106 164H150V194C146 208 134 216 128 216S110 208 106 194Z" fill="#a4663f"/>
<path d="M76 114C76 82 98 68 128 68S180 82 180 114C180 152 158 188 128 188S76 152 76 114Z" fill="url(#skin)"/>
<path d="M74 116C72 76 100 60 136 62C166 64 186 82 182 118C174 94 160 82 142 77C122 90 92 88 74 116Z" fill="url(#hair)"/>
<path d="{brows}" fill="none" stroke="#8b7b9c" stroke-width="7" stroke-linecap="round"/>
<g fill="#2a1023">{eyes}</g>
<g fill="#ffffff2b" stroke="#e73a71" stroke-width="6.5"><circle cx="106" cy="120" r="20"/><circle cx="150" cy="120" r="20"/>
<path d="M126 118Q128 115 130 118" fill="none"/></g>
<path d="M127 132C124 140 125 144 131 144" stroke="#8d5432" stroke-width="4" fill="none" stroke-linecap="round"/>
{mouth}
<circle cx="88" cy="150" r="9" fill="#ff5f86" opacity=".38"/><circle cx="168" cy="150" r="9" fill="#ff5f86" opacity=".38"/>
<circle cx="73" cy="142" r="7" fill="#ffbf2e"/><circle cx="183" cy="142" r="7" fill="#ffbf2e"/>
<path d="{TAPE}" stroke="#d98a12" stroke-width="27" fill="none"/><path d="{TAPE}" stroke="#ffcf4f" stroke-width="21" fill="none"/>
<path d="{TAPE}" stroke="#351430" stroke-width="9" stroke-dasharray="2.5 7" fill="none" opacity=".7"/>
</g></g></g>"""


PICTURES = [
    *(picture(f"mentor-{name}", 192, 192, "", portrait(**mood)) for name, mood in MOODS.items()),
    # Larger, for her popup, where companions may stand in for her.
    *(
        picture(f"mentor_round_{name}", 288, 288, "", f'<g transform="scale(1.5)">{portrait(**MOODS[name])}</g>')
        for name in ("happy", "smile", "sad")
    ),
]
