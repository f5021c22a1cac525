#pragma once
// Makes objects out of layout files. For engine/layout only.
#include <span>
#include <vector>

#include "engine/layout/frame.h"
#include "engine/layout/values.h"
#include "engine/object/object.h"

namespace engine {

// All objects are made first and their values set afterwards,
// since a reference may lead anywhere in the file.
class Builder {
 public:
  // Builds the elements of a scene file and answers the top ones. They are inactive; Activate switches on
  // those that are meant to be.
  const std::vector<Object*>& BuildScene(const std::shared_ptr<const Document>& document);
  // Builds a template below an inactive parent; null when the file has no object.
  Object* BuildTemplate(const std::shared_ptr<const Document>& document, Object* parent);
  void Activate();

 private:
  // An element with the frame in which its attributes are read. A template's own element comes first, then
  // the <use> elements that lead to it and change it.
  struct Source {
    pugi::xml_node element;
    Frame frame;
    std::shared_ptr<const Document> used;  // by a <use>: its declared values are no fields
  };
  using Sources = std::vector<Source>;
  // Values to be set when all objects are there.
  struct Job {
    Object* object;
    Component* component;  // none: the first one of the object that has the field
    Source source;
  };

  Object* BuildElement(Sources sources, Object* parent, bool isInterface);
  Object* BuildUse(Sources sources, Object* parent, bool isInterface);
  void BuildContent(Object* object, const Source& source, glm::vec2 drawn);
  void BuildComponent(Object* object, const Source& source);
  Component* AddComponent(Object* object, std::string_view type, const Source& source);

  // Places: builder_places.cpp. They answer the size that the object was drawn with.
  glm::vec2 Place(Object* object, const Sources& sources);
  static glm::vec2 PlaceByMeasure(Object* object, const Source& source, glm::vec2 size);
  static glm::vec2 PlaceByAnchors(Rect& rect, const Source& source, glm::vec2 size);

  // Values: builder_values.cpp
  void SetValues();
  void SetObjectValue(const Job& job, pugi::xml_attribute attribute);
  void FillRecord(const TypeInfo& type, void* record, const Job& job);
  void FillValue(const TypeInfo& type, void* value, const Job& job);
  void Read(const TypeInfo& type, void* value, Object* object, const Source& source,
            pugi::xml_attribute attribute);

  std::vector<Object*> tops_;
  std::vector<Object*> waiting_;  // tops that are meant to be active
  std::vector<Job> jobs_;
  FirstOfTypes firstOfTypes_;
  int depth_ = 0;  // of templates inside templates
};

}  // namespace engine
