#include "analytics/DayTrackEventHandler.h"

#include "analytics/catalogue/VideoEvents.h"
#include "base/Date.h"
#include "base/Saturate.h"
#include "engine/ComponentKind.h"

static const ComponentType<DayTrackEventHandler> type;

void DayTrackEventHandler::OnCreate() {
  constexpr std::string_view lastCounted = "day_date_key";
  const std::optional<Date> last = Date::FromPacked(Preferences::Text(lastCounted));
  const Date now = Date::Now();
  if (last && now.DaysSince(*last) <= 1) return;
  Preferences::SetText(lastCounted, now.Packed());
  if (!last) return;
  Day = SaturatedSum<int>(Day, 1);
  ZelqFireBaseEvents::RetentionEvent(Day);
}
