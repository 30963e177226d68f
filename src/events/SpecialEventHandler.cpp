#include "events/SpecialEventHandler.h"

#include "analytics/catalogue/SetEvents.h"
#include "core/data/Strings.h"
#include "engine/ComponentKind.h"
#include "state/facades/PlayCounters.h"

namespace {

const ComponentType<SpecialEventHandler, BaseManager> type;

constexpr SetHandler::Twin events{
    .mode = GameMode::SpecialEvents,
    .selectionScene = Strings::SCENE_SPECIAL_EVENTS,
    .config = {"specialEventSet", "SpecialEventConfigSet_Android.json", "SpecialEventConfigSet",
               "DefaultSpecialEventConfigSet", "SpecialEvent_Config"},
    .metaAddress = "https://content.styling.example/content/vel_dq/Android/7_9/special_events/set1/test1/",
    .setObject = "SpecialEventSet",
    .titleKey = "_specialevents",
    .scoreKey = "_inGameScoreSE",
    .levelKeys = "se_",
    .defaultBanner = "posters/special-event-header",
    .defaultColor = "#f0668a"};

}  // namespace

Ref<SpecialEventHandler> SpecialEventHandler::instance;

SpecialEventHandler::SpecialEventHandler() : SetLookups(events) {}

void SpecialEventHandler::OnCreate() {
  instance = *this;
  SetHandler::OnCreate();
}

const SpecialEvent* SpecialEventHandler::getSpeciEventFromSet(int index) const {
  return static_cast<const SpecialEvent*>(Entry(index));
}

SpecialEventProgression* SpecialEventHandler::getEventProgression(int index) const {
  return static_cast<SpecialEventProgression*>(Progress(index));
}

float SpecialEventHandler::getCoinMultiplerFromConfig(int levelNumber) const {
  const SpecialEvent* event = getSpeciEventFromSet(selected());
  const auto index = static_cast<size_t>(levelNumber);
  return event && index < event->config.coin_multiplier_per_level.size()
             ? event->config.coin_multiplier_per_level[index]
             : -1;
}

int SpecialEventHandler::GetEventHeaderIndex(int level) const {
  return IsNewContentOrNewLevelsEvent() || IsUseNewEventHEadersAndTitle() ? level
                                                                          : getActualLevelNumber(level);
}

CatalogueRow SpecialEventHandler::DuelRow(int level) const {
  const CatalogueRow row = mode().Row(level);
  return row.owner == GameMode::SuperstarStudio ? Mode::Of(GameMode::Multiplayer).Row(row.id) : row;
}

SetLookups::Categories SpecialEventHandler::getCategory(int level) const {
  const CatalogueRow row = DuelRow(level);
  return row.catalogue.Category(row.id);
}

MyGame::CharacterPose SpecialEventHandler::CharacterPose(int level) const {
  const CatalogueRow row = DuelRow(level);
  return row.catalogue.CharacterPose(row.id);
}

const OutfitFilter* SpecialEventHandler::getOutfitFilterForCateogory(int level,
                                                                     MyGame::Category category) const {
  return LevelsData() ? LevelsData()->Level(level).getOutfitFilterForCateogory(category) : nullptr;
}

const LockedItemCategory* SpecialEventHandler::GetItemCost(MyGame::Category category,
                                                           std::string_view itemName) const {
  return LevelsData() ? LevelsData()->GetItemCost(category, itemName) : nullptr;
}

int SpecialEventHandler::getSpecialEventUnlockLevel() {
  return instance ? instance->configSet.unlocksAfterLevel : 0;
}

int SpecialEventHandler::UnlockLevelRemain() {
  return SaturatedDifference<int>(
      getSpecialEventUnlockLevel(),
      SaturatedSum<int>(PlayCounters::LevelsPlayed, PlayCounters::MultiPlayerLevelsPlayed));
}

int SpecialEventHandler::LevelsPlayedTowardsUnlock() {
  return Saturated<int>(int64_t{PlayCounters::LevelsPlayed} + PlayCounters::MultiPlayerLevelsPlayed +
                        PlayCounters::SuperStatStudioLevelsPlayed);
}

SetProgression& SpecialEventHandler::Progression() const { return *PlayCounters::SpecialEventSetProgression; }

bool SpecialEventHandler::IsRewardAvailableToCollect() const {
  return Current() && Current()->hasUserEntered && !DueMilestones().empty();
}

SetHandler::SetReader SpecialEventHandler::Reader() const {
  return [](std::string_view json) { return EntrySet::Read(json, &SpecialEventSet::specialEvents); };
}

void SpecialEventHandler::ReportDownload(bool isCancelled, std::string_view state) const {
  ZelqFireBaseEvents::LogSpecialEventContentDownload(isCancelled ? GameAction::cancel : GameAction::shown,
                                                     state, Config().levelsBundleName,
                                                     ZelqFireBaseEvents::GetSpecialEventName());
}
