#include "ads/ZelqAdHelper.h"
#include "ads/screens/AlsoPlayManager.h"
#include "analytics/catalogue/ResultEvents.h"
#include "base/Format.h"
#include "core/GameDatas.h"
#include "core/LevelLoader.h"
#include "core/data/Strings.h"
#include "engine/ComponentKind.h"
#include "engine/References.h"
#include "engine/Scenes.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"

namespace {

using Game = ZelqGameConstants;
using Player = ZelqPlayerState;

// Counts the videos that the player has watched towards a game without ads.
class VideoNoAds final : public Component {
 public:
  Ref<Text> videoCount;
  Ref<Slider> progressBar;
  Ref<Node> consumedPatch, NoAdPatch;
  FIELDS(videoCount, progressBar, consumedPatch, NoAdPatch, WatchVideoToGoAdFree)

  void WatchVideoToGoAdFree() {
    ZelqFireBaseEvents::LogEndscreenPromotions("tap", "no_ads");
    if (!IsReached()) ZelqAdHelper::ShowRewardedVideo(*this, Game::AD_FREE_ID, UpdateVideoCount);
  }

 protected:
  // Any video of the screen counts, whoever asked for it.
  void OnStart() override { Every(0, 0.5f, &VideoNoAds::HandleText); }

 private:
  static bool IsReached() { return *Player::WatchedVideCount_NoAds >= Game::NoAdsVideoCount; }

  static void UpdateVideoCount() {
    GameDatas::video_count_source = "no_ads";
    Player::Save(false);
  }

  void HandleText() {
    // Who has bought a game without ads owes no videos, and has nothing more to win by them.
    if (Player::RemoveAds == 1 && Player::AdFreeAlertShown == 0) return node().SetActive(false);
    const int goal = Game::NoAdsVideoCount, watched = Player::WatchedVideCount_NoAds;
    videoCount->SetText(Format("{0}/{1}", watched, goal));
    progressBar->SetRange(0, static_cast<float>(goal));
    progressBar->SetValue(static_cast<float>(watched));
    consumedPatch->SetActive(IsReached());
    if (IsReached() && NoAdPatch->activeSelf() && AlsoPlayManager::instance)
      AlsoPlayManager::instance->ShowOtherPromotion("alsoplay");
    NoAdPatch->SetActive(!IsReached());
    if (IsReached() && Player::AdFreeAlertShown == 0 && running() && !Scenes::IsLoaded(Strings::SCENE_POPUP))
      RemoveAds();
  }

  static void RemoveAds() {
    Player::AdFreeAlertShown = 1;
    Player::RemoveAds = 1;
    Player::Save(true);
    ZelqAdHelper::DestroyBanners();
    LevelLoader::LoadLevelAdditive(Strings::SCENE_POPUP, Strings::POPUP_AD_REMOVED);
  }
};

const ComponentType<VideoNoAds> type;

}  // namespace
