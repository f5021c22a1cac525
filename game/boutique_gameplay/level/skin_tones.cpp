/*
 * Offers the model's skin tones as cards and keeps their marks in step with the manager's current
 * tone. A tap goes through the card's callback to SelectionCallback, which stores the tone,
 * changes the large picture and raises UpdateUIAction. The cards listen to that event and compare
 * their own id with the current one.
 */
#include "game/boutique_gameplay/level/skin_tones.h"

#include "engine/layout/layouts.h"
#include "engine/object/object.h"
#include "engine/resources/resources.h"
#include "game/analytics/events/design_mode.h"
#include "game/boutique_gameplay/level/toast_manager.h"
#include "game/boutique_gameplay/session/myd_manager.h"

using namespace engine;

COMPONENT(ModelThumbnail, (thumbnailIcon, selectionImage), (SelectThumbnail))
COMPONENT(SkintoneSelection, (contentParent, currentModelImage), (OnNextClicked))

void ModelThumbnail::MakeAll(Object& parent, const Callback& selectionCallBack) {
  for (int place = 0; const auto& tone : MYDManager::Instance().GetModelCanvasData().skintoneSelectionData) {
    auto* card = Layouts::Make("design/skin-tone", &parent)->Get<ModelThumbnail>();
    card->GetObject()->name = fmt::format("MYDSkintone_{}", place++);
    card->_modelData = tone;
    // Each card has its own copy. The one from OnStart holds a pointer to the selection screen, so
    // these cards must not be tapped after that is gone.
    card->_selectionCallBack = selectionCallBack;
    card->thumbnailIcon->SetSprite(Resources::Get<Sprite>(tone.thumbnail));
    card->UpdateUI();
    // UpdateUI above sets the first state, and this keeps it right when another card is chosen.
    SkintoneSelection::UpdateUIAction.Add(card, &ModelThumbnail::UpdateUI);
  }
}

void ModelThumbnail::UpdateUI() {
  selectionImage->SetActive(MYDManager::Instance().CurrentSkintone() == _modelData.skintneID);
}

void ModelThumbnail::SelectThumbnail() {
  if (_selectionCallBack) _selectionCallBack(_modelData);
}

void SkintoneSelection::OnStart() {
  const MYDManager& manager = MYDManager::Instance();
  ModelThumbnail::MakeAll(*contentParent, [this](const MYDSkintonesData& tone) { SelectionCallback(tone); });
  for (const MYDSkintonesData& tone : manager.GetModelCanvasData().skintoneSelectionData)
    if (tone.skintneID == manager.CurrentSkintone()) SelectionCallback(tone);
  MYDToastManager::TellOfCanvas(MyGame::Category::Skintone);
}

void SkintoneSelection::SelectionCallback(const MYDSkintonesData& tone) {
  MYDManager::Instance().SetCurrentSkintone(tone.skintneID);
  currentModelImage->SetSprite(Resources::Get<Sprite>(tone.displayImage));
  // Raised after the manager has the new tone; the other way round, the cards would mark the
  // former one.
  UpdateUIAction.Raise();
}

void SkintoneSelection::OnNextClicked() {
  QorvFireBaseEvents::myd_screen("create", MYDManager::Instance().CurrentSkintone(), "tap", "next");
  MYDManager::Instance().StartGameplay();
}
