"""The bodies that garments are fitted to."""
from kit.curves import place, through, x_at

# Edges run downwards; L and R are the left and right of the picture. neck: from under the jaw to the tip of
# the shoulder; out: outer edge from shoulder to ankle; in: inner edge of a leg; arm: centre line with radii;
# armhole: seam between bodice and sleeve, from the shoulder; foot: ankle, turn, size, and whether it faces the
# viewer; hand: kind, wrist, turn, size; bust: height of the fullest chest; room: extra half width of
# skirts; top: whether the chest is bare.
#
# The pose: weight on the right leg, that hip high and that shoulder low; the left knee bends inwards, and the
# left foot is turned out.

SLIM = {
    "neckL": [(377, 236), (380.5, 262), (378, 283), (366, 299), (347, 310.5), (328, 319), (314, 328)],
    "neckR": [(430, 232), (425.5, 260), (428, 284), (440, 302), (458, 316.5), (477, 328), (490, 339)],
    "outL": [(322, 348), (330, 384), (327, 408), (333, 438), (342, 474), (349, 518), (345, 558), (333, 608),
             (321, 665), (319, 725), (328, 800), (346, 878), (362, 930), (367.5, 966), (362, 1005),
             (353, 1052), (350, 1100), (351.5, 1150), (353.5, 1200), (350.5, 1246)],
    "outR": [(482, 358), (473, 390), (476, 414), (469, 442), (460, 476), (454, 512), (465, 550), (492, 592),
             (514, 640), (520, 695), (512, 770), (493, 855), (474, 925), (468, 968), (471, 1010),
             (470, 1058), (462, 1110), (449.5, 1166), (442, 1212), (442.5, 1250)],
    "inL": [(417, 704), (418, 770), (417.5, 850), (415.5, 920), (411, 962), (408, 1000), (407, 1048),
             (400, 1100), (387.5, 1155), (378, 1205), (376.5, 1246)],
    "inR": [(417, 704), (421, 770), (424, 850), (425, 922), (425, 968), (420.5, 1010), (416, 1060),
             (415.5, 1105), (418, 1160), (418.5, 1206), (416.5, 1250)],
    "armL": [(324, 342, 13), (320, 358, 17.5), (314, 392, 17.5), (307, 444, 15.6), (300, 494, 13.2),
             (296, 518, 13.2), (286, 556, 14.8), (271, 618, 11), (258, 672, 8.6)],
    "armR": [(480, 352, 13), (488, 366, 17.5), (505, 394, 17.4), (536, 436, 15.6), (565, 473, 13.6),
             (579, 497, 13.4), (566, 522, 14.8), (538, 556, 11.8), (510, 586, 8.8)],
    "armholeL": [(328, 319), (333, 350), (333, 376), (328, 398)],
    "armholeR": [(477, 328), (470, 358), (470, 384), (475, 404)],
    "footL": (363.5, 1246, 4, .97), "footR": (429.5, 1250, 0, .97, "facing"),
    "handL": ("resting", 258, 672, 9, .93), "handR": ("hip", 510, 586, 57, .96),
    "bust": 405, "room": 0, "top": "under",
}

