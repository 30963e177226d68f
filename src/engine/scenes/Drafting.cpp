/*
 * Works out a scene or template file into the flat list of elements of a blueprint. Draft looks at
 * the root and starts a Drafter, whose Write decides for each element whether it is a repeat, a
 * slot, a template or components, and goes down through its children. Attributes are gathered on
 * the way: styles first, then those of the element, then those of a template's user. Finish comes
 * last, because references by name need the complete list. Mistakes are collected and most leave
 * the rest of the draft standing.
 */
#include "engine/scenes/Drafting.h"

#include <algorithm>

#include "engine/References.h"
#include "engine/SceneEvents.h"
#include "engine/graphics/Layers.h"

namespace {

using Part = Blueprint::Part;
using Setting = Blueprint::Setting;
using Index = std::optional<size_t>;

// Tries the text on an object that is thrown away. A type that makes none can't be tried, and
// counts as understood.
bool Parses(const ValueType& type, std::string_view text) {
  const std::shared_ptr<void> any = type.Make();
  return !any || type.Parse(any.get(), text);
}

// An empty text is understood and leaves the value alone. That is how an attribute nobody wrote
// keeps the default of its field.
template <class T>
bool Read(std::string_view text, T& value) {
  return text.empty() || TypeOf(Tag<T>{}).Parse(&value, text);
}

// One number for all axes, or one for each.
bool ReadScale(std::string_view text, Vec3& scale) {
  float all = 1;
  Vec2 flat;
  if (text.empty()) return true;
  if (Read(text, all)) return scale = {all, all, all}, true;
  // Two numbers are for flat things: 2 and 3 give 2, 3, 1, so the depth isn't scaled.
  if (Read(text, flat)) return scale = {flat.x, flat.y, 1}, true;
  return Read(text, scale);
}
// One number is a turn about z, the one that is seen in a flat picture. An empty text ends at the
// first Read and changes nothing.
bool ReadAngles(std::string_view text, Vec3& angles) { return Read(text, angles.z) || Read(text, angles); }

// Serves the suggestions for misspelt names and nothing else. A name added here isn't understood
// until SetNode or another method takes it.
constexpr std::string_view nodeAttributes[] = {"name",  "at",    "size",   "anchors", "offsets", "pivot",
                                               "scale", "angle", "active", "layer",   "key",     "style"};

// Climbs through the base kinds, so a kind derived from one of the two counts as well.
bool HasSizeOfItsOwn(const ComponentKind& kind) {
  if (kind.name == "Graphic" || kind.name == "Layout") return true;
  return kind.base() && HasSizeOfItsOwn(*kind.base());
}

// What {names} and slots stand for, in the part of a file that is being worked out.
struct Scope {
  const SceneFile& file;
  // Empty in a scene.
  std::string_view templateName = {};
  const Scope* around = nullptr;  // of a repeat
  std::map<std::string, std::string, std::less<>> values = {};
  // The element that uses this template, and where that stands.
  pugi::xml_node user = {};
  // What a user puts into a template is worked out in this scope, not in that of the template. It
  // points to a scope of a call further out, which lasts as long as the template is being written.
  const Scope* userScope = nullptr;

  // The inner repeat comes first, so its {index} hides that of a repeat around it. The search ends
  // at the file: a template doesn't see the names of its user, just its own parameters.
  const std::string* Find(std::string_view name) const {
    const auto found = values.find(name);
    if (found != values.end()) return &found->second;
    return around ? around->Find(name) : nullptr;
  }
  // That of the whole file.
  const Scope& Outermost() const { return around ? around->Outermost() : *this; }
  // Follows the chain of users. If A uses B and B uses A again, the scope of B leads back to A,
  // and the circle is found before it is written without end.
  bool IsWithin(std::string_view otherTemplate) const {
    const Scope& all = Outermost();
    return all.templateName == otherTemplate || (all.userScope && all.userScope->IsWithin(otherTemplate));
  }
};

class Drafter {
 public:
  // One drafter makes one blueprint. The library and the mistakes are held by reference, and have
  // to outlive it.
  Drafter(const SceneLibrary& library, Mistakes& mistakes) : library_(library), mistakes_(mistakes) {}

