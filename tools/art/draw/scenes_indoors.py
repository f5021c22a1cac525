"""Places inside houses."""
import math
import random

from draw.backdrop import (HORIZON, LEFT, RIGHT, H, across, dabs, fan, flames, floor_boards, glow,
                           light_string, potted_tree, rows, runner, sheet, snowy_fir, specks)
from draw.flowers import posy
from draw.trims import gem
from kit.colour import GOLD
from kit.curves import lerp, num, place, shape, spline, strokes, taper


def ballroom(L):
    """Tall evening windows, columns, curtains and candle chandeliers."""
    sheet(L, L.lin(0, 0, 0, 1000, (0, "#b99aa0"), (.6, "#dcc0b8"), (1, "#cfaea6")))
    windows = range(140 - 780, RIGHT + 100, 260)
    for x in windows:
        window = f"M{x - 84} 900V330C{x - 84} 170 {x + 84} 170 {x + 84} 330V900Z"
        L.soft(window, "#fff0d8", 26, 16, .6)
        L.fill(window, L.lin(0, 180, 0, 900, (0, "#8fa8c9"), (.5, "#dfc9d6"), (1, "#ffe3c0")))
        L.line(window, "#f8ecdf", 13)
        L.line(window, "#c79f6a", 2.5)
        L.line(f"M{x} 212V900M{x - 84} 480H{x + 84}M{x - 84} 690H{x + 84}M{x - 84} 340H{x + 84}", "#f8ecdf",
               6)
    columns = range(10 - 520, RIGHT, 260)
    for x in columns:
        L.fill(f"M{x - 27} 0H{x + 27}V960H{x - 27}Z",
               L.lin(x - 27, 0, x + 27, 0, (0, "#e9d5ca"), (.35, "#fff8f0"), (1, "#b8958f")))
        for y, w in ((120, 37), (140, 33), (935, 36), (955, 40)):
            L.fill(f"M{x - w} {y}H{x + w}V{y + 13}H{x - w}Z",
                   L.lin(x - w, 0, x + w, 0, (0, GOLD), (.35, "#fbe7bd"), (1, "#9a7443")))
    sheet(L, L.lin(0, 968, 0, H, (0, "#c3a39d"), (1, "#ecdcd2")), 968)
    L.line(fan(968, 250) + across(*rows(968, .12)), "#a88580", 1.6, .45)
    k = (H - HORIZON) / (968 - HORIZON)  # the light of the windows lies along the floor
    L.soft(
        "".join(f"M{x - 52} 975L{x + 52} 975L{num(400 + (x - 300) * k * .6)} {H + 60}"
                f"L{num(400 + (x - 500) * k * .6)} {H + 60}Z" for x in windows), "#fff2df", 0, 20, .5)
    for x in (-510, 10, 790, 1310):
        for way in (1, -1):
            curtain(L, x, way)
    for x in (-334, 176, 628, 1140):  # to either side: one in the middle would crown the figure
        L.open(f"translate({x} 96) scale(.52) translate(-400 0)")
        chandelier(L)
        L.close()


def curtain(L, x, way, cloth="#a8596a", dark="#5d2238", light="#dd97a0"):
    """Half of a curtain, drawn aside to x."""
    d = shape(
        place([(0, 0, 1), (150, 0, 1), (120, 240), (62, 520), (40, 640), (66, 1010, 1), (0, 1010, 1)],
              x,
              0,
              flip=way))
    folds = [
        place([(8 + k * 32, 0), (6 + k * 24, 300), (5 + k * 9, 630), (4 + k * 14, 1010)], x, 0, flip=way)
        for k in range(5)
    ]
    L.fill(d, cloth)
    L.open(inside=d)
    L.soft(strokes(folds[1::2]), dark, 13, 6, .75)
    L.soft(strokes(folds[::2]), light, 13, 6, .75)
    L.close()
    L.line(spline(place([(0, 622), (30, 652), (52, 634)], x, 0, flip=way)), "#d9b06c", 9)


