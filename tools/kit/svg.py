"""What the drawings of the kit share: the palette, some shapes, and what a picture is."""
import json
from dataclasses import dataclass
from math import cos, pi, sin
from pathlib import Path

# The colours of assets/look/colours.json by name.
COLOURS = json.loads((Path(__file__).parents[2] / "assets/look/colours.json").read_text())


@dataclass
class Picture:
    name: str
    width: int
    height: int
    slices: str  # the margins that do not stretch, as "left right top bottom" in pixels; empty for none
    content: str


def picture(name, width, height, slices, *content):
    return Picture(name, width, height, slices, "".join(content))


def gradient(name, stops):
    """For defs(), from top to bottom; a stop is (offset, colour) or (offset, colour, opacity)."""
    def stop(offset, colour, opacity=1):
        return f'<stop offset="{offset}" stop-color="{colour}" stop-opacity="{opacity}"/>'

    return f'<linearGradient id="{name}" x1="0" y1="0" x2="0" y2="1">{"".join(stop(*s) for s in stops)}</linearGradient>'


def defs(*content):
    return f"<defs>{''.join(content)}</defs>"


def rectangle(x, y, width, height, radius, fill):
    return f'<rect x="{x}" y="{y}" width="{width}" height="{height}" rx="{radius}" fill="{fill}"/>'


def circle(x, y, radius, fill):
    return f'<circle cx="{x}" cy="{y}" r="{radius}" fill="{fill}"/>'


def oval(x, y, across, down, fill):
    return f'<ellipse cx="{x}" cy="{y}" rx="{across}" ry="{down}" fill="{fill}"/>'


def ring(x, y, radius, colour, width, more=""):
    return f'<circle cx="{x}" cy="{y}" r="{radius}" fill="none" stroke="{colour}" stroke-width="{width}" {more}/>'


def path(data, fill, more=""):
    return f'<path d="{data}" fill="{fill}" {more}/>'


def line(data, colour, width, more=""):
    """With round ends and corners."""
    look = f'stroke="{colour}" stroke-width="{width}" stroke-linecap="round" stroke-linejoin="round"'
    return path(data, "none", f"{look} {more}")


def star(x, y, outer, inner):
    """A five-pointed star as path data."""
    corners = []
    for i in range(10):
        angle, radius = -pi / 2 + i * pi / 5, inner if i % 2 else outer
        corners.append(f"{x + radius * cos(angle):.1f} {y + radius * sin(angle):.1f}")
    return f"M{'L'.join(corners)}Z"


def group(transform, *content):
    return f'<g transform="{transform}">{"".join(content)}</g>'


def at(x, y, size, turn, *content):
    return group(f"translate({x} {y}) rotate({turn}) scale({size})", *content)


def times(count, draw):
    return "".join(draw(i) for i in range(count))
