#include "engine/app/app.h"

int main(int argc, char** argv) {
  const engine::App game{.title = "Prisma Vow",
                         .firstScene = "Preloader",
                         .icon = "kit/mentor-happy.png",
                         .launchPicture = "look/launch.jpg"};
  return game.Run(argc, argv);
}
