#include "events/SetLookups.h"

#include "core/GameManager.h"
#include "core/data/GameDataManager.h"
#include "levels/LevelTexts.h"
#include "state/facades/PlayerLooks.h"
#include "ui/TextLocalization.h"
#include "wardrobe/model/HairColorConfiguration.h"

using Names = SetLookups::Names;

Vec2 SetLookups::GetRecPopupPosition(int index) const {
  return Entry(index) ? Entry(index)->RecPopupPosition() : Vec2{-5, -5};
}

const SetLookups::Catalogue& SetLookups::GetContestMode() const {
  const Mode& played = Mode::Played();
  const bool isKnown = played.id == twin.mode || played.id <= GameMode::SuperstarStudio;
  return Mode::Of(isKnown ? played.PlayedAs(played.SelectedLevel()) : GameMode::SinglePlayer).Catalogue();
}

std::vector<Names> SetLookups::GetBotScoresList(int level, int type) const {
  const CatalogueRow row = mode().Row(level);
  return row.catalogue.BestScoreList(row.id, IsNewContentOrNewLevelsEvent() ? 1 : type);
}

const Names& SetLookups::GetTaggedItemsForLevel(int level, std::string_view tag) const {
  return GameDataManager::GetTaggedItemsForLevel(level, twin.mode, tag);
}

Names SetLookups::GetCustomerRequestData(int level) const {
  return Zelq::GameManager::customerRequestConfig.GetCustomerRequest(level, twin.mode);
}

Request<SpritePointer> SetLookups::GetEventHeader(int level) const {
  if (LevelsData()) return LevelsData()->getEventHeader(level);
  const Request<SpritePointer> none;
  none.Fail("its levels aren't loaded");
  return none;
}

void SetLookups::HandleEventsData(int level, Text* txtEventName, Text* txtDetails) const {
  TextLocalization::GetText(LevelTexts::NameKey(twin.mode, level), txtEventName);
  TextLocalization::GetText(LevelTexts::DescriptionKey(twin.mode, level), txtDetails);
}

EventInfo* SetLookups::GetEventInfo(int level, bool returnNull) const {
  return PlayerLooks::GetEventInfo(mode().family, level, returnNull);
}

std::vector<Table>* SetLookups::GetSourceTable(MyGame::Category category) const {
  return LevelsData() ? LevelsData()->GetSourceTable(category) : nullptr;
}

Names SetLookups::GetHairPurchaseData(int itemID, std::string_view tag) const {
  return LevelsData() ? LevelsData()->GetHairPurchaseData(itemID, tag) : Names();
}

const std::vector<ColorOption>& SetLookups::GetColorOptions(std::string_view hairId) const {
  const HairColorConfiguration* own = LevelsData() ? LevelsData()->HairColors() : nullptr;
  return (own ? *own : HairColorConfiguration::OfTheGame()).GetColorOptions(hairId);
}

SetLookups::Categories SetLookups::CategoriesOf(int level, std::span<const MyGame::Category> except) const {
  const CatalogueRow row = mode().Row(level);
  return row.catalogue.Category(row.id, except);
}

Level_Type SetLookups::TypeOfLevel(int level) const {
  const GameMode playedAs = mode().PlayedAs(level);
  if (playedAs == GameMode::Multiplayer) return Level_Type::Multiplayer;
  return playedAs == GameMode::SuperstarStudio ? Level_Type::SuperStyleStudio : Level_Type::Single_player;
}

const OutfitDatas* SetLookups::OwnLayouts(MyGame::Category category) const {
  return LevelsData() ? LevelsData()->getOutfitData(category) : nullptr;
}
