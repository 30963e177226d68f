#include "minigames/wordconnect/screens/LetterWheel.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "base/Random.h"
#include "base/Text.h"
#include "engine/ComponentKind.h"
#include "engine/ui/GraphicTweens.h"
#include "engine/ui/OnScreen.h"
#include "minigames/wordconnect/screens/WordBoard.h"
#include "ui/TextLocalization.h"

namespace ZelqPlugin::WordConnect {
namespace {

const ComponentType<LetterUI> letterType;
const ComponentType<LetterWheel> wheelType;
const ComponentType<SelectedLetters> selectedType;
const ComponentType<ExtraWords> extraType;
const ComponentType<ExtraWordsLocalised, ExtraWords> localisedType;

// The way from one letter to another never comes within reach of a third.
constexpr struct ScaleInfo {
  size_t letterCount;
  float letterScale, radius;
} scaleInfos[] = {{3, 1.35f, 190}, {4, 1.3f, 200}, {5, 1.2f, 212}, {6, 1, 246}, {7, 0.88f, 260}};

constexpr float scrambleSeconds = 0.35f, fadeSeconds = 0.25f;
constexpr Vec2 sideways{-10, 0};

const ScaleInfo& ScaleFor(size_t letterCount) {
  return *std::ranges::find(std::begin(scaleInfos), std::end(scaleInfos) - 1, letterCount,
                            &ScaleInfo::letterCount);
}

}  // namespace

// ---- The wheel

void LetterUI::SetSelected(bool isSelected) {
  letterText->color = isSelected ? selectedTextColor : normalTextColor;
  Node& disc = selectedIndicator->node();
  disc.SetActive(isSelected);
  if (!isSelected) return;
  Tweens::StopOf(disc);
  disc.SetScale(0.6f);
  Scale(disc, 1, 0.22f, Ease::OutBack).Shaped(4);
}

Vec2 PlaceOnWheel(size_t index, size_t count, float radius) {
  const float angle = 2 * std::numbers::pi_v<float> * static_cast<float>(index) / static_cast<float>(count);
  return Vec2{-std::sin(angle), std::cos(angle)} * radius;
}

void LetterWheel::Setup(const ActiveLevel& level) {
  ClearSelection();
  moving_.Stop();
  rests_ = false;
  pool_.ReturnAllObjectsToPool();
  letterUIs_.clear();

  level_ = level.levelData;
  const ScaleInfo& scale = ScaleFor(level_->letters().size());
  radius_ = scale.radius;
  reach_ = selectThreshold * scale.letterScale;
  uiLine->color = level.packInfo->color;
  for (const char each : level_->letters()) {
    LetterUI& letter = *letterUIs_.emplace_back(pool_.GetObject(*letterUIPrefab));
    letter.node().SetName(std::string(1, each));
    letter.node().SetScale(scale.letterScale);
    letter.letterText->SetText(letter.node().name());
    letter.selectedIndicator->color = level.packInfo->color;
    letter.SetSelected(false);
  }
  Scramble(false);
}

// The first letter always moves, and no unfit word appears.
bool LetterWheel::CanBeShown(const std::vector<Ref<LetterUI>>& around) const {
  std::string letters;
  for (const Ref<LetterUI>& letter : around) letters += letter->letterText->text;
  const size_t place = std::ranges::find(around, letterUIs_[0]) - around.begin();
  const Vec2 way = PlaceOnWheel(place, around.size(), radius_) - letterUIs_[0]->node().anchoredPosition();
  return Length(way) >= 1 && level_->IsFit(letters);
}

void LetterWheel::Scramble(bool animate) {
  if (finger_ || !moving_.ended()) return;
  std::vector<Ref<LetterUI>> around = letterUIs_;
  // At least every third arrangement can be shown.
  for (int draw = 0; draw < 100; ++draw) {
    std::ranges::shuffle(around, Random::Generator());
    if (CanBeShown(around)) break;
  }
  const auto place = [&](size_t i) { return PlaceOnWheel(i, around.size(), radius_); };
  if (!animate) {
    for (size_t i = 0; i < around.size(); ++i) around[i]->node().SetAnchoredPosition(place(i));
    return;
  }
  Sequence all(*this);
  for (size_t i = 0; i < around.size(); ++i)
    all.Insert(0, Move(around[i]->node(), place(i), scrambleSeconds, Ease::OutCubic));
  moving_ = all;
}

void LetterWheel::Rest() {
  ClearSelection();
  rests_ = true;
}

void LetterWheel::OnPress(const Finger& finger) {
  if (finger_ || rests_) return;
  finger_ = finger.number;
  OnDrag(finger);
}

void LetterWheel::OnDragBegin(const Finger& finger) {
  Finger before = finger;
  before.position = finger.pressedAt;
  OnPress(before);
}

void LetterWheel::OnDrag(const Finger& finger) {
  if (finger_ != finger.number || !moving_.ended()) return;
  const Vec2 point = OnScreen::ToLocal(uiLine->node(), finger.position);
  for (const Ref<LetterUI>& letter : letterUIs_) {
    const bool isNear = Length(letter->node().anchoredPosition() - point) <= reach_;
    if (isNear && std::ranges::count(selectedLetterUIs_, letter) == 0) Select(*letter);
  }
  std::vector<Vec2> points;
  points.reserve(selectedLetterUIs_.size() + 1);
  for (const Ref<LetterUI>& letter : selectedLetterUIs_) points.push_back(letter->node().anchoredPosition());
  if (lineFollowsFinger && !points.empty() && Length(point - points.back()) > reach_) points.push_back(point);
  uiLine->SetPoints(std::move(points));
}

void LetterWheel::Select(LetterUI& letter) {
  selectedLetterUIs_.emplace_back(letter);
  letter.SetSelected(true);
  OnSelectedLettersUpdated.Raise(SelectedText());
  SoundManager::Instance->Play("letter-selected");
}

// A quick finger may reach its last letter only as it lifts.
void LetterWheel::OnRelease(const Finger& finger) {
  if (finger_ != finger.number) return;
  OnDrag(finger);
  const std::string word = SelectedText();
  ClearSelection();
  if (!word.empty()) OnWordSelected.Raise(word);
}

void LetterWheel::ClearSelection() {
  for (const Ref<LetterUI>& letter : selectedLetterUIs_) letter->SetSelected(false);
  selectedLetterUIs_.clear();
  uiLine->SetPoints({});
  finger_.reset();
}

std::string LetterWheel::SelectedText() const {
  std::string word;
  for (const Ref<LetterUI>& letter : selectedLetterUIs_) word += letter->letterText->text;
  return word;
}

// ---- The word above it

void SelectedLetters::SetSelectedLetters(const std::string& text, Color packColor) {
  Tweens::StopOf(*container);
  Tweens::StopOf(container->node());
  container->node().SetAnchoredPosition({});
  container->alpha = 1;
  backgroundImage->color = packColor;
  selectedLettersText->SetText(text);
}

Tween SelectedLetters::FadeOutContainer() { return Fade(*container, 0, fadeSeconds); }

Node& SelectedLetters::CopyText() {
  Node& copy = leavingText->node();
  Tweens::StopOf(copy);
  Tweens::StopOf(*leavingText);
  copy.SetAnchoredPosition({});
  copy.SetScale(1);
  leavingText->SetText(selectedLettersText->text);
  leavingText->outlineColor = backgroundImage->color;
  leavingText->color.a = 1;
  FadeOutContainer();
  return copy;
}

void SelectedLetters::SetCorrect() {
  MoveY(CopyText(), 100, fadeSeconds, Ease::OutQuad);
  Fade(*leavingText, 0, fadeSeconds, Ease::OutQuad);
}

void SelectedLetters::SetExtraWord(const Node& target) {
  Node& copy = CopyText();
  MoveWorld(copy, target.position(), fadeSeconds, Ease::OutQuad);
  Scale(copy, 0.2f, fadeSeconds, Ease::InQuad);
  Fade(*leavingText, 0, fadeSeconds, Ease::InQuad);
}

void SelectedLetters::SetWrong() {
  Shake(container->node(), sideways);
  FadeOutContainer().After(fadeSeconds);
}

// ---- The counter beside it

void ExtraWords::SetNumExtraWordsFound(int value) {
  extraWordsText->SetText(ToText(value));
  extraWordsTextLabel->SetText(value == 1 ? "Extra\nWord" : "Extra\nWords");
}

void ExtraWords::Welcome() {
  Tweens::FinishOf(*extraWordsFace);
  PunchScale(*extraWordsFace, {0.3f, 0.3f, 0}, 0.4f, 5).After(fadeSeconds);
}

void ExtraWords::ShakeContainer() { Shake(*extraWordsFace, sideways); }

std::string ExtraWordsLocalised::Caption(int value) {
  return TextLocalization::Get(value < 2 ? "word_connect_extra_word" : "word_connect_extra_words");
}

void ExtraWordsLocalised::SetNumExtraWordsFound(int value) {
  extraWordsText->SetText(ToText(value));
  extraWordsTextLabel->SetText(Caption(value));
}

}  // namespace ZelqPlugin::WordConnect
