/*
 * Lays letters out on a circle and lets one finger join them into a word. Setup makes the letters
 * and places them through Scramble; a press claims the wheel for its finger, drags collect the
 * letters it comes near, and the release reports the word. Two things hold the wheel back: finger_
 * blocks scrambling and other fingers, and the pending call kScrambling blocks collecting and a
 * second scramble while the letters move.
 */
#include "game/mini_games/word_connect/board/letter_wheel.h"

#include <algorithm>
#include <glm/geometric.hpp>

#include "engine/core/random.h"
#include "engine/tween/interface.h"
#include "engine/tween/objects.h"
#include "engine/ui/canvas.h"

using namespace engine;

namespace QorvPlugin::WordConnect {

COMPONENT(LetterUI, (letterText, selectedIndicator), ())
COMPONENT(LetterWheel,
          (uiLine, letterUIPrefab, letterHolder, selectThreshold, normalTextColor, selectedTextColor,
           scaleInfos),
          ())

namespace {

constexpr float kScrambleTime = 0.35f;
constexpr const char* kScrambling = "Scrambling";

Rect& RectOf(const Ref<LetterUI>& letter) { return *letter->GetObject()->GetRect(); }

}  // namespace

void LetterWheel::Setup(const std::string& letters, Color colour) {
  for (const auto& letter : std::exchange(letterUIs_, {})) letter->GetObject()->Destroy();
  selectedLetterUIs_.clear();
  // Both the finger and the pending call have to be cleared, or Scramble at the end would return
  // at once and leave the new letters unplaced.
  finger_.reset();
  CancelCalls(kScrambling);
  uiLine->SetPoints({});
  uiLine->SetColor(colour);

  auto fitting = std::ranges::find(scaleInfos, static_cast<int>(letters.size()), &ScaleInfo::letterCount);
  // A word length without an entry of its own uses the last one, so scaleInfos must have at least
  // one.
  const ScaleInfo& scale = fitting != scaleInfos.end() ? *fitting : scaleInfos.back();
  radius_ = scale.rectTransformSize / 2;
  for (char character : letters) {
    Object* made = Object::Copy(letterUIPrefab.Get(), letterHolder.Get());
    made->name = character;
    made->SetLocalScale(glm::vec3(scale.letterScale));
    LetterUI& letter = *letterUIs_.emplace_back(made->Get<LetterUI>());
    letter.letterText->SetText(made->name);
    letter.selectedIndicator->SetColor(colour);
    Select(letter, false);
  }
  // Without animation, so the letters take their first places and can be used at once.
  Scramble(false);
}

void LetterWheel::Scramble(bool animate) {
  const int count = static_cast<int>(letterUIs_.size());
  if (finger_ || IsCallPending(kScrambling) || count == 0) return;
  std::vector<glm::vec2> places;
  for (int i = 0; i < count; ++i) places.push_back(radius_ * OnCircle(i, count));
  Random::Shuffle(places);
  // A shuffle can leave things as they were. If the first letter would stay put, it trades with
  // another, so something visibly moves; the index starts at 1 to rule out a swap with itself.
  // Places count as equal within 1 unit, as they are floats.
  if (count > 1 && glm::distance(places[0], RectOf(letterUIs_[0]).AnchoredPosition()) < 1)
    std::swap(places[0], places[Random::Range(1, count)]);
  for (int i = 0; i < count; ++i)
    tween::MoveAnchored(&RectOf(letterUIs_[i]), places[i], animate ? kScrambleTime : 0).Ease(Ease::OutCubic);
  // The call does nothing itself; being pending for as long as the letters move is its whole use.
  if (animate) CallLater(kScrambling, kScrambleTime, [] {});
}

void LetterWheel::OnPress(const Pointer& pointer) {
  if (finger_ && *finger_ != pointer.id) return;
  finger_ = pointer.id;
  // The letter under the press is taken at once, without waiting for a movement. During a scramble
  // the finger is still noted, but collects nothing until it moves after the end.
  OnDrag(pointer);
}

void LetterWheel::OnDrag(const Pointer& pointer) {
  // An empty finger_ equals no id, so a drag without a press is ignored too.
  if (finger_ != pointer.id || IsCallPending(kScrambling)) return;
  const Rect& wheel = *GetObject()->GetRect();
  // This point is compared directly with the letters' anchored positions, so letterHolder has to
  // share the wheel's origin and scale.
  const glm::vec2 place = wheel.ToLocal(wheel.GetCanvas()->FromScreen(pointer.position));
  for (const auto& letter : letterUIs_) {
    const bool isNear = glm::distance(place, RectOf(letter).AnchoredPosition()) <= selectThreshold;
    // The letter object is looked for, not its character, so both letters L of a word can be
    // taken, each once. Going back over a letter does not remove it.
    if (!isNear || std::ranges::count(selectedLetterUIs_, letter) > 0) continue;
    selectedLetterUIs_.push_back(letter);
    Select(*letter, true);
    OnSelectedLettersUpdated(GetSelectedWord());
  }
  std::vector<glm::vec2> points;
  for (const auto& letter : selectedLetterUIs_) points.push_back(RectOf(letter).AnchoredPosition());
  // The loose end to the finger is drawn once it has left the last letter: with a threshold of 60,
  // a finger 40 away adds no point and one 80 away does.
  if (!points.empty() && glm::distance(place, points.back()) > selectThreshold) points.push_back(place);
  uiLine->SetPoints(std::move(points));
}

void LetterWheel::OnRelease(const Pointer& pointer) {
  if (finger_ != pointer.id) return;
  finger_.reset();
  // The word has to be read before the selection is emptied on the next line.
  const std::string word = GetSelectedWord();
  for (const auto& letter : std::exchange(selectedLetterUIs_, {})) Select(*letter, false);
  uiLine->SetPoints({});
  // Comes last, when finger, selection and line are already cleared, so the receiver may set up or
  // scramble the wheel straight away. A release that touched no letter reports nothing.
  if (!word.empty()) OnWordSelected(word);
}

void LetterWheel::Select(LetterUI& letter, bool isSelected) {
  letter.letterText->SetColor(isSelected ? selectedTextColor : normalTextColor);
  Object* disc = letter.selectedIndicator->GetObject();
  disc->SetActive(isSelected);
  if (!isSelected) return;
  // Starting at half size gives the tween something to grow from, also when the disc was left at
  // full size by an earlier selection.
  disc->SetLocalScale(glm::vec3(0.5f));
  tween::Scale(disc, 1, 0.15f).Ease(Ease::OutBack);
}

std::string LetterWheel::GetSelectedWord() const {
  std::string word;
  // The letters stand in the order in which the finger reached them, which makes the word.
  for (const auto& letter : selectedLetterUIs_) word += letter->letterText->Text();
  return word;
}

}  // namespace QorvPlugin::WordConnect
