#pragma once
// The game's vocabulary: the enumerations that tables, saved records, remote configuration and analytics
// share. Their numbers stand in stored data, so members keep their places for good; new ones go to the end.
#include <cstdint>

#include "engine/core/describe.h"

// The play mode of the level that is running.
enum class GameMode { NONE = -1, SinglePlayer, Multiplayer, SpecialEvents, SpecialChallenge, MakeYourDress };
DESCRIBE_ENUM(GameMode, NONE, SinglePlayer, Multiplayer, SpecialEvents, SpecialChallenge, MakeYourDress)

// A set of dress-up canvases, one bit each.
// The order is not that of the categories, and Beach's canvas is Swim.
enum class ItemCanvas : std::uint64_t {
  None = 0,
  Accessory = 1ull << 0,
  Bag = 1ull << 1,
  Bottom = 1ull << 2,
  Dress = 1ull << 3,
  Hair = 1ull << 4,
  Jewellery = 1ull << 5,
  Prop = 1ull << 6,
  Shoes = 1ull << 7,
  Swim = 1ull << 8,
  Top = 1ull << 9,
  Eyes = 1ull << 10,
  Lips = 1ull << 11,
  BG = 1ull << 12,
  Skintone = 1ull << 13,
  Face = 1ull << 14,
  Wheelchair = 1ull << 15,
  Crown = 1ull << 16,
  Companion = 1ull << 17,
  InnerwearTop = 1ull << 18,
  InnerwearBottom = 1ull << 19,
  Furniture = 1ull << 20,
  Undergarment = 1ull << 21,
  Pet = 1ull << 22,
  BodyArt = 1ull << 23,
  Effects = 1ull << 24,
  Music = 1ull << 25,
  Groom = 1ull << 26,
  Outerwear = 1ull << 27,
  Vehicle = 1ull << 28,
  Food = 1ull << 29,
  Jumpsuit = 1ull << 30,
  Trail = 1ull << 31,
  Eyeliner = 1ull << 32,
  Eyelashes = 1ull << 33,
  EyeColor = 1ull << 34,
  Contour = 1ull << 35,
  Blush = 1ull << 36,
  Highlighter = 1ull << 37,
  Freckles = 1ull << 38,
  Filters = 1ull << 39,
  Handbag = 1ull << 40,
  MYDDress = 1ull << 41,
  MYDSleeve = 1ull << 42,
  MYDTrail = 1ull << 43,
  MYDCutout = 1ull << 44,
  MYDDraping = 1ull << 45,
  MYDCollar = 1ull << 46,
  MYDSticker = 1ull << 47,
  MYDBelt = 1ull << 48,
  MYDPattern = 1ull << 49,
  Rudedizaface = 1ull << 50,
  Ring = 1ull << 51,
};
DESCRIBE_ENUM(ItemCanvas, None, Accessory, Bag, Bottom, Dress, Hair, Jewellery, Prop, Shoes, Swim, Top, Eyes,
              Lips, BG, Skintone, Face, Wheelchair, Crown, Companion, InnerwearTop, InnerwearBottom,
              Furniture, Undergarment, Pet, BodyArt, Effects, Music, Groom, Outerwear, Vehicle, Food,
              Jumpsuit, Trail, Eyeliner, Eyelashes, EyeColor, Contour, Blush, Highlighter, Freckles, Filters,
              Handbag, MYDDress, MYDSleeve, MYDTrail, MYDCutout, MYDDraping, MYDCollar, MYDSticker, MYDBelt,
              MYDPattern, Rudedizaface, Ring)

constexpr ItemCanvas operator|(ItemCanvas a, ItemCanvas b) {
  return static_cast<ItemCanvas>(static_cast<std::uint64_t>(a) | static_cast<std::uint64_t>(b));
}
constexpr ItemCanvas operator&(ItemCanvas a, ItemCanvas b) {
  return static_cast<ItemCanvas>(static_cast<std::uint64_t>(a) & static_cast<std::uint64_t>(b));
}
constexpr ItemCanvas operator~(ItemCanvas a) {
  return static_cast<ItemCanvas>(~static_cast<std::uint64_t>(a));
}
constexpr ItemCanvas& operator|=(ItemCanvas& a, ItemCanvas b) { return a = a | b; }
constexpr ItemCanvas& operator&=(ItemCanvas& a, ItemCanvas b) { return a = a & b; }
// True when the sets share a canvas.
constexpr bool HasAny(ItemCanvas set, ItemCanvas canvases) { return (set & canvases) != ItemCanvas::None; }

