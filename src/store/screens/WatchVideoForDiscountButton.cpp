#include "store/screens/WatchVideoForDiscountButton.h"

#include "base/Format.h"
#include "base/Text.h"
#include "core/GameDatas.h"
#include "engine/ComponentKind.h"
#include "engine/Resources.h"
#include "engine/ui/CanvasGroup.h"
#include "store/DiscountBonusReward.h"
#include "store/screens/ViewParts.h"
#include "ui/TextLocalization.h"
#include "ui/TextLocalize.h"

namespace {

const ComponentType<DiscountFace> faceType;
const ComponentType<WatchVideoForDiscountButton> type;

using Discounts = Zelq::DiscountBonusReward::Handler;

const Zelq::DiscountBonusReward::Discount& RangeOf(const LockedItemCategory& listed) {
  return *Discounts::GetDiscountInfo(GameDatas::instance.GameMode)
              ->GetDiscount(listed.currencyValue, listed.currencyType);
}

}  // namespace

WatchVideoForDiscountButton& WatchVideoForDiscountButton::Make(Node& parent) {
  return *Resources::Instantiate("DiscountOffer", parent).Get<WatchVideoForDiscountButton>();
}

bool WatchVideoForDiscountButton::HasLayout() {
  const int layout = Discounts::Looks().LayoutID;
  return layout >= 0 && layout <= 2;
}

DiscountFace& WatchVideoForDiscountButton::FaceOfTheLayout() const {
  const int layout = Discounts::Looks().LayoutID;
  return *(layout == 1 ? videoButton_option1 : layout == 2 ? videoButton_option2 : videoButton_base);
}

void WatchVideoForDiscountButton::InitDiscountVideoButton(const LockedPiece& piece) {
  const DiscountFace& face = FaceOfTheLayout();
  const int steps = Discounts::StepsOf(piece.listed).GetVideoCount();
  ShowWholeDiscount(face, piece);
  (steps > 0 ? *face.getDiscountImage : face.videoCountBackImage->node()).SetActive(true);
  for (int i = 0; i < steps; ++i)
    Resources::Instantiate("DiscountDot", *paginationPanel)
        .Get<PageUI>()
        ->SetPageState(piece.VideosWatched(), i);
}

void WatchVideoForDiscountButton::InitVotingButton(const LockedPiece& piece) {
  ShowWholeDiscount(*votingButton, piece);
}

void WatchVideoForDiscountButton::ShowWholeDiscount(const DiscountFace& face, const LockedPiece& piece) {
  const LockedItemCategory& listed = piece.listed;
  node().SetName(Discounts::buttonNameForEvent = "rvd_1");
  Show(face, piece, listed.currencyValue, Discounts::StepsOf(listed).DiscountAmountList.back());
  if (listed.IsDiamond() && listed.currencyValue == 1) return;
  const std::string percent = Format("{0}%", RangeOf(listed).Value);
  TextLocalize::Follow(*face.videoDiscountText, [percent, saysUpTo = face.saysUpTo] {
    return saysUpTo ? Format(TextLocalization::Get("upto_text"), percent)
                    : percent + " " + TextLocalization::Get("off_text");
  });
}

void WatchVideoForDiscountButton::InitDiscountRelayVideoButton(const LockedPiece& piece, int currentIndex) {
  const auto steps = Discounts::StepsOf(piece.listed);
  const auto& looks = Discounts::Looks();
  const bool isCurrent = currentIndex == piece.VideosWatched(), isDone = currentIndex < piece.VideosWatched();
  const DiscountFace& face = FaceOfTheLayout();
  node().SetName("rvd_" + ToText(currentIndex + 1));
  Show(face, piece, steps.GetStrikeOutPrice(currentIndex), steps.GetDiscountPrice(currentIndex));
  face.node().Get<Button>()->interactable = isCurrent;
  face.node().Get<CanvasGroup>()->alpha = isCurrent ? 1 : isDone ? 0 : 0.55f;
  claimedPanel->SetActive(isDone);

  const std::string& back = isCurrent ? looks.BGActivateColorCode : looks.BGDeactivateColorCode;
  ParseColor(isCurrent ? looks.TextActivateColorCode : looks.TextDeactivateColorCode,
             face.videoDiscountText->color);
  if (!isCurrent) ParseColor(back, face.videoDiscountTagImage->color);
  face.videoCountBackImage->node().SetActive(!isDone);
  ParseColor(back, face.videoCountBackImage->color);
  face.m_videoCount->SetText(ToText(currentIndex + 1));
  face.m_videoCount->color = face.videoDiscountText->color;
}

void WatchVideoForDiscountButton::Show(const DiscountFace& face, const LockedPiece& piece, int before,
                                       int after) {
  const auto& range = RangeOf(piece.listed);
  Discounts::discountForEvent = range.Value;
  face.node().SetActive(true);
  face.node().Get<Button>()->tap.Add(*this, [this] { tap.Raise(); });
  TextLocalize::Follow(*face.videoDiscountText, [] { return TextLocalization::Get("saleTextCaps"); });
  if (face.originalPrice) face.originalPrice->SetCurrencyPack(piece.listed.currencyType, before, false);
  face.discountPrice->SetCurrencyPack(piece.listed.currencyType, after, false);
  ParseColor(range.TagColorCode, face.videoDiscountTagImage->color);
  ParseColor(range.TopColorCode, gradientBG->color);
  ParseColor(range.BottomColorCode, gradientBG->lowerColor);
}