  std::shared_ptr<const Blueprint> Scene(const SceneFile& file, std::string_view name) {
    const Scope scope{file};
    AddFile(file);
    SceneAttributes attributes = ReadAttributes(file.root(), scope);
    if (attributes.Find("name") && attributes.Find("name")->value != name)
      mistakes_.Add(file.PlaceOf(file.root()), "a scene has the name of its file, " + Quoted(name));
    // The name of the file wins, even over another one that has just been reported.
    attributes.Set({"name", std::string(name), file.PlaceOf(file.root())});
    WriteNode({"Node"}, file.root(), scope, std::nullopt, std::move(attributes));
    return Finish();
  }

  std::shared_ptr<const Blueprint> Template(const SceneFile& file, std::string_view name) {
    const Scope nobody{file};
    // There is no user here, so parameters keep the values from the file, and slots show their own
    // content.
    WriteTemplate(file, name, {}, nobody, std::nullopt, {});
    return blueprint_->elements.empty() ? nullptr : Finish();
  }

 private:
  // The element that it has become, if it is one node.
  Index Write(pugi::xml_node element, const Scope& scope, Index parent,
              const SceneAttributes& fromUser = {}) {
    const FilePlace place = scope.file.PlaceOf(element);
    const std::string_view name = element.name();
    // A repeat can leave any number of nodes, a slot too, so neither has one to hand back.
    if (name == "Repeat") return WriteRepeat(element, scope, parent), std::nullopt;
    if (name == "Slot") return WriteSlot(element, scope, parent), std::nullopt;

    SceneAttributes attributes = ReadAttributes(element, scope);
    // What the user of a template writes comes after the attributes of its top element, and so
    // wins over them.
    attributes.SetAll(fromUser);
    // WriteSlot has read it from the file already. Left in, it would be taken for a field of a
    // component.
    attributes.Take("slot");
    if (attributes.Find("if")) {
      const std::string condition = attributes.Take("if");
      // An empty condition also drops the element. So if="{title}" shows something just where a
      // title was given.
      if (condition.empty() || condition == "no" || condition == "false") return std::nullopt;
    }

    const std::string templateName = name == "Use" ? attributes.Take("template") : std::string(name);
    // Inside the template Button, an element <Button> means the component of that name. This lets
    // a template dress up a component and keep its name. With <Use> the template is meant, even
    // there.
    const bool mayBeTemplate = name == "Use" || scope.Outermost().templateName != name;
    // A template goes before a component of the same name.
    if (const auto file = mayBeTemplate ? library_.findTemplate(templateName) : nullptr) {
      if (!scope.IsWithin(templateName))
        return WriteTemplate(*file, templateName, element, scope, parent, std::move(attributes));
      return mistakes_.Add(place, "the template " + Quoted(templateName) + " uses itself"), std::nullopt;
    }
    if (name == "Use")
      return mistakes_.Add(place, "there is no template " + Quoted(templateName)), std::nullopt;
    return WriteComponents(element, scope, parent, std::move(attributes));
  }

  void WriteChildren(pugi::xml_node element, const Scope& scope, Index parent) {
    for (const pugi::xml_node child : element.children()) {
      if (child.type() == pugi::node_element)
        Write(child, scope, parent);
      else
        mistakes_.Add(scope.file.PlaceOf(element), "a text stands in an attribute, text=\"…\" or key=\"…\"");
    }
  }

  // ---- Templates

