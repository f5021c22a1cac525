"""The remote configuration as it is when no server has a say."""
import json

from rows import DESIGN, ROOT, read


def make(tables):
    """Takes all other tables, since some keys carry a whole one as text."""
    return {
        "RemoteConfigDefaults": {
            row["key"]: value(row, tables) for row in read(DESIGN / "remote-configuration.tsv")
        }
    }


def value(row, tables):
    if row["kind"] == "int":
        return int(row["value"])
    if row["kind"] == "text":
        return row["value"]
    authored = ROOT / "assets" / "resources" / f"{row['value']}.json"
    table = tables[row["value"]] if row["value"] in tables else json.loads(authored.read_text())
    return json.dumps(table, ensure_ascii=False, separators=(",", ":"))
