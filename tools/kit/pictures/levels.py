"""For the cards of levels: what stands in for a header, and the trims of festive weddings."""
from math import atan, degrees

from svg import COLOURS as c, circle, defs, gradient, picture, rectangle, star, times

TRIMS = {
    "american": ("#d6283b", "#ffffff", "#2b4a9b"),
    "brazilian": ("#14a24d", "#ffd52e", "#2b56c0"),
    "mexican": ("#ec2f86", "#ffa21f", "#16a877", "#8a4fd8"),
    "turkish": ("#d8202f", "#ffffff", "#1fb0b8"),
    "indian": ("#ff8a12", "#d81b6a", "#ffc928", "#17945a"),
    "pride": ("#e8373c", "#ff9426", "#ffdb33", "#2fb457", "#2f7be0", "#8d45c9"),
}


def garland(cloths):
    """Two swags of pennants, 976 wide."""
    swag, sag, each = 488, 34, 7

    def pennant(i):
        along = (i % each + 0.5) / each
        x, y = (i // each + along) * swag, 8 + 4 * sag * along * (1 - along)
        turn = degrees(atan(4 * sag * (1 - 2 * along) / swag))
        return (
            f'<g transform="translate({x} {y}) rotate({turn})">'
            f'<path d="M-29 4H29L0 70Z" fill="{c["ink"]}" opacity=".2"/>'
            f'<path d="M-29 0H29L0 64Z" fill="{cloths[i % len(cloths)]}"/>'
            '<path d="M-19 9H19" stroke="#fff" stroke-width="3" stroke-dasharray="6 4.5" opacity=".8"/></g>'
        )

    half = f"q{swag / 2} {2 * sag} {swag} 0"
    return times(2 * each, pennant) + f'<path d="M0 8{half}{half}" fill="none" stroke="#fff" stroke-width="5"/>'


def rosette(cloths):
    def tail(turn, cloth):
        return f'<path transform="rotate({turn} 80 76)" d="M60 90H100V196L80 178L60 196Z" fill="{cloth}"/>'

    def pleat(i):
        cloth = cloths[i % len(cloths)]
        return f'<path transform="rotate({i * 30} 80 76)" d="M80 76L63.4 14Q80 0 96.6 14Z" fill="{cloth}"/>'

    return (
        tail(16, cloths[0]) + tail(-16, cloths[-1]) + circle(80, 76, 73, "#fff") + times(12, pleat)
        + circle(80, 76, 36, "#fff") + f'<path d="{star(80, 78, 25, 12)}" fill="{c["tape"]}"/>'
    )


def arch(i):
    return f'<path d="M{40 + i * 130} 270V100a50 50 0 0 1 100 0V270Z" fill="#fff" opacity=".3"/>'


PICTURES = [
    picture(
        "EventHeader_PlaceHolder", 440, 270, "",
        defs(gradient("wall", [(0, c["blush-deep"]), (1, c["rose"])])), rectangle(0, 0, 440, 270, 0, "url(#wall)"),
        times(3, arch),
    ),
    picture(
        "card-festive", 72, 80, "34 34 34 40",
        rectangle(0, 8, 72, 72, 28, c["tape-hi"]), rectangle(0, 0, 72, 72, 28, "#fff"),
    ),
    picture(
        "panel-festive", 136, 148, "64 64 64 72",
        rectangle(0, 12, 136, 136, 56, c["tape-hi"]), rectangle(0, 0, 136, 136, 56, "#fff"),
    ),
    *(picture(f"garland-{name}", 976, 116, "", garland(cloths)) for name, cloths in TRIMS.items()),
    *(picture(f"rosette-{name}", 160, 200, "", rosette(cloths)) for name, cloths in TRIMS.items()),
]
