#pragma once

#include "events/SetHandler.h"
#include "rewards/screens/RewardCurrencyPrefabHandler.h"
#include "ui/popups/ScreenPopup.h"

// What an event or a challenge is about. It comes up by itself at the first visit.
class SpecialEventInfo final : public Component {
 public:
  Ref<Image> headerImage;
  Ref<Text> infoTitle, descriptionText;
  FIELDS(headerImage, infoTitle, descriptionText, OnClickCloseButton, OnClickLetStyleButton)

  // Without a picture it has nothing to tell.
  static bool HasPicture(const SetHandler& set);
  void OnEnablePanel(const SetHandler& set, bool automatic);
  bool panelActive() const { return Get<ScreenPopup>()->IsShown(); }

  void OnClickCloseButton() { Close("close"); }
  void OnClickLetStyleButton() { Close("let's style"); }

 protected:
  void OnDisable() override;

 private:
  void Close(const char* button);

  const char* source_ = "levelselect";
};

// What the mega gift holds.
class MegaRewardInfoPopup final : public Component {
 public:
  Ref<RewardCurrencyPrefabHandler> rewards;
  Ref<Text> toWinText;
  Ref<Node> laterText;
  FIELDS(rewards, toWinText, laterText, close, letsPlay)

  void openMegaRewardInfoPopup(const SetHandler& set);
  bool isActive() const { return Get<ScreenPopup>()->IsShown(); }

  void close() { Close("close"); }
  void letsPlay() { Close("lets_play"); }

 private:
  void Close(const char* button);
};
