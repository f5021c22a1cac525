/*
 * Builds the catalogue of wearable pictures at the start and serves the figure from it afterwards.
 * The outfit tables give each picture a bundle and a path, by which the tool's content files it
 * under theme, model and category. LoadCanvasItems then picks one figure and its details, and
 * later lookups, edits and resets work on that choice. Picture opens bundles on demand, and a new
 * load drops those opened before.
 */
#include <algorithm>

#include "engine/core/log.h"
#include "engine/resources/resources.h"
#include "game/content/local_bundles.h"
#include "game/developer/outfit_tool/main_ui_handler.h"
#include "game/developer/outfit_tool/tools_manager.h"
#include "game/foundation/game_variables.h"

using namespace engine;

namespace Qorv::ModelTools {

COMPONENT(ToolsManager, (m_characterHandler, m_modelCamera, m_zoomedCamera), ())

namespace {

template <class Enum>
std::vector<std::string> NamesWithout(std::string_view one, std::string_view other) {
  std::vector<std::string> names;
  for (const EnumName& member : TypeOf<Enum>().names)
    if (member.name.find(one) == one.npos && member.name.find(other) == other.npos)
      names.emplace_back(member.name);
  std::ranges::sort(names);
  return names;
}

}  // namespace

void ToolsManager::OnStart() {
  // The tables have to be there first, because InitContentData files its items out of them.
  InitOutfitData();
  InitContentData();
  if (auto* config = Resources::Get<DefaultInnerwearCoordinationConfig>("DefaultInnerwearCoordinationConfig"))
    GetInnerwearCoordinationConfig = *config;
}

void ToolsManager::InitContentData() {
  for (const auto& [category, table] : outfits_)
    for (const OutfitInfo& layout : table.outfitLayerDatas) FileItem(category, layout);
  MainUIHandler::Instance->InitThemeDropDown(NamesWithout<SubCategory>("Shop", "Sporty"));
  MainUIHandler::Instance->InitModelDropDown(NamesWithout<CharacterPose>("fg_a", "fg_b"));
}

// An item belongs to the theme that its bundle's name begins with, and to every model that it has a place on.
void ToolsManager::FileItem(Category category, const OutfitInfo& layout) {
  const std::string& bundle = layout.assetBundleName;
  const std::string word = MyGame::GameVariables::GetCategoryName(category);
  const auto theme = ValueOf<SubCategory>(bundle.substr(0, bundle.find('_'))).value_or(SubCategory::Modern);
  std::vector<std::string> pictures{layout.id};
  // The card's picture is named by putting _thumb behind the category word: with the word dress,
  // dress_12 also files dress_thumb_12. The id has to be at least as long as that word, since
  // substr throws beyond the end.
  if (!layout.id.ends_with(kOnTheFigure)) pictures.push_back(word + "_thumb" + layout.id.substr(word.size()));
  for (const std::string& picture : pictures) {
    bundleOf_[picture] = bundle;
    for (const Coordinates& place : layout.coordinatesList)
      toolsContent_.AddItems(fmt::format("/{}/{}/{}/{}", NameOf(theme), place.modelId, word, picture));
  }
  // Picture can fetch this one, but it is not filed among the items, so it gets no card of its own
  // here.
  if (!layout.backItemImage.empty()) bundleOf_[layout.backItemImage] = bundle;
  if (category == Category::Ring) bundleOf_[kHand] = bundleOf_[kBehindTheHand] = bundle;
}

bool ToolsManager::LoadCanvasItems(SubCategory theme, CharacterPose model) {
  // The search comes before any change, so a model without a figure leaves the present figure,
  // bundles and details as they are.
  auto figure = std::ranges::find(m_characterHandler, model, [](auto& one) { return one->modelId; });
  if (figure == m_characterHandler.end()) {
    LogError("The outfit tool has no figure of the model {}", NameOf(model));
    return false;
  }
  for (const auto& other : m_characterHandler) other->GetObject()->SetActive(false);
  bundles_.clear();  // the whole wardrobe would not fit into memory
  categoryDetails_ = toolsContent_.WithBorrowed(theme, model);
  current_ = *figure;
  current_->InitCharacter(Picture(GetDefaultSkintone(categoryDetails_)));
  current_->InitializeDefaultInnerwear(GetInnerwearCoordinationConfig, theme);
  ToggleCamera(true);
  return true;
}

std::vector<Category> ToolsManager::GetCanvasList() const {
  std::vector<Category> canvases;
  // A category can occur twice, once with its own items and once with borrowed ones, yet gets one
  // canvas.
  for (const CategoryDetails& detail : categoryDetails_)
    if (std::ranges::count(canvases, detail.category) == 0) canvases.push_back(detail.category);
  std::ranges::sort(canvases, {}, GetSortOrder);
  return canvases;
}

std::vector<std::string> ToolsManager::GetThumbnails(Category category) const {
  std::vector<std::string> names;
  for (const CategoryDetails& detail : categoryDetails_)
    if (detail.category == category) names.insert(names.end(), detail.items.begin(), detail.items.end());
  return names;
}

Sprite* ToolsManager::GetSpriteByName(Category category, const std::string& spriteName) {
  if (std::ranges::count(GetThumbnails(category), spriteName) > 0) return Picture(spriteName);
  LogWarning("GetSpriteByName: '{}' not found in category {}. Make sure content is loaded via Init Content.",
             spriteName, NameOf(category));
  return nullptr;
}

Sprite* ToolsManager::Picture(const std::string& name) {
  auto home = bundleOf_.find(name);
  if (home == bundleOf_.end()) return nullptr;
  // A bundle is opened at its first use. One that fails to open stays as an empty entry, so it is
  // not tried again until the next load clears the map.
  auto [bundle, isNew] = bundles_.try_emplace(home->second);
  if (isNew) bundle->second = Bundle::Open(LocalBundles::Find(home->second));
  return bundle->second ? bundle->second->GetSprite(name).Get() : nullptr;
}

void ToolsManager::ApplyItemToModel(Category category, Sprite* sprite) {
  // Null clears the background, but changes nothing on the figure.
  if (category == Category::BG) MainUIHandler::Instance->ApplyBG(sprite);
  else if (sprite) current_->ApplyItem(category, *sprite);
}

void ToolsManager::ToggleCamera(bool reset) {
  // A reset gives the full view whatever was on; otherwise the view flips.
  const bool isClose = !reset && !m_zoomedCamera->IsActive();
  if (isClose && current_) {
    const glm::vec3 face = current_->m_eyesSprite->GetObject()->WorldPosition();
    m_zoomedCamera->SetLocalPosition({face.x, face.y, m_zoomedCamera->LocalPosition().z});
  }
  m_modelCamera->SetActive(!isClose);
  m_zoomedCamera->SetActive(isClose);
}

void ToolsManager::ResetCharacter() {
  MainUIHandler& screen = *MainUIHandler::Instance;
  screen.ApplyBG(nullptr);
  if (!current_) return;
  current_->ResetToDefault();
  // The canvas of rings stays open through a reset, so the figure has to go back into its mode.
  if (screen.CurrentCategory == Category::Ring) current_->EnterRingMode();
  screen.RefreshRingViewToggle();
}

}  // namespace Qorv::ModelTools
