#include "ads/offers/SpecialOfferHandler.h"

#include <algorithm>

#include "ads/offers/PromotionsManager.h"
#include "base/Find.h"
#include "base/Json.h"
#include "core/services/ServerTimeManager.h"
#include "engine/Resources.h"
#include "platform/Files.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/records/SavedFile.h"
#include "store/InAppPurchase.h"

using MyGame::OfferScreenType;
using Zelq::SpecialOffer::OfferPack;
using Catalogue = Zelq::SpecialOffer::StoreSpecialOfferPack;

namespace {

constexpr std::string_view ASSETSPATH = "SpecialOfferSO_Android", FILE_NAME = "SpecialOfferData.bin";

struct Defaults {
  std::string_view name, titleKey, tagKey;
};
constexpr Defaults defaults[] = {
    {"offers", "special_offer_1", "coinpack4"},      {"offers2", "special_offer", "hot_text"},
    {"offers3", "special_offer_2", "pupular_text"},  {"offers4", "special_offer", "coinpack4"},
    {"offers5", "special_offer_2", "pupular_text"},  {"offers6", "special_offer", "coinpack4"},
    {"offers7", "special_offer", "best_value_text"}, {"offers8", "special_offer_1", "hot_text"},
    {"offers9", "special_offer_2", "pupular_text"},  {"offers10", "special_offer_3", "best_value_text"},
};

Defaults DefaultsOf(std::string_view productId) {
  const Defaults* known = FindBy(defaults, SpecialOfferHandler::GetOfferName(productId), &Defaults::name);
  return known ? *known : Defaults{"offers", "special_offer", "coinpack4"};
}

const Catalogue& BuiltIn() {
  static const Catalogue none;
  const auto builtIn = Resources::Data<Catalogue>(ASSETSPATH);
  return builtIn ? *builtIn : none;
}

// A catalogue of the time before diamonds begins with an offer of coins alone.
bool IsOutdated(const Catalogue& saved) {
  if (saved.specialOfferPacks.empty()) return true;
  return ZelqGameConstants::DiamondRange >= 1 && saved.specialOfferPacks.front().rewards.size() <= 1;
}

Catalogue LoadData() {
  Catalogue saved;
  if (SavedFile::Read(FILE_NAME, saved) && !IsOutdated(saved)) return saved;
  SavedFile::Write(FILE_NAME, BuiltIn());
  return BuiltIn();
}

bool IsCatalogue(const Json& json) {
  bool hasList = false;
  for (const char* key : {"specialOfferPacks", "StoreOfferSet", "GamePromotionDataPack"}) {
    const Json& list = json[key];
    if (list && !(list.IsList() && std::ranges::all_of(list.items(), &Json::IsObject))) return false;
    hasList = hasList || list.IsList();
  }
  return hasList;
}

bool AnyAt(OfferScreenType screen) {
  return PromotionsManager::IsRemoteDataFetched &&
         std::ranges::any_of(SpecialOfferHandler::GetActiveSpecialOfferPack(),
                             [screen](const OfferPack* each) { return each->IsListedAt(screen); });
}

}  // namespace

std::string SpecialOfferHandler::specialOfferData;

// ---- The catalogue

void SpecialOfferHandler::Init() { StoreSpecialOfferPack(); }

Catalogue& SpecialOfferHandler::StoreSpecialOfferPack() {
  static Catalogue catalogue = LoadData();
  return catalogue;
}

void SpecialOfferHandler::SaveData() { SavedFile::Write(FILE_NAME, StoreSpecialOfferPack()); }

bool SpecialOfferHandler::DeserializeSpecialOfferPack(std::string_view text) {
  Catalogue published;
  if (!IsCatalogue(Json::Parse(text)) || !FromJson(published, text)) return false;
  StoreSpecialOfferPack() = std::move(published);
  OverwritingSpecialOfferPrice();
  SaveData();
  return true;
}

void SpecialOfferHandler::OverwritingSpecialOfferPrice() {
  for (OfferPack& offer : StoreSpecialOfferPack().specialOfferPacks)
    if (const auto* product = ZelqPlugin::IAP::InAppPurchase::GetProduct(offer.sku))
      offer.price = product->price;
}

// ---- Offers

const OfferPack* SpecialOfferHandler::GetOfferPackBySKU(std::string_view sku) {
  return FindBy(StoreSpecialOfferPack().specialOfferPacks, sku, &OfferPack::sku);
}
const OfferPack* SpecialOfferHandler::GetOfferPackByName(std::string_view offerName) {
  return FindBy(StoreSpecialOfferPack().specialOfferPacks, offerName, &OfferPack::offerName);
}
const OfferPack* SpecialOfferHandler::GetBuiltInOfferPack(std::string_view sku) {
  return FindBy(BuiltIn().specialOfferPacks, sku, &OfferPack::sku);
}

