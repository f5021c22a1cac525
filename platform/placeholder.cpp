#include "engine/core/log.h"
