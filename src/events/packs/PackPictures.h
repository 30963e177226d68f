#pragma once

#include "base/Event.h"
#include "engine/Component.h"
#include "events/packs/PackCatalogue.h"

// Keeps the pictures of one catalogue's active packs on the device, so that no popup waits for the network.
class PackPictures : public Component {
 public:
  // The pictures of the events' packs, or else of the challenges'.
  static PackPictures& Of(GameMode mode);

  // Fetches what is missing, all at once; again for each new catalogue.
  void Init();
  // The file holds no picture.
  void FetchAgain(const std::string& file);
  Event<> OnStored;

 protected:
  explicit PackPictures(GameMode mode) : catalogue_(*PackCatalogue::Of(mode)) {}
  PackCatalogue& catalogue_;

 private:
  void MarkWhatIsReady();
  Routine DownloadPromotionImage(std::string address, std::string file);
};

class SpecialEventIAPCacheManager final : public PackPictures {
 public:
  SpecialEventIAPCacheManager() : PackPictures(GameMode::SpecialEvents) {}
  static SpecialEventIAPCacheManager& Instance();

  void LoadSpecialEventIAPPromo() { Init(); }
  std::vector<const ItemPack*> GetReadyToDisplaySpecialOffers() const;
};

namespace Zelq::SpecialChallenge {

class IAPCacheManager final : public PackPictures {
 public:
  IAPCacheManager() : PackPictures(GameMode::SpecialChallenge) {}
  static IAPCacheManager& Instance();

  void LoadIAPPromo() { Init(); }
};

}  // namespace Zelq::SpecialChallenge
