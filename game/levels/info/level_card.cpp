/*
 * Builds the card that introduces a level: its texts, header, customer requests and the icons of
 * what has to be dressed. InitCustomerRequest drives the work: it sets the details, then fetches
 * the requests, and whether there are any decides the layout. With requests, the card lists them
 * and adds the mandatory icons; without them, the header takes a poster and a fixed height
 * instead. The level comes from the shared CurrentLevel, and the event's name is left in
 * GameDatas.
 */
#include "game/levels/info/level_card.h"

#include <fmt/format.h>

#include "engine/core/log.h"
#include "engine/core/text.h"
#include "engine/render/texture.h"
#include "engine/resources/resources.h"
#include "game/analytics/shared_values.h"
#include "game/content/headers/header_picture.h"
#include "game/foundation/constants/tray_rules.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/scenes/screens.h"
#include "game/foundation/styling/canvases.h"
#include "game/foundation/texts/text_localization.h"
#include "game/gamedata/levels/customer_requests.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/state/game_datas.h"
#include "game/gamedata/tables/game_data_manager.h"
#include "game/levels/info/card_rules.h"
#include "game/levels/info/request_line.h"
#include "game/levels/start/level_facts.h"
#include "game/levels/theme_card.h"
#include "game/persistence/player/qorv_player_state.h"
#include "game/ui/cards/item_prefab.h"

using namespace engine;
using Qorv::GameManager;

COMPONENT_BASE(LevelCard, Component,
               (txtEventName, txtDetails, m_TagText, m_currentLevelNumber, modeText, header, themeCard,
                customerRequestPanel, customerRequestPrefab, customerRequestScrollRect, minCR_CountInScroll,
                m_mandatoryItemsPanel, m_itemPrefab, m_mandatoryGridLayoutGroup, eventheader, InfoSprite,
                InfoSprite2, MakeUpInfoHeader))

namespace {
// About 0.711: the 980 pixels of the poster's height become about 697 units.
constexpr float kDrawn = 768.f / 1080;  // interface units to a pixel of the drawings
}

void LevelCard::InitCustomerRequest() {
  // Comes first because in Multiplayer it sets CurrentLevel::id, by which the requests are looked
  // up.
  SetEventDetails();
  std::vector<std::string> requests;
  // Without a configuration the list stays empty, and the card takes the layout without requests.
  if (const CustomerRequestConfig* wishes = GameManager::customerRequestConfig)
    requests = wishes->GetCustomerRequest(CurrentLevel::id, CurrentLevel::mode);
  DisplayingInfoPopupWithoutCR = requests.empty();
  ShowRequests(requests);
  DisplayingInfoPopupWithoutCR ? ResizeAndRepostionUiForWeddingPlannerEvent() : InitMandatoryItems();
}

void LevelCard::ShowRequests(const std::vector<std::string>& requests) {
  customerRequestPanel->SetActive(!requests.empty());
  Rect& lines = *customerRequestScrollRect->content;
  for (const std::string& key : requests) {
    auto* line = Object::Copy(customerRequestPrefab.Get(), lines.GetObject())->Get<CRPatchUI>();
    line->InitCustomerRequestPatch(key);
    OnRequestAdded(*line);
  }
  // Of a list that scrolls, a piece of the next line shows.
  const auto count = static_cast<int>(requests.size());
  // With a limit of 3, five requests get the height of 3.4 lines and scroll, while two get exactly
  // 2 lines and stay still.
  const bool scrolls = count > minCR_CountInScroll;
  const float shown = scrolls ? static_cast<float>(minCR_CountInScroll) + 0.4f : static_cast<float>(count);
  const float line = customerRequestPrefab->GetRect()->Size().y + lines.Get<VerticalLayout>()->Spacing();
  customerRequestScrollRect->Get<LayoutElement>()->SetPreferredHeight(shown * line);
  customerRequestScrollRect->SetEnabled(scrolls);
}

void LevelCard::SetEventDetails() {
  // The versus level arrives in MultiPlayerEventID. It is copied before anything else, since
  // texts, header, requests and categories go by CurrentLevel::id.
  if (CurrentLevel::mode == GameMode::Multiplayer) CurrentLevel::id = GameDatas::MultiPlayerEventID;
  // The card is the only way into its level: it opens even when a mode fails to describe that.
  Guard("Event Details exception", [this] {
    // If the texts fail, the header is skipped with them, but the number, theme and mode below are
    // still set.
    ShowLevelTexts();
    ShowHeader();
  });
  m_currentLevelNumber->SetText(fmt::format("{:02}", QorvFireBaseEvents::CurrentLevel()));
  // Switches the parent, so that what surrounds the number goes with it.
  m_currentLevelNumber->GetObject()->Parent()->SetActive(!GameManager::IsVuvudorEdadeEvent);
  m_TagText->SetKey(LevelFacts::Theme());
  modeText->SetKey(
      CardRules::ModeKey(CurrentLevel::mode, CurrentLevel::Type(), GameManager::IsVuvudorEdadeEvent));
  // InitCustomerRequest sets the flag after this call and then resizes by itself. This line serves
  // a later call, in which ShowHeader has just replaced the poster.
  if (DisplayingInfoPopupWithoutCR) ResizeAndRepostionUiForWeddingPlannerEvent();
}

