#pragma once

#include "events/packs/PackCatalogue.h"

// A catalogue as it is built in, published and saved. `Record` holds the list, under a key of its own.
template <class Record>
class KeptCatalogue : public PackCatalogue {
 public:
  Packs& packs() override { return record_.List(); }
  void SaveData() override;

 protected:
  // What is built in, and over it what is saved.
  KeptCatalogue(std::string_view file, Record builtIn);
  const Packs& BuiltIn() const override { return builtInPacks_; }
  bool Replace(std::string_view text) override;

 private:
  std::string_view file_;
  Packs builtInPacks_;
  Record record_;
};

using SEIAPPack = ItemPack;

struct SpecialEventIAPPack {
  static constexpr std::string_view listKey = "specialEventIAPPacks";
  float version = 1;
  PackCatalogue::Packs specialEventIAPPacks;
  FIELDS(version, specialEventIAPPacks)
  PackCatalogue::Packs& List() { return specialEventIAPPacks; }
};

// The packs of the events.
class SpecialEventIAPHandler final : public KeptCatalogue<SpecialEventIAPPack> {
 public:
  static constexpr std::string_view ASSETSPATH = "SpecialEventIAPSO_Android",
                                    FILE_NAME = "SpecialEventIAPData.bin";

  // The one of this run, which is read at the first call.
  static SpecialEventIAPHandler& Init();
  SpecialEventIAPHandler();

  std::string specialEventIAPData;  // as last published
  bool DeserializeSpecialEventIAPPack(std::string_view text) { return Deserialize(text); }
  void OverwritingSpecialEventIAPPrice() { OverwritePrices(); }
  std::vector<const SEIAPPack*> GetActiveSpecialIAPPack() { return Active(); }
  static bool IsSpecialEventIAPActive(const SEIAPPack& pack) { return pack.IsOnSale(); }
  const SEIAPPack* GetSEIAPPackByName(std::string_view IAPName);
  std::string GetAPImagePath(std::string_view sku, std::string_view urlKey, bool newExtension) {
    return ImagePathOf(sku, urlKey, newExtension);
  }
  void UnlockItemViaSE(std::string_view sku) const { UnlockItems(sku); }
  bool CanShowSpecialIAPInGameStore();

  std::string_view TitleKeyOf(const ItemPack& pack) const override;
  std::string_view GetIAPTagKey(const ItemPack& pack) const override;
  const PackItems* ItemsOf(std::string_view name) const override;

 private:
  bool Matches(std::string_view iapName, std::string_view bundleName) const override;
};

namespace Zelq::SpecialChallenge {

using IAPPack = ItemPack;

struct IAPPackDatas {
  static constexpr std::string_view listKey = "iapDatas";
  float version = 1;
  PackCatalogue::Packs iapDatas;
  FIELDS(version, iapDatas)
  PackCatalogue::Packs& List() { return iapDatas; }
};

// The packs of the challenges.
class IAPHandler final : public KeptCatalogue<IAPPackDatas> {
 public:
  static constexpr std::string_view ASSETSPATH = "MPC/MPC_IAPSO_Android", FILE_NAME = "MP_IAPData.bin";
  static constexpr std::string_view FACE_OFF = "faceoff", SPECIAL_CHALLENGE = "specialchallenge";

  static IAPHandler& Init();
  IAPHandler();

  std::string mpcIAPData;  // as last published
  bool DeserializeIAPPack(std::string_view text) { return Deserialize(text); }
  void OverwriteIAPPrice() { OverwritePrices(); }
  std::vector<const IAPPack*> GetActiveIAPPack() { return Active(); }
  static bool IsIAPActive(const IAPPack& pack) { return pack.IsOnSale(); }
  static bool IAPMatchesBundleName(std::string_view iapName, std::string_view bundleName);
  std::string GetImagePath(std::string_view sku, std::string_view urlKey, bool newExtension) {
    return ImagePathOf(sku, urlKey, newExtension);
  }
  void UnlockItemViaSpecialChallengeMode(std::string_view sku) const { UnlockItems(sku); }

  std::string_view TitleKeyOf(const ItemPack& pack) const override;
  std::string_view GetIAPTagKey(const ItemPack& pack) const override;
  const PackItems* ItemsOf(std::string_view name) const override;

 private:
  bool Matches(std::string_view iapName, std::string_view bundleName) const override {
    return IAPMatchesBundleName(iapName, bundleName);
  }
};

}  // namespace Zelq::SpecialChallenge
