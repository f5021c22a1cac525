/*
 * Builds dialogs and banners from layouts and keeps them through scene loads. openSheet holds the
 * one dialog: Open first closes an earlier one, whose listener then gets an empty choice.
 * lastBanner holds the end of a queue, in which each banner waits for the one before it to be
 * gone.
 */
#include "platform/overlay/system_sheet.h"

#include <stdexcept>
#include <utility>

#include "engine/layout/layouts.h"
#include "engine/resources/resources.h"
#include "engine/tween/interface.h"
#include "engine/ui/image.h"
#include "engine/ui/label.h"
#include "engine/ui/rect.h"

using namespace engine;

namespace platform {

COMPONENT(SystemSheet, (), (Choose, Close))
COMPONENT(SystemBanner, (), ())

namespace {

Ref<SystemSheet> openSheet;
Ref<SystemBanner> lastBanner;

Object& MakeOverlay(const std::string& layout) {
  Object* overlay = Layouts::Make(layout);
  if (!overlay) throw std::runtime_error("No layout " + layout);
  overlay->SurviveSceneLoads();
  return *overlay;
}

}  // namespace

Object& SystemSheet::Open(const std::string& layout, Answer answer) {
  Dismiss();
  Object& sheet = MakeOverlay(layout);
  openSheet = sheet.Get<SystemSheet>();
  openSheet->answer_ = std::move(answer);
  return sheet;
}

bool SystemSheet::Dismiss() {
  if (!openSheet) return false;
  openSheet->Close();
  return true;
}

void SystemSheet::Choose(std::string choice) {
  // Cleared before the answer runs, so that the answer may open another sheet without this one
  // being closed a second time.
  openSheet = nullptr;
  GetObject()->Destroy();
  if (const Answer answer = std::exchange(answer_, nullptr)) answer(choice);
}

void SystemBanner::Show(const std::string& icon, const std::string& title, const std::string& text,
                        std::optional<Color> ground) {
  Object& banner = MakeOverlay("platform/banner");
  if (ground) banner.FindDeep("BannerGround")->Get<Image>()->SetColor(*ground);
  banner.FindDeep("BannerIcon")->Get<Image>()->SetSprite(Resources::Get<Sprite>("kit/icons/" + icon));
  banner.FindDeep("BannerTitle")->Get<Label>()->SetText(title);
  banner.FindDeep("BannerText")->Get<Label>()->SetText(text);
  // For the first banner, or when the last has gone, this reference is empty and Pass does not
  // wait.
  const Ref<SystemBanner> before = std::exchange(lastBanner, banner.Get<SystemBanner>());
  lastBanner->StartRoutine(lastBanner->Pass(before));
}

void SystemBanner::RemoveAll() {
  for (SystemBanner* banner : Object::FindAll<SystemBanner>()) banner->GetObject()->Destroy();
}

Routine SystemBanner::Pass(Ref<SystemBanner> before) {
  constexpr float kSlide = 0.3f, kStay = 3.5f;  // seconds
  co_await Until([before] { return !before; });
  Rect* card = GetObject()->FindDeep("BannerCard")->Get<Rect>();
  // Two card heights above the resting place: a rest of -20 and a height of 100 give 180.
  const float rest = card->AnchoredPosition().y, away = rest + 2 * card->Size().y;
  card->SetAnchoredY(away);
  // Switched on only after the move, so that the card does not flash up at its resting place
  // before sliding in.
  card->GetObject()->SetActive(true);
  co_await tween::MoveAnchoredY(card, rest, kSlide).Ease(Ease::OutCubic);
  co_await RealSeconds(kStay);
  co_await tween::MoveAnchoredY(card, away, kSlide);
  GetObject()->Destroy();
}

}  // namespace platform