  Index WriteTemplate(const SceneFile& file, std::string_view name, pugi::xml_node user,
                      const Scope& userScope, Index parent, SceneAttributes attributes) {
    // Noted before anything can go wrong, so the file belongs to the blueprint even if its
    // template is refused below.
    AddFile(file);
    Scope scope{file, name, nullptr, {}, user, &userScope};
    // The attributes of the root are the parameters, with their defaults. Those the user gives are
    // taken out here, and what is left goes on to the top element. With <Template title="None">, a
    // user's title fills {title}, while the user's size becomes the size of the node.
    for (const pugi::xml_attribute parameter : file.root().attributes()) {
      const bool given = attributes.Find(parameter.name());
      scope.values[parameter.name()] = given ? attributes.Take(parameter.name()) : parameter.value();
    }
    const pugi::xml_node top = file.root().first_child();
    const bool isNamed = attributes.Find("name") || top.attribute("name");
    // "ui/Button" makes a node called "Button", unless the user or the top element has a name for
    // it.
    if (!isNamed) attributes.Set({"name", std::string(name.substr(name.rfind('/') + 1)), file.PlaceOf(top)});
    if (!top || top.next_sibling())
      return mistakes_.Add(file.PlaceOf(file.root()), "a template holds one element"), std::nullopt;
    const Index written = Write(top, scope, parent, attributes);
    // Nothing has become of the top element, for instance because of its condition, so there is no
    // node that could hold the user's children.
    if (!written) return std::nullopt;

    // Without a slot, what the user has put into it goes to its end.
    const auto slot = [](std::string_view slotName) {
      return [slotName](pugi::xml_node node) {
        return node.name() == std::string_view("Slot") && node.attribute("name").value() == slotName;
      };
    };
    const bool hasSlot = file.root().find_node(slot(""));
    for (const pugi::xml_node child : user.children()) {
      const std::string_view wanted = child.attribute("slot").value();
      // Worked out in the user's scope, so {names} mean there what they mean around it. All that
      // is below the top element has been written by now, so these children still join its
      // unbroken run in the list.
      if (wanted.empty() && !hasSlot) Write(child, userScope, written);
      if (!wanted.empty() && !file.root().find_node(slot(wanted)))
        mistakes_.Add(userScope.file.PlaceOf(child), std::string(name) + " has no slot " + Quoted(wanted));
    }
    return written;
  }

  void WriteSlot(pugi::xml_node slot, const Scope& scope, Index parent) {
    // In a repeat the scope at hand is that of a round. The user is known to the outermost one.
    const Scope& all = scope.Outermost();
    bool filled = false;
    for (const pugi::xml_node child : all.user.children()) {
      if (std::string_view(child.attribute("slot").value()) != slot.attribute("name").value()) continue;
      filled = true;
      Write(child, *all.userScope, parent);
    }
    // What stands in the slot itself is its default, and belongs to the template, so it keeps the
    // template's scope.
    if (!filled) WriteChildren(slot, scope, parent);
  }

  // ---- Repeats: <Repeat times="5"> or one round for each value, <Repeat tab="hair, dresses, shoes">

  void WriteRepeat(pugi::xml_node element, const Scope& scope, Index parent) {
    const FilePlace place = scope.file.PlaceOf(element);
    std::map<std::string, std::vector<std::string>> lists;
    // Below zero means that no length is known yet. If it stays so, there are no rounds.
    int times = -1;
    for (const SceneAttribute& each : ReadAttributes(element, scope)) {
      if (each.name == "times") {
        if (!Read(each.value, times)) mistakes_.Add(place, "times=" + Quoted(each.value) + " is no number");
        continue;
      }
      std::vector<std::string>& list = lists[each.name];
      TypeOf(Tag<std::vector<std::string>>{}).Parse(&list, each.value);
      // Lists of different lengths are reported, and the last one read sets the number of rounds.
      if (times >= 0 && times != static_cast<int>(list.size()))
        mistakes_.Add(place, Quoted(each.name) + " isn't as long as the others");
      times = static_cast<int>(list.size());
    }
    for (int i = 0; i < times; ++i) {
      Scope round{scope.file, scope.templateName, &scope};
      // For tab="hair, dresses, shoes" the second round has an index of 1, a number of 2 and
      // "dresses" as {tab}. The lists come after, so one that is called index takes the place of
      // the count.
      round.values = {{"index", std::to_string(i)}, {"number", std::to_string(i + 1)}};
      for (const auto& [name, list] : lists) {
        // A list that is too short gives no value in the later rounds, rather than being read past
        // its end.
        if (static_cast<size_t>(i) < list.size()) round.values[name] = list[static_cast<size_t>(i)];
      }
      WriteChildren(element, round, parent);
    }
  }

  // ---- Attributes

