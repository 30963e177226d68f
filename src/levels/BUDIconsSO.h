#pragma once

#include <string>
#include <string_view>

#include "core/data/GameTypes.h"
#include "engine/Geometry.h"
#include "engine/graphics/Sprite.h"

// How each mode is shown where the player switches between them.
struct BUDIconsSO {
  static constexpr std::string_view AssetPath = "BUDIconsRef";

  // Pictures stand by their paths. The bar's new layout has icons and colours of its own.
  struct Look {
    std::string icon, newIcon, backPatch;
    std::string color, newColor;
    FIELDS(icon, newIcon, backPatch, color, newColor)
  };
  Look SinglePlayer, Multiplayer, SuperStarStudio, SpecialEvent, VotingEvent, MoreGames;
  FIELDS(SinglePlayer, Multiplayer, SuperStarStudio, SpecialEvent, VotingEvent, MoreGames)

  SpritePointer GetIcon(GameMode mode) const;
  SpritePointer GetBackPatch(GameMode mode) const;
  Color GetOverlayColor(GameMode mode) const;

 private:
  const Look& Of(GameMode mode) const;
};
