/*
 * Each time a scene has loaded, asks the more-games service for its pictures, stores the new ones
 * in the data folder and notes their addresses and links in the preferences. showTwirlo works from
 * those files and notes alone, so it needs no network and can show what an earlier run fetched.
 */
#include "content/Twirlocaching.h"

#include "base/Text.h"
#include "content/PromotionPictures.h"
#include "core/helpers/OnlyOne.h"
#include "engine/ComponentKind.h"
#include "platform/Device.h"
#include "platform/Files.h"
#include "platform/Http.h"
#include "platform/Preferences.h"
#include "state/facades/ZelqGameConstants.h"

namespace {

const ComponentType<Twirlocaching> type;

Ref<Twirlocaching> twirlo;

constexpr std::string_view countKey = "twirloCount", nextKey = "currenttwirlocount";

std::string FileOf(int index) { return "twirloImg_" + ToText(index) + ".twirlo"; }
std::string ImageKey(int index) { return "twirlo_image_url" + ToText(index); }
std::string ClickKey(int index) { return "twirlo_click_url" + ToText(index); }

}  // namespace

RoutineFor<Json> AskMoreGamesService() {
  if (!Device::IsOnline()) co_return {};
  const Request<WebReply> reply =
      Http::Send({.address = ZelqGameConstants::DEFAULT_VALUES.InterstitialLink, .longestSilence = 20});
  co_await reply;
  // An empty answer stands for a failed request just as for a missing network; the loop over its
  // members then has nothing to do.
  if (!reply.done()) co_return {};
  const Json whole = Json::Parse(reply.answer().body);
  co_return whole["result"];
}

Twirlocaching& Twirlocaching::Instance() { return TheOnlyOne(twirlo, "Twirlocaching"); }

void Twirlocaching::OnCreate() {
  Scenes::Loaded().Add(*this, [this](const std::string&) { CheckForTwirlo(); });
}

void Twirlocaching::CheckForTwirlo() {
  // One pass at a time: a scene that opens while a pass still runs doesn't begin another.
  if (fetch_.ended()) fetch_ = Start(FetchDynamictwirlo());
}

Routine Twirlocaching::FetchDynamictwirlo() {
  const Json result = co_await AskMoreGamesService();
  const Json creatives = result["ingame_multi_promo"];
  const int count = static_cast<int>(creatives.members().size());
  for (int i = 0; i < count; ++i) {
    // The service counts from "1", files and keys from 0: entry "1" becomes "twirloImg_0.twirlo".
    const Json entry = creatives[ToText(i + 1)];
    const std::string address = entry["image_url"].Text();
    if (address.empty()) continue;
    // The file is checked too, since the noted address may outlive it.
    const bool isKnown = Preferences::Text(ImageKey(i)) == address && Files::Data().HasFile(FileOf(i));
    if (!isKnown && !co_await StorePicture(address, FileOf(i))) continue;
    // Written only once the picture is here. One that failed keeps its former address, so the next
    // pass tries it again.
    Preferences::SetInt(countKey, count);
    Preferences::SetText(ImageKey(i), address);
    Preferences::SetText(ClickKey(i), entry["click_url"].Text());
  }
}

Twirlocaching::Creative Twirlocaching::showTwirlo() {
  int index = Preferences::Int(nextKey);
  // Starts over after the last one, and also when the list has become shorter: with a count of 3
  // and a saved 3, number 0 is shown and 1 is saved for the next call.
  if (index < 0 || index >= Preferences::Int(countKey)) index = 0;
  Preferences::SetInt(nextKey, index + 1);
  if (!Files::Data().HasFile(FileOf(index))) return {"", ZelqGameConstants::DEFAULT_VALUES.AlsoPlayUrl};
  return {Files::Data().PathOf(FileOf(index)), Preferences::Text(ClickKey(index))};
}
