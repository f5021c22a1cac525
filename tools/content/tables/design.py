"""What design mode offers: its model, her skin tones, the canvases and the bundles with their art."""

from .looks import backdrop_bundle

MODEL, THEME, BACKDROP = "bms_d", "Makeyourdress", "view_ballroom"
PIECES = "myddress mydsleeve mydcollar myddraping mydbelt mydtrail mydpattern mydsticker mydcutout".split()
CANVASES = ["skintone", *PIECES, "bg"]
PLACES = "orchard", "ballroom", "garden"  # the bundles of these backgrounds are offered


def borrowers(game, piece):
    """The models that wear an item without being named in its row: the design's model has the bride's body,
    and so needs no drawings of her own but her skins."""
    return [MODEL] if piece.id in game.figures[MODEL].values() and not piece.fits(MODEL) else []


def bundles(game):
    figure, wardrobe = game.figures[MODEL], game.wardrobe
    pieces = [piece for word in PIECES for piece in wardrobe.of(word)] + wardrobe.of("skintone", MODEL)
    pieces += [wardrobe.pieces[figure[part]] for part in ("innerweartop", "innerwearbottom")]
    pieces += [wardrobe.pieces[game.best("bg", place)] for place in PLACES]
    return [*dict.fromkeys(piece.bundle for piece in pieces), backdrop_bundle(THEME)]


def make(game):
    tones = [
        {
            "skintneID": tone.id,
            "thumbnail": f"Design/face_{tone.row.number}",
            "displayImage": f"Design/model_{tone.row.number}",
        }
        for tone in game.wardrobe.of("skintone", MODEL)
    ]
    content = {"levelName": THEME, "eventType": THEME, "modelID": MODEL, "assetBundleList": bundles(game)}
    theme = {"themeName": THEME, "canvases": CANVASES, "assetBundleInfo": content}
    model = {"modelName": MODEL, "skintoneSelectionData": tones, "themes": [theme]}
    return {"MYDConfig": {"mydDatabase": {"list": [model]}}}
