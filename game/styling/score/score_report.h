#pragma once
// The score card of the preview (template "styling/score-card"): which canvases the look covers. A tap on one
// leads back to it.
#include <functional>
#include <map>
#include <vector>

#include "engine/ui/image.h"
#include "engine/ui/label.h"
#include "game/foundation/vocabulary.h"

// What the card says, without a scene.
struct ScoreCard {
  struct Row {
    MyGame::Category category;
    int score = 0;        // its points; hair and filters have none
    bool isWorn = false;  // there is an item
    bool isNone = false;  // the player has chosen to do without
    bool operator==(const Row&) const = default;
  };
  std::vector<Row> rows;  // what may be improved comes first
  int itemsAdded = 0, numberOfUnusedItems = 0;
  bool isComplete = false;  // a look of the stylist's, whatever it leaves out

  // From the canvases of a level, in any order.
  static ScoreCard Of(std::vector<Row> canvases, bool isMakeupLevel);
  bool HasAllItemsBeenUsed() const { return isComplete || itemsAdded >= static_cast<int>(rows.size()); }
};

// One canvas on the card.
class ScoreReportPrefab : public engine::Component {
 public:
  COMPONENT_TYPE(ScoreReportPrefab)
  void InitScoreReport(const ScoreCard::Row& row);
  void OnClickIconButton();

  engine::Ref<engine::Image> m_itemImage;
  engine::Ref<engine::Object> m_notAppliedIcon, m_appliedIcon, noneIcon;
  engine::Ref<engine::Object> optionalIcon;  // of a design, which needs no more than its dress
  engine::Ref<engine::Label> m_scoreText;

 private:
  ScoreCard::Row row_{MyGame::Category::None};
};

// It is filled and slides up whenever it is shown.
class InGameScoreReport : public engine::Component {
 public:
  COMPONENT_TYPE(InGameScoreReport)
  bool HasAllItemsBeenUsed() const { return card_.HasAllItemsBeenUsed(); }
  int NoOfItemsUnused() const { return card_.numberOfUnusedItems; }
  // Reports the card, unless the preview is only coming back from the full screen.
  void TriggerFirebaseEvent(const std::string& action, const std::string& buttonType,
                            bool withTimeSpent) const;

  engine::Ref<engine::Object> m_scoreReportPrefab;
  engine::Ref<engine::Label> m_scoreCardTitle;
  engine::Ref<engine::GridLayout> m_content;
  engine::Ref<engine::HorizontalLayout> topHeaderPanel;
  engine::Ref<engine::Object> allUsedIcon, someMissingIcon;
  engine::Ref<engine::Rect> m_movePanel;
  engine::Ref<engine::Object> m_blockButton;  // keeps fingers off while it moves
  engine::Length loweredHeight = 0;           // what is seen of it before it slides
  float m_slideHoldDelay = 0.8f, m_duration = 1;

  void OnUpdate() override;

 private:
  void OnEnable() override;
  void OnDisable() override;
  void InitScoreReport();
  ScoreReportPrefab& GetScoreReport(MyGame::Category category);
  void FitToRows();
  void SlideUp(float delay, float duration);

  ScoreCard card_;
  float width_ = 0;  // of the lines, as it was when they were laid out
  std::map<MyGame::Category, engine::Ref<ScoreReportPrefab>> scoreReportPrefabPool;
};
