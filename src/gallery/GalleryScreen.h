#pragma once

#include <string>

#include "engine/References.h"
#include "engine/SceneEvents.h"
#include "engine/sound/AudioSource.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"

// Shows every control and every effect of the engine once, on a few pages with tabs.
class GalleryScreen : public Component {
 public:
  std::vector<Ref<Node>> pages;
  Ref<Text> coins, sliderValue;
  Ref<Slider> progress;
  Ref<CanvasGroup> toast, dialog;
  Ref<Text> toastText;
  Ref<AudioSource> speaker;
  Ref<Image> wall, formerWall;
  Ref<Node> topHat;

  void ShowPage(int number);
  void Say(const std::string& message);
  // Offers a picture of the screen to other apps.
  void Share();
  void SetSound(bool on);
  // Goes to another background.
  void Visit(const std::string& place);
  void WearHat(bool on) { topHat->SetActive(on); }
  void Greet(const std::string& name);
  void GreetInLanguage(int number);
  void ShowSliderValue(float value);
  void FillBar();
  void AddCoins();
  void OpenDialog();
  void CloseDialog();

  FIELDS(pages, coins, sliderValue, progress, toast, dialog, toastText, speaker, wall, formerWall, topHat,
         ShowPage, Say, Share, SetSound, Visit, WearHat, Greet, GreetInLanguage, ShowSliderValue, FillBar,
         AddCoins, OpenDialog, CloseDialog)

 protected:
  void OnFrame() override;

 private:
  Routine Toast(std::string message);
  Routine LeaveDialog();

  int coinCount_ = 12480;
  Running shownToast_;
};
