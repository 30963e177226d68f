#include "ui/popups/OnlineCheck.h"

#include "platform/Device.h"
#include "state/facades/ZelqGameConstants.h"

bool IsOnlineFor(std::string_view screen, std::string_view button) {
  if (Device::IsOnline()) return true;
  ZelqGameConstants::Firebase_Event_No_Internet_Source = screen;
  ZelqGameConstants::Firebase_Event_No_Internet_ButtonSource = button;
  return ZelqGameConstants::NetworkAvailableAlert();
}