void LevelCard::ShowLevelTexts() {
  const GameMode mode = CurrentLevel::mode;
  const int id = CurrentLevel::id;
  GameDatas::eventName = GameDataManager::EventsContest(mode).EventName(id);
  // MakeYourDress takes just the event's name from its contest; the card's own texts and theme
  // card are left alone.
  if (mode == GameMode::MakeYourDress) return;
  const LevelSource* source = LevelSource::Of(mode);
  if (mode == GameMode::SinglePlayer || mode == GameMode::Multiplayer) {
    const char* prefix = mode == GameMode::Multiplayer ? "mp_" : "";
    txtEventName->SetKey(fmt::format("{}eventname_{}", prefix, id));
    txtDetails->SetKey(fmt::format("{}eventdescription_{}", prefix, id));
  } else if (source) {
    // Replaces the contest's name from above with the English text of the same key that the label
    // shows in the player's language.
    GameDatas::eventName = TextLocalization::GetTextInEnglish(source->LevelNameKey(id));
    txtEventName->SetKey(source->LevelNameKey(id));
    txtDetails->SetKey(source->LevelDescriptionKey(id));
  }
  // A level source may map the id to another level number; without a source the id itself is used.
  themeCard->Show(source ? source->GetActualLevelNumber(id) : id);
}

void LevelCard::ShowHeader() {
  Sprite* chosen = GameDatas::mainEventHeaderSprite.Get();
  // The placeholder counts as no choice, so the header is then found by level and mode. With a
  // real choice, a theme that has its own poster still shows InfoSprite2 instead.
  if (!chosen || chosen->name == "EventHeader_PlaceHolder")
    header->Show(CurrentLevel::id, CurrentLevel::mode);
  else
    header->Show(CardRules::HasOwnPoster(CurrentLevel::Theme()) ? Resources::Get<Sprite>(InfoSprite2)
                                                                : chosen);
}

void LevelCard::ResizeAndRepostionUiForWeddingPlannerEvent() {
  // Makeup levels come before the themes with a poster, so a makeup level with such a theme gets
  // the makeup header.
  const std::string& poster = CurrentLevel::Type() == MyGame::LevelType::Makeup ? MakeUpInfoHeader
                              : CardRules::HasOwnPoster(CurrentLevel::Theme())  ? InfoSprite2
                                                                                : InfoSprite;
  const LevelSource* source = LevelSource::Of(CurrentLevel::mode);
  Sprite* own = source ? source->GetEventHeaderInfo(CurrentLevel::id) : nullptr;
  // The picture of the level's own source wins; the poster is loaded only when there is none.
  header->Show(own ? own : Resources::Get<Sprite>(poster));
  eventheader->SetPreferredHeight(980 * kDrawn);
  ToEventNameTitleCase();
}

void LevelCard::ToEventNameTitleCase() {
  // Other languages keep their text and sizes. In English the name is put in capitals, whatever
  // the method's name suggests.
  if (Saved::CurrentLanguage != MyGame::Languages::English) return;
  const std::string name = Upper(txtEventName->Text());
  // The name in capitals is plain text and not a key, so the key that ShowLevelTexts has set is
  // taken off first.
  txtEventName->SetKey("");
  txtEventName->SetText(name);
  txtEventName->SetSize(42);
  txtDetails->SetSize(31);
}

// --- What has to be dressed ---

void LevelCard::InitMandatoryItems() {
  // The panel is optional: a card without one gets no icons.
  if (!m_mandatoryItemsPanel) return;
  // The order comes from the tray's list, and the level's own categories limit which of them
  // appear.
  const std::vector<MyGame::Category> mandatory =
      CardRules::Mandatory(TrayRules::GetMandatoryItemList(),
                           GameDataManager::EventsContest(CurrentLevel::mode).Category(CurrentLevel::id));
  GridLayout& grid = *m_mandatoryGridLayoutGroup;
  for (MyGame::Category category : mandatory)
    Object::Copy(m_itemPrefab.Get(), grid.GetObject())
        ->Get<ItemPrefab>()
        ->SetItemPrefab(Resources::Get<Sprite>(CanvasIcons::GetIcon(category)), category);
  // 12 icons, for example, get cells of 89 drawn pixels, about 63 units. When GridFor has no
  // answer, the grid keeps its present settings.
  if (const auto fit = CardRules::GridFor(static_cast<int>(mandatory.size()))) {
    grid.SetPadding({.top = fit->top * kDrawn});
    grid.SetCellSize(glm::vec2(fit->cell) * kDrawn);
    grid.SetSpacing(glm::vec2(fit->spacingX, fit->spacingY) * kDrawn);
  }
  m_mandatoryItemsPanel->SetActive(!mandatory.empty());
}

void LevelCard::IntMandatoryItem() {
  // Before a level the current look is still that of the last one.
  if (!OpenScreen<StylingScreen>()) return;
  // The card keeps no list of its icons, so they are found again under the panel.
  for (ItemPrefab* item : m_mandatoryItemsPanel->GetAllInChildren<ItemPrefab>()) item->UpdateIconStatus();
}
