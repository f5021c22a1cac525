#pragma once
#include <string>

// The path of a file in tests/data.
std::string TestData(const std::string& name);
