// Two small parts that a home page may carry; the scene "Promotions" shows them.
#include "engine/object/object.h"
#include "engine/ui/label.h"
#include "engine/ui/slider.h"
#include "game/foundation/vocabulary.h"
#include "game/ui/popups/popup_transaction.h"

using namespace engine;

// A notice on an object that is hidden until it is opened.
class ViveRavivAlert : public Component {
 public:
  COMPONENT_TYPE(ViveRavivAlert)
  void OpenPopup() { GetObject()->SetActive(true); }
  void ClosePopup() { CloseDialog(GetObject()); }
  bool IsAlertActive() const { return GetObject()->IsActiveInHierarchy(); }
  void OnBackButtonHandler() { ClosePopup(); }
};
COMPONENT(ViveRavivAlert, (), (OpenPopup, ClosePopup, OnBackButtonHandler))

struct IncompletePlayData {
  GameMode mode = GameMode::NONE;
  int eventId = 0, levelId = 0, contestId = 0;
  float progressValue = 0;
  bool IsVuvudorEdadeEvent = false;
};

// How far the player has come in something that she has begun.
class ContinuePlayingThumbnail : public Component {
 public:
  COMPONENT_TYPE(ContinuePlayingThumbnail)
  Ref<Label> title;
  Ref<Slider> progressBar;
  Ref<Image> thumbnailImage;

  void Setup(const IncompletePlayData& data) { progressBar->SetValue(data.progressValue); }
};
COMPONENT(ContinuePlayingThumbnail, (title, progressBar, thumbnailImage), ())
