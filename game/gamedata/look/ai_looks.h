#pragma once
// Ready-made looks that the AI stylist offers in some levels.
#include <string>
#include <vector>

#include "engine/core/text.h"
#include "game/foundation/vocabulary.h"

namespace Qorv::AIStylist {

struct AILevelInfos {
  std::string name;                // "ailook3"
  std::vector<std::string> items;  // item ids
  std::string productId;           // under which it is sold alone ...
  int diamondCostForLook = 0;

  // "ailook_video_3", "ailook_thumb_3", "ailook3_text"; empty for a look without a name.
  std::string videoName() const { return Numbered("ailook_video_"); }
  std::string thumbnailName() const { return Numbered("ailook_thumb_"); }
  std::string overlayTextKey() const { return name.empty() ? "" : name + "_text"; }

 private:
  std::string Numbered(const char* what) const {
    return name.empty() ? "" : what + engine::ReplaceAll(name, "ailook", "");
  }
};
DESCRIBE(AILevelInfos, name, items, productId, diamondCostForLook)

// The looks of one level.
struct AIVideoInfos {
  int level = 0;  // number of the regular level
  std::string model, theme;
  std::vector<AILevelInfos> aiLevelInfos;
  std::string setProductId;  // ... and all of them together
  int diamondCostForSet = 0;
  std::string _bundle;           // where it is not named after theme and model
  std::string videoUrl;          // the folder of the videos: a web address, or one that ships
  bool is2DAILook = false;       // the looks have no videos, and go straight onto the model
  bool isCenterAligned = false;  // up to three cards have no margin at their left
  bool isShowNextText = false;   // in events and challenges: other levels' looks are still to come

  // That of the thumbnails.
  std::string bundle() const {
    return engine::Lower(_bundle.empty() ? theme + "_" + model + "_ailook" : _bundle);
  }
};
DESCRIBE(AIVideoInfos, level, model, theme, aiLevelInfos, setProductId, diamondCostForSet, _bundle, videoUrl,
         is2DAILook, isCenterAligned, isShowNextText)

struct AIStylist2DLookItem {
  std::string fileName;  // item id
  MyGame::Category category = MyGame::Category::None;
};

// A look that is put straight onto the model.
struct LookOnModel {
  std::vector<MyGame::Category> categories;
  std::vector<AIStylist2DLookItem> ai2dLookItems;         // of all looks of the set
  std::vector<AIStylist2DLookItem> ai2dLookItemsPerLook;  // of the one that is shown
};

}  // namespace Qorv::AIStylist
