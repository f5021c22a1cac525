/*
 * Keeps listeners by message name in the order they were added, and calls those whose owner still
 * lives.
 */
#include "engine/core/event.h"

#include <map>

namespace engine {

namespace {
struct Listener {
  bool permanent;
  Ref<Referable> owner;
  Messages::Handler handler;
};
std::map<std::string, std::vector<Listener>> listeners;
}  // namespace

void Messages::Listen(const std::string& message, Referable* owner, Handler handler, bool permanent) {
  listeners[message].push_back({permanent, owner, std::move(handler)});
}

void Messages::Send(const std::string& message, const std::string& text) {
  auto found = listeners.find(message);
  if (found == listeners.end()) return;
  // Walks a copy, since a handler may call Listen for this same message and move the list. Owners
  // are checked just before each call.
  for (const Listener& listener : std::vector(found->second))
    if (listener.owner) Guard(message, [&] { listener.handler(text); });
}

void Messages::DropTemporary() {
  for (auto& [message, list] : listeners)
    std::erase_if(list, [](const Listener& listener) { return !listener.permanent || !listener.owner; });
}

}  // namespace engine
