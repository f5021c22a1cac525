#pragma once
// What runs a timed mode for the whole life of the game: special events, or special challenges. A mode has one
// set at a time, a set has chapters, a chapter has levels. One class, by topic, in handler/:
//   set.cpp       from the remote configuration to a set          entry.cpp    into a chapter, and into a level
//   progress.cpp  the player's progress, and what results add     answers.cpp  what a level is made of
//
// A mode derives from it, answers what stands under "What a mode is made of", and lies in the first scene with
// the template "timed_modes/download" inside. An index is a chapter's place in the set.
#include <algorithm>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "engine/core/event.h"
#include "engine/object/component.h"
#include "game/foundation/levels/level_source.h"
#include "game/timed_modes/chapter_progress.h"
#include "game/timed_modes/content/set_config.h"

namespace engine {
class Bundle;
class Label;
}  // namespace engine
enum class Place;

namespace TimedModes {

class LevelsLoader;

struct ModeNames {
  GameMode mode;
  MyGame::EventCategory looks;
  const char* tag;        // in front of its lines in the log
  const char* remoteKey;  // "SpecialEvent_Config"
  const char* setIdKey;   // in that table
  const char* configFile;
  const char* builtInConfig;  // a resource in the same form
  const char* serverPath;     // of its sets, until a configuration names another
  const char* titleKey;       // "specialevents": a chapter's title is "<event id>_specialevents"
  const char* textPrefix;     // "se_": of "description", "eventname_<id>" and "eventdescription_<id>"
  const char* newStarsKey;    // the end of a setting's name
  const char* chaptersScene;
};

// How a chapter is shown. Its pictures end with the set.
struct ChapterArt {
  engine::Sprite *banner = nullptr, *model = nullptr;  // no model: none is shown
  glm::vec2 modelPos{-225, 25}, modelScale{0.73f};
};

class ModeHandler : public engine::Component, public LevelSource {
 public:
  COMPONENT_TYPE(ModeHandler)
  // Null for a mode that is not a timed one.
  static ModeHandler* Of(GameMode mode) { return dynamic_cast<ModeHandler*>(LevelSource::Of(mode)); }
  static ModeHandler* Current() { return Of(CurrentLevel::mode); }
  ~ModeHandler() override;

  const ModeNames names;
  SetConfig configSet;
  std::string AssetBundleBaseUrl;
  bool isLoadedConfigration = false;  // the remote configuration has had its say
  // The search for a set has ended; IsAvailable tells how. The same for a chapter's levels.
  engine::Event<> OnSetLoadComplete, OnLevelDataDownloadComplete;

  // --- The set ---
  bool IsAvailable() const { return isAvailable_; }
  // For a player who asks for the mode before the remote configuration has come, or after the set has not.
  void LoadValuesForOffline();
  // Takes a configuration, and looks for its set. An empty text: the present one.
  void ApplyConfig(const std::string& text);
  virtual int ChapterCount() const = 0;
  // Null outside the set, and for a faulty chapter.
  ChapterMeta* ChapterAt(int index) const;
  // -1 when no chapter has this id.
  int IndexOf(int eventId) const;
  // A picture of the meta bundle, or the other one when it has none of this name.
  engine::Sprite* Picture(const std::string& name, engine::Sprite* otherwise = nullptr) const;
  virtual ChapterArt CardArt(int index) const = 0;
  std::string TitleKey(int index) const;
  std::string FrontPatchColor(int index) const;

  // --- The lock ---
  // Single-player and versus levels that are still to play; may be below 1.
  int UnlockLevelRemain() const;
  // Too few are played, and nothing has told the player yet that the mode is open.
  bool IsLocked() const { return UnlockLevelRemain() > 0 && !Saved().unlockPopUpShown; }
  // "Play 3 more levels to join".
  std::string UnlockText() const;

