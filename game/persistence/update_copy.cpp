#include "game/persistence/saved_properties.h"

void SavedProperties::UpdateGameDataFromPlayerState() {
#define FIELD(type, name, value)
#define LIMITED(name, low, high)
#define TWIN(type, name, value)
#define LEGACY(type, name, value) name = name##ReadOnly;
#include "game/persistence/records/player_state.fields"
}
