/*
 * Checks the data of a level against fixed lists of names and against the rules for scores, and
 * reports what does not fit in the log without stopping. VerifyEventData runs the theme and canvas
 * checks; the model and score checks have to be called on their own. VerifyModelName is the one
 * check that also changes the level, as it completes a shortened model code. Canvases and scores
 * are two lists that belong together by position.
 */
#include "game/gamedata/levels/event_data.h"

#include <fmt/format.h>

#include <algorithm>
#include <nlohmann/json.hpp>

#include "engine/core/log.h"
#include "engine/core/text.h"
#include "game/foundation/library/lists.h"

using engine::LogError;

namespace {

// The names that levels may use. A part of a model's code stands for the first code that holds it.
constexpr std::string_view kCanvases[] = {
    "accessory",   "bag",        "bg",        "bottom",     "dress",     "eyes",         "hair",
    "jewellery",   "lips",       "prop",      "shoes",      "skintone",  "top",          "face",
    "swim",        "wheelchair", "crown",     "companion",  "furniture", "undergarment", "pet",
    "bodyart",     "effects",    "music",     "groom",      "outerwear", "vehicle",      "food",
    "jumpsuit",    "trail",      "eyeliner",  "eyelashes",  "eyecolor",  "contour",      "blush",
    "highlighter", "freckles",   "filters",   "handbag",    "myddress",  "mydsleeve",    "mydtrail",
    "mydcutout",   "myddraping", "mydcollar", "mydsticker", "mydbelt",   "mydpattern",   "rudedizaface",
    "ring"};

// Names are compared as written, capitals included: "Vintagevows" passes, while "VintageVows" is
// reported. A new theme has to be added here, or each check of a level that uses it logs an error.
// The order does not matter, since the list is only asked whether it holds a name.
constexpr std::string_view kThemes[] = {"Bohemian",
                                        "Fantasy",
                                        "Modern",
                                        "Prewedding",
                                        "Vintage",
                                        "Destination",
                                        "Bridaltrends",
                                        "Springromance",
                                        "Makeuptrends",
                                        "Wondersofnature",
                                        "Botw",
                                        "Loveislove",
                                        "Unitedinlove",
                                        "Summeroflove",
                                        "Timelessweddings",
                                        "Lovelikemovies",
                                        "Lovestory",
                                        "Thebachelorette",
                                        "Fallinlove",
                                        "Bridal",
                                        "Destinationtwo",
                                        "Bridalfallmakeup",
                                        "Halloweenweddings",
                                        "Newagebrides",
                                        "Engagement",
                                        "Thanksgivingtoast",
                                        "Vintagevows",
                                        "Celebrityweddings",
                                        "Amagicalchristmas",
                                        "Tonewbeginnings",
                                        "Winterromance",
                                        "Thecapricornbride",
                                        "Celebratinglove",
                                        "Boldandbeautiful",
                                        "Womensdayspecial",
                                        "Thepisceanbride",
                                        "Theariesbride",
                                        "Thegeminibride",
                                        "Thecancerianbride",
                                        "Bridalbash",
                                        "Theleobride",
                                        "Destinationthree",
                                        "Aroyalwedding",
                                        "Thevirgobride",
                                        "Savethedate",
                                        "Lovelikemoviestwo",
                                        "Fallbridalbeauty",
                                        "Thelibrabride",
                                        "Dreamyweddings",
                                        "Bachelorettebash",
                                        "Petaldreams",
                                        "Vampireslovestory",
                                        "Enchantedhalloween",
                                        "Greekweddings",
                                        "Cinematicromance",
                                        "Thescorpiobride",
                                        "Bridesthanksgiving",
                                        "Thanksgivingvows",
                                        "Thesagittariusbride",
                                        "Christmassweethearts",
                                        "Christmasidos",
                                        "Newyearseverafter",
                                        "Aromanticnewyear",
                                        "Theaquariuswedding",
                                        "Chasingforever",
                                        "Carnivaloflove",
                                        "Cherryblossomromance",
                                        "Thetauruswedding",
                                        "Springtimefantasy",
                                        "Lightsloveaction",
                                        "Evergreenbrides",
                                        "Retroinlove",
                                        "Aroyalteaparty",
                                        "Hennaandhearts",
                                        "Lastkissofsummer",
                                        "Masquerademagic",
                                        "Cosmiclove",
                                        "Fairydreams",
                                        "Afallcarnival",
                                        "Thediscobride",
                                        "Sistersoiree",
                                        "Weddingplanner",
                                        "Foreverinfall",
                                        "Loveinfullbloom",
                                        "Regalinlove",
                                        "Thegoldenbash",
                                        "Promiseofforever",
                                        "Decodreams",
                                        "Writteninthestars",
                                        "Abridalchristmas",
                                        "Winterweddingglam",
                                        "Asafaribachelorette",
                                        "Thebridalsalon",
                                        "Wedindreamland",
                                        "Theglamplanner",
                                        "Thevowrenewal",
                                        "Vineyardvows",
                                        "Vowsbythenile",
                                        "Afrostedfairytale",
                                        "Makeyourdress",
                                        "Royaltransformation",
                                        "Bosstobridesmaid",
                                        "Bridezilla",
                                        "Shesaidyes",
                                        "Thefirstdance",
                                        "Princessweddings",
                                        "Teacupsandties",
                                        "Serenadeandsoulmates",
                                        "Foeverintheparade"};

// The order matters, because VerifyModelName takes the first code that contains the level's text.
// "brd" becomes "brd_a" because that stands first. Each plain code also has to stay ahead of its
// longer form: with "brd_k_groom" before "brd_k", a level that asks for "brd_k" would be changed
// to the groom's code.
constexpr std::string_view kModels[] = {
    "brd_a",    "brd_b",       "brd_c",          "bms_a",        "bms_b",      "fg_a",   "fg_b",   "mob_a",
    "grm_a",    "grm_b",       "grm_c",          "gms_a",        "gms_b",      "bms_c",  "brdm_a", "brd_d",
    "brdbra_a", "brdmex_a",    "brdtur_a",       "brdind_a",     "brdind_b",   "mobt_a", "gay_a",  "brd_e",
    "brdp_a",   "brd_f",       "brd_g",          "bms_d",        "brd_h",      "bms_e",  "brd_i",  "brd_wh",
    "brd_j",    "brdm_b",      "brdm_c",         "brd_k",        "brd_l",      "brd_m",  "brd_n",  "brd_o",
    "grm_d",    "brd_k_groom", "brdbra_a_groom", "brdm_a_groom", "bms_a_groom"};

// Canvases that take part in a level but must not earn points; VerifyScore demands a 0 for them.
bool IsWeightless(std::string_view canvas) { return canvas == "hair" || canvas == "skintone"; }

}  // namespace

