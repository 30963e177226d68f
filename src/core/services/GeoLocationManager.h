#pragma once

#include <functional>
#include <string>

#include "base/Fields.h"
#include "engine/Component.h"

struct GeoLocationData {
  std::string cc;  // "IN", or "false" when the service doesn't know
  FIELDS(cc)
};

// Asks in which country the device is.
class GeoLocationManager final : public Component {
 public:
  static Ref<GeoLocationManager> instance;

  // Null when there is no connection. An answer that makes no sense isn't handed on.
  void FetchLocation(std::function<void(const GeoLocationData*)> onLocationFetched);

 protected:
  void OnCreate() override;
};
