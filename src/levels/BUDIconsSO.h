#pragma once

#include <string>
#include <string_view>

#include "core/data/GameTypes.h"
#include "engine/Geometry.h"
#include "engine/graphics/Sprite.h"

// How each mode is shown where the player switches between them.
struct BUDIconsSO {
  static constexpr std::string_view AssetPath = "BUDIconsRef";

  struct Look {
    std::string icon, backPatch;  // pictures, by their paths
    std::string color;
    FIELDS(icon, backPatch, color)
  };
  Look SinglePlayer, Multiplayer, SuperStarStudio, SpecialEvent, VotingEvent, MoreGames;
  FIELDS(SinglePlayer, Multiplayer, SuperStarStudio, SpecialEvent, VotingEvent, MoreGames)

  SpritePointer GetIcon(GameMode mode) const;
  SpritePointer GetBackPatch(GameMode mode) const;
  Color GetOverlayColor(GameMode mode) const;

 private:
  const Look& Of(GameMode mode) const;
};
