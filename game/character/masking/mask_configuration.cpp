/*
 * Turns the kinds of what is worn into at most one mask key, and a key into its settings and its
 * shape.
 */
#include "game/character/masking/mask_configuration.h"

#include <algorithm>

#include "engine/render/texture.h"
#include "engine/resources/resources.h"

using namespace engine;

Sprite* MaskSettings::GetSprite() const { return Resources::Get<Sprite>(MaskSprite); }

const MaskSettings* MaskConfiguration::GetMaskSettings(MaskConfigKey key) const {
  // The leading colons are needed: inside MaskConfiguration the plain name means the list, not the
  // type.
  auto found = std::ranges::find(MaskSettings, key, &::MaskSettings::MaskKey);
  return found == MaskSettings.end() ? nullptr : &*found;
}

std::optional<MaskConfigKey> ChooseMask(const WornTypes& worn) {
  using enum MaskConfigKey;
  if (worn.accessory == "bandana") return Bandana;
  if (worn.accessory == "coverup") return CoverUp;
  if (worn.accessory == "sash") return Sash;

  const bool fullSleeved = worn.dress == "gownfullsleeve" || worn.dress == "frockfullsleeve";
  const bool halfSleeved = worn.dress == "gownhalfsleeve" || worn.dress == "frockhalfsleeve";
  // A dress rules this out, and so does a bottom other than "midi", such as the plain "bottom".
  const bool separates = worn.dress == "none" && (worn.bottom == "midi" || worn.bottom == "none");
  // With no dress, "topfullsleeve" over "midi" gives BeltOnFullSleeveFrock; under a
  // "gownhalfsleeve" the top no longer counts.
  if (worn.accessory == "belt") {
    if (fullSleeved || (separates && worn.top == "topfullsleeve")) return BeltOnFullSleeveFrock;
    if (halfSleeved || (separates && worn.top == "tophalfsleeve")) return BeltOnHalfSleeveFrock;
  }
  const bool isJacket = worn.accessory == "jacket" || worn.accessory == "croppedjacket";
  // The top is not asked for here.
  if (isJacket && (fullSleeved || halfSleeved || separates)) return Jacket;
  return std::nullopt;
}
