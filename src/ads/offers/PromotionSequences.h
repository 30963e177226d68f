#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "base/Fields.h"

// Lists of promotions that are gone through round and round. An empty one gives nothing.
namespace Zelq::Promotions {

struct PausePromotionData {
  enum class Type { CrossPromo, Item };

  std::string id, image_url, app_link;
  FIELDS(id, image_url, app_link)
};

struct PausePromotionDataHandler {
  std::vector<PausePromotionData> promodataCollection;
  FIELDS(promodataCollection)

  size_t currentIndex = 0;
  std::optional<PausePromotionData> GetPromoData();
};

struct PausePromotionSequenceCollection {
  std::vector<PausePromotionData::Type> promotionSeq;
  PausePromotionDataHandler crossPromo, itemPromo;
  FIELDS(promotionSeq, crossPromo, itemPromo)

  size_t currentIndex = 0;
  PausePromotionData::Type currentPromotionType = PausePromotionData::Type::CrossPromo;
  // Offline an item is always the same pack.
  std::optional<PausePromotionData> GetPromoData();
};

struct SpecialOfferData {
  std::string sku;
  FIELDS(sku)
};

// All of them share one place, which outlasts the run.
struct SequenceDataHandler {
  std::vector<SpecialOfferData> specialOfferDataCollection;
  FIELDS(specialOfferDataCollection)

  std::optional<SpecialOfferData> GetSpecialOfferData() const;
};

struct SpecialOfferSequenceCollection {
  std::vector<SequenceDataHandler> SpecialOfferSeq;
  FIELDS(SpecialOfferSeq)

  size_t currentIndex = 0;
  std::optional<SpecialOfferData> GetOfferData();
};

}  // namespace Zelq::Promotions

// Keeps the pause screen's sequence: the stored one, or else the built-in one, which it then stores.
namespace PauseScreenPromotionSeqHandler {

Zelq::Promotions::PausePromotionSequenceCollection& PauseScreenPromotionCollection();
void PopulateFromFirebaseToPauseScreenSO(std::string_view text);

}  // namespace PauseScreenPromotionSeqHandler
