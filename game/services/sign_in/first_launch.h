#pragma once
// The popups about saved progress may be the first thing that a player sees. They then stand in the place
// where the consent to advertisements is asked, and go on with that.
#include <string_view>

inline constexpr std::string_view kFirstLaunch = "auto";  // the source of popups that open by themselves
void SettleConsent();
