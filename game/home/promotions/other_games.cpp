/*
 * Tells which game of the house a campaign belongs to, and turns the loaded promotion table into a
 * list of entries.
 */
#include "game/home/promotions/other_games.h"

#include <algorithm>
#include <nlohmann/json.hpp>

#include "engine/core/text.h"
#include "engine/resources/resources.h"
#include "game/gamedata/state/game_datas.h"
#include "game/home/promotions/feed.h"

using namespace engine;

const OtherGames& OtherGames::Get() { return Resources::Table<OtherGames>("OtherGames"); }

const OtherGame& OtherGames::OfCampaign(std::string_view campaign) const {
  // Upper and lower case do not matter: a token "Qm" is found in "SPRING_QM_2". An empty token
  // would be found in every campaign.
  auto isInIt = [=](const std::string& token) {
    return Lower(campaign).find(Lower(token)) != std::string::npos;
  };
  return std::ranges::any_of(quillmark.tokens, isInIt) ? quillmark : pvw;
}

std::vector<AlsoPlayEntry> AlsoPlayEntry::All() {
  using PromotionFeed::Text;
  std::vector<AlsoPlayEntry> entries;
  const Json& table = GameDatas::AlsoPlayData;
  // The keys have to run from "1" without gaps, as three members are read as "1", "2" and "3". A
  // table that is no object gives an empty list.
  for (int number = 1; table.is_object() && number <= static_cast<int>(table.size()); ++number) {
    const Json entry = PromotionFeed::Part(table, std::to_string(number));
    entries.push_back({number, Text(entry, "campaign"), Text(entry, "image_url"), Text(entry, "click_url")});
  }
  return entries;
}
