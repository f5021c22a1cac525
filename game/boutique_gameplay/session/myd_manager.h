#pragma once
// Design mode for the whole run: whether a design is new or opened again, its model, theme and skin tone, and the
// ways into a level. A design's level id is the number of designs that were submitted before it.
#include <map>
#include <string>
#include <vector>

#include "engine/files/files.h"
#include "game/boutique_gameplay/session/config.h"
#include "game/foundation/levels/level_source.h"

struct MYDProgression;

enum class MYD_MODE { NONE, CREATE, EDIT };

class MYDManager : public LevelSource {
 public:
  using Category = MyGame::Category;
  static MYDManager& Instance();

  MYD_MODE mode = MYD_MODE::NONE;
  std::string currentModel = "bms_d", currentTheme = "Makeyourdress";

  static MYDProgression& ProgressData();
  static int SubmittedCount();

  // --- Into a level. Without a network the player is told, and nothing starts (sessions.cpp) ---
  void StartGameplay();
  // Answers whether it has.
  bool StartGameplayAfterSubmit();
  // An unknown id opens the design that was edited last, or else the oldest.
  void EditLook(int level);
  // While a new player reads the first pages.
  void StartBackgroundDownload();
  // The level has begun with an empty look: one that is edited gets what was saved.
  void BeginLevel(EventInfo& look);

  // --- Out of it (sessions.cpp) ---
  // Keeps the running level's look and its picture. False when the picture cannot be written: nothing has
  // changed then.
  bool SubmitMYDProgression(const engine::Bytes& png);
  // All that the first design has used counts as free.
  void FireMYDDoneItemUsageEvent(bool isFirstDesign) const;
  bool IsFirstDressFreeInventorySession() const { return mode == MYD_MODE::CREATE && SubmittedCount() == 0; }

  // --- What the present model and theme offer ---
  const MYDModelCanvasData& GetModelCanvasData() const;
  const MYDCanvasThemeData& GetCanvasData() const;
  std::vector<Category> GetItemCategory() const override;
  // Of a category without an entry: one that allows nothing, and an error in the log.
  static const CanvasTypeSettings& SettingsOf(Category category);
  static bool IsMYDThumbnailTallTheme(Category category);

  // --- The skin tone ---
  // The model's first, until another is chosen.
  std::string CurrentSkintone() const;
  void SetCurrentSkintone(std::string label) { CurrentSkintoneSelected = std::move(label); }
  // Any is, where the model lists none.
  bool IsAllowedMYDSkintone(const std::string& label) const;
  // Also makes it the level's own.
  void SyncSkintoneFromAppliedItem(const std::string& label);

  // --- The numbers that tell pieces of one item apart ---
  // Before a piece is added to a look: counts on to a number that none of its pieces has.
  void GetAndIncrementMYDInstanceCounter(const EventInfo& look, Category category, const std::string& item);
  int GetAndIncrementMYDInstanceID(const std::string& item);

  // --- What the shared code asks of a level ---
  MyGame::SubCategory GetSubCategory(int) const override;
  std::string EventType(int) const override { return currentTheme; }
  std::string ModelId(int) const override { return currentModel; }
  const AssetBundleLevelInfoData* GetAssetBundleLevelInfo(int) const override;

 private:
  void Prepare(MYD_MODE kind, int level, const std::string& source);
  void PrepareCreateSessionState();

  std::string CurrentSkintoneSelected;
  std::map<std::string, int> mydInstanceCounters;  // by item id
};
