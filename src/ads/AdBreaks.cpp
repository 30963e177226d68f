#include "ads/AdBreaks.h"

#include "engine/Resources.h"

const Zelq::IngameInterstitialRewardCollection& AdBreaks::Collection() {
  static const auto collection = [] {
    Zelq::IngameInterstitialRewardCollection read;
    FromJson(read, Resources::Text("ads/IngameInterstitialRewardCollection").value_or(""));
    return read;
  }();
  return collection;
}