  // --- The selected chapter ---
  int selected = 0;
  ChapterMeta* Selected() const { return ChapterAt(selected); }
  // An empty one without a chapter.
  const ChapterConfig& Config() const;
  // Null until they are loaded.
  LevelsData* GetLevelsData() const;
  bool IsLevelsDataReady() const { return GetLevelsData() != nullptr; }
  bool IsLevelBundleLoading() const;
  bool HasLevelsBundleOnDisk() const;
  // True when they are there; else they are asked for. Only for a player who waits are they downloaded, and
  // the chapter is entered then.
  bool EnsureLevelsDataLoaded(bool fromChapterSelect);
  int MaxLevels() const;

  // --- Going in ---
  // Opens the selected chapter's levels as soon as they are loaded. With GameManager::FromContinuPlaying it
  // starts the level at CurrentLevel::position instead.
  void Enter();
  // The same for another chapter.
  void EnterChapter(int index, bool startsLevel = false);
  // From Enter until it has led somewhere or given up: screens ignore further taps.
  bool IsEntering() const { return isEntering_; }
  virtual Place LevelsPlace() const = 0;

  // --- Progress ---
  // None while there is no set, and for a chapter that does not run.
  virtual std::optional<ChapterProgress> ProgressAt(int index) const = 0;
  std::optional<ChapterProgress> Progress() const { return ProgressAt(selected); }
  bool IsMegaClaimed(int index) const;
  // All levels are played, and the mega reward is claimed.
  bool IsCompleted(int index) const;
  // Answers true once for each chapter: its info panel then opens by itself.
  bool TakeFirstVisit();
  // The running level was finished for the first time.
  virtual void CountFirstPlay();
  // Keeps the best stars of the running level, and notes them for its list.
  virtual void StoreStars(int stars, bool hasBeatenOpponent);
  // The stars of the last level that its list has still to celebrate.
  int NewStars() const;
  void SetNewStars(int stars);

  // --- Levels of the selected chapter, by their ids ---
  std::string LevelNameKey(int level) const override;
  // The same for any chapter of the set.
  std::string LevelNameKey(int index, int level) const;
  // And for one that may have left it, by its id. The chapter's title, or else the mode's, stands in for a name
  // that is not known.
  std::string NameOfLevelIn(int eventId, int level) const;
  std::string LevelDescriptionKey(int level) const override;
  void HandleEventsData(int level, engine::Label& name, engine::Label& description) const;
  // -1 beyond the chapter's list.
  float getCoinMultiplerFromConfig(int level) const;

  EventsContestScriptableObject* Levels() const override;
  std::vector<int> GetLevelOrder() const override;
  MyGame::SubCategory GetSubCategory(int level) const override;
  std::string EventType(int level) const override;
  MyGame::LevelType GetLevelType(int level) const override;
  std::string ModelId(int level) const override;
  int GetRudeDizaTimer(int level) const override;
  std::vector<std::vector<std::string>> GetBotScoresList(int level) const override;
  std::vector<std::string> GetMakeOverLook(int level) const override;
  bool IsMultiplayerGame(int level) const override;
  bool IsLevelSinglePlayer(int level) const override { return !IsMultiplayerGame(level); }
  int GetActualLevelNumber(int level) const override;
  std::vector<std::string> GetTaggedItemsForLevel(int level, const std::string& tag) const override;
  std::vector<std::string> GetCustomerRequests(int level) const override;
  const AssetBundleLevelInfoData* GetAssetBundleLevelInfo(int number) const override;
  const std::vector<std::string>* GetOutfitFilter(int level, MyGame::Category category) const override;
  OutfitDatas* GetOutfitData(MyGame::Category category) const override;
  std::vector<Table>* GetSourceTable(MyGame::Category category) override;
  engine::Sprite* GetEventHeader(int level) const override;
  engine::Sprite* GetEventHeaderInfo(int level) const override;
  float GetCoinMultiplier(int) const override { return configSet.coinMultiplier; }
  std::shared_ptr<EventInfo> GetEventInfo(int level, bool returnNull) override;
  void CheckAndReset() override;

  void OnCreate() override;
  void OnStart() override;
  void OnDestroy() override;

