#pragma once
// Tables of texts separated by commas.
#include <string>
#include <string_view>
#include <vector>

// The records of a table. A field in double quotes may hold commas, line breaks and doubled quotes; "\n"
// stands for a line break everywhere.
// Empty lines are skipped, and a comma at the end of a line adds no field.
std::vector<std::vector<std::string>> ReadCsv(std::string_view table);
