#include "store/InGameScreenPromotionSeqHandler.h"

#include <algorithm>

#include "base/Json.h"
#include "core/services/RemoteConfigManager.h"
#include "engine/Resources.h"
#include "platform/Files.h"
#include "platform/PackedText.h"
#include "state/facades/ZelqGameConstants.h"

using MyGame::CurrencyType;
using Sequence = Zelq::Promotions::InGamePromotionSequenceWrapper;
using Handler = InGameScreenPromotionSeqHandler;

namespace {

std::string BuiltInText() {
  const auto builtIn = Resources::Data<Sequence>("InGameSpecialOfferPromotion_Android");
  return ToJson(builtIn ? *builtIn : Sequence());
}

bool Read(Sequence& sequence, std::string_view text) {
  const Json json = Json::Parse(text);
  for (const auto& [key, list] : json.members())
    if (key.ends_with("SequenceCollectionList") && list && !list.IsList()) return false;
  return json.IsObject() && FromJson(sequence, text);
}

// One from before there were diamonds won't do.
bool LoadSaved() {
  Sequence saved;
  if (!Read(saved, UnpackText(Files::Data().Read(Handler::FILE_NAME).value_or("")).value_or("")))
    return false;
  const auto hasDiamonds = [](const auto& each) { return !each.promotionDataDiamond.empty(); };
  if (ZelqGameConstants::DiamondRange >= 1 &&
      std::ranges::none_of(saved.promotionSequenceCollectionList, hasDiamonds))
    return false;
  Handler::config = std::move(saved);
  return true;
}

void OnRemoteConfigLoaded() {
  const std::string remote = RemoteConfigManager::FetchString("ingame_promo_seq_data", "");
  Handler::Apply(remote.empty() ? BuiltInText() : remote);
}

}  // namespace

const InGamePromotionSequenceCollection::Entries& InGamePromotionSequenceCollection::GetInGamePromotionData(
    CurrencyType type) const {
  if (type == CurrencyType::Ticket) return promotionDataTicket;
  return type == CurrencyType::Diamond ? promotionDataDiamond : InGamePromotionData;
}

void Handler::Init() {
  TrayCount = InSufficientTrayCount = 0;
  if (!LoadSaved()) Apply(BuiltInText());
  RemoteConfigManager::WhenLoaded(OnRemoteConfigLoaded);
}

void Handler::Apply(std::string_view json) {
  Sequence sequence;
  if (!Read(sequence, json)) return;
  config = std::move(sequence);
  Files::Data().WriteLater(FILE_NAME, PackText(Json::Parse(ToJson(config)).Write(true)));
}

std::vector<InGamePromotionData> Handler::GetInGamePromoData(CurrencyType currencyType, bool isSufficient) {
  const auto& list = isSufficient ? config.promotionSequenceCollectionList
                                  : config.inSufficientPromotionSequenceCollectionList;
  int& cursor = isSufficient ? TrayCount : InSufficientTrayCount;
  if (list.empty()) return {};
  const auto current = [&] { return list[static_cast<size_t>(cursor)].GetInGamePromotionData(currencyType); };
  if (cursor >= std::ssize(list) || current().empty()) cursor = 0;
  return current();
}
