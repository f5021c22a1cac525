// Levels from the forms that people write them in: XML, and keys with texts.
#include <fmt/format.h>

#include <nlohmann/json.hpp>
#include <pugixml.hpp>
#include <stdexcept>

#include "engine/core/log.h"
#include "engine/core/text.h"
#include "game/gamedata/levels/event_data.h"

using engine::LogError;
using engine::Split;

namespace {

// Throws rather than returning a fallback. The JSON constructor below catches this as a
// std::logic_error; the XML constructor lets it out to its caller.
int Number(std::string_view text) {
  if (auto number = engine::ParseNumber<int>(text)) return *number;
  throw std::invalid_argument(fmt::format("\"{}\" is no whole number", text));
}
std::vector<int> Numbers(std::string_view text) {
  std::vector<int> numbers;
  // "40|60" becomes 40 and 60; one bad piece throws, and the whole list is lost.
  for (const std::string& piece : Split(text, '|')) numbers.push_back(Number(piece));
  return numbers;
}

std::string Trimmed(const pugi::xml_node& node) { return std::string(engine::Trim(node.text().get())); }

// The text of a part; what is missing or empty leaves the fallback.
std::string ReadTag(const pugi::xml_node& parent, const char* tag, const std::string& fallback) {
  // pugixml answers a missing child with an empty node whose text is "", so absent and empty tags
  // take the same way to the fallback.
  pugi::xml_node part = parent.child(tag);
  return *part.text().get() ? Trimmed(part) : fallback;
}

// The parts of an element in the order of the file, without comments.
std::vector<pugi::xml_node> Parts(const pugi::xml_node& element) {
  std::vector<pugi::xml_node> parts;
  for (pugi::xml_node part : element.children())
    if (part.type() == pugi::node_element) parts.push_back(part);
  return parts;
}

}  // namespace

EventData::EventData(const pugi::xml_node& level, bool isSinglePlayer) {
  // Names without a number count on from the one before: Canvases is 8, Weights 9, Opponents 10
  // and Party 13. Places without a name, such as 1 or 11, are not read by place.
  enum { Id = 0, Name = 2, Description = 3, Theme = 7, Canvases, Weights, Opponents, Model = 12, Party };
  std::vector<pugi::xml_node> parts = Parts(level);
  // Model is 12, so a level needs at least 13 parts; after this check every place up to Model can
  // be indexed. Party is optional and tested on its own.
  if (parts.size() <= Model)
    throw std::invalid_argument(fmt::format("A level has only {} parts", parts.size()));

  id = Number(Trimmed(parts[Id]));
  name = Trimmed(parts[Name]);
  description = Trimmed(parts[Description]);
  type = Trimmed(parts[Theme]);
  canvas = Split(parts[Canvases].text().get(), '|');
  scores = Numbers(parts[Weights].text().get());
  for (const pugi::xml_node& look : Parts(parts[Opponents]))
    bestScoreType.push_back({Split(look.text().get(), '|')});
  model = Trimmed(parts[Model]);
  if (isSinglePlayer && parts.size() > Party)
    for (const pugi::xml_node& place : Parts(parts[Party])) {
      Companion& companion = bridalPartyCompanions.emplace_back(Companion{Split(place.text().get(), '|')});
      for (const std::string& variation : companion.variations)
        if (variation.find(' ') != variation.npos)
          LogError("Data contain White space: {} For Level: {}.", variation, id);
    }
  bridalPartyLayoutName = ReadTag(level, "BridalPartyLayoutName", "");
  if (const char* look = level.child("MakeOverLook").text().get(); !isSinglePlayer && *look)
    makeOverLook.best = Split(look, '|');
  levelType = ReadTag(level, "leveltype", levelType);
  analyticsLevelType = ReadTag(level, "analyticsLevelType", "None");
  VerifyEventData();
}

EventData::EventData(const engine::Json& keys) {
  // Room for three looks, filled in the order their keys arrive; slots without a key stay as empty
  // looks. A fourth key makes at() throw, which ends the reading below.
  bestScoreType.resize(3);
  std::size_t looks = 0;
  auto take = [&](const std::string& key, const std::string& value) {
    auto has = [&](const char* word) { return key.find(word) != key.npos; };
    // "TypeOfLevel" also contains "Type", so without this test it would overwrite the theme with a
    // level type.
    bool isLevelType = engine::Lower(key) == "typeoflevel";
    if (has("id")) id = Number(value);
    if (has("Type") && !isLevelType) type = value;
    if (has("Model")) model = value;
    if (has("Name")) name = value;
    if (has("Description")) description = value;
    if (has("Canvas")) canvas = Split(value, '|');
    if (isLevelType) levelType = value.empty() ? "None" : value;
    if (has("Scores")) scores = Numbers(value);
    if (has("BestScore")) bestScoreType.at(looks++).best = Split(value, '|');
    if (has("makeOverLook")) makeOverLook.best = Split(value, '|');
  };
  try {
    for (const auto& [key, value] : keys.items()) {
      if (value.is_null()) break;
      // A JSON number 7 becomes the text "7", so numbers and texts go through the same parsing.
      take(key, value.is_string() ? value.get<std::string>() : value.dump());
    }
  } catch (const std::logic_error& error) {
    // The invalid_argument of Number and the out_of_range of at() are both logic errors. The id in
    // the message is still 0 if the failure came before the id was read.
    LogError("Level {} is read in part only: {}", id, error.what());
  }
  VerifyEventData();
}
