#include "gallery/PopupGallery.h"

#include "core/GameDatas.h"
#include "core/LevelLoader.h"
#include "core/Strings.h"
#include "engine/ComponentKind.h"
#include "engine/Resources.h"
#include "engine/input/Input.h"
#include "engine/ui/Button.h"
#include "state/Wallet.h"
#include "ui/currency/HeaderCoinHandler.h"
#include "ui/popups/NoInternetAlert.h"
#include "ui/popups/PopUp.h"

using MyGame::CurrencyType;

static const ComponentType<PopupGallery> type;

void PopupGallery::OnCreate() { GameDatas::instance.Init(); }

void PopupGallery::OnStart() {
  const auto addAll = [this](std::string_view scene, std::string_view folder) {
    for (const std::string& path : Resources::List(folder))
      AddButton(std::string(scene), path.substr(path.rfind('/') + 1));
  };
  addAll(Strings::SCENE_POPUP, "templates/popups");
  AddButton("PopUp", std::string(Strings::POPUP_IAP_WAIT_RESPONSE_POPUP));
  addAll(Strings::SCENE_NO_INTERNET, "templates/alerts");
  for (const std::string_view panel : {Strings::POPUP_DIAMOND_ADDED, Strings::POPUP_COMBO_ADDED})
    AddButton("NoInternet", std::string(panel));
}

void PopupGallery::AddButton(const std::string& scene, const std::string& panel) {
  Node& button = Resources::Instantiate("GalleryButton", *popups);
  button.SetName(panel);
  button.GetBelow<Text>()->SetText(panel);
  button.Get<Button>()->tap.Add(*this, [scene, panel] { LevelLoader::LoadLevelAdditive(scene, panel); });
}

void PopupGallery::OnFrame() {
  if (!Input::KeyWentDown("Escape")) return;
  if (PopUp::instance)
    PopUp::instance->OnBackButtonHandler();
  else if (NoInternetAlert::Instance)
    NoInternetAlert::Instance->OnBackButtonHandler();
}

void PopupGallery::Earn() {
  Wallet::Earn({{CurrencyType::Coin, 500}, {CurrencyType::Diamond, 5}, {CurrencyType::Ticket, 3}});
  const auto* header = node().GetBelow<HeaderCoinHandler>();
  coinFlight->StartAnimation(CurrencyType::Coin, 500, earn.get(), header->CoinEffectPoint());
  diamondFlight->StartAnimation(CurrencyType::Diamond, 5, earn.get(), header->DiamondEffectPoint());
  ticketFlight->StartAnimation(CurrencyType::Ticket, 3, earn.get(), header->TicketEffectPoint());
}

void PopupGallery::Toast() {
  bubble->Show("Tap a colour to see it on the dress!", *toast, ToastMessage::ToastSize::Medium, false,
               {0, 160, 0});
}
