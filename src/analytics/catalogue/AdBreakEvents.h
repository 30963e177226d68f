#pragma once

#include "analytics/ZelqFireBaseEvents.h"

// The buttons at the side of the styling screen.
namespace ZelqFireBaseEvents {

void PlayAndEarnPopup(std::string_view source, std::string_view action, std::string_view buttonname);
void PlayAndEarnBadge(std::string_view action, std::string_view state);
void TriggerDisplayIAPSEvent(std::string_view action, std::string_view source, std::string_view productId,
                             std::string_view iapName, std::string_view iapPrice);

}  // namespace ZelqFireBaseEvents
