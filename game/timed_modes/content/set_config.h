#pragma once
// Which set of a mode is live, and where it lies. The remote configuration says it; the last word is kept in a
// file, for starts without a network.
#include <optional>
#include <string>
#include <string_view>
#include <utility>

namespace TimedModes {

class SetConfig {
 public:
  // The key of the set's id in the JSON form, and the name of the saved copy.
  SetConfig(std::string idKey, std::string fileName)
      : idKey_(std::move(idKey)), fileName_(std::move(fileName)) {}

  int eventSetId = 0;  // above 0: a set is live
  std::string eventSetBundleName;
  int eventSetBundleVersion = 0;
  std::string bundleUrl;      // the folder of its bundles; empty: where the last set lay
  int unlocksAfterLevel = 0;  // single-player and versus levels together
  std::optional<int> hasNewEvent;
  float coinMultiplier = 0;

  // A missing key counts as 0 or empty, but "bundleUrl" and "hasNewEvent" then stay. An empty text changes
  // nothing; nor does a faulty one, which is an error in the log.
  void setJson(std::string_view text);
  std::string getJson() const;

  // Takes the saved copy, when there is one.
  void LoadData();
  void SaveData() const;
  void SetUnlocksAfterLevel(int levels);
  void SetCoinMultiplier(float factor);

  bool NamesTheSameBundle(const SetConfig& other) const;

 private:
  std::string Path() const;
  std::string idKey_, fileName_;
};

}  // namespace TimedModes