  SceneAttributes ReadAttributes(pugi::xml_node element, const Scope& scope) {
    SceneAttributes attributes;
    const FilePlace place = scope.file.PlaceOf(element);
    // Styles come first, so that what the element says itself replaces them.
    library_.styles.Apply(FillIn(element.attribute("style").value(), scope, place), place, attributes,
                          mistakes_);
    for (const pugi::xml_attribute each : element.attributes()) {
      const std::string_view name = each.name(), text = each.value();
      if (name == "style") continue;
      std::string value = FillIn(text, scope, scope.file.PlaceOf(each));
      // A parameter that nobody has given leaves the attribute as if it weren't there.
      const bool isParameter = text.starts_with('{') && text.find('}') == text.size() - 1;
      // An empty "if" has to stay: Write drops an element whose condition is empty, but keeps one
      // that has no condition.
      if (value.empty() && isParameter && name != "if") continue;
      attributes.Set({each.name(), std::move(value), scope.file.PlaceOf(each)});
    }
    return attributes;
  }

  // Puts the values of {names} into a text. Numbers in brackets are left for the code to fill in.
  std::string FillIn(std::string_view text, const Scope& scope, FilePlace place) {
    std::string filled;
    while (true) {
      const size_t open = text.find('{'), close = text.find('}', open);
      // Without a pair of brackets the rest is taken as it is, which ends the loop.
      if (close == text.npos) return filled.append(text);
      const std::string_view name = text.substr(open + 1, close - open - 1);
      const bool isName = !name.empty() && std::isalpha(static_cast<unsigned char>(name[0]));
      const std::string* value = isName ? scope.Find(name) : nullptr;
      if (isName && !value) mistakes_.Add(place, "nothing is called {" + std::string(name) + "} here");
      // With count as 5, "{count} of {0}" becomes "5 of {0}". An unknown name is reported and
      // stays in its brackets. The search goes on behind the bracket, so a value that holds
      // brackets itself isn't filled in again.
      filled.append(text.substr(0, value ? open : close + 1));
      if (value) filled.append(*value);
      text.remove_prefix(close + 1);
    }
  }

  // ---- Nodes and components

  Index WriteComponents(pugi::xml_node element, const Scope& scope, Index parent,
                        SceneAttributes attributes) {
    std::vector<std::string_view> names;
    for (std::string_view rest = element.name(); !rest.empty();) {
      names.push_back(rest.substr(0, rest.find('.')));
      // Skips the name and its dot. The last name has no dot, and the minimum keeps the step
      // within the text.
      rest.remove_prefix(std::min(names.back().size() + 1, rest.size()));
    }
    // All names are looked up before anything is written, so an unknown one leaves no half of a
    // node behind.
    for (const std::string_view name : names) {
      if (name == "Node" || ComponentKind::Find(name)) continue;
      mistakes_.Add(scope.file.PlaceOf(element),
                    "nothing is called " + Quoted(name) + Suggestion(name, ComponentKind::Names()));
      return std::nullopt;
    }
    const ComponentKind* kind = ComponentKind::Find(names[0]);
    // Several names, "Node" or a kind that asks for it make a node. What gets past this is one
    // known component, so the pointer can be used below.
    if (names.size() > 1 || !kind || kind->makesNode)
      return WriteNode(names, element, scope, parent, std::move(attributes));

    // A component by itself belongs to the node around it.
    if (!parent || element.first_child()) {
      mistakes_.Add(scope.file.PlaceOf(element),
                    kind->name + " has no node of its own: write Node." + kind->name);
      return std::nullopt;
    }
    Part part{kind, scope.file.PlaceOf(element)};
    // Taken out before the fields are set, as it belongs to the part and not to a field.
    if (!Read(attributes.Take("enabled"), part.enabled)) mistakes_.Add(part.place, "enabled is yes or no");
    std::vector<Part>& parts = blueprint_->elements[*parent].parts;
    parts.push_back(std::move(part));
    // Comes after the part has moved to its place, so the settings land in the blueprint's own
    // copy.
    SetFields({&parts.back(), 1}, attributes);
    return std::nullopt;
  }

