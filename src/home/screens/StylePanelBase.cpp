#include <algorithm>
#include <cmath>

#include "analytics/catalogue/ProfileEvents.h"
#include "base/Text.h"
#include "engine/ComponentKind.h"
#include "engine/Resources.h"
#include "engine/ui/GraphicTweens.h"
#include "engine/ui/Layout.h"
#include "home/screens/ProfileList.h"
#include "home/screens/ProfileScreen.h"

namespace Events = ZelqFireBaseEvents;

// One look in its list; a tap lets it grow.
class MyLooksStylePrefab final : public Component {
 public:
  Ref<LookPicture> picture;
  Ref<Text> m_eventNameText, m_scoreText;
  Ref<Image> stars;
  void OnClickLooksButton() { ProfileScreen::Instance->m_myLooksPreviewPanel->PreviewLooks(look_, *picture); }
  FIELDS(picture, m_eventNameText, m_scoreText, stars, OnClickLooksButton)

  void InitMyLookStyle(const ProfileFile& look) {
    look_ = look;
    m_eventNameText->SetText(look.Name());
    m_scoreText->SetText(look.ScoreText());
    stars->fill = std::clamp(look.score / 10, 0.f, 1.f);
  }

  void KeepPicture(bool keeps) {
    if (keeps != picture->IsWanted()) keeps ? picture->Load(look_) : picture->Clear();
  }

 private:
  ProfileFile look_;
};

// The looks of one mode, oldest first. However long the list grows, only those near the window hold a
// picture.
class StylePanelBase final : public ProfileList {
 public:
  StylePanelBase() : ProfileList(4) {}

 protected:
  void OnEnable() override {
    if (gameMode != GameMode::SpecialEvents) Events::ProfileTapMylooks(gameMode, GameAction::tap);
    if (profileFiles_.empty()) profileFiles_ = ProfileFile::List(gameMode);
    ShowPages();
  }

  void OnLateFrame() override {
    const float scrolled = m_scrollRect->content->anchoredPosition().y;
    for (size_t i = 0; i < tiles_.size(); ++i) {
      const float pitch = tiles_[i]->node().size().y;
      const float rowsAway = std::abs(-tiles_[i]->node().localPosition().y - scrolled) / pitch;
      // Further than it is fetched, so that none comes and goes at the border.
      constexpr float fetched = 6, kept = 9;
      if (rowsAway < fetched || rowsAway > kept) tiles_[i]->KeepPicture(rowsAway < fetched);
    }
  }

 private:
  size_t Count() const override { return profileFiles_.size(); }

  Routine Add(size_t index) override {
    co_await NextFrame();  // one a frame, for its labels take their time
    Node& tile = Resources::Instantiate("LookTile", *entries);
    tile.SetName("look" + ToText(static_cast<int>(index) + 1));
    tiles_.emplace_back(*tile.Get<MyLooksStylePrefab>())->InitMyLookStyle(profileFiles_[index]);
    Layouts::Rebuild(node());
  }

  Routine OnPageShown(bool isNew) override {
    if (!isNew || shown() <= pageSize()) co_return m_scrollRect->SetVerticalPosition(0);
    co_await Scroll(*m_scrollRect, {0, 0}, 0.6f, Ease::InOutSine);
  }

  void ReportMore() const override {
    Events::Send("profile_more", {{Events::ChapterEventName(gameMode), "tap"}});
  }

  std::vector<ProfileFile> profileFiles_;
  std::vector<Ref<MyLooksStylePrefab>> tiles_;
};

static const ComponentType<MyLooksStylePrefab> tileType;
static const ComponentType<StylePanelBase, ProfileList> panelType;
