#pragma once
// A level of spot the difference, in the scene "STD_Gameplay": two pictures, finds, lives and hints.
#include <array>

#include "engine/ui/pointer.h"
#include "game/foundation/library/object_pool.h"
#include "game/mini_games/rewards/held_prize.h"
#include "game/spot_the_difference/levels/levels_config.h"
#include "game/spot_the_difference/play/spot.h"

namespace QorvPlugin::STD {

class GameplayCanvasUI;

enum class GamePlayState { None, Start, InProgress, Pause, End };

class GameplayHandler : public engine::Component {
 public:
  COMPONENT_TYPE(GameplayHandler)
  static inline engine::Ref<GameplayHandler> Instance;

  engine::Ref<engine::Image> imageA, imageB;  // each with a TapArea
  engine::Ref<engine::Object> spotPrefab;
  engine::Ref<GameObjectPool> wrongSpotPool;
  engine::Ref<GameplayCanvasUI> gameplayCanvas;

  // --- The level that is shown. The saved one is the next as soon as this has ended ---
  int CurrentLevelForEvents() const { return level_; }
  const Level& GetCurrentLevelData() const { return LevelsConfig::Get().levelInfo.GetLevel(level_ - 1); }
  // Paused while a popup is open, and for half a second after it.
  GamePlayState CurrentGamePlayState() const;
  int GetMaxDifference() const { return static_cast<int>(GetCurrentLevelData().spotInfos.size()); }
  int GetFoundCount() const { return foundDifferences; }
  int GetCurrentLives() const { return lives; }
  int TotalHintUsed() const { return totalHintUsed; }
  bool IsLevelWon() const { return foundDifferences > 0 && foundDifferences == GetMaxDifference(); }
  std::vector<SpotInfo> FoundSpots() const;

  // --- While it runs; nothing once it has ended ---
  void ShowHint();
  void SkipLevel();

  // --- After its end ---
  // For the finds. It is paid together with the step to the next level; without finds there is none to collect.
  HeldPrize& Prize() { return prize_; }
  // A lost level goes on, with its finds.
  void AddLives(int newLives);
  void RestartLevel();
  // The loader holds the pictures of the saved level.
  void StartNextLevel();

  // --- For designers ---
  void StartLevel(int level);
  void DEBUG_ShowAllSpot();

  void OnUpdate() override;

 private:
  using Markers = std::array<engine::Ref<Spot>, 2>;  // of one difference, in picture A and B

  void OnCreate() override;
  void OnStart() override;
  void LoadLevel();
  engine::Routine ShowLevel();
  void AddSpot(const SpotInfo& spotInfo);
  void OnTap(std::size_t picture, const engine::Pointer& pointer);
  void SpotSelected(std::size_t id, std::size_t picture);
  void SpawnWrongSpot(glm::vec2 place);
  void GameOver();
  void UpdateFreeHintValue(int used);
  bool IsCovered() const;
  std::array<engine::Image*, 2> Pictures() const { return {imageA.Get(), imageB.Get()}; }

  GamePlayState gamePlayState = GamePlayState::None;  // apart from pauses
  double lastCovered_ = -1;
  engine::RoutineHandle loading_;
  int level_ = 1;
  std::vector<Markers> spots_;        // empty while no level is shown
  std::vector<SpotInfo> wrongSpots_;  // the marks that still show, the oldest first
  int foundDifferences = 0, lives = 0;
  HeldPrize prize_;
  int freeHintUsed = 0, totalHintUsed = 0;
};

// For what lies over it on its screen.
inline GameplayHandler& Game() { return *GameplayHandler::Instance; }

}  // namespace QorvPlugin::STD
