/*
 * Splits the list of end screen promotions anew at each call, so a replaced text counts at once.
 */
#include "game/foundation/constants/tunables.h"

#include "engine/core/text.h"

std::vector<std::string> Tunables::AlsoPlaySeq() { return engine::Split(m_alsoPlaySeqList, ','); }
