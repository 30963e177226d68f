#pragma once

#include "engine/References.h"
#include "engine/graphics/Camera.h"

class CharacterModel;
class EventInfo;
struct Table;

namespace Zelq::RecycledOutfit {

// The side-by-side view of an upcycled item: a second model, who wears what it was made from, and a camera
// for each of the two. They stand on the same spot, on layers of their own.
class RecycleEnvironment final : public Component {
 public:
  Ref<Camera> leftModelCamera, rightModelCamera;
  FIELDS(leftModelCamera, rightModelCamera)

  static RecycleEnvironment& SpawnEnvironment(Node& parent);

  // The whole look, but for the one piece.
  void CopyModelItems(EventInfo look, const Table& upcycled);
  void ToggleRecycleAssets(bool active);

 protected:
  void OnLateFrame() override;

 private:
  void SpawnCharacter();

  Ref<CharacterModel> characterModel;
};

}  // namespace Zelq::RecycledOutfit
