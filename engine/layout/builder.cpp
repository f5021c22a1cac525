#include "engine/layout/builder.h"

#include <fmt/core.h>

#include <algorithm>
#include <cctype>

#include "engine/core/nearest.h"
#include "engine/core/text.h"
#include "engine/core/values.h"
#include "engine/layout/layouts.h"
#include "engine/layout/placement.h"
#include "engine/layout/tags.h"
#include "engine/layout/values.h"
#include "engine/object/layers.h"
#include "engine/ui/layout.h"
#include "engine/ui/rect.h"

namespace engine {

namespace {

bool IsComponent(pugi::xml_node element) { return std::isupper(static_cast<unsigned char>(*element.name())); }

// Numbers separated by blanks; a wrong text is reported and gives none.
std::vector<float> Numbers(const Frame& frame, pugi::xml_node element, const char* attribute,
                           std::initializer_list<std::size_t> counts) {
  auto text = frame.Read(element, attribute);
  if (!text) return {};
  std::vector<float> numbers;
  bool wrong = false;
  for (const std::string& piece : Split(*text, ' ')) {
    if (piece.empty()) continue;
    auto number = ParseNumber<float>(piece);
    wrong |= !number;
    numbers.push_back(number.value_or(0));
  }
  if (!wrong && std::ranges::find(counts, numbers.size()) != counts.end()) return numbers;
  std::string wanted;
  for (std::size_t count : counts) wanted += fmt::format("{}{}", wanted.empty() ? "" : " or ", count);
  frame.Report(element, attribute, fmt::format("\"{}\" is not {} numbers", *text, wanted));
  return {};
}

// The values that a file declares on its root element.
FileValues ValuesOf(const Document& document) {
  FileValues values;
  for (pugi::xml_attribute attribute : document.Root().attributes())
    if (std::string_view(attribute.name()) != "units") values.emplace(attribute.name(), attribute.value());
  return values;
}

Frame FrameOf(const std::shared_ptr<const Document>& document, FileValues values) {
  Frame frame{document, std::make_shared<FileValues>(std::move(values))};
  return frame.Inside(document->Root());
}

pugi::xml_node FirstElement(pugi::xml_node parent) {
  for (pugi::xml_node child : parent.children())
    if (child.type() == pugi::node_element) return child;
  return {};
}

}  // namespace

// ---------------------------------------------------------------------------------------------- objects

const std::vector<Object*>& Builder::BuildScene(const std::shared_ptr<const Document>& document) {
  Frame frame = FrameOf(document, ValuesOf(*document));
  for (pugi::xml_node element : document->Root().children())
    if (element.type() == pugi::node_element) BuildElement({{element, frame, {}}}, nullptr, false);
  SetValues();
  return tops_;
}

Object* Builder::BuildTemplate(const std::shared_ptr<const Document>& document, Object* parent) {
  pugi::xml_node element = FirstElement(document->Root());
  if (!element) return nullptr;
  Object* built = BuildElement({{element, FrameOf(document, ValuesOf(*document)), {}}}, parent, false);
  SetValues();
  return built;
}

void Builder::Activate() {
  for (Object* top : waiting_) top->SetActive(true);
}

Object* Builder::BuildElement(Sources sources, Object* parent, bool isInterface) {
  auto [element, frame, used] = sources.front();
  if (!frame.Wants(element)) return nullptr;
  std::string_view name = element.name();
  if (name == "use") return BuildUse(std::move(sources), parent, isInterface);
  const Tag* tag = FindTag(name);
  if (!tag) {
    frame.Report(element, "", fmt::format("there is no element <{}>{}", name, DidYouMean(name, TagNames())));
    tag = FindTag("object");
  }

  auto common = [&](const char* attribute) {
    std::optional<std::string> value;
    for (const Source& source : sources)
      if (auto own = source.frame.Read(source.element, attribute)) value = std::move(own);
    return value;
  };
  std::string own(name);
  own[0] = static_cast<char>(std::toupper(own[0]));
  bool active = Frame::IsYes(common("active").value_or("yes"));
  Object* object = Object::Make(common("name").value_or(own), parent, parent && active);
  if (tops_.empty() || !parent) tops_.push_back(object);
  if (!parent && active) waiting_.push_back(object);
  if (auto layer = common("layer")) object->layer = Layers::Number(*layer);

  if (tag->isInterface || isInterface) object->GetOrAdd<Rect>();
  for (std::string_view component : tag->components) AddComponent(object, component, sources.front());
  // Where it stands inside a template does not matter to what the template's user puts into it.
  glm::vec2 drawn = Place(object, {sources.front()}),
            shown = sources.size() > 1 ? Place(object, sources) : drawn;
  jobs_.push_back({object, nullptr, sources.front()});
  BuildContent(object, sources.front(), drawn);
  for (std::size_t i = 1; i < sources.size(); ++i) {
    jobs_.push_back({object, nullptr, sources[i]});
    BuildContent(object, sources[i], shown);
  }
  return object;
}

Object* Builder::BuildUse(Sources sources, Object* parent, bool isInterface) {
  Source& use = sources.front();
  std::string path = use.frame.Read(use.element, "template").value_or("");
  auto document = Layouts::FindFile(path);
  if (!document) {
    use.frame.Report(
        use.element, "template",
        fmt::format("there is no template \"{}\"{}", path, DidYouMean(path, Layouts::Templates())));
    return nullptr;
  }
  pugi::xml_node element = FirstElement(document->Root());
  if (!element) return nullptr;
  if (depth_ > 20) {
    use.frame.Report(use.element, "template", fmt::format("{} uses itself", path));
    return nullptr;
  }
  FileValues values = ValuesOf(*document);
  for (auto& [name, value] : values)
    if (auto set = use.frame.Read(use.element, name.c_str())) value = *set;
  use.used = document;
  Frame frame = FrameOf(document, std::move(values));
  frame.drawn = use.frame.drawn;
  sources.insert(sources.begin(), {element, frame, {}});
  ++depth_;
  Object* built = BuildElement(std::move(sources), parent, isInterface);
  --depth_;
  return built;
}

void Builder::BuildContent(Object* object, const Source& source, glm::vec2 drawn) {
  Frame frame = source.frame.Inside(source.element);
  frame.drawn = drawn;
  for (pugi::xml_node child : source.element.children()) {
    if (child.type() != pugi::node_element) continue;
    if (IsComponent(child)) BuildComponent(object, {child, frame, {}});
    else BuildElement({{child, frame, {}}}, object, object->GetRect());
  }
}

void Builder::BuildComponent(Object* object, const Source& source) {
  if (!source.frame.Wants(source.element)) return;
  std::string_view name = source.element.name();
  // The one that the element itself stands for, or another.
  Component* component = nullptr;
  for (const auto& existing : object->Components())
    if (existing->TypeName() == name) component = existing.get();
  if (!component) component = AddComponent(object, name, source);
  if (!component) return;
  if (auto enabled = source.frame.Read(source.element, "enabled"))
    component->SetEnabled(Frame::IsYes(*enabled));
  jobs_.push_back({object, component, source});
}

Component* Builder::AddComponent(Object* object, std::string_view name, const Source& source) {
  if (const ComponentType* type = ComponentType::Find(name)) return type->make(*object);
  std::vector<std::string> known;
  for (const ComponentType* type : ComponentType::All()) known.emplace_back(type->name);
  source.frame.Report(source.element, "",
                      fmt::format("there is no component {}{}", name, DidYouMean(name, known)));
  return nullptr;
}

// ---------------------------------------------------------------------------------------------- places

glm::vec2 Builder::Place(Object* object, const Sources& sources) {
  // The outermost one that says something counts.
  auto last = [&](std::initializer_list<const char*> attributes) -> const Source* {
    for (std::size_t i = sources.size(); i-- > 0;)
      for (const char* attribute : attributes)
        if (sources[i].element.attribute(attribute)) return &sources[i];
    return nullptr;
  };
  if (const Source* scale = last({"scale"})) {
    auto numbers = Numbers(scale->frame, scale->element, "scale", {1, 2, 3});
    if (numbers.size() == 1) numbers = {numbers[0], numbers[0], numbers[0]};
    if (!numbers.empty())
      object->SetLocalScale({numbers[0], numbers[1], numbers.size() > 2 ? numbers[2] : 1});
  }
  if (const Source* turn = last({"turn"})) {
    auto numbers = Numbers(turn->frame, turn->element, "turn", {1, 3});
    if (numbers.size() == 1) object->SetLocalRotation({0, 0, numbers[0]});
    if (numbers.size() == 3) object->SetLocalRotation({numbers[0], numbers[1], numbers[2]});
  }

  const Source* place = last({"at", "width", "height", "anchors", "position"});
  Rect* rect = object->GetRect();
  glm::vec2 parentSize = sources.back().frame.drawn;
  if (!rect) {
    // In the world: in its units.
    if (!place) return parentSize;
    auto numbers = Numbers(place->frame, place->element, "position", {2, 3});
    if (!numbers.empty())
      object->SetLocalPosition({numbers[0], numbers[1], numbers.size() > 2 ? numbers[2] : 0});
    return parentSize;
  }
  if (const Source* pivot = last({"pivot"}))
    if (auto numbers = Numbers(pivot->frame, pivot->element, "pivot", {2}); !numbers.empty())
      rect->SetPivot({numbers[0], numbers[1]});
  if (!place) {
    rect->SetAnchors({0, 0}, {1, 1});
    rect->SetOffsetMin({0, 0});
    rect->SetOffsetMax({0, 0});
    return parentSize;
  }

  const auto& [element, frame, used] = *place;
  auto measured = [&](const char* attribute, std::initializer_list<std::size_t> counts) {
    auto numbers = Numbers(frame, element, attribute, counts);
    for (float& number : numbers) number *= frame.unit;
    return numbers;
  };
  // What is not said stays as it is, or as a template has it.
  glm::vec2 size = rect->Size();
  if (auto width = measured("width", {1}); !width.empty()) size.x = width[0];
  if (auto height = measured("height", {1}); !height.empty()) size.y = height[0];
  if (element.attribute("at")) {
    auto at = measured("at", {2, 4});
    if (at.empty()) return parentSize;
    if (at.size() == 2) at.insert(at.end(), {size.x, size.y});
    std::string pin = frame.Read(element, "pin").value_or("lt");
    auto placement = Pin({{at[0], at[1]}, {at[2], at[3]}}, pin, frame.drawn);
    if (!placement) {
      frame.Report(element, "pin", fmt::format("\"{}\" is no pin: l c r s, then t m b s g", pin));
      return {at[2], at[3]};
    }
    rect->SetAnchors(placement->anchorMin, placement->anchorMax);
    rect->SetOffsetMin(placement->offsetMin);
    rect->SetOffsetMax(placement->offsetMax);
    if (placement->ratio > 0) {
      auto* fitter = object->GetOrAdd<AspectFitter>();
      fitter->SetMode(AspectMode::HeightControlsWidth);
      fitter->SetRatio(placement->ratio);
    }
    return {at[2], at[3]};
  }

  // By anchors, as game code does: from the lower left, y up.
  glm::vec2 anchorMin{0.5f}, anchorMax{0.5f};
  auto anchors = Numbers(frame, element, "anchors", {2, 4});
  if (!anchors.empty()) anchorMin = anchorMax = {anchors[0], anchors[1]};
  if (anchors.size() == 4) anchorMax = {anchors[2], anchors[3]};
  rect->SetAnchors(anchorMin, anchorMax);
  rect->SetSize(size);
  auto position = measured("position", {2});
  rect->SetAnchoredPosition(position.empty() ? glm::vec2(0) : glm::vec2(position[0], position[1]));
  return size;
}

}  // namespace engine