def chandelier(L):
    """Two rings of candles, hung with crystal."""
    lights = [(400 + math.cos(i * 2 * math.pi / n) * r, 62 + math.sin(i * 2 * math.pi / n) * r * .34)
              for r, n in ((186, 14), (120, 10)) for i in range(n)]
    L.soft("".join(f"M{num(x)} {num(y - 12)}h.1" for x, y in lights), "#ffe9b8", 30, 12, .8)
    L.line(
        "M400 -220V100M214 62C300 120 500 120 586 62M280 62C330 96 470 96 520 62M214 62C300 20 500 20 586 62"
        "M400 -70Q370 40 214 62M400 -70Q430 40 586 62", "#b98d4f", 6)
    for x, y in lights:
        L.line(f"M{num(x)} {num(y)}v-14", "#fffaf0", 5)
        L.fill(shape([(x - 3, y - 16, 1), (x, y - 28, 1), (x + 3, y - 16, 1)]), "#ffc46b")
        gem(L, x, y + 12, 5, "#f6ead6")
        gem(L, x, y + 24, 3.4, "#f6ead6")


def bookshelf(L, x, y, w, h, seed):
    """One compartment full of books."""
    rnd, pen = random.Random(seed), x + 4
    L.fill(f"M{num(x)} {num(y)}h{num(w)}v{num(h)}h{num(-w)}Z", "#5a3d3c")
    books = {}
    while pen < x + w - 12:
        wide, high = rnd.uniform(8, 17), h * rnd.uniform(.66, .92)
        tone = rnd.choice(
            ("#8f4a50", "#a5765a", "#5f7468", "#6a6488", "#b99a78", "#7a5460", "#c3ab8c", "#4f6478"))
        books[tone] = books.get(tone,
                                "") + f"M{num(pen)} {num(y + h)}v{num(-high)}h{num(wide - 1.6)}v{num(high)}Z"
        books["#e0c084"] = books.get(
            "#e0c084", "") + f"M{num(pen)} {num(y + h - high * .8)}h{num(wide - 1.6)}v3h{num(1.6 - wide)}Z"
        pen += wide
    gold = books.pop("#e0c084")
    for tone, d in books.items():
        L.fill(d, tone)
    L.fill(gold, "#e0c084", .8)


