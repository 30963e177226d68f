#include "events/LevelsDownload.h"

#include <algorithm>
#include <map>
#include <stdexcept>

#include "analytics/catalogue/HomeEvents.h"
#include "analytics/catalogue/PopupEvents.h"
#include "base/Find.h"
#include "core/GameDatas.h"
#include "core/LevelLoader.h"
#include "core/data/Strings.h"
#include "engine/ComponentKind.h"
#include "engine/Resources.h"
#include "events/SetHandler.h"
#include "events/SetMode.h"
#include "events/SpecialEventLevelsData.h"
#include "state/facades/DeviceQueries.h"

using SetArchives::Outcome;

namespace {

const ComponentType<LevelsDownload> type;

using Catalogues = std::map<GameMode, std::shared_ptr<const EventsContestScriptableObject>>;

Catalogues BaseCatalogues() {
  Catalogues all;
  for (const GameMode mode : {GameMode::SinglePlayer, GameMode::Multiplayer, GameMode::SuperstarStudio})
    all[mode] = Mode::Of(mode).Tables().catalogue;
  return all;
}

// An archive that was made for a later version of the app may stand on levels that this one lacks.
void RequireBaseLevels(const SpecialEventLevelsData& data, const SpecialEventLevelsData::Form& form,
                       const Catalogues& catalogues) {
  for (int index = 0; const SpecialEventLevel& level : data.levels) {
    const auto& catalogue = catalogues.at(GetGameModeByLevelType(level.level_Type));
    const auto has = [&](int id) {
      return catalogue && FindBy(catalogue->m_eventDataList, id, &EventData::id);
    };
    const bool goesByIndex = form.hasNewLevels && !form.isOfAnEvent;
    if (!has(std::max(level.getActualLevel(), 0)) || (goesByIndex && !has(index)))
      throw std::runtime_error("it names a level that the app doesn't have");
    ++index;
  }
}

}  // namespace

Request<Nothing> LevelsDownload::Enter() {
  if (IsRunning()) return entering_;
  const Request<Nothing> request = entering_ = {};
  if (!DeviceQueries::NetworkAvailable(true))
    request.Fail("there is no network");
  else if (!handler->Current())
    Fail(Outcome::BadName);
  else
    routine_ = Start(checkAndDownloadLevelsDataAssetBundle());
  return request;
}

SetArchives::Order LevelsDownload::OrderFor(const SetHandler& set, int entry,
                                            std::shared_ptr<Levels> levels) {
  const EntryConfig& config = set.Entry(entry)->Config();
  const SpecialEventLevelsData::Form form{set.LevelsObject(config.eventId),
                                          set.Progress(entry)->HasNewLevels(),
                                          set.twin.mode == GameMode::SpecialEvents};
  const auto read = [levels, form, catalogues = BaseCatalogues()](const AssetBundlePointer& archive) {
    *levels = SpecialEventLevelsData::loadData(archive, form);
    RequireBaseLevels(**levels, form, catalogues);
  };
  return {.name = config.levelsBundleName,
          .address = config.LevelsAddress(),
          .version = config.levelsBundleVersion,
          .read = read};
}

RoutineFor<std::vector<LevelsDownload::Levels>> LevelsDownload::ReadWardrobes(const SetHandler& set) {
  std::vector<Levels> found;
  for (int entry = 0; entry < set.Count(); ++entry) {
    if (!set.Progress(entry) || !set.Progress(entry)->HasNewLevels()) continue;
    const auto levels = std::make_shared<Levels>(set.Entry(entry)->levelsData);
    const SetArchives::Order order = OrderFor(set, entry, levels);
    const bool isRead =
        *levels || (SetArchives::IsOnDevice(order) && co_await SetArchives::Obtain(order) == Outcome::Read);
    if (isRead) found.push_back(*levels);
  }
  co_return found;
}

Routine LevelsDownload::checkAndDownloadLevelsDataAssetBundle() {
  if (!handler->LevelsData()) {
    const auto levels = std::make_shared<Levels>();
    SetArchives::Order order = OrderFor(*handler, handler->selected(), levels);
    order.onDownload = [this](float progress) { OnDownload(progress); };
    const Outcome outcome = co_await SetArchives::Obtain(order);
    if (outcome != Outcome::Read) co_return Fail(outcome);
    (*levels)->JoinInventories();
    handler->set_.entries[static_cast<size_t>(handler->selected())]->levelsData = *levels;
  }
  handler->header_ = handler->Picture(handler->selected(), &EntryFace::listHeader);
  co_await handler->header_;
  openSpecialEventsList();
  // Until the list is there, a second tap chooses no other entry, and what lies below doesn't flash up.
  co_await NextFrame();
  HidePanel();
}

void LevelsDownload::OnDownload(float progress) {
  progress_ = progress;
  if (progress >= 1) return handler->ReportDownload(false, "finish");
  if (panel_) return;
  handler->ReportDownload(false, "start");
  panel_ = Resources::Instantiate("LevelsDownloadPanel", node());
}

void LevelsDownload::cancelDownload() {
  HidePanel();
  if (!IsRunning() || progress_ >= 1) return;
  handler->ReportDownload(true, "start");
  routine_.Stop();
  entering_.Refuse("cancelled");
}

void LevelsDownload::HidePanel() {
  if (!panel_) return;
  panel_->SetActive(false);
  panel_->Destroy();
  panel_ = {};
}

void LevelsDownload::Fail(Outcome why) {
  HidePanel();
  if (why == Outcome::Failed) handler->ReportDownload(false, "error");
  if (why == Outcome::NoRoom)
    ZelqFireBaseEvents::TriggerDiskSpaceFullEvent("shown", "SpecialEvents Downloading LevesData");
  if (why == Outcome::Stalled || why == Outcome::NoRoom) handler->ReportDownload(true, "start");

  const Request<Nothing> request = entering_;
  why == Outcome::BadName ? request.Refuse("it has no archive") : request.Fail("its levels didn't arrive");
  if (why == Outcome::NoRoom)
    LevelLoader::LoadLevelAdditive(Strings::SCENE_POPUP, Strings::POPUP_NOT_ENOUGH_SPACE);
  else if (why == Outcome::Stalled)
    LevelLoader::LoadLevelAdditive(Strings::SCENE_POPUP, Strings::POPUP_DOWNLOAD_TIMEOUT);
  else
    SetHandler::Explain(request);
}

void LevelsDownload::openSpecialEventsList() {
  const SetMode& mode = *SetMode::Of(handler->twin.mode);
  EntryProgression& progress = *handler->Current();
  const int count = handler->LevelsData()->gettMaxLevels();
  mode.SetMaxLevel(count);
  const bool isNews = !progress.hasUserEntered || std::ssize(progress.currentStars) < count;
  progress.initStars(count);
  progress.hasUserEntered = true;
  if (isNews) EntryProgression::Save();

  const Request<Nothing> request = entering_;
  if (!DeviceQueries::NetworkAvailable(true)) {
    ZelqFireBaseEvents::LogSelectContent("no_internet", ZelqFireBaseEvents::ChapterEventName(mode.id), "home",
                                         0, "tap");
    return request.Fail("there is no network");
  }
  GameDatas::instance.GameMode = mode.id;
  LevelLoader::LoadLevel(mode.listScene, Strings::SCENE_MAIN_MENU);
  request.Finish({});
}
