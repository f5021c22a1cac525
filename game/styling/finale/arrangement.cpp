/*
 * Works out the finale for a party from a table of layouts, and names the texts for its curtain. A
 * layout is found either by a custom name or by the type that the models make together; then it
 * becomes entrances for one or two companions, each with a side and a time. The result is plain
 * data: nothing is moved here, and the caller plays the entrances and waits for as long as Seconds
 * says. A party that has no fitting layout gives an empty result and not an error that stops the
 * finale.
 */
#include "game/styling/finale/arrangement.h"

#include <algorithm>
#include <map>

#include "engine/core/log.h"
#include "game/analytics/shared_values.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/texts/variation.h"

using enum CharacterIntroAnimation;

namespace {

// Each comes in from the side on which she will stand.
CharacterIntroAnimation FromOwnSide(const CharacterTransform& to) {
  // The exact middle, x = 0, counts as left.
  return to.Postition.x > 0 ? SlideFromRight : SlideFromLeft;
}
CharacterIntroAnimation Opposite(CharacterIntroAnimation side) {
  return side == SlideFromLeft ? SlideFromRight : SlideFromLeft;
}

// A group of three waits as long as it moves.
CharacterTransform InThree(CharacterTransform to) {
  // The wait equals the movement, so a TransformTime of 1.5 brings the figure to rest after 3
  // seconds. A delay given in the layout is overwritten.
  to.TransformDelay = to.TransformTime;
  return to;
}

// The companion's place decides for both: if she stands at x = 1.2 she comes from the right and
// the player from the left, whatever the player's own x is.
Arrangement Pair(const BridalPartyLayout& layout) {
  const CharacterTransform& other = layout.CompanionTransforms[0];
  const CharacterIntroAnimation side = FromOwnSide(other);
  return {{layout.MainCharacterTransform, Opposite(side)}, {{other, side}}};
}

// Needs two companion transforms, which Arrange has checked. In a preset the second companion
// comes from the side opposite to the first, even if she will stand on the same side.
Arrangement Trio(const BridalPartyLayout& layout, bool isCustom) {
  const CharacterTransform main = InThree(layout.MainCharacterTransform);
  const CharacterTransform first = InThree(layout.CompanionTransforms[0]);
  CharacterTransform second = InThree(layout.CompanionTransforms[1]);
  const Entrance leader{first, FromOwnSide(first)};
  if (!isCustom) return {{main, FromOwnSide(main)}, {leader, {second, Opposite(leader.introAnimation)}}};
  // In a custom layout the player stands there from the start, and the second companion pops in by
  // the player's timing. If that is 2 seconds, she waits 2, takes 2 and is done after 4.
  second.TransformTime = second.TransformDelay = main.TransformTime;
  second.TransformEase = main.TransformEase;
  return {{main, None}, {leader, {second, PopIn}}};
}

// In special events the actual level number is held against both lists. Elsewhere each list has
// its own number: the early one the reported level less one, so that 273 matches 272, and the late
// one the id.
bool IsBridesmaidAndMotherLevel() {
  auto among = [](int level, std::initializer_list<int> levels) {
    return std::ranges::count(levels, level) > 0;
  };
  const std::initializer_list<int> early{272, 274, 275, 277, 281, 286},
      late{317, 321, 322, 323, 325, 326, 341};
  const LevelSource* events = LevelSource::Of(GameMode::SpecialEvents);
  if (CurrentLevel::mode != GameMode::SpecialEvents || !events)
    return among(QorvFireBaseEvents::CurrentLevel() - 1, early) || among(CurrentLevel::id, late);
  const int level = events->GetActualLevelNumber(CurrentLevel::id);
  return among(level, early) || among(level, late);
}

}  // namespace

// A figure without an entrance counts as 0 even if its transform has times. With a player at 1 + 2
// and a companion at 2 + 2 seconds the answer is 4.
float Arrangement::Seconds() const {
  auto end = [](const Entrance& entrance) {
    return entrance.introAnimation == None ? 0 : entrance.to.TransformDelay + entrance.to.TransformTime;
  };
  float last = end(player);
  for (const Entrance& companion : companions) last = std::max(last, end(companion));
  return last;
}

