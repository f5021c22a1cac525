#pragma once
// Runs the special events: see ModeHandler for all that they share with the challenges. Their own are the two
// variants, the wedding treats (VuvudorEdade) and the levels against the clock (ZozivudUruzid).
//
// To lead into an event from anywhere:
//   events->selected = index;
//   events->Enter();
#include <memory>
#include <vector>

#include "engine/render/texture.h"
#include "game/persistence/records/progress/special_events.h"
#include "game/special_events/special_event_set.h"
#include "game/timed_modes/mode_handler.h"

class SpecialEventHandler final : public TimedModes::ModeHandler {
 public:
  COMPONENT_TYPE(SpecialEventHandler)
  static inline engine::Ref<SpecialEventHandler> Instance;
  SpecialEventHandler();

  // For events without pictures of their own.
  engine::Ref<engine::Sprite> specialEventBanner, specialEventMainBanner, nextEventBanner;

  // --- The set ---
  static bool isSpecialEventAvailable() { return Instance && Instance->IsAvailable(); }
  const SpecialEventSet& getEventSet() const { return *speicalEventSet_; }
  const SpecialEvent* getSpeciEventFromSet(int index) const;
  // Whether the events screen has a card for it.
  bool IsListed(int index) const;
  std::vector<int> ListedEvents() const;
  bool IsRunning(int index) const;

  engine::Sprite* getSpecialEventBanner(int index) const;
  engine::Sprite* getSpecialEventMainBanner(int index) const;
  engine::Sprite* getNextSpecialEventBanner(int index) const;
  TimedModes::ChapterArt CardArt(int index) const override;

  // The key of the name of a level of any event, for the home screen.
  std::string HandleFeaturedEventsData(int index, int level) const;

  // --- Progress ---
  // Null for an event that does not run.
  SpecialEventProgression* getEventProgression(int index) const;
  std::optional<TimedModes::ChapterProgress> ProgressAt(int index) const override;
  bool isRewardAvailableToCollect() const;
  // Opens the popup that says so, once, when the selected event has ended and the next has not begun.
  void AnnounceTheEnd() const;
  // An item was put on in the running level.
  void CountItemTap() const;
  void CountFirstPlay() override;
  int TotalLevelsPlayed() const override;
  int TotalUniqueLevelsPlayed() const override;

  // --- The variants ---
  static bool IsSupportedFashionEventType(SE_EVENT_TYPE type);
  // Of the first event of that kind; -1 without one.
  int GetVuvudorEdadeEventIndex(SE_EVENT_TYPE type) const;
  // The level that the home screen shows for it; it changes from visit to visit.
  static int GetFashionChapterLevelId(SE_EVENT_TYPE type);
  // The banner of a level; below 0: of that one.
  engine::Sprite* getFashionEventMainBanner(int index, SE_EVENT_TYPE type, int bannerKeyOverride = -1) const;
  // False when the set has no such event that runs.
  bool EnterVariant(SE_EVENT_TYPE type);
  // Selects the event of the variant that is being played, if one is.
  void EnsureFashionEventSelection();
  // Open levels first, then the others in the order of their completion.
  void ReorderLevelsForVuvudorEdade();
  SE_EVENT_TYPE GetSelectedEventType() const override;

  int ChapterCount() const override { return static_cast<int>(speicalEventSet_->specialEvents.size()); }
  std::vector<int> GetLevelOrder() const override;
  Place LevelsPlace() const override;

  void OnCreate() override;

 private:
  void ReadSet(engine::Bundle& bundle) override;
  SpecialEvent& Chapter(int index) const override;
  std::shared_ptr<TimedModes::LevelsData> ReadLevels(std::unique_ptr<engine::Bundle> bundle,
                                                     const SpecialEventScriptable& config) const override;
  SavedSet Saved() const override;
  void ResetProgression() override;
  int& MaxLevelSetting() const override;
  void ReportDownload(bool isCancelled, const char* state, const std::string& bundleName) const override;
  void SyncProgressionToLoadedLevelsData(int index) override;
  void OnEntering() override;
  int PositionToContinue() const override;
  int StarPosition() const override;
  void TellTheHomeScreen() const;

  std::unique_ptr<SpecialEventSet> speicalEventSet_ = std::make_unique<SpecialEventSet>();
};

// For those screens that only open while it is there.
inline SpecialEventHandler& SpecialEvents() { return *SpecialEventHandler::Instance; }
