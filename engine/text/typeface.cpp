/*
 * Turns glyph outlines into pictures with FreeType and packs them into shared texture pages.
 * Picture answers from the typeface's own cache; on a miss Draw renders the glyph and FindRoom
 * gives it a place on a page. Pages are not freed singly: when the last is full all are dropped
 * and the generation rises. Each typeface notices this at its next Picture call and forgets its
 * pictures, so a texture pointer from a picture holds no longer than the generation it came from.
 */
#include "engine/text/typeface.h"

#include <ft2build.h>
#include FT_FREETYPE_H
#include FT_OUTLINE_H

#include <algorithm>
#include <cmath>
#include <map>
#include <tuple>
#include <unordered_map>
#include <vector>

#include "engine/core/log.h"

namespace engine {

namespace {

constexpr int pageSize = 1024;
constexpr std::size_t mostPages = 6;  // 6 MB

// Pictures side by side in rows, each as high as its first picture.
struct Page {
  std::unique_ptr<Texture> texture;
  struct Row {
    int y, height, x;
  };
  std::vector<Row> rows;

  // Takes the lowest row that fits without wasting much height: a picture 30 high accepts rows
  // from 30 to 42. Otherwise a new row opens below the last one. On false, x and y are left unset.
  bool Place(int width, int height, int& x, int& y) {
    Row* best = nullptr;
    for (Row& row : rows)
      if (row.height >= height && row.height <= height + height / 3 + 2 && row.x + width <= pageSize &&
          (!best || row.height < best->height))
        best = &row;
    if (!best) {
      int top = rows.empty() ? 0 : rows.back().y + rows.back().height;
      if (top + height > pageSize || width > pageSize) return false;
      best = &rows.emplace_back(Row{top, height, 0});
    }
    x = best->x;
    y = best->y;
    best->x += width;
    return true;
  }
};

struct Store {
  std::vector<Page> pages;
  unsigned generation = 1;
  std::map<std::tuple<std::string, int, float, bool>, std::unique_ptr<Typeface>> typefaces;
  FT_Library library = nullptr;
};

// The store is never deleted, so it can still be used while other static objects are destroyed.
Store& TheStore() {
  static auto* store = [] {
    auto* made = new Store;
    if (FT_Init_FreeType(&made->library)) LogError("No fonts can be read");
    return made;
  }();
  return *store;
}

// Room for a picture with one free pixel around it, so that neighbours do not shine in.
Texture& FindRoom(int width, int height, int& x, int& y) {
  Store& store = TheStore();
  for (Page& page : store.pages)
    if (page.Place(width + 2, height + 2, x, y)) return *page.texture;
  if (store.pages.size() >= mostPages) {
    // This destroys the textures, so every picture handed out before now points to nothing.
    store.pages.clear();
    ++store.generation;
  }
  Page& page = store.pages.emplace_back();
  page.texture = Texture::MakeWhite(pageSize, pageSize, "letters");
  // A fresh page has room for sure, because Draw turns away pictures that exceed a page with their
  // border.
  page.Place(width + 2, height + 2, x, y);
  return *page.texture;
}

}  // namespace

struct Typeface::Inside {
  FT_Face face = nullptr;
  float slant = 0;
  bool embolden = false;
  std::unordered_map<std::uint64_t, GlyphPicture> pictures;
  unsigned generation = 0;
};

Typeface& Typeface::Find(const std::string& file, int index, float slant, bool embolden) {
  auto& typeface = TheStore().typefaces[{file, index, slant, embolden}];
  if (!typeface) {
    typeface.reset(new Typeface);
    typeface->inside_ = std::make_unique<Inside>();
    typeface->inside_->slant = slant;
    typeface->inside_->embolden = embolden;
    // An unreadable file still leaves an entry in the store, so it is logged once and its letters
    // come out as empty pictures.
    if (FT_New_Face(TheStore().library, file.c_str(), index, &typeface->inside_->face))
      LogError("The font {} cannot be read", file);
  }
  return *typeface;
}

Typeface::~Typeface() {
  if (inside_ && inside_->face) FT_Done_Face(inside_->face);
}

unsigned Typeface::Generation() { return TheStore().generation; }

const GlyphPicture& Typeface::Picture(std::uint32_t glyph, float size, int quarter) {
  Inside& inside = *inside_;
  if (inside.generation != Generation()) {
    inside.pictures.clear();
    inside.generation = Generation();
  }
  auto sixtyFourths = static_cast<std::uint64_t>(std::clamp(std::lround(size * 64), 1L, 1L << 20));
  // The size in 64ths of a pixel stands from bit 40 up, the quarter in bits 32 and 33, the glyph
  // below. Size 20.5 gives 1312; the upper limit of 2^20 keeps the shifted size within 64 bits.
  std::uint64_t key = sixtyFourths << 40 | static_cast<std::uint64_t>(quarter & 3) << 32 | glyph;
  auto found = inside.pictures.find(key);
  if (found == inside.pictures.end()) {
    GlyphPicture drawn = Draw(glyph, size, quarter);
    // Drawing may have emptied the store.
    if (inside.generation != Generation()) {
      // The picture just drawn lies on a page of the new generation, so it is added after the
      // clearing, not before.
      inside.pictures.clear();
      inside.generation = Generation();
    }
    found = inside.pictures.emplace(key, drawn).first;
  }
  return found->second;
}

// Each failure returns a picture without a texture. Picture caches that too, so a glyph that
// cannot be drawn is not tried again until the generation changes.
GlyphPicture Typeface::Draw(std::uint32_t glyph, float size, int quarter) const {
  GlyphPicture picture;
  FT_Face face = inside_->face;
  // At 72 dots per inch a point is a pixel, so the size in 64ths of a point is the size in pixels.
  if (!face || FT_Set_Char_Size(face, 0, std::lround(size * 64), 72, 72)) return picture;
  if (FT_Load_Glyph(face, glyph, FT_LOAD_NO_HINTING | FT_LOAD_NO_BITMAP)) return picture;
  FT_GlyphSlot slot = face->glyph;
  if (slot->format != FT_GLYPH_FORMAT_OUTLINE) return picture;
  // Every stroke gains a third of a pixel, or the hairlines of small serif letters would vanish.
  const float gain = inside_->embolden ? size / 24 : 1.f / 3;
  // Outlines are measured in 64ths of a pixel: an emboldened letter of size 48 gains 2 pixels,
  // which is 128.
  FT_Outline_Embolden(&slot->outline, std::lround(gain * 64));
  if (inside_->slant != 0) {
    // A shear in 16.16 fixed point: x moves by slant times y, so the baseline stays where it is.
    FT_Matrix matrix{0x10000, std::lround(inside_->slant * 0x10000), 0, 0x10000};
    FT_Outline_Transform(&slot->outline, &matrix);
  }
  FT_Outline_Translate(&slot->outline, quarter * 16, 0);
  if (FT_Render_Glyph(slot, FT_RENDER_MODE_NORMAL)) return picture;
  const FT_Bitmap& bitmap = slot->bitmap;
  int width = static_cast<int>(bitmap.width), height = static_cast<int>(bitmap.rows);
  if (width == 0 || height == 0 || width + 2 > pageSize || height + 2 > pageSize) return picture;

  // The free pixels around it belong to the picture: edges stay smooth while it is turned or scaled.
  std::vector<std::uint8_t> rgba(4 * (width + 2) * (height + 2));
  // Coverage goes into all four channels, which makes white with premultiplied alpha. Source rows
  // are pitch bytes apart, which may differ from the width.
  for (int y = 0; y < height; ++y)
    for (int x = 0; x < width; ++x)
      std::fill_n(&rgba[4 * ((y + 1) * (width + 2) + x + 1)], 4, bitmap.buffer[y * bitmap.pitch + x]);
  int x, y;
  picture.texture = &FindRoom(width, height, x, y);
  picture.texture->Update(x, y, width + 2, height + 2, rgba.data());
  picture.size = {width + 2, height + 2};
  // The offset is that of the lower left corner, with the free pixel: a bitmap with its top at 10
  // and a height of 12 starts at -3.
  picture.offset = {slot->bitmap_left - 1, slot->bitmap_top - height - 1};
  // Rows run downwards in the page, so the lower edge has the larger y.
  picture.uvMin = glm::vec2(x, y + height + 2) / static_cast<float>(pageSize);
  picture.uvMax = glm::vec2(x + width + 2, y) / static_cast<float>(pageSize);
  return picture;
}

}  // namespace engine
