// The second half of building: what the attributes say about the fields of components.
#include <fmt/core.h>

#include <algorithm>
#include <stdexcept>

#include "engine/core/nearest.h"
#include "engine/layout/builder.h"
#include "engine/layout/values.h"
#include "engine/resources/resources.h"

namespace engine {

namespace {

// What every object has, besides the fields of its components. They were read when it was made.
const std::vector<std::string> objectAttributes{"name",  "active",  "layer",    "if",    "unless",
                                                "units", "at",      "pin",      "width", "height",
                                                "pivot", "anchors", "position", "scale", "turn"};
// Used elsewhere: enabled by BuildComponent, if and unless by Frame::Wants, key by FillRecord for
// the entries of a map. The list keeps them from being reported as unknown.
const std::vector<std::string> componentAttributes{"enabled", "if", "unless", "key"};

bool Contains(const std::vector<std::string>& names, std::string_view name) {
  return std::ranges::find(names, name) != names.end();
}

}  // namespace

// Works in the order in which the jobs were queued, so where two set the same field the later one
// counts. A component's job covers its attributes and inner elements, an object's only the
// attributes, since BuildContent has already gone through what is inside. Clearing the list keeps
// a further build from setting these values again.
void Builder::SetValues() {
  for (const Job& job : jobs_) {
    if (job.component) {
      FillRecord(job.component->Fields(), job.component, job);
    } else {
      for (pugi::xml_attribute attribute : job.source.element.attributes()) SetObjectValue(job, attribute);
    }
  }
  jobs_.clear();
}

// On an object's element an attribute is a field of the first component that has it; "Icon.color" is one of
// the object Icon below, or of the component of that name.
void Builder::SetObjectValue(const Job& job, pugi::xml_attribute attribute) {
  std::string_view name = attribute.name();
  if (Contains(objectAttributes, name)) return;
  // BuildUse has already put these into the template's values; without this line they would be
  // looked for as fields.
  if (job.source.used && (name == "template" || job.source.used->Root().attribute(attribute.name()))) return;

  Object* object = job.object;
  std::string_view wantedType;
  // The last dot divides: "Panel.Icon.color" is color at the path "Panel.Icon". An object found by
  // that path goes before a component type of the same name.
  if (auto dot = name.rfind('.'); dot != name.npos) {
    std::string_view path = name.substr(0, dot);
    name.remove_prefix(dot + 1);
    Object* below = object->Find(path);
    if (!below) below = object->FindDeep(path);
    if (below) object = below;
    else wantedType = path;
    // Plain active has been dropped above, so only a dotted one such as "Icon.active" gets here,
    // after BuildElement has made the object.
    if (name == "active")
      return object->SetActive(Frame::IsYes(job.source.frame.Fill(job.source.element, attribute)));
  }

  // When several components have the field, their order decides; a type before the dot narrows the
  // search.
  for (const auto& component : object->Components()) {
    if (!wantedType.empty() && component->TypeName() != wantedType) continue;
    if (const FieldInfo* field = FieldOfAttribute(component->Fields(), name))
      return Read(field->type(), field->at(component.get()), object, job.source, attribute);
  }
  std::vector<std::string> known(objectAttributes);
  for (const auto& component : object->Components()) {
    if (!wantedType.empty() && component->TypeName() != wantedType) continue;
    const auto fields = AttributesOf(component->Fields());
    known.insert(known.end(), fields.begin(), fields.end());
  }
  job.source.frame.Report(
      job.source.element, attribute.name(),
      fmt::format("{} has no {}{}", object->name, attribute.name(), DidYouMean(name, known)));
}

// Attributes are fields; elements inside are list items, map entries or records of their own.
void Builder::FillRecord(const TypeInfo& type, void* record, const Job& job) {
  auto report = [&](pugi::xml_node element, std::string_view attribute, std::string_view name) {
    job.source.frame.Report(
        element, attribute,
        fmt::format("{} has no {}{}", type.name, name, DidYouMean(name, AttributesOf(type))));
  };
  for (pugi::xml_attribute attribute : job.source.element.attributes()) {
    // A field goes before the reserved names: if the type has one called key, it is set.
    if (const FieldInfo* field = FieldOfAttribute(type, attribute.name()))
      Read(field->type(), field->at(record), job.object, job.source, attribute);
    else if (!Contains(componentAttributes, attribute.name()))
      report(job.source.element, attribute.name(), attribute.name());
  }
  // Each element inside names a field. For a list it adds an item, so two elements make two items;
  // for a map it fills the entry of its key; otherwise it fills the field itself.
  for (pugi::xml_node child : job.source.element.children()) {
    if (child.type() != pugi::node_element || !job.source.frame.Wants(child)) continue;
    const FieldInfo* field = FieldOfAttribute(type, child.name());
    if (!field) {
      report(child, "", child.name());
      continue;
    }
    // Only the element changes. The frame stays, so the same file's values are filled in and
    // mistakes are reported at the inner element.
    Job inner = job;
    inner.source.element = child;
    const TypeInfo& inside = field->type();
    void* place = field->at(record);
    if (inside.kind == TypeInfo::Kind::List) FillValue(inside.element(), inside.append(place), inner);
    else if (inside.kind == TypeInfo::Kind::Map)
      FillValue(inside.element(), inside.entry(place, child.attribute("key").value()), inner);
    else FillValue(inside, place, inner);
  }
}

// A record is read from its attributes and inner elements, anything else from the single attribute
// value, as in value="3".
void Builder::FillValue(const TypeInfo& type, void* value, const Job& job) {
  if (type.kind == TypeInfo::Kind::Record) return FillRecord(type, value, job);
  if (auto attribute = job.source.element.attribute("value"))
    Read(type, value, job.object, job.source, attribute);
  else
    job.source.frame.Report(job.source.element, "",
                            fmt::format("<{}> lacks its value", job.source.element.name()));
}

void Builder::Read(const TypeInfo& type, void* value, Object* object, const Source& source,
                   pugi::xml_attribute attribute) {
  const auto& [element, frame, used] = source;
  std::string text = frame.Fill(element, attribute);
  // These two errors become reports at the attribute, so the rest of the file is still set; other
  // exceptions pass through to whoever started the build.
  try {
    ReadValue(type, value, text, {object, tops_, firstOfTypes_, frame.unit});
  } catch (const std::invalid_argument& error) {
    frame.Report(element, attribute.name(), fmt::format("{}: {}", attribute.name(), error.what()));
  } catch (const ResourceError& error) {
    frame.Report(element, attribute.name(), fmt::format("{}: {}", attribute.name(), error.what()));
  }
}

}  // namespace engine
