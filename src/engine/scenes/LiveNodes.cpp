/*
 * Carries the changes in a saved scene file over to the nodes that were built from its former
 * blueprint. Follow marks a node with its blueprint and the index of its element; Update pairs the
 * old elements with the new ones, goes through the marked nodes and sets what differs between the
 * two files. Both blueprints have to be alive during Update and have at least one element.
 * Afterwards the marks name the new blueprint, so the next call has to pass that one as the old.
 */
#include "engine/scenes/LiveNodes.h"

#include <algorithm>

#include "base/AppSettings.h"
#include "base/Clock.h"
#include "base/Log.h"
#include "engine/World.h"

static const AppSettings::Known setting({"live.reload"});

namespace {

using Element = Blueprint::Element;
using Part = Blueprint::Part;
using Setting = Blueprint::Setting;

// Stands on every node that is made of a file, and on the copies of such nodes.
class Origin final : public Component {
 public:
  // blueprint becomes 0 once the element is gone from the file, and later updates then pass the
  // node by.
  int64_t blueprint = 0, element = 0;
  FIELDS(blueprint, element)
};
const ComponentType<Origin> originType;

// The address serves as an identity to compare with and isn't turned back into a pointer.
int64_t NumberOf(const Blueprint& blueprint) { return reinterpret_cast<int64_t>(&blueprint); }

// Settings may differ, but another name, or other kinds of parts or another order of them, makes
// it a different element.
bool SameMake(const Element& a, const Element& b) {
  const auto sameKind = [](const Part& one, const Part& other) { return one.kind == other.kind; };
  return a.name == b.name &&
         std::equal(a.parts.begin(), a.parts.end(), b.parts.begin(), b.parts.end(), sameKind);
}

// For each element of the old blueprint the one that it has become.
std::vector<std::optional<size_t>> Match(const Blueprint& old, const Blueprint& now) {
  std::vector<std::optional<size_t>> matches(old.elements.size());
  std::vector<bool> taken(now.elements.size());
  // The top elements are paired whatever they are called, which gives the rest a parent to start
  // from.
  matches[0] = 0, taken[0] = true;
  for (size_t i = 1; i < matches.size(); ++i) {
    // Relies on parents standing before their children, so that the parent's match is known by
    // now. Children of an element without a match get none either.
    const std::optional<size_t> parent = matches[*old.elements[i].parent];
    for (size_t k = 0; parent && k < taken.size() && !matches[i]; ++k) {
      // The first free element that fits is taken. Of three alike siblings of which the file drops
      // the first, the old first two therefore pair with the remaining two, and the third counts
      // as lost.
      if (taken[k] || now.elements[k].parent != parent || !SameMake(old.elements[i], now.elements[k]))
        continue;
      matches[i] = k, taken[k] = true;
    }
  }
  return matches;
}

const Setting* Find(const Part& part, const Field* field) {
  for (const Setting& each : part.settings) {
    if (each.field == field) return &each;
  }
  return nullptr;
}

// Compares file with file and not with the node, which is how changes made by code survive.
void UpdateNode(Node& node, const Element& old, const Element& now) {
  if (old.hanging != now.hanging) now.hanging.Apply(node);
  if (old.angles != now.angles) node.SetAngles(now.angles);
  if (old.scale != now.scale) node.SetScale(now.scale);
  if (old.layer != now.layer) node.SetLayer(now.layer.value_or(0));
  if (old.active != now.active) node.SetActive(now.active);
}

void UpdateComponent(Component& component, const Part& old, const Part& now, Mistakes& mistakes) {
  bool changed = false;
  // A component can spread its fields over several objects; the table of a setting says which of
  // them holds its field.
  const auto objects = now.kind->Describe(component);
  for (const Setting& setting : now.settings) {
    const Setting* before = Find(old, setting.field);
    if (before && before->text == setting.text && before->kind == setting.kind) continue;
    changed = true;
    // A text that can't be applied is noted at its place in the file, and the other settings still
    // go on.
    const std::string mistake =
        setting.Apply(setting.field->In(objects[setting.table].object), component.node());
    if (!mistake.empty()) mistakes.Add(setting.place, mistake);
  }
  // What the file has stopped to say goes back to what the class says.
  for (const Setting& before : old.settings) {
    if (Find(now, before.field)) continue;
    changed = true;
    // A new component of the same kind supplies the default, and is thrown away once the field is
    // copied.
    const std::unique_ptr<Component> fresh = now.kind->make();
    before.field->type->Copy(before.field->In(objects[before.table].object),
                             before.field->In(now.kind->Describe(*fresh)[before.table].object));
  }
  if (old.enabled != now.enabled) component.SetEnabled(now.enabled);
  // Told once, after all fields are in place, so the component doesn't react to a half-finished
  // change.
  if (changed) component.FieldsSet();
}

}  // namespace

bool LiveNodes::AreFollowed() { return AppSettings::Flag("live.reload", !Clock::Stepped()); }

void LiveNodes::Follow(Node& node, const Blueprint& blueprint, size_t element) {
  Origin& origin = node.Add<Origin>();
  origin.blueprint = NumberOf(blueprint);
  origin.element = static_cast<int64_t>(element);
}

void LiveNodes::Update(const Blueprint& old, const Blueprint& now, Mistakes& mistakes) {
  const std::vector<std::optional<size_t>> matches = Match(old, now);
  const auto lost = static_cast<size_t>(std::count(matches.begin(), matches.end(), std::nullopt));
  // When nothing is lost, each old element has its own partner, so a greater number of new ones
  // means that some were added. Neither kind is built or removed here.
  if (lost > 0 || now.elements.size() > matches.size())
    Log("what is new or gone in " + std::string(now.elements[0].place.file) +
        " shows when it is next opened");

  std::vector<Origin*> origins;
  World::Root().Collect(origins, true);
  for (Origin* origin : origins) {
    if (origin->blueprint != NumberOf(old)) continue;
    const auto index = static_cast<size_t>(origin->element);
    const std::optional<size_t> match = matches[index];
    // Marked anew before the values are set, also on nodes whose element is gone.
    origin->blueprint = match ? NumberOf(now) : 0;
    if (!match) continue;
    origin->element = static_cast<int64_t>(*match);
    const Element &before = old.elements[index], &after = now.elements[*match];
    Node& node = origin->node();
    UpdateNode(node, before, after);
    for (size_t i = 0; i < after.parts.size() && i < node.components().size(); ++i) {
      Component& component = *node.components()[i];
      // Parts and components are paired by position, so a component of another kind in that place
      // is left alone.
      if (ComponentKind::Of(component) == after.parts[i].kind)
        UpdateComponent(component, before.parts[i], after.parts[i], mistakes);
    }
  }
}
