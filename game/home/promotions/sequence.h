#pragma once
// Which promotion comes after a level: a list of steps that is walked one a level, and a list of promotions for
// each kind of step. Where the player stands in them is kept in the settings.
#include <string>
#include <vector>

#include "engine/core/values.h"

namespace Qorv::Promotions {

enum class PromotionType { CrossPromo, Item, MiniGame };
DESCRIBE_ENUM(PromotionType, CrossPromo, Item, MiniGame)

struct PromotionData {
  using Type = PromotionType;
  std::string id;  // a campaign, or the name of a mini-game
  std::string image_url, app_link;
};
DESCRIBE(PromotionData, id, image_url, app_link)

struct PromotionDataHandler {
  std::vector<PromotionData> promodataCollection;
  int currentIndex = 0;  // of the items, whose place is not kept
};
DESCRIBE(PromotionDataHandler, promodataCollection)

struct PromotionSequenceCollection {
  std::vector<PromotionType> promotionSeq;
  PromotionDataHandler crossPromo, itemPromo, miniGamePromo;
  PromotionType currentPromotionType{};  // of the last promotion

  // The next promotion, or null. Other games and mini-games begin anew only with the steps: a step whose list
  // has run out is passed over, and so is a mini-game whose wait still runs.
  const PromotionData* GetPromotData();
};
DESCRIBE(PromotionSequenceCollection, promotionSeq, crossPromo, itemPromo, miniGamePromo)

// The sequence in use: the last one that a server has sent, else the resource "EndScreenPromotionSequenceSO".
struct EndScreenPromotionSeqHandler {
  static constexpr const char* FILE_NAME = "PromoSeqData.bin";
  static PromotionSequenceCollection& EndScreenPromotionCollection();
  // Replaces the sequence and keeps it for later runs. A text that is none throws, and changes nothing.
  static void PopulateFromFirebaseToEndScreenSO(const std::string& text);
};

}  // namespace Qorv::Promotions