namespace MyGame {

// What an item is, and the layer of the model that it dresses. An item's id is "<category text>_<number>".
DEFINE_ENUM(Category, Dress, Top, Bottom, Shoes, Bag, Hair, Accessory, Beach, Jewellery, Prop, Eyes, Lips, BG,
            Skintone, Face, Wheelchair, Crown, Companion, InnerwearTop, InnerwearBottom, Furniture,
            Undergarment, Pet, BodyArt, Effects, Music, Groom, None, Outerwear, Vehicle, Food, Jumpsuit,
            Trail, Eyeliner, Eyelashes, EyeColor, Contour, Blush, Highlighter, Freckles, Filters, Handbag,
            AI2DStylist, MYDDress, MYDSleeve, MYDTrail, MYDCutout, MYDDraping, MYDCollar, MYDSticker, MYDBelt,
            MYDPattern, Rudedizaface, Ring)

// The themes of levels; Modern is the fallback everywhere.
DEFINE_ENUM(SubCategory, Fantasy, Bohemian, Vintage, Modern, Prewedding, Sporty, Destination, Bridaltrends,
            Springromance, Makeuptrends, Wondersofnature, Botw, Loveislove, Unitedinlove, Summeroflove, Shop,
            SpecialEvents, Timelessweddings, Lovelikemovies, Lovestory, Thebachelorette, Fallinlove, Bridal,
            Destinationtwo, Bridalfallmakeup, Halloweenweddings, Newagebrides, Engagement, Thanksgivingtoast,
            Vintagevows, Celebrityweddings, Amagicalchristmas, Tonewbeginnings, Winterromance,
            Thecapricornbride, Celebratinglove, Boldandbeautiful, Womensdayspecial, Thepisceanbride,
            Theariesbride, Thegeminibride, Thecancerianbride, Bridalbash, Theleobride, Destinationthree,
            Aroyalwedding, Thevirgobride, Savethedate, Lovelikemoviestwo, Fallbridalbeauty, Thelibrabride,
            Dreamyweddings, Bachelorettebash, Petaldreams, Vampireslovestory, Enchantedhalloween,
            Greekweddings, Cinematicromance, Thescorpiobride, Bridesthanksgiving, Thanksgivingvows,
            Thesagittariusbride, Christmassweethearts, Christmasidos, Newyearseverafter, Aromanticnewyear,
            Theaquariuswedding, Chasingforever, Carnivaloflove, Cherryblossomromance, Thetauruswedding,
            Springtimefantasy, Lightsloveaction, Evergreenbrides, Retroinlove, Aroyalteaparty, Hennaandhearts,
            Lastkissofsummer, Masquerademagic, Cosmiclove, Fairydreams, Afallcarnival, Thediscobride,
            Sistersoiree, Weddingplanner, Foreverinfall, Loveinfullbloom, Regalinlove, Thegoldenbash,
            Promiseofforever, Decodreams, Writteninthestars, Abridalchristmas, Winterweddingglam,
            Asafaribachelorette, Thebridalsalon, Makeup, Wedindreamland, Theglamplanner, Thevowrenewal,
            Vowsbythenile, Afrostedfairytale, Makeyourdress, Royaltransformation, Bosstobridesmaid,
            Bridezilla, Shesaidyes, Thefirstdance, Princessweddings, Teacupsandties, Serenadeandsoulmates,
            Foeverintheparade)

// The codes of the models: brd for brides, bms bridesmaids, mob mothers of the bride, grm grooms.
DEFINE_ENUM(CharacterPose, brd_a, brd_b, brd_c, bms_a, bms_b, fg_a, fg_b, mob_a, brdxl_a, grm_a, grm_b, grm_c,
            gms_a, gms_b, bms_c, brdm_a, bmsxl_a, brdtur_a, brdbra_a, brdmex_a, brdind_a, brd_d, gay_a,
            mobt_a, brd_e, brdp_a, brd_f, brd_g, bms_d, brd_h, bms_e, brd_i, brd_wh, brd_j, brdm_b, brdm_c,
            brd_k, brd_l, brd_m, brd_n, brd_o, grm_d, brdind_b, brd_k_groom, brdbra_a_groom, brdm_a_groom,
            bms_a_groom)

enum class CurrencyType { None = -1, Coin, Diamond };
DESCRIBE_ENUM(CurrencyType, None, Coin, Diamond)

// The kind of a level; RudeDiza is played against the clock.
DEFINE_ENUM(LevelType, None, Upcycle, Makeup, VuvudorEdades, RudeDiza)

DEFINE_ENUM(Character, Bride, Bridesmaid, MotherOfBride, PlusSizeBride, PlusSizeBridesmaid)

// What the client says after a level.
DEFINE_ENUM(EpilogueContext, Appreciation, Encouragement, Motivation, Thankful)

// The columns of the text tables.
DEFINE_ENUM(Languages, English, French, Italian, Spanish, Portuguese, German, Indonesian, Russian, Turkish,
            Japanese, Mandarin, TraditionalChinese, Dutch, Finnish, Swedish, Vietnamese, Arabic, Thai,
            Norwegian, Korean, Ukrainian, Kazakh, MalayBahasa, Filipino, Romanian, Polish)

// The steps of the first-time flow. There are two variants of the flow; the second starts with FTUE2Start.
enum class FTUEStates {
  None = -1,
  Start,
  ATTPopup,
  WelcomeScreen,
  LevelInfoScreen,
  InfoScreen,
  GameplayScreen,
  ResultScreen,
  FTUE2Start,
  FTUE2ATTPopup,
  FTUE2WelcomeScreen,
  FTUE2Level,
  FTUESessionSecond,
  FTUESessionSecondDone,
  FTUEFinished,
  FTUE2MPLevel,
  FTUEMPFinished
};
DESCRIBE_ENUM(FTUEStates, None, Start, ATTPopup, WelcomeScreen, LevelInfoScreen, InfoScreen, GameplayScreen,
              ResultScreen, FTUE2Start, FTUE2ATTPopup, FTUE2WelcomeScreen, FTUE2Level, FTUESessionSecond,
              FTUESessionSecondDone, FTUEFinished, FTUE2MPLevel, FTUEMPFinished)

// What a saved look was made for.
DEFINE_ENUM(EventCategory, StyleDiary, OnlineContest, BotLook, SpecialEvents, SpecialChallenge, MakeOverLook,
            Makeyourdress)

// How versus levels are unlocked: by milestones in the single-player levels, or all from one level count on.
DEFINE_ENUM(MultiplayerUnlockMode, Milestones, Threshold)

DEFINE_ENUM(CurrentMiniGame, None, spin_wheel, scratch_card, special_gift, redeem_insta, reward_streak,
            spot_the_difference, word_connect, play_and_earn)

// The close-up cameras of the styling screen.
enum class CameraTypes { None = -1, Camera_0, Camera_1, Camera_2, Camera_3, Camera_4 };
DESCRIBE_ENUM(CameraTypes, None, Camera_0, Camera_1, Camera_2, Camera_3, Camera_4)

// Groups of the design mode's categories in the authoring data.
DEFINE_ENUM(CategoryType, Dressup, Silhouette, SurfaceDetails, ColorTexture, Accessorys)

}  // namespace MyGame

// Names of newly added themes with a background and an analytics name of their own.
DEFINE_ENUM(ThemeNames, SnowyBeginnings, Halloween, Nautical, HappyNewYear2023, Fall, FlowerPower,
            MerryChristmas, WinterWonderland, WinOverCancer, BlackHistoryMonth, WeddingBells, RioCarnival)

// The variants of special events; None is a regular one.
enum class SE_EVENT_TYPE { None = -1, VuvudorEdade, ViveRaviv, ZozivudUruzid };
DESCRIBE_ENUM(SE_EVENT_TYPE, None, VuvudorEdade, ViveRaviv, ZozivudUruzid)
