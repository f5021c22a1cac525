#pragma once
// The services that live for the whole run.
// The start of the game makes one object for each kind of BaseManager.
#include "engine/object/component.h"

class BaseManager : public engine::Component {};
