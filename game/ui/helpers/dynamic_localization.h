#pragma once
#include <string>

// Keys of texts that the remote configuration chooses, in "localization_text_key".
struct DynamicLocalization {
  // Of the buttons that offer a video.
  static inline std::string Watch_Video_Key = "watch_text";
  // From a text such as {"wvt":"watch_text"}. What it does not name stays as it is.
  static void UpdateKeyValues(const std::string& json);
};
