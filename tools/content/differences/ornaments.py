"""Small things that hang and fly above a scene. Each has two shapes that differ in a detail."""
from functools import cache

from kit.rsvg import raster  # the artists' folder is on the path once "rows" is read

COLOURS = ["#f0517f", "#ffc53d", "#35bd93", "#7d76ee", "#43b9ec", "#ff8a4d"]
HEART = "M50 86C-8 46 22 4 50 34C78 4 108 46 50 86Z"
STAR = "M50 8L62 37 94 39 69 60 77 91 50 74 23 91 31 60 6 39 38 37Z"
EDGE = 'stroke="#fff" stroke-width="3" stroke-linejoin="round"'

# Drawing, and the detail that one of the two shapes has. They are 100 wide and high.
HANGING = {
    "lantern": (
        '<path d="M50 0V20" stroke="#6b4a5e" stroke-width="3"/><ellipse cx="50" cy="52" rx="36" ry="31" fill="{c}"/>'
        '<g fill="none" stroke="#fff" opacity=".5" stroke-width="2"><ellipse cx="50" cy="52" rx="22" ry="31"/>'
        '<ellipse cx="50" cy="52" rx="8" ry="31"/></g><path d="M37 17h26v8H37zM37 79h26v7H37z" fill="#6b4a5e"/>',
        '<circle cx="50" cy="52" r="15" fill="#fff8d8"/>',
    ),
    "heart": (
        f'<path d="M50 0V34" stroke="#6b4a5e" stroke-width="3"/><path d="{HEART}" fill="{{c}}" {EDGE}/>',
        f'<path d="{HEART}" fill="#fff" transform="translate(25 28) scale(.5)"/>',
    ),
    "star": (
        f'<path d="M50 0V12" stroke="#6b4a5e" stroke-width="3"/><path d="{STAR}" fill="{{c}}" {EDGE}/>',
        '<circle cx="50" cy="54" r="14" fill="#fff"/>',
    ),
}
FLYING = {
    "balloon": (
        '<path d="M50 68q-8 14 0 20t-2 12" fill="none" stroke="#fff" stroke-width="2"/>'
        '<path d="M50 66C14 54 18 3 50 3S86 54 50 66l5 7H45z" fill="{c}"/>'
        '<path d="M35 26q2-10 11-13" fill="none" stroke="#fff" opacity=".7" stroke-width="4" stroke-linecap="round"/>',
        f'<path d="{HEART}" fill="#fff" transform="translate(29 16) scale(.44)"/>',
    ),
    "butterfly": (
        f'<path d="M50 50C30 6-4 22 16 52C4 84 42 88 50 56C58 88 96 84 84 52C104 22 70 6 50 50Z" fill="{{c}}" {EDGE}/>'
        '<path d="M50 38V70M50 38l-8-16M50 38l8-16" stroke="#4a2a44" stroke-width="4" stroke-linecap="round"/>',
        '<g fill="#fff"><circle cx="27" cy="39" r="10"/><circle cx="73" cy="39" r="10"/></g>',
    ),
    "bird": (
        f'<path d="M4 44l24 10C40 56 54 50 58 36C64 18 86 22 86 38C86 84 24 92 4 44Z" fill="{{c}}" {EDGE}/>'
        '<path d="M86 33l13 6-13 6z" fill="#ffb02e"/><circle cx="75" cy="36" r="3" fill="#351430"/>',
        '<path d="M58 60C56 36 42 18 24 14C20 40 32 62 58 60Z" fill="#fff"/>',
    ),
}


@cache
def draw(kind, colour, has_detail, size):
    body, detail = (HANGING | FLYING)[kind]
    svg = (
        f'<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 100 100" width="{size}" height="{size}">'
        f'{body.format(c=colour)}{detail if has_detail else ""}</svg>'
    )
    return raster(svg, size, size)


def garland(width, heights):
    """A string through some points (x, y), on which the ornaments hang."""
    way = "".join(
        f"Q{(x0 + x1) / 2} {max(y0, y1) + 14} {x1} {y1}" for (x0, y0), (x1, y1) in zip(heights, heights[1:])
    )
    svg = (
        f'<svg xmlns="http://www.w3.org/2000/svg" width="{width}" height="100">'
        f'<path d="M{heights[0][0]} {heights[0][1]}{way}" fill="none" stroke="#6b4a5e" stroke-width="3"/></svg>'
    )
    return raster(svg, width, 100)
