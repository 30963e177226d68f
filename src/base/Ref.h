#pragma once

#include <memory>
#include <stdexcept>
#include <type_traits>

// Whatever may vanish while others still know it: nodes, components, services.
class Object {
 public:
  Object() = default;
  Object(const Object&) = delete;
  Object& operator=(const Object&) = delete;
  virtual ~Object() = default;

  // Ends with the object, or earlier when the object is given up. Others watch it to know.
  std::weak_ptr<void> life() const {
    if (!life_ && !gone_) life_ = std::make_shared<char>();
    return life_;
  }
  bool gone() const { return gone_; }

 protected:
  // From here on every Ref to this object reads as empty, though its memory may stay for a moment.
  void GiveUp() {
    gone_ = true;
    life_.reset();
  }

 private:
  mutable std::shared_ptr<void> life_;
  bool gone_ = false;
};

// A reference that reads as empty once the thing is gone, so that a late callback finds nothing instead of
// a ruin. Using an empty one throws: the engine logs it and goes on.
template <class T>
class Ref {
 public:
  Ref() = default;
  Ref(std::nullptr_t) {}
  Ref(T* thing) {
    if (thing && !thing->gone()) thing_ = thing, life_ = thing->life();
  }
  Ref(T& thing) : Ref(&thing) {}
  template <class U>
    requires std::is_convertible_v<U*, T*>
  Ref(const Ref<U>& other) : Ref(other.get()) {}

  T* get() const { return life_.expired() ? nullptr : thing_; }
  explicit operator bool() const { return get() != nullptr; }
  T& operator*() const { return *Checked(); }
  T* operator->() const { return Checked(); }

  friend bool operator==(const Ref& a, const Ref& b) { return a.get() == b.get(); }
  friend bool operator==(const Ref& a, const T* b) { return a.get() == b; }

 private:
  T* Checked() const {
    T* thing = get();
    if (!thing) throw std::logic_error("a thing was used that is gone");
    return thing;
  }

  T* thing_ = nullptr;
  std::weak_ptr<void> life_;
};
