#include "gallery/PopupGallery.h"

#include "core/GameDatas.h"
#include "core/LevelLoader.h"
#include "core/data/Strings.h"
#include "engine/ComponentKind.h"
#include "engine/Resources.h"
#include "engine/input/Input.h"
#include "engine/input/Presses.h"
#include "engine/ui/Button.h"
#include "home/screens/WhatsNewPopup.h"
#include "state/Wallet.h"
#include "ui/BackKey.h"
#include "ui/TextLocalization.h"
#include "ui/currency/HeaderCoinHandler.h"
#include "ui/popups/ModalPopUp.h"
#include "ui/popups/ProgressFoundPopup.h"

using MyGame::CurrencyType;

static const ComponentType<PopupGallery> type;

void PopupGallery::OnCreate() { GameDatas::instance.Init(); }

void PopupGallery::OnStart() {
  const auto addAll = [this](std::string_view scene, std::string_view folder) {
    for (const std::string& path : Resources::ListTemplates(folder))
      AddPanel(std::string(scene), path.substr(path.rfind('/') + 1));
  };
  addAll(Strings::SCENE_POPUP, "popups");
  for (const std::string_view panel :
       {Strings::POPUP_IAP_WAIT_RESPONSE_POPUP, Strings::POPUP_RESTORE_WAIT_RESPONSE_POPUP})
    AddPanel("PopUp", std::string(panel));
  addAll(Strings::SCENE_NO_INTERNET, "alerts");
  for (const std::string_view panel :
       {Strings::POPUP_DIAMOND_ADDED, Strings::POPUP_TICKET_ADDED, Strings::POPUP_COIN_DIAMOND_ADDED,
        Strings::POPUP_COIN_TICKET_ADDED, Strings::POPUP_DIAMOND_TICKET_ADDED, Strings::POPUP_COMBO_ADDED,
        Strings::POPUP_RELAY_COINS_ADDED})
    AddPanel("NoInternet", std::string(panel));
  for (const std::string_view scene : {Strings::SCENE_CONSENT, Strings::SCENE_LOADING, Strings::SCENE_STORE})
    AddPanel(std::string(scene), "");
  AddButton("Modal", [this] {
    auto& modal = *Resources::Instantiate("ModalMessage", *overlay).Get<ModalPopUp>();
    modal.OnHidden = [&modal] { modal.node().Destroy(); };
    modal.Show(TextLocalization::Get("progress_restored"), TextLocalization::Get("cloud_popup"),
               TextLocalization::Get("continuebutton"));
  });
  for (const char* news : {"WhatsNewPopupMain", "WhatsNewPopupMainV2", "WhatsNewPopupVoting"})
    AddButton(news,
              [this, news] { Resources::Instantiate(news, *overlay).Get<WhatsNewPopup>()->ShowPopup({}); });
  AddButton("RateUsPanel", [this] { Resources::Instantiate("RateUsPanel", *overlay).SetActive(true); });
  AddButton("Snapshot", [this] { Resources::Instantiate("SnapshotDemo", *overlay); });
  AddButton("Progress", [this] { ChooseProgress(); });
}

void PopupGallery::AddButton(const std::string& name, std::function<void()> action) {
  Node& button = Resources::Instantiate("GalleryButton", *popups);
  button.SetName(name);
  button.GetBelow<Text>()->SetText(name);
  button.Get<Button>()->tap.Add(*this, std::move(action));
}

void PopupGallery::AddPanel(const std::string& scene, const std::string& panel) {
  AddButton(panel.empty() ? scene : panel, [scene, panel] { LevelLoader::LoadLevelAdditive(scene, panel); });
}

void PopupGallery::ChooseProgress() {
  Node& popup = Resources::Instantiate("ProgressFoundPopup", *overlay);
  const ProgressFoundData cloud{
      .CoinBalance = 24'800, .TicketBalance = 12, .DiamondBalance = 96, .LevelsPlayed = 41};
  popup.Get<ProgressFoundPopup>()->SetInfo(ProgressFoundData::OfThisDevice(), cloud, "auto",
                                           [&popup, this](std::optional<bool>) {
                                             popup.Destroy();
                                             TellRestored();
                                           });
}

void PopupGallery::TellRestored() {
  Node& popup = Resources::Instantiate("ProgressRestoredPopup", *overlay);
  popup.Get<ProgressRestoredPopup>()->Init("cloud", [&popup] { popup.Destroy(); });
}

void PopupGallery::OnFrame() {
  if (Input::KeyWentDown("Escape") && Presses::Admit()) BackKey::Press();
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
