#pragma once
// What the store gives of one currency for videos. As a plain offer each video pays the same amount. As a timed
// perk it takes several videos, pays a drawn amount and then cools down.
#include <vector>

#include "game/foundation/clock/cooldown.h"
#include "game/foundation/vocabulary.h"

struct Perk {
  static Perk& Of(MyGame::CurrencyType currency);
  static bool AreTimed();

  const MyGame::CurrencyType currency;
  const char* const name;  // in the reports
  const char* const placement;
  const char *const claimTimeKey, *const counterKey, *const valueKey;  // in the settings
  const int& plainAmount;
  const float& intervalSeconds;
  const std::vector<int>& (*const values)();
  bool& isAnnouncementDue;  // the header tells when the running cooldown has ended
  int previousIndex = 0;    // of the value drawn last

  Cooldown Wait() const { return Cooldown::Stored(claimTimeKey, intervalSeconds); }
  // Makes the next claim ready, unless one is under way: draws its amount and asks for all videos.
  void Prepare();
  int Amount() const;
  static int VideosNeeded();
  int VideosLeft() const;
  // Answers whether it was the last one.
  bool CountVideo();
};

// A place in a list of so many, other than the one before wherever there is a choice.
int DrawOtherIndex(int count, int previous);
