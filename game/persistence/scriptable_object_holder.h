#pragma once
// Loads and saves the player's two records, and takes in the copy that other devices left in the cloud.
//
// Everybody else reads and changes the records in memory, through QorvGameConstants and QorvPlayerState, and
// asks for a save after each change that matters. By itself the game saves only when it rests or ends, and when the
// player comes back from making room for what has waited for it.
#include <string>

#include "engine/object/component.h"

// The component is the first start of the game; what it loads is there without it.
class ScriptableObjectHolder : public engine::Component {
 public:
  COMPONENT_TYPE(ScriptableObjectHolder)
  static inline engine::Ref<ScriptableObjectHolder> instance;

  // Loads both records, once in a run. They are saved again whenever the application rests, and at its end.
  static void Init();

  // This run cannot start, and saves no record any more, also when there is room later: its version would count as an
  // update that was never made.
  static void LockOut();
  // There is room, and no record that is there but cannot be opened. Otherwise the first screen says what is
  // wrong, and stays.
  static bool CanStart();
  // Tells the player that a write has failed although there is room.
  static void ShowSaveFailed();
  static constexpr const char *POPUP_NOT_SAVED = "NotSaved", *POPUP_NOT_LOADED = "NotLoaded";

  // What a save has answered true for survives the end of the process. A record that was not loaded is never
  // saved; a full storage and a failed write are told to the player. The player's state also goes to the cloud
  // when that is wanted, the device is online, and no better copy may be waiting there.
  static bool SavePlayerState(bool shouldSaveToCloud);
  static bool SaveGameData();
  // The storage is full: what is saved in the same step waits until both records can be.
  static void Withhold();

  // Whether this installation has settled with the cloud which progress counts.
  // Until then nothing is sent there.
  static bool hasLoadedCloudSave();
  static void SetHasLoadedCloudSave(bool has);

  // Replaces the player's state by the copy that waits in the cloud, and answers whether it came to that. It
  // needs the network and a player who is signed in.
  static bool RestoreProgress();
  // Takes in a copy. Either all of it counts in the end or nothing.
  static bool TakeCloudCopy(const std::string& cloudData);
  // Gives the rows of the catalogue the locks that the player's record knows.
  static void UpdateLockedItems();

  void OnCreate() override;
  void OnStart() override { Init(); }
  void OnFocus(bool focused) override;
  // Before everything that asks for a saved value.
  int StartOrder() const override { return -1000; }
};
