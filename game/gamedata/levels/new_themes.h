#pragma once
// Levels of themes that were added lately, and cards for special levels.
#include <string>
#include <vector>

#include "game/foundation/vocabulary.h"

class NewThemeLevelsSO {
 public:
  static constexpr const char* ASSETPATH = "NewThemeLevelsSO";
  struct NewThemeData {
    ThemeNames themeName{};
    std::vector<int> single_player_levels, multi_player_levels;  // ids
    std::string themeBG;                                         // picture
    std::string LocalizedKey;                                    // of the theme's title
  };
  std::vector<NewThemeData> themesDataList;
  std::vector<int> NewLevels_CurrentVersion_SP, NewLevels_CurrentVersion_MP;

  // Collects the levels of all themes.
  void Initalize();
  static inline std::vector<int> newThemeLevels_SP, newThemeLevels_MP;

  static bool isNewThemeLevel(GameMode gameMode, int index);
  bool IsNewLevelOfThisVersion(GameMode gameMode, int index) const;
  // By the name of the theme; empty when it is none of these.
  std::string GetThemeBG(const std::string& selectedThemeName) const;
  std::string GetLocalizeKey(const std::string& selectedThemeName) const;
  // The name by which the reports know the theme of the chosen level; empty for the other themes.
  static std::string GetThemeNameForFirebaseEvent();

 private:
  const NewThemeData* Find(const std::string& name) const;
};
DESCRIBE(NewThemeLevelsSO::NewThemeData, themeName, single_player_levels, multi_player_levels, themeBG,
         LocalizedKey)
DESCRIBE(NewThemeLevelsSO, themesDataList, NewLevels_CurrentVersion_SP, NewLevels_CurrentVersion_MP)

DEFINE_ENUM(LevelCardNames, AmericanWedding, BrazilianWedding, MexicanWedding, TurkishWedding, IndianWedding,
            PrideFlag)

// Certain levels have a picture and a text on their card.
class LevelCardsSO {
 public:
  static constexpr const char* ASSETPATH = "LevelCardsSO";
  struct LevelCardsData {
    LevelCardNames levelCardNames{};
    GameMode gameMode = GameMode::SinglePlayer;
    int levelNumber = 0;
    std::string levelCardImage;  // picture
    std::string placement;
  };
  std::vector<LevelCardsData> levelCardsDataList;

  // For a level of the running mode; special events show the cards of every mode. Empty when it has none.
  std::string GetThemeBG(int levelnumber) const;
  std::string GetPlacement(int levelnumber) const;

 private:
  const LevelCardsData* Find(int levelnumber) const;
};
DESCRIBE(LevelCardsSO::LevelCardsData, levelCardNames, gameMode, levelNumber, levelCardImage, placement)
DESCRIBE(LevelCardsSO, levelCardsDataList)
