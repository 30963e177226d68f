#pragma once

#include <string_view>
#include <vector>

#include "engine/References.h"
#include "styling/StylingState.h"

namespace Zelq::RecycledOutfit {
class RecycleButtonHandler;
}
class BeforeAndAfter;
class CanvasCamera;
class CategoryTabs;
class CharacterModel;
class CompanionFlowHandler;
class EventInfo;
class LevelInfoPanel;
class LockPanels;
class LookPreview;
class PauseScreen;
class StoragePermission;
class TogglePreviewLockedPopup;
class TutorialManager;

// The styling screen, on which the player dresses the model of one level. It sets the level up, holds the
// screen's parts together and hands out the back key; each part is a component of its own.
class InGameScript final : public Component, public StylingState {
 public:
  static Ref<InGameScript> instance;
  // 1 once the player has been told that something mandatory is missing: from then on it is marked.
  static inline int mandatoryState = 0;
  // The score card has been reported for this preview.
  static inline bool StyleScoreEventTriggered = false;

  // ---- Its parts
  Ref<CategoryTabs> tabs;
  Ref<LockPanels> lockPanels;
  Ref<CanvasCamera> canvasCamera;
  Ref<BeforeAndAfter> beforeAndAfter;
  Ref<LookPreview> preview;
  Ref<CompanionFlowHandler> companionFlow;
  Ref<Zelq::RecycledOutfit::RecycleButtonHandler> recycleButtonHandler;
  Ref<LevelInfoPanel> levelInfoPanel;
  Ref<StoragePermission> storagePermission;
  Ref<PauseScreen> pauseScreen;
  Ref<TogglePreviewLockedPopup> togglePreviewLockPopup, togglePreviewLockColorPopup;
  Ref<TutorialManager> tutorialManager;

  // ---- Its frame
  Ref<Node> m_gamelayArea;  // in the world: where figures stand
  Ref<Node> HUD;            // all controls of styling; they leave for the preview
  Ref<Node> purseArea;      // where the surprise shows the purse
  Ref<Node> sidePanel, toolPanel, canvasShiftButton;
  Ref<Node> PreviewButton, PreviewButtonGrey;
  Ref<Node> m_particleSystemEffect, m_particleSystemEffectMakeup;

  // ---- The level
  // The look being put together.
  static EventInfo& myEvent();
  static const std::vector<MyGame::Category>& ItemCategory();
  static bool IsMakeupLevel();
  // From the screen's start on.
  CharacterModel& ingameModel() const;
  // One more of her, as she comes to the stylist.
  CharacterModel& CreateModel();
  // Back to the background that the level began with.
  void SetDefaultBg();

  // ---- The brief
  void OnClickShowTip();
  // The opponent is found, and the duel begins.
  void StartOnlineTimer(bool offersSurprise = true);

  // ---- What is mandatory
  // As the look was when `OnUpdateMandatoryItem` was last raised.
  bool AllMandatoryItemApplied() const { return allMandatoryItemApplied_; }
  // Shows the preview button, or the grey one while something is missing or on trial.
  void InitPreviewButton();
  // The grey button.
  void showTogglePreviewLockPopup();
  // Opens the first category that is missing.
  void LetsStyle();
  void TriggerFirebaseEventToastPopup(bool letStyle);

  // The model sparkles while she wears something that does.
  void ToggleParticleEffect();

  // ---- On which side the categories are
  void SetCanvasPanelPos();
  void ShowCanvasShiftPopup();

  // ---- Leaving
  // Closes the level's archives, over a few frames.
  void UnloadBundles();
  void OnBackButtonHandler();
  void OnPauseButtonTap() { PauseGame("pause_button"); }
  void PauseGame(std::string_view source);

  FIELDS(tabs, lockPanels, canvasCamera, beforeAndAfter, preview, companionFlow, recycleButtonHandler,
         levelInfoPanel, storagePermission, pauseScreen, togglePreviewLockPopup, togglePreviewLockColorPopup,
         tutorialManager, m_gamelayArea, HUD, purseArea, sidePanel, toolPanel, canvasShiftButton,
         PreviewButton, PreviewButtonGrey, m_particleSystemEffect, m_particleSystemEffectMakeup,
         OnClickShowTip, showTogglePreviewLockPopup, ShowCanvasShiftPopup, OnPauseButtonTap)

 protected:
  void OnCreate() override;
  void OnStart() override;
  void OnDestroy() override;

 private:
  void setEventDetails();
  void LeaveRoomForTheBanner();
  void UpdateMandatoryItem(bool canRefresh, int state);
  bool CanPause() const;

  Ref<CharacterModel> m_playerCharacter;
  bool allMandatoryItemApplied_ = false;
};

// For its parts: the one that is open.
inline InGameScript& StylingScreen() { return *InGameScript::instance; }
