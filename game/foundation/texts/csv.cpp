/*
 * Splits a table in one pass, with a single position that ReadCsv and ReadQuoted both move
 * forward.
 */
#include "game/foundation/texts/csv.h"

#include "engine/core/text.h"

namespace {

bool IsLineEnd(char c) { return c == '\n' || c == '\r'; }

// Reads from the opening quote to behind the closing one. False when the table ends before.
bool ReadQuoted(std::string_view table, std::size_t& at, std::string& field) {
  for (++at; at < table.size(); ++at) {
    if (table[at] == '"') {
      // A doubled quote stands for one: "a""b" gives a"b.
      if (at + 1 == table.size() || table[at + 1] != '"') return ++at, true;
      ++at;
    } else if (table[at] == '\r') {
      // Only a carriage return without a line feed behind it adds a break here, so the pair gives
      // one break, not two.
      if (at + 1 == table.size() || table[at + 1] != '\n') field += '\n';
      continue;
    }
    field += table[at];
  }
  return false;
}

}  // namespace

std::vector<std::vector<std::string>> ReadCsv(std::string_view table) {
  std::vector<std::vector<std::string>> records;
  for (std::size_t at = 0;;) {
    while (at < table.size() && static_cast<unsigned char>(table[at]) < ' ') ++at;
    if (at >= table.size()) return records;
    std::vector<std::string> record;
    while (at < table.size() && !IsLineEnd(table[at])) {
      std::string field;
      // A quote that never closes drops the record begun; those before it are kept.
      if (table[at] == '"' && !ReadQuoted(table, at, field)) return records;
      // Text behind a closing quote joins the field: "a"b gives ab.
      for (; at < table.size() && table[at] != ',' && !IsLineEnd(table[at]); ++at) field += table[at];
      record.push_back(engine::ReplaceAll(field, "\\n", "\n"));
      if (at < table.size() && table[at] == ',') ++at;
    }
    records.push_back(std::move(record));
  }
}
