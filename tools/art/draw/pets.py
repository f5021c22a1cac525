"""Animals at the figure's feet."""
import random

from draw.flowers import leaves, rose
from draw.solid import ellipse, ground_shadow, solid
from draw.trims import bow, gem
from kit.colour import cloth, mix
from kit.curves import place, shape, spline, strokes
from kit.layer import WIDE, Layer
from kit.maker import maker


def eyes_and_nose(L, colour, nose="#d98a94", wide=19, y=-184):
    for way in (-1, 1):
        x = wide * way
        L.dot(x, y, 8.6, "#2a1a1c")
        L.dot(x, y + 1, 7, colour)
        L.dot(x, y, 4.8, "#150c0e")
        L.dot(x - 2.6, y - 3, 2.6, "#ffffff")
    L.fill(shape([(-6, -171, 1), (0, -173), (6, -171, 1), (0, -163)]), nose)
    L.line("M0 -164V-159M0 -159Q-7 -151 -13 -157M0 -159Q7 -151 13 -157", "#5a3238", 1.8, .85)


def fur(L, d, c, n=90, seed=3):
    rnd = random.Random(seed)
    L.open(inside=d)
    for tone in ("shade", "shine"):
        L.line(
            strokes([(x, y), (x + rnd.uniform(-3, 3), y + 9)]
                    for x, y in ((rnd.uniform(-70, 70), rnd.uniform(-225, -4)) for _ in range(n))), c[tone],
            1.5, .5)
    L.close()


def sitting(L, c, patch, ears, tail, iris):
    """A small animal that sits and looks up: ears and tail make it a cat, a dog, a rabbit or a fox."""
    p = cloth(patch)
    ground_shadow(L, -70, 92)
    tails = {
        "long": [(44, -14), (96, -20), (104, -80), (80, -116)],
        "fluffy": [(40, -24), (90, -30), (112, -92), (92, -140)],
        "short": [(44, -30), (60, -34)],
        "wag": [(44, -40), (76, -62), (88, -96)]
    }[tail]
    w = {"long": 17, "fluffy": 42, "short": 34, "wag": 18}[tail]
    L.line(spline(tails), c["line"], w + 3)
    L.line(spline(tails), c["base"], w)
    if tail == "fluffy":
        L.line(spline(tails[-2:]), p["light"], w * .7)
    for way in (-1, 1):
        solid(L, ellipse(48 * way, -12, 23, 14), c)
    body = solid(L, [(-52, -4), (-62, -60), (-42, -128), (0, -150), (42, -128), (62, -60), (52, -4), (0, 2)],
                 c)
    L.fill(shape([(-24, -20), (-29, -90), (0, -132), (29, -90), (24, -20), (0, -8)]), p["light"], .9)
    fur(L, body, c)
    for way in (-1, 1):
        solid(L, [(6 * way, -88, 1), (27 * way, -86), (30 * way, -10), (17 * way, 2), (4 * way, -8)], c)
        L.line(f"M{12 * way} -6v6M{20 * way} -6v6", c["line"], 1.3, .6)
    for way in (-1, 1):
        if ears == "pointed":
            solid(L, [(12 * way, -206, 1), (38 * way, -256, 1), (52 * way, -188, 1)], c)
            L.fill(shape([(21 * way, -208, 1), (37 * way, -242, 1), (45 * way, -196, 1)]), "#eeb0b4")
        if ears == "long":
            solid(L, place([(0, 0, 1), (-15, -44), (-2, -104), (15, -44)], 20 * way, -206, 12 * way), c)
            L.fill(shape(place([(0, -8, 1), (-7, -46), (-1, -90), (7, -46)], 20 * way, -206, 12 * way)),
                   "#eeb0b4")
    head = solid(L, [(-52, -176), (-42, -210), (0, -224), (42, -210), (52, -176), (34, -146), (0, -137),
                     (-34, -146)], c)
    fur(L, head, c, 60, 5)
    L.fill(shape([(-26, -158), (-14, -174), (0, -178), (14, -174), (26, -158), (0, -142)]), p["light"], .95)
    if ears == "floppy":
        for way in (-1, 1):
            solid(L, [(30 * way, -212, 1), (56 * way, -204), (66 * way, -160), (54 * way, -138),
                      (40 * way, -166)], cloth(mix(c["base"], "#5a3020", .3)))
    eyes_and_nose(L, iris, "#3a2426" if ears == "floppy" else "#d98a94")
    if ears in ("pointed", "long"):
        L.line("M-24 -160L-58 -166M-24 -155L-56 -152M24 -160L58 -166M24 -155L56 -152", "#ffffff", 1.2, .8)


