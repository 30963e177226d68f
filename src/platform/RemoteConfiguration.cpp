/*
 * Holds two sets of values: what was fetched last, in memory only, and the active ones, which are
 * also written to the outside folder. Fetch fills the first, Activate copies it over the second,
 * and Text reads the second, so a fetched value stays unseen until it is activated.
 * PublishOffersOf has to come before the Fetch that is to include the offers.
 */
#include "platform/RemoteConfiguration.h"

#include "base/AppSettings.h"
#include "base/Clock.h"
#include "platform/Device.h"
#include "platform/Files.h"
#include "platform/StandIn.h"
#include "platform/web/WebServices.h"

namespace RemoteConfiguration {
namespace {

constexpr std::string_view memory = "remote-configuration";

// What the makers publish, unless the app brings a file of it along.
constexpr const char* published = R"({"mainmenu_position": "SP,MP,SSS,FR_OFFER,SE,SC,VT,WC,MG,FR_MINI",
    "play_and_earn_popup_timer": 100,
    "ticket_to_unlock_relevant_free": 2})";

Folder offersFolder;
Json fetched;
double fetchedAt = 0;
bool lastFetchSucceeded = false;

Json& Active() {
  static Json active = StandIn::Remembered(memory);
  return active;
}

// A sale lasts from Friday to Sunday. On the days between, it is the last one that has ended.
int64_t EndOfLimitedOffers() {
  // In milliseconds since 1970, which began on a Thursday, so the first Monday is day 4.
  constexpr int64_t day = 24 * 3'600'000, week = 7 * day, firstMonday = 4 * day, sale = 3 * day;
  const int64_t now = WebServices::WorldMilliseconds();
  // The next Monday, strictly after now. On day 10, a Sunday, it is 4 + (6 / 7 + 1) * 7 = day 11,
  // one day off, so the sale is on. On day 6, a Wednesday, day 11 is five days off, more than the
  // sale's three, and the result is day 4, already past.
  const int64_t monday = firstMonday + ((now - firstMonday) / week + 1) * week;
  return monday - now <= sale ? monday : monday - week;
}

Json Offers() {
  constexpr int limitedTime = 1;
  Json catalogue = Json::Parse(offersFolder.Read("SpecialOfferSO_Android.json").value_or(""));
  if (!catalogue) return {};
  Json::Items offers = catalogue["specialOfferPacks"].items();
  for (Json& offer : offers)
    if (offer["type"].Whole() == limitedTime) offer.Set("timeStamp", EndOfLimitedOffers());
  // The loop changed a copy of the list, so it has to be put back.
  catalogue.Set("specialOfferPacks", offers);
  return catalogue;
}

Json Published() {
  // A packed file replaces everything, the offers included.
  if (const auto file = Files::Packed().Read("remote-configuration.json")) return Json::Parse(*file);
  Json values = Json::Parse(published);
  if (const Json offers = Offers()) values.Set("special_offer_data", offers);
  return values;
}

}  // namespace

void PublishOffersOf(Folder folder) { offersFolder = std::move(folder); }

Request<Nothing> Fetch(float cacheSeconds) {
  return StandIn::Ask<Nothing>("remote.fetch", [cacheSeconds](const Request<Nothing>& request) {
    // Young enough values are answered even without a network. With 100 seconds gone, a cache of
    // 3600 is fresh; a cache of 0 never is, which forces a new fetch.
    const bool fresh = fetched && Clock::RealTime() - fetchedAt < cacheSeconds;
    lastFetchSucceeded = fresh || Device::IsOnline();
    if (!lastFetchSucceeded) return request.Fail("no network");
    if (!fresh) {
      fetched = Published();
      fetchedAt = Clock::RealTime();
    }
    request.Finish({});
  });
}

bool LastFetchSucceeded() { return lastFetchSucceeded; }

Request<Nothing> Activate() {
  return StandIn::Ask<Nothing>("remote.activate", [](const Request<Nothing>& request) {
    // Without a fetch in this run the request still succeeds, and the values remembered from
    // earlier stay active.
    if (fetched) {
      Active() = fetched;
      StandIn::Remember(memory, fetched);
    }
    request.Finish({});
  });
}

std::string Text(std::string_view key) {
  const std::string set = AppSettings::Get("remote.value." + std::string(key));
  if (!set.empty()) return set;
  const Json& value = Active()[key];
  if (!value) return {};
  // Numbers and objects are handed out as their JSON, so 100 becomes "100".
  return value.IsText() ? value.Text() : value.Write();
}

}  // namespace RemoteConfiguration
