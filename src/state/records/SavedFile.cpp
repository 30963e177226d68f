#include "state/records/SavedFile.h"

#include "core/GameDatas.h"
#include "platform/Files.h"
#include "platform/PackedText.h"
#include "platform/SavedTogether.h"

void SavedFile::WriteText(std::string_view file, std::function<std::string()> makeText,
                          std::function<void(bool)> then) {
  if (!GameDatas::DiskSpaceAvailable()) return;
  // Record and preferences belong together: a prize is in the one, and that it was won in the other.
  Preferences::SaveWith(
      {{std::string(file), [makeText = std::move(makeText)] { return PackText(makeText()); }}},
      std::move(then));
}

bool SavedFile::ReadFields(std::string_view file, void* record, const FieldTable& fields) {
  const std::optional<std::string> bytes = Files::Data().Read(file);
  const std::optional<std::string> text = bytes ? UnpackText(*bytes) : std::nullopt;
  return text && ReadRecord(record, fields, *text);
}
