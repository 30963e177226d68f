#pragma once

#include <map>
#include <string>
#include <string_view>
#include <vector>

#include "engine/scenes/SceneFile.h"

struct SceneAttribute {
  std::string name, value;
  FilePlace place;
};

// An element's attributes; of two with the same name the later one counts.
class SceneAttributes {
 public:
  void Set(SceneAttribute attribute);
  void SetAll(const SceneAttributes& others);
  const SceneAttribute* Find(std::string_view name) const;
  // Gives it out and forgets it.
  std::string Take(std::string_view name);

  auto begin() const { return attributes_.begin(); }
  auto end() const { return attributes_.end(); }
  bool empty() const { return attributes_.empty(); }

 private:
  std::vector<SceneAttribute> attributes_;
};

// The look that all scenes share: named sets of attributes, which may build on each other, and named values.
// A style with the name of an element holds for all such elements.
class SceneStyles {
 public:
  SceneStyles() = default;
  SceneStyles(const SceneFile& file, Mistakes& mistakes);

  const SceneAttributes* Find(std::string_view name) const;
  // Puts the styles, whose names stand with blanks between them, into the attributes.
  void Apply(std::string_view names, FilePlace place, SceneAttributes& attributes, Mistakes& mistakes) const;
  // Null: no value has this name.
  const std::string* Value(std::string_view name) const;

 private:
  std::map<std::string, SceneAttributes, std::less<>> styles_;
  std::map<std::string, std::string, std::less<>> values_;
};
