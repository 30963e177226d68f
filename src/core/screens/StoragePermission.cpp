#include "core/screens/StoragePermission.h"

#include "analytics/catalogue/PopupEvents.h"
#include "engine/ComponentKind.h"
#include "platform/Device.h"
#include "state/facades/Preference.h"
#include "state/facades/RunGlobals.h"

static const ComponentType<StoragePermission> type;
static constexpr Preference<int> wasAsked{"CameraPermissionAdded"};

bool StoragePermission::IsAccessGranted() {
  constexpr int lastSdkThatAsks = 28;
  if (Device::SdkLevel() > lastSdkThatAsks) return true;
  const Device::Permission permission = Device::PermissionFor(WRITE_EXTERNAL_STORAGE);
  if (permission == Device::Permission::Granted) return true;

  const bool systemAsks = wasAsked == 0 || permission == Device::Permission::ShouldAsk;
  m_storageAccessText->SetActive(systemAsks);
  m_continueButton->SetActive(systemAsks);
  m_storageSettingText->SetActive(!systemAsks);
  m_settingButton->SetActive(!systemAsks);
  SetActiveStoragePanel(true);
  ZelqFireBaseEvents::TriggerCameraPermission("show");
  RunGlobals::askStoragePermission = true;
  return false;
}

void StoragePermission::OnClickStorageContinue() {
  Close("continue");
  After(0.5f, &StoragePermission::HandlePermission);
}

void StoragePermission::OnClickStorageOkay() {
  Close("continue");
  Device::OpenAppSettings();
}

void StoragePermission::OnClickStorageCancel() { Close("close"); }

void StoragePermission::Close(std::string_view action) {
  ZelqFireBaseEvents::TriggerCameraPermission(action);
  SetActiveStoragePanel(false);
}

void StoragePermission::HandlePermission() {
  wasAsked = 1;
  Device::AskPermission(WRITE_EXTERNAL_STORAGE);
}
