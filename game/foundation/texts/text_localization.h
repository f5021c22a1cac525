#pragma once
// Every text that the player reads, by key and language. A key without a text is shown itself, so that a
// missing one is seen. Labels show keys by themselves and follow a change of language; Arabic needs no care
// of the caller.
#include <string>
#include <string_view>
#include <unordered_map>
#include <vector>

#include "engine/core/event.h"

struct TextLocalization {
  // Loads the built-in tables, unless they are loaded.
  static void Init();
  // Loads them anew and drops those of special events.
  static void ForceInit();

  // Adds a table: "KEY" and the languages in the first line, then a key with its texts in each. The first
  // text of a key stays. Keys of a special event get its number in front: "12_title". False when the table
  // does not fit; the log says why.
  static constexpr int kNoEvent = -999;
  static bool Load(std::string_view table, const std::string& tableName, int specialEventId = kNoEvent);

  // By the name of a language as the tables call it. An unknown one leaves none selected, and keys are shown.
  static bool SelectLanguage(const std::string& name);
  static std::string CurrentLanguage();
  static bool IsArabic();
  // Names of the languages, in the order of the first table.
  static inline std::vector<std::string> AvailableLanguages;
  static inline engine::Event<> LocalizationChanged;

  // The text of a key, which may be empty; the key itself when there is none.
  static std::string Get(const std::string& key);
  static std::string Get(const std::string& key, int languageIndex);
  // The same, but the key also for an empty text.
  static std::string GetText(const std::string& key);
  // For the reports: empty when there is none.
  static std::string GetTextInEnglish(const std::string& key);
  // The texts of a key in all languages, in the order of AvailableLanguages; empty for an unknown key.
  static std::vector<std::string> GetAll(const std::string& key);
  static std::vector<std::string> Keys();
  static bool Exists(const std::string& key) { return texts.contains(key); }

  // Puts the values in the places of {0}, {1} and so on, and chooses the form of a word in
  // {0|coin|coins} (plural.h). Other braces stay as they are.
  static std::string Format(std::string_view text, const std::vector<std::string>& values);

 private:
  static const std::string* Find(const std::string& key, int languageIndex);

  static inline std::unordered_map<std::string, std::vector<std::string>> texts;  // by language
  static inline int language = -1;
};
