#pragma once
// Scenes and templates are written as XML files under assets/: see docs/engine/layouts.md.
//
//   Object* card = Layouts::Make("cards/item", list);       // assets/templates/cards/item.xml
#include <memory>
#include <string>
#include <vector>

#include "engine/object/object.h"

namespace engine {

class Document;

struct Layouts {
  // From now on scenes are built from assets/scenes/, and colours have the names of assets/look/colours.json.
  static void Install();

  // A copy of a template, switched on below a parent or in the active scene. Null, with an error in the log,
  // when there is no such template.
  static Object* Make(const std::string& path, Object* parent = nullptr);
  // The template itself, to be copied: it is asleep and in no scene.
  static Object* Template(const std::string& path);
  // The paths of all templates, from assets/templates/ on.
  static std::vector<std::string> Templates();

  // The first opening of a scene reads its files and small pictures, which can take as long as a whole frame. This does
  // it now, while the player looks at another one: the scene is built asleep and dropped again.
  static void ReadAhead(const std::string& scene);

  // Puts a text in place of a file, such as "scenes/Home": tests bring their own.
  static void Define(const std::string& path, std::string xml);
  // Reads all files anew and loads the open scenes again.
  static void Reload();
  // Builds every file under assets/ asleep, and answers all mistakes in them: "scenes/Home.xml:12: ...".
  static std::vector<std::string> Check();

 private:
  friend class Builder;
  static std::shared_ptr<const Document> FindFile(const std::string& path);
};

}  // namespace engine
