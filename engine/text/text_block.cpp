/*
 * Lays out text with Pango at one fixed size and scales the result to the size asked for.
 * TextBlock::LayOut leads: it follows the language, looks up the style, hands over the text,
 * improves the line breaks, then copies each line's glyphs into the block, enlarges and aligns
 * them. One Engine holds the Pango layout and the caches for all calls, without a lock, so two
 * layouts must not run at once, and each call sets width, text, attributes and direction anew.
 */
#include "engine/text/text_block.h"

#include <hb.h>
#include <pango/pangoft2.h>

#include <algorithm>
#include <cmath>
#include <span>
#include <unordered_map>
#include <utility>

#include "engine/core/log.h"
#include "engine/files/places.h"
#include "engine/text/line_breaks.h"
#include "engine/text/markup.h"
#include "engine/text/quotes.h"

namespace engine {

namespace {

// Of letters, in interface units. A larger size is a mistake, and more than the layout library can count.
constexpr float leastSize = 1, largestSize = 2000;
// The layout library looks for its fonts anew for each size, which takes longer than to lay out a text. So all
// letters have this size there, and get their own afterwards.
constexpr float laidOutSize = 64;

template <class T>
struct Unref {
  void operator()(T* object) const { g_object_unref(object); }
};
struct FreeDescription {
  void operator()(PangoFontDescription* description) const { pango_font_description_free(description); }
};
using Description = std::unique_ptr<PangoFontDescription, FreeDescription>;

// A font of the layout library as one of ours.
struct Font {
  Typeface* typeface;
  Typeface* upright;  // the same without a slant that the file does not have
  // In pixels of the layout; Enlarge brings the copied value to its final size.
  float size;
};

// How a style looks in the present language.
struct Look {
  Description description;
  // These values stay when the font tells no usable measures.
  float ascent = 1, descent = 0.25f, scale = 1;  // for the size 1
  bool italic = false;                           // by its own letters: those of other scripts stay upright
};

// Everything that outlives a single layout. The context is made from the font map and the layout
// from the context, so all texts share the same fonts, language and direction.
struct Engine {
  std::unique_ptr<PangoFontMap, Unref<PangoFontMap>> fonts{pango_ft2_font_map_new()};
  std::unique_ptr<PangoContext, Unref<PangoContext>> context;
  std::unique_ptr<PangoLayout, Unref<PangoLayout>> layout;
  std::unordered_map<PangoFont*, Font> known;  // each holds a reference
  // Found by the style's address, and dropped when the language changes, as the face depends on
  // it.
  std::unordered_map<const TextStyle*, Look> looks;
  unsigned language = 0;
  bool usesAllFonts = false;

  Engine() {
    // Letters stand where their outlines say, at every size.
    auto unhinted = [](FcPattern* pattern, gpointer) {
      // Adding appends to the values already there, and readers take the first one. So the old
      // value has to go before.
      FcPatternDel(pattern, FC_HINTING);
      FcPatternAddBool(pattern, FC_HINTING, FcFalse);
      FcPatternDel(pattern, FC_HINT_STYLE);
      FcPatternAddInteger(pattern, FC_HINT_STYLE, FC_HINT_NONE);
    };
    // Starts empty: until UseAllFonts, only fonts that the shipped configuration names can be
    // found.
    FcConfig* config = FcConfigCreate();
    const std::string file = Places::Shipped("look/fonts.conf");
    FcConfigParseAndLoad(config, reinterpret_cast<const FcChar8*>(file.c_str()), FcTrue);
    Use(config);
    pango_fc_font_map_set_default_substitute(PANGO_FC_FONT_MAP(fonts.get()), unhinted, nullptr, nullptr);
    context.reset(pango_font_map_create_context(fonts.get()));
    // Advances rounded to whole pixels at the size 64 would carry their error, enlarged, into
    // large texts.
    pango_context_set_round_glyph_positions(context.get(), FALSE);
    layout.reset(pango_layout_new(context.get()));
    // Lines break between words only, so a long word or a phrase kept whole can be wider than the
    // layout. KeepPhrasesWhole checks for that.
    pango_layout_set_wrap(layout.get(), PANGO_WRAP_WORD);
  }

