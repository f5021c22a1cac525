#include "engine/app/app.h"

int main(int argc, char** argv) {
  const engine::App game{.title = "Prisma Vow",
                         .firstScene = "Preloader",
                         .icon = "kit/mentor-happy.png",
                         .launchColor = {0.97f, 0.27f, 0.5f, 1}};
  return game.Run(argc, argv);
}
