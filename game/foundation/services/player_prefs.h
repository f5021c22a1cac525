#pragma once
// Settings that are kept as texts, whatever their kind. Such a key is never read or written through the
// settings store's own numbers.
#include <string>
#include <vector>

struct PlayerPrefsWrapper {
  // What is there but is no number reads as 0.
  static int GetInt(const std::string& key, int defaultValue);
  static float GetFloat(const std::string& key, float defaultValue);
  static bool GetBool(const std::string& key, bool defaultValue);
  static std::string GetString(const std::string& key, const std::string& defaultValue);
  // Without the pieces that are no numbers. An empty list cannot be told from none: the default counts.
  static std::vector<int> GetIntList(const std::string& key, const std::vector<int>& defaultValue);

  static void SetInt(const std::string& key, int value);
  static void SetFloat(const std::string& key, float value);
  static void SetBool(const std::string& key, bool value);
  static void SetString(const std::string& key, const std::string& value);
  static void SetIntList(const std::string& key, const std::vector<int>& values);

  static void Save();
  static bool HasKey(const std::string& key);
  static void DeleteKey(const std::string& key);
  static void DeleteAll();
};
