/*
 * Shows the name and score of a saved look at once, and fades its picture in when the loader hands
 * it over. Show starts afresh for a new look, while Drop and Develop free and fetch the picture of
 * the same one. Each drop that takes effect raises a counter, and a callback that carries an older
 * count is ignored.
 */
#include "game/profile/looks/look_photo.h"

#include <algorithm>
#include <utility>

#include "engine/object/object.h"
#include "engine/render/screen.h"
#include "engine/tween/interface.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/persistence/saved.h"
#include "game/results/pictures/resource_loader.h"
#include "game/ui/helpers/fill_picture.h"

using namespace engine;

COMPONENT(LookPhoto, (m_looksImage, m_defaultBG, print, m_eventNameText, m_scoreText, scorePatch, pixelWidth),
          ())

void LookPhoto::Show(const SavedLook& look, const std::string& scoreSuffix) {
  look_ = look;
  m_eventNameText->SetKey(look.NameKey());
  m_scoreText->SetText(look.ScoreText(scoreSuffix));
  scorePatch->SetActive(Saved::EndScreenShowScore != 0);
  // Without the drop, Develop would return at once for a photograph that is already wanted, and
  // the old picture would stay.
  Drop();
  Develop();
}

void LookPhoto::Drop() {
  if (!std::exchange(isWanted_, false)) return;
  ++call_;
  // A fade still running would bring the print back after its sprite is gone.
  Tweens::Kill(print.Get());
  print->SetAlpha(0);
  sprite_.reset();
}

void LookPhoto::Develop() {
  // Older versions saved small pictures of the figure alone.
  constexpr int kWidestCutOut = 600;
  if (std::exchange(isWanted_, true)) return;
  // A small window needs less, and an album holds some dozens of them.
  constexpr int kWideScreen = 810;
  // A pixelWidth of 400 becomes 200 on a screen 405 wide and stays 400 from 810 up; 0 stays 0.
  const int width = pixelWidth * std::min(Screen::Size().x, kWideScreen) / kWideScreen;
  ResourceLoader::Develop(look_.filePath, width,
                          [self = Ref(this), call = call_](ResourceLoader::Loaded photo, int fullWidth) {
                            if (self && self->call_ == call && photo)
                              self->Present(std::move(photo), fullWidth <= kWidestCutOut);
                          });
}

void LookPhoto::Present(std::unique_ptr<Sprite> photo, bool isCutOut) {
  sprite_ = std::move(photo);
  FillPicture(*m_looksImage, *sprite_);
  tween::Fade(print.Get(), 1, 0.25f);
  // Hides the background of an earlier look until a new one arrives.
  m_defaultBG->SetEnabled(false);
  if (!isCutOut) return;
  Qorv::GameManager::GetBGSprite(look_.m_gameMode, look_.levelId,
                                 [self = Ref(this), call = call_](Sprite* background) {
                                   if (!self || self->call_ != call || !background) return;
                                   FillPicture(*self->m_defaultBG, *background);
                                   self->m_defaultBG->SetEnabled(true);
                                 });
}