def library(L):
    """Tall shelves, a ladder and lamplight."""
    sheet(L, "#7d5c56")
    posts = (-604, -452, -308, -164, -16, 160, 318, 468, 620, 800, 948, 1092, 1244, 1396)
    for a, b in zip(posts, posts[1:]):
        under_arch = 160 <= a < 620
        for r in range(4 if under_arch else 8):
            bookshelf(L, a + 18, 30 + r * 118, b - a - 20, 100, a + r)
    for x in posts:
        L.fill(f"M{x} 0h16v986h-16Z", L.lin(x, 0, x + 16, 0, (0, "#c99f7e"), (.4, "#a87a5f"), (1, "#6a4640")))
    L.line(
        across(*(24 + r * 118
                 for r in range(5))) + "".join(f"M{LEFT} {24 + r * 118}H168M628 {24 + r * 118}H{RIGHT}"
                                               for r in range(5, 9)), "#b98a6a", 13)
    arch = "M184 986V640C184 470 612 470 612 640V986Z"
    L.fill(arch, L.lin(0, 500, 0, 986, (0, "#8fa3b8"), (.6, "#cfc0b8"), (1, "#ecd0ac")))
    L.open(inside=arch)
    dabs(L, [(x, 900 - abs(x * 37 % 90)) for x in range(190, 620, 9)], ("#9fb59a", "#8aa58c", "#b9c8a8"), 80)
    L.close()
    L.soft(arch, "#ffe9c4", 20, 14, .5)
    L.line(arch, "#d9b48e", 15)
    L.line("M398 514V986M184 700H612M184 850H612M290 540V986M506 540V986", "#e9cfae", 6)
    floor_boards(L, 980, "#c99a78", "#94685a", "#6a4640", 260, .14)
    L.soft(runner(984, 230, H + 40), "#ffe3b8", 0, 30, .22)
    rug = shape([(230, 1108, 1), (570, 1108, 1), (712, 1424, 1), (88, 1424, 1)])
    L.soft(rug, "#4a2a30", 8, 5, .4)
    L.fill(rug, "#6f4a62")
    L.line(shape([(248, 1122, 1), (552, 1122, 1), (676, 1404, 1), (124, 1404, 1)]), "#e0b98c", 6)
    L.line(shape([(266, 1138, 1), (534, 1138, 1), (642, 1384, 1), (158, 1384, 1)]), "#a8788a", 12)
    L.line("M92 1240L152 60M150 1240L196 60", "#5a3a34", 15)
    L.line("M92 1240L152 60M150 1240L196 60", "#c08a62", 10)
    L.line(
        "".join(f"M{num(lerp(92, 152, k))} {num(lerp(1240, 60, k))}"
                f"L{num(lerp(150, 196, k))} {num(lerp(1240, 60, k))}"
                for k in (i / 13 for i in range(1, 13))), "#d9a87c", 9)
    glow(L, [(706, 800), (706, 830), (-96, 880)], "#ffdf9a", 330, .5)
    L.line("M706 1180V850", "#8a6a32", 9)
    lamp_shade(L, 706, 762, 1)
    for x, k in ((726, 1), (-90, -1)):
        L.open(f"translate({x} 0) scale({k} 1) translate(-726 0)")
        armchair(L)
        L.close()
    L.fill("M-236 1130h88v14h-88Z", "#8a5a48")
    L.line("M-224 1144l-8 124M-160 1144l8 124", "#6a4036", 8)
    L.fill("M-230 1112h66v18h-66ZM-222 1098h56v14h-56Z", "#8f4a50")
    L.fill("M-222 1098h56v5h-56Z", "#f3e6d6")


def lamp_shade(L, x, y, k):
    shade = shape(place([(-42, 84, 1), (-22, 0, 1), (22, 0, 1), (42, 84, 1), (0, 94)], x, y, 0, k))
    L.fill(shade, L.lin(x - 42 * k, 0, x + 42 * k, 0, (0, "#fff6da"), (.5, "#ffe3a4"), (1, "#d9a060")))


def armchair(L):
    L.soft(shape([(600, 1262), (730, 1250), (860, 1262), (730, 1284)]), "#3a2024", 0, 9, .5)
    chair = shape([(620, 1230, 1), (612, 1080), (650, 1000), (740, 990), (830, 1020), (840, 1250, 1)])
    L.fill(chair, L.lin(612, 1000, 830, 1230, (0, "#7fa39a"), (1, "#3f5f60")))
    seat = shape([(608, 1150, 1), (640, 1120), (820, 1120), (840, 1260, 1), (616, 1260, 1)])
    L.fill(seat, L.lin(0, 1120, 0, 1260, (0, "#8fb3a8"), (1, "#4a6f6a")))
    L.line(seat, "#2f4a4c", 2, .6)


