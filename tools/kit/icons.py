"""The icons of icons.json, drawn white so that layouts can colour them. Each is a drawing on a field of 24 x 24 or of
its own size; those "from" an icon set are used under the licence beside them."""
import json
from pathlib import Path

from svg import picture

SIZE = 96


def icon(name, drawing, field=24, **_):
    scaled = f'<g color="#fff" transform="scale({SIZE / field})">{drawing}</g>'
    return picture(f"icons/{name}", SIZE, SIZE, "", scaled)


PICTURES = [
    icon(name, **entry) for name, entry in json.loads((Path(__file__).parent / "icons.json").read_text()).items()
]
