#pragma once
// Text of the interface.
#include <functional>
#include <string>
#include <vector>

#include "engine/text/text_block.h"
#include "engine/ui/graphic.h"

namespace engine {

enum class TextPlace { Top, Middle, Bottom };
DESCRIBE_ENUM(TextPlace, Top, Middle, Bottom)
enum class TextWrap { Auto /* as the style says */, No, Yes };
DESCRIBE_ENUM(TextWrap, Auto, No, Yes)

// Shows a text in one of the styles of assets/look/text.json. A text that does not fit its element shrinks,
// down to the least size; what still does not fit stands out.
// See engine/text/markup.h for what may stand in it.
class Label final : public Graphic {
 public:
  COMPONENT_TYPE(Label)
  Label();

  const std::string& Text() const { return text_; }
  void SetText(std::string_view text);
  // Shows the text of a translation key, and again after a change of language.
  void SetKey(std::string_view key);
  // Shows the text of its key anew, if it has one.
  void Translate() { SetKey(std::string(key_)); }
  // Answers the text of a key; the game sets it.
  static inline std::function<std::string(const std::string& key)> translate;
  // Shows all labels anew after a change of language.
  static void Retranslate();

  void SetStyle(std::string_view style);
  // The size of the letters in interface units; 0: that of the style.
  void SetSize(float size);
  // The text takes the largest size between the two that fits.
  void SetBestFit(float leastSize, float size);
  // Off: the text keeps its size and stands out where it does not fit.
  void SetFit(bool fit);
  void SetAlign(TextAlign align);

  // These are right at once after any change.
  // The size of the text with letters of full size:
  // the width on one line, the height for the element's width.
  float PreferredWidth() const;
  float PreferredHeight() const;
  // Where each line starts as it is wrapped now, in bytes of the text without its markup.
  std::vector<std::size_t> LineStarts() const;
  // The size of the letters after shrinking.
  float ShownSize() const;
  // The size of the text after shrinking, without the free space above its first line and below its last.
  glm::vec2 Extent() const;
  // Where the next letter would stand, halfway up its line, in the element's own space.
  glm::vec2 End() const;

  LayoutSize Wanted(int axis) const override;
  // Draws the letters again, when their pictures were dropped.
  void Refresh() { Changed(); }

 private:
  void OnEnable() override;
  void Build(Mesh& mesh) override;
  void TextChanged();
  float FullSize() const;
  bool Wraps() const;
  TextBlock LayOut(float width) const;
  // The text in full size for a width.
  const TextBlock& BlockFor(float width) const;
  // The text as it is shown, and by what its letters are smaller than in the block.
  const TextBlock& Shown(float& scale) const;
  // The upper left corner of a text of this scale, in the element's own space.
  glm::vec2 Corner(const TextBlock& block, float scale) const;

  std::string text_, key_, style_ = "body";
  Length size_ = 0, leastSize_ = 0;
  // The letters stand on a circle with this radius, with its centre below the text, or above it when negative;
  // 0: straight.
  Length curve_ = 0;
  TextAlign align_ = TextAlign::Left;
  TextPlace place_ = TextPlace::Middle;
  TextWrap wrap_ = TextWrap::Auto;
  float lineSpacing_ = 1;  // a multiple of the usual distance
  bool markup_ = true, fit_ = true;

  // The text as it was last laid out in full size, and the width at which it was wrapped; below 0: not yet.
  mutable TextBlock block_;
  mutable float wrappedAt_ = -1, naturalWidth_ = 0;
  // The same when it had to be wrapped for smaller letters.
  mutable TextBlock shrunk_;
  mutable glm::vec2 shrunkFor_{-1};
  mutable float shrunkScale_ = 1;
};

}  // namespace engine
