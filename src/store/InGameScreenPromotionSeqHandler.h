#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "base/Fields.h"
#include "core/data/GameTypes.h"

enum class InGamePromotionType { SpecialOffer, InAppPurchase, RewardedVideo, Voting };

struct InGamePromotionData {
  std::string ProductSKU;
  ::InGamePromotionType InGamePromotionType = ::InGamePromotionType::SpecialOffer;
  FIELDS(ProductSKU, InGamePromotionType)

  bool IsVideo() const {
    return InGamePromotionType == ::InGamePromotionType::RewardedVideo ||
           InGamePromotionType == ::InGamePromotionType::Voting;
  }
};

// What is shown together, by the currency of the locked item.
struct InGamePromotionSequenceCollection {
  using Entries = std::vector<::InGamePromotionData>;
  Entries InGamePromotionData, promotionDataDiamond, promotionDataTicket;
  FIELDS(InGamePromotionData, promotionDataDiamond, promotionDataTicket)

  const Entries& GetInGamePromotionData(MyGame::CurrencyType type) const;
};

namespace Zelq::Promotions {
struct InGamePromotionSequenceWrapper {
  std::vector<InGamePromotionSequenceCollection> promotionSequenceCollectionList,
      inSufficientPromotionSequenceCollectionList;
  FIELDS(promotionSequenceCollectionList, inSufficientPromotionSequenceCollectionList)
};
}  // namespace Zelq::Promotions

// Which packs, offers and videos stand beside a locked item. They take turns from one item to the next.
class InGameScreenPromotionSeqHandler {
 public:
  static constexpr std::string_view FILE_NAME = "InGamePromoSeqData.bin";

  // The sequence of the last run, and the makers' as soon as it is there.
  static void Init();
  // What is no sequence changes nothing.
  static void Apply(std::string_view json);
  static inline Zelq::Promotions::InGamePromotionSequenceWrapper config;

  // Whose turn it is when the player has enough, and when she hasn't. The tray moves them.
  static inline int TrayCount = 0, InSufficientTrayCount = 0;
  static void NextTurn(bool isSufficient) { ++(isSufficient ? TrayCount : InSufficientTrayCount); }
  static std::vector<InGamePromotionData> GetInGamePromoData(MyGame::CurrencyType currencyType,
                                                             bool isSufficient);
};
