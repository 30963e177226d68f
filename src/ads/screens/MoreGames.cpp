#include <algorithm>
#include <string>
#include <vector>

#include "ads/offers/PromotedGames.h"
#include "ads/screens/StoredPicture.h"
#include "analytics/catalogue/PromotionEvents.h"
#include "base/Text.h"
#include "content/PromotionPictures.h"
#include "content/Twirlocaching.h"
#include "core/data/Strings.h"
#include "engine/ComponentKind.h"
#include "engine/References.h"
#include "engine/Resources.h"
#include "engine/Scenes.h"
#include "engine/ui/Layout.h"
#include "levels/screens/SlotHandler.h"
#include "platform/Device.h"
#include "platform/Files.h"
#include "ui/popups/PopupPanel.h"

namespace Events = ZelqFireBaseEvents;

namespace {

std::string ScreenName() { return Scenes::Active() == Strings::SCENE_MAIN_MENU ? "home" : "levelend"; }

// One game of the list.
class MoreGamesSlotUI final : public Component {
 public:
  Ref<StoredPicture> m_alsoPlayRawImage;
  FIELDS(m_alsoPlayRawImage, OnClickMoreGamesSlot)

  void InitImage(const PromotedGame& game) {
    game_ = game;
    m_alsoPlayRawImage->Show(game.smallPicture);
  }

  void OnClickMoreGamesSlot() {
    Events::TapPromotions(GameAction::tap, game_.campaign, ScreenName());
    PromotedGames::OpenLink(game_.click_url);
  }

 private:
  PromotedGame game_;
};

// The makers' other games, one below the other; offline only the one that the app brings along.
class MoreGames final : public Component {
 public:
  Ref<Node> m_Holder;
  FIELDS(m_Holder, ShowMoreGames)

  void ShowMoreGames() {
    std::vector<PromotedGame> games;
    if (PromoCaching::alsoplayLoaded && Device::IsOnline()) games = PromotedGames::All();
    if (games.empty()) games = {PromotedGames::Offline()};
    m_Holder->DestroyChildren();
    campaignList_.clear();
    for (const PromotedGame& game : games) {
      campaignList_.push_back(game.campaign);
      Node& slot = Resources::Instantiate("MoreGamesSlotUI", *m_Holder);
      slot.SetName("game" + ToText(static_cast<int>(campaignList_.size())));
      slot.Get<MoreGamesSlotUI>()->InitImage(game);
    }
    Report(GameAction::shown, "");
  }

  size_t count() const { return campaignList_.size(); }
  void Report(GameAction action, std::string_view button) const {
    Events::DisplayMoreGames(action, button, campaignList_, ScreenName());
  }

 private:
  std::vector<std::string> campaignList_;
};

class MoreGamesPopup final : public PopupPanel {
 public:
  Ref<MoreGames> list;
  FIELDS(list, Hide)

  void ShowPopup() override {
    list->ShowMoreGames();
    // More than these are scrolled to.
    constexpr size_t inView = 3;
    constexpr float slotHeight = 380;
    auto& room = *list->Get<LayoutElement>();
    room.minSize.y = room.preferredSize.y = slotHeight * static_cast<float>(std::min(list->count(), inView));
    list->node().AskForLayout();
  }

  bool HandleBackButton() override { return Hide(), true; }

  void Hide() {
    SlotHandler::ResetBUD.Raise(false);
    list->Report(GameAction::tap, "close");
    Leave();
  }
};

// A strip of three games, of which the more-games service names the first two.
class DynamicAlsoPlay final : public Component {
 public:
  std::vector<Ref<StoredPicture>> pictures;
  // Until the service has named others.
  std::vector<std::string> links;
  FIELDS(pictures, links, promoClick)

  // Counted from 1.
  void promoClick(int slot) {
    const auto index = static_cast<size_t>(slot - 1);
    const bool isOpened = PromotedGames::OpenLink(index < links.size() ? links[index] : "");
    if (isOpened && index < std::size(imageUrls_)) Events::CrossPromotion(slot, imageUrls_[index]);
  }

 protected:
  void OnEnable() override {
    for (const auto& each : pictures) each->Show("");
    Start(FetchPromoData_alsoplay());
  }

 private:
  Routine FetchPromoData_alsoplay() {
    constexpr const char* places[] = {"one", "two"};
    const Json result = co_await AskMoreGamesService();
    for (size_t i = 0; i < std::min({std::size(places), links.size(), pictures.size()}); ++i) {
      const Json game = result["more_games"][places[i]];
      if (!game.IsObject()) co_return;
      const std::string file = std::string("strip_") + places[i] + ".alsoplay";
      imageUrls_[i] = game["image_url"].Text();
      if (co_await StorePicture(imageUrls_[i], file)) pictures[i]->Show(Files::Data().PathOf(file));
      links[i] = game["click_url"].Text();
    }
  }

  std::string imageUrls_[2];
};

const ComponentType<MoreGamesSlotUI> slotType;
const ComponentType<MoreGames> listType;
const ComponentType<MoreGamesPopup, PopupPanel> popupType;
const ComponentType<DynamicAlsoPlay> stripType;

}  // namespace
