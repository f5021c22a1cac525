#pragma once
// Changes of one value that keep the others.
// Elements have more of them: Rect::SetAnchoredX, Rect::SetPreset, Graphic::SetAlpha.
#include <string_view>

#include "engine/ui/graphic.h"

struct ExtensionsUtility {
  static void LocalPositionX(engine::Object& object, float value) {
    object.SetLocalPosition({value, object.LocalPosition().y, object.LocalPosition().z});
  }
  static void LocalPositionY(engine::Object& object, float value) {
    object.SetLocalPosition({object.LocalPosition().x, value, object.LocalPosition().z});
  }
  static void LocalScaleX(engine::Object& object, float value) {
    object.SetLocalScale({value, object.LocalScale().y, object.LocalScale().z});
  }
  static void LocalEulerAnglesX(engine::Object& object, float value) {
    object.SetLocalRotation({value, object.LocalRotation().y, object.LocalRotation().z});
  }
  static void AnchoredSizeDeltaX(engine::Rect& rect, float value) {
    rect.SetSizeDelta({value, rect.SizeDelta().y});
  }
  static void AnchoredSizeDeltaY(engine::Rect& rect, float value) {
    rect.SetSizeDelta({rect.SizeDelta().x, value});
  }
  // A text that is no colour changes nothing.
  static void ColorFromHexString(engine::Graphic& graphic, std::string_view text) {
    if (auto color = engine::Color::Parse(text)) graphic.SetColor(*color);
  }
};
