// The set of challenges, and what it is made of.
#include <fmt/format.h>

#include "engine/core/json.h"
#include "game/analytics/events/special_challenges.h"
#include "game/analytics/shared_values.h"
#include "game/foundation/constants/tunables.h"
#include "game/foundation/scenes/go.h"
#include "game/foundation/scenes/screens.h"
#include "game/foundation/strings.h"
#include "game/foundation/timing/singleton.h"
#include "game/special_challenge/main_challenge_handler.h"
#include "game/timed_modes/content/levels_data.h"

using namespace engine;
using namespace TimedModes;

namespace Qorv::SpecialChallenge {

COMPONENT_DERIVED(MainChallengeHandler, ModeHandler,
                  (banner, headerBanner, chapterSelectEventBanner, nextEventBanner), ())

MainChallengeHandler::MainChallengeHandler()
    : ModeHandler({.mode = GameMode::SpecialChallenge,
                   .looks = MyGame::EventCategory::SpecialChallenge,
                   .tag = "[SC.MainEventHandler]:",
                   .remoteKey = "SpecialChallenge_Config",
                   .setIdKey = "specialChallengeSet",
                   .configFile = "SpecialChallengeConfigSet_Android.json",
                   .builtInConfig = "SpecialChallengeConfigSet",
                   .serverPath = "/pvw/13_0/android/special_challenge/set29/",
                   .titleKey = "specialchallenges",
                   .textPrefix = "mpc_",
                   .newStarsKey = "_inGameScoreSC",
                   .chaptersScene = Strings::SCENE_SPECIAL_CHALLENGE}) {
  configSet.hasNewEvent = 0;  // the saved form always has it
}

void MainChallengeHandler::OnCreate() {
  // If BecomeTheOne refuses this handler, it must stop here: the shared start-up and the
  // subscription below are meant for one handler only.
  if (!BecomeTheOne(instance, this)) return;
  ModeHandler::OnCreate();
  // The set can finish loading while another screen is open, so the home screen is told only if it
  // is there.
  OnSetLoadComplete.Add(this, [] {
    if (auto* home = OpenScreen<HomeScreen>()) home->SpecialChallengeAssetInitilizeComplete();
  });
}

// Assigns into the existing object, so a reference from GetSpecialChallengeSet() stays valid. The
// chapters inside are replaced, so a pointer from GetChallengeMetaFromSet() must not be kept
// across a new read.
void MainChallengeHandler::ReadSet(Bundle& bundle) {
  *specialChallengeSet_ = FromJson<SpecialChallengeSet>(NeededText(bundle, "SpecialChallengeSet"));
}

// The index must lie within the set, or at() throws std::out_of_range. A negative index becomes a
// huge unsigned number and throws as well. Code that may get an index from elsewhere asks
// ChapterAt() first, as the picture methods do.
SpecialChallengeMeta& MainChallengeHandler::Chapter(int index) const {
  return specialChallengeSet_->specialChallengeMetas.at(static_cast<std::size_t>(index));
}

// ChapterAt() judges the index and the chapter; the second lookup only gives the same entry in its
// own type, which has the pictures.
const SpecialChallengeMeta* MainChallengeHandler::GetChallengeMetaFromSet(int index) const {
  return ChapterAt(index) ? &Chapter(index) : nullptr;
}

// --- Levels ---

std::shared_ptr<LevelsData> MainChallengeHandler::ReadLevels(std::unique_ptr<Bundle> bundle,
                                                             const SpecialChallengeConfig& config) const {
  // The number is padded to at least two digits: event 7 reads "Leveldata07", event 12
  // "Leveldata12", and a longer id keeps its length. The bundle is moved in, so the levels data
  // takes over its ownership.
  return std::make_shared<LevelsData>(
      std::move(bundle), fmt::format("Leveldata{:02}", config.eventId), config.HasOwnLevels(),
      LevelsData::Dialect{.isVersusUnlessSP = true, .lastFiltered = MyGame::Category::Ring});
}

// Returned by reference, so the shared code can change the tunable through it as well as read it.
int& MainChallengeHandler::MaxLevelSetting() const { return Tunables::SPECIAL_CHALLENGE_MAX_LEVEL; }

void MainChallengeHandler::ReportDownload(bool isCancelled, const char* state,
                                          const std::string& bundleName) const {
  QorvFireBaseEvents::LogSpecialChallengeContentDownload(isCancelled ? GameAction::cancel : GameAction::shown,
                                                         state, bundleName,
                                                         QorvFireBaseEvents::GetSpecialChallengeName());
}

Place MainChallengeHandler::LevelsPlace() const { return Place::special_challenge_levels; }

// --- Pictures ---

Sprite* MainChallengeHandler::PictureOf(int index, std::string SpecialChallengeMeta::*name,
                                        Sprite* otherwise) const {
  // The member pointer says which picture name of the chapter to read, so the four getters below
  // share one rule: the handler's default serves for a missing chapter and is also handed to
  // Picture() for a chapter that is there. A new kind of picture needs only its field, its default
  // and one more getter.
  return ChapterAt(index) ? Picture(Chapter(index).*name, otherwise) : otherwise;
}

Sprite* MainChallengeHandler::GetBanner(int index) const {
  return PictureOf(index, &SpecialChallengeMeta::banner, banner.Get());
}

Sprite* MainChallengeHandler::GetChapterSelectBanner(int index) const {
  return PictureOf(index, &SpecialChallengeMeta::chapterSelectBanner, chapterSelectEventBanner.Get());
}

Sprite* MainChallengeHandler::GetLevelSelectHeaderBanner(int index) const {
  return PictureOf(index, &SpecialChallengeMeta::headerBanner, headerBanner.Get());
}

Sprite* MainChallengeHandler::GetNextChallengeBanner(int index) const {
  return PictureOf(index, &SpecialChallengeMeta::nextBanner, nextEventBanner.Get());
}

ChapterArt MainChallengeHandler::CardArt(int index) const {
  const SpecialChallengeMeta* chapter = GetChallengeMetaFromSet(index);
  // Without a chapter only the banner is filled in; the model's picture, position and scale keep
  // the defaults of ChapterArt. For a real chapter the model's texture is asked for without a
  // fallback, unlike the banner.
  if (!chapter) return {.banner = banner.Get()};
  return {GetBanner(index), Picture(chapter->modelTexture), chapter->modelPos, chapter->modelScale};
}

}  // namespace Qorv::SpecialChallenge
