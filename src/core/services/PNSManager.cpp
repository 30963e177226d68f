#include "core/services/PNSManager.h"

#include "ads/offers/PromotedGames.h"
#include "analytics/AdjustEventHandler.h"
#include "core/helpers/OnlyOne.h"
#include "engine/ComponentKind.h"
#include "platform/Device.h"
#include "state/PlayerPrefsWrapper.h"

static const ComponentType<PNSManager, BaseManager> type;

Ref<PNSManager> PNSManager::instance;

void PNSManager::OnCreate() { StayAsTheOnlyOne(*this, instance); }

void PNSManager::OnStart() {
  constexpr float settlingIn = 2;
  After(settlingIn, &PNSManager::TryInitiatingPNS);
}

void PNSManager::TryInitiatingPNS() {
  constexpr std::string_view permission = "android.permission.POST_NOTIFICATIONS";
  PlayerPrefsWrapper::SetBool("PNSActivated", true);
  if (Device::PermissionFor(permission) != Device::Permission::Granted) Device::AskPermission(permission);
  Push::TokenReceived().Add(*this, &PNSManager::OnTokenReceived);
  Push::MessageReceived().Add(*this, &PNSManager::OnMessageReceived);
  Push::Register();
}

void PNSManager::OnTokenReceived(const std::string& token) {
  pnsToken = token;
  AdjustEventHandler::SetDeviceToken(token);
}

void PNSManager::OnMessageReceived(const Push::Message& message) {
  const auto url = message.data.find("open_url");
  if (url == message.data.end() || !PromotedGames::IsSafeLink(url->second)) return;
  if (!message.opened || isPNSURLOpened_) return;
  isPNSURLOpened_ = true;
  Device::OpenLink(url->second);
}
