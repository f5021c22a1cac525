/*
 * Reads layout files and keeps each one, parsed, under its path. Find fills this store, Define
 * puts a text in place of a file, and ForgetAll empties it; whoever still holds a document keeps
 * it alive beyond that. The text stays beside the parsed tree because reports count its line
 * breaks to name a line.
 */
#include "engine/layout/document.h"

#include <fmt/core.h>

#include <algorithm>
#include <map>

#include "engine/core/log.h"
#include "engine/files/files.h"
#include "engine/files/places.h"

namespace engine {

namespace {
std::map<std::string, std::shared_ptr<Document>>& Known() {
  // Never deleted, so it can still be used while other static objects are destroyed at exit.
  static auto* known = new std::map<std::string, std::shared_ptr<Document>>;
  return *known;
}
}  // namespace

std::shared_ptr<const Document> Document::Find(const std::string& path) {
  // The null entry stays when no file is found, so a missing one is looked for only once.
  auto [found, isNew] = Known().try_emplace(path);
  if (!isNew) return found->second;
  std::string file = Places::Shipped(path + ".xml");
  if (file.empty()) return nullptr;
  found->second = std::make_shared<Document>();
  found->second->Parse(path, Files::ReadText(file).value_or(""));
  return found->second;
}

void Document::Define(const std::string& path, std::string text) {
  auto document = std::make_shared<Document>();
  document->Parse(path, std::move(text));
  Known()[path] = std::move(document);
}

void Document::Parse(const std::string& path, std::string text) {
  name_ = path + ".xml";
  text_ = std::move(text);
  auto result = document_.load_buffer(text_.data(), text_.size());
  if (!result) ReportAt(result.offset, result.description());
}

void Document::ForgetAll() { Known().clear(); }

void Document::Report(pugi::xml_node element, std::string_view attribute, std::string_view message) const {
  std::ptrdiff_t offset = element.offset_debug();
  // An element's attributes may stand on several lines.
  if (offset >= 0 && !attribute.empty()) {
    // Takes the first match from the element on; without one the element's own position is
    // reported.
    auto place = text_.find(fmt::format("{}=", attribute), static_cast<std::size_t>(offset));
    if (place != text_.npos) offset = static_cast<std::ptrdiff_t>(place);
  }
  ReportAt(offset, message);
}

void Document::ReportAt(std::ptrdiff_t offset, std::string_view message) const {
  auto end = text_.begin() + std::clamp<std::ptrdiff_t>(offset, 0, static_cast<std::ptrdiff_t>(text_.size()));
  std::string line = fmt::format("{}:{}: {}", name_, 1 + std::count(text_.begin(), end, '\n'), message);
  if (collected) collected->push_back(std::move(line));
  else LogError("{}", line);
}

}  // namespace engine
