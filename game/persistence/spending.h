#pragma once
#include "game/foundation/vocabulary.h"
#include "game/persistence/saved_step.h"

// Takes a price that the balance covers, and adds it to what the player has spent. What was bought is saved
// together with the price, when the step ends:
//
//   const SavedStep purchase = Spend(CurrencyType::Coin, price);
//   Saved::MultiPlayerUnlocked = 1;
SavedStep Spend(MyGame::CurrencyType currency, int price);
