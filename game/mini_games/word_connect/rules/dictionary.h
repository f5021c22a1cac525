#pragma once
// The words that count as extra words. They are read beside the game, so that it opens without a stop.
#include <future>
#include <string>
#include <unordered_set>

namespace QorvPlugin::WordConnect {

class Dictionary {
 public:
  // One word a line. The thread is joined when the dictionary goes.
  void Load(std::string wordFileContents);
  // In any letter case. Whoever asks before the list is read waits for it: no word is wrongly refused.
  bool IsValidWord(const std::string& word) const;

 private:
  std::shared_future<std::unordered_set<std::string>> allWords_;
};

}  // namespace QorvPlugin::WordConnect
