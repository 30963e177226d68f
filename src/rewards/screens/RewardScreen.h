#pragma once

#include <functional>
#include <optional>
#include <vector>

#include "base/Request.h"
#include "rewards/screens/GiftBox.h"
#include "rewards/screens/RewardCurrencyPrefabHandler.h"
#include "ui/BackKey.h"
#include "ui/currency/CurrencyTransactionAnim.h"
#include "ui/currency/HeaderCoinHandler.h"
#include "ui/popups/ScreenPopup.h"

// What the screens of the daily reward and of the free gift have in common: a window over the screen that
// opened it, a box that shows what was just paid, and the way out. Its nodes are the template "RewardWindow".
class RewardScreen : public Component {
 public:
  using Rewards = std::vector<Zelq::RewardType>;

  Ref<ScreenPopup> popup;
  Ref<HeaderCoinHandler> currencyHeader;
  Ref<GiftBox> giftBox;
  Ref<RewardCurrencyPrefabHandler> prize;
  Ref<CurrencyTransactionAnim> coinFlight, diamondFlight, ticketFlight;
  FIELDS(popup, currencyHeader, giftBox, prize, coinFlight, diamondFlight, ticketFlight, OnClickCloseButton)

  // The back key too.
  virtual void OnClickCloseButton() = 0;

 protected:
  explicit RewardScreen(BackRank rank) : rank_(rank) {}

  void OnCreate() override;

  void WatchVideo(std::string_view placement, std::function<void()> pay);
  // In the frame of the credit. When the video has gone, if there was one, the box opens on `shown`, and
  // `credited` flies to the header.
  void Reveal(const Rewards& shown, const Rewards& credited, std::function<void()> onOpened);
  void StopRevealing();
  // With its closing motion; only the first call counts.
  void Leave(std::function<void()> then);
  bool IsLeaving() const { return !leaving_.ended(); }

 private:
  CurrencyTransactionAnim& FlightOf(Zelq::RewardType::Type currency) const;
  Routine OpenTheBox(Rewards shown, Rewards credited, std::function<void()> onOpened);
  Routine Shrink(std::function<void()> then);
  void ShareBackKey(const std::string& scene);

  BackRank rank_;
  std::optional<Request<Nothing>> video_;
  Running revealing_, leaving_;
};