  Index WriteNode(const std::vector<std::string_view>& names, pugi::xml_node element, const Scope& scope,
                  Index parent, SceneAttributes given) {
    Blueprint::Element node;
    node.parent = parent;
    node.place = scope.file.PlaceOf(element);
    SceneAttributes attributes;
    for (const std::string_view name : names) {
      // Each name brings the style that is called like it. Later names win over earlier ones, and
      // what was given for the element wins over both.
      if (const SceneAttributes* style = library_.styles.Find(name)) attributes.SetAll(*style);
      if (const ComponentKind* kind = ComponentKind::Find(name)) node.parts.push_back({kind, node.place});
    }
    attributes.SetAll(given);
    // Takes out what belongs to the node. SetFields looks for a field for all that is left, and
    // reports what finds none.
    SetNode(node, attributes);
    if (node.name.empty()) node.name = element.name();
    SetFields(node.parts, attributes);
    // Follows SetFields, so the fitter that may be added can't catch an attribute from the file.
    AddFitter(node);

    // Children are passed an index and not a reference, because the list grows while they are
    // written and may move. Writing them right after their parent gives the order that Build and
    // AddReferences count on.
    const size_t index = blueprint_->elements.size();
    blueprint_->elements.push_back(std::move(node));
    WriteChildren(element, scope, index);
    return index;
  }

  void SetNode(Blueprint::Element& node, SceneAttributes& attributes) {
    const auto take = [&](std::string_view name) {
      std::string text = attributes.Take(name);
      // The text may be the name of a value from the styles, which then takes its place.
      const std::string* value = library_.styles.Value(text);
      return value ? *value : text;
    };
    const auto check = [&](std::string_view name, bool understood) {
      if (!understood) mistakes_.Add(node.place, std::string(name) + " makes no sense here");
    };
    node.name = attributes.Take("name");
    const std::string mistake =
        node.hanging.Read({take("at"), take("size"), take("pivot"), take("anchors"), take("offsets")});
    if (!mistake.empty()) mistakes_.Add(node.place, mistake);
    check("scale", ReadScale(take("scale"), node.scale));
    check("angle", ReadAngles(take("angle"), node.angles));
    check("active", Read(take("active"), node.active));
    // Without the attribute it stays empty, and Build leaves the layer of the node as it is.
    if (attributes.Find("layer")) node.layer = Layers::Named(take("layer"));
  }

  // What has no size in the file is as large as its content, if that has one.
  void AddFitter(Blueprint::Element& node) {
    const Hanging& hanging = node.hanging;
    const bool hasContent = std::any_of(node.parts.begin(), node.parts.end(),
                                        [](const Part& part) { return HasSizeOfItsOwn(*part.kind); });
    if (!hasContent || (!hanging.fitsWidth && !hanging.fitsHeight)) return;
    SceneAttributes attributes;
    // Both sides are written out, so a side with a size in the file is turned off explicitly and
    // doesn't depend on the fitter's default.
    attributes.Set({"width", hanging.fitsWidth ? "yes" : "no", node.place});
    attributes.Set({"height", hanging.fitsHeight ? "yes" : "no", node.place});
    node.parts.push_back({ComponentKind::Find("SizeFitter"), node.place});
    SetFields({&node.parts.back(), 1}, attributes);
  }

  void SetFields(std::span<Part> parts, const SceneAttributes& attributes) {
    for (const SceneAttribute& each : attributes) {
      if (SetField(parts, each.name, each, Setting::Kind::Value)) continue;
      // A field that is really called key has had its chance by now. Otherwise the key goes to the
      // text field, and the words are looked up when the node is built.
      if (each.name == "key" && SetField(parts, "text", each, Setting::Kind::TextKey)) continue;
      std::vector<std::string_view> known(std::begin(nodeAttributes), std::end(nodeAttributes));
      std::string owner;
      for (const Part& part : parts) {
        owner += (owner.empty() ? "" : ".") + part.kind->name;
        for (const FieldTable* table : FieldTablesOf(*part.kind)) {
          for (const Field& field : table->fields) known.push_back(field.name);
        }
      }
      mistakes_.Add(each.place, (owner.empty() ? "a node" : owner) + " has no attribute " +
                                    Quoted(each.name) + Suggestion(each.name, known));
    }
  }

