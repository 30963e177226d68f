#include "levels/BUDIconsSO.h"

#include "engine/Resources.h"

const BUDIconsSO::Look& BUDIconsSO::Of(GameMode mode) const {
  switch (mode) {
    case GameMode::SinglePlayer: return SinglePlayer;
    case GameMode::Multiplayer: return Multiplayer;
    case GameMode::SuperstarStudio: return SuperStarStudio;
    case GameMode::SpecialEvents:
    case GameMode::SpecialChallenge: return SpecialEvent;
    case GameMode::Voting: return VotingEvent;
    default: return MoreGames;
  }
}

SpritePointer BUDIconsSO::GetIcon(GameMode mode) const { return Resources::Sprite(Of(mode).icon); }
SpritePointer BUDIconsSO::GetBackPatch(GameMode mode) const { return Resources::Sprite(Of(mode).backPatch); }

Color BUDIconsSO::GetOverlayColor(GameMode mode) const {
  Color color;
  ParseColor(Of(mode).color, color);
  return color;
}
