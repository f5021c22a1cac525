/*
 * Dresses one tile of a home page row from its entry and from the look that the collection holds
 * for the entry's mode and sequence. Init stores the entry and position first, because the
 * colours, tag, lock and second line are all worked out from these fields. What depends on the
 * entry alone is shown before the look is fetched, so a tile without a look still gets its
 * colours, tag and lock.
 */
#include <algorithm>
#include <vector>

#include "engine/core/log.h"
#include "engine/object/object.h"
#include "engine/render/texture.h"
#include "engine/resources/resources.h"
#include "engine/text/capitals.h"
#include "engine/ui/layout.h"
#include "game/foundation/constants/level_rules.h"
#include "game/foundation/texts/text_localization.h"
#include "game/foundation/texts/translated.h"
#include "game/gamedata/levels/style_event_access.h"
#include "game/home/screen/main_menu.h"
#include "game/home/sections/home_screen_manager.h"
#include "game/home/sections/section_row.h"
#include "game/persistence/saved.h"

using namespace engine;

namespace Qorv {

COMPONENT(SectionItemUI, (titleText, lineText, thumbnailImage, m_newTag, ground, lock, colours),
          (OnClickSpecialRecommendation, OnClickMiniGame, OnClickMoreGame))

void SectionItemUI::Init(const HomeScreenList& data, int position) {
  currentData_ = data;
  uiPosition_ = position;
  ShowColours();
  ShowTag();
  ShowLock();
  const DataRequiredPerMode* look = HomeScreenManager::GetDataPerMode(data.ModeOption, data.Sequence);
  // Title, second line and picture stay as the template has them, and buttonName_ keeps its value.
  if (!look) return;
  buttonName_ = look->buttonName;
  if (titleText && !look->bannerTextKey.empty()) {
    // Small tiles shout, in English.
    const bool isLoud = data.ModeOption == MODEOPTION::MiniGame || buttonName_ == ButtonName::vote_n_win;
    // Capitals are made from the finished text, so this title is set as plain text and not by key.
    if (isLoud && Saved::CurrentLanguage == MyGame::Languages::English)
      titleText->SetText(Capitals(TextLocalization::Get(look->bannerTextKey)));
    else titleText->SetKey(look->bannerTextKey);
  }
  if (lineText) ShowLine(look->bannerTextKey);
  if (thumbnailImage && !look->bannerImage.empty())
    if (auto* picture = Resources::Get<Sprite>(look->bannerImage)) ShowPicture(*picture);
}

// Concerns only StyleChallenge tiles. While the mode is closed, the lock with its text takes the
// place of the second line and the "Go" object.
void SectionItemUI::ShowLock() {
  const MainMenuScript* home = MainMenuScript::instance.Get();
  if (!lock || !home || currentData_.ModeOption != MODEOPTION::StyleChallenge) return;
  const bool isLocked = !StyleEventAccess::IsModeOpen();
  lock->SetActive(isLocked);
  lock->GetInChildren<Label>()->SetText(home->mpUnlockText);
  if (lineText) lineText->SetEnabled(!isLocked);
  if (Object* play = GetObject()->Find("Go")) play->SetActive(!isLocked);
}

// Places fill the tile; figures stand in it.
void SectionItemUI::ShowPicture(Sprite& picture) {
  thumbnailImage->SetSprite(&picture);
  auto* fitter = thumbnailImage->Get<AspectFitter>();
  if (!fitter) return;
  const glm::vec2 size = picture.FullSize();
  // A picture of 1600 by 900 gets the ratio 1.78 and covers the tile. A square one is not wider
  // than high, so it is fitted inside.
  fitter->SetRatio(size.x / size.y);
  fitter->SetMode(size.x > size.y ? AspectMode::EnvelopeParent : AspectMode::FitInParent);
}

void SectionItemUI::ShowColours() {
  if (!ground || colours.empty()) return;
  // The colours repeat along the row: with 3 sets, position 4 takes the set at index 1. The check
  // for an empty list above keeps the modulo from dividing by zero.
  const TileColours& own = colours[static_cast<std::size_t>(uiPosition_) % colours.size()];
  ground->SetColor(own.upper);
  ground->SetGradient(own.lower);
  for (Label* label : {titleText.Get(), lineText.Get()})
    if (label) label->SetColor(own.ink);
}

void SectionItemUI::ShowLine(const std::string& titleKey) {
  const std::string key = titleKey + "_line";
  if (currentData_.ModeOption == MODEOPTION::StyleDiary) {
    const int levels = LevelRules::GetMaxLevel(GameMode::SinglePlayer);
    // Names the level to play next, but never one beyond the last. With 50 levels, 9 played gives
    // 10 of 50, and 50 played still gives 50 of 50.
    const int next = std::min(Saved::LevelsPlayed + 1, levels);
    lineText->SetText(Translated("level_x_of_y", next, levels));
  } else if (TextLocalization::Exists(key)) {
    lineText->SetKey(key);
  } else {
    // A mode without a text for its line hides the whole object, so no template text shows.
    lineText->GetObject()->SetActive(false);
  }
}

void SectionItemUI::ShowTag() {
  if (!m_newTag) return;
  m_newTag->SetActive(!currentData_.tagText.empty());
  if (auto* label = m_newTag->GetInChildren<Label>()) label->SetText(currentData_.tagText);
  // A colour that cannot be parsed leaves the patch as it is.
  auto colour = Color::Parse(currentData_.TagColor);
  if (auto* patch = m_newTag->GetInChildren<Image>(); patch && colour) patch->SetColor(*colour);
}

}  // namespace Qorv
