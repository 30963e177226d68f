#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "base/Fields.h"

namespace ZelqPlugin::IAP {

// What the store sells for real money. Until the store has told its prices, those built in stand here.
struct Product {
  enum class Type { NONE, CONSUMABLE, NONCONSUMABLE };

  std::string productId;  // by which the store knows it
  std::string title;
  float price = 0;
  std::string priceWithSymbol;
  std::string description;
  std::string currencyCode;
  Type type = Type::CONSUMABLE;
  bool isPurchased = false;
  FIELDS(productId, title, price, priceWithSymbol, description, currencyCode, type, isPurchased)
};

struct IAPConfig {
  std::vector<Product> products;
  FIELDS(products)

  // Null: there is no such product.
  Product* GetIAPProduct(std::string_view productName);
};

}  // namespace ZelqPlugin::IAP

// What the packs give, and how the store praises them. The makers can change it from afar.
struct RemoteIPAProductSO {
  struct DiscountTag {
    std::string localizedKey;  // "off_text", "morevalue"
    std::string discount;      // empty: no tag
    FIELDS(localizedKey, discount)
  };
  struct FirstPurchaseTag {
    std::string localizedKey;
    int strikeValue = 0;
    FIELDS(localizedKey, strikeValue)
  };
  struct RemoteIAPProduct {
    std::string productName;  // as reports call it
    std::string productId;
    std::string tagName;  // a text's key
    int productRewards = 0;
    int isActive = 0;  // the store offers it
    DiscountTag discountTag;
    FirstPurchaseTag firstPurchaseTag;
    FIELDS(productName, productId, tagName, productRewards, isActive, discountTag, firstPurchaseTag)
  };

  std::vector<RemoteIAPProduct> remoteIAPProductList;
  FIELDS(remoteIAPProductList)

  // An empty one for a product that isn't listed.
  const RemoteIAPProduct& GetRemoteIAPProduct(std::string_view productId) const;
  int GetReward(std::string_view sku) const { return GetRemoteIAPProduct(sku).productRewards; }
  const std::string& GetTagName(std::string_view sku) const { return GetRemoteIAPProduct(sku).tagName; }
  const std::string& GetProductName(std::string_view sku) const {
    return GetRemoteIAPProduct(sku).productName;
  }

  // Takes the remote values now, or as soon as they have arrived.
  void InitConfig();
  void OnRemoteConfigLoaded();
};