// The result points into the given layouts, so the caller must keep that vector alive and
// unchanged while using it.
const BridalPartyLayout* PresetFor(const std::vector<BridalPartyLayout>& layouts, const std::string& player,
                                   const std::vector<std::string>& companions) {
  if (companions.empty() || companions.size() > 2) return nullptr;
  const BridalPartyLayoutType type = companions.size() == 1
                                         ? GetBridalPartyLayoutType(player, companions[0])
                                         : GetBridalPartyLayoutType(player, companions[0], companions[1]);
  auto found = std::ranges::find(layouts, type, &BridalPartyLayout::LayoutPresetType);
  // Custom layouts share one type and differ only by name, so a match by type would be an
  // arbitrary one.
  return found == layouts.end() || type == BridalPartyLayoutType::Custom ? nullptr : &*found;
}

std::optional<Arrangement> Arrange(const std::vector<BridalPartyLayout>& layouts, const std::string& player,
                                   const std::vector<std::string>& companions,
                                   const std::string& customName) {
  // To have no party is normal and is not logged, unlike a layout that does not fit.
  if (companions.empty()) return std::nullopt;
  const bool isCustom = !customName.empty();
  auto named = std::ranges::find_if(layouts, [&](const BridalPartyLayout& layout) {
    return layout.LayoutPresetType == BridalPartyLayoutType::Custom && layout.CustomLayoutName == customName;
  });
  // A custom name that is not found does not fall back to the preset.
  const BridalPartyLayout* layout = !isCustom                ? PresetFor(layouts, player, companions)
                                    : named == layouts.end() ? nullptr
                                                             : &*named;
  // Pair and Trio read the transforms by index without a test, so too short a layout has to be
  // stopped here.
  if (!layout || companions.size() > 2 || layout->CompanionTransforms.size() < companions.size()) {
    engine::LogError("{}", isCustom ? "[PVW_BRIDALPARTY]: Incorrect CUSTOM bridal party layout."
                                    : "[PVW_BRIDALPARTY]: Incorrect bridal party layout preset.");
    return std::nullopt;
  }
  // For one companion a custom layout is played just like a preset.
  return companions.size() == 1 ? Pair(*layout) : Trio(*layout, isCustom);
}

std::string GetTransitionTextLayoutKey(BridalPartyLayoutType type) {
  // By type. Rare parties borrow the texts of others.
  static constexpr const char* keys[] = {"brdgrm",   "brdbms",      "brdbmsbms", "brdmob",    "bmsbrd",
                                         "bmsgms",   "bmsbms",      "mobbrd",    "mobbrdbrd", "brdxlgrm",
                                         "brdxlbms", "brdxlbmsbms", "brdxlmob",  "bmsbmsbms", "bmsxlbms",
                                         "brdbms",   "brdbms",      "bmsbrd",    "bmsmob",    "bmsmob"};
  // Goes before the table: in these levels the type of the party is ignored.
  if (IsBridesmaidAndMotherLevel()) return "bmsmob";
  // The table follows the order of the enumeration, so a value inserted there needs its entry here
  // at the same position. A value past the last entry gives "custom".
  const auto index = static_cast<std::size_t>(type);
  return index < std::size(keys) ? keys[index] : "custom";
}

// Lists every variation of every form and then takes one. A form of two lines with 3 variations
// and one of three lines with 1 give 4 candidates, the first being "brdgrm_02_01_a" and
// "brdgrm_02_01_b" for that party.
std::vector<std::string> PickTransitionTexts(const BridalPartyLayout& layout) {
  const std::string party = GetTransitionTextLayoutKey(layout.LayoutPresetType);
  std::vector<std::vector<std::string>> texts;
  for (const TransitionScreenTextLayout& form : layout.TransitionScreenTextLayouts)
    for (int variation = 1; variation <= form.TotalVariations; ++variation) {
      const int lines = form.TextLayoutType == BridalPartyTransitionTextLayoutType::TwoLine ? 2 : 3;
      std::vector<std::string>& keys = texts.emplace_back();
      for (int line = 0; line < lines; ++line)
        keys.push_back(fmt::format("{}_0{}_0{}_{}", party, lines, variation, "abc"[line]));
    }
  // Keeps NextVariation from being asked to choose among zero texts.
  if (texts.empty()) return {};
  // The count is that of all forms together, and the answer is used directly as an index, so it
  // must lie below that count.
  return texts[NextVariation(party, static_cast<int>(texts.size()))];
}

std::string GetCharacterName(const std::string& modelId) {
  static const std::map<std::string, std::string> names{
      {"bms", "bridesmaid"}, {"mob", "mother"}, {"grm", "groom"}, {"gms", "groomsman"}};
  // Only the part before the first underscore counts, so "mob_x" is "mother". Without an
  // underscore the whole id is looked up, and an unknown code becomes "bride".
  auto found = names.find(modelId.substr(0, modelId.find('_')));
  return found == names.end() ? "bride" : found->second;
}
