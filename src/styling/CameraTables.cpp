#include "styling/CameraTables.h"

#include <algorithm>
#include <numbers>

#include "core/data/Categories.h"
#include "engine/Resources.h"

using MyGame::Category;

float CameraPropertiesByCanvas::HalfHeight() const {
  return std::abs(localPosition.z) * std::tan(fieldOfView * std::numbers::pi_v<float> / 360);
}

const CameraTables& CameraTables::OfTheGame() {
  static const auto tables = Resources::Data<CameraTables>("CameraTables");
  return *tables;
}

Category CameraTables::CanvasFor(Category category, bool isMakeupLevel) {
  if (isMakeupLevel || category == Category::None) return Category::Makeup;
  return Categories::IsMakeup(category) ? Category::Hair : category;
}

CameraPropertiesByCanvas CameraTables::Of(std::string_view model, Category canvas,
                                          Devices::DeviceType device) const {
  using enum Devices::DeviceType;
  const std::vector<CameraSettings>& table = device == IPHONEX  ? cameraSettingsForPhoneTall
                                             : device == IPHONE ? cameraSettingsForPhone
                                                                : cameraSettingsForTab;
  for (const std::string_view each : {model, std::string_view("brd_a")}) {
    const auto settings = std::ranges::find(table, each, &CameraSettings::modelId);
    if (settings == table.end() || settings->cameraProperties.empty()) continue;
    const auto& entries = settings->cameraProperties;
    const auto entry = std::ranges::find(entries, NameOf(canvas), &CameraPropertiesByCanvas::canvas);
    return entry == entries.end() ? entries.front() : *entry;
  }
  return {"", {0, 19, 44.2f}, 25};
}