 protected:
  explicit ModeHandler(const ModeNames& names);

  // --- What a mode is made of ---
  // Replaces its set by that of a meta bundle, or throws and keeps the old one.
  virtual void ReadSet(engine::Bundle& bundle) = 0;
  // For an index within the set.
  virtual ChapterMeta& Chapter(int index) const = 0;
  virtual std::shared_ptr<LevelsData> ReadLevels(std::unique_ptr<engine::Bundle> bundle,
                                                 const ChapterConfig& config) const = 0;
  // The set that the saved progress belongs to.
  struct SavedSet {
    int& eventSetID;
    std::string& bundleName;
    const bool& unlockPopUpShown;
    bool& endPopupShown;
  };
  virtual SavedSet Saved() const = 0;
  // Leaves one saved record for each chapter: see MatchRecords.
  virtual void ResetProgression() = 0;
  // Tunables::SPECIAL_EVENT_MAX_LEVEL or its like.
  virtual int& MaxLevelSetting() const = 0;
  virtual void ReportDownload(bool isCancelled, const char* state, const std::string& bundleName) const = 0;

  // --- What it may do in its own way ---
  // Fits the saved progress to the levels that the chapter has now.
  virtual void SyncProgressionToLoadedLevelsData(int index);
  // The selected chapter is loaded, and about to open.
  virtual void OnEntering() {}
  // The position in the order of play at which StartGamePlay begins.
  virtual int PositionToContinue() const;
  // Where the stars of the running level are kept.
  virtual int StarPosition() const;

  // Drops the records of chapters that have left the set, with their bundles, and adds those of new chapters.
  template <class Record>
  void MatchRecords(std::vector<Record>& records, int Record::*kind);
  // Null for a chapter that does not run.
  template <class Record>
  Record* RecordOf(std::vector<Record>& records, int index) const;
  template <class Record>
  static int Total(const std::vector<Record>& records, int Record::*count);

 private:
  friend class LevelsLoader;
  engine::Routine TakeRemoteConfig();
  void OnRemoteConfigLoadedAction();
  engine::Routine checkAndDownloadMetaAssetBundle();
  void TakeSet();
  static void ForgetBundle(const std::string& name);
  void GoIn();
  void openSpecialEventsList();
  void StartGamePlay();
  void EndEntry();

  engine::Ref<LevelsLoader> loader_;
  std::unique_ptr<engine::Bundle> metaBundle_;
  engine::RoutineHandle search_;
  bool isAvailable_ = false, isEntering_ = false;
};

template <class Record>
void ModeHandler::MatchRecords(std::vector<Record>& records, int Record::*kind) {
  std::erase_if(records, [this](const Record& record) {
    if (record.eventID == -1 || IndexOf(record.eventID) >= 0) return false;
    ForgetBundle(record.bundleName);
    return true;
  });
  for (int index = 0; index < ChapterCount(); ++index) {
    const ChapterConfig& config = Chapter(index).config;
    const bool isKnown = std::ranges::find(records, config.eventId, &Record::eventID) != records.end();
    if (isKnown || !Chapter(index).isSound) continue;
    Record& record = records.emplace_back();
    record.eventID = config.eventId;
    record.eventEndTime = config.EventEndTime();
    record.*kind = static_cast<int>(config.specialEventType);
    record.useNewEventHeadersAndTitles = config.newHeadersAndTitles;
    record.bundleName = config.levelsBundleName;
  }
}

template <class Record>
Record* ModeHandler::RecordOf(std::vector<Record>& records, int index) const {
  if (!IsAvailable() || !ChapterAt(index)) return nullptr;
  const auto found = std::ranges::find(records, Chapter(index).config.eventId, &Record::eventID);
  return found == records.end() ? nullptr : &*found;
}

template <class Record>
int ModeHandler::Total(const std::vector<Record>& records, int Record::*count) {
  int total = 0;
  for (const Record& record : records) total += record.*count;
  return total;
}

}  // namespace TimedModes
