#pragma once
// The other games of the house, as they are promoted without any server: the resource "OtherGames".
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/values.h"

struct OtherGame {
  std::string campaign;             // its name in the reports
  std::vector<std::string> tokens;  // parts of the names of its campaigns, the surest first
  std::string titleKey;
  std::string banner;  // path of its picture
  std::string storeAddress;
};
DESCRIBE(OtherGame, campaign, tokens, titleKey, banner, storeAddress)

struct OtherGames {
  static const OtherGames& Get();

  OtherGame pvw, quillmark;     // by the names of their buttons
  std::string offlineCampaign;  // reported for what is shown without a network
  std::string code, otherCode;  // two spellings of one game in the names of campaigns

  // The first game, unless the campaign is one of the second.
  const OtherGame& OfCampaign(std::string_view campaign) const;
};
DESCRIBE(OtherGames, pvw, quillmark, offlineCampaign, code, otherCode)

// An entry of GameDatas::AlsoPlayData: a game that is promoted now.
struct AlsoPlayEntry {
  int number = 0;  // from 1; it names the files of its pictures
  std::string campaign, imageUrl, clickUrl;

  // In the order of their numbers. What an entry lacks is empty.
  static std::vector<AlsoPlayEntry> All();
};
