/*
 * Deals out promotions in turn, each sequence going back to its start after its last entry. The
 * pause screen first draws a kind and then an entry of that kind, so each list keeps its own
 * place. Special offers also go through two levels, but the inner place is kept in the
 * preferences. The pause screen's collection is read from its file once and replaced when a
 * readable one is published.
 */
#include "ads/offers/PromotionSequences.h"

#include "engine/Resources.h"
#include "platform/Device.h"
#include "platform/Preferences.h"
#include "state/facades/RunGlobals.h"
#include "state/records/SavedFile.h"

namespace Zelq::Promotions {

template <class T>
static std::optional<T> Next(const std::vector<T>& list, size_t& place) {
  if (list.empty()) return {};
  // Checked before use, not after the step: a place at or past the end starts over. With two
  // entries the places run 0, 1, then 2, which becomes 0.
  if (place >= list.size()) place = 0;
  return list[place++];
}

std::optional<PausePromotionData> PausePromotionDataHandler::GetPromoData() {
  return Next(promodataCollection, currentIndex);
}

std::optional<PausePromotionData> PausePromotionSequenceCollection::GetPromoData() {
  const auto kind = Next(promotionSeq, currentIndex);
  if (!kind) return {};
  // Noted even if the chosen list then turns out to be empty.
  currentPromotionType = *kind;
  if (kind == PausePromotionData::Type::CrossPromo) return crossPromo.GetPromoData();
  if (kind != PausePromotionData::Type::Item) return {};
  auto item = itemPromo.GetPromoData();
  // The item is a copy, so the collection keeps its own id for when the device is online again.
  if (item && !Device::IsOnline()) item->id = RunGlobals::PauseScreenIAP_Offline;
  return item;
}

std::optional<SpecialOfferData> SequenceDataHandler::GetSpecialOfferData() const {
  constexpr std::string_view key = "CurrentSpecialOfferIndex";
  // A negative stored number turns into a huge place, which Next takes back to 0.
  auto place = static_cast<size_t>(Preferences::Int(key));
  auto offer = Next(specialOfferDataCollection, place);
  // An empty list leaves the shared place as it was for the other handlers.
  if (offer) Preferences::SetInt(key, static_cast<int>(place));
  return offer;
}

std::optional<SpecialOfferData> SpecialOfferSequenceCollection::GetOfferData() {
  const auto handler = Next(SpecialOfferSeq, currentIndex);
  return handler ? handler->GetSpecialOfferData() : std::nullopt;
}

}  // namespace Zelq::Promotions

namespace PauseScreenPromotionSeqHandler {

using Collection = Zelq::Promotions::PausePromotionSequenceCollection;

static constexpr std::string_view FILE_NAME = "PromoSeqData.bin";

Collection& PauseScreenPromotionCollection() {
  static Collection collection = [] {
    const auto builtIn = Resources::Data<Collection>("PauseScreenPromotion_Android");
    Collection read = builtIn ? *builtIn : Collection();
    if (!SavedFile::Read(FILE_NAME, read)) SavedFile::Write(FILE_NAME, read);
    return read;
  }();
  return collection;
}

void PopulateFromFirebaseToPauseScreenSO(std::string_view text) {
  Collection published;
  if (!FromJson(published, text)) return;
  // The new collection replaces the whole old one, its places included, so the round begins again
  // at the first entry.
  SavedFile::Write(FILE_NAME, PauseScreenPromotionCollection() = published);
}

}  // namespace PauseScreenPromotionSeqHandler
