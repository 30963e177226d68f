#include "gallery/GalleryLooks.h"

#include <algorithm>
#include <cmath>

#include "base/Clock.h"
#include "base/Format.h"
#include "content/AssetBundleAPI.h"
#include "content/MoveContent.h"
#include "core/GameDatas.h"
#include "core/data/Categories.h"
#include "core/data/GameDataManager.h"
#include "engine/ComponentKind.h"
#include "engine/Resources.h"
#include "engine/World.h"
#include "platform/Files.h"
#include "ui/TextLocalization.h"
#include "wardrobe/ModelDefaults.h"

namespace {

const ComponentType<GalleryLooks> type;

// The gallery can be the first scene of all.
void MakeReady() {
  if (!GameDataManager::EventsContest(GameMode::SinglePlayer).CheckEventDataList())
    GameDatas::instance.Init();
  if (!MoveContent::instance) World::Root().AddChild("MoveContent").Add<MoveContent>();
  AssetBundleAPI::Initialise();
}

constexpr auto allCanvases = static_cast<ItemCanvas>(~0u >> 1);

struct Defaults {
  int skin = 1, underwear = 1;
};
Defaults DefaultsOf(const MadeLook& look) {
  const MyGame::SubCategory theme = MyGame::GameVariables::GetSubCategoryByName(look.theme);
  Defaults numbers;
  if (const auto skins = Resources::Data<::DefaultSkintoneConfig>("DefaultSkintoneConfig"))
    numbers.skin = skins->GetDefaultSkintone(look.model, theme, GameMode::SinglePlayer);
  if (const auto pairs = Resources::Data<::DefaultInnerWearConfig>("DefaultInnerWearConfig"))
    numbers.underwear = pairs->GetDefaultInnerWear(look.model, theme, GameMode::SinglePlayer);
  return numbers;
}

void Lay(const Pixels& picture, Pixels& sheet, int left, int top) {
  for (int y = 0; y < picture.height; ++y) {
    const auto row = picture.bytes.begin() + std::ptrdiff_t(y) * picture.width * 4;
    std::copy_n(row, picture.width * 4,
                sheet.bytes.begin() + (std::ptrdiff_t(top + y) * sheet.width + left) * 4);
  }
}

}  // namespace

void GalleryLooks::OnEnable() {
  if (!maker_) {
    MakeReady();
    maker_.emplace();
  }
  stage->SetActive(true);
  wall->SetActive(false);
  Show(current_);
}

void GalleryLooks::OnDisable() {
  if (stage) stage->SetActive(false);
  if (wall) wall->SetActive(true);
}

void GalleryLooks::Show(int look) {
  const int count = maker_->count();
  current_ = (look + count) % count;
  dressing_.Stop();
  dressing_ = Start(Dress(current_));
}

// The same one as long as the model stays.
CharacterModel& GalleryLooks::FigureFor(const MadeLook& look, bool isPlayer) {
  Ref<CharacterModel>& figure = isPlayer ? figure_ : rival_;
  if (figure) figure->ApplyHairColor(nullptr);
  if (figure && figure->modelId == look.model) return *figure;
  if (figure) figure->node().Destroy();
  figure = CharacterModel::SetCharacterDressCoords(look.model, isPlayer, *stage);
  const auto [skin, underwear] = DefaultsOf(look);
  figure->LoadModelPose("skintone_" + std::to_string(skin));
  figure->LoadInnerwear(underwear);
  if (isPlayer) figure->showBackground = [this](SpritePointer picture) { ShowPlace(std::move(picture)); };
  return *figure;
}

// Leaves no edge free, whatever shape the screen has.
void GalleryLooks::ShowPlace(SpritePointer picture) {
  const Vec2 view = lens->ViewSize();
  const float wanted = 2 * lens->orthographicSize * view.x / view.y;
  if (picture) place->node().SetScale(std::max(1.0f, wanted * picture->pixelsPerUnit / picture->size().x));
  place->sprite = std::move(picture);
}

void GalleryLooks::Place(CharacterModel& figure, float side) const {
  constexpr float distance = 2.6f, size = 0.66f;
  if (!hasRival_) return figure.SetPosition();
  figure.node().SetScale(size);
  figure.node().SetLocalPosition(Vec3{side * distance, -1.6f, 0});
}

Routine GalleryLooks::Dress(int index) {
  const double start = Clock::RealTime();
  const std::string position = Format("{0} / {1}", index + 1, maker_->count());
  MadeLook look = maker_->Make(index), rivals = maker_->Make(index + maker_->themes());
  title->SetText(TextLocalization::Get(look.theme));
  number->SetText(position);

  if (hasRival_)
    std::ranges::copy(rivals.level.assetBundleList, std::back_inserter(look.level.assetBundleList));
  AssetBundleAPIBehaviour& content = *AssetBundleAPIBehaviour::instance;
  co_await content.PreCacheBundles(look.level, allCanvases, true);
  FigureFor(look, true).ActualImageLoader(look.items, look.hairColor);
  Place(*figure_, -1);
  if (hasRival_) {
    FigureFor(rivals, false).ActualImageLoader(rivals.items, rivals.hairColor);
    Place(*rival_, 1);
  } else if (rival_) {
    rival_->node().Destroy();
  }
  const bool hasCompanion = !hasRival_ && look.items.getDressIndex(MyGame::Category::Companion) > 0;
  if (hasCompanion && !companion_) {
    companion_ = CompanionModel::Create("comp_a", *stage);
    companion_->SetPosition();
  }
  if (companion_) companion_->node().SetActive(hasCompanion);
  if (hasCompanion) companion_->ActualImageLoader(look.items);

  co_await Until([this] { return figure_->IsComplete() && (!rival_ || rival_->IsComplete()); });
  number->SetText(position + Format(" ({0} ms)", std::lround((Clock::RealTime() - start) * 1000)));
}

void GalleryLooks::ShowRival(bool shown) {
  hasRival_ = shown;
  Show(current_);
}

void GalleryLooks::Pop() {
  if (!figure_) return;
  for (const MyGame::Category each : Categories::all) figure_->AnimateCategoryItem(each);
}

void GalleryLooks::SaveSheet() {
  dressing_.Stop();
  dressing_ = Start(PhotographAll());
}

Routine GalleryLooks::PhotographAll() {
  constexpr int width = 360, height = 640, columns = 12;
  const int rows = (maker_->count() + columns - 1) / columns;
  Pixels sheet{width * columns, height * rows, {}};
  sheet.bytes.resize(static_cast<size_t>(sheet.width) * static_cast<size_t>(sheet.height) * 4);
  for (int i = 0; i < maker_->count(); ++i) {
    co_await Dress(i);
    Lay(lens->Photograph(width, height), sheet, i % columns * width, i / columns * height);
  }
  const Request<std::string> png = Pictures::EncodePngLater(std::move(sheet), Pictures::PngKind::Opaque);
  co_await png;
  Files::Data().Write("looks.png", png.answer());
  title->SetText("looks.png");
}
