"""A layer of vector drawing: shapes, and the gradients, clips and blurs that they share."""
import itertools
import re

from kit.curves import num

W, H = 800, 1420  # the canvas that all layers of a figure share
WIDE = -560, 0, 1920, H  # as much as a tablet shows beside the figure while she is styled
SHADOW = "#2c1232"  # what things throw on each other


def numbers(text):
    return [float(v) for v in re.findall(r"-?[\d.]+", text)]


def reach(d):
    """The x and the y of all points of a path, those that lead its curves included."""
    if not re.search("[HVa-z]", d):  # nearly always
        v = numbers(d)
        return v[::2], v[1::2]
    x = y = 0
    xs, ys = [], []
    for step, text in re.findall("([A-Za-z])([^A-Za-z]*)", d):
        v = numbers(text)
        if step in "Hh":
            v = [u for x1 in v for u in (x1, 0 if step == "h" else y)]
        elif step in "Vv":
            v = [u for y1 in v for u in (0 if step == "v" else x, y1)]
        points = 3 if step in "Cc" else 2 if step in "Qq" else 1  # to one step of it
        for i, (px, py) in enumerate(zip(v[::2], v[1::2]), 1):
            xs.append(px + x * step.islower())
            ys.append(py + y * step.islower())
            if i % points == 0:
                x, y = xs[-1], ys[-1]
    return xs, ys


