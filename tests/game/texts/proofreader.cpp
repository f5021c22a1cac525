/*
 * Finds labels that show a key, leave a place unfilled or outgrow their room, in two ways. Live
 * labels are looked at every twelfth frame, and a fault counts once two looks in a row give the
 * same line. Scenes and layouts are also copied, stripped to the parts that shape them, and
 * measured at the next update with hidden parts shown. Trials put further texts into a copied
 * label; they have to be registered before its layout is read, and those left over are reported as
 * faults.
 */
#include "tests/game/texts/proofreader.h"

#include <fmt/format.h>

#include <algorithm>
#include <cctype>
#include <regex>
#include <utility>

#include "engine/scene/scenes.h"
#include "engine/time/clock.h"
#include "engine/ui/button.h"
#include "engine/ui/canvas.h"
#include "engine/ui/image.h"
#include "engine/ui/label.h"
#include "engine/ui/layout.h"
#include "game/foundation/texts/text_localization.h"

using namespace engine;

namespace {

constexpr int kEvery = 12;       // frames
constexpr float kTolerance = 3;  // interface units

// A key is a single word of letters, digits and underscores. With an underscore, as in
// no_such_text, that is enough; without one, as in letsgo, it must begin with a small letter and
// have a text that differs from it. So a plain word such as Level passes.
bool IsKey(const std::string& text) {
  const bool isOneName =
      std::ranges::all_of(text, [](unsigned char c) { return std::isalnum(c) || c == '_'; });
  if (text.empty() || !isOneName) return false;
  return text.find('_') != text.npos ||
         (std::islower(static_cast<unsigned char>(text[0])) && TextLocalization::Get(text) != text);
}

// What a group or a fitter places has no size before it is shown.
bool HasItsSize(const Label& label) {
  if (!label.GetInParents<Canvas>()) return false;
  // Climbs only as far as the hidden part reaches. A label that is shown leaves the loop at once
  // and counts as measured.
  for (const Object* at = label.GetObject(); at && !at->IsActiveInHierarchy(); at = at->Parent())
    if (at->Get<Fitter>() || (at->Parent() && at->Parent()->Get<LayoutGroup>())) return false;
  return true;
}

std::string FaultOf(const Label& label) {
  const std::string& text = label.Text();
  // Keys and places are judged before any size, so they need no finished layout. A place in a
  // hidden label is no fault yet, since it may be filled before it is shown.
  if (IsKey(text)) return "shows a key";
  if (text.find("{0}") != text.npos)
    return label.IsActiveAndEnabled() ? "has a place that nobody filled" : "";
  if (text.empty() || !HasItsSize(label)) return "";
  const glm::vec2 extent = label.Extent(), room = label.GetRect().Size();
  // Height counts only from the second line on, so a single line may be taller than its box. For
  // width, a room of 100 allows 103 but not 104.
  const bool isTooHigh = label.LineStarts().size() > 1 && extent.y > room.y + kTolerance;
  if (room.x > 0 && (extent.x > room.x + kTolerance || isTooHigh))
    return fmt::format("needs {:.0f} x {:.0f} and has {:.0f} x {:.0f}", extent.x, extent.y, room.x, room.y);
  // A row gives a label all the room it wants, also beyond its button.
  const auto* button = label.GetInParents<Button>();
  const Rect* around = button ? button->GetObject()->GetRect() : nullptr;
  if (around && label.IsActiveAndEnabled() && label.GetObject()->Parent()->Get<LayoutGroup>() &&
      extent.x > around->Size().x)
    return "is wider than its button";
  return "";
}

bool IsElement(const Component* component) {
  return dynamic_cast<const Rect*>(component) || dynamic_cast<const Canvas*>(component) ||
         dynamic_cast<const Label*>(component) || dynamic_cast<const Image*>(component) ||
         dynamic_cast<const Button*>(component) || dynamic_cast<const LayoutGroup*>(component) ||
         dynamic_cast<const LayoutElement*>(component) || dynamic_cast<const Fitter*>(component);
}

// With the label and what is around it shown for the moment. Its neighbours stay as they are, since of those in
// a row often only one shows at a time.
std::string FaultWhenShown(Label& label) {
  std::vector<Object*> hidden;
  // Only objects that are switched off themselves are noted, not those hidden by a parent, so that
  // switching the same ones off again restores the former state exactly.
  for (Object* at = label.GetObject(); at; at = at->Parent())
    if (!at->IsActive()) hidden.push_back(at);
  for (Object* object : hidden) object->SetActive(true);
  // Sizes are those of the last layout, so they are worked out anew after the parts were shown and
  // before the label is judged.
  Layout::RebuildNow(*label.GetInParents<Canvas>()->GetObject()->GetRect());
  const std::string fault = FaultOf(label);
  for (Object* object : hidden) object->SetActive(false);
  return fault;
}

}  // namespace

