#pragma once

#include "events/screens/SetHomeCard.h"

namespace Zelq::SpecialChallenge {

// The challenges on the home screen. A lock only hides the play button: the card still opens.
class ChapterSelectUI final : public SetHomeCard {
 public:
  Ref<SetLoadingPopup> specialChallengeLoading;
  FIELDS(specialChallengeLoading, OpenSpecialChallenge)

  ChapterSelectUI() : SetHomeCard(GameMode::SpecialChallenge) {}

  void InitChapterSelect() { HandleLayout(); }
  void OpenSpecialChallenge();

 private:
  void OnLaidOut() override { newTag->SetActive(set().IsAvailable()); }
  std::string TimeLeft(const EntryProgression& first) const override { return first.getRemainingTime1(); }
};

// A plain card that only leads to the challenges.
class ChapterSelectDefaultUI final : public Component {
 public:
  Ref<SetLoadingPopup> specialChallengeLoading;
  FIELDS(specialChallengeLoading, OpenSpecialChallenge)

  void OpenSpecialChallenge();
};

}  // namespace Zelq::SpecialChallenge
