/*
 * Turns the elements of a layout file into a tree of objects. BuildElement makes one object,
 * places it and leaves what is inside to BuildContent, which comes back to BuildElement for the
 * objects below. A use element goes through BuildUse, which puts the template's element in front
 * of it. Meanwhile jobs_ gathers whose attributes are still to be set, and SetValues works through
 * it once the whole tree stands. BuildScene makes its top objects inactive, so Activate has to
 * follow it.
 */
#include "engine/layout/builder.h"

#include <fmt/core.h>

#include <algorithm>
#include <cctype>

#include "engine/core/nearest.h"
#include "engine/core/text.h"
#include "engine/layout/layouts.h"
#include "engine/layout/tags.h"
#include "engine/object/layers.h"
#include "engine/ui/rect.h"

namespace engine {

namespace {

bool IsComponent(pugi::xml_node element) { return std::isupper(static_cast<unsigned char>(*element.name())); }

// The values that a file declares on its root element.
FileValues ValuesOf(const Document& document) {
  FileValues values;
  // Not a value: Frame::Inside reads units as the width of the drawing.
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
    // Built as a plain object all the same, so that what lies inside is built and its mistakes are
    // reported too.
    tag = FindTag("object");
  }

  // Sources run from the template's element outwards and the last one that has the attribute wins:
  // a template's name "Button" gives way to "Buy" on the use. Each is read in its own frame, with
  // the values of the file it stands in.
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
  // When a template is built below a parent, only the first object made counts as a top.
  if (tops_.empty() || !parent) tops_.push_back(object);
  if (!parent && active) waiting_.push_back(object);
  if (auto layer = common("layer")) object->layer = Layers::Number(*layer);

  // Has to come before Place, which tells interface from world by whether there is a Rect.
  if (tag->isInterface || isInterface) object->GetOrAdd<Rect>();
  for (std::string_view component : tag->components) AddComponent(object, component, sources.front());
  // The parts of a template are measured in its own drawing, whatever size its user gives it.
  glm::vec2 drawn = Place(object, {sources.front()}),
            shown = sources.size() > 1 ? Place(object, sources) : drawn;
  jobs_.push_back({object, nullptr, sources.front()});
  BuildContent(object, sources.front(), drawn);
  // Queued after the template's own job and content, and SetValues keeps that order: "Icon.color"
  // on a use wins over the color that the template's Icon gives itself.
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
  // depth_ is 0 at the outermost use, so 21 templates may nest before the next one is refused.
  // Without a limit a template that uses itself would never end.
  if (depth_ > 20) {
    use.frame.Report(use.element, "template", fmt::format("{} uses itself", path));
    return nullptr;
  }
  FileValues values = ValuesOf(*document);
  // Only what the template declares can be set here, and its own values are the defaults. They are
  // read in the frame of the use, so a {name} in them belongs to the using file.
  for (auto& [name, value] : values)
    if (auto set = use.frame.Read(use.element, name.c_str())) value = *set;
  use.used = document;
  Frame frame = FrameOf(document, std::move(values));
  frame.drawn = use.frame.drawn;
  // The insert moves the source that use refers to, so everything needed from it is read before.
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
  // A component that is already there is set again, not doubled; this is how a use changes one of
  // its template.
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

}  // namespace engine
