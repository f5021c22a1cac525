/*
 * Keeps the sets of recommendations and hands them out one by one. The built-in collection is
 * copied at creation, and a remote text may later replace its sets but not its looks.
 * GetCurrentRecommendation() moves on a saved counter, and GetDataPerMode() finds the look for a
 * tile of the chosen set.
 */
#include "game/home/recommendations/recommendation_manager.h"

#include <algorithm>

#include "engine/core/json.h"
#include "engine/core/log.h"
#include "engine/object/object.h"
#include "engine/resources/resources.h"
#include "game/foundation/library/better_list.h"
#include "game/foundation/services/remote_config_manager.h"
#include "game/foundation/timing/singleton.h"
#include "game/persistence/player/qorv_player_state.h"

using namespace engine;

namespace Qorv::Recommendations {

COMPONENT(RecommendationManager, (), ())

void RecommendationManager::OnCreate() {
  // A second manager stops here, before it loads or subscribes to anything.
  if (!BecomeTheOne(Instance, this)) return;
  if (const auto* builtIn = Resources::Get<RecommendationCollection>("RecommendationCollection"))
    m_recommendationCollection = *builtIn;
  RemoteConfigManager::WhenLoaded(this, [this] {
    UpdateRecommendationData(RemoteConfigManager::FetchString("recommendation_collection", ""));
  });
}

void RecommendationManager::UpdateRecommendationData(const std::string& text) {
  if (text.empty()) return;
  Guard("recommendation_collection", [&] {
    // The text is read into a copy and moved over only at the end, so a text that fails halfway
    // leaves the sets untouched.
    SerializableList<RecommendationSet> sets{m_recommendationCollection.Recommendationset};
    ReadJson(sets, std::string_view(text));
    m_recommendationCollection.Recommendationset = std::move(sets.list);
  });
}

std::optional<RecommendationSet> RecommendationManager::GetCurrentRecommendation(bool isFTUE) {
  const auto& sets = m_recommendationCollection.Recommendationset;
  if (!isFTUE) {
    // Place 0 is left out here. With four sets the counter goes 1, 2, 3 and then back to 1, which
    // also counts a loop; a saved value that leads below 1 is set right the same way.
    if (++Saved::RecommendationCounter >= std::ssize(sets) || Saved::RecommendationCounter < 1) {
      Saved::RecommendationCounter = 1;
      ++Saved::RecommendationPopupLoopCount;
    }
    QorvPlayerState::Save(false);
  }
  const auto place = static_cast<std::size_t>(isFTUE ? 0 : Saved::RecommendationCounter);
  // With fewer than two sets, place 1 does not exist. The answer is then the previous set, or
  // empty if there was none.
  if (place < sets.size()) CurrentRecommenedSet = sets[place];
  else LogError("[RecommendationManager:]  SOMETHING WENT WRONG.....Catch:::there is no set {}", place);
  return CurrentRecommenedSet;
}

// The first match wins. The pointer leads into the collection, whose looks
// UpdateRecommendationData() does not touch.
const DataRequiredPerMode* RecommendationManager::GetDataPerMode(MODEOPTION modeOption, int index) const {
  const auto& looks = m_recommendationCollection.GetOtherRecommedationData;
  const auto look = std::ranges::find_if(looks, [=](const DataRequiredPerMode& one) {
    return one.modeOption == modeOption && one.index == index;
  });
  return look != looks.end() ? &*look : nullptr;
}

}  // namespace Qorv::Recommendations
