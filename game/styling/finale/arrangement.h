#pragma once
// Who stands where in the finale, how they come in, and what is written on the curtain before it.
#include <optional>
#include <string>
#include <vector>

#include "game/foundation/styling/companions.h"

enum class CharacterIntroAnimation { SlideFromLeft, SlideFromRight, PopIn, None };

struct Entrance {
  CharacterTransform to;
  CharacterIntroAnimation introAnimation = CharacterIntroAnimation::None;
};

struct Arrangement {
  Entrance player;
  std::vector<Entrance> companions;
  // When all of them have come to rest.
  float Seconds() const;
};

// By the codes of the models. None when no layout has room for this party.
std::optional<Arrangement> Arrange(const std::vector<BridalPartyLayout>& layouts, const std::string& player,
                                   const std::vector<std::string>& companions, const std::string& customName);

// The layout that a party has by who they are; null for none.
const BridalPartyLayout* PresetFor(const std::vector<BridalPartyLayout>& layouts, const std::string& player,
                                   const std::vector<std::string>& companions);

// The start of the keys of a party's texts, in the running level.
std::string GetTransitionTextLayoutKey(BridalPartyLayoutType type);
// The next of the layout's texts, as the keys of its lines: "brdgrm_02_03_a", "brdgrm_02_03_b".
std::vector<std::string> PickTransitionTexts(const BridalPartyLayout& layout);

// How the reports call a model: "bride", "groom" ...
std::string GetCharacterName(const std::string& modelId);
