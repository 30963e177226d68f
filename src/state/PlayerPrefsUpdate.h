#pragma once

namespace ChassisUpdate {

// The first versions kept each level's result among the preferences.
class PlayerPrefsUpdate {
 public:
  // Such results wait to be taken over.
  static bool IsNeeded();
  // Makes looks of them, and has these saved.
  static void UpdateLevelPrefs();
};

}  // namespace ChassisUpdate
