#include <algorithm>

#include "base/Format.h"
#include "base/Log.h"
#include "engine/ComponentKind.h"
#include "engine/Resources.h"
#include "engine/ui/Button.h"
#include "engine/ui/Dropdown.h"
#include "engine/ui/OnScreen.h"
#include "minigames/spotdiff/screens/SpotPicture.h"
#include "platform/Files.h"
#include "platform/Preferences.h"

namespace ZelqPlugin::STD::Editor {
namespace {

// A spot's marker. It follows the finger while that is over its picture.
class SpotPos final : public Component, public PressListener, public DragListener {
 public:
  Color selectedColor, unSelectedColor;
  FIELDS(selectedColor, unSelectedColor)

  Event<> pressed;

  SpotInfo Info() const { return {node().anchoredPosition(), node().size() * (1 / SpotInfo::width)}; }
  void ChangeColor(bool onSelected) const {
    Get<Image>()->color = onSelected ? selectedColor : unSelectedColor;
  }

  void OnPress(const Finger&) override { pressed.Raise(); }
  void OnDrag(const Finger& finger) override {
    const Node& picture = *node().parent();
    if (const Vec2 at = OnScreen::ToLocal(picture, finger.position); picture.rect().Contains(at))
      node().SetAnchoredPosition(at);
  }
};

// The designer's tool for placing the spots of a level: `./play --scene SpotEditor`. It saves the whole
// configuration into the data folder, in the form that the game loads.
class ToolManager final : public Component {
 public:
  Ref<Image> imageA, imageB;
  Ref<Node> spotPosPrefab;
  Ref<Text> levelNumText, levelNameText, spotCountText;
  Ref<Button> removeSpotButton;
  Ref<Dropdown> levelSelectDropdown;
  FIELDS(imageA, imageB, spotPosPrefab, levelNumText, levelNameText, spotCountText, removeSpotButton,
         levelSelectDropdown, OnLevelSelectValueChanged, LoadPreviousLevel, LoadNextLevel, AddSpot,
         RemoveSpot, ResetSpot, SavePosition)

  void OnLevelSelectValueChanged(int index) {
    Log(Format("OnLevelSelectValueChanged {0}", index));
    LoadLevel(index);
  }

  // What wasn't saved of the level before is dropped.
  void LoadLevel(int index) {
    if (index < 0 || index >= Count()) index = 0;
    if (index == index_) return;
    Preferences::SetInt(indexKey, index_ = index);
    imageA->node().DestroyChildren();
    markers_.clear();
    levelNumText->SetText(Format("LEVEL : {0}", level().level));
    levelNameText->SetText(level().levelName);
    levelSelectDropdown->SetValueQuietly(index);
    imageA->SetPicture(Resources::Sprite(level().imageA));
    imageB->SetPicture(Resources::Sprite(level().imageB));
    SpotSelected(nullptr);
    for (const SpotInfo& spot : level().spotInfos) AddMarker(spot);
  }
  void LoadPreviousLevel() { SaveAndLoad(index_ + Count() - 1); }
  void LoadNextLevel() { SaveAndLoad(index_ + 1); }

  void AddSpot() { AddMarker({}); }

  void RemoveSpot() {
    if (!selected_) return;
    const auto marker = std::ranges::find(markers_, selected_.get(), &Ref<SpotPos>::get);
    level().RemoveSpot(static_cast<size_t>(marker - markers_.begin()));
    markers_.erase(marker);
    selected_->node().Destroy();
    SpotSelected(markers_.empty() ? nullptr : markers_.back().get());
  }

  void ResetSpot() {
    if (!selected_) return;
    selected_->node().SetAnchoredPosition({});
    selected_->node().SetSize(SpotInfo().size());
  }

  void SavePosition() {
    for (size_t i = 0; i < markers_.size(); ++i) level().AddUpdateSpot(i, markers_[i]->Info());
    Files::Data().WriteLater(std::string(LevelsConfig::ASSET_PATH) + ".json", ToJson(levelsConfig_));
  }

 protected:
  void OnStart() override {
    const auto builtIn = LevelsConfig::Load();
    if (!builtIn) return node().SetActive(false);
    levelsConfig_ = *builtIn;
    // The work of the last time goes on.
    LevelsConfig saved;
    if (FromJson(saved, Files::Data().Read(std::string(LevelsConfig::ASSET_PATH) + ".json").value_or("")) &&
        saved.levelInfo.Count() == Count())
      levelsConfig_ = saved;
    for (int number = 1; number <= Count(); ++number)
      levelSelectDropdown->AddOption(Format("LEVEL {0}", number));
    LoadLevel(Preferences::Int(indexKey));
  }

 private:
  static constexpr std::string_view indexKey = "SPT_EDITOR_CURRENT_LEVEL";
  static constexpr size_t mostMarkers = 10;

  int Count() const { return levelsConfig_.levelInfo.Count(); }
  Level& level() { return levelsConfig_.levelInfo.levels.at(index_); }

  void SaveAndLoad(int index) {
    SavePosition();
    LoadLevel(index % Count());
  }

  void AddMarker(const SpotInfo& spot) {
    if (markers_.size() >= mostMarkers) return;
    SpotPos* marker = PlaceAt(spot, *spotPosPrefab, imageA->node()).Get<SpotPos>();
    marker->node().SetName("SpotPos");
    marker->pressed.Add(*this, [this, marker] { SpotSelected(marker); });
    markers_.emplace_back(marker);
    SpotSelected(marker);
  }

  void SpotSelected(SpotPos* marker) {
    selected_ = marker;
    for (const Ref<SpotPos>& each : markers_) each->ChangeColor(each.get() == marker);
    removeSpotButton->interactable = marker != nullptr;
    spotCountText->SetText(Format("SPOT COUNT : {0}", static_cast<int>(markers_.size())));
  }

  LevelsConfig levelsConfig_;
  int index_ = -1;
  std::vector<Ref<SpotPos>> markers_;
  Ref<SpotPos> selected_;
};

const ComponentType<SpotPos> markerType;
const ComponentType<ToolManager> type;

}  // namespace
}  // namespace ZelqPlugin::STD::Editor
