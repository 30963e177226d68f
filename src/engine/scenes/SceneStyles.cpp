/*
 * Keeps the named values and styles of a file, and the attribute lists that elements and styles
 * are made of. Each style is worked out in full while it is read: the styles it builds on are
 * copied in first, then its own attributes go over them. Looking a style up later therefore needs
 * no chain to follow, and whatever is set last wins throughout.
 */
#include "engine/scenes/SceneStyles.h"

#include <algorithm>

// A name stands in the list once at most; setting it again replaces the old entry and moves it to
// the end.
void SceneAttributes::Set(SceneAttribute attribute) {
  std::erase_if(attributes_, [&](const SceneAttribute& each) { return each.name == attribute.name; });
  attributes_.push_back(std::move(attribute));
}

void SceneAttributes::SetAll(const SceneAttributes& others) {
  for (const SceneAttribute& each : others) Set(each);
}

const SceneAttribute* SceneAttributes::Find(std::string_view name) const {
  for (const SceneAttribute& each : attributes_) {
    if (each.name == name) return &each;
  }
  return nullptr;
}

std::string SceneAttributes::Take(std::string_view name) {
  const SceneAttribute* found = Find(name);
  if (!found) return {};
  // Copied before the erase, since found points into the list. A missing attribute and an empty
  // one both come back as an empty text.
  std::string value = found->value;
  attributes_.erase(attributes_.begin() + (found - attributes_.data()));
  return value;
}

// A style builds on those above it in the file, so none can build on itself.
SceneStyles::SceneStyles(const SceneFile& file, Mistakes& mistakes) {
  for (const pugi::xml_node element : file.root().children()) {
    const std::string_view kind = element.name();
    if (kind == "Values") {
      // A value given twice keeps the later text, unlike a style, where the first one stays.
      for (const pugi::xml_attribute each : element.attributes()) values_[each.name()] = each.value();
      continue;
    }
    const std::string name = element.attribute("name").value();
    if (kind != "Style" || name.empty()) {
      mistakes.Add(file.PlaceOf(element), "only <Values …/> and <Style name=\"…\" …/> stand here");
      continue;
    }
    SceneAttributes attributes;
    // Comes before the style's own attributes so that those replace what is inherited. An unknown
    // name here is a mistake, but the style is still kept with the rest.
    Apply(element.attribute("style").value(), file.PlaceOf(element), attributes, mistakes);
    for (const pugi::xml_attribute each : element.attributes()) {
      const std::string_view attribute = each.name();
      if (attribute != "name" && attribute != "style")
        attributes.Set({each.name(), each.value(), file.PlaceOf(each)});
    }
    // emplace leaves an existing entry alone, so the second style of that name is dropped.
    if (!styles_.emplace(name, std::move(attributes)).second)
      mistakes.Add(file.PlaceOf(element), "there are two styles \"" + name + "\"");
  }
}

const SceneAttributes* SceneStyles::Find(std::string_view name) const {
  const auto found = styles_.find(name);
  return found == styles_.end() ? nullptr : &found->second;
}

void SceneStyles::Apply(std::string_view names, FilePlace place, SceneAttributes& attributes,
                        Mistakes& mistakes) const {
  while (!names.empty()) {
    // Both bounds are cut to the length for the last name, which has no blank after it: "a b"
    // leaves "b", then nothing. Names apply from left to right, so a later style overrides an
    // earlier one.
    const size_t end = std::min(names.find(' '), names.size());
    const std::string_view name = names.substr(0, end);
    names.remove_prefix(std::min(end + 1, names.size()));
    if (name.empty()) continue;
    if (const SceneAttributes* style = Find(name)) {
      attributes.SetAll(*style);
      continue;
    }
    // Gathered only for the message, once a name wasn't found; the remaining names are still
    // applied.
    std::vector<std::string_view> known;
    for (const auto& each : styles_) known.push_back(each.first);
    mistakes.Add(place, "there is no style \"" + std::string(name) + "\"" + Suggestion(name, known));
  }
}

const std::string* SceneStyles::Value(std::string_view name) const {
  const auto found = values_.find(name);
  return found == values_.end() ? nullptr : &found->second;
}
