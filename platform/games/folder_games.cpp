/*
 * Keeps saved games and achievements as files in a folder that stands for the cloud. SignIn sets
 * the flag that the other calls depend on. Read, Write and Delete first wait for the answer time
 * and then ask Fails, so a connection lost during the wait counts. An achievement is a number of
 * steps: Unlock raises it to at least 1, and ShowAchievements counts as earned what is above 0.
 */
#include "platform/games/folder_games.h"

#include <cstdlib>
#include <nlohmann/json.hpp>

#include "engine/core/json.h"
#include "engine/core/log.h"
#include "engine/device/device.h"
#include "engine/files/files.h"
#include "engine/files/places.h"
#include "engine/settings/settings.h"
#include "engine/ui/label.h"
#include "platform/overlay/system_sheet.h"

using engine::Files;
using engine::Label;
using engine::Settings;

namespace platform {

namespace {

constexpr double kAnswerTime = 0.4;  // seconds; a real service takes its time too

// Empty for a name that would lead out of the cloud.
std::string PathOf(const std::string& name) {
  return Files::Inside(Settings::GetText("games.folder", engine::Places::Persistent() + "/cloud"), name);
}

// An achievement is a file that holds its steps.
std::string PathOfAchievement(const std::string& id) { return PathOf(id + ".achievement"); }
// A missing file counts as 0 steps, and so does text that does not begin with a number.
int StepsOf(const std::string& id) {
  return std::atoi(Files::ReadText(PathOfAchievement(id)).value_or("").c_str());
}

std::shared_ptr<GamesService>& Current() {
  static std::shared_ptr<GamesService> service = std::make_shared<FolderGames>();
  return service;
}

}  // namespace

GamesService& Games() { return *Current(); }
void SetGames(std::shared_ptr<GamesService> service) { Current() = std::move(service); }

bool FolderGames::Fails(const char* step) const {
  return !isSignedIn_ || !engine::Device::IsOnline() || Settings::GetText("games.fault") == step;
}

engine::Routine FolderGames::SignIn(bool isInteractive, SignInStatus& status) {
  co_await engine::RealSeconds(kAnswerTime);
  const std::string fault = Settings::GetText("games.fault");
  // A silent attempt needs the mark that an earlier success left in the settings; an interactive
  // one does not.
  bool isKnown = isInteractive || Settings::GetInt("games.signedIn") == 1;
  // The flag is set anew each time, so a failed attempt also signs out a player who was signed in.
  isSignedIn_ = isKnown && fault != "signin" && fault != "cancel" && engine::Device::IsOnline();
  if (isSignedIn_) Settings::SetInt("games.signedIn", 1);
  status = isSignedIn_         ? SignInStatus::Success
           : fault == "cancel" ? SignInStatus::Canceled
                               : SignInStatus::InternalError;
}

GamesPlayer FolderGames::Player() const {
  if (!isSignedIn_) return {};
  return {Settings::GetText("games.player", "local-player"), Settings::GetText("games.name", "Juno"),
          Settings::GetText("games.picture")};
}

// A saved game is a file; what the service shows about it lies beside it.
engine::Routine FolderGames::Read(std::string name, std::optional<std::string>& data) {
  co_await engine::RealSeconds(kAnswerTime);
  const std::string path = PathOf(name);
  if (Fails("read") || path.empty()) co_return;
  // A game that was never saved gives an empty text, while a failure leaves data untouched.
  // Callers should pass it without a value to tell the two apart.
  data = Files::Exists(path) ? Files::ReadText(path) : std::string();
}

// The texts are copies because the routine goes on after the call. The result is a reference and
// has to live until the routine has ended.
engine::Routine FolderGames::Write(std::string name, std::string data, std::string description,
                                   bool& isWritten) {
  co_await engine::RealSeconds(kAnswerTime);
  const std::string path = PathOf(name);
  isWritten = !Fails("write") && !path.empty() && Files::Write(path, data) &&
              Files::Write(path + ".description", description);
}

engine::Routine FolderGames::Delete(std::string name, bool& isDeleted) {
  co_await engine::RealSeconds(kAnswerTime);
  const std::string path = PathOf(name);
  isDeleted =
      !Fails("delete") && !path.empty() && Files::Delete(path) && Files::Delete(path + ".description");
}

bool FolderGames::SetStepsAtLeast(const std::string& achievement, int steps) {
  const std::string path = PathOfAchievement(achievement);
  // Stored steps do not go down here: with 5 stored, a call for 3 writes nothing and still answers
  // true, while one for 8 writes 8.
  return isSignedIn_ && !path.empty() &&
         (StepsOf(achievement) >= steps || Files::Write(path, std::to_string(steps)));
}

bool FolderGames::Unlock(const std::string& achievement, bool isAnnounced) {
  // This has to be read before the steps are written, or nothing would look new. An achievement
  // that already has 4 steps is unlocked without a banner.
  const bool isNew = StepsOf(achievement) == 0;
  if (!SetStepsAtLeast(achievement, 1)) return false;
  if (isNew && isAnnounced)
    SystemBanner::Show("trophy", Label::translate("achievement_unlocked"),
                       Label::translate("achievement_" + achievement));
  return true;
}

void FolderGames::ShowAchievements() {
  engine::Object& list = SystemSheet::Open("platform/achievements");
  int earned = 0, listed = 0;
  // Each row is named after its achievement. Hidden rows join the total only once they are earned:
  // 10 visible rows and 2 hidden ones, of which one is earned, make a total of 11.
  for (engine::Object* row : list.FindDeep("Rows")->Children()) {
    const bool isEarned = StepsOf(row->name) > 0;
    row->Find("Earned")->SetActive(isEarned);
    if (isEarned) row->SetActive(true);  // a hidden one
    earned += isEarned;
    listed += row->IsActive();
  }
  list.FindDeep("PlayerName")->Get<Label>()->SetText(Player().name);
  list.FindDeep("EarnedCount")->Get<Label>()->SetText(fmt::format("{} / {}", earned, listed));
}

}  // namespace platform
