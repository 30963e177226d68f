#include "platform/PurchaseService.h"

#include <algorithm>

#include "base/AppSettings.h"
#include "base/Clock.h"
#include "base/Format.h"
#include "platform/Currencies.h"
#include "platform/Device.h"
#include "platform/StandIn.h"
#include "platform/SystemSheet.h"

namespace PurchaseService {
namespace {

constexpr std::string_view memory = "purchases";

std::vector<Product> products;
std::vector<std::string> skusBeingBought;
int openSheets = 0;

// These lists map a transaction id to its SKU, and a third one, "notes", to the buyer's note.
Json Open() { return StandIn::Remembered(memory)["open"]; }
Json Owned() { return StandIn::Remembered(memory)["owned"]; }

void Remember(const char* list, const Json::Members& entries) {
  Json all = StandIn::Remembered(memory);
  all.Set(list, entries);
  StandIn::Remember(memory, all);
}

bool IsOwned(std::string_view sku) {
  const Json owned = Owned();
  return std::ranges::any_of(owned.members(), [&](const auto& entry) { return entry.second.Text() == sku; });
}

const Product* Find(std::string_view sku) {
  const auto found = std::ranges::find(products, sku, &Product::sku);
  return found == products.end() ? nullptr : &*found;
}

// Money has changed hands: from here on the purchase is not lost any more.
Purchase Pay(const Product& product, const std::string& note) {
  const std::string transactionId = Format("order-{0}-{1}", Clock::DeviceMilliseconds(), product.sku);
  const auto add = [&](const char* list, const std::string& text) {
    Json::Members entries = StandIn::Remembered(memory)[list].members();
    entries.emplace_back(transactionId, text);
    Remember(list, entries);
  };
  add("notes", note);
  add("open", product.sku);
  if (!product.consumable) add("owned", product.sku);
  return {product.sku, transactionId, note};
}

Purchase Recall(const std::pair<std::string, Json>& entry) {
  const auto& [transactionId, sku] = entry;
  return {sku.Text(), transactionId, StandIn::Remembered(memory)["notes"][transactionId].Text()};
}

void AskToPay(const Product& product, const std::string& note, const Request<Purchase>& request) {
  const SheetAnswer answer = SystemSheets::Show({.kind = SystemSheet::Kind::Purchase,
                                                 .title = product.title.empty() ? product.sku : product.title,
                                                 .text = product.priceText,
                                                 .buttons = {{"buy", "Buy"}, {"cancel", "Cancel"}},
                                                 .backButton = "cancel"});
  ++openSheets;
  answer.ThenForever([product, note, request](const SheetAnswer& pressed) {
    --openSheets;
    if (pressed.answer() != "buy") return request.Refuse("Cancelled");
    request.Finish(Pay(product, note));
  });
}

void DeliverOpenPurchases() {
  const Json open = Open();
  for (const auto& entry : open.members()) Delivered().Raise(Recall(entry));
}

}  // namespace

Request<std::vector<Product>> Start(std::vector<Product> catalogue) {
  return StandIn::Ask<std::vector<Product>>(
      "purchase.start", [catalogue = std::move(catalogue)](const Request<std::vector<Product>>& request) {
        if (!Device::IsOnline()) return request.Fail("no network");
        products = catalogue;
        const std::string currency = AppSettings::Get("store.currency", "USD");
        for (Product& product : products) {
          product.currencyCode = currency;
          product.priceText = CurrencySymbol(currency) + Format("{0:N2}", product.price);
          product.owned = IsOwned(product.sku);
        }
        request.Finish(products);
        DeliverOpenPurchases();
      });
}

Request<Purchase> Buy(std::string_view sku, std::string_view note) {
  const Product* product = Find(sku);
  const bool again =
      std::ranges::count(skusBeingBought, sku) > 0 || (product && !product->consumable && IsOwned(sku));
  if (!product || again) {
    const Request<Purchase> request;
    StandIn::After(0, [request, again] { request.Fail(again ? "DuplicateTransaction" : "NotInitilized"); });
    return request;
  }
  skusBeingBought.emplace_back(sku);
  const Request<Purchase> request = StandIn::Ask<Purchase>(
      "purchase.buy", [bought = *product, note = std::string(note)](const Request<Purchase>& asked) {
        AskToPay(bought, note, asked);
      });
  request.ThenForever([bought = product->sku](const auto&) { std::erase(skusBeingBought, bought); });
  return request;
}

bool IsAsking() { return openSheets > 0; }

Request<std::vector<Purchase>> Restore() {
  const auto answer = [](const Request<std::vector<Purchase>>& request) {
    if (!Device::IsOnline()) return request.Fail("no network");
    DeliverOpenPurchases();
    std::vector<Purchase> purchases;
    const Json owned = Owned();
    for (const auto& entry : owned.members()) purchases.push_back(Recall(entry));
    request.Finish(std::move(purchases));
  };
  return StandIn::Ask<std::vector<Purchase>>("purchase.restore", answer);
}

Event<const Purchase&>& Delivered() {
  static Event<const Purchase&> delivered;
  return delivered;
}

Request<Nothing> Finish(const Purchase& purchase) {
  const auto finish = [purchase](const Request<Nothing>& request) {
    Json::Members open = Open().members();
    std::erase_if(open, [&](const auto& entry) { return entry.first == purchase.transactionId; });
    Remember("open", open);
    request.Finish({});
  };
  constexpr std::string_view setting = "purchase.finish";
  if (!AppSettings::Get(setting).empty()) return StandIn::Ask<Nothing>(setting, finish);
  const Request<Nothing> atOnce;
  finish(atOnce);
  return atOnce;
}

}  // namespace PurchaseService
