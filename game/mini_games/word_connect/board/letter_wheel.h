#pragma once
// The letters of a level on a circle. A finger threads them into a word, which counts when it is lifted.
#include "engine/ui/image.h"
#include "engine/ui/label.h"
#include "engine/ui/pointer.h"
#include "game/mini_games/word_connect/board/ui_line.h"

namespace QorvPlugin::WordConnect {

class LetterUI : public engine::Component {
 public:
  COMPONENT_TYPE(LetterUI)
  engine::Ref<engine::Label> letterText;
  engine::Ref<engine::Image> selectedIndicator;
};

struct ScaleInfo {
  int letterCount = 0;
  float letterScale = 1;
  engine::Length rectTransformSize = 0;  // the diameter of the circle on which the letters stand
};
DESCRIBE(ScaleInfo, letterCount, letterScale, rectTransformSize)

class LetterWheel : public engine::PointerTarget {
 public:
  COMPONENT_TYPE(LetterWheel)
  engine::Ref<UILine> uiLine;  // as large as the wheel, like the holder of the letters
  engine::Ref<engine::Object> letterUIPrefab, letterHolder;
  engine::Length selectThreshold = 0;  // so near, a finger picks a letter
  engine::Color normalTextColor, selectedTextColor;
  std::vector<ScaleInfo> scaleInfos;  // the last one serves for any other number

  engine::Event<const std::string&> OnSelectedLettersUpdated, OnWordSelected;

  void Setup(const std::string& letters, engine::Color colour);
  // Not while a word is being spelled, or the letters still move. The first letter never keeps its place.
  void Scramble(bool animate = true);

  unsigned Takes() const override { return Clicks | Drags; }
  void OnPress(const engine::Pointer& pointer) override;
  void OnDrag(const engine::Pointer& pointer) override;
  void OnRelease(const engine::Pointer& pointer) override;
  void OnDragEnd(const engine::Pointer& pointer) override { OnRelease(pointer); }

 private:
  void Select(LetterUI& letter, bool isSelected);
  std::string GetSelectedWord() const;

  std::vector<engine::Ref<LetterUI>> letterUIs_, selectedLetterUIs_;
  float radius_ = 0;
  std::optional<int> finger_;  // that spells
};

}  // namespace QorvPlugin::WordConnect
