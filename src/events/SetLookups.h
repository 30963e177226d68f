#pragma once

#include "events/SetHandler.h"
#include "events/SetMode.h"
#include "events/SpecialEventLevelsData.h"

class Text;
struct ColorOption;

// What can be asked about the chosen event or challenge in whatever mode is being played, as far as both call
// it the same. Nothing is decided here: `SetMode` and the entry's own tables have the answers. Levels go by
// their indexes, and are known once the entry has been entered.
class SetLookups : public SetHandler {
 public:
  using Names = std::vector<std::string>;
  using Catalogue = EventsContestScriptableObject;
  using Categories = std::vector<MyGame::Category>;

  // ---- The entry
  bool IsNewContentOrNewLevelsEvent() const { return Current() && Current()->HasNewLevels(); }
  bool IsExlcluiveContent() const { return Current() && Current()->IsExclusive(); }
  bool IsUseNewEventHEadersAndTitle() const { return Current() && Current()->useNewEventHeadersAndTitles; }
  const std::vector<EventMilestoneRewards>& GetMilestoneRewards() const { return Config().milestoneRewards; }
  const EventMilestoneRewards& GetMilestoneReward(size_t index) const {
    return GetMilestoneRewards().at(index);
  }
  Color GetFrontPatchColor(int index) const { return FrontPatchColor(index); }
  // Here the app's own colour stands in for one that the entry lacks.
  Color LevelSelectFrontPatchColor() const {
    const bool hasNone = Selected() && Selected()->levelSelectFrontPatchColor.empty();
    return FrontPatchColor(hasNone ? -1 : selected());
  }
  Vec2 GetRecPopupPosition(int index) const;

  // ---- Its levels
  // The catalogue of the mode that the level in hand is played as, also when it is new.
  const Catalogue& GetContestMode() const;
  std::string CompanionName(int level) const { return Ask(&Catalogue::GetCompanionName, level); }
  std::vector<Names> GetBotScoresList(int level, int type) const;
  const Names& GetTaggedItemsForLevel(int level, std::string_view tag) const;
  Names GetCustomerRequestData(int level) const;
  Request<SpritePointer> GetEventHeader(int level) const;
  void HandleEventsData(int level, Text* txtEventName, Text* txtDetails) const;
  EventInfo* GetEventInfo(int level, bool returnNull) const;

  // ---- Its items. Null or empty: it brings none
  std::vector<Table>* GetSourceTable(MyGame::Category category) const;
  Names GetHairPurchaseData(int itemID, std::string_view tag) const;
  const std::vector<ColorOption>& GetColorOptions(std::string_view hairId) const;

 protected:
  using SetHandler::SetHandler;
  SetMode& mode() const { return *SetMode::Of(twin.mode); }

  // Puts a question to the catalogue that describes the level.
  template <class Answer>
  Answer Ask(Answer (Catalogue::*question)(int) const, int level) const {
    const CatalogueRow row = mode().Row(level);
    return (row.catalogue.*question)(row.id);
  }
  Categories CategoriesOf(int level, std::span<const MyGame::Category> except) const;
  Level_Type TypeOfLevel(int level) const;
  // Outside the set, one without pictures.
  EntryFace FaceOf(int index) const { return Entry(index) ? Entry(index)->Face() : EntryFace(); }
  const OutfitDatas* OwnLayouts(MyGame::Category category) const;
};
