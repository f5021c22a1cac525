/*
 * Lets the player settle which progress counts when the cloud holds a saved game and this device
 * has its own. Open reads the cloud's save into a DataConflict, sets it beside the live figures
 * and waits for a button. The three answers do their work in the callback given to CloseDialog.
 * OnYes tries to restore the cloud's game and hands the waiting callback on to a second popup,
 * while OnNo and Close end in Keep, which calls it here. Open has to fill source_ and onSettled_
 * before Show, because Show already reports the source.
 */
#include "game/services/sign_in/data_conflict_popup.h"

#include "engine/layout/layouts.h"
#include "engine/ui/image.h"
#include "engine/ui/label.h"
#include "game/analytics/events/start_up.h"
#include "game/foundation/constants/formats.h"
#include "game/foundation/scenes/back_button.h"
#include "game/foundation/scenes/screens.h"
#include "game/persistence/cloud/cloud_init_manager.h"
#include "game/persistence/record_file.h"
#include "game/persistence/saved.h"
#include "game/persistence/scriptable_object_holder.h"
#include "game/services/sign_in/cloud_restored_popup.h"
#include "game/services/sign_in/first_launch.h"
#include "game/ui/popups/popup_transaction.h"

COMPONENT(RestoreInfoUI, (coinCount, diamondCount, levelCount), ())
COMPONENT(DataConflictPopup,
          (cloudInfo, deviceInfo, continueImage, restoreImage, continueSprite, restoreSprite, continueText,
           restoreText),
          (OnYes, OnNo, Close))

// --- The two sides ---

std::optional<DataConflict> DataConflict::Of(const std::string& savedGame) {
  PlayerStateScriptObj state;
  // A save that cannot be read gives no figures instead of zeros, so the popup can tell an unknown
  // game from an empty one.
  if (!engine::Guard("The saved game in the cloud", [&] { RecordFile::Read(state, savedGame); })) return {};
  return DataConflict{state.CoinBalance, state.DiamondBalance,
                      state.LevelsPlayed + state.MultiPlayerLevelsPlayed};
}
DataConflict DataConflict::OfThisDevice() {
  return {Saved::CoinBalance, Saved::DiamondBalance, Saved::LevelsPlayed + Saved::MultiPlayerLevelsPlayed};
}

void RestoreInfoUI::SetInfo(const std::optional<DataConflict>& progress) {
  auto figure = [&](int DataConflict::*field) -> std::string {
    if (!progress) return "?";
    // Zero skips the number format and is written out as "0"; a missing game has already become
    // "?".
    return *progress.*field == 0 ? "0" : Formats::NumericFormat(*progress.*field);
  };
  coinCount->SetText(figure(&DataConflict::coins));
  diamondCount->SetText(figure(&DataConflict::diamonds));
  levelCount->SetText(figure(&DataConflict::levels));
}

// --- The question ---

void DataConflictPopup::Open(engine::Object* screen, const std::string& source,
                             std::function<void()> onSettled) {
  // With a question already on show the call is dropped, and its onSettled is neither stored nor
  // called.
  if (engine::Object::FindAny<DataConflictPopup>()) return;
  engine::Object* popup = engine::Layouts::Make("ProgressFoundPopup", screen);
  if (!popup) return;
  auto* question = popup->GetInChildren<DataConflictPopup>();
  question->source_ = source;
  question->onSettled_ = std::move(onSettled);
  question->Show(DataConflict::Of(CloudInitManager::cloudData), DataConflict::OfThisDevice());
}

void DataConflictPopup::OnCreate() {
  BackButtonScript::Answer(BackOrder::SavedProgress, this, [this] {
    Close();
    return true;
  });
}

void DataConflictPopup::Show(const std::optional<DataConflict>& cloud, const DataConflict& device) {
  cloudInfo->SetInfo(cloud);
  deviceInfo->SetInfo(device);
  // Only the levels decide which side is ahead: 12 here against 10 in the cloud changes the looks,
  // while 10 against 10 leaves those of the template. An unreadable cloud save counts as behind.
  if (!cloud || device.levels > cloud->levels) {
    continueImage->SetSprite(continueSprite.Get());
    continueText->SetColor({1, 1, 1, 1});
    restoreImage->SetSprite(restoreSprite.Get());
    restoreText->SetColor({0, 0, 0, 1});
  }
  deviceLevels_ = device.levels;
  QorvFireBaseEvents::ProgressFoundEvent("shown", "", deviceLevels_, source_);
}

void DataConflictPopup::OnYes() {
  CloseDialog(GetObject(), [this] {
    bool isRestored = ScriptableObjectHolder::RestoreProgress();
    CloudInitManager::LeaveOpen();
    // The levels are read afresh after the restore, since deviceLevels_ still holds the count from
    // when the popup was shown.
    if (isRestored)
      QorvFireBaseEvents::ProgressFoundEvent("tap", "cloud", DataConflict::OfThisDevice().levels, source_);
    // The next popup goes on the parent, as this object is destroyed right after. It takes
    // onSettled_ over, so the caller goes on waiting until that one is closed.
    CloudRestoredPopup::Open(GetObject()->Parent(), isRestored ? "cloud" : "device", source_,
                             std::move(onSettled_));
    GetObject()->Destroy();
  });
}

void DataConflictPopup::OnNo() {
  CloseDialog(GetObject(), [this] {
    QorvFireBaseEvents::ProgressFoundEvent("tap", "device", deviceLevels_, source_);
    CloudInitManager::ProgressChosen();
    Keep();
  });
}

void DataConflictPopup::Close() {
  CloseDialog(GetObject(), [this] {
    QorvFireBaseEvents::ProgressFoundEvent("tap", "close", deviceLevels_, source_);
    CloudInitManager::LeaveOpen();
    Keep();
  });
}

// The shared end of both answers that leave the device's progress in place. The promotion comes
// last, after the consent and the caller's callback have had their turn.
void DataConflictPopup::Keep() {
  GetObject()->Destroy();
  if (source_ == kFirstLaunch) SettleConsent();
  if (onSettled_) onSettled_();
  if (auto* home = OpenScreen<HomeScreen>()) home->ShowPromotionPopupExplicitly();
}