  void Use(FcConfig* config) {
    // The font map takes its own reference, so ours is given back either way. If the fonts cannot
    // be built, the former configuration stays in use.
    if (FcConfigBuildFonts(config)) pango_fc_font_map_set_config(PANGO_FC_FONT_MAP(fonts.get()), config);
    FcConfigDestroy(config);
  }

  // From now on, a letter that the game's own choice of fonts lacks comes from any installed one.
  void UseAllFonts() {
    if (std::exchange(usesAllFonts, true)) return;
    FcConfig* config = FcInitLoadConfig();
    // This configuration replaces the first one, so the game's own fonts are added again;
    // otherwise the families of the styles would be missing.
    const std::string own = Places::Shipped("look/fonts");
    FcConfigAppFontAddDir(config, reinterpret_cast<const FcChar8*>(own.c_str()));
    Use(config);
  }

  void FollowLanguage() {
    // Runs before each layout and costs one comparison while the language stays the same.
    if (language == TextLanguage::Version()) return;
    language = TextLanguage::Version();
    looks.clear();
    pango_context_set_language(context.get(), pango_language_from_string(TextLanguage::Current().c_str()));
  }

  const Look& LookOf(const TextStyle& style) {
    // The description marks an entry as filled. The reference stays good while other styles are
    // added, because an unordered_map does not move its elements, but not beyond the next change
    // of language.
    Look& look = looks[&style];
    if (look.description) return look;
    const TextFace& face = style.Face();
    look.scale = face.scale;
    look.italic = face.italic;
    look.description.reset(pango_font_description_new());
    pango_font_description_set_family(look.description.get(), face.families.c_str());
    // A face without a weight of its own takes that of the style.
    pango_font_description_set_weight(look.description.get(),
                                      PangoWeight(face.weight ? face.weight : style.weight));
    if (face.italic) pango_font_description_set_style(look.description.get(), PANGO_STYLE_ITALIC);
    // An absolute size is in pixels rather than points, so no screen resolution enters into it.
    pango_font_description_set_absolute_size(look.description.get(), laidOutSize * PANGO_SCALE);
    if (PangoFont* font = pango_context_load_font(context.get(), look.description.get())) {
      hb_font_extents_t extents;
      if (hb_font_get_h_extents(pango_font_get_hb_font(font), &extents) && extents.ascender > 0) {
        // HarfBuzz measures here in Pango units and counts down from the baseline as negative. An
        // ascender of 65536 gives 1, and a descender of -16384 gives 0.25.
        look.ascent = static_cast<float>(extents.ascender) / (laidOutSize * PANGO_SCALE);
        look.descent = -static_cast<float>(extents.descender) / (laidOutSize * PANGO_SCALE);
      }
      g_object_unref(font);
    }
    return look;
  }

