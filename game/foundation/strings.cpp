/*
 * Defines the one table in Strings that is not written in its header.
 */
#include "game/foundation/strings.h"

// The header declares the size 100 as well, so the two must change together. A 101st name does not
// compile, but with fewer than 100 the remaining entries are silently null, and code that picks an
// index from 0 to 99 could then get a null pointer. The entries point to string literals, which
// live as long as the program, and the table is filled at compile time, so other static objects
// may read it while they are being initialized.
const std::array<const char*, 100> Strings::BOOT_USER_NAMES{
    "VelvetRose21", "LaceQueen",     "SatinStar7",   "PearlyMia",    "TulleTornado", "IvoryIvy88",
    "SilkySam",     "GlamNova3",     "RosyPosy12",   "BlushBunny",   "ChicCleo",     "SparkleJo5",
    "MochaMuse",    "TiaraTess9",    "OrchidOwl",    "VogueVixen4",  "PetalPip",     "LunaLace77",
    "RubyRuffle",   "DaisyDraws",    "CocoCouture",  "GildedGwen2",  "BerryBelle",   "MistyMuse31",
    "HoneyHem",     "PixiePleat8",   "SugarStitch",  "OpalOtter",    "WillowWink6",  "ZestyZoe",
    "PeonyPower",   "MintMacaron",   "FrillSeeker9", "AmberAura",    "CherryChic14", "NiftyNell",
    "BowBandit",    "SunnySequin3",  "MarbleMae",    "JadeJewel55",  "DollyDazzle",  "FernFable",
    "VelvetVee2",   "PlumParade",    "StarryStella", "TwirlGirl10",  "ButtonBee",    "CloudNina7",
    "LilacLou",     "ScarletSway",   "RibbonRae6",   "CandyCorset",  "MapleMuse",    "IrisInk42",
    "FancyFawn",    "GoldieGlow",    "SwishyTrish",  "MellowMaya1",  "PoppyPrint",   "TrendyTilda",
    "CreamCameo",   "NovaNeedle8",   "BellaBodice",  "WildWisteria", "SassySash5",   "HazelHalo",
    "DreamyDot",    "RoyalRiya99",   "CoralCrush",   "MagnoliaMo",   "TaffyTaffeta", "StitchWitch13",
    "SilverSia",    "BonnieBow",     "JazzyJune4",   "LemonLace",    "PrimPrimrose", "KikiKnots",
    "CrystalKay6",  "GossamerGia",   "AzureAnn",     "VioletVeil17", "TopazTina",    "CottonCutie",
    "SweetSasha3",  "BirdieBrooch",  "EmberElle",    "GingerGown2",  "HappyHanna",   "MoonlitMina",
    "ModishMolly",  "PinkPenguin80", "RosetteRuth",  "SkyeStyles",   "TwinkleTara9", "UrbanUna",
    "VividVera11",  "WinkyWren",     "YarnYara5",    "ZoeyZigzag"};
