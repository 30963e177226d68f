#include "levels/LevelTexts.h"

#include <cmath>

#include "base/Format.h"
#include "core/data/ByMode.h"
#include "events/SetMode.h"
#include "levels/Mode.h"
#include "state/facades/TunedValues.h"
#include "ui/TextLocalization.h"

static std::string Key(GameMode mode, int level, std::string_view part) {
  constexpr ByMode<std::string_view> prefix{"", "mp_", "vip_", "", "vip_", ""};
  if (const SetMode* set = SetMode::Of(mode))
    if (std::string own = set->TextKey(level, part); !own.empty()) return own;
  const CatalogueRow row = Mode::Of(mode).Row(level);
  return Format("{0}{1}_{2}", prefix[row.owner], part, row.id);
}

std::string LevelTexts::Number(int position) { return Format("{0:D2}", position + 1); }
std::string LevelTexts::NameKey(GameMode mode, int level) { return Key(mode, level, "eventname"); }
std::string LevelTexts::DescriptionKey(GameMode mode, int level) {
  return Key(mode, level, "eventdescription");
}

std::string LevelTexts::ReportedName(GameMode mode, int level) {
  if (const SetMode* set = SetMode::Of(mode))
    return TextLocalization::Get(set->OwnTextKey(level, "eventname"));
  const CatalogueRow row = Mode::Of(mode).Row(level);
  return row.catalogue.EventName(row.id);
}

std::string LevelTexts::Score(float score) {
  return ToText(TunedValues::CanShowScoreInDecimal() ? score : std::nearbyint(score));
}
