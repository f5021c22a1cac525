/*
 * Builds scenes and templates from XML documents and connects that to the scene and resource code.
 * Once Install has set the callbacks, a scene is built by a Builder and then activated, and an
 * Object resource is looked up through Template. Make copies such a template, which is kept by its
 * path and lies on a sleeping shelf. Reload drops the documents and the known templates before it
 * loads the open scenes again, while Check builds the files and drops the objects, to collect
 * mistakes.
 */
#include "engine/layout/layouts.h"

#include <algorithm>
#include <map>

#include "engine/core/log.h"
#include "engine/core/nearest.h"
#include "engine/core/values.h"
#include "engine/files/files.h"
#include "engine/files/places.h"
#include "engine/layout/builder.h"
#include "engine/render/packed_texture.h"
#include "engine/resources/resources.h"
#include "engine/scene/scenes.h"

namespace engine {

namespace {

// Where templates are: among the other templates, or beside them by a longer path.
constexpr const char* folders[] = {"templates/", "", "resources/"};

struct State {
  std::map<std::string, Ref<Object>> templates;
  Ref<Object> shelf;     // asleep, so that what lies on it never begins to live
  Ref<Object> oldShelf;  // from before the files were read anew: the present scene still copies from it
};
// Never deleted, so the references in it are not released among the static destructors at exit.
State& TheState() {
  static auto* state = new State;
  return *state;
}

Object* Shelf() {
  Ref<Object>& shelf = TheState().shelf;
  // Empty before the first template and again after Reload, which moves the old shelf away.
  if (!shelf) {
    shelf = Object::Make("Templates", nullptr, false);
    shelf->MoveTo(World::Templates());
  }
  return shelf.Get();
}

// Files in a folder of assets/, as paths without extension.
std::vector<std::string> FilesIn(const std::string& folder) {
  std::vector<std::string> paths;
  // Cuts the folder and its slash in front and ".xml" at the end: with "assets", the 31 letters of
  // "assets/templates/cards/item.xml" leave 31 - 6 - 5 = 20, "templates/cards/item".
  for (const std::string& file : Files::List(Places::Assets() + "/" + folder, "*.xml", Files::Depth::All))
    paths.push_back(file.substr(Places::Assets().size() + 1, file.size() - Places::Assets().size() - 5));
  return paths;
}

void NameColours() {
  std::string file = Places::Shipped("look/colours.json");
  // Without the file no colour gets a name, and a text that cannot be read counts as an empty
  // list.
  if (file.empty()) return;
  Guard(file, [&] {
    for (const auto& [name, color] :
         FromJson<std::map<std::string, Color>>(Files::ReadText(file).value_or("{}")))
      Color::Name(name, color);
  });
}

}  // namespace

void Layouts::Install() {
  NameColours();
  Scenes::exists = [](const std::string& name) { return Document::Find("scenes/" + name) != nullptr; };
  Scenes::buildFromFile = [](const std::string& name) {
    auto document = Document::Find("scenes/" + name);
    if (!document) return;
    Builder builder;
    builder.BuildScene(document);
    // ReadAhead leaves this step out, which keeps its objects asleep.
    builder.Activate();
  };
  Resources::Register(typeid(Object), [](const std::string& path) -> Referable* {
    Object* found = Template(path);
    if (!found) throw ResourceError("there is no template " + path + DidYouMean(path, Templates()));
    return found;
  });
}

void Layouts::ReadAhead(const std::string& scene) {
  const auto document = Document::Find("scenes/" + scene);
  if (!document) return LogError("There is no scene {}", scene);
  // One switch for all packed textures, so it is set just for this build and taken back after it.
  PackedTexture::waitsForShow = true;
  Guard(scene, [&] {
    Builder builder;
    for (Object* top : builder.BuildScene(document)) top->DestroyNow();
  });
  PackedTexture::waitsForShow = false;
}

void Layouts::Define(const std::string& path, std::string xml) { Document::Define(path, std::move(xml)); }

std::shared_ptr<const Document> Layouts::FindFile(const std::string& path) {
  // The order decides between files of the same name: "cards/item" is first looked for as
  // "templates/cards/item", then as it stands, then as "resources/cards/item".
  for (const char* folder : folders)
    if (auto document = Document::Find(folder + path)) return document;
  return nullptr;
}

Object* Layouts::Template(const std::string& path) {
  // A path without a file leaves an empty entry here; it counts as unknown, so the file is looked
  // for again next time.
  Ref<Object>& known = TheState().templates[path];
  if (known) return known.Get();
  auto document = FindFile(path);
  if (!document) return nullptr;
  Object* built = Builder().BuildTemplate(document, Shelf());
  TheState().templates[path] = built;
  return built;
}

Object* Layouts::Make(const std::string& path, Object* parent) {
  Object* original = Resources::Get<Object>(path);
  return original ? Object::Copy(original, parent) : nullptr;
}

std::vector<std::string> Layouts::Templates() {
  std::vector<std::string> all;
  for (const std::string& path : FilesIn("templates")) all.push_back(path.substr(path.find('/') + 1));
  return all;
}

void Layouts::Reload() {
  Document::ForgetAll();
  NameColours();
  State& state = TheState();
  // The shelf of the reload before this one goes now; the one in use until now stays until the
  // next reload.
  if (state.oldShelf) state.oldShelf->DestroyNow();
  state.oldShelf = std::exchange(state.shelf, {});
  // Otherwise Template would go on answering originals from the old shelf.
  state.templates.clear();
  // With Home and Popup open, Home is loaded as Single and Popup as Additive, so that the second
  // does not replace the first.
  auto mode = LoadMode::Single;
  for (const Scene* scene : Scenes::Open()) {
    Scenes::Load(scene->name, mode);
    mode = LoadMode::Additive;
  }
}

std::vector<std::string> Layouts::Check() {
  std::vector<std::string> mistakes;
  Document::ForgetAll();
  Document::collected = &mistakes;
  for (const char* folder : {"templates", "resources"})
    for (const std::string& path : FilesIn(folder)) {
      const auto document = Document::Find(path);
      if (document->Root().attribute("fragment")) continue;  // checked where it is used
      if (Object* built = Builder().BuildTemplate(document, Shelf())) built->DestroyNow();
    }
  for (const std::string& path : FilesIn("scenes")) ReadAhead(path.substr(path.find('/') + 1));
  Document::collected = nullptr;
  // A file that is used by many is reported by each of them.
  std::ranges::sort(mistakes);
  // This drops only equal neighbours, hence the sorting before it.
  mistakes.erase(std::unique(mistakes.begin(), mistakes.end()), mistakes.end());
  return mistakes;
}

}  // namespace engine
