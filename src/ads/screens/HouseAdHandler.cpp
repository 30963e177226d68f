#include <utility>

#include "base/Format.h"
#include "base/Random.h"
#include "core/GameDatas.h"
#include "core/LevelLoader.h"
#include "core/data/Strings.h"
#include "engine/ComponentKind.h"
#include "engine/References.h"
#include "engine/Resources.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "platform/Device.h"
#include "state/facades/ZelqGameConstants.h"
#include "ui/BackKey.h"
#include "ui/TextLocalization.h"

namespace {

// A picture of another of the makers' games. Looked at for some seconds, it pays as a video does.
class HouseAdHandler final : public Component {
 public:
  std::vector<std::string> m_androidHouseAds, m_androidHouseAdsURL, titles;
  Ref<Image> m_houseAdRawImage;
  Ref<Text> m_timeRemaining, gameTitle;
  Ref<Node> m_timerPatch, m_closeButton;
  int adsCountDown = 5;
  FIELDS(m_androidHouseAds, m_androidHouseAdsURL, titles, m_houseAdRawImage, m_timeRemaining, gameTitle,
         m_timerPatch, m_closeButton, adsCountDown, OnClickHouseAd, OnCloseClick)

  void OnClickHouseAd() {
    if (ZelqGameConstants::NetworkAvailable(true)) Device::OpenLink(m_androidHouseAdsURL.at(currentHouseAd_));
  }

  void OnCloseClick() {
    if (adsCountDown > 0) return;
    if (const auto pay = std::exchange(GameDatas::instance.OnRewardVideoWatched, {})) pay();
    LevelLoader::UnloadAdditive(Strings::SCENE_HOUSE_AD);
  }

 protected:
  void OnStart() override {
    BackKey::Take(BackRank::Held, *this, &HouseAdHandler::OnCloseClick);
    currentHouseAd_ = static_cast<size_t>(Random::Below(0, static_cast<int>(m_androidHouseAds.size())));
    m_houseAdRawImage->SetPicture(Resources::Sprite(m_androidHouseAds.at(currentHouseAd_)));
    gameTitle->SetText(titles.at(currentHouseAd_));
    Start(CountDown());
  }

 private:
  Routine CountDown() {
    for (; adsCountDown > 0; --adsCountDown) {
      const char* key = adsCountDown > 1 ? "x_seconds_remaining" : "x_second_remaining";
      m_timeRemaining->SetText(Format(TextLocalization::Get(key), adsCountDown));
      co_await Seconds(1);
    }
    m_timerPatch->SetActive(false);
    m_closeButton->SetActive(true);
  }

  size_t currentHouseAd_ = 0;
};

const ComponentType<HouseAdHandler> type;

}  // namespace
