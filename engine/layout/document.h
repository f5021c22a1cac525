#pragma once
// A layout file as it was read. For engine/layout only.
#include <memory>
#include <pugixml.hpp>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

class Document {
 public:
  // By its path under assets/, without extension; null when there is none. A file is read once. One with
  // broken XML is reported and has no elements.
  static std::shared_ptr<const Document> Find(const std::string& path);
  // Takes this text for a file from now on.
  static void Define(const std::string& path, std::string text);
  // The next Find reads all files anew.
  static void ForgetAll();

  pugi::xml_node Root() const { return document_.document_element(); }
  const std::string& Name() const { return name_; }  // "scenes/Store.xml"

  // Reports a mistake at an element or at one of its attributes: "scenes/Store.xml:12: ...".
  void Report(pugi::xml_node element, std::string_view attribute, std::string_view message) const;
  // While set, reports are collected there instead of being logged.
  static inline std::vector<std::string>* collected = nullptr;

 private:
  void Parse(const std::string& path, std::string text);
  void ReportAt(std::ptrdiff_t offset, std::string_view message) const;

  std::string name_, text_;
  pugi::xml_document document_;
};

}  // namespace engine
