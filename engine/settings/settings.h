#pragma once
// The game's small values, by key: choices, counters, dates.
// One file in the persistent folder holds them all.
#include <string>
#include <string_view>

namespace engine {

// A key holds a text, a whole number or a real number. Asked for as another kind it answers as if it were
// missing. Changes are written by Save, when the application goes to the background, and at its normal end.
struct Settings {
  static std::string GetText(std::string_view key, std::string_view otherwise = {});
  static int GetInt(std::string_view key, int otherwise = 0);
  static float GetFloat(std::string_view key, float otherwise = 0);

  static void SetText(std::string_view key, std::string_view value);
  static void SetInt(std::string_view key, int value);
  // Reads back to the same bits. Infinity and "not a number" are refused, with an error in the log.
  static void SetFloat(std::string_view key, float value);

  static bool Has(std::string_view key);
  static void Delete(std::string_view key);
  static void DeleteAll();

  // Writes the changes now; in a FileWriter::Step, with the step. False when that fails; they are then tried
  // again the next time.
  static bool Save();
  // The file is there, but can be neither read nor set aside: nothing is known, and nothing will be saved.
  static bool IsLocked();
  // Forgets what was not saved and reads the file anew, as a new start of the game does.
  static void Reload();
};

}  // namespace engine
