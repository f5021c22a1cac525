#pragma once
#include "game/foundation/vocabulary.h"

// Takes a price that the balance covers, and adds it to what the player has spent. The caller saves, together
// with what was bought.
void Spend(MyGame::CurrencyType currency, int price);
