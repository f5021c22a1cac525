#pragma once
// The card of a look. A tap plays its video, or puts it straight on; the card of another level only says so.
#include <string>

#include "engine/core/event.h"
#include "engine/ui/label.h"
#include "game/gamedata/look/ai_looks.h"

class CardPicture;

namespace Qorv::AIStylist {

class AIItemThumbnailScript : public engine::Component {
 public:
  COMPONENT_TYPE(AIItemThumbnailScript)
  // The key of the word on a look's card.
  static std::string TagTitleOf(const std::string& lookName);

  void Show(const AIVideoInfos& level, const AILevelInfos& look);
  // Null for a picture that did not come.
  void SetThumbnailLoaded(engine::Sprite* picture);
  // The card of another level is never marked.
  void SetSelected(bool selected) { thumbSelected->SetActive(selected && !isFromOtherLevel); }
  void OnPlayButtonClicked();

  engine::Event<AIItemThumbnailScript&> OnThumbnailSelected;
  std::string theme, model, videoName, aiLookName;
  int levelNumber = -1;
  bool isFromOtherLevel = false;

 private:
  void ApplyLookOnly();
  void PlaySelectedVideo();

  engine::Ref<CardPicture> thumbnailIcon;
  engine::Ref<engine::Object> thumbSelected, loadingIndicator, playMark, otherLevelMark;
  engine::Ref<engine::Label> thumbTagTitle, otherLevelText;
};

}  // namespace Qorv::AIStylist
