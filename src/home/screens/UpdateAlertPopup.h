#pragma once

#include "base/Event.h"
#include "engine/References.h"
#include "ui/popups/PopupTransaction.h"

// Tells the player that there is a newer version of the game.
class UpdateAlertPopup final : public Component {
 public:
  // Once in a run, and a few times in all. True: there is a newer version to tell of.
  static bool TakeTurn();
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
