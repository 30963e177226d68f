#include "events/screens/SpecialEventChapterSelect.h"

#include "analytics/catalogue/HomeEvents.h"
#include "analytics/catalogue/SetEvents.h"
#include "base/Text.h"
#include "core/GameDatas.h"
#include "engine/ComponentKind.h"
#include "engine/Resources.h"
#include "state/facades/ZelqGameConstants.h"
#include "ui/TextLocalization.h"

using Game = ZelqGameConstants;
namespace Events = ZelqFireBaseEvents;

static const ComponentType<SpecialEventHomeScreenItem> tileType;
static const ComponentType<SpecialEventChapterSelect, SetHomeCard> cardType;

static SetHandler& TheEvents() { return *SetHandler::Of(GameMode::SpecialEvents); }

// ---- The card

void SpecialEventChapterSelect::OnLaidOut() {
  tiles->DestroyChildren();
  row->SetActive(set().IsAvailable());
  for (int index = 0; index < set().Count(); ++index)
    Resources::Instantiate("SpecialEventHomeScreenItem", *tiles)
        .Get<SpecialEventHomeScreenItem>()
        ->setData(index);

  if (set().IsAvailable())
    ReportButton(GameAction::shown);
  else if (!set().isLoadedConfigration)
    ReportButton(GameAction::hide);
}

void SpecialEventChapterSelect::ReportButton(GameAction action) {
  Events::LogDisplaySpecialEvent(TheEvents().Progression().unlockPopUpShown ? "unlocked" : "locked",
                                 action == GameAction::hide ? "inactive" : "active",
                                 Events::GetSpecialEventName(), action);
}

void SpecialEventChapterSelect::ReportChoice(std::string_view firstTapSource) {
  Events::LogSelectContent("unlocked", Events::ChapterEventName(GameMode::SpecialEvents), "home", 1, "tap");
  Events::TapFtueChapterOfSet(GameMode::SpecialEvents, firstTapSource);
}

// ---- A tile

void SpecialEventHomeScreenItem::OnCreate() {
  TextLocalization::LocalizationChanged.Add(*this, &SpecialEventHomeScreenItem::OnLanguageChanged);
}

void SpecialEventHomeScreenItem::setData(int index) {
  index_ = index;
  node().SetName("eventTile" + ToText(index + 1));
  whitePatch->color = TheEvents().FrontPatchColor(index);
  poster->Show(TheEvents(), index, &EntryFace::homeTile);
  const bool isCompleted = SetViews::IsCompleted(TheEvents(), index);
  playButton->SetActive(!isCompleted);
  ReplayButton->SetActive(isCompleted);
  OnLanguageChanged();
}

void SpecialEventHomeScreenItem::OnLanguageChanged() {
  titleText->SetText(SetViews::TitleInCapitals(TheEvents(), index_));
}

void SpecialEventHomeScreenItem::OpenSpecialEvent() {
  SetHandler& events = TheEvents();
  if (events.IsEntering()) return;
  Events::SECarouselSource = GameScreen::spl_event_carousel;
  if (!Game::NetworkAvailable(true)) return;
  Events::SpecialEventCarouselEvent(GameAction::tap, index_);
  GameDatas::instance.GameMode = GameMode::SpecialEvents;
  SpecialEventChapterSelect::ReportChoice(WordFor(GameScreen::spl_event_carousel));
  events.Select(index_);
  events.Enter();
}
