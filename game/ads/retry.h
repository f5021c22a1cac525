#pragma once
#include <algorithm>

// Seconds until an ad is asked for again after so many failures in a row: 2, 4, 8 ... 64.
inline double RetryDelay(int failures) { return 1 << std::clamp(failures, 1, 6); }
