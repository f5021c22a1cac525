"""Level lists, their order, what they pay, the tagged items and the bundles they need."""
import rivals

from .catalogues import bundles_of
from .looks import backdrop_bundle, party_bundle

VERSION = "1.0"


def make(game):
    single, versus = game.single_player, game.versus
    return {
        "LevelCounts": {"singlePlayer": len(single), "versus": len(versus)},
        "EventsContest/OfflineContest": {"eventDataList": [record(game, level) for level in single]},
        "EventsContest/OnlineContest": {"eventDataList": [record(game, level) for level in versus]},
        # Versus orders hold the level's number, single-player orders its id.
        "LevelOrder/single_player_level_order": {
            "version": VERSION,
            "event_no": [level.id for level in single],
        },
        "LevelOrder/multi_player_level_order": {
            "version": VERSION,
            "event_no": [level.id + 1 for level in versus],
        },
        "CoinMultiplier/coinMultiplierDataUrl": per_level("coin_multiplier_per_level", map(coins, single)),
        "CoinMultiplier/multiplayer_coin_multiplier_url": per_level(
            "coin_multiplier_per_level", map(coins, versus)
        ),
        "ScoreMultiplier/scoreMultiplierDataUrl": per_level(
            "score_multiplier_per_level", (level.multiplier for level in single)
        ),
        "ScoreMultiplier/multiplayer_score_multiplier": per_level(
            "score_multiplier_per_level", (level.multiplier for level in versus)
        ),
        "OutFitCategory/outfit_category_data_url": tagged(single),
        "OutFitCategory/multiplayer_outfit_category": tagged(versus),
        "multiplayer_bot_score_controller": {"bot_score_controller": [rivals.SHARE] * len(versus)},
        "AssetBundleLevelInfo/OfflineAssetBundleLevelInfoJSON": [bundles(game, level) for level in single],
        "AssetBundleLevelInfo/OnlineAssetBundleLevelInfoJSON": [bundles(game, level) for level in versus],
        "CustomerRequestConfigSO": {
            "customerRequestData_SP": {"customerRequestList": [requests(level) for level in single]},
            "customerRequestData_MP": {"customerRequestList": [requests(level) for level in versus]},
        },
    }


def per_level(key, values):
    return {"version": VERSION, key: [round(value, 2) for value in values]}


def coins(level):
    """Coins for each star. Bonus and claim make four to six times as much of a good look, which then pays about
    what a day's reward does at first, and a swap for a diamond in the end."""
    return 15 + level.id // 8


def tagged(levels):
    return {
        "version": VERSION,
        **{tag: [",".join(level.tagged[tag]) for level in levels] for tag in ("Hot", "Perfect", "Relevant")},
    }


def record(game, level):
    versus = level.mode.name == "versus"
    return {
        "id": level.id,
        "name": level.name,
        "description": level.description,
        "type": level.theme,
        "model": level.model,
        "canvas": list(level.canvases),
        "scores": list(level.canvases.values()),
        "hotItems": level.tagged["Hot"],
        "perfectItems": level.tagged["Perfect"],
        "levelType": level.kind,
        "analyticsLevelType": level.design["tag"],
        "relevantLocked": [],
        "relevantUnlocked": level.tagged["Relevant"],
        "bestScoreType": [{"best": look} for look in rivals.looks(level)] if versus else [],
        "RudeDizaTimer": int(level.design["seconds"]),
        "makeOverLook": {"best": [piece.id for piece in level.gown]},
        "bridalPartyCompanions": [] if versus else [{"variations": [person]} for person in game.guests(level)],
        # Her groom stands at her side all the time, where a guest would otherwise be.
        "bridalPartyLayoutName": "With her groom" if "groom" in level.canvases else "",
        "companion": "None",
    }


def bundles(game, level):
    party = [] if level.mode.name == "versus" else game.guests(level)
    return {
        "level": level.id + 1,
        "levelName": level.name,
        "eventType": level.theme,
        "modelID": level.model,
        "assetBundleList": [
            *level.bundles,
            *bundles_of(game, [p for tray in (*level.pieces.values(), level.gown) for p in tray]),
            *(party_bundle(game, person) for person in party),
            backdrop_bundle(level.theme),
        ],
    }


def request_keys(level):
    """The text keys of what the customer says, with the texts."""
    return {
        f"{level.mode.text_prefix}request_{level.id}_{n}": request.text
        for n, request in enumerate(level.customer.requests, 1)
    }


def requests(level):
    return {"level": level.id, "requests": list(request_keys(level))}
