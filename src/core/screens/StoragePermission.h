#pragma once

#include <string_view>

#include "engine/Component.h"
#include "engine/References.h"

// On older phones a picture may go to the gallery only with the player's leave. This explains why it is asked
// for, and leads to the system's question or, once that no longer comes, to the system's settings. A screen
// puts the template of this name above all else, and hands it the back key while it shows something.
class StoragePermission final : public Component {
 public:
  static constexpr std::string_view WRITE_EXTERNAL_STORAGE = "android.permission.WRITE_EXTERNAL_STORAGE";

  Ref<Node> m_panel, m_enableSettingPanel;
  Ref<Node> m_continueButton, m_storageAccessText, m_settingButton, m_storageSettingText;
  void OnClickStorageContinue();
  void OnClickStorageOkay();
  void OnClickStorageCancel();
  void OnClickCloseEnableInSettingPopup() { SetActiveEnableInSettingPopup(false); }
  void OnClickContinueEnableInSettingPopup() { SetActiveEnableInSettingPopup(false); }
  FIELDS(m_panel, m_enableSettingPanel, m_continueButton, m_storageAccessText, m_settingButton,
         m_storageSettingText, OnClickStorageContinue, OnClickStorageOkay, OnClickStorageCancel,
         OnClickCloseEnableInSettingPopup, OnClickContinueEnableInSettingPopup)

  // False: the panel has come up, and the player has to try again afterwards.
  bool IsAccessGranted();

  bool IsStoragePanelActive() const { return m_panel->activeSelf(); }
  bool IsEnableSettingPanelActive() const { return m_enableSettingPanel->activeSelf(); }
  void SetActiveStoragePanel(bool active) { m_panel->SetActive(active); }
  void SetActiveEnableInSettingPopup(bool active) { m_enableSettingPanel->SetActive(active); }

 private:
  void Close(std::string_view action);
  void HandlePermission();
};
