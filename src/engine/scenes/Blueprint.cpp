/*
 * Turns the flat list of elements into live nodes and fills in the fields of their components.
 * Build works in two rounds: first all nodes and components are made, then FillIn applies the
 * settings, because a reference may lead to a node that stands later in the list. Setting::Apply
 * chooses by kind what a text means, and hands events and references to the searches above it.
 * Mistakes travel back as texts, and an empty text means that all went well.
 */
#include "engine/scenes/Blueprint.h"

#include <map>

#include "engine/References.h"
#include "engine/Resources.h"
#include "engine/SceneEvents.h"
#include "engine/scenes/LiveNodes.h"
#include "engine/scenes/TextKeys.h"

// Describing a kind takes a component, so one is made for it and dropped again; just the pointers
// to the tables are kept. Their order is that of Describe, and Setting::table counts on it: FillIn
// uses the number as an index into what Describe says of the real component.
const std::vector<const FieldTable*>& FieldTablesOf(const ComponentKind& kind) {
  static std::map<const ComponentKind*, std::vector<const FieldTable*>> known;
  const auto [entry, isNew] = known.try_emplace(&kind);
  if (isNew) {
    const std::unique_ptr<Component> any = kind.make();
    for (const ComponentKind::Part& part : kind.Describe(*any)) entry->second.push_back(part.fields);
  }
  return entry->second;
}

namespace {

FoundField FindOperation(Component& component, std::string_view name) {
  const FoundField found = FindField(component, name);
  // A plain field of that name is no match, so Connect goes on searching further up.
  return found && found.field->IsOperation() ? found : FoundField();
}

std::string NoOperation(Node& from, std::string_view name) {
  std::vector<std::string_view> others;
  for (Node* node = &from; node; node = node->parent()) {
    for (const auto& component : node->components()) {
      const ComponentKind* kind = ComponentKind::Of(*component);
      if (!kind) continue;
      for (const FieldTable* table : FieldTablesOf(*kind)) {
        for (const Field& field : table->fields) {
          if (field.IsOperation()) others.push_back(field.name);
        }
      }
    }
  }
  return "nothing here or above lists an operation " + Quoted(name) + Suggestion(name, others);
}

// Calls "OnBack", or with an argument "ShowPage 2", of the nearest component that lists it.
std::string Connect(const Field& event, void* value, Node& node, std::string_view text) {
  const auto& type = static_cast<const EventType&>(*event.type);
  // An empty text is no mistake: it takes the connection away.
  if (text.empty()) return type.Disconnect(value), "";
  const size_t blank = text.find(' ');
  const std::string_view name = text.substr(0, blank);
  // "ShowPage 2" is split at its first blank into "ShowPage" and "2". Further blanks stay in the
  // argument.
  const std::string_view argument = blank == text.npos ? std::string_view() : text.substr(blank + 1);
  for (Node* above = &node; above; above = above->parent()) {
    for (const auto& component : above->components()) {
      const FoundField operation = FindOperation(*component, name);
      // The first match ends the search, even if it can't be connected. The mistake is then the
      // one of this component, not that of a missing operation.
      if (operation) return type.Connect(value, *component, operation, argument);
    }
  }
  return NoOperation(node, name);
}

// Looks below the node, then further and further around.
Node* FindAround(Node& from, std::string_view path) {
  for (Node* node = &from; node; node = node->parent()) {
    if (node->name() == path) return node;
    const bool isName = path.find('/') == path.npos;
    // A bare name is searched at any depth, a path with a slash is followed from this node. Each
    // step up also covers the branch that has just been searched, but a match in there would have
    // been returned already.
    if (Node* found = isName ? node->FindBelow(path) : node->Find(path)) return found;
  }
  return nullptr;
}

// "" leaves the reference empty, "tabs" or "hair, make-up" name the nodes.
std::string BindByHand(const Field& reference, void* value, Node& node, std::string_view names) {
  // Such a setting still counts as set, so the draft adds no search by the field's name for it.
  if (names.empty()) return {};
  std::vector<Node*> found;
  while (!names.empty()) {
    const std::string_view name = detail::NextInList(names);
    found.push_back(FindAround(node, name));
    // Leaves before Bind, so one unknown name in a list keeps the whole field as it was.
    if (!found.back()) return "there is no node " + Quoted(name);
  }
  const bool bound = static_cast<const ReferenceType*>(reference.type)->Bind(value, found);
  return bound ? "" : "the node hasn't the component that " + Quoted(reference.name) + " asks for";
}

// Takes the node of the field's name. A list takes that one's children.
std::string BindByName(const Field& reference, void* value, std::vector<Node*> candidates) {
  const auto& type = static_cast<const ReferenceType&>(*reference.type);
  if (type.isList() && !candidates.empty()) {
    std::vector<Node*> children;
    // The candidates come nearest first, so a list is filled from the nearest node of that name,
    // and others of the same name are passed over.
    for (const auto& child : candidates[0]->children()) children.push_back(child.get());
    candidates = std::move(children);
  }
  // A reference that isn't needed may stay empty without a word.
  if (type.Bind(value, candidates) || !type.needed()) return {};
  if (candidates.empty()) return "there is no node " + Quoted(reference.name) + " below it";
  return "the node " + Quoted(reference.name) + " hasn't the component that is asked for";
}

}  // namespace

