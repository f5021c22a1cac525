/*
 * Keeps one label for each key ever shown, made from a prefab at first use. Loading a scene hides
 * the labels, and showing a key again brings its old label back.
 */
#include "game/developer/console/request_keys.h"

#include "engine/scene/scenes.h"
#include "engine/ui/label.h"

using namespace engine;

COMPONENT(DevConsoleShowCR, (textPrefab, parent), ())

void DevConsoleShowCR::OnCreate() {
  Scenes::loaded.Add(this, [this](const std::string&, LoadMode) {
    for (const auto& [key, label] : crTextcaches) label->SetActive(false);
  });
}

void DevConsoleShowCR::ShowCRKey(const std::string& key) {
  // A new key gets an empty entry here, which the branch below fills.
  Ref<Object>& label = crTextcaches[key];
  if (!label) {
    label = Object::Copy(textPrefab.Get(), parent.Get());
    label->name = key;
    label->GetInChildren<Label>()->SetText(key);
  }
  label->SetActive(true);
}

void DevConsoleShowCR::ShowCRKey(const std::vector<std::string>& keys) {
  for (const std::string& key : keys) ShowCRKey(key);
}
