#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <type_traits>
#include <typeinfo>
#include <vector>

#include "engine/Component.h"

// What is known of a component class by its name: how to make one and which fields it lists. Scene files make
// components by it, and copies of nodes too.
//
// In a scene file the element of a component belongs to the node around it. A class that says `static
// constexpr bool makesNode = true;`, as all graphics and controls do, gets a node of its own there.
struct ComponentKind {
  struct Part {
    void* object;
    const FieldTable* fields;
  };

  std::string name;
  const std::type_info* type;
  const std::type_info* baseType;  // null: it inherits no listed fields
  bool makesNode;
  std::unique_ptr<Component> (*make)();  // null: it only lists fields for those that derive from it
  Part (*describe)(Component& component);

  static const ComponentKind* Find(std::string_view name);
  static const ComponentKind* Of(const Component& component);
  static std::vector<std::string_view> Names();
  // A second class of one name ends the program.
  static void Register(ComponentKind kind);

  // The kind of the class whose listed fields this one inherits; null: none.
  const ComponentKind* base() const;
  // The component's listed fields: its own, then those of the classes it derives from.
  std::vector<Part> Describe(Component& component) const;
};

// A field or an operation of a component by its name, with the object it belongs to.
struct FoundField {
  void* object = nullptr;
  const Field* field = nullptr;
  explicit operator bool() const { return field != nullptr; }
  void* value() const { return field->In(object); }
};
FoundField FindField(Component& component, std::string_view name);

// Makes a component class known by one line in its source file, `static const ComponentType<ToastMessage>
// type;`, or `ComponentType<Toggle, Button>` where it inherits listed fields from a class that is known too.
template <class T, class Base = void>
class ComponentType {
 public:
  ComponentType() : ComponentType(Name()) {}
  // Scene files know a class by its name without the namespaces. Where two have the same, each gives one that
  // tells them apart: `ComponentType<ChapterSelectUI> type("VotingChapterSelectUI");`
  explicit ComponentType(std::string name) {
    ComponentKind::Register({std::move(name), &typeid(T), BaseType(), MakesNode(), Maker(), Describe});
  }

 private:
  static std::string Name() {
    std::string_view text = __PRETTY_FUNCTION__;  // "… [T = Zelq::Toast, Base = void]"
    text.remove_prefix(text.find("[T = ") + 5);
    text = text.substr(0, text.find_first_of(",]"));
    if (const size_t scope = text.rfind(':'); scope != text.npos) text.remove_prefix(scope + 1);
    return std::string(text);
  }
  static const std::type_info* BaseType() {
    if constexpr (std::is_void_v<Base>)
      return nullptr;
    else
      return &typeid(Base);
  }
  static constexpr bool MakesNode() {
    if constexpr (requires { T::makesNode; })
      return T::makesNode;
    else
      return false;
  }
  static constexpr auto Maker() -> std::unique_ptr<Component> (*)() {
    if constexpr (std::is_default_constructible_v<T>)
      return []() -> std::unique_ptr<Component> { return std::make_unique<T>(); };
    else
      return nullptr;
  }
  static ComponentKind::Part Describe(Component& component) {
    static const FieldTable none;
    T& object = static_cast<T&>(component);
    if constexpr (requires { object.Fields(); })
      return {&object, &object.Fields()};
    else
      return {&object, &none};
  }
};
