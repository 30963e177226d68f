#include "events/SetMode.h"

#include "base/Format.h"
#include "events/SetHandler.h"
#include "events/SpecialEventLevelsData.h"
#include "levels/SuperStarStudioUnlockHandler.h"
#include "state/facades/PlayCounters.h"
#include "ui/TextLocalization.h"
#include "wardrobe/model/HairColorConfiguration.h"

SetMode::SetMode(GameMode mode, MyGame::EventCategory looks, std::string_view scene, std::string_view folder,
                 const Counts& counts)
    : Mode(mode, looks, scene, folder),
      maxLevel_(counts.maxLevel),
      levelsThisSession_(counts.levelsThisSession),
      lastPlayed_(counts.lastPlayed) {}

SetMode* SetMode::Of(GameMode mode) { return dynamic_cast<SetMode*>(&Mode::Of(mode)); }

SpecialEventLevelsData* SetMode::LevelsOf(GameMode mode) {
  const SetHandler* handler = SetHandler::Of(mode);
  return handler && handler->Current() ? handler->LevelsData() : nullptr;
}

SpecialEventLevelsData* SetMode::NewLevelsOf(GameMode mode) {
  return LevelsOf(mode) && Of(mode)->Progress()->HasNewLevels() ? LevelsOf(mode) : nullptr;
}

const HairColorConfiguration& SetMode::HairColors() {
  SpecialEventLevelsData* levels = LevelsOf(Played().id);
  return levels && levels->HairColors() ? *levels->HairColors() : HairColorConfiguration::OfTheGame();
}

MyGame::SubCategory SetMode::ThemeOfProps() {
  if (!LevelsOf(Played().id)) return MyGame::SubCategory::Casual;
  const CatalogueRow row = Played().Row(Played().SelectedLevel());
  return row.catalogue.SubCategory(row.id);
}

EntryProgression* SetMode::Progress() const {
  return SetHandler::Of(id) ? SetHandler::Of(id)->Current() : nullptr;
}

// ---- Its levels

LevelTables& SetMode::Tables() const {
  static LevelTables none;
  return LevelsOf(id) ? LevelsOf(id)->Tables() : none;
}

GameMode SetMode::PlayedAs(int level) const {
  return LevelsOf(id) ? GetGameModeByLevelType(LevelsOf(id)->Level(level).level_Type)
                      : GameMode::SinglePlayer;
}

CatalogueRow SetMode::BaseRow(int level) const {
  return Mode::Of(PlayedAs(level))
      .Row(LevelsOf(id) ? std::max(LevelsOf(id)->Level(level).getActualLevel(), 0) : 0);
}

CatalogueRow SetMode::Row(int level) const {
  const SpecialEventLevelsData* levels = NewLevelsOf(id);
  return levels ? NewRow(std::clamp(level, 0, levels->gettMaxLevels() - 1)) : BaseRow(level);
}

float SetMode::CoinMultiplier(int /*position*/) const {
  return SetHandler::Of(id) ? SetHandler::Of(id)->configSet.coinMultiplier : 0;
}

std::optional<Request<SpritePointer>> SetMode::Header(int level) const {
  if (!LevelsOf(id) || !HasOwnHeaders(*Progress())) return std::nullopt;
  const Request<SpritePointer> picture = LevelsOf(id)->getEventHeader(level);
  if (picture.ending() == Ending::Failed) return std::nullopt;
  return picture;
}

std::string SetMode::OwnTextKey(int level, std::string_view part) const {
  const SetHandler* handler = SetHandler::Of(id);
  if (!handler) return "";
  const std::string plain = Format("{0}{1}_{2}", handler->twin.levelKeys, part, level);
  const std::string prefixed = Format("{0}_{1}", handler->Config().eventId, plain);
  return NewLevelsOf(id) && !TextLocalization::Exists(prefixed) ? plain : prefixed;
}

std::string SetMode::TextKey(int level, std::string_view part) const {
  if (NewLevelsOf(id)) return OwnTextKey(level, part);
  if (!Progress() || !Progress()->useNewEventHeadersAndTitles) return "";
  const std::string key = OwnTextKey(level, part);
  return TextLocalization::Exists(key) ? key : "";
}

// ---- How far the player has come

EventInfos* SetMode::Looks() const { return Progress() ? &Progress()->Looks() : nullptr; }
int SetMode::LevelsPlayed() const { return Progress() ? Progress()->levelsPlayed : 0; }
int SetMode::UniqueLevelsPlayed() const { return Progression().TotalUniqueLevelsPlayed(); }
int SetMode::Plays() const { return Progression().TotalLevelsPlayed(); }

void SetMode::BookSubmit(bool wasCompleted) {
  if (!Progress()) return;
  const int played = LevelsPlayed();
  const bool isNew = !wasCompleted && played < MaxLevel();
  if (isNew || played > MaxLevel()) Progress()->SetLevelsPlayed(std::min(played + 1, MaxLevel()));
  if (HasOpponent(Position())) return;
  // A challenge turns to the page of this level, not of the next.
  if (isNew) TurnToPageAfter(id == GameMode::SpecialChallenge ? played : played + 1);
  SuperStarStudioUnlockHandler::Instance.OnSPMPLevelComplete();
}

void SetMode::BookStars(int stars, bool isWin) {
  if (!Progress()) return;
  const SetHandler& handler = *SetHandler::Of(id);
  const bool counts =
      Progress()->AddStars(static_cast<float>(stars), Position(), isWin && HasOpponent(Position()));
  handler.SetInGameScore(counts && !handler.IsMegaRewardClaimed() ? stars : 0);
}

void SetMode::BookResult(int stars) {
  ++levelsThisSession_;
  PlayCounters::LastPlayedLevel = Format("{0} - Level{1}", lastPlayed_, Position() + 1);
  PlayCounters::TotalScore += stars;
  if (HasOpponent(Position())) PlayCounters::MultiplayerTotalScore += stars;
  if (!Progress()) return;
  Progress()->totalLevelPlayed = SaturatedSum(Progress()->totalLevelPlayed, 1);
  Progress()->lastLevelPlayed = Position() + 1;
}
