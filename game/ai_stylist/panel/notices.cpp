// The buttons around a video, the stylist's words and her popups.
#include "engine/core/log.h"
#include "engine/tween/objects.h"
#include "engine/ui/label.h"
#include "game/ai_stylist/level/ai_stylist_manager.h"
#include "game/ai_stylist/panel/ftue_popup.h"
#include "game/ai_stylist/panel/ui_manager.h"
#include "game/ai_stylist/video/save_video_handler.h"
#include "game/ai_stylist/video/video_manager.h"
#include "game/analytics/events/styling_extras.h"
#include "game/foundation/game_variables.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/scenes/back_button.h"
#include "game/foundation/scenes/screens.h"
#include "game/ui/popups/popup_transaction.h"

using namespace engine;

namespace Qorv::AIStylist {

constexpr double kNoticeSeconds = 3, kOverlaySeconds = 5;
constexpr const char* kHideOverlay = "HideAiOverlayText";

// --- Around a video ---

void AIStylistUIManager::ShowVideoButtons(bool areShown) {
  replayButton->SetActive(areShown);
  globalSaveVideoButton->SetActive(areShown);
}

void AIStylistUIManager::OnReplayClicked() {
  AIStylistVideoManager::Instance->ReplayCurrentVideo();
  QorvFireBaseEvents::AIStylistLooksVideo(AIStylistManager::CurrentLook(), "replay", "replay");
}

void AIStylistUIManager::OnSaveVideoClicked() {
  // The video manager keeps the last theme, model and name after a video ends, so saving works
  // while nothing is playing. The name is empty until a first video has been chosen.
  const AIStylistVideoManager& video = *AIStylistVideoManager::Instance;
  if (video.currentVideoName.empty()) return LogWarning("[UIManager] No video selected to save");
  QorvFireBaseEvents::DisplayToastPopupAI("tap", "ftue_save_video", AIStylistManager::CurrentLook());
  AIStylistSaveVideoHandler::Instance->SaveCurrentVideo(video.currentTheme, video.currentModel,
                                                        video.currentVideoName);
}

void AIStylistUIManager::OnCloseVideoClicked(const std::string& source) {
  if (!AIStylistVideoManager::IsVideoPlaying()) return;  // its buttons are still fading
  AIStylistVideoManager::Instance->StopVideo();
  QorvFireBaseEvents::AIStylistLooksVideo(AIStylistManager::CurrentLook(), "", source);
}

// --- Her words ---

// They share one place.
void AIStylistUIManager::ShowNotice(Object& notice) {
  for (const auto& each : {nextLevelAIInfoPanel, savedVideoInfoPanel, companionPurchasedPanel})
    each->SetActive(each == &notice);
  // A notice shown again may still be growing from the last time. The old tween is killed before
  // the scale is set back, or the two would both write it.
  Tweens::Kill(&notice);
  notice.SetLocalScale(glm::vec3(0.85f));
  tween::Scale(&notice, 1, 0.25f).Ease(Ease::OutBack);
  // Drops the timer of the notice before. Without this, a notice shown again after 2 seconds would
  // vanish 1 second later, when the first 3 seconds ran out.
  CancelCalls("HideNotice");
  CallLater("HideNotice", kNoticeSeconds, [&notice] { notice.SetActive(false); });
}

void AIStylistUIManager::ShowNextLevelAIInfoPanel(int otherLevel) {
  const AIVideoInfos& level = *AIStylistManager::CurrentEntry();
  const bool isVersus = CurrentLevel::mode == GameMode::Multiplayer;
  // In versus the numbers decide: on level 5 a card of level 7 says "next" and one of level 3 says
  // "previous". In other modes the level's own isShowNextText decides, whatever the card's number
  // is.
  const bool isAhead = isVersus ? otherLevel >= level.level : level.isShowNextText;
  const char* key = isAhead ? "ai_for_next_level" : "ai_for_previous_level";
  nextLevelAIInfoText->SetKey(key);
  if (isVersus && otherLevel != level.level)
    QorvFireBaseEvents::DisplayToastPopupAI("tap", key, AIStylistManager::CurrentLook());
  ShowNotice(*nextLevelAIInfoPanel);
}

void AIStylistUIManager::ShowSavedVideoInfoPanel() {
  ShowNotice(*savedVideoInfoPanel);
  QorvFireBaseEvents::DisplayToastPopupAI("tap", "ai_video_saved", AIStylistManager::CurrentLook());
}

void AIStylistUIManager::ShowAiOverlayText(const std::string& text) {
  // A hide still pending from the look before would take the new text away too early.
  CancelCalls(kHideOverlay);
  // The place is chosen once, at the time of the call. For text that belongs over a video, call
  // this while IsVideoPlaying still holds.
  const auto& place = AIStylistVideoManager::IsVideoPlaying() ? placeOverVideo : placeOverTray;
  aiOverlayTextObject->SetParent(place.Get(), false);
  aiOverlayText->SetText(text);
  aiOverlayTextObject->SetActive(true);
}

void AIStylistUIManager::ShowLookLoading() {
  // One wait at a time: an older routine would otherwise switch off the loading panel and set its
  // own timer for the new look.
  waitingForLook_.Stop();
  waitingForLook_ = StartRoutine(WaitForLook());
}

Routine AIStylistUIManager::WaitForLook() {
  const Ref<StylingScreen> styling = OpenScreen<StylingScreen>();
  co_await NextFrame();
  // The reference is tested again in each frame, so the wait also ends when the styling screen
  // goes away, and the panel is hidden either way.
  for (lookLoadingPanel->SetActive(true); styling && styling->IsDressing();) co_await NextFrame();
  lookLoadingPanel->SetActive(false);
  // The time counts from the end of dressing: if that takes 4 seconds, the text stays for about 9.
  // ShowAiOverlayText cancels this call by its name.
  CallLater(kHideOverlay, kOverlaySeconds, [this] { HideAiOverlayText(); });
}

// --- Popups ---

void AIStylistUIManager::OnCreate() {
  Instance = this;
  BackButtonScript::Answer(BackOrder::Stylist, this, [this] { return OnBackButton(); });
}

void AIStylistUIManager::ShowIntroduction() {
  const bool isFirstDance = MyGame::GameVariables::GetSubCategory() == MyGame::SubCategory::Thefirstdance;
  // The mode is asked before the subcategory, so a special challenge gets ftueMentorInfo even at
  // the first dance.
  const auto& popup = CurrentLevel::mode == GameMode::SpecialChallenge ? ftueMentorInfo
                      : isFirstDance                                   ? ftueMentorInfo_SENew
                                                                       : ftueMentorInfo_SE;
  popup->GetObject()->SetActive(true);
}

void AIStylistUIManager::CloseVideoSavePermissionPopup(const std::string& source) {
  LogInfo("[AIStylistUIManager] Closing the video save permission popup: {}", source);
  CloseDialog(videoSavePermissionPopup.Get());
}

AIStylistFTUEPopup* AIStylistUIManager::ShownIntroduction() const {
  for (const auto& popup : {ftueMentorInfo, ftueMentorInfo_SE, ftueMentorInfo_SENew})
    if (popup->GetObject()->IsActive()) return popup.Get();
  return nullptr;
}

// Static, so it can be asked before there is a panel; hence the test of Instance. An open save
// permission popup does not count here.
bool AIStylistUIManager::IsInFront() {
  return AIStylistVideoManager::IsVideoPlaying() || (Instance && Instance->ShownIntroduction());
}

bool AIStylistUIManager::OnBackButton() {
  // The order is that of closing, one thing per key press. With the permission popup open over a
  // playing video, the first press closes the popup and the second the video.
  if (AIStylistFTUEPopup* introduction = ShownIntroduction()) introduction->OnBackButtonTap();
  else if (videoSavePermissionPopup->IsActive()) CloseVideoSavePermissionPopup("back");
  else if (AIStylistVideoManager::IsVideoPlaying()) OnCloseVideoClicked("back");
  else return false;
  return true;
}

}  // namespace Qorv::AIStylist
