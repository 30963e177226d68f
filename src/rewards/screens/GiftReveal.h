#pragma once

#include <functional>
#include <optional>
#include <vector>

#include "base/Request.h"
#include "rewards/screens/GiftBox.h"
#include "rewards/screens/RewardCurrencyPrefabHandler.h"
#include "ui/currency/CurrencyTransactionAnim.h"
#include "ui/currency/HeaderCoinHandler.h"
#include "ui/popups/ScreenPopup.h"

// A window with a box that shows what was just paid. Its nodes are the templates "RewardWindow" and
// "OpenedGift".
class GiftReveal : public Component {
 public:
  using Rewards = std::vector<Zelq::RewardType>;

  Ref<ScreenPopup> popup;
  Ref<HeaderCoinHandler> currencyHeader;
  Ref<GiftBox> giftBox;
  Ref<RewardCurrencyPrefabHandler> prize;
  Ref<CurrencyTransactionAnim> coinFlight, diamondFlight, ticketFlight;
  FIELDS(popup, currencyHeader, giftBox, prize, coinFlight, diamondFlight, ticketFlight)

 protected:
  GiftReveal() = default;

  void WatchVideo(std::string_view placement, std::function<void()> pay);
  // In the frame of the credit. When the video has gone, if there was one, the box opens on `shown`, and
  // `credited` flies to the header.
  void Reveal(const Rewards& shown, const Rewards& credited, std::function<void()> onOpened);
  // For what is only credited in `onOpened`.
  void HoldBack(const Rewards& credited);
  void StopRevealing();

 private:
  CurrencyTransactionAnim& FlightOf(Zelq::RewardType::Type currency) const;
  Routine OpenTheBox(Rewards shown, Rewards credited, std::function<void()> onOpened);

  std::optional<Request<Nothing>> video_;
  Running revealing_;
};
