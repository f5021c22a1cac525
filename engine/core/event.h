#pragma once
// Multicast events and the text-keyed message bus.
#include <array>
#include <cstring>
#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "engine/core/log.h"
#include "engine/core/ref.h"

namespace engine {

// An event with any number of handlers, called in the order of adding over a snapshot: a handler may add or remove
// others, or itself, and those of this round are called all the same. One that throws is logged; the others go on.
//
//   Event<int> coinsChanged;
//   coinsChanged.Add(this, &Header::ShowCoins);      // ends with its owner
//   coinsChanged.Raise(12);
template <class... Args>
class Event {
 public:
  using Handler = std::function<void(Args...)>;

  // Adds a handler that stays until it is removed. The number removes it.
  int Add(Handler handler) { return Append({++last_, false, {}, {}, std::move(handler)}); }

  // Adds a handler that ends when its owner does.
  int Add(Referable* owner, Handler handler) {
    return Append({++last_, true, owner, {}, std::move(handler)});
  }

  // Adds a method, which can be removed by its name. Duplicates are called as often as they were added.
  template <class T, class Base, class... Params>
  int Add(T* owner, void (Base::*method)(Params...)) {
    return Append(
        {++last_, true, owner, Key(method), [owner, method](Args... args) { (owner->*method)(args...); }});
  }

  void Remove(int number) {
    Erase([&](const Entry& entry) { return entry.number == number; });
  }
  // Removes the last added of these methods.
  template <class T, class Base, class... Params>
  void Remove(T* owner, void (Base::*method)(Params...)) {
    Erase([&, key = Key(method)](const Entry& entry) { return entry.owner == owner && entry.method == key; });
  }
  void RemoveAll(Referable* owner) {
    if (!entries_) return;
    auto kept = std::make_shared<List>();
    for (const Entry& entry : *entries_)
      if (entry.owner != owner) kept->push_back(entry);
    entries_ = std::move(kept);
  }
  void Clear() { entries_.reset(); }
  bool Empty() const { return !entries_ || entries_->empty(); }

  void Raise(Args... args) const {
    auto snapshot = entries_;
    if (!snapshot) return;
    for (const Entry& entry : *snapshot) {
      if (entry.owned && !entry.owner) continue;
      Guard("event handler", [&] { entry.handler(args...); });
    }
  }
  void operator()(Args... args) const { Raise(args...); }

 private:
  using Method = std::array<unsigned char, 2 * sizeof(void*)>;
  struct Entry {
    int number;
    bool owned;
    Ref<Referable> owner;
    Method method;
    Handler handler;
  };
  using List = std::vector<Entry>;

  template <class Pointer>
  static Method Key(Pointer method) {
    Method key{};
    static_assert(sizeof method <= sizeof key);
    std::memcpy(key.data(), &method, sizeof method);
    return key;
  }
  int Append(Entry entry) {
    auto list = std::make_shared<List>();
    if (entries_)
      for (const Entry& old : *entries_)
        if (!old.owned || old.owner) list->push_back(old);
    list->push_back(std::move(entry));
    entries_ = std::move(list);
    return last_;
  }
  template <class Match>
  void Erase(Match match) {
    if (!entries_) return;
    for (std::size_t i = entries_->size(); i-- > 0;) {
      if (!match((*entries_)[i])) continue;
      auto list = std::make_shared<List>(*entries_);
      list->erase(list->begin() + static_cast<std::ptrdiff_t>(i));
      entries_ = std::move(list);
      return;
    }
  }

  std::shared_ptr<const List> entries_;
  int last_ = 0;
};

// Messages by name with one text, between screens that do not know each other.
struct Messages {
  using Handler = std::function<void(const std::string&)>;
  // Listeners are dropped at the next scene load unless they are permanent. They end with their owner.
  static void Listen(const std::string& message, Referable* owner, Handler handler, bool permanent = false);
  static void Send(const std::string& message, const std::string& text = {});
  // Forgets the listeners that are not permanent. The scene loader calls it.
  static void DropTemporary();
};

}  // namespace engine