def lodge(L):
    """A log cabin with a fire, and snow outside."""
    rnd = random.Random(5)
    for y in range(0, 1000, 62):
        sheet(L, L.lin(0, y, 0, y + 62, (0, "#c39a7c"), (.35, "#b08468"), (1, "#7a5448")), y, y + 62)
        L.line(
            "".join(f"M{num(rnd.uniform(LEFT, RIGHT - 40))} {num(y + rnd.uniform(12, 50))}"
                    f"h{num(rnd.uniform(30, 120))}" for _ in range(9)), "#8a6050", 1.6, .5)
    for left, right in ((-540, -206), (206, 594), (846, 1180)):
        snowy_window(L, rnd, left, right)
    for x, way in ((-550, 1), (-196, -1), (196, 1), (604, -1), (836, 1), (1190, -1)):
        d = shape(
            place([(-76, 214, 1), (36, 214, 1), (22, 500), (-6, 640), (-22, 980, 1), (-92, 980, 1)],
                  x,
                  0,
                  flip=way))
        L.fill(d, "#a8485a")
        L.open(inside=d)
        L.line("".join(f"M{x - 120} {y}h240" for y in range(214, 990, 46)), "#7a2f45", 13, .5)
        L.line("".join(f"M{x + k} 200V990" for k in range(-110, 111, 34)), "#e3a3a0", 5, .5)
        L.close()
    L.open("translate(-40 0)")
    fireplace(L)
    L.close()
    floor_boards(L, 985, "#c79a7a", "#8f6654", "#5f3f38", 300, .14)
    L.soft(shape([(-170, 1110), (-10, 1000), (150, 1110), (-10, 1230)]), "#ffb873", 0, 40, .5)
    rug = [(170, 1190), (290, 1130), (470, 1126), (620, 1172), (676, 1280), (600, 1396), (410, 1428),
           (214, 1404), (124, 1300)]
    L.soft(shape([(x, y + 10) for x, y in rug]), "#4a2a30", 0, 8, .4)
    L.fill(shape(rug), "#dccfc9")
    for reach, tones in ((1.04, ("#c9bab5", "#e0d4ce")), (.99, ("#e9dfd9", "#d6c8c2", "#f1e8e2")), (.93, ("#e3d8d1", "#faf4ef"))):
        for tone in tones:  # locks that lie outwards from the middle
            locks = ""
            for _ in range(300):
                t, k = rnd.uniform(0, math.tau), reach * math.sqrt(rnd.uniform(.02, 1))
                x, y = 400 + 262 * k * math.cos(t), 1278 + 138 * k * math.sin(t)
                turn = t + rnd.uniform(-.7, .7)
                dx, dy = 34 * math.cos(turn), 19 * math.sin(turn) + 3
                locks += taper([(x, y), (x + dx * .5 - dy * .2, y + dy * .5 + 3), (x + dx, y + dy)], 8, .4)
            L.soft(locks, tone, 0, 1.6, .8)
    L.fill("M-290 1150h150v44h-150Z", "#8a5a44")
    for x, y in ((-276, 1150), (-228, 1150), (-180, 1150), (-252, 1110), (-204, 1110), (-228, 1072)):
        L.dot(x + 12, y - 10, 23, "#7a4c3a")
        L.dot(x + 12, y - 10, 19, "#dcb48c")
        L.line(f"M{x + 4} {y - 10}a8 8 0 1 0 16 0", "#a87a58", 2)
    light_string(L, (LEFT - 20, 50), (0, 60), 80, 11)
    light_string(L, (0, 60), (400, 70), 100, 14)
    light_string(L, (400, 70), (800, 60), 100, 14)
    light_string(L, (800, 60), (RIGHT + 20, 50), 80, 11)
    potted_tree(L, 716, 1120, 1.15, ("#4f7458", "#7fa37c"), ("#e2546c", "#f3d58a", "#f6ebe0"), "#a5605a")


def snowy_window(L, rnd, left, right):
    window = f"M{left} 820V250H{right}V820Z"
    L.fill(window, L.lin(0, 250, 0, 820, (0, "#6f86b4"), (.6, "#a9b7d4"), (1, "#dfe4ee")))
    L.open(inside=window)
    x = left
    L.soft(f"M{x - 56} 700C{x + 54} 620 {x + 214} 700 {x + 434} 640V840H{x - 56}Z", "#f3f5fa", 0, 6)
    for dx, y, k in ((44, 700, 1.1), (124, 690, .8), (264, 680, .9), (342, 706, 1.25), (194, 684, .55)):
        snowy_fir(L, x + dx, y, k * .72, "#5f7c88")
    specks(L, rnd, 90, (left, 250, right, 820), 2.4, "#ffffff", .9)
    L.close()
    L.line(window, "#6a4640", 26)
    L.line(window, "#a87a5f", 18)
    L.line(f"M{(left + right) / 2:.0f} 250V820M{left} 440H{right}M{left} 632H{right}", "#a87a5f", 10)
    L.soft(f"M{left + 8} 818H{right - 8}", "#ffffff", 16, 4)


