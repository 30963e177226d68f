#include "core/screens/StoragePermission.h"
#include "engine/Frames.h"
#include "engine/Resources.h"
#include "engine/ui/Button.h"
#include "state/StateTest.h"

using Storage = StateTest;

TEST_F(Storage, OldPhonesAskFirstAndThenLeadToTheSettings) {
  Resources::AddFolder(ASSETS);
  StoragePermission& storage =
      *Resources::Instantiate("StoragePermission", World::Root()).Get<StoragePermission>();
  Set("device.sdk", "29");
  EXPECT_TRUE(storage.IsAccessGranted());

  Set("device.sdk", "28");
  Set("permission.write_external_storage", "denied");
  EXPECT_FALSE(storage.IsAccessGranted());
  EXPECT_TRUE(storage.m_continueButton->active() && !storage.m_settingButton->active());
  RunSeconds(1);
  storage.m_continueButton->Get<Button>()->Tap();
  RunSeconds(1);
  EXPECT_FALSE(storage.IsStoragePanelActive());

  EXPECT_FALSE(storage.IsAccessGranted());
  EXPECT_TRUE(storage.m_settingButton->active() && !storage.m_continueButton->active());
  Set("permission.write_external_storage", "granted");
  EXPECT_TRUE(storage.IsAccessGranted());
}
