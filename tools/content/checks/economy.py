"""Tables that pay, unlock or configure: values that would stop the game or its first start."""
import re

from rows import DESIGN, read

PLACE = "assets/resources/{}.json"
SERVICES = {
    "App": ["Name", "FeedbackUrl", "WorldClockUrl", "WorldClockUrlJSON", "Android", "GameIdAndroid"],
    "DefaultValues/Android": [
        "InterstitialLink",
        "MoreGamesUrl",
        "ShowCaseBrandURL",
        "AlsoPlayUrl",
        "UpdateUrl",
        "ExitAdURL",
    ],
    "PermissionLinks": ["PrivacyLink", "ToSLink"],
    "InstagramLinks": ["PageLink"],
    "RateUsLinks": ["Android", "iOS", "iOSPre7"],
    "PNS/Android": ["Host", "Id"],
    "Ads/MoPub/Android": ["Phone", "Tab"],
    "Ads/IronSource/Android": ["AppKey"],
}
VERSIONED = [
    "CoinMultiplier/coinMultiplierDataUrl",
    "CoinMultiplier/multiplayer_coin_multiplier_url",
    "ScoreMultiplier/scoreMultiplierDataUrl",
    "ScoreMultiplier/multiplayer_score_multiplier",
    "OutFitCategory/outfit_category_data_url",
    "OutFitCategory/multiplayer_outfit_category",
    "LevelOrder/single_player_level_order",
]
MUST_EXIST = [
    "CatalogConfig",
    "FreshArrivalConfig",
    "NewThemeLevelsSO",
    "LevelCardsSO",
    "SurpriseRewardConfig",
    "RedeemCodeConfig",
    "DiscountBonusRewardConfig",
    "Configs/ItemReduction",
    "CurrentEventInfo",
    "ClearButtonConfig",
    "VazeVisibiltyData",
    "InstaButtonVisibiltyData",
    "HPTagColorData",
    "AdsConfig",
    "BotAvatarPicture_Android",
]


def check(content):
    for path in MUST_EXIST:
        if content.load(path) is None:
            yield PLACE.format(path), "the game cannot start without it"
    for path in VERSIONED:
        if not re.fullmatch(r"\d+(\.\d+)?", str(content.load(path)["version"])) or not isinstance(
            content.load(path)["version"], str
        ):
            yield path, "the version has to be a number written as text"
    yield from of_services(content)
    yield from of_rewards(content)
    yield from of_unlocks(content)
    yield from of_sounds(content)
    yield from of_scoring(content)
    remote = content.load("RemoteConfigDefaults")
    intake = [row["key"] for row in read(DESIGN / "remote-configuration.tsv")][:137]
    if len(remote) < 137 or "bot_score_controller" not in intake or "multiplayer_unlock_data" not in intake:
        yield "assets/design/remote-configuration.tsv", "keys of the intake are missing"


def of_services(content):
    for path, keys in SERVICES.items():
        section = content.load("QorvServicesConfig")
        for part in path.split("/"):
            section = section.get(part, {})
        for key in keys:
            if key not in section:
                yield PLACE.format("QorvServicesConfig"), f"{path} lacks {key}"
    if not isinstance(content.load("QorvServicesConfig")["App"]["Android"], float):
        yield PLACE.format("QorvServicesConfig"), "the version needs a decimal point"


def of_rewards(content):
    wheel = content.load("Spin_Wheel_Reward_Data")["rewards"]
    if abs(sum(reward["probability"] for reward in wheel) - 1) > 1e-6 or 360 % len(wheel):
        yield PLACE.format(
            "Spin_Wheel_Reward_Data"
        ), "the chances have to add up to 1 and the sectors to a circle"
    chain = content.load("RewardCollection")["RewardSets"]
    keys = [day["Key"] for day in chain]
    if len(set(keys)) != len(keys) or {day["NextKey"] for day in chain} != set(keys):
        yield PLACE.format("RewardCollection"), "the days do not form one ring"
    if [day["Status"] for day in chain].count("UNLOCKED") != 1 or not all(
        day["Rewards"] and day["BonusRewards"] for day in chain
    ):
        yield PLACE.format("RewardCollection"), "exactly one day has to be open, and every day has to pay"
    gifts = content.load("SurpriseRewardConfig")["rewardDatas"]
    for kind in ("BASIC", "BONUS"):
        if not any(gift["RewardType"] == kind and gift["CurrencyType"] == "Coin" for gift in gifts):
            yield PLACE.format("SurpriseRewardConfig"), "both sets need coins, or the popup cannot close"
    ranges = [
        rule for rule in content.load("DiscountBonusRewardConfig")["discountInfos"] if rule["Mode"] == 15
    ]
    if not ranges:
        yield PLACE.format("DiscountBonusRewardConfig"), "no rule covers design mode"


def of_unlocks(content):
    for path in ("MultiplayerUnlockConfig", "MultiplayerUnlockByMilestonesData"):
        steps = content.load(path)["MultiplayerMilestones"]
        levels = [s["MilestoneLevel"] for s in steps]
        opened = [s.get("LevelsUnlocked", len(content.levels("versus"))) for s in steps]
        if (
            not steps
            or levels != sorted(set(levels))
            or opened != sorted(set(opened))
            or levels[-1] > len(content.levels("single player"))
            or opened[-1] != len(content.levels("versus"))
        ):
            yield PLACE.format(path), "the milestones have to rise, and the last has to open all versus levels"


def of_scoring(content):
    multipliers = {"SE": [1]}
    for path, mode in (("scoreMultiplierDataUrl", "SP"), ("multiplayer_score_multiplier", "MP")):
        multipliers[mode] = content.load(f"ScoreMultiplier/{path}")["score_multiplier_per_level"]
    for mode, factors in multipliers.items():
        data = content.load(f"Configs/Scoring{mode}")["scoreData"]
        if data["levelNumberRange"]["min"] != 1 or data["topScoreTarget"]["max"] * min(factors) < 10:
            yield PLACE.format(f"Configs/Scoring{mode}"), "levels count from 1, and ten stars have to be possible"


def of_sounds(content):
    groups = content.load("GameSounds")["sounds"]
    if len({group["soundType"] for group in groups}) != 11:
        yield PLACE.format("GameSounds"), "there have to be eleven groups of sounds"
    for clip in [clip for group in groups for clip in group["soundClips"] or ["none"]]:
        if not (content.out / "resources" / f"{clip}.ogg").exists():
            yield PLACE.format("GameSounds"), f"there is no sound {clip}"