MAN = {
    "neckL": [(369, 226), (369, 258), (366, 280), (351, 296), (322, 308), (292, 316), (270, 328)],
    "neckR": [(438, 226), (438, 258), (441, 281), (457, 298), (486, 312), (515, 321), (536, 334)],
    "outL": [(282, 350), (298, 406), (300, 438), (308, 479), (321, 530), (323, 571), (320, 623), (316, 674),
             (311, 746), (313, 850), (321, 935), (318, 985), (309, 1045), (308, 1115), (317, 1190),
             (322, 1250)],
    "outR": [(524, 356), (507, 412), (505, 441), (498, 481), (486, 524), (487, 564), (495, 608), (503, 658),
             (507, 703), (504, 780), (496, 865), (488, 938), (488, 982), (495, 1035), (491, 1105),
             (478, 1185),
             (470, 1252)],
    "inL": [(410, 712), (406, 770), (397, 850), (387, 935), (382, 985), (378, 1045), (367, 1115), (357, 1190),
            (353, 1250)],
    "inR": [(410, 712), (414, 770), (420, 850), (426, 930), (428, 978), (426, 1035), (428, 1105), (435, 1185),
            (439, 1252)],
    "armL": [(290, 346, 20), (282, 368, 28), (276, 410, 27), (270, 462, 25), (265, 514, 20), (263, 542, 20),
             (260, 582, 21.5), (257, 642, 15.5), (255, 694, 12)],
    "armR": [(516, 352, 20), (526, 374, 28), (538, 416, 27), (552, 466, 25), (564, 514, 20.5), (567, 544, 20),
             (554, 580, 21), (524, 624, 15.5), (497, 660, 12.5)],
    "armholeL": [(292, 316), (301, 359), (302, 396), (298, 428)],
    "armholeR": [(515, 321), (504, 365), (503, 402), (508, 434)],
    "footL": (337.5, 1250, -2, 1.14), "footR": (454.5, 1252, 0, 1.12, "facing"),
    "handL": ("firm", 255, 694, 9, .95), "handR": ("pocket", 497, 660, 33, 1),
    "bust": 430, "room": 14, "top": "bare",
}


def fuller(g):
    """The plus-size body: the pose of the slim one, with width added by height, most at bust and hip."""
    more = [(3, 230), (4, 280), (12, 318), (21, 350), (33, 405), (32, 440), (26, 478), (24, 520), (34, 590),
            (41, 680), (39, 760), (33, 850), (24, 935), (21, 985), (20, 1050), (16, 1120), (8, 1195),
            (2, 1250)]
    arm_moves = {"L": (15, 19, 27, 32, 36, 38, 40, 42, 43), "R": (15, 19, 26, 30, 32, 33, 34, 35, 35)}
    arm_growth = 1.35, 1.38, 1.48, 1.52, 1.42, 1.36, 1.36, 1.26, 1.1
    out = dict(g, room=30, bust=412, inL=g["inL"][:1], inR=g["inR"][:1])
    for side, way in (("L", -1), ("R", 1)):
        for k in ("neck", "out", "armhole"):
            out[k + side] = [(x + way * x_at(more, y), y) for x, y in g[k + side]]
        out["arm" + side] = [(x + way * move, y + 5 * (i < 2), r * growth) for i, ((x, y, r), move, growth)
                             in enumerate(zip(g["arm" + side], arm_moves[side], arm_growth))]
        kind, _, _, *turn_and_size = g["hand" + side]
        out["hand" + side] = (kind, *out["arm" + side][-1][:2], *turn_and_size)
    for (left, left_y), (right, right_y) in zip(g["inL"][1:], g["inR"][1:]):
        middle, inwards = (left + right) / 2, .4 * x_at(more, left_y)
        out["inL"] = out["inL"] + [(min(left + inwards, middle - .4), left_y)]
        out["inR"] = out["inR"] + [(max(right - inwards, middle + .4), right_y)]
    return out


# The other poses hold the right arm in another way. In the second it swings out, as if to show the skirt.
OPEN = dict(
    SLIM,
    armR=[(480, 352, 13), (488, 366, 17.5), (500, 396, 17.4), (522, 452, 15.4), (538, 494, 13.4), (543, 514, 13.2),
          (552, 548, 14.4), (566, 603, 11), (577, 647, 8.6)],
    handR=("resting", 577, 647, -37, .93))

# In the third that hand lies on the waist.
POISED = dict(
    SLIM,
    armR=[(480, 352, 13), (488, 366, 17.5), (502, 396, 17.4), (528, 450, 15.4), (546, 490, 13.5), (549, 512, 13.5),
          (530, 532, 14.6), (494, 550, 11.4), (462, 562, 8.7)],
    handR=("hip", 462, 562, 76, .93))

