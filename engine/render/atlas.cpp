/*
 * Packs small pictures side by side into shared textures and gives larger ones a texture of their
 * own. Prepare does the work on the pixels, and AddPrepared finds the place and hands them to the
 * texture; the Add that takes a function reserves the place from the size alone and leaves the
 * decoding to a background job. A shared sprite keeps its place until its destructor frees it, and
 * a page goes with its last sprite.
 */
#include "engine/render/atlas.h"

#include <algorithm>
#include <cstring>
#include <vector>

#include "engine/render/decoding.h"
#include "engine/scene/background.h"

namespace engine {
namespace {

// The first page is small: it holds what the first scene shows, and that waits until the device has made the page.
constexpr int firstPageSize = 512, pageSize = 1024;
// Around each picture its outer pixels are repeated, so that no neighbour shines in at its edges. Two of
// them, at even places, are enough for the smaller copy of the texture too.
constexpr int frame = 2;

constexpr int smallerCopies = 1, ofLargeOnes = Texture::usualSmallerCopies;

// Rounds up: 7 becomes 8. Even widths, and shelves in steps of 8, keep each place at even
// coordinates, as the smaller copy needs.
int Even(int size) { return (size + 1) / 2 * 2; }

// A texture that is filled shelf by shelf, like a bookcase.
struct Page {
  struct Gap {
    int x, width;
  };
  struct Shelf {
    int y, height;
    std::vector<Gap> gaps;  // from left to right, never touching each other
  };

  explicit Page(int size) : size(size), texture(Texture::MakeBlank(size, size, "atlas", smallerCopies)) {}
  const int size;
  std::unique_ptr<Texture> texture;
  std::vector<Shelf> shelves;
  int used = 0;  // pictures

  // Finds room on the lowest shelf that is high enough, or puts up a new one.
  bool Place(int width, int height, int& x, int& y) {
    Shelf* best = nullptr;
    for (Shelf& shelf : shelves) {
      // A shelf may be only somewhat too high, so that low pictures do not use up the high ones: a
      // height of 40 accepts shelves from 40 to 58.
      bool fits = shelf.height >= height && shelf.height <= height + height / 4 + 8 &&
                  std::ranges::any_of(shelf.gaps, [&](const Gap& gap) { return gap.width >= width; });
      if (fits && (!best || shelf.height < best->height)) best = &shelf;
    }
    if (!best) {
      int top = shelves.empty() ? 0 : shelves.back().y + shelves.back().height;
      if (top + height > size) return false;
      // A height of 46 becomes 48, so that later pictures of similar height can share the shelf.
      int rounded = std::min((height + 7) / 8 * 8, size - top);
      best = &shelves.emplace_back(Shelf{top, rounded, {{0, size}}});
    }
    auto gap = std::ranges::find_if(best->gaps, [&](const Gap& one) { return one.width >= width; });
    x = gap->x, y = best->y;
    gap->x += width;
    gap->width -= width;
    if (gap->width == 0) best->gaps.erase(gap);
    ++used;
    return true;
  }

