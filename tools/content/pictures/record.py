"""Draws a record, for music."""
from dataclasses import dataclass

from PIL import Image

from .figure import write

from kit.rsvg import raster  # the artists' folder is on the path once "rows" is read

DISC = """
<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 200 200" width="{size}" height="{size}">
 <defs>
  <radialGradient id="vinyl" cx=".38" cy=".32" r=".8">
   <stop offset="0" stop-color="#6a4a66"/><stop offset=".5" stop-color="#38213a"/>
   <stop offset="1" stop-color="#241326"/>
  </radialGradient>
 </defs>
 <ellipse cx="104" cy="112" rx="84" ry="80" fill="#35143030"/>
 <circle cx="100" cy="100" r="86" fill="url(#vinyl)"/>
 <g fill="none" stroke="#ffffff" stroke-opacity=".1" stroke-width="1.4">
  <circle cx="100" cy="100" r="78"/><circle cx="100" cy="100" r="70"/><circle cx="100" cy="100" r="62"/>
  <circle cx="100" cy="100" r="54"/><circle cx="100" cy="100" r="46"/></g>
 <g fill="#ffffff" fill-opacity=".13"><path d="M100 100 L40 38 A86 86 0 0 1 72 19 Z"/>
  <path d="M100 100 L160 162 A86 86 0 0 1 128 181 Z"/></g>
 <circle cx="100" cy="100" r="36" fill="{colour}"/>
 <circle cx="100" cy="100" r="30" fill="none" stroke="#ffffff" stroke-opacity=".55" stroke-width="1.6"/>
 <path d="M100 88 c-7 -11 -22 -3 -13 9 l13 13 13 -13 c9 -12 -6 -20 -13 -9" fill="#ffffff" fill-opacity=".85"/>
</svg>"""


@dataclass(frozen=True)
class Record:
    """A record with a label of some colour, in the middle of the picture."""

    colour: str
    size: tuple

    def files(self):
        return []

    def save(self, target):
        size = min(self.size)
        disc = raster(DISC.format(size=size, colour=self.colour), size, size)
        picture = Image.new("RGBA", self.size)
        picture.alpha_composite(disc, ((self.size[0] - disc.width) // 2, (self.size[1] - disc.height) // 2))
        write(picture, target)