  // The first of the components that has such a field takes it.
  bool SetField(std::span<Part> parts, std::string_view name, const SceneAttribute& attribute,
                Setting::Kind kind) {
    // The order of the names decides: for a field that two components have, the one named first
    // gets it. Within a component its own table comes before those of its base classes.
    for (Part& part : parts) {
      const std::vector<const FieldTable*>& tables = FieldTablesOf(*part.kind);
      for (size_t i = 0; i < tables.size(); ++i) {
        const Field* field = tables[i]->Find(name);
        // Operations stand in the same tables but are there to be called, so they hold no value.
        if (!field || field->IsOperation()) continue;
        Setting setting{kind, i, field, attribute.value, attribute.place, {}};
        // The type of the field overrules the kind that was asked for, since the text of an event
        // or a reference is no value to parse.
        if (dynamic_cast<const EventType*>(field->type)) setting.kind = Setting::Kind::Event;
        if (dynamic_cast<const ReferenceType*>(field->type)) setting.kind = Setting::Kind::Reference;
        const std::string* value = library_.styles.Value(attribute.value);
        // The text itself has precedence. The name of a style's value is replaced just where the
        // field can't read it as it stands, so a field that takes any words keeps them.
        if (value && setting.kind == Setting::Kind::Value && !Parses(*field->type, attribute.value))
          setting.text = *value;
        part.settings.push_back(std::move(setting));
        return true;
      }
    }
    return false;
  }

  // ---- When all elements are there

  std::shared_ptr<const Blueprint> Finish() {
    std::vector<size_t> depths;
    // A parent's depth is there before its children ask for it. The top has 0, its children 1.
    for (const Blueprint::Element& each : blueprint_->elements)
      depths.push_back(each.parent ? depths[*each.parent] + 1 : 0);
    for (size_t i = 0; i < depths.size(); ++i) {
      for (Part& part : blueprint_->elements[i].parts) AddReferences(i, part, depths);
    }
    return blueprint_;
  }

  void AddReferences(size_t element, Part& part, const std::vector<size_t>& depths) {
    const std::vector<const FieldTable*>& tables = FieldTablesOf(*part.kind);
    for (size_t i = 0; i < tables.size(); ++i) {
      for (const Field& field : tables[i]->fields) {
        if (field.IsOperation() || !dynamic_cast<const ReferenceType*>(field.type)) continue;
        // Compares the field itself, not its name. A reference that the file leaves empty on
        // purpose is set as well, and gets no search.
        const auto isSet = [&](const Setting& setting) { return setting.field == &field; };
        if (std::any_of(part.settings.begin(), part.settings.end(), isSet)) continue;
        Setting setting{Setting::Kind::ReferenceByName, i, &field, {}, part.place, {}};
        const auto& elements = blueprint_->elements;
        // All that is below an element stands directly behind it, so the first one whose parent
        // comes earlier ends the run. With the parents 0, 1 and 0 for the elements 1, 2 and 3, the
        // run below 1 is just 2.
        for (size_t below = element + 1; below < elements.size() && *elements[below].parent >= element;
             ++below) {
          if (elements[below].name == field.name) setting.candidates.push_back(below);
        }
        // The nearest come first, and those of the same depth keep the order of the file.
        // BindByName takes the first of them for a list.
        std::stable_sort(setting.candidates.begin(), setting.candidates.end(),
                         [&](size_t a, size_t b) { return depths[a] < depths[b]; });
        part.settings.push_back(std::move(setting));
      }
    }
  }

  void AddFile(const SceneFile& file) {
    std::vector<std::string>& files = blueprint_->files;
    // A template may be used many times, but its path is listed once.
    if (std::find(files.begin(), files.end(), file.path()) == files.end()) files.push_back(file.path());
  }

  const SceneLibrary& library_;
  Mistakes& mistakes_;
  std::shared_ptr<Blueprint> blueprint_ = std::make_shared<Blueprint>();
};

}  // namespace

// A blueprint can come back although there were mistakes. Whoever wants a faultless one has to ask
// for their count, as well as for null.
std::shared_ptr<const Blueprint> Draft(const SceneFile& file, std::string_view name,
                                       const SceneLibrary& library, Mistakes& mistakes) {
  const std::string_view kind = file.root().name();
  if (kind == "Scene") return Drafter(library, mistakes).Scene(file, name);
  if (kind == "Template") return Drafter(library, mistakes).Template(file, name);
  mistakes.Add(file.PlaceOf(file.root()),
               "the file begins with <Scene> or <Template>, not <" + std::string(kind) + ">");
  return nullptr;
}
