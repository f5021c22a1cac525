#pragma once
// Help with misspelt names.
#include <string>
#include <string_view>
#include <vector>

namespace engine {

// The candidate that is most like a name; empty when none is at all like it.
std::string Nearest(std::string_view name, const std::vector<std::string>& candidates);
// "; did you mean X?", or nothing.
std::string DidYouMean(std::string_view name, const std::vector<std::string>& candidates);

}  // namespace engine
