#include "levels/screens/ModeUnlockedPopup.h"

#include <utility>

#include "analytics/catalogue/HomeEvents.h"
#include "base/Format.h"
#include "engine/ComponentKind.h"
#include "platform/Device.h"
#include "state/facades/ZelqGameConstants.h"
#include "ui/TextLocalization.h"
#include "ui/popups/OnlineCheck.h"

using Game = ZelqGameConstants;
namespace Events = ZelqFireBaseEvents;

static const ComponentType<ModeUnlockedPopup, PopupPanel> type;

void ModeUnlockedPopup::Say(const char* heading, const char* info, const char* invitation, int count) {
  TextLocalization::GetText(heading, headingText.get());
  infoText->SetText(Format(TextLocalization::GetText(info, infoText.get()), count));
  TextLocalization::GetText(invitation, info2Text.get());
}

bool ModeUnlockedPopup::IsOnline(GameMode mode, std::string_view source, int position) {
  if (Device::IsOnline()) return true;
  Events::LogSelectContent("no_internet", Events::ChapterEventName(mode), source, position, "tap");
  return IsOnlineFor("home", "congratutlation_playnow");
}

void ModeUnlockedPopup::OnClickPlayNow() {
  if (!onButtonClicked_) Play();
}

void ModeUnlockedPopup::OnClickClose() {
  if (std::exchange(onButtonClicked_, true)) return;
  OnClosed();
  Leave();
}
