#pragma once

#include <functional>
#include <memory>
#include <string>
#include <string_view>

#include "base/Fields.h"

// Records in ".bin" files of the data folder, as the game keeps all of them.
namespace SavedFile {

// Off the frame, in the order of the calls, each file whole or not at all. On an almost full device nothing
// is written, and nobody called back.
void WriteText(std::string_view file, std::function<std::string()> makeText,
               std::function<void(bool written)> then = {});
template <class Record>
void Write(std::string_view file, const Record& record) {
  WriteText(file, [copy = std::make_shared<const Record>(record)] { return ToJson(*copy); });
}

// Overwrites what the file holds of the record. False, and nothing changed: it is missing or damaged.
bool ReadFields(std::string_view file, void* record, const FieldTable& fields);
template <class Record>
bool Read(std::string_view file, Record& record) {
  return ReadFields(file, &record, record.Fields());
}

}  // namespace SavedFile