Proofreader::Proofreader()
    : listener_(World::beforeUpdate.Add([this] {
        ReadCopies();
        if (Time::Frame() % kEvery == 0) Read();
      })) {}
// The listener holds a pointer to this object, so it must not outlive it.
Proofreader::~Proofreader() { World::beforeUpdate.Remove(listener_); }

void Proofreader::ReadLayout(const Object& original, const std::string& name) {
  // Made inactive, so that the copied parts stay at rest until those that are not elements have
  // been removed.
  Object* holder = Object::Make(name, nullptr, false);
  holder->MoveTo(World::Templates());  // where the game does not find it
  // The measuring starts from the nearest canvas above the label, so a layout without one gets it
  // here.
  if (!original.Get<Canvas>()) holder->Add<Canvas>();
  for (Component* component : Object::Copy(&original, holder)->GetAllInChildren<Component>())
    if (!IsElement(component)) component->GetObject()->Remove(component);
  copies_.push_back(holder);
}

void Proofreader::ReadCopies() {
  // The list is emptied before the work begins, so each copy is read once.
  for (const Ref<Object>& holder : std::exchange(copies_, {})) {
    holder->SetActive(true);
    for (Label* label : holder->GetAllInChildren<Label>()) ReadCopy(*label);
    holder->DestroyNow();
  }
}

void Proofreader::ReadCopy(Label& label) {
  const std::string path = label.GetObject()->Path();
  const auto measure = [&] {
    // Places are filled, and half a key is completed, by whoever uses the layout.
    const std::string& text = label.Text();
    if (text.empty() || IsKey(text) || text.find("{0}") != text.npos) return;
    if (const std::string fault = FaultWhenShown(label); !fault.empty())
      faults_.emplace(text, fmt::format("{} {}: {}", path, fault, text));
  };
  label.Translate();
  measure();
  const auto trial =
      std::ranges::find_if(trials_, [&](const Trial& one) { return path.ends_with(one.label); });
  if (trial == trials_.end()) return;
  for (const std::string& key : trial->keys) {
    label.SetKey(key);
    measure();
  }
  // Used up by the first label whose path ends this way; the loop over its keys is finished before
  // it is removed.
  trials_.erase(trial);
}

void Proofreader::TryWith(const std::string& label, const std::string& keys) {
  const std::regex wanted(keys);
  std::map<std::string, std::string> byText;  // many keys share one
  for (const std::string& key : TextLocalization::Keys())
    if (std::regex_match(key, wanted)) byText[TextLocalization::Get(key)] = key;
  // A pattern has to match a whole key. One that fits none is a fault itself, or else the trial
  // would pass without testing anything.
  if (byText.empty()) faults_[keys] = "no key fits " + keys;
  Trial& trial = trials_.emplace_back(Trial{label});
  for (const auto& [text, key] : byText) trial.keys.push_back(key);
}

void Proofreader::Read() {
  for (const Scene* scene : Scenes::Open()) {
    if (!scenes_.insert(scene->name).second) continue;
    const std::vector<Object*> roots = scene->Roots();  // a copy begins as one more of them
    for (const Object* root : roots) ReadLayout(*root, scene->name);
  }
  std::set<std::string> suspected;
  for (Label* label : Object::FindAll<Label>(true)) {
    // A hidden label may not have fetched its text yet, and would be judged by what the layout
    // holds.
    if (!label->IsActiveAndEnabled()) label->Translate();
    const std::string fault = FaultOf(*label);
    if (fault.empty()) continue;
    const std::string line = fmt::format("{}: {} {}: {}", Scenes::Open().back()->name,
                                         label->GetObject()->Path(), fault, label->Text());
    // The line contains path, sizes and text, so a label still changing gives a new line at each
    // look and is not reported. The same line at frames 24 and 36 is.
    if (suspected_.contains(line)) faults_.emplace(label->Text(), line);
    suspected.insert(line);
  }
  // Replaced and not added to, so a fault that was absent for one look has to be seen twice again.
  suspected_ = std::move(suspected);
}

std::string Proofreader::Faults() const {
  std::string all;
  for (const Trial& trial : trials_) all += "no layout has " + trial.label + "\n";
  for (const auto& [text, line] : faults_) all += line + "\n";
  return all;
}
