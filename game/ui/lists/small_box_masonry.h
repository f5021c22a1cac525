#pragma once
// Lists of levels in two columns of tall and short boxes that interlock like bricks.
//
//   SmallBoxMasonry::ConfigureThumbnailParent(list);
//   SmallBoxMasonry::SpawnAlternatingColumns(list, count, [](int index, SmallBoxVariant variant, Object*
//   column) {
//     SmallBoxMasonry::ApplyRootSize(Layouts::Make("levels/small", column), variant);
//   });
#include <functional>

#include "engine/object/object.h"

enum class SmallBoxVariant { Short, Tall };
DESCRIBE_ENUM(SmallBoxVariant, Short, Tall)

struct SmallBoxMasonry {
  // In interface units.
  static constexpr float ColWidth = 350, ShortHeight = 300, TallHeight = 410;
  static constexpr float Gap = 16;           // between boxes and columns
  static constexpr float BlockSpacing = 20;  // between the columns and what else is in the list

  // Tall, short, short, tall, and so on: the left column begins with a tall box,
  // the right one with a short one.
  static SmallBoxVariant VariantForIndex(int index) {
    return index % 4 == 0 || index % 4 == 3 ? SmallBoxVariant::Tall : SmallBoxVariant::Short;
  }
  static float HeightFor(SmallBoxVariant variant) {
    return variant == SmallBoxVariant::Tall ? TallHeight : ShortHeight;
  }

  // Lets a scroll view's content stack what is in it and grow with it. Another layout that it had is removed.
  static void ConfigureThumbnailParent(engine::Object* parent);
  // Makes the columns and asks for each box in turn.
  static void SpawnAlternatingColumns(
      engine::Object* parent, int count,
      const std::function<void(int index, SmallBoxVariant variant, engine::Object* column)>& spawnAt);
  // Sizes a box. Outside of a layout it hangs from the middle of its parent's upper edge.
  static void ApplyRootSize(engine::Object* root, SmallBoxVariant variant);
};
