#pragma once

#include "core/data/GameTypes.h"
#include "engine/References.h"
#include "engine/ui/ScrollView.h"

// What the profile's lists share: they grow by pages, one at a time, and a page that was cut short by a
// change of tab is finished at the next showing.
class ProfileList : public Component {
 public:
  GameMode gameMode = GameMode::SinglePlayer;
  Ref<ScrollView> m_scrollRect;
  Ref<Node> entries, m_showMoreButton, emptyPanel, m_loadingPanel;
  void OnClickShowMore();
  FIELDS(gameMode, m_scrollRect, entries, m_showMoreButton, emptyPanel, m_loadingPanel, OnClickShowMore)

 protected:
  explicit ProfileList(size_t pageSize) : pageSize_(pageSize), wanted_(pageSize) {}

  // For each showing, when the list knows how long it is.
  void ShowPages();
  size_t pageSize() const { return pageSize_; }
  size_t shown() const { return shown_; }

  virtual size_t Count() const = 0;
  virtual Routine Add(size_t index) = 0;
  // The next page was fetched before she asked for it.
  virtual bool IsReadAhead() const { return false; }
  // All that is wanted stands. `isNew`: it didn't before.
  virtual Routine OnPageShown(bool isNew) = 0;
  virtual void ReportMore() const = 0;

 private:
  Routine LoadPage();

  const size_t pageSize_;
  size_t wanted_, shown_ = 0;
  Running loading_;
};