const OfferPack* SpecialOfferHandler::OnSaleAt(OfferScreenType screen, std::string_view sku) {
  const bool mayShow = PromotionsManager::IsRemoteDataFetched || screen == OfferScreenType::IngameStore;
  const OfferPack* offer = mayShow ? GetOfferPackBySKU(sku) : nullptr;
  const bool isOnSale = offer && offer->IsListedAt(screen) && IsSpecialOfferActive(*offer) &&
                        ZelqPlugin::IAP::InAppPurchase::GetProduct(sku) && !offer->Grants().empty();
  return isOnSale ? offer : nullptr;
}

SpecialOfferHandler::Offers SpecialOfferHandler::GetActiveSpecialOfferPack() {
  Offers active;
  for (const OfferPack& each : StoreSpecialOfferPack().specialOfferPacks)
    if (each.isActive == 1) active.push_back(&each);
  return active;
}

bool SpecialOfferHandler::IsSpecialOfferActive(const OfferPack& offerPack) {
  const bool isLimited = offerPack.type == MyGame::OfferType::LimitedTime;
  return offerPack.isActive == 1 && (!isLimited || offerPack.timeStamp > ServerTimeManager::NOW());
}

std::vector<SpecialOfferHandler::Offers> SpecialOfferHandler::GetOfferSetsGrouped() {
  std::vector<Offers> sets;
  for (const auto& listed : StoreSpecialOfferPack().StoreOfferSet) {
    Offers& set = sets.emplace_back();
    for (const std::string& sku : listed.offerSKUID)
      if (const OfferPack* offer = GetOfferPackBySKU(sku)) set.push_back(offer);
  }
  return sets;
}

bool SpecialOfferHandler::CanShowSpecialOfferInMain() { return AnyAt(OfferScreenType::Carousel); }
bool SpecialOfferHandler::CanShowSpecialOfferInStore() { return AnyAt(OfferScreenType::Store); }
bool SpecialOfferHandler::CanShowSpecialOfferInEndScreen() { return AnyAt(OfferScreenType::EndScreen); }
bool SpecialOfferHandler::CanShowSpecialOfferInGameStore() { return AnyAt(OfferScreenType::IngameStore); }

// ---- Pictures

std::string_view SpecialOfferHandler::PROMO_OFFER_IMAGE_KEY() {
  const std::string& look = ZelqGameConstants::showOfferCreativeTemplate;
  if (look == "B") return "promo_creative_url_template_b";
  return look == "C" ? "promo_creative_url_template_c" : "promo_creative_url";
}

static std::string_view ImageAddressOf(std::string_view sku, std::string_view urlKey) {
  for (const OfferPack& each : SpecialOfferHandler::StoreSpecialOfferPack().specialOfferPacks)
    if (each.sku == sku && !each.Url(urlKey).empty()) return each.Url(urlKey);
  return {};
}

std::string SpecialOfferHandler::GetOfferImagePath(std::string_view sku, std::string_view urlKey,
                                                   bool newExtension) {
  return ImageFileFor(ImageAddressOf(sku, urlKey), newExtension);
}

std::string SpecialOfferHandler::GetOfferImagePath(std::string_view imageLink) {
  return ImageFileFor(imageLink, true);
}

std::string SpecialOfferHandler::ImageFileFor(std::string_view address, bool newExtension) {
  std::string_view name = address.substr(0, address.find_first_of("?#"));
  name.remove_prefix(name.rfind('/') + 1);
  name = name.substr(0, name.rfind('.'));
  return name.empty() ? "" : Files::Data().PathOf(std::string(name) + (newExtension ? ".promo" : ".upsell"));
}

std::string SpecialOfferHandler::StoredImageFor(std::string_view address) {
  for (const bool newExtension : {true, false})
    if (std::string path = ImageFileFor(address, newExtension); Files::Data().HasFile(path)) return path;
  return {};
}
std::string SpecialOfferHandler::StoredOfferImage(std::string_view sku, std::string_view urlKey) {
  return StoredImageFor(ImageAddressOf(sku, urlKey));
}

// ---- By name

std::string_view SpecialOfferHandler::GetOfferName(std::string_view productId) {
  return productId.substr(productId.rfind('.') + 1);
}
std::string_view SpecialOfferHandler::GetOfferTitleKey(std::string_view productId) {
  return DefaultsOf(productId).titleKey;
}
std::string_view SpecialOfferHandler::GetOfferTagKey(std::string_view productId) {
  return DefaultsOf(productId).tagKey;
}
std::string SpecialOfferHandler::GetDefaultImage(std::string_view productId) {
  return "posters/" + std::string(DefaultsOf(productId).name);
}