  Font FontOf(PangoFont* font) {
    // Reads from the font's fontconfig pattern which file, face and size Pango chose, and finds
    // the matching typefaces. The defaults below hold for whatever the pattern does not name.
    auto found = known.find(font);
    if (found != known.end()) return found->second;
    FcPattern* pattern = pango_fc_font_get_pattern(PANGO_FC_FONT(font));
    FcChar8* file = nullptr;
    int index = 0;
    double size = 16;
    FcBool embolden = FcFalse;
    FcMatrix* matrix = nullptr;
    FcPatternGetString(pattern, FC_FILE, 0, &file);
    FcPatternGetInteger(pattern, FC_INDEX, 0, &index);
    FcPatternGetDouble(pattern, FC_PIXEL_SIZE, 0, &size);
    FcPatternGetBool(pattern, FC_EMBOLDEN, 0, &embolden);
    FcPatternGetMatrix(pattern, FC_MATRIX, 0, &matrix);
    std::string path = file ? reinterpret_cast<const char*>(file) : "";
    Typeface& upright = Typeface::Find(path, index, 0, embolden);
    // This entry of the matrix shifts points sideways by their height, which is how fontconfig
    // slants a font that has no italic.
    float slant = matrix ? static_cast<float>(matrix->xy) : 0;
    Typeface& typeface = slant != 0 ? Typeface::Find(path, index, slant, embolden) : upright;
    // The pointer is the key, so the font must stay alive: a new one at the same address would get
    // the wrong typeface.
    g_object_ref(font);
    return known.emplace(font, Font{&typeface, &upright, static_cast<float>(size)}).first->second;
  }
};

Engine& TheEngine() {
  // Made at the first use and never destroyed, so the order of destruction at exit does not
  // matter.
  static auto* engine = new Engine;
  return *engine;
}

PangoAttrList* ToAttributes(const std::vector<MarkupSpan>& spans, float scale) {
  PangoAttrList* list = pango_attr_list_new();
  // Pango puts an attribute behind those with the same start. As outer spans come first, an inner
  // one that starts at the same byte comes later and wins.
  for (const MarkupSpan& span : spans) {
    auto add = [&](PangoAttribute* attribute) {
      attribute->start_index = static_cast<guint>(span.start);
      attribute->end_index = static_cast<guint>(span.end);
      pango_attr_list_insert(list, attribute);
    };
    if (span.bold) add(pango_attr_weight_new(PANGO_WEIGHT_ULTRABOLD));
    if (span.italic) add(pango_attr_style_new(PANGO_STYLE_ITALIC));
    if (span.strike) add(pango_attr_strikethrough_new(TRUE));
    // The scale undoes the later enlargement. In a text of size 32 with a face scale of 1, it is
    // 2: a span of 20 units is laid out at 40, and Enlarge halves it to 20 again.
    if (span.size > 0)
      add(pango_attr_size_new_absolute(
          static_cast<int>(std::min(span.size * Length::perPixel, largestSize) * scale * PANGO_SCALE)));
    if (span.scale != 1) add(pango_attr_scale_new(std::min(span.scale, 10.0f)));
    if (span.color) {
      // Clamped first, as a float outside the range of the integer has no defined conversion.
      auto part = [](float value) { return static_cast<guint16>(std::clamp(value, 0.0f, 1.0f) * 65535); };
      add(pango_attr_foreground_new(part(span.color->r), part(span.color->g), part(span.color->b)));
      add(pango_attr_foreground_alpha_new(std::max<guint16>(1, part(span.color->a))));
    }
  }
  return list;
}

void KeepWhole(PangoAttrList* list, const std::vector<Whole>& parts) {
  // With no parts the list is not touched, so SetText may pass null then.
  for (const auto [start, end] : parts) {
    PangoAttribute* whole = pango_attr_allow_breaks_new(FALSE);
    whole->start_index = static_cast<guint>(start);
    whole->end_index = static_cast<guint>(end);
    pango_attr_list_insert(list, whole);
  }
}

// Lines of Japanese end after phrases, unless that takes more of them.
void KeepPhrasesWhole(PangoLayout* layout) {
  const int lines = pango_layout_get_line_count(layout);
  if (lines < 2) return;
  PangoAttrList* plain = pango_layout_get_attributes(layout);
  PangoAttrList* whole = plain ? pango_attr_list_copy(plain) : pango_attr_list_new();
  // Setting the other list makes the layout let go of this one, which must survive in case it is
  // put back.
  if (plain) pango_attr_list_ref(plain);
  KeepWhole(whole, JapanesePhrases(pango_layout_get_text(layout)));
  pango_layout_set_attributes(layout, whole);
  int width;
  pango_layout_get_size(layout, &width, nullptr);
  // Phrases kept whole may need more lines or stick out of the width. In both cases the ordinary
  // breaks return.
  if (pango_layout_get_line_count(layout) > lines || width > pango_layout_get_width(layout))
    pango_layout_set_attributes(layout, plain);
  pango_attr_list_unref(whole);
  if (plain) pango_attr_list_unref(plain);
}

// What markup says about the look of a run.
struct RunLook {
  // Stays 0 when the markup names no colour.
  std::uint32_t color = 0;
  bool strike = false;
};
RunLook LookOfRun(const PangoItem& item) {
  RunLook look;
  std::optional<Color> color;
  float alpha = 1;
  // Colour and opacity are separate attributes and may come in either order, so they are joined
  // after the loop. Opacity without a colour has no effect.
  for (const GSList* at = item.analysis.extra_attrs; at; at = at->next) {
    const auto* attribute = static_cast<const PangoAttribute*>(at->data);
    if (attribute->klass->type == PANGO_ATTR_STRIKETHROUGH) {
      look.strike = reinterpret_cast<const PangoAttrInt*>(attribute)->value;
    } else if (attribute->klass->type == PANGO_ATTR_FOREGROUND) {
      const PangoColor& found = reinterpret_cast<const PangoAttrColor*>(attribute)->color;
      color = Color{found.red / 65535.0f, found.green / 65535.0f, found.blue / 65535.0f};
    } else if (attribute->klass->type == PANGO_ATTR_FOREGROUND_ALPHA) {
      alpha = static_cast<float>(reinterpret_cast<const PangoAttrInt*>(attribute)->value) / 65535;
    }
  }
  if (color) look.color = color->WithAlpha(alpha).Premultiplied();
  return look;
}

constexpr float FromPango(int value) { return static_cast<float>(value) / PANGO_SCALE; }

// Hands the text with its markup to the layout library.
void SetText(PangoLayout* layout, const TextRequest& request, float scale) {
  // Quotes are set before the markup is read, because a typographic quote takes three bytes
  // instead of one and would shift the spans behind it. This string and the marked text own the
  // bytes that the view below points to.
  const std::string set = SetQuotes(request.text, TextLanguage::Current());
  std::string_view text = set;
  MarkedText marked;
  PangoAttrList* attributes = nullptr;
  if (request.markup && text.find('<') != text.npos) {
    marked = ReadMarkup(text);
    text = marked.plain;
    attributes = ToAttributes(marked.spans, scale);
  }
  const auto length = static_cast<int>(text.size());
  if (g_utf8_validate(text.data(), length, nullptr)) {
    pango_layout_set_text(layout, text.data(), length);
  } else {
    // Pango expects valid UTF-8. The repaired copy is ours to free, since the layout keeps its
    // own.
    char* valid = g_utf8_make_valid(text.data(), length);
    pango_layout_set_text(layout, valid, -1);
    g_free(valid);
  }
  if (request.width > 0) {
    // Asks for the layout's text rather than ours: the ranges must fit the bytes it holds, which
    // may be the repaired ones.
    const std::vector<Whole> parts = KeptWhole(TextLanguage::Current(), pango_layout_get_text(layout));
    if (!parts.empty() && !attributes) attributes = pango_attr_list_new();
    KeepWhole(attributes, parts);
  }
  // Set even when null, or the attributes of the previous text would remain.
  pango_layout_set_attributes(layout, attributes);
  if (attributes) pango_attr_list_unref(attributes);
}

// Whether the last line holds so little that it looks forgotten there.
bool EndsWithAScrap(PangoLayout* layout) {
  PangoLayoutLine* last = pango_layout_get_line_readonly(layout, pango_layout_get_line_count(layout) - 1);
  // A last line that begins a paragraph was put there by a newline, or is the only line, and
  // narrowing would not help it.
  if (last->is_paragraph_start) return false;
  PangoRectangle place;
  pango_layout_line_get_extents(last, nullptr, &place);
  // With a width of 400, a last line under 100 counts as a scrap.
  return place.width < pango_layout_get_width(layout) / 4;
}

// Narrows a text of a few lines as far as it needs no more of them, so that the last one holds no lone word.
void BalanceLines(PangoLayout* layout, int precision) {
  constexpr int mostLines = 6;
  const int lines = pango_layout_get_line_count(layout);
  int enough = pango_layout_get_width(layout);
  // Without a width there is nothing to narrow, and one line needs no balance.
  if (enough < 0 || lines < 2 || lines > mostLines) return;
  // Halves the gap between a width known to suffice and one taken as too narrow, never going below
  // half the original. From 400 with a precision of 8, the gap goes from 200 to about 6 in five
  // steps.
  for (int tooNarrow = enough / 2; enough - tooNarrow > precision;) {
    const int middle = (enough + tooNarrow) / 2;
    pango_layout_set_width(layout, middle);
    (pango_layout_get_line_count(layout) > lines ? tooNarrow : enough) = middle;
  }
  // The last width tried may have been too narrow, so the best one is set again.
  pango_layout_set_width(layout, enough);
}

void Enlarge(TextBlock& block, float scale) {
  // Goes from the layout's size to the one asked for. The left edges of lines are not scaled, so
  // this must come before Align.
  for (TextBlock::Letter& letter : block.letters) {
    letter.size *= scale;
    letter.pen *= scale;
    letter.advance *= scale;
  }
  for (TextBlock::Strike& strike : block.strikes) {
    strike.from *= scale;
    strike.width *= scale;
    strike.thickness *= scale;
  }
  for (TextBlock::Line& line : block.lines) line.width *= scale;
  block.size *= scale;
}

}  // namespace

// Appends the letters of a line, from its left end on.
void TextBlock::Append(void* pangoLine, float baseline, bool upright) {
  auto* source = static_cast<PangoLayoutLine*>(pangoLine);
  // Letters and strikes of all lines share two lists. A line notes where its own begin; they end
  // where those of the next line begin, which Align relies on.
  Line line{static_cast<std::size_t>(pango_layout_line_get_start_index(source)), 0,
            pango_layout_line_get_resolved_direction(source) == PANGO_DIRECTION_RTL, letters.size(),
            strikes.size()};
  // The pen's position is the line's width itself, so the width is complete once the last run is
  // done.
  float& x = line.width;
  // Runs come from left to right as they are seen, also in lines that are read from the right.
  for (const GSList* at = source->runs; at; at = at->next) {
    const auto* run = static_cast<const PangoGlyphItem*>(at->data);
    if (!run->item->analysis.font) continue;  // no fonts at all
    const Font font = TheEngine().FontOf(run->item->analysis.font);
    const RunLook look = LookOfRun(*run->item);
    const float start = x;
    for (const PangoGlyphInfo& glyph : std::span(run->glyphs->glyphs, run->glyphs->num_glyphs)) {
      const float advance = FromPango(glyph.geometry.width);
      const glm::vec2 pen(x + FromPango(glyph.geometry.x_offset),
                          baseline + FromPango(glyph.geometry.y_offset));
      // Empty and unknown glyphs are not drawn, but still move the pen below.
      if (glyph.glyph != PANGO_GLYPH_EMPTY && !(glyph.glyph & PANGO_GLYPH_UNKNOWN_FLAG))
        letters.push_back(
            {upright ? font.upright : font.typeface, glyph.glyph, font.size, pen, advance, look.color});
      x += advance;
    }
    // Heights grow downwards, so the stroke lies above the baseline: at the size 64 about 17.9
    // above it and 4.5 thick.
    if (look.strike)
      strikes.push_back({{start, baseline - font.size * 0.28f}, x - start, font.size * 0.07f, look.color});
  }
  size.x = std::max(size.x, x);
  lines.push_back(line);
}

void TextBlock::Align(TextAlign align) {
  for (std::size_t i = 0; i < lines.size(); ++i) {
    Line& line = lines[i];
    // Left means the side where reading starts, so a line read from the right goes to the right
    // edge.
    bool right = align == TextAlign::Right || (align == TextAlign::Left && line.rightToLeft);
    // Measured against the widest line, not the width asked for. In a block 300 wide, a line of
    // 200 moves by 50 when centred and by 100 when set right.
    float shift = (size.x - line.width) * (right ? 1.0f : align == TextAlign::Center ? 0.5f : 0.0f);
    if (shift == 0) continue;
    line.left = shift;
    bool last = i + 1 == lines.size();
    std::size_t endOfLetters = last ? letters.size() : lines[i + 1].firstLetter;
    std::size_t endOfStrikes = last ? strikes.size() : lines[i + 1].firstStrike;
    for (std::size_t letter = line.firstLetter; letter < endOfLetters; ++letter)
      letters[letter].pen.x += shift;
    for (std::size_t strike = line.firstStrike; strike < endOfStrikes; ++strike)
      strikes[strike].from.x += shift;
  }
}

TextBlock TextBlock::LayOut(const TextRequest& request) {
  Engine& engine = TheEngine();
  // Must come before LookOf, since it may empty the looks that LookOf returns a reference to.
  engine.FollowLanguage();
  const Look& look = engine.LookOf(*request.style);
  PangoLayout* layout = engine.layout.get();
  const float size = std::clamp(request.size, leastSize, largestSize) * look.scale;
  const float enlarged = size / laidOutSize;
  pango_layout_set_font_description(layout, look.description.get());
  // The width is converted to the layout's size; the small extra keeps rounding from breaking a
  // text given exactly its own width. A width of 100 at size 32 becomes 200.02 layout pixels.
  // Minus one means no wrapping.
  pango_layout_set_width(
      layout, request.width > 0 ? std::lround((request.width + 0.01f) / enlarged * PANGO_SCALE) : -1);
  SetText(layout, request, look.scale / enlarged);
  // Changing the font map makes the layout compute its lines afresh when next asked, so the text
  // need not be set again.
  if (pango_layout_get_unknown_glyphs_count(layout) > 0) engine.UseAllFonts();
  if (TextLanguage::Current() == "ja" && request.width > 0) KeepPhrasesWhole(layout);
  // Figures alone, such as "3 / 10", are read from the left in every language, but stand where its texts stand.
  const bool isFigures = pango_find_base_dir(pango_layout_get_text(layout), -1) == PANGO_DIRECTION_NEUTRAL;
  const bool isFromTheRight = TextLanguage::IsRightToLeft();
  pango_context_set_base_dir(engine.context.get(),
                             isFromTheRight && !isFigures ? PANGO_DIRECTION_RTL : PANGO_DIRECTION_LTR);
  // Centred text is always balanced, other text only when its last line is a scrap. The precision
  // is 8 interface units, converted to the layout's.
  if (request.align == TextAlign::Center || EndsWithAScrap(layout))
    BalanceLines(layout, std::lround(8 / enlarged * PANGO_SCALE));

  // Each line's letters are centred in its height by the measures of the style's own font.
  TextBlock block;
  // Uses the size asked for without the face's scale, so lines stand equally far apart whichever
  // face a language has.
  const float height = request.size * request.style->lineHeight * request.lineSpacing;
  // Centres ascent and descent in the line. With a height of 80 at size 64, ascent 1 and descent
  // 0.25, the baseline is at (80 + 48) / 2 = 64, leaving 16 below for the descent.
  float baseline = (height / enlarged + (look.ascent - look.descent) * laidOutSize) / 2;
  for (const GSList* at = pango_layout_get_lines_readonly(layout); at; at = at->next) {
    // In an italic style, fonts without an italic of their own stay upright; in other styles, the
    // markup for italics may slant them.
    block.Append(at->data, baseline, look.italic);
    baseline += height / enlarged;
  }
  Enlarge(block, enlarged);
  // They were laid out from the left, but this mark lets Align put them at the right edge like the
  // texts around them.
  if (isFigures && isFromTheRight)
    for (Line& line : block.lines) line.rightToLeft = true;
  // The height is already in interface units, so it is set after Enlarge and not scaled with the
  // rest.
  block.size.y = height * static_cast<float>(block.lines.size());
  block.Align(request.align);
  return block;
}

}  // namespace engine
