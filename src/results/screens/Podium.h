#pragma once

#include "engine/References.h"
#include "engine/Tween.h"
#include "engine/graphics/Camera.h"
#include "styling/screens/Backdrop.h"
#include "wardrobe/model/CharacterModel.h"

// One side of a face-off: a figure in its place, and the camera that sees these two alone. Its template is
// "DuelSide".
class Podium final : public Component {
 public:
  bool isPlayer = true;
  Ref<Camera> lens;
  Ref<Backdrop> place;
  Ref<SpriteRenderer> cover;  // the place once more, over a figure that fades
  Ref<SpriteRenderer> foot;   // in which the place ends behind panels
  Ref<Node> walk, godRays;
  FIELDS(isPlayer, lens, place, cover, foot, walk, godRays)

  // The level's model in this side's look or the one given, out of sight; it takes the place of an earlier
  // one.
  void Dress(CharacterModel::Stage stage = CharacterModel::Stage::ChallengeCompare,
             EventInfo* look = nullptr);
  CharacterModel& figure() const { return *figure_; }
  void ApplyPlayersLook(EventInfo* look = nullptr);
  // From its side of the screen to the middle of its view.
  Tween MoveModel(float seconds);
  void StandStill();
  // The winner's shines, and the other's place is dimmed.
  void Light(bool hasWon, float seconds);
  void PopBackground();

  struct Framing {
    float left = 0, right = 0;  // of the screen's width
    Ref<Node> frame;            // on the canvas: as large as the subject may be, and at its height
    Rect subject;               // in the figure's units
    bool isPortrait = false;
    // On the canvas: panels hide the place up to its upper edge. Without it the place fills the screen.
    Ref<Node> panels = {};
  };
  void Frame(const Framing& framing, float seconds);
  // With the whole screen to itself.
  void FrameAlone(Node& frame, float seconds, Node* panels = nullptr) {
    Frame({0, 1, frame, IsPortrait() ? Face() : Outline(), IsPortrait(), panels}, seconds);
  }
  // Of a make-up level only the face is shown.
  static bool IsPortrait();
  // ---- In the figure's own units
  static Rect Face();
  // All that is drawn of it.
  Rect Outline() const;

  // ---- Points of the screen
  Vec3 PlaceOf(MyGame::Category category) const;
  Vec3 AboveHead() const;

 protected:
  void OnLateFrame() override;

 private:
  // In pixels: the edges of its part of the screen, where the subject's middle is seen, and how much is
  // hidden below.
  struct View {
    float left = 0, right = 0, height = 0, pixelsPerUnit = 1, hidden = 0;
  };
  View WantedView() const;
  Vec3 OnScreen(Vec3 ofFigure) const;

  Ref<CharacterModel> figure_;
  Framing framing_;
  View view_, from_;
  float way_ = 1;  // from `from_` to the wanted view
  float swell_ = 1;
  Tween gliding_, lighting_;
};
