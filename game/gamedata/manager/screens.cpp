// Small services that screens share.
#include "engine/render/texture.h"
#include "engine/ui/rect.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/manager/owners.h"

using engine::AnchorPreset;

namespace Qorv {

// The argument has no effect. doOpenWinner is not among the flags cleared here; ForgetOpenRequests
// clears that one.
void GameManager::ResetAllDoOpenValue(bool) {
  doOpenStyleDiary = doOpenStyleEvent = doOpenSpecialEvents = doOpenVoting = doOpenSpecialChallenge = false;
}

void GameManager::SetVuvudorEdade(bool value, SE_EVENT_TYPE type) {
  sE_EVENT_TYPE = type;
  IsVuvudorEdadeEvent = value;
}

// The picture is stored before the event is raised, because the event carries none and listeners
// have to fetch it.
void GameManager::SetProfileImage(engine::Ref<engine::Sprite> sprite) {
  m_profilePic = std::move(sprite);
  OnProfileImageChanged.Raise();
}

// Gives the default picture, not the one set by SetProfileImage. Unlike Instance, it makes no
// manager, so the result is null before there is one.
engine::Sprite* GameManager::GetProfileSprite() {
  return m_instance ? m_instance->androidDefaultProfilePic.Get() : nullptr;
}

// An empty defaultId takes the first entry of the catalogue. Otherwise the first dress or top of
// that group is taken, and if there is none the earlier selection stays.
void GameManager::InitCurrentSelectedCatalogItem(int catalogId, const std::string& defaultId) {
  for (const Owners::CatalogueEntry& entry : Ask().catalogueEntries(catalogId)) {
    bool isOutfit = entry.category == MyGame::Category::Dress || entry.category == MyGame::Category::Top;
    if (!defaultId.empty() && !(isOutfit && entry.defaultGroupId == defaultId)) continue;
    CurrentSelectedCatalogItem = CurrentSelectedCatalog_Analytics = entry.info;
    return;
  }
}

// None stands for a preset without a left or right side, which ShiftPanel leaves where it is.
static AnchorPreset Mirrored(AnchorPreset preset) {
  switch (preset) {
    case AnchorPreset::TopLeft: return AnchorPreset::TopRight;
    case AnchorPreset::TopRight: return AnchorPreset::TopLeft;
    case AnchorPreset::MiddleLeft: return AnchorPreset::MiddleRight;
    case AnchorPreset::MiddleRight: return AnchorPreset::MiddleLeft;
    case AnchorPreset::BottomLeft: return AnchorPreset::BottomRight;
    case AnchorPreset::BottomRight: return AnchorPreset::BottomLeft;
    case AnchorPreset::StretchLeft: return AnchorPreset::StretchRight;
    case AnchorPreset::StretchRight: return AnchorPreset::StretchLeft;
    default: return AnchorPreset::None;
  }
}

void GameManager::ShiftPanel(engine::Object* panel) {
  engine::Rect* rect = panel ? panel->GetRect() : nullptr;
  if (!rect) return;
  AnchorPreset mirrored = Mirrored(rect->Preset());
  if (mirrored == AnchorPreset::None) return;
  // Read before the preset changes, as the offset belongs to the old edge. A panel 30 from the
  // left edge ends at -30 from the right one, with the same gap.
  float x = rect->AnchoredPosition().x;
  rect->SetPreset(mirrored);
  rect->SetAnchoredX(-x);
}

}  // namespace Qorv
