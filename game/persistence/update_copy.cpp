/*
 * Copies the LEGACY fields of the player state from their ReadOnly values, until a mark in the
 * settings says that it is done.
 */
#include "engine/files/file_writer.h"
#include "engine/settings/settings.h"
#include "game/persistence/saved.h"
#include "game/persistence/scriptable_object_holder.h"

using engine::Settings;

void Saved::UpdateGameDataFromPlayerState() {
  constexpr const char* kDone = "hasMovedOldValues";
  if (Settings::GetInt(kDone) == 1) return;
#define FIELD(type, name, value)
#define LIMITED(name, low, high)
#define AMOUNT(name, value)
#define TWIN(type, name, value)
// Only this kind of field yields code; the other macros expand to nothing.
#define LEGACY(type, name, value) name = name##ReadOnly;
#include "game/persistence/records/player_state.fields"

  // Only what has reached the disk is done.
  ScriptableObjectHolder::SaveGameData();
  // If this fails, the mark stays unset and the next call copies again.
  if (!engine::FileWriter::Finish()) return;
  Settings::SetInt(kDone, 1);
  Settings::Save();
}
