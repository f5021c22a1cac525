#pragma once
#include <optional>

#include "game/foundation/analytics_names.h"

enum class LegalPage { Privacy, Terms };

// Opens the page, or says that there is no network. The screen is named in the report about that. Without a browser
// its address is shown: nobody accepts what she cannot read.
void OpenLegalPage(LegalPage page, std::optional<GameScreen> from = {});
