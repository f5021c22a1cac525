/*
 * Lays out a text for the room of its element and writes its letters into a mesh. Two layouts are
 * kept: one at full letter size for the last wrapping width, and one for the scale that best fit
 * has found. TextChanged drops both, so a setter that affects the layout has to call it. Drawing
 * and the measures of what is shown all go through Shown, and therefore agree with each other.
 */
#include "engine/ui/label.h"

#include <algorithm>
#include <cmath>
#include <glm/common.hpp>

#include "engine/ui/canvas.h"

namespace engine {

COMPONENT_DERIVED(Label, Graphic,
                  (text_, key_, style_, size_, leastSize_, curve_, align_, place_, wrap_, lineSpacing_,
                   markup_, fit_),
                  (SetText, SetKey))

namespace {

// No text becomes smaller than this by itself.
constexpr float smallest = 24 * Length::perPixel;
// Widths that were measured before must not wrap by a rounding error.
constexpr float slack = 0.05f;

// The free space above the first line and below the last one may stand out.
glm::vec2 InkOf(const TextBlock& block, float letterSize) {
  // Two lines with a height of 60 and letters of 24 leave 6 free for each line. That is taken off
  // once, so the ink is 54 high. Lines set closer than their letters take nothing off.
  const float leading =
      block.lines.empty() ? 0 : block.size.y / static_cast<float>(block.lines.size()) - letterSize;
  return {block.size.x, block.size.y - std::max(leading, 0.0f)};
}

}  // namespace

Label::Label() {
  // Black stands in if the name gives no colour.
  color_ = Color::Parse("ink").value_or(Color{0, 0, 0});
  // Text lets the pointer pass, for instance to the button it stands on.
  pointer_ = false;
}

// --------------------------------------------------------------------------------------- what it shows

void Label::SetText(std::string_view text) {
  if (text_ == text) return;
  text_ = text;
  TextChanged();
}

void Label::SetKey(std::string_view key) {
  key_ = key;
  // Without a translator or a key the present text stays.
  if (translate && !key_.empty()) SetText(translate(key_));
}

void Label::OnEnable() {
  Translate();
  // Called in any case, as SetText does nothing when the text is the same.
  TextChanged();
}

void Label::Retranslate() {
  for (Label* label : Object::FindAll<Label>(true)) {
    label->Translate();
    label->TextChanged();
  }
}

void Label::TextChanged() {
  // Below 0 there is no layout, 0 is one without wrapping, and above 0 is the width it was wrapped
  // at.
  wrappedAt_ = -1;
  // No room has a negative size, so the next fit searches anew.
  shrunkFor_ = glm::vec2(-1);
  ContentChanged();
}

void Label::SetStyle(std::string_view style) {
  if (style_ == style) return;
  style_ = style;
  TextChanged();
}

void Label::SetSize(float size) {
  if (size_ == size) return;
  size_ = size;
  TextChanged();
}

void Label::SetBestFit(float leastSize, float size) {
  fit_ = true;
  leastSize_ = leastSize;
  size_ = size;
  TextChanged();
}

void Label::SetFit(bool fit) {
  fit_ = fit;
  TextChanged();
}

void Label::SetAlign(TextAlign align) {
  align_ = align;
  TextChanged();
}

// ---------------------------------------------------------------------------------------------- sizes

float Label::FullSize() const {
  return size_ > 0 ? size_.value : TextStyle::Find(style_).size * Length::perPixel;
}

bool Label::Wraps() const {
  return wrap_ == TextWrap::Yes || (wrap_ == TextWrap::Auto && TextStyle::Find(style_).wraps);
}

TextBlock Label::LayOut(float width) const {
  return TextBlock::LayOut(
      {text_, &TextStyle::Find(style_), FullSize(), width, lineSpacing_, align_, markup_});
}

const TextBlock& Label::BlockFor(float width) const {
  // The first layout is made without wrapping: its width tells whether wrapping is needed at all,
  // and is kept for PreferredWidth.
  if (wrappedAt_ < 0) {
    block_ = LayOut(0);
    wrappedAt_ = 0;
    naturalWidth_ = block_.size.x;
  }
  // A text 200 wide wraps in a room of 150. In one of 199.97 it stays on one line, since the slack
  // covers the difference.
  float wanted = Wraps() && width > 0 && naturalWidth_ > width + slack ? width : 0;
  if (wrappedAt_ != wanted) {
    block_ = LayOut(wanted);
    wrappedAt_ = wanted;
  }
  // This is the kept layout itself: a later call with another width replaces what the reference
  // shows.
  return block_;
}

const TextBlock& Label::Shown(float& scale) const {
  glm::vec2 room = GetRect().Size();
  const TextBlock& full = BlockFor(room.x);
  scale = 1;
  if (!fit_ || room.x <= 0 || text_.empty()) return full;
  const float size = FullSize(), style = TextStyle::Find(style_).leastScale;
  // A least size of 30 for letters of 40 gives 0.75. Without one, the larger of the style's share
  // and the general limit counts. The cap at 1 keeps letters that are already smaller than the
  // limit from growing.
  const float least = std::min(1.0f, leastSize_ > 0 ? leastSize_ / size : std::max(style, smallest / size));
  auto fits = [&](const TextBlock& block, float at) {
    const glm::vec2 ink = InkOf(block, size) * at;
    return ink.x <= room.x + slack && ink.y <= room.y + slack;
  };
  // Without wrapping the line breaks do not depend on the scale, so a ratio is enough and no new
  // layout is needed.
  if (!Wraps()) {
    // One line takes its height from its box only when it may take any size.
    scale = std::min(1.0f, room.x / std::max(naturalWidth_, 1.0f));
    if (leastSize_ > 0) scale = std::min(scale, room.y / std::max(InkOf(full, size).y, 1.0f));
    // The limit wins over the room: if 0.5 would fit but 0.6 is the least, the text stands out.
    scale = std::clamp(scale, least, 1.0f);
    return full;
  }
  if (fits(full, 1)) return full;
  // The search costs several layouts, so its result is kept until the room or the text changes.
  if (shrunkFor_ != room) {
    shrunkFor_ = room;
    float low = least, high = 1;
    // Text that is shrunk afterwards may wrap later: in a room of 100 at scale 0.5 the lines can
    // be 200 wide.
    shrunk_ = LayOut(room.x / least);
    shrunkScale_ = least;
    // Halves the range between a scale that fits and one that does not. If even the least does not
    // fit, the loop is not entered and the least is used. From 0.5 to 1, five steps leave about
    // 0.016.
    for (int step = 0; step < 5 && fits(shrunk_, shrunkScale_) && high - low > 0.01f; ++step) {
      float middle = (low + high) / 2;
      TextBlock block = LayOut(room.x / middle);
      if (fits(block, middle)) {
        shrunk_ = std::move(block);
        low = shrunkScale_ = middle;
      } else {
        high = middle;
      }
    }
  }
  scale = shrunkScale_;
  return shrunk_;
}

float Label::PreferredWidth() const {
  // Makes sure that the natural width is known.
  BlockFor(0);
  return naturalWidth_;
}
float Label::PreferredHeight() const { return BlockFor(GetRect().Size().x).size.y; }

std::vector<std::size_t> Label::LineStarts() const {
  float scale;
  std::vector<std::size_t> starts;
  for (const TextBlock::Line& line : Shown(scale).lines) starts.push_back(line.start);
  return starts;
}

float Label::ShownSize() const {
  float scale;
  Shown(scale);
  return FullSize() * scale;
}

glm::vec2 Label::Extent() const {
  float scale;
  const TextBlock& block = Shown(scale);
  return InkOf(block, FullSize()) * scale;
}

glm::vec2 Label::Corner(const TextBlock& block, float scale) const {
  const Box area = GetRect().Area();
  // Negative when the text is larger than its area; it then stands out according to its alignment.
  const glm::vec2 free = area.Size() - block.size * scale;
  // Left means the side where reading starts, so a text whose first line runs from right to left
  // goes to the right.
  const TextAlign align = align_ == TextAlign::Left && !block.lines.empty() && block.lines.front().rightToLeft
                              ? TextAlign::Right
                              : align_;
  return {area.min.x + free.x * static_cast<float>(align) * 0.5f,
          area.max.y - free.y * static_cast<float>(place_) * 0.5f};
}

glm::vec2 Label::End() const {
  float scale;
  const TextBlock& block = Shown(scale);
  const glm::vec2 corner = Corner(block, scale);
  if (block.lines.empty()) return corner;
  const TextBlock::Line& last = block.lines.back();
  // The point lies at half the height of the last line: two lines of 30 put it 45 below the top.
  // In a line from right to left the end is its left side.
  const float lineHeight = block.size.y / static_cast<float>(block.lines.size());
  return corner +
         glm::vec2(last.left + (last.rightToLeft ? 0 : last.width), lineHeight / 2 - block.size.y) * scale;
}

// The height depends on the present width of the element, so the width has to be settled before
// the height is asked for.
LayoutSize Label::Wanted(int axis) const { return {0, axis ? PreferredHeight() : PreferredWidth(), -1}; }

// ---------------------------------------------------------------------------------------------- drawing

void Label::Build(Mesh& mesh) {
  float scale;
  const TextBlock& block = Shown(scale);
  const glm::vec2 start = Corner(block, scale);
  const float width = block.size.x * scale;
  const float pixels = mesh.pixelsPerUnit;
  const std::uint32_t plain = ShownColor().Premultiplied();
  auto paint = [&](std::uint32_t marked) {
    // A letter without a colour of its own takes the label's. Otherwise all four bytes are scaled
    // by the label's alpha, as the colours are premultiplied: 200 at 0.5 becomes 100.
    if (!marked) return plain;
    std::uint32_t faded = 0;
    for (int shift : {0, 8, 16, 24})
      faded |= static_cast<std::uint32_t>((marked >> shift & 255) * ShownColor().a + 0.5f) << shift;
    return faded;
  };

  const float radius = curve_;
  // Only straight text is held to whole pixels; turned letters would gain nothing.
  if (radius == 0) mesh.pixelAnchor = start;
  for (const TextBlock::Letter& letter : block.letters) {
    glm::vec2 pen = letter.pen * scale * pixels;
    float letterSize = letter.size * scale * pixels;
    // Places are counted in quarters of a pixel: 10.3 becomes 41, which is pixel 10 and a picture
    // for the remaining quarter.
    int quarters = static_cast<int>(std::lround(pen.x * 4));
    // Large letters go to whole pixels. The remainder is then 0, and one picture serves for all
    // places.
    if (letterSize >= Typeface::coarseSize) quarters = static_cast<int>(std::lround(pen.x)) * 4;
    if (radius != 0) quarters = 0;
    const GlyphPicture& picture = letter.typeface->Picture(letter.glyph, letterSize, quarters & 3);
    if (!picture.texture) continue;
    mesh.Use(picture.texture, material_.Get());
    std::uint32_t color = paint(letter.color);
    if (radius == 0) {
      // The pen counts downwards and the element upwards, hence the minus. Rounding keeps all
      // letters of a line on the same row of pixels.
      glm::vec2 place = glm::vec2(quarters >> 2, -std::round(pen.y)) + picture.offset;
      mesh.Quad({start + place / pixels, start + (place + picture.size) / pixels},
                {picture.uvMin, picture.uvMax}, color);
      continue;
    }
    // Each letter stands on the circle with the middle of its width.
    float half = letter.advance * scale * 0.5f;
    // The way along the arc, divided by the radius. In a text 100 wide on a radius of 200, a
    // letter with its middle at 70 is turned by 20 / 200 = 0.1.
    float angle = (letter.pen.x * scale + half - width * 0.5f) / radius;
    glm::vec2 right(std::cos(angle), -std::sin(angle)), up(-right.y, right.x);
    // At angle 0 the shift is zero, so the middle of the text keeps its place. The sides sink with
    // a positive radius and rise with a negative one.
    glm::vec2 foot = start + glm::vec2(width * 0.5f, -letter.pen.y * scale) +
                     glm::vec2(std::sin(angle), std::cos(angle) - 1) * radius;
    auto first = static_cast<std::uint32_t>(mesh.corners.size());
    for (glm::vec2 corner : {glm::vec2(0, 0), {1, 0}, {1, 1}, {0, 1}}) {
      // Half the advance is taken off so that the letter turns about the middle of its width.
      glm::vec2 at = (picture.offset + picture.size * corner) / pixels - glm::vec2(half, 0);
      mesh.corners.push_back(
          {foot + right * at.x + up * at.y, glm::mix(picture.uvMin, picture.uvMax, corner), color});
    }
    mesh.Fan(first);
  }
  if (block.strikes.empty()) return;
  // Strikes come after the letters so that they lie on top, and need no texture.
  mesh.Use(nullptr, material_.Get());
  for (const TextBlock::Strike& strike : block.strikes) {
    // This is the upper left of the strike; its thickness goes downwards from here.
    glm::vec2 from = start + glm::vec2(strike.from.x, -strike.from.y) * scale;
    mesh.Quad({from - glm::vec2(0, strike.thickness * scale), from + glm::vec2(strike.width * scale, 0)}, {},
              paint(strike.color));
  }
}

}  // namespace engine
