#pragma once
// The icons of promoted games from the feed, kept as files so that they can be shown without a network. An icon
// is fetched again only when the feed names another picture. Its link is asked for by nothing but a tap.
#include <optional>
#include <string>

#include "engine/ui/image.h"
#include "game/home/promotions/feed.h"

class VazeIconCache : public engine::Component {
 public:
  COMPONENT_TYPE(VazeIconCache)
  engine::Ref<engine::Image> vazeImage;

  // Brings the files up to date; it does so by itself at its start and with every scene.
  void CheckForVaZe();

 protected:
  // Shows the next icon that has a file, and answers its link. None without any.
  std::optional<std::string> ShowNext();
  bool vazeLoaded = false;  // the feed was read in this run, and one of its icons is there

 private:
  void OnStart() override;
  engine::Routine Refresh();

  engine::RoutineHandle refreshing_;
  ForeignPicture icon_;
};

// Shows icons on whichever image it is given, also those of earlier runs.
class YoYocaching final : public VazeIconCache {
 public:
  COMPONENT_TYPE(YoYocaching)
  static inline engine::Ref<YoYocaching> vaze;
  std::optional<std::string> showVaZe(engine::Image& img);

 private:
  void OnCreate() override;
};

// Shows icons on an image of its own, and only once the feed has confirmed them.
class QorvYoYocaching final : public VazeIconCache {
 public:
  COMPONENT_TYPE(QorvYoYocaching)
  static inline engine::Ref<QorvYoYocaching> vaze;
  void showVaZe();

 private:
  void OnCreate() override;
};
