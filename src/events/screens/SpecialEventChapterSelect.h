#pragma once

#include "events/screens/SetHomeCard.h"

// One event in the row under the home screen's card: a tap leads straight to its levels.
class SpecialEventHomeScreenItem final : public Component {
 public:
  Ref<SetPoster> poster;
  Ref<Image> whitePatch;
  Ref<Text> titleText;
  Ref<Node> playButton, ReplayButton;
  FIELDS(poster, whitePatch, titleText, playButton, ReplayButton, OpenSpecialEvent)

  void setData(int index);
  void OpenSpecialEvent();

 protected:
  void OnCreate() override;

 private:
  void OnLanguageChanged();

  int index_ = 0;
};

// The events on the home screen: the card, and a tile for each.
class SpecialEventChapterSelect final : public SetHomeCard {
 public:
  Ref<Node> row, tiles;
  FIELDS(row, tiles)

  SpecialEventChapterSelect() : SetHomeCard(GameMode::SpecialEvents) {}

  static void ReportButton(GameAction action);
  // The player has chosen the events on the home screen, there or at the place that is named.
  static void ReportChoice(std::string_view firstTapSource);

 private:
  void OnLaidOut() override;
  std::string TimeLeft(const EntryProgression& first) const override { return first.getRemainingTime(); }
};
