#pragma once

#include <functional>
#include <optional>
#include <string>

#include "engine/References.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "ui/popups/ProgressFoundData.h"

// One side of the choice: what the player has there.
class RestoreInfoUI final : public Component {
 public:
  Ref<Text> coinCount, diamondCount, ticketCount, levelCount;
  FIELDS(coinCount, diamondCount, ticketCount, levelCount)

  void SetInfo(const ProgressFoundData& data);
};

// Lets the player choose between the progress on this device and that in the cloud. Whoever made it removes
// it once it has answered.
class ProgressFoundPopup final : public Component {
 public:
  Ref<RestoreInfoUI> cloudInfoUI, deviceInfoUI;
  Ref<Image> cloudBtn, deviceBtn;
  SpritePointer greySprite, greenSprite;
  Ref<Node> loadingPatch;  // covers the popup while it fills

  void OnClickCloudButton() { Answer(true, "cloud"); }
  void OnClickDeviceButton() { Answer(false, "device"); }
  void OnClickCloseButton() { Dismiss("close"); }
  void OnClickDeviceBackButton() { Dismiss("device_back"); }
  FIELDS(cloudInfoUI, deviceInfoUI, cloudBtn, deviceBtn, greySprite, greenSprite, loadingPatch,
         OnClickCloudButton, OnClickDeviceButton, OnClickCloseButton, OnClickDeviceBackButton)

  // The callback gets true for the copy in the cloud, and nothing when the player puts the question off.
  // `source`: what opened the popup.
  void SetInfo(const ProgressFoundData& deviceData, const ProgressFoundData& cloudData, std::string source,
               std::function<void(std::optional<bool>)> callback);

 protected:
  void OnCreate() override { loadingPatch->SetActive(true); }

 private:
  Routine Uncover();
  void Answer(bool cloud, std::string_view button);
  void Dismiss(std::string_view button);

  std::string sourceEvent_;
  std::function<void(std::optional<bool>)> eventCallback_;
};

// Tells that the player's progress is there again.
class ProgressRestoredPopup final : public Component {
 public:
  Ref<Text> m_title, m_description;

  void OnClickContinueButton() { Finish("continue"); }
  void OnClickCloseButton() { Finish("close"); }
  void OnClickDeviceBackButton() { Finish("device_back"); }
  FIELDS(m_title, m_description, OnClickContinueButton, OnClickCloseButton, OnClickDeviceBackButton)

  // "cloud" or "device": what the player goes on with.
  void Init(std::string restoreType, std::function<void()> callback);

 protected:
  void OnStart() override;

 private:
  void Finish(std::string_view button);

  std::string restoreType_;
  std::function<void()> popupCloseCallback_;
};
