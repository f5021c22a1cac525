/*
 * Builds the score card of the look and slides it into view. When the card is enabled, the look is
 * scored, each canvas becomes a row, ScoreCard::Of sorts and counts the rows, and pooled tiles
 * show them. The sheet is then fitted to the number of tiles, and again whenever its width
 * changes. A tap on a tile goes back to that canvas, unless the look is being submitted.
 */
#include "game/styling/score/score_report.h"

#include <algorithm>

#include "engine/resources/resources.h"
#include "engine/tween/interface.h"
#include "game/analytics/events/level_start_end.h"
#include "game/analytics/events/styling_level.h"
#include "game/foundation/game_variables.h"
#include "game/foundation/styling/canvases.h"
#include "game/foundation/styling/sections.h"
#include "game/gamedata/look/event_info.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/score/score_calculator.h"
#include "game/persistence/saved.h"
#include "game/styling/in_game_script.h"
#include "game/styling/views/full_screen.h"

using namespace engine;
using MyGame::Category;

COMPONENT(ScoreReportPrefab,
          (m_itemImage, m_notAppliedIcon, optionalIcon, m_appliedIcon, noneIcon, m_scoreText),
          (OnClickIconButton))
COMPONENT(InGameScoreReport,
          (m_scoreReportPrefab, m_scoreCardTitle, m_content, topHeaderPanel, allUsedIcon, someMissingIcon,
           m_movePanel, m_blockButton, loweredHeight, m_slideHoldDelay, m_duration),
          ())

namespace {

using enum MyGame::Category;
// Canvases that are not here get no row.
constexpr Category kOriginalSequence[] = {
    Dress,      Top,          Beach,      Bottom,    Shoes,      Jewellery,
    BG,         Accessory,    Bag,        Handbag,   Prop,       Crown,
    Wheelchair, Face,         Eyes,       Lips,      Hair,       Category::Companion,
    Furniture,  Undergarment, Pet,        BodyArt,   Effects,    Music,
    Groom,      Outerwear,    Vehicle,    Food,      Jumpsuit,   Trail,
    Eyeliner,   Eyelashes,    EyeColor,   Contour,   Blush,      Highlighter,
    Freckles,   Filters,      MYDDress,   MYDSleeve, MYDCutout,  MYDTrail,
    MYDDraping, MYDCollar,    MYDSticker, MYDBelt,   MYDPattern, Rudedizaface,
    Ring};

analytics::NamedNumbers ScoreBoard(const std::vector<ScoreCard::Row>& rows) {
  analytics::NamedNumbers board;
  for (const ScoreCard::Row& row : rows) board.emplace_back(NameOf(row.category), row.score);
  return board;
}

bool IsBackFromFullScreen() { return InGameScript::instance->fullScreenHandler->IsFromPreview(); }

}  // namespace

ScoreCard ScoreCard::Of(std::vector<Row> canvases, bool isMakeupLevel) {
  ScoreCard card;
  std::vector<Row> scored;
  // Walking the fixed sequence, not the input, gives the rows the same order whatever the order of
  // the canvases. A category that occurs twice in the input is used once, with its first row.
  for (Category category : kOriginalSequence) {
    auto row = std::ranges::find(canvases, category, &Row::category);
    if (row == canvases.end() || (isMakeupLevel && !MyGame::GameVariables::IsMakeUpCanvas(category)))
      continue;
    (row->score > 0 || (category == Hair && row->isWorn) ? scored : card.rows).push_back(*row);
    // Worn without points counts as added, though the row stays in the first group unless it is
    // hair. A canvas the player does without counts as neither added nor unused.
    if (row->score > 0 || row->isWorn) ++card.itemsAdded;
    else if (!row->isNone) ++card.numberOfUnusedItems;
  }
  // Rows with points, and worn hair, go last. Dress with 7 points, shoes missing and hair worn
  // without points give shoes, dress, hair, with 2 items added and 1 unused.
  card.rows.insert(card.rows.end(), scored.begin(), scored.end());
  return card;
}

// --- A row ---

void ScoreReportPrefab::InitScoreReport(const ScoreCard::Row& row) {
  row_ = row;
  // Points are shown only if there are some and the setting allows it. Otherwise a used canvas
  // gets the applied icon, as worn hair without points does.
  const bool isUsed = row.score > 0 || row.isWorn,
             showsScore = row.score > 0 && Saved::ShowScoreInScoreCard == 1;
  m_itemImage->SetSprite(Resources::Get<Sprite>(CanvasIcons::GetIcon(row.category)));
  m_itemImage->SetAlpha(!isUsed && row.isNone ? 0.35f : 1);
  // What the customer has asked for brings more than ten points.
  m_scoreText->SetText(showsScore ? fmt::format("{}/10", std::min(row.score, 10)) : "");
  m_appliedIcon->SetActive(isUsed && !showsScore);
  noneIcon->SetActive(!isUsed && row.isNone);
  // Neither used nor declined. Design mode decides which of the two icons marks it, so they never
  // show together.
  const bool isMissing = !isUsed && !row.isNone;
  m_notAppliedIcon->SetActive(isMissing && !IsDesignMode());
  optionalIcon->SetActive(isMissing && IsDesignMode());
}

void ScoreReportPrefab::OnClickIconButton() {
  if (InGameScript::instance->IsSubmitting) return;
  QorvFireBaseEvents::DisplayStyleScore("tap", ScoreBoard({row_}), "category", row_.score > 0 || row_.isWorn,
                                        false);
  InGameScript::instance->RestyleCanvas(row_.category);
}

// --- The card ---

