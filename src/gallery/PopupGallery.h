#pragma once

#include "engine/References.h"
#include "engine/ui/Text.h"
#include "ui/currency/CurrencyTransactionAnim.h"
#include "ui/popups/ToastMessage.h"

// Opens every popup of the game at a tap, each with a button of its name.
class PopupGallery final : public Component {
 public:
  Ref<Node> popups, overlay, earn, toast;
  Ref<ToastMessage> bubble;
  Ref<CurrencyTransactionAnim> coinFlight, diamondFlight, ticketFlight;

  void Earn();
  void Toast();
  FIELDS(popups, overlay, earn, toast, bubble, coinFlight, diamondFlight, ticketFlight, Earn, Toast)

 protected:
  void OnCreate() override;
  void OnStart() override;
  void OnFrame() override;

 private:
  void AddButton(const std::string& name, std::function<void()> action);
  void AddPanel(const std::string& scene, const std::string& panel);
  void ChooseProgress();
  void TellRestored();
};
