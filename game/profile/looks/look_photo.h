#pragma once
// A saved look as a photograph, the template "profile/photo". Its file is decoded beside the frames.
#include <memory>

#include "engine/render/texture.h"
#include "engine/ui/fade_group.h"
#include "engine/ui/image.h"
#include "engine/ui/label.h"
#include "game/profile/looks/saved_look.h"

class LookPhoto : public engine::Component {
 public:
  COMPONENT_TYPE(LookPhoto)

  // Name and score at once, the picture when it has come.
  void Show(const SavedLook& look, const std::string& scoreSuffix = {});
  const SavedLook& Look() const { return look_; }
  bool HasPicture() const { return sprite_ != nullptr; }

  // Gives the picture's memory back, and fetches it again. Either does nothing a second time.
  void Drop();
  void Develop();

 private:
  void Present(std::unique_ptr<engine::Sprite> photo, bool isCutOut);

  engine::Ref<engine::Picture> m_looksImage, m_defaultBG;
  engine::Ref<engine::FadeGroup> print;  // both of them
  engine::Ref<engine::Label> m_eventNameText, m_scoreText;
  engine::Ref<engine::Object> scorePatch;
  int pixelWidth = 0;  // of what is kept; 0: as in the file

  SavedLook look_;
  std::unique_ptr<engine::Sprite> sprite_;
  bool isWanted_ = false;
  int call_ = 0;  // what was asked for before the last drop no longer counts
};
