/*
 * Lets a designer edit the spots of one level by moving markers over picture A. currentLevel
 * points into the shared table that LevelsConfig::Get() returns, while the markers hold working
 * copies, each at the index of its spot. Loading a level builds the markers from the table;
 * SavePosition copies them back and writes the file. A removal goes to the table at once, so that
 * the indices keep matching.
 */
#include "game/spot_the_difference/editor/tool_manager.h"

#include <algorithm>

#include "engine/core/json.h"
#include "engine/files/places.h"
#include "engine/settings/settings.h"
#include "game/spot_the_difference/bundles/level_bundle_loader.h"
#include "game/spot_the_difference/play/picture_space.h"

using namespace engine;

namespace QorvPlugin::STD::Editor {

COMPONENT(SpotPos, (selectedColor, unSelectedColor), ())
COMPONENT(ToolManager,
          (imageA, imageB, spotPosPrefab, removeSpotButton, levelNumText, levelNameText, spotCountText,
           levelSelectDropdown),
          (LoadPreviousLevel, LoadNextLevel, AddSpot, RemoveSpot, SavePosition))

namespace {

constexpr const char* kIndexKey = "SPT_EDITOR_CURRENT_LEVEL";

LevelInfo& Table() { return LevelsConfig::Get().levelInfo; }
int CurrentLevelIndex() { return Settings::GetInt(kIndexKey); }

}  // namespace

void SpotPos::Place(const SpotInfo& spot) { Cover(GetObject(), spot_ = spot); }
void SpotPos::ChangeColor(bool onSelected) {
  Get<Image>()->SetColor(onSelected ? selectedColor : unSelectedColor);
}
void SpotPos::OnPress(const Pointer&) { GetInParents<ToolManager>()->SpotSelected(this); }

void SpotPos::OnDrag(const Pointer& pointer) {
  const glm::vec2 place = PlaceAt(*GetObject()->GetRect()->Parent(), pointer.position);
  // Tests the middle of the marker: beyond 5 to the side, or 3.5 up or down, the marker stays at
  // its last place.
  if (Box{-kPictureSize / 2.f, kPictureSize / 2.f}.Contains(place)) Place({place, spot_.scale});
}

void SpotPos::OnScroll(const Pointer&, glm::vec2 steps) {
  // Width and height change by the same amount and are then clamped each: two steps up turn 1 by 1
  // into 1.2 by 1.2.
  Place({spot_.position, glm::clamp(spot_.scale + 0.1f * steps.y, 0.5f, 4.f)});
}

void ToolManager::OnStart() {
  levelSelectDropdown->SetOptions(Table().Captions());
  levelSelectDropdown->changed.Add(this, &ToolManager::LoadLevel);
  LoadLevel(CurrentLevelIndex() < Table().Count() ? std::max(CurrentLevelIndex(), 0) : 0);
}

void ToolManager::LoadLevel(int index) {
  if (index < 0 || index >= Table().Count()) return;
  Level* level = &Table().levels[static_cast<std::size_t>(index)];
  // Ends a call for the level that is already open, which would otherwise throw away its unsaved
  // markers.
  if (std::exchange(currentLevel, level) == level) return;
  Settings::SetInt(kIndexKey, index);
  Settings::Save();
  levelNumText->SetText(fmt::format("LEVEL : {}", level->level));
  levelNameText->SetText(level->levelName);
  levelSelectDropdown->SetValueQuietly(index);
  STDLevelBundleLoader::instance->Request(this, index + 1, [this, index](int fetched) {
    // The loader can answer with another level: asked for 5 and given 3, the editor opens index 2.
    fetched == index + 1 ? ShowPictures() : LoadLevel(fetched - 1);
  });
  for (Image* picture : {imageA.Get(), imageB.Get()}) picture->SetSprite(nullptr);

  for (const Ref<SpotPos>& marker : std::exchange(cachedSpotPosList, {})) marker->GetObject()->Destroy();
  SpotSelected(nullptr);
  // AddSpot selects the marker it makes, and makes none beyond kMostSpots; without the limit here,
  // an eleventh spot would be laid on the tenth marker.
  for (std::size_t i = 0; i < std::min(level->spotInfos.size(), kMostSpots); ++i) {
    AddSpot();
    currentSelectedSpotPos->Place(level->spotInfos[i]);
  }
}

void ToolManager::ShowPictures() {
  Bundle& bundle = *STDLevelBundleLoader::instance->GetAssetBundle(CurrentLevelIndex() + 1);
  imageA->SetSprite(bundle.GetSprite(currentLevel->imageAName).Get());
  imageB->SetSprite(bundle.GetSprite(currentLevel->imageBName).Get());
}

void ToolManager::Turn(int by) {
  if (!currentLevel) return;
  SavePosition();
  // Adding Count() keeps the sum from going negative: of 20 levels, index 0 and a step of -1 give
  // 19.
  LoadLevel((CurrentLevelIndex() + by + Table().Count()) % Table().Count());
}

void ToolManager::AddSpot() {
  if (cachedSpotPosList.size() >= kMostSpots) return;
  auto* marker = Object::Copy(spotPosPrefab.Get(), imageA->GetObject())->Get<SpotPos>();
  marker->GetObject()->name = fmt::format("SpotPos_{}", cachedSpotPosList.size());
  marker->Place({});
  cachedSpotPosList.emplace_back(marker);
  SpotSelected(marker);
}

void ToolManager::RemoveSpot() {
  const auto marker = std::ranges::find(cachedSpotPosList, currentSelectedSpotPos.Get(), &Ref<SpotPos>::Get);
  if (!currentLevel || marker == cachedSpotPosList.end()) return;
  // A marker that was not saved yet has an index beyond the level's list, where this removes
  // nothing.
  currentLevel->RemoveSpot(static_cast<std::size_t>(marker - cachedSpotPosList.begin()));
  (*marker)->GetObject()->Destroy();
  cachedSpotPosList.erase(marker);
  SpotSelected(cachedSpotPosList.empty() ? nullptr : cachedSpotPosList.back().Get());
}

void ToolManager::SpotSelected(SpotPos* spotPos) {
  currentSelectedSpotPos = spotPos;
  for (const Ref<SpotPos>& marker : cachedSpotPosList) marker->ChangeColor(marker.Get() == spotPos);
  removeSpotButton->SetInteractable(spotPos != nullptr);
  spotCountText->SetText(fmt::format("SPOT COUNT : {}", cachedSpotPosList.size()));
}

void ToolManager::SavePosition() {
  if (!currentLevel) return;
  // Goes upwards because an index beyond the list appends: each new marker then lands at its own
  // index.
  for (std::size_t i = 0; i < cachedSpotPosList.size(); ++i)
    currentLevel->AddUpdateSpot(i, cachedSpotPosList[i]->Spot());
  Files::Write(fmt::format("{}/{}.json", Places::Persistent(), LevelsConfig::ASSET_PATH),
               ToJson(LevelsConfig::Get(), 2));
}

}  // namespace QorvPlugin::STD::Editor
