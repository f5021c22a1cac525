"""Composes what a figure wears, as the game does."""

BEHIND = -5  # the place of all pictures behind the figure


def layers(records):
    """What has to be painted, from back to front: drawing order, file, left, top. The skin tells whose figure
    it is."""
    wearer = next((r["models"][0] for r in records if r["category"] == "skintone"), None)
    found = []
    for record in records:
        dx, dy = record["moves"].get(wearer, (0, 0))
        found += [(order, box["file"], box["x"] + dx, box["y"] + dy)
                  for box, order in ((record["back"], BEHIND), (record["worn"] or record["picture"],
                                                                record["order"])) if box]
    return sorted(found, key=lambda layer: layer[0])
