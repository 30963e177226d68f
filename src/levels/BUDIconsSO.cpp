#include "levels/BUDIconsSO.h"

#include "core/data/ByMode.h"
#include "engine/Resources.h"
#include "state/facades/ZelqGameConstants.h"

static bool IsNewLayout() { return ZelqGameConstants::ToggleNewBUDLayout; }

const BUDIconsSO::Look& BUDIconsSO::Of(GameMode mode) const {
  const ByMode<const Look*> looks{&SinglePlayer, &Multiplayer, &SuperStarStudio,
                                  &SpecialEvent, &VotingEvent, &SpecialEvent};
  return mode == GameMode::NONE ? MoreGames : *looks[mode];
}

SpritePointer BUDIconsSO::GetIcon(GameMode mode) const {
  return Resources::Sprite(IsNewLayout() ? Of(mode).newIcon : Of(mode).icon);
}
SpritePointer BUDIconsSO::GetBackPatch(GameMode mode) const { return Resources::Sprite(Of(mode).backPatch); }

Color BUDIconsSO::GetOverlayColor(GameMode mode) const {
  Color color;
  ParseColor(IsNewLayout() ? Of(mode).newColor : Of(mode).color, color);
  return color;
}
