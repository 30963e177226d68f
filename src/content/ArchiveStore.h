#pragma once

#include <string>
#include <string_view>

#include "base/Request.h"
#include "content/AssetBundle.h"
#include "engine/Component.h"

// The content archives on this device. One that isn't there, or is damaged, is fetched from the content
// server; who asks for the same one at the same time gets the same answer.
class ArchiveStore : public Component {
 public:
  // Names come with levels from afar, and become files beside the player's own: they are words and numbers
  // joined by underscores, nothing else.
  static bool IsArchiveName(std::string_view name);
  // In storage, or still packed in the app.
  static bool Has(std::string_view name);

  // Where archives are fetched from; their names follow.
  static std::string address;

  // Brings it into storage.
  Request<Nothing> Fetch(const std::string& name);
  // Fetches what must be fetched, and opens it.
  Request<AssetBundlePointer> Open(const std::string& name);
  void UnloadCachedAssetBundlesAsync();

 private:
  Routine FetchPatiently(std::string name, Request<Nothing> request);
  Routine OpenOrFetch(std::string name, Request<AssetBundlePointer> request);

  std::map<std::string, Request<Nothing>> fetching_;
  std::map<std::string, Request<AssetBundlePointer>> open_;
};
