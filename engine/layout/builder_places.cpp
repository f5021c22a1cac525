// Where objects stand and how large they are.
#include <fmt/core.h>

#include <algorithm>

#include "engine/core/text.h"
#include "engine/layout/builder.h"
#include "engine/layout/placement.h"
#include "engine/ui/layout.h"
#include "engine/ui/rect.h"

namespace engine {

namespace {

// Numbers separated by blanks; a wrong text is reported and gives none.
std::vector<float> Numbers(const Frame& frame, pugi::xml_node element, const char* attribute,
                           std::initializer_list<std::size_t> counts) {
  // A missing attribute and a wrong text both give an empty list, so callers test only for that.
  auto text = frame.Read(element, attribute);
  if (!text) return {};
  std::vector<float> numbers;
  bool wrong = false;
  for (const std::string& piece : Split(*text, ' ')) {
    // Several blanks in a row leave empty pieces: "10  20" is still two numbers.
    if (piece.empty()) continue;
    auto number = ParseNumber<float>(piece);
    wrong |= !number;
    numbers.push_back(number.value_or(0));
  }
  // With the counts 2 and 4, "1 2 3" is reported as not being "2 or 4 numbers".
  if (!wrong && std::ranges::find(counts, numbers.size()) != counts.end()) return numbers;
  std::string wanted;
  for (std::size_t count : counts) wanted += fmt::format("{}{}", wanted.empty() ? "" : " or ", count);
  frame.Report(element, attribute, fmt::format("\"{}\" is not {} numbers", *text, wanted));
  return {};
}

// The same for lengths, in interface units.
std::vector<float> Lengths(const Frame& frame, pugi::xml_node element, const char* attribute,
                           std::initializer_list<std::size_t> counts) {
  auto numbers = Numbers(frame, element, attribute, counts);
  // With units="1536" the unit is 768 / 1536 = 0.5, so a length of 100 becomes 50.
  for (float& number : numbers) number *= frame.unit;
  return numbers;
}

}  // namespace

// Sets scale, turn and place, and answers the size in which the content is laid out. For a used
// template BuildElement calls it twice, first with the template's element alone, then with all
// sources, so the second call starts from what the first has set.
glm::vec2 Builder::Place(Object* object, const Sources& sources) {
  // What the outermost one says counts.
  auto last = [&](std::initializer_list<const char*> attributes) -> const Source* {
    // Testing i before lowering it visits two sources as 1, then 0, without an unsigned index ever
    // being used below zero.
    for (std::size_t i = sources.size(); i-- > 0;)
      for (const char* attribute : attributes)
        if (sources[i].element.attribute(attribute)) return &sources[i];
    return nullptr;
  };
  auto numbers = [&](const char* attribute, std::initializer_list<std::size_t> counts) {
    const Source* source = last({attribute});
    return source ? Numbers(source->frame, source->element, attribute, counts) : std::vector<float>();
  };

  // "2" scales all three axes, "2 3" gives (2, 3, 1).
  if (auto scale = numbers("scale", {1, 2, 3}); scale.size() == 1) object->SetLocalScale(glm::vec3(scale[0]));
  else if (!scale.empty()) object->SetLocalScale({scale[0], scale[1], scale.size() > 2 ? scale[2] : 1});
  // A single number turns about z only.
  if (auto turn = numbers("turn", {1, 3}); turn.size() == 1) object->SetLocalRotation({0, 0, turn[0]});
  else if (!turn.empty()) object->SetLocalRotation({turn[0], turn[1], turn[2]});

  glm::vec2 parentSize = sources.back().frame.drawn;
  Rect* rect = object->GetRect();
  if (!rect) {
    // In the world, and in its units.
    if (auto position = numbers("position", {2, 3}); !position.empty())
      object->SetLocalPosition({position[0], position[1], position.size() > 2 ? position[2] : 0});
    // Without a Rect there is no size of its own to answer, so the parent's goes on to the
    // content.
    return parentSize;
  }

  if (auto pivot = numbers("pivot", {2}); !pivot.empty()) rect->SetPivot({pivot[0], pivot[1]});
  // One source gives the whole place: the outermost that has any of these five, read in its own
  // frame and units.
  const Source* place = last({"at", "width", "height", "anchors", "position"});
  if (!place) {
    // With nothing said about its place it fills the parent, hence the parent's size as the
    // answer.
    rect->SetAnchors({0, 0}, {1, 1});
    rect->SetOffsetMin({0, 0});
    rect->SetOffsetMax({0, 0});
    return parentSize;
  }
  // What is not said stays as it is, or as a template has it.
  glm::vec2 size = rect->Size();
  if (auto width = Lengths(place->frame, place->element, "width", {1}); !width.empty()) size.x = width[0];
  if (auto height = Lengths(place->frame, place->element, "height", {1}); !height.empty()) size.y = height[0];
  return place->element.attribute("at") ? PlaceByMeasure(object, *place, size)
                                        : PlaceByAnchors(*rect, *place, size);
}

// By the rectangle in the drawing of the parent, and what it holds on to.
glm::vec2 Builder::PlaceByMeasure(Object* object, const Source& source, glm::vec2 size) {
  const auto& [element, frame, used] = source;
  auto at = Lengths(frame, element, "at", {2, 4});
  if (at.empty()) return size;
  // "10 20" keeps the size found so far; "10 20 300 40" makes it 300 by 40, whatever width and
  // height say.
  if (at.size() == 4) size = {at[2], at[3]};
  std::string pin = frame.Read(element, "pin").value_or("lt");
  auto placement = Pin({{at[0], at[1]}, size}, pin, frame.drawn);
  if (!placement) {
    // The Rect keeps its former place, but the size is still answered, so the content can be laid
    // out.
    frame.Report(element, "pin", fmt::format("\"{}\" is no pin: l c r s, then t m b s g", pin));
    return size;
  }
  Rect& rect = *object->GetRect();
  rect.SetAnchors(placement->anchorMin, placement->anchorMax);
  rect.SetOffsetMin(placement->offsetMin);
  rect.SetOffsetMax(placement->offsetMax);
  // The width then follows from the height. GetOrAdd keeps it to one fitter when Place runs twice.
  if (placement->ratio > 0) {
    auto* fitter = object->GetOrAdd<AspectFitter>();
    fitter->SetMode(AspectMode::HeightControlsWidth);
    fitter->SetRatio(placement->ratio);
  }
  return size;
}

// As game code does: from the lower left, y up.
glm::vec2 Builder::PlaceByAnchors(Rect& rect, const Source& source, glm::vec2 size) {
  const auto& [element, frame, used] = source;
  glm::vec2 low{0.5f}, high{0.5f};
  auto anchors = Numbers(frame, element, "anchors", {2, 4});
  if (!anchors.empty()) low = high = {anchors[0], anchors[1]};
  if (anchors.size() == 4) high = {anchors[2], anchors[3]};
  // Between two anchors it is as long as their distance in the drawing, unless it says otherwise.
  glm::vec2 distance = (high - low) * frame.drawn;
  // In a parent drawn 1000 by 500, anchors "0 0 1 0" and height 80 give a distance of (1000, 0):
  // the width becomes 1000 and the size delta (0, 80). With width 900 the delta would be (-100,
  // 80).
  if (distance.x > 0 && !element.attribute("width")) size.x = distance.x;
  if (distance.y > 0 && !element.attribute("height")) size.y = distance.y;
  rect.SetAnchors(low, high);
  rect.SetSizeDelta(size - distance);
  auto position = Lengths(frame, element, "position", {2});
  rect.SetAnchoredPosition(position.empty() ? glm::vec2(0) : glm::vec2(position[0], position[1]));
  return size;
}

}  // namespace engine
