#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "core/data/GameTypes.h"
#include "engine/Geometry.h"
#include "ui/Devices.h"

// From where a figure is seen while a category is styled, in the figure's own units. What the camera sees
// from there fills the stage, the part of the screen that no panel covers.
struct CameraPropertiesByCanvas {
  // The category's name; "None" is for the compare screen of a make-up level.
  std::string canvas;
  Vec3 localPosition;
  float fieldOfView = 0;
  FIELDS(canvas, localPosition, fieldOfView)

  // Half of the height that it shows where the figure stands.
  float HalfHeight() const;
};

struct CameraSettings {
  std::string modelId;
  // The first shows the whole figure.
  std::vector<CameraPropertiesByCanvas> cameraProperties;
  FIELDS(modelId, cameraProperties)
};

// How each model is framed on each class of screen.
struct CameraTables {
  std::vector<CameraSettings> cameraSettingsForPhoneTall, cameraSettingsForPhone, cameraSettingsForTab;
  FIELDS(cameraSettingsForPhoneTall, cameraSettingsForPhone, cameraSettingsForTab)

  static const CameraTables& OfTheGame();

  // The entry under which a category is looked up.
  static MyGame::Category CanvasFor(MyGame::Category category, bool isMakeupLevel);

  // A model without settings has those of "brd_a"; a missing entry is the model's first.
  CameraPropertiesByCanvas Of(std::string_view model, MyGame::Category canvas,
                              Devices::DeviceType device = Devices::GetDeviceType()) const;
  Vec3 GetCompareScreenModelPose(std::string_view model) const {
    return Of(model, MyGame::Category::None).localPosition;
  }
  float GetCompareScreenModelFOV(std::string_view model) const {
    return Of(model, MyGame::Category::None).fieldOfView;
  }
};
