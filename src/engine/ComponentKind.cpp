/*
 * Keeps the table of component classes in two maps, one by name that owns the kinds and one by
 * type that points into it. The constructors of ComponentType fill both through Register. A lookup
 * by an object's type then leads on along its base classes, whose fields Describe gathers and
 * FindField searches.
 */
#include "engine/ComponentKind.h"

#include <cstdio>
#include <cstdlib>
#include <map>
#include <typeindex>

namespace {

struct Registry {
  std::map<std::string, ComponentKind, std::less<>> byName;
  std::map<std::type_index, const ComponentKind*> byType;
};

Registry& Kinds() {
  // Built at the first call, so static ComponentType objects in other source files find it ready
  // in whatever order they are initialised.
  static Registry registry;
  return registry;
}

const ComponentKind* OfType(const std::type_info& type) {
  const auto found = Kinds().byType.find(type);
  return found == Kinds().byType.end() ? nullptr : found->second;
}

}  // namespace

void ComponentKind::Register(ComponentKind kind) {
  const auto [entry, added] = Kinds().byName.emplace(kind.name, std::move(kind));
  if (!added) {
    // Before main, where neither the log nor anybody who could catch an error is sure to be there.
    std::fprintf(stderr, "Two component classes are called %s. Give one another name in its ComponentType.\n",
                 entry->first.c_str());
    std::_Exit(1);
  }
  // Entries of a std::map stay where they are, so this pointer holds while more kinds are added.
  Kinds().byType.emplace(*entry->second.type, &entry->second);
}

const ComponentKind* ComponentKind::Find(std::string_view name) {
  const auto found = Kinds().byName.find(name);
  // A kind that can't be made isn't found by name, though OfType still finds it as a base.
  return found == Kinds().byName.end() || !found->second.make ? nullptr : &found->second;
}

std::vector<std::string_view> ComponentKind::Names() {
  std::vector<std::string_view> names;
  for (const auto& [name, kind] : Kinds().byName) {
    if (kind.make) names.push_back(name);
  }
  return names;
}

const ComponentKind* ComponentKind::Of(const Component& component) { return OfType(typeid(component)); }

const ComponentKind* ComponentKind::base() const { return baseType ? OfType(*baseType) : nullptr; }

std::vector<ComponentKind::Part> ComponentKind::Describe(Component& component) const {
  std::vector<Part> parts;
  for (const ComponentKind* kind = this; kind; kind = kind->base()) {
    parts.push_back(kind->describe(component));
  }
  return parts;
}

FoundField FindField(Component& component, std::string_view name) {
  const ComponentKind* kind = ComponentKind::Of(component);
  if (!kind) return {};
  // A class's own fields come first, so they win over fields of the same name in its bases.
  for (const ComponentKind::Part& part : kind->Describe(component)) {
    if (const Field* field = part.fields->Find(name)) return {part.object, field};
  }
  return {};
}