def cat(L):
    sitting(L, cloth("#f4efec"), "#ffffff", "pointed", "long", "#6fa6c8")
    bow(L, 0, -128, 22, cloth("#d9667a"), 1.3)


def dog(L):
    sitting(L, cloth("#d9a766"), "#f7e6c8", "floppy", "wag", "#6a3d20")
    L.line("M-30 -137Q0 -120 30 -137", "#2b2733", 8)
    bow(L, 0, -126, 21, cloth("#2b2733"), .6)


def rabbit(L):
    sitting(L, cloth("#c9b3a4"), "#f7ece2", "long", "short", "#4a2a20")
    for i, x in enumerate((-30, -16, 0, 16, 30)):
        leaves(L, [(x, -130 + (4 - abs(i - 2) * 2), a, 11) for a in (40, 200)])
        L.use(rose(L, ("#f3c9c6", "#fbeee6", "#e08f98")[i % 3]), x, -128 + (6 - abs(i - 2) * 3), .42, i * 40)


def fox(L):
    sitting(L, cloth("#d9753c"), "#fff3e6", "pointed", "fluffy", "#8a5a24")


def swan(L):
    """A swan with a small crown."""
    c = cloth("#f6f2f2")
    ground_shadow(L, -96, 100)
    solid(L, [(-92, -60), (-60, -14), (20, 0), (84, -20), (118, -92, 1), (60, -78), (10, -104), (-50, -104)],
          c)
    for k in range(4):
        solid(
            L,
            place([(-50, -74, 1), (10, -104), (104, -108 - 8 * k, 1), (60, -52), (-10, -40)], 0, 10 + k * 9,
                  0, 1 - k * .13), c)
    neck = [(-66, -70), (-96, -130), (-70, -190), (-40, -232), (-60, -268)]
    L.line(spline(neck), c["line"], 31)
    L.line(spline(neck), c["base"], 28)
    L.line(spline([(x - 6, y) for x, y in neck]), "#ffffff", 8, .9)
    solid(L, ellipse(-64, -268, 24, 18), c)
    L.fill(shape([(-82, -274, 1), (-118, -258), (-116, -250, 1), (-82, -256, 1)]), "#e8803c")
    L.line("M-86 -272L-74 -268", "#2a1a1c", 6)
    L.dot(-70, -270, 3.4, "#150c0e")
    L.fill(
        shape([(-80, -284, 1), (-84, -306, 1), (-70, -294, 1), (-60, -312, 1), (-52, -294, 1), (-40, -304, 1),
               (-46, -282, 1)]), "#e6c27a")
    gem(L, -61, -290, 4, "#e08fa6")


def parrot(L):
    """A parrot on a golden stand."""
    ground_shadow(L, -44, 44)
    for w, tone in ((10, "#8a6a32"), (6, "#f0d08a")):
        L.line("M0 0V-190M-40 0H40M-46 -190H46", tone, w)
    L.line(spline([(10, -196), (26, -130), (20, -70)]), "#3f6fc0", 17)
    L.line(spline([(4, -196), (12, -130), (4, -60)]), "#d8404a", 15)
    solid(L, [(-26, -200), (-34, -250), (-18, -300), (10, -310), (32, -280), (32, -230), (16, -192)],
          cloth("#d8404a"))
    wing = solid(L, [(4, -276, 1), (34, -270), (42, -220), (30, -168, 1), (10, -206)], cloth("#3f8fd0"))
    L.open(inside=wing)
    L.fill(shape([(0, -290, 1), (50, -280, 1), (44, -246), (4, -250)]), "#f3c04a")
    L.close()
    L.fill(shape(ellipse(-6, -290, 15, 13)), "#fff6ee")
    L.fill(shape([(-22, -300, 1), (-42, -288), (-36, -268, 1), (-24, -280)]), "#3a2a30")
    L.dot(-8, -294, 4.6, "#150c0e")
    L.dot(-9.6, -295.6, 1.6, "#ffffff")
    L.line("M-12 -192v-8M4 -192v-8", "#5a3a30", 5)


PETS = {"cat": cat, "dog": dog, "rabbit": rabbit, "fox": fox, "swan": swan, "parrot": parrot}


@maker("pet", fitted=False)
def make_pet(_, kind):
    """Beside the figure, on the right."""
    L = Layer(frame=WIDE)
    L.open("translate(662 1372) scale(1.06)")
    PETS[kind](L)
    L.close()
    return {"over": L}