  // Takes the corner and width of the whole place, frame included. In a page of 512 with gaps at 0
  // (width 100) and 160 (width 352), freeing 60 at 100 joins the right gap first, then the left,
  // which leaves one gap of 512: an empty shelf.
  void Free(int x, int y, int width) {
    --used;
    auto shelf = std::ranges::find(shelves, y, &Shelf::y);
    auto next = std::ranges::find_if(shelf->gaps, [&](const Gap& gap) { return gap.x > x; });
    auto gap = shelf->gaps.insert(next, {x, width});
    if (auto after = gap + 1; after != shelf->gaps.end() && gap->x + gap->width == after->x) {
      gap->width += after->width;
      shelf->gaps.erase(after);
    }
    if (gap != shelf->gaps.begin() && (gap - 1)->x + (gap - 1)->width == gap->x) {
      (gap - 1)->width += gap->width;
      shelf->gaps.erase(gap);
    }
    // Only empty shelves at the end go; one in between keeps its height until all after it are
    // gone.
    while (!shelves.empty() && !shelves.back().gaps.empty() && shelves.back().gaps[0].width == size)
      shelves.pop_back();
  }
};

// The list is never destroyed, so sprites that die while the program exits can still free their
// places.
std::vector<std::unique_ptr<Page>>& Pages() {
  static auto& pages = *new std::vector<std::unique_ptr<Page>>;
  return pages;
}

struct SharedSprite final : Sprite {
  Page* page = nullptr;
  ~SharedSprite() override {
    // x and y lie inside the frame by now, and the width must round to the same value that
    // AddShared placed.
    page->Free(x - frame, y - frame, Even(width + 2 * frame));
    if (page->used == 0) std::erase_if(Pages(), [&](const auto& one) { return one.get() == page; });
  }
};

struct LargeSprite final : Sprite {
  std::unique_ptr<Texture> own;
};

// A picture 5 wide becomes 10: columns 0 and 1 repeat its first column, 2 to 6 hold it, and 7 to 9
// repeat its last.
Pixels Framed(const Pixels& pixels) {
  Pixels framed = Pixels::Blank(Even(pixels.width + 2 * frame), Even(pixels.height + 2 * frame));
  for (int y = 0; y < framed.height; ++y) {
    int row = std::clamp(y - frame, 0, pixels.height - 1);
    for (int x = 0; x < framed.width; ++x)
      std::memcpy(framed.At(x, y), pixels.At(std::clamp(x - frame, 0, pixels.width - 1), row), 4);
  }
  return framed;
}

std::unique_ptr<Sprite> AddShared(glm::ivec2 size, std::shared_ptr<Decoding> framed) {
  auto sprite = std::make_unique<SharedSprite>();
  const int width = Even(size.x + 2 * frame), height = Even(size.y + 2 * frame);
  auto& pages = Pages();
  auto page = std::ranges::find_if(
      pages, [&](const auto& one) { return one->Place(width, height, sprite->x, sprite->y); });
  if (page == pages.end()) {
    page = pages.insert(page, std::make_unique<Page>(pages.empty() ? firstPageSize : pageSize));
    (*page)->Place(width, height, sprite->x, sprite->y);
  }
  sprite->page = page->get();
  sprite->texture = sprite->page->texture.get();
  sprite->texture->Update(sprite->x, sprite->y, std::move(framed));
  // Moved only after Update, which needs the outer corner; the sprite itself shows the picture
  // without its frame.
  sprite->x += frame;
  sprite->y += frame;
  return sprite;
}

std::unique_ptr<Sprite> AddLarge(std::vector<Pixels> copies, const std::string& name) {
  auto sprite = std::make_unique<LargeSprite>();
  sprite->own = Texture::MakeBlank(copies[0].width, copies[0].height, name, ofLargeOnes);
  sprite->texture = sprite->own.get();
  copies.resize(1 + sprite->own->SmallerCopies());  // a narrow one has fewer
  sprite->own->Update(0, 0, std::make_shared<Decoding>(std::move(copies)));
  return sprite;
}

bool IsLarge(glm::ivec2 size) { return std::max(size.x, size.y) > Atlas::largestShared; }

std::unique_ptr<Sprite> Finished(std::unique_ptr<Sprite> sprite, glm::ivec2 size, std::string name,
                                 float pixelsPerUnit) {
  sprite->name = std::move(name);
  sprite->width = size.x;
  sprite->height = size.y;
  sprite->pixelsPerUnit = pixelsPerUnit;
  return sprite;
}

}  // namespace

std::unique_ptr<Sprite> Atlas::Add(Pixels pixels, std::string name, float pixelsPerUnit) {
  return AddPrepared(Prepare(std::move(pixels)), std::move(name), pixelsPerUnit);
}

Atlas::Prepared Atlas::Prepare(Pixels pixels) {
  // No copies at all is the sign for AddPrepared to return null.
  if (pixels.Empty()) return {};
  const glm::ivec2 size(pixels.width, pixels.height);
  return {size, IsLarge(size) ? WithSmallerCopies(std::move(pixels), ofLargeOnes)
                              : WithSmallerCopies(Framed(pixels), smallerCopies)};
}

std::unique_ptr<Sprite> Atlas::AddPrepared(Prepared picture, std::string name, float pixelsPerUnit) {
  // These refer into picture: size is still good after the copies have been moved away.
  const auto& [size, copies] = picture;
  if (copies.empty()) return nullptr;
  auto sprite = IsLarge(size) ? AddLarge(std::move(picture.copies), name)
                              : AddShared(size, std::make_shared<Decoding>(std::move(picture.copies)));
  return Finished(std::move(sprite), size, std::move(name), pixelsPerUnit);
}

std::unique_ptr<Sprite> Atlas::Add(glm::ivec2 size, std::function<Pixels()> decode, std::string name,
                                   float pixelsPerUnit) {
  // The function must give a picture of exactly the announced size, since the place is taken
  // without waiting for it. The job and the texture share this one Decoding.
  const auto decoding = std::make_shared<Decoding>(
      [decode = std::move(decode)] { return WithSmallerCopies(Framed(decode()), smallerCopies); });
  Background::Run([decoding] { decoding->Result(); });
  return Finished(AddShared(size, decoding), size, std::move(name), pixelsPerUnit);
}

// Qualified, as plain Pages would name this method itself.
int Atlas::Pages() { return static_cast<int>(engine::Pages().size()); }

}  // namespace engine
