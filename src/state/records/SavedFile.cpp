#include "state/records/SavedFile.h"

#include "analytics/catalogue/PopupEvents.h"
#include "core/GameDatas.h"
#include "platform/Files.h"
#include "platform/PackedText.h"
#include "platform/Preferences.h"

void SavedFile::WriteText(std::string_view file, std::function<std::string()> makeText) {
  if (!GameDatas::DiskSpaceAvailable())
    return ZelqFireBaseEvents::TriggerDiskSpaceFullEvent("shown", "background");
  Files::Data().WriteLater(file, [makeText = std::move(makeText)] { return PackText(makeText()); });
  // They belong together. The record goes first, as it may have taken over what they no longer hold.
  Preferences::Save();
}

bool SavedFile::ReadFields(std::string_view file, void* record, const FieldTable& fields) {
  const std::optional<std::string> bytes = Files::Data().Read(file);
  const std::optional<std::string> text = bytes ? UnpackText(*bytes) : std::nullopt;
  return text && ReadRecord(record, fields, *text);
}
