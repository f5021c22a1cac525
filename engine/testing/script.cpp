/*
 * Runs a text file of steps against Player, one line at a time. PlayScript reads the lines, and
 * PlayStep takes the first word as the step and hands the rest to Player or to the helpers Choose
 * and PlayUntil. Failures travel as exceptions up to PlayScript, which logs the line, saves a
 * picture and stops.
 */
#include "engine/testing/script.h"

#include <fmt/core.h>

#include <filesystem>
#include <iterator>
#include <sstream>

#include "engine/core/log.h"
#include "engine/core/text.h"
#include "engine/files/files.h"
#include "engine/testing/player.h"
#include "engine/ui/button.h"
#include "engine/ui/canvas.h"
#include "engine/ui/label.h"

namespace engine {

namespace {

bool TryTap(const std::string& name) {
  // Turns a refused tap into false, so that callers can go on to the next candidate. Other
  // exceptions pass through.
  try {
    Player::Tap(name);
    return true;
  } catch (const PlayerError&) {
    return false;
  }
}

// The rows of a list share one name, and this very one is meant.
bool TryTap(const Control& button) {
  const std::string path = button.GetObject()->Path();
  // Find may return another object with the same path. Then the tap goes to the middle of this
  // button's own rectangle, halfway between two opposite corners.
  if (&Player::Find(path) == button.GetObject()) return TryTap(path);
  const Rect& place = *button.GetObject()->GetRect();
  const auto corners = place.WorldCorners();
  const glm::vec2 middle = place.GetCanvas()->ToScreen((corners[0] + corners[2]) / 2.f);
  // Something else would receive the tap here, so it is not made.
  if (Pointer::ClickTargetAt(middle) != &button) return false;
  Player::TapAt(middle);
  return true;
}

bool TryTapWords(const std::string& words) {
  std::vector<Ref<Control>> buttons;
  for (const Label* label : Object::FindAll<Label>())
    if (Upper(label->Text()) == Upper(words)) buttons.push_back(label->GetInParents<Control>());
  // An entry may be empty, and scrolling may change the scene, so each reference is checked again
  // before the tap.
  for (const Ref<Control>& button : buttons) {
    if (button) Player::ScrollTo(*button->GetObject());
    if (button && TryTap(*button)) return true;
  }
  return false;
}

void Choose(const std::string& words) {
  constexpr int kMostScreens = 6;
  // Six times back at most: the seventh search without success throws.
  for (int left = 0; !TryTapWords(words); ++left) {
    if (left == kMostScreens) throw PlayerError("no button says so");
    Player::PressBack();
    Player::Wait(3);
  }
}

void PlayUntil(const std::string& goal, const std::vector<std::string>& buttons) {
  constexpr double kLimit = 300;  // seconds
  const double pause = buttons.empty() ? 0.1 : 0.5;
  for (double waited = 0; !Player::IsShown(goal); waited += pause) {
    if (waited > kLimit) throw PlayerError("it never shows");
    // The order is the priority: the first button that is shown and accepts the tap ends the
    // round, and later ones wait for the next.
    for (const std::string& button : buttons)
      if (Player::IsShown(button) && TryTap(button)) break;
    Player::Wait(pause);
  }
}

void PlayStep(const std::string& line, const std::string& pictures) {
  std::istringstream words(line);
  std::string step, name;
  words >> step >> name;
  if (step == "scene") return Player::Load(name);
  if (step == "wait") return Player::Wait(std::stod(name));
  if (step == "tap") return Player::Tap(name);
  if (step == "choose") return Choose(line.substr(line.find(name)));
  if (step == "back") return Player::PressBack();
  if (step == "until") return PlayUntil(name, {std::istream_iterator<std::string>(words), {}});
  if (step == "shot") {
    Player::SaveLook(pictures + "/" + name);
    fmt::print("{}/{}\n", pictures, name);
    return;
  }
  if (step == "type") {
    std::string text;
    // Skips the blanks after the name, then keeps the rest of the line with the blanks inside it.
    std::getline(words >> std::ws, text);
    return Player::Type(name, text);
  }
  if (step == "drag") {
    glm::vec2 by{0};
    // A missing or unreadable number falls through to the error below.
    if (words >> by.x >> by.y) return Player::Drag(name, by);
  }
  throw PlayerError("this is no step");
}

}  // namespace

bool PlayScript(const std::string& file, const std::string& pictures) {
  auto script = Files::ReadText(file);
  if (!script) {
    LogError("There is no script {}", file);
    return false;
  }
  std::istringstream lines(*script);
  std::string line;
  // Skipped lines count too, so the number in the log is the one an editor shows.
  for (int number = 1; std::getline(lines, line); ++number) {
    if (line.empty() || line[0] == '#') continue;
    try {
      PlayStep(line, pictures);
    } catch (const std::exception& error) {
      LogError("{}:{}: {}: {}", file, number, line, error.what());
      Files::Write(pictures + "/failed.png", Player::Look().EncodePng());
      return false;
    }
  }
  return true;
}

}  // namespace engine
