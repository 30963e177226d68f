#include "platform/Platform.h"

#include "base/Jobs.h"
#include "platform/Files.h"
#include "platform/Preferences.h"
#include "platform/RemoteConfiguration.h"
#include "platform/web/WebServices.h"

void Platform::Start(const Folders& folders) {
  Files::Use({.data = folders.data, .outside = folders.outside, .packed = folders.packed});
  Preferences::Load();
  WebServices::ServeAll(Folder(folders.content));
  RemoteConfiguration::PublishOffersOf(Folder(folders.offers));
}

void Platform::KeepEverything() {
  Preferences::Save();
  Jobs::FinishOrdered();
}
