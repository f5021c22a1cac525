#pragma once
// The form that a word takes after a number. A text lists the forms in their place, and TextLocalization::Format
// chooses by the value of that number: "{0} {0|coin|coins}".
#include <cstddef>
#include <string_view>

// Counted from 0. Russian, Ukrainian and Polish have three forms, those of 1, 2 and 5; Romanian has those of 1, 2
// and 20; all others one for 1 and one for the rest. `language` is a code such as "ru".
std::size_t PluralForm(std::string_view language, unsigned number);
