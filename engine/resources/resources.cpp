/*
 * Finds shipped files by path and hands out what is made of them. Need passes a request to the
 * loader registered for the type, which keeps its own results, while Record parses JSON and keeps
 * the result in State. Get and Record turn a ResourceError into null and a line in the log. Later
 * queues requests, and a callback before the update runs one of them per frame.
 */
#include "engine/resources/resources.h"

#include <algorithm>
#include <deque>
#include <filesystem>
#include <map>
#include <set>
#include <typeindex>

#include "engine/core/log.h"
#include "engine/core/nearest.h"
#include "engine/files/files.h"
#include "engine/files/places.h"
#include "engine/scene/scenes.h"

namespace engine {

namespace {

// Pictures, sounds and templates are made by the build too, beside the tables in "resources".
constexpr const char* folders[] = {"resources/", ""};

// Created on first use, because loaders register while static variables are initialised, and C++
// sets no order for that between source files.
std::map<std::type_index, Resources::Loader>& Loaders() {
  static std::map<std::type_index, Resources::Loader> loaders;
  return loaders;
}

struct State {
  std::map<std::pair<std::type_index, std::string>, std::shared_ptr<void>> records;
  std::set<std::string> reported;
  std::deque<std::function<void()>> waiting;
};
State& TheState() {
  // Never deleted, so records remain valid even while static objects are destroyed at exit.
  static auto* state = new State;
  return *state;
}

}  // namespace

std::string Resources::Find(const std::string& path, std::initializer_list<const char*> extensions) {
  // The folder counts more than the extension: with .webp before .png, "resources/kit/coin.png"
  // still wins over "kit/coin.webp".
  for (const char* folder : folders) {
    for (const char* extension : extensions)
      if (std::string file = Places::Shipped(folder + path + extension); !file.empty()) return file;
  }
  return {};
}

std::vector<std::string> Resources::List(const std::string& folder) {
  // The set sorts the paths and merges files that differ only in extension or root: "coin.png" and
  // "coin.json" give one entry.
  std::set<std::string> found;
  for (const std::string* root : {&Places::Assets(), &Places::Content()}) {
    for (const char* inside : folders) {
      for (const std::string& file : Files::List(*root + "/" + inside + folder, "*"))
        found.insert((std::filesystem::path(folder) / std::filesystem::path(file).stem()).generic_string());
    }
  }
  return {found.begin(), found.end()};
}

ResourceError ResourceError::Missing(const char* what, const std::string& path) {
  std::string folder = std::filesystem::path(path).parent_path().generic_string();
  return ResourceError(
      fmt::format("There is no {} {}{}", what, path, DidYouMean(path, Resources::List(folder))));
}

std::optional<std::string> Resources::Text(const std::string& path) {
  std::string file = Find(path, {".json", ".txt", ".csv", ".tsv", ".xml", ""});
  return file.empty() ? std::nullopt : Files::ReadText(file);
}

bool Resources::Register(const std::type_info& type, Loader loader) {
  Loaders()[type] = loader;
  return true;
}

bool Resources::Knows(const std::type_info& type) { return Loaders().contains(type); }

Referable& Resources::Need(const std::type_info& type, const std::string& path) {
  auto loader = Loaders().find(type);
  if (loader != Loaders().end()) return *loader->second(path);
  throw ResourceError(fmt::format("{} cannot be loaded: no resource is a {}", path, type.name()));
}

// A missing resource is often asked for again and again: one line in the log is enough.
static void ReportOnce(const std::string& path, const char* problem) {
  // Paths are remembered without their type, so a second problem with the same path is not logged,
  // even if it is a different one.
  if (TheState().reported.insert(path).second) LogError("{}", problem);
}

Referable* Resources::Get(const std::type_info& type, const std::string& path) {
  try {
    return &Need(type, path);
  } catch (const ResourceError& error) {
    ReportOnce(path, error.what());
    return nullptr;
  }
}

void* Resources::Record(const std::type_info& type, const std::string& path, Parser parse) {
  // The reference stays valid while parsing, even if that adds other records, as a std::map does
  // not move its entries. After a failure the entry stays null, and the next request tries the
  // file again.
  auto& record = TheState().records[{type, path}];
  if (record) return record.get();
  std::string file = Find(path, {".json"});
  try {
    if (file.empty()) throw ResourceError::Missing("table", path);
    record = parse(Files::ReadText(file).value_or(""));
  } catch (const ResourceError& error) {
    ReportOnce(path, error.what());
  } catch (const JsonError& error) {
    ReportOnce(path, fmt::format("{} is damaged: {}", file, error.what()).c_str());
  }
  return record.get();
}

void Resources::Later(std::function<void()> load) {
  // Being static, the callback is added only once, at the first request.
  static const int loading = World::beforeUpdate.Add([] {
    auto& waiting = TheState().waiting;
    if (waiting.empty()) return;
    // Taken out of the queue before it runs: a load that throws is not repeated in the next frame,
    // and one that calls Later can safely extend the queue.
    auto next = std::move(waiting.front());
    waiting.pop_front();
    next();
  });
  static_cast<void>(loading);
  TheState().waiting.push_back(std::move(load));
}

}  // namespace engine