// Both of these write the bare field as JSON, without an object or a key for the struct around it.
std::string Companion::ToString() const { return engine::ToJson(variations); }
std::string EventData::BestScore::ToString() const { return engine::ToJson(best); }

// Only type 1 has looks; for any other type the result is empty, not an error. The looks are
// copied in their stored order, so a caller can change the result without touching the level.
std::vector<std::vector<std::string>> EventData::GetBestScore(int type) const {
  std::vector<std::vector<std::string>> looks;
  if (type == 1)
    for (const BestScore& look : bestScoreType) looks.push_back(look.best);
  return looks;
}

// --- Checks ---

void EventData::VerifyEventData() const {
  // Both checks only write to the log, so the canvases are checked even when the theme was wrong.
  // This method is const and so cannot include VerifyModelName, which may write to the model.
  VerifyThemeName();
  VerifyCanvasName();
}

void EventData::VerifyThemeName() const {
  // The log shows id + 1, here and in the other checks: the level with id 4 appears as Level:5.
  // Take one off to find it in the data.
  if (!Contains(kThemes, type))
    LogError("For Level:{} Name:{} Check Theme: {} is not correct name", id + 1, name, type);
}

// Turns a shortened code into a full one: "brdm" becomes "brdm_a" and "gms" becomes "gms_a". A
// full code finds itself, so a second run changes nothing. An empty model is contained in every
// code and therefore becomes the first, "brd_a", without an error.
void EventData::VerifyModelName() {
  // Searches for the level's text inside the known code, not the other way round. A part from the
  // middle or the end matches too, but text longer than the code, such as "brd_a_x", does not.
  // Capitals count.
  auto code =
      std::ranges::find_if(kModels, [&](std::string_view known) { return known.find(model) != known.npos; });
  // A text that no code contains stays in the model as it was, and only the log tells of it.
  if (code != std::end(kModels)) model = *code;
  else LogError("For Level:{} Name:{} Check Model: {} is not correct name", id + 1, name, model);
}

void EventData::VerifyCanvasName() const {
  // Each unknown word gets an error of its own, so one run shows them all. Words must be whole:
  // unlike a model code, "acc" is not completed to "accessory" but reported. A level without
  // canvases passes.
  for (const std::string& word : canvas)
    if (!Contains(kCanvases, word))
      LogError("For Level:{} Name:{} check Canvas {} name.", id + 1, name, word);
}

// Checks two rules separately: weightless canvases score 0, and all scores add up to exactly 100.
// For dress, hair and shoes, 60, 0, 40 passes; 60, 10, 30 also makes 100 but is still reported for
// the hair.
void EventData::VerifyScore() const {
  int sum = 0;
  // Runs over the scores, not the canvases, so a score without a canvas still counts toward the
  // sum. A canvas without a score is not looked at.
  for (std::size_t i = 0; i < scores.size(); ++i) {
    sum += scores[i];
    // The test of the size has to come first: it keeps canvas[i] from reading past the end when
    // there are more scores than canvases.
    if (i < canvas.size() && IsWeightless(canvas[i]) && scores[i] != 0)
      LogError("For Level:{} Name:{} Canvas {} is to be 0.", id + 1, name, canvas[i]);
  }
  // Stands after the loop because it needs the full sum, which includes any points wrongly given
  // to weightless canvases. A level without scores adds up to 0 and is reported as well.
  if (sum != 100) LogError("For Level:{} Name:{} total score is not 100, its {}", id + 1, name, sum);
}
