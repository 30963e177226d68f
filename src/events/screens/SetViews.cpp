#include "events/screens/SetViews.h"

#include <algorithm>
#include <cctype>
#include <cmath>

#include "base/Format.h"
#include "base/Saturate.h"
#include "base/Text.h"
#include "engine/ComponentKind.h"
#include "engine/ui/GraphicTweens.h"
#include "state/facades/ZelqGameConstants.h"
#include "ui/TextLocalization.h"

namespace {

const ComponentType<SetPoster> posterType;
const ComponentType<LevelGauge> gaugeType;

bool IsEnglish() { return TextLocalization::CurrentLanguage() == "English"; }

int LevelsMissing(const SetHandler& set) {
  return Saturated<int>(int64_t{set.configSet.unlocksAfterLevel} - ZelqGameConstants::LevelsPlayed -
                        ZelqGameConstants::MultiPlayerLevelsPlayed);
}

}  // namespace

void SetPoster::OnCreate() {
  constexpr float width = 13;  // of the frame
  const float edge = width * frame->pixelScale;
  behind->SetOffsets({edge - 1, edge - 1}, {1 - edge, 1 - edge});
  before->SetOffsets({edge, edge}, {-edge, before->offsetMax().y});
}

void SetPoster::Show(const SetHandler& set, int index, Picture place, Picture figure) {
  const SetEntry* entry = set.Entry(index);
  if (!entry) return;
  const EntryFace face = entry->Face();
  SetViews::ShowWhenReady(*banner, set.Picture(index, place));
  model->node().SetActive(figure != nullptr);
  if (!figure) return;
  model->node().SetAnchoredPosition(face.modelPos);
  model->node().SetScale({face.modelScale.x, face.modelScale.y, 1});
  SetViews::ShowWhenReady(*model, set.Picture(index, figure));
}

void SetPoster::MovePlace(Vec2 position, Vec2 scale) {
  Node& place = banner->node();
  place.SetAnchoredPosition(place.anchoredPosition() + position);
  place.SetScale({place.scale().x * scale.x, place.scale().y * scale.y, 1});
}

void LevelGauge::fillLevelPlayedDetails(const SetHandler& set, int index) {
  const EntryProgression* progress = set.Progress(index);
  if (!progress) return;
  const bool isCompleted = SetViews::IsCompleted(set, index);
  // An entry that has grown knows that before its levels are loaded.
  const int levels =
      std::max({set.Entry(index)->numberOfLevels, static_cast<int>(progress->currentStars.size()), 1});
  FillImage->fill = static_cast<float>(progress->levelsPlayed) / static_cast<float>(levels);
  if (isCompleted) FillImage->fill = 1;
  FillImage->color = isCompleted ? completeColor : incompleteColor;
  tickImage->SetActive(isCompleted);
  levelNumberText->node().SetActive(!isCompleted);
  levelNumberText->SetText(Format("{0}/{1}", progress->levelsPlayed, levels));
}

void SetViews::ShowWhenReady(Image& image, const Request<SpritePointer>& picture) {
  constexpr float seconds = 0.15f;
  const bool fadesIn = !image.picture && !picture.ended();
  if (!image.picture) image.color.a = 0;
  picture.Then(image, [&image, fadesIn](const Request<SpritePointer>& came) {
    image.SetPicture(came.done() ? came.answer() : nullptr);
    image.color.a = image.picture && !fadesIn ? 1 : 0;
    if (image.picture && fadesIn) Fade(image, 1, seconds).InRealTime();
  });
}

void SetViews::ShowTime(Text& label, const std::string& time) {
  label.SetText(time);
  label.node().parent()->SetActive(!time.empty());
}

bool SetViews::IsCompleted(const SetHandler& set, int index) {
  const EntryProgression* progress = set.Progress(index);
  return progress && progress->isAllLevelsPlayed() &&
         progress->isRewardClaimedForIndex(set.Entry(index)->Config().MegaRewardIndex());
}

std::vector<Zelq::RewardType> SetViews::RewardsOf(const EventMilestoneRewards* gift, int times) {
  using Type = Zelq::RewardType::Type;
  std::vector<Zelq::RewardType> rewards;
  if (!gift) return rewards;
  for (const auto& [currency, amount] : gift->Amounts(times))
    rewards.push_back({currency == MyGame::CurrencyType::Coin ? Type::COIN : Type::DIAMOND, amount});
  return rewards;
}

// ---- Words

std::string SetViews::TitleInCapitals(const SetHandler& set, int index) {
  const std::string title = TextLocalization::Get(set.TitleKey(index));
  return IsEnglish() ? ToUpper(title) : title;
}

std::string SetViews::TitleAsHeadline(const SetHandler& set, int index) {
  std::string title = TextLocalization::Get(set.TitleKey(index));
  if (!IsEnglish()) return title;
  title = ToLower(title);
  for (size_t i = 0; i < title.size(); ++i) {
    const bool beginsWord = i == 0 || title[i - 1] == ' ' || title[i - 1] == '-';
    if (beginsWord) title[i] = static_cast<char>(std::toupper(static_cast<unsigned char>(title[i])));
  }
  MakeRequiredWordsToUpper(title);
  return title;
}

void SetViews::MakeRequiredWordsToUpper(std::string& sentence) {
  for (const std::string& word : Split(sentence, " "))
    if (ToLower(word) == "usa!") sentence = Replace(sentence, word, ToUpper(word));
}

std::string SetViews::LevelsToJoin(const SetHandler& set) {
  const int missing = LevelsMissing(set);
  const char* key = missing == set.configSet.unlocksAfterLevel ? "se_playXlevels"
                    : missing > 1                              ? "se_playXmorelevels"
                                                               : "se_play1morelevel";
  return Format(TextLocalization::Get(key), missing);
}

bool SetViews::IsLocked(const SetHandler& set) {
  return LevelsMissing(set) > 0 && !set.Progression().unlockPopUpShown;
}

std::string SetViews::StarsToNextGift(const SetHandler& set) {
  constexpr int giftsWithWords = 3;
  const EntryProgression* progress = set.Current();
  const std::vector<EventMilestoneRewards>& gifts = set.Config().milestoneRewards;
  const int next = progress ? progress->GetMileStoneIndexToBeClaimed() : giftsWithWords;
  if (next >= giftsWithWords || next >= std::ssize(gifts)) return {};
  const float missing =
      static_cast<float>(gifts[static_cast<size_t>(next)].starsRequired) - progress->TotatlStars();
  if (missing <= 0) return {};
  // Sums of tenths aren't exact.
  return Format(TextLocalization::Get("towin_milestone_" + ToText(next)),
                ToText(std::ceil(missing * 10 - 0.01f) / 10));
}
