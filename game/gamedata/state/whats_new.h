#pragma once
// The news of a version are told once, and not to a new player.
#include <string>

// The setting that remembers it for this version.
std::string WhatsNewKey();
// Makes them due, unless they were told.
void MarkWhatsNew();
