#include "engine/app/app.h"

int main(int argc, char** argv) {
  return engine::App{.title = "Prisma Vow", .firstScene = "Preloader", .icon = "kit/mentor-happy.png"}.Run(
      argc, argv);
}
