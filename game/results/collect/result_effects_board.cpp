// The scene "ResultEffects", which shows the two ways of celebrating a level that no screen uses at present.
#include "game/gamedata/state/game_datas.h"
#include "game/results/collect/currency_collect_animation.h"
#include "game/results/collect/end_screen_star_animation.h"

class ResultEffectsBoard : public engine::Component {
 public:
  COMPONENT_TYPE(ResultEffectsBoard)
  engine::Ref<CurrencyCollectAnimation> collect;
  engine::Ref<EndScreenStarAnimation> stars;
  CurrencyCollectAnimation::Rewards rewards;
  float score = 0;

  void Play() {
    GameDatas::myCurrentScore = score;
    stars->ShowStartAnimation();
    collect->ShowReward(rewards);
  }
};
COMPONENT(ResultEffectsBoard, (collect, stars, rewards, score), (Play))
