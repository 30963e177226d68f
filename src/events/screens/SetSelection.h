#pragma once

#include "engine/Tween.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Slider.h"
#include "events/screens/SetViews.h"
#include "ui/BackKey.h"
#include "ui/widgets/SmallEffects.h"

// An event or a challenge in the selection: its poster and name, and how far the player has come in it.
class SetCard final : public Component {
 public:
  Ref<SetPoster> poster;
  Ref<LevelGauge> gauge;
  Ref<Slider> slider;
  Ref<Text> titleText, starsText;
  Ref<Node> playLabel, replayLabel, newTag, handClick;
  FIELDS(poster, gauge, slider, titleText, starsText, playLabel, replayLabel, newTag, handClick,
         inOnClickButton)

  void setData(const SetHandler& set, int index, bool isThumbnail);

  void inOnClickButton() { OnTap.Raise(); }
  Event<> OnTap;
};

// The shop window of a set: its first entries large, the others small. A tap enters one.
class SetSelection : public Component {
 public:
  Ref<ScrollView> scrollRect;
  Ref<Node> parent, thumbnailParent, featuredHeading, moreHeading;
  Ref<AppearImageEffect> moveUpObject;
  // From so far down the way to the top is offered.
  float scrollThreshold = 0.7f;
  FIELDS(scrollRect, parent, thumbnailParent, featuredHeading, moreHeading, moveUpObject, scrollThreshold,
         OnBackPressed, MoveUp)

  void OnBackPressed();
  void MoveUp();

 protected:
  struct Twin {
    GameMode mode;
    BackRank rank;
    // For the reports: how the player came here, and what is told instead unless the mega gift led her.
    const std::string& source;
    const char* ownSource;
    void (*reportShown)(std::string_view status, std::string_view buttonName);
    void (*reportTap)(int index, std::string_view status);
    void (*reportBack)(std::string_view source, bool isButton);
    // Kept for the run; 1 is the top.
    float& ScrolledPostion;
  };
  explicit SetSelection(const Twin& twin) : twin_(twin) {}

  void OnCreate() override;
  void OnStart() override;
  void OnFrame() override;

 private:
  SetHandler& set() const { return *SetHandler::Of(twin_.mode); }
  void MakeCards();
  Routine loadScrollPosion();
  void SaveScrollPosition() const { twin_.ScrolledPostion = scrollRect->NormalisedPosition().y; }
  void LoadChallenge(int index);
  const char* Status() const;

  const Twin twin_;
  Tween tween_;
};
