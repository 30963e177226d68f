#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include <pugixml.hpp>

// Where something stands in a file, for messages.
struct FilePlace {
  std::string_view file;
  int line = 0;
};

// What is wrong in scene files, gathered while one is being built. Each goes to the log with file, line and
// reason.
class Mistakes {
 public:
  // What is built anew from a file whose mistakes are known already has nothing to tell.
  enum class Telling { Log, Nobody };
  explicit Mistakes(Telling telling = Telling::Log) : telling_(telling) {}

  void Add(FilePlace place, std::string_view reason);
  int count() const { return count_; }

 private:
  Telling telling_;
  int count_ = 0;
};

// For reasons.
std::string Quoted(std::string_view text);
// " (did you mean "heading"?)", or nothing when no name is near enough.
std::string Suggestion(std::string_view written, const std::vector<std::string_view>& known);

// An XML file of the assets, read once and kept.
class SceneFile {
 public:
  // Null when the file is broken, which is a mistake, or isn't there.
  static std::shared_ptr<const SceneFile> Read(const std::string& path, Mistakes& mistakes);

  pugi::xml_node root() const { return document_.document_element(); }
  const std::string& path() const { return path_; }
  FilePlace PlaceOf(pugi::xml_node element) const { return PlaceOf(element.name()); }
  FilePlace PlaceOf(pugi::xml_attribute attribute) const { return PlaceOf(attribute.name()); }

 private:
  SceneFile() = default;
  FilePlace PlaceOf(const char* name) const;

  std::string path_;
  std::string text_;  // names and values of the document point into it
  std::vector<size_t> lineStarts_;
  pugi::xml_document document_;
};
