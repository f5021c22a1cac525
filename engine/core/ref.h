#pragma once
// Weak references: a reference to something that was destroyed reads as none.
#include <cstdint>
#include <stdexcept>
#include <type_traits>
#include <utility>

namespace engine {

template <class T>
class Ref;

// Base of everything that can be referred to: objects, components, pictures, sounds.
class Referable {
 public:
  Referable() = default;
  Referable(const Referable&) : Referable() {}
  Referable& operator=(const Referable&) { return *this; }
  virtual ~Referable() { Forget(); }

 protected:
  // From now on every reference to this reads as none.
  void Forget() {
    if (life_) {
      life_->target = nullptr;
      if (--life_->users == 0) delete life_;
      life_ = nullptr;
    }
  }

 private:
  template <class T>
  friend class Ref;

  struct Life {
    Referable* target;
    std::uint32_t users;
  };
  Life* Share() {
    if (!life_) life_ = new Life{this, 1};
    ++life_->users;
    return life_;
  }

  Life* life_ = nullptr;
};

// Thrown where something that is gone is used; the engine logs it and ends only the handler that did it.
struct MissingReference : std::logic_error {
  MissingReference() : std::logic_error("uses an object that is missing or was destroyed") {}
};

template <class T>
class Ref {
 public:
  Ref() = default;
  Ref(std::nullptr_t) {}
  Ref(T* target)
      : life_(target ? static_cast<Referable*>(const_cast<std::remove_const_t<T>*>(target))->Share()
                     : nullptr) {}
  Ref(const Ref& other) : life_(other.life_) {
    if (life_) ++life_->users;
  }
  Ref(Ref&& other) noexcept : life_(std::exchange(other.life_, nullptr)) {}
  template <class U>
  requires std::is_convertible_v<U*, T*> Ref(const Ref<U>& other) : Ref(other.Get()) {}
  ~Ref() { Drop(); }
  Ref& operator=(Ref other) noexcept {
    std::swap(life_, other.life_);
    return *this;
  }

  // The target, or null. Keep no raw pointer across a frame.
  T* Get() const { return life_ && life_->target ? static_cast<T*>(life_->target) : nullptr; }
  T* operator->() const { return &**this; }
  T& operator*() const {
    T* target = Get();
    if (!target) throw MissingReference();
    return *target;
  }
  explicit operator bool() const { return life_ && life_->target; }
  friend bool operator==(const Ref& a, const Ref& b) { return a.Get() == b.Get(); }
  friend bool operator==(const Ref& a, const T* b) { return a.Get() == b; }
  friend bool operator==(const Ref& a, std::nullptr_t) { return !a; }

 private:
  void Drop() {
    if (life_ && --life_->users == 0) delete life_;
  }

  Referable::Life* life_ = nullptr;
};

}  // namespace engine
