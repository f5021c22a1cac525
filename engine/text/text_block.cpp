#include "engine/text/text_block.h"

#include <hb.h>
#include <pango/pangoft2.h>

#include <algorithm>
#include <cmath>
#include <unordered_map>

#include "engine/core/log.h"
#include "engine/text/markup.h"

namespace engine {

namespace {

constexpr float unitsPerPixel = 768.0f / 1080;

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
  float size;
};

// How a style looks in the present language.
struct Look {
  Description description;                       // without a size
  float ascent = 1, descent = 0.25f, scale = 1;  // for the size 1
};

struct Engine {
  std::unique_ptr<PangoFontMap, Unref<PangoFontMap>> fonts{pango_ft2_font_map_new()};
  std::unique_ptr<PangoContext, Unref<PangoContext>> context;
  std::unique_ptr<PangoLayout, Unref<PangoLayout>> layout;
  std::unordered_map<PangoFont*, Font> known;  // each holds a reference
  std::unordered_map<const TextStyle*, Look> looks;
  unsigned language = 0;

  Engine() {
    // Letters stand where their outlines say, at every size.
    auto unhinted = [](FcPattern* pattern, gpointer) {
      FcPatternDel(pattern, FC_HINTING);
      FcPatternAddBool(pattern, FC_HINTING, FcFalse);
      FcPatternDel(pattern, FC_HINT_STYLE);
      FcPatternAddInteger(pattern, FC_HINT_STYLE, FC_HINT_NONE);
    };
    pango_fc_font_map_set_default_substitute(PANGO_FC_FONT_MAP(fonts.get()), unhinted, nullptr, nullptr);
    context.reset(pango_font_map_create_context(fonts.get()));
    pango_context_set_round_glyph_positions(context.get(), FALSE);
    layout.reset(pango_layout_new(context.get()));
  }

  void FollowLanguage() {
    if (language == TextLanguage::Version()) return;
    language = TextLanguage::Version();
    looks.clear();
    pango_context_set_language(context.get(), pango_language_from_string(TextLanguage::Current().c_str()));
    pango_context_set_base_dir(context.get(),
                               TextLanguage::IsRightToLeft() ? PANGO_DIRECTION_RTL : PANGO_DIRECTION_LTR);
  }

  const Look& LookOf(const TextStyle& style) {
    Look& look = looks[&style];
    if (look.description) return look;
    const TextFace& face = style.Face();
    look.scale = face.scale;
    look.description.reset(pango_font_description_new());
    pango_font_description_set_family(look.description.get(), face.families.c_str());
    pango_font_description_set_weight(look.description.get(),
                                      PangoWeight(face.weight ? face.weight : style.weight));
    if (face.italic) pango_font_description_set_style(look.description.get(), PANGO_STYLE_ITALIC);
    constexpr int large = 1000;
    pango_font_description_set_absolute_size(look.description.get(), large * PANGO_SCALE);
    if (PangoFont* font = pango_context_load_font(context.get(), look.description.get())) {
      hb_font_extents_t extents;
      if (hb_font_get_h_extents(pango_font_get_hb_font(font), &extents) && extents.ascender > 0) {
        look.ascent = static_cast<float>(extents.ascender) / (large * PANGO_SCALE);
        look.descent = -static_cast<float>(extents.descender) / (large * PANGO_SCALE);
      }
      g_object_unref(font);
    }
    return look;
  }

