#include "results/Opponent.h"

#include <algorithm>

#include "base/Random.h"
#include "content/AssetsReferenceHolder.h"
#include "core/GameManager.h"
#include "core/data/Strings.h"
#include "engine/Resources.h"
#include "events/SetMode.h"
#include "wardrobe/model/HairColorConfiguration.h"

namespace {

std::vector<SpritePointer> Faces() {
  const auto holder = Resources::Data<AssetsReferenceHolder>("BotAvatarPicture_Android");
  return holder ? holder->m_assetsObjectsList : std::vector<SpritePointer>();
}

template <class List>
typename List::value_type AnyOf(const List& list) {
  if (list.empty()) return {};
  return Random::OneOf(list);
}

}  // namespace

Opponent Opponent::Any() { return {std::string(AnyOf(Strings::BOOT_USER_NAMES)), AnyOf(Faces())}; }

Opponent Opponent::Next() {
  MatchState& match = Zelq::GameManager::Instance();
  return {match.GenerateRandomBotName(Strings::BOOT_USER_NAMES), match.GenerateRandomBotImage(Faces())};
}

Opponent Opponent::OfTheDuel() {
  const MatchState& match = Zelq::GameManager::Instance();
  return {match.opponentName.empty() ? Any().name : match.opponentName,
          match.opponentProfile ? match.opponentProfile : Any().profile};
}

void Opponent::EnterTheDuel() const {
  MatchState& match = Zelq::GameManager::Instance();
  match.opponentName = name;
  match.opponentProfile = profile;
}

const ColorOption* Opponent::AnyHairColor(std::string_view hairId) {
  const std::vector<ColorOption>& options = SetMode::HairColors().GetColorOptions(hairId);
  if (options.empty()) return nullptr;
  // The last of several is the player's alone.
  const int choices = std::max(static_cast<int>(options.size()) - 1, 1);
  return &options[static_cast<size_t>(Random::Below(0, choices))];
}
