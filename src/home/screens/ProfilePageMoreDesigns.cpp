#include "core/GameDatas.h"
#include "core/GameManager.h"
#include "core/LevelLoader.h"
#include "core/data/Strings.h"
#include "engine/ComponentKind.h"
#include "engine/ui/Text.h"
#include "levels/LevelTexts.h"
#include "levels/Mode.h"
#include "results/screens/Podium.h"
#include "ui/BackKey.h"
#include "ui/TextLocalization.h"

namespace {

// "MoreDesigns": the best looks for the level in hand, one at a time, and the way to buy what they wear.
class ProfilePageMoreDesigns final : public Component {
 public:
  Ref<Podium> podium;
  Ref<Node> frame, leftArrow, rightArrow, buyNowButton;
  Ref<Text> eventName;
  FIELDS(podium, frame, leftArrow, rightArrow, buyNowButton, eventName, ShowPrevious, ShowNext, BuyLook, Back)

  void ShowPrevious() { Show(currentBest_ - 1); }
  void ShowNext() { Show(currentBest_ + 1); }
  void BuyLook() {
    GameDatas::instance.purchasableItems = bestOutFits_[currentBest_];
    LevelLoader::LoadLevelAdditive(Strings::SCENE_ASSET_PURCHASE, "");
  }
  void Back() { LevelLoader::UnloadAdditive(Strings::SCENE_MORE_DESIGNS); }

 protected:
  void OnCreate() override { BackKey::Take(BackRank::Profile, *this, &ProfilePageMoreDesigns::Back); }

  void OnStart() override {
    const Mode& mode = Mode::Played();
    const CatalogueRow row = mode.Row(mode.SelectedLevel());
    for (const auto& items : row.catalogue.BestScoreList(row.id, 1))
      bestOutFits_.emplace_back(items.begin(), items.end());
    TextLocalization::GetText(LevelTexts::NameKey(mode.id, mode.SelectedLevel()), eventName.get());
    Show(0);
  }

 private:
  void Show(size_t index) {
    currentBest_ = index;
    leftArrow->SetActive(index > 0);
    rightArrow->SetActive(index + 1 < bestOutFits_.size());
    buyNowButton->SetActive(index < bestOutFits_.size());
    look_.ResetItemId();
    for (const Table& item : index < bestOutFits_.size() ? bestOutFits_[index] : std::vector<Table>())
      if (item.GetCategory != MyGame::Category::BG) look_.setValues(item);
    StopRoutines();
    Start(WalkOn());
  }

  Routine WalkOn() {
    podium->Dress(CharacterModel::Stage::Compare, &look_);
    co_await Until([this] { return podium->figure().IsComplete(); });
    podium->FrameAlone(*frame, 0);
    podium->MoveModel(0.3f);
  }

  std::vector<std::vector<Table>> bestOutFits_;
  size_t currentBest_ = 0;
  EventInfo look_;
};

const ComponentType<ProfilePageMoreDesigns> type;

}  // namespace