def fireplace(L):
    stone = "M-66 1010V430L-30 -20H134L174 430V1010Z"
    L.fill(stone, "#8f8488")
    L.open(inside=stone)
    for i in range(80):
        x, y = -66 + i % 5 * 52 + i // 5 % 2 * 26 - 26, -20 + i // 5 * 66
        d = shape([(x + 3, y + 6), (x + 26, y), (x + 48, y + 8), (x + 47, y + 52), (x + 24, y + 60),
                   (x + 4, y + 54)])
        L.fill(d, ("#b3a6a6", "#a0949a", "#c3b6b0", "#94888e")[i * 7 % 4])
    L.close()
    L.fill("M-22 1000V770C4 690 104 690 130 770V1000Z", "#3a2430")
    glow(L, [(54, 930)], "#ffb45a", 240, .75)
    flames(L, 54, 990)
    L.line("M4 990L104 974M2 972L100 992", "#5a3428", 15)
    L.fill("M-84 700H192v24H-84Z", "#c08a62")
    L.fill("M-84 722H192v6H-84Z", "#7a4c3a")
    for x in (-40, 12, 96, 148):
        glow(L, [(x, 652)], "#ffdf9a", 50, .7)
        L.fill(f"M{x - 8} 700v-36h16v36Z", "#fff6ea")
        L.fill(shape([(x, 640, 1), (x + 5, 656), (x, 663), (x - 5, 656)]), "#ffb44a")


