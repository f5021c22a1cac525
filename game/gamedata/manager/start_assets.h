#pragma once
// The configurations that load at the start, one after another. The owner of each says in one of its own .cpp
// files what it is and where it goes:
//
//   START_ASSET("CatalogConfig", CatalogConfig, [](CatalogConfig* config) {
//     Qorv::GameManager::catalogConfig = config;
//     config->InitConfig();
//   })
#include <functional>
#include <string>

#include "engine/core/log.h"
#include "engine/resources/resources.h"

namespace Qorv {

struct StartAssets {
  // Loads an asset in one of the next frames and hands it to its owner. One that is missing or damaged is an
  // error in the log, and its owner is not called; one without an owner is left out.
  static engine::Routine Load(std::string path);

  template <class T>
  static bool Own(const std::string& path, std::function<void(T*)> take) {
    return Add(
        path,
        [path, take = std::move(take)](std::function<void()>& finish) -> std::shared_ptr<engine::Completion> {
          auto request = engine::Resources::Load<T>(path);
          finish = [request, take] {
            if (request->result) take(request->result);
          };
          return request;
        });
  }

 private:
  using Loader = std::function<std::shared_ptr<engine::Completion>(std::function<void()>& finish)>;
  static bool Add(const std::string& path, Loader loader);
};

}  // namespace Qorv

#define START_ASSET(path, Type, ...) \
  [[maybe_unused]] static const bool ownsStartAsset##Type = ::Qorv::StartAssets::Own<Type>(path, __VA_ARGS__);
