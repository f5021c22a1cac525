#pragma once
// Takes the remote configuration into the game: once in a run, when it has arrived.
#include <functional>
#include <string>
#include <vector>

#include "engine/core/event.h"

struct RemoteIntake {
  // Makes the intake ready. Call it when the saved records are loaded.
  static void InitRemoteIntake();
  // Reads every key, in the order of the table in remote_intake.cpp. A value that cannot be used is logged
  // with its key; the others are taken all the same.
  static void OnRemoteConfigLoaded();

  // Keys whose value belongs to another part of the game, mostly whole tables as JSON. The owner receives the
  // text, unless it is empty: in the intake, or at once when that is over.
  static void OwnRemoteKey(const std::string& key, std::function<void(const std::string& text)> owner);

  // The intake is over: saved records have changed.
  static inline engine::Event<> remoteConfigTaken;

  // The arrays that are made from comma lists, made anew.
  static void RebuildLists();
  static std::vector<std::string> RemoteKeys();

  // The version of the running game as a number: 13.0 is 13.
  static float APPLICATION_VERSION();
};
