/*
 * Plays the reveal in steps that share a few fields. PrepareAnimation must come first: it stores
 * stars_, from which the title, its colour and the star loop follow, and loads the picture into
 * look_. StarAnimation and CongratulationEnterAnimation then move the scene objects, and both wait
 * through Pause. Skip sets one flag that empties those waits, so the same code reaches the same
 * end without delay.
 */
#include "game/results/screen/result_card.h"

#include "engine/render/atlas.h"
#include "engine/scene/background.h"
#include "engine/time/clock.h"
#include "engine/tween/interface.h"
#include "engine/tween/objects.h"
#include "game/gamedata/state/game_datas.h"
#include "game/persistence/saved.h"
#include "game/results/pictures/picture_files.h"
#include "game/results/screen/result_title.h"
#include "game/results/show.h"
#include "game/services/sound/sound_manager.h"
#include "game/ui/helpers/fill_picture.h"

using namespace engine;

COMPONENT(ResultCard,
          (m_canvasGroup, photo, seal, titleBanner, picture, caption, m_scoreText, m_titleText, tape, starRow,
           celebration, praiseColor, comfortColor, starSounds, m_delay),
          (Skip, DisplayText))

Routine ResultCard::PrepareAnimation(int stars) {
  stars_ = stars;
  HandleScoreTitleLocalisationText();
  m_canvasGroup->SetAlpha(0);
  m_scoreText->SetText("0");
  seal->SetActive(Saved::EndScreenShowScore == 1);
  titleBanner->SetActive(false);
  co_await ShowLook();
}

// The level's own picture stands in for a look of which there is none.
Routine ResultCard::ShowLook() {
  show::LevelName(caption.Get());
  // Shared by this routine and the background work, so the result lives until both are done with
  // it. Without a submitted picture it stays empty.
  const auto photo = std::make_shared<Atlas::Prepared>();
  co_await Background::Run([photo, png = LookPictures::submitted] {
    if (png) *photo = Atlas::Prepare(Pixels::Decode(*png, "look"));
  });
  look_ = Atlas::AddPrepared(std::move(*photo), "look");
  if (const Sprite* shown = look_ ? look_.get() : GameDatas::mainEventHeaderSprite.Get())
    FillPicture(*picture, *shown);
}

void ResultCard::HandleScoreTitleLocalisationText() {
  const ResultTitle title = ResultTitle::Next(stars_);
  isPraised_ = title.isPraise;
  m_titleText->SetKey(title.key);
  m_titleText->SetColor(isPraised_ ? praiseColor : comfortColor);
}

Routine ResultCard::Pause(float seconds) {
  // The flag is looked at every frame, so a tap also ends a wait that is already running.
  const double end = Time::Now() + seconds;
  while (!skipAnimation && Time::Now() < end) co_await NextFrame();
}

Routine ResultCard::StarAnimation() {
  // The tilt set in the scene is where the movement ends: a photo at 10 degrees starts at 33 and
  // turns back.
  const float tilt = photo->LocalRotation().z;
  photo->SetLocalRotation({0, 0, tilt * 3.3f});
  photo->SetLocalScale(glm::vec3(1.3f));
  tween::Fade(m_canvasGroup.Get(), 1, 0.25f);
  tween::RotateZ(photo.Get(), tilt, 0.35f).Ease(Ease::OutBack);
  tween::Scale(photo.Get(), 1, 0.35f).Ease(Ease::OutBack);
  SoundManager::Instance().PlayOneShotSound(GameSoundType::CameraClick);
  co_await Pause(0.5f);

  const std::span<Object* const> row = starRow->Children();
  const int count = std::min<int>(stars_, row.size());
  for (int star = 0; star < count; ++star) {
    // Stops the slide to the star before, so that two never pull the tape at once. In a row of
    // ten, the third star lies at 0.3.
    Tweens::Kill(tape.Get());
    tween::Slide(tape.Get(), (star + 1.f) / row.size(), m_delay).Ease(Ease::Linear);
    co_await Pause(m_delay);
    m_scoreText->SetText(std::to_string(star + 1));
    show::PopIn(row[star]->Find("Fill"), 0.3f);
    row[star]->Find("Effect")->SetActive(true);
    // After a skip the remaining stars appear in one go, and their sounds would all ring together.
    if (!skipAnimation && star < std::ssize(starSounds)) show::Sound(starSounds[star].Get());
  }
  tween::PunchScale(seal.Get(), glm::vec3(0.3f), 0.4f, 4);
}

Routine ResultCard::CongratulationEnterAnimation() {
  show::PopIn(titleBanner.Get(), 0.3f);
  celebration->SetActive(isPraised_);
  SoundManager::Instance().PlayOneShotSound(isPraised_ ? GameSoundType::BridalPartyHighScore
                                                       : GameSoundType::BridalPartyAverageScore);
  co_await Pause(0.5f);
}
