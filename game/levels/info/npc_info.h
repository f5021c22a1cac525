#pragma once
// A word from the mentor over any screen. On a level with one companion, that one says it instead.
#include <functional>
#include <string>
#include <vector>

#include "engine/ui/button.h"
#include "engine/ui/label.h"

struct Companion;

enum class NPCFaceType { None = -1, Happy, Normal, Sad };

// Who speaks: a round picture, and which of the six frames goes around it.
struct NPCFace {
  std::string picture;  // empty: the frame keeps the one that it has
  int frame = 0;

  static NPCFace Of(const std::vector<Companion>& companions, NPCFaceType faceType);
};

class NPCInfo : public engine::Component {
 public:
  COMPONENT_TYPE(NPCInfo)
  static inline engine::Ref<NPCInfo> Instance;

  // yPos is the height of its box above the middle of the screen. Without a text there is no button, and a tap
  // anywhere closes it.
  static void CreateNPCPopup(const std::string& description, float yPos, float backPanelOpacity,
                             const std::string& outerButtonText, std::function<void()> onClose,
                             NPCFaceType faceType);
  // The one that slides in over the comparison of before and after.
  static void CreateNPCPopup(const std::string& description, float yPos, float backPanelOpacity,
                             std::function<void()> onClose, NPCFaceType faceType);
  void DestroyPopup();

  engine::Ref<engine::Label> m_DescriptionText, m_OuterButtonText;
  engine::Ref<engine::Object> m_OuterButton, m_SmallPopup;
  std::vector<engine::Ref<engine::Button>> m_CloseButtons;
  engine::Ref<engine::Image> m_BackPanel;
  std::vector<engine::Ref<engine::Object>> m_NPCParent;  // the frames, each with an image "Face"

  void OnCreate() override;

 private:
  void ShowFace(NPCFaceType faceType);

  std::function<void()> onClose_;
  bool triggerMentorPopupEvent = false;
};
