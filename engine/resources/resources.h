#pragma once
// What ships with the game, by its path without an extension. It is looked for under assets/resources/, then
// among what the build made: "kit/coin", "Configs/ScoringSP".
//
//   image->SetSprite(Resources::Get<Sprite>("kit/coin"));
//   auto* prices = Resources::Get<ItemPriceConfig>("ItemPriceConfig");  // a described record from JSON
//   auto look = Resources::Load<LookConfig>("LookConfig");              // the same, in one of the next frames
//   co_await look; Use(look->result);
#include <functional>
#include <memory>
#include <optional>
#include <stdexcept>
#include <string>
#include <type_traits>
#include <typeinfo>
#include <vector>

#include "engine/core/json.h"
#include "engine/core/ref.h"
#include "engine/object/routine.h"

namespace engine {

// A resource that is on its way.
template <class T>
struct ResourceRequest : Completion {
  T* result = nullptr;  // null also for what is missing
};

struct ResourceError : std::runtime_error {
  using std::runtime_error::runtime_error;
  // "There is no picture kit/coim; did you mean kit/coin?"
  static ResourceError Missing(const char* what, const std::string& path);
};

struct Resources {
  // A picture, a sound, a template, or a described record. It is loaded once and stays; a record is shared by
  // all who ask for it. Null, with an error in the log, when it is missing or damaged.
  // A large picture is a PackedTexture: it is decoded beside the frames, and takes memory only while it is of use.
  template <class T>
  static T* Get(const std::string& path);

  // A record for whoever goes on without it: an empty one when it is missing or damaged.
  template <class T>
  static const T& Table(const std::string& path);

  // The same as Get without a stop: one resource a frame is loaded, in the order of the requests.
  template <class T>
  static std::shared_ptr<ResourceRequest<T>> Load(const std::string& path);

  // A text file as it is; none, without an error, when there is none.
  static std::optional<std::string> Text(const std::string& path);
  // The paths of the resources in a folder, sorted.
  static std::vector<std::string> List(const std::string& folder);

  // The file of a resource, with one of these extensions; empty when there is none.
  static std::string Find(const std::string& path, std::initializer_list<const char*> extensions);

  // How things of a type are loaded. The loader owns what it answers and keeps it; for what is missing or
  // damaged it throws ResourceError.
  using Loader = Referable* (*)(const std::string& path);
  static bool Register(const std::type_info& type, Loader loader);
  // Whether there are resources of a type.
  static bool Knows(const std::type_info& type);
  // Throws ResourceError too.
  static Referable& Need(const std::type_info& type, const std::string& path);

 private:
  using Parser = std::shared_ptr<void> (*)(const std::string& json);
  static Referable* Get(const std::type_info& type, const std::string& path);
  static void* Record(const std::type_info& type, const std::string& path, Parser parse);
  static void Later(std::function<void()> load);
};

template <class T>
T* Resources::Get(const std::string& path) {
  if constexpr (std::is_base_of_v<Referable, T>) {
    return static_cast<T*>(Get(typeid(T), path));
  } else {
    return static_cast<T*>(Record(typeid(T), path, [](const std::string& json) -> std::shared_ptr<void> {
      return std::make_shared<T>(FromJson<T>(json));
    }));
  }
}

template <class T>
const T& Resources::Table(const std::string& path) {
  static const T none{};
  const T* record = Get<T>(path);
  return record ? *record : none;
}

template <class T>
std::shared_ptr<ResourceRequest<T>> Resources::Load(const std::string& path) {
  auto request = std::make_shared<ResourceRequest<T>>();
  Later([request, path] {
    request->result = Get<T>(path);
    request->Finish(request->result);
  });
  return request;
}

}  // namespace engine