void InGameScoreReport::OnEnable() {
  if (!InGameScript::instance || !InGameScript::instance->m_playerCharacter)
    return;  // the scene is being made
  m_scoreCardTitle->SetKey(Saved::ShowScoreInScoreCard == 1 ? "style_scorecard" : "itemsbutton");
  topHeaderPanel->SetAlign(Saved::ToggleCanvasPanelShift ? AnchorPreset::MiddleRight
                                                         : AnchorPreset::MiddleLeft);
  // Comes before the report, which reads card_, and before the slide, whose starting point depends
  // on the panel's fitted height.
  InitScoreReport();
  TriggerFirebaseEvent("shown", "preview", false);
  m_movePanel->GetObject()->SetActive(Saved::PreviewScreenShowScore);
  SlideUp(m_slideHoldDelay, m_duration);
}

void InGameScoreReport::OnDisable() { Tweens::Kill(m_movePanel.Get()); }

void InGameScoreReport::InitScoreReport() {
  // Called for the points it leaves in GetAllCanvasScore, which are read below. The returned total
  // is not needed here.
  ScoreCalculator::CalculateScoreV2(false, false);
  const InGameScript& screen = *InGameScript::instance;
  const auto& scores = Qorv::GameManager::GetAllCanvasScore;
  // With such a look every canvas is marked as done without, so none counts as missing.
  const bool isComplete = InGameScript::HasUnlockedAiLookApplied();
  std::vector<ScoreCard::Row> canvases;
  for (Category category : screen.ItemCategory())
    canvases.push_back({category, scores.contains(category) ? scores.at(category) : 0,
                        screen.myEvent().getDressIndex(category) > 0,
                        isComplete || screen.IsNoneChoice(category)});
  card_ = ScoreCard::Of(std::move(canvases), IsMakeupLevel());
  card_.isComplete = isComplete;

  for (const ScoreCard::Row& row : card_.rows) {
    ScoreReportPrefab& tile = GetScoreReport(row.category);
    tile.InitScoreReport(row);
    // Tiles from the pool still have their place from an earlier showing, so each is placed anew
    // in the order of the rows.
    tile.GetObject()->SetSiblingIndex(-1);
  }
  FitToRows();
  // Declined canvases still count as rows here: with 5 rows, 4 worn and 1 declined, not all are
  // used, unless the look is complete.
  allUsedIcon->SetActive(HasAllItemsBeenUsed());
  someMissingIcon->SetActive(!HasAllItemsBeenUsed() && !IsDesignMode());
  if (!IsBackFromFullScreen())
    QorvFireBaseEvents::GetItemsAddedScorecardEvent(HasAllItemsBeenUsed() ? "green" : "red",
                                                    ScoreBoard(card_.rows));
}

ScoreReportPrefab& InGameScoreReport::GetScoreReport(Category category) {
  Ref<ScoreReportPrefab>& tile = scoreReportPrefabPool[category];
  // One tile is made for each category the first time it is needed and reused from then on.
  if (!tile) {
    tile = Object::Copy(m_scoreReportPrefab.Get(), m_content->GetObject())->Get<ScoreReportPrefab>();
    tile->GetObject()->name = fmt::format("{}Score", NameOf(category));
  }
  return *tile;
}

// The sheet is as high as its lines of tiles need, and those are of similar length.
void InGameScoreReport::FitToRows() {
  const int tiles = static_cast<int>(card_.rows.size());
  Rect& grid = *m_content->GetObject()->GetRect();
  const glm::vec2 step = m_content->CellSize() + m_content->Spacing();
  // The last tile of a line needs no spacing after it, so one spacing is added to the width. The
  // extra 1 absorbs rounding. Cells of 90 with a spacing of 10 in a width of 490 give 501 / 100,
  // so 5 fit.
  const int fitting = std::max(static_cast<int>((grid.Size().x + m_content->Spacing().x + 1) / step.x), 1);
  const int lines = (tiles + fitting - 1) / fitting;
  // Both divisions round up. For 12 tiles of which 5 fit, that is 3 lines and then 4 columns, so
  // the lines hold 4, 4 and 4 instead of 5, 5 and 2.
  m_content->SetColumns((tiles + lines - 1) / std::max(lines, 1));
  const float height = static_cast<float>(lines) * step.y;
  width_ = grid.Size().x;
  // Only the difference between the needed and the present height of the grid is added, so the
  // rest of the panel keeps its room: 3 lines of 100 in a grid of 200 add 100.
  m_movePanel->SetHeight(m_movePanel->Size().y + height - grid.Size().y);
}

// The window may change its shape.
void InGameScoreReport::OnUpdate() {
  // FitToRows stores the width it worked with, so the layout is redone only after a change.
  if (m_content->GetObject()->GetRect()->Size().x != width_) FitToRows();
}

void InGameScoreReport::SlideUp(float delay, float duration) {
  m_blockButton->SetActive(true);
  // Starts so low that only loweredHeight is left in view: a panel of 600 with 150 showing starts
  // at -450 and rises to 0.
  m_movePanel->SetAnchoredY(loweredHeight - m_movePanel->Size().y);
  tween::MoveAnchoredY(m_movePanel.Get(), 0, duration).Delay(delay).Ease(Ease::OutBack).OnComplete([this] {
    m_blockButton->SetActive(false);
  });
}

void InGameScoreReport::TriggerFirebaseEvent(const std::string& action, const std::string& buttonType,
                                             bool withTimeSpent) const {
  if (!IsBackFromFullScreen())
    QorvFireBaseEvents::DisplayStyleScore(action, ScoreBoard(card_.rows), buttonType, card_.itemsAdded,
                                          withTimeSpent);
}
