#pragma once

#include <optional>

#include "engine/References.h"
#include "engine/graphics/Camera.h"
#include "engine/ui/Text.h"
#include "gallery/LookMaker.h"
#include "wardrobe/model/CharacterModel.h"
#include "wardrobe/model/CompanionModel.h"

// The page with dressed figures: it steps through looks of all themes, out of the content archives.
class GalleryLooks : public Component {
 public:
  Ref<Node> stage, wall;  // where the figure stands, and what hides it on the other pages
  Ref<Camera> lens;
  Ref<SpriteRenderer> place;
  Ref<Text> title, number;

  void NextLook() { Show(current_ + 1); }
  void FormerLook() { Show(current_ - 1); }
  void Pop();
  // An opponent in another look for the same theme stands beside the figure.
  void ShowRival(bool shown);
  // All looks in one picture, "looks.png" among the player's files.
  void SaveSheet();

  FIELDS(stage, wall, lens, place, title, number, NextLook, FormerLook, Pop, ShowRival, SaveSheet)

 protected:
  void OnEnable() override;
  void OnDisable() override;

 private:
  void Show(int look);
  Routine Dress(int look);
  Routine PhotographAll();

  CharacterModel& FigureFor(const MadeLook& look, bool isPlayer);
  void ShowPlace(SpritePointer picture);
  void Place(CharacterModel& figure, float side) const;

  std::optional<LookMaker> maker_;
  Ref<CharacterModel> figure_, rival_;
  Ref<CompanionModel> companion_;
  bool hasRival_ = false;
  int current_ = 0;
  Running dressing_;
};
