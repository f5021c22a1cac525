#pragma once
// One to five stars that the player gives.
#include <string>
#include <vector>

#include "engine/core/event.h"
#include "engine/ui/button.h"

class StarRater : public engine::Component {
 public:
  COMPONENT_TYPE(StarRater)
  int Rating() const { return rating_; }  // 0 until the player has chosen
  // Lights the stars up to this one, one after another, and puts out those above it.
  void SetRating(int rating);
  engine::Event<> changed;

  std::vector<engine::Ref<engine::Button>> ratingButtons;  // in their order, each with its lit star below it
  float delayForStars = 0.08f;                             // seconds for each star

 private:
  void OnCreate() override;
  engine::Routine Show();
  int rating_ = 0;
};

// A rating and what it is about.
class StarHolder : public engine::Component {
 public:
  COMPONENT_TYPE(StarHolder)
  std::string reviewType;
  int Rating = 0;
};
