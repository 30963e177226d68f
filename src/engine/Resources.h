#pragma once

#include <initializer_list>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "base/Fields.h"
#include "base/Request.h"
#include "engine/graphics/Sprite.h"

class Node;

// What is built into the app, by its path without an ending: "ui/panel", "texts/languages". Folders of assets
// are searched in the order in which they were added.
namespace Resources {

void AddFolder(std::string_view folder);

// Nothing there: a visible placeholder, and one line in the log.
SpritePointer Sprite(std::string_view path);
// The same; but the request ends when the picture is ready to be drawn.
Request<SpritePointer> SpriteWhenReady(std::string_view path);

// A file's text, or its bytes.
std::optional<std::string> Text(std::string_view path);
// The paths of everything in a folder, sorted.
std::vector<std::string> List(std::string_view folder);

// A record kept as JSON and read by its FIELDS. All who ask get the same one, and see each other's changes;
// null when there is none, or none that can be read.
template <class Record>
std::shared_ptr<Record> Data(std::string_view path);

// A template goes by its path below "templates/" or below one of the folders in it, which only keep order:
// "ModeCard" is templates/home/ModeCard.xml, "popups/AdRemoved" templates/ui/popups/AdRemoved.xml. Empty when
// there is none.
std::string TemplateFile(std::string_view templatePath);
// The templates of all such folders, sorted: "popups" gives "popups/AdRemoved" and its like.
std::vector<std::string> ListTemplates(std::string_view folder);
void LookForNewTemplates();
// A copy of a template file's nodes, below the parent. Without such a template it throws.
Node& Instantiate(std::string_view templatePath, Node& parent);

// The file that a path stands for, with one of these endings; empty when there is none. Whatever the path
// says, nothing outside the folders is found.
std::string File(std::string_view path, std::initializer_list<std::string_view> endings);

// ---- How `Data` is kept
using AnyRecord = std::shared_ptr<void>;
AnyRecord SharedData(std::string_view path, const FieldTable& fields, AnyRecord (*make)());

}  // namespace Resources

template <class Record>
std::shared_ptr<Record> Resources::Data(std::string_view path) {
  const auto make = []() -> AnyRecord { return std::make_shared<Record>(); };
  return std::static_pointer_cast<Record>(SharedData(path, Record().Fields(), make));
}
