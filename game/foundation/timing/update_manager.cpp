/*
 * Claims the single instance through BecomeTheOne when it is created.
 */
#include "game/foundation/timing/update_manager.h"

#include "game/foundation/timing/singleton.h"

COMPONENT(UpdateManager, (), ())

void UpdateManager::OnCreate() { BecomeTheOne(instance, this); }
