#include "core/services/GeoLocationManager.h"

#include "base/AppSettings.h"
#include "core/helpers/OnlyOne.h"
#include "engine/ComponentKind.h"
#include "platform/Http.h"
#include "state/facades/ServicesConfig.h"

static const ComponentType<GeoLocationManager> type;
static const AppSettings::Known setting({"country.address"});

Ref<GeoLocationManager> GeoLocationManager::instance;

void GeoLocationManager::OnCreate() { StayAsTheOnlyOne(*this, instance); }

void GeoLocationManager::FetchLocation(std::function<void(const GeoLocationData*)> onLocationFetched) {
  const std::string address = AppSettings::Get("country.address", ServicesConfig::GET_COUNTRY_WEBSERVICE_URL);
  Http::Get(address).Then(*this, [onLocationFetched](const Request<WebReply>& reply) {
    GeoLocationData data;
    if (!reply.done())
      onLocationFetched(nullptr);
    else if (FromJson(data, reply.answer().body))
      onLocationFetched(&data);
  });
}
