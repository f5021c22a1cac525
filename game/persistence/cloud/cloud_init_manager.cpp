#include "game/persistence/cloud/cloud_init_manager.h"

#include "engine/core/log.h"
#include "engine/core/text.h"
#include "engine/settings/settings.h"
#include "game/foundation/timing/singleton.h"
#include "game/persistence/cloud/save_game_manager.h"
#include "game/persistence/cloud/social.h"
#include "game/persistence/scriptable_object_holder.h"

using QorvPlugin::Social;

COMPONENT(CloudInitManager, (), ())

namespace {

// The saved game, from which an older choice has its account, keeps ids without colons.
std::string Plain(const std::string& id) { return engine::ReplaceAll(id, ":", "_"); }

// The choice counts for one account: the cloud of another one may hold progress too.
void ForgetTheChoiceOfAnother() {
  const std::string chosenFor = engine::Settings::GetText(CloudInitManager::kChosenFor, Social::PlayerId);
  if (Plain(chosenFor) != Plain(Social::PlayerId)) {
    CloudInitManager::LeaveOpen();
    ScriptableObjectHolder::SetHasLoadedCloudSave(false);
  }
  engine::Settings::SetText(CloudInitManager::kChosenFor, Social::PlayerId);
}

}  // namespace

CloudInitManager& CloudInitManager::Instance() {
  if (!m_instance) engine::Object::Make("CloudInitManager")->Add<CloudInitManager>();
  return *m_instance;
}

void CloudInitManager::OnCreate() { BecomeTheOne(m_instance, this); }

engine::Routine CloudInitManager::SignIn(bool isInteractive) {
  co_await Social::Login(isInteractive);
  if (!Social::IsLoggedIn()) {
    if (isInteractive) OnSignInFailed.Raise();
    co_return;
  }
  ForgetTheChoiceOfAnother();
  if (!ScriptableObjectHolder::hasLoadedCloudSave() && !HasCloudData()) {
    std::optional<std::string> saved;
    co_await QorvPlugin::SaveGameManager::Load(saved);
    // Without an answer nothing is settled: the next start asks the cloud again.
    if (!saved) engine::LogWarning("[CloudInitManager:] The cloud did not answer");
    else if (saved->empty()) ProgressChosen();
    else cloudData = std::move(*saved);
  }
  OnCloudDataInited.Raise(HasCloudData());
}

void CloudInitManager::ProgressChosen() {
  cloudData.clear();
  ScriptableObjectHolder::SetHasLoadedCloudSave(true);
}
