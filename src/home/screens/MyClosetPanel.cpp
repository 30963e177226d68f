#include <algorithm>
#include <set>

#include "analytics/catalogue/ProfileEvents.h"
#include "base/Text.h"
#include "core/data/GameOutfits.h"
#include "core/data/GameVariables.h"
#include "engine/ComponentKind.h"
#include "engine/Resources.h"
#include "engine/ui/GraphicTweens.h"
#include "engine/ui/Layout.h"
#include "events/LevelsDownload.h"
#include "events/SetHandler.h"
#include "events/SpecialEventLevelsData.h"
#include "home/screens/ProfileList.h"
#include "home/screens/ProfileScreen.h"
#include "platform/Device.h"
#include "state/facades/ZelqPlayerState.h"
#include "wardrobe/ItemId.h"

// What the player has bought for one of the two wardrobes, in the order in which she bought it. While she
// looks at a page, the archives of the next are opened.
class MyClosetPanel final : public ProfileList {
 public:
  MyClosetPanel() : ProfileList(12) {}

  Ref<Node> m_loadingMorePanel;
  Ref<Image> m_loadingMoreImage;
  FIELDS(m_loadingMorePanel, m_loadingMoreImage)

 protected:
  void OnCreate() override;
  void OnEnable() override;

 private:
  size_t Count() const override { return m_allItemUnlocked_.size(); }
  Routine Add(size_t index) override;
  bool IsReadAhead() const override { return shown() > 0; }
  Routine OnPageShown(bool isNew) override;
  void ReportMore() const override { Report("profile_more", "closet"); }

  Routine LoadNextClosetItem();
  std::string ArchiveOf(const std::string& itemId) const;
  Routine AskTheSetsAbout(std::string itemId);
  Request<AssetBundlePointer> OpenArchiveOf(const std::string& itemId);
  void Report(std::string_view event, std::string_view tapDetail) const;
  bool IsStudio() const { return gameMode == GameMode::SuperstarStudio; }

  std::vector<std::string> m_allItemUnlocked_;
  // Those that couldn't be had aren't asked for again with each item of the page.
  std::set<std::string> failedArchives_;
  std::vector<LevelsDownload::Levels> wardrobes_;
  size_t pageBegin_ = 0;  // among the entries
  bool hasLeftOut_ = false, hasAskedTheSets_ = false;
};

static const ComponentType<MyClosetPanel, ProfileList> type;

// Empty: it came with an event that is gone, or whose levels haven't been read.
std::string MyClosetPanel::ArchiveOf(const std::string& itemId) const {
  const MyGame::Category category = MyGame::GameVariables::GetCategoryFromItemName(itemId);
  if (category == MyGame::Category::None) return {};
  std::string name = GameOutfits(category).GetAssetBundleName(itemId);
  for (const LevelsDownload::Levels& wardrobe : wardrobes_) {
    const OutfitDatas* outfits = wardrobe->getOutfitData(category);
    if (name.empty() && outfits) name = outfits->GetAssetBundleName(itemId);
  }
  return name;
}

// What was bought in an event or a challenge is known only to that one.
Routine MyClosetPanel::AskTheSetsAbout(std::string itemId) {
  if (hasAskedTheSets_ || !ArchiveOf(itemId).empty()) co_return;
  wardrobes_.clear();
  for (const GameMode mode : {GameMode::SpecialEvents, GameMode::SpecialChallenge})
    if (const SetHandler* set = SetHandler::Of(mode))
      for (LevelsDownload::Levels& each : co_await LevelsDownload::ReadWardrobes(*set))
        wardrobes_.push_back(std::move(each));
  hasAskedTheSets_ = true;
}

void MyClosetPanel::OnCreate() {
  std::set<std::string> seen;
  for (const std::string& itemId : ZelqPlayerState::GetAllItemUnlockedByCoin(gameMode)) {
    const bool isShown = Contains(itemId, "_") && (IsStudio() || !Contains(itemId, "companion"));
    if (isShown && seen.insert(ZelqPlayerState::PieceName(itemId)).second)
      m_allItemUnlocked_.push_back(itemId);
  }
}

void MyClosetPanel::OnEnable() {
  Report("profile_tap_closet", "action");
  m_loadingMorePanel->SetActive(false);
  ShowPages();
}

void MyClosetPanel::Report(std::string_view event, std::string_view tapDetail) const {
  ZelqFireBaseEvents::Send(event, {{tapDetail, "tap"}, {"button_name", IsStudio() ? "sss" : "sp_mp"}});
}

Request<AssetBundlePointer> MyClosetPanel::OpenArchiveOf(const std::string& itemId) {
  const std::string name = ArchiveOf(itemId);
  const Request<AssetBundlePointer> none;
  if (name.empty())
    none.Refuse("no archive is known");
  else if (failedArchives_.contains(name) || (!ArchiveStore::Has(name) && !Device::IsOnline()))
    none.Fail("it can't be fetched");
  if (none.ended()) return none;
  const Request<AssetBundlePointer> opening = ProfileScreen::Instance->archives->Open(name);
  opening.Then(*this, [this, name](const auto& ended) {
    if (!ended.done()) failedArchives_.insert(name);
  });
  return opening;
}

Routine MyClosetPanel::Add(size_t index) {
  const std::string& itemId = m_allItemUnlocked_[index];
  co_await AskTheSetsAbout(itemId);
  const Request<AssetBundlePointer> archive = OpenArchiveOf(itemId);
  co_await archive;
  hasLeftOut_ |= archive.ending() == Ending::Failed;
  if (!archive.done()) co_return;
  const Request<SpritePointer> thumb = archive.answer()->LoadSprite(ItemId::ThumbnailOf(itemId));
  co_await thumb;
  if (!thumb.done()) co_return;
  Node& tile = Resources::Instantiate(Contains(itemId, "bg_") ? "ClosetPlace" : "ClosetTile", *entries);
  tile.SetName(itemId);
  tile.Find("m_thumbImage")->Get<Image>()->SetPicture(thumb.answer());
}

Routine MyClosetPanel::OnPageShown(bool isNew) {
  const Node* first = entries->child(pageBegin_);
  pageBegin_ = entries->children().size();
  failedArchives_.clear();
  emptyPanel->SetActive(pageBegin_ == 0 && shown() == Count());
  if (std::exchange(hasLeftOut_, false)) ProfileScreen::Instance->m_noInternetPanel->Show();

  if (!isNew) m_scrollRect->SetVerticalPosition(1);
  const float room = m_scrollRect->content->size().y - m_scrollRect->node().size().y;
  if (isNew && first && room > 0) {
    const float above = entries->child(0)->localPosition().y - first->localPosition().y;
    Scroll(*m_scrollRect, {0, std::max(1 - above / room, 0.f)}, 0.4f, Ease::InOutSine);
  }
  if (shown() < Count()) co_await LoadNextClosetItem();
}

Routine MyClosetPanel::LoadNextClosetItem() {
  const size_t size = std::min(pageSize(), Count() - shown());
  m_showMoreButton->SetActive(false);
  m_loadingMorePanel->SetActive(true);
  m_loadingMoreImage->fill = 0;
  for (size_t done = 0; done < size;) {
    co_await OpenArchiveOf(m_allItemUnlocked_[shown() + done]);
    m_loadingMoreImage->fill = static_cast<float>(++done) / static_cast<float>(size);
  }
  failedArchives_.clear();
  m_loadingMorePanel->SetActive(false);
  m_showMoreButton->SetActive(true);
}
