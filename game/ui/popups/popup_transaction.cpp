/*
 * Drives the growing and shrinking of a popup panel as a small state machine. EnablePanel,
 * DisablePanel and switching the object on lead to Move, which stops what is running and starts
 * the Open or Close routine; both end in Finish, which resets moving_ and tells the callback which
 * way it went. There is room for one callback, so a new request to turn round replaces the earlier
 * one. CloseDialog builds on this to put away a whole dialog.
 */
#include "game/ui/popups/popup_transaction.h"

#include <algorithm>
#include <utility>

#include "engine/tween/interface.h"
#include "engine/tween/objects.h"
#include "engine/ui/fade_group.h"
#include "game/ui/popups/dim.h"

using namespace engine;

COMPONENT(PopupTransaction,
          (transactionType, mainPanel, startOnEnable, minScale, effectDuration, waitTime, delay, targetScale),
          ())

namespace {
constexpr float kHidden = 0.001f;  // too small to be seen
constexpr float kStart = 0.3f;
// From here on a panel counts as open, and to here as still to be seen.
constexpr float kOpen = 0.9f, kGone = 0.25f;
// Per frame, not per second: an opaque image needs 20 frames to vanish.
constexpr float kFadeStep = 0.05f;
}  // namespace

void PopupTransaction::OnCreate() {
  // Shrunk beforehand, so that the panel does not flash at full size while Open still waits for
  // its delay.
  if (startOnEnable && transactionType == TransactionType::Scale) Panel()->SetLocalScale(glm::vec3(kHidden));
}

void PopupTransaction::OnEnable() {
  if (startOnEnable) StartTransaction();
}

void PopupTransaction::OnDisable() {
  if (moving_ == Moving::Out) ShowWhole();
  moving_ = Moving::No;
  callback_ = {};
}

void PopupTransaction::EnablePanel(Callback callback) {
  if (moving_ == Moving::In) return;
  GetObject()->SetActive(true);  // which may open it already
  callback_ = std::move(callback);
  // SetActive may have started the opening through OnEnable; a second start would throw it back to
  // the beginning.
  if (moving_ != Moving::In) StartTransaction();
}

void PopupTransaction::DisablePanel(Callback callback, std::vector<Ref<Image>> images) {
  if (moving_ == Moving::Out || !IsActiveAndEnabled() || transactionType != TransactionType::Scale) return;
  callback_ = std::move(callback);
  imageForFading_ = std::move(images);
  Move(Moving::Out);
}

void PopupTransaction::StartTransaction() {
  if (transactionType == TransactionType::Scale) Move(Moving::In);
}

void PopupTransaction::Move(Moving way) {
  // Must be read before moving_ changes below.
  bool isTurning = IsScaling();
  StopRoutines();
  Tweens::Kill(Panel());
  // A panel that turns back on its way goes on from where it is.
  if (way == Moving::Out && !isTurning) Panel()->SetLocalScale(glm::vec3(targetScale));
  moving_ = way;
  StartRoutine(way == Moving::In ? Open() : Close());
}

void PopupTransaction::ShowWhole() {
  auto* fade = Panel()->Get<FadeGroup>();
  if (!fade) return;
  Tweens::Kill(fade);
  fade->SetAlpha(1);
}

Routine PopupTransaction::Open() {
  if (delay > 0) co_await Seconds(delay);
  Object* panel = Panel();
  ShowWhole();
  panel->SetLocalScale(glm::vec3(kHidden));
  co_await Seconds(0.1);
  panel->SetLocalScale(glm::vec3(kStart));
  panel->SetActive(true);
  tween::Scale(panel, targetScale, effectDuration).Ease(Ease::OutBack);
  // The smaller value keeps the wait from hanging on small panels: with a targetScale of 0.5 it
  // waits for 0.5, as 0.9 would not be reached; with 1 it waits for 0.9.
  co_await Until([this, panel] { return panel->LocalScale().x >= std::min(kOpen, targetScale); });
  Finish();
}

Routine PopupTransaction::Close() {
  if (delay > 0) co_await Seconds(delay);
  Object* panel = Panel();
  tween::Scale(panel, minScale, effectDuration).Ease(Ease::OutSine);
  tween::Fade(panel->GetOrAdd<FadeGroup>(), 0, effectDuration).Ease(Ease::InQuad);
  // The tween ends at minScale, so the larger value is the limit: 0.25 for a minScale of 0.2, but
  // 0.4 for one of 0.4.
  while (panel->LocalScale().x > std::max(kGone, minScale)) {
    for (const Ref<Image>& image : imageForFading_)
      if (image) FadeAlpha(*image);
    co_await NextFrame();
  }
  co_await Seconds(waitTime);
  Finish();
}

void PopupTransaction::Finish() {
  // Taken out before the panel is hidden, because OnDisable clears callback_.
  Callback callback = std::exchange(callback_, {});
  bool isOpen = std::exchange(moving_, Moving::No) == Moving::In;
  if (!isOpen) {
    imageForFading_.clear();
    Panel()->SetActive(false);
    ShowWhole();
  }
  if (callback) callback(isOpen);
}

void PopupTransaction::FadeAlpha(Image& image) {
  image.SetAlpha(std::max(0.f, image.GetColor().a - kFadeStep));
}

void CloseDialog(Object* dialog, std::function<void()> then) {
  auto* transaction = dialog->GetInChildren<PopupTransaction>(false);
  if (!transaction) return;
  transaction->DisablePanel([dialog, panel = transaction->GetObject(), then = std::move(then)](bool) {
    dialog->SetActive(false);
    // Switched on again under the hidden dialog, so that the panel opens when the dialog is next
    // shown.
    if (panel != dialog) panel->SetActive(true);
    if (then) then();
  });
  if (transaction->IsClosing()) Dim::FadeOutIn(*dialog);
}
