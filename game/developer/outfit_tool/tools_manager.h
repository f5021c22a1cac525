#pragma once
// The hub of the outfit tool, the scene "OutfitTool": there an artist corrects the drawing order, place and
// size of items and exports the layout tables. Nothing in the game opens it.
//   loading.cpp  pictures, figures and cameras        tables.cpp  the layout tables and their export
#include <map>
#include <memory>

#include "engine/bundles/bundle.h"
#include "engine/object/object.h"
#include "game/developer/outfit_tool/character_handler.h"
#include "game/gamedata/items/outfit_datas.h"

namespace Qorv::ModelTools {

class ToolsManager : public engine::Component {
 public:
  COMPONENT_TYPE(ToolsManager)
  static inline engine::Ref<ToolsManager> Instance;

  std::vector<engine::Ref<CharacterHandler>> m_characterHandler;  // one for each model that can be loaded
  engine::Ref<engine::Object> m_modelCamera, m_zoomedCamera;

  // --- What is being edited ---
  // False, with an error in the log, for a model without a figure.
  bool LoadCanvasItems(SubCategory theme, CharacterPose model);
  // In the order in which they are listed.
  std::vector<Category> GetCanvasList() const;
  std::vector<std::string> GetThumbnails(Category category) const;
  // Of the loaded pictures; null, with a warning in the log, for any other.
  engine::Sprite* GetSpriteByName(Category category, const std::string& spriteName);
  // Of anything that the wardrobe's bundles hold; null for what they do not.
  engine::Sprite* Picture(const std::string& name);
  // Null before the first load.
  CharacterHandler* GetCurrentCharacter() const { return current_.Get(); }

  void ApplyItemToModel(Category category, engine::Sprite* sprite);
  // Between the whole figure and the face.
  void ToggleCamera(bool reset);
  void ResetCharacter();

  // --- The layout tables. They are the tool's own copies, and every start reads those that ship ---
  // An empty one for a category that has none.
  OutfitDatas& GetOutfitData(Category category) { return outfits_[category]; }
  OutfitInfo* GetOutfitInfo(Category category, const std::string& outfitId);
  // Empty for an item without a layout.
  std::string GetOutfitLayerName(Category category, const std::string& outfitId);
  void SaveLayerData(Category category, const std::string& outfitId, int layer);
  // For the loaded model. Category::None stands for the default innerwear.
  void SaveCoordinationData(Category category, const std::string& outfitId, ItemCoordinate place);
  // Keeps, until the tool ends, where the loaded model has its default innerwear now.
  void SaveInnerwearCoordinate();
  // Into "Outfit/" of the player's folder. False, with an error in the log, when a file cannot be written.
  bool SaveOutfitDataJSON(Category category);
  bool SaveAllOutfitDataJSON();

  DefaultInnerwearCoordinationConfig GetInnerwearCoordinationConfig;

  void OnCreate() override { Instance = this; }
  void OnStart() override;

 private:
  void InitContentData();
  void InitOutfitData();
  void FileItem(Category category, const OutfitInfo& layout);

  ToolsContent toolsContent_;
  std::vector<CategoryDetails> categoryDetails_;
  std::map<Category, OutfitDatas> outfits_;
  std::map<std::string, std::string> bundleOf_;  // by the name of a picture
  std::map<std::string, std::unique_ptr<engine::Bundle>> bundles_;
  engine::Ref<CharacterHandler> current_;
};

}  // namespace Qorv::ModelTools
