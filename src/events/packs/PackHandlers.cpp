#include "events/packs/PackHandlers.h"

#include <algorithm>

#include "ads/offers/PromotionsManager.h"
#include "ads/offers/SpecialOfferHandler.h"
#include "base/Find.h"
#include "base/Json.h"
#include "base/Text.h"
#include "engine/Resources.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/records/SavedFile.h"

using Zelq::SpecialChallenge::IAPHandler;
using Zelq::SpecialChallenge::IAPPackDatas;

namespace {

struct SpecialEventIAPSO {
  SpecialEventIAPPack specialEventIAPPack;
  std::string remoteJsonData;  // a second catalogue, for when the first won't do
  FIELDS(specialEventIAPPack, remoteJsonData)
};
struct ChallengeIAPConfig {
  IAPPackDatas iAPPacks;
  FIELDS(iAPPacks)
};

template <class Asset>
const Asset& AssetAt(std::string_view path) {
  static const Asset none;
  const auto asset = Resources::Data<Asset>(path);
  return asset ? *asset : none;
}

SpecialEventIAPPack BuiltInOfEvents() {
  const auto& asset = AssetAt<SpecialEventIAPSO>(SpecialEventIAPHandler::ASSETSPATH);
  SpecialEventIAPPack catalogue = asset.specialEventIAPPack;
  if (catalogue.List().empty()) FromJson(catalogue, asset.remoteJsonData);
  return catalogue;
}

std::string_view Either(std::string_view key, std::string_view otherwise) {
  return key.empty() ? otherwise : key;
}

std::string Without(std::string_view text, std::string_view word) {
  std::string rest(text);
  for (size_t at = 0; (at = rest.find(word, at)) != rest.npos;) rest.erase(at, word.size());
  return rest;
}

}  // namespace

template <class Record>
KeptCatalogue<Record>::KeptCatalogue(std::string_view file, Record builtIn)
    : file_(file), builtInPacks_(builtIn.List()), record_(std::move(builtIn)) {
  if (!SavedFile::Read(file_, record_)) SavedFile::Write(file_, record_);
}

template <class Record>
void KeptCatalogue<Record>::SaveData() {
  SavedFile::Write(file_, record_);
}

template <class Record>
bool KeptCatalogue<Record>::Replace(std::string_view text) {
  const Json json = Json::Parse(text);
  const Json& list = json[Record::listKey];
  Record published;
  if (!list.IsList() || !std::ranges::all_of(list.items(), &Json::IsObject) || !FromJson(published, text))
    return false;
  record_ = std::move(published);
  return true;
}

template class KeptCatalogue<SpecialEventIAPPack>;
template class KeptCatalogue<IAPPackDatas>;

// ---- Events

SpecialEventIAPHandler& SpecialEventIAPHandler::Init() {
  static SpecialEventIAPHandler handler;
  return handler;
}

// A catalogue of the time before diamonds begins with a pack of coins alone.
SpecialEventIAPHandler::SpecialEventIAPHandler() : KeptCatalogue(FILE_NAME, BuiltInOfEvents()) {
  const bool isOutdated =
      ZelqGameConstants::DiamondRange >= 1 && !packs().empty() && packs().front().rewards.size() <= 1;
  if (isOutdated && Replace(AssetAt<SpecialEventIAPSO>(ASSETSPATH).remoteJsonData)) SaveData();
}

const SEIAPPack* SpecialEventIAPHandler::GetSEIAPPackByName(std::string_view IAPName) {
  return FindBy(packs(), IAPName, &ItemPack::IAPName);
}

bool SpecialEventIAPHandler::CanShowSpecialIAPInGameStore() {
  return PromotionsManager::IsRemoteDataFetched && std::ranges::any_of(packs(), &ItemPack::IsInGameStore);
}

std::string_view SpecialEventIAPHandler::TitleKeyOf(const ItemPack& pack) const {
  return Either(pack.titleKey, SpecialOfferHandler::GetOfferTitleKey(pack.sku));
}
std::string_view SpecialEventIAPHandler::GetIAPTagKey(const ItemPack& pack) const {
  return Either(pack.tagKey, SpecialOfferHandler::GetOfferTagKey(pack.sku));
}
const PackItems* SpecialEventIAPHandler::ItemsOf(std::string_view name) const {
  return AssetAt<SEItemRestoreConfig>(SEItemRestoreConfig::ASSET_PATH).Find(name);
}
bool SpecialEventIAPHandler::Matches(std::string_view iapName, std::string_view bundleName) const {
  return Contains(iapName, bundleName);
}

// ---- Challenges

IAPHandler& IAPHandler::Init() {
  static IAPHandler handler;
  return handler;
}

IAPHandler::IAPHandler() : KeptCatalogue(FILE_NAME, AssetAt<ChallengeIAPConfig>(ASSETSPATH).iAPPacks) {}

std::string_view IAPHandler::TitleKeyOf(const ItemPack& pack) const {
  return Either(pack.titleKey, "special_offer");
}
std::string_view IAPHandler::GetIAPTagKey(const ItemPack& pack) const {
  return Either(pack.tagKey, "coinpack4");
}
const PackItems* IAPHandler::ItemsOf(std::string_view name) const {
  return AssetAt<MPCItemRestoreConfig>(MPCItemRestoreConfig::ASSET_PATH).Find(name);
}
bool IAPHandler::IAPMatchesBundleName(std::string_view iapName, std::string_view bundleName) {
  return Without(iapName, FACE_OFF) == Without(bundleName, SPECIAL_CHALLENGE);
}
