#pragma once

#include <optional>

#include "engine/ComponentKind.h"
#include "engine/graphics/Sprite.h"
#include "engine/scenes/Hanging.h"
#include "engine/scenes/SceneFile.h"

// The nodes of a scene or a template, worked out from its files: no styles, templates or repeats are left in
// it, and every name is looked up. It can be built any number of times.
class Blueprint {
 public:
  // What a file says of a component's field.
  struct Setting {
    enum class Kind { Value, TextKey, Event, Reference, ReferenceByName };
    Kind kind;
    size_t table;  // among the field tables of the component's kind
    const Field* field;
    std::string text;
    FilePlace place;
    // The elements that have the name which a reference gives, the nearest first.
    std::vector<size_t> candidates;

    // Not empty: what is wrong. References by name need the whole blueprint, and are left alone.
    std::string Apply(void* value, Node& node) const;
  };
  struct Part {
    const ComponentKind* kind;
    FilePlace place;
    bool enabled = true;
    std::vector<Setting> settings = {};
  };
  struct Element {
    std::string name;
    std::optional<size_t> parent;  // none: it is the top one
    FilePlace place;
    Hanging hanging;
    Vec3 angles, scale{1, 1, 1};
    bool active = true;
    std::optional<int> layer;
    std::vector<Part> parts;
  };
  // Parents stand before their children, and everything below an element directly behind it.
  std::vector<Element> elements;
  // Everything that went into it.
  std::vector<std::string> files;

  // Builds the nodes below the parent. They are inactive, and nothing of them has run, until `Activate`. What
  // is wrong is reported the first time.
  Node& Build(Node& parent) const;
  void Activate(Node& built) const { built.SetActive(elements[0].active); }

  // Those that are seen at first. They are on their way from then on, for as long as they are held.
  std::vector<SpritePointer> Pictures() const;

  // Finds the values that building would stumble over.
  void CheckValues(Mistakes& mistakes) const;

 private:
  void FillIn(const std::vector<Node*>& nodes, size_t element, Mistakes& mistakes) const;

  mutable bool hasBeenBuilt_ = false;
};

// The field tables of a kind of component: its own, then those of the classes it derives from.
const std::vector<const FieldTable*>& FieldTablesOf(const ComponentKind& kind);
