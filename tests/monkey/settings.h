#pragma once
// The monkey and the robot run long or short by variables of the environment.
#include <cstdlib>
#include <string>

namespace monkey {

inline std::string Text(const char* variable, const char* otherwise) {
  const char* text = std::getenv(variable);
  return text && *text ? text : otherwise;
}
inline int Number(const char* variable, const char* otherwise) {
  return std::stoi(Text(variable, otherwise));
}

}  // namespace monkey
