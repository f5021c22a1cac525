#pragma once
#include "engine/ui/layout.h"

namespace Qorv {

// Places tiles in two columns. The first is two rows high; a last one that is alone in its row takes all of
// it. On large screens they stand side by side in one line.
class TileMosaic final : public engine::LayoutGroup {
 public:
  COMPONENT_TYPE(TileMosaic)
  // One line of so many units of height.
  void SetLine(float height);
  engine::LayoutSize Wanted(int axis) const override;

 private:
  void Place(int axis) override;
  int Rows() const;

  engine::Length rowHeight_ = 180, spacing_ = 12;
  engine::Length lineWidth_ = 300;  // of a tile in a line
  float line_ = 0;                  // the line's height; 0: two columns
};

}  // namespace Qorv
