#pragma once

#include <functional>
#include <string>

#include "core/services/AppTrackingData.h"
#include "engine/References.h"
#include "engine/ui/Image.h"
#include "ui/popups/ScreenPopup.h"

namespace Zelq::ATT {

struct ATTSkin {
  std::string FontStyle;
  SpritePointer Border, Bg, gdprCharacter, gameOverCharacter, Logo, ButtonEnableATT, ButtonDisableATT;
  FIELDS(FontStyle, Border, Bg, gdprCharacter, gameOverCharacter, Logo, ButtonEnableATT, ButtonDisableATT)
};

class AppTrackginTransperencyView final : public Component {
 public:
  Ref<ScreenPopup> popup;
  Ref<Image> imgBorder, imgBg, imgGdprCharacter, imgGameOverCharacter, imgLogo, btnEnableAtt, btnDisableAtt;
  Ref<Node> gdprView, gameOverView;
  FIELDS(popup, imgBorder, imgBg, imgGdprCharacter, imgGameOverCharacter, imgLogo, btnEnableAtt,
         btnDisableAtt, gdprView, gameOverView, OnAccept, OnDeny)

  void ApplySkin(const ATTSkin& skin);
  void Show(ATTPrimerSource source);
  void OnAccept();
  void OnDeny();
};

// The primer: before a phone asks whether ads may follow the player, it tells her why. This phone never does,
// and so nothing opens it but "OlderGallery".
class AppTrackingTransparencyApplication final : public Component {
 public:
  // Made from the template "TrackingPrimer" when there is none; it stays for the run.
  static AppTrackingTransparencyApplication& Instance();

  Ref<AppTrackginTransperencyView> ATTView;
  FIELDS(ATTView)

  AppTrackingData Model;
  std::function<void(ATTPrimerState)> OnATTConsentReceivedCallback;

  void CheckATT();
  bool CanShow() const { return !Model.IsCompleted(); }
  void InitAppTracking();
  void NotifyATTController(ATTPrimerState state);

 private:
  void OnAnswer(ATTPrimerState state);
  void UpdateUIManager() const;
  void Report(std::string_view action, std::string_view button) const;
};

}  // namespace Zelq::ATT
