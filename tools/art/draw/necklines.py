"""Necklines: the upper edges of everything that is worn on the trunk."""
from kit.curves import corner, x_at

# Necklines in slim-chest coordinates, left to right. COVERED names the shoulders that each one reaches:
# there its side follows the armhole of the body; elsewhere it starts at the underarm.
COVERED = {"v": "LR", "boat": "LR", "tank": "LR", "high": "LR", "jewel": "LR", "square": "LR", "scoop": "LR",
           "queen": "LR", "wrap": "LR", "shoulder": "R", "deep": "LR"}
NECKLINES = {
    "under": [(314, 426), (340, 414), (374, 420), (402, 448, 1), (430, 420), (466, 415), (490, 428)],
    "sweetheart": [(311, 424), (336, 408), (370, 412), (402, 440, 1), (432, 412), (468, 409), (493, 427)],
    "straight": [(311, 420), (350, 409), (402, 406), (452, 409), (493, 422)],
    "scallop": [(311, 420), (328, 400), (346, 408, 1), (365, 398), (383, 408, 1), (402, 400), (421, 408, 1),
                (440, 398), (458, 409, 1), (476, 401), (493, 422)],
    "bustier": [(311, 430), (322, 404), (352, 388), (384, 404), (402, 432, 1), (420, 404), (452, 389),
                (482, 406), (493, 432)],
    "off": [(311, 412), (330, 399), (365, 396), (402, 404), (438, 397), (472, 401), (493, 414)],
    "halter": [(311, 420), (332, 385), (357, 340), (375, 296, 1), (403, 308), (431, 299, 1), (451, 345),
               (473, 390), (493, 422)],
    "plunge": [(311, 418), (317, 385), (326, 350), (334, 315, 1), (350, 309, 1), (372, 372), (402, 446, 1),
               (434, 374), (457, 314, 1), (471, 320, 1), (477, 355), (482, 388), (493, 420)],
    "v": [(346, 308, 1), (371, 372), (402, 446, 1), (435, 374), (459, 313, 1)],
    "deep": [(346, 308, 1), (374, 380), (402, 486, 1), (431, 382), (459, 313, 1)],
    "wrap": [(346, 308, 1), (376, 374), (416, 452, 1), (440, 386), (459, 313, 1)],
    "boat": [(345, 325), (402, 341), (460, 330)],
    "tank": [(349, 308, 1), (368, 345), (402, 360), (436, 346), (456, 312, 1)],
    "scoop": [(345, 309, 1), (357, 370), (402, 404), (447, 372), (460, 314, 1)],
    "square": [(347, 309, 1), (353, 350), (355, 402, 1), (402, 405), (449, 403, 1), (452, 352),
               (459, 313, 1)],
    "jewel": [(353, 305, 1), (374, 324), (402, 331), (431, 326), (452, 309, 1)],
    "queen": [(346, 309), (368, 297), (379, 284, 1), (356, 350), (352, 404), (374, 410), (402, 438, 1),
              (431, 411), (453, 405), (449, 352), (428, 287, 1), (438, 300), (461, 314)],
    "shoulder": [(311, 424), (340, 408), (380, 392), (420, 356), (446, 318, 1)],
    "high": [(346, 309), (374, 295), (378, 274, 1), (403, 281), (429, 275, 1), (433, 297), (461, 314)],
}


def fitted(g, pts):
    """Slim-chest coordinates moved to the chest of a body."""
    x0, x1 = x_at(g["outL"], 430), x_at(g["outR"], 430)
    size, shift = (x1 - x0) / 174, (x0 + x1) / 2 - 402
    return [(402 + (x - 402) * size + shift * min(1, max(0, (y - 310) / 100)), y, *c) for x, y, *c in pts]


def neckline(g, name):
    """Upper edge of a bodice fitted to a body, from the left underarm to the right one."""
    pts, covered = fitted(g, NECKLINES[name]), COVERED.get(name, "")
    if "L" in covered:
        pts = g["armholeL"][1:][::-1] + [corner(g["armholeL"][0])] + pts
    if "R" in covered:
        pts = pts + [corner(g["armholeR"][0])] + g["armholeR"][1:]
    return [corner(pts[0])] + pts[1:-1] + [corner(pts[-1])]