Node& Blueprint::Build(Node& parent) const {
  std::vector<Node*> nodes;
  nodes.reserve(elements.size());
  for (const Element& element : elements) {
    // The parent is already in the list, because parents stand before their children.
    Node& node = (element.parent ? *nodes[*element.parent] : parent).AddChild(element.name);
    // The top node is switched off before it gets any component, and all that is below it is off
    // with it. An element that the file makes inactive is off by itself, and stays so when the top
    // is activated.
    if (!element.parent || !element.active) node.SetActive(false);
    nodes.push_back(&node);
    node.SetAngles(element.angles);
    node.SetScale(element.scale);
    if (element.layer) node.SetLayer(*element.layer);
    // The components are added in the order of the parts. FillIn finds the component of a part by
    // the same index.
    for (const Part& part : element.parts) node.Add(*part.kind).SetEnabled(part.enabled);
    element.hanging.Apply(node);
  }
  // Sets the flag and asks for its old value in one go: the first build logs, later ones would
  // just say the same again.
  Mistakes mistakes(std::exchange(hasBeenBuilt_, true) ? Mistakes::Telling::Nobody : Mistakes::Telling::Log);
  for (size_t i = 0; i < elements.size(); ++i) FillIn(nodes, i, mistakes);
  if (LiveNodes::AreFollowed()) {
    for (size_t i = 0; i < elements.size(); ++i) LiveNodes::Follow(*nodes[i], *this, i);
  }
  return *nodes[0];
}

void Blueprint::FillIn(const std::vector<Node*>& nodes, size_t element, Mistakes& mistakes) const {
  for (size_t i = 0; i < elements[element].parts.size(); ++i) {
    const Part& part = elements[element].parts[i];
    // Spares describing a component that has nothing to fill in.
    if (part.settings.empty()) continue;
    const std::vector<ComponentKind::Part> objects = part.kind->Describe(*nodes[element]->components()[i]);
    for (const Setting& setting : part.settings) {
      // A field of a base class is found in that class's part of the component, so the table has
      // to pick the object before the field can give the address.
      void* value = setting.field->In(objects[setting.table].object);
      std::string mistake;
      if (setting.kind == Setting::Kind::ReferenceByName) {
        std::vector<Node*> candidates;
        for (const size_t each : setting.candidates) candidates.push_back(nodes[each]);
        mistake = BindByName(*setting.field, value, std::move(candidates));
      } else {
        mistake = setting.Apply(value, *nodes[element]);
      }
      if (!mistake.empty())
        mistakes.Add(setting.place, part.kind->name + "." + setting.field->name + ": " + mistake);
    }
  }
}

std::vector<SpritePointer> Blueprint::Pictures() const {
  std::vector<SpritePointer> pictures;
  std::vector<bool> isSeen;
  for (const Element& element : elements) {
    // The parent's entry is there already, so one look at it covers everything above: below an
    // inactive element nothing is seen, however active it is itself.
    isSeen.push_back(element.active && (!element.parent || isSeen[*element.parent]));
    if (!isSeen.back()) continue;
    for (const Part& part : element.parts) {
      for (const Setting& setting : part.settings) {
        // Types are compared by address, so this asks for a field that is exactly one sprite.
        // Whether the component is enabled plays no part.
        if (setting.field->type == &TypeOf(Tag<SpritePointer>()) && !setting.text.empty())
          pictures.push_back(Resources::Sprite(setting.text));
      }
    }
  }
  return pictures;
}

void Blueprint::CheckValues(Mistakes& mistakes) const {
  for (const Element& element : elements) {
    for (const Part& part : element.parts) {
      for (const Setting& setting : part.settings) {
        const ValueType& type = *setting.field->type;
        // Plain values can be tried on an object that is thrown away. Keys, events and references
        // need live nodes, and are left out, as are types that make no object.
        const std::shared_ptr<void> any = setting.kind == Setting::Kind::Value ? type.Make() : nullptr;
        if (any && !type.Parse(any.get(), setting.text))
          mistakes.Add(setting.place, part.kind->name + "." + setting.field->name + ": " +
                                          Quoted(setting.text) + " makes no sense");
      }
    }
  }
}

// The node is where the search for operations and named nodes begins; a plain value doesn't need
// it.
std::string Blueprint::Setting::Apply(void* value, Node& node) const {
  switch (kind) {
    case Kind::Value: return field->type->Parse(value, text) ? "" : Quoted(text) + " makes no sense";
    case Kind::TextKey: return field->type->Parse(value, TextKeys::Text(text, node)), "";
    case Kind::Event: return Connect(*field, value, node, text);
    case Kind::Reference: return BindByHand(*field, value, node, text);
    case Kind::ReferenceByName: break;
  }
  return {};
}
