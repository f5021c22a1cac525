"""Places in great houses: a gallery of mirrors, a court, a stage and a salon."""
import random

from draw.backdrop import (HORIZON, LEFT, RIGHT, H, across, dabs, fan, floor_boards, glow, rows, runner,
                           sheet, specks, steps)
from draw.flowers import posy
from draw.scenes_indoors import chandelier, curtain
from draw.trims import gem
from kit.colour import GOLD, mix
from kit.curves import num, place, shape, spline

WALL = 420  # half of the gallery's width, seen from where the figure stands


def deep(way, near, high):
    """A point on a side wall of a long room. `near` is 1 beside the figure and 0 endlessly far; `high` is above
    the eye."""
    return 400 + way * WALL * near, HORIZON - high * near


def bay(way, a, b, low, high, bow=0):
    """A piece of such a wall between two distances, with a round top if wanted."""
    points = [deep(way, a, low), deep(way, a, high)]
    if bow:
        points += [
            deep(way, a + (b - a) * t, high + bow * (1 - (2 * t - 1)**2)**.5)
            for t in (.08, .25, .5, .75, .92)
        ]
    return "M" + "L".join(f"{num(x)} {num(y)}"
                          for x, y in (*points, deep(way, b, high), deep(way, b, low))) + "Z"


def mirrors(L):
    """A long gallery: windows on one side, mirrors on the other, and daylight on the floor."""
    far = .2
    sheet(L, L.rad(400, HORIZON, 900, (0, "#fdf3e6"), (.3, "#e9dfe6"), (1, "#a9a3c4")))
    for i in range(9):  # the ribs of the vault
        near = far * 1.26**i
        rib = [
            deep(-1, near, 560),
            deep(-1, near * 1.02, 720), (400, HORIZON - 870 * near),
            deep(1, near * 1.02, 720),
            deep(1, near, 560)
        ]
        L.line(spline(rib), "#fbf6f2", 26 * near)
        L.line(spline([(x, y + 9 * near) for x, y in rib]), GOLD, 5 * near, .8)
    sheet(L, L.lin(0, HORIZON + 585 * far, 0, H, (0, "#e6d3c6"), (1, "#b98f80")), HORIZON + 585 * far)
    L.line(fan(890, 150) + across(*rows(890, .08)), "#8f6a64", 1.8, .35)
    for y in [905, *rows(905, .13)][:7]:  # the windows on the polished floor
        k = (y - HORIZON) / 585
        L.soft(
            f"M{num(400 - 440 * k)} {num(y)}H{num(400 - 60 * k)}L{num(400 + 40 * k)} {num(y + 90 * k)}"
            f"H{num(400 - 370 * k)}Z", "#fffaf0", 0, 12 * k + 2, .5)
    for way in (-1, 1):
        L.fill(bay(way, far, 2.7, -585, 560),
               L.lin(400, 0, 400 + way * 1000, 0, (0, "#fbf1ea"), (1, "#d3c3cf")))
        near = far
        while near < 2.5:
            wide, far_post, near_post = near * 1.36, near * 1.05, near * 1.31
            opening = bay(way, far_post, near_post, -330, 300, 130)
            x = deep(way, near_post, 0)[0]
            if way < 0:
                L.fill(
                    opening,
                    L.lin(0, HORIZON - 400 * near, 0, HORIZON + 330 * near, (0, "#a9c8e6"), (.6, "#dfe9f2"),
                          (1, "#cfe0c4")))
                L.soft(opening, "#ffffff", 10 * near, 8 * near + 1, .6)
                L.line(
                    "".join(bay(way, t, t, -330, 420) for t in (near * 1.13, near * 1.22)) +
                    "".join(bay(way, far_post, near_post, h, h) for h in (-120, 90, 300)), "#fbf6f0",
                    7 * near)
            else:
                L.fill(opening,
                       L.lin(x, 0, x + 240 * near, HORIZON, (0, "#c9d9ea"), (.5, "#f3eef2"), (1, "#b9bfd8")))
                L.open(inside=opening)
                for slant in (0, 60, 150):
                    L.fill(
                        f"M{num(x - (180 - slant) * near)} {num(HORIZON + 400 * near)}l{num(170 * near)} "
                        f"{num(-900 * near)}h{num(26 * near)}l{num(-170 * near)} {num(900 * near)}Z",
                        "#ffffff", .45)
                L.close()
            L.line(opening, GOLD, 15 * near)
            L.line(opening, "#fbe7bd", 5 * near)
            post = bay(way, near * 1.32, near * 1.4, -585, 560)
            L.fill(post, "#f6ece6")
            L.line(post, "#b9a3a8", 2 * near, .6)
            for high in (-470, 470):
                L.fill(bay(way, near * 1.31, near * 1.41, high, high + 26), GOLD)
            lamp = deep(way, near * 1.36, 60)
            glow(L, [lamp], "#fff0c4", 100 * near, .6)
            for dx in (-16, 0, 16):
                L.line(f"M{num(lamp[0] + dx * near)} {num(lamp[1])}v{num(-34 * near)}", "#fffaf0", 7 * near)
            near = wide
        L.fill(bay(way, far, 2.7, 545, 580), GOLD)
        L.fill(bay(way, far, 2.7, -585, -540), "#e9d9cf")
    end = "M316 887V640C316 520 484 520 484 640V887Z"
    L.soft(end, "#ffffff", 30, 16, .8)
    L.fill(end, L.lin(0, 540, 0, 887, (0, "#cfe3f2"), (1, "#fff6e6")))
    L.line(end + "M400 552V887M316 680H484M316 780H484", "#f8ecdf", 7)
    L.line(end, GOLD, 4)
    for x in (176, 624):  # beside her head, not around it
        L.open(f"translate({x} 96) scale(.56) translate(-400 0)")
        chandelier(L)
        L.close()


