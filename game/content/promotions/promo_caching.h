#pragma once
// The pictures of promoted games for the level-end promotion, fetched once and kept as files. The games
// themselves are in GameDatas::AlsoPlayData, under "1", "2" and so on.
#include <string>

#include "engine/object/component.h"

class PromoCaching : public engine::Component {
 public:
  COMPONENT_TYPE(PromoCaching)
  static inline engine::Ref<PromoCaching> promoCaching;
  // At least one picture is there.
  static inline bool alsoplayLoaded = false;
  // The file of a picture, by the number of its game.
  static std::string PictureFile(int number);

  // Fetches what is missing, once in a run. Stopped, it is not taken up again.
  void LoadAllPromotionData();
  void StopPromotionDataCoroutine() { fetching.Stop(); }

  void OnCreate() override;

 private:
  engine::Routine FetchAlsoPlay();
  engine::RoutineHandle fetching;
  bool wasStarted = false;
};
