/*
 * Takes the player to the free rewards, naming the home thumbnail as the origin.
 */
#include "game/home/sections/free_rewards_patch.h"

#include "game/foundation/scenes/go.h"

COMPONENT(FreeRewardsPatch, (m_badge), (OnClickMiniGameButton))

void FreeRewardsPatch::OnClickMiniGameButton() { GoTo(Place::free_rewards, {.from = "home_thumbnail"}); }