BODIES = {"slim": SLIM, "open": OPEN, "poised": POISED, "full": fuller(SLIM), "man": MAN}


def fitted(g, pts):
    """Points of the dress form moved to the chest of a body.

    Necklines and collars are cut once, on a form whose neck is 375 to 430 wide, whose armholes begin at 315
    and 487, and whose bust is 310 to 484 wide at 430.
    """
    neck = [x_at(g["neck" + side], 288) for side in "LR"]
    shoulders = [(315, g["armholeL"][0][0]), (376.5, neck[0]), (428, neck[1]), (487, g["armholeR"][0][0])]
    bust = [(310, x_at(g["outL"], g["bust"]) + 2), (492, x_at(g["outR"], g["bust"] + 8) + 1)]
    heights = [(0, 0), (330, 330), (430, g["bust"]), (524, 524), (1420, 1420)]
    return [(through([(0, through(shoulders, x)), (1, through(bust, x))], min(1, max(0, (y - 325) / 85))),
             through(heights, y), *corner) for x, y, *corner in pts]


# Hands: the wrist at (0, 0), fingers towards +y from the little one on, thumb towards +x.
HANDS = {
    # At rest, each finger bent a little more than the one before it. It is open enough to hang empty, and
    # closed enough to hold what is drawn behind its fingers.
    "resting": dict(
        palm=[(-.8, 13, 9.2), (-1.6, 30, 11.8), (-2.6, 46, 12.6)],
        fingers=[[(-11.5, 43, 4.2), (-15.5, 60, 3.7), (-15.5, 73, 3.1), (-12, 82, 2.3)],
                 [(-7.5, 47, 4.8), (-10.5, 69, 4.2), (-9, 84, 3.5), (-4, 94, 2.5)],
                 [(-2, 49, 5), (-3.5, 72, 4.4), (-.5, 88, 3.6), (5.5, 98, 2.6)],
                 [(4.5, 45, 5.1), (5, 65, 4.4), (9, 80, 3.6), (14.5, 89, 2.6)]],
        thumb=[(0, 11, 5.6), (9, 27, 6.5), (15, 42, 4.9), (17, 55, 4), (16.5, 66, 3.1)]),
    "hip": dict(
        palm=[(0, 12, 9.8), (0, 27, 12.4), (0, 42, 13.6)],
        fingers=[[(-9, 39, 4.2), (-15, 57, 3.6), (-20, 68, 3), (-24.5, 76, 2.3)],
                 [(-4, 43, 4.7), (-5.5, 66, 4.1), (-9, 81, 3.3), (-14, 92, 2.5)],
                 [(2.5, 44, 4.8), (2, 69, 4.2), (-2.5, 86, 3.4), (-8.5, 98, 2.6)],
                 [(8.4, 41, 4.9), (11, 64, 4.1), (9.5, 80, 3.3), (5.5, 93, 2.5)]],
        thumb=None),
    # Beyond the wrist it lies in the pocket of whatever has one.
    "pocket": dict(
        palm=[(0, 12, 11.4), (0, 27, 14.2), (0, 42, 15.4)],
        fingers=[[(-10.4, 42, 4.8), (-13, 57, 4.7), (-11.5, 67, 4.3), (-7, 74, 3.2)],
                 [(-3.8, 45, 5.4), (-5.6, 64, 5.2), (-3.8, 77, 4.6), (1, 85, 3.4)],
                 [(3, 46, 5.6), (2.6, 66, 5.4), (5, 81, 4.8), (9.6, 89, 3.5)],
                 [(9.8, 43, 5.4), (11, 61, 5.3), (13.4, 74, 4.6), (18, 81, 3.4)]],
        thumb=None),
}