def chapel(L):
    """A stone nave with a coloured window, candles and flowers along the aisle."""
    rnd = random.Random(12)
    sheet(L, L.lin(0, 0, 0, 1000, (0, "#a093a8"), (.6, "#c9b8b8"), (1, "#bfa8a2")))
    for y in range(20, 980, 58):
        L.line(
            across(y) + "".join(f"M{x + 42 * (y // 58 % 2)} {y}v58" for x in range(LEFT - 36, RIGHT, 84)),
            "#8d7f92", 1.6, .3)
    panes = ["#7f9ac4", "#c99ac0", "#e6c58a", "#8fb8a8", "#d98f94", "#a9b9dc", "#f0dcb0"]
    for x in (-436, -100, 900, 1236):  # the side aisles
        side = f"M{x - 76} 760V420C{x - 76} 330 {x - 40} 270 {x} 236C{x + 40} 270 {x + 76} 330 {x + 76} 420V760Z"
        L.soft(side, "#fff2d6", 26, 16, .6)
        L.fill(side, "#6d7fa8")
        L.open(inside=side)
        for i in range(11):
            for q in range(4):
                d = f"M{x - 80 + q * 40} {236 + i * 48}h40v48h-40Z"
                L.fill(d, panes[(i * 5 + q * 3 + i // 3) % 7], .85)
                L.line(d, "#4a4460", 2.2, .8)
        L.close()
        L.line(side + f"M{x} 240V760", "#e9dccf", 11)
        L.line(side, "#94849a", 2)
    window = "M250 700V330C250 190 330 90 400 40C470 90 550 190 550 330V700Z"
    L.soft(window, "#fff2d6", 40, 22, .7)
    L.fill(window, "#6d7fa8")
    L.open(inside=window)
    for i in range(13):
        for q in range(6):
            x, y = 250 + q * 50, 40 + i * 52
            L.fill(f"M{x} {y}h50l-8 52h-50Z", panes[(i * 3 + q * 5 + i // 2) % 7], .9)
            L.line(f"M{x} {y}h50l-8 52h-50Z", "#4a4460", 2.4, .8)
    for k in range(10):
        petal = shape(place([(0, 18, 1), (22, 54), (0, 88, 1), (-22, 54)], 400, 262, k * 36))
        L.fill(petal, panes[k % 7])
        L.line(petal, "#4a4460", 3)
    L.dot(400, 262, 19, "#f6dfa4")
    L.close()
    L.line(window + "M350 120V700M450 120V700", "#e9dccf", 14)
    L.line(window, "#94849a", 2.4)
    for x in (-608, -272, 64, 736, 1072, 1408):
        L.fill(f"M{x - 38} 0h76v990h-76Z",
               L.lin(x - 38, 0, x + 38, 0, (0, "#efe3d8"), (.35, "#fbf3ea"), (1, "#a08e9a")))
        L.line(f"M{x - 12} 60V930M{x + 12} 60V930", "#a08e9a", 3, .5)
        for way in (1, -1):
            L.line(spline([(x, 60), (x + way * 80, -30), (x + way * 168, -60)]), "#efe3d8", 34)
        for y in (50, 930):
            L.fill(f"M{x - 48} {y}h96v26h-96Z", "#f3e8dc")
    floor_boards(L, 985, "#d8c8bd", "#a5938f", "#7f6f78", 260, .14)
    L.fill(runner(986, 228), L.lin(0, 986, 0, H, (0, "#94586a"), (1, "#b9707f")))
    for way in (-1, 1):
        far, near = (400 + way * 218 * (y - HORIZON) / (1355 - HORIZON) for y in (986, H))
        L.line(f"M{num(far)} 986L{num(near)} {H}", "#e6c58a", 5, .8)
    L.soft(f"M350 990L450 990L640 {H + 80}L160 {H + 80}Z", "#ffe9c8", 0, 26, .25)
    for way in (-1, 1):
        for i in range(3):
            k = (.62, .9, 1.3)[i]
            x, y = 400 + way * (150 + 170 * k), 960 + 210 * k
            end = shape(place([(-34, 0, 1), (-34, -120), (0, -146), (34, -120), (34, 0, 1)], x, y, 0, k))
            L.fill(f"M{num(x)} {num(y - 96 * k)}h{num(way * 760)}v{num(96 * k)}h{num(-way * 760)}Z",
                   "#7a5448")
            L.fill(f"M{num(x)} {num(y - 96 * k)}h{num(way * 760)}v{num(12 * k)}h{num(-way * 760)}Z",
                   "#a87a62")
            L.fill(end, L.lin(x - 34 * k, 0, x + 34 * k, 0, (0, "#c08f70"), (1, "#7a5046")))
            L.line(end, "#4f302e", 1.6, .6)
            L.open(f"translate({num(x)} {num(y - 108 * k)}) scale({num(k, 2)})")
            L.line("M-4 20C-20 60 -8 84 -16 110M4 20C16 60 8 84 18 112", "#fbf3ea", 7)
            posy(L, 0, 0, 30, ("#fdf3ea", "#f3c9c6", "#fbeee6"))
            L.close()
    for x in (214, 586):
        L.line(f"M{x} 960V690", "#b98d4f", 8)
        L.line(f"M{x - 30} 960h60M{x - 34} 700h68", "#b98d4f", 8)
        tips = [(x - 30, 650), (x, 630), (x + 30, 650)]
        glow(L, tips, "#ffe3a4", 64, .7)
        for px, py in tips:
            L.line(f"M{px} 698V{py + 12}", "#fffaf0", 10)
            L.fill(shape([(px, py - 16, 1), (px + 5, py), (px, py + 8), (px - 5, py)]), "#ffb44a")
    L.soft("M330 60L470 60L760 1300L430 1300Z", "#fff4dc", 0, 30, .2)
    dabs(L, [(rnd.uniform(0, 800), rnd.uniform(200, 1000)) for _ in range(40)], ("#fff6e0", ), 5)
