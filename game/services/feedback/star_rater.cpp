/*
 * Turns a click on the button at index i into the rating i + 1, tells the listeners, and then
 * animates the stars one by one.
 */
#include "game/services/feedback/star_rater.h"

#include "engine/tween/objects.h"

using namespace engine;

COMPONENT(StarRater, (ratingButtons, delayForStars), ())
COMPONENT(StarHolder, (reviewType, Rating), ())

static Object* LitStar(const Ref<Button>& button) { return button->GetObject()->Children().front(); }

void StarRater::OnCreate() {
  for (int i = 0; i < std::ssize(ratingButtons); ++i) {
    const Ref<Button>& button = ratingButtons[static_cast<std::size_t>(i)];
    LitStar(button)->SetActive(false);
    button->clicked.Add(this, [this, i] { SetRating(i + 1); });
  }
}

void StarRater::SetRating(int rating) {
  rating_ = rating;
  changed.Raise();
  // Two Show routines at once would pull the same stars in different directions.
  StopRoutines();
  StartRoutine(Show());
}

Routine StarRater::Show() {
  for (int i = 0; i < std::min<int>(rating_, std::ssize(ratingButtons)); ++i) {
    Object* star = LitStar(ratingButtons[static_cast<std::size_t>(i)]);
    // A star caught halfway by a new rating is active but not at scale 1, so it grows again from
    // 0.
    if (star->IsActive() && star->LocalScale().x == 1) continue;
    star->SetActive(true);
    star->SetLocalScale(glm::vec3(0));
    co_await tween::Scale(star, 1, delayForStars);
  }
  // From the right: going from 5 to 2 puts out indices 4, 3 and 2.
  for (int i = static_cast<int>(std::ssize(ratingButtons)) - 1; i >= rating_; --i) {
    Object* star = LitStar(ratingButtons[static_cast<std::size_t>(i)]);
    if (!star->IsActive()) continue;
    co_await tween::Scale(star, 0, delayForStars);
    star->SetActive(false);
  }
}