def thicker(hand, more):
    """The same bones, so that it holds the same things."""
    def grown(limb, k=1):
        return [(x, y, r + more * k) for x, y, r in limb]

    return dict(palm=grown(hand["palm"], 2.4), fingers=[grown(f) for f in hand["fingers"]],
                thumb=grown(hand["thumb"], 1.3))


HANDS["firm"] = thicker(HANDS["resting"], 1.4)


def hand_of(g, side):
    """Palm, fingers and thumb where they lie on the canvas."""
    kind, *wrist = g["hand" + side]
    palm, fingers, thumb = HANDS[kind].values()

    def placed(limb):
        return place(limb, *wrist, 1 if side == "L" else -1)

    return placed(palm), [placed(f) for f in fingers], thumb and placed(thumb)


def in_pocket(g, pts):
    """Points on the canvas, given from the middle of a pocket's opening: +x towards the fly, +y into the pocket."""
    return place([(x, y + 30, *rest) for x, y, *rest in pts], *g["handR"][1:4], 1, -1)


# Foot units: the ankle at (0, 0), +x towards the other foot. A foot is turned three quarters out, so its
# inner side shows. The outline runs over instep and toes to ball, arch and heel.
FOOT = [(-13.5, 12), (-18, 33), (-27, 56), (-39, 76), (-50, 88), (-51, 95), (-38, 98), (-18, 94), (-8, 81),
        (2, 64), (14, 55), (20, 40), (15.5, 19)]

# Where points of such a foot lie on one that is turned towards the viewer.
FACING = [
    ((0, -60), (0, -60)), ((0, 0), (0, 0)), ((-13.5, 12), (-13, 12)), ((15.5, 19), (14, 18)),  # the ankle
    ((-18, 33), (-15.5, 33)), ((-27, 56), (-21.5, 56)), ((-39, 76), (-28, 76)), ((-36, 84), (-14, 86)),
    ((-50, 86), (-30, 87)), ((-51, 95), (-26, 97.5)), ((-38, 98), (-7, 101.5)),  # the toes, and those of shoes
    ((-64, 102), (-33, 107.5)), ((-42, 103), (-13, 106)), ((-16, 102), (2, 102.5)),
    ((-18, 94), (3, 97)), ((-8, 81), (6, 83)), ((2, 64), (8, 65)), ((14, 55), (13, 56)),  # ball and arch
    ((20, 40), (17, 40)), ((23, 42), (18.5, 42)), ((23, 72), (18.5, 72)), ((2, 97), (10.5, 98)),  # the heel
    ((11.6, 76), (11, 76)), ((13, 97), (12, 95)), ((16.4, 97), (15.8, 95)), ((22, 92), (18.5, 91)),
]


def facing(x, y, pairs):
    """A point of a foot as it lies on the one that is turned towards the viewer."""
    near = [(((x - px)**2 + (y - py)**2 + .01)**-1.5, fx - px, fy - py) for (px, py), (fx, fy) in pairs]
    total = sum(weight for weight, *_ in near)
    return x + sum(w * dx for w, dx, _ in near) / total, y + sum(w * dy for w, _, dy in near) / total


def is_facing(g, side):
    return g["foot" + side][4:] == ("facing", )


def on_foot(g, side, pts, pairs=FACING):
    """Points in foot units on the canvas. pairs: where those of a foot in three quarters lie on one that faces the
    viewer; none if the points are already there."""
    x, y, turn, size, *_ = g["foot" + side]
    way, shear = 1 if side == "L" else -1, turn / 57
    if pairs and is_facing(g, side):
        pts = [(*facing(px, py, pairs), *rest) for px, py, *rest in pts]
    return [(x + way * size * (px + shear * max(0, py - 20)), y + size * py, *rest) for px, py, *rest in pts]


# Head units: (0, 0) between the eyes, chin at y=83, crown at y=-86. The head turns a little to the left.
HEAD_AT = "translate(403 182) rotate(-3) scale(.95)"
