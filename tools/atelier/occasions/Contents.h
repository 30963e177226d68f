#pragma once

#include "content/JsonText.h"
#include "packing/ZipFile.h"

// An archive in the making. What is added is answered with the name by which a record refers to it.
class Contents {
 public:
  std::string AddFile(const std::string& name, std::string bytes) {
    files_.push_back({name, std::move(bytes)});
    return name;
  }
  std::string AddJson(const std::string& name, const JsonText& json) {
    return AddFile(name + ".json", json.text);
  }
  std::string AddPicture(const std::string& name, std::string bytes) {
    AddFile(name + ".webp", std::move(bytes));
    return name;
  }

  std::string Bytes() const { return Zipped(files_); }

 private:
  std::vector<PackedFile> files_;
};

// An object whose members are only known one by one.
inline void AddMember(JsonText& object, const std::string& name, const JsonText& value) {
  const std::string member = JsonText(name).text + ":" + value.text + "}";
  if (object.text.ends_with('}'))
    object.text.back() = ',';
  else
    object.text = "{";
  object.text += member;
}

inline JsonText Pair(double x, double y) { return {{"x", x}, {"y", y}}; }