  Font FontOf(PangoFont* font) {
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
    Typeface& typeface = Typeface::Find(file ? reinterpret_cast<const char*>(file) : "", index,
                                        matrix ? static_cast<float>(matrix->xy) : 0, embolden);
    g_object_ref(font);
    return known.emplace(font, Font{&typeface, static_cast<float>(size)}).first->second;
  }
};

Engine& TheEngine() {
  static auto* engine = new Engine;
  return *engine;
}

PangoAttrList* ToAttributes(const std::vector<MarkupSpan>& spans, float scale) {
  PangoAttrList* list = pango_attr_list_new();
  for (const MarkupSpan& span : spans) {
    auto add = [&](PangoAttribute* attribute) {
      attribute->start_index = static_cast<guint>(span.start);
      attribute->end_index = static_cast<guint>(span.end);
      pango_attr_list_insert(list, attribute);
    };
    if (span.bold) add(pango_attr_weight_new(PANGO_WEIGHT_ULTRABOLD));
    if (span.italic) add(pango_attr_style_new(PANGO_STYLE_ITALIC));
    if (span.strike) add(pango_attr_strikethrough_new(TRUE));
    if (span.size > 0)
      add(pango_attr_size_new_absolute(static_cast<int>(span.size * unitsPerPixel * scale * PANGO_SCALE)));
    if (span.scale != 1) add(pango_attr_scale_new(span.scale));
    if (span.color) {
      auto part = [](float value) { return static_cast<guint16>(std::clamp(value, 0.0f, 1.0f) * 65535); };
      add(pango_attr_foreground_new(part(span.color->r), part(span.color->g), part(span.color->b)));
      add(pango_attr_foreground_alpha_new(std::max<guint16>(1, part(span.color->a))));
    }
  }
  return list;
}

// What markup says about the look of a run.
struct RunLook {
  std::uint32_t color = 0;
  bool strike = false;
};
RunLook LookOfRun(const PangoItem& item) {
  RunLook look;
  std::optional<Color> color;
  float alpha = 1;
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

}  // namespace

TextBlock TextBlock::LayOut(const TextRequest& request) {
  TextBlock block;
  Engine& engine = TheEngine();
  engine.FollowLanguage();
  const Look& look = engine.LookOf(*request.style);
  PangoLayout* layout = engine.layout.get();

  float size = request.size * look.scale;
  PangoFontDescription* description = look.description.get();
  pango_font_description_set_absolute_size(description, size * PANGO_SCALE);
  pango_layout_set_font_description(layout, description);
  pango_layout_set_width(layout, request.width > 0 ? std::lround((request.width + 0.01f) * PANGO_SCALE) : -1);
  pango_layout_set_wrap(layout, PANGO_WRAP_WORD);
  std::string_view text = request.text;
  MarkedText marked;
  PangoAttrList* attributes = nullptr;
  if (request.markup && text.find('<') != text.npos) {
    marked = ReadMarkup(text);
    text = marked.plain;
    attributes = ToAttributes(marked.spans, look.scale);
  }
  pango_layout_set_attributes(layout, attributes);
  if (attributes) pango_attr_list_unref(attributes);
  if (g_utf8_validate(text.data(), static_cast<gssize>(text.size()), nullptr)) {
    pango_layout_set_text(layout, text.data(), static_cast<int>(text.size()));
  } else {
    char* valid = g_utf8_make_valid(text.data(), static_cast<gssize>(text.size()));
    pango_layout_set_text(layout, valid, -1);
    g_free(valid);
  }

  // Each line's letters are centred in its height by the measures of the style's own font.
  const float height = request.size * request.style->lineHeight * request.lineSpacing;
  float baseline = (height + (look.ascent - look.descent) * size) / 2;
  std::vector<std::pair<std::size_t, float>> lines;  // first letter and width
  std::vector<bool> rightToLeft;
  std::vector<std::size_t> strikesOfLine;
  for (const GSList* at = pango_layout_get_lines_readonly(layout); at; at = at->next) {
    auto* line = static_cast<PangoLayoutLine*>(at->data);
    block.lineStarts.push_back(static_cast<std::size_t>(pango_layout_line_get_start_index(line)));
    lines.emplace_back(block.letters.size(), 0);
    strikesOfLine.push_back(block.strikes.size());
    rightToLeft.push_back(pango_layout_line_get_resolved_direction(line) == PANGO_DIRECTION_RTL);
    float x = 0;
    for (const GSList* runs = line->runs; runs; runs = runs->next) {
      const auto* run = static_cast<const PangoGlyphItem*>(runs->data);
      Font font = engine.FontOf(run->item->analysis.font);
      RunLook runLook = LookOfRun(*run->item);
      float runStart = x;
      for (int i = 0; i < run->glyphs->num_glyphs; ++i) {
        const PangoGlyphInfo& glyph = run->glyphs->glyphs[i];
        float advance = FromPango(glyph.geometry.width);
        if (glyph.glyph != PANGO_GLYPH_EMPTY && !(glyph.glyph & PANGO_GLYPH_UNKNOWN_FLAG))
          block.letters.push_back(
              {font.typeface,
               glyph.glyph,
               font.size,
               {x + FromPango(glyph.geometry.x_offset), baseline + FromPango(glyph.geometry.y_offset)},
               advance,
               runLook.color});
        x += advance;
      }
      if (runLook.strike)
        block.strikes.push_back(
            {{runStart, baseline - font.size * 0.28f}, x - runStart, font.size * 0.07f, runLook.color});
    }
    lines.back().second = x;
    block.size.x = std::max(block.size.x, x);
    baseline += height;
  }
  block.size.y = height * static_cast<float>(lines.size());

  for (std::size_t i = 0; i < lines.size(); ++i) {
    bool right = request.align == TextAlign::Right || (request.align == TextAlign::Left && rightToLeft[i]);
    float shift = (block.size.x - lines[i].second) * (right                                ? 1.0f
                                                      : request.align == TextAlign::Center ? 0.5f
                                                                                           : 0);
    std::size_t end = i + 1 < lines.size() ? lines[i + 1].first : block.letters.size();
    for (std::size_t letter = lines[i].first; letter < end; ++letter) block.letters[letter].pen.x += shift;
    std::size_t strikesEnd = i + 1 < lines.size() ? strikesOfLine[i + 1] : block.strikes.size();
    for (std::size_t strike = strikesOfLine[i]; strike < strikesEnd; ++strike)
      block.strikes[strike].from.x += shift;
  }
  block.rightToLeft = !rightToLeft.empty() && rightToLeft.front();
  return block;
}

}  // namespace engine
