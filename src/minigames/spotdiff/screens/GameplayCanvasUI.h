#pragma once

#include <string_view>

#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Dropdown.h"
#include "engine/ui/Image.h"
#include "minigames/screens/DontGiveUpGenericPopup.h"
#include "minigames/screens/HeartPumpTween.h"
#include "minigames/spotdiff/screens/GameplayCompletePopup.h"
#include "minigames/spotdiff/screens/HowToPlayPopup.h"
#include "minigames/spotdiff/screens/SpotPurse.h"

namespace ZelqPlugin::STD {

// All that stands around the two pictures: lives, counter, hint, the ways out and the popups.
class GameplayCanvasUI final : public Component {
 public:
  Ref<Text> levelText, livesText, differenceFoundText, freeHintCount;
  Ref<Node> hintVideoIcon, trailEffect, trails, popupPanel, debugPanel;
  Ref<HeartPumpTween> heartPumpTween;
  Ref<Image> tickImage;
  Ref<HowToPlayPopup> howToPlayPopup;
  Ref<SpotPurse> purse;
  Ref<Dropdown> debugDropDownPanel;
  // How fast a find flies to the counter, in units a second.
  float spotFoundEffectSpeed = 2200;

  void OnClickHintButton();
  void OnClickHowToPlayButton();
  void OnClickCloseButton() { AskToGiveUp("close"); }
  void OnClickBackButton() { AskToGiveUp("back"); }
  void OnClick_DEBUG_ShowAllSpot();
  void OnDebugLevelChosen(int index);
  FIELDS(levelText, livesText, differenceFoundText, freeHintCount, hintVideoIcon, trailEffect, trails,
         popupPanel, debugPanel, heartPumpTween, tickImage, howToPlayPopup, purse, debugDropDownPanel,
         spotFoundEffectSpeed, OnClickHintButton, OnClickHowToPlayButton, OnClickCloseButton,
         OnClickBackButton, OnClick_DEBUG_ShowAllSpot, OnDebugLevelChosen)

  void ShowLevel(int level, int differences);
  void UpdateLives(int lives, bool playAnim);
  // A find is counted when its spark has arrived.
  void OnDifferenceFound(const Node& spot) { Start(FlyToCounter(spot.position())); }
  // Without any, the button shows that it takes a video.
  void ToggleFreeHintCount(int left);

  void ShowHowToPlayPopup(bool autoOpen);
  void ShowLevelCompletePopup();
  bool HasPopup() const;
  void CheckForDeviceBackButton();
  void InitDebugDropdown();

 private:
  Routine FlyToCounter(Vec3 from);
  void ShowCount();
  void AskToGiveUp(std::string_view button);
  void GiveUp();
  void PlayOn();

  Ref<GameplayCompletePopup> gameplayCompletePopup_;
  Ref<DontGiveUpGenericPopup> dontGiveUpGenericPopup_;
  int counted_ = 0, differences_ = 0;
};

}  // namespace ZelqPlugin::STD
