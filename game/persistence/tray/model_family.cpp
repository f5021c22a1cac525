/*
 * Finds the head family of a model by searching its code for the parts in a constant table, row by
 * row from the top. Some rows hold only for listed themes; with another theme the fallback of the
 * row or a later row decides. The search keeps no state, and a model that no row settles comes
 * back unchanged.
 */
#include "game/persistence/tray/model_family.h"

#include <algorithm>
#include <span>

namespace {

using Themes = std::span<const std::string_view>;

// Themes are compared exactly and stand here in lower case, so the caller must pass the theme in
// lower case too.
constexpr std::string_view kGroomThemes[] = {"shesaidyes", "thefirstdance"};
constexpr std::string_view kXlThemes[] = {"timelessweddings", "celebratinglove", "unitedinlove"};
constexpr std::string_view kThemesOfC[] = {
    "writteninthestars",    "summeroflove",      "lovelikemovies",    "lovestory",
    "thebachelorette",      "destinationtwo",    "halloweenweddings", "newagebrides",
    "vintagevows",          "amagicalchristmas", "tonewbeginnings",   "thecapricornbride",
    "winterromance",        "theariesbride",     "thegeminibride",    "thecancerianbride",
    "bridalbash",           "theleobride",       "destinationthree",  "aroyalwedding",
    "thevirgobride",        "fallinlove",        "dreamyweddings",    "bachelorettebash",
    "vampireslovestory",    "cinematicromance",  "thescorpiobride",   "thanksgivingvows",
    "christmassweethearts", "aromanticnewyear",  "carnivaloflove",    "aroyalteaparty"};
constexpr std::string_view kThemesOfB[] = {
    "tonewbeginnings",   "theleobride",       "christmasidos",    "celebrityweddings", "thecapricornbride",
    "timelessweddings",  "dreamyweddings",    "lovelikemovies",   "vampireslovestory", "summeroflove",
    "halloweenweddings", "destinationtwo",    "thanksgivingvows", "theariesbride",     "newyearseverafter",
    "vintagevows",       "aroyalwedding",     "engagement",       "wondersofnature",   "evergreenbrides",
    "lovestory",         "amagicalchristmas", "thepisceanbride",  "greekweddings"};
constexpr std::string_view kThemesOfE[] = {"lovelikemovies",       "celebratinglove",  "thelibrabride",
                                           "cherryblossomromance", "thetauruswedding", "teacupsandties"};
constexpr std::string_view kMaidXlThemes[] = {"makeuptrends", "springromance"};
constexpr std::string_view kMaidThemesOfB[] = {"makeuptrends", "springromance", "timelessweddings",
                                               "unitedinlove"};

// Models whose code contains a part belong to a family: for all themes, or for some. With other themes they
// belong to the last family of the row or, where that is empty, to what a later row says.
struct Family {
  std::string_view part, family;
  Themes themes = {};
  std::string_view otherwise = {};
};
// The first row that settles a model wins, so a special part must stand above a general one: with
// "brd_" at the top, "brd_wh" would end as "brd_a".
constexpr Family kFamilies[] = {
    {"brdm_b", "brdm_b"},
    {"brdm_c", "brdm_c"},
    {"brdm_a", "brdm_a_groom", kGroomThemes, "brdm_a"},
    {"brdxl", "brdxl_a", kXlThemes},
    {"brd_wh", "brd_wh"},
    {"brd_f", "brd_f"},
    {"brd_g", "brd_g"},
    {"brd_h", "brd_h"},
    {"brd_d", "brd_d"},
    {"brd_j", "brd_j"},
    {"brd_k", "brd_k"},
    {"brd_l", "brd_l"},
    {"brd_o", "brd_o"},
    {"brdtur_a", "brdtur_a"},
    {"brd_c", "brd_c", kThemesOfC},
    {"brd_b", "brd_b", kThemesOfB, "brd_a"},
    {"brd_e", "brd_e", kThemesOfE, "brd_a"},
    {"brd_", "brd_a"},
    {"mob_", "mob_a"},
    {"bmsxl", "bmsxl_a", kMaidXlThemes},
    {"bms_e", "bms_e"},
    {"bms_d", "bms_d"},
    {"bms_c", "bms_c"},
    {"bms_b", "bms_b", kMaidThemesOfB},
    {"bms_a", "bms_a_groom", kGroomThemes},
    {"bms_", "bms_a"},
};

}  // namespace

// With the theme "engagement", "brd_c" passes its own row and becomes "brd_a" at the row "brd_".
// "brdxl_a" finds no later row that matches and keeps its code.
std::string_view ModelFamily(std::string_view model, std::string_view theme) {
  for (const Family& row : kFamilies) {
    // The part may stand anywhere in the code, not only at its start.
    if (model.find(row.part) == model.npos) continue;
    if (row.themes.empty() || std::ranges::find(row.themes, theme) != row.themes.end()) return row.family;
    if (!row.otherwise.empty()) return row.otherwise;
  }
  // This is a view of the caller's text and lives no longer than that, while the family names are
  // constants.
  return model;
}
