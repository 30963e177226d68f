#pragma once

#include "base/Event.h"
#include "engine/References.h"
#include "ui/popups/PopupTransaction.h"

// Tells the player that there is a newer version of the game.
class UpdateAlertPopup final : public Component {
 public:
  // The player isn't told again after so many times.
  static constexpr int mostTimes = 4;
  static Event<> OnPopupClosedEvent;

  Ref<PopupTransaction> popupTransaction;

  void OnClickUpdate();
  void OnClickClose();
  void OnClickDeviceBackButton();
  FIELDS(popupTransaction, OnClickUpdate, OnClickClose)

 protected:
  void OnStart() override;

 private:
  void Close();

  bool closeCalled_ = false;
};
