#include "home/screens/ProfileList.h"

#include <algorithm>

#include "engine/ComponentKind.h"
#include "engine/Tween.h"
#include "engine/ui/Layout.h"

static const ComponentType<ProfileList> type;

void ProfileList::ShowPages() {
  emptyPanel->SetActive(Count() == 0);
  loading_ = Start(LoadPage());
}

void ProfileList::OnClickShowMore() {
  if (!loading_.ended()) return;
  wanted_ += pageSize_;
  ReportMore();
  ShowPages();
}

Routine ProfileList::LoadPage() {
  // A wait that is shown stays long enough to be read.
  constexpr float leastSeconds = 0.5f;
  const size_t end = std::min(wanted_, Count());
  const bool isNew = shown_ < end;
  m_loadingPanel->SetActive(isNew);
  const Tween pause = isNew && !IsReadAhead() ? Wait(leastSeconds).With(*this) : Tween();
  for (; shown_ < end; ++shown_) co_await Add(shown_);
  co_await pause;
  m_loadingPanel->SetActive(false);
  m_showMoreButton->SetActive(shown_ < Count());
  Layouts::Rebuild(node());
  m_scrollRect->SetVelocity({});
  co_await OnPageShown(isNew);
}
