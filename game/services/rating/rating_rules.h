#pragma once
// When the end of a level asks for a rating. The game goes by the first rule; the others are its alternatives.

struct RatingRules {
  // At the level of a run that APP_RATER_LEVEL names, and at the 5th, 8th and 11th, until the player has rated.
  static bool IsDueInSession();
  // By the levels played in all modes; after those, once a run.
  static bool IsDueByGamePlays();
  // Once a day in the first week, twice on its first day. Counts the level; the first day is 1.
  static bool IsDueOnDay(int day);
};
