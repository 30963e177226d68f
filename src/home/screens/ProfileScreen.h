#pragma once

#include "content/ArchiveStore.h"
#include "core/screens/StoragePermission.h"
#include "engine/References.h"
#include "engine/ui/Text.h"
#include "home/screens/MyLooksPreviewPanel.h"
#include "ui/popups/ScreenPopup.h"

// The player's own place: her figures, the looks that she has made and the closet of what she has bought.
class ProfileScreen final : public Component {
 public:
  static Ref<ProfileScreen> Instance;

  Ref<Node> window, m_myClosetsPanelUI;
  Ref<MyLooksPreviewPanel> m_myLooksPreviewPanel;
  Ref<StoragePermission> m_storagePermission;
  Ref<ScreenPopup> m_noInternetPanel;
  Ref<Node> startingPanel;
  // The closet's own, so that closing them takes nothing from another screen.
  Ref<ArchiveStore> archives;

  bool isClosetPanelActive() const { return m_myClosetsPanelUI->activeSelf(); }
  void ReplayLevel(int level, GameMode gameMode);
  void ShareMyLooks(std::string_view png);

  void HideNoInternet() { m_noInternetPanel->Hide(); }
  void OnBackButtonHandler();
  void OnClickBackButton();

  FIELDS(window, m_myClosetsPanelUI, m_myLooksPreviewPanel, m_storagePermission, m_noInternetPanel,
         startingPanel, archives, HideNoInternet, OnClickBackButton)

 protected:
  void OnCreate() override;
  void OnStart() override;
  void OnDestroy() override;

 private:
  Routine Leave();
};
