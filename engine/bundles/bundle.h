#pragma once
// Files that carry many pictures, sounds and tables, loaded while the game runs and given back as a whole.
//
//   auto load = Bundle::Load(path);
//   co_await load;
//   if (load->result) model->Wear(load->result->GetSprite("dress_12"));
//
// A bundle is a zip with a manifest; tools/content packs them. Its pictures lie on pages, each a PackedTexture.
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "engine/core/ref.h"
#include "engine/files/files.h"
#include "engine/object/routine.h"
#include "engine/render/texture.h"

namespace engine {

class SoundClip;

class Bundle : public Referable {
 public:
  // From a file, or from its bytes under a name for the log.
  // None, with an error in the log, when any of it is damaged.
  static std::unique_ptr<Bundle> Open(const std::string& path);
  static std::unique_ptr<Bundle> Open(Bytes content, const std::string& name);

  // The same without a stop: the file is opened in one of the next frames.
  struct Request : Completion {
    std::unique_ptr<Bundle> result;  // none when it is missing or damaged
  };
  static std::shared_ptr<Request> Load(const std::string& path);

  // The name that the packer gave it.
  std::string name;
  // Paths of all it carries, in lower case: "dress_thumb/dress_thumb_12.png".
  const std::vector<std::string>& Assets() const { return paths_; }

  // By path, or by the last part of a path with or without its extension. None when there is no such asset, with an
  // error in the log when it is damaged. They end with the bundle: references to them then read as none.
  Ref<Sprite> GetSprite(std::string_view asset);
  Ref<SoundClip> GetSound(std::string_view asset);
  std::optional<std::string> GetText(std::string_view asset);
  // Unpacks a picture beside the game, so that showing it holds up no frame. Null when there is nothing to do.
  std::shared_ptr<Completion> Unpack(std::string_view asset);

  ~Bundle() override;

 private:
  struct Archive;
  struct Entry {
    std::string file;  // in the archive
    bool picture = false;
    int rect[4] = {};
    Edges trim;
    float density = 1;  // its pixels where other pictures have one
    std::unique_ptr<Sprite> sprite;
    std::unique_ptr<SoundClip> sound;
  };
  Bundle() = default;
  template <class Content>
  static std::unique_ptr<Bundle> Read(Content content, const std::string& source);
  void ReadManifest(const std::string& source);
  Entry* Find(std::string_view asset, bool picture);
  Texture* Page(const std::string& file);

  std::shared_ptr<Archive> archive_;  // its pictures may still be read when it ends
  std::vector<std::string> paths_;
  std::map<std::string, Entry, std::less<>> entries_;                // by path
  std::multimap<std::string, std::string, std::less<>> shortNames_;  // last part without extension -> path
  std::map<std::string, std::unique_ptr<Texture>> pages_;            // by file; none for a damaged one
  std::uint64_t pixelsOfPages_ = 0;
};

}  // namespace engine
