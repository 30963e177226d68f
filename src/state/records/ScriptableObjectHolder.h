#pragma once

#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "state/records/GameDataScriptObj.h"
#include "state/records/PlayerStateScriptObj.h"

// Keeps the two saved records for the whole run, so that what the player has earned is there again after a
// restart. The records change in memory only; a feature that wants a change to last asks for a save.
class ScriptableObjectHolder {
 public:
  static ScriptableObjectHolder instance;

  ::PlayerStateScriptObj PlayerStateScriptObj;
  ::GameDataScriptObj GameDataScriptObj;

  // Reads both records, or begins their files from the built-in values. What can't be read is set aside.
  void Init();

  // The records are written off the frame, in the order of the calls. With a full device nothing is written,
  // and the next save tries again. The copy in the cloud follows once the device has it.
  void SavePlayerState(bool shouldSaveToCloud);
  // The same, but a full device isn't reported.
  void SaveSilently(bool shouldSaveToCloud);
  void SaveGameData();
  void SaveSOs();
  // Calls back when the next save is on the disk; one that fails leaves it to the save after it. So nobody
  // outside is told that the player has got something which the next start wouldn't know of.
  void WhenSaved(std::function<void()> then) { awaitingSave_.push_back(std::move(then)); }

  // Read one file again; fail when it is missing or damaged, and leave the record as it is.
  void LoadPlayerState();
  void LoadGameData();

  // Takes a copy of the player state over from another device, or none of it. True when it was. What the
  // player has bought on this one stays hers; other money is what the copy says.
  bool OnCloudDataLoaded(std::string_view cloudData);
  // The player goes on with this device's progress, which may now replace the copy. Money that she has paid
  // for joins it.
  void OnDeviceChosen(std::string_view cloudData);
  void DeleteCloudSave();

  // Older versions noted where the player's portrait is. It is fetched once, and shown wherever hers is.
  void LoadPlayerImage();

  // The player's own copy in the cloud has been seen on this device, so that it may be replaced now.
  static bool hasLoadedCloudSave();
  static void SetHasLoadedCloudSave(bool loaded);
  // A copy that differs was found, and the player hasn't yet said which progress to keep. Until then the copy
  // is left alone.
  static bool isRestoreOffered();
  static void SetRestoreOffered(bool offered);

 private:
  static void PushToCloud(const std::shared_ptr<std::string>& text);

  std::vector<std::function<void()>> awaitingSave_;
  bool isPushDue_ = false;
};