def court(L):
    """A throne room: banners, pillars and a red carpet that climbs to the window."""
    rnd = random.Random(4)
    sheet(L, L.lin(0, 0, 0, 980, (0, "#4f4a78"), (.5, "#8a7aa6"), (1, "#c3a9b8")))
    for y in range(20, 960, 62):
        L.line(
            across(y) + "".join(f"M{x + 50 * (y // 62 % 2)} {y}v62" for x in range(LEFT, RIGHT, 100)),
            "#3f3a64", 2, .25)
    window = "M262 760V330C262 150 340 70 400 30C460 70 538 150 538 330V760Z"
    L.soft(window, "#ffe9c0", 50, 30, .7)
    L.fill(window, L.lin(0, 60, 0, 760, (0, "#f6c690"), (.5, "#ffe6b8"), (1, "#fff6e0")))
    panes = ("#e6a56f", "#f3d08f", "#d98f94", "#fbe6b4", "#c98ab0")
    L.open(inside=window)
    for i in range(12):
        for q in range(6):
            L.fill(f"M{262 + q * 46} {40 + i * 62}l23 -31l23 31l-23 31Z", panes[(i * 2 + q * 3) % 5], .75)
    L.close()
    L.line(window + "M354 96V760M446 96V760M262 430H538M262 600H538", "#efe2d8", 12)
    L.line(window, "#5a4f78", 3)
    for x in (-440, -240, -40, 160, 640, 840, 1040, 1240):
        cloth, trim = (("#8f2f50", "#f0d08a"), ("#3f5290", "#e6e2f2"))[x // 200 % 2]
        flag = f"M{x - 46} 190H{x + 46}V640L{x} 700L{x - 46} 640Z"
        L.soft(flag, "#2f2a50", 8, 7, .5)
        L.fill(
            flag,
            L.lin(x - 46, 0, x + 46, 0, (0, mix(cloth, "#ffffff", .22)), (.5, cloth),
                  (1, mix(cloth, "#1f1434", .4))))
        L.line(f"M{x - 38} 198V634L{x} 686L{x + 38} 634V198", trim, 3.4)
        L.line(f"M{x - 56} 188H{x + 56}", GOLD, 9)
        L.fill(
            shape(
                place([(-24, 16, 1), (-28, -14, 1), (-11, 1, 1), (0, -24, 1), (11, 1, 1), (28, -14, 1),
                       (24, 16, 1)], x, 330, 0, 1.1)), trim)
        for dy in (440, 520):
            L.fill(shape(place([(0, -20, 1), (14, 0, 1), (0, 20, 1), (-14, 0, 1)], x, dy)), trim, .8)
    for x in (-540, -340, -140, 60, 740, 940, 1140, 1340):
        L.fill(f"M{x - 38} 0H{x + 38}V985H{x - 38}Z",
               L.lin(x - 38, 0, x + 38, 0, (0, "#cfc0d0"), (.35, "#f8efea"), (1, "#7a6a92")))
        L.line("".join(f"M{x + dx} 150V900" for dx in (-20, -4, 12, 26)), "#8a7a9a", 2.4, .45)
        for y, w in ((96, 52), (124, 46), (916, 46), (944, 54)):
            L.fill(f"M{x - w} {y}h{2 * w}v24h{-2 * w}Z",
                   L.lin(x - w, 0, x + w, 0, (0, GOLD), (.35, "#fbe7bd"), (1, "#9a7443")))
    floor_boards(L, 980, "#d8c6cc", "#8f7f9c", "#5f5078", 300, .11)
    for i, (y, half) in enumerate(((860, 190), (902, 230), (944, 276))):  # the steps
        L.fill(f"M{400 - half} {y}h{2 * half}v42h{-2 * half}Z",
               L.lin(0, y, 0, y + 42, (0, "#efe3e4"), (1, "#a998b0")))
        L.line(f"M{400 - half} {y + 2}h{2 * half}", "#fffaf6", 4)
        L.fill(f"M{330 - i * 14} {y}h{140 + i * 28}v42h{-140 - i * 28}Z",
               ("#94304e", "#a03a58", "#ac4462")[i])
    carpet = runner(986, 250)
    L.fill(carpet, L.lin(0, 986, 0, H, (0, "#94304e"), (1, "#b9506c")))
    k = (H - HORIZON) / 585
    L.line(f"M{400 - 82} 986L{num(400 - 226 * k)} {H}M{400 + 82} 986L{num(400 + 226 * k)} {H}", "#f0d08a", 6)
    L.soft(runner(986, 120, H + 40), "#ffd9b0", 0, 26, .3)
    for x, k in ((226, 1), (574, 1), (-40, 1.35), (840, 1.35)):
        foot = 990 + 150 * (k - 1)
        L.line(f"M{x} {foot}V{num(foot - 300 * k)}", GOLD, 9 * k)
        L.line(f"M{num(x - 34 * k)} {foot}h{num(68 * k)}", "#9a7443", 12 * k)
        arms = [(x + dx * k, foot - (300 + lift) * k)
                for dx, lift in ((-46, 0), (-23, 22), (0, 34), (23, 22), (46, 0))]
        L.line(
            "".join(f"M{x} {num(foot - 250 * k)}Q{num(px)} {num(foot - 240 * k)} {num(px)} {num(py)}"
                    for px, py in arms), GOLD, 6 * k)
        glow(L, [(px, py - 34 * k) for px, py in arms], "#ffdf9a", 70 * k, .6)
        for px, py in arms:
            L.line(f"M{num(px)} {num(py)}v{num(-24 * k)}", "#fffaf0", 9 * k)
            L.fill(shape(place([(0, -18, 1), (5, -4), (0, 4), (-5, -4)], px, py - 30 * k, 0, k)), "#ffb44a")
    dabs(L, [(rnd.uniform(180, 620), rnd.uniform(200, 1000)) for _ in range(30)], ("#fff3d0", ), 5)


def theatre(L):
    """A stage between the acts: curtains, a painted moon and the lights along its edge."""
    rnd = random.Random(19)
    sheet(L, L.lin(0, 0, 0, 990, (0, "#2f3a70"), (.6, "#6a6fae"), (1, "#c99ab8")))
    specks(L, rnd, 200, (LEFT, 130, RIGHT, 620), 1.8, "#fff6da", .9)
    glow(L, [(700, 260)], "#fff0c8", 230, .5)
    L.dot(700, 260, 74, "#fff3d0")
    L.dot(676, 242, 12, "#f0dca8", .7)
    L.dot(720, 286, 17, "#f0dca8", .6)
    L.line("M700 186V60", "#d8c49a", 2.4)
    for y, tone, seed in ((760, "#8f86c4", 1), (850, "#b9a0cc", 2), (930, "#e3bccb",
                                                                     3)):  # cut-out clouds on strings
        puffs = [(x, y - (38 + 30 * ((x // 90 + seed) % 3))) for x in range(LEFT - 60, RIGHT + 90, 90)]
        L.soft("".join(f"M{x} {py + 50}h.1" for x, py in puffs), "#2f2a58", 130, 9, .25)
        for down, edge, wide in ((0, mix(tone, "#ffffff", .62), 124), (8, tone, 122), (44, mix(tone, "#ffffff", .16), 96)):
            L.line("".join(f"M{x} {py + 50 + down}h.1" for x, py in puffs), edge, wide)
        L.line("".join(f"M{x - 30} {py + 62}a32 32 0 0 1 50 -18a19 19 0 0 1 -26 24" for x, py in puffs[::2]),
               mix(tone, "#ffffff", .5), 4, .8)
    sheet(L, "#e3bccb", 930, 1000)
    for x, y, k in ((160, 190, 1), (332, 230, .6), (92, 470, .7)):
        star = [(0, -36, 1), (10, -11, 1), (36, -9, 1), (15, 8, 1), (22, 34, 1), (0, 19, 1), (-22, 34, 1),
                (-15, 8, 1), (-36, -9, 1), (-10, -11, 1)]
        L.line(f"M{x} {num(y - 30 * k)}V60", "#d8c49a", 2)
        L.fill(shape(place(star, x, y, 8, k)), "#ffe3a0")
    floor_boards(L, 985, "#d3a07c", "#8a5a4e", "#5a342e", 240)
    for x, lean in ((150, 210), (650, -210)):
        L.soft(f"M{x - 20} -30h40L{x + lean + 190} 1330H{x + lean - 190}Z", "#fff3d6", 0, 22, .17)
    L.soft(shape([(120, 1340), (400, 1260), (680, 1340), (400, 1440)]), "#fff0cc", 0, 30, .4)
    for x, way in ((-34, 1), (834, -1), (-190, 1), (990, -1), (-330, 1), (1130, -1), (-460, 1), (1260, -1)):
        L.open(f"translate({x} 0) scale(1.34 1.08) translate({-x} 0)")
        curtain(L, x, way, "#a82f46", "#5f1430", "#e0707f")
        L.close()
    for x, way in ((LEFT, 1), (RIGHT, -1)):  # the gilded frame of the stage
        L.fill(f"M{x} 0h{way * 150}V1060h{way * -150}Z",
               L.lin(x, 0, x + way * 150, 0, (0, "#9a6a3a"), (.6, "#f0d08a"), (1, "#b98a4a")))
        L.line(f"M{x + way * 128} 0V1060M{x + way * 40} 0V1060", "#8a5a30", 4, .7)
        for y in range(70, 1040, 130):
            gem(L, x + way * 84, y, 20, "#c8485e")
    for x in range(LEFT, RIGHT, 200):  # swags along the top
        swag = shape([(x, -30, 1), (x + 200, -30, 1), (x + 200, 60, 1), (x + 150, 138), (x + 100, 160),
                      (x + 50, 138), (x, 60, 1)])
        L.fill(swag, L.lin(0, 0, 0, 170, (0, "#7a1f38"), (1, "#c0465a")))
        for sag in (40, 76, 110):
            L.line(spline([(x + 6, 10 + sag * .3), (x + 100, 20 + sag), (x + 194, 10 + sag * .3)]), "#e58a94",
                   5, .45)
        L.line(spline([(x, 60), (x + 50, 138), (x + 100, 160), (x + 150, 138), (x + 200, 60)]), "#f0c878", 9)
        L.line(f"M{x} 40v76", "#f0c878", 13)
    L.fill(f"M{LEFT} 1610H{RIGHT}V{H}H{LEFT}Z", L.lin(0, 1610, 0, H, (0, "#7a4436"), (1, "#4f2830")))
    L.line(across(1612), "#f0d08a", 9)
    lights = [(x, 1606) for x in range(LEFT + 50, RIGHT, 100)]
    glow(L, [(x, y - 16) for x, y in lights], "#ffe3a0", 110, .7)
    for x, y in lights:
        shell = shape([(x - 36, y + 10, 1), (x - 42, y - 18), (x - 22, y - 42), (x, y - 48), (x + 22, y - 42),
                       (x + 42, y - 18), (x + 36, y + 10, 1)])
        L.fill(shell, L.lin(0, y - 48, 0, y + 10, (0, "#fbe7bd"), (1, "#b98a4a")))
        L.line("".join(f"M{x} {y + 8}L{x + dx} {y - 40 + abs(dx) // 2}" for dx in (-26, -9, 9, 26)),
               "#9a6a3a", 2.4, .7)


def salon(L):
    """A tea salon in mint and cream, with cakes under glass."""
    rnd = random.Random(23)
    sheet(L, L.lin(0, 0, 0, 980, (0, "#cfe0d3"), (1, "#b3cfc4")))
    for x in range(LEFT, RIGHT, 56):
        L.fill(f"M{x} 0h28V760h-28Z", "#dfeade", .8)
    for left, right in ((-560, -250), (196, 604), (1050, 1360)):
        window = f"M{left} 740V300C{left} 130 {right} 130 {right} 300V740Z"
        L.soft(window, "#fffbe9", 40, 20, .7)
        L.fill(window, L.lin(0, 180, 0, 740, (0, "#bcd8ea"), (.6, "#f3eee2"), (1, "#dfe3c4")))
        L.open(inside=window)
        for tone, y, r in (("#a9c4a4", 560, 60), ("#8fb08c", 650, 52)):
            L.soft(
                "".join(f"M{x} {num(y + rnd.uniform(-20, 20))}h.1" for x in range(left - 6, right + 16, 44)),
                tone, r * 2, 6)
        L.fill(f"M{left} 690H{right}V740H{left}Z", "#8fb08c")
        L.close()
        third = (right - left) // 3
        L.line(
            window + f"M{left + third} 186V740M{right - third} 186V740M{left} 330H{right}M{left} 540H{right}",
            "#fdf8f0", 11)
        L.line(window, "#8fae9e", 2.4)
        scallop = (right - left + 32) / 10
        valance = [(left - 16, 150, 1), (right + 16, 150, 1), (right + 36, 262, 1)]
        valance += [(right + 16 - i * scallop, 300 - 36 * (i % 2), 1) for i in range(11)]
        L.fill(shape([*valance, (left - 36, 262, 1)]), "#e89aa8")
        L.line(f"M{left - 16} 152H{right + 16}", "#fbf1ea", 12)
    sheet(L, L.lin(0, 760, 0, 980, (0, "#fbf6ec"), (1, "#e3dcd0")), 752, 985)
    L.line(across(756), "#e6c27a", 6)
    L.line("".join(f"M{x} 800h150v140h-150Z" for x in range(LEFT + 20, RIGHT, 190)), "#cfc4b4", 4, .8)
    floor_boards(L, 980, "#fbf4ea", "#ddd0c6", "#b9a89e", 300)
    lines = [980, *rows(980, .12), H]
    L.fill(
        "".join(
            f"M{num(400 + q * 300 * (a - HORIZON) / 950)} {num(a)}L{num(400 + (q + 1) * 300 * (a - HORIZON) / 950)} {num(a)}"
            f"L{num(400 + (q + 1) * 300 * (b - HORIZON) / 950)} {num(b)}L{num(400 + q * 300 * (b - HORIZON) / 950)} {num(b)}Z"
            for r, (a, b) in enumerate(zip(lines, lines[1:])) for q in steps(300 * (a - HORIZON) / 950)
            if (q + r) % 2), "#9fc0b0", .75)
    for x, tone in ((-120, "#e89aa8"), (120, "#f3d08f"), (680, "#9fc0b0"), (920, "#e89aa8")):
        L.line(f"M{x} -20V210", "#8a7a6a", 4)
        glow(L, [(x, 290)], "#fff0c4", 150, .5)
        L.fill(shape([(x - 16, 210, 1), (x + 16, 210, 1), (x + 66, 278, 1), (x - 66, 278, 1)]),
               L.lin(x - 66, 0, x + 66, 0, (0, mix(tone, "#ffffff", .5)), (1, tone)))
        L.line(f"M{x - 66} 279h132", "#fdf8f0", 6)
    counter(L, -270, 1120, rnd)
    for x, y, k in ((-460, 1110, 1.05), (1260, 1120, 1.1), (690, 1130, 1.1), (960, 1230, 1.45)):
        tea_table(L, x, y, k)


def counter(L, x, foot, rnd):
    """A marble counter with cakes; its right end is 360 further."""
    L.soft(f"M{x} {foot - 6}h370v22h-370Z", "#8f8478", 0, 9, .5)
    L.fill(f"M{x} {foot - 190}h350v190h-350Z", L.lin(x, 0, x + 350, 0, (0, "#f6b4bc"), (1, "#d98a98")))
    L.line("".join(f"M{x + i * 88 + 12} {foot - 166}h64v140h-64Z" for i in range(4)), "#fbe6e6", 4)
    L.fill(f"M{x - 10} {foot - 212}h376v24h-376Z",
           L.lin(0, foot - 212, 0, foot - 188, (0, "#ffffff"), (1, "#d8ccd0")))
    for i, (icing, cake) in enumerate(
        (("#fbeee6", "#c98a6a"), ("#f3b4c0", "#fbe6d0"), ("#c9b4e0", "#f3dcc4"))):
        cx, top = x + 62 + i * 116, foot - 212
        L.line(f"M{cx} {top}v-26M{cx - 24} {top}h48", "#e9e2ea", 8)
        L.line(f"M{cx - 48} {top - 28}h96", "#fdfafc", 8)
        L.fill(f"M{cx - 38} {top - 32}v-40q38 -14 76 0v40Z", cake)
        L.fill(
            f"M{cx - 38} {top - 58}v-16q38 -14 76 0v16q-10 14 -19 0q-10 16 -19 0q-10 16 -19 0q-9 14 -19 0Z",
            icing)
        dabs(L, [(cx + dx, top - 82) for dx in (-24, -8, 8, 24)], ("#d8485e", "#fff6ea"), 11)
        dome = f"M{cx - 50} {top - 30}V{top - 86}C{cx - 50} {top - 146} {cx + 50} {top - 146} {cx + 50} {top - 86}V{top - 30}Z"
        L.fill(dome, "#ffffff", .22)
        L.line(dome, "#ffffff", 3, .9)
        L.line(f"M{cx - 36} {top - 50}V{top - 88}q4 -22 20 -30", "#ffffff", 5, .8)
        L.dot(cx, top - 136, 7, "#e6c27a")


def tea_table(L, x, y, k):
    """A round table with a cloth, cups and roses, and a chair on either side."""
    L.open(f"translate({x} {y}) scale({k})")
    L.soft(shape([(-150, 4), (0, -12), (150, 4), (0, 24)]), "#8f8478", 0, 9, .5)
    for way in (-1, 1):
        L.line(f"M{way * 96} 0V-96M{way * 150} 0L{way * 140} -210M{way * 92} -98H{way * 150}", "#8a5f48", 8)
        L.line(f"M{way * 96} -100Q{way * 118} -108 {way * 144} -100", "#e89aa8", 13)
        L.line(f"M{way * 142} -108C{way * 152} -190 {way * 150} -250 {way * 126} -236", "#8a5f48", 7)
    cloth = shape([(-92, -136), (0, -152), (92, -136), (100, -40, 1), (62, -30), (30, -42), (0, -28),
                   (-32, -42), (-64, -30), (-100, -40, 1)])
    L.fill(cloth, L.lin(-100, 0, 100, 0, (0, "#ffffff"), (1, "#d3c9cf")))
    L.line("M-60 -120L-66 -40M-18 -118L-16 -38M30 -118L34 -42M66 -120L74 -38", "#c3b6c0", 3, .7)
    L.line(spline([(-92, -136), (0, -121), (92, -136)]), "#e3d8de", 3)
    for cx in (-50, 50):
        L.fill(shape([(cx - 20, -138), (cx, -144), (cx + 20, -138), (cx, -132)]), "#cfe0d3")
        L.fill(f"M{cx - 13} -160h26q0 20 -13 21q-13 -1 -13 -21Z", "#f6b4bc")
    L.fill("M-10 -142h20l5 -34h-30Z", "#f3e3c8")
    posy(L, 0, -196, 30, ("#f6c4cc", "#fdf3ea", "#e98a9c"))
    L.close()
