#include "core/services/GeoLocationManager.h"

#include "core/helpers/OnlyOne.h"
#include "engine/ComponentKind.h"
#include "platform/Http.h"

static const ComponentType<GeoLocationManager> type;

Ref<GeoLocationManager> GeoLocationManager::instance;

void GeoLocationManager::OnCreate() { StayAsTheOnlyOne(*this, instance); }

void GeoLocationManager::FetchLocation(std::function<void(const GeoLocationData*)> onLocationFetched) {
  constexpr const char* address = "https://country.styling.example/users/get_country";
  Http::Get(address).Then(*this, [onLocationFetched](const Request<WebReply>& reply) {
    GeoLocationData data;
    if (!reply.done())
      onLocationFetched(nullptr);
    else if (FromJson(data, reply.answer().body))
      onLocationFetched(&data);
  });
}
