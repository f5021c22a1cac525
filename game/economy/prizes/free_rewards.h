#pragma once
#include "engine/core/event.h"

// Takes the screen of a free reward or a mini-game away. The player is back in the hub of the mini-games when
// that is open, and otherwise at home, whose page may be told so.
void LeaveFreeReward(const char* scene, bool tellHome);
// The hub hears it by this.
inline engine::Event<> backInHub;
