/*
 * Decides who answers a sheet: the setting for its kind, else the presenter, else the first
 * button, else an empty answer if it has a countdown. With none of these the answer stays open.
 */
#include "platform/SystemSheet.h"

#include "base/AppSettings.h"

namespace SystemSheets {
namespace {

SheetPresenter present;

}  // namespace

std::string NameOf(SystemSheet::Kind kind) {
  // In the order of SystemSheet::Kind, whose value is the index; a new kind needs its name at the
  // same place.
  constexpr const char* names[] = {"video",        "interstitial", "banner",      "purchase", "consent",
                                   "signin",       "permission",   "appsettings", "share",    "link",
                                   "achievements", "notification", "toast"};
  return names[static_cast<size_t>(kind)];
}

SheetAnswer Show(const SystemSheet& sheet) {
  SheetAnswer answer;
  const std::string pressed = AppSettings::Get("sheet." + NameOf(sheet.kind));
  if (!pressed.empty())
    answer.Finish(pressed);
  else if (present)
    present(sheet, answer);
  else if (!sheet.buttons.empty())
    answer.Finish(sheet.buttons.front().name);
  else if (sheet.countdown > 0)
    answer.Finish({});
  return answer;
}

void SetPresenter(SheetPresenter presenter) { present = std::move(presenter); }

}  // namespace SystemSheets
