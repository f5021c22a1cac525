/*
 * Lets the player pick a language from a set of toggles and applies it after a confirmation. A
 * tapped LanguageButtonUI calls OnLanguageSelected, which keeps the choice in m_languageSelected
 * and opens the alert; OnClickOkButton then passes it to ChangeLanguage. ToggleLanguages sets the
 * buttons from Saved::CurrentLanguage when the panel is created or shown and after either answer.
 * Back presses arrive through Settings, since the panel doesn't register for them itself.
 */
#include "game/services/settings/language_selection_panel.h"

#include <algorithm>

#include "engine/object/object.h"
#include "engine/scene/scenes.h"
#include "engine/ui/label.h"
#include "engine/ui/toggle.h"
#include "game/analytics/events/navigation.h"
#include "game/foundation/game_variables.h"
#include "game/foundation/scenes/go.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/strings.h"
#include "game/foundation/texts/text_localization.h"
#include "game/gamedata/state/game_datas.h"
#include "game/gamedata/tables/game_data_manager.h"
#include "game/persistence/saved.h"
#include "game/services/settings/settings.h"
#include "game/ui/popups/popup_transaction.h"

using MyGame::FTUEStates;
using MyGame::Languages;

COMPONENT(LanguageButtonUI, (m_language, m_languageSelectionPanel), ())
COMPONENT(LanguageSelectionPanel, (m_panel, m_languageAlertPanel, m_languagePanel, disabledLanguages),
          (OnClickOkButton, OnClickNoButton, OnClickCloseButton))

// --- A button ---

void LanguageButtonUI::OnCreate() {
  GetInChildren<engine::Label>()->SetText(LanguageSelectionPanel::OwnName(m_language));
  if (!m_languageSelectionPanel) m_languageSelectionPanel = GetInParents<LanguageSelectionPanel>();
  // The new state is dropped here, so a toggle going off is passed on as well; OnLanguageSelected
  // looks up whether the button is on.
  Get<engine::Toggle>()->changed.Add(this, [this](bool) {
    if (m_languageSelectionPanel) m_languageSelectionPanel->OnLanguageSelected(m_language);
  });
}
bool LanguageButtonUI::IsToogleOn() const { return Get<engine::Toggle>()->IsOn(); }
void LanguageButtonUI::Set(bool on, bool notify) {
  if (notify) Get<engine::Toggle>()->SetOn(on);
  else Get<engine::Toggle>()->SetOnQuietly(on);
}

// --- The panel ---

std::string LanguageSelectionPanel::OwnName(Languages language) {
  return TextLocalization::Get("language_name", static_cast<int>(language));
}

void LanguageSelectionPanel::OnCreate() {
  for (LanguageButtonUI* button : Buttons())
    if (std::ranges::count(disabledLanguages, button->GetLanguage())) button->GetObject()->SetActive(false);
  ToggleLanguages();
}

std::vector<LanguageButtonUI*> LanguageSelectionPanel::Buttons() const {
  return m_languagePanel->GetAllInChildren<LanguageButtonUI>();
}

void LanguageSelectionPanel::ToggleLanguages() {
  // Set without notifying, because a notified change would come back through OnLanguageSelected as
  // if the player had tapped.
  for (LanguageButtonUI* button : Buttons())
    button->Set(button->GetLanguage() == Saved::CurrentLanguage, false);
}

bool LanguageSelectionPanel::IsOpen() const { return m_panel->GetObject()->IsActive(); }
void LanguageSelectionPanel::ShowPanel() {
  QorvFireBaseEvents::DisplayLanguage("shown");
  ToggleLanguages();
  m_panel->EnablePanel();
}
void LanguageSelectionPanel::HidePanel() {
  QorvFireBaseEvents::DisplayLanguage("close");
  m_panel->DisablePanel();
}

bool LanguageSelectionPanel::GetToggleFromList(Languages language) const {
  return std::ranges::any_of(Buttons(), [&](LanguageButtonUI* button) {
    return button->GetLanguage() == language && button->IsToogleOn();
  });
}

void LanguageSelectionPanel::OnLanguageSelected(Languages language) {
  // A toggle that went off, or the language already in use, ends here without a question.
  if (!GetToggleFromList(language) || language == Saved::CurrentLanguage) return;
  m_languageSelected = language;
  m_languageAlertPanel->SetActive(true);
  m_languageAlertPanel->GetInChildren<PopupTransaction>()->EnablePanel();
}

void LanguageSelectionPanel::OnClickOkButton() {
  m_languageAlertPanel->SetActive(false);
  // Done before ChangeLanguage, so that the step set back is in place when that saves the player's
  // data.
  if (Saved::FTUE == FTUEStates::FTUESessionSecondDone) Saved::FTUE = FTUEStates::FTUESessionSecond;
  ChangeLanguage(m_languageSelected);
  ToggleLanguages();
}

void LanguageSelectionPanel::OnClickNoButton() {
  // The refused button is still on, so the toggles return to the saved language.
  ToggleLanguages();
  CloseDialog(m_languageAlertPanel.Get());
}

void LanguageSelectionPanel::OnClickCloseButton() {
  ReportSettingTap("tap", "close");
  HidePanel();
}

void LanguageSelectionPanel::OnBackButtonPressed() {
  // One press closes one layer: the alert counts as No, and the next press hides the panel.
  if (m_languageAlertPanel->IsActive()) OnClickNoButton();
  else HidePanel();
}

void LanguageSelectionPanel::ChangeLanguage(Languages language) {
  // The exchange keeps the old language for the report, and the new one is in Saved before
  // SavePlayerData runs.
  const Languages previous = std::exchange(Saved::CurrentLanguage, language);
  QorvFireBaseEvents::LogLanguageChange(GameAction::change_language, engine::NameOf(previous),
                                        MyGame::GameVariables::GetLanguageName(language));
  TextLocalization::SelectLanguage(std::string(engine::NameOf(language)));
  Saved::ChangedLanguage = true;
  // Settings::OnCreate lowers this again when the settings are next created.
  GameDatas::isSetting = true;
  GameDataManager::SavePlayerData(true);
  // The home screen has built its page from texts; the others show theirs by keys.
  if (engine::Scenes::IsOpen(Strings::SCENE_MAIN_MENU)) GoStraightTo(Place::home);
  else if (engine::Scenes::IsOpen(Strings::SCENE_SCORE_SCENE))
    LevelLoader::UnloadAdditive(Strings::SCENE_SETTINGS);
  else HidePanel();
  // Raised last, so that listeners find the texts and Saved already switched.
  OnLanguageChanged();
}
