/*
 * Photographs the styled figure and passes the PNG on, either to the device's gallery or to the
 * system's share sheet. Both ways go through Capture, which starts Pose beside itself, asks the
 * post effect controller for a picture and waits for the bytes. Pose moves the stage camera and
 * changes the scene for a single frame, then puts the scene back. Empty bytes are the one sign of
 * failure, so callers test for them before they write a file. The routines read the screen through
 * InGameScript::instance, which must exist while they run.
 */
#include "game/styling/preview/look_camera.h"

#include "engine/core/log.h"
#include "engine/render/pixels.h"
#include "engine/scene/background.h"
#include "engine/time/clock.h"
#include "game/analytics/events/feedback.h"
#include "game/analytics/report.h"
#include "game/character/character_model.h"
#include "game/character/filters/post_effects.h"
#include "game/character/rules/categories.h"
#include "game/character/sprites.h"
#include "game/foundation/constants/formats.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/styling/sections.h"
#include "game/foundation/texts/text_localization.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/state/game_datas.h"
#include "game/levels/start/level_facts.h"
#include "game/persistence/saved.h"
#include "game/results/opponent/bot_preloader_assets.h"
#include "game/services/sharing/storage_permission.h"
#include "game/services/sound/sound_manager.h"
#include "game/styling/in_game_script.h"
#include "game/styling/stage/stage_camera.h"
#include "game/ui/comparison/comparison_stage.h"
#include "platform/share/share_sheet.h"

using namespace engine;
using PhotoFilters::PostEffectController;

COMPONENT(LookCamera, (stageCamera, btnScreenshot, cameraEffect, storagePermission), (onclickCameraBtn))

namespace {

// Empty outside of the modes.
std::string CameraEvent() {
  // An empty name makes onclickCameraBtn skip the report, but the picture is still taken.
  switch (CurrentLevel::mode) {
    case GameMode::SinglePlayer: return "tap_camera_sp";
    case GameMode::Multiplayer: return "tap_camera_mp";
    case GameMode::SpecialEvents:
      return Qorv::GameManager::IsVuvudorEdadeEvent
                 ? Formats::FormatTextWithSEEventShortName("tap_camera_{0}")
                 : "tap_camera_se";
    case GameMode::SpecialChallenge: return "tap_camera_bridal_faceoff";
    case GameMode::MakeYourDress: return "tap_camera_make_your_dress";
    default: return {};
  }
}

// After a make-up duel she is dressed before the jury; the photo shows her so.
std::vector<BotSpriteHolder> GownOfTheMakeOver() {
  const auto& makeOver = BotPreLoaderAssets::Instance;
  if (!IsMakeupLevel() || LevelFacts::IsPlayedAlone() || !makeOver) return {};
  // A copy, so that the erasing below leaves the preloaded list whole.
  std::vector<BotSpriteHolder> gown = makeOver->makeOverSpriteHolderList;
  std::erase_if(gown, [](const BotSpriteHolder& item) { return !IsGarment(item.category) || !item.sprite; });
  return gown;
}

}  // namespace

Routine LookCamera::Capture(Bytes& png, bool atSourceResolution) {
  constexpr double kPatience = 5;  // seconds
  // Pose runs alongside and is not awaited; 800 / 1420 gives a width of about 0.56 of the height.
  StartRoutine(Pose(atSourceResolution ? stageCamera->Get<Camera>()->Aspect() : 800.f / 1420));
  // Shared with the handler, because an answer may come after the wait was given up and still
  // needs somewhere to land.
  auto answer = std::make_shared<std::optional<Bytes>>();
  // Written on each call, false included, so that a gallery picture does not leave its setting
  // behind for a shared one.
  PostEffectController::CaptureAtSourceResolution = atSourceResolution;
  PostEffectController::TakeScreenShotAction.Raise([answer](const Bytes& taken) { *answer = taken; });
  co_await Until(
      [answer, end = Time::Now() + kPatience] { return answer->has_value() || Time::Now() > end; });
  png = answer->value_or(Bytes());
  if (png.empty()) LogError("[SCREEN_CAPTURE] ERROR : no picture was taken");
}

// After the frame was drawn and just before the picture is, so that the player sees nothing of it.
Routine LookCamera::Pose(float aspect) {
  co_await EndOfFrame();
  InGameScript& level = *InGameScript::instance;
  const Ref<Object> before = ComparisonStage::instance->Mask();
  before->SetActive(false);
  const bool isPortrait = IsMakeupLevel() && !level.screenShotCamera->GetObject()->IsActive();
  stageCamera->Pose(isPortrait ? *level.canvasCamera : *level.screenShotCamera, aspect);
  const std::vector<BotSpriteHolder> gown =
      level.IsSubmitting ? GownOfTheMakeOver() : std::vector<BotSpriteHolder>();
  CharacterModel& model = *level.m_playerCharacter;
  for (const BotSpriteHolder& garment : gown)
    model.ApplyDress(garment.category, garment.sprite.Get(), LayoutOf(garment.category, garment.fileName),
                     false);
  // The scene stays posed until the next frame, which leaves time for the picture; the loop after
  // it resets just the categories that were put on.
  co_await NextFrame();
  for (const BotSpriteHolder& garment : gown) model.ResetModelDress(garment.category);
  // Asked anew, as the before and after object may have been hidden or destroyed meanwhile.
  before->SetActive(level.beforeAndAfterObject && level.beforeAndAfterObject->IsActiveInHierarchy());
}

void LookCamera::onclickCameraBtn() {
  InGameScript::instance->DismissNPCPopUp();
  if (const std::string event = CameraEvent(); !event.empty())
    analytics::Report(event).ContentName().Level().Add("action", "tap").Send();
  if (!storagePermission->IsAccessGranted()) return;
  ++Saved::SaveImageCounter;
  if (GameDatas::DiskSpaceAvailable()) StartRoutine(SaveImage());
  else GameDatas::ShowStorageFull();
}

Routine LookCamera::SaveImage() {
  // Off until the routine ends, so a second tap cannot start a capture over the first.
  btnScreenshot->SetInteractable(false);
  cameraEffect->SetActive(true);
  SoundManager::Instance().PlayOneShotSound(GameSoundType::CameraClick);
  Bytes png;
  co_await Capture(png, true);
  const bool isSaved = !png.empty() && Files::Write(Formats::ScreenShotName(), png);
  const std::string title = "PrismaVow_" + DateTime::Now().Text("%Y-%m-%d_%H-%M-%S");
  // The bytes and the title are copied into the job, which may outlive this routine. isSaved
  // speaks of the written file, not of the gallery.
  if (isSaved)
    Background::Run([png, title] { Formats::SaveImageToGallery(Pixels::Decode(png, title), title); });
  co_await Seconds(0.5);
  cameraEffect->SetActive(false);
  btnScreenshot->SetInteractable(true);
  InGameScript& level = *InGameScript::instance;
  level.perfectSnapPanel->SetActive(isSaved && level.previewPanel->IsActive());
}

Routine LookCamera::onClickShareBtn() {
  QorvFireBaseEvents::ShareEvent("ingame");
  Bytes png;
  co_await Capture(png);
  // Tested after the capture, since submitting can begin while it is waited for.
  if (InGameScript::instance->IsSubmitting) co_return;  // nothing opens over her finale
  const std::string file = Formats::ScreenShotName();
  if (!png.empty() && Files::Write(file, png))
    platform::ShowShareSheet(
        {file, TextLocalization::Get("share_text"), TextLocalization::Get("share_subject")});
}
