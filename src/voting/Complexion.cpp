#include "voting/Complexion.h"

#include <string>

#include "platform/Preferences.h"
#include "state/facades/RunGlobals.h"

namespace Zelq::Voting {

static std::string KeyOf(int level) { return "VOTING_COMPLEXION_" + std::to_string(level); }

void Complexion::Keep(int level) {
  const Complexion worn{RunGlobals::CurrentSkintone, RunGlobals::CurrentInnerWear};
  Preferences::SetText(KeyOf(level), ToJson(worn));
}

void Complexion::Restore(int level) {
  Complexion kept;
  if (!Preferences::Has(KeyOf(level)) || !FromJson(kept, Preferences::Text(KeyOf(level)))) return;
  RunGlobals::CurrentSkintone = kept.skintone;
  RunGlobals::CurrentInnerWear = kept.innerwear;
}

}  // namespace Zelq::Voting
