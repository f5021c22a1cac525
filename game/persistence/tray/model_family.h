#pragma once
// Hair, eyes and lips are drawn for families of models that share a head.
#include <string_view>

// The code of the family that a model belongs to for items of a theme, in lower case. A model without a
// family has its own code.
std::string_view ModelFamily(std::string_view model, std::string_view theme);
