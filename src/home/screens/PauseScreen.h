#pragma once

#include <string_view>

#include "ads/screens/PromotionCorners.h"
#include "engine/References.h"
#include "ui/popups/ScreenPopup.h"

// Lies over a level while the player takes a break. From here she goes on, begins the level anew or leaves
// it; whatever would cost her the look asks first.
class PauseScreen final : public Component {
 public:
  Ref<ScreenPopup> m_panel, m_confirmReplay;
  Ref<ScreenPopup> m_confirmLevelSelct;  // for the way home too
  Ref<PauseScreenPromotion> pausePromo;

  bool IsActive() const { return m_panel->IsShown(); }
  // While a question is open, either value only closes that.
  void SetActivatePauseScreen(bool active);
  void OnBackButtonHandler();
  // With what the player has tapped, or why it came.
  void Report(std::string_view action, std::string_view buttonName) const;

  // ---- Its buttons
  void OnResume() { CloseBy("resume"); }
  void OnCloseButton() { CloseBy("close"); }
  void OnReplay();
  void OnLevelSelect() { AskWhetherToLeave(false); }
  void OnClickHomeButton() { AskWhetherToLeave(true); }
  void OnSettingButton();
  void OnInstagramBtnClick();

  // ---- The answers
  void StartReplayLevel();
  void OnClickReplayNo() { Answer(*m_confirmReplay, "no"); }
  void ShowLevelSelect();
  void OnClickLevelSelectNo() { Answer(*m_confirmLevelSelct, "no"); }

  FIELDS(m_panel, m_confirmReplay, m_confirmLevelSelct, pausePromo, OnResume, OnCloseButton, OnReplay,
         OnLevelSelect, OnClickHomeButton, OnSettingButton, OnInstagramBtnClick, StartReplayLevel,
         OnClickReplayNo, ShowLevelSelect, OnClickLevelSelectNo, OnBackButtonHandler)

 protected:
  void OnCreate() override;
  void OnStart() override;

 private:
  void CloseBy(std::string_view buttonName);
  void AskWhetherToLeave(bool forHome);
  void Answer(ScreenPopup& question, std::string_view action);
  void ReportQuestion(const ScreenPopup& question, std::string_view action) const;
  std::string_view WayOut() const { return onClickHomeBtn_ ? "pause_home" : "pause_levelselect"; }

  bool onClickHomeBtn_ = false, IAPDisplayed_ = false;
};
