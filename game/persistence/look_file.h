#pragma once
// The looks of early versions, in "CurrentEventInfo.json" of the player's folder. Nothing plays from it any
// more: the update copies its looks into the player's state, and each save keeps the file as it is.
#include <map>
#include <memory>
#include <string>
#include <vector>

class EventInfo;

class LookFile {
 public:
  using Looks = std::vector<std::shared_ptr<EventInfo>>;

  // The file, read when it is first asked for; made when there is none.
  static LookFile& Instance();
  // By "StyleDiary", "OnlineContest" and "BotLook". Of a damaged file, what could be read; the file itself is
  // then kept beside.
  std::map<std::string, Looks> lists;
  void Save();

 private:
  LookFile();
  bool isRead_ = false, isSaved_ = false;
};