class Layer:
    """One sprite layer: shapes, and the gradients, clips and blurs that they share."""

    made = itertools.count()

    def __init__(self, frame=(0, 0, W, H)):
        self.frame = frame  # left, top, width and height of its canvas
        self.defs, self.out, self.known = [], [], {}
        self.parts = []  # the layers that it was joined from
        self.name = f"l{next(Layer.made)}"  # keeps the ids of layers apart when one is added to another

    def define(self, key, markup):
        """Adds a definition once; @ in the markup becomes its id, which is returned."""
        if key not in self.known:
            self.known[key] = f"{self.name}d{len(self.known)}"
            self.defs.append(markup.replace("@", self.known[key]))
        return self.known[key]

    def gradient(self, kind, names, geometry, stops):
        where = " ".join(f'{n}="{num(v)}"' for n, v in zip(names, geometry))
        marks = "".join(f'<stop offset="{at}" stop-color="{c}"' +
                        "".join(f' stop-opacity="{o}"' for o in op) + "/>" for at, c, *op in stops)
        ref = self.define((kind, geometry, stops),
                          f'<{kind}Gradient id="@" gradientUnits="userSpaceOnUse" {where}>'
                          f'{marks}</{kind}Gradient>')
        return f"url(#{ref})"

    def lin(self, x1, y1, x2, y2, *stops):
        return self.gradient("linear", ("x1", "y1", "x2", "y2"), (x1, y1, x2, y2), stops)

    def rad(self, cx, cy, r, *stops):
        return self.gradient("radial", ("cx", "cy", "r"), (cx, cy, r), stops)

    def open(self, transform=None, inside=None, seen=None):
        """Starts a group: moved, clipped to the path `inside`, or seen as far as a path with a paint is white."""
        clip = inside and self.define(("clip", inside),
                                      f'<clipPath id="@"><path clip-rule="evenodd" d="{inside}"/></clipPath>')
        mask = seen and self.define(("mask", seen), f'<mask id="@" maskUnits="userSpaceOnUse" x="0" y="0" width="{W}" '
                                                    f'height="{H}"><path d="{seen[0]}" fill="{seen[1]}"/></mask>')
        self.out.append("<g" + (f' transform="{transform}"' if transform else "") +
                        (f' mask="url(#{mask})"' if mask else "") +
                        (f' clip-path="url(#{clip})"' if clip else "") + ">")

    def close(self):
        self.out.append("</g>")

    @staticmethod
    def opacity(op, of="fill"):
        """Of the paint, not of the element: that would be drawn on a canvas of its own first."""
        return f' {of}-opacity="{num(op, 2)}"' if op != 1 else ""

    @staticmethod
    def pen(color, w):
        return (f'fill="none" stroke="{color}" stroke-width="{num(w)}" '
                'stroke-linecap="round" stroke-linejoin="round"')

    def fill(self, d, color, op=1):
        self.out.append(f'<path d="{d}" fill="{color}"{self.opacity(op)}/>')

    def line(self, d, color, w=1.2, op=1):
        self.out.append(f'<path d="{d}" {self.pen(color, w)}{self.opacity(op, "stroke")}/>')

    def soft(self, d, color, w=0, blur=3, op=1):
        """A blurred fill, or with a width a blurred stroke: all soft light and shadow."""
        (xs, ys), m = reach(d), 3 * blur + w / 2 + 2
        x, y = (int((min(q) - m) // 10 * 10) for q in (xs, ys))
        wide, high = (int((max(q) + m) // 10 * 10 + 10 - low) for q, low in ((xs, x), (ys, y)))
        ref = self.define(("blur", blur, x, y, wide, high),
                          f'<filter id="@" filterUnits="userSpaceOnUse" x="{x}" y="{y}" '
                          f'width="{wide}" height="{high}" color-interpolation-filters="sRGB">'
                          f'<feGaussianBlur stdDeviation="{num(blur)}"/></filter>')
        paint = self.pen(color, w) + self.opacity(op, "stroke") if w else f'fill="{color}"{self.opacity(op)}'
        self.out.append(f'<path d="{d}" {paint} filter="url(#{ref})"/>')

    def cast(self, d, w=0, blur=3, op=.34):
        """The shadow of a shape, or with a width of a line, on what lies beneath: light comes from the upper left."""
        self.open("translate(2 5)")
        self.soft(d, SHADOW, w, blur, op)
        self.close()

    def dot(self, x, y, r, color, op=1):
        self.out.append(f'<circle cx="{num(x)}" cy="{num(y)}" r="{num(r)}" fill="{color}"'
                        f'{self.opacity(op)}/>')

    def use(self, ref, x, y, size=1.0, turn=0):
        self.out.append(stamp(ref, x, y, size, turn))

    def add(self, other):
        """Draws another layer on top."""
        self.defs += other.defs
        self.out += other.out

    def lay(self, other):
        """Draws another layer on top, with the shadow that it throws."""
        self.shadow(other, SHADOW, 3, 6, 3, .34)
        self.add(other)

    def shadow(self, other, color, dx, dy, blur, op):
        """The soft shadow of all that another layer shows."""
        ref = self.define(("shadow", color, dx, dy, blur, op),
                          '<filter id="@" color-interpolation-filters="sRGB">'
                          f'<feGaussianBlur stdDeviation="{blur}"/>'
                          f'<feOffset dx="{dx}" dy="{dy}" result="shape"/>'
                          f'<feFlood flood-color="{color}" flood-opacity="{op}"/>'
                          '<feComposite in2="shape" operator="in"/></filter>')
        self.out.append(f'<g filter="url(#{ref})">{"".join(other.out)}</g>')

    def markup(self):
        return f"<defs>{''.join(self.defs)}</defs>{''.join(self.out)}"


def stamp(ref, x, y, size, turn):
    """One copy of a defined drawing."""
    return (f'<use href="#{ref}" '
            f'transform="translate({num(x)} {num(y)})rotate({num(turn)})scale({num(size, 2)})"/>')


def joined(*layers):
    """Layers on top of each other, on the canvas of the last. Nothing more is drawn on the result."""
    whole = Layer(layers[-1].frame)
    for layer in layers:
        whole.add(layer)
        whole.parts += layer.parts or [layer]
    return whole


def paint(*steps):
    """A layer made of drawing steps: (function, arguments...)."""
    layer = Layer()
    for draw, *args in steps:
        draw(layer, *args)
    return layer
