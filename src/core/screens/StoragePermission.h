#pragma once

#include <string_view>

#include "engine/References.h"
#include "ui/popups/ScreenPopup.h"

// On older phones a picture may go to the gallery only with the player's leave. This explains why it is asked
// for, and leads to the system's question or, once that no longer comes, to the system's settings. A screen
// puts the template of this name above all else.
class StoragePermission final : public Component {
 public:
  static constexpr std::string_view WRITE_EXTERNAL_STORAGE = "android.permission.WRITE_EXTERNAL_STORAGE";

  Ref<ScreenPopup> m_panel, m_enableSettingPanel;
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

  bool IsStoragePanelActive() const { return m_panel->IsShown(); }
  bool IsEnableSettingPanelActive() const { return m_enableSettingPanel->IsShown(); }
  void SetActiveStoragePanel(bool active) { active ? m_panel->Show() : m_panel->Hide(); }
  void SetActiveEnableInSettingPopup(bool active) {
    active ? m_enableSettingPanel->Show() : m_enableSettingPanel->Hide();
  }

 private:
  void Close(std::string_view action);
  void HandlePermission();
};
