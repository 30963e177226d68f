#pragma once

#include <string>
#include <string_view>

#include "ads/screens/StoredPicture.h"
#include "core/data/GameTypes.h"
#include "engine/References.h"
#include "results/LevelResult.h"

// The ways on from a result: the next level, the same once more, the list, home, and the side doors. All
// count from the level that was played, so that one that was refused leaves no trace.
class EndScreenNavigation final : public Component {
 public:
  Ref<Node> ways, loadingPatch, m_levelSelectButton, m_replayButton;
  // A picture of another of the makers' games: the next one at each result.
  Ref<StoredPicture> twirloImage;
  FIELDS(ways, loadingPatch, m_levelSelectButton, m_replayButton, twirloImage, OnClickNextButton,
         OnClickReplay, OnClickHome, OnClickLevelSelectionButton, OnBackPressed, LoadMPNextLevel,
         LoadStyleDiaryNextLevel, LoadSSSNextLevel, openStore, onClickSettingBtn, OpenProfile, openFeedBack,
         OnInstagramBtnClick, OnRemindLaterClick, Twirlo, RewardDoubleCoins)

  // An event's gift leads on before the ways are shown.
  void CountFrom(const LevelResult& result);
  void Show(const LevelResult& result);

  void OnClickNextButton();
  void OnClickReplay();
  void OnClickHome();
  void OnClickLevelSelectionButton();
  void OnBackPressed();
  void LoadLevelList();
  void StartNextSPLevel(int position);
  void StartNextMPLevel(int position);

  // ---- For popups that lead on: to the first level that is still to be played there
  void LoadMPNextLevel();
  void LoadStyleDiaryNextLevel();
  void LoadSSSNextLevel();
  void LoadSpecialEventNextLevel();

  // ---- Side doors
  void openStore();
  void onClickSettingBtn();
  void OpenProfile();
  void openFeedBack();
  void OnInstagramBtnClick();
  void OnRemindLaterClick();
  void Twirlo();
  void RewardDoubleCoins();

 private:
  // In the two modes whose levels have no lock, and which the fast track serves.
  void StartNextOpenLevel(int position);
  void StartNextSSSLevel(int position);
  void LoadVotingNextLevel(int position);
  void LeaveForList();
  void Launch(std::string_view source);
  void KeepLevel();
  Routine KeepLevelAfterNotice();
  void DisableLoadingPatch() { loadingPatch->SetActive(false); }
  bool IsLeaving() const;

  LevelResult result_;
  std::string twirloClickURL_;
  GameMode played_ = GameMode::NONE;
  bool hasLeft_ = false;
};
