#pragma once
// A look scores 0 to 100; the player mostly sees tenths of that. Halves go to the even neighbour everywhere.
#include <cmath>

// 0 to 10: 75 and 85 both give 8.
inline int LevelStars(float score) { return static_cast<int>(std::lrint(score / 10)); }

inline double OneDecimal(double value) { return std::nearbyint(value * 10) / 10; }

// The stars with one decimal: 8.7 for 87.
inline double ExactStars(float score) { return OneDecimal(score / 10); }

// The score as the reports have it: 87.96 is 88, and 87.94 is 87.
inline int ReportedScore(float score) { return static_cast<int>(OneDecimal(score)); }
