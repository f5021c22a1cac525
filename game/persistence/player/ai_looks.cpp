/*
 * Gives the player the items of AI looks that a product unlocks. UnlockItemsForAILook is the way
 * in: with a look on the model, its items are granted by category and then those in the present
 * level's entry; without one, the level entry is searched for by product or name. Both ways end in
 * UnlockItemPerCanvas, whereas the two setters just note names of looks and sets.
 */
#include "engine/core/log.h"
#include "game/foundation/library/lists.h"
#include "game/persistence/owners.h"
#include "game/persistence/player/qorv_player_state.h"

using MyGame::Category;
using Qorv::AIStylist::AILevelInfos;
using Qorv::AIStylist::AIVideoInfos;
using Qorv::AIStylist::LookOnModel;

namespace {

// Looks for the letters anywhere in the id, in lower case: "ai_set_3" is a set, "ai_look_3" is
// not.
bool IsSet(const std::string& product) { return product.find("set") != product.npos; }

// The name alone is enough. An empty product is left out of the comparison, since it would fit
// each look that has no product id.
bool IsLook(const AILevelInfos& look, const std::string& name, const std::string& product) {
  return look.name == name || (!product.empty() && look.productId == product);
}

void GrantItems(const AILevelInfos& look, const std::string& product) {
  std::vector<std::string> items;
  for (const std::string& item : look.items) {
    if (item.empty() || item.find("skintone") != item.npos) continue;
    engine::LogInfo("[AIStylistPlayerState] Saved unlock item {} for look {}, productId={}", item, look.name,
                    product);
    items.push_back(item);
  }
  // Without a category only the list of the player's items grows.
  QorvPlayerState::UnlockItemPerCanvas(Category::None, items, product);
}

// All looks of a level's entry, or the first one that is meant.
void GrantLooks(const AIVideoInfos& level, bool isWhole, const std::string& name,
                const std::string& product) {
  for (const AILevelInfos& look : level.aiLevelInfos) {
    if (!isWhole && !IsLook(look, name, product)) continue;
    GrantItems(look, product);
    if (!isWhole) return;
  }
}

// A look on the model knows the categories of its items, so that their rows are unlocked too.
void GrantFromModel(const LookOnModel& model, const std::string& product) {
  const auto& items = IsSet(product) ? model.ai2dLookItems : model.ai2dLookItemsPerLook;
  for (Category category : model.categories) {
    if (category == Category::Skintone) continue;
    std::vector<std::string> granted;
    for (const auto& item : items)
      if (item.category == category) granted.push_back(item.fileName);
    QorvPlayerState::UnlockItemPerCanvas(category, granted, product);
  }
}

}  // namespace

void QorvPlayerState::SetAiLookUnlocked(const std::string& look) { AddOnce(aiLooksUnlocked, look); }
void QorvPlayerState::SetAiLookSetUnlocked(const std::string& set) { AddOnce(aiLooksSetUnlocked, set); }

void QorvPlayerState::UnlockItemsForAILook(const std::string& ailook, const std::string& sku) {
  // The answer comes by value and is kept here, because the iterators below point into it.
  const std::vector<AIVideoInfos> levels = persistence::Ask().aiLooks();
  if (const LookOnModel* model = persistence::Ask().aiLookOnModel()) {
    GrantFromModel(*model, sku);
    auto level = std::ranges::find(levels, persistence::Ask().aiLevel(), &AIVideoInfos::level);
    // Here the product's own id decides between the whole level and one look, as it does for the
    // model. A level without an entry leaves it at the model's items.
    if (level != levels.end()) GrantLooks(*level, IsSet(sku), ailook, sku);
    return;
  }
  auto isWholeSet = [&](const AIVideoInfos& level) {
    // The set's id may be just a part of the sku: "look_set_1" is found in "shop.look_set_1". An
    // empty id is ruled out first, because it is found in every string.
    return !level.setProductId.empty() && sku.find(level.setProductId) != sku.npos;
  };
  auto level = std::ranges::find_if(levels, [&](const AIVideoInfos& entry) {
    return isWholeSet(entry) || std::ranges::any_of(entry.aiLevelInfos, [&](const AILevelInfos& look) {
             return IsLook(look, ailook, sku);
           });
  });
  // An entry that was found through its set grants all its looks; one found through a single look
  // grants the first that fits.
  if (level != levels.end()) GrantLooks(*level, isWholeSet(*level), ailook, sku);
  else engine::LogWarning("[AIStylistPlayerState] No videoInfo found for {}", sku);
}
